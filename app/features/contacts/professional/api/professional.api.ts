/*
 * Creates, changes and reads service pros over HTTP, with each method turning the first answer of
 * `ApiService` into a promise. Nothing is caught here, so a failed request rejects and the caller
 * has to deal with it.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { Professional } from './professional';

type Id = number | string;

export class ProfessionalApiConfig {
  static readonly CREATE = '/landlord/professionals';
  static readonly FILTER = '/landlord/professionals/filter';
  static readonly ITEM = (id: Id) => `/landlord/professionals/${id}`;
  /**
   * Without the `/landlord` prefix that the other three paths carry.
   */
  static readonly UPDATE = (id: Id) => `/professionals/${id}`;
}

export interface ProfessionalOption {
  key: number;
  value: string;
  /** What they do. */
  category: number | null;
}

/** Beside what `ContactItemApi` does for every contact. */
@Injectable({ providedIn: 'root' })
export class ProfessionalApi {
  private readonly apiService = inject(ApiService);

  create(body: object): Promise<Professional> {
    return firstValueFrom(this.apiService.post<Professional>(ProfessionalApiConfig.CREATE, body));
  }

  update(id: Id, body: object): Promise<Professional> {
    return firstValueFrom(this.apiService.patch<Professional>(ProfessionalApiConfig.UPDATE(id), body));
  }

  /** All of them, unless the caller says which. */
  getFilter(params: object = { take: 9999 }): Promise<{ list: ProfessionalOption[] }> {
    // The default is replaced as a whole, not merged: a call with `{ category: 3 }` sends no
    // `take`.
    return firstValueFrom(this.apiService.get<{ list: ProfessionalOption[] }>(ProfessionalApiConfig.FILTER, { params }));
  }

  getItem(id: Id, context?: HttpContext): Promise<Professional> {
    // Without a context the option is undefined, which leaves the request with Angular's default
    // one.
    return firstValueFrom(this.apiService.get<Professional>(ProfessionalApiConfig.ITEM(id), { context }));
  }
}
