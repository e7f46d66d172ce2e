/*
 * Reads, saves and deletes the merchant account at a single address without an id. Reading gives a
 * promise and leaves telling of a failure to the caller; saving and deleting return observables,
 * which the caller has to subscribe to.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import { type Observable, firstValueFrom } from 'rxjs';
import { PaymentGateway } from './payment-gateway';
import type { StripeMerchant } from './stripe-merchant';

/** Without one, the answer is empty. */
@Injectable({ providedIn: 'root' })
export class StripeMerchantApi {
  static readonly MERCHANT = '/payments/stripe/merchant';

  private readonly apiService = inject(ApiService);

  get(): Promise<Partial<StripeMerchant>> {
    return firstValueFrom(this.apiService.get(StripeMerchantApi.MERCHANT, { context: withoutNotice() }));
  }

  update(merchant: Partial<StripeMerchant>): Observable<StripeMerchant> {
    // The gateway comes after the spread, so it wins over whatever the given merchant holds there.
    return this.apiService.put(StripeMerchantApi.MERCHANT, { ...merchant, gateway: PaymentGateway.Stripe });
  }

  delete(): Observable<unknown> {
    return this.apiService.delete(StripeMerchantApi.MERCHANT);
  }
}
