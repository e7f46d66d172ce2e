/*
 * Reads, starts, changes and ends a tenant's subscription to rent reporting, and fetches past
 * months and coupons. Calls about the subscription go through the JSON:API service, while months
 * and coupons use the plain one. Past months bought later are an update of the existing
 * subscription, so the second service hands that purchase to the first. Observables become
 * promises here, so a failed request reaches the caller as a rejection.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import { inBackground } from '@app/core/http/request-context';
import type { Lease } from '@app/features/leases/api/lease';
import { RentalService } from '@app/features/rentals/api/rental.service';
import { firstValueFrom, map } from 'rxjs';
import type { BackRentPeriods, CreditBureau, ProductCoupon } from './credit-bureau';

type Id = number | string;

export class CreditBureauApiConfig {
  static readonly TYPE = 'credit_bureau';
  static readonly ENDPOINT = '/tenant/credit_bureaus';
  static readonly ITEM = (id: Id) => `${CreditBureauApiConfig.ENDPOINT}/${id}`;
  static readonly BACK_RENT_PERIODS = (leaseId: Id) => `${CreditBureauApiConfig.ENDPOINT}/lease/${leaseId}/back_rent_periods`;
  /**
   * The code is typed by hand, so it is encoded to remain one segment of the path: `A/B` becomes
   * `A%2FB`.
   */
  static readonly COUPON = (code: string) => `/payments/stripe_product/coupons/${encodeURIComponent(code)}`;
}

/** What every purchase sends. The price is the host's business. */
export interface BackRentBody {
  payment_method_id: string;
  coupon?: string;
  include_back_rent_report: boolean;
  include_ended_leases: boolean;
}

/**
 * The first purchase also names the lease and the person; later updates leave both out.
 */
export interface CreditBureauBody extends BackRentBody {
  lease_id: number;
  birthday: string;
  first_name: string;
  middle_name: string;
  last_name: string;
  ssn: string;
}

/** The tenant's subscription for a lease. */
@Injectable({ providedIn: 'root' })
export class CreditBureauApi {
  private readonly jsonApiService = inject(JsonApiService);
  private readonly rentalService = inject(RentalService);

  /** Whoever has none asks for nothing. */
  async get({ id, roommates }: Pick<Lease, 'id' | 'roommates'>, context?: HttpContext): Promise<CreditBureau | null> {
    // No current roommate counts as no subscription. The lease must have been loaded with the
    // `meta` of its roommates, or reading the flag throws.
    if (!this.rentalService.getCurrentRoommate(roommates)?.meta.has_credit_bureau_subscription) return null;
    const params = {
      fields: { [CreditBureauApiConfig.TYPE]: ['payment_method_id', 'back_rent_report_added_at', 'next_payment_on', 'unpaid_months'] },
      include: ['meta'],
      filter: { lease_id: id },
    };
    const { data } = await firstValueFrom(this.jsonApiService.get<CreditBureau[]>(CreditBureauApiConfig.ENDPOINT, { params, context }));
    // The filter names one lease, so the first record is taken. The list can still be empty
    // although the flag was set, and that gives `null` as well.
    return data[0] ?? null;
  }

  enable(body: CreditBureauBody): Promise<CreditBureau> {
    const { ENDPOINT, TYPE } = CreditBureauApiConfig;
    return firstValueFrom(this.jsonApiService.post<CreditBureau>(ENDPOINT, TYPE, body).pipe(map(({ data }) => data)));
  }

  /** Another card, or past months. */
  update(id: Id, body: BackRentBody | Pick<BackRentBody, 'payment_method_id'>): Promise<CreditBureau> {
    const { ITEM, TYPE } = CreditBureauApiConfig;
    // The id goes into the address and into the record. It is spread last, so nothing in `body`
    // can replace it.
    return firstValueFrom(this.jsonApiService.patch<CreditBureau>(ITEM(id), TYPE, { ...body, id }).pipe(map(({ data }) => data)));
  }

  async disable(id: Id, reason: string): Promise<void> {
    await firstValueFrom(this.jsonApiService.delete(CreditBureauApiConfig.ITEM(id), { params: { reason } }));
  }
}

/**
 * What buying past months takes: the periods of a lease, the coupon and the purchase itself.
 */
@Injectable({ providedIn: 'root' })
export class CreditBureauBackRentApi {
  private readonly apiService = inject(ApiService);
  private readonly creditBureauApi = inject(CreditBureauApi);

  getPeriods(leaseId: Id, context?: HttpContext): Promise<BackRentPeriods> {
    return firstValueFrom(this.apiService.get<BackRentPeriods>(CreditBureauApiConfig.BACK_RENT_PERIODS(leaseId), { context }));
  }

  purchase(subscriptionId: Id, body: BackRentBody): Promise<CreditBureau> {
    // Needs a subscription that exists already. Whoever has none buys past months together with
    // it, through `enable`.
    return this.creditBureauApi.update(subscriptionId, body);
  }

  /** Refused at `coupon`, where it was typed. */
  getCoupon(code: string): Promise<ProductCoupon> {
    return firstValueFrom(this.apiService.get<ProductCoupon>(CreditBureauApiConfig.COUPON(code), { context: inBackground() }));
  }
}
