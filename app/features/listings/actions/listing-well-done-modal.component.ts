/*
 * Closes the posting of a home with a message and the ways to go on: to the listing, to the wizard
 * for another one, or back to the list. Which message is shown depends on the status that the
 * listing had before it was posted. Texts and links are worked out once from the modal's data,
 * when the component is created. Only the place of the main button varies with `isMobile`.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { Property } from '@app/features/properties/api/property';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { Unit } from '@app/features/properties/api/unit';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ListingRoute } from '../api/listing-route';
import { ListingMarketingStatus, type ListingStatus, ListingStatusHelper } from '../api/listing-terms';

/**
 * Just the fields that the dialog reads, so a caller need not hold a whole listing.
 */
export interface PostedListing {
  id: number | string;
  property: Pick<Property, 'type' | 'fullAddress'>;
  unit: Pick<Unit, 'name'>;
  /** Before it was listed. */
  status: ListingStatus;
}

/** Tells that a home is on the market, and leads to what renters see of it. */
@Component({
  selector: 'listing-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal size="md">
      @if (isReviewed) {
        <well-done-description data-test="description" i18n
          ><b data-test="listing-name">{{ name }}</b> was declined before, so our team looks at it first.</well-done-description
        >
      } @else {
        <well-done-description data-test="description" i18n
          ><b data-test="listing-name">{{ name }}</b> listing is posted. The listing will be active for 30 days.</well-done-description
        >
      }
      @if (!isMobile()) {
        <well-done-actions>
          <a btn data-test="view-listing" i18n [routerLink]="link">View listing</a>
        </well-done-actions>
      }
      <well-done-footer>
        <a data-test="list-another" i18n wellDoneLink [routerLink]="wizardLink">List another property</a>
        <a data-test="back-to-list" i18n wellDoneLink [queryParams]="{ marketing_status: unlisted }" [routerLink]="listLink"
          >Back to list</a
        >
      </well-done-footer>
      @if (isMobile()) {
        <well-done-modal-footer>
          <a btn data-test="view-listing" i18n [routerLink]="link">View listing</a>
        </well-done-modal-footer>
      }
    </well-done-modal>
  `,
})
export class ListingWellDoneModalComponent extends ModalBase<PostedListing> {
  /**
   * Kept as a function that the template calls in two opposite conditions: the button to the
   * listing stands either among the actions or in the modal's footer, never in both.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly link = ListingRoute.View(this.modalRef.data.id);
  protected readonly listLink = ListingRoute.List;
  protected readonly wizardLink = ListingRoute.Wizard;
  /**
   * A template sees only members of its component, which is why the enum's value and the routes
   * are repeated as fields.
   */
  protected readonly unlisted = ListingMarketingStatus.Unlisted;
  /**
   * Must be given the earlier status. `Rejected` leads to the text about the team's look at it;
   * `Draft` or `Unlisted` leads to the one about 30 days.
   */
  protected readonly isReviewed = ListingStatusHelper.isRejected(this.modalRef.data.status);
  protected readonly name = listingName(this.modalRef.data);
}

/**
 * Where a property has several units the address alone would not tell them apart, so unit "4B" at
 * "12 Oak Street" becomes "Unit 4B, 12 Oak Street". The `:name:` and `:address:` parts name the
 * placeholders for translators and are not printed.
 */
function listingName({ property, unit }: PostedListing): string {
  const { fullAddress } = property;
  return PropertyHelper.isMulti(property) ? $localize`Unit ${unit.name}:name:, ${fullAddress}:address:` : fullAddress;
}
