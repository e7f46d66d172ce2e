/*
 * Reads and changes default assignees over HTTP through ApiService. Reading hands back an
 * Observable for the caller to subscribe to, while the writing methods subscribe themselves and
 * return promises.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { DefaultAssignee, DefaultAssigneeBody } from './default-assignee';

export class MaintenanceDefaultAssigneeApiConfig {
  static readonly LIST = '/maintenance_requests/default_assignees';
  /**
   * ITEM(5) gives /maintenance_requests/default_assignees/5.
   */
  static readonly ITEM = (id: number) => `${MaintenanceDefaultAssigneeApiConfig.LIST}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class MaintenanceDefaultAssigneeApi {
  private readonly apiService = inject(ApiService);

  getList(params: { property_id: number | string }, context?: HttpContext): Observable<DefaultAssignee[]> {
    const { LIST } = MaintenanceDefaultAssigneeApiConfig;
    // The answer wraps the array in an object under list, which is taken off here.
    return this.apiService.get<{ list: DefaultAssignee[] }>(LIST, { params, context }).pipe(map(({ list }) => list));
  }

  create(body: DefaultAssigneeBody, context?: HttpContext): Promise<DefaultAssignee> {
    // firstValueFrom subscribes at once, so the post does not wait for the caller to await it.
    return firstValueFrom(this.apiService.post<DefaultAssignee>(MaintenanceDefaultAssigneeApiConfig.LIST, body, { context }));
  }

  update(id: number, body: DefaultAssigneeBody, context?: HttpContext): Promise<DefaultAssignee> {
    return firstValueFrom(this.apiService.put<DefaultAssignee>(MaintenanceDefaultAssigneeApiConfig.ITEM(id), body, { context }));
  }

  async delete(id: number): Promise<void> {
    // The answer is dropped, but a failed call still rejects the promise.
    await firstValueFrom(this.apiService.delete(MaintenanceDefaultAssigneeApiConfig.ITEM(id)));
  }
}
