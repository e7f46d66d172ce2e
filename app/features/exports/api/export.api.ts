import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { JsonApiService } from '@app/core/http/json-api.service';
import { firstValueFrom } from 'rxjs';

/** Lists that can be exported, each with the kind of its file. */
export enum ExportCsvType {
  Leads = 'leads_csv',
  Transactions = 'transactions_csv',
  Properties = 'properties_csv',
  PropertiesXlsx = 'properties_xlsx',
}

/** An export that has begun. */
export interface StartedExport {
  exportable: { id: number | string };
  /** Of the file. */
  meta: { name: string; ext: string };
}

export class ExportApiConfig {
  static readonly TYPE = 'user_export';
  static readonly CSV = (type: ExportCsvType) => `/exports/${type}`;
}

@Injectable({ providedIn: 'root' })
export class ExportApi {
  private readonly jsonApiService = inject(JsonApiService);

  async csv(type: ExportCsvType, filter: object, context?: HttpContext): Promise<StartedExport> {
    const { CSV, TYPE } = ExportApiConfig;
    const { data } = await firstValueFrom(this.jsonApiService.post<StartedExport>(CSV(type), TYPE, filter, { context }));
    return data;
  }
}
