import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import {
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableSubtitleDirective,
  TableTitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { PercentagePipe } from '@app/ui/services/text/percentage.pipe';
import { PropertyActionComponent } from '../actions/property-action.component';
import type { Property } from '../api/property';
import { PropertyRoute } from '../api/property-route';
import { PropertyUnitsLinkComponent } from './property-units-link.component';

@Component({
  selector: 'property-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    PercentagePipe,
    PropertyActionComponent,
    PropertyUnitsLinkComponent,
    TableCellAlignDirective,
    TableComponent,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableRowLinkDirective,
    TableSubtitleDirective,
    TableTitleDirective,
  ],
  templateUrl: './property-list-table.component.html',
})
export class PropertyListTableComponent {
  readonly collection = input.required<readonly Property[]>();

  protected readonly viewLink = (id: string) => PropertyRoute.View(id);
}
