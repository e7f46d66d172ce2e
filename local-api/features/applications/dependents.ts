/*
 * Serves the requests that add, change and delete the people listed on an application besides the
 * one who applies. Adding checks the root application first and then begins a row beside it, while
 * changing and deleting fetch the row through a common guard. Adding and changing end in the same
 * function, which merges, checks and stores the values and sends an invitation if one is asked
 * for. From then on the guard refuses to touch that person here.
 */
import { type ApplicationCustomization } from '@app/features/applications/api/customization';
import { ApplicationLimitConfig } from '@app/features/applications/api/record-section';
import type { Call } from '../../core/call';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { type AllOptional, allOptional, date, maybe, optional, record, type Sent, text, whole, yesNo } from '../../core/fields';
import { sentAttributes } from '../../core/sent-attributes';
import { email, phone } from '../contacts/contact-fields';
import { isAdded, tellApplicant } from './applicants';
import { demandChange } from './application-routes';
import { type ApplicationRow, applications, hasReport } from './applications';
import { inviteCoApplicant } from './invited';
import { REQUIRED, lackingIn } from './missing';
import { profileOf, profiles } from './profiles';
import { beginBeside } from './starting';

const fields = {
  name: optional(record({ first: maybe(text(64)), last: maybe(text(64)) })),
  birthday: maybe(date),
  email: maybe(email(128)),
  phone: maybe(phone),
  relation: maybe(text(64)),
  send_invitation: optional(yesNo),
};
const most = ApplicationLimitConfig.SECTION.additional_occupants;

/** They are told of as the others of the same application are. */
const told = (call: Call, id: number) => {
  const { id: _id, ...attributes } = tellApplicant(call.store.find(applications, id)!, call);
  return { data: { type: applications.type, id: String(id), attributes } };
};

/** Whoever is invited has the link from then on, and tells the rest themselves. */
function keep(call: Call, added: ApplicationRow, sent: Sent<AllOptional<typeof fields>>) {
  const { store, me } = call;
  const { relation = added.relation, send_invitation = false, name, ...person } = sent;
  const profile = profileOf(added, call);
  // The name is merged on its own level: { first: 'Claire' } sent for Clara Brooks gives Claire
  // Brooks, where a plain spread would lose the last name.
  const known = { ...profile, ...person, name: { ...profile.name, ...name } };
  // The merged values are checked, so a change may leave out what is already stored. Asking for an
  // invitation makes the email required, and the next lines rely on that when they use known.email
  // without a null check.
  const lacking = lackingIn(added.customization as ApplicationCustomization, 'applicants', { ...known, relation, send_invitation });
  if (lacking.length) throw invalid(Object.fromEntries(lacking.map((field) => [field, REQUIRED])));
  if (send_invitation && added.accountId === me.accountId) throw forbidden('Only the applicant can invite others to apply as well.');
  // Only the typed address is trimmed and put in lower case, so the comparison needs me.email to
  // be in that form already.
  if (send_invitation && known.email!.trim().toLowerCase() === me.email) throw invalid({ email: 'This is your own address.' });
  store.change(profiles, profile.id, known);
  store.change(applications, added.id, { relation, send_invitation });
  if (send_invitation) inviteCoApplicant(call, added, known.email!);
  return told(call, added.id);
}

/** Somebody who will live there without applying. */
function occupant(call: Call): ApplicationRow {
  // A missing row, one with a user of its own and one that fails isAdded all answer 404, so the
  // caller can't tell them apart. Only an invited person gets a 403 with the reason.
  const added = call.store.find(applications, call.id);
  if (!added || added.user_id || !isAdded(added, call)) throw notFound();
  if (added.send_invitation) throw forbidden('Whoever is invited tells the rest themselves. You can cancel the invitation.');
  return added;
}

export const dependentRoutes = routes((api) => {
  const access = { section: applications.section };
  api.post('/applications/dependents', access, (call) => {
    const { root_id, ...sent } = sentAttributes(call, applications, { ...fields, root_id: whole(1, 1e9) });
    const root = call.row(applications, root_id);
    demandChange(root, call);
    // There is one level only: an added row points to its root, and a root has no root_id itself.
    if (root.root_id) throw forbidden('Whoever was added to an application adds nobody else.');
    // The new row isn't stored yet when the others are counted, hence >=: with one fewer than the
    // limit there is room for one more, at the limit for none.
    if (call.store.by(applications, 'root_id', root.id).length >= most) throw invalid({}, `There can be ${most} at most.`);
    return keep(call, beginBeside(call, root, { relation: null, send_invitation: false }), sent);
  });
  api.patch('/applications/dependents/:id', access, (call) => {
    const added = occupant(call);
    return keep(call, added, sentAttributes(call, applications, allOptional(fields), {}, profileOf(added, call)));
  });
  api.delete('/applications/dependents/:id', access, (call) => {
    const added = occupant(call);
    if (hasReport(added, call)) throw forbidden('Somebody has paid for a report about this person. It would be deleted, too.');
    call.removeWhole(applications, added.id);
  });
});
