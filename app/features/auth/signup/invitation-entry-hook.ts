import { Injectable, inject } from '@angular/core';
import { AuthExtraApi, type InvitedUser } from '@app/core/auth/auth-extra.api';
import { type EntryParams, EntryParamsService } from '@app/core/auth/entry-params.service';
import type { EntryHook, EntryHookResult } from '@app/core/portals/entry-hook';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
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

  async onEntry(user: User | null, { application_invitation, invite_token }: EntryParams): Promise<EntryHookResult> {
    const { arrivalParams } = this.entryParamsService;
    if (!user) return undefined;
    const isAsked = !UserHelper.isTenant(user) && arrivalParams.application_invitation === application_invitation;
    if (invite_token && arrivalParams.invite_token === invite_token) {
      await this.keep(user, { invite_token }, await this.authExtraApi.getInviteData(invite_token));
    } else if (application_invitation && isAsked) {
      await this.keep(user, { application_invitation }, await this.authExtraApi.getApplicationInvitationData(application_invitation));
    }
    return undefined;
  }

  private async keep({ role: own }: User, invitation: EntryParams, { inviter, role }: InvitedUser): Promise<void> {
    if (!role || role === own) return;
    // The address that was asked has an account already.
    await this.entryParamsService.updateEntryParams({ ...invitation, empty_email: '1' });
    void this.offerAccount(inviter, this.roles[role]);
  }

  /** The page behind it says nothing of an invitation that waits for another account. */
  private async offerAccount(inviter: string | undefined, role: string): Promise<void> {
    const isWanted = await this.modalService.confirm({
      title: inviter ? $localize`${inviter} invites you` : $localize`You are invited`,
      description: $localize`The invitation is for an account of another kind: ${role}:role:. Add one to yours to accept it.`,
      btnCancelTitle: $localize`Later`,
      btnConfirmTitle: $localize`Add account`,
      btnConfirmColor: 'primary',
    });
    if (isWanted) await this.multiAccountActionService.addAccount();
  }
}
