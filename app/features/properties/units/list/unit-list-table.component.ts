/*
 * Renders a collection of units as table rows. It keeps no state of its own: the rows come in
 * through one required input, and the class hands its template the option lists, labels and helper
 * functions needed to turn each unit into text and a link.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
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
import { TableStatusComponent } from '@app/ui/lists/table/table-status.component';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';
import { MeasurementPipe } from '../../api/measurement.pipe';
import { OccupancyStatusOptions } from '../../api/occupancy-status.options';
import type { Unit } from '../../api/unit';
import { UnitTypeLabels } from '../../api/unit-labels';
import { PropertyNamePipe } from '../../pickers/property-name.pipe';
import { UnitActionComponent } from '../actions/unit-action.component';
import { bathroomsOf, bedroomsOf, unitLink } from '../../shared/unit-texts';

@Component({
  selector: 'unit-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    MeasurementPipe,
    MediaDesktopDirective,
    PropertyNamePipe,
    TableAmountTitleDirective,
    TableCellAlignDirective,
    TableComponent,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableRowLinkDirective,
    TableStatusComponent,
    TableSubtitleDirective,
    TableTitleDirective,
    UnitActionComponent,
    ViewholderPipe,
  ],
  templateUrl: './unit-list-table.component.html',
})
export class UnitListTableComponent {
  /**
   * Readonly, so the table may not sort or change the array in place; new rows arrive as a new
   * array from the parent.
   */
  readonly collection = input.required<readonly Unit[]>();

  protected readonly occupancyOptions = OccupancyStatusOptions;
  /**
   * The whole label map is exposed, since each row has to look up its own type.
   */
  protected readonly typeLabels = UnitTypeLabels;
  /**
   * Passed on as plain functions and not as computed values, because they take the unit of the row
   * as their argument; one computed could serve only a single unit.
   */
  protected readonly unitLink = unitLink;
  protected readonly bedroomsOf = bedroomsOf;
  protected readonly bathroomsOf = bathroomsOf;
}
