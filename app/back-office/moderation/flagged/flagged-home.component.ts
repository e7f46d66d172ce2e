/*
 * Draws one flagged listing as a compact cell: a small photo, the title, and a muted line of facts
 * beneath. Everything derives from the one listing passed in, so a new listing object updates
 * photo, title and facts together. Without an avatar a house icon takes the photo's place, and
 * without a public URL the title is bold text instead of a link to a new tab.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { FlaggedListing } from '../api/flagged-listing';

/** The home as visitors see it, which opens beside the application. */
@Component({
  selector: 'flagged-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, LinkDirective],
  template: `
    @let home = item();
    <span class="photo">
      @if (home.avatar; as photo) {
        <img alt="" loading="lazy" [src]="photo | avatarUrl: photo.type : photoSize" />
      } @else {
        <i aria-hidden="true" class="ri-home-4-line"></i>
      }
    </span>
    <span class="about">
      @if (home.public_url; as url) {
        <a link rel="noopener noreferrer" target="_blank" [href]="url">{{ home.title }}</a>
      } @else {
        <b>{{ home.title }}</b>
      }
      <small>{{ facts() }}</small>
    </span>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      min-width: 0;
    }

    .photo {
      display: grid;
      flex: none;
      place-items: center;
      width: 72px;
      aspect-ratio: 3 / 2;
      overflow: hidden;
      border-radius: var(--radius-sm);
      background: var(--surface-hover);

      > img {
        width: 100%;
        height: 100%;
        object-fit: cover;
      }

      > i {
        color: var(--line-strong);
        font-size: 24px;
      }
    }

    .about {
      display: grid;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    b {
      color: var(--ink);
      font-weight: 600;
    }

    small {
      color: var(--muted);
      font-weight: 400;
    }
  `,
})
export class FlaggedHomeComponent {
  readonly item = input.required<FlaggedListing>();

  /**
   * Templates reach only members of the class, so the enum value is exposed as a field.
   */
  protected readonly photoSize = ImageSize.Preview;
  /**
   * A country of `USA` with both flags set gives `USA · Free ILS · Zillow Group`. With neither
   * flag the spreads add nothing, and the country stands alone without a trailing separator.
   */
  protected readonly facts = computed(() => {
    const { country, listing_ks, listing_zillow } = this.item();
    const sites = [...(listing_ks ? [$localize`Free ILS`] : []), ...(listing_zillow ? [$localize`Zillow Group`] : [])];
    return [country, ...sites].join(' · ');
  });
}
