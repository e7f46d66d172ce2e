/*
 * Renders a collection of screening requests as a table, one row per request. It loads nothing
 * itself: the parent hands over the rows, and the template asks helpers for the labels, links and
 * actions of each. The status of a row is worked out once through the expiry pipe and then feeds
 * both the badge and its tooltip, so the two can't disagree. A row leads to the screening, while
 * the cell of the application has a link of its own.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { TableCellAlignDirective, TableMenuBtnIconDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { MomentFormatPipe } from '@app/ui/services/dates/moment-format.pipe';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { ScreeningActionService } from '../api/screening-action.service';
import { screeningPackageI18n } from '../api/screening-package-labels';
import type { ScreeningRequest } from '../api/screening-request';
import { ScreeningRoute } from '../api/screening-route';
import { screeningStatusWithExpiredEStatus } from '../api/screening-status-labels';
import { ScreeningStatusHelper } from '../api/screening-status.helper';
import { ScreeningStatusWithExpiredPipe } from '../api/screening.pipes';

/**
 * Rows are tracked by the id of the request, so a reloaded collection with new objects keeps the
 * DOM rows of known ids; ids must therefore be unique within it. The viewholder pipe stands after
 * the name and the expiry date, two values that can be empty.
 */
@Component({
  selector: 'screening-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    EStatusComponent,
    LinkDirective,
    MomentFormatPipe,
    RouterLinkDirective,
    ScreeningStatusWithExpiredPipe,
    TableCellAlignDirective,
    TableComponent,
    TableMenuBtnIconDirective,
    TableRowLinkDirective,
    TooltipDirective,
    UserNamePipe,
    ViewholderPipe,
  ],
  template: `
    <table table>
      <thead>
        <tr>
          <th i18n>Status</th>
          <th i18n>Applicant</th>
          <th i18n>Requested on</th>
          <th i18n>Type</th>
          <th i18n>Expires on</th>
          <th i18n>Application</th>
          <th><span class="visually-hidden" i18n>Actions</span></th>
        </tr>
      </thead>
      <tbody>
        @for (item of collection(); track item.id) {
          @let status = item | screeningStatusWithExpired;
          <tr data-test="screening-record" [tableRowLink]="link(item)">
            <td data-test="table-status"><e-status isIcon [options]="statuses" [status]="status" [tooltip]="tooltipOf(status)" /></td>
            <td data-test="profile-name">{{ item.application.profile.name | userName | viewholder }}</td>
            <td data-test="created-at">{{ item.created_at | momentFormat: 'date' }}</td>
            <td data-test="package-type">{{ packages[item.package_type] }}</td>
            <td data-test="expires-at">{{ item.expires_at | momentFormat: 'date' | viewholder }}</td>
            <td>
              <a data-test="property-name" link [routerLink]="applicationLink(item.application_id)"
                ><i aria-hidden="true" class="ri-file-list-2-line"></i> {{ item.application_id }}</a
              >
            </td>
            <td tableCellAlign="right">
              <action-menu [actions]="actionService.actionsFor(item)"><table-menu-btn-icon /></action-menu>
            </td>
          </tr>
        }
      </tbody>
    </table>
  `,
})
export class ScreeningListTableComponent {
  /**
   * With OnPush the table notices a new array, not a change made inside the old one. Replace the
   * collection to update rows.
   */
  readonly collection = input.required<readonly ScreeningRequest[]>();

  /**
   * Protected because the template calls actionsFor directly. It runs for each row whenever the
   * table is checked, so it should stay cheap and free of side effects.
   */
  protected readonly actionService = inject(ScreeningActionService);
  protected readonly packages = screeningPackageI18n;
  /**
   * Looked up with the result of the expiry pipe, so it must cover Expired besides the statuses a
   * request really has.
   */
  protected readonly statuses = screeningStatusWithExpiredEStatus;
  /**
   * Held as a bare function and called from the template with the derived status, not with
   * item.status: a Ready request past its date asks for the tooltip of Expired.
   */
  protected readonly tooltipOf = ScreeningStatusHelper.getTooltip;
  /**
   * An arrow function that takes the whole row, so the template needn't know that the address is
   * built from two ids.
   */
  protected readonly link = ({ id, application_id }: ScreeningRequest) => ScreeningRoute.View(id, application_id);
  protected readonly applicationLink = ApplicationRoute.View;
}
