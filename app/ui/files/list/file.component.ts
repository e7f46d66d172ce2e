/*
 * Draws one stored file as a row with a preview or type icon, a name, a state or size, and
 * projected buttons. The name opens the media viewer for pictures and videos, is a link for other
 * files with an address, and is plain text otherwise. While a file is being processed, the
 * component listens on the socket and replaces its working copy of the record with the one that
 * arrives.
 */
import { ChangeDetectionStrategy, Component, Injector, computed, effect, inject, input, linkedSignal } from '@angular/core';
import { FileSocketService } from '../../media/file-socket.service';
import { MediaViewDirective } from '../../media/media-view.directive';
import { FileProcessingState } from '../../services/media/file-processing-state';
import type { FileRecord } from '../../services/media/file-record';
import { FileTypeService } from '../../services/media/file-type.service';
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
    MediaViewDirective,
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
      @if (isShown()) {
        <button fileName type="button" [mediaView]="current()" [title]="file().name">{{ file().name }}</button>
      } @else if (file().file_url; as address) {
        <a fileName rel="noopener" target="_blank" [href]="address" [title]="file().name">{{ file().name }}</a>
      } @else {
        <file-name [title]="file().name">{{ file().name }}</file-name>
      }
      @if (type() === 'default') {
        @if (current().processing === State.InProgress) {
          <file-description i18n>Being processed</file-description>
        } @else if (current().processing === State.Failed) {
          <file-description class="failed" i18n>This video can't be played</file-description>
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

    .failed {
      color: var(--danger-ink);
    }
  `,
})
export class FileComponent {
  /**
   * A new record passed in here resets `current` and drops what the socket had put there.
   */
  readonly file = input.required<FileRecord>();
  readonly type = input<FileItemType>('default');

  private readonly fileService = inject(FileService);
  private readonly fileTypeService = inject(FileTypeService);
  /**
   * Kept so that the socket service is asked for only when a file is being processed; rows of
   * finished files never request it.
   */
  private readonly injector = inject(Injector);

  /**
   * Templates see only members of the class, so the enum is exposed as one.
   */
  protected readonly State = FileProcessingState;
  /** A video changes once it can be played. */
  protected readonly current = linkedSignal(() => this.file());
  /**
   * Judged by the record passed in, not by `current`, so an update from the socket does not turn
   * the button into a link.
   */
  protected readonly isShown = computed(() => this.fileTypeService.isImage(this.file()) || this.fileTypeService.isVideo(this.file()));
  /**
   * Where there are no sizes, or not this one, the result is undefined and the template falls back
   * to the extension icon.
   */
  protected readonly picture = computed(() => this.fileService.getImageSizes(this.file())?.[ImageSize.MicroGallery]?.url);

  constructor() {
    effect((onCleanup) => {
      // Reading `current` makes the effect run again after the `set` below. A record that is
      // finished then stops at the next check, and one still in progress subscribes anew.
      const { id, processing } = this.current();
      if (processing !== FileProcessingState.InProgress) return;
      const events = this.injector.get(FileSocketService).processed(id);
      const subscription = events.subscribe(({ file }) => this.current.set(file));
      // Runs before each new run and on destruction, so a row holds one subscription at most.
      onCleanup(() => subscription.unsubscribe());
    });
  }
}
