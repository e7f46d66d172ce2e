/*
 * Answers connection requests from the feed. Acceptance and refusal serve items addressed to one
 * user; ignoring and askingBack serve items without a user, and need the right to edit contacts.
 * All four load the invitation through asked, which turns away one that is answered or gone, and
 * then mark it as answered, so a second try fails. Accepting connects at once, while askingBack
 * only sends a request the other way.
 */
import { UserClientRole, UserLandlordMode } from '@app/core/user/user-role';
import { FeedAction } from '@app/features/feed/api/feed-action';
import { FeedType } from '@app/features/feed/api/feed-type';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { Call } from '../../core/call';
import { Refusal, forbidden, invalid, notFound } from '../../core/errors';
import { idOf, optional, yesNo } from '../../core/fields';
import { demandOneself } from '../../core/personal';
import type { FeedRow } from '../../core/tables';
import { type User, userTable } from '../../core/user';
import { type Invite, invites } from '../accounts/invites';
import { feedAnswer } from '../feed/feed-answer.part';
import { clients } from './clients';
import { contactOf } from './connected';
import { changeConnection, connect, contactFor, entryFor } from './connecting';
import { roleOf, tellAnswered } from './connection-news';
import { invite as inviteContact } from './connections';

/** There is a contact with the same address: the client asks whether that is the one. */
const RESET_CONTENT = 205;

/** A request is answered once, whoever of a team does it. */
function asked(call: Call, { details }: FeedRow): { invite: Invite; inviter: User } {
  const invite = call.store.find(invites, Number(details['connection_id']));
  const inviter = call.store.find(userTable, invite?.inviterId);
  // An item without a connection id is no request at all. Withdrawing removes the invitation, so a
  // missing row gets the same message as an answered one.
  if (!details['connection_id']) throw notFound();
  if (!invite || !inviter || invite.is_answered) throw invalid({}, 'This request has been answered or withdrawn.');
  return { invite, inviter };
}

export const acceptance = feedAnswer(FeedAction.AcceptConnection, (call, item) => {
  if (item.user_id !== call.me.id) throw notFound();
  demandOneself(call, 'connection');
  const { invite, inviter } = asked(call, item);
  const { contact_id } = call.body({ contact_id: optional(idOf('userClient')) });
  const contact = contact_id ? call.row(clients, contact_id) : undefined;
  // The chosen contact gets the inviter's account in connect, which would overwrite a link to
  // somebody else. One that is linked to the inviter already may pass.
  if (contact?.relation_id && contact.relation_id !== inviter.id) {
    throw invalid({ contact_id: 'This contact is connected with somebody else.' });
  }
  connect(call, invite, call.me, contact?.id);
});

export const refusal = feedAnswer(FeedAction.DeclineConnection, (call, item) => {
  if (item.user_id !== call.me.id) throw notFound();
  const { invite } = asked(call, item);
  call.store.change(invites, invite.id, { is_answered: true });
  const client = call.store.find(clients, invite.clientId);
  // Without a contact behind the invitation there is no status to change and nobody to tell.
  if (!client) return;
  changeConnection(call, client.id, { status: ContactStatus.Declined });
  tellAnswered(call, client, call.me, FeedType.InvitationDeclineConnection);
});

/** As landlords answer those who ask them. */
function askedByOther(call: Call, item: FeedRow): ReturnType<typeof asked> {
  // Requests to a landlord go to the account and not to one user, so an item with a user belongs
  // to acceptance or refusal.
  if (item.user_id) throw notFound();
  call.demand('contacts', 'edit');
  return asked(call, item);
}

export const ignoring = feedAnswer(FeedAction.IgnoreInvite, (call, item) => {
  const { invite } = askedByOther(call, item);
  call.store.change(invites, invite.id, { is_answered: true });
  const client = call.store.find(clients, invite.clientId);
  // The contact turns to declined as in refusal, but no news goes to the inviter.
  if (client) changeConnection(call, client.id, { status: ContactStatus.Declined });
});

/** The person comes into the address book, and is asked in turn. */
export const askingBack = feedAnswer(FeedAction.SendInvite, (call, item) => {
  const { invite, inviter } = askedByOther(call, item);
  const { is_confirmed } = call.body({ is_confirmed: optional(yesNo) });
  const { accountId } = call.me;
  const { store } = call;
  const role = roleOf(inviter);
  if (!role) throw notFound();
  if (role === UserClientRole.Owner && store.find(userTable, accountId)?.mode !== UserLandlordMode.PM) {
    throw forbidden('Only property managers work together with owners.');
  }
  if (contactOf(call, accountId, inviter.accountId)) throw invalid({}, 'You are connected already.');
  const known = entryFor(call, inviter, role, accountId);
  // Nothing has been written yet, so the same request can come again with is_confirmed, and then
  // the known contact is used instead of a second one.
  if (known && !is_confirmed) throw new Refusal(RESET_CONTENT, undefined);
  // The contact takes the inviter's address, because the invitation below goes to the email of
  // this row.
  const contact = known
    ? store.change(clients, known.id, { archived_at: null, is_applicant: false, email: inviter.email })
    : store.add(clients, { ...contactFor(call, inviter, role, accountId), email: inviter.email, created_at: call.now });
  store.change(invites, invite.id, { is_answered: true });
  inviteContact(call, contact);
});
