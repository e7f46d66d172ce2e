/*
 * Asks once for the tax form of the given account and offers it as a button. The signal `form`
 * drives the template: a spinner while it is undefined, a button once it holds a form, and nothing
 * at all when it is null.
 */
import { ChangeDetectionStrategy, Component, type OnInit, inject, input, signal } from '@angular/core';
import { WaitingService } from '@app/shell/waiting/waiting.service';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { LoadingSpinnerComponent } from '@app/ui/display/loading-spinner.component';
import type { StripeConnectAccount } from '../../api/stripe-connect-account';
import { StripeConnectAccountTaxApi, StripeConnectAccountTaxApiConfig } from '../../api/stripe-connect-account-tax.api';

/** Gives the form 1099-K of an account, where there is one. */
@Component({
  selector: 'stripe-connect-account-tax-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkIconDirective, LoadingSpinnerComponent],
  template: `
    @if (form() === undefined) {
      <loading-spinner />
    } @else if (form(); as form) {
      <button data-test="download" i18n icon="ri-download-line" link-icon type="button" (click)="download(form.id)">Form 1099-K</button>
    }
  `,
})
export class StripeConnectAccountTaxFormComponent implements OnInit {
  readonly account = input.required<StripeConnectAccount>();

  private readonly stripeConnectAccountTaxApi = inject(StripeConnectAccountTaxApi);
  private readonly waitingService = inject(WaitingService);
  /** Nothing until it is known, null without one. */
  protected readonly form = signal<{ id: string } | null | undefined>(undefined);

  /**
   * A required input cannot be read in the constructor yet, so the request waits until here. It
   * runs once per component: a changed `account` alone does not repeat it.
   */
  async ngOnInit(): Promise<void> {
    // The interceptors have told the user of a failure.
    const form = await this.stripeConnectAccountTaxApi.getTaxForm(this.account().gateway_account_id).catch(() => undefined);
    // An undefined value would leave the spinner turning forever, so a failure ends as null, just
    // like an account without a form.
    this.form.set(form ?? null);
  }

  protected download(id: string): void {
    const address = StripeConnectAccountTaxApiConfig.TAX_FORM_FILE(this.account().gateway_account_id, id);
    // The promise is not waited for, which `void` makes explicit.
    void this.waitingService.print(address, {}, false);
  }
}
