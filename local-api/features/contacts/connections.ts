import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ContactErrorCode } from '@app/features/contacts/contact/api/contact-error-code';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { Refusal, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { whole, yesNo } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { fullName } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { type Invite, invites } from '../accounts/invites';
import { users } from '../accounts/users';
import { remember } from '../timeline/history';
import { type ClientRow, clients, isWaiting } from './clients';
import {
  addInvite,
  askToConnect,
  changeConnection,
  connect,
  disconnect,
  isOwnAddress,
  receiverOf,
  wayToAccept,
  withdraw,
} from './connecting';

export const refuse = (code: ContactErrorCode, message: string): Refusal => new Refusal(422, { message, code });

const told = ({ id, status }: ClientRow) => ({ id, status });

/** `from` are those in which a contact can be asked now. */
function request(call: Call, ...from: ContactStatus[]) {
  const client = call.row(clients, call.body({ id: whole(1, Infinity) }).id);
  const { email, status, archived_at } = client;
  if (status === ContactStatus.Accepted) throw refuse(ContactErrorCode.AlreadyConnected, 'You are connected already.');
  if (archived_at) throw refuse(ContactErrorCode.StatusNotAllowed, 'Unarchive this contact first.');
  if (!email) throw refuse(ContactErrorCode.NoAccessWithoutEmail, 'This contact has no email address.');
  if (isOwnAddress(call, email)) throw refuse(ContactErrorCode.StatusNotAllowed, 'This is your own email address.');
  if (!from.includes(status)) throw refuse(ContactErrorCode.StatusNotAllowed, 'This is not possible for this contact now.');
  if (isWaiting(client, call)) {
    throw refuse(
      ContactErrorCode.NoAccessRecentlyRequested,
      'This contact was invited recently. Please wait an hour before you try again.',
    );
  }
  return told(invite(call, client));
}

const requestFor = ({ id, email, firstName, lastName, role }: ClientRow) => ({
  clientId: id,
  allow_role: role,
  receiverEmail: email!,
  receiverFirstName: firstName ?? '',
  receiverLastName: lastName ?? '',
});

/** Whoever has an address, and isn't connected yet. */
export function invite(call: Call, client: ClientRow): ClientRow {
  withdraw(call, client.id);
  askToConnect(call, requestFor(client));
  return asked(call, client);
}

function asked(call: Call, { id }: ClientRow): ClientRow {
  remember(call, EntityKind.Contact, id, TimelineAction.AskedToConnect);
  return call.store.change(clients, id, { status: ContactStatus.Pending, requested_at: call.now });
}

/** For an e-mail that asks for something on a page: whoever isn't connected gets there by connecting. */
export function wayTo(call: Call, client: ClientRow, page: string): { text: string; link: string } {
  const { id, email, status } = client;
  if (status === ContactStatus.Accepted || !email || isOwnAddress(call, email)) return { text: '', link: pageLink(call, page) };
  // The links of earlier e-mails stay good.
  const known = call.store.by(invites, 'clientId', id).find((each) => !each.is_answered && each.receiverEmail === email);
  if (!known) {
    withdraw(call, id);
    asked(call, client);
  }
  return wayToAccept(call, known ? call.store.change(invites, known.id, { page }) : addInvite(call, { ...requestFor(client), page }));
}

/** Whoever is to get something can, but nobody is asked again within the hour. */
export function inviteOnce(call: Call, client: ClientRow): void {
  const { email, status } = client;
  if (email && !isOwnAddress(call, email) && status !== ContactStatus.Accepted && !isWaiting(client, call)) invite(call, client);
}

function remove(call: Call): void {
  const { id } = call.row(clients);
  disconnect(call, id);
  remember(call, EntityKind.Contact, id, TimelineAction.Disconnected);
}

const access = { section: 'contacts', action: 'edit' } as const;

export const connectionRoutes = routes((api) => {
  api.post('/landlord/connections/request', access, (call) => request(call, ContactStatus.Draft));
  api.put('/landlord/connections/request', access, (call) => request(call, ContactStatus.Pending, ContactStatus.Declined));
  api.get('/landlord/connections/:id', { section: 'contacts' }, (call) => told(call.row(clients)));
  api.delete('/landlord/connections/:id', access, remove);

  api.get('/dev/connections/:token', { open: true }, page);
  api.post('/dev/connections/:token', { open: true }, answer);
});

function findAsked(call: Call): Invite {
  const [invite] = call.store.by(invites, 'token', call.asked.params['token']);
  if (!invite || invite.is_answered) throw notFound('This request has been answered or withdrawn.');
  return invite;
}

/** Until the application itself shows requests with these buttons. */
function page(call: Call): string {
  const { inviterId } = findAsked(call);
  const inviter = call.store.find(users, inviterId)!;
  return ownPage(call, {
    title: `${fullName(inviter)} would like to connect with you`,
    content: `<p>${escapeHtml([inviter.company, inviter.email].filter(Boolean).join(', '))}</p><ul>
      <li><button value="1"><b aria-hidden="true">✓</b><h2>Accept</h2><em></em><small>You can write to each other and share what you work on.</small></button></li>
      <li><button value="0"><b aria-hidden="true">✕</b><h2>Decline</h2><em></em><small>Nothing is shared.</small></button></li>
    </ul>`,
    script: `
      for (const button of document.querySelectorAll('button')) button.onclick = async () => {
        button.disabled = true;
        const body = JSON.stringify({ is_accepted: button.value });
        const answer = await fetch(location.pathname, { method: 'POST', headers: { 'content-type': 'application/json' }, body });
        const { message, link } = await answer.json();
        if (link) return location.assign(link);
        document.querySelector('h1').textContent = message;
        document.querySelector('ul').remove();
      };`,
  });
}

function answer(call: Call) {
  const invite = findAsked(call);
  const { is_accepted } = call.body({ is_accepted: yesNo });
  const user = receiverOf(call, invite);
  if (is_accepted && !user) throw notFound('There is no account with this address any more.');
  if (is_accepted) {
    connect(call, invite, user!);
    return { message: 'You are connected', link: invite.page && pageLink(call, invite.page) };
  }
  call.store.change(invites, invite.id, { is_answered: true });
  if (invite.clientId) changeConnection(call, invite.clientId, { status: ContactStatus.Declined });
  return { message: 'You have declined' };
}
