/*
 * Applies a coupon to a product invoice through the API host and gives back the invoice from the
 * answer. The invoice passed in isn't changed, so callers must go on with the returned one.
 */
import { Injectable, inject } from '@angular/core';
import { JsonApiService } from '@app/core/http/json-api.service';
import { inBackground } from '@app/core/http/request-context';
import { firstValueFrom, map } from 'rxjs';
import { PaymentGateway } from './payment-gateway';
import type { ProductInvoice } from './payment-product';

@Injectable({ providedIn: 'root' })
export class StripeProductCouponApi {
  private readonly jsonApiService = inject(JsonApiService);

  /** The invoice with what the coupon takes off. */
  coupon({ id }: ProductInvoice, coupon: string): Promise<ProductInvoice> {
    // Of the invoice only the id is used. The coupon travels in the body, so its characters can't
    // disturb the address.
    const address = `/payments/${PaymentGateway.StripeProduct}/invoices/${id}/coupon`;
    const asked = this.jsonApiService.post<ProductInvoice>(address, 'product_invoice', { coupon }, { context: inBackground() });
    // Unwraps `data` from the answer; a refused coupon rejects the promise if the request fails
    // for it.
    return firstValueFrom(asked.pipe(map(({ data }) => data)));
  }
}
