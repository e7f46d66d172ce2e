import { inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ContentRecord, ContentType } from './content-type';

type Id = number | string;

/** All requests of a type. For a component's field. */
export class ContentApi {
  private readonly apiService = inject(ApiService);

  constructor(private readonly type: Pick<ContentType, 'endpoint'>) {}

  getList(params: object): Observable<{ list: ContentRecord[]; pagination: Pagination }> {
    return this.apiService.get(this.type.endpoint, { params });
  }

  getItem(id: Id): Observable<ContentRecord> {
    return this.apiService.get(this.item(id));
  }

  create(body: object): Promise<ContentRecord> {
    return firstValueFrom(this.apiService.post<ContentRecord>(this.type.endpoint, body));
  }

  update(id: Id, body: object): Promise<ContentRecord> {
    return firstValueFrom(this.apiService.put<ContentRecord>(this.item(id), body));
  }

  async delete(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(this.item(id)));
  }

  send(id: Id): Promise<ContentRecord> {
    return firstValueFrom(this.apiService.post<ContentRecord>(`${this.item(id)}/send`));
  }

  private item(id: Id): string {
    return `${this.type.endpoint}/${id}`;
  }
}
