/*
 * Draws the pages of a landlord's site and two data routes for its homes. A page handler calls
 * openSite first, which throws the finished error page if the site can't be shown, so the code
 * after it has an open site in hand. Homes come from listedBy for the site's owner, pass through
 * publicListing, and end up as cards or a full page that sitePage wraps in the site's frame. The
 * list of rentals and its later portions share one function, so their page numbers agree. Pages
 * that can't be found are built in full and then thrown through missing.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import { ListingViewSource } from '@app/features/listings/api/listing-statistic';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Markup, cleanMarkup, html } from '../../core/markup';
import { fullName } from '../../core/user';
import { userFiles, users } from '../accounts/users';
import { countView } from '../listings/listing-views';
import { uuidOf } from '../listings/listing-uuid';
import { listings } from '../listings/listings';
import { listingUrl } from '../websites/site-address';
import { websiteContactFiles, websiteContacts, websiteFiles, websiteLocations } from '../websites/websites';
import { field, personFields, submit } from './dialogs';
import { missing, notice } from './frame';
import { icon } from './icons';
import { listingContent } from './listing-content';
import { homePreview, sitePreview } from './preview-pictures';
import { professionalNamed, professionalPage } from './professional-page';
import { type PublicListing, isOpenToAll, listedBy, publicListing } from './public-listing';
import { type Site, addressLine, openSite, phoneLink, sitePage } from './site';

/**
 * The list page and the route for further cards are both cut by this size, so page 2 means the
 * same homes in either.
 */
const PAGE = 12;

/** A card turns through this many of its home's pictures. */
const PICTURES = 6;

/**
 * The picture links are hidden from the tab order and from screen readers because the link around
 * the name leads to the same place. Buttons to turn pictures are only built for more than one
 * photo. Without a rent the card says 'Ask for the rent' and leaves the schedule out, since a
 * period alone would tell nothing.
 */
const card = ({
  uuid,
  name,
  town,
  photos,
  ribbon,
  shortRent,
  schedule,
  bedrooms,
  bathrooms,
  availableShort,
}: PublicListing): Markup => html`
  <article class="rental-card">
    <div class="picture slider">
      ${
        photos.length
          ? html`<div class="slides listing-card-gallery">
              ${photos
                .slice(0, PICTURES)
                .map(
                  ({ large }) =>
                    html`<a href="/rentals/${uuid}" tabindex="-1" aria-hidden="true"
                      ><img src="${large}" alt="" loading="lazy" width="600" height="394"
                    /></a>`,
                )}
            </div>`
          : icon('Buildings/home-4-line')
      }
      ${ribbon && html`<b class="ribbon" style="background: ${ribbon.color}">${ribbon.text}</b>`}
      ${
        photos.length > 1 &&
        html`<button class="slider-back" type="button" aria-label="Previous picture of ${name}">${icon('Arrows/arrow-left-s-line')}</button>
          <button class="slider-next" type="button" aria-label="Next picture of ${name}">${icon('Arrows/arrow-right-s-line')}</button>
          <span class="bullets"></span>`
      }
    </div>
    <a href="/rentals/${uuid}">
      <h2>${name}</h2>
      <strong>${shortRent ?? 'Ask for the rent'}</strong>
      <span class="place">${town}</span>
      <small>${shortRent && schedule}</small>
      <span class="rooms">
        ${bedrooms && html`<span title="Bedrooms">${icon('Map/hotel-bed-line')}${bedrooms}</span>`}
        ${bathrooms && html`<span title="Bathrooms">${icon('Design/drop-line')}${bathrooms}</span>`}
      </span>
      <span class="available">${availableShort}</span>
    </a>
  </article>
`;

/** Of the address, counted from 1. */
const pageIn = ({ query }: Call): number => Math.max(1, Math.floor(Number(query['page'] ?? 1)) || 1);

/**
 * Cuts one page out of the owner's homes, for the list page and for the route that sends more
 * cards. With 30 homes, page 1 holds homes 1 to 12 and page 3 holds the last 6.
 */
function rentals(call: Call, site: Site) {
  const listed = listedBy(call, site.owner.id);
  // The number in the query may be anything: 'abc', '0' and '-3' give 1, and '2.7' gives 2. There
  // is no upper limit, so a page past the end has no cards and no next page.
  const page = pageIn(call);
  // The slice comes before the mapping, so that only the homes of this page are prepared and
  // drawn.
  const cards = listed.slice((page - 1) * PAGE, page * PAGE).map((listing) => card(publicListing(call, listing)));
  // The total counts the homes of all pages. With exactly 24 homes, page 2 ends at 24 and 24 > 24
  // is false, so next is null and no empty third page is offered.
  return { total: listed.length, cards, next: listed.length > page * PAGE ? page + 1 : null };
}

/**
 * Serves the rentals address, and also stands in as the home page of a site that isn't extended.
 * In both cases the path given to sitePage is /rentals, so the two addresses name the same
 * canonical one.
 */
function rentalsPage(call: Call) {
  const site = openSite(call);
  const { total, cards, next } = rentals(call, site);
  // The address for a script, which answers with cards alone. The link beside it leads to the
  // ordinary next page and works without one. When next is null this text is of no use, but then
  // the block that holds it isn't built.
  const more = `${call.origin}/public_rentals/${call.asked.params['site']}?page=${next}`;
  return sitePage(call, site, {
    page: 'rentals',
    title: site.isExtended ? 'Rentals' : site.name,
    description: `Homes for rent by ${site.name}`,
    path: `/rentals${pageIn(call) > 1 ? `?page=${pageIn(call)}` : ''}`,
    content: html`
      <h1>Rentals <small>${total} Total</small></h1>
      ${
        total
          ? html`<div class="rental-cards" id="rentals-content">${cards}</div>
              ${
                next &&
                html`<div class="pagination" id="rentals-pagination" data-url="${more}">
                  <a class="button js-trigger" href="/rentals?page=${next}">Load more</a>
                  <span class="m-loading-bar--small" role="status" hidden>Loading…</span>
                </div>`
              }`
          : html`<p class="empty">No homes are free at the moment. Please look again later.</p>`
      }
    `,
  });
}

/**
 * Looks the home up among those listed by this site's owner, so the uuid of another landlord's
 * home isn't found here even if that home is on the market elsewhere.
 */
function listingPage(call: Call) {
  const site = openSite(call);
  const listing = listedBy(call, site.owner.id).find((each) => uuidOf(each) === call.asked.params['uuid']);
  if (!listing) {
    const content = notice(
      'This home isn’t on the market any more',
      'Somebody may have rented it.',
      html`<a class="button primary" href="/rentals">See all rentals</a>`,
    );
    // No path is passed, so the page gets no canonical address. It keeps the site's navigation,
    // with Rentals marked as current.
    throw missing(sitePage(call, site, { page: 'rentals', title: 'Not found', content }));
  }
  // Stands after the check, so a request for a home that is gone counts no view.
  countView(call, listing, ListingViewSource.Website);
  const home = publicListing(call, listing);
  // The preview picture is only asked for when there are photos to make it from. A home without a
  // description is described by its address.
  return sitePage(call, site, {
    page: 'rentals',
    title: home.name,
    description: home.description ?? home.address,
    image: home.photos.length ? homePreview(call, listing) : null,
    path: `/rentals/${home.uuid}`,
    content: listingContent(call, home, listingUrl(call, site.owner, listing), html`<a href="/rentals">Rentals</a>`),
  });
}

/** Colleagues whom the landlord shows, and people entered by hand: a name and a picture, and a phone where that is allowed. */
function teamOf(call: Call, { row }: Site): Markup[] {
  if (!row.display_team_members) return [];
  // 'Anna Maria Berg' becomes 'AMB' and is cut to 'AM'; a single word gives one letter.
  const initials = (name: string) =>
    name
      .split(' ')
      .map(([first]) => first)
      .join('')
      .slice(0, 2)
      .toUpperCase();
  // Takes the first picture of the list, in its preview size if there is one and else the file
  // itself. An empty list leads to the initials.
  const person = (name: string, [avatar]: readonly Frozen<StoredFile>[], phone?: string | null) => html`
    <li>
      ${avatar ? html`<img src="${avatar.sizes?.['preview']?.url ?? avatar.file_url}" alt="" width="72" height="72" loading="lazy" />` : html`<span class="initials" aria-hidden="true">${initials(name)}</span>`}
      <b>${name}</b>${phone && phoneLink(phone)}
    </li>
  `;
  // Keeps the order of the stored ids. An id whose user no longer exists turns into an empty list
  // and drops out, and the filter leaves out users who belong to another account than the site.
  const colleagues = row.team_member_ids
    .flatMap((id) => call.store.find(users, id) ?? [])
    .filter((user) => user.accountId === row.accountId);
  // Colleagues come first and are passed without a phone, so the setting for phones concerns only
  // the contacts entered by hand.
  return [
    ...colleagues.map((user) => person(fullName(user), userFiles.many('avatar').made(user, call))),
    ...call.store.by(websiteContacts, 'website_id', row.id).map((contact) => {
      const phone = row.display_contacts_phone ? contact.phone : null;
      return person(`${contact.first_name} ${contact.last_name}`, websiteContactFiles.many('avatar').made(contact, call), phone);
    }),
  ];
}

/**
 * Chooses between three pages for the bare address: that of a professional, the plain list of
 * rentals, or the full home page of an extended site.
 */
function homePage(call: Call) {
  // Must come before openSite, which throws when no landlord has the name and would so hide the
  // professional's page. If both have the same name, the professional's page is shown.
  const pro = professionalNamed(call, call.asked.params['site']);
  if (pro) return professionalPage(call, pro);
  const site = openSite(call);
  // The list page opens the site again from the call, so nothing needs to be handed over.
  if (!site.isExtended) return rentalsPage(call);
  const { row, name } = site;
  // Wrapping and flattening lets one expression take a single file, a list or nothing, and leaves
  // the first file or undefined.
  const cover = [websiteFiles.one('cover').made(row, call) ?? []].flat()[0];
  const gallery = websiteFiles.many('gallery').made(row, call);
  // A foretaste of nine homes at most, in the order of listedBy; the button in the welcome section
  // leads to the rest.
  const collection = listedBy(call, site.owner.id)
    .slice(0, 9)
    .map((listing) => card(publicListing(call, listing)));
  const team = teamOf(call, site);
  // One piece of markup used by both sliders, so it must not hold an id or anything else that
  // belongs to one of them.
  const arrows = html`
    <button class="slider-back" type="button" aria-label="Back">${icon('Arrows/arrow-left-s-line')}</button>
    <button class="slider-next" type="button" aria-label="Next">${icon('Arrows/arrow-right-s-line')}</button>
  `;
  // The sections for description, homes, pictures and team are each built only when their data is
  // there, so a new site shows little more than its name and a button. The description is passed
  // through cleanMarkup because it goes into the page as markup, unlike the name.
  return sitePage(call, site, {
    page: 'home',
    title: name,
    description: row.description,
    image: cover && sitePreview(call),
    path: '/',
    content: html`
      <section class="welcome" id="welcome">
        ${cover && html`<img src="${cover.file_url}" alt="" width="1200" height="480" />`}
        <div>
          <h1>${name}</h1>
          <a class="button primary" href="/rentals">See all rentals</a>
        </div>
      </section>
      ${
        row.description &&
        html`<section class="about show-more-container" id="about">
          <div class="full-text" data-html-links>${cleanMarkup(row.description)}</div>
          <button class="link show-more-button" type="button" data-original-text="Show more" data-swap-text="Show less">Show more</button>
        </section>`
      }
      ${
        collection.length > 0 &&
        html`<section class="listings-collection slider" id="homes" aria-label="Homes for rent">
          <h2>Homes for rent</h2>
          <div class="slides" id="listings-collection" data-collection-length="${collection.length}" tabindex="0">${collection}</div>
          ${arrows}<span class="bullets"></span>
        </section>`
      }
      ${
        gallery.length > 0 &&
        html`<section class="home-gallery slider" id="gallery" aria-label="Pictures">
          <h2>Gallery</h2>
          <div class="slides" id="home-gallery" data-gallery-length="${gallery.length}" tabindex="0">
            ${gallery.map(
              ({ file_url, name: photo, sizes }) =>
                html`<a
                  class="photo"
                  href="${file_url}"
                  data-src="${file_url}"
                  data-width="${sizes?.['original']?.width ?? 1200}"
                  data-height="${sizes?.['original']?.height ?? 800}"
                  ><img src="${sizes?.['gallery']?.url ?? file_url}" alt="${photo}" loading="lazy" width="600" height="400"
                /></a>`,
            )}
          </div>
          ${arrows}<span class="bullets"></span>
        </section>`
      }
      ${
        team.length > 0 &&
        html`<section class="team" id="team">
          <h2>Our team</h2>
          <ul>
            ${team}
          </ul>
        </section>`
      }
    `,
  });
}

/**
 * Shows the form and the offices of an extended site. The hidden website_id is what the route for
 * messages finds the site by, and the limit of 1000 for the message is the same there.
 */
function contactPage(call: Call) {
  const site = openSite(call);
  // The navigation of other sites has no entry for this page, so somebody who types the address
  // gets the usual page for a wrong one.
  if (!site.isExtended) throw missing(nowhere(call, site));
  const { row } = site;
  const offices = call.store.by(websiteLocations, 'website_id', row.id);
  // An office without a name is called by its place in the list, so the second one becomes 'Office
  // 2'. Its two phone numbers are optional and hang on the site's setting for the phones of
  // locations.
  return sitePage(call, site, {
    page: 'contact',
    title: 'Contact',
    description: `Write to ${site.name}`,
    path: '/contact',
    content: html`
      <h1>Contact us</h1>
      <noscript><p>To write to us, please switch on scripts in your browser, or call us.</p></noscript>
      <div class="contact">
        <form name="contactForm" novalidate>
          <input name="website_id" type="hidden" value="${row.id}" />
          ${personFields} ${field('message', { label: 'Message', isLong: true, max: 1000 })} ${submit('Send the message')}
        </form>
        ${
          offices.length > 0 &&
          html`<ul class="offices">
            ${offices.map(
              ({ name, address, phone, phone_2 }, index) => html`
                <li>
                  <h2>${name ?? `Office ${index + 1}`}</h2>
                  <address>${addressLine(address)}</address>
                  ${row.display_locations_phone && [phone, phone_2].flatMap((number) => (number ? phoneLink(number) : []))}
                </li>
              `,
            )}
          </ul>`
        }
      </div>
    `,
  });
}

/**
 * Only builds the page; callers have to wrap it in missing and throw it. With neither page nor
 * path given, no entry of the navigation is current and there is no canonical address.
 */
const nowhere = (call: Call, site: Site) =>
  sitePage(call, site, {
    title: 'Not found',
    content: notice('There is no such page', 'It may have moved.', html`<a class="button primary" href="/rentals">See all rentals</a>`),
  });

/** Of landlords' sites. Each is an address of its own there, below the one here. */
export const sitePages = routes((api) => {
  const SITE = '/pages/sites/:site';
  const open = { open: true };
  api.get(SITE, open, homePage);
  api.get(`${SITE}/rentals`, open, rentalsPage);
  api.get(`${SITE}/rentals/:uuid`, open, listingPage);
  api.get(`${SITE}/contact`, open, contactPage);
  // Opens the site before it complains about the path, so an unknown or closed site answers with
  // its own message here too.
  api.get(`${SITE}/*`, open, (call) => {
    throw missing(nowhere(call, openSite(call)));
  });

  /** What follows on the page of all homes. */
  api.get('/public_rentals/:site', open, (call) => {
    // Reads the same page number from the query as the list page does, and openSite guards it
    // likewise.
    const { cards, next } = rentals(call, openSite(call));
    // Stays null after the last page, which tells the reader of this answer to stop. Otherwise it
    // has the form of the address that the list page put into data-url.
    const further = next && `${call.origin}/public_rentals/${call.asked.params['site']}?page=${next}`;
    // The cards are unpacked to plain text and joined, because this answer is data that carries
    // ready markup, not a page.
    return { html: cards.map(({ text }) => text).join(''), next_page_url: further };
  });
  api.get('/rentals/search/:id', open, (call) => {
    const listing = call.store.find(listings, call.id);
    // The result of the search goes in unchecked, so an id that finds nothing is left to
    // isOpenToAll as well. Only a home that passes is handed to publicListing. The error is a
    // plain one, since no page is drawn here.
    if (!isOpenToAll(listing, call.store)) throw notFound('This home isn’t on the market any more.');
    return publicListing(call, listing);
  });
});
