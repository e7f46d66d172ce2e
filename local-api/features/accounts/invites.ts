import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { Refusal, notFound } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { fullName, isClosed, isOfHost } from '../../core/user';
import { applicationInvitations } from '../applications/invitations';
import { pageLink } from './email-codes';
import { type Account, findByEmail, users } from './users';

/** Asks somebody to open an account. */
export interface Invite extends Row {
  token: string;
  allow_role: UserClientRole;
  receiverEmail: string;
  receiverFirstName: string;
  receiverLastName: string;
  /** Who asks. */
  inviterId: number;
  /** Who has followed. */
  userId: number | null;
  /** The contact of whoever asks that is connected then. Without one, somebody asks a landlord for a place in the address book. */
  clientId?: number;
  /** What waits for them once they are connected. */
  page?: string;
  /** Both are connected, or the answer was no. */
  is_answered?: boolean;
}

export const invites = table<Invite>('invite');

/** Also while whoever has followed has confirmed no address: it may be mistyped, and the next attempt has another one. */
export const isOpen = ({ store }: Pick<Call, 'store'>, { is_answered, userId }: Invite): boolean =>
  !is_answered && (!userId || !!store.find(users, userId)?.is_unconfirmed);

export const findInvite = (call: Call, token: unknown): Invite | undefined =>
  call.store.all(invites).find((invite) => invite.token === token && isOpen(call, invite));

/** Whoever signs up without the link of the e-mail is still the one who was asked: by the latest, if there are several. */
export const findAddressed = (call: Call, { email, role }: Pick<Account, 'email' | 'role'>): Invite | undefined =>
  call.store
    .all(invites)
    .filter(
      (each) => each.receiverEmail.toLowerCase() === email && UserRoleHelper.fromClient(each.allow_role) === role && isOpen(call, each),
    )
    .at(-1);

/** Who was asked at the address of an account that is closed, or of another brand: they can't sign in with it, nor sign up. */
export function wayByOtherAddress(call: Call, email: string, params: Record<string, string>): { text: string; link: string } | undefined {
  const known = findByEmail(call, email);
  if (!known || (isOfHost(call, known) && !isClosed(known.accountId, call.store))) return undefined;
  const link = pageLink(call, '/signup', { ...params, empty_email: '1' });
  return { text: 'Open an account with another email address to accept:', link };
}

/** Whoever has followed it has an account. */
const used = (): Refusal => new Refusal(409, { message: 'This invitation has been used.', redirect_url: '/login' });

function isUsed({ store }: Call, token: unknown): boolean {
  const follower = store.find(users, store.all(invites).find((invite) => invite.token === token)?.userId);
  return !!follower && !isClosed(follower.accountId, store);
}

export const inviteRoutes = routes((api) => {
  api.get('/auth/info/invite', { open: true }, (call) => {
    const invite = findInvite(call, call.query['token']);
    if (!invite) throw isUsed(call, call.query['token']) ? used() : notFound('This invitation is no longer valid.');
    const { allow_role, inviterId, receiverEmail, receiverFirstName, receiverLastName } = invite;
    const inviter = call.store.find(users, inviterId);
    return { allow_role, receiverEmail, receiverFirstName, receiverLastName, inviter: inviter && fullName(inviter) };
  });

  api.get('/auth/info/applications/invitations/:token', { open: true }, (call) => {
    const invitation = call.store.by(applicationInvitations, 'token', call.asked.params['token'])[0];
    if (!invitation) throw notFound('This invitation is no longer valid.');
    if (invitation.userId) throw used();
    return { email: invitation.email };
  });
});

export const inviteSeeds = seeds(invites, () => [
  {
    id: 1,
    token: 'demo-tenant',
    inviterId: 1,
    userId: null,
    clientId: 102,
    allow_role: UserClientRole.Tenant,
    receiverEmail: 'lucy@new.test',
    receiverFirstName: 'Lucy',
    receiverLastName: 'Hart',
  },
  {
    id: 2,
    token: 'demo-owner',
    inviterId: 2,
    userId: null,
    clientId: 202,
    allow_role: UserClientRole.Owner,
    receiverEmail: 'henry@new.test',
    receiverFirstName: 'Henry',
    receiverLastName: 'Lowell',
  },
  {
    id: 3,
    token: 'demo-pro',
    inviterId: 1,
    userId: null,
    clientId: 109,
    allow_role: UserClientRole.Professional,
    receiverEmail: 'paula@new.test',
    receiverFirstName: 'Paula',
    receiverLastName: 'Stone',
  },
]);

export const addressedInvitationSeeds = seeds(applicationInvitations, [2, 9], () => [
  { id: 2, token: 'demo-renter', sender_id: 1, listing_id: 1, application_id: null, userId: null, email: 'rita@new.test' },
]);
