import { HttpRequest } from '@angular/common/http';
import { PendingTasks } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { LocalHost } from '@app/core/testing/local-host';
import type { StripeCardData, StripeClient } from '../api/stripe-client';

/** Of the provider's own host. The screen waits for it as for its own requests, until the next one has begun. */
export async function askProvider(host: LocalHost, path: string, body: object): Promise<never> {
  const answered = TestBed.inject(PendingTasks).add();
  const answer = await host.answer(new HttpRequest('POST', `http://api.test/dev/payments/${path}`, body));
  setTimeout(answered);
  return answer as never;
}

/** The provider's script. The page asks for it as for any other, and has it at once. */
export function playScript(Stripe: unknown): void {
  vi.stubGlobal('Stripe', Stripe);
  vi.stubGlobal('__stripe_instances__', undefined);
  const append = vi.spyOn(document.head, 'append').mockImplementation((script) => (script as HTMLElement).onload!(new Event('load')));
  onTestFinished(() => {
    vi.unstubAllGlobals();
    append.mockRestore();
  });
}

/** The provider, for a card with these last digits: no frame loads in a test. */
export function playProvider(host: LocalHost, last4: () => string): void {
  class Stripe implements StripeClient {
    readonly elements = () => ({ create: () => ({ mount: () => undefined, on: () => undefined }) });
    async createPaymentMethod({ billing_details: { name } }: StripeCardData) {
      const card = { key: 'pk_local_keystead', name, last4: last4(), exp_month: 12, exp_year: 2098 };
      return { paymentMethod: await askProvider(host, 'methods', card) };
    }
    confirmCardSetup = async () => ({ error: { message: 'Your bank has refused this card.' } });
    confirmCardPayment = this.confirmCardSetup;
    confirmUsBankAccountSetup = this.confirmCardSetup;
    collectBankAccountForSetup = this.confirmCardSetup;
    verifyMicrodepositsForSetup = this.confirmCardSetup;
    verifyIdentity = this.confirmCardSetup;
  }
  playScript(Stripe);
}
