import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { newToken } from '../../core/session';
import type { User } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { type Invite, invites } from '../accounts/invites';
import { findByEmail, isOfHost, users } from '../accounts/users';
import { type ClientRow, clients } from './clients';
import { emptyClients } from './empty-client';

type Request = Pick<Invite, 'allow_role' | 'clientId' | 'receiverEmail' | 'receiverFirstName' | 'receiverLastName'>;

/** Whoever has a fitting account answers on a page; everybody else opens one, and is connected once the address is confirmed. */
export function askToConnect(call: Call, request: Request): void {
  const { token } = call.store.add(invites, { ...request, token: newToken(), inviterId: call.me.accountId, userId: null });
  const inviter = call.store.find(users, call.me.accountId)!;
  const name = `${inviter.firstName} ${inviter.lastName}`.trim();
  const isKnown = !!receiverOf(call, request);
  call.mail({
    to: request.receiverEmail,
    subject: `${name} would like to connect with you`,
    text: `${name} (${inviter.email}) asks you to work together here. ${isKnown ? 'Please answer:' : 'Open an account to accept:'}`,
    link: isKnown ? pageLink(call, `/dev/connections/${token}`) : pageLink(call, '/signup', { invite_token: token }),
  });
}

/** An account of another role can't be the one that is meant. */
export function receiverOf(call: Call, { allow_role, receiverEmail }: Pick<Invite, 'allow_role' | 'receiverEmail'>): User | undefined {
  const user = findByEmail(call, receiverEmail);
  return user && isOfHost(call, user) && !user.is_deleted && user.role === UserRoleHelper.fromClient(allow_role) ? user : undefined;
}

/** What somebody was asked before there was an account. */
export function connectInvited(call: Call, user: User): void {
  for (const invite of call.store.by(invites, 'userId', user.id)) if (!invite.is_answered) connect(call, invite, user);
}

export function connect(call: Call, invite: Invite, user: User): void {
  const { store } = call;
  store.change(invites, invite.id, { userId: user.id, is_answered: true });
  if (!invite.clientId) return takeIn(call, store.find(users, invite.inviterId), user);
  const client = store.find(clients, invite.clientId);
  // From now on this is the address with which they sign in.
  if (client) store.change(clients, client.id, { status: ContactStatus.Accepted, relation_id: user.id, email: user.email });
}

const askingRoles = [UserClientRole.Tenant, UserClientRole.Owner, UserClientRole.Professional] as const;

/** Puts whoever has asked into the landlord's address book, or finds them there. */
function takeIn({ store, now }: Call, user: User | undefined, { accountId }: User): void {
  const role = askingRoles.find((each) => UserRoleHelper.fromClient(each) === user?.role);
  if (!user || !role) return;
  const isMeant = (client: ClientRow) => client.role === role && client.email?.toLowerCase() === user.email;
  const known = store.by(clients, 'accountId', accountId).find(isMeant);
  const connected = { status: ContactStatus.Accepted, relation_id: user.id };
  if (known) return void store.change(clients, known.id, { ...connected, archived_at: null });
  const { firstName, lastName, isCompany, company, email, phone } = user;
  store.add(clients, {
    ...emptyClients[role],
    ...{ accountId, role, firstName, lastName, isCompany, company: company || null, email, phone: phone.replace(/\D/g, '') || null },
    ...(role === UserClientRole.Professional && { category: ProfessionalCategory.Other }),
    ...{ ...connected, created_at: now },
  });
}

/** Whoever was asked can't answer any more. */
export function withdraw({ store }: Call, clientId: number): void {
  for (const invite of store.by(invites, 'clientId', clientId)) if (!invite.is_answered) store.remove(invites, invite.id);
}
