import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { JsonApiService } from '@app/core/http/json-api.service';
import { type Observable, map } from 'rxjs';
import type { ContactInsurance, ContactInsuranceRecord } from './contact-insurance';

export class ContactInsuranceApiConfig {
  static readonly TYPE = 'contact_insurance';
  static readonly ENDPOINT = '/contacts/insurances';
}

/** Nobody can add, change or delete one yet. */
@Injectable({ providedIn: 'root' })
export class ContactInsuranceApi {
  private readonly jsonApiService = inject(JsonApiService);

  getItems(
    filter: Partial<ContactInsuranceRecord['filters']>,
    custom: { take?: number } = {},
    context?: HttpContext,
  ): Observable<{ list: ContactInsurance[] }> {
    const params = { filter, custom, include: ['files' as const, 'meta' as const] };
    return this.jsonApiService
      .get<ContactInsurance[]>(ContactInsuranceApiConfig.ENDPOINT, { params, context })
      .pipe(map(({ data }) => ({ list: data })));
  }
}
