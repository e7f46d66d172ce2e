/*
 * Asks the host for outstanding balances. A caller wraps its filters in OutstandingBalanceQuery,
 * which brings them into the shape the host takes and adds the related records;
 * OutstandingBalanceApi sends that query and turns the answer into a list with its meta and
 * pagination.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { ResourceList } from '@app/core/http/resource-api';
import { type Observable, map } from 'rxjs';
import type { OutstandingBalance, OutstandingBalanceRecord } from './outstanding-balance';

type Filter = FiltersOf<OutstandingBalanceRecord>;
type List = ResourceList<OutstandingBalanceRecord>;

/** The host takes lists: a single value becomes one. */
const toList = <Value>(value: Value | Value[] | null | undefined): Value[] | null => (value == null ? null : ([value].flat() as Value[]));

export class OutstandingBalanceQuery extends JsonApiQuery<OutstandingBalanceRecord> {
  /**
   * Fields and includes follow the spread, so a caller can't replace them: the screens need the
   * email and leases of each client to decide on a notice. A lone status "x" becomes ["x"], and a
   * missing one becomes null.
   */
  constructor({ filter = {}, ...others }: Partial<JsonApiQuery<OutstandingBalanceRecord>> = {}) {
    const { client_statuses, lease_statuses } = filter as Filter;
    super({
      ...others,
      filter: { ...filter, client_statuses: toList(client_statuses), lease_statuses: toList(lease_statuses) } as Filter,
      fields: { userClient: ['name', 'email'], leases: ['lease_status'] },
      include: ['clients', 'clients.avatar', 'clients.leases'],
    });
  }
}

/** Who owes what to the landlord. */
@Injectable({ providedIn: 'root' })
export class OutstandingBalanceApi {
  static readonly ENDPOINT = '/transactions/balances';

  private readonly jsonApiService = inject(JsonApiService);

  /**
   * Errors aren't caught here and reach the subscriber.
   */
  getList(params: OutstandingBalanceQuery, context?: HttpContext): Observable<List> {
    return this.jsonApiService
      .get<OutstandingBalance[]>(OutstandingBalanceApi.ENDPOINT, { params, context })
      .pipe(map(({ data, meta }) => ({ list: data, meta: meta as List['meta'], pagination: meta.pagination })));
  }
}
