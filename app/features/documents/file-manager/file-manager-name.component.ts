/*
 * Draws the name cell of a file: its preview, its name as the control that opens it, and what it
 * belongs to if that is known. The page places it as the first column and passes the file in. On
 * phones it adds extension, size and date in a line below the name. Links open in a new tab with
 * noopener, so that the opened document gets no handle on this window.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { shortFileSize } from '@app/ui/files/engine/format-file-size';
import { MediaViewDirective } from '@app/ui/media/media-view.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { FileTypeService } from '@app/ui/services/media/file-type.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { ListedFile } from '../api/listed-file';
import { FileManagerPreviewItemComponent } from './file-manager-preview-item.component';

/** Opens a file: pictures and videos here, others beside the application. On phones it tells the rest of the row too. */
@Component({
  selector: 'file-manager-name',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, FileManagerPreviewItemComponent, MediaViewDirective],
  template: `
    @let shown = file();
    <file-manager-preview-item [item]="shown" />
    @if (isMedia()) {
      <button type="button" [mediaView]="shown">{{ shown.base_name }}</button>
    } @else {
      <a rel="noopener" target="_blank" [href]="shown.file_url">{{ shown.base_name }}</a>
    }
    @if (shown.about) {
      <small data-test="about">{{ shown.about }}</small>
    }
    @if (isMobile()) {
      <small
        ><span>{{ shown.ext }}</span> · {{ sizeOf(shown.size) }} · {{ shown.created_at | dateFormat: 'date' }}</small
      >
    }
  `,
  styleUrl: './file-manager-name.component.css',
})
export class FileManagerNameComponent {
  readonly file = input.required<ListedFile>();

  private readonly fileTypeService = inject(FileTypeService);
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Decides between button and link: a picture or a video gets the button with the media view,
   * while a PDF gets a link to its file_url.
   */
  protected readonly isMedia = computed(() => this.fileTypeService.isImage(this.file()) || this.fileTypeService.isVideo(this.file()));
  protected readonly sizeOf = shortFileSize;
}
