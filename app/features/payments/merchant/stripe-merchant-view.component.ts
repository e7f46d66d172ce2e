/*
 * Loads the merchant account and shows it in an editor, or a failure with a retry, or placeholders
 * while it loads. What the editor reports is put into the resource, from where it reaches both the
 * editor and the tabs.
 */
import { ChangeDetectionStrategy, Component, inject, resource } from '@angular/core';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { LoadingInputComponent } from '@app/ui/forms/controls/loading-input.component';
import { StripeMerchantApi } from '../api/stripe-merchant.api';
import { StripeMerchantConfigComponent } from './stripe-merchant-config.component';
import { StripeMerchantLayoutComponent } from './stripe-merchant-layout.component';

/** The landlord's own account at the payment provider. */
@Component({
  selector: 'stripe-merchant-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, LoadingInputComponent, StripeMerchantConfigComponent, StripeMerchantLayoutComponent],
  template: `
    <stripe-merchant-layout [isEnabled]="merchant.hasValue() && !!merchant.value().config">
      @if (merchant.hasValue()) {
        <stripe-merchant-config [merchant]="merchant.value()" (changed)="merchant.set($event)" />
      } @else if (merchant.error()) {
        <failure-placeholder i18n-text text="Your merchant account could not be loaded" (retry)="merchant.reload()" />
      } @else {
        <loading-input /><loading-input /><loading-input />
      }
    </stripe-merchant-layout>
  `,
})
export class StripeMerchantViewComponent {
  private readonly stripeMerchantApi = inject(StripeMerchantApi);
  /**
   * Set from outside as well as loaded: after a deletion it holds an empty object. That still
   * counts as a value, so the editor stays, but without a config the settings tab is closed.
   */
  protected readonly merchant = resource({ loader: () => this.stripeMerchantApi.get() });
}
