import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { LeadRoute } from '@app/features/leads/api/lead-route';
import type { Call } from '../../core/call';
import { isLocked } from '../../core/preferences';
import { isWithdrawn } from '../../core/user';
import { isInvited, users } from '../accounts/users';
import { mailNews } from '../feed/feed';
import { type ListingRow } from '../listings/listings';
import { homeOf } from '../properties/properties';
import { tellLead } from './lead-news';
import type { LeadRow } from './leads';
import { type Interest, makeOrExtendLead } from './making';

interface Inquiry extends Omit<Interest, 'accountId' | 'listing_id' | 'message' | 'text'> {
  /** In the e-mail: "A question". */
  readonly what: string;
  readonly message: string;
}

/** Somebody has written to a landlord, whose team hears of it, and so does the home's contact where copies are wanted. */
export function receiveInquiry(call: Call, about: ListingRow | { accountId: number }, { what, message, ...interest }: Inquiry): void {
  const { store } = call;
  const listing = 'unit_id' in about ? about : undefined;
  const home = listing && homeOf(listing, store);
  const lead = makeOrExtendLead(call, {
    ...interest,
    accountId: about.accountId,
    listing_id: listing?.id,
    text: home ?? 'your website',
    message: { message, ...(listing && { listing_id: listing.id, listing_name: home }) },
  });
  tellLead(call, lead, interest.source, listing);
  const mail = mailOf(call, lead, { ...interest, what, message, home });
  const team = { accountId: about.accountId, section: 'leads', property_id: listing?.property_id } as const;
  const subject = listing ? NotificationGroupKey.ListingInquiries : NotificationGroupKey.Leads;
  mailNews(call, team, subject, mail);
  const contact = listing?.can_copy_emails ? store.find(users, listing.contact_id) : undefined;
  if (!contact || isInvited(contact) || isWithdrawn(contact.id, store)) return;
  // The landlord has switched the copies on for them, whatever else they may read of visitors.
  call.mail({ to: contact.email, ...(!isLocked(contact, subject) && { about: subject }), ...mail });
}

/** With what they have given now: the landlord may know them by another address. */
function mailOf(
  call: Call,
  lead: LeadRow,
  { home, message, person, what }: Pick<Inquiry, 'message' | 'person' | 'what'> & { home?: string },
) {
  // A subject has one line, whatever a stranger has typed.
  const name = person.name?.replace(/\s+/g, ' ').trim() || lead.email || 'Somebody';
  const ways = [person.email, person.phone && `+${person.phone.replace(/\D/g, '')}`].filter(Boolean).join(', ');
  return {
    subject: `${what} from ${name}${home ? ` about ${home}` : ''}`,
    text: `${message}\n\n${name}${ways && `, ${ways}`}`,
    link: LeadRoute.View(lead.id),
  };
}
