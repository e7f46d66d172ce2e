/*
 * Shows one stored picture as a tile with an optional delete button. It deletes nothing itself: a
 * click emits the record, and the parent decides what follows. Address, title and permission are
 * computed from the file input, so a new record refreshes all of them.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { FileUrlService } from '../../services/media/file-url.service';
import { FileService } from '../../services/media/file.service';
import { ImageSize } from '../../services/media/image-size';

/** A picture of a gallery that is being edited. */
@Component({
  selector: 'gallery-upload-image',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective],
  template: `
    <img draggable="false" [alt]="file().name" [src]="src()" />
    @if (mayRemove()) {
      <button
        btn-icon
        color="neutral"
        data-test="remove-file"
        icon="ri-close-line"
        size="xs"
        type="button"
        [title]="title()"
        (click)="remove.emit(file())"
      ></button>
    }
  `,
  styleUrl: './gallery-tile.css',
})
export class GalleryUploadImageComponent {
  readonly file = input.required<StoredFile>();
  readonly remove = output<StoredFile>();

  private readonly fileService = inject(FileService);
  private readonly fileUrlService = inject(FileUrlService);

  /**
   * The type comes from the record itself, so one gallery can show pictures of different types
   * without a further input.
   */
  protected readonly src = computed(() => this.fileUrlService.getAvatarUrl(this.file(), this.file().type, ImageSize.Size_150x150));
  /**
   * When this is false the button is left out of the page altogether, not merely disabled.
   */
  protected readonly mayRemove = computed(() => this.fileService.getCanRemove(this.file()));
  protected readonly title = computed(() => $localize`Delete ${this.file().name}`);
}
