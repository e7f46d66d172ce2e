/*
 * Shows properties as the rows of a table, with links, shortcuts and a menu. The rows come in
 * complete through `collection`, while two signals, the right to see the books and the width of
 * the screen, are there for the template to adapt the columns. It neither loads nor sorts anything
 * itself.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import {
  TableAmountTitleDirective,
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableSubtitleDirective,
  TableTitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { PercentagePipe } from '@app/ui/services/text/percentage.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { PropertyActionComponent } from '../actions/property-action.component';
import type { Property } from '../api/property';
import { PropertyRoute } from '../api/property-route';
import { PropertyShortcutsComponent } from './property-shortcuts.component';
import { PropertyUnitsLinkComponent } from './property-units-link.component';

/**
 * With OnPush, the table is checked again when it gets a new array or when a signal it reads
 * changes. Pushing a property into the old array would leave the rows as they were.
 */
@Component({
  selector: 'property-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BadgeComponent,
    CurrencyFormatPipe,
    PercentagePipe,
    PropertyActionComponent,
    PropertyShortcutsComponent,
    PropertyUnitsLinkComponent,
    TableAmountTitleDirective,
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
  styles: `
    .tools {
      white-space: nowrap;
    }
  `,
})
export class PropertyListTableComponent {
  /**
   * An empty array is a valid value and simply gives no rows; leaving the input out is an error,
   * because it is required.
   */
  readonly collection = input.required<readonly Property[]>();

  /**
   * Asks for the same right as the balance column in PropertyListComponent, but as a signal rather
   * than a value read once.
   */
  protected readonly seesMoney = permissionSignal({ section: PermissionSection.Accounting, action: PermissionAction.View });
  /**
   * The signal of the shared service is passed on as it is, so the template calls it and follows
   * changes of the width.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly viewLink = (id: string) => PropertyRoute.View(id);
}
