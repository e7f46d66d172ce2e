/*
 * Draws a cover photo with its ribbon on top, and stands in an icon or a "No ribbon" label for
 * whichever is absent. Photo and icon share one aspect ratio, so the box keeps its shape either
 * way: at the full width of 240px it is 168px high, at 120px it is 84px.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RibbonComponent } from '@app/ui/display/status/ribbon.component';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import type { Listing } from '../api/listing';

/** The cover photo, as lists show it with its ribbon. */
@Component({
  selector: 'listing-view-ribbon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, RibbonComponent],
  template: `
    @if (listing().avatar; as photo) {
      <img alt="Listing avatar" i18n-alt loading="lazy" [src]="photo | avatarUrl: photo.type : size" />
    } @else {
      <i aria-hidden="true" class="ri-home-4-line"></i>
    }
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

    img,
    i {
      width: 100%;
      border-radius: var(--radius);
      aspect-ratio: 240 / 168;
      object-fit: cover;
    }

    i {
      display: grid;
      place-content: center;
      background: var(--surface-hover);
      color: var(--line-strong);
      font-size: 36px;
    }

    ribbon {
      position: absolute;
      top: var(--space-2);
      left: 0;
    }
  `,
})
export class ListingViewRibbonComponent {
  /**
   * Asks for these two fields alone, so a caller can pass a draft or a part of a listing as well
   * as a whole one.
   */
  readonly listing = input.required<Pick<Listing, 'avatar' | 'ribbon'>>();

  /**
   * Goes to the pipe that builds the photo address, which also gets the type of the photo.
   */
  protected readonly size = ImageSize.Preview;
}
