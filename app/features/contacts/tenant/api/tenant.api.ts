/*
 * Gathers the requests about tenants that go beyond the shared contact calls: creating, listing,
 * reading and changing emails. The addresses sit in a config class and the service adds verb, body
 * and parameters. Single answers come back as promises, while the list stays an observable.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ContactFields } from '../../contact/api/contact-fields';
import type { Tenant, TenantRecord } from './tenant';

type Id = number | string;

export class TenantApiConfig {
  static readonly CREATE = '/landlord/tenants';
  static readonly LIST = '/landlord/tenants';
  static readonly FILTER = '/landlord/tenants/filter';
  static readonly EMAIL_UPDATE = '/landlord/tenants/email/update';
  static readonly ITEM = (id: Id) => `/landlord/tenants/${id}`;
  /**
   * Builds on ITEM, so id 7 gives /landlord/tenants/7/edit and a change of the base address
   * carries over.
   */
  static readonly ITEM_EDIT = (id: Id) => `${TenantApiConfig.ITEM(id)}/edit`;
}

export interface TenantEmail {
  id: number;
  email: string;
}

/** Beside what `ContactItemApi` does for every contact. */
@Injectable({ providedIn: 'root' })
export class TenantApi {
  private readonly apiService = inject(ApiService);

  create(body: Partial<ContactFields>, context?: HttpContext): Promise<Tenant> {
    // The promise settles with the first answer and rejects when the request fails, so callers
    // have to handle the rejection.
    return firstValueFrom(this.apiService.post<Tenant>(TenantApiConfig.CREATE, body, { context }));
  }

  getList(params: object = {}, context?: HttpContext): Observable<{ list: Tenant[]; pagination: Pagination }> {
    // Handed on as an observable, so a caller can unsubscribe from a list that it no longer needs.
    return this.apiService.get(TenantApiConfig.LIST, { params, context });
  }

  getItem(id: Id): Promise<Tenant> {
    return firstValueFrom(this.apiService.get<Tenant>(TenantApiConfig.ITEM(id)));
  }

  getItemForEdit(id: Id, context?: HttpContext): Promise<TenantRecord> {
    // Answers with the record as the form holds it, which has fewer fields than the Tenant that
    // getItem gives.
    return firstValueFrom(this.apiService.get<TenantRecord>(TenantApiConfig.ITEM_EDIT(id), { context }));
  }

  getFilterOptions(params: object = {}): Promise<{ list: { key: number; value: string }[] }> {
    return firstValueFrom(this.apiService.get<{ list: { key: number; value: string }[] }>(TenantApiConfig.FILTER, { params }));
  }

  /** Callers may give whole records with the new address in them. */
  updateEmail(tenants: readonly TenantEmail[]): Promise<unknown> {
    return firstValueFrom(this.apiService.put(TenantApiConfig.EMAIL_UPDATE, { tenants }));
  }
}
