/*
 * Asks for a new base name of one file and saves it. The modal receives the listed file as its
 * data; the form calls save on submit, and the stored file it answers with closes the modal as its
 * result, by which the opener can tell a save from a cancel.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FileApi } from '../api/file.api';
import type { ListedFile } from '../api/listed-file';

/** The extension stays: it says what the file is. */
@Component({
  selector: 'file-manager-edit-name-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form edits modal data-test="edit-file-name" size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Edit name</modal-title>
      <modal-body>
        <pickline-input data-test="file-name" formControlName="base_name" i18n-label label="File name" validationField />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
})
export class FileManagerEditNameModalComponent extends ModalBase<ListedFile, StoredFile> {
  private readonly fileApi = inject(FileApi);

  /**
   * Holds base_name alone, the one field that update accepts. nonNullable keeps the raw value a
   * plain string. A name of 200 characters passes, one of 201 does not.
   */
  protected readonly form = new FormGroup({
    base_name: new FormControl(this.modalRef.data.base_name, {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(200)],
    }),
  });
  /**
   * An arrow function, since the template hands it over as a value and a method would lose its
   * this.
   */
  protected readonly save = (): Promise<StoredFile> => this.fileApi.update(this.modalRef.data.id, this.form.getRawValue());
}
