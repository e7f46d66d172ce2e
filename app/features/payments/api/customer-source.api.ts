import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { CardSource, CustomerSource, PaymentSourceAddonType } from './customer-source';
import { PaymentGateway } from './payment-gateway';
import type { PaymentSourceType } from './payment-source-type';

export class CustomerSourceApiConfig {
  static readonly ENDPOINT = (gateway = PaymentGateway.StripeConnect) => `/payments/${gateway}/sources`;
  static readonly ITEM = (id: number, gateway?: PaymentGateway) => `${CustomerSourceApiConfig.ENDPOINT(gateway)}/${id}`;
}

type CardDetails = CardSource['details'];

export interface NewCardSource {
  type: PaymentSourceType.Card;
  is_default: boolean;
  addons: { addon_id: string; addon_type: PaymentSourceAddonType }[];
  details: Pick<CardDetails, 'owner'>;
}

export interface CardSourceChanges {
  is_default?: boolean;
  details?: Partial<Pick<CardDetails, 'exp_month' | 'exp_year' | 'owner'>>;
}

/** With what the signed-in user pays. */
@Injectable({ providedIn: 'root' })
export class StripeConnectCustomerSourceApi {
  private readonly apiService = inject(ApiService);

  getSources(
    params: { type?: PaymentSourceType; with_expired?: boolean } = {},
    context?: HttpContext,
  ): Promise<{ list: CustomerSource[]; meta: object }> {
    return firstValueFrom(this.apiService.get(CustomerSourceApiConfig.ENDPOINT(), { params, context }));
  }

  addSource(source: NewCardSource, context?: HttpContext): Promise<CardSource> {
    return firstValueFrom(this.apiService.post(CustomerSourceApiConfig.ENDPOINT(), source, { context }));
  }

  editSource(id: number, changes: CardSourceChanges, context?: HttpContext): Promise<CardSource> {
    return firstValueFrom(this.apiService.patch(CustomerSourceApiConfig.ITEM(id), changes, { context }));
  }

  removeSource(id: number, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(CustomerSourceApiConfig.ITEM(id), { context }));
  }
}
