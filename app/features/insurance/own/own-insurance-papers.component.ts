/*
 * Draws the upload and the details of a policy. The controls belong to the form that is passed in,
 * so the wizard and the edit dialog can both use it.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FileOther } from '@app/ui/services/media/file-other';
import type { OwnInsurancePapersForm } from './own-insurance.form';

@Component({
  selector: 'own-insurance-papers',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UploadFilesComponent],
  template: `
    @let fields = form().controls;
    <upload-files name="files" validationField [fileType]="fileType" [formControl]="fields.files" />
    <pickline-textarea data-test="details" i18n-label label="Details" name="details" validationField [formControl]="fields.details" />
  `,
  host: { class: 'grid-form' },
})
export class OwnInsurancePapersComponent {
  /**
   * Neither control is required, so a form left empty is valid.
   */
  readonly form = input.required<OwnInsurancePapersForm>();

  /**
   * Exposed as a field because the template can't reach an imported enum.
   */
  protected readonly fileType = FileOther.UserFile;
}
