/*
 * Reads payments from the liability endpoint through the methods inherited from ReadApi. The item
 * definition is shared with PaymentApiConfig, so a change there applies here too.
 */
import { Injectable } from '@angular/core';
import { ReadApi } from '@app/core/http/resource-api';
import type { PaymentRecord } from '../../transaction/api/payment';
import { PaymentApiConfig } from '../../transaction/api/payment.api';

/** Payments of which something is still held. */
@Injectable({ providedIn: 'root' })
export class PaymentLiabilityApi extends ReadApi<PaymentRecord> {
  protected readonly config = { ENDPOINT: '/transactions/payments/liability', ITEM: PaymentApiConfig.ITEM_PAYMENT };
}
