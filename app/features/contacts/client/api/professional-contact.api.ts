/*
 * Wraps the HTTP calls for the clients of a service pro, with the addresses kept together in one
 * config class. The list is handed out as an observable, while calls about a single client become
 * promises through `firstValueFrom`. That subscribes at once, so a caller needs no subscription of
 * its own, and a failed request rejects the promise.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { JsonApiMeta, Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Client } from './client';

type Id = number | string;

interface ClientList {
  list: Client[];
  pagination: Pagination;
  meta: JsonApiMeta;
}

export class ProfessionalContactApiConfig {
  static readonly ENDPOINT = '/professional/contacts';
  /**
   * `ITEM(7)` gives `/professional/contacts/7`, used alike for reading, updating and deleting.
   */
  static readonly ITEM = (id: Id) => `${ProfessionalContactApiConfig.ENDPOINT}/${id}`;
  static readonly INVITE = (id: Id) => `/professional/invites/${id}`;
}

/** The address book of a service pro. */
@Injectable({ providedIn: 'root' })
export class ProfessionalContactApi {
  private readonly apiService = inject(ApiService);

  /**
   * `meta` comes along with the rows because the list screen reads the reason against importing
   * from it.
   */
  getList(params: object): Observable<ClientList> {
    return this.apiService.get<ClientList>(ProfessionalContactApiConfig.ENDPOINT, { params });
  }

  getItem(id: Id, context?: HttpContext): Promise<Client> {
    return firstValueFrom(this.apiService.get<Client>(ProfessionalContactApiConfig.ITEM(id), { context }));
  }

  createItem(body: object): Promise<Client> {
    return firstValueFrom(this.apiService.post<Client>(ProfessionalContactApiConfig.ENDPOINT, body));
  }

  updateItem(id: Id, body: object): Promise<Client> {
    return firstValueFrom(this.apiService.put<Client>(ProfessionalContactApiConfig.ITEM(id), body));
  }

  /** Asks the client to connect. */
  invite(id: Id): Promise<object> {
    // The invitation goes out as a GET, so calling this has an effect although it looks like a
    // read. It must not be repeated or prefetched like one.
    return firstValueFrom(this.apiService.get<object>(ProfessionalContactApiConfig.INVITE(id)));
  }

  deleteItem(id: Id): Promise<object> {
    return firstValueFrom(this.apiService.delete<object>(ProfessionalContactApiConfig.ITEM(id)));
  }
}
