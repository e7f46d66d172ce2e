import { Injectable, type Type } from '@angular/core';
import { AdminSessionEntryHook } from './hooks/admin-session-entry-hook';
import { ApplicationInvitationEntryHook } from './hooks/application-invitation-entry-hook';
import { ApplyListingEntryHook } from './hooks/apply-listing-entry-hook';
import type { EntryHook } from './entry-hook';
import { RenterProfileLeadEntryHook } from './hooks/renter-profile-lead-entry-hook';
import { ScreeningEntryHook } from './hooks/screening-entry-hook';

/** What a visitor may have come for. All are asked; the first answer counts. The module of a feature adds its own. */
@Injectable({ providedIn: 'root' })
export class EntryHooks {
  readonly hooks: Type<EntryHook>[] = [
    AdminSessionEntryHook,
    ApplyListingEntryHook,
    ApplicationInvitationEntryHook,
    ScreeningEntryHook,
    RenterProfileLeadEntryHook,
  ];
}
