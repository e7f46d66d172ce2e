/*
 * Lays applications out as table rows, each linking to its application and ending in a menu of
 * actions. The link, the person and the companions come from functions shared with the phone card
 * and the column description, so these agree on them. Inside a lane the property column is left
 * out and the screening column gets a fixed share of the width.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TableCellAlignDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { MomentFormatPipe } from '@app/ui/services/dates/moment-format.pipe';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { Application } from '../api/application';
import { applicationStatusIconBadge } from '../api/application-labels';
import { ApplicationActionMenuComponent } from '../shared/application-action-menu.component';
import { ApplicationListCardScreeningProgressComponent } from './application-list-card-screening-progress.component';
import { applicationLink, companionsOf, personOf } from './listed-application';

/**
 * The fixed layout takes its widths from the header cells. Padding aside, a table of 1000px gives
 * 146, 130 and 60 to status, day and tools, which leaves 664. In a lane, screening takes 34%, or
 * 340, and the applicant the other 324; elsewhere applicant, screening and property get about 221
 * each. Head and body test isInLane() separately, and both have to leave out the property or the
 * cells no longer line up.
 */
@Component({
  selector: 'application-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationActionMenuComponent,
    ApplicationListCardScreeningProgressComponent,
    AvatarComponent,
    EStatusComponent,
    MomentFormatPipe,
    PropertyNamePipe,
    TableCellAlignDirective,
    TableComponent,
    TableRowLinkDirective,
    ViewholderPipe,
  ],
  template: `
    <table table>
      <thead>
        <tr>
          <th class="status" i18n>Status</th>
          <th i18n>Applicant</th>
          <th class="day" i18n>Date applied</th>
          <th i18n [class.screening]="isInLane()">Screening</th>
          @if (!isInLane()) {
            <th i18n>Property</th>
          }
          <th class="tools"><span class="visually-hidden" i18n>Actions</span></th>
        </tr>
      </thead>
      <tbody>
        @for (item of collection(); track item.id) {
          @let person = personOf(item);
          <tr [attr.data-test]="person.name" [tableRowLink]="link(item)">
            <td><e-status data-test="status" isIcon [options]="statuses" [status]="item.status" /></td>
            <td>
              <div class="applicant">
                <avatar [item]="person" />
                <div>
                  <strong>{{ person.name | viewholder }}</strong>
                  @if (companionsOf(item); as others) {
                    <small data-test="companions" i18n>with {{ others }}</small>
                  }
                </div>
              </div>
            </td>
            <td data-test="applied">{{ item.submitted_at | momentFormat: 'date' | viewholder }}</td>
            <td>
              @if (item.screenings.length) {
                <application-list-card-screening-progress [screenings]="item.screenings" />
              } @else {
                {{ null | viewholder }}
              }
            </td>
            @if (!isInLane()) {
              <td data-test="home">{{ item.property | propertyName: item.unit?.name | viewholder }}</td>
            }
            <td tableCellAlign="right"><application-action-menu menuBtnType="table" showViewActions [application]="item" /></td>
          </tr>
        }
      </tbody>
    </table>
  `,
  styles: `
    table {
      table-layout: fixed;
    }

    .status {
      width: 146px;
    }

    .day {
      width: 130px;
    }

    .screening {
      width: 34%;
    }

    .tools {
      width: 60px;
    }

    .applicant {
      display: flex;
      gap: 12px;
      align-items: center;
    }

    strong,
    small {
      display: block;
      overflow-wrap: anywhere;
    }

    strong {
      color: var(--ink);
      font-weight: 620;
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class ApplicationListTableComponent {
  /**
   * Rows are tracked by id, so ids have to be unique, and a record that is replaced under the same
   * id keeps its row. An empty collection leaves just the header.
   */
  readonly collection = input.required<readonly Application[]>();
  /** Its heading names the home already. */
  readonly isInLane = input(false, { transform: booleanAttribute });

  /**
   * This and the next three are fields because a template reaches only members of its component,
   * not what the file imports.
   */
  protected readonly statuses = applicationStatusIconBadge;
  protected readonly link = applicationLink;
  /**
   * An empty result leaves out the small line below the name.
   */
  protected readonly companionsOf = companionsOf;
  protected readonly personOf = personOf;
}
