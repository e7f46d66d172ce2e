/*
 * Reads users for staff, either as a page of a filtered and sorted list or as plain search results
 * for a field. getList turns its parameters into a JsonApiQuery, sends it to the endpoint of
 * AdminUserApiConfig and tidies the master of each user before handing out the list with its
 * pagination. Deleted users are always part of that list.
 */
import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService, type Pagination } from '@app/core/http/json-api.service';
import { CACHE_REQUEST } from '@app/core/http/request-context';
import { SortDirection } from '@app/core/model/sort-direction';
import type { UserFilters, UserRecord } from '@app/core/user/user';
import { UserRoleHelper } from '@app/core/user/user-role';
import { type Observable, firstValueFrom, map } from 'rxjs';
import { AdminUserApiConfig } from './admin-user-api-config';
import { OnBoardingFilterHelper, type OnBoardingFilter } from './on-boarding-filter';
import type { StaffUser } from './staff-user';

/**
 * Both omitted filters are set by getList itself: one is derived from on_boarding, the other is
 * fixed to true.
 */
export interface UserListParams extends Partial<Omit<UserFilters, 'has_active_on_boarding' | 'with_trashed'>> {
  page?: number;
  visited_at?: SortDirection;
  /** By name. */
  firstName?: SortDirection;
  on_boarding?: OnBoardingFilter | 'all';
}

/**
 * Number of users asked for per page of getList.
 */
const TAKE = 12;

/**
 * Fields requested for each listed user. A column that needs another field has to add it here, or
 * the request will not ask for it.
 */
const listed = {
  user: [
    ...(['firstName', 'lastName', 'name', 'email', 'role', 'mode', 'organization', 'subdomain', 'fraud_status'] as const),
    ...(['is_suspended', 'delete_started_at', 'deleted_at', 'verification'] as const),
  ],
  user_meta: ['is_website_inited', 'is_deleted'] as const,
};

/** All users of the service, for its staff. */
@Injectable({ providedIn: 'root' })
export class AdminUserApi {
  private readonly config = inject(AdminUserApiConfig);
  private readonly jsonApiService = inject(JsonApiService);

  /**
   * The paging, sorting and on-boarding values are taken out by name, so that only real filters
   * remain in the rest. The page falls back to 1 only when it is undefined.
   */
  getList({
    page = 1,
    visited_at,
    firstName,
    on_boarding,
    ...filter
  }: UserListParams): Observable<{ list: StaffUser[]; pagination: Pagination }> {
    // The order of the spreads matters: with_trashed comes last, so no filter passed in can
    // override it. The field lists are copied, which gives each query arrays of its own.
    const params = new JsonApiQuery<UserRecord>({
      fields: { user: [...listed.user], user_meta: [...listed.user_meta] },
      include: ['avatar', 'meta', 'master', 'master.meta'],
      filter: { ...filter, ...OnBoardingFilterHelper.getOnBoarding(on_boarding), with_trashed: true },
      custom: { page, take: TAKE },
      sort: this.getSortParams(visited_at, firstName),
    });
    return this.jsonApiService.get<StaffUser[]>(this.config.ENDPOINT, { params: params as JsonApiQuery }).pipe(
      map(({ data, meta }) => ({
        list: data.map((user) => ({ ...user, master: this.getMaster(user) })),
        pagination: meta.pagination,
      })),
    );
  }

  /** For fields in which staff choose somebody. */
  async getUsers(params: Partial<JsonApiQuery>, context = new HttpContext().set(CACHE_REQUEST, true)): Promise<StaffUser[]> {
    // Without a context from the caller, each call creates a new one that asks for caching. Only
    // the users are returned; the pagination is dropped.
    return (await firstValueFrom(this.jsonApiService.get<StaffUser[]>(this.config.ENDPOINT, { params, context }))).data;
  }

  /** The landlord for whom a team member works: everybody else is their own. */
  getMaster({ role, master }: StaffUser): StaffUser['master'] {
    // A master sent along for another role is discarded, so callers can take its presence as the
    // sign of a team member.
    return UserRoleHelper.isLandlordAdminRole(role) ? master : undefined;
  }

  /**
   * Builds the sort keys, where a leading minus means descending. The name comes before the visit:
   * firstName DESC with visited_at ASC gives ['-firstName', 'visited_at'], so visits only order
   * users of the same name.
   */
  private getSortParams(visited_at?: SortDirection, firstName?: SortDirection): UserRecord['sorts'][] | undefined {
    const sort = [
      ...(firstName ? [firstName === SortDirection.DESC ? '-firstName' : 'firstName'] : []),
      ...(visited_at ? [visited_at === SortDirection.ASC ? 'visited_at' : '-visited_at'] : []),
    ];
    // Without a chosen order the result is undefined and not an empty list.
    return sort.length ? (sort as UserRecord['sorts'][]) : undefined;
  }
}
