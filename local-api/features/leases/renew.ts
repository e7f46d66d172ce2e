import { EntityKind } from '@app/core/model/entity-kind';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { LeaseType } from '@app/features/leases/api/lease';
import { firstInvoiceAfter, lastDayOf } from '@app/features/leases/api/renewal';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Kind, allOptional, optional, yesNo } from '../../core/fields';
import { isRecord } from '../../core/query';
import { type Clock, todayOf } from '../../core/user';
import { type RecurringRow, recurringTable } from '../accounting/rows';
import { fee } from '../properties/ownership-routes';
import { remember } from '../timeline/history';
import { areSameFees } from './late-fees';
import { demandRoom, setAdditional, setDeposits, setRent } from './lease-charges';
import { insuranceFields, notificationFields, residentFields, transactionFields } from './lease-fields';
import { activatedLease } from './lease-record';
import { demandInsurance, demandOwnInvoices, demandTenants, setTenants, shareLease } from './lease-tenants';
import { demandInUse, nextNumber, occupantsOf, termsOf } from './lease-terms';
import { type LeaseRow, isRenewable, leaseRoommates, leases } from './leases';
import { emptyLease } from './new-lease';
import { nextInvoiceOf, postDue } from './posting';
import { tenantsOf } from './tenants';

const renewalFee: Kind<LeaseRow['renewal_fee']> = {
  read(sent, place) {
    const { is_enabled, ...charged } = isRecord(sent) ? sent : {};
    return yesNo.read(is_enabled ?? false, place) ? fee(true, 0.01).read(charged, place) : null;
  },
};

const fields = {
  ...allOptional(residentFields),
  ...notificationFields,
  ...insuranceFields,
  lease_transactions: optional(transactionFields.lease_transactions),
  renewal_fee: optional(renewalFee),
  only_validation: optional(yesNo),
};

/** The day behind which it begins. */
const lastDayIn = (lease: LeaseRow, clock: Clock): string => lastDayOf(lease, todayOf(lease.accountId, clock));

/** The first invoice of the next lease, as its form proposes it. */
const firstDateOf = (charge: RecurringRow, lease: LeaseRow, clock: Clock): string =>
  firstInvoiceAfter({ from: lease.rent_from, to: lastDayIn(lease, clock) }, nextInvoiceOf(charge), charge);

/** What recurred goes on, also where its due day isn't that of its first invoice here. */
function keepDueDays(call: Call, before: LeaseRow, lease: LeaseRow): void {
  const { store } = call;
  const former = store.by(recurringTable, 'lease_id', before.id);
  for (const { id, is_rent, account_id, period, start_date } of store.by(recurringTable, 'lease_id', lease.id)) {
    const known = former.find((each) => (is_rent ? each.is_rent : each.account_id === account_id) && each.period === period);
    if (known && firstDateOf(known, before, call) === start_date) store.change(recurringTable, id, { day: known.day });
  }
}

/** The planned change of rent that goes over to the next lease: one that begins by its first invoice is in the rent that its form proposes. */
function laterChangeOf(lease: LeaseRow, call: Call): LeaseRow['increase_rent'] {
  const { id, increase_rent: change } = lease;
  const rent = call.store.by(recurringTable, 'lease_id', id).find(({ is_rent }) => is_rent);
  return change && rent && change.start_date > firstDateOf(rent, lease, call) ? change : null;
}

/** The next lease of the same home. The old one ends on its last day, or today where it has none. */
function renew(call: Call) {
  const { store } = call;
  const before = call.row(leases);
  if (!isRenewable(before, call)) {
    throw invalid({}, 'This lease has not begun, was renewed already, or somebody else has had the home since.');
  }
  demandInUse(call, before.property_id);
  const { only_validation, lease_transactions, renewal_fee = null, name, residents, resident_ids, ...sent } = call.body(fields);
  if (!lease_transactions && !only_validation) throw invalid({ lease_transactions: 'Required field' });

  const lastDay = lastDayIn(before, call);
  const { accountId, property_id, unit_id, insurance_details, lease_type, rent_to, convert_type_after_end, move_out_date } = before;
  const late_fee_settings = sent.late_fee_settings ?? before.late_fee_settings;
  const rent_from = addDays(lastDay, 1);
  const lease = store.add(leases, {
    ...emptyLease,
    accountId,
    property_id,
    unit_id,
    name: name ?? nextNumber(call),
    ...termsOf({ ...sent, rent_from }, { ...before, rent_from, rent_to: null }),
    additional_occupants: sent.additional_occupants ? occupantsOf(sent.additional_occupants) : before.additional_occupants,
    late_fee_settings,
    later_late_fees: areSameFees(late_fee_settings, before.late_fee_settings) ? before.later_late_fees : null,
    increase_rent: laterChangeOf(before, call),
    late_fee_grace_period: sent.late_fee_grace_period ?? before.late_fee_grace_period,
    management_fee_settings: sent.management_fee_settings ?? before.management_fee_settings,
    options_utilities_payers: sent.options_utilities_payers ?? before.options_utilities_payers,
    insurance_details: sent.insurance_details
      ? ({ ...insurance_details, ...sent.insurance_details } as typeof insurance_details)
      : insurance_details,
    activated_on: call.today,
    previous_id: before.id,
    former_terms: { lease_type, rent_to, convert_type_after_end, move_out_date },
    renewal_fee,
  });

  const known = store.by(leaseRoommates, 'lease_id', before.id);
  const tenants = resident_ids ?? residents?.map(({ user_client_id }) => user_client_id) ?? tenantsOf(before, store);
  demandTenants(call, tenants);
  const flagsOf = (user_client_id: number) => {
    const now = residents?.find((each) => each.user_client_id === user_client_id);
    const before = known.find(({ contact_id }) => contact_id === user_client_id);
    const is_insurance_required = now?.is_insurance_required ?? before?.is_insurance_required;
    return { user_client_id, is_shared: now?.is_shared ?? before?.is_shared, is_insurance_required };
  };
  setTenants(call, { ...lease, activated_on: null }, tenants, tenants.map(flagsOf));
  demandOwnInvoices(call, lease);
  if (sent.is_insurance_required !== undefined) demandInsurance(call, lease.id, { ...sent, residents });

  const { rent, deposits, additional } = lease_transactions ?? {};
  if (rent) setRent(call, lease, rent);
  if (deposits) setDeposits(call, lease, deposits);
  if (additional) setAdditional(call, lease, additional);
  keepDueDays(call, before, lease);
  demandRoom(call, lease);
  if (only_validation) return call.undo();

  store.change(leases, before.id, { lease_type: LeaseType.Fixed, rent_to: lastDay, convert_type_after_end: 0, move_out_date: null });
  remember(call, EntityKind.Lease, before.id, TimelineAction.Changed);
  remember(call, EntityKind.Lease, lease.id, TimelineAction.Created);
  shareLease(call, lease);
  postDue(call, before.id);
  postDue(call, lease.id);
  return activatedLease(call, store.find(leases, lease.id)!);
}

export const renewRoutes = routes((api) => api.put('/landlord/leases/:id/renew', { section: 'leases', action: 'create' }, renew));
