/*
 * Requests to the staff endpoints for affiliates, all built on one base path. Reads hand on the
 * Observable of `ApiService`, so the lists and pages decide when to subscribe. Writes go through
 * `firstValueFrom`, which subscribes at once: calling such a method sends the request, even if
 * nobody awaits the promise.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { AffiliatePayout } from '@app/features/affiliate/api/affiliate';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import { type Observable, firstValueFrom } from 'rxjs';
import type { AdminAffiliate } from './admin-affiliate';

type Id = number | string;

export { AffiliateStatsRoute } from './api/affiliate-stats-route';

/** Each is named by the user who takes part. */
@Injectable({ providedIn: 'root' })
export class AffiliateAdminApi {
  private readonly path = '/admin/affiliates';
  private readonly apiService = inject(ApiService);

  getList(params: object): Observable<ListAnswer<AdminAffiliate>> {
    return this.apiService.get(this.path, { params });
  }

  getAffiliateProfile(user: Id): Observable<AdminAffiliate> {
    return this.apiService.get(`${this.path}/${user}`);
  }

  getPayouts(user: Id, params: object): Observable<ListAnswer<AffiliatePayout>> {
    return this.apiService.get(`${this.path}/${user}/payouts`, { params });
  }

  /**
   * The action is the last segment of the path, and the request has no body.
   */
  changeParticipation(user: Id, action: 'reactivate' | 'terminate'): Promise<AdminAffiliate> {
    return firstValueFrom(this.apiService.put<AdminAffiliate>(`${this.path}/${user}/${action}`));
  }

  makePayouts(user: Id, payment: { amount: number; details: string }): Promise<unknown> {
    return firstValueFrom(this.apiService.post(`${this.path}/${user}/payments`, payment));
  }

  /**
   * The body carries `payment_id` only if it is not empty. `decide(7, 12, 'confirm')` puts `{}` to
   * `/admin/affiliates/7/payouts/12/confirm`.
   */
  decide(user: Id, payout: Id, decision: 'confirm' | 'decline' | 'provide', payment_id?: string): Promise<unknown> {
    return firstValueFrom(this.apiService.put(`${this.path}/${user}/payouts/${payout}/${decision}`, payment_id ? { payment_id } : {}));
  }
}
