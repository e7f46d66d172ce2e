import { DateTime } from 'luxon';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { ContactErrorCode } from '@app/features/contacts/contact/api/contact-error-code';
import { LeaseInvoicingType, LeaseStatus } from '@app/features/leases/api/lease';
import { LeaseRules } from '@app/features/leases/api/lease-rules';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { goesWith, routes } from '../../core/feature';
import { allOptional, date, idOf, maybe, optional, receive, text } from '../../core/fields';
import { todayOf } from '../../core/user';
import { clients, isWaiting } from '../contacts/clients';
import { demandOnlyContact, refuse } from '../contacts/connections';
import { filesSent } from '../files/row-files';
import { units } from '../properties/properties';
import { addNote, history, remember, rememberFiles } from '../timeline/history';
import { notes } from '../timeline/notes';
import { timeline } from '../timeline/timeline.part';
import { demandRoom, setAdditional, setDeposits, setRent } from './lease-charges';
import { insuranceFields, notificationFields, residentFields, transactionFields } from './lease-fields';
import { activatedLease, landlordLease, leaseMoney } from './lease-record';
import { endOf, statusOf } from './lease-status';
import { demandHome, demandInUse, nextNumber, occupantsOf, termsOf } from './lease-terms';
import { demandInsurance, demandNobodyCutOff, demandOwnInvoices, demandTenants, setTenants, shareLease, shareWith } from './lease-tenants';
import { leasePapers } from './lease-papers.part';
import { stampFees } from './late-fees';
import { noDetails } from './interested-party';
import { type LeaseRow, hasPendingAgreements, leaseFiles, leaseRoommates, leases, successorOf, whyNotEnded } from './leases';
import { allSteps, emptyLease, managementFeesOf, noSteps, termsOfHome } from './new-lease';
import { followHome, followStart, postDue } from './posting';
import { removeLease } from './removal';
import { tenantsOf } from './tenants';

const section = 'leases';
const path = '/landlord/leases';

export const leaseTimeline = timeline(EntityKind.Lease, leases);
export const notesOfLease = goesWith(leases, notes, 'entity_id', { entity_type: EntityKind.Lease });
export const historyOfLease = goesWith(leases, history, 'entity_id', { entity_type: EntityKind.Lease });

const unchangeable = () => invalid({}, 'Only drafts and active leases can be changed.');

/** Drafts and active ones. Whoever has just put off the first day goes on to the next parts of the form. */
function editable(call: Call): LeaseRow {
  const lease = call.row(leases);
  const status = statusOf(lease, call);
  if (!LeaseRules.canEdit(status) && status !== LeaseStatus.Future) throw unchangeable();
  return lease;
}

function changed(call: Call, lease: LeaseRow, changes: Partial<LeaseRow>): LeaseRow {
  const successor = successorOf(lease, call.store);
  const end = endOf({ ...lease, ...changes });
  if (successor && end !== endOf(lease)) {
    throw invalid({ rent_to: `This lease has been renewed, and ends before lease #${successor.name} begins.` });
  }
  // Nobody could change it any more.
  if (lease.activated_on && end && end !== endOf(lease) && end < todayOf(lease.accountId, call)) {
    throw invalid({ rent_to: 'This day is over. To end the lease on it, choose “End lease”.' });
  }
  const renewed = call.store.find(leases, lease.previous_id);
  if (renewed && changes.rent_from && changes.rent_from !== lease.rent_from) {
    throw invalid({ rent_from: `This lease renews #${renewed.name}, and keeps its first day.` });
  }
  // A draft is written in steps.
  if (lease.activated_on) remember(call, EntityKind.Lease, lease.id, TimelineAction.Changed);
  const now = call.store.change(leases, lease.id, changes);
  if (now.rent_from !== lease.rent_from) followStart(call, now, lease.rent_from);
  if (now.unit_id !== lease.unit_id) followHome(call, now);
  return now;
}

function create(call: Call) {
  const { store } = call;
  const { accountId } = call.me;
  const {
    name,
    property_id,
    unit_id,
    residents,
    resident_ids,
    additional_occupants,
    step_info,
    application_id = null,
    flow: _flow,
    ...terms
  } = call.body(residentFields);
  const tenants = resident_ids ?? residents.map(({ user_client_id }) => user_client_id);
  demandHome(call, property_id, unit_id);
  demandTenants(call, tenants);
  const { lease_type, convert_type_after_end } = emptyLease;
  const begun = {
    lease_type,
    convert_type_after_end,
    rent_from: call.today,
    rent_to: null,
    roommate_invoicing_type: LeaseInvoicingType.Combined,
  };
  const lease = store.add(leases, {
    ...emptyLease,
    accountId,
    property_id,
    unit_id,
    application_id,
    name: name ?? nextNumber(call),
    ...termsOf(terms, begun),
    additional_occupants: occupantsOf(additional_occupants),
    management_fee_settings: managementFeesOf(property_id, store),
    ...termsOfHome(unit_id, store),
    step_info: { ...noSteps, ...step_info, residents: true },
  });
  remember(call, EntityKind.Lease, lease.id, TimelineAction.Created);
  setTenants(call, lease, tenants, residents);
  demandOwnInvoices(call, lease);
  return { id: lease.id };
}

function updateResidents(call: Call): void {
  const before = editable(call);
  const { property_id = before.property_id, unit_id = before.unit_id, ...sent } = call.body(allOptional(residentFields));
  const { name, residents = [], resident_ids, additional_occupants, step_info, flow: _flow, ...terms } = sent;
  demandHome(call, property_id, unit_id);
  const lease = changed(call, before, {
    property_id,
    unit_id,
    name: name ?? before.name,
    ...termsOf(terms, before),
    ...(additional_occupants !== undefined && { additional_occupants: occupantsOf(additional_occupants) }),
    ...(property_id !== before.property_id && { management_fee_settings: managementFeesOf(property_id, call.store) }),
    ...(unit_id !== before.unit_id && termsOfHome(unit_id, call.store)),
    step_info: { ...before.step_info, ...step_info },
  });
  const tenants = resident_ids ?? (sent.residents && residents.map(({ user_client_id }) => user_client_id));
  if (tenants) {
    demandTenants(call, tenants);
    const present = call.store.by(leaseRoommates, 'lease_id', lease.id);
    const left = present.flatMap(({ contact_id }) => (tenants.includes(contact_id) ? [] : contact_id));
    if (left.length && hasPendingAgreements(lease, call.store))
      throw invalid({ resident_ids: 'Agreements with these tenants are being signed. Cancel them before somebody leaves.' });
    if (lease.activated_on) demandNobodyCutOff(call, tenants, left);
    const known = present.flatMap(({ contact_id, is_shared }) => (is_shared ? contact_id : []));
    setTenants(call, lease, tenants, residents);
    if (lease.activated_on) shareLease(call, lease, known);
  }
  if (tenants || lease.roommate_invoicing_type !== before.roommate_invoicing_type) demandOwnInvoices(call, lease);
  postDue(call, lease.id);
}

function updateTransactions(call: Call): void {
  // First of all, what was due under the old terms.
  postDue(call, editable(call).id);
  const before = call.row(leases);
  const { lease_transactions, step_info, ...terms } = call.body(transactionFields);
  const { rent, deposits, additional } = lease_transactions;
  const lease = changed(call, before, { ...termsOf(terms, before), step_info: { ...before.step_info, ...step_info } });
  if (lease.roommate_invoicing_type !== before.roommate_invoicing_type) demandOwnInvoices(call, lease);
  if (rent) setRent(call, lease, rent);
  if (deposits) setDeposits(call, lease, deposits);
  if (additional) setAdditional(call, lease, additional);
  demandRoom(call, lease);
  postDue(call, lease.id);
}

function updateNotifications(call: Call): void {
  const before = editable(call);
  const { lease_type: _type, management_fee_enabled: _enabled, step_info, ...changes } = call.body(notificationFields);
  const sent = Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined));
  const { late_fee_settings: fees } = sent as Pick<Partial<LeaseRow>, 'late_fee_settings'>;
  const late = fees && { late_fee_settings: stampFees(call, before.late_fee_settings, fees) };
  changed(call, before, { ...sent, ...late, step_info: { ...before.step_info, ...step_info } });
  postDue(call, before.id);
}

/** A whole lease may come, in an old state: only the insurance of it counts. */
function updateInsurance(call: Call): void {
  const lease = call.row(leases);
  if (![LeaseStatus.Active, LeaseStatus.Future, LeaseStatus.NotActive].includes(statusOf(lease, call))) throw unchangeable();
  const fields = { ...insuranceFields, residents: optional(residentFields.residents) };
  const known = Object.entries(call.sent(() => true)).filter(([key]) => Object.hasOwn(fields, key));
  const sent = receive(call, fields, Object.fromEntries(known));
  const { insurance_details } = sent;
  demandInsurance(call, lease.id, sent);
  changed(call, lease, {
    ...(insurance_details && { insurance_details: { ...noDetails, ...insurance_details } as LeaseRow['insurance_details'] }),
    step_info: { ...lease.step_info, ...sent.step_info },
  });
  if (!sent.can_update_property || !insurance_details) return;
  const { isMobileHome = null, constructionTypeMasonry = null } = insurance_details;
  const answers = { insurance_is_mobile_home: isMobileHome, insurance_is_construction_type_masonry: constructionTypeMasonry };
  call.store.change(units, lease.unit_id, answers);
}

function cancelInsurance(call: Call): void {
  for (const { id } of call.store.by(leaseRoommates, 'lease_id', call.row(leases).id)) {
    call.store.change(leaseRoommates, id, { is_insurance_required: false });
  }
}

/** Pressed twice, it posts nothing twice. */
function activate(call: Call) {
  const lease = call.row(leases);
  if (!lease.activated_on) {
    demandInUse(call, lease.property_id);
    demandTenants(call, tenantsOf(lease, call.store));
    demandRoom(call, lease);
    shareLease(call, changed(call, lease, { activated_on: call.today, step_info: allSteps }));
    remember(call, EntityKind.Lease, lease.id, TimelineAction.Started);
  }
  postDue(call, lease.id);
  return activatedLease(call, call.row(leases));
}

/** Its last day may have passed, or be to come: until then, it can be ended anew. */
function end(call: Call): void {
  const lease = call.row(leases);
  if (!LeaseRules.canEnd(statusOf(lease, call))) throw invalid({}, 'This lease can not be ended.');
  const { date: move_out_date, note } = call.body({ date, note: maybe(text(3000)) });
  if (move_out_date < lease.rent_from) throw invalid({ date: 'The lease had not begun on this day.' });
  const reason = whyNotEnded(lease, call);
  if (reason) throw invalid({ date: reason });
  // It would bring no rent for the days between. One that has run out may be closed on any day until today.
  const lastDay = endOf({ ...lease, move_out_date: null });
  if (lastDay && move_out_date > lastDay && move_out_date > call.today) {
    const day = DateTime.fromISO(lastDay).toFormat('MMMM d, yyyy');
    throw invalid({ date: `The lease runs no longer than ${day}. Choose that day, or an earlier one.` });
  }
  call.store.change(leases, lease.id, { move_out_date });
  remember(call, EntityKind.Lease, lease.id, TimelineAction.Ended);
  if (note) addNote(call, { entity_type: EntityKind.Lease, entity_id: lease.id, text: note });
  postDue(call, lease.id);
}

function share(call: Call): void {
  const lease = call.row(leases);
  const { tenant_id } = call.body({ tenant_id: idOf('userClient') });
  const roommate = call.store.by(leaseRoommates, 'lease_id', lease.id).find(({ contact_id }) => contact_id === tenant_id);
  if (!roommate) throw invalid({ tenant_id: 'This tenant does not stand on the lease.' });
  const client = call.row(clients, tenant_id);
  if (!client.email) throw refuse(ContactErrorCode.NoAccessWithoutEmail, 'This contact has no email address.');
  if ([LeaseStatus.Ended, LeaseStatus.NotActive].includes(statusOf(lease, call))) throw invalid({}, 'This lease can not be shared.');
  demandOnlyContact(call, client);
  if (roommate.is_shared && isWaiting(client, call)) {
    throw refuse(
      ContactErrorCode.NoAccessRecentlyRequested,
      'This contact was invited recently. Please wait an hour before you try again.',
    );
  }
  shareWith(call, roommate);
}

function updateAttachments(call: Call) {
  const lease = call.row(leases);
  if (hasPendingAgreements(lease, call.store))
    throw invalid({}, 'The agreements are being signed. Until then the attachments stay as they are.');
  const { files } = call.record(leases, lease, ['files']);
  const { files_shared: shared, files_private } = call.body({ files_shared: filesSent, files_private: filesSent }, { files_shared: files });
  // Papers that both sides keep have a place of their own.
  const files_shared = shared?.filter(({ owner }) => !call.registry.of(leasePapers).some(({ type }) => type === owner?.type));
  for (const sent of [files_shared, files_private]) rememberFiles(call, EntityKind.Lease, lease.id, sent);
  leaseFiles.keep(call, lease.id, { files: files_shared, files_private });
  const told = call.record(leases, lease, ['files', 'files_private']);
  return { files: told.files, files_private: told.files_private };
}

export const landlordLeaseRoutes = routes((api) => {
  api.get(`${path}/number`, { section }, (call) => ({ number: nextNumber(call) }));
  api.post(`${path}/resident`, { section }, create);
  api.get(`${path}/:id`, { section }, (call) => landlordLease(call, call.row(leases)));
  api.delete(`${path}/:id`, { section }, (call) => removeLease(call, call.row(leases)));
  api.get(`${path}/:id/transactions`, { section }, (call) => leaseMoney(call, call.row(leases)));
  api.put(`${path}/:id/resident`, { section }, updateResidents);
  api.put(`${path}/:id/transactions`, { section }, updateTransactions);
  api.put(`${path}/:id/notifications`, { section }, updateNotifications);
  api.put(`${path}/:id/insurance`, { section }, updateInsurance);
  api.delete(`${path}/:id/insurance`, { section, action: 'edit' }, cancelInsurance);
  api.put(`${path}/:id/activate`, { section }, activate);
  api.put(`${path}/:id/end`, { section }, end);
  api.post(`${path}/:id/share`, { section, action: 'edit' }, share);
  api.put(`${path}/:id/attachments`, { section }, updateAttachments);
});
