/*
 * Loads the merchant account and lets the landlord choose who bears the fees of each transaction.
 * The resource holds the account; stored turns its flag into the value of the select, and save
 * turns the choice back into the flag. The answer of the server replaces the account in the
 * resource, from which stored follows, so nothing is loaded twice. Without a config the page only
 * links to where the account is set up.
 */
import { ChangeDetectionStrategy, Component, computed, inject, resource } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import type { FeePayer } from '../api/payment-fee';
import { feePayerOptions } from '../api/payment-fee-labels';
import type { StripeMerchant } from '../api/stripe-merchant';
import { StripeMerchantRoute } from '../api/stripe-merchant-route';
import { StripeMerchantApi } from '../api/stripe-merchant.api';
import { StripeMerchantLayoutComponent } from './stripe-merchant-layout.component';

/** Who bears the fees of the landlord's own merchant account. */
@Component({
  selector: 'stripe-merchant-settings',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FailurePlaceholderComponent,
    LinkDirective,
    PicklineFormsModule,
    PlaceholderComponent,
    RouterLinkDirective,
    SettingsFormComponent,
    SettingsModule,
    StripeMerchantLayoutComponent,
  ],
  template: `
    <stripe-merchant-layout>
      @if (!merchant.hasValue()) {
        @if (merchant.error()) {
          <failure-placeholder (retry)="merchant.reload()" />
        } @else {
          <placeholder isLoading />
        }
      } @else if (merchant.value().config) {
        <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()" (sent)="merchant.set($event)">
          <settings-fieldset-title i18n>Per-transactions fees</settings-fieldset-title>
          <settings-fieldset-description i18n>You may set who will be responsible for the fees.</settings-fieldset-description>
          <pickline-select
            data-test="responsible"
            formControlName="responsible"
            i18n-label
            label="Responsible"
            name="config.fee_payer"
            validationField
            [filter]="false"
            [options]="options"
          />
        </form>
      } @else {
        <p i18n>Please <a link [routerLink]="configLink">set up your merchant account</a> first.</p>
      }
    </stripe-merchant-layout>
  `,
})
export class StripeMerchantSettingsComponent {
  private readonly stripeMerchantApi = inject(StripeMerchantApi);

  /**
   * Handed to the settings form, which gets the right to edit payments together with the data.
   */
  protected readonly right = { section: PermissionSection.Payments, action: PermissionAction.Edit };
  protected readonly options = feePayerOptions;
  protected readonly configLink = StripeMerchantRoute.View;
  /**
   * Loads once when the page opens, and again only when the landlord retries after a failure. The
   * template asks hasValue() before it reads the account.
   */
  protected readonly merchant = resource({ loader: () => this.stripeMerchantApi.get() });
  /**
   * "payer" is merely a start, as the form is given the stored choice through stored.
   */
  protected readonly form = new FormGroup({ responsible: new FormControl<FeePayer>('payer', { nonNullable: true }) });
  /**
   * The API knows a flag and the select knows two words: true is "payer", while false and a flag
   * that was never set are both "receiver".
   */
  protected readonly stored = computed(() => ({ responsible: this.merchant.value()?.config?.fee_payer ? 'payer' : 'receiver' }));

  /**
   * An arrow function, because the template hands it over as a value and it still needs its this.
   */
  protected readonly save = () => {
    // The form is drawn only for an account with a config, so both are there by the time this
    // runs. The config is taken apart from the rest because one flag in it changes while country
    // and keys have to go back with it: choosing "receiver" sends the same config with fee_payer
    // false.
    const { config, ...merchant } = this.merchant.value() as StripeMerchant;
    return this.stripeMerchantApi.update({
      ...merchant,
      config: { ...config, fee_payer: this.form.getRawValue().responsible === 'payer' },
    });
  };
}
