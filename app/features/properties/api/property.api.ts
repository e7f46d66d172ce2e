/*
 * Reads, saves, archives and deletes properties. Reading builds on `ReadApi` and gives
 * observables; the writing methods turn their request into a promise, which sends it at once and
 * rejects if it fails. Saving the main form returns what the next page needs, while the answers
 * for specs, financials and utilities are left untyped.
 */
import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { withoutBar } from '@app/core/http/request-context';
import { ReadApi, type ResourceList } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom } from 'rxjs';
import type { PropertyRecord } from './property';
import { PropertyEndpoints } from './property-endpoints';

type Id = number | string;

/** What a form has sent, as far as the next page needs it. */
export interface SavedProperty {
  id: number;
  name: string;
  units: { id: number; name: string }[];
}

@Injectable({ providedIn: 'root' })
export class PropertyApi extends ReadApi<PropertyRecord> {
  protected readonly config = PropertyEndpoints;
  private readonly apiService = inject(ApiService);

  /** The older list, which also counts what belongs to each property. */
  getItems(query: Partial<JsonApiQuery<PropertyRecord>> = {}, context = withoutBar()): Observable<ResourceList<PropertyRecord>> {
    // Differs from the inherited reading in its address alone: the query and the shape of the
    // result are those of `ReadApi`.
    return this.listAt(PropertyEndpoints.DEPRECATED_ENDPOINT, query, context);
  }

  create(body: object): Promise<SavedProperty> {
    return firstValueFrom(this.apiService.post<SavedProperty>(PropertyEndpoints.CREATE, body));
  }

  update(id: Id, changes: object): Promise<SavedProperty> {
    return firstValueFrom(this.apiService.put<SavedProperty>(PropertyEndpoints.ITEM(id), changes));
  }

  updateSpecs(id: Id, body: object): Promise<unknown> {
    // Specs, financials and utilities are saved with the `withoutBar` context, which `create` and
    // `update` do not pass.
    return firstValueFrom(this.apiService.put(PropertyEndpoints.SPECS(id), body, { context: withoutBar() }));
  }

  updateFinancials(id: Id, body: object): Promise<unknown> {
    return firstValueFrom(this.apiService.put(PropertyEndpoints.FINANCIALS(id), body, { context: withoutBar() }));
  }

  updateUtilities(id: Id, body: object): Promise<unknown> {
    return firstValueFrom(this.apiService.put(PropertyEndpoints.UTILITIES(id), body, { context: withoutBar() }));
  }

  /**
   * Removes the property itself. The caller decides on the context, as no default is set.
   */
  delete(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(PropertyEndpoints.ITEM(id), { context }));
  }

  archive(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.post(PropertyEndpoints.ARCHIVE(id)));
  }

  /**
   * Takes the archive entry away at the address to which `archive` posts. With `ITEM` in place of
   * `ARCHIVE` the same call would delete the property.
   */
  unarchive(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(PropertyEndpoints.ARCHIVE(id)));
  }
}
