import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { OutsideRefusal } from '@app/core/http/error-body';
import { firstValueFrom } from 'rxjs';
import { Sending } from '@app/core/http/sending';
import { PaymentGateway } from './payment-gateway';
import { PaymentIntentStatus } from './payment-intent-status';
import { PaymentIntentStatusHelper } from './payment-intent-status.helper';
import { PaymentSourceType } from './payment-source-type';
import type { StripeBankData, StripeCardData, StripeIntent, StripePaymentMethod } from './stripe-client';
import { StripeSdkService } from './stripe-sdk.service';

/** What the API host and the payment provider have to do together. What the provider refuses is thrown, with its reason. */
@Injectable({ providedIn: 'root' })
export class StripeApi {
  private readonly apiService = inject(ApiService);
  private readonly stripeSdkService = inject(StripeSdkService);

  async createPaymentMethod(key: string, card: StripeCardData['card'], name: string): Promise<StripePaymentMethod> {
    const { error, paymentMethod } = {
      paymentMethod: undefined,
      ...(await this.stripeSdkService.createPaymentMethod(key, { type: 'card', card, billing_details: { name } })),
    };
    if (error) throw new OutsideRefusal(error.message);
    return paymentMethod!;
  }

  /** The consent to use the card again: its bank may ask the payer for it. */
  async confirmCardSetup(key: string, method: StripePaymentMethod, context?: HttpContext): Promise<StripeIntent> {
    const address = `/payments/${PaymentGateway.StripeConnect}/setup_intents`;
    const asked = this.apiService.post<StripeIntent & { client_secret: string }>(address, { payment_method: method.id }, { context });
    const { client_secret, ...intent } = await firstValueFrom(asked);
    const confirmed = PaymentIntentStatusHelper.isRequiresAction(intent.status as PaymentIntentStatus)
      ? await this.stripeSdkService.confirmCardSetup(key, client_secret)
      : { setupIntent: intent };
    if (confirmed.error) throw new OutsideRefusal(confirmed.error.message);
    if (confirmed.setupIntent.status !== PaymentIntentStatus.Succeeded)
      throw new OutsideRefusal($localize`Status is not suitable for payment.`);
    return confirmed.setupIntent;
  }

  /** The consent to use a bank account. Its numbers go from this page to the provider, and to nobody else. */
  typeBank(key: string, data: StripeBankData, context?: HttpContext): Promise<StripeIntent> {
    return this.setUpBank((clientSecret) => this.stripeSdkService.confirmUsBankAccountSetup(key, clientSecret, data), context);
  }

  /**
   * The same by a window in which the payer signs in at the bank: nothing is left to be proven then. Of a customer source that is
   * known, this gives access to the statement, too: no other bank can be chosen then.
   */
  connectBank(key: string, name: string, context?: HttpContext, sourceId?: number): Promise<StripeIntent> {
    const params = { payment_method_type: 'us_bank_account' as const, payment_method_data: { billing_details: { name } } };
    return this.setUpBank(
      (clientSecret) => this.stripeSdkService.collectBankAccountForSetup(key, { clientSecret, params }),
      context,
      sourceId,
    );
  }

  private async setUpBank(
    confirm: (clientSecret: string) => ReturnType<StripeSdkService['confirmUsBankAccountSetup']>,
    context?: HttpContext,
    sourceId?: number,
  ): Promise<StripeIntent> {
    const address = `/payments/${PaymentGateway.StripeConnect}/setup_intents`;
    // Each try has a consent of its own: another number may have been typed meanwhile.
    const { client_secret } = await new Sending().run(() =>
      this.apiService.post<{ client_secret: string }>(address, { type: PaymentSourceType.BankAccount, source_id: sourceId }, { context }),
    );
    const { error, setupIntent } = { setupIntent: undefined, ...(await confirm(client_secret)) };
    if (error) throw new OutsideRefusal(error.message);
    return setupIntent!;
  }
}
