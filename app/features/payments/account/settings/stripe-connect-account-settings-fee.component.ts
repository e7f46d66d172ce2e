/*
 * Lets the user choose who bears the fees of card payments and of bank transfers. The settings
 * arrive through `accountSettings`, and `current` keeps a writable version from which the stored
 * values, the fees in the labels and the locks are derived. After `save` the form's `sent` output
 * puts the API's answer into `current`, so all of these follow without the host passing in new
 * settings.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, linkedSignal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { AccountingSettingsFaqUrlConfig } from '@app/features/accounting/settings/api/accounting-settings-faq-url-config';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { Currency } from '@app/ui/services/currency/currency.options';
import type { ConnectAccountSettings } from '../../api/connect-account-settings';
import { StripeCardFunding } from '../../api/credit-card';
import type { FeePayer } from '../../api/payment-fee';
import { feePayerOptions } from '../../api/payment-fee-labels';
import { PaymentFeeService } from '../../api/payment-fee.service';
import { StripeConnectAccountSettingsApi } from '../../api/stripe-connect-account-settings.api';

/** Who bears the fee of each way to pay. */
@Component({
  selector: 'stripe-connect-account-settings-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineFormsModule, SettingsFormComponent, SettingsModule, SupportSiteUrlDirective],
  template: `
    <form
      data-test="fee-settings"
      settingsForm
      [formGroup]="form"
      [right]="right"
      [send]="save"
      [stored]="fees()"
      (sent)="current.set($event)"
    >
      <settings-fieldset-title i18n>Transaction fees</settings-fieldset-title>
      <settings-fieldset-description i18n>
        Who bears the fee of an online payment: whoever pays, on top of the amount, or you, out of it.
        <a link [supportSiteUrl]="faq">Learn more</a>
      </settings-fieldset-description>
      <pickline-select
        data-test="card-responsible"
        formControlName="charge_responsible"
        i18n-label
        label="Card payments, {{ info().card }} fee"
        name="charge_responsible"
        validationField
        [filter]="false"
        [options]="options"
      />
      <pickline-select
        data-test="bank-responsible"
        formControlName="ach_responsible"
        i18n-label
        label="Bank transfers, {{ info().bank }} fee"
        name="ach_responsible"
        validationField
        [filter]="false"
        [options]="options"
      />
      @if (current().forbidden_edit_settings.card || current().forbidden_edit_settings.ach) {
        <p data-test="locked" i18n>Who bears the fees can’t be changed for your account. Please contact our support.</p>
      }
    </form>
  `,
  styles: `
    p {
      color: var(--muted);
    }
  `,
})
export class StripeConnectAccountSettingsFeeComponent {
  /**
   * A component cannot write to its own input, so what a save returns goes into `current`. Code in
   * this class should read that one, or it would miss saved changes.
   */
  readonly accountSettings = input.required<ConnectAccountSettings>();

  private readonly paymentFeeService = inject(PaymentFeeService);
  private readonly settingsApi = inject(StripeConnectAccountSettingsApi);

  protected readonly faq = AccountingSettingsFaqUrlConfig.FEE;
  protected readonly right = { section: PermissionSection.Payments, action: PermissionAction.Edit };
  protected readonly options = feePayerOptions;
  /**
   * The names are the fields of the request. Choosing "You" for cards alone sends `{
   * charge_responsible: 'receiver' }`.
   */
  protected readonly form = new FormGroup({
    charge_responsible: new FormControl<FeePayer>('payer', { nonNullable: true }),
    ach_responsible: new FormControl<FeePayer>('payer', { nonNullable: true }),
  });
  /**
   * Follows the input but can also be set. After a save it holds the answer until the host passes
   * other settings, which then replace it.
   */
  protected readonly current = linkedSignal(this.accountSettings);
  /**
   * Passed to the form as `stored`, so after a save the form is given the new values to compare or
   * show.
   */
  protected readonly fees = computed(() => this.current().fee_settings);
  /**
   * Worked out again when the fees change, and used in the labels, as in "Card payments, 2.9% +
   * 30¢ fee". No particular card is at hand here, so the funding is given as unknown.
   */
  protected readonly info = computed(() => ({
    card: this.paymentFeeService.getCardInfo(this.fees(), Currency.USA, StripeCardFunding.Unknown),
    bank: this.paymentFeeService.getBankInfo(this.fees(), Currency.USA),
  }));
  /**
   * Returns the promise of the update, whose value becomes the new `current`. It must therefore be
   * complete settings with fees and locks, not just the fields that were sent.
   */
  protected readonly save = (fees: Entered<typeof this.form>) => this.settingsApi.update(fees);

  constructor() {
    const { charge_responsible, ach_responsible } = this.form.controls;
    // An effect, because a required input cannot be read yet while the constructor runs. It
    // depends on `current`, so it also runs after a save.
    effect(() => {
      const { card, ach } = this.current().forbidden_edit_settings;
      // Each way to pay is locked by itself: with `card` true and `ach` false the first select is
      // disabled and the second stays open. The note in the template appears as soon as one of
      // them is locked.
      if (card) charge_responsible.disable();
      if (ach) ach_responsible.disable();
    });
  }
}
