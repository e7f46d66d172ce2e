/*
 * Edits the text of a template together with its files and options, for both a new template and an
 * existing one. The route's data sets the mode, which decides what the id in the address means,
 * what is loaded and whether a draft is kept. The loaded record stays beside the form: it supplies
 * what the form has no control for when saving, and fills the gaps for the preview. Saving a new
 * template creates it in its group; saving an existing one updates it by its id.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import { DocumentSourceType, type DocumentTemplate } from '@app/features/documents/template/api/document-template';
import { DocumentTextEditorWrapperComponent } from '@app/features/documents/template/shared/editor/document-text-editor-wrapper.component';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { FileOther } from '@app/ui/services/media/file-other';
import { DocumentGroupApi } from '../api/document-group.api';
import { SystemDocumentRoute } from '../api/system-document-route';
import { SystemDocumentApi } from '../api/system-document.api';
import { librarySection } from '../library-section';
import { SystemDocumentActionService } from './system-document-action.service';
import { keepDraft } from './template-draft';
import { newTemplateIn, placeOf } from './template-group';

/** Writes a template for the group that the address names, or changes the one that it names. */
@Component({
  selector: 'system-document-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The frame of the page gives the text its whole width.
  encapsulation: ViewEncapsulation.None,
  imports: [DocumentTextEditorWrapperComponent, FormPageModule, ReactiveFormsModule, UploadFilesComponent],
  templateUrl: './system-document-edit.component.html',
  styles: `
    system-document-edit .form-page {
      grid-template-columns: minmax(0, 1fr);

      .form-side {
        position: static;
      }
    }
  `,
})
export class SystemDocumentEditComponent {
  private readonly documentActionService = inject(SystemDocumentActionService);
  private readonly documentApi = inject(SystemDocumentApi);
  private readonly groupApi = inject(DocumentGroupApi);
  private readonly place = librarySection();
  /**
   * Taken from the snapshot once, so the mode is fixed for as long as the component lives.
   */
  private readonly isNew = !!inject(HybridActivatedRoute).snapshot.data['isNew'];

  /**
   * The controls bear the names of the template's fields, so the raw value can be sent and
   * previewed without mapping. The disclaimer may stay null, and passes with 2000 characters but
   * not with 2001.
   */
  protected readonly form = new FormGroup({
    content: new FormControl('', { nonNullable: true, validators: Validators.required }),
    elements: new FormControl<DocumentElement[]>([], { nonNullable: true }),
    files: new FormControl<StoredFile[]>([], { nonNullable: true }),
    can_review_files: new FormControl(false, { nonNullable: true }),
    include_initials: new FormControl(false, { nonNullable: true }),
    disclaimer: new FormControl<string | null>(null, Validators.maxLength(2000)),
  });
  protected readonly files = controlValueSignal(this.form.controls.files);
  protected readonly fileType = FileOther.DocumentFile;
  protected readonly page = new FormPage<DocumentTemplate>({
    // For a new template the id is that of the group, and newTemplateIn makes a record that has no
    // id yet. Otherwise it is the template's own.
    load: (id) => (this.isNew ? newTemplateIn(this.groupApi, id, DocumentSourceType.TextEditor) : this.documentApi.getItem(id)),
    isCopy: this.isNew,
    list: placeOf(this.place.section),
    link: ({ id }) => SystemDocumentRoute.View(this.place.section, id),
    name: () => undefined,
    step: ({ id }) => SystemDocumentRoute.Settings(this.place.section, id!),
    add: { heading: $localize`Add template`, crumb: $localize`New ${this.place.sectionName}:section:` },
    edit: { heading: $localize`Edit template`, crumb: $localize`Edit ${this.place.sectionName}:section:` },
  });
  protected readonly type = computed(() => this.page.record()?.group?.type);

  /**
   * keepDraft calls inject, so it has to run in a field initializer, and it needs the form and the
   * page from above. The key holds the section and the id of the page, which keeps the drafts of
   * two groups apart. For an existing template there is no draft and nothing to drop.
   */
  protected readonly dropDraft = this.isNew
    ? keepDraft(`${this.place.section}-template-${this.page.id()}-group`, this.form, this.page.record)
    : undefined;

  protected readonly save = () => {
    // The record must be loaded by now. Its missing id is what marks a new template below, and its
    // group and source go along with the creation because the form does not hold them.
    const { id, document_group_id, source_type, updated_at } = this.page.record()!;
    const template = this.form.getRawValue();
    // The whole text, which rests on the one that was read.
    return id
      ? this.documentApi.update(id, { ...template, updated_at })
      : this.documentApi.create({ ...template, document_group_id, source_type });
  };

  protected preview(): void {
    // The form is spread last, so what is entered wins over what was loaded. Before the record is
    // there, the form's values go alone.
    void this.documentActionService.openInPdf({ ...this.page.record(), ...this.form.getRawValue() });
  }
}
