/*
 * Hands three of the Stripe calls to the native plugin of the phone: both card confirmations and
 * the sign-in at a bank. Whatever isn't overridden here is inherited from `StripeSdk`. Callers
 * pass the same arguments and get the same type of answer either way.
 */
import type { NativePlugins } from '@app/core/mobile/native-plugins';
import type { StripeCollectOptions } from './stripe-client';
import { StripeSdk } from './stripe-sdk';

/** Inside the phone apps, where the bank asks its question beside the page. */
export class PhoneStripeSdk extends StripeSdk {
  constructor(private readonly plugin: NativePlugins['MobileStripe']) {
    super();
  }

  override confirmCardSetup(key: string, clientSecret: string): ReturnType<StripeSdk['confirmCardSetup']> {
    return this.plugin.confirmCardSetup({ stripe_pk: key, clientSecret });
  }

  override confirmCardPayment(key: string, clientSecret: string): ReturnType<StripeSdk['confirmCardPayment']> {
    return this.plugin.confirmCardPayment({ stripe_pk: key, clientSecret });
  }

  override collectBankAccountForSetup(key: string, options: StripeCollectOptions): ReturnType<StripeSdk['collectBankAccountForSetup']> {
    // The options are spread beside the key, so the plugin gets one flat object with `stripe_pk`,
    // `clientSecret` and `params`.
    return this.plugin.collectBankAccountForSetup({ stripe_pk: key, ...options });
  }
}
