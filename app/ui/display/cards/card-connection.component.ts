import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { TooltipDirective } from '../tooltip/tooltip.directive';

/** Shape and colour differ, for those who see only one of them. */
const CONNECTIONS: Record<ContactStatus, { text: string; look: string }> = {
  [ContactStatus.Draft]: { text: $localize`Not connected`, look: 'ri-group-line' },
  [ContactStatus.Pending]: { text: $localize`Connection requested`, look: 'ri-mail-send-fill requested' },
  [ContactStatus.Accepted]: { text: $localize`Connected`, look: 'ri-group-fill connected' },
  [ContactStatus.Declined]: { text: $localize`Connection declined`, look: 'ri-user-forbid-fill declined' },
  [ContactStatus.Closed]: { text: $localize`Account closed`, look: 'ri-user-unfollow-fill' },
};

/** Whether a contact is connected to a real user. */
@Component({
  selector: 'card-connection',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TooltipDirective],
  host: { class: 'card-connection' },
  template: `
    <i
      role="img"
      data-test="card-connection-icon"
      [attr.aria-label]="connection().text"
      [class]="connection().look"
      [tooltip]="connection().text"
    ></i>
  `,
  styles: `
    /* Above the link of the card or row around it, for its tooltip. */
    :host {
      position: relative;
      z-index: 1;
      display: inline-flex;
      vertical-align: -3px;
    }

    i {
      color: var(--faint);
      font-size: 18px;

      &.connected {
        color: var(--brand);
      }

      &.requested {
        color: var(--warning);
      }

      &.declined {
        color: var(--danger);
      }
    }
  `,
})
export class CardConnectionComponent {
  readonly status = input.required<ContactStatus>();

  protected connection() {
    return CONNECTIONS[this.status()];
  }
}
