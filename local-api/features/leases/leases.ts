import {
  type LeaseInspectionRecord,
  type LeaseRecord,
  type LeaseRoommateRecord,
  LeaseStatusHelper,
  LeaseWithMeta,
} from '@app/features/leases/api/lease';
import { ActionRule } from '@app/features/payments/api/action-rule';
import { type RowOf, goesWith, resource, routes } from '../../core/feature';
import { onDemand } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { rowFiles } from '../files/row-files';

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
  attributes: {
    // Nobody can move in yet, and so nothing has been sent to tenants.
    is_shared: () => false,
    is_signature_required: () => false,
    is_insurance_required: () => false,
  },
  relations: {
    contact: { of: 'userClient', one: 'contact_id' },
    meta: {
      of: 'lease_roommate_meta',
      attributes: {
        has_insurance: onDemand(LeaseWithMeta.RoommatesHasInsurance, () => false),
        was_signed: onDemand(LeaseWithMeta.RoommatesWasSigned, () => false),
        is_shared_with_real_user: onDemand(LeaseWithMeta.RoommatesIsSharedWithRealUser, () => false),
      },
    },
  },
});

/** There are none yet. */
export const leaseInspections = resource<Row, LeaseInspectionRecord>({
  type: 'inspection',
  section,
  visible: () => false,
  relations: { items: { of: 'inspection_item', made: () => [] } },
});

const leaseFiles = rowFiles('leases');

export const leases = resource<LeaseRow, LeaseRecord>({
  type: 'leases',
  section,
  property: 'property_id',
  visible: (lease, { me }) => lease.accountId === me.accountId,
  relations: {
    property: { of: 'property', one: 'property_id' },
    unit: { of: 'units', one: 'unit_id' },
    roommates: { of: 'lease_roommate', by: 'lease_id' },
    rules: { of: 'lease_rules', attributes: { renew: () => ActionRule.hide() } },
    files: leaseFiles.many('files'),
    files_private: leaseFiles.many('files_private'),
    previous_lease: { of: 'leases', made: () => null },
    inspection: { of: 'inspection', found: () => null },
    agreements: { of: 'lease_agreement', made: () => [] },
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
