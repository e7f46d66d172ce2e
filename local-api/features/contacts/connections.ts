/*
 * Asks contacts to connect and ends connections. Both kinds of request route go through ask, which
 * throws when a contact can't be asked, and then through invite, which replaces the open
 * invitation, sends the request and sets the contact to pending. Callers with an errand of their
 * own use wayTo or inviteOnce, which pass over such contacts without an error. Removing checks
 * access to all homes first, then disconnects and tells the account.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ContactErrorCode } from '@app/features/contacts/contact/api/contact-error-code';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { UserRole } from '@app/core/user/user-role';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Call } from '../../core/call';
import { Refusal } from '../../core/errors';
import { routes } from '../../core/feature';
import { whole } from '../../core/fields';
import { invites } from '../accounts/invites';
import { remember } from '../timeline/history';
import { type ClientRow, clients, isWaiting } from './clients';
import { demandAllHomes } from './closed-homes';
import { tellAnswered } from './connection-news';
import { nameOf } from './name-of';
import { addInvite, addressOf, askToConnect, disconnect, isOwnAddress, otherContactOf, wayToAccept, withdraw } from './connecting';

export const refuse = (code: ContactErrorCode, message: string): Refusal => new Refusal(422, { message, code });

const told = ({ id, status }: ClientRow) => ({ id, status });

/** `together` may share an address, as couples do: what one of them sees, both see. */
export function demandOnlyContact(call: Call, client: ClientRow, together: readonly number[] = []): void {
  // Only a tenant with an address and no account yet can clash here. If contact 7 has the address
  // of the account behind contact 5, it is refused unless `together` holds 5.
  const other = otherContactOf(call, client);
  if (!other || together.includes(other.id)) return;
  const { archived_at, status } = other;
  const place = status === ContactStatus.Accepted ? 'connected with you' : 'in your contacts';
  const way = `${archived_at ? 'Unarchive' : 'Choose'} that contact, or enter another address.`;
  throw refuse(ContactErrorCode.AlreadyConnected, `${nameOf(other)} is ${place} already. ${way}`);
}

/** `from` are those in which a contact can be asked now. */
const request = (call: Call, ...from: ContactStatus[]) => ask(call, call.row(clients, call.body({ id: whole(1, Infinity) }).id), from);

function ask(call: Call, client: ClientRow, from: readonly ContactStatus[]) {
  const { email, status, archived_at } = client;
  // No caller lists Accepted in `from`, so without this line a connected contact would get the
  // vague message further down.
  if (status === ContactStatus.Accepted) throw refuse(ContactErrorCode.AlreadyConnected, 'You are connected already.');
  if (archived_at) throw refuse(ContactErrorCode.StatusNotAllowed, 'Unarchive this contact first.');
  if (!email) throw refuse(ContactErrorCode.NoAccessWithoutEmail, 'This contact has no email address.');
  if (isOwnAddress(call, email)) throw refuse(ContactErrorCode.StatusNotAllowed, 'This is your own email address.');
  if (!from.includes(status)) throw refuse(ContactErrorCode.StatusNotAllowed, 'This is not possible for this contact now.');
  demandOnlyContact(call, client);
  if (isWaiting(client, call)) {
    throw refuse(
      ContactErrorCode.NoAccessRecentlyRequested,
      'This contact was invited recently. Please wait an hour before you try again.',
    );
  }
  return told(invite(call, client));
}

/**
 * The email must be there: callers check it or set it first. The clientId is how waitingFor,
 * withdraw and connect find their way between invitation and contact.
 */
const requestFor = ({ id, email, firstName, lastName, role }: ClientRow) => ({
  clientId: id,
  allow_role: role,
  receiverEmail: email!,
  receiverFirstName: firstName ?? '',
  receiverLastName: lastName ?? '',
});

const waitingFor = ({ id }: ClientRow, { store }: Call) => store.by(invites, 'clientId', id).find((each) => !each.is_answered);

/** Whoever has an address, and isn't connected yet. The links of earlier e-mails stay good. */
export function invite(call: Call, client: ClientRow): ClientRow {
  const request = requestFor(client);
  // Has to be read before withdraw, which removes the open invitation together with its token.
  const earlier = waitingFor(client, call);
  withdraw(call, client.id);
  // The old token is kept only for the same address, and then wins over the new one that addInvite
  // makes. Another address gets a fresh token.
  askToConnect(call, { ...request, ...(earlier?.receiverEmail === request.receiverEmail && { token: earlier.token }) });
  return asked(call, client);
}

function asked(call: Call, { id }: ClientRow): ClientRow {
  remember(call, EntityKind.Contact, id, TimelineAction.AskedToConnect);
  return call.store.change(clients, id, { status: ContactStatus.Pending, requested_at: call.now });
}

/**
 * Asks much the same as ask does, but gives false instead of throwing. It leaves out the wait,
 * which inviteOnce adds.
 */
const canBeAsked = (call: Call, client: ClientRow): boolean =>
  !!client.email && client.status !== ContactStatus.Accepted && !isOwnAddress(call, client.email) && !otherContactOf(call, client);

/** For an e-mail that asks for something on a page: whoever isn't connected gets there by connecting. */
export function wayTo(call: Call, client: ClientRow, page: string): { text: string; link: string } {
  // Whoever is connected, or can't be asked, gets the plain link to the page.
  if (!canBeAsked(call, client)) return { text: '', link: page };
  const known = waitingFor(client, call);
  // An open invitation keeps its token and the time of its request, and only its page changes.
  if (!known) asked(call, client);
  // A new one is added without askToConnect, since the caller's own e-mail carries the link and a
  // second one would be too much.
  return wayToAccept(call, known ? call.store.change(invites, known.id, { page }) : addInvite(call, { ...requestFor(client), page }));
}

/** Whoever is to get something can, but nobody is asked again within the hour. */
export function inviteOnce(call: Call, client: ClientRow): void {
  if (canBeAsked(call, client) && !isWaiting(client, call)) invite(call, client);
}

function remove(call: Call): void {
  const client = call.row(clients);
  // The status is read before disconnect sets it back to draft, because only the end of a real
  // connection is news.
  const { id, status } = client;
  demandAllHomes(call, id);
  disconnect(call, id);
  if (status === ContactStatus.Accepted) tellAnswered(call, client, undefined, FeedType.ConnectionRemoved);
  remember(call, EntityKind.Contact, id, TimelineAction.Disconnected);
}

/** Service pros ask their clients at the addresses that they have entered. */
function inviteClient(call: Call) {
  const client = call.row(clients);
  // The copy carries the first address filled in of the three, as ask looks at `email` alone. The
  // stored contact keeps its own addresses, since only status and requested_at are written.
  return ask(call, { ...client, email: addressOf(client) }, [ContactStatus.Draft, ContactStatus.Pending, ContactStatus.Declined]);
}

const access = { section: 'contacts', action: 'edit' } as const;

export const connectionRoutes = routes((api) => {
  // The first request takes drafts only; repeating one takes pending or declined contacts.
  api.post('/landlord/connections/request', access, (call) => request(call, ContactStatus.Draft));
  api.put('/landlord/connections/request', access, (call) => request(call, ContactStatus.Pending, ContactStatus.Declined));
  api.get('/landlord/connections/:id', { section: 'contacts' }, (call) => told(call.row(clients)));
  api.delete('/landlord/connections/:id', access, remove);
  api.get('/professional/invites/:id', { roles: [UserRole.Professional] }, inviteClient);
});
