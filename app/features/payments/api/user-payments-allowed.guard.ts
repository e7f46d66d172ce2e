/*
 * Decides whether a state may be entered: the gateway comes from the data of the target state, and
 * UserPaymentsService says whether the current account may use it. A state without that data is
 * let in, with an error in the console. A refusal goes through `reject` of the base guard, with a
 * notice.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { wholeData } from '@app/core/guards/whole-data';
import type { GuardResult } from '@app/core/router/guard-runner';
import { RouteDataUtil } from '@app/core/router/route-data.util';
import type { Transition } from '@uirouter/core';
import { PAYMENTS_UNAVAILABLE } from './payments-unavailable';
import { RouteUserPaymentsAllowed } from './route-user-payments-allowed';
import { UserPaymentsService } from './user-payments.service';

/** Keeps those out of a state whose `RouteUserPaymentsAllowed` names a gateway that they may not use. */
@Injectable({ providedIn: 'root' })
export class UserPaymentsAllowedGuard extends BaseGuard {
  private readonly userPaymentsService = inject(UserPaymentsService);

  canActivate(transition: Transition): GuardResult {
    const allowed = RouteDataUtil.getData(wholeData(transition.to().data), RouteUserPaymentsAllowed);
    if (!allowed) {
      console.error(
        '[UserPaymentsAllowedGuard]: RouteUserPaymentsAllowed is not set! In order to use UserPaymentsAllowedGuard you need to set RouteUserPaymentsAllowed data inside state that is being guarded: "data: { gateway: new RouteUserPaymentsAllowed(PaymentGateway.StripeConnect) }"',
      );
      return true;
    }
    // `reject` runs only after a false answer, so an account that may use the gateway gets no
    // notice.
    return this.userPaymentsService.isPaymentsAllowed(allowed.gateway) || this.reject(transition, { notice: PAYMENTS_UNAVAILABLE });
  }
}
