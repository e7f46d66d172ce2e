/*
 * Lists the landlord's blank documents for download and takes the filled out ones in a single
 * upload field below. The two lists are separate: the blank ones are an input for display, the
 * filled ones live in the control `filled_documents`. How many have to come back is settled by the
 * rule inside `ApplicationDocumentsForm`, not here.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { UploadLayoutGroupComponent } from '@app/ui/files/fields/upload-layout-group.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Application } from '../api/application';
import type { ApplicationDocumentsForm } from './application-attachments.form';

/** The landlord's documents go out, and come back filled out. */
@Component({
  selector: 'application-document-to-fill-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilesComponent, ReactiveFormsModule, UploadLayoutGroupComponent, ValidationFieldDirective],
  template: `
    <p i18n>Step 1. Download the files below, print and fill them out. Sign the documents if necessary.</p>
    <files [files]="blankDocuments()" />
    <upload-layout-group
      i18n-label
      label="Step 2. Upload the filled out & signed documents."
      name="filled_documents"
      validationField
      [fileType]="fileType"
      [formControl]="parentFormGroup().controls.filled_documents"
    />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    p {
      margin: 0;
      color: var(--ink);
      font-size: inherit;
      font-weight: 600;
      text-wrap: wrap;
    }
  `,
})
export class ApplicationDocumentToFillFormComponent {
  /**
   * The upload field is bound straight to the control, so no form group surrounds it in the
   * template. Whoever builds this form passes the number of blank documents to it, and should
   * count the same list that is shown here.
   */
  readonly parentFormGroup = input.required<ApplicationDocumentsForm['formGroup']>();
  readonly blankDocuments = input.required<Application['blank_documents']>();

  protected readonly fileType = FileOther.ApplicationFilledDocument;
}
