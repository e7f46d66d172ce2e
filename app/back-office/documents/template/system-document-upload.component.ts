/*
 * Creates a template from one uploaded PDF. The group named in the address is loaded first and
 * becomes a record without an id, from which the page shows the group's title and type as plain
 * facts. The form itself holds just the file, and saving joins it with the group's id and the
 * source type kept in the record. Nothing is created before that.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { groupTypeI18n } from '@app/features/documents/template/api/document-labels';
import { DocumentSourceType, type DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { DocumentPdfUploadComponent } from '@app/features/documents/template/shared/upload/document-pdf-upload.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { DocumentGroupApi } from '../api/document-group.api';
import { SystemDocumentRoute } from '../api/system-document-route';
import { SystemDocumentApi } from '../api/system-document.api';
import { librarySection } from '../library-section';
import { newTemplateIn, placeOf } from './template-group';

/** Makes a template of a PDF, for the group that the address names. */
@Component({
  selector: 'system-document-upload',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentPdfUploadComponent, FormPageModule, PicklineInputStubComponent],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="save">
      <form-section>
        <div class="grid-form">
          <pickline-input-stub class="g-col-md-12" i18n-label label="Group title" [value]="group()?.name" />
          <pickline-input-stub class="g-col-md-12" i18n-label label="Group type" [value]="typeLabels[group()?.type!]" />
        </div>
      </form-section>
      <form-section heading="File" i18n-heading><document-pdf-upload [file]="form.controls.uploaded_file" /></form-section>
    </form>
  `,
})
export class SystemDocumentUploadComponent {
  private readonly documentApi = inject(SystemDocumentApi);
  private readonly groupApi = inject(DocumentGroupApi);
  private readonly place = librarySection();

  protected readonly typeLabels = groupTypeI18n;
  /**
   * The file starts as null, which the required validator rejects, so the form is invalid until a
   * file is set.
   */
  protected readonly form = new FormGroup({ uploaded_file: new FormControl<StoredFile | null>(null, Validators.required) });
  protected readonly page = new FormPage<DocumentTemplate>({
    // The id is that of a group here, not of a template. The source type set now is the one that
    // save sends later.
    load: (id) => newTemplateIn(this.groupApi, id, DocumentSourceType.UploadedFile),
    isCopy: true,
    list: placeOf(this.place.section),
    link: ({ id }) => SystemDocumentRoute.View(this.place.section, id),
    step: ({ id }) => SystemDocumentRoute.Settings(this.place.section, id!),
    add: { heading: $localize`Upload template`, crumb: $localize`New ${this.place.sectionName}:section:` },
    // Takes nothing over from the record: it has a group, the group's id and a source type, and
    // none of these is a control of this form.
    read: () => ({}),
  });
  /**
   * Undefined until the record is loaded, which is why the HTML reads its name and type with a
   * question mark.
   */
  protected readonly group = computed(() => this.page.record()?.group);

  protected readonly save = () => {
    // The group was loaded for display and stays behind; its id alone is sent. Calling this before
    // the record is loaded would throw.
    const { document_group_id, source_type } = this.page.record()!;
    return this.documentApi.create({ document_group_id, source_type, uploaded_file: this.form.value.uploaded_file });
  };
}
