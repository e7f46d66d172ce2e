/*
 * Loads two sets of payment settings and hands them to the blocks that edit them. Both requests
 * start when the page is created and are independent: if one fails, the blocks of the other still
 * work, and a retry repeats just the failed one. Values go down as inputs and nothing comes back
 * up, since the blocks save by themselves. The block for faster payments gets no input and is
 * shown regardless of both.
 */
import { ChangeDetectionStrategy, Component, inject, resource } from '@angular/core';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { NsfSettingsApi } from '../../api/nsf-settings.api';
import { StripeConnectAccountSettingsApi } from '../../api/stripe-connect-account-settings.api';
import { StripeConnectAccountLayoutComponent } from '../stripe-connect-account-layout.component';
import { StripeConnectAccountSettingsFeeComponent } from './stripe-connect-account-settings-fee.component';
import { StripeConnectAccountSettingsMethodsComponent } from './stripe-connect-account-settings-methods.component';
import { StripeConnectAccountSettingsNsfComponent } from './stripe-connect-account-settings-nsf.component';
import { StripeConnectFasterPaymentsComponent } from './stripe-connect-faster-payments.component';

/** Who pays a landlord online with what, who bears the fees, and how soon the money comes. */
@Component({
  selector: 'stripe-connect-account-settings',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FailurePlaceholderComponent,
    PlaceholderComponent,
    StripeConnectAccountLayoutComponent,
    StripeConnectAccountSettingsFeeComponent,
    StripeConnectAccountSettingsMethodsComponent,
    StripeConnectAccountSettingsNsfComponent,
    StripeConnectFasterPaymentsComponent,
  ],
  template: `
    <stripe-connect-account-layout crumb="Payment settings" i18n-crumb>
      <div class="blocks">
        <stripe-connect-faster-payments />
        @if (settings.hasValue()) {
          <stripe-connect-account-settings-methods [accountSettings]="settings.value()" />
          <stripe-connect-account-settings-fee [accountSettings]="settings.value()" />
        } @else if (settings.error()) {
          <failure-placeholder i18n-text text="Payment methods and fees could not be loaded" (retry)="settings.reload()" />
        } @else {
          <placeholder isLoading />
        }
        @if (nsfSettings.hasValue()) {
          <stripe-connect-account-settings-nsf [settings]="nsfSettings.value()" />
        } @else if (nsfSettings.error()) {
          <failure-placeholder i18n-text text="The settings for bounced payments could not be loaded" (retry)="nsfSettings.reload()" />
        }
      </div>
    </stripe-connect-account-layout>
  `,
  styles: `
    .blocks > * {
      display: block;

      &:not(:last-child) {
        margin-bottom: var(--space-5);
        padding-bottom: var(--space-5);
        border-bottom: 1px solid var(--line);
      }

      &:empty {
        display: none;
      }
    }
  `,
})
export class StripeConnectAccountSettingsComponent {
  private readonly nsfSettingsApi = inject(NsfSettingsApi);
  private readonly settingsApi = inject(StripeConnectAccountSettingsApi);

  /**
   * Has no params, so the loader runs on creation and then again only through `reload()`. One
   * answer serves both the methods and the fee block. The template asks `hasValue()` before it
   * reads the value, which is not usable while loading or after a failure.
   */
  protected readonly settings = resource({ loader: () => this.settingsApi.getSettings() });
  /**
   * Unlike the settings above it has no placeholder in the template: until the first answer or
   * error its place stays empty.
   */
  protected readonly nsfSettings = resource({ loader: () => this.nsfSettingsApi.getSettings() });
}
