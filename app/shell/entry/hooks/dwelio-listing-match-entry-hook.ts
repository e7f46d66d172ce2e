/*
 * Stores the id and signature of a partner's match from the entry parameters, with or without a
 * user. As it answers undefined, the entry goes on as if it had not been asked.
 */
import { Injectable, inject } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';
import { DwelioPreferenceListingStorageService } from '@app/features/listings/search/api/dwelio-preference-listing-storage.service';

/** Remembers which rentals a listing partner has found for the visitor. */
@Injectable({ providedIn: 'root' })
export class DwelioListingMatchEntryHook implements EntryHook {
  private readonly storage = inject(DwelioPreferenceListingStorageService);

  async onEntry(_user: User | null, params: EntryParams): Promise<EntryHookResult> {
    const { dwelio_preference_listing_match_id: id, dwelio_preference_listing_match_signature: signature } = params;
    // One without the other is ignored, and a match stored earlier stays.
    if (id && signature) await this.storage.set({ id, signature });
    return undefined;
  }
}
