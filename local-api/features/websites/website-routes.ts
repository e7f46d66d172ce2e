/*
 * Serves a landlord's website settings, its contact persons and its locations. What can be edited
 * lies in two places: title, theme and the like on the website row, but layout, the open flag and
 * the subdomain on the account. The handlers therefore write to either one and answer with the
 * website document, which joins them. Contacts and locations hang on the same row, which is
 * created when first needed.
 */
import { UserRole } from '@app/core/user/user-role';
import type { UserSettings } from '@app/core/user/user';
import {
  CONTACTS_MAX,
  DESCRIPTION_MAX,
  TITLE_MAX,
  WebsiteLayout,
  type WebsiteTheme,
  websiteThemes,
} from '@app/features/website/api/website-terms';
import { isProfileOn } from '@app/ui/forms/validation/validators/text-rules';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { type Resource, routes } from '../../core/feature';
import { allOptional, choice, idOf, list, maybe, nullable, record, richText, text, yesNo } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import type { Row } from '../../core/store';
import { demandFreeSubdomain } from '../accounts/subdomains';
import { tellTeam, users } from '../accounts/users';
import { judged, phone } from '../contacts/contact-fields';
import { fileSent, filesSent } from '../files/row-files';
import { takeOff } from '../listings/listing-routes';
import { listings, mayUnlist } from '../listings/listings';
import { siteSettings } from './site-address';
import { siteOf, websiteContactFiles, websiteContacts, websiteFiles, websiteLocations, websites } from './websites';

/**
 * All domains go to the check, but the message names only the first, so put the best known one in
 * front.
 */
const profileOn = (...domains: string[]) => nullable(judged(255, `Must be a profile on ${domains[0]}.`, isProfileOn(...domains)));

const siteFields = {
  ...allOptional({
    layout: choice(Object.values(WebsiteLayout)),
    theme: choice(Object.keys(websiteThemes) as WebsiteTheme[]),
    title: nullable(text(TITLE_MAX)),
    description: nullable(richText(DESCRIPTION_MAX)),
    socials: record({
      facebook: profileOn('facebook.com', 'fb.com'),
      twitter: profileOn('twitter.com', 'x.com'),
      linkedin: profileOn('linkedin.com'),
    }),
    display_team_members: yesNo,
    display_contacts_phone: yesNo,
    display_locations_phone: yesNo,
    team_member_ids: list(idOf('user')),
  }),
  logo: fileSent,
  cover: fileSent,
  gallery: filesSent,
};

const name = text(100, 2);
const contactFields = { first_name: name, last_name: name, phone: maybe(phone), avatar: fileSent };

const line = text(255);
const locationFields = {
  name: maybe(name),
  address: record({
    street_address: line,
    city: line,
    state: line,
    zip: text(20),
    country: line,
    county: maybe(line),
  }),
  phone: maybe(phone),
  phone_2: maybe(phone),
};

/** Open pages learn at once whether homes can be listed. */
function keepSettings(call: Call, changes: UserSettings['website']): void {
  const { id, settings } = call.store.find(users, call.me.accountId)!;
  // Both spreads are needed, as the new object takes the place of the whole settings. With {
  // is_inited: true, was_active: true } and a change of { is_inited: false }, was_active stays
  // true, and so do settings outside the website.
  call.store.change(users, id, { settings: { ...settings, website: { ...siteSettings({ settings }), ...changes } } });
  tellTeam(call, call.me.accountId);
}

function change(call: Call) {
  const { id } = call.row(websites);
  // Layout and files are taken out so that the rest holds only fields of the website row. Layout
  // goes to the account, and only if one was sent.
  const { layout, logo, cover, gallery, ...sent } = sentAttributes(call, websites, siteFields);
  if (layout) keepSettings(call, { layout });
  websiteFiles.keep(call, id, { logo, cover, gallery });
  return itemDocument(call, websites, call.store.change(websites, id, sent));
}

/** Nobody finds the homes any more, so they are no longer on the market. */
function close(call: Call) {
  const site = call.row(websites);
  // Homes that may not be unlisted are passed over. Opening the site again only sets flags, so
  // homes taken off here have to be listed anew.
  for (const listing of call.store.by(listings, 'accountId', site.accountId)) if (mayUnlist(listing)) takeOff(call, listing);
  keepSettings(call, { is_inited: false });
  return itemDocument(call, websites, site);
}

function rename(call: Call) {
  const site = call.row(websites);
  const { subdomain } = call.body({ subdomain: text(63) });
  // Comes before the write, so that a refused name leaves the account as it was. The body itself
  // only limits the length.
  demandFreeSubdomain(call, subdomain);
  call.store.change(users, site.accountId, { subdomain });
  tellTeam(call, call.me.accountId);
  return itemDocument(call, websites, site);
}

/** To the site of whoever adds it. */
function placeIn<R extends Row & { website_id: number }>(call: Call, resource: Resource<R>): Pick<R, 'website_id'> & { accountId: number } {
  const { id, accountId } = siteOf(call, call.me.accountId);
  // Counts per resource, so contacts and locations each have the full allowance. With a limit of
  // ten, the tenth is added while nine exist and the eleventh is refused.
  if (call.store.by<Row & { website_id: number }, 'website_id'>(resource, 'website_id', id).length >= CONTACTS_MAX) {
    throw invalid({}, `There can be ${CONTACTS_MAX} at most. Delete one to add another.`);
  }
  return { website_id: id, accountId };
}

export const websiteRoutes = routes((api) => {
  const access = { section: 'website_settings', roles: [UserRole.Landlord, UserRole.LandlordAdmin] };
  const SITE = '/listing_website';
  api.get(SITE, access, (call) => {
    // Called only for its effect: it adds the row if there is none, so a landlord's first look
    // does not find an empty list.
    siteOf(call, call.me.accountId);
    return listDocument(call, websites);
  });
  api.patch(`${SITE}/:id`, access, change);
  api.put(`${SITE}/:id/activate`, access, (call) => {
    // Closing resets is_inited alone, so was_active goes on telling that the site has been open
    // before.
    keepSettings(call, { is_inited: true, was_active: true });
    return itemDocument(call, websites, call.row(websites));
  });
  api.put(`${SITE}/:id/deactivate`, access, close);
  api.put(`${SITE}/:id/subdomain`, access, rename);

  api.resource(
    `${SITE}/contacts`,
    websiteContacts,
    {
      fields: contactFields,
      create: ({ avatar, ...sent }, call) => {
        // The order of the spreads matters: a phone that was sent replaces the null, and the site
        // and account come last so that nothing sent can replace them. At the limit placeIn throws
        // before a row is added.
        const added = call.store.add(websiteContacts, { phone: null, ...sent, ...placeIn(call, websiteContacts) });
        websiteContactFiles.keep(call, added.id, { avatar });
        return added;
      },
      change: ({ id }, { avatar, ...sent }, call) => {
        websiteContactFiles.keep(call, id, { avatar });
        return call.store.change(websiteContacts, id, sent);
      },
      remove: true,
    },
    access,
  );
  api.resource(
    `${SITE}/locations`,
    websiteLocations,
    {
      fields: locationFields,
      // Same order as for contacts: nulls for what was left out, then what was sent, then the
      // place.
      create: (sent, call) =>
        call.store.add(websiteLocations, { name: null, phone: null, phone_2: null, ...sent, ...placeIn(call, websiteLocations) }),
      change: ({ id }, sent, call) => call.store.change(websiteLocations, id, sent),
      remove: true,
    },
    access,
  );
});
