/*
 * Binds the upload field to a form control that holds the whole list of documents, and sends that
 * list through a queue whenever it changes. The control is filled from the input on init, and its
 * later changes go to InTurn, which calls the service with the wanted list and the one kept
 * before. Values that the code sets itself are written without an event, since otherwise loading
 * or putting back a list would send it again.
 */
import { ChangeDetectionStrategy, Component, type OnInit, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import type { StoredFile } from '@app/core/model/stored-file';
import { UploadLayoutGroupComponent, UploadLayoutGroupPlaceholderDirective } from '@app/ui/files/fields/upload-layout-group.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FileOther } from '@app/ui/services/media/file-other';
import { editRight } from '../application-settings-section';
import { ApplicationSettingsService } from '../application-settings.service';
import { InTurn } from '../in-turn';

/** The documents that every applicant gets to fill out. Each change is kept at once. */
@Component({
  selector: 'application-settings-files',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UploadLayoutGroupComponent, UploadLayoutGroupPlaceholderDirective],
  template: `
    <upload-layout-group i18n-label label="Documents to fill out" name="application_files" [fileType]="type" [formControl]="files">
      <upload-layout-group-placeholder i18n>
        Applicants get these documents together with the form, and return them filled out.
      </upload-layout-group-placeholder>
    </upload-layout-group>
  `,
  styles: `
    upload-layout-group-placeholder {
      color: var(--muted);
    }
  `,
})
export class ApplicationSettingsFilesComponent implements OnInit {
  readonly stored = input.required<readonly StoredFile[]>();

  private readonly applicationSettingsService = inject(ApplicationSettingsService);
  protected readonly type = FileOther.ApplicationFile;
  protected readonly files = new FormControl<readonly StoredFile[]>([], { nonNullable: true });

  private readonly changes = new InTurn<readonly StoredFile[]>(
    (files, before) => {
      // Files are matched by token, not by object. From [a, b] to [a, b, c] or to [a, c] something
      // is added; from [a, b] to [a] nothing is.
      const isAdded = files.some(({ token }) => !before.some((file) => file.token === token));
      const kept = this.applicationSettingsService.updateFiles(files, !isAdded);
      // What is deleted doesn't come back.
      return isAdded ? kept : kept.catch(ignoreFailedRequest);
    },
    (before) => this.files.setValue(before, { emitEvent: false }),
  );

  constructor() {
    // The stored list is read at each change and not here, because a required input has no value
    // yet in the constructor.
    this.files.valueChanges.pipe(takeUntilDestroyed()).subscribe((files) => void this.changes.keep(files, this.stored()));
    if (!permissionSignal(editRight)()) this.files.disable({ emitEvent: false });
  }

  ngOnInit(): void {
    this.files.setValue(this.stored(), { emitEvent: false });
  }
}
