/*
 * Mounts the listing search into its host element and supplies its data through callbacks, which
 * turn a filter into a query and ask the API. Pages without the host return before the widget's
 * code is loaded.
 */
import { HttpService } from '../kit/http.service';
import { WebsiteApiConfig } from '../kit/website-api-config';
import { websiteStore } from '../kit/website-store';
import { WebsiteRentalApiConfig } from './website-rental-api-config';

const HOST = 'listing-search';

/** What isn't chosen doesn't travel. */
function queryOf(filter: object): string {
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(filter)) {
    // A list repeats its name with brackets: Types with a and b becomes Types[]=a&Types[]=b,
    // percent-encoded. An empty list adds nothing.
    if (Array.isArray(value)) for (const item of value) query.append(`${name}[]`, String(item));
    else if (value !== null && value !== undefined && value !== false) query.set(name, String(value));
  }
  return `?${query}`;
}

async function ask<Data>(path: string): Promise<Data> {
  const answer = await HttpService.get<Data>(path);
  // An answer with a message counts as a failure, so the widget gets a rejected promise and not
  // data of the wrong shape.
  if (answer.message) throw new Error(answer.message);
  return answer;
}

/** The map with all homes, as renters have it in the application. */
export async function initRentalSearch(): Promise<void> {
  const host = document.getElementById(HOST);
  if (!host) return;
  // Its icons come from the font that the application has.
  const [{ mountListingModule }] = await Promise.all([import('@widgets/listing-search'), import('./icons.css')]);
  const { api_url, mapbox_token, public_path } = websiteStore.get('appConfig');
  // What the page held in this place gives way to the widget.
  host.replaceChildren();
  mountListingModule(HOST, {
    map: {
      accessToken: mapbox_token,
      style: public_path + WebsiteApiConfig.MAP,
      geocodingUrl: `${api_url}/geocoding/v5/mapbox.places`,
      getPoints: (filter) => ask(WebsiteRentalApiConfig.PUBLIC_RENTALS_POINTS + queryOf(filter)),
      onClickPoint: (id) => ask(WebsiteRentalApiConfig.PUBLIC_RENTALS_ITEM(id)),
    },
    listing: {
      getList: (filter) => ask(WebsiteRentalApiConfig.PUBLIC_RENTALS_LIST + queryOf(filter)),
      onView: ({ listingId }) => location.assign(`/rentals/${listingId}`),
    },
    filters: { price: { symbol: '$' } },
  });
}
