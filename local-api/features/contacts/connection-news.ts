/*
 * Tells people in the feed about connection requests and their answers, and works out what such
 * items show later. A request goes out through tellAsked, either at once or from waitingRequests
 * when a fitting account appears at the address. The answer goes back through tellAnswered to the
 * account that keeps the contact. The ids that both put into the details are what
 * connectionSubject and contactSubject look up again.
 */
import { UserClientRole, UserLandlordMode, UserRoleHelper } from '@app/core/user/user-role';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { type User, userTable } from '../../core/user';
import { type Invite, invites, isOpen } from '../accounts/invites';
import { users } from '../accounts/users';
import { changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { leaseRoommates } from '../leases/leases';
import { type ClientRow, clients } from './clients';
import { contactOf } from './connected';
import { nameOf } from './name-of';

type Asked = Exclude<UserClientRole, UserClientRole.Client>;
const { Owner, Professional, Tenant } = UserClientRole;

/**
 * For news to landlords, by the role of the one who asks.
 */
const ofLandlords: Record<Asked, FeedType> = {
  [Owner]: FeedType.InvitationLandlordFromOwner,
  [Professional]: FeedType.InvitationLandlordFromProfessional,
  [Tenant]: FeedType.InvitationLandlordFromTenant,
};
/**
 * For news from landlords, and between others, by the role of the one who is asked.
 */
const ofOthers: Record<Asked, FeedType> = {
  [Owner]: FeedType.OwnerConnectionRequest,
  [Professional]: FeedType.ProfessionalConnectionRequest,
  [Tenant]: FeedType.TenantConnectionRequest,
};

/** In a landlord's book everybody stands with their role. */
export const roleOf = ({ role }: User): Asked | undefined => {
  if (UserRoleHelper.isOwnerRole(role)) return Owner;
  if (UserRoleHelper.isProfessionalRole(role)) return Professional;
  return UserRoleHelper.isTenantRole(role) ? Tenant : undefined;
};

/** Whoever has an account answers in the feed. */
export function tellAsked(work: Work, { id: connection_id, allow_role, inviterId }: Invite, receiver: User | undefined): void {
  const inviter = work.store.find(userTable, inviterId)!;
  // The role is that of the side that isn't the landlord: a tenant who asks a landlord gives
  // Tenant from the inviter, a landlord who asks a service pro gives Professional from the
  // receiver.
  const role = roleOf(allow_role === UserClientRole.Client ? inviter : (receiver ?? inviter));
  if (!receiver || !role) return;
  const name = nameOf(inviter);
  if (allow_role === UserClientRole.Client) {
    const details = { connection_id, connection_user_type: role };
    // Landlords are told by account and section, the others by user id. The answers rely on this
    // difference to tell the two kinds of item apart.
    work.notify({ accountId: receiver.accountId, section: 'contacts' }, ofLandlords[role], details, { name, isNews: true });
  } else work.notify(receiver.id, ofOthers[role], { connection_id, senderFullName: name }, { isNews: true });
}

/** A sign-up answers one invitation. Others have waited at the same address, and so they do for whoever takes it later. */
export const waitingRequests = feedNews((work) => {
  for (const { now: user, before } of changesOf(work, users)) {
    // Goes on for an account that is new and confirmed, has just been confirmed, or has changed
    // its address. Any other change to a user would repeat old requests.
    if (user.is_unconfirmed || (before && !before.is_unconfirmed && before.email === user.email)) continue;
    for (const invite of work.store.all(invites)) {
      // What has followed them from their former address, they have read there.
      const isAsked = work.former(invites, invite.id)?.receiverEmail.toLowerCase() === user.email && isOpen(work, invite);
      // An invitation for a tenant stays silent when a service pro signs up at that address.
      if (isAsked && UserRoleHelper.fromClient(invite.allow_role) === user.role) tellAsked(work, invite, user);
    }
  }
});

/**
 * Despite its key, invite_id holds the id of the contact, and contactSubject looks it up among the
 * clients.
 */
export const personOf = ({ id, role }: ClientRow, user_name: string) => ({
  invite_id: id,
  connection_user_type: role,
  user_type: role,
  user_name,
  receiverFullName: user_name,
  client_name: user_name,
});

/** The landlord hears that somebody has accepted, has declined, or that a colleague has ended it. */
export function tellAnswered(call: Call, client: ClientRow, user: User | undefined, type?: FeedType): void {
  const { accountId, id } = client;
  // One shared lease is enough to make it news about sharing, unless the caller gives a type.
  const isSharing = call.store.by(leaseRoommates, 'contact_id', id).some(({ is_shared }) => is_shared);
  const accepted = isSharing ? FeedType.InvitationAcceptShare : FeedType.InvitationAcceptConnection;
  // Without a user, as when a connection is removed, the name comes from the contact.
  call.notify({ accountId, section: 'contacts' }, type ?? accepted, personOf(client, nameOf(user ?? client)));
}

/** A request has its buttons until somebody has answered, here or elsewhere. */
export const connectionSubject = feedSubject('connection_id', (id, call, { accountId }) => {
  const { store } = call;
  const invite = store.find(invites, id);
  const inviter = store.find(userTable, invite?.inviterId);
  // A withdrawn invitation is gone from the store, so its item counts as deleted.
  if (!invite || !inviter) return { deleted_at: call.now };
  // Two who were connected another way need no buttons either, even if this invitation was never
  // answered.
  const isAnswered = invite.is_answered || !!contactOf(call, accountId, inviter.accountId);
  const state = isAnswered && { accepted_at: true, requested_at: true };
  if (UserRoleHelper.isProfessionalRole(call.me.role)) {
    const own = call.rowsBy(clients, 'accountId', accountId).filter(({ archived_at }) => !archived_at);
    // A contact can be linked only while no account stands behind it, in line with what acceptance
    // lets through.
    return {
      ...state,
      has_contact: own.some(({ email, email_2, email_3 }) => [email, email_2, email_3].includes(inviter.email)),
      can_link: own.some(({ relation_id }) => !relation_id),
    };
  }
  // Only property managers may take in owners, which askingBack checks again.
  return { ...state, is_manager: store.find(userTable, accountId)?.mode === UserLandlordMode.PM };
});

/** The page of a contact, which may be deleted since. */
export const contactSubject = feedSubject('invite_id', (id, call) => call.seen(clients, id) && {});
