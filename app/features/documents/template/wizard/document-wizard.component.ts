/*
 * Leads through the making of a template and keeps it stored meanwhile. The form holds the
 * answers, documentWizardSteps turns it into steps, and AutoSave runs while an editor category is
 * open and does the final save too. Two fields tie the saves together: stored identifies the
 * record at the host, and saved is the content last stored, against which changes are measured.
 * Until there is a record, the steps are only validated.
 */
import type { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, effect, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { AutoSave } from '@app/ui/patterns/form/auto-save';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { isSameValue } from '@app/ui/services/is-same-value';
import { FileOther } from '@app/ui/services/media/file-other';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { DocumentActionService } from '../actions/document-action.service';
import { DocumentRoute } from '../api/document-route';
import { DocumentSourceType, type DocumentTemplate } from '../api/document-template';
import { DocumentApi } from '../api/document.api';
import { DocumentPdfEditorWrapperComponent } from '../shared/pdf/document-pdf-editor-wrapper.component';
import { DocumentPdfUploadComponent } from '../shared/upload/document-pdf-upload.component';
import { DocumentTextEditorWrapperComponent } from '../shared/editor/document-text-editor-wrapper.component';
import { DocumentWizardCategory as Category } from './document-wizard-step';
import { documentWizardSteps } from './document-wizard-steps';
import { DocumentWizardTemplateTypeComponent } from './document-wizard-template-type.component';
import { DocumentWizardForm } from './document-wizard.form';

/** Writes a new template: what it is, its text, and what goes with it. */
@Component({
  selector: 'document-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The steps of the layout make room for the text.
  encapsulation: ViewEncapsulation.None,
  imports: [
    DocumentPdfEditorWrapperComponent,
    DocumentPdfUploadComponent,
    DocumentTextEditorWrapperComponent,
    DocumentWizardTemplateTypeComponent,
    KsWizardStepDirective,
    PicklineFormsModule,
    UploadFilesComponent,
    WizardLayoutComponent,
  ],
  templateUrl: './document-wizard.component.html',
  styles: `
    document-wizard.is-editor .ks-wizard-steps {
      max-width: none;
    }

    /* Pages take all the room between the header and the next button. */
    document-wizard .ks-wizard-steps ks-wizard-step:has(pdf-editor) .panel {
      --pdf-height: calc(100dvh - 174px);

      padding: 0;
    }
  `,
  host: { '[class.is-editor]': 'isEditor()' },
})
export class DocumentWizardComponent {
  private readonly documentActionService = inject(DocumentActionService);
  private readonly documentApi = inject(DocumentApi);
  private readonly router = inject(UIRouter);

  /**
   * Only the exact value for an uploaded file starts the PDF flow; a missing or unknown one gives
   * the text editor. The form has to stand above the fields that read it while they are set up.
   */
  protected readonly form = new DocumentWizardForm(
    inject(UIRouter).globals.params['flow'] === DocumentSourceType.UploadedFile
      ? DocumentSourceType.UploadedFile
      : DocumentSourceType.TextEditor,
  );
  protected readonly listLink = DocumentRoute.Personal;
  protected readonly fileType = FileOther.DocumentFile;

  /** What the host has: nothing before the first save. */
  private stored?: Pick<DocumentTemplate, 'id' | 'updated_at'>;
  /**
   * The untouched form is the first baseline, so a wizard just opened counts as unchanged.
   */
  private saved = this.form.read();
  /**
   * Narrower than the isChanged of the wizard: with only a name typed the wizard is changed, but
   * there is no record, no text and no field, so this gives false.
   */
  private readonly autoSave = new AutoSave({
    // A template without a word, or a field, is nobody's loss.
    isChanged: () => (!!this.stored || !!this.form.text.value.content || this.form.fields.value.length > 0) && this.isChanged,
    take: () => this.take(),
  });

  protected readonly wizard = new Wizard<DocumentTemplate>({
    categories: {
      [Category.General]: $localize`Name and type`,
      ...(this.form.isPdf
        ? { [Category.Upload]: $localize`PDF file`, [Category.Editor]: $localize`Fields` }
        : { [Category.Builder]: $localize`Text`, [Category.Attachments]: $localize`Attachments` }),
    },
    steps: documentWizardSteps(this.form, {
      // Only the group is checked, as the text or the PDF comes later.
      general: () => this.documentApi.validate({ group: this.form.read().group }),
      // Once there is a record, going on saves it. Before that the whole form is validated and
      // nothing is stored.
      content: () => (this.stored ? this.autoSave.save() : this.documentApi.validate(this.form.read())),
    }),
    isCategoryConfirmed: true,
    isChanged: () => this.isChanged,
    finishText: $localize`Create template`,
    // Takes the same way as the automatic saves, so a record stored earlier is sent with its id.
    // The answer is the template whose id sent puts into the address.
    send: () => this.autoSave.save(),
    sent: (template) => {
      this.documentActionService.openWellDone(template);
      this.router.urlService.url(DocumentRoute.ViewPersonal(template.id!));
    },
  });
  /**
   * The id of a category is a plain string to the wizard, hence the cast. The PDF upload is not an
   * editor, so neither the wide layout nor the automatic save applies there.
   */
  protected readonly isEditor = computed(() => [Category.Builder, Category.Editor].includes(this.wizard.category().id as Category));

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Create new template`);
    // Runs at the start and again whenever isEditor changes. Going back from the text to the name
    // and type therefore stops the automatic save.
    effect(() => (this.isEditor() ? this.autoSave.start() : this.autoSave.stop()));
  }

  /**
   * Compares the form as it reads now with the content last stored, not with the empty form, so a
   * save resets it.
   */
  private get isChanged(): boolean {
    return !isSameValue(this.form.read(), this.saved);
  }

  /**
   * Shows the form as it stands, including words that haven't been saved.
   */
  protected preview(): void {
    void this.documentActionService.preview(this.form.read());
  }

  /** Of the answer only what the next save needs: more may have been typed meanwhile. */
  private take() {
    // The form is read when take is called, not when the returned function runs. Words typed
    // during the request are missing from this copy, so they still differ from saved afterwards
    // and go out with the next save.
    const template = this.form.read();
    // Stored is spread last, so its id and updated_at win over those of the form. Before the first
    // save it is undefined and adds nothing.
    const sent = { ...template, ...this.stored };
    return async (context: HttpContext): Promise<DocumentTemplate> => {
      const answer = await this.documentApi.save(sent, context);
      // Reached only when the save succeeded. If it fails, stored and saved keep their values, and
      // the edits still count as changed.
      this.stored = { id: answer.id, updated_at: answer.updated_at };
      this.saved = template;
      // The type of a template never changes.
      this.form.type.disable({ emitEvent: false });
      return answer;
    };
  }
}
