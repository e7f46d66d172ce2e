/*
 * Creates, changes and deletes discounts. The paths are fixed under /landlord and don't depend on
 * the user's role, unlike those of payments. Each method starts its request when called and
 * rejects if it fails.
 */
import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

type Id = number | string;

export class TransactionDiscountApiConfig {
  static readonly TYPE = 'transaction_discount';
  static readonly RULES = 'transaction_discount_rules';
  static readonly ENDPOINT = '/landlord/transactions/discounts';
  static readonly ITEM = (id: Id) => `/landlord/transactions/discounts/${id}`;
}

/** What a landlord takes off an invoice. */
@Injectable({ providedIn: 'root' })
export class TransactionDiscountApi {
  private readonly apiService = inject(ApiService);

  /**
   * The path names no invoice, so the body is where the discount has to say what it belongs to.
   */
  create(body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.post(TransactionDiscountApiConfig.ENDPOINT, body, { context }));
  }

  /**
   * Sent as a PUT, so pass the whole discount and not just the changed fields.
   */
  update(id: Id, body: object, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(TransactionDiscountApiConfig.ITEM(id), body, { context }));
  }

  delete(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(TransactionDiscountApiConfig.ITEM(id), { context }));
  }
}
