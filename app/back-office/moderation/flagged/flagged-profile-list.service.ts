/*
 * Turns the page's filter into a request and loads either kind of profile in one common shape.
 * `profileQuery` builds the part both requests share. `getList` then adds the relations to
 * include, picks the API, and marks each result with its type.
 */
import { Injectable, inject } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import type { Pagination } from '@app/core/http/json-api.service';
import { SortDirection } from '@app/core/model/sort-direction';
import { type Observable, map } from 'rxjs';
import { type FlaggedProfile, FlaggedProfileStatus, FlaggedProfileType, type RenterProfileRecord } from '../api/flagged-profile';
import { BusinessProfileListApi, UserRenterProfileApi } from '../api/flagged-profile.api';

interface ProfileFilter extends Pick<FiltersOf<RenterProfileRecord>, 'date' | 'fraud_status' | 'report_type' | 'usa_only'> {
  status?: FlaggedProfileStatus;
  search?: string;
  sort_direction?: SortDirection;
}

/** How the host calls what the page filters by. */
export function profileQuery({ search: q, sort_direction, status = FlaggedProfileStatus.Flagged, ...filter }: ProfileFilter) {
  // The status becomes a key, not a value: a search for `loft` with no status gives `q: 'loft'`
  // and the `Flagged` key set to true. An empty search adds no `q`. Anything but ascending order,
  // a missing one included, sorts by `activated_at` with the latest first.
  return {
    filter: { ...filter, ...(q && { q }), [status]: true, with_has: ['forced_deactivations', 'reports'] },
    sort: sort_direction === SortDirection.ASC ? 'activated_at' : '-activated_at',
    fields: {
      user: ['email', 'fraud_status', 'name', 'organization', 'role'],
      profile_report: ['name', 'email', 'type', 'details', 'created_at'],
    },
  } satisfies Partial<JsonApiQuery<RenterProfileRecord>>;
}

@Injectable({ providedIn: 'root' })
export class FlaggedProfileListService {
  private readonly businessProfileApi = inject(BusinessProfileListApi);
  private readonly userRenterProfileApi = inject(UserRenterProfileApi);

  getList(type: FlaggedProfileType, filter: ProfileFilter, custom: object): Observable<{ list: FlaggedProfile[]; pagination: Pagination }> {
    const query = { ...profileQuery(filter), custom };
    if (type === FlaggedProfileType.BusinessProfile) {
      // Business profiles already name the person `user`, so only the type has to be added.
      return this.businessProfileApi
        .getList({ ...query, include: ['user', 'user.avatar', 'reports', 'forcedDeactivation'] })
        .pipe(map(({ list, pagination }) => ({ list: list.map((profile) => ({ ...profile, type })), pagination })));
    }
    // Here the person is called `owner`. The key is taken out and put back as `user`, so that
    // columns and actions can read one field for both kinds.
    return this.userRenterProfileApi
      .getList({ ...query, include: ['owner', 'owner.avatar', 'reports', 'forcedDeactivation'] })
      .pipe(map(({ list, pagination }) => ({ list: list.map(({ owner: user, ...profile }) => ({ ...profile, user, type })), pagination })));
  }
}
