import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RibbonComponent } from '@app/ui/display/status/ribbon.component';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import type { Listing } from '../api/listing';

/** The cover photo, as lists show it with its ribbon. */
@Component({
  selector: 'listing-view-ribbon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, RibbonComponent],
  template: `
    <img
      alt="Listing avatar"
      height="168"
      i18n-alt
      loading="lazy"
      width="240"
      [src]="listing().avatar | avatarUrl: listing().avatar?.type ?? stubType : size"
    />
    @if (listing().ribbon; as ribbon) {
      <ribbon data-test="ribbon-title" [color]="ribbon.color" [text]="ribbon.text" />
    } @else {
      <ribbon color="#102a43" data-test="ribbon-title" i18n-text text="No ribbon" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      max-width: 240px;
    }

    img {
      width: 100%;
      height: auto;
      border-radius: var(--radius);
      aspect-ratio: 240 / 168;
      object-fit: cover;
    }

    ribbon {
      position: absolute;
      top: var(--space-2);
      left: 0;
    }
  `,
})
export class ListingViewRibbonComponent {
  readonly listing = input.required<Pick<Listing, 'avatar' | 'ribbon'>>();

  protected readonly size = ImageSize.Preview;
  protected readonly stubType = ImageType.PropertyAva;
}
