/*
 * Draws a sample of a listing's card in which only the ribbon and the photo are real. Title, price
 * and the other lines are skeletons, hidden from screen readers because they say nothing. The
 * component keeps no state of its own: what it shows follows from its inputs.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import {
  CardListingComponent,
  CardListingDescriptionDirective,
  CardListingPlaceComponent,
  CardListingTitleDirective,
} from '@app/ui/display/cards/card-listing.component';
import { CardAvatarDirective, CardHeaderLeftDirective } from '@app/ui/display/cards/card-slots';
import { StubSkeletonComponent } from '@app/ui/display/placeholders/stub-skeleton.component';
import { RibbonComponent } from '@app/ui/display/status/ribbon.component';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import type { FileRecord } from '@app/ui/services/media/file-record';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import type { ListingRibbon } from '../../api/listing-terms';

/** How the ribbon will look on the listing's card. */
@Component({
  selector: 'listing-ribbon-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarUrlPipe,
    CardAvatarDirective,
    CardHeaderLeftDirective,
    CardListingComponent,
    CardListingDescriptionDirective,
    CardListingPlaceComponent,
    CardListingTitleDirective,
    RibbonComponent,
    StubSkeletonComponent,
  ],
  template: `
    <card-listing isActive>
      @if (ribbon(); as ribbon) {
        <card-header-left>
          <ribbon data-test="ribbon-title" [color]="ribbon.color" [text]="ribbon.text || stub" />
        </card-header-left>
      }
      <card-avatar
        ><img alt="Avatar" height="140" i18n-alt width="240" [src]="avatar() | avatarUrl: imageType() : imageSize()"
      /></card-avatar>
      <card-listing-info aria-hidden="true">
        <card-listing-title><stub-skeleton height="14px" width="110px" /></card-listing-title>
        <card-listing-description><stub-skeleton height="10px" marginTop="6px" width="80px" /></card-listing-description>
      </card-listing-info>
      <card-listing-price aria-hidden="true"
        ><card-listing-title><stub-skeleton height="14px" width="60px" /></card-listing-title
      ></card-listing-price>
      <card-listing-additional-info-left aria-hidden="true">
        <card-listing-description><stub-skeleton height="10px" width="70px" /></card-listing-description>
      </card-listing-additional-info-left>
      <card-listing-additional-info-right aria-hidden="true">
        <card-listing-description><stub-skeleton height="10px" width="60px" /></card-listing-description>
      </card-listing-additional-info-right>
    </card-listing>
  `,
  styles: `
    :host {
      display: block;
      width: 270px;
      max-width: 100%;
      margin: 0 auto;
    }

    img {
      height: 140px;
      object-fit: cover;
    }
  `,
})
export class ListingRibbonCardComponent {
  /**
   * Required, but null is a proper value: it means no ribbon, and the card's header is left out.
   * An object with empty text does draw a ribbon, so `{ text: '', color }` shows the words of
   * `stub` in that colour. Inputs are compared by identity, so a changed ribbon has to arrive as a
   * new object.
   */
  readonly ribbon = input.required<ListingRibbon | null>();
  /**
   * May be null or left out; `avatarUrl` is then asked for an address without a file, with only
   * the type and size below to go by.
   */
  readonly avatar = input<FileRecord | null>();
  readonly imageType = input(ImageType.PropertyAva);
  /**
   * The picture's height is fixed at 140 pixels and `object-fit` crops the rest, so an image of
   * other proportions is cut and not squeezed.
   */
  readonly imageSize = input(ImageSize.Preview);

  /**
   * Shown on the card only. It doesn't reach the form's value, so a ribbon that displays these
   * words still counts as empty for the `required` rule in `ribbonForm`.
   */
  protected readonly stub = $localize`Your ribbon`;
}
