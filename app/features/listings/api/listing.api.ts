/*
 * Sends the requests about a landlord's listings. Work on single records is inherited from
 * `ResourceApi`, set up by `config` and `written`; added here are starting a listing for a unit,
 * putting it on or off the market, statistics and a list of options. The first three return
 * promises and the last two return observables.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { ResourceApi } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Listing, ListingRecord } from './listing';
import type { ListingStatistic } from './listing-statistic';

type Id = number | string;

export class ListingApiConfig {
  static readonly TYPE = 'listings';
  static readonly ENDPOINT = '/listings';
  /**
   * For 7 this is `/listings/7`, and `LIST` makes it `/listings/7/list`. The base class is named
   * outright, so a subclass that replaces `ENDPOINT` does not change these paths.
   */
  static readonly ITEM = (id: Id) => `${ListingApiConfig.ENDPOINT}/${id}`;
  static readonly LIST = (id: Id) => `${ListingApiConfig.ITEM(id)}/list`;
  static readonly UNLIST = (id: Id) => `${ListingApiConfig.ITEM(id)}/unlist`;
  static readonly STATISTICS = (id: Id) => `${ListingApiConfig.ITEM(id)}/statistics`;
}

export class LandlordListingApiConfig extends ListingApiConfig {
  static readonly LANDLORD_LISTINGS_FILTER = '/landlord/listings/filter';
}

export interface ListingOption {
  key: number;
  value: string;
}

/** A landlord's listings. */
@Injectable({ providedIn: 'root' })
export class ListingApi extends ResourceApi<ListingRecord> {
  protected readonly config = LandlordListingApiConfig;
  protected override readonly written = { unit: 'units', avatar: 'avatar', gallery: 'file' } as const;
  private readonly apiService = inject(ApiService);

  /** A home has one: asked again, that one is answered. */
  begin(unitId: Id): Promise<Listing> {
    return this.create({ unit: { id: unitId } });
  }

  async list(id: Id): Promise<void> {
    // `firstValueFrom` subscribes and so starts the request; a failure rejects the promise, while
    // the answer itself is dropped.
    await firstValueFrom(this.apiService.put(LandlordListingApiConfig.LIST(id)));
  }

  async unlist(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.put(LandlordListingApiConfig.UNLIST(id)));
  }

  getStatistics(id: Id): Observable<ListingStatistic> {
    return this.apiService.get(LandlordListingApiConfig.STATISTICS(id));
  }

  getListOptions(params: object = {}, take = 9999): Observable<{ list: ListingOption[] }> {
    // `take` comes after the spread and so wins over one in `params`. The high default asks for
    // the options in one go instead of by pages.
    return this.apiService.get(LandlordListingApiConfig.LANDLORD_LISTINGS_FILTER, { params: { ...params, take } });
  }
}
