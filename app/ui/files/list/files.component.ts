/*
 * Lists the files of a record, each drawn by the file component with a download button projected
 * into it. Clicks go straight to the download service, and the list keeps no state of its own.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { MediaViewGroupDirective } from '../../media/media-view-group.directive';
import type { FileRecord } from '../../services/media/file-record';
import { FileDownloadService } from '../file-download.service';
import type { FileItemType } from './file-slots';
import { FileComponent } from './file.component';

/** The files of a record, to be opened and saved. */
@Component({
  selector: 'files',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, FileComponent],
  hostDirectives: [MediaViewGroupDirective],
  template: `
    @for (file of files(); track file.id) {
      <file data-test="file-item" [file]="file" [type]="type()">
        <button
          btn-icon
          color="master"
          icon="ri-download-2-line"
          i18n-title
          title="Download"
          transparent
          type="button"
          (click)="fileDownloadService.download(file)"
        ></button>
      </file>
    }
  `,
  styleUrl: './file-rows.css',
})
export class FilesComponent {
  /**
   * Null and undefined draw no rows, so a record that has not loaded yet can be bound as it is.
   * Rows are tracked by id, so ids must not repeat within one list.
   */
  readonly files = input.required<readonly FileRecord[] | null | undefined>();
  readonly type = input<FileItemType>('default');

  /**
   * Protected, not private, because the template calls it.
   */
  protected readonly fileDownloadService = inject(FileDownloadService);
}
