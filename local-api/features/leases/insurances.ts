import type { AssurantPaymentType } from '@app/features/insurance/api/insurance-quote';
import type { ContactInsuranceRecord } from '@app/features/insurance/api/contact-insurance';
import type { Call } from '../../core/call';
import { type RowOf, resource, routes } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Row, Table } from '../../core/store';
import { type Clock, todayOf } from '../../core/user';
import { rowFiles } from '../files/row-files';
import type { LeaseRow, RoommateRow } from './leases';

export interface InsuranceRow extends Omit<RowOf<ContactInsuranceRecord>, 'contact_id'> {
  accountId: number;
  /** Nothing once the landlord has deleted whoever has bought it. */
  contact_id: number | null;
  /** Of a policy that was bought here. */
  assurant: {
    readonly coverage_personal_property: number;
    readonly coverage_liability: number;
    readonly deductible: number;
    readonly payments?: AssurantPaymentType;
  } | null;
  /** Tenants write their own. */
  readonly is_by_landlord?: true;
}

// By name, since all of them read policies.
const contacts: Table<Row & { relation_id: number | null }> = { type: 'userClient' };
const leases: Table<LeaseRow> = { type: 'leases' };
const roommates: Table<RoommateRow> = { type: 'lease_roommate' };

/** That of a lease follows it: members of a team may have other homes. */
function isLeaseOpen({ lease_id }: InsuranceRow, call: Call): boolean {
  const lease = call.store.find(leases, lease_id);
  return !lease || call.sees(call.registry.byType('leases')!, lease);
}

type Tenant = Pick<RoommateRow, 'contact_id' | 'lease_id'>;

/** By which somebody is insured for a home. A renewal takes them over on its first day: until then, both leases have the same. */
export function policiesFor({ contact_id, lease_id }: Tenant, clock: Clock): InsuranceRow[] {
  const { store } = clock;
  const renewal = [store.find(leases, lease_id), ...store.by(leases, 'previous_id', lease_id)].find(
    (lease) => lease?.previous_id && lease.rent_from >= todayOf(lease.accountId, clock),
  );
  const homes = renewal ? [renewal.id, renewal.previous_id] : [lease_id];
  return store.by(insurances, 'contact_id', contact_id).filter((policy) => !policy.lease_id || homes.includes(policy.lease_id));
}

/** The policies of tenants: those that they have written, and what their landlord has noted. */
export const insurances = resource<InsuranceRow, ContactInsuranceRecord>({
  type: 'contact_insurance',
  section: 'leases',
  visible: (policy, call) =>
    !!policy.contact_id &&
    (policy.accountId === call.me.accountId
      ? isLeaseOpen(policy, call)
      : call.store.find(contacts, policy.contact_id)?.relation_id === call.me.id),
  hidden: { assurant: true, is_by_landlord: true },
  // Without a contact, nobody sees it here.
  attributes: { contact_id: ({ contact_id }) => contact_id! },
  relations: {
    files: rowFiles('contact_insurance').many('files'),
    meta: {
      of: 'contact_insurance_meta',
      attributes: {
        assurant: ({ assurant }) => assurant,
        can_edit: ({ is_by_landlord, accountId }, { me }) => !!is_by_landlord && accountId === me.accountId,
      },
    },
  },
  filters: {
    contact_id: oneOf(({ contact_id }) => contact_id),
    lease_id: (policy, asked, call) =>
      call.store.by(roommates, 'lease_id', Number(asked)).some((tenant) => policiesFor(tenant, call).includes(policy)),
  },
});

/** It holds until its last day is over. */
export const hasPolicy = (tenant: Tenant, clock: Clock): boolean =>
  policiesFor(tenant, clock).some(({ accountId, expiration_date }) => !expiration_date || expiration_date >= todayOf(accountId, clock));

export const insuranceRoutes = routes((api) => api.resource('/contacts/insurances', insurances));
