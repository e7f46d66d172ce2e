/*
 * Reads listing matches through the inherited ReadApi and sends a landlord's two answers to a
 * renter, ignoring and inviting, through ApiService. The shared query names the relations and
 * fields that a match is loaded with, so a card can show the renter, the wish and the homes from
 * one request.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { ReadApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { ListingMatchRecord } from './listing-match';

type Id = number | string;

export class ListingMatchApiConfig {
  static readonly ENDPOINT = '/premium_leads';
  static readonly ITEM = (id: Id) => `${ListingMatchApiConfig.ENDPOINT}/${id}`;
  /**
   * Takes the id of the nestora, not of the match; the invitation below needs the listing's id as
   * well, in the order listing, then nestora.
   */
  static readonly IGNORE = (nestoraId: Id) => `/landlord/nestora/${nestoraId}`;
  static readonly INVITE = (listingId: Id, nestoraId: Id) => `/landlord/listings/${listingId}/nestora/${nestoraId}/invite`;
}

/** What a card shows. */
export const listingMatchQuery: Partial<JsonApiQuery<ListingMatchRecord>> = {
  fields: {
    listing_match: [],
    nestora: ['min_bedrooms', 'max_bedrooms', 'min_bathrooms', 'max_bathrooms', 'pets_allowed'],
    user: ['name', 'profile_url'],
    listings: [],
    units: ['name'],
    property: ['type', 'name', 'fullAddress'],
  },
  include: ['nestora', 'nestora.user', 'nestora.user.avatar', 'listings', 'listings.unit', 'listings.property'],
};

/** Renters who look for a home like the landlord's. */
@Injectable({ providedIn: 'root' })
export class ListingMatchApi extends ReadApi<ListingMatchRecord> {
  protected readonly config = ListingMatchApiConfig;
  private readonly apiService = inject(ApiService);

  /** The landlord doesn't see this renter again. */
  async delete(nestoraId: Id): Promise<void> {
    // firstValueFrom subscribes and waits for the first value, so a failed request rejects this
    // promise and reaches the caller.
    await firstValueFrom(this.apiService.delete(ListingMatchApiConfig.IGNORE(nestoraId)));
  }

  async invite(listingId: Id, nestoraId: Id): Promise<void> {
    await firstValueFrom(this.apiService.post(ListingMatchApiConfig.INVITE(listingId, nestoraId)));
  }
}
