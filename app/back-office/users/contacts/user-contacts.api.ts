/*
 * Fetches the two kinds of contacts that staff can list: the address book of one landlord, and
 * tenants without an account across landlords. The first comes from a plain endpoint, the second
 * through JSON:API with a query of its own. Both give a list with its pagination, the shape that
 * the pages return from `load`.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService, type Pagination } from '@app/core/http/json-api.service';
import { AvatarApiConfig } from '@app/core/model/avatar-api-config';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import type { UserClientItem, UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import { type Observable, map } from 'rxjs';

/** Somebody in the address book of a landlord, with the account behind them. */
export interface ConnectedContact {
  id: number;
  name: string;
  email: string | null;
  phone: string | null;
  is_connected: boolean;
  /**
   * Null when no account stands behind the contact; the three fields are those that
   * `UserRowService` needs for a link.
   */
  user: Pick<User, 'id' | 'role' | 'organization'> | null;
}

/** Tenants without an account, and who has them as contacts. Filters of the page take the place of these. */
export class NotRegisteredTenantQuery extends JsonApiQuery<UserClientRecord> {
  /**
   * The caller's `fields` and `include` are taken out and dropped, so those below hold in every
   * case. The caller's `filter` is spread after the defaults: given other `roles`, it replaces the
   * tenant role, while `has_real_user: false` stays unless it is named too.
   */
  constructor({ filter, fields: _fields, include: _include, ...query }: Partial<JsonApiQuery<UserClientRecord>> = {}) {
    super({
      ...query,
      fields: {
        userClient: ['name'],
        user: ['name', 'role', 'organization'],
        [AvatarApiConfig.TYPE]: ['token', 'type', 'sizes', 'name', 'file_url'],
      },
      include: ['avatar', 'user'],
      filter: { has_real_user: false, roles: [UserRole.Tenant], ...filter } as UserClientRecord['filters'],
    });
  }
}

@Injectable({ providedIn: 'root' })
export class UserContactsApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  /**
   * The id is the landlord's; the role of the contacts has to be among `params`, as
   * `ConnectionsComponent` puts it there.
   */
  getConnections(userId: string, params: object): Observable<{ list: ConnectedContact[]; pagination: Pagination }> {
    return this.apiService.get(`/admin/users/${userId}/connections`, { params });
  }

  getNotRegistered(query: Partial<JsonApiQuery<UserClientRecord>>): Observable<{ list: UserClientItem[]; pagination: Pagination }> {
    const params = new NotRegisteredTenantQuery(query) as JsonApiQuery;
    // The records are in `data` and the pagination is in `meta`, so both are brought into the
    // shape of `getConnections`.
    return this.jsonApiService
      .get<UserClientItem[]>('/admin/contacts', { params })
      .pipe(map(({ data, meta }) => ({ list: data, pagination: meta.pagination })));
  }
}
