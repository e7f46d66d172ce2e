/*
 * Talks to the server about disputes and payout reversals. Reading comes from ReadApi, which gets
 * its paths from config; the methods added to DisputeApi mostly change a dispute or move money,
 * and those return promises. The paths of money actions contain the gateway, and as no method here
 * names one, those requests go to StripeConnect.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import { ReadApi } from '@app/core/http/resource-api';
import type { CustomerSource } from '@app/features/payments/api/customer-source';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { DisputeRecord, DisputeResolutionStatus, PayoutReversalRecord } from './dispute';

type Id = number | string;

export class DisputeApiConfig {
  static readonly ENDPOINT = '/payments/disputes';
  static readonly ITEM = (id: Id) => `${DisputeApiConfig.ENDPOINT}/${id}`;
}

/** Each belongs to one gateway. */
export class PaymentDisputeApiConfig {
  /**
   * Kind disputes, id 7 and action charge give /payments/, the gateway, then /disputes/7/charge.
   */
  private static readonly path = (kind: string, id: Id, action: string, gateway: string) => `/payments/${gateway}/${kind}/${id}/${action}`;
  /**
   * Arrow functions in static fields keep the class as this, so the function still finds path when
   * it is handed around on its own.
   */
  static readonly CHARGE = (id: Id, gateway: string = PaymentGateway.StripeConnect) => this.path('disputes', id, 'charge', gateway);
  static readonly RECREATE = (id: Id, gateway: string = PaymentGateway.StripeConnect) =>
    this.path('disputes', id, 'recreate_transfer', gateway);
  static readonly RETRY = (id: Id, gateway: string = PaymentGateway.StripeConnect) => this.path('payout_reversals', id, 'retry', gateway);
  static readonly REVERSE = (id: Id, gateway: string = PaymentGateway.StripeConnect) =>
    this.path('payout_reversals', id, 'reverse_transfer', gateway);
}

@Injectable({ providedIn: 'root' })
export class DisputeApi extends ReadApi<DisputeRecord> {
  protected readonly config = DisputeApiConfig;
  private readonly apiService = inject(ApiService);

  /**
   * firstValueFrom subscribes at once, so the request goes out even if nobody awaits the promise;
   * the same holds for the other methods here that return one.
   */
  update(id: Id, changes: { assignee_id: Id } | { resolution_status: DisputeResolutionStatus }): Promise<unknown> {
    return firstValueFrom(this.apiService.patch(DisputeApiConfig.ITEM(id), changes));
  }

  /**
   * Sent with the withoutNotice context, as is retry; the two transfer methods below go without
   * it.
   */
  charge(id: Id, source_id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PaymentDisputeApiConfig.CHARGE(id), { source_id }, { context: withoutNotice() }));
  }

  /**
   * Takes the id of the reversal, not of the dispute, as does reverseTransfer.
   */
  retry(reversal: Id, source_id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PaymentDisputeApiConfig.RETRY(reversal), { source_id }, { context: withoutNotice() }));
  }

  reverseTransfer(reversal: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PaymentDisputeApiConfig.REVERSE(reversal), {}));
  }

  recreateTransfer(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PaymentDisputeApiConfig.RECREATE(id), {}));
  }

  /** With which a landlord pays. */
  getSources(userId: Id): Observable<CustomerSource[]> {
    // Stays an Observable, so that a resource can subscribe to it and unsubscribe. The reply wraps
    // the sources in list, which is taken off here.
    return this.apiService
      .get<{ list: CustomerSource[] }>(`/admin/payments/${PaymentGateway.StripeConnect}/users/${userId}/sources`)
      .pipe(map(({ list }) => list));
  }
}

class PayoutReversalApiConfig {
  static readonly ENDPOINT = '/payments/payout_reversals';
  static readonly ITEM = (id: Id) => `${PayoutReversalApiConfig.ENDPOINT}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class FasterPaymentMonitoringApi extends ReadApi<PayoutReversalRecord> {
  protected readonly config = PayoutReversalApiConfig;
}
