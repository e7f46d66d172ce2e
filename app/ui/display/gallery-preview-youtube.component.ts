/*
 * Shows a video's thumbnail under a play icon, or the icon alone on a dark ground when there is no
 * picture. The picture's address is computed from the link, and a load error feeds back into that
 * computation through a signal.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { YoutubeLinkService, YoutubeThumbQuality } from '../media/youtube-link.service';

/** The preview picture of a YouTube video. What a click on it does is up to the page. */
@Component({
  selector: 'gallery-preview-youtube',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <button type="button" aria-label="Play the video" i18n-aria-label>
      @if (picture(); as picture) {
        <img alt="" loading="lazy" [src]="picture" (error)="lost.set(picture)" />
      }
      <i class="ri-play-circle-fill" aria-hidden="true"></i>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }

    button {
      display: grid;
      width: 100%;
      aspect-ratio: 16 / 9;
      overflow: hidden;
      border-radius: var(--radius);
      place-items: center;
      background: var(--night);
      color: #fff;
      font-size: 44px;

      > * {
        grid-area: 1 / 1;
      }

      > i {
        filter: drop-shadow(0 1px 6px rgb(0 0 0 / 0.5));
      }
    }

    img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class GalleryPreviewYoutubeComponent {
  readonly url = input.required<string>();

  private readonly youtubeLinkService = inject(YoutubeLinkService);

  /** Without the video site there is none. */
  protected readonly lost = signal('');
  /**
   * Gives false for an invalid link or a picture that failed, which removes the img element. The
   * failed address itself is remembered, not a mere flag, so a new url with another thumbnail gets
   * its own attempt.
   */
  protected readonly picture = computed(() => {
    // Validity is checked first, so no thumbnail is asked for a link that isn't recognised.
    const picture = this.youtubeLinkService.isValid(this.url()) && this.youtubeLinkService.getThumbUrl(this.url(), YoutubeThumbQuality.Hq);
    return picture !== this.lost() && picture;
  });
}
