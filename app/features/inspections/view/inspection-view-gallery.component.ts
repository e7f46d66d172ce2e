/*
 * Lays out an optional video and the photos as tiles within one media group. The photos go
 * straight from the input to the template. The video passes through a writable signal, because the
 * preview may replace it while the input stays the same.
 */
import { ChangeDetectionStrategy, Component, input, linkedSignal } from '@angular/core';
import { MediaViewGroupDirective } from '@app/ui/media/media-view-group.directive';
import { MediaViewDirective } from '@app/ui/media/media-view.directive';
import { VideoPreviewComponent } from '@app/ui/media/video-preview.component';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import type { FileRecord } from '@app/ui/services/media/file-record';
import { ImageSize } from '@app/ui/services/media/image-size';

/** The video first. A click shows them large, one after the other. */
@Component({
  selector: 'inspection-view-gallery',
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
      grid-template-columns: repeat(3, minmax(0, 1fr));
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

    @media (max-width: 767px) {
      .gallery {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }

      video-preview {
        grid-column: 1 / -1;
        aspect-ratio: 2;
      }
    }
  `,
})
export class InspectionViewGalleryComponent {
  /**
   * Defaults to an empty list, so a host with only a video can leave it out. The ids have to be
   * unique, as the template tracks the tiles by them.
   */
  readonly images = input<readonly FileRecord[]>([]);
  /**
   * Null and undefined both mean that no preview is drawn. shownVideo starts from this value,
   * keeps what the preview sets later, and starts again when the host passes a different one.
   */
  readonly video = input<FileRecord | null>();

  /** The host makes a new one playable after a while. */
  protected readonly shownVideo = linkedSignal(() => this.video());
  /**
   * Applies to the small tiles only; mediaView gets the whole file record for the large view. The
   * tiles have a fixed ratio and the styles cut off whatever part of a picture does not fit.
   */
  protected readonly size = ImageSize.Crop;
}
