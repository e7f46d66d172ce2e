import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ContactEvent } from '@app/features/contacts/contact/api/contact-event';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { FeedRoute } from '@app/features/feed/api/feed-route';
import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { demandOneself } from '../../core/personal';
import { newToken } from '../../core/session';
import type { Table } from '../../core/store';
import { type User, fullName, isOfHost } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { type Invite, invites, isOpen, wayByOtherAddress } from '../accounts/invites';
import { type Account, findByEmail, isInvited, users } from '../accounts/users';
import { paymentTable, transactionTable } from '../accounting/rows';
import { openThread } from '../messenger/threads';
import { linkedTo } from '../multi-accounts/links';
import type { ProfessionalProfile } from '../on-boarding/professional-profile';
import { remember } from '../timeline/history';
import { type ClientRow, clients } from './clients';
import { demandAllHomes } from './closed-homes';
import { contactIn, contactOf } from './connected';
import { tellAnswered, tellAsked } from './connection-news';
import { emptyClients } from './empty-client';
import { serviceOf } from './professional-services';

/** By name, since profiles check their fields as contacts do. */
const profiles: Table<ProfessionalProfile> = { type: 'professional_profile' };

type Request = Pick<Invite, 'allow_role' | 'clientId' | 'page' | 'receiverEmail' | 'receiverFirstName' | 'receiverLastName'> &
  Partial<Pick<Invite, 'token'>>;

/** Whoever has a fitting account finds it in the feed. */
export function addInvite(call: Call, request: Request): Invite {
  demandOneself(call, 'connection');
  const invite = call.store.add(invites, { token: newToken(), ...request, inviterId: call.me.accountId, userId: null });
  tellAsked(call, invite, receiverOf(call, invite));
  return invite;
}

/** Whoever has a fitting account answers in the feed; everybody else opens one, and is connected once the address is confirmed. */
export function askToConnect(call: Call, request: Request): void {
  const invite = addInvite(call, request);
  const inviter = call.store.find(users, call.me.accountId)!;
  const name = fullName(inviter);
  // A landlord's team reads it by what stands under their bell.
  if (UserRoleHelper.isLandlordRole(receiverOf(call, invite)?.role)) return;
  const { text, link } = wayToAccept(call, invite);
  // Without a switch: that of landlords is about their own contacts, and who works for one is asked for themselves.
  call.mail({
    to: request.receiverEmail,
    subject: `${name} would like to connect with you`,
    text: `${name} (${inviter.email}) asks you to work together here. ${text}`,
    link,
  });
}

export function wayToAccept(call: Call, invite: Invite): { text: string; link: string } {
  const { allow_role, page, receiverEmail: email, token: invite_token } = invite;
  if (receiverOf(call, invite)) return { text: 'Please answer in your notifications:', link: pageLink(call, FeedRoute.List) };
  const known = findByEmail(call, email);
  const params = { invite_token, ...(page && { dashboardUrl: page }) };
  const other = wayByOtherAddress(call, email, params);
  if (other) return other;
  // Who is only invited to a team learns there how to get an account.
  if (!known || isInvited(known)) return { text: 'Open an account to accept:', link: pageLink(call, '/signup', params) };
  return {
    text: `You need ${accountNames[allow_role]} account to accept, and yours is of another kind. Sign in, choose "Add account" in the account menu, and create one with another email address. You are connected then:`,
    link: pageLink(call, '/login', { email, invite_token }),
  };
}

const accountNames: Record<UserClientRole, string> = {
  [UserClientRole.Client]: "a landlord's",
  [UserClientRole.Owner]: "an owner's",
  [UserClientRole.Professional]: "a service pro's",
  [UserClientRole.Tenant]: "a tenant's",
};

/** Of whoever asks: nobody connects with themselves. */
export const isOwnAddress = ({ me, store }: Call, email: string): boolean =>
  [me.email, store.find(users, me.accountId)?.email].includes(email.trim().toLowerCase());

/** An account of another role can't be the one that is meant, but one that its owner has added to it. */
export function receiverOf(call: Call, { allow_role, receiverEmail }: Pick<Invite, 'allow_role' | 'receiverEmail'>): Account | undefined {
  const user = findByEmail(call, receiverEmail);
  const role = UserRoleHelper.fromClient(allow_role);
  return user && [user, ...linkedTo(call, user.id)].find((each) => isOfHost(call, each) && !each.is_deleted && each.role === role);
}

/** A landlord has one contact for each tenant's account: whoever stood behind a second one would never hear of its leases. */
function contactBeside({ store }: Call, { accountId, id, role }: ClientRow, userId: number): ClientRow | undefined {
  if (role !== UserClientRole.Tenant) return undefined;
  return store.by(clients, 'relation_id', userId).find((each) => each.accountId === accountId && each.id !== id && !each.is_applicant);
}

/** Who stands for the account that would be asked already. */
export function otherContactOf(call: Call, client: ClientRow): ClientRow | undefined {
  const { email, relation_id, role } = client;
  const asked = !relation_id && email ? receiverOf(call, { allow_role: role, receiverEmail: email }) : undefined;
  return asked && contactBeside(call, client, asked.id);
}

/** Somebody adds an account to the one that was asked, which has another role: it takes the invitations along, whatever its address. */
export function takeInvitations(call: Call, added: User, asked: User): void {
  for (const invite of call.store.all(invites)) {
    const isMeant = invite.receiverEmail.toLowerCase() === asked.email && UserRoleHelper.fromClient(invite.allow_role) === added.role;
    if (isMeant && isOpen(call, invite)) call.store.change(invites, invite.id, { userId: added.id });
  }
}

/** What somebody was asked before there was an account. */
export function connectInvited(call: Call, user: User): void {
  for (const invite of call.store.by(invites, 'userId', user.id)) if (!invite.is_answered) connect(call, invite, user);
}

/** Service pros may say which of their contacts the inviter is. */
export function connect(call: Call, invite: Invite, user: User, contactId?: number): void {
  const { store } = call;
  store.change(invites, invite.id, { userId: user.id, is_answered: true });
  const inviter = store.find(users, invite.inviterId);
  const client = invite.clientId ? store.find(clients, invite.clientId) : undefined;
  // Whoever was meant may have come another way, and the link of the e-mail to somebody else.
  if (client?.relation_id && client.relation_id !== user.id) return;
  if (client && contactBeside(call, client, user.id)) return changeConnection(call, client.id, notConnected);
  // From now on this is the address with which they sign in.
  if (client) {
    changeConnection(call, client.id, { status: ContactStatus.Accepted, relation_id: user.id, email: user.email });
    takeOverApplicant(call, client, user);
    remember(call, EntityKind.Contact, client.id, TimelineAction.Connected);
    tellAnswered(call, store.find(clients, client.id)!, user);
  }
  if (!inviter) return;
  openThread(call, inviter.accountId, user.accountId);
  // Tenants and owners have no address book.
  if (![UserClientRole.Tenant, UserClientRole.Owner].includes(invite.allow_role)) takeIn(call, inviter, user, contactId);
  if (UserRoleHelper.isProfessionalRole(inviter.role)) takeIn(call, user, inviter);
}

/** Two who have agreed elsewhere, as if one had invited the other. Gives the contact of the first. */
export function acquaint(call: Call, landlord: User, professional: User): ClientRow {
  demandOneself(call, 'connection');
  for (const [one, other] of [
    [landlord, professional],
    [professional, landlord],
  ] as const) {
    const known = contactOf(call, one.accountId, other.accountId);
    if (!known || known.archived_at) takeIn(call, other, one);
  }
  openThread(call, landlord.accountId, professional.accountId);
  return contactOf(call, landlord.accountId, professional.accountId)!;
}

/** Puts somebody into the address book of another, or finds them there. Landlords and service pros have each other. */
function takeIn(call: Call, user: User, { accountId }: User, contactId?: number): void {
  const { store, now } = call;
  const role = Object.values(UserClientRole).find((each) => UserRoleHelper.fromClient(each) === user.role);
  if (!role) return;
  const known = store.find(clients, contactId) ?? entryFor(call, user, role, accountId);
  const connected = { status: ContactStatus.Accepted, relation_id: user.id, email: user.email, is_applicant: false };
  if (known) {
    // They may have been asked at another address, too.
    for (const { id } of store.by(invites, 'clientId', known.id)) store.change(invites, id, { is_answered: true });
    takeOverApplicant(call, known, user);
    return changeConnection(call, known.id, { ...connected, archived_at: null });
  }
  store.add(clients, {
    ...contactFor(call, user, role, accountId),
    ...connected,
    created_at: now,
  });
}

/** An address says who is meant only while no account stands behind the contact: by now it may be somebody else's. */
export function entryFor({ store }: Call, { email, id }: User, role: UserClientRole, accountId: number): ClientRow | undefined {
  const isIn = (client: ClientRow) => client.accountId === accountId && client.role === role;
  const isAt = (client: ClientRow, asked: string) => addressesOf(client).some((address) => address?.toLowerCase() === asked.toLowerCase());
  // Whoever was asked there may have moved away, and the invitation with them.
  const isAddressed = (client: ClientRow) =>
    isAt(client, email) && store.by(invites, 'clientId', client.id).every((each) => each.is_answered || isAt(client, each.receiverEmail));
  const own = store.by(clients, 'relation_id', id).filter(isIn);
  return (
    own.find(({ is_applicant }) => !is_applicant) ??
    store.by(clients, 'accountId', accountId).find((client) => isIn(client) && !client.relation_id && isAddressed(client)) ??
    own[0]
  );
}

/** As accounts write their own names. Service pros may have said the rest in their business profile alone. */
export function contactFor({ store }: Call, user: User, role: UserClientRole, accountId: number) {
  const { firstName, lastName, isCompany, company, phone } = user;
  const isProfessional = role === UserClientRole.Professional;
  const profile: Partial<ProfessionalProfile> = (isProfessional && store.by(profiles, 'userId', user.id)[0]) || {};
  return {
    ...emptyClients[role],
    ...(isProfessional && { category: serviceOf(profile) }),
    accountId,
    role,
    firstName,
    lastName,
    isCompany,
    company: company || profile.company || null,
    phone: (phone || profile.phone || '').replace(/\D/g, '') || null,
  };
}

/** Whoever owes a landlord something is one of their contacts: from now on, if need be. */
export function applicantFor(call: Call, user: User, accountId: number): ClientRow {
  const { store, now } = call;
  const known = contactIn(call, accountId, user.id);
  const begun = { email: user.email, relation_id: user.id, is_applicant: true, created_at: now };
  return known ?? store.add(clients, { ...contactFor(call, user, UserClientRole.Tenant, accountId), ...begun });
}

/** What they owe or have paid as an applicant belongs to the contact that the address book shows. */
export function takeOverApplicant(call: Call, { accountId, id }: ClientRow, user: User): void {
  const { store } = call;
  const isHidden = (client: ClientRow) => client.accountId === accountId && client.id !== id && client.is_applicant;
  const hidden = store.by(clients, 'relation_id', user.id).find(isHidden);
  if (!hidden) return;
  for (const { id: invoice, client_ids } of [...store.by(transactionTable, 'client_ids', hidden.id)]) {
    store.change(transactionTable, invoice, { client_ids: client_ids.map((each) => (each === hidden.id ? id : each)) });
  }
  for (const payment of [...store.by(paymentTable, 'client_id', hidden.id)]) store.change(paymentTable, payment.id, { client_id: id });
  call.removeWhole(clients, hidden.id);
}

/** Where somebody is asked to connect. */
export const addressOf = (client: ClientRow): string | null => addressesOf(client).find(Boolean) ?? null;

/** Service pros enter those of their clients below the one of the account. */
const addressesOf = ({ role, email, email_2, email_3 }: ClientRow) =>
  role === UserClientRole.Client ? [email, email_2, email_3] : [email];

/** Whoever has the contact on the screen sees it at once. */
export function changeConnection(call: Call, clientId: number, changes: Partial<ClientRow>): void {
  call.announce(ContactEvent.ConnectionChanged, clients, call.store.change(clients, clientId, changes), () => ({ id: clientId }));
}

/** Whoever was asked can't answer any more. */
export function withdraw({ store }: Call, clientId: number): void {
  for (const invite of store.by(invites, 'clientId', clientId)) if (!invite.is_answered) store.remove(invites, invite.id);
}

/** Whoever was asked at a wrong address can't answer any more, and the right one can be asked at once. */
export function changeContact(call: Call, client: ClientRow, changes: Partial<ClientRow>): ClientRow {
  const { store } = call;
  const changed = store.change(clients, client.id, changes);
  if (addressOf(changed)?.toLowerCase() === addressOf(client)?.toLowerCase()) return changed;
  // Whoever has the new address is invited to read of them.
  demandAllHomes(call, client.id);
  withdraw(call, client.id);
  changeConnection(call, client.id, notConnected);
  return store.find(clients, client.id)!;
}

/** A contact who goes, or is connected no longer. Service pros keep the landlord as a client. */
export function disconnect(call: Call, id: number): void {
  const { store } = call;
  withdraw(call, id);
  const { accountId, relation_id } = store.find(clients, id)!;
  for (const other of store.by(clients, 'accountId', relation_id ?? 0)) {
    if (other.role === UserClientRole.Client && other.relation_id === accountId) changeConnection(call, other.id, notConnected);
  }
  changeConnection(call, id, notConnected);
}

const notConnected = { status: ContactStatus.Draft, relation_id: null, requested_at: null };
