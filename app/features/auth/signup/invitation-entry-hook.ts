import { Injectable, inject } from '@angular/core';
import { AuthExtraApi } from '@app/core/auth/auth-extra.api';
import { type EntryParams, EntryParamsService } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';
import { USER_ROLE_I18N } from '@app/core/user/user-role-i18n';
import { MultiAccountActionService } from '@app/shell/account/multi-account-action.service';
import { ModalService } from '@app/ui/modal/modal.service';

/**
 * Whoever has followed an invitation for another role signs in and adds an account of that role: it is kept for that one.
 * Not for longer than this page, since it decides which role a new account has.
 */
@Injectable({ providedIn: 'root' })
export class InvitationEntryHook implements EntryHook {
  private readonly authExtraApi = inject(AuthExtraApi);
  private readonly entryParamsService = inject(EntryParamsService);
  private readonly modalService = inject(ModalService);
  private readonly multiAccountActionService = inject(MultiAccountActionService);
  private readonly roles = inject(USER_ROLE_I18N);

  async onEntry(user: User | null, { invite_token }: EntryParams): Promise<EntryHookResult> {
    const isArrival = this.entryParamsService.arrivalParams.invite_token === invite_token;
    const { inviter, role } = user && invite_token && isArrival ? await this.authExtraApi.getInviteData(invite_token) : {};
    // The address that was asked has an account already.
    if (role && role !== user?.role) {
      await this.entryParamsService.updateEntryParams({ invite_token, empty_email: '1' });
      void this.offerAccount(inviter, this.roles[role]);
    }
    return undefined;
  }

  /** The page behind it says nothing of an invitation that waits for another account. */
  private async offerAccount(inviter: string | undefined, role: string): Promise<void> {
    const isWanted = await this.modalService.confirm({
      title: inviter ? $localize`${inviter} invites you` : $localize`You are invited`,
      description: $localize`The invitation is for an account of another kind: ${role}:role:. Add one to yours, and you are connected.`,
      btnCancelTitle: $localize`Later`,
      btnConfirmTitle: $localize`Add account`,
      btnConfirmColor: 'primary',
    });
    if (isWanted) await this.multiAccountActionService.addAccount();
  }
}
