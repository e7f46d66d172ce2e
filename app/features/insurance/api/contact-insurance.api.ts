/*
 * Gives contact policies their endpoints and record type, on top of what `ResourceApi` does with
 * them, and adds a filtered list query. Nothing is requested until the returned observable is
 * subscribed to.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { ResourceApi } from '@app/core/http/resource-api';
import { type Observable, map } from 'rxjs';
import type { ContactInsurance, ContactInsuranceRecord } from './contact-insurance';

export class ContactInsuranceApiConfig {
  static readonly TYPE = 'contact_insurance';
  static readonly ENDPOINT = '/contacts/insurances';
  static readonly ITEM = (id: number | string) => `/contacts/insurances/${id}`;
}

@Injectable({ providedIn: 'root' })
export class ContactInsuranceApi extends ResourceApi<ContactInsuranceRecord> {
  protected readonly config = ContactInsuranceApiConfig;
  protected override readonly written = { files: 'file' } as const;

  getItems(
    filter: Partial<ContactInsuranceRecord['filters']>,
    custom: { take?: number } = {},
    context?: HttpContext,
  ): Observable<{ list: ContactInsurance[] }> {
    // `can_edit` and the Assurant coverage are attributes of `meta`, so a list without that
    // include would lack them. `as const` keeps the names as literals instead of widening them to
    // `string`.
    const params = { filter, custom, include: ['files' as const, 'meta' as const] };
    // Callers get the records alone; whatever else the response carries is dropped here.
    return this.jsonApiService
      .get<ContactInsurance[]>(ContactInsuranceApiConfig.ENDPOINT, { params, context })
      .pipe(map(({ data }) => ({ list: data })));
  }
}
