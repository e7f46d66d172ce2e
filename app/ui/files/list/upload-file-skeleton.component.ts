/*
 * Draws the row of a file that is still uploading, with its name, an icon, a text and a progress
 * line along the bottom edge. It knows nothing of the upload itself: the parent passes in name and
 * percent and projects the button that cancels. The row is made of the same slots as that of a
 * stored file.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { DotsAnimationDirective } from '../../display/placeholders/dots-animation.directive';
import { ProgressLineComponent } from '../../display/small/progress-line.component';
import { FileExtensionService } from '../../services/media/file-extension.service';
import {
  FileActionsDirective,
  FileBaseComponent,
  FileDescriptionDirective,
  FileExtensionComponent,
  FileIconDirective,
  type FileItemType,
  FileNameDirective,
} from './file-slots';

/** A file on its way. */
@Component({
  selector: 'upload-file-skeleton, [uploadFileSkeleton]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DotsAnimationDirective,
    FileActionsDirective,
    FileBaseComponent,
    FileDescriptionDirective,
    FileExtensionComponent,
    FileIconDirective,
    FileNameDirective,
    ProgressLineComponent,
  ],
  template: `
    <file-base [type]="type()">
      <file-icon><file-extension [extension]="extension()" /></file-icon>
      <file-name [title]="name()">{{ name() }}</file-name>
      <file-description data-test="file-uploading-skeleton" [class.visually-hidden]="type() === 'attachment'">
        <span dotsAnimation i18n>Uploading</span>
      </file-description>
      <file-actions><ng-content /></file-actions>
      <progress-line [aria-label]="name()" [percent]="percent()" />
    </file-base>
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }

    file-base {
      overflow: hidden;
    }

    progress-line {
      position: absolute;
      inset: auto 0 0;
      border-radius: 0;
    }
  `,
})
export class UploadFileSkeletonComponent {
  /**
   * Also labels the progress line, which has no text of its own.
   */
  readonly name = input('');
  /**
   * For an attachment the word "Uploading" is hidden by a class but stays in the page.
   */
  readonly type = input<FileItemType>('default');
  /**
   * Goes to the progress line unchanged, on a scale from 0 to 100.
   */
  readonly percent = input(0);

  private readonly fileExtensionService = inject(FileExtensionService);
  /**
   * Worked out from the name alone, and computed again only when the name changes, not with each
   * step of progress.
   */
  protected readonly extension = computed(() => this.fileExtensionService.getFileNameExtension(this.name()));
}
