/*
 * Gathers the staff requests around fraud, with a service each for accounts, scores, throttling,
 * sign-in activity and next-day payments. All but the paged getList turn the request into a
 * promise through firstValueFrom, which sends it at once and rejects if it errors. The services
 * keep no state, so callers have to take the new state from the answer or load it again.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { withoutNotice } from '@app/core/http/request-context';
import type { FraudStatus } from '@app/core/user/fraud-status';
import type { FasterPayment } from '@app/features/payments/api/faster-payment.helper';
import { type PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { type Observable, firstValueFrom } from 'rxjs';
import type { AccountActivity } from './account-activity';
import type { ListedFasterPayment } from './listed-faster-payment';
import type { FraudThrottling } from './fraud-throttling';
import type { FraudScore, UserAccount } from './user-account';

/**
 * Ids are only put into paths, where 12 and '12' come out the same.
 */
type Id = number | string;

@Injectable({ providedIn: 'root' })
export class AdminAccountApi {
  private readonly apiService = inject(ApiService);

  getAccount(id: Id): Promise<UserAccount> {
    return firstValueFrom(this.apiService.get<UserAccount>(`/admin/users/${id}/account`));
  }

  /**
   * Works in both directions: true suspends the user and false lifts the suspension.
   */
  updateSuspendStatus(id: Id, suspend: boolean): Promise<unknown> {
    return firstValueFrom(this.apiService.put(`/admin/users/${id}/suspend`, { suspend }));
  }

  /** It is ready a minute later. */
  generateSuspiciousReport(id: Id): Promise<AccountActivity> {
    // The path alone names the user, so the body is empty. The answer has the shape of a whole
    // activity, but its report may not be filled yet, so its status has to be looked at before its
    // data.
    return firstValueFrom(this.apiService.post<AccountActivity>(`/admin/fraud/radar/suspicious_report/${id}`, {}));
  }

  /** Whoever shows it says by itself when it is not known. */
  getFraudPropertyTotal(id: Id): Promise<{ total: number }> {
    return firstValueFrom(this.apiService.get<{ total: number }>(`/admin/users/${id}/addresses/total`, { context: withoutNotice() }));
  }
}

@Injectable({ providedIn: 'root' })
export class FraudScoreApi {
  private readonly apiService = inject(ApiService);

  getScore(params: { user_id: number }): Promise<FraudScore> {
    return firstValueFrom(this.apiService.get<FraudScore>('/admin/fraud/score', { params }));
  }

  /**
   * Answers with the whole score, in the same shape as getScore, so a caller can show the result
   * of a decision without a second request.
   */
  applyDecisions(body: { user_id: number; decision: FraudStatus; description: string }): Promise<FraudScore> {
    return firstValueFrom(this.apiService.post<FraudScore>('/admin/fraud/score', body));
  }
}

@Injectable({ providedIn: 'root' })
export class FraudThrottlingApi {
  private readonly apiService = inject(ApiService);

  /**
   * Takes one key per call: a user who is shut out of both phone verification and codes needs two.
   */
  reset(body: { key: FraudThrottling; user_id: number }): Promise<unknown> {
    return firstValueFrom(this.apiService.put('/admin/fraud/throttling', body));
  }
}

@Injectable({ providedIn: 'root' })
export class FraudRadarApi {
  private readonly apiService = inject(ApiService);

  getAuthActivityLog(id: Id): Promise<AccountActivity> {
    return firstValueFrom(this.apiService.get<AccountActivity>(`/admin/fraud/radar/auth_activity/${id}`));
  }
}

export interface StaffFasterPayment extends FasterPayment {
  /** What the payment provider holds for the user, in US dollars. */
  details: { meta: { balance: number } };
  meta: { rules: { enable: { allowed: boolean; code: string | null }; disable: { allowed: boolean } } };
}

@Injectable({ providedIn: 'root' })
export class AdminFasterPaymentApi {
  private readonly apiService = inject(ApiService);

  /**
   * Stays an observable, unlike the other methods of this service.
   */
  getList(gateway: PaymentGateway, params: object): Observable<{ list: ListedFasterPayment[]; pagination: Pagination }> {
    const with_meta = ['account_created_date', 'account_volume'];
    // with_meta comes after the spread, so it replaces one that the caller may have passed. The
    // two names are those of the optional meta fields in ListedFasterPayment, which the list asks
    // for explicitly.
    return this.apiService.get(`/admin/payments/${gateway}/next_day_ach`, { params: { ...params, with_meta } });
  }

  getUser(gateway: PaymentGateway, id: Id): Promise<StaffFasterPayment> {
    return firstValueFrom(this.apiService.get<StaffFasterPayment>(this.path(gateway, id)));
  }

  /**
   * The status sent is 'pending', not one that says approved, so callers should read the resulting
   * status from the record that comes back.
   */
  approve(gateway: PaymentGateway, id: Id): Promise<StaffFasterPayment> {
    return firstValueFrom(this.apiService.put<StaffFasterPayment>(this.path(gateway, id), { status: 'pending' }));
  }

  /**
   * Differs from approve only in the body, where the status goes together with a reason.
   */
  decline(gateway: PaymentGateway, id: Id, reason: string): Promise<StaffFasterPayment> {
    return firstValueFrom(this.apiService.put<StaffFasterPayment>(this.path(gateway, id), { status: 'declined', reason }));
  }

  /**
   * Although it is a DELETE, it expects the record in return, so the caller has the state that
   * follows.
   */
  disable(gateway: PaymentGateway, id: Id): Promise<StaffFasterPayment> {
    return firstValueFrom(this.apiService.delete<StaffFasterPayment>(this.path(gateway, id)));
  }

  /**
   * Shared by the four calls on one user, which differ by verb and body alone. For id 12 the path
   * ends in /users/12/next_day_ach; getList has no user part and builds its own.
   */
  private path(gateway: PaymentGateway, id: Id): string {
    return `/admin/payments/${gateway}/users/${id}/next_day_ach`;
  }
}
