/*
 * Draws a set of inspections as a table, one linked row for each, with an action menu at the end
 * of the row. The parent passes the records in, and nothing is loaded here. Labels come from
 * shared maps, the person from InspectionHelper, the address of a row from InspectionRoute and the
 * menu entries from InspectionActionService, each looked up from the row's own item.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TableCellAlignDirective, TableMenuBtnIconDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { MomentFormatPipe } from '@app/ui/services/dates/moment-format.pipe';
import type { InspectionItem } from '../api/inspection';
import { InspectionActionService } from '../api/inspection-action.service';
import { inspectionEStatus, inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionRoute } from '../api/inspection-route';
import { InspectionHelper } from '../api/inspection.helper';

/**
 * Rows are tracked by id, so a reloaded collection with the same ids keeps its row elements, and
 * the ids have to be unique. A missing person, lease or expiration date shows a dash, while
 * requested_at goes straight to its pipe.
 */
@Component({
  selector: 'inspection-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    DateFormatPipe,
    MomentFormatPipe,
    EStatusComponent,
    PropertyNamePipe,
    TableCellAlignDirective,
    TableComponent,
    TableMenuBtnIconDirective,
    TableRowLinkDirective,
  ],
  template: `
    <table table>
      <thead>
        <tr>
          <th i18n>Status</th>
          <th i18n>Inspected by</th>
          <th i18n>Property</th>
          <th i18n>Lease #</th>
          <th i18n>Type</th>
          <th i18n>Requested on</th>
          <th i18n>Expiration date</th>
          <th><span class="visually-hidden" i18n>Actions</span></th>
        </tr>
      </thead>
      <tbody>
        @for (item of collection(); track item.id) {
          <tr data-test="inspection-record" [tableRowLink]="link(item)">
            <td data-test="table-status"><e-status isIcon [options]="statuses" [status]="item.status" /></td>
            <td data-test="required-user">{{ inspectedUser(item) ?? '—' }}</td>
            <td data-test="property">{{ item.inspection.property | propertyName: item.inspection.unit.name }}</td>
            <td data-test="lease">{{ item.inspection.lease?.name ?? '—' }}</td>
            <td data-test="type">{{ types[item.type] }}</td>
            <td data-test="requested-on">{{ item.requested_at | momentFormat: 'date' }}</td>
            <td data-test="expired-on">{{ item.expired_at ? (item.expired_at | dateFormat: 'date') : '—' }}</td>
            <td tableCellAlign="right">
              <action-menu [actions]="actionService.actionsFor(item)"><table-menu-btn-icon /></action-menu>
            </td>
          </tr>
        }
      </tbody>
    </table>
  `,
})
export class InspectionListTableComponent {
  /**
   * Change detection is OnPush and a signal compares by identity, so new records need a new array;
   * changing the old one in place would not redraw the rows.
   */
  readonly collection = input.required<readonly InspectionItem[]>();

  protected readonly actionService = inject(InspectionActionService);
  /**
   * Taken off its class as a bare function, so getInspectedUser must not rely on being called on
   * InspectionHelper.
   */
  protected readonly inspectedUser = InspectionHelper.getInspectedUser;
  protected readonly statuses = inspectionEStatus;
  protected readonly types = inspectionTypeI18n;
  /**
   * Needs the type as well as the id, since the route is built from both.
   */
  protected readonly link = ({ id, type }: InspectionItem) => InspectionRoute.View(id, type);
}
