/*
 * Shows one upload field for a list of files and gives back the edited list. The form starts from
 * the modal's data, and while the user edits, deletions are also written back to that data, so the
 * opener can see them without a submitted result.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { Property } from '../../api/property';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { FormPartComponent } from '@app/ui/patterns/form/form-part.component';
import { FileOther } from '@app/ui/services/media/file-other';

export interface Attachments {
  files: Property['files'];
}

@Component({
  selector: 'property-edit-attachments-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPartComponent, PicklineFormsModule, UploadFilesComponent],
  template: `
    <form formPart [formGroup]="form" [heading]="heading">
      <upload-files name="files" validationField [fileType]="data.fileType" [formControl]="form.controls.files" />
    </form>
  `,
})
export class PropertyEditAttachmentsModalComponent extends ModalBase<Attachments & { fileType: FileOther }, Attachments> {
  protected readonly data = this.modalRef.data;
  protected readonly heading = this.data.fileType === FileOther.UnitFile ? $localize`Unit attachments` : $localize`Property attachments`;
  protected readonly form = new FormGroup({ files: new FormControl(this.data.files, { nonNullable: true }) });

  constructor() {
    super();
    // A deleted file is gone for good, also for whoever dismisses the dialog.
    this.form.valueChanges.subscribe(({ files = [] }) => {
      // Compares by token and starts from the old list, so new uploads stay out: from a and b,
      // removing a and adding c leaves just b.
      const left = this.data.files.filter((file) => files.some(({ token }) => token === file.token));
      // Assigns a new array only when something went, since the opener takes a changed reference
      // as the sign of a deletion.
      if (left.length < this.data.files.length) this.data.files = left;
    });
  }
}
