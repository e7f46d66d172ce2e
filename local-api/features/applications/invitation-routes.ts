/*
 * Lets a renter accept, decline or claim an invitation, and lets the one who applies cancel an
 * invitation or unlink somebody added. By id or by token, accept and claim find the row and then
 * share follow, which hands over the waiting application or begins a new one for the listing.
 * Afterwards the invitation carries the renter's id, and the other checks go by that.
 */
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { fullName, userTable } from '../../core/user';
import { type ApplicationRow, applications } from './applications';
import { isAdded } from './applicants';
import { type Started, apply, endFirstSteps } from './applying';
import { type ApplicationInvitation, applicationInvitations } from './invitations';
import { invitations, isOver } from './invited';
import { takeOver } from './starting';

const GONE = 'This invitation is no longer valid.';

/** The second time it leads to the same application. */
function follow(call: Call, { id, application_id, listing_id, sender_id, userId }: ApplicationInvitation): Started {
  // The userId taken apart above is the one from before the change below, so takeOver runs the
  // first time only. A repeated call finds the application taken over already and just returns its
  // id.
  const { me, store } = call;
  if (sender_id === me.id) throw forbidden('You can’t follow your own invitation.');
  const waiting = store.find(applications, application_id);
  if (waiting && !userId) takeOver(call, waiting);
  endFirstSteps(call);
  store.change(applicationInvitations, id, { userId: me.id });
  return waiting ? { application_id: waiting.id } : apply(call, listing_id!);
}

function accept(call: Call): Started {
  // Read straight from the store, because the resource hides an invitation once it is followed,
  // even from the one who has followed it.
  const invitation = call.store.find(applicationInvitations, call.id);
  // An answer may have been lost, and another tab may have been quicker.
  if (invitation?.userId !== call.me.id && !call.seen(invitations, call.id)) throw notFound(GONE);
  return follow(call, invitation!);
}

function claim(call: Call): Started {
  const [invitation] = call.store.by(applicationInvitations, 'token', call.asked.params['token']);
  // While nobody has followed, the caller's own id stands in and the comparison passes. An
  // invitation followed by somebody else gets the same answer as an unknown token.
  if (!invitation || (invitation.userId ?? call.me.id) !== call.me.id) throw notFound(GONE);
  // This matters before the first time only: whoever has followed may come back later.
  if (!invitation.userId && isOver(invitation, call)) throw notFound(GONE);
  return follow(call, invitation);
}

/** Who doesn’t want to apply is no applicant: the one who has asked hears of it. */
function decline(call: Call): void {
  const { me, store } = call;
  const invitation = call.seen(invitations, call.id);
  if (!invitation) throw notFound(GONE);
  // A landlord's invitation has no application behind it, so its own row goes and no e-mail is
  // sent.
  if (!invitation.application_id) return store.remove(applicationInvitations, invitation.id);
  call.removeWhole(applications, invitation.application_id);
  call.mail({
    to: store.find(userTable, invitation.sender_id)!.email,
    subject: `${fullName(me)} has declined your invitation`,
    text: `${fullName(me)} won’t apply together with you, and is no longer part of your application.`,
  });
}

function cancel(call: Call): void {
  const invitation = call.store.find(applicationInvitations, call.id);
  const application = call.store.find(applications, invitation?.application_id);
  if (!invitation || !application || !isAdded(application, call)) throw notFound(GONE);
  // Once followed, the application is another renter's, and removing it would take their entries
  // along.
  if (invitation.userId) throw invalid({}, 'The invitation has been accepted meanwhile. You can unlink the applicant instead.');
  call.removeWhole(applications, application.id);
}

function unlink(call: Call): void {
  const application = call.store.find<ApplicationRow>(applications, call.id);
  // Without a user_id nobody has taken the application over yet, and there is no one to unlink.
  if (!application?.user_id || !isAdded(application, call)) throw notFound();
  // Only the tie is cut. The row keeps its user_id, so the other renter goes on with an
  // application of their own.
  call.store.change(applications, application.id, { root_id: null, send_invitation: false, relation: null });
}

export const invitationRoutes = routes((api) => {
  const path = '/tenant/applications/invitations';
  // The newest first: few are shown above the renter's applications.
  api.get(path, (call) => listDocument(call, invitations, [...call.store.by(invitations, 'email', call.me.email)].reverse()));
  api.put(`${path}/:id/accept`, accept);
  api.put(`${path}/:id/decline`, decline);
  api.patch(`${path}/:token/claim`, claim);
  api.delete('/applications/invitations/:id', { section: 'applications', action: 'edit' }, cancel);
  api.put('/applications/:id/unlink', { section: 'applications' }, unlink);
});
