/*
 * Reads and changes where a user stands with next-day bank payments at one gateway. There are two
 * addresses, one for the feature itself and one for the request to get it, and the HTTP method
 * decides what happens: a post asks or turns on, a delete withdraws or turns off. Each method
 * sends a single request and returns a promise.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';
import type { FasterPayment } from './faster-payment.helper';
import type { PaymentGateway } from './payment-gateway';

export class FasterPaymentApiConfig {
  static readonly USER = (gateway: PaymentGateway) => `/payments/${gateway}/next_day_ach`;
  static readonly REQUEST = (gateway: PaymentGateway) => `/payments/${gateway}/next_day_ach/request`;
}

/** What the user accepts by turning them on. */
export interface FasterPaymentAgreements {
  terms: boolean;
  auto_draft: boolean;
  charge_credit_card: boolean;
}

/** Bank payments that are paid out the next day. */
@Injectable({ providedIn: 'root' })
export class FasterPaymentApi {
  private readonly apiService = inject(ApiService);

  getUser(gateway: PaymentGateway): Promise<FasterPayment> {
    // The only call here with a context of its own: it asks for no notice, so a caller has to deal
    // with a failure itself.
    return firstValueFrom(this.apiService.get(FasterPaymentApiConfig.USER(gateway), { context: withoutNotice() }));
  }

  request(gateway: PaymentGateway): Promise<FasterPayment> {
    return firstValueFrom(this.apiService.post(FasterPaymentApiConfig.REQUEST(gateway), {}));
  }

  /**
   * The answer is left untyped, as with disable, so no new status can be read from it; getUser
   * gives the current one.
   */
  cancelRequest(gateway: PaymentGateway): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(FasterPaymentApiConfig.REQUEST(gateway)));
  }

  enable(gateway: PaymentGateway, agreements: FasterPaymentAgreements): Promise<FasterPayment> {
    // The agreements are the whole body of the request and go out as given; nothing here checks
    // that they are true.
    return firstValueFrom(this.apiService.post(FasterPaymentApiConfig.USER(gateway), agreements));
  }

  disable(gateway: PaymentGateway): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(FasterPaymentApiConfig.USER(gateway)));
  }
}
