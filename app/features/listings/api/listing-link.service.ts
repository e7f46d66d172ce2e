import { Injectable, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { Listing } from './listing';
import { ListingRoute } from './listing-route';
import { ListingStatusHelper } from './listing-terms';

type Begun = Pick<Listing, 'id' | 'status' | 'contact_name'>;

export class ListingWizardHelper {
  /** Whether the questions have yet to be answered. */
  static readonly isWizardRequired = (listing?: Begun | null): boolean =>
    !listing?.contact_name || ListingStatusHelper.isDraft(listing.status);
}

/** Where somebody who wants a home to be seen goes on. */
@Injectable({ providedIn: 'root' })
export class ListingLinkService {
  private readonly userService = inject(UserService);

  /** Nothing is listed before the landlord's site is there. */
  readonly isSiteActive = computed(() => !!this.userService.master().settings?.website?.is_inited);

  /** For the home's listing, if it has one. The wizard wants to know the home: `queryParams: { unit_id }`. */
  linkFor(listing?: Begun | null): string {
    if (!this.isSiteActive()) return ListingRoute.List;
    return ListingWizardHelper.isWizardRequired(listing) ? ListingRoute.Wizard : ListingRoute.View(listing!.id);
  }
}
