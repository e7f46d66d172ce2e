/*
 * Holds the requests about exports. Listing and deleting go through the plain API service, while
 * starting an export posts a JSON:API resource and returns its `data`. That answer only says that
 * the export has begun: its id is what `ExportService` later matches with the socket events to get
 * the file.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ExportRecord } from './export-record';

/** Lists that can be exported, each with the kind of its file. */
export enum ExportCsvType {
  Leads = 'leads_csv',
  Transactions = 'transactions_csv',
  Properties = 'properties_csv',
  PropertiesXlsx = 'properties_xlsx',
}

/** An export that has begun. */
export interface StartedExport {
  /**
   * May be text, as in '7'. `ExportService.begin` makes it a number, because the ids of events are
   * compared with `===`.
   */
  exportable: { id: number | string };
  /** Of the file. */
  meta: { name: string; ext: string };
}

export class ExportApiConfig {
  static readonly TYPE = 'user_export';
  static readonly ENDPOINT = '/exports';
  static readonly LIST = '/export';
  static readonly RESET = '/export/reset';
  static readonly ITEM = (id: number) => `/export/${id}`;
  static readonly ACCOUNT = '/exports';
  /**
   * The kind is the last part of the path: `CSV(ExportCsvType.Leads)` gives `/exports/leads_csv`.
   */
  static readonly CSV = (type: ExportCsvType) => `/exports/${type}`;
}

@Injectable({ providedIn: 'root' })
export class ExportApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  getList(params: { page?: number } = {}): Observable<ListAnswer<ExportRecord>> {
    return this.apiService.get(ExportApiConfig.LIST, { params });
  }

  /**
   * `firstValueFrom` subscribes to the request and rejects if it fails, so the caller has to deal
   * with the error.
   */
  async deleteAll(): Promise<void> {
    await firstValueFrom(this.apiService.post(ExportApiConfig.RESET));
  }

  async delete(id: number): Promise<void> {
    await firstValueFrom(this.apiService.delete(ExportApiConfig.ITEM(id)));
  }

  /** All that somebody takes along of their account, as one workbook. */
  async account(wanted: object): Promise<StartedExport> {
    const { ACCOUNT, TYPE } = ExportApiConfig;
    const { data } = await firstValueFrom(this.jsonApiService.post<StartedExport>(ACCOUNT, TYPE, wanted));
    return data;
  }

  /** The account's own data: the chosen sections, of a time. */
  async export(body: object, context?: HttpContext): Promise<StartedExport> {
    const { ENDPOINT, TYPE } = ExportApiConfig;
    const { data } = await firstValueFrom(this.jsonApiService.post<StartedExport>(ENDPOINT, TYPE, body, { context }));
    return data;
  }

  /**
   * The filter is sent as it comes, nulls included; `ExportCsvDirective` drops them beforehand.
   */
  async csv(type: ExportCsvType, filter: object, context?: HttpContext): Promise<StartedExport> {
    const { CSV, TYPE } = ExportApiConfig;
    const { data } = await firstValueFrom(this.jsonApiService.post<StartedExport>(CSV(type), TYPE, filter, { context }));
    return data;
  }
}
