/*
 * Shows the user's email address on a settings line and leaves changing it to a dialog. The
 * address is read from the user signal in the template, so the line follows the user and keeps no
 * copy.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AccountSettingsLineComponent } from '@app/features/settings/shared/account-settings-line.component';
import { ModalService } from '@app/ui/modal/modal.service';

@Component({
  selector: 'account-settings-email',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsLineComponent],
  template: `
    <account-settings-line
      i18n-label
      icon="ri-mail-line"
      label="Email address"
      test="edit-email-link"
      [description]="user().email"
      (openSettingsClick)="change()"
    >
      <span i18n
        >Your email is <b data-test="profile-email-address">{{ user().email }}</b></span
      >
    </account-settings-line>
  `,
})
export class AccountSettingsEmailComponent {
  private readonly modalService = inject(ModalService);
  protected readonly user = inject(UserService).user;

  /**
   * The dialog's code is imported on the first click, not with the page. What it answers is
   * ignored, as nothing here depends on it.
   */
  protected change(): void {
    const modal = import('../dialogs/account-change-email-modal.component').then((file) => file.AccountChangeEmailModalComponent);
    void this.modalService.ask(modal, undefined);
  }
}
