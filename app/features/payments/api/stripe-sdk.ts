/*
 * Passes calls on to the payment provider's script, which is loaded on demand. Each call first
 * gets the client for its publishable key, then hands the remaining arguments to the client's
 * method of the same name. The clients are kept on the global object, so several instances of the
 * class share them.
 */
import { loadScript } from '@app/core/tracking/load-script';
import type {
  StripeBankData,
  StripeCalls,
  StripeCardData,
  StripeClient,
  StripeCollectOptions,
  StripeConstructor,
  StripeDeposits,
} from './stripe-client';

declare global {
  var Stripe: StripeConstructor | undefined;
  /** By publishable key: the provider wants each key once a page. */
  var __stripe_instances__: Map<string, StripeClient> | undefined;
}

/** All that this page asks the payment provider directly. Its script arrives with the first call. */
export class StripeSdk implements StripeCalls {
  async getClient(key: string): Promise<StripeClient> {
    // Has to be awaited before the constructor is used below, because the global Stripe comes from
    // this script.
    await loadScript(window.company.services?.stripe?.sdk_url ?? '');
    const clients = (globalThis.__stripe_instances__ ??= new Map());
    // Nothing is awaited between looking up the key and storing the client, so two calls at the
    // same time cannot create two clients for one key. A second key gets a client of its own.
    const client = clients.get(key) ?? new globalThis.Stripe!(key);
    clients.set(key, client);
    return client;
  }

  /**
   * The key only picks the client and is not passed on. If loading the script rejects, so does
   * this promise, before the provider is asked anything; the methods below behave alike.
   */
  async createPaymentMethod(key: string, data: StripeCardData): ReturnType<StripeClient['createPaymentMethod']> {
    return (await this.getClient(key)).createPaymentMethod(data);
  }

  async confirmCardSetup(key: string, clientSecret: string): ReturnType<StripeClient['confirmCardSetup']> {
    return (await this.getClient(key)).confirmCardSetup(clientSecret);
  }

  async confirmCardPayment(key: string, clientSecret: string): ReturnType<StripeClient['confirmCardPayment']> {
    return (await this.getClient(key)).confirmCardPayment(clientSecret);
  }

  async confirmUsBankAccountSetup(
    key: string,
    clientSecret: string,
    data: StripeBankData,
  ): ReturnType<StripeClient['confirmUsBankAccountSetup']> {
    return (await this.getClient(key)).confirmUsBankAccountSetup(clientSecret, data);
  }

  /**
   * Takes no separate client secret, unlike the confirming calls; whatever the client needs has to
   * be in the options.
   */
  async collectBankAccountForSetup(key: string, options: StripeCollectOptions): ReturnType<StripeClient['collectBankAccountForSetup']> {
    return (await this.getClient(key)).collectBankAccountForSetup(options);
  }

  async verifyMicrodepositsForSetup(
    key: string,
    clientSecret: string,
    data: StripeDeposits,
  ): ReturnType<StripeClient['verifyMicrodepositsForSetup']> {
    return (await this.getClient(key)).verifyMicrodepositsForSetup(clientSecret, data);
  }

  async verifyIdentity(key: string, clientSecret: string): ReturnType<StripeClient['verifyIdentity']> {
    return (await this.getClient(key)).verifyIdentity(clientSecret);
  }
}
