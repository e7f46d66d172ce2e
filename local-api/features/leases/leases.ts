import { type LeaseRecord, type LeaseRoommateRecord, LeaseStatusHelper } from '@app/features/leases/api/lease';
import { type RowOf, goesWith, resource, routes } from '../../core/feature';
import type { Row, Rows } from '../../core/store';

export interface LeaseRow extends RowOf<LeaseRecord> {
  accountId: number;
}

interface RoommateRow extends Row {
  accountId: number;
  lease_id: number;
  contact_id: number;
}

const section = 'leases';

export const leaseRoommates = resource<RoommateRow, LeaseRoommateRecord>({
  type: 'lease_roommate',
  section,
  visible: (roommate, { me }) => roommate.accountId === me.accountId,
  hidden: { lease_id: true, contact_id: true },
  relations: { contact: { of: 'userClient', one: 'contact_id' } },
});

export const leases = resource<LeaseRow, LeaseRecord>({
  type: 'leases',
  section,
  property: 'property_id',
  visible: (lease, { me }) => lease.accountId === me.accountId,
  relations: {
    property: { of: 'property', one: 'property_id' },
    unit: { of: 'units', one: 'unit_id' },
    roommates: { of: 'lease_roommate', by: 'lease_id' },
  },
  filters: {
    contact_id: ({ id }, asked, { store }) => store.by(leaseRoommates, 'lease_id', id).some((each) => each.contact_id === Number(asked)),
  },
});

/** By name, since these features read leases. */
export const leasesOfProperty = goesWith({ type: 'property' }, leases, 'property_id');
export const leasesOfUnit = goesWith({ type: 'units' }, leases, 'unit_id');
export const roommatesOfLease = goesWith(leases, leaseRoommates, 'lease_id');

/** Somebody lives in the unit now. */
export const isLet = ({ id }: Row, store: Rows): boolean =>
  store.by(leases, 'unit_id', id).some(({ lease_status }) => LeaseStatusHelper.isRunning(lease_status));

export const leasesOfContact = (id: number, store: Rows): readonly LeaseRow[] =>
  store.by(leaseRoommates, 'contact_id', id).flatMap(({ lease_id }) => store.find(leases, lease_id) ?? []);

export const leaseRoutes = routes((api) => api.resource('/leases', leases));
