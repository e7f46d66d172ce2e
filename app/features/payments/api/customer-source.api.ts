/*
 * Reads and changes the payment sources of the signed-in user at the API host, both cards and bank
 * accounts. Each method sends one request to the address of the list or of a single source and
 * turns the answer into a promise, which rejects when the request fails. An optional context is
 * handed on with the request, so the caller decides how it is treated on the way.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { BankSource, CardSource, CustomerSource, PaymentSourceAddonType } from './customer-source';
import { PaymentGateway } from './payment-gateway';
import type { PaymentSourceType } from './payment-source-type';

export class CustomerSourceApiConfig {
  static readonly ENDPOINT = (gateway = PaymentGateway.StripeConnect) => `/payments/${gateway}/sources`;
  /**
   * A missing gateway is passed on as undefined, so the default of ENDPOINT applies here too.
   */
  static readonly ITEM = (id: number, gateway?: PaymentGateway) => `${CustomerSourceApiConfig.ENDPOINT(gateway)}/${id}`;
}

type CardDetails = CardSource['details'];

/**
 * No number or expiration is sent: the addon refers to the setup at the provider, and only the
 * owner's name comes along.
 */
export interface NewCardSource {
  type: PaymentSourceType.Card;
  is_default: boolean;
  addons: { addon_id: string; addon_type: PaymentSourceAddonType }[];
  details: Pick<CardDetails, 'owner'>;
}

export interface NewBankSource {
  type: PaymentSourceType.BankAccount;
  addons: { addon_id: string; addon_type: PaymentSourceAddonType }[];
  details: NewBankDetails;
}

export interface NewBankDetails {
  /** The name by which the owner knows the account. */
  account_name: string;
  account_holder_name: string;
}

/**
 * Fields that are left out are not part of the request. Only these details of a card can be
 * changed; brand and funding can't.
 */
export interface CardSourceChanges {
  is_default?: boolean;
  details?: Partial<Pick<CardDetails, 'exp_month' | 'exp_year' | 'owner'>>;
}

/** With what the signed-in user pays. */
@Injectable({ providedIn: 'root' })
export class StripeConnectCustomerSourceApi {
  private readonly apiService = inject(ApiService);

  /**
   * Without a type the list may hold both kinds, so a caller has to narrow each source before
   * reading its details.
   */
  getSources(
    params: { type?: PaymentSourceType; with_expired?: boolean } = {},
    context?: HttpContext,
  ): Promise<{ list: CustomerSource[]; meta: object }> {
    return firstValueFrom(this.apiService.get(CustomerSourceApiConfig.ENDPOINT(), { params, context }));
  }

  /**
   * The overloads tie the answer to what is sent: a new card gives a CardSource, a new bank
   * account a BankSource. Callers see only these two signatures, not the general one below them.
   */
  addSource(source: NewCardSource, context?: HttpContext): Promise<CardSource>;
  addSource(source: NewBankSource, context?: HttpContext): Promise<BankSource>;
  addSource(source: NewBankSource | NewCardSource, context?: HttpContext): Promise<CustomerSource> {
    return firstValueFrom(this.apiService.post(CustomerSourceApiConfig.ENDPOINT(), source, { context }));
  }

  editSource(id: number, changes: CardSourceChanges, context?: HttpContext): Promise<CardSource> {
    return firstValueFrom(this.apiService.patch(CustomerSourceApiConfig.ITEM(id), changes, { context }));
  }

  /** The host asks the provider what has become of it, too. */
  editBank({ id, type, addons }: BankSource, details: { account_name?: string }, context?: HttpContext): Promise<BankSource> {
    // Unlike the patch for cards, this put sends type and addons back as they were read; only the
    // details come from the caller.
    return firstValueFrom(this.apiService.put(CustomerSourceApiConfig.ITEM(id), { type, addons, details }, { context }));
  }

  /**
   * Takes the numeric id of the source, not the provider's id of the payment method.
   */
  removeSource(id: number, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(CustomerSourceApiConfig.ITEM(id), { context }));
  }
}
