import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import type { Ticket } from '../api/ticket';
import { ticketERating, ticketTypeI18n } from '../api/ticket-labels';
import { TicketStatusHelper } from '../api/ticket-status.helper';
import { TICKET_STATUS_I18N } from '../api/ticket-status-i18n';

/** Where a ticket stands, who looks after it, and how it was judged. What can be done with it is put beside that. */
@Component({
  selector: 'ticket-view-general-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, BadgeComponent, EStatusComponent],
  template: `
    @let item = ticket();
    <e-status isIcon data-test="ticket-status" [options]="statuses" [status]="item.status" />
    <badge data-test="ticket-type">{{ types[item.type] }}</badge>
    <span class="person">
      @if (item.support; as support) {
        <avatar size="xs" [item]="support" /> <span data-test="assignee">{{ support.name }}</span>
      } @else {
        <span data-test="unassigned" i18n>Unassigned</span>
      }
    </span>
    @if (item.rating && isResolved(item.status)) {
      <span class="person" data-test="ticket-rate" i18n-title title="Rate for a ticket response">
        <e-status isIcon [options]="ratings" [status]="item.rating" />
      </span>
    }
    <span class="actions"><ng-content /></span>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-3);
      align-items: center;
    }

    .person {
      display: inline-flex;
      gap: var(--space-2);
      align-items: center;
      color: var(--muted);
    }

    .actions {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      align-items: center;
      margin-inline-start: auto;
    }
  `,
})
export class TicketViewGeneralInfoComponent {
  readonly ticket = input.required<Ticket>();

  protected readonly isResolved = TicketStatusHelper.isResolved;
  protected readonly ratings = ticketERating;
  protected readonly statuses = inject(TICKET_STATUS_I18N);
  protected readonly types = ticketTypeI18n;
}
