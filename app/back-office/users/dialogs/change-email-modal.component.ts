/*
 * Asks for a user's new email and sends it under the user's id. The form starts with the present
 * address, and its button stays disabled while the field is empty or no valid address. On `sent`
 * the modal closes with `true`, which tells the opener that the change went through.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { AdminUserAccountApi } from '../api/admin-user-account.api';

@Component({
  selector: 'change-email-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Enter new user email</modal-title>
      <modal-body>
        <pickline-input formControlName="email" i18n-label label="Email" type="email" validationField />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn i18n type="submit" [disabled]="form.invalid">Change</button>
      </modal-footer>
    </form>
  `,
})
export class ChangeEmailModalComponent extends ModalBase<{ id: number; email: string }, true> {
  private readonly accountApi = inject(AdminUserAccountApi);

  /**
   * `modalRef` comes from `ModalBase`, whose constructor runs before this initializer, so the data
   * can be read here.
   */
  protected readonly form = new FormGroup({
    email: new FormControl(this.modalRef.data.email, { nonNullable: true, validators: [Validators.required, Validators.email] }),
  });
  /**
   * An arrow function, since the template hands it over as a value and it still needs this
   * component as `this`.
   */
  protected readonly save = () => this.accountApi.changeEmail(this.modalRef.data.id, this.form.getRawValue().email);
}
