import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';

/** What is agreed to by opening an account. */
@Component({
  selector: 'stripe-connect-wizard-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExternalHrefDirective],
  template: `
    <ng-container i18n>
      By clicking Submit, you agree to the
      <a data-test="services-agreement" externalHref="https://stripe.com/legal/ssa">Stripe Services Agreement</a> and the
      <a data-test="account-agreement" externalHref="https://stripe.com/legal/connect-account">Stripe Connected Account Agreement</a>, and
      you certify that the information you have provided is complete and correct.
    </ng-container>
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--space-5);
      padding-top: var(--space-4);
      border-top: 1px solid var(--line);
      color: var(--muted);
      font-size: var(--text-sm);
      text-wrap: pretty;
    }
  `,
})
export class StripeConnectWizardInfoComponent {}
