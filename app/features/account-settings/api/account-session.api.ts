import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { LoginSession } from './login-session';

export interface LoginSessions {
  list: LoginSession[];
  pagination: Pagination;
}

/** Where the user is signed in. */
@Injectable({ providedIn: 'root' })
export class AccountSessionApi {
  static readonly ENDPOINT = '/common/sessions';

  private readonly apiService = inject(ApiService);

  getList({ page = 1, take }: { page?: number; take?: number } = {}): Observable<LoginSessions> {
    return this.apiService.get<LoginSessions>(AccountSessionApi.ENDPOINT, { params: { page, take } });
  }

  signOut(id: LoginSession['id']): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(`${AccountSessionApi.ENDPOINT}/${id}`));
  }

  signOutAll(): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(AccountSessionApi.ENDPOINT));
  }
}
