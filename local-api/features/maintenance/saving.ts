/*
 * Creates and changes maintenance requests on behalf of whoever is signed in. A new request passes
 * through check and then addRequest, which stores the row, fills in its accounts and numbers, and
 * hands over to keepParts for files, materials, tenants and sharing. A change runs its refusals
 * first, then writes history, the merged row and the same parts. A caller that enters at
 * addRequest skips check and has to bring attributes that fit together.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { UserRoleHelper } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { maintenanceStatusI18n } from '@app/features/maintenance/api/maintenance-labels';
import { maintenancePermissionsOf } from '@app/features/maintenance/api/maintenance-permissions';
import { MaintenanceConfig, MaintenanceStatus } from '@app/features/maintenance/api/maintenance-terms';
import type { Call } from '../../core/call';
import { forbidden, invalid } from '../../core/errors';
import { allOptional } from '../../core/fields';
import { saveNested } from '../../core/nested';
import { sentAttributes } from '../../core/sent-attributes';
import type { Work } from '../../core/work';
import { type ClientRow, clients } from '../contacts/clients';
import { contactOf } from '../contacts/connected';
import { inviteOnce } from '../contacts/connections';
import { equipment } from '../equipment/equipment';
import { isCurrent } from '../leases/lease-status';
import { leasesOfContact } from '../leases/leases';
import { demandOrder } from '../properties/home-records';
import { properties, units } from '../properties/properties';
import { remember, rememberFiles } from '../timeline/history';
import { newAssigneeOf } from './default-assignees';
import { rentalsOf } from './rentals';
import { share } from './request-access';
import { type SentRequest, type SentWork, requestFields, workFields } from './request-fields';
import { requestTenants } from './request-parts';
import { type RequestRow, requestFiles, requests, tenantIdsOf } from './requests';
import { settingsOf } from './settings';
import { assign, moveTo, tellAssignee } from './working';

const kind = EntityKind.Workorder;

/**
 * What may be sent depends on the role. A role without an entry gets no fields at all.
 */
const fieldsOf = ({ me }: Call) => requestFields[me.role!] ?? {};

/** Refuses what doesn't fit together, as far as it is known. Whoever has moved out may stay on a request, and so may what was moved. */
export function check(call: Call, sent: SentRequest, request?: RequestRow): void {
  const { me, store } = call;
  // What is sent wins over what is stored, so a change that sends just unit_id is held against the
  // property already on the request. On creation there is no request, and the sent values stand
  // alone.
  const { property_id, unit_id } = { ...request, ...sent };
  const errors: Record<string, string> = {};

  // A request stored without a property may still be given one. Errors are gathered by field and
  // thrown together further down.
  if (request?.property_id && property_id !== request.property_id) errors['property_id'] = 'A request stays with its property.';
  if (request?.landlord_id && sent.property && UserRoleHelper.isProfessionalRole(me.role)) {
    errors['property'] = 'The landlord knows where it is.';
  }
  if (UserRoleHelper.isTenantRole(me.role)) {
    // Property and unit have to match the same rental. The result counts only if one of the two
    // was sent, so a tenant who no longer rents there can still change other fields.
    const isTheirs = rentalsOf(call).some((rental) => rental.property_id === property_id && rental.unit_id === unit_id);
    if ((sent.property_id || sent.unit_id) && !isTheirs) errors['unit_id'] = 'You do not rent this home.';
  } else if (unit_id && store.find(units, unit_id)?.property_id !== property_id) {
    errors['unit_id'] = 'This unit belongs to another property.';
  }

  // Tenants already on the request are exempt from the checks below. On creation nobody is known,
  // so everyone sent is checked.
  const known = request ? tenantIdsOf(request, store) : [];
  const added = sent.tenants?.filter(({ item }) => !known.includes(item.id)) ?? [];
  const livesThere = (id: number) =>
    leasesOfContact(id, store).some((lease) => lease.property_id === property_id && isCurrent(lease, call));
  // With nobody added, every() holds for the empty list and no error arises. Both rules write to
  // the same key, so the missing email address is looked at once everyone added is known to live
  // there.
  if (!added.every(({ item }) => livesThere(item.id))) errors['tenants'] = 'Only tenants of this property can be added.';
  else if (added.some(({ item, shared }) => shared && !store.find(clients, item.id)?.email)) {
    errors['tenants'] = 'Nothing can be shared with a tenant who has no email address.';
  }

  // Equipment follows the same rule as tenants: a piece already on the request may stay after it
  // was moved, a new one must be at the property.
  const isElsewhere = (id: number) => !request?.equipment_ids?.includes(id) && store.find(equipment, id)?.property_id !== property_id;
  if (sent.equipment?.some(isElsewhere)) errors['equipment'] = 'This equipment belongs to another property.';

  if (sent.available_on?.some(({ periods }) => !periods.length)) errors['available_on'] = 'Choose at least one time for each day.';
  // Counts the files that were sent. A video is a field of its own and isn't included.
  if ((sent.files?.length ?? 0) > MaintenanceConfig.MAX_ATTACHMENTS) {
    errors['files'] = `There can be ${MaintenanceConfig.MAX_ATTACHMENTS} at most.`;
  }
  if (Object.keys(errors).length) throw invalid(errors);
  // The order of the dates is looked at after the errors by field were thrown. Merging again means
  // that a change of one date is compared with the stored other one.
  const { initiated_at, due } = { ...request, ...sent };
  demandOrder([initiated_at ?? null, due ?? null], request && [request.initiated_at, request.due], 'due');
}

/**
 * Starting values of a new row. They are spread first, so whatever follows replaces them. The
 * satisfies clause checks the names against RequestRow without widening the type.
 */
export const emptyRequest = {
  text: null,
  due: null,
  property_id: null,
  unit_id: null,
  place: null,
  client_id: null,
  assignee_id: null,
  assignee_type: null,
  agreement: null,
  is_assignee_shared: false,
  is_owner_shared: false,
  recurring_id: null,
  equipment_ids: [],
  available_on: [],
  entry_allowed: false,
  residence_alarm_code: null,
  residence_pets: [],
  status_changed_at: null,
  from: null,
  to: null,
  labor_time_hours: null,
  labor_time_minutes: null,
  has_returned_key: null,
} satisfies Partial<RequestRow>;

/** Nobody needs the code who may not enter. */
const withoutCode = <Request extends Partial<RequestRow>>(request: Request): Request =>
  request.entry_allowed ? request : { ...request, residence_alarm_code: null };

/**
 * Turns what a form sends into columns. A field left out adds no column, so a change leaves the
 * stored value alone. For the client, undefined means not sent, while null clears client_id. An
 * empty equipment list is still a list and replaces the stored one.
 */
function toRow({ client, equipment: equipment_ids, property, ...sent }: SentRequest, { me }: Call): Partial<RequestRow> {
  // These four aren't columns to be copied. They are taken out here and saved by keepParts.
  const { files: _files, materials: _materials, tenants: _tenants, video: _video, ...own } = sent;
  // Any other place is on record.
  const place = UserRoleHelper.isProfessionalRole(me.role) &&
    property && { ...property, name: property.name || property.address.street_address };
  return {
    ...own,
    ...(equipment_ids && { equipment_ids }),
    ...(client !== undefined && { client_id: client?.id ?? null }),
    ...(place && { place }),
  };
}

/** Connected tenants have it at once, others are asked to connect. */
function keepTenants(call: Call, request_id: number, sent: SentRequest['tenants']): void {
  // No list means leave the tenants as they are, whereas an empty list removes them all.
  if (!sent) return;
  const { store } = call;
  const before = store.by(requestTenants, 'request_id', request_id);
  // Compared by contact, since the ids of the joining rows say nothing about who is meant.
  for (const { id, contact_id } of before) if (!sent.some(({ item }) => item.id === contact_id)) store.remove(requestTenants, id);
  for (const { item, shared: isWanted } of sent) {
    const client = store.find(clients, item.id)!;
    const known = before.find(({ contact_id }) => contact_id === client.id);
    // Sharing is not taken back here: with a stored true and a sent false the result is true. A
    // tenant who is new to the request is shared with if that was asked for or if their status is
    // Accepted.
    const shared = known ? known.shared || isWanted : isWanted || client.status === ContactStatus.Accepted;
    if (!known) store.add(requestTenants, { request_id, contact_id: client.id, shared });
    else if (shared !== known.shared) store.change(requestTenants, known.id, { shared });
    // Runs when sharing begins, so saving the same list again leads to no second invitation.
    if (shared && !known?.shared) inviteOnce(call, client);
  }
}

/**
 * Saves what lives outside the plain columns and needs the id of a stored request. Tenants are
 * kept before share runs. The row is read again at the end, so the caller gets its state after all
 * of these steps.
 */
function keepParts(call: Call, request: RequestRow, { files, materials, tenants, video }: SentRequest, isToTalk?: boolean): RequestRow {
  requestFiles.keep(call, request.id, { files, video });
  saveNested(call, requests, request, 'materials', materials);
  keepTenants(call, request.id, tenants);
  share(call, request.id, isToTalk);
  return call.store.find(requests, request.id)!;
}

/** Whom the landlord wants to have the requests of a property. A connected service pro sees them at once. */
export function assigneeFor(work: Work, propertyId: number | undefined): Partial<RequestRow> {
  // Without a default assignee the result is empty, and spreading it leaves the nulls of
  // emptyRequest in place.
  const { type, assignable } = newAssigneeOf(work, propertyId ?? null) ?? {};
  if (!type || !assignable) return {};
  const is_assignee_shared = type === AssigneeType.Professional && assignable.isConnected;
  return { assignee_id: assignable.id, assignee_type: type, is_assignee_shared };
}

export function create(call: Call): RequestRow {
  const sent: SentRequest = sentAttributes(call, requests, fieldsOf(call));
  // Comes before the first write, so a refused request leaves no row behind.
  check(call, sent);
  return addRequest(call, sent);
}

/** From whoever is signed in, be it by a form or by what they have done elsewhere. */
export function addRequest(call: Call, sent: SentRequest): RequestRow {
  const { me, now, store } = call;
  const author_id = me.accountId;
  const landlord_id = store.find(properties, sent.property_id)?.accountId ?? null;
  // The order decides who wins: sent values replace the empty ones, and the default assignee and
  // the landlord's setting for owners come after both.
  const row = {
    ...emptyRequest,
    ...toRow(sent, call),
    ...assigneeFor(call, sent.property_id),
    is_owner_shared: settingsOf(store, landlord_id).auto_share_with_owners,
    status: MaintenanceStatus.New,
    created_at: now,
    author_id,
    landlord_id,
    accounts: [],
    numbers: [],
  };
  // The row is stored with empty accounts and numbers first, because the author's number is the id
  // that it gets here.
  const { id } = store.add(requests, withoutCode(row) as Partial<RequestRow> as RequestRow);
  // Accounts and numbers run in parallel, one number for each account. If account 5 reports to
  // landlord 2 and the row gets id 1701, accounts are [5, 2] and numbers [1701, a new id]. A
  // landlord's own request has one of each.
  const accounts = landlord_id && landlord_id !== author_id ? [author_id, landlord_id] : [author_id];
  const made = store.change(requests, id, { accounts, numbers: accounts.map((account) => (account === author_id ? id : store.newId())) });
  remember(call, kind, id, TimelineAction.Created);
  // Who reports it stands on it.
  const reporter = landlord_id && reporterOf(call, landlord_id, made);
  if (!reporter) return keepParts(call, made, sent, false);
  store.add(requestTenants, { request_id: id, contact_id: reporter.id, shared: true });
  // The sent tenants are dropped on purpose. keepTenants would remove the reporter added just
  // above if the list didn't name them, and undefined makes it leave the rows alone.
  return keepParts(call, made, { ...sent, tenants: undefined }, false);
}

/** In the landlord's address book. Whoever has moved in by an application lives there without being connected. */
function reporterOf(call: Call, landlordId: number, { author_id, property_id }: RequestRow): ClientRow | undefined {
  const { store } = call;
  const livesThere = ({ id }: ClientRow) =>
    leasesOfContact(id, store).some((lease) => lease.property_id === property_id && isCurrent(lease, call));
  const known = store.by(clients, 'relation_id', author_id).filter(({ accountId }) => accountId === landlordId);
  // The connected contact comes first. Otherwise it takes a client of this landlord that is
  // related to the author and has a current lease at the property.
  return contactOf(call, landlordId, author_id) ?? known.find(livesThere);
}

/**
 * All refusals come before the first entry in the history, so that a refused change leaves no
 * trace there.
 */
export function change(call: Call): RequestRow {
  const { store } = call;
  const request = call.row(requests);
  call.body({}, asSent(request, call));
  const fields = { ...allOptional(fieldsOf(call)), ...workFields(call) };
  const { assignee, status, ...sent }: SentRequest & SentWork = sentAttributes(call, requests, fields);
  // Sending the status that the request already has doesn't count as a move.
  const isMoved = status !== undefined && status !== request.status;
  // What is archived can only be brought back.
  if (!isMoved || assignee !== undefined || Object.keys(sent).length) demandEditable(call, request);
  check(call, sent, request);
  if (status === MaintenanceStatus.Resolved && isMoved) throw invalid({}, 'A request is resolved with a report of the work.');
  demandOwnWords(call, request, sent);
  if (Object.keys(sent).length) remember(call, kind, request.id, TimelineAction.Changed);
  rememberFiles(call, kind, request.id, [sent.files ?? [], sent.video ?? []].flat());
  // The code is judged on the merged row. If entry is allowed on record and just a title is sent,
  // the code stays; judged on the sent fields alone it would be lost. What assign and moveTo
  // return is spread last and wins.
  const changed = store.change(requests, request.id, {
    ...withoutCode({ ...request, ...toRow(sent, call) }),
    ...(assignee !== undefined && assign(call, request, assignee)),
    ...(isMoved && moveTo(call, request, status)),
  });
  if (isMoved) remember(call, kind, request.id, TimelineAction.ChangedStatus, { text: maintenanceStatusI18n[status] });
  if (isMoved && status === MaintenanceStatus.Canceled) tellAssignee(call, changed);
  // Naming an assignee passes true. Clearing it with null, or not sending it, passes undefined.
  return keepParts(call, changed, sent, assignee ? true : undefined);
}

/** A tenant adds pictures to what somebody else has reported, and changes nothing else of it. */
function demandOwnWords({ me }: Call, { author_id }: RequestRow, sent: SentRequest): void {
  // Tenants who reported the request themselves pass, and so does every other role.
  const isOthers = UserRoleHelper.isTenantRole(me.role) && author_id !== me.accountId;
  if (isOthers && Object.keys(sent).some((key) => key !== 'files' && key !== 'video')) {
    throw forbidden('Only who has reported a request can change it.');
  }
}

/**
 * The statuses in which a request can be edited depend on the role.
 */
export function demandEditable({ me }: Call, { status }: RequestRow): void {
  if (!maintenancePermissionsOf(me.role).edit.includes(status)) throw forbidden('This request can no longer be edited.');
}

/** Lists that forms send in another way than they read them. */
const asSent = ({ id, equipment_ids, place }: RequestRow, { store }: Call): object => ({
  // It is sent as a whole.
  assignee: null,
  // Without a name of its own it is called after its street, also after a change.
  property: place && { ...place, name: place.name === place.address.street_address ? null : place.name },
  equipment: equipment_ids ?? [],
  tenants: store
    .by(requestTenants, 'request_id', id)
    .map((tenant) => ({ id: tenant.id, item: { id: tenant.contact_id }, shared: tenant.shared })),
});
