import type { HttpContext } from '@angular/common/http';
import { Injectable, type Provider, type Type, inject } from '@angular/core';
import { type Observable, firstValueFrom, map } from 'rxjs';
import { AuthApiConfig } from '../auth/auth-api-config';
import { ApiService } from '../http/api.service';
import { JsonApiQuery } from '../http/json-api-query';
import { JsonApiService, type Pagination } from '../http/json-api.service';
import type { AuthData, User, UserRecord } from './user';
import { UserApiConfig } from './user-api-config';

export interface CurrentUserAnswer {
  user: User;
  auth_data: AuthData;
}

@Injectable({ providedIn: 'root' })
export class UserApi {
  private readonly apiService = inject(ApiService);
  private readonly authApiConfig = inject(AuthApiConfig);
  private readonly config = inject(UserApiConfig);
  private readonly jsonApiService = inject(JsonApiService);

  getCurrentUser(): Promise<CurrentUserAnswer> {
    return firstValueFrom(this.apiService.get<CurrentUserAnswer>(this.authApiConfig.USER));
  }

  async getList(query = new JsonApiQuery<UserRecord>()): Promise<{ list: User<string>[]; pagination: Pagination }> {
    const { data, meta } = await firstValueFrom(this.jsonApiService.get<User<string>[]>(this.config.ENDPOINT, { params: query }));
    return { list: data, pagination: meta.pagination };
  }

  getItem(id: number | string, query = new JsonApiQuery<UserRecord>(), context?: HttpContext): Observable<User<string>> {
    return this.jsonApiService.get<User<string>>(this.config.ITEM(id), { params: query, context }).pipe(map(({ data }) => data));
  }

  updateAccount(body: object): Promise<User> {
    return firstValueFrom(this.apiService.patch<User>(UserApiConfig.UPDATE_ACCOUNT, body));
  }
}

/** For a module whose users live under other paths. */
export function provideUserApi(config: Type<UserApiConfig>): Provider[] {
  return [UserApi, { provide: UserApiConfig, useClass: config }];
}
