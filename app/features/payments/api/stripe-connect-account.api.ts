/*
 * Reads, changes, submits and deletes payment accounts, together with the owners of a company. The
 * list of accounts comes through the inherited reading of resources, whereas the other calls go to
 * the API service at addresses built from the account's id. Most calls subscribe at once and give
 * a promise; the lists of accounts and owners stay observables, for the caller to subscribe. No
 * answer is kept here, so whoever changes an account has to use the returned entity or read it
 * again.
 */
import { Injectable, inject } from '@angular/core';
import { type ApiOptions, ApiService } from '@app/core/http/api.service';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { withoutNotice } from '@app/core/http/request-context';
import { ReadApi, type ResourceList } from '@app/core/http/resource-api';
import { objectToFormData } from '@app/ui/forms/model/object-to-form-data';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { StripeConnectAccountRecord, StripeConnectEntity, StripeConnectPerson } from './stripe-connect-account';

export class UserPaymentAccountApiConfig {
  static readonly TYPE = 'user_payment_account';
  static readonly ENDPOINT = '/v2/payments/stripe_connect/account';
  /**
   * Unlike ENDPOINT, this address has no "/v2" in front. Other address builders of this feature
   * start from it, so a change here moves them too.
   */
  static readonly ITEM = (id: string | number) => `/payments/stripe_connect/account/${id}`;
}

export class StripeConnectAccountApiConfig {
  static readonly CREATE = '/payments/stripe_connect/account';
  static readonly ACTIVATE = '/payments/stripe_connect/account/activate';
  /**
   * Read while the class is being set up, so UserPaymentAccountApiConfig has to be declared above.
   */
  static readonly ITEM = UserPaymentAccountApiConfig.ITEM;
  /**
   * In a static initializer, "this" is the class itself, and the arrow keeps it. The function
   * therefore still works when it is handed on by itself.
   */
  static readonly VERIFICATION = (id: string) => `${this.ITEM(id)}/verification`;
  static readonly SUBMIT = (id: string) => `${this.ITEM(id)}/submit`;
  static readonly BUSINESS_OWNERS = (id: string) => `${this.ITEM(id)}/business/owners`;
  static readonly BUSINESS_OWNERS_UPDATE = (id: string, ownerId: string) => `${this.BUSINESS_OWNERS(id)}/${ownerId}`;
  /**
   * Three builders are nested here: account "a1" and owner "p1" give
   * "/payments/stripe_connect/account/a1/business/owners/p1/verification".
   */
  static readonly BUSINESS_OWNERS_VERIFICATION = (id: string, ownerId: string) =>
    `${this.BUSINESS_OWNERS_UPDATE(id, ownerId)}/verification`;
  static readonly MAKE_MAIN = (id: string) => `${this.ITEM(id)}/make_main`;
}

const Config = StripeConnectAccountApiConfig;

/** Legal entities that are paid online, and the people behind them. */
@Injectable({ providedIn: 'root' })
export class StripeConnectAccountApi extends ReadApi<StripeConnectAccountRecord> {
  protected readonly config = UserPaymentAccountApiConfig;
  private readonly apiService = inject(ApiService);

  getAccounts(query: Partial<JsonApiQuery<StripeConnectAccountRecord>> = {}): Observable<ResourceList<StripeConnectAccountRecord>> {
    return this.getList(query);
  }

  /** Whoever asks tells what went wrong. */
  getEntity(id: string, params: object = {}): Promise<StripeConnectEntity> {
    return firstValueFrom(this.apiService.get(Config.ITEM(id), { params, context: withoutNotice() }));
  }

  /**
   * Posts plain JSON to the same address as verifyEntity, which sends form data because files
   * cannot travel in JSON.
   */
  updateEntity(id: string, body: object): Promise<StripeConnectEntity> {
    return firstValueFrom(this.apiService.post(Config.VERIFICATION(id), body));
  }

  /** With documents. */
  verifyEntity(id: string, data: object): Promise<StripeConnectEntity> {
    return firstValueFrom(this.apiService.post(Config.VERIFICATION(id), objectToFormData(data)));
  }

  submitAccount(id: string): Promise<StripeConnectEntity> {
    return firstValueFrom(this.apiService.post(Config.SUBMIT(id), {}));
  }

  /**
   * Waits for the answer and drops it, so that the promise tells no more than success or failure.
   */
  async deleteAccount(id: string): Promise<void> {
    await firstValueFrom(this.apiService.delete(Config.ITEM(id)));
  }

  /**
   * Takes the people out of the "data" envelope, so callers get a bare array. The options are
   * passed on untouched, which lets the caller choose the request's context.
   */
  getOwners(id: string, options?: ApiOptions): Observable<StripeConnectPerson[]> {
    return this.apiService.get<{ data: StripeConnectPerson[] }>(Config.BUSINESS_OWNERS(id), options).pipe(map(({ data }) => data));
  }

  /**
   * The context is the one getEntity uses, so here too the caller has to tell of a failure. The
   * same holds for updating and deleting an owner.
   */
  addOwner(id: string, body: object): Promise<StripeConnectPerson> {
    return firstValueFrom(this.apiService.post(Config.BUSINESS_OWNERS(id), body, { context: withoutNotice() }));
  }

  updateOwner(id: string, ownerId: string, body: object): Promise<StripeConnectPerson> {
    return firstValueFrom(this.apiService.put(Config.BUSINESS_OWNERS_UPDATE(id, ownerId), body, { context: withoutNotice() }));
  }

  async deleteOwner(id: string, ownerId: string): Promise<void> {
    await firstValueFrom(this.apiService.delete(Config.BUSINESS_OWNERS_UPDATE(id, ownerId), { context: withoutNotice() }));
  }

  /**
   * Documents go as form data to an address below the owner's own. No context is given, so
   * failures are handled in the default way, unlike in the other writes for owners.
   */
  verifyOwner(id: string, ownerId: string, data: object): Promise<StripeConnectPerson> {
    return firstValueFrom(this.apiService.post(Config.BUSINESS_OWNERS_VERIFICATION(id, ownerId), objectToFormData(data)));
  }

  makeMainAccount(id: string): Promise<StripeConnectEntity> {
    return firstValueFrom(this.apiService.post(Config.MAKE_MAIN(id)));
  }

  /**
   * Activating and deactivating share one address and differ by the verb, POST or DELETE. Neither
   * names an account, so which one is meant is for the host to know.
   */
  async activateMainAccount(): Promise<void> {
    await firstValueFrom(this.apiService.post(Config.ACTIVATE));
  }

  async deactivateMainAccount(): Promise<void> {
    await firstValueFrom(this.apiService.delete(Config.ACTIVATE));
  }
}
