import { Injectable, inject } from '@angular/core';
import { OutsideRefusal, isRefused } from '@app/core/http/error-body';
import type { Checkout, CheckoutPayment } from '../api/checkout';
import { CheckoutApi, type PayWith, type Transfer } from '../api/checkout.api';
import { PaymentIntentStatus } from '../api/payment-intent-status';
import { PaymentIntentStatusHelper } from '../api/payment-intent-status.helper';
import { StripeSdkService } from '../api/stripe-sdk.service';

/** Nobody knows yet whether the money was taken. */
export class UnknownOutcome extends OutsideRefusal {}

/** What is still set aside after it should have been let go is held for a seller. */
const PAID = [PaymentIntentStatus.Succeeded, PaymentIntentStatus.Processing, PaymentIntentStatus.RequiresCapture];
const isPaid = ({ status }: CheckoutPayment): boolean => PAID.includes(status);

/** Takes the money of a checkout once, or says why it was not taken. */
@Injectable({ providedIn: 'root' })
export class CheckoutPaymentService {
  private readonly checkoutApi = inject(CheckoutApi);
  private readonly stripeSdkService = inject(StripeSdkService);

  pay(checkout: Checkout, payWith: PayWith): Promise<CheckoutPayment> {
    return this.take(checkout, async () => {
      const { client_secret, status } = await this.checkoutApi.authorize(checkout, payWith);
      if (PaymentIntentStatusHelper.isRequiresAction(status)) {
        const { error } = await this.stripeSdkService.confirmCardPayment(checkout.meta.key, client_secret);
        if (error) throw new OutsideRefusal(error.message);
      }
      return this.checkoutApi.capture(checkout);
    });
  }

  /** Between own banks. */
  transfer(checkout: Checkout, banks: Transfer): Promise<CheckoutPayment> {
    return this.take(checkout, () => this.checkoutApi.transfer(checkout, banks));
  }

  private async take(checkout: Checkout, steps: () => Promise<CheckoutPayment>): Promise<CheckoutPayment> {
    try {
      return await steps();
    } catch (error) {
      // The host has let go of the money before it said no.
      if (isRefused(error)) throw error;
      const payment = await this.settle(checkout);
      if (payment) return payment;
      if (error instanceof OutsideRefusal) throw error;
      throw new OutsideRefusal($localize`Our servers did not answer. No money was taken: please try again.`);
    }
  }

  /** No answer is no failure. Gives the payment if it was made after all; else nothing is set aside any more. */
  async settle(checkout: Checkout): Promise<CheckoutPayment | undefined> {
    const payment = await this.checkoutApi.cancel(checkout).catch(() => {
      throw new UnknownOutcome(
        $localize`Our servers don't answer. We don't know yet whether this was paid: please check again before you pay.`,
      );
    });
    return isPaid(payment) ? payment : undefined;
  }
}
