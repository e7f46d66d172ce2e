/*
 * Shows the main facts of a ticket on a small card: number, date, subject, user, priority and
 * assignee, with at most one mark for its state. The card works in two ways, decided by
 * `isBesideList`. On its own the subject is a link to the ticket's page; beside a list it is a
 * button that emits `chosen`, and the date is shown with its time. Everything else is derived from
 * `item` by computed signals, so a new ticket object updates the card.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { adminUserRoleI18n } from '@app/core/user/user-role-i18n';
import { RequestPriorityComponent } from '@app/features/maintenance/shared/request-priority.component';
import type { Ticket } from '@app/features/support/api/ticket';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { TicketAdditionalInfoHelper, TicketCardAdditionalInfoType } from '../api/ticket-additional-info';
import { TicketDeskRoute } from '../api/ticket-desk-route';

/** A ticket among others. */
@Component({
  selector: 'ticket-board-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, BadgeComponent, DateFormatPipe, RequestPriorityComponent, RouterLinkDirective, TooltipDirective],
  host: { 'data-test': 'ticket-board-card' },
  template: `
    @let ticket = item();
    <header>
      <span>
        <span data-test="card-id">{{ ticket.id }}</span> ·
        <span data-test="ticket-creation-time">{{ ticket.created_at | dateFormat: (isBesideList() ? 'datetime' : 'date') }}</span>
      </span>
      @switch (mark()) {
        @case (Mark.Schedule) {
          @let when = ticket.send_at ?? ticket.draft_comment?.send_at;
          <i
            class="ri-time-line"
            data-test="scheduled"
            role="img"
            aria-label="Scheduled"
            i18n-aria-label
            i18n-tooltip
            tooltip="Scheduled for {{ when | dateFormat: 'datetime' }}"
          ></i>
        }
        @case (Mark.Draft) {
          <badge color="info" data-test="draft-banner" i18n>Draft</badge>
        }
        @case (Mark.LongWaitingTime) {
          <i
            class="ri-alarm-warning-fill is-late"
            role="img"
            aria-label="Long waiting time"
            i18n-aria-label
            i18n-tooltip
            tooltip="Long waiting time"
          ></i>
        }
      }
    </header>
    <h3 data-test="card-title">
      @if (isBesideList()) {
        <button type="button" (click)="chosen.emit()">{{ ticket.subject }}</button>
      } @else {
        <a [routerLink]="link()">{{ ticket.subject }}</a>
      }
    </h3>
    <p>{{ person() }}</p>
    <footer>
      <request-priority data-test="ticket-priority" [priority]="ticket.priority!" />
      @if (ticket.support; as support) {
        <avatar data-test="assignee-avatar" size="xs" [item]="support" [tooltip]="support.name" />
      }
    </footer>
  `,
  styleUrl: './ticket-board-card.component.css',
})
export class TicketBoardCardComponent {
  /**
   * Has to be replaced by a new object when the ticket changes. Altering the old one in place
   * wouldn't notify the computed signals.
   */
  readonly item = input.required<Ticket>();
  /** The ticket is shown beside it. Else the card leads to its page. */
  readonly isBesideList = input(false);
  /**
   * Carries no value: the parent knows the ticket, as it has bound it to this card. It is emitted
   * by the button that exists just beside a list.
   */
  readonly chosen = output();

  protected readonly Mark = TicketCardAdditionalInfoType;
  /**
   * For ticket 7 this is `/ticket/7/view`. It is used where the card isn't beside a list.
   */
  protected readonly link = computed(() => TicketDeskRoute.View(this.item().id));
  protected readonly mark = computed(() => TicketAdditionalInfoHelper.getAdditionalInfoState(this.item()));
  /**
   * Name and role in one line, such as `name · role`.
   */
  protected readonly person = computed(() => {
    // Without a receiver the empty object makes both undefined instead of failing on the
    // destructuring.
    const { name, role } = this.item().receiver ?? {};
    // Missing parts are filtered out before joining, so a name alone has no dot after it, and no
    // receiver gives an empty text.
    return [name, role && adminUserRoleI18n[role]].filter(Boolean).join(' · ');
  });
}
