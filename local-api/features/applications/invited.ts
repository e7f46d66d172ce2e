/*
 * Decides which invitations a renter finds and can still follow, and creates and mails new ones.
 * Both inviteToApply and inviteCoApplicant store a row under a fresh token and mail a link with
 * that same token. The row has either a listing_id or an application_id, and whereOf, isOver and
 * the resource tell the two kinds apart by that. Addresses are stored trimmed and in lower case,
 * because the resource compares them with the renter's own by strict equality.
 */
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import type { ApplicationInvitationRecord } from '@app/features/applications/api/application-invitation';
import type { Call } from '../../core/call';
import { type Relation, goesWith, resource } from '../../core/feature';
import { newToken } from '../../core/session';
import { type User, fullName, isWithdrawn, userTable } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { wayByOtherAddress } from '../accounts/invites';
import { findByEmail, isInvited } from '../accounts/users';
import { nameOf } from '../contacts/name-of';
import { type ListingRow, listings } from '../listings/listings';
import { homeOf, properties, units } from '../properties/properties';
import { type ApplicationRow, applications, closedProperty, closedUnit, hasEnded, isLeftAlone } from './applications';
import { takesApplications } from './applying';
import { type ApplicationInvitation, applicationInvitations } from './invitations';

/**
 * A landlord's invitation leads to its listing, the other kind to the waiting application. Either
 * row has the unit_id, property_id and accountId that are read from the result here.
 */
const whereOf = ({ listing_id, application_id }: ApplicationInvitation, { store }: Pick<Call, 'store'>) =>
  store.find(listings, listing_id) ?? store.find(applications, application_id);

/** The same for both kinds. */
const home: Readonly<Record<string, Relation<ApplicationInvitation>>> = {
  unit: {
    of: 'units',
    // The unit is reached through the listing or the application, as the invitation has no unit_id
    // of its own.
    found: (invitation, call) => call.store.find(units, whereOf(invitation, call)?.unit_id),
    closed: closedUnit,
    further: {
      property: {
        of: 'property',
        found: (invitation, call) => call.store.find(properties, whereOf(invitation, call)?.property_id),
        closed: closedProperty,
      },
    },
  },
};

/**
 * Without a waiting application nothing is over here. For a landlord's invitation the resource
 * asks takesApplications about the listing instead.
 */
export function isOver({ application_id }: ApplicationInvitation, call: Pick<Call, 'store'>): boolean {
  const application = call.store.find(applications, application_id);
  return !!application && isLeftAlone(application, call);
}

/** Those that wait for the one who asks. Nobody can follow one to a home that is taken, or whose landlord is gone. */
export const invitations = resource<ApplicationInvitation, ApplicationInvitationRecord>({
  type: 'application_invitation',
  // A followed invitation leaves the list. For the others the kind decides: one with an
  // application_id counts until isOver says otherwise, one without it as long as its listing takes
  // applications.
  visible: (invitation, { me, store }) =>
    !invitation.userId &&
    invitation.email === me.email &&
    !isWithdrawn(whereOf(invitation, { store })!.accountId, store) &&
    (invitation.application_id ? !isOver(invitation, { store }) : takesApplications(store.find(listings, invitation.listing_id))),
  hidden: { token: true, sender_id: true, listing_id: true, application_id: true, email: true, lead_id: true, userId: true },
  relations: {
    listing: { of: 'listings', one: 'listing_id', closed: ({ status }: ListingRow) => ({ status }), further: home },
    application: { of: 'application', one: 'application_id', closed: () => ({}), further: home },
    sender: { of: 'user', one: 'sender_id', closed: (user: User) => ({ name: fullName(user) }) },
  },
});

/**
 * An invitation is tied to each row it points to: the listing, the application and the sender. The
 * check for withdrawn landlords above counts on finding a listing or an application.
 */
export const invitationsOfListing = goesWith(listings, applicationInvitations, 'listing_id');
export const invitationsOfApplication = goesWith(applications, applicationInvitations, 'application_id');
export const invitationsOfSender = goesWith(userTable, applicationInvitations, 'sender_id');

/** Whoever has applied already needs no invitation. */
export function refusalToInvite(call: Call, listing: ListingRow, address: string): string | undefined {
  const user = findByEmail(call, address);
  // Ended applications are passed over, so somebody whose earlier one for this unit has ended can
  // be invited again.
  const known = user && call.store.by(applications, 'user_id', user.id).find((each) => each.unit_id === listing.unit_id && !hasEnded(each));
  // A draft is no obstacle either: the result is undefined, which means that nothing speaks
  // against inviting. Otherwise it is the sentence to refuse with.
  return known && !ApplicationStatusHelper.isDraft(known.status) ? `${fullName(user!)} has applied for this home already.` : undefined;
}

/** The last sentence of the e-mail, with its link. Who is only invited to a team reads at the sign-up how to get an account. */
function wayToFollow(call: Call, email: string, application_invitation: string): { text: string; link: string } {
  const user = findByEmail(call, email);
  // This door counts only if wayByOtherAddress returns nothing. An account that is merely invited
  // to a team goes to the sign-up, like an address without any account.
  const door = user && !isInvited(user) ? '/login' : '/signup';
  return (
    wayByOtherAddress(call, email, { application_invitation }) ?? {
      text: 'Follow this link to begin:',
      link: pageLink(call, door, { application_invitation }),
    }
  );
}

/** To apply for a home that the landlord has listed. */
export function inviteToApply(call: Call, listing: ListingRow, address: string, lead_id?: number): ApplicationInvitation {
  const { me, store } = call;
  // Capitals or spaces around the typed address would otherwise keep the invitation out of the
  // renter's list.
  const email = address.trim().toLowerCase();
  const token = newToken();
  const { text, link } = wayToFollow(call, email, token);
  call.mail({
    about: NotificationGroupKey.Listings,
    to: email,
    subject: `You are invited to apply for ${homeOf(listing, store)}`,
    text: `${nameOf(store.find(userTable, me.accountId)!)} asks you to apply online. ${text}`,
    link,
  });
  // The sender is the account, not the member of its team who makes the call, whereas
  // inviteCoApplicant writes the id of the caller.
  const invited = { token, sender_id: me.accountId, listing_id: listing.id, application_id: null, email, userId: null };
  // Without a lead the spread adds nothing, so the row has no lead_id at all rather than an
  // undefined one.
  return store.add(applicationInvitations, { ...invited, ...(lead_id && { lead_id }) });
}

/** Whoever follows the link fills in this application, which somebody has added to their own. */
export function inviteCoApplicant(call: Call, application: ApplicationRow, address: string): void {
  const { me, store } = call;
  const email = address.trim().toLowerCase();
  const token = newToken();
  // With application_id set and no listing_id, following this invitation takes over the waiting
  // application instead of beginning a new one.
  store.add(applicationInvitations, { token, sender_id: me.id, listing_id: null, application_id: application.id, email, userId: null });
  const place = homeOf(application, store);
  const { text, link } = wayToFollow(call, email, token);
  call.mail({
    to: email,
    subject: `${fullName(me)} invites you to apply for a home together`,
    text: `You can fill in your own part of the application for ${place}. Nobody but the landlord reads it. ${text}`,
    link,
  });
}
