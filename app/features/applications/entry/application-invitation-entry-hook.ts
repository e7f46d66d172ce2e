/*
 * Accepts an invitation found among the entry parameters; without one it returns undefined, and
 * the base class then gives no result.
 */
import { Injectable } from '@angular/core';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import { ApplicationEntryHook } from './application-entry-hook';

@Injectable({ providedIn: 'root' })
export class ApplicationInvitationEntryHook extends ApplicationEntryHook {
  protected start({ application_invitation }: EntryParams) {
    return application_invitation ? this.applicationApi.acceptInvitation(application_invitation) : undefined;
  }
}
