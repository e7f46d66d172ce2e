import { ListingStatus } from '@app/features/listings/api/listing-terms';
import type { UserSettings } from '@app/core/user/user';
import type { Call } from '../../core/call';
import { atBrand } from '../../core/host';
import { type User, isResting, userTable } from '../../core/user';
import { usualSubdomain } from '../accounts/subdomains';
import type { Account } from '../accounts/users';
import { uuidOf } from '../listings/listing-uuid';

/** What the account itself knows of its site. */
export const siteSettings = ({ settings }: Pick<User, 'settings'>): NonNullable<UserSettings['website']> =>
  (settings as UserSettings).website ?? {};

/** Below it lie the public pages of a name: "www", or that of a landlord. */
export const siteUrl = ({ origin }: Pick<Call, 'origin'>, name: string): string => origin.replace('//api.', `//${name}.`);

/** Each brand has the sites of its own people alone. */
export const siteUrlOf = (call: Pick<Call, 'origin'>, { id, organization, subdomain }: User & { subdomain?: string }): string =>
  atBrand(siteUrl(call, subdomain ?? usualSubdomain(id)), organization);

/** What customers find there, while a service pro wants them to. */
export const professionalSite = (call: Pick<Call, 'origin' | 'store'>, pro: Account | undefined): string | null =>
  pro?.subdomain && siteSettings(pro).is_inited && !isResting(pro.id, call.store) ? `${siteUrlOf(call, pro)}/` : null;

/** Domains of their own lead nowhere on this machine. */
export const listingUrl = (call: Pick<Call, 'origin'>, owner: User & { subdomain?: string }, listing: { readonly id: number }): string =>
  `${siteUrlOf(call, owner)}/rentals/${uuidOf(listing)}`;

/** While it is on the market, and the landlord's site is open. */
export function publicUrlOf(
  call: Call,
  listing: { readonly id: number; readonly accountId: number; readonly status: ListingStatus },
): string | null {
  const owner = call.store.find(userTable, listing.accountId)!;
  return siteSettings(owner).is_inited && listing.status === ListingStatus.Listed ? listingUrl(call, owner, listing) : null;
}
