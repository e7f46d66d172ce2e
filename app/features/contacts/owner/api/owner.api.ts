/*
 * Creates and reads owners, changes their email addresses and fetches the short list for filters.
 * What is done once returns a promise, while `getItem` hands on the observable, so its request is
 * up to the subscriber.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ContactFields } from '../../contact/api/contact-fields';
import type { Owner } from './owner';

type Id = number | string;

export class OwnerApiConfig {
  static readonly CREATE = '/landlord/owners';
  static readonly FILTER = '/landlord/owners/filter';
  static readonly OWNER_UPDATE_EMAIL = '/landlord/owners/email/update';
  /**
   * Also the base for the report permissions in `OwnerViewApiConfig`, which change along with it.
   */
  static readonly ITEM = (id: Id) => `/landlord/owners/${id}`;
}

/** Beside what `ContactItemApi` does for every contact. */
@Injectable({ providedIn: 'root' })
export class OwnerApi {
  private readonly apiService = inject(ApiService);

  create(body: Partial<ContactFields>): Promise<Owner> {
    return firstValueFrom(this.apiService.post<Owner>(OwnerApiConfig.CREATE, body));
  }

  /** Whole records, with the new address in them. */
  updateEmails(owners: readonly { id: number; email: string }[]): Promise<unknown> {
    // The list is sent under the key `owners`, not as a bare array.
    return firstValueFrom(this.apiService.put(OwnerApiConfig.OWNER_UPDATE_EMAIL, { owners }));
  }

  getFilter(params: { take?: number } = {}): Promise<{ list: { key: number; value: string }[] }> {
    // Asks for up to 9999 entries, so in effect for one long page, unless the caller sets `take`:
    // with 50, the 50 wins.
    const all = { take: 9999, ...params };
    return firstValueFrom(this.apiService.get<{ list: { key: number; value: string }[] }>(OwnerApiConfig.FILTER, { params: all }));
  }

  getItem(id: Id, params?: object, context?: HttpContext): Observable<Owner> {
    return this.apiService.get(OwnerApiConfig.ITEM(id), { params, context });
  }
}
