/*
 * Sends the requests for campaigns: one to list them, one to create and one to change. Reading
 * gives an Observable, so the request waits for a subscriber, while the writing methods subscribe
 * at once and give a Promise that rejects when the request fails.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { StoredFile } from '@app/core/model/stored-file';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Campaign } from './campaign';

@Injectable({ providedIn: 'root' })
export class CacToolApi {
  static readonly path = '/admin/cac_campaigns';
  /** Answers with the address of a file that can be filled in. */
  static readonly template = `${CacToolApi.path}/template`;

  private readonly apiService = inject(ApiService);

  getList(params: object): Observable<ListAnswer<Campaign>> {
    return this.apiService.get(CacToolApi.path, { params });
  }

  create(campaign: { name: string; file: StoredFile | null }): Promise<Campaign> {
    return firstValueFrom(this.apiService.post<Campaign>(CacToolApi.path, campaign));
  }

  /**
   * Only is_active can be changed; the type of the argument keeps other fields out.
   */
  update(id: number, changes: Pick<Campaign, 'is_active'>): Promise<Campaign> {
    return firstValueFrom(this.apiService.patch<Campaign>(`${CacToolApi.path}/${id}`, changes));
  }
}
