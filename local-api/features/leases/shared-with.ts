import type { Call } from '../../core/call';
import type { AttributeRule } from '../../core/feature';
import type { Row, Table } from '../../core/store';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/name-of';
import type { ClientRow } from '../contacts/clients';
import type { PropertyRow, UnitRow } from '../properties/properties';
import { providersOf } from '../properties/utility-providers';
import type { LeaseRow, RoommateRow } from './leases';

// By name, since all of them read leases.
const contacts: Table<ClientRow> = { type: 'userClient' };
const roommates: Table<RoommateRow> = { type: 'lease_roommate' };
const leases: Table<LeaseRow> = { type: 'leases' };

/** Leases that their landlords share with the tenant who is signed in, also those that nobody has moved in by yet. */
export const sharedLeases = ({ me, store }: Call): LeaseRow[] => [
  ...new Set(
    store
      .by(contacts, 'relation_id', me.id)
      .flatMap(({ id }) => store.by(roommates, 'contact_id', id))
      .flatMap(({ is_shared, lease_id }) => (is_shared && store.find(leases, lease_id)) || []),
  ),
];

/** From the day on which somebody can move in. */
export const isOfTenant = (leaseId: number, call: Call): boolean =>
  !!call.store.find(leases, leaseId)?.activated_on && sharedLeases(call).some(({ id }) => id === leaseId);

/** Of somebody with whom the tenant shares several leases. */
export const isFirstOfContact = ({ id, contact_id }: RoommateRow, _asked: unknown, call: Call): boolean =>
  call.store.by(roommates, 'contact_id', contact_id).find(({ lease_id }) => isOfTenant(lease_id, call))?.id === id;

/** The lease that names a home in a list of homes: one of each. */
export const isFirstOfProperty = ({ id, property_id }: LeaseRow, _asked: unknown, call: Call): boolean =>
  call.store.by(leases, 'property_id', property_id).find((lease) => call.me.accountId === lease.accountId || isOfTenant(lease.id, call))
    ?.id === id;

export const hasProviders = ({ property_id }: LeaseRow, _asked: unknown, { store }: Call): boolean =>
  providersOf({ id: property_id }, store).length > 0;

type Owned = Row & { readonly accountId: number };

const isOwn = ({ accountId }: Owned, { me }: Call): boolean => accountId === me.accountId;

/** What landlords keep to themselves. */
export const forLandlord =
  <Value>(rule: AttributeRule<LeaseRow, Value>): AttributeRule<LeaseRow, Value | null> =>
  (lease, call, resource) =>
    isOwn(lease, call) ? rule(lease, call, resource) : null;

/** The other side learns this of a record in the landlord's books. What is closed to a team member stays so. */
const forTenants =
  <R extends Owned>(tell: (row: R, call: Call) => object) =>
  (row: Row, call: Call): object | null =>
    isOwn(row as R, call) ? null : tell(row as R, call);

export const closedHome = forTenants((property: PropertyRow, { store }) => {
  const { name, type, address1, city, state, zip, country, currency } = property;
  const cityAddress = `${city}, ${state} ${zip}`;
  const fullAddress = `${address1}, ${cityAddress}`;
  return { name, type, address1, city, state, zip, country, currency, cityAddress, fullAddress, providers: providersOf(property, store) };
});

export const closedRooms = forTenants(({ name, type, bedrooms }: UnitRow) => ({ name, type, bedrooms }));

/** Who lives there too. */
export const closedTenant = forTenants((client: ClientRow) => {
  const { email, phone, relation_id } = client;
  return { name: nameOf(client), email, phone, relation_id };
});

export const closedAgreement = forTenants(({ name, status }: Owned & { name: string; status: unknown }) => ({ name, status }));

export const landlordOf = ({ accountId }: Owned, { store }: Call) => {
  const { id, role, ...named } = store.find(userTable, accountId)!;
  return { id, role, name: nameOf(named) };
};
