/*
 * Leads the user from the hints through upload, mapping and check to the start of an import. The
 * wizard gets `upload` and `map` as the saves of their steps, which return false when the step is
 * not finished, and a `send` for the end. `upload` sets `import` and proposes a mapping; `map`
 * needs that import, replaces it with the server's answer and opens `rows`; `start` uses its id
 * once more. Messages from the socket go into `progress`, whatever step is open. What differs
 * between kinds of record comes from `IMPORT_CONFIG`.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import type { StoredFile } from '@app/core/model/stored-file';
import { SortDirection } from '@app/core/model/sort-direction';
import { SocketService } from '@app/core/realtime/socket.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UrlService } from '@app/core/router/url.service';
import { UIRouter } from '@uirouter/core';
import { UploadFileComponent } from '../files/fields/upload-file.component';
import { ValidationFieldDirective } from '../forms/validation/validation-field.directive';
import { KsWizardStepDirective, WizardLayoutComponent } from '../patterns/wizard/wizard-layout.component';
import { FileOther } from '../services/media/file-other';
import { Wizard } from '../wizard/wizard';
import { ImportActionService } from './import-action.service';
import { IMPORT_CONFIG } from './import-config';
import { readImportDone } from './import-done';
import { ImportErrorService } from './import-error.service';
import { ImportFaqButtonComponent } from './import-faq-button.component';
import { ImportMappingStepComponent } from './import-mapping-step.component';
import { ImportMappingHelper } from './import-mapping.helper';
import { ImportProgressComponent } from './import-progress.component';
import { IMPORT_STARTED, ImportEvent, type ImportProgress } from './import-record';
import { ImportRows } from './import-rows';
import { ImportTemplateStepComponent } from './import-template-step.component';
import { ImportValidationStepComponent } from './import-validation-step.component';
import { type Import, ImportApi } from './import.api';

/**
 * The page that takes over the rows of a spreadsheet, for any kind of record:
 *
 *     @Component({ template: `<import-page>…what the file may hold…</import-page>`, providers: [{ provide: IMPORT_CONFIG, useValue: … }] })
 */
@Component({
  selector: 'import-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ImportFaqButtonComponent,
    ImportMappingStepComponent,
    ImportProgressComponent,
    ImportTemplateStepComponent,
    ImportValidationStepComponent,
    KsWizardStepDirective,
    ReactiveFormsModule,
    UploadFileComponent,
    ValidationFieldDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './import-page.component.html',
})
export class ImportPageComponent {
  protected readonly config = inject(IMPORT_CONFIG);
  private readonly importActionService = inject(ImportActionService);
  private readonly importApi = inject(ImportApi);
  private readonly importErrorService = inject(ImportErrorService);
  private readonly router = inject(UIRouter);
  private readonly urlService = inject(UrlService);

  protected readonly FileOther = FileOther;
  protected readonly file = new FormControl<StoredFile | null>(null, Validators.required);
  protected readonly mapping = ImportMappingHelper.getMappingForm(this.config.fields);
  /**
   * Has to be created while the component is constructed, because `ImportRows` injects its API and
   * ties its subscription to this component.
   */
  protected readonly rows = new ImportRows();
  /** All rows have been deleted. */
  private readonly isEmpty = computed(() => this.rows.items()?.length === 0);
  /**
   * Defined only when the page is opened at the address of a finished import. `progress` and
   * `isStarted` then begin as if that import had just ended here.
   */
  private readonly done = readImportDone(this.router.urlService.path(), this.router.globals.params, this.config.TYPE);
  protected readonly progress = signal(this.done);
  protected readonly isStarted = signal(!!this.done);
  /**
   * Set by `upload` and replaced by `map`. Both `map` and `start` read it with `!`, so they rely
   * on the upload step having succeeded before.
   */
  protected readonly import = signal<Import | undefined>(undefined);

  protected readonly wizard = new Wizard({
    categories: {
      template: $localize`Before you start`,
      upload: $localize`Upload`,
      mapping: $localize`Fields mapping`,
      validation: $localize`Validation`,
    },
    steps: [
      {
        id: 'template',
        category: 'template',
        title: $localize`Before you start`,
        description: $localize`Your data must be in a specific format for the system in order to import it correctly.`,
        nextText: $localize`I'm ready to import`,
      },
      {
        id: 'upload',
        category: 'upload',
        title: $localize`Upload your file`,
        description: $localize`A spreadsheet of the type XLSX, XLS or CSV.`,
        control: this.file,
        save: () => this.upload(),
      },
      {
        id: 'mapping',
        category: 'mapping',
        title: $localize`Fields mapping`,
        description: $localize`Map the columns' title with the system requirements.`,
        control: this.mapping,
        save: () => this.map(),
      },
      {
        id: 'validation',
        category: 'validation',
        title: $localize`Check the rows`,
        description: $localize`Rows with errors are corrected or deleted before the import starts.`,
        nextText: () => (this.isEmpty() ? $localize`Choose another file` : undefined),
      },
    ],
    finishText: $localize`Start import`,
    // What the server has accepted stays so for whoever goes back and changes nothing.
    isBackResetCompleted: false,
    isWholeCategory: true,
    // With no row left there is nothing to start, so the last button leads back to the upload.
    // `isEmpty` is false while the rows are still loading, because `items()` is undefined then.
    send: () => (this.isEmpty() ? this.beginAgain() : this.start()),
    sent: () => this.isStarted.set(true),
  });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Import`);
    // Listens from the beginning, so that a message that comes before the start request has
    // returned is not lost. Messages about another kind of record are ignored, as the channel is
    // not bound to this page.
    inject(SocketService)
      .personal<ImportProgress>(ImportEvent.Progress)
      .pipe(takeUntilDestroyed())
      .subscribe((progress) => progress.type === this.config.TYPE && this.progress.set(progress));
  }

  /** Another file is another import: mapping and rows of the former one go. */
  private async upload(): Promise<boolean> {
    try {
      // The `!` relies on the step being saved only with a valid control: `file` is required.
      const found = await this.importApi.upload({ file_id: this.file.value!.id, type: this.config.TYPE });
      this.import.set(found);
      // `reset` accepts a partial mapping and sets fields without a match to null, which clears
      // the choices made for the former file. `setValue` would throw on the missing keys.
      this.mapping.reset({
        mapped_titles: ImportMappingHelper.getMatchedFields(this.config.fields, found.titles, found.empty_columns),
        import_first_row: found.import_first_row,
      });
      return true;
    } catch (error) {
      // Only failed requests are explained to the user. Anything else is a fault in the program
      // and goes on to the caller.
      if (!(error instanceof HttpErrorResponse)) throw error;
      await this.importErrorService.handleUploadError(error);
      // No other file would help then, so the page is left once the notice is given. After other
      // errors the user stays and may choose another file.
      if (this.importErrorService.isUnavailable(error)) this.leave();
      return false;
    }
  }

  private async map(): Promise<boolean> {
    const { id, titles } = this.import()!;
    // A field takes one column, so with more titles than fields some columns must stay unused: 12
    // titles against 10 fields ask the user, 10 against 10 do not. Without consent nothing is
    // sent.
    if (Object.keys(this.config.fields).length < titles.length && !(await this.importActionService.showAttentionModal())) return false;
    try {
      const { data } = await this.importApi.filedMap(id, this.mapping.getRawValue());
      this.import.set(data);
      // Only after the server has accepted the mapping, because the rows are read by it. `open`
      // also drops the rows of the former mapping, even when the id is the same.
      this.rows.open(id);
      return true;
    } catch (error) {
      if (!(error instanceof HttpErrorResponse)) throw error;
      // True is the choice to quit. Otherwise the step counts as not saved, and the mapping can be
      // changed.
      if (await this.importErrorService.handleValidationError(error)) this.leave();
      return false;
    }
  }

  /**
   * Resolves to false, where `start` resolves to undefined, to tell the wizard that nothing was
   * sent. The old import stays in `import` until the next upload replaces it.
   */
  private beginAgain(): Promise<false> {
    this.file.reset();
    this.wizard.goToCategory('upload');
    return Promise.resolve(false);
  }

  /**
   * Invalid rows only change the sorting; the request is sent all the same, and its error is not
   * caught here but passed on to the wizard.
   */
  private async start(): Promise<void> {
    // The host refuses it then: so the user sees why.
    if (this.rows.statuses()?.invalid) this.rows.sort({ key: 'status', direction: SortDirection.ASC });
    // Of an earlier import.
    this.progress.set(undefined);
    // Comes after `progress` is cleared: the other way round, a message that arrives during the
    // request would be wiped out.
    await this.importApi.startImporting(this.import()!.id, IMPORT_STARTED);
  }

  /** Without a question. */
  private leave(): void {
    // Set before the address changes, so that the wizard already counts as completed when the page
    // is left.
    this.wizard.isCompleted.set(true);
    this.urlService.url(this.config.listLink);
  }
}
