/*
 * Reads, saves and deletes units. Reading comes from `ReadApi`, with a default context for single
 * units; writing goes through `ApiService` and gives promises that reject when the request fails.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { withoutBar } from '@app/core/http/request-context';
import type { Changes } from '@app/core/http/list-changes';
import { ReadApi } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom } from 'rxjs';
import { UnitEndpoints } from './property-endpoints';
import type { Unit, UnitRecord } from './unit';

type Id = number | string;

@Injectable({ providedIn: 'root' })
export class UnitApi extends ReadApi<UnitRecord> {
  protected readonly config = UnitEndpoints;
  private readonly apiService = inject(ApiService);

  /**
   * Changes nothing but the default: without a context of its own the call gets `withoutBar()`,
   * while one that the caller passes is kept.
   */
  override getItem(id: Id, query?: Partial<JsonApiQuery<UnitRecord>>, context = withoutBar()): Observable<Unit> {
    return super.getItem(id, query, context);
  }

  create(body: object): Promise<{ id: number; name: string }> {
    return firstValueFrom(this.apiService.post<{ id: number; name: string }>(UnitEndpoints.ENDPOINT, body));
  }

  update(id: Id, changes: object): Promise<{ id: number; name: string }> {
    // The address comes from `UPDATE`, whereas `delete` uses `ITEM`.
    return firstValueFrom(this.apiService.put<{ id: number; name: string }>(UnitEndpoints.UPDATE(id), changes));
  }

  updateSpecs(id: Id, body: object): Promise<unknown> {
    return firstValueFrom(this.apiService.put(UnitEndpoints.SPECS(id), body, { context: withoutBar() }));
  }

  updateUtilities(id: Id, options_utilities_payers: Changes<Unit['options_utilities_payers']>): Promise<unknown> {
    // The payers are wrapped under their attribute name, so callers pass the changes alone. In
    // `updateSpecs` the body goes out as given.
    return firstValueFrom(this.apiService.put(UnitEndpoints.UTILITIES(id), { options_utilities_payers }, { context: withoutBar() }));
  }

  delete(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(UnitEndpoints.ITEM(id)));
  }
}
