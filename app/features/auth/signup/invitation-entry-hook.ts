import { Injectable, inject } from '@angular/core';
import { AuthExtraApi } from '@app/core/auth/auth-extra.api';
import { type EntryParams, EntryParamsService } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';

/**
 * Whoever has followed an invitation for another role signs in and adds an account of that role: it is kept for that one.
 * Not for longer than this page, since it decides which role a new account has.
 */
@Injectable({ providedIn: 'root' })
export class InvitationEntryHook implements EntryHook {
  private readonly authExtraApi = inject(AuthExtraApi);
  private readonly entryParamsService = inject(EntryParamsService);

  async onEntry(user: User | null, { invite_token }: EntryParams): Promise<EntryHookResult> {
    const isArrival = this.entryParamsService.arrivalParams.invite_token === invite_token;
    const { role } = user && invite_token && isArrival ? await this.authExtraApi.getInviteData(invite_token) : {};
    // The address that was asked has an account already.
    if (role && role !== user?.role) await this.entryParamsService.updateEntryParams({ invite_token, empty_email: '1' });
    return undefined;
  }
}
