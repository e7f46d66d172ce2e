/*
 * Changes the email address in two steps, with a form for each. `sendCode` hands in the new
 * address and then keeps it in the `email` signal; `confirm` sends that address again together
 * with the code. `finish` takes the user that came back, updates the store, tells the user and
 * closes the dialog. The signal links the steps: it is undefined until the first one has
 * succeeded.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import { Store } from '@ngxs/store';
import { AccountSettingsApi } from '../api/account-settings.api';

/** A new address counts once the code that was sent there has come back. */
@Component({
  selector: 'account-change-email-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  templateUrl: './account-change-email-modal.component.html',
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class AccountChangeEmailModalComponent extends ModalBase {
  private readonly api = inject(AccountSettingsApi);
  private readonly notifyService = inject(NotifyService);
  private readonly store = inject(Store);

  private readonly userService = inject(UserService);
  protected readonly hasPassword = !!this.userService.user().has_password;
  protected readonly isStaff = this.userService.isAdmin();
  /** That waits for its code. */
  protected readonly email = signal<string | undefined>(undefined);
  /**
   * For staff there is also a `secret_word`. For others `isStaff && …` is false, and spreading
   * false adds nothing, so the control is missing and can't make the form invalid.
   */
  protected readonly addressForm = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email] }),
    ...(this.isStaff && { secret_word: new FormControl('', { nonNullable: true, validators: Validators.required }) }),
  });
  /**
   * `password_current` is there for users who have a password. Someone without one, who couldn't
   * fill it in, is asked for the code alone.
   */
  protected readonly codeForm = new FormGroup({
    code: new FormControl('', Validators.required),
    ...(this.hasPassword && { password_current: new FormControl('', Validators.required) }),
  });

  /**
   * The address is kept after the request has gone through. If the request fails, the error goes
   * to the caller and `email` stays as it was, so no code is expected for an address that was
   * refused.
   */
  protected readonly sendCode = async (entered: { email?: string; secret_word?: string }): Promise<void> => {
    await this.api.changeEmail(entered);
    this.email.set(entered.email);
  };

  /**
   * `codeForm` has no `email`, so the kept address is what gets sent. If `entered` had one, it
   * would win, as it is spread last.
   */
  protected readonly confirm = (entered: object): Promise<User> => this.api.confirmChangeEmail({ email: this.email(), ...entered });

  protected finish({ email }: User): void {
    // Takes the address from the answer and not from the signal, so the store holds what the
    // server has returned.
    this.store.dispatch(new PatchUser({ email }));
    this.notifyService.success($localize`Your email address has been changed`);
    this.modalRef.close();
  }
}
