/*
 * Runs the dialogs that switch two-step authentication on or off and renew the backup codes.
 * Disabling and renewing use the shared confirmation with a `send` callback, while enabling opens
 * a modal that does the whole exchange itself. User state links the steps: enabling reads it after
 * its modal has closed, and disabling refreshes it after the request.
 */
import { Injectable, inject } from '@angular/core';
import { UserStateService } from '@app/core/user/user-state.service';
import { UserService } from '@app/core/user/user.service';
import { InfoType } from '@app/ui/display/info-type.options';
import { confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { TwoFactorApi } from '../api/two-factor.api';

@Injectable({ providedIn: 'root' })
export class TwoFactorActionService {
  private readonly api = inject(TwoFactorApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly userService = inject(UserService);
  private readonly userStateService = inject(UserStateService);

  /** Whether it is on now, however the dialog was closed. */
  async enableModal(): Promise<boolean> {
    // The import starts only when the method runs, and its promise goes to `ask` without being
    // awaited here.
    const modal = import('./two-factor-enable-modal.component').then((file) => file.TwoFactorEnableModalComponent);
    await this.modalService.ask(modal, undefined);
    // The modal's own result is ignored. It patches the user once the code is verified, so closing
    // it in any way after that counts as enabled, while closing it earlier leaves the flag as it
    // was.
    const isEnabled = !!this.userService.user().two_factor?.google2fa_enabled;
    if (isEnabled) this.notifyService.success($localize`Enabled Two-step Authentication`);
    return isEnabled;
  }

  async disableModal(): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`Disable Two-step Authentication`,
      description: $localize`You are about to disable Two-step Authentication. This action can’t be undone.`,
      btnCancelTitle: confirmDefaults.btnCancelTitle,
      btnConfirmTitle: $localize`Disable`,
      success: $localize`Inactive Two-Factor Authentication`,
      send: async () => {
        // The refresh has to follow the request, or it would fetch a user who still has the second
        // step on. With both in `send`, a failing refresh rejects just as a failing request does.
        await this.api.disable();
        await this.userStateService.refreshUserData();
      },
    });
    return !!done;
  }

  async newBackupCodesModal(): Promise<void> {
    const done = await this.confirmAction.run({
      type: InfoType.Info,
      title: $localize`Are you sure you want to generate new codes?`,
      description: $localize`Previous code list will no longer be valid.`,
      btnCancelTitle: confirmDefaults.btnCancelTitle,
      btnConfirmColor: 'primary',
      btnConfirmTitle: $localize`Generate`,
      success: $localize`New backup codes generated`,
      send: () => this.api.confirmNewCodes(),
    });
    // Without a result there is no `answer` to read the file from.
    if (!done) return;
    const modal = import('./two-factor-backup-codes-modal.component').then((file) => file.TwoFactorBackupCodesModalComponent);
    await this.modalService.ask(modal, done.answer.backup_codes_file);
  }
}
