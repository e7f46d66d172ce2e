import type { AssurantPaymentType } from '@app/features/insurance/api/insurance-quote';
import type { ContactInsuranceRecord } from '@app/features/insurance/api/contact-insurance';
import type { Call } from '../../core/call';
import { type RowOf, resource, routes } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Row, Table } from '../../core/store';
import { rowFiles } from '../files/row-files';
import { type Clock, todayOf } from './lease-status';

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

/** By name, since contacts read policies. */
const contacts: Table<Row & { relation_id: number | null }> = { type: 'userClient' };

/** That of a lease follows it: members of a team may have other homes. By name, since leases read policies. */
function isLeaseOpen({ lease_id }: InsuranceRow, call: Call): boolean {
  const leases = call.registry.byType('leases')!;
  const lease = call.store.find(leases, lease_id);
  return !lease || call.sees(leases, lease);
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
  filters: { contact_id: oneOf(({ contact_id }) => contact_id), lease_id: oneOf(({ lease_id }) => lease_id) },
});

/** It holds until its last day is over, and for one home. */
export const hasPolicy = (tenant: { readonly contact_id: number; readonly lease_id: number }, clock: Clock): boolean =>
  clock.store
    .by(insurances, 'contact_id', tenant.contact_id)
    .filter(({ lease_id }) => !lease_id || lease_id === tenant.lease_id)
    .some(({ accountId, expiration_date }) => !expiration_date || expiration_date >= todayOf(accountId, clock));

export const insuranceRoutes = routes((api) => api.resource('/contacts/insurances', insurances));
