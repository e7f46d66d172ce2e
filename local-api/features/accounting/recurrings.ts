import { type RecurringRecord, type RecurringSplitRecord, RecurringStatus } from '@app/features/accounting/recurring/api/recurring';
import { ActionRule } from '@app/features/payments/api/action-rule';
import type { Call } from '../../core/call';
import { goesWith, resource, routes } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { clients } from '../contacts/clients';
import { endOf, todayOf } from '../leases/lease-status';
import { type LeaseRow, leases } from '../leases/leases';
import { isSeparated, sharesOf, tenantsOf } from '../leases/tenants';
import { properties, units } from '../properties/properties';
import { type RecurringRow, type Share, recurringTable } from './rows';
import { landlordOf, section } from './transactions';

export const leaseOf = ({ lease_id }: RecurringRow, { store }: { store: Rows }): LeaseRow => store.find(leases, lease_id)!;

const clientsOf = (recurring: RecurringRow, call: Call) =>
  tenantsOf(leaseOf(recurring, call), call.store).flatMap((id) => call.store.find(clients, id) ?? []);

const lastDay = (recurring: RecurringRow, call: Call): string | null => recurring.ended_on ?? endOf(leaseOf(recurring, call));

function statusOf(recurring: RecurringRow, call: Call): RecurringStatus {
  const today = todayOf(recurring.accountId, call);
  const end = lastDay(recurring, call);
  if (recurring.is_off || (end && end < today)) return RecurringStatus.Ended;
  return today < recurring.start_date ? RecurringStatus.Future : RecurringStatus.Active;
}

/** A draft posts nothing, and a lease without recurring rent has posted none. */
const isReal = (recurring: RecurringRow, call: Call): boolean =>
  !!leaseOf(recurring, call).activated_on && (!recurring.is_off || !!recurring.posted_until);

interface SplitRow extends Row, Share {
  readonly accountId: number;
}

/** Made for an answer: no store holds them. */
export const recurringSplits = resource<SplitRow, RecurringSplitRecord>({
  type: 'transactions_recurring_split',
  visible: () => true,
  hidden: { client_id: true },
  relations: { client: { of: 'userClient', one: 'client_id' } },
});

function splitOf(recurring: RecurringRow, call: Call): SplitRow[] {
  const { id, accountId, amount, shares } = recurring;
  const lease = leaseOf(recurring, call);
  if (!isSeparated(lease, call.store)) return [];
  return sharesOf(amount, shares, tenantsOf(lease, call.store)).map((share, index) => ({ ...share, accountId, id: id * 100 + index }));
}

/** Leases make them: nobody can write one by hand yet. */
export const recurrings = resource<RecurringRow, RecurringRecord>({
  type: recurringTable.type as 'transactions_recurring',
  section,
  visible: (recurring, call) =>
    isReal(recurring, call) &&
    call.mayEnter(leases, leaseOf(recurring, call)) &&
    (recurring.accountId === call.me.accountId || clientsOf(recurring, call).some(({ relation_id }) => relation_id === call.me.id)),
  hidden: { lease_id: true, section: true, is_rent: true, is_off: true, shares: true, posted_until: true, next: true, ended_on: true },
  attributes: {
    item_id: ({ lease_id }) => lease_id,
    property_id: (recurring, call) => leaseOf(recurring, call).property_id,
    unit_id: (recurring, call) => leaseOf(recurring, call).unit_id,
    currency: (recurring, call) => call.store.find(properties, leaseOf(recurring, call).property_id)!.currency,
    end_date: lastDay,
  },
  relations: {
    meta: { of: 'transactions_recurring_meta', attributes: { status: statusOf, account_section: ({ section: madeBy }) => madeBy } },
    rules: {
      of: 'transactions_recurring_rules',
      attributes: {
        can_post_next_invoice: () => ActionRule.hide(),
        can_end: () => ActionRule.hide(),
        can_clone: () => ActionRule.hide(),
        can_delete: () => ActionRule.hide(),
      },
    },
    account: { of: 'transaction_account', one: 'account_id' },
    client: { of: 'userClient', found: (recurring, call) => clientsOf(recurring, call)[0] },
    clients: { of: 'userClient', found: clientsOf },
    user: { of: 'user', made: landlordOf },
    property: { of: 'property', found: (recurring, call) => call.store.find(properties, leaseOf(recurring, call).property_id) },
    unit: { of: 'units', found: (recurring, call) => call.store.find(units, leaseOf(recurring, call).unit_id) },
    leases: { of: 'leases', found: (recurring, call) => [leaseOf(recurring, call)] },
    files: { of: 'file', made: () => [] },
    split: { of: 'transactions_recurring_split', found: splitOf },
    autopays: { of: 'transactions_recurring_autopay', made: () => [] },
  },
  filters: {
    category: oneOf(({ category }) => category),
    client_id: (recurring, asked, { store }) => tenantsOf({ id: recurring.lease_id }, store).includes(Number(asked)),
    property_id: (recurring, asked, call) => leaseOf(recurring, call).property_id === Number(asked),
    unit_id: (recurring, asked, call) => leaseOf(recurring, call).unit_id === Number(asked),
    item_id: oneOf(({ lease_id }) => lease_id),
  },
  sorts: { start_date: ({ start_date }) => start_date, amount: ({ amount }) => amount, id: ({ id }) => id },
});

export const recurringsOfLease = goesWith(leases, recurrings, 'lease_id');

export const recurringRoutes = routes((api) => api.resource('/transactions/recurrings', recurrings));
