/*
 * Finds the landlord's site that an address names and puts its pages into a common frame. openSite
 * turns the name in the path into an owner, reads the site's row and settings, and either returns
 * a Site or throws a finished page. Handlers pass that Site on to sitePage, which adds logo,
 * colour, navigation and footer to their content. The two helpers at the end write addresses and
 * phone numbers, for the footer and for other pages.
 */
import { type WebsiteSocials } from '@app/features/website/api/website';
import { WebsiteLayout, websiteThemes } from '@app/features/website/api/website-terms';
import { UserRole } from '@app/core/user/user-role';
import { readPhone } from '@app/ui/forms/phone/read-phone';
import type { Call } from '../../core/call';
import { readHost } from '../../core/host';
import { type Markup, html } from '../../core/markup';
import type { PublicPage } from '../../core/public-page';
import { fullName, isResting } from '../../core/user';
import { type Account, users } from '../accounts/users';
import { type WebsiteRow, domainFiles, domainRequests, siteOf, subdomainOf, websiteFiles, websiteLocations } from '../websites/websites';
import { siteSettings, siteUrl } from '../websites/site-address';
import { frame, missing, notice } from './frame';
import { icon } from './icons';

/** A landlord's site, as visitors find it. */
export interface Site {
  readonly owner: Account;
  readonly row: WebsiteRow;
  readonly name: string;
  /**
   * Decides how much of a site there is: three entries in the navigation, or the rentals alone.
   */
  readonly isExtended: boolean;
}

export type SitePage = 'home' | 'rentals' | 'contact';

/**
 * What a page adds to the frame. Without page no entry is marked as current, and without path
 * there is no canonical address, as suits pages for errors.
 */
interface Shown {
  page?: SitePage;
  title: string;
  description?: string | null;
  image?: string | null;
  /** Below the site, where search engines may know it. */
  path?: string;
  content: Markup;
}

/** Whoever has chosen no name is found by the usual one. */
function ownerNamed({ asked, store }: Call, name: string): Account | undefined {
  const { organization } = readHost(asked.host);
  // 'listings42' gives 42. Any other name has no match, and the lookup below then runs with 0.
  const [, id] = /^listings(\d+)$/.exec(name) ?? [];
  const found = [...store.by(users, 'subdomain', name), store.find(users, Number(id ?? 0))];
  // Comparing with subdomainOf matters for the owner found by number: if that landlord goes by
  // another name now, the numbered one no longer leads to the site. It also turns away
  // 'listings042', which reads as 42 too. Role and organization of the host must fit as well.
  return found.find((user) => user?.role === UserRole.Landlord && user.organization === organization && subdomainOf(user) === name);
}

/** The site that the address names, while it is open. */
export function openSite(call: Call): Site {
  const owner = ownerNamed(call, call.asked.params['site'] ?? '');
  // An unknown name and a resting account get the same answer. No row has been read yet, so the
  // page uses a general name and colour.
  if (!owner || isResting(owner.id, call.store)) {
    const content = notice('There is no website here', 'Please check the address. It may have changed.');
    throw missing(frame(call, { name: 'Rentals', color: websiteThemes.green, navigation: [], title: 'Not found', content }));
  }
  const row = siteOf(call, owner.id);
  const { is_inited, layout } = siteSettings(owner);
  // Empty texts count as missing: with an empty title and the company 'Berg Homes', the site is
  // called 'Berg Homes'.
  const site = { owner, row, name: row.title || owner.company || fullName(owner), isExtended: layout === WebsiteLayout.Extended };
  // Comes after the row is read, so that a closed site can still show its own name and colour. The
  // navigation is empty because its pages would be closed too.
  if (!is_inited) {
    const content = notice('This website is closed', `${site.name} shows no homes at the moment. Please look again later.`);
    throw missing(frame(call, { name: site.name, color: websiteThemes[row.theme], navigation: [], title: 'Closed', content }));
  }
  return site;
}

/**
 * The type demands an entry for every network in WebsiteSocials, and the order here is the order
 * of the links in the footer.
 */
const networks: Record<keyof WebsiteSocials, { name: string; icon: string }> = {
  facebook: { name: 'Facebook', icon: 'Logos/facebook-circle-line' },
  twitter: { name: 'Twitter', icon: 'Logos/twitter-x-line' },
  linkedin: { name: 'LinkedIn', icon: 'Logos/linkedin-box-line' },
};

/** Landlords may write an address without its beginning. */
const whole = (address: string): string => (/^https?:\/\//i.test(address) ? address : `https://${address}`);

/**
 * The path is taken out of the rest and joined to the site's own address, so it must begin with a
 * slash.
 */
export function sitePage(call: Call, { owner, row, name, isExtended }: Site, { page, path, ...shown }: Shown): PublicPage {
  const logo = [websiteFiles.one('logo').made(row, call) ?? []].flat()[0];
  // The icon belongs to the account's domain requests, not to the site's row; the first request
  // that has one provides it.
  const favicon = call.store
    .by(domainRequests, 'accountId', row.accountId)
    .flatMap((request) => domainFiles.one('favicon').made(request, call) ?? [])[0];
  const entry = (key: SitePage, label: string, link: string) => ({ label, link, isCurrent: page === key });
  // The footer has room for one office, the first; the contact page lists them all.
  const [office] = call.store.by(websiteLocations, 'website_id', row.id);
  const socials = (Object.keys(networks) as (keyof WebsiteSocials)[]).flatMap((key) => {
    const address = row.socials[key];
    return address
      ? html`<a href="${whole(address)}" rel="noopener" target="_blank" aria-label="${networks[key].name}">${icon(networks[key].icon)}</a>`
      : [];
  });
  return frame(call, {
    ...shown,
    canonical: path === undefined ? undefined : siteUrl(call, subdomainOf(owner)) + path,
    name,
    color: websiteThemes[row.theme],
    favicon: favicon?.file_url,
    logo: logo
      ? html`<img src="${logo.sizes?.['preview']?.url ?? logo.file_url}" alt="" width="34" height="34" />`
      : html`<span class="logo">${icon('Buildings/home-4-fill')}</span>`,
    navigation: isExtended
      ? [entry('home', 'Home', '/'), entry('rentals', 'Rentals', '/rentals'), entry('contact', 'Contact', '/contact')]
      : [entry('rentals', 'Rentals', '/rentals')],
    footer: html`
      ${office && html`<span>${addressLine(office.address)}</span>`}
      ${office?.phone && row.display_locations_phone && phoneLink(office.phone)} ${socials}
    `,
  });
}

/**
 * Leaves out empty parts together with their commas: street '12 Oak St', no city, 'TX' and '78701'
 * give '12 Oak St, TX 78701'. With nothing filled in, the result is an empty text.
 */
export const addressLine = ({
  street_address,
  city,
  state,
  zip,
}: {
  street_address?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
}) => [street_address, city, [state, zip].filter(Boolean).join(' ')].filter(Boolean).join(', ');

/** As people write it: numbers of other countries with their code. */
export function phoneLink(phone: string): Markup {
  // A plus is put before the bare digits, so the number must be stored with its country code.
  const digits = phone.replace(/\D/g, '');
  // Only a text of the form '+1 512 555 0143' is rewritten, to '(512) 555-0143'; others stay as
  // readPhone gives them.
  const text = readPhone(`+${digits}`, 'US').text.replace(/^\+1 (\d{3}) (\d{3}) (\d{4})$/, '($1) $2-$3');
  return html`<a href="tel:+${digits}">${text}</a>`;
}
