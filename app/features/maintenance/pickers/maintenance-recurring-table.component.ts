/*
 * Supplies the template of the recurring table with its rows, labels and links. It holds no state
 * and loads nothing: the parent passes in the series and, if it wants menus, a function that
 * builds the actions for one of them.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import {
  TableCellAlignDirective,
  TableInfoDirective,
  TableInfoTitleDirective,
  TableMenuBtnIconDirective,
  TableSubtitleDirective,
} from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { MaintenanceRecurring } from '../api/maintenance-recurring';
import { maintenanceRecurringEStatus, recurringRequestFrequencyI18n } from '../api/maintenance-recurring-labels';
import { MaintenanceRecurringRoute } from '../api/maintenance-route';

/** Series, each with its dates. */
@Component({
  selector: 'maintenance-recurring-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    DateFormatPipe,
    EStatusComponent,
    PropertyNamePipe,
    TableCellAlignDirective,
    TableComponent,
    TableInfoDirective,
    TableInfoTitleDirective,
    TableMenuBtnIconDirective,
    TableRowLinkDirective,
    TableSubtitleDirective,
  ],
  templateUrl: './maintenance-recurring-table.component.html',
  styleUrl: './maintenance-recurring-table.component.css',
})
export class MaintenanceRecurringTableComponent {
  /**
   * Required, so the parent has to have a list at hand, even if it is an empty one.
   */
  readonly items = input.required<readonly MaintenanceRecurring[]>();
  /** Without it there are no menus. */
  readonly actionsFor = input<(recurring: MaintenanceRecurring) => readonly Action[]>();

  /**
   * Labels are looked up in shared maps, the same ones that the column version of this table uses.
   * They are fields because a template reaches only members of its class, not imports.
   */
  protected readonly statuses = maintenanceRecurringEStatus;
  protected readonly periods = recurringRequestFrequencyI18n;
  /**
   * The function itself, not a finished link: it still needs the id of a series.
   */
  protected readonly viewLink = MaintenanceRecurringRoute.View;
}
