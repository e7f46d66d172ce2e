/*
 * Asks for a reason and a secret word before a user is deleted, and sends both with the user's id.
 * The button stays disabled until the two fields are valid, and on `sent` the modal closes with
 * `true`. Only the presence of the word is checked here, not whether it is right.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { AdminUserAccountApi } from '../api/admin-user-account.api';

/** For 30 days it can be restored. */
@Component({
  selector: 'delete-user-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal data-test="delete-user-modal" size="sm" [formGroup]="form" [send]="delete" (sent)="modalRef.close(true)">
      <modal-title i18n>You’re about to delete this user</modal-title>
      <modal-body>
        <p i18n>Are you sure you want to do this?</p>
        <div class="grid-form">
          <ng-container formGroupName="remove">
            <pickline-textarea formControlName="reason" i18n-label label="Enter the reason" name="reason" validationField />
          </ng-container>
          <pickline-input
            autocomplete="off"
            formControlName="secret_word"
            i18n-label
            label="Super secret word"
            name="secretWord"
            type="password"
            validationField
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn color="danger" data-test="delete" i18n type="submit" [disabled]="form.invalid">Delete</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class DeleteUserModalComponent extends ModalBase<number, true> {
  private readonly accountApi = inject(AdminUserAccountApi);

  /**
   * The nesting is the shape of what is sent, `{ remove: { reason }, secret_word }`, so renaming a
   * control changes the request. A reason has 5 to 500 characters: 'spam', with 4, keeps the
   * button disabled. `required` is needed beside `minLength`, because the latter lets an empty
   * value pass.
   */
  protected readonly form = new FormGroup({
    remove: new FormGroup({
      reason: new FormControl('', {
        nonNullable: true,
        validators: [Validators.required, Validators.minLength(5), Validators.maxLength(500)],
      }),
    }),
    secret_word: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  /**
   * The modal's data is the bare user id here, not an object as in the other dialogs of this
   * folder.
   */
  protected readonly delete = () => this.accountApi.delete(this.modalRef.data, this.form.getRawValue());
}
