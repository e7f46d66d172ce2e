/*
 * Reads the lines through the list request of ResourceApi, and changes the state of one line by
 * PUT and DELETE on two addresses of its own, match and skip. PUT sets the state and DELETE takes
 * it back. The four writes are sent as soon as they are called, because firstValueFrom subscribes
 * at once, and they reject when the request fails.
 */
import { type HttpContext, HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { ResourceApi } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { StatementLine, StatementRecord } from './statement-record';

type Id = number | string;

export class StatementRecordApiConfig {
  static readonly TYPE = 'statement_records';
  static readonly ENDPOINT = '/reconciliation/statement_records';
  static readonly ITEM = (id: Id) => `${StatementRecordApiConfig.ENDPOINT}/${id}`;
  /**
   * The word goes before the id, by way of ITEM: for 7 it is
   * /reconciliation/statement_records/match/7.
   */
  static readonly MATCH = (id: Id) => StatementRecordApiConfig.ITEM(`match/${id}`);
  static readonly SKIP = (id: Id) => StatementRecordApiConfig.ITEM(`skip/${id}`);
}

/** The lines of bank statements. */
@Injectable({ providedIn: 'root' })
export class ReconciliationStatementRecordApi extends ResourceApi<StatementRecord> {
  protected readonly config = StatementRecordApiConfig;
  private readonly apiService = inject(ApiService);

  /** The host has no address for a single one. */
  override getItem(id: Id, query: Partial<JsonApiQuery<StatementRecord>> = {}, context?: HttpContext): Observable<StatementLine> {
    // The filter comes after the spread, so one in the query is replaced and not merged. An id
    // from the address bar is text, and Number turns '12' into the 12 that ids expects.
    return this.getList({ ...query, filter: { ids: [Number(id)] } }, context).pipe(
      map(({ list: [record] }) => {
        // An empty list is an answer without an error, so it is turned into the 404 that a request
        // for a single record would give.
        if (!record) throw new HttpErrorResponse({ status: HttpStatusCode.NotFound });
        return record;
      }),
    );
  }

  /** The payments by their ids. Their sum is that of the line. */
  match(id: Id, payments: readonly number[], context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(StatementRecordApiConfig.MATCH(id), { payments }, { context }));
  }

  unmatch(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(StatementRecordApiConfig.MATCH(id), { context }));
  }

  skip(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.put(StatementRecordApiConfig.SKIP(id), {}, { context }));
  }

  unskip(id: Id, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(StatementRecordApiConfig.SKIP(id), { context }));
  }
}
