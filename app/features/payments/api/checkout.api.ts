import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import type { Checkout, CheckoutPayment } from './checkout';
import type { ProductReference } from './payment-product';

export class CheckoutApiConfig {
  static readonly CHECKOUT = '/transactions/checkout';
  static readonly CHECKOUT_BATCH = '/transactions/checkout/batch';
  static readonly CHECKOUT_SINGLE = (token: string) => `/transactions/checkout/${token}`;
  static readonly PAYMENT = ({ gateway, token }: Payable, step: PaymentStep) => `/payments/${gateway}/checkout/${token}/${step}`;
}

type PaymentStep = 'authorize' | 'capture' | 'cancel' | 'transfer';

type Payable = Pick<Checkout, 'gateway' | 'token' | 'invoice'>;

export interface CheckoutPart {
  transaction_id: number;
  amount: number;
}

/** With what a checkout is paid. */
export interface PayWith {
  source_id?: number;
  /** The provider's, of a card that was typed. */
  payment_method?: string;
  /** As the payer has chosen: a card of the other kind has another fee. */
  funding?: 'credit' | 'debit';
  /** The typed card is kept for the next time. */
  save?: { first_name: string; last_name: string };
}

export interface Transfer {
  source_id: number;
  destination_id: number;
}

const invoiceOf = ({ invoice }: Payable): object => (invoice ? { invoice_id: Number(invoice.id) } : {});

/** Whoever asks shows what went wrong in its own place. */
@Injectable({ providedIn: 'root' })
export class CheckoutApi {
  private readonly apiService = inject(ApiService);

  checkoutBatch(payments: readonly CheckoutPart[]): Promise<Checkout[]> {
    return firstValueFrom(this.apiService.post(CheckoutApiConfig.CHECKOUT_BATCH, { payments }));
  }

  checkout(product: ProductReference): Promise<Checkout> {
    return firstValueFrom(this.apiService.post(CheckoutApiConfig.CHECKOUT, { product }));
  }

  /** With the balances of now. */
  read(token: string): Promise<Checkout> {
    return firstValueFrom(this.apiService.get(CheckoutApiConfig.CHECKOUT_SINGLE(token), { context: inBackground() }));
  }

  /** The checkout as the host makes it of other amounts. */
  change(token: string, payments: readonly CheckoutPart[]): Promise<Checkout> {
    return firstValueFrom(this.apiService.put(CheckoutApiConfig.CHECKOUT_SINGLE(token), { payments }, { context: inBackground() }));
  }

  authorize(checkout: Payable, payWith: PayWith): Promise<CheckoutPayment & { client_secret: string }> {
    return this.take(checkout, 'authorize', payWith);
  }

  /** Between own banks, in one step. */
  transfer(checkout: Payable, banks: Transfer): Promise<CheckoutPayment> {
    return this.take(checkout, 'transfer', banks);
  }

  capture(checkout: Payable): Promise<CheckoutPayment> {
    return this.take(checkout, 'capture', invoiceOf(checkout));
  }

  /** Releases what is neither taken nor on its way, and tells what has become of the payment. */
  cancel(checkout: Payable): Promise<CheckoutPayment> {
    return this.take(checkout, 'cancel', invoiceOf(checkout));
  }

  private take<Answer>(checkout: Payable, step: PaymentStep, body: object = {}): Promise<Answer> {
    return firstValueFrom(this.apiService.post<Answer>(CheckoutApiConfig.PAYMENT(checkout, step), body, { context: inBackground() }));
  }
}
