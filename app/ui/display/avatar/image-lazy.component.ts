/*
 * Lays two images over each other in one grid cell. The small, blurred one comes first, so the
 * large one paints over it as it arrives; no load event is needed, and the small one stays
 * underneath.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** A large picture, with its small version in its place until it is there. */
@Component({
  selector: 'image-lazy',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (imgSmall(); as src) {
      <img alt="" class="small" [src]="src" />
    }
    @if (imgLarge(); as src) {
      <img loading="lazy" [alt]="alt()" [src]="src" />
    }
  `,
  styles: `
    :host {
      display: grid;
      /* No larger than its place. */
      grid-template: minmax(0, 1fr) / minmax(0, 1fr);
      overflow: hidden;
    }

    img {
      grid-area: 1 / 1;
      position: relative;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }

    .small {
      filter: blur(6px);
    }
  `,
})
export class ImageLazyComponent {
  /**
   * While an address is null or empty, its image isn't rendered.
   */
  readonly imgLarge = input<string | null>();
  readonly imgSmall = input<string | null>();
  readonly alt = input('');
}
