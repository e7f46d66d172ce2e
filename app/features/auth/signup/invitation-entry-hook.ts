import { Injectable, inject } from '@angular/core';
import { AuthExtraApi } from '@app/core/auth/auth-extra.api';
import { type EntryParams, EntryParamsService } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';

/** An invitation for another role outlasts the sign-in: it waits for the account that its receiver adds. */
@Injectable({ providedIn: 'root' })
export class InvitationEntryHook implements EntryHook {
  private readonly authExtraApi = inject(AuthExtraApi);
  private readonly entryParamsService = inject(EntryParamsService);

  async onEntry(user: User | null, { invite_token }: EntryParams): Promise<EntryHookResult> {
    // Whoever is new has just followed it.
    if (!user || !invite_token || UserHelper.isNew(user)) return undefined;
    const { role } = await this.authExtraApi.getInviteData(invite_token);
    // The address that was asked has an account already.
    if (role && role !== user.role) await this.entryParamsService.updateEntryParams({ invite_token, empty_email: '1' });
    return undefined;
  }
}
