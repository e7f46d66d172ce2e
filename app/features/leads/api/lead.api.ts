/*
 * Loads the list of leads and creates a lead from a renter's public profile. The list asks only
 * for the fields in `shown` and for the homes, and `ListedLead` is typed to match.
 */
import { Injectable, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { ListAnswer, ListQuery } from '@app/ui/patterns/list/list-page';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { LeadRecord } from './lead';

export class LeadApiConfig {
  static readonly TYPE = 'lead';
  static readonly ENDPOINT = '/leads';
  /**
   * The id is encoded so that a character such as a slash stays within its segment: `a/b` becomes
   * `a%2Fb`.
   */
  static readonly CREATE = (profileId: string) => `/user_renter_profiles/${encodeURIComponent(profileId)}/lead`;
}

/**
 * Serves both the request and the type `ListedLead`, so a field added here is fetched and typed
 * together. `as const` keeps the literal names that the type needs.
 */
const shown = ['status', 'name', 'phone', 'last_action_at', 'category', 'is_read'] as const;

/** The newest action first. */
export const leadSort = '-last_action_at';

/** As much as a list tells. */
export type ListedLead = Pick<Model<LeadRecord>, 'homes' | 'id' | (typeof shown)[number]>;

@Injectable({ providedIn: 'root' })
export class LeadApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  getList(query: Partial<ListQuery<LeadRecord>> = {}): Observable<ListAnswer<ListedLead>> {
    // The order matters: a `sort` in `query` replaces the default, but its `fields` and `include`
    // are overwritten, as the type of the result depends on them.
    const params = { sort: leadSort, ...query, fields: { lead: [...shown] }, include: ['homes' as const] };
    return this.jsonApiService
      .get<ListedLead[]>(LeadApiConfig.ENDPOINT, { params })
      .pipe(map(({ data, meta }) => ({ list: data, meta, pagination: meta.pagination })));
  }

  /** From the public profile of a renter. */
  createLeadFromTenantPublic(profileId: string): Promise<{ lead_id: number }> {
    return firstValueFrom(this.apiService.put(LeadApiConfig.CREATE(profileId)));
  }
}
