import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import type { Transition } from '@uirouter/core';
import { FasterPaymentApi } from '../../api/faster-payment.api';
import { FasterPaymentHelper } from '../../api/faster-payment.helper';
import { PaymentGateway } from '../../api/payment-gateway';

/** The terms are for those alone who may accept them now: the API host knows who is trusted, and tells nobody else. */
@Injectable({ providedIn: 'root' })
export class FasterPaymentTermsGuard extends BaseGuard {
  private readonly fasterPaymentApi = inject(FasterPaymentApi);

  async canActivate(transition: Transition): Promise<GuardResult> {
    const payment = await this.fasterPaymentApi.getUser(PaymentGateway.StripeConnect);
    return FasterPaymentHelper.isAllowedEnroll(payment) || this.reject(transition, { redirectState: 'stripe_connect_account.settings' });
  }
}
