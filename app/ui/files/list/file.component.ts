import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { FileRecord } from '../../services/media/file-record';
import { FileService } from '../../services/media/file.service';
import { ImageSize } from '../../services/media/image-size';
import {
  FileActionsDirective,
  FileBaseComponent,
  FileDescriptionDirective,
  FileExtensionComponent,
  FileIconDirective,
  type FileItemType,
  FileNameDirective,
  FileSizeComponent,
} from './file-slots';

/** A stored file. Its name opens it; buttons for it are the content. */
@Component({
  selector: 'file',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FileActionsDirective,
    FileBaseComponent,
    FileDescriptionDirective,
    FileExtensionComponent,
    FileIconDirective,
    FileNameDirective,
    FileSizeComponent,
  ],
  template: `
    <file-base [type]="type()">
      <file-icon>
        @if (picture(); as src) {
          <img alt="" loading="lazy" [src]="src" />
        } @else {
          <file-extension [attr.data-type]="file().ext" [extension]="file().ext" />
        }
      </file-icon>
      @if (file().file_url; as address) {
        <a fileName rel="noopener" target="_blank" [href]="address" [title]="file().name">{{ file().name }}</a>
      } @else {
        <file-name [title]="file().name">{{ file().name }}</file-name>
      }
      @if (type() === 'default') {
        @if (file().processing === 'in_progress') {
          <file-description i18n>Being processed</file-description>
        } @else if (file().size; as size) {
          <file-size [size]="size" />
        }
      }
      <file-actions><ng-content /></file-actions>
    </file-base>
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }
  `,
})
export class FileComponent {
  readonly file = input.required<FileRecord>();
  readonly type = input<FileItemType>('default');

  private readonly fileService = inject(FileService);
  protected readonly picture = computed(() => this.fileService.getImageSizes(this.file())?.[ImageSize.MicroGallery]?.url);
}
