import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { TooltipDirective } from '../tooltip/tooltip.directive';

const CONNECTIONS: Record<ContactStatus, { text: string; color: string }> = {
  [ContactStatus.Draft]: { text: $localize`Not connected`, color: 'default' },
  [ContactStatus.Pending]: { text: $localize`Connection requested`, color: 'default' },
  [ContactStatus.Accepted]: { text: $localize`Connected`, color: 'primary' },
  [ContactStatus.Declined]: { text: $localize`Connection declined`, color: 'default' },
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
      [class]="'ri-group-fill ' + connection().color"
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

      &.primary {
        color: var(--brand);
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
