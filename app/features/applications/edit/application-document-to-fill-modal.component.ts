/*
 * Edits the filled out documents of an application in a dialog. The form starts with the documents
 * that are already there and is given the number of blank ones, while the blank documents
 * themselves go to the form component. Submitting sends the entered changes and closes the dialog
 * with the full list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Application } from '../api/application';
import { ApplicationJsonApi } from '../api/application-json.api';
import { ApplicationDocumentToFillFormComponent } from '../forms/application-document-to-fill-form.component';
import { ApplicationDocumentsForm } from '../forms/application-attachments.form';

/**
 * The blank documents have to be an array, even if an empty one, because their length is read as
 * soon as the dialog is created.
 */
export interface DocumentToFillFormData extends Pick<Application, 'filled_documents' | 'blank_documents'> {
  applicationID: Application['id'];
}

@Component({
  selector: 'application-document-to-fill-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationDocumentToFillFormComponent, ModalModule, PicklineFormsModule],
  template: `
    <form edits modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Filled out documents</modal-title>
      <modal-body>
        <p i18n>State or other related forms required to be downloaded, filled out/signed and submitted with the application.</p>
        <application-document-to-fill-form [blankDocuments]="data.blank_documents" [parentFormGroup]="form" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="update" i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class ApplicationDocumentToFillModalComponent extends ModalBase<DocumentToFillFormData, Application['filled_documents']> {
  private readonly applicationApi = inject(ApplicationJsonApi);

  /**
   * Has to stand above the form, since field initialisers run from top to bottom and the next one
   * reads it.
   */
  protected readonly data = this.modalRef.data;
  /**
   * The count sets how many documents the form asks for: with two blank documents, an Update with
   * fewer than two filled out ones is stopped by an error.
   */
  protected readonly form = new ApplicationDocumentsForm(this.data.filled_documents, this.data.blank_documents.length).formGroup;
  protected readonly save = async (changes: Entered<typeof this.form>): Promise<Application['filled_documents']> => {
    // Taken before the request, so the caller gets the list as it was submitted.
    const { filled_documents } = this.form.getRawValue();
    await this.applicationApi.update(this.data.applicationID, changes);
    return filled_documents;
  };
}
