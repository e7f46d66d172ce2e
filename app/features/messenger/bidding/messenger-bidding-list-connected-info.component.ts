import { ChangeDetectionStrategy, Component } from '@angular/core';

/** Above the first message about a job. */
@Component({
  selector: 'messenger-bidding-list-connected-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 data-test="placeholder-title" i18n>Welcome</h2>
    <p data-test="placeholder-description" i18n>
      This chat will be automatically removed once you are hired or once the bid request will be expired.
    </p>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4) var(--space-5);
      color: var(--muted);
      text-align: center;
      text-wrap: balance;
    }

    h2 {
      color: var(--ink);
      font-size: var(--text-lg);
    }
  `,
})
export class MessengerBiddingListConnectedInfoComponent {}
