/*
 * Sets a new password, or the first one for a user who has none yet. Whether there is one decides
 * the title, the button and which controls `ChangePasswordForm` switches on. `save` sends the
 * values, brings the store up to date and then sets `isDone`, while `isConfirmed` follows the two
 * password fields as they are typed in.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { AuthPasswordChecklistComponent } from '@app/features/auth/shared/auth-password-checklist.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ValidationGroupDirective } from '@app/ui/forms/validation/validation-group.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { AccountSettingsApi } from '../api/account-settings.api';
import { AccountSettingsLogState, FetchPasswordChange } from '../profile/account-settings-log.state';
import { UnlinkingNoteComponent } from '../shared/unlinking-note.component';
import { ChangePasswordForm } from './change-password.form';

/** Also for the first password of somebody who has signed up with an account of another service. */
@Component({
  selector: 'account-change-password-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AuthPasswordChecklistComponent,
    ModalModule,
    PicklineFormsModule,
    UnlinkingNoteComponent,
    ValidationGroupDirective,
    WellDoneModule,
  ],
  templateUrl: './account-change-password-modal.component.html',
})
export class AccountChangePasswordModalComponent extends ModalBase {
  private readonly api = inject(AccountSettingsApi);
  private readonly store = storeWith(AccountSettingsLogState);

  private readonly userService = inject(UserService);
  /**
   * Read once as the dialog opens. `save` later patches `has_password` to true, and since this is
   * no signal, title, button and form don't change over to the other case while the dialog is
   * still open.
   */
  protected readonly hasPassword = !!this.userService.user().has_password;
  protected readonly isStaff = this.userService.isAdmin();
  protected readonly title = this.hasPassword ? $localize`Change password` : $localize`Create password`;
  protected readonly button = this.hasPassword ? $localize`Save` : $localize`Set up`;
  protected readonly email = this.userService.user().email;
  /**
   * Needs `hasPassword` and `isStaff`, so both have to stand above it.
   */
  protected readonly form = new ChangePasswordForm(this.hasPassword, this.isStaff).formGroup;
  protected readonly isDone = signal(false);

  private readonly entered = controlValueSignal(this.form);
  /**
   * Two empty fields are equal, but they don't count: with nothing entered the first half is
   * false. The same text in both gives true, and one more character in either gives false again.
   */
  protected readonly isConfirmed = computed(
    () => !!this.entered().password && this.entered().password === this.entered().password_confirmation,
  );

  /**
   * Everything after the request depends on its success. If it fails, the error goes to the
   * caller, the store keeps its state, and the form still counts as changed.
   */
  protected readonly save = async (entered: object): Promise<void> => {
    await this.api.changePassword(entered);
    // Two actions in one go: the first marks the user as having a password, the second fetches the
    // change anew for the log. Their end isn't waited for.
    this.store.dispatch([new PatchUser({ has_password: true }), new FetchPasswordChange()]);
    // What was entered is saved by now, so it no longer counts as an open change.
    this.form.markAsPristine();
    this.isDone.set(true);
  };
}
