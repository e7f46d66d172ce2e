/*
 * Shows a company's pictures with the files they are chosen from, and keeps those files in step
 * with the server. The page loads the files by the company parameter; the blocks above and the
 * table below read the same record. A new upload passes from the form control to the constructor's
 * subscription, then to the method that registers it with the company and reloads the list. Which
 * pictures are in use comes from the configuration input instead, so a choice made in a block is
 * passed on through the saved output for the parent to act on.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import type { StoredFile } from '@app/core/model/stored-file';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { formatFileSize } from '@app/ui/files/engine/format-file-size';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { FileOther } from '@app/ui/services/media/file-other';
import type { CompanyMediaFile, ConfigurationMap, MediaEntry } from '../api/company-configuration';
import { mediaBlocks } from '../api/company-fields';
import { CompanyApi } from '../api/company.api';
import { CompanyMediaBlockComponent } from './company-media-block.component';

/** In bytes. Every page of the brand loads its pictures first. */
const LARGE_FILE_SIZE = 200 * 1024;

/** The pictures of a brand, and the files from which they are chosen. */
@Component({
  selector: 'company-configuration-media',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ColumnTableComponent,
    CompanyMediaBlockComponent,
    PicklineFormsModule,
    RecordShareComponent,
    SettingsModule,
    UploadFilesComponent,
  ],
  providers: [ActionEventService],
  template: `
    @if (page.record(); as files) {
      @for (block of blocks; track block.title) {
        <company-media-block [block]="block" [company]="company()" [files]="files" [media]="media()" (saved)="saved.emit()" />
      }
      <settings-fieldset>
        <settings-fieldset-header>
          <settings-fieldset-title i18n>Files</settings-fieldset-title>
          <settings-fieldset-description i18n>
            Upload a picture first, then choose it above. Files above 200 kB slow every page down.
          </settings-fieldset-description>
        </settings-fieldset-header>
        <settings-fieldset-body>
          <column-table [rows]="files" [table]="table" />
          <upload-files data-test="upload-media" name="file" validationField [fileType]="fileType" [formControl]="upload" [maxCount]="200">
            <ng-template #title i18n>Upload pictures</ng-template>
            <ng-template #description i18n>PNG, JPG, WebP, ICO or SVG</ng-template>
          </upload-files>
        </settings-fieldset-body>
      </settings-fieldset>
    } @else {
      <record-share failure="The files could not be loaded" i18n-failure [page]="page" />
    }
  `,
  styles: `
    company-media-block {
      display: block;

      + company-media-block,
      + settings-fieldset {
        margin-top: var(--space-5);
        padding-top: var(--space-5);
        border-top: 1px solid var(--line);
      }
    }

    upload-files {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class CompanyMediaComponent {
  readonly company = input.required<string>();
  readonly config = input.required<ConfigurationMap>();
  readonly saved = output();

  private readonly companyApi = inject(CompanyApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);

  protected readonly blocks = mediaBlocks;
  protected readonly fileType = FileOther.CompanyMedia;
  /**
   * Holds finished uploads only until they are registered with the company; after that each one is
   * taken out again and shows up in the table instead.
   */
  protected readonly upload = new FormControl<readonly StoredFile[]>([], { nonNullable: true });
  /**
   * Files already handed to keep(), told apart by object identity. The control emits its whole
   * value on each change, so a file still waiting for its request turns up again when the next one
   * arrives, and without this set it would be registered twice. Being weak, the set doesn't hold
   * on to files that have left the field.
   */
  private readonly arrived = new WeakSet<StoredFile>();
  /**
   * A configuration without a media entry, or with a null value there, gives an empty object, so
   * the blocks and the lookup below can read it without a check.
   */
  protected readonly media = computed(() => (this.config()['media']?.value ?? {}) as Record<string, MediaEntry | null>);
  /**
   * Ids of the files that some picture points to. An entry that is null adds undefined to the set,
   * which matches no file with an id. Two pictures using the same file count once.
   */
  private readonly used = computed(() => new Set(Object.values(this.media()).map((entry) => entry?.file_id)));
  protected readonly page = new RecordPage({ param: 'company', load: (company) => this.companyApi.getMediaFiles(company) });
  protected readonly table: RowTable<CompanyMediaFile> = {
    columns: [
      { title: $localize`Name`, text: ({ name }) => name, width: '2fr' },
      {
        title: $localize`Size`,
        text: ({ size }) => formatFileSize(size),
        // The limit itself still passes: 204,800 bytes gets no tone, 204,801 is marked as bad.
        tone: ({ size }) => (size > LARGE_FILE_SIZE ? 'bad' : null),
      },
      { title: $localize`In use`, text: ({ id }) => (this.used().has(id) ? $localize`Yes` : null) },
    ],
    // The actions are built from the current set of used files, so a file chosen for a picture
    // gets a reason against deletion, and loses it once the configuration no longer names it.
    actions: (file) => [
      { label: $localize`Rename`, icon: 'ri-pencil-line', type: 'rename', run: () => this.rename(file) },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        type: 'delete',
        isDanger: true,
        refusal: this.used().has(file.id) ? $localize`Choose another picture in its place first` : null,
        run: () => this.delete(file),
      },
    ],
  };

  constructor() {
    // The service is provided by this component, so this is the instance its child components
    // share, not one from another page.
    inject(ActionEventService).action$.subscribe(() => this.page.reload());
    // Called without an argument, takeUntilDestroyed needs an injection context, so this
    // subscription has to be set up in the constructor.
    this.upload.valueChanges.pipe(takeUntilDestroyed()).subscribe((files) => {
      // The calls aren't awaited, so several files dropped at once are registered side by side.
      for (const file of files) if (!this.arrived.has(file)) void this.keep(file);
    });
  }

  /** From the field into the list above. */
  private async keep(file: StoredFile): Promise<void> {
    // Marked before the request starts, because the control can emit again while the request is
    // under way.
    this.arrived.add(file);
    // Where the handler settles the failure, the steps below still run: the file leaves the field
    // and the list is loaded again, just as after a success.
    await this.companyApi.addMediaFile(this.company(), Number(file.id)).catch(ignoreFailedRequest);
    // The value is read after the wait, since other files may have come or gone meanwhile. With A
    // and B in the field, A finishing leaves B, and B finishing then leaves nothing; a list taken
    // before the wait would bring A back.
    const others = this.upload.value.filter((each) => each !== file);
    // Taking a file out is no new upload, so the subscription in the constructor isn't woken for
    // it.
    this.upload.setValue(others, { emitEvent: false });
    this.page.reload();
  }

  private rename({ id, name }: CompanyMediaFile): Promise<boolean> {
    // The dialog's code is fetched on the first use, and the promise itself is handed on.
    const dialog = import('./company-file-name-modal.component').then((file) => file.CompanyFileNameModalComponent);
    return this.dialogAction.run(dialog, { id, name }, $localize`File name has been changed`);
  }

  private async delete({ id }: CompanyMediaFile): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Are you sure you want to delete this file?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      // Passed as a function, so that calling this method doesn't by itself send the deletion.
      send: () => this.companyApi.deleteMediaFile(id),
      success: $localize`File has been removed`,
    }));
  }
}
