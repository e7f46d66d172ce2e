/*
 * Derives the tiles from the `images` input, the screen width and the `isWhole` flag. `places`
 * gives the room, `shown` cuts the list to fit, and `rest` and `noun` label the last tile with
 * what was cut off. The tile with the count and the "Show less" button only flip `isWhole`, and
 * the computed signals do the remainder. A click on a photo leaves this cycle and goes to
 * `MediaViewService`.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { LinkDirective } from '../buttons/link.directive';
import { AvatarUrlPipe } from '../services/media/avatar-url.pipe';
import type { FileRecord } from '../services/media/file-record';
import { ImageSize } from '../services/media/image-size';
import { pluralForm } from '../services/text/plural-form';
import { MediaService } from '../services/viewport/media.service';
import { MediaViewService } from './media-view.service';

/** The first pictures of many, and how many more there are. A click shows any of them large, among all others. */
@Component({
  selector: 'gallery-preview',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, LinkDirective],
  template: `
    <div class="tiles" [style.--columns]="isMobile() ? 2 : 5">
      @for (image of shown(); track image.id) {
        <button data-test="photo" type="button" [attr.aria-label]="image.name" (click)="open(image)">
          <img alt="" loading="lazy" [src]="image | avatarUrl: image.type : size" />
        </button>
      }
      @if (rest()) {
        <button data-test="show-all-button" type="button" (click)="isWhole.set(true)">
          <img alt="" loading="lazy" [src]="images()[shown().length] | avatarUrl: images()[shown().length]!.type : size" />
          <span class="rest"><i aria-hidden="true" class="ri-add-line"></i> {{ rest() }} {{ noun() }}</span>
        </button>
      }
    </div>
    @if (isWhole()) {
      <button data-test="show-less" i18n link size="sm" type="button" (click)="isWhole.set(false)">Show less photo</button>
    }
  `,
  styles: `
    .tiles {
      display: grid;
      grid-template-columns: repeat(var(--columns), minmax(0, 1fr));
      gap: var(--space-3);

      > button {
        display: grid;
        padding: 0;
        overflow: hidden;
        aspect-ratio: 4 / 3;
        border: 0;
        border-radius: var(--radius);
        background: var(--surface-hover);
        cursor: pointer;

        > * {
          grid-area: 1 / 1;
        }

        &:focus-visible {
          box-shadow: var(--focus-ring);
        }
      }
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    .rest {
      display: grid;
      place-content: center;
      justify-items: center;
      background: rgb(16 42 67 / 0.7);
      color: #fff;
      font-weight: 620;

      > i {
        font-size: 24px;
        font-weight: 400;
      }
    }

    [link] {
      margin-top: var(--space-2);
    }
  `,
})
export class GalleryPreviewComponent {
  readonly images = input.required<readonly FileRecord[]>();

  private readonly mediaViewService = inject(MediaViewService);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly size = ImageSize.Crop;
  /**
   * Set by the tile with the count and cleared by "Show less". It outlives a change of `images`.
   */
  protected readonly isWhole = signal(false);
  /** So many have room before the others are asked for, of whom the last place tells. */
  private readonly places = computed(() => (this.isMobile() ? 4 : 5));
  /**
   * A list that fits is shown whole. A longer one gives up one more place, because the tile with
   * the count needs it: 6 pictures in 5 places show 4.
   */
  protected readonly shown = computed(() => {
    const images = this.images();
    return this.isWhole() || images.length <= this.places() ? images : images.slice(0, this.places() - 1);
  });
  /**
   * Either 0, which hides the last tile, or at least 2, since that tile also counts the picture it
   * has as its background: 6 - 4 = 2.
   */
  protected readonly rest = computed(() => this.images().length - this.shown().length);
  protected readonly noun = computed(() => pluralForm(this.rest(), { single: $localize`photo`, plural: $localize`photos` }));

  protected open(image: FileRecord): void {
    // The viewer gets all pictures, not just the shown ones, so it can go on to those that have no
    // tile yet.
    void this.mediaViewService.open(image, [...this.images()]);
  }
}
