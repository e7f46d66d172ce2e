/*
 * Shows a video and pictures as one grid whose tiles all belong to the same `mediaViewGroup`, so a
 * click on one opens it among the others. The video is read through `shownVideo`, a local copy
 * that follows the input but that the preview may overwrite by `videoChange`. Both the preview and
 * its `mediaView` take this copy, so the viewer opens the updated record too. The group sorts by
 * place in the page, which puts the video first in the viewer as well.
 */
import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { AvatarUrlPipe } from '../services/media/avatar-url.pipe';
import type { FileRecord } from '../services/media/file-record';
import { ImageSize } from '../services/media/image-size';
import { MediaViewGroupDirective } from './media-view-group.directive';
import { MediaViewDirective } from './media-view.directive';
import { VideoPreviewComponent } from './video-preview.component';

/** The video first. A click shows them large, one after the other. With the class `is-strip`, phones show them beside each other. */
@Component({
  selector: 'media-gallery',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, MediaViewDirective, MediaViewGroupDirective, VideoPreviewComponent],
  template: `
    <div class="gallery" mediaViewGroup>
      @if (shownVideo(); as shown) {
        <video-preview [mediaView]="shown" [video]="shown" (videoChange)="shownVideo.set($event)" />
      }
      @for (image of images(); track image.id) {
        <button data-test="photo" type="button" [mediaView]="image">
          <img loading="lazy" [alt]="image.name" [src]="image | avatarUrl: image.type : size" />
        </button>
      }
    </div>
  `,
  styles: `
    .gallery {
      display: grid;
      grid-template-columns: repeat(var(--gallery-columns, 3), minmax(0, 1fr));
      gap: var(--space-2);
    }

    button {
      padding: 0;
      overflow: hidden;
      aspect-ratio: 4 / 3;
      border: 0;
      border-radius: var(--radius);
      background: var(--surface-hover);
      cursor: pointer;

      &:focus-visible {
        box-shadow: var(--focus-ring);
      }
    }

    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    @media (max-width: 767.98px) {
      .gallery {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }

      video-preview {
        grid-column: 1 / -1;
        aspect-ratio: 2;
      }

      :host(.is-strip) .gallery {
        grid-template-columns: none;
        grid-auto-columns: 64%;
        grid-auto-flow: column;
        overflow-x: auto;
        scroll-snap-type: x proximity;

        > * {
          grid-column: auto;
          aspect-ratio: 4 / 3;
          scroll-snap-align: start;
        }
      }
    }
  `,
})
export class MediaGalleryComponent {
  readonly images = input<readonly FileRecord[]>([]);
  /**
   * Null and undefined both leave out the preview. A new record from the parent replaces whatever
   * `videoChange` has put into `shownVideo`.
   */
  readonly video = input<FileRecord | null>();

  /** The host makes a new one playable after a while. */
  protected readonly shownVideo = linkedSignal(() => this.video());
  /**
   * For the tiles alone. The viewer gets the whole record, from which `MediaViewAdapter` takes the
   * full size.
   */
  protected readonly size = ImageSize.Crop;
}
