/*
 * Sends the requests of the affiliate programme. Actions return promises and readings return
 * observables, so an action starts as soon as its method is called, while a reading is left to its
 * caller to subscribe to.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Affiliate, AffiliatePayout, Referral, ReferralStatistic } from './affiliate';

/**
 * Referrals and payouts use one address for two purposes each: GET lists them, POST adds to them.
 */
export class AffiliateApiConfig {
  static readonly ACTIVATE = '/affiliates/activate';
  static readonly REFERRALS = '/affiliates/referrals';
  static readonly STATISTIC = '/affiliates/referrals/statistic';
  static readonly PAYOUTS = '/affiliates/payouts';
}

/** What a user does in the affiliate programme. Their own record follows by itself. */
@Injectable({ providedIn: 'root' })
export class AffiliateApi {
  private readonly apiService = inject(ApiService);

  activate(agree_with_terms: boolean): Promise<Affiliate> {
    // `firstValueFrom` subscribes at once and rejects if the request fails, so a form can wait for
    // the outcome.
    return firstValueFrom(this.apiService.post<Affiliate>(AffiliateApiConfig.ACTIVATE, { agree_with_terms }));
  }

  getStatistic(): Observable<ReferralStatistic> {
    return this.apiService.get(AffiliateApiConfig.STATISTIC);
  }

  getReferrals(params: object): Observable<ListAnswer<Referral>> {
    return this.apiService.get(AffiliateApiConfig.REFERRALS, { params });
  }

  sendInvites(emails: readonly string[]): Promise<unknown> {
    return firstValueFrom(this.apiService.post(AffiliateApiConfig.REFERRALS, { emails }));
  }

  /**
   * The id in the address says which invitation to repeat; there is no body. For id 12 it is
   * `/affiliates/referrals/12`.
   */
  resendInvite(id: number): Promise<unknown> {
    return firstValueFrom(this.apiService.put(`${AffiliateApiConfig.REFERRALS}/${id}`));
  }

  getPayouts(params: object): Observable<ListAnswer<AffiliatePayout>> {
    return this.apiService.get(AffiliateApiConfig.PAYOUTS, { params });
  }

  /**
   * Posts to the address that `getPayouts` reads. The amount is in US dollars, like the balance.
   */
  withdrawFunds(amount: number): Promise<unknown> {
    return firstValueFrom(this.apiService.post(AffiliateApiConfig.PAYOUTS, { amount }));
  }
}
