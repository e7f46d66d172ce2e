/*
 * Loads a template into one form and sends it back through AutoSave. FormPage fetches the record
 * and turns it into form values; once it is there, AutoSave starts, and asks the frame of the form
 * whether something has changed. A save takes a snapshot of the form, joins it with what stands in
 * the record alone, and afterwards tells the frame which values were kept. The `updated_at` of the
 * answer goes along with the next save.
 */
import type { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, effect, inject, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserService } from '@app/core/user/user.service';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { AutoSave } from '@app/ui/patterns/form/auto-save';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { FileOther } from '@app/ui/services/media/file-other';
import { DocumentActionService } from '../actions/document-action.service';
import type { DocumentElement } from '../api/document-element';
import { DocumentRoute, documentList } from '../api/document-route';
import { type DocumentTemplate, GroupType } from '../api/document-template';
import { DocumentApi } from '../api/document.api';
import { DocumentAutofillHelper } from '../shared/editor/document-autofill.helper';
import { DocumentPdfEditorWrapperComponent } from '../shared/pdf/document-pdf-editor-wrapper.component';
import { DocumentTextEditorWrapperComponent } from '../shared/editor/document-text-editor-wrapper.component';
import { DocumentEditGeneralComponent } from './document-edit-general.component';

/** Changes a template. What is written is saved by itself, too. */
@Component({
  selector: 'document-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The frame of the page gives the text its whole width.
  encapsulation: ViewEncapsulation.None,
  imports: [
    DocumentEditGeneralComponent,
    DocumentPdfEditorWrapperComponent,
    DocumentTextEditorWrapperComponent,
    FormFrameDirective,
    FormPageModule,
    PicklineSwitchComponent,
    ReactiveFormsModule,
    UploadFilesComponent,
    ValidationFieldDirective,
  ],
  templateUrl: './document-edit.component.html',
  styles: `
    document-edit .form-page {
      grid-template-columns: minmax(0, 1fr);

      .form-side {
        position: static;
      }
    }
  `,
})
export class DocumentEditComponent {
  private readonly documentActionService = inject(DocumentActionService);
  private readonly documentApi = inject(DocumentApi);
  private readonly userService = inject(UserService);
  /**
   * Being required, it throws when read before the view is built. It is read only when AutoSave
   * asks for changes and after a save.
   */
  private readonly frame = viewChild.required<FormFrameDirective<DocumentTemplate>>(FormFrameDirective);

  /**
   * The controls are named like the properties of a template, because write() spreads their values
   * into the record that is sent.
   */
  protected readonly form = new FormGroup({
    group: new FormGroup({
      name: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(100)] }),
    }),
    content: new FormControl('', { nonNullable: true }),
    elements: new FormControl<DocumentElement[]>([], { nonNullable: true }),
    files: new FormControl<StoredFile[]>([], { nonNullable: true }),
    can_review_files: new FormControl(false, { nonNullable: true }),
    is_default_signature_enabled: new FormControl(false, { nonNullable: true }),
  });
  protected readonly files = controlValueSignal(this.form.controls.files);
  protected readonly page = new FormPage({
    load: (id) => this.documentApi.getItem(id),
    list: documentList,
    link: ({ id }) => DocumentRoute.ViewPersonal(id),
    name: ({ group }) => group?.name,
    edit: { heading: $localize`Edit template` },
    // The text enters the form with its autofills replaced for the current mode, so it can differ
    // from the one that was loaded. The other properties pass unchanged.
    read: ({ content, ...template }) => ({
      ...template,
      content: DocumentAutofillHelper.replaceAutofillsByMode(content, this.userService.master().mode),
    }),
  });
  protected readonly autoSave = new AutoSave({
    isChanged: () => this.frame().isChanged,
    take: () => this.take(),
  });

  /** On whose pages the fields stand. */
  protected readonly pdf = computed(() => this.page.record()?.uploaded_file);
  /**
   * Undefined until the record is there, so that canAskReview and canSignBelow are both true until
   * then.
   */
  protected readonly type = computed(() => this.page.record()?.group?.type);
  /** Notices come without questions, and owners sign in the text. */
  protected readonly canAskReview = computed(() => this.type() !== GroupType.NoticeTenant);
  protected readonly canSignBelow = computed(() => this.type() !== GroupType.AgreementOwner);
  protected readonly fileType = FileOther.DocumentFile;
  /**
   * Saving by hand takes the way of AutoSave too, not a direct call of the API, so that both share
   * take() and updatedAt.
   */
  protected readonly save = () => this.autoSave.save();
  /** The state on which the next change rests. */
  private updatedAt?: string;

  constructor() {
    // write() needs a loaded record, so saving must not start earlier. The effect reads record(),
    // and runs again when that changes.
    effect(() => this.page.record() && this.autoSave.start());
  }

  protected preview(): void {
    // What is handed over is the form as it stands, with changes that are not saved yet.
    void this.documentActionService.preview(this.write());
  }

  private take() {
    // Both are read in the same moment and before the request, so that the value which is later
    // marked as kept is the one that was sent.
    const [value, template] = [this.form.getRawValue(), this.write()];
    return async (context: HttpContext): Promise<DocumentTemplate> => {
      // If this fails, the lines below are skipped: updatedAt stays as it was, and the frame is
      // not told that anything was kept.
      const saved = await this.documentApi.save(template, context);
      this.updatedAt = saved.updated_at;
      // More may have been typed meanwhile.
      this.frame().keep(value);
      return saved;
    };
  }

  /** The record with what the screen shows. While the title is not right, the text is saved without it. */
  private write(): DocumentTemplate {
    // The form has no controls for these, so they come from the record, which must be loaded by
    // now.
    const { id, group, source_type, uploaded_file, updated_at } = this.page.record()!;
    const value = this.form.getRawValue();
    // The order counts: `group` and `can_review_files` stand after the spread to replace the raw
    // values. A `can_review_files` of true with an empty list of files is sent as false.
    return {
      id,
      updated_at: this.updatedAt ?? updated_at,
      source_type,
      uploaded_file,
      ...value,
      group: { type: group?.type, name: this.form.controls.group.valid ? value.group.name : undefined },
      can_review_files: value.can_review_files && value.files.length > 0,
    };
  }
}
