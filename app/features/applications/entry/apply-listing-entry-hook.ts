/*
 * Turns an `apply_listing_id` among the entry parameters into a call of `applicationApi.apply`,
 * and does nothing when it is absent or empty.
 */
import { Injectable } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import { ApplicationEntryHook } from './application-entry-hook';

@Injectable({ providedIn: 'root' })
export class ApplyListingEntryHook extends ApplicationEntryHook {
  protected start({ apply_listing_id }: EntryParams) {
    return apply_listing_id ? this.applicationApi.apply(apply_listing_id) : undefined;
  }
}
