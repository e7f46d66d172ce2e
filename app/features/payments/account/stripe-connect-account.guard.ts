/*
 * Decides whether the account pages may open. The checks run in order: payments must be allowed,
 * the user must be verified, and only then are the accounts fetched and handed to `stepFor`. That
 * function names the place where an unfinished account is continued, or gives undefined to let the
 * user in.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import type { RedirectTarget } from '@app/core/router/redirect-data.util';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { IDENTITY_STATE, identityNeeded } from '../api/identity-needed';
import { PaymentAccountMetaQuery } from '../api/payment-account-query';
import { PaymentGateway } from '../api/payment-gateway';
import { PAYMENTS_UNAVAILABLE } from '../api/payments-unavailable';
import { PaymentAccountBusinessType, type StripeConnectAccount } from '../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../api/stripe-connect-account.api';
import { StripeConnectAccountHelper } from '../api/stripe-connect-account.helper';
import { UserPaymentsService } from '../api/user-payments.service';

/** Leads whoever has yet to open an account, or to finish opening it, to where that is done. */
@Injectable({ providedIn: 'root' })
export class StripeConnectAccountGuard extends BaseGuard {
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);
  private readonly userPaymentsService = inject(UserPaymentsService);
  private readonly userService = inject(UserService);

  /**
   * Resolves to true to open the page, otherwise to what `reject` returns for the redirect.
   */
  async canActivate(transition: Transition): Promise<GuardResult> {
    if (!this.userPaymentsService.isPaymentsAllowed(PaymentGateway.StripeConnect)) {
      return this.reject(transition, { notice: PAYMENTS_UNAVAILABLE });
    }
    if (!this.userService.isVerified()) {
      return this.reject(transition, {
        redirectState: IDENTITY_STATE,
        fallbackState: IDENTITY_STATE,
        notice: identityNeeded(this.userService.master()),
      });
    }
    // An unverified main account with a bank is redirected into these very pages, where this guard
    // runs again. Without this exit it would be redirected once more, without end. The two checks
    // above still apply.
    if (transition.params()['reloaded'] === false) return true;
    const query = new PaymentAccountMetaQuery({ custom: { take: 5 } });
    const { list } = await firstValueFrom(this.stripeConnectAccountApi.getAccounts(query));
    const target = stepFor(list);
    // No target means true.
    return !target || this.reject(transition, { redirectState: target, fallbackState: target });
  }
}

/** What comes before the pages of these accounts. */
export function stepFor(accounts: readonly StripeConnectAccount[]): RedirectTarget | undefined {
  if (!accounts.length) return 'gen2stripe_connect_wizard.scenario';
  const main = accounts.find(StripeConnectAccountHelper.isMainAccount);
  // A list without a main account passes, as does a main one that is not unverified.
  if (!main || !StripeConnectAccountHelper.isAccountUnverified(main)) return undefined;
  // One source or more leads to the entities page; 0 or a missing `meta` goes on to the wizard.
  if (main.meta?.sources_count) return { name: 'stripe_connect_account.entity', params: { reloaded: false } };
  // Every type but Individual counts as business: a company `acct_1` goes to
  // `gen2stripe_connect_wizard.business.add` with that id.
  const kind = main.type === PaymentAccountBusinessType.Individual ? 'individual' : 'business';
  return { name: `gen2stripe_connect_wizard.${kind}.add`, params: { accountId: main.gateway_account_id } };
}
