/*
 * Keeps one default assignee for a property and works out whether that person can take requests
 * now. assignableIn is the test behind it all: reading reaches it through defaultAssigneeOf,
 * writing through demandAssignable, and newAssigneeOf runs it again for the assignee of the whole
 * account. As the test is made on reading, a stored row whose person has dropped out is passed
 * over and not told. Routes that read, change by id or delete first look up the property among
 * those the user may see.
 */
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import type { DefaultAssignee } from '@app/features/maintenance/api/default-assignee';
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { SubAdminPermissionErrorMessages } from '@app/core/permissions/sub-admin-permission-messages';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { forbidden, invalid } from '../../core/errors';
import { extend, goesWith, routes, table } from '../../core/feature';
import { choice, idOf, whole } from '../../core/fields';
import type { Row } from '../../core/store';
import { type User, fullName, isWithdrawn, mayDo } from '../../core/user';
import type { Work } from '../../core/work';
import { userFiles, users } from '../accounts/users';
import { clientFiles, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { properties } from '../properties/properties';
import { worksWith } from '../team/access';
import { settingsOf } from './settings';

/** One for each property. */
export interface DefaultAssigneeRow extends Row {
  readonly property_id: number;
  readonly type: AssigneeType;
  /**
   * The id of a user for Landlord and of a client for Professional, so it must be read together
   * with type.
   */
  readonly assignee_id: number;
}

export const defaultAssignees = table<DefaultAssigneeRow>('default_assignee');

export const assigneeOfProperty = goesWith(properties, defaultAssignees, 'property_id');
/**
 * The type belongs to the match, here and below: a user and a client can have the same number, and
 * without it a row could be tied to the wrong one.
 */
export const assignedMember = goesWith(users, defaultAssignees, 'assignee_id', { type: AssigneeType.Landlord });
export const assignedProfessional = goesWith(clients, defaultAssignees, 'assignee_id', { type: AssigneeType.Professional });

export const membersOfProperty = extend(users, {
  filters: { property_id: ({ id }, asked, { store }) => worksWith(id, Number(asked), store) },
});

type Assigned = Pick<DefaultAssigneeRow, 'type' | 'assignee_id'>;

const readsRequests = (user: User): boolean => mayDo(user, 'workorders', 'view');

/** Whoever has left the team, lost access or closed their account gets no more requests. */
export function assignableIn(
  { store }: Work,
  accountId: number,
  { type, assignee_id }: Assigned,
  propertyId?: number,
): DefaultAssignee['assignable'] | undefined {
  if (type === AssigneeType.Landlord) {
    const user = store.find(users, assignee_id);
    // An unknown user fails here as well, since undefined is not equal to the account's id.
    if (user?.accountId !== accountId) return undefined;
    // Without a property, access to one is not asked about, and the right to see requests is
    // enough here.
    const isWorking = readsRequests(user) && (!propertyId || worksWith(user.id, propertyId, store));
    const isMember = user.role === UserRole.LandlordAdmin && !user.is_unconfirmed && !isWithdrawn(user.id, store) && isWorking;
    // The user whose id is that of the account needs none of the checks for members. In account 2,
    // user 2 passes at once, while user 11 must be a confirmed LandlordAdmin who has not
    // withdrawn, may view requests and works with the property.
    if (user.id !== accountId && !isMember) return undefined;
    return { id: user.id, name: fullName(user), email: user.email, phone: user.phone, isConnected: true };
  }
  const client = store.find(clients, assignee_id);
  if (client?.accountId !== accountId || client.role !== UserClientRole.Professional || client.archived_at) return undefined;
  const { id, email, phone, relation_id, status } = client;
  // A professional without a relation_id has no user to check and stays assignable. isConnected
  // then tells whether the contact has accepted.
  if (relation_id && isWithdrawn(relation_id, store)) return undefined;
  return { id, name: nameOf(client), email, phone, isConnected: status === ContactStatus.Accepted };
}

/**
 * The property must exist, as its accountId is read without a check. The account comes from the
 * property and not from the caller.
 */
const assignableOf = (work: Work, { property_id, ...assigned }: Omit<DefaultAssigneeRow, 'id'>) =>
  assignableIn(work, work.store.find(properties, property_id)!.accountId, assigned, property_id);

/** Whom the landlord has named for a property. */
export function defaultAssigneeOf(work: Work, property_id: number | null): DefaultAssignee | undefined {
  const [row] = work.store.by(defaultAssignees, 'property_id', property_id);
  const assignable = row && assignableOf(work, row);
  return assignable && { id: row.id, type: row.type, assignable };
}

/** Who gets its new requests: somebody of its own, or else whoever gets those of the whole account. */
export function newAssigneeOf(work: Work, property_id: number | null): Omit<DefaultAssignee, 'id'> | undefined {
  const { store } = work;
  const property = store.find(properties, property_id);
  const automatic = property && settingsOf(store, property.accountId).assignee;
  const found = defaultAssigneeOf(work, property_id);
  // The account's assignee steps in without a row for the property, and also when the row names
  // somebody who can't take requests now. An unknown property leaves automatic undefined and
  // returns here, so property is there for the next line.
  if (found || !automatic) return found;
  // The account's assignee is tested against this very property too, so a colleague who doesn't
  // work with it is not given its requests. The result has no id because no row stands behind it.
  const assignable = assignableIn(work, property.accountId, { type: automatic.type, assignee_id: automatic.id }, property.id);
  return assignable && { type: automatic.type, assignable };
}

/** With the picture that the page of the property shows. */
function tell(call: Call, property_id: number): DefaultAssignee | undefined {
  const found = defaultAssigneeOf(call, property_id);
  if (!found) return undefined;
  // Chosen by type for the same reason as the ids: the picture belongs to a user or to a client.
  const pictures = found.type === AssigneeType.Landlord ? userFiles : clientFiles;
  return { ...found, assignable: { ...found.assignable, avatar: pictures.one('avatar').made(found.assignable, call) } };
}

/**
 * The routes below ask for rights to properties, not to requests, although their path begins with
 * requests.
 */
const section = 'properties';

/** A colleague who can't open requests would leave them undone. */
export function demandReader({ me, store }: Call, { type, assignee_id }: Assigned, field: string): void {
  const user = type === AssigneeType.Landlord ? store.find(users, assignee_id) : undefined;
  // Professionals, unknown ids and users of other accounts pass here without an error, because
  // user is then missing or of another account. Refusing them is left to assignableIn.
  if (user?.accountId !== me.accountId || readsRequests(user)) return;
  throw invalid({ [field]: `${fullName(user)} has no access to requests, and would never see them. Choose somebody else.` });
}

/** Whoever the account can give the requests of a property. */
export function demandAssignable(call: Call, place: Omit<DefaultAssigneeRow, 'id'>, field: string): DefaultAssignee['assignable'] {
  const found = assignableOf(call, place);
  if (found) return found;
  const { NoAccessToProperty } = SubAdminPermissionError;
  const user = place.type === AssigneeType.Landlord ? call.store.find(users, place.assignee_id) : undefined;
  // A user of another account is treated like an unknown one, so the error below does not give
  // away a name.
  const colleague = user?.accountId === call.me.accountId ? user : undefined;
  if (colleague && !isWithdrawn(colleague.id, call.store)) {
    // A colleague who works with the property but can't view requests gets the 422 of
    // demandReader, which names the reason. One who doesn't work with it goes straight to the 403.
    if (worksWith(colleague.id, place.property_id, call.store)) demandReader(call, place, field);
    throw forbidden(SubAdminPermissionErrorMessages[NoAccessToProperty], NoAccessToProperty);
  }
  // A professional is named in the error if the user may see that contact. Otherwise the answer is
  // that the assignee does not exist.
  const known = colleague ?? (place.type === AssigneeType.Professional ? call.seen(clients, place.assignee_id) : undefined);
  throw invalid({ [field]: known ? `${nameOf(known)} can’t take requests now. Choose somebody else.` : 'This assignee does not exist.' });
}

function read(call: Call, former?: DefaultAssigneeRow): Omit<DefaultAssigneeRow, 'id'> {
  const fields = { property_id: idOf('property'), type: choice(Object.values(AssigneeType)), assignee_id: whole(1, Infinity) };
  // One stays with its property.
  const sent = { ...call.body(fields), ...(former && { property_id: former.property_id }) };
  // Runs before anything is stored, so a refused assignee leaves the former row as it was.
  demandAssignable(call, sent, 'assignee_id');
  return sent;
}

/** Of a property that the user may see. */
function rowOf(call: Call): DefaultAssigneeRow {
  const row = call.store.find(defaultAssignees, call.id);
  // A missing row asks for property 0, so an unknown id fails in the same lookup as a property the
  // user may not see. That is why row can be taken as present below.
  call.row(properties, row?.property_id ?? 0);
  return row!;
}

export const defaultAssigneeRoutes = routes((api) => {
  const PATH = '/maintenance_requests/default_assignees';
  api.get(PATH, { section }, (call) => {
    const { id } = call.row(properties, Number(call.query['property_id']));
    // With nobody to tell, undefined becomes [] and flat() leaves an empty list; otherwise the
    // list has one entry.
    return { list: [tell(call, id) ?? []].flat() };
  });
  api.post(PATH, { section, action: 'edit' }, (call) => {
    const sent = read(call);
    // A second post for the same property changes its row in place and keeps the id. Adding
    // another instead would break the rule of one for each property.
    const [former] = call.store.by(defaultAssignees, 'property_id', sent.property_id);
    if (former) call.store.change(defaultAssignees, former.id, sent);
    else call.store.add(defaultAssignees, sent);
    return tell(call, sent.property_id);
  });
  api.put(`${PATH}/:id`, { section, action: 'edit' }, (call) => {
    const row = rowOf(call);
    // The row is passed to read so that its property_id replaces whatever the body sends. A put
    // can thus change who is assigned, but not for which property.
    call.store.change(defaultAssignees, row.id, read(call, row));
    return tell(call, row.property_id);
  });
  api.delete(`${PATH}/:id`, { section, action: 'edit' }, (call) => call.store.remove(defaultAssignees, rowOf(call).id));
});
