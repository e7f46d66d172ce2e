/*
 * Renders the leads it is given as a table in which each row links to the page of its lead and
 * ends with a menu of actions. It neither loads nor keeps anything itself: the parent supplies the
 * rows, and LeadActionService supplies the menus. The other fields lend the template the labels
 * and functions it cannot import.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { TableCellAlignDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { leadCategoryI18n, leadEStatus, leadName } from '../api/lead-labels';
import { LeadRoute } from '../api/lead-route';
import type { ListedLead } from '../api/lead.api';
import { LeadActionService } from '../lead-action.service';
import { LeadTimePipe } from '../shared/lead-time.pipe';

/**
 * Rows are tracked by id, so a refreshed list reuses the rows of leads that remain; the ids have
 * to be unique. The category appears only beside leads that have a name. The layout is fixed, so
 * widths come from the head and not from the content: at 1000 pixels, status takes about 170,
 * phone and time 220 each and the tools 60, which leaves some 330 for the lead.
 */
@Component({
  selector: 'lead-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AvatarComponent,
    EStatusComponent,
    LeadTimePipe,
    MenuBtnIconDirective,
    PhoneComponent,
    TableCellAlignDirective,
    TableComponent,
    TableRowLinkDirective,
    ViewholderPipe,
  ],
  template: `
    <table table>
      <thead>
        <tr>
          <th i18n>Lead</th>
          <th class="status" i18n>Status</th>
          <th class="phone" i18n>Phone</th>
          <th class="time" i18n>Last action</th>
          <th class="tools"><span class="visually-hidden" i18n>Actions</span></th>
        </tr>
      </thead>
      <tbody>
        @for (lead of leads(); track lead.id) {
          @let name = nameOf(lead);
          <tr [attr.data-test]="name" [tableRowLink]="link(lead.id)">
            <td>
              <div class="person">
                <avatar [item]="{ name }" />
                <div>
                  <strong>{{ name }}</strong>
                  @if (lead.name) {
                    <small data-test="category">{{ categories[lead.category] }}</small>
                  }
                </div>
              </div>
            </td>
            <td><e-status data-test="status" [options]="statuses" [status]="lead.status" /></td>
            <td data-test="phone">
              @if (lead.phone; as phone) {
                <phone [value]="phone" />
              } @else {
                {{ null | viewholder }}
              }
            </td>
            <td data-test="last-action">{{ lead.last_action_at | leadTime }}</td>
            <td tableCellAlign="right">
              <action-menu [actions]="actionsFor(lead)"><button menuBtnIcon type="button"></button></action-menu>
            </td>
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
      width: 17%;
    }

    .phone,
    .time {
      width: 22%;
    }

    .tools {
      width: 60px;
    }

    .person {
      display: flex;
      gap: var(--space-3);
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
export class LeadListTableComponent {
  /**
   * Has to be replaced by a new array to show a change, because pushing into the same one does not
   * notify the signal.
   */
  readonly leads = input.required<readonly ListedLead[]>();

  private readonly leadActionService = inject(LeadActionService);
  /**
   * Looked up by the category of each lead while its row is drawn.
   */
  protected readonly categories = leadCategoryI18n;
  protected readonly statuses = leadEStatus;
  /**
   * The function itself and not its result, since the template calls it once for each row.
   */
  protected readonly nameOf = leadName;
  /**
   * Handed over without its object, so View must not depend on being called as a method of
   * LeadRoute.
   */
  protected readonly link = LeadRoute.View;
  /**
   * Called from the template, so a row gets a fresh list whenever it is checked, and the refused
   * status is the one the lead has at that moment. The card of a single lead caches its list
   * instead.
   */
  protected readonly actionsFor = (lead: ListedLead) => this.leadActionService.actionsFor(lead);
}
