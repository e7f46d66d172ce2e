/*
 * Plays the partner’s rental service: search, map points, favorites, messages, pictures and a
 * small page of its own. Landlords’ own homes and the generated ones are joined into one list,
 * filtered and sorted by the query, cut into pages, and only then copied with the caller’s
 * favorites and full picture addresses. The generated homes are shared between requests, so that
 * copying step is what keeps one caller’s data out of another’s answer. A message is always kept
 * for the partner, and goes on to a landlord as an inquiry if the home belongs to one.
 */
import { UserRole } from '@app/core/user/user-role';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { type DwelioFavorite, type DwelioListing, ListingSortType } from '@app/features/listings/search/api/rental';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { ListingViewSource } from '@app/features/listings/api/listing-statistic';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import { text } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { splitList } from '../../core/query';
import type { Row } from '../../core/store';
import { demandHuman } from '../accounts/captcha';
import { email, phone } from '../contacts/contact-fields';
import { draw } from '../files/drawn-pictures';
import { receiveInquiry } from '../leads/inquiries';
import { countView } from '../listings/listing-views';
import { listings } from '../listings/listings';
import { ownRentals } from './own-rentals';
import { PICTURES, partnerRentals } from './partner-rentals';

/** Homes that a renter likes, at the partner. */
export const favorites = table<Row & { user_id: number; listing_id: number }>('rental_favorite');
/** What visitors have written to the partner, whose page at "/dev/partner" shows it. */
const partnerMessages = table<Row & { listing_id: number; created_at: string; firstName: string; lastName: string; message: string }>(
  'partner_message',
);

/**
 * Homes on a page unless a limit is given, and the most that one answer holds, for pages and map
 * points alike.
 */
const [PAGE, POINTS] = [20, 3000];

/** For whoever asks: what they like, and pictures with their whole address. */
function tell(call: Call, found: readonly DwelioListing[]): DwelioListing[] {
  // Leads from a home’s id to the id of the favorite, which is what a renter needs to remove it.
  // Without a user the map is simply empty.
  const own = new Map(call.user && call.store.by(favorites, 'user_id', call.me.id).map(({ id, listing_id }) => [listing_id, id]));
  // Only the paths of our own pictures get the origin in front; other addresses stay as they are.
  const whole = (url: string) => (url.startsWith(PICTURES) ? `${call.origin}${url}` : url);
  return found.map((rental) => ({
    ...rental,
    tenantFavoriteId: own.get(rental.listingId) ?? null,
    mediaItems: rental.mediaItems.map(({ largeUrl, mediumUrl, smallUrl, url, ...item }) => ({
      ...item,
      url: whole(url),
      smallUrl: whole(smallUrl),
      mediumUrl: whole(mediumUrl),
      largeUrl: whole(largeUrl),
    })),
  }));
}

/**
 * A new array each time, though the partner’s homes in it are the shared objects.
 */
const all = (call: Call): DwelioListing[] => [...ownRentals(call), ...partnerRentals()];
/**
 * A lowest price of 0 counts as not stated, so 0 with a highest of 3810 is compared as 3810. Where
 * the highest says nothing either, the home has no price.
 */
const priceOf = ({ minPrice, maxPrice }: DwelioListing): number | null => minPrice || maxPrice;

type Order = (one: DwelioListing, other: DwelioListing) => number;

/** Homes without a price come last, whichever way one looks. */
const byPrice =
  (direction: 1 | -1): Order =>
  (one, other) => {
    const [price, otherPrice] = [priceOf(one), priceOf(other)];
    // The direction applies only where both have a price. If just the first lacks one, the result
    // is 1 - 0 = 1 and it goes behind; if both do, it is 0 and they keep their order.
    return price && otherPrice ? direction * (price - otherPrice) : Number(!price) - Number(!otherPrice);
  };

const orders: Record<ListingSortType, Order> = {
  // ISO dates in UTC sort as text just as they do in time, so nothing needs parsing. The older
  // home gets 1 and moves back.
  [ListingSortType.DateDescending]: (one, other) =>
    Number(one.listedDateUtc < other.listedDateUtc) - Number(one.listedDateUtc > other.listedDateUtc),
  [ListingSortType.PriceAscending]: byPrice(1),
  [ListingSortType.PriceDescending]: byPrice(-1),
};

/** Whoever says nothing of it isn’t found by it. */
const within = (value: number | null, least: unknown, most: unknown): boolean =>
  (least === undefined && most === undefined) ||
  (value !== null && value >= Number(least ?? -Infinity) && value <= Number(most ?? Infinity));

/** Of Ethan Brooks, all in Austin. */
export const favoriteSeeds = seeds(favorites, () =>
  Array.from({ length: 9 }, (_, index) => ({ id: index + 1, user_id: 4, listing_id: 500_001 + index * 23 })),
);

/**
 * The keys are the names of the query’s parameters, and their count decides below when somebody
 * asks for pets of any kind.
 */
const petRules: Readonly<Record<string, (rental: DwelioListing) => boolean>> = {
  AreCatsAllowed: ({ allowCats }) => allowCats,
  AreSmallDogsAllowed: ({ allowSmallDogs }) => allowSmallDogs,
  AreLargeDogsAllowed: ({ allowLargeDogs }) => allowLargeDogs,
};

/**
 * Throws nothing for odd values: bounds or numbers that can’t be read merely match no home, and an
 * unknown order falls back to the newest first.
 */
export function searchRentals(call: Call): DwelioListing[] {
  const { query } = call;
  // An empty parameter counts as absent. Otherwise "MaxPrice=" would become the number 0 and shut
  // out nearly every home.
  const asked = (name: string): string | undefined => (query[name] === undefined || query[name] === '' ? undefined : String(query[name]));
  // All of them are read before the first home is looked at: where there is none, the question was still a good one.
  const range = (name: string, of: (rental: DwelioListing) => number | null) => {
    // Read here, when the rule is made, and not once for each home.
    const [least, most] = [asked(`Min${name}`), asked(`Max${name}`)];
    return (rental: DwelioListing) => within(of(rental), least, most);
  };
  // A parameter that is missing or has another value adds no rule, so nobody is asked to forbid
  // pets.
  const pets = Object.entries(petRules).flatMap(([name, isWelcome]) => (['1', 'true'].includes(asked(name) ?? '') ? isWelcome : []));
  // Who has pets, and hasn't said which, asks for all kinds.
  const isAnyPet = pets.length === Object.keys(petRules).length;
  // The order is west, south, east, north. Without a west the whole rule is skipped; with a west
  // but one of the others missing, the comparison fails for each home and nothing is found.
  const [west, south, east, north] = listOf(query['Bounds']).map(Number);
  const types = listOf(query['PropertyTypes']);
  const rules = [
    ({ coordinates: { latitude, longitude } }: DwelioListing) =>
      west === undefined || (longitude >= west && longitude <= east! && latitude >= south! && latitude <= north!),
    ({ propertyType }: DwelioListing) => !types.length || types.includes(propertyType),
    (rental: DwelioListing) => (isAnyPet ? !!rental.allowPets : pets.every((isWelcome) => isWelcome(rental))),
    range('Price', priceOf),
    range('Bedrooms', ({ minBedrooms }) => minBedrooms),
    range('Bathrooms', ({ minBathrooms }) => minBathrooms),
    range('YearBuilt', ({ yearBuilt }) => yearBuilt),
    range('SquareFeet', ({ squareFeet }) => squareFeet),
  ];
  // The filter makes a new array, so sorting it in place disturbs nothing else.
  const found = all(call).filter((rental) => rules.every((rule) => rule(rental)));
  // Sorting is stable: among equals, landlords’ homes stay ahead of the partner’s, as they were
  // joined.
  return found.sort(orders[asked('SortType') as ListingSortType] ?? orders.DateDescending);
}

/**
 * A parameter given several times arrives as an array, one given once as text to be split.
 */
const listOf = (value: unknown): string[] => (Array.isArray(value) ? value.map(String) : splitList(value as string));

function pageOf<Item>(call: Call, items: readonly Item[]) {
  const limit = Math.min(Number(call.query['Limit'] || PAGE), POINTS);
  const totalPages = Math.max(1, Math.ceil(items.length / limit));
  // A page beyond the end becomes the last one: of 45 homes at 20 a page there are 3 pages, so
  // page 9 shows the 5 from index 40. With no homes at all it is page 1 of 1.
  const page = Math.min(Math.max(1, Number(call.query['Page'] || 1)), totalPages);
  return { items: items.slice((page - 1) * limit, page * limit), page, totalPages, totalResults: items.length };
}

export function findRental(call: Call, id: number): DwelioListing | undefined {
  const found = all(call).find(({ listingId }) => listingId === id);
  // Told as to the caller, so the favorite’s id in it is theirs.
  return found && tell(call, [found])[0];
}

function rentalIn(call: Call): DwelioListing {
  const found = findRental(call, call.id);
  if (!found) throw notFound('This home isn’t on the market any more.');
  return found;
}

export const rentalRoutes = routes((api) => {
  const open = { open: true };
  const renter = { roles: [UserRole.Tenant] };
  api.get('/dwelio/rentals/search', open, (call) => {
    // Whether it was opened is for the partner’s own figures.
    void [call.query['MatchId'], call.query['MatchSignature']];
    // Cut first and told afterwards, so only the homes on this page are copied.
    const { items, ...page } = pageOf(call, searchRentals(call));
    return { items: tell(call, items), ...page };
  });
  // Takes the same filters and order as the search, so a limit keeps the first homes of that
  // order. GeoJSON wants longitude before latitude.
  api.get('/dwelio/rentals/search/points', open, (call) =>
    searchRentals(call)
      .slice(0, Math.min(Number(call.query['Limit'] || POINTS), POINTS))
      .map(({ coordinates, currencyCode, listingId, maxPrice, minPrice, partnerPropertyId }) => ({
        type: 'Feature',
        geometry: { type: 'Point', coordinates: [coordinates.longitude, coordinates.latitude] },
        properties: { price: [minPrice, maxPrice], currencyCode, listingId, propertyId: partnerPropertyId, geohash: null },
      })),
  );
  api.get('/dwelio/rentals/favorites', renter, (call) => {
    const known = new Map(all(call).map((rental) => [rental.listingId, rental]));
    // Copied before it is reversed, as reversing works in place; the favorites added last come
    // first.
    const own = [...call.store.by(favorites, 'user_id', call.me.id)].reverse();
    // Favorites whose home is no longer offered drop out before the paging, so the total doesn’t
    // count them. Their rows stay in the store.
    const told = own.flatMap(({ id, listing_id }): DwelioFavorite[] => {
      const listing = known.get(listing_id);
      return listing ? [{ tenantFavoriteId: id, listing: tell(call, [listing])[0]! }] : [];
    });
    return pageOf(call, told);
  });
  api.get('/dwelio/rentals/:id', open, (call) => {
    const rental = rentalIn(call);
    // The partner’s homes have no listing behind them, so no view is counted for those.
    const listing = call.store.find(listings, rental.ksListing?.id);
    if (listing) countView(call, listing, ListingViewSource.Map);
    return rental;
  });
  api.post('/dwelio/rentals/:id/favorite', renter, (call) => {
    const { listingId, tenantFavoriteId } = rentalIn(call);
    // A home that is already liked gives back the id it has, so asking twice adds no second row.
    return { tenantFavoriteId: tenantFavoriteId ?? call.store.add(favorites, { user_id: call.me.id, listing_id: listingId }).id };
  });
  api.delete('/dwelio/rentals/favorites/:id', renter, (call) => {
    const found = call.store.find(favorites, call.id);
    // The id is that of the favorite, not of the home. One that doesn’t exist and one of another
    // renter get the same answer, which doesn’t tell that the latter exists.
    if (found?.user_id !== call.me.id) throw notFound();
    call.store.remove(favorites, found.id);
  });
  /** About a home of a landlord's own, they hear of it from the partner. */
  api.post('/dwelio/rentals/:id/message', open, (call) => {
    const { ksListing, listingId } = rentalIn(call);
    demandHuman(call, CaptchaAction.SendQuestion);
    const sent = call.body({ firstName: text(250), lastName: text(250), phone, email: email(250), message: text(1000) });
    call.store.add(partnerMessages, { listing_id: listingId, created_at: call.now, ...sent });
    const listing = call.store.find(listings, ksListing?.id);
    // For the partner’s homes it ends here, with the message stored; only a landlord’s home goes
    // on to an inquiry.
    if (!listing) return;
    receiveInquiry(call, listing, {
      what: 'A message',
      source: LeadSource.Dwelio,
      person: { name: `${sent.firstName} ${sent.lastName}`, email: sent.email, phone: sent.phone },
      action: TimelineAction.LeadCreatedFromDwelio,
      message: sent.message,
    });
  });
  /** The partner’s own page, as far as it is played here. */
  api.get('/dev/partner', open, (call) => {
    const messages = [...call.store.all(partnerMessages)].reverse();
    // Whoever doesn’t ask for HTML gets the plain messages, newest first.
    if (!String(call.asked.headers['accept']).includes('text/html')) return messages;
    // Holds the partner’s homes only, so messages about a landlord’s home are headed "Home" and
    // its id.
    const titles = new Map(partnerRentals().map(({ listingId, title }) => [listingId, title]));
    const items = messages.map(({ firstName, lastName, listing_id, message }) => {
      // Visitors wrote these words, so they are escaped before they go into the markup. The store
      // keeps them as they were written.
      const [about, from, text] = [titles.get(listing_id) ?? `Home ${listing_id}`, `${firstName} ${lastName}`, message].map(escapeHtml);
      return `<li><article><h2>${about}</h2><small>${from}</small><div>${text}</div></article></li>`;
    });
    return ownPage(call, {
      title: 'Listing partner',
      content: `<p>Whoever applies for a home of the partner comes here. The address says for which one.</p>
        <h2>Messages</h2>
        ${items.length ? `<ul>${items.join('')}</ul>` : '<small>Nobody has written yet.</small>'}`,
    });
  });

  api.get('/dwelio/pictures/:picture/:size', open, async (call) => {
    const { picture = '', size } = call.asked.params;
    const [, seed, view] = /^(\d{1,2})-([0-3])$/.exec(picture) ?? [];
    // No match leaves the view undefined. View "0" passes, being text and not the number.
    if (!view) throw notFound();
    // "7-0" draws "house 7 3 0 medium", since 1 + 7 % 5 is 3, and "7-2" draws "home 1 7 medium".
    const name = view === '0' ? `house ${seed} ${1 + (Number(seed) % 5)} 0 medium` : `home ${Number(view) - 1} ${seed} medium`;
    // Both sizes have the shape 8 to 5; any size other than "small" gets the large one.
    const [width, height] = size === 'small' ? [480, 300] : [1280, 800];
    Object.assign(call.answerHeaders, { 'content-type': 'image/webp', 'cache-control': 'public, max-age=86400' });
    return draw(name, width, height);
  });
});
