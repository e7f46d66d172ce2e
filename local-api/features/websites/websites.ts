/*
 * Defines the rows of websites, contacts, locations and domain requests, who may see them and how
 * they are shown. A website row holds only part of its document: the open flag, layout and
 * subdomain are worked out from the owner's account. Contacts and locations are found by their
 * site but shown by their account, so both ids must agree. The users get the domain of their
 * active request as an extra attribute, and siteOf adds a missing website row from the empty one.
 */
import { DomainPermission } from '@app/back-office/shell/api/staff-permissions';
import type { DomainRequestRecord } from '@app/features/website/api/domain-request';
import { DomainStatusHelper } from '@app/features/website/api/domain-request';
import type { WebsiteContactRecord, WebsiteLocationRecord, WebsiteRecord } from '@app/features/website/api/website';
import { WebsiteLayout } from '@app/features/website/api/website-terms';
import type { Call } from '../../core/call';
import { type RowOf, extend, resource } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { userTable } from '../../core/user';
import { usualSubdomain } from '../accounts/subdomains';
import { type Account, users } from '../accounts/users';
import { rowFiles } from '../files/row-files';
import { looksAfter } from '../staff-users/looks-after';
import { siteSettings } from './site-address';

/** Whether it is open, which pages it has and how it is called, the account itself knows. */
type Held = Omit<WebsiteRecord['attributes'], 'is_active' | 'layout' | 'subdomain'>;

export interface WebsiteRow extends Row, Readonly<Held> {
  accountId: number;
  team_member_ids: readonly number[];
}

export interface WebsiteContactRow extends RowOf<WebsiteContactRecord> {
  accountId: number;
  /**
   * The site finds its contacts by this id. It is hidden from the attributes, since the relation
   * already tells it.
   */
  website_id: number;
}

export interface WebsiteLocationRow extends RowOf<WebsiteLocationRecord> {
  accountId: number;
  website_id: number;
}

export interface DomainRequestRow extends RowOf<DomainRequestRecord> {
  accountId: number;
}

/**
 * These names repeat the types of the resources below, and the seeds build the place of a picture
 * from the type, so the two have to stay alike.
 */
export const websiteFiles = rowFiles('listing_website');
export const websiteContactFiles = rowFiles('listing_website_contact');
export const domainFiles = rowFiles('domain_request');

/**
 * Compares accounts, not persons, so everyone who works for the same account passes. Which roles
 * may come this far is settled by the routes.
 */
const isOwn = ({ accountId }: Row & { accountId: number }, { me }: Call): boolean => accountId === me.accountId;

/**
 * Only null or undefined falls back to the usual name, which is made from the account id.
 */
export const subdomainOf = ({ accountId, subdomain }: Account): string => subdomain ?? usualSubdomain(accountId);

/**
 * The account has to exist: those who use the result take it apart at once, and undefined would
 * throw there.
 */
const ownerOf = ({ accountId }: { accountId: number }, store: Pick<Rows, 'find'>): Account => store.find(userTable, accountId)! as Account;

export const websites = resource<WebsiteRow, WebsiteRecord>({
  type: 'listing_website',
  section: 'website_settings',
  visible: isOwn,
  hidden: { team_member_ids: true },
  attributes: {
    // A site that was never opened has no flag at all, and the double negation turns that into
    // false.
    is_active: (site, { store }) => !!siteSettings(ownerOf(site, store)).is_inited,
    // The account has no layout until the landlord picks one; until then the site shows Basic.
    layout: (site, { store }) => (siteSettings(ownerOf(site, store)).layout as WebsiteLayout | undefined) ?? WebsiteLayout.Basic,
    subdomain: (site, { store }) => subdomainOf(ownerOf(site, store)),
  },
  relations: {
    logo: { ...websiteFiles.one('logo'), of: 'file' },
    cover: { ...websiteFiles.one('cover'), of: 'file' },
    gallery: websiteFiles.many('gallery'),
    team_members: { of: 'user', many: 'team_member_ids' },
    contacts: { of: 'listing_website_contact', by: 'website_id' },
    locations: { of: 'listing_website_location', by: 'website_id' },
  },
});

export const websiteContacts = resource<WebsiteContactRow, WebsiteContactRecord>({
  type: 'listing_website_contact',
  section: 'website_settings',
  visible: isOwn,
  hidden: { website_id: true },
  relations: { avatar: { ...websiteContactFiles.one('avatar'), of: 'file' } },
});

export const websiteLocations = resource<WebsiteLocationRow, WebsiteLocationRecord>({
  type: 'listing_website_location',
  section: 'website_settings',
  visible: isOwn,
  hidden: { website_id: true },
});

export const domainRequests = resource<DomainRequestRow, DomainRequestRecord>({
  type: 'domain_request',
  section: 'website_settings',
  // One's own request is visible whatever the role. Anyone else needs the permission to view and
  // must also look after the owner, who is looked up only once the permission is there.
  visible: (request, call) =>
    isOwn(request, call) || (DomainPermission.view(call.me.role) && looksAfter(call, ownerOf(request, call.store))),
  relations: { favicon: { ...domainFiles.one('favicon'), of: 'file' }, user: { of: 'user', one: 'accountId' } },
  filters: { status: oneOf(({ status }) => status) },
  sorts: { id: ({ id }) => id },
});

/** Once the staff have connected it. */
export const domainOfAccount = extend(users, {
  attributes: {
    // Adding allows one request per account, so the first active one is enough. Without an active
    // request the attribute is undefined.
    domain: ({ accountId }, { store }) =>
      store.by(domainRequests, 'accountId', accountId).find(({ status }) => DomainStatusHelper.isActive(status))?.domain,
  },
});

/**
 * Spreading this copies the top level only, so new rows start with the same socials object and the
 * same list of members. Replace those as a whole and do not change them in place. The type leaves
 * out accountId, so whoever adds a row has to name the owner.
 */
export const emptySite: Omit<WebsiteRow, 'id' | 'accountId'> = {
  theme: 'green',
  title: null,
  description: null,
  socials: { facebook: null, twitter: null, linkedin: null },
  display_team_members: false,
  display_contacts_phone: true,
  display_locations_phone: true,
  team_member_ids: [],
};

/** Every landlord has one, from the first look at it. */
export const siteOf = ({ store }: Pick<Call, 'store'>, accountId: number): WebsiteRow =>
  store.by(websites, 'accountId', accountId)[0] ?? store.add(websites, { ...emptySite, accountId });
