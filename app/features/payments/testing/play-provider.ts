import { HttpRequest } from '@angular/common/http';
import type { LocalHost } from '@app/core/testing/local-host';
import type { StripeCardData, StripeClient } from '../api/stripe-client';

/** The provider's script, for a card with these last digits: no frame loads in a test. */
export function playProvider(host: LocalHost, last4: () => string): void {
  class Stripe implements StripeClient {
    readonly elements = () => ({ create: () => ({ mount: () => undefined, on: () => undefined }) });
    async createPaymentMethod({ billing_details: { name } }: StripeCardData) {
      const card = { key: 'pk_local_keystead', name, last4: last4(), exp_month: 12, exp_year: 2098 };
      return { paymentMethod: (await host.answer(new HttpRequest('POST', 'http://api.test/dev/payments/methods', card))) as never };
    }
    confirmCardSetup = async () => ({ error: { message: 'Your bank has refused this card.' } });
    confirmCardPayment = this.confirmCardSetup;
    confirmUsBankAccountSetup = this.confirmCardSetup;
    collectBankAccountForSetup = this.confirmCardSetup;
    verifyMicrodepositsForSetup = this.confirmCardSetup;
    verifyIdentity = this.confirmCardSetup;
  }
  vi.stubGlobal('Stripe', Stripe);
  vi.stubGlobal('__stripe_instances__', undefined);
  onTestFinished(() => void vi.unstubAllGlobals());
}
