/*
 * Applies for a listing from a deep link, whose id the base class reads by the parameter named
 * here.
 */
import { Injectable } from '@angular/core';
import { ApplicationDeepLinkHandler } from './application-deep-link-handler';

@Injectable({ providedIn: 'root' })
export class ApplyListingDeepLinkHandler extends ApplicationDeepLinkHandler {
  protected readonly param = 'apply_listing_id';

  protected start(listingId: string) {
    return this.applicationApi.apply(listingId);
  }
}
