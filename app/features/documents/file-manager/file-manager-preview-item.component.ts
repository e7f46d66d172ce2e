/*
 * Draws a small thumbnail for a file, or its extension when there is no picture to show. A picture
 * is its own thumbnail, a video borrows that of its preview and gets a play sign over it. The
 * whole element is hidden from assistive technology and the image has an empty alt text, so
 * whoever uses it must give the file's name beside it, as FileManagerNameComponent does.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { FileRecord } from '@app/ui/services/media/file-record';
import { FileTypeService } from '@app/ui/services/media/file-type.service';
import { ImageSize } from '@app/ui/services/media/image-size';

/** A small sheet with a folded corner: the picture of a file, or what kind it is. */
@Component({
  selector: 'file-manager-preview-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (picture(); as address) {
      <img alt="" height="52" loading="lazy" width="52" [src]="address" />
      @if (isVideo()) {
        <i class="ri-play-circle-line"></i>
      }
    } @else {
      <b>{{ item().ext }}</b>
      <span i18n>File</span>
    }
  `,
  styles: `
    :host {
      display: grid;
      position: relative;
      flex: none;
      gap: 2px;
      place-content: center;
      justify-items: center;
      width: 52px;
      height: 52px;
      overflow: hidden;
      border-radius: var(--radius-sm);
      clip-path: polygon(0 0, calc(100% - 14px) 0, 100% 14px, 100% 100%, 0 100%);
      background: var(--master-tint);
      color: var(--muted);
      font-size: 11px;
      line-height: 1.2;

      &::after {
        position: absolute;
        top: 0;
        right: 0;
        border: 7px solid;
        border-color: transparent transparent var(--line-strong) var(--line-strong);
        content: '';
      }
    }

    img {
      object-fit: cover;
    }

    i {
      position: absolute;
      inset: 0;
      background: rgb(16 42 67 / 0.35);
      color: var(--surface);
      font-size: 26px;
      line-height: 52px;
      text-align: center;
    }

    b {
      padding: 1px 5px;
      border-radius: 3px;
      background: var(--muted);
      color: var(--surface);
      font-size: 10px;
      text-transform: uppercase;
    }
  `,
  host: { 'aria-hidden': 'true' },
})
export class FileManagerPreviewItemComponent {
  readonly item = input.required<FileRecord>();

  private readonly fileTypeService = inject(FileTypeService);
  /**
   * Used twice: to choose the source of the picture and to lay the play sign over it.
   */
  protected readonly isVideo = computed(() => this.fileTypeService.isVideo(this.item()));
  /**
   * Undefined if any link is missing: a video without a preview, a file without sizes, or sizes
   * without the tiny one. The template then falls back to the extension. A video named clip with
   * ext mp4 and a null preview thus shows MP4, without the play sign, which belongs to the
   * picture's branch.
   */
  protected readonly picture = computed(() => {
    const picture = this.isVideo() ? this.item().preview : this.item();
    return picture?.sizes?.[ImageSize.Tiny]?.url;
  });
}
