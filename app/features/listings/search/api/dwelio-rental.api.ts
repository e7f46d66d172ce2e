/*
 * Asks the host for the partner's rentals, their points, a renter's favorites and single homes,
 * and sends messages about them. The addresses grow from one base in `DwelioRentalApiConfig`.
 * Calls with a filter go through `asking`, which leaves out `null` and `undefined` but keeps 0 and
 * `false`, and holds back the general notice, so their callers have to deal with a rejection.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import { type Observable, firstValueFrom } from 'rxjs';
import type { DwelioFavorite, DwelioFilter, DwelioListing, DwelioRentalPage, ListingPoint } from './rental';

type Id = number | string;

export class DwelioRentalApiConfig {
  static readonly ENDPOINT = '/dwelio/rentals';
  /**
   * Static fields are filled from top to bottom: `ENDPOINT` must stand above this one, and this
   * one above `POINTS`.
   */
  static readonly SEARCH = `${DwelioRentalApiConfig.ENDPOINT}/search`;
  static readonly POINTS = `${DwelioRentalApiConfig.SEARCH}/points`;
  static readonly FAVORITES = `${DwelioRentalApiConfig.ENDPOINT}/favorites`;
  static readonly ITEM = (id: Id) => `${DwelioRentalApiConfig.ENDPOINT}/${id}`;
  static readonly FAVORITE = (id: Id) => `${DwelioRentalApiConfig.ITEM(id)}/favorite`;
  static readonly MESSAGE = (id: Id) => `${DwelioRentalApiConfig.ITEM(id)}/message`;
}

/** What is left out of the address says nothing. */
const asked = (filter: DwelioFilter) =>
  Object.fromEntries(Object.entries(filter).filter(([, value]) => value !== null && value !== undefined));

/** The search says by itself that they could not be loaded. */
const asking = (filter: DwelioFilter) => ({ params: asked(filter), context: withoutNotice() });

/** The homes of the listing partner, our landlords’ among them. */
@Injectable({ providedIn: 'root' })
export class DwelioRentalApi {
  private readonly apiService = inject(ApiService);

  getList(filter: DwelioFilter): Promise<DwelioRentalPage> {
    return firstValueFrom(this.apiService.get(DwelioRentalApiConfig.SEARCH, asking(filter)));
  }

  getPoints(filter: DwelioFilter): Promise<ListingPoint[]> {
    return firstValueFrom(this.apiService.get(DwelioRentalApiConfig.POINTS, asking(filter)));
  }

  getItem(id: Id): Observable<DwelioListing> {
    // Handed on as an observable, unlike the others, so the caller decides when to subscribe and
    // when to stop.
    return this.apiService.get(DwelioRentalApiConfig.ITEM(id));
  }

  getFavorites(filter: Pick<DwelioFilter, 'Limit' | 'Page'> = {}): Promise<{ items: DwelioFavorite[] }> {
    return firstValueFrom(this.apiService.get(DwelioRentalApiConfig.FAVORITES, asking(filter)));
  }

  /**
   * Answers with the id of the favorite, not of the home, and `removeFavorite` needs that one:
   * home 7 may be kept as favorite 31 and is then removed by 31.
   */
  addFavorite(id: Id): Promise<{ tenantFavoriteId: number }> {
    return firstValueFrom(this.apiService.post(DwelioRentalApiConfig.FAVORITE(id)));
  }

  async removeFavorite(tenantFavoriteId: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(`${DwelioRentalApiConfig.FAVORITES}/${tenantFavoriteId}`));
  }

  async sendMessage(id: Id, message: object): Promise<void> {
    // The answer is dropped, but a failure still rejects, as `firstValueFrom` also does when
    // nothing is emitted before the end.
    await firstValueFrom(this.apiService.post(DwelioRentalApiConfig.MESSAGE(id), message));
  }
}
