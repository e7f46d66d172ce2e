/*
 * Asks for a new name for one media file and sends it together with the file's id. The form starts
 * with the present name, and the modal closes with true when the form reports that it was sent,
 * which tells the opener that a rename took place.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CompanyApi } from '../api/company.api';

@Component({
  selector: 'company-file-name-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Rename file</modal-title>
      <modal-body>
        <pickline-input formControlName="name" i18n-label label="Name" name="name" validationField />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Rename</button>
      </modal-footer>
    </form>
  `,
})
export class CompanyFileNameModalComponent extends ModalBase<{ id: number; name: string }, true> {
  private readonly companyApi = inject(CompanyApi);

  /**
   * nonNullable keeps the type of the name a plain string, so save can pass it on without a check
   * for null. An empty name is refused, and so is one of 256 characters.
   */
  protected readonly form = new FormGroup({
    name: new FormControl(this.modalRef.data.name, { nonNullable: true, validators: [Validators.required, Validators.maxLength(255)] }),
  });
  /**
   * An arrow function, because the form gets it as a bare value and calls it without this
   * component as its receiver.
   */
  protected readonly save = () => this.companyApi.renameMediaFile(this.modalRef.data.id, this.form.getRawValue().name);
}
