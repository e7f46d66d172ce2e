/*
 * Talks to the backend about staff accounts under one base path: a page of them by role, one by
 * id, a new one, a removal. The two reads are returned as observables, while the two writes become
 * promises.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { withoutNotice } from '@app/core/http/request-context';
import type { UserRole } from '@app/core/user/user-role';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { StaffAccount } from './staff-account';

type Id = number | string;

@Injectable({ providedIn: 'root' })
export class AdminManagementApi {
  private readonly path = '/admin/staff';
  private readonly apiService = inject(ApiService);

  getList({
    role,
    ...params
  }: {
    role: UserRole;
    page?: number;
    take?: number;
  }): Observable<{ list: StaffAccount[]; pagination: Pagination }> {
    return this.apiService.get(`${this.path}/${role}`, { params });
  }

  getItem(id: Id): Observable<StaffAccount> {
    // The answer wraps the account in user_info, which the map below takes off, so callers get the
    // bare account.
    const answer$ = this.apiService.get<{ user_info: StaffAccount }>(`${this.path}/accounts/${id}`, { context: withoutNotice() });
    return answer$.pipe(map(({ user_info }) => user_info));
  }

  create(role: UserRole, account: object): Promise<StaffAccount> {
    return firstValueFrom(this.apiService.post<StaffAccount>(`${this.path}/${role}`, account));
  }

  async delete(role: UserRole, id: Id): Promise<void> {
    // firstValueFrom rejects if the stream completes without a value, so the request must emit
    // once even for an empty body.
    await firstValueFrom(this.apiService.delete(`${this.path}/${role}/${id}`));
  }
}
