/*
 * Draws the pages of the www address: the search for rentals, a single rental, the profile of a
 * renter who is looking, and a few texts. The search and the rental page read from the rentals
 * search, which also holds homes without a listing in this store. A home that has one is shown by
 * ownPage with its full details, others from the fields of the search alone. Handlers pass their
 * content to wwwPage, or throw missingPage when there is nothing to show.
 */
import { type DwelioListing } from '@app/features/listings/search/api/rental';
import { BathroomLabels, BedroomLabels, UnitTypeLabels } from '@app/features/properties/api/unit-labels';
import { type Call } from '../../core/call';
import { routes } from '../../core/feature';
import { cleanMarkup, html } from '../../core/markup';
import { userTable } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { publicWishOf } from '../on-boarding/search-preferences';
import { renterProfiles } from '../renter-profiles/renter-profiles';
import { type ListingRow, listings } from '../listings/listings';
import { publicUrlOf, siteUrl } from '../websites/site-address';
import { findRental, searchRentals } from '../rentals/rental-routes';
import { dialog, field, submit } from './dialogs';
import { icon } from './icons';
import { fact, gallery, listingContent, moreText } from './listing-content';
import { homePreview } from './preview-pictures';
import { profileReport } from './profile-report';
import { dayText, publicListing } from './public-listing';
import { phoneLink } from './site';
import { missingPage, reading, wwwPage } from './www';

/**
 * Null means not known and stays null, while 0 is a real amount and becomes '$0'. Cents are
 * rounded away, so 1850.4 in USD reads '$1,850'.
 */
const money = (amount: number | null, currency: string): string | null =>
  amount === null ? null : new Intl.NumberFormat('en-US', { style: 'currency', currency, maximumFractionDigits: 0 }).format(amount);

/**
 * A least price of 0 counts as not given, and the highest one is used instead.
 */
const priceOf = ({ minPrice, maxPrice, currencyCode }: DwelioListing): string | null => money(minPrice || maxPrice, currencyCode);

/** Without a script. With one, the search has pages of its own. */
const PAGE = 60;

/** The map and its list are drawn by a script. Without one, all homes are in a plain list. */
function searchPage(call: Call) {
  // All matches are needed here, since the number of pages and the limit for the page number
  // follow from them.
  const found = searchRentals(call);
  const count = Math.ceil(found.length / PAGE);
  // Keeps the number between 1 and the last page: with 130 homes there are 3 pages, and ?page=9
  // shows the third, homes 121 to 130. Without any homes count is 0, and the inner limit of 1
  // keeps page at 1.
  const page = Math.min(Math.max(1, Math.floor(Number(call.query['page'])) || 1), Math.max(1, count));
  const homes = found.slice((page - 1) * PAGE, page * PAGE);
  const pages = Array.from({ length: count }, (_, index) => index + 1);
  // The canonical address uses the corrected number, and page 1 goes without one, so different
  // spellings of a page lead to one address.
  return wwwPage(call, {
    canonical: `${siteUrl(call, 'www')}/rentals${page > 1 ? `?page=${page}` : ''}`,
    title: 'Find a rental',
    description: 'Homes for rent on a map, with what they cost.',
    isWhole: true,
    isSearch: true,
    content: html`
      <h1 class="visually-hidden">Find a rental</h1>
      <div class="search-tools" data-media-mobile>
        <button class="button" id="rental-search-filters-button" type="button">${icon('Media/equalizer-line')} Filters</button>
      </div>
      <div id="listing-search"><p class="waiting" role="status">Loading the map…</p></div>
      <noscript>
        <style>
          #listing-search {
            display: none;
          }
        </style>
        <ul class="plain-list">
          ${homes.map(
            (home) =>
              html`<li><a href="/rentals/${home.listingId}">${home.title}, ${home.address1}, ${home.city}</a> <b>${priceOf(home)}</b></li>`,
          )}
        </ul>
        <nav class="page-numbers" aria-label="Pages">
          ${pages.map((each) => html`<a href="/rentals?page=${each}" ${each === page && html` aria-current="page"`}>${each}</a> `)}
        </nav>
      </noscript>
    `,
  });
}

/**
 * Built once and shared by the pages of homes, which works because nothing in it depends on the
 * call. The form therefore doesn't say which home is meant; the page around it carries the id in
 * data-rental.
 */
const partnerDialog = dialog({
  id: 'message-modal',
  title: 'Send a message',
  form: 'partnerForm',
  content: html`
    ${field('firstName', { label: 'First name', autocomplete: 'given-name', max: 250 })}
    ${field('lastName', { label: 'Last name', autocomplete: 'family-name', max: 250 })}
    ${field('email', { label: 'Email', type: 'email', autocomplete: 'email', max: 250 })}
    ${field('phone', { label: 'Phone number', type: 'tel', autocomplete: 'tel', max: 32 })}
    ${field('message', { label: 'Message', isLong: true, max: 1000 })}
  `,
  footer: submit('Send the message'),
});

/** With all that its landlord's site tells. That one is where search engines should lead, while it is open. */
function ownPage(call: Call, listing: ListingRow) {
  const home = publicListing(call, listing);
  // Without a public address of the landlord's site, the home's address here takes its place:
  // '/pages/www/rentals/7' is shortened to '/rentals/7', as visitors know it.
  const address = publicUrlOf(call, listing) ?? `${siteUrl(call, 'www')}${call.asked.path.replace('/pages/www', '')}`;
  return wwwPage(call, {
    title: home.name,
    description: home.description ?? home.address,
    image: home.photos.length ? homePreview(call, listing) : null,
    canonical: address,
    isSearch: true,
    content: listingContent(call, home, address, html`<a href="/rentals">Rentals</a>`),
  });
}

/**
 * Looks in the search first, even for a listing of this store, so the id in the address is that of
 * the search and not of the listing.
 */
function rentalPage(call: Call) {
  const home = findRental(call, call.id);
  if (!home) throw missingPage(call, 'This home isn’t on the market any more', 'Somebody may have rented it.');
  // A home from elsewhere has no ksListing and finds nothing here. If a listing is found, its own
  // row tells more than the search does, so the rest is skipped.
  const own = call.store.find(listings, home.ksListing?.id);
  if (own) return ownPage(call, own);
  const { title, address1, city, state, zip, mediaItems, description, contactName, contactPhone, applicationUrl } = home;
  // Keeps photos and drops other media. Width and height are fixed at 1280 by 800 and say nothing
  // about the real size of a picture.
  const photos = mediaItems.flatMap(({ type, url, mediumUrl, smallUrl }) =>
    type === 'photo' ? { url, large: mediumUrl, small: smallUrl, width: 1280, height: 800 } : [],
  );
  const address = `${address1}, ${city}, ${state} ${zip}`;
  // Several fields tell unknown from none. Bedrooms of 0 read 'Studio', and pets are left out when
  // null but read 'None' when false. The date is cut to its first ten characters, so
  // '2025-03-01T00:00:00Z' is shown as that day in any time zone. The link to apply appears only
  // for an address that begins with http or https; one with another scheme, or none, is dropped.
  return wwwPage(call, {
    title,
    description: description ?? address,
    image: photos[0]?.large,
    canonical: `${siteUrl(call, 'www')}/rentals/${home.listingId}`,
    isSearch: true,
    content: html`
      <nav class="trail" aria-label="Trail"><a href="/rentals">Rentals</a><span aria-current="page">${title}</span></nav>
      <div class="listing" data-rental="${home.listingId}">
        <div class="pictures">${photos.length > 0 && gallery({ photos, name: title })}</div>
        <header>
          <h1>${title}</h1>
          <p class="place">${address}</p>
        </header>
        <aside>
          <section class="rent-box">
            <p class="rent"><strong>${priceOf(home) ?? 'Ask for the rent'}</strong><span>Monthly</span></p>
            <dl>
              ${fact('Available', home.availableDateUtc && dayText(home.availableDateUtc.slice(0, 10)))}
              ${fact('Deposit', money(home.deposit, home.currencyCode))}
            </dl>
            <div class="actions">
              <button class="button primary" type="button" data-modal="message-modal">Send a message</button>
            </div>
            <div class="listing-contacts">
              <span><b>${contactName}</b>${contactPhone && phoneLink(contactPhone)}</span>
              ${
                /^https?:\/\//i.test(applicationUrl ?? '') &&
                html`<a class="link" href="${applicationUrl}" rel="noopener" target="_blank">Apply</a>`
              }
            </div>
          </section>
          <div class="map" id="map" data-lon="${home.coordinates.longitude}" data-lat="${home.coordinates.latitude}"></div>
        </aside>
        <article>
          <dl class="facts">
            ${fact('Bedrooms', home.minBedrooms === 0 ? 'Studio' : home.minBedrooms?.toString())}
            ${fact('Bathrooms', home.minBathrooms?.toString())} ${fact('Area', home.squareFeet && `${home.squareFeet} sq.ft`)}
            ${home.allowPets !== null && fact('Pets', home.allowPets ? 'Allowed' : 'None')}
          </dl>
          ${description && moreText(cleanMarkup(description))}
        </article>
      </div>
      ${partnerDialog}
    `,
  });
}

/**
 * A key of 0 counts as no choice, like null, so it sets no limit in the ranges below.
 */
const labelOf = (labels: Record<number, string>, key: number | null | undefined) => (key ? labels[key] : null);

/** Renters who look for a home show themselves to landlords, for as long as they like. */
function renterPage(call: Call) {
  const { store } = call;
  // Two steps, from the profile in the address to its user. An unknown profile leaves renter
  // undefined, and the check below catches it together with a wish that isn't public.
  const renter = store.find(userTable, store.find(renterProfiles, call.id)?.userId);
  const wish = publicWishOf(call, renter?.id);
  if (!renter || !wish) throw missingPage(call, 'This profile isn’t public', 'Its renter may have found a home.');
  // Sizes 500 and 900 give 'From 500 up to 900', 500 alone 'From 500', and twice 500 just '500'.
  // Two missing limits are equal as well, so the first test also asks for a value; they end as
  // 'Any'.
  const range = (least?: number | string | null, most?: number | string | null) =>
    least && least === most ? String(least) : [least && `From ${least}`, most && `up to ${most}`].filter(Boolean).join(' ') || 'Any';
  // Shows the first name alone. The least rent is turned from 0 into null before it is formatted,
  // as '$0' would otherwise appear as a limit. The button takes the profile's id along to the
  // login, so that it isn't lost on the way.
  return wwwPage(call, {
    title: renter.firstName,
    description: `${renter.firstName} is looking for a home`,
    content: html`
      <section class="profile">
        <span class="initials" aria-hidden="true">${renter.firstName.slice(0, 1)}</span>
        <h1>${renter.firstName}</h1>
        <p>is looking for a home${wish.city && ` in ${[wish.city, wish.state].filter(Boolean).join(', ')}`}</p>
        <dl class="facts">
          ${fact('Kind of home', wish.rentals?.length ? wish.rentals.map((type) => UnitTypeLabels[type]).join(', ') : 'Any')}
          ${fact('Bedrooms', range(labelOf(BedroomLabels, wish.min_bedrooms), labelOf(BedroomLabels, wish.max_bedrooms)))}
          ${fact('Bathrooms', range(labelOf(BathroomLabels, wish.min_bathrooms), labelOf(BathroomLabels, wish.max_bathrooms)))}
          ${fact('Rent', range(money(wish.min_price || null, 'USD'), money(wish.max_price ?? null, 'USD')))}
          ${fact('Area in sq.ft', range(wish.min_size, wish.max_size))} ${fact('Pets', wish.pets_allowed ? 'Yes' : 'No')}
        </dl>
        <a class="button primary" href="${pageLink(call, '/login', { profile_id: String(call.id) })}">Get in touch as a landlord</a>
        <button class="link quiet" type="button" data-modal="profile-report-modal">${icon('Business/flag-line')} Report</button>
      </section>
      ${profileReport('renter', call.id)}
    `,
  });
}

export const wwwPages = routes((api) => {
  const open = { open: true };
  // The bare address and /rentals both show the search, and its canonical address is the one with
  // /rentals.
  api.get('/pages/www', open, searchPage);
  api.get('/pages/www/rentals', open, searchPage);
  api.get('/pages/www/rentals/:id', open, rentalPage);
  api.get('/pages/www/renters/:id', open, renterPage);
  for (const [path, title] of [
    ['/webinars', 'Webinars & Training'],
    ['/blog/*', 'Case Studies'],
  ] as const) {
    // Made once while the routes are set up, since the text is the same for every visitor. Each
    // turn of the loop has its own title and content, which its handler keeps.
    const content = reading(
      html`<h1>${title}</h1>
        <p>These pages belong to the public site, which is a system of its own.</p>`,
    );
    api.get(`/pages/www${path}`, open, (call) => wwwPage(call, { title, content }));
  }
  api.get('/pages/www/*', open, (call) => {
    throw missingPage(call, 'There is no such page', 'It may have moved.');
  });
});
