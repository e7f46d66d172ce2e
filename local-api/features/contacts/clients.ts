import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import { ImportEntity } from '@app/features/contacts/import/api/import-entity';
import { TenantType } from '@app/features/contacts/tenant/api/tenant-type';
import { type RowOf, resource } from '../../core/feature';
import type { Call, Filter } from '../../core/call';
import { isRecord } from '../../core/query';
import { containing, oneOf } from '../../core/rules';
import { type Clock, isClosed, userTable } from '../../core/user';
import { rowFiles } from '../files/row-files';
import { importForbidReason } from '../imports/import-rows';
import { insurances } from '../leases/insurances';
import { isCurrent, isRunning } from '../leases/lease-status';
import { nameOf } from './name-of';
import { type LeaseRow, leaseRoommates, leases, leasesOfContact } from '../leases/leases';
import { threadOf, threads } from '../messenger/threads';
import { placeName } from '../properties/properties';
import { fitsLease } from './lease-filter';
import { categoryOf, serviceName } from './professional-services';
import { toRealUser } from './real-users';
import { MILLISECONDS_PER_HOUR, millisecondsOf } from '../../core/time';

type Told = RowOf<UserClientRecord>;
type PetRow = Omit<NonNullable<Told['pets']>[number], 'avatar'>;

export interface ClientRow extends Omit<Told, 'name' | 'pets'> {
  accountId: number;
  pets?: readonly PetRow[];
  /** When they were last asked to connect. */
  requested_at: string | null;
  /** Has only applied for a home so far, and owes something: the address book doesn’t show them yet. */
  is_applicant?: boolean;
}

export const clientFiles = rowFiles('userClient');

/** Their pictures have places, since rows hold no files. */
export const petPlace = (index: number): string => `pets.${index}`;

/** Those of older stores have none until they are saved again. */
const withIds = <Entry extends object>(entries?: readonly Entry[]) => entries?.map((entry, index) => ({ id: index + 1, ...entry }));

export const hasActiveLease = ({ id }: Pick<ClientRow, 'id'>, clock: Clock): boolean =>
  leasesOfContact(id, clock.store).some((lease) => isRunning(lease, clock));

/** Nobody is asked more often than once an hour. */
export const isWaiting = ({ requested_at }: ClientRow, { time }: Pick<Call, 'time'>): boolean =>
  !!requested_at && time - millisecondsOf(requested_at) < MILLISECONDS_PER_HOUR;

export const mayResend = (client: ClientRow, call: Pick<Call, 'time'>): boolean =>
  !client.archived_at && [ContactStatus.Pending, ContactStatus.Declined].includes(client.status) && !isWaiting(client, call);

/** Contact and leases stay as they are, for staff can restore the account. */
const statusOf = ({ relation_id, status }: ClientRow, { store }: Pick<Call, 'store'>): ContactStatus =>
  status === ContactStatus.Accepted && relation_id && isClosed(relation_id, store) ? ContactStatus.Closed : status;

const isConnecting = ({ status }: ClientRow): boolean => [ContactStatus.Pending, ContactStatus.Accepted].includes(status);

/** Where tenants live, or are about to, and what owners own, as lists show it. */
function homesOf(client: ClientRow, call: Call): string[] {
  if (client.role === UserClientRole.Owner) {
    return call.related(clients, client, 'properties').map(({ id }) => placeName({ property_id: id, unit_id: null }, call));
  }
  const shown = leasesOfContact(client.id, call.store).filter((lease) => isCurrent(lease, call) && call.sees(leases, lease));
  return shown.map((lease) => placeName(lease, call));
}

/** Who stands on the same lease, as long as somebody lives there or is about to. */
function roommatesOf({ id }: ClientRow, call: Call): readonly ClientRow[] {
  const { store } = call;
  const shared = leasesOfContact(id, store).filter((lease) => isCurrent(lease, call));
  const others = shared.flatMap((lease) => store.by(leaseRoommates, 'lease_id', lease.id).map(({ contact_id }) => contact_id));
  return [...new Set(others)].filter((other) => other !== id).flatMap((other) => store.find(clients, other) ?? []);
}

/** The messages with a contact, while they are connected. */
function threadWith({ accountId, relation_id }: ClientRow, call: Call): object | null {
  const thread = relation_id ? threadOf(call, accountId, relation_id) : undefined;
  return thread && call.sees(threads, thread) ? { id: thread.id } : null;
}

/** Of an import. */
export const isOfContacts = (type: string): boolean => type !== ImportEntity.Property;

/** The address books of landlords and service pros. */
export const clients = resource<ClientRow, UserClientRecord>({
  type: 'userClient',
  section: 'contacts',
  visible: ({ accountId, is_applicant }, { me }) => accountId === me.accountId && !is_applicant,
  hidden: { requested_at: true, is_applicant: true },
  attributes: {
    name: nameOf,
    status: statusOf,
    emergency_contacts: ({ emergency_contacts }) => withIds(emergency_contacts),
    vehicles: ({ vehicles }) => withIds(vehicles),
    pets: (client, call) =>
      withIds(client.pets)?.map((pet, index) => ({ ...pet, avatar: clientFiles.one(petPlace(index)).made(client, call) })),
  },
  relations: {
    avatar: clientFiles.one('avatar'),
    files: clientFiles.many('files'),
    thread: { of: 'thread', made: threadWith },
    rules: {
      of: 'contact_rules',
      attributes: {
        archive: ({ archived_at }) => ({ allowed: !archived_at }),
        unarchive: ({ archived_at }) => ({ allowed: !!archived_at }),
        connect: ({ archived_at, status }) => ({ allowed: !archived_at && status === ContactStatus.Draft }),
        disconnect: (client) => ({ allowed: !client.archived_at && isConnecting(client) }),
        reconnect: (client, call) => ({ allowed: mayResend(client, call) }),
      },
    },
    meta: {
      of: 'contact_meta',
      attributes: {
        can_edit: ({ archived_at }) => !archived_at,
        can_resend_invite: mayResend,
        has_active_lease: hasActiveLease,
        has_not_draft_lease: ({ id }, { store }) => leasesOfContact(id, store).some(({ activated_on }) => activated_on),
        has_insurances: ({ id }, { store }) => store.by(insurances, 'contact_id', id).length > 0,
      },
    },
    leases: { of: 'leases', found: ({ id }, { store }) => leasesOfContact(id, store) },
    roommates: { of: 'userClient', found: roommatesOf },
    real_user: { of: 'realUser', found: ({ relation_id }, { store }) => toRealUser(store.find(userTable, relation_id)) },
  },
  filters: {
    contact_type: ({ archived_at }, asked) => asked === 'all' || (asked === 'archived') === !!archived_at,
    roles: oneOf(({ role }) => role),
    // The service itself is in nobody's address book.
    exclude_system: () => true,
    statuses: oneOf(statusOf),
    tenant_contact_type: (client, asked, call) => (asked === TenantType.MovedIn) === hasActiveLease(client, call),
    // It means something together with others only: see `meantBy`.
    lease: () => true,
    // It only says who comes first.
    maintenance_request_id: () => true,
    category_id: oneOf(({ category }) => categoryOf(category)),
    subcategory_id: oneOf(({ category }) => category),
    search: containing((client, call) => [
      ...[nameOf(client), client.company, client.email, client.email_2, client.email_3, client.phone],
      serviceName(client.category),
      ...homesOf(client, call),
    ]),
  },
  sorts: { name: nameOf, created_at: ({ created_at }) => created_at },
  meta: { import_forbid_reason: (_found, call) => importForbidReason(call, isOfContacts) },
});

const { compare } = new Intl.Collator('en', { numeric: true, sensitivity: 'base' });

/**
 * The contacts of a property, or all, that a filter can mean: archived ones only where it names them, and people who
 * live somewhere by what they rent now, unless it names a status.
 */
export function meantBy(filter: Filter, call: Call, property_id?: number): readonly ClientRow[] {
  const { store } = call;
  const asked = isRecord(filter['lease']) ? filter['lease'] : {};
  const isNow = filter['tenant_contact_type'] === TenantType.MovedIn && !asked['status'];
  const isMeant = fitsLease(asked, call);
  const fits = (lease: LeaseRow) =>
    call.mayEnter(leases, lease) &&
    (!property_id || lease.property_id === property_id) &&
    (!isNow || isRunning(lease, call)) &&
    isMeant(lease);
  const rows = property_id
    ? store
        .by(leases, 'property_id', property_id)
        .filter(fits)
        .flatMap(({ id }) => store.by(leaseRoommates, 'lease_id', id))
        .map(({ contact_id }) => store.find(clients, contact_id))
    : store.all(clients).filter(({ id }) => !filter['lease'] || leasesOfContact(id, store).some(fits));
  return [...new Set(rows)].filter((client) => !!client && (!client.archived_at || 'contact_type' in filter)) as ClientRow[];
}

/** For lists that nobody has sorted. */
export const byName = (rows: readonly ClientRow[]): ClientRow[] =>
  rows
    .map((row) => ({ row, name: nameOf(row) }))
    .sort((one, other) => compare(one.name, other.name))
    .map(({ row }) => row);
