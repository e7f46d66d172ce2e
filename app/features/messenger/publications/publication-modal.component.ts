/*
 * Holds the form for a post and saves it, either as a new one or as a change. The data of the
 * modal decides which: with a post the form starts from it and save updates it, without one save
 * creates it. Once sent, the modal closes with the saved post, which is how the caller receives
 * it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Publication } from '../api/publication';
import { PublicationApi } from '../api/publication.api';
import { PublicationFormModel } from './publication.form';

/** Writes a post, or changes one. */
@Component({
  selector: 'publication-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, PropertySelectComponent, UploadFilesComponent, VellumEditorComponent],
  template: `
    <form modal data-test="publication-form" [edits]="post" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ heading }}</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-input data-test="title" formControlName="title" i18n-label label="Title" validationField />
          <pickline-switch data-test="all-properties" formControlName="all_properties" i18n>For all properties</pickline-switch>
          <property-select data-test="property" formControlName="property_id" i18n-label label="Property" validationField />
          <vellum-editor data-test="body" formControlName="body" i18n-label label="Text" type="light" validationField />
          <upload-files
            formControlName="files"
            i18n-label
            label="Attachments"
            name="files"
            validationField
            [fileType]="fileType"
            [maxCount]="5"
          />
          <pickline-switch data-test="allow-comments" formControlName="is_allow_comments" i18n>Tenants can comment</pickline-switch>
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="publish" type="submit">{{ submit }}</button>
      </modal-footer>
    </form>
  `,
})
export class PublicationModalComponent extends ModalBase<Publication | undefined, Publication> {
  private readonly publicationApi = inject(PublicationApi);

  /**
   * Comes first among the fields that depend on it: form, heading and submit read it while they
   * are built.
   */
  protected readonly post = this.modalRef.data;
  protected readonly form = new PublicationFormModel(this.post).formGroup;
  protected readonly fileType = FileOther.Message;
  protected readonly heading = this.post ? $localize`Edit post` : $localize`New post`;
  protected readonly submit = this.post ? $localize`Save` : $localize`Publish`;

  /**
   * An arrow function, because the template passes save to the form as a value and this has to
   * stay the modal.
   */
  protected readonly save = ({ all_properties, is_allow_comments, ...entered }: Entered<typeof this.form>): Promise<Publication> => {
    // Turns the switches into what the request takes. With all_properties on, property_id becomes
    // null and overrides an entered one, so its spread must follow the entered fields;
    // all_properties itself is not sent. For is_allow_comments, true gives 1 and false gives 0,
    // while undefined leaves the key out. Testing for undefined matters here, since a plain truth
    // test would drop the 0 and comments could not be switched off.
    const body = {
      ...entered,
      ...(all_properties && { property_id: null }),
      ...(is_allow_comments !== undefined && { is_allow_comments: is_allow_comments ? (1 as const) : (0 as const) }),
    };
    return this.post ? this.publicationApi.update(this.post.id, body) : this.publicationApi.create(body as object);
  };
}
