/*
 * Turns a profile id among the entry parameters into a lead, and answers with the address of that
 * lead's page.
 */
import { Injectable, inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';
import { LeadRoute } from '@app/features/leads/api/lead-route';
import { LeadApi } from '@app/features/leads/api/lead.api';

/** Makes a lead of the public renter profile that the user has come from. */
@Injectable({ providedIn: 'root' })
export class RenterProfileLeadEntryHook implements EntryHook {
  private readonly leadApi = inject(LeadApi);

  async onEntry(user: User | null, { profile_id }: EntryParams): Promise<EntryHookResult> {
    // Both are needed: without a user or a profile id no request is made and there is no address
    // to offer. A request that fails rejects to the caller.
    if (!user || !profile_id) return undefined;
    const { lead_id } = await this.leadApi.createLeadFromTenantPublic(profile_id);
    return { url: LeadRoute.View(lead_id) };
  }
}
