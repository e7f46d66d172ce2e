/*
 * Describes recurrences to the API: who may see them, what they show, how they are filtered and
 * sorted, and what may be done with them. Rows made by a lease, by an owners' distribution and by
 * hand store different things, so small helpers first find the lease, the contacts and the place,
 * and everything else builds on these. Amounts depend on who asks and on the next date, as a
 * tenant may see a share and a change of rent may be planned. The same rules serve the answers and
 * guard the routes.
 */
import { sum } from '@app/core/model/money';
import { type RecurringRecord, type RecurringSplitRecord, RecurringStatus } from '@app/features/accounting/recurring/api/recurring';
import { RecurringErrorCode as Code } from '@app/features/accounting/recurring/api/recurring.helper';
import { TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { ActionRule } from '@app/features/payments/api/action-rule';
import { UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { goesWith, resource, usedBy } from '../../core/feature';
import { readRange } from '../../core/query';
import { containing, oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { todayOf } from '../../core/user';
import { clients } from '../contacts/clients';
import { contactIn } from '../contacts/connected';
import { nameOf } from '../contacts/name-of';
import { endOf, isCurrent } from '../leases/lease-status';
import { type LeaseRow, leases } from '../leases/leases';
import { upcomingDate } from '../leases/posting';
import { changedRent } from '../leases/rent-changes';
import { isSeparated, sharesOf, tenantsOf } from '../leases/tenants';
import { placeName, properties, units } from '../properties/properties';
import { accounts } from './accounts';
import { distributionOf, ownersOf, recurringFiles } from './recurring-invoices';
import { type RecurringRow, type Share, autopayTable, recurringTable } from './rows';
import { rule } from './transaction-rules';
import { closedClient, landlordOf, section } from './transactions';

/** Which has made it, or for whose tenant it was made by hand. */
const leaseOf = ({ lease_id, item_id }: RecurringRow, { store }: { store: Rows }): LeaseRow | undefined =>
  store.find(leases, lease_id ?? item_id);

/** All that it posts invoices for. */
function contactIdsOf(recurring: RecurringRow, { store }: { store: Rows }): readonly number[] {
  // The order matters: a lease's tenants and a property's owners are looked up at each call, so a
  // change among them shows at once. Only those made by hand use the stored list.
  const { lease_id, distribution, client_ids = [] } = recurring;
  if (lease_id) return tenantsOf({ id: lease_id }, store);
  return distribution ? ownersOf(recurring, store) : client_ids;
}

/**
 * Contacts that can't be found are dropped.
 */
const clientsOf = (recurring: RecurringRow, call: Call) =>
  contactIdsOf(recurring, call).flatMap((id) => call.store.find(clients, id) ?? []);

const placeOf = (recurring: RecurringRow, call: Call) => {
  // One made by a lease takes its place from there, so that lease must still exist.
  const { property_id = null, unit_id = null } = recurring.lease_id ? leaseOf(recurring, call)! : recurring;
  return { property_id, unit_id };
};

/** What its invoices ask of whoever looks. */
function amountOf(recurring: RecurringRow, call: Call): number {
  if (recurring.distribution) return distributionOf(recurring, call.store);
  // The landlord's side gets the full amount, others the sum of what splitOf lets them see: of
  // 3100 for two tenants, 1550. An empty split means that there is nothing to divide, and the
  // whole is shown.
  const own = recurring.accountId === call.me.accountId ? [] : splitOf(recurring, call);
  return own.length ? sum(own.map(({ amount }) => amount)) : recurring.amount;
}

/** As it will be for the next invoice: a change of rent may be planned. */
function upcoming(recurring: RecurringRow, call: Call): RecurringRow {
  // Looks at lease_id alone: one made by hand for a tenant has its lease in item_id, and changes
  // of rent don't touch it.
  const [lease, date] = [call.store.find(leases, recurring.lease_id), upcomingDate(recurring, call)];
  return lease && date ? changedRent(lease, recurring, date) : recurring;
}

const nextAmountOf = (recurring: RecurringRow, call: Call): number => amountOf(upcoming(recurring, call), call);

/** The last day that brings an invoice. */
function lastDay(recurring: RecurringRow, call: Call): string | null {
  const lease = leaseOf(recurring, call);
  // Dates are ISO text, so sorting puts the earliest first: an end in October 2027 gives way to a
  // lease that ends in March. Missing ends are removed before that, and null is left where nothing
  // limits it.
  const ends = [recurring.ended_on, recurring.end_date, lease && endOf(lease)].filter((end) => !!end);
  return (ends.sort()[0] as string | undefined) ?? null;
}

function statusOf(recurring: RecurringRow, call: Call): RecurringStatus {
  // The day of the account that owns the recurrence, not of whoever is looking.
  const today = todayOf(recurring.accountId, call);
  const end = lastDay(recurring, call);
  // The last day itself still counts as running, whereas ended_on ends it at once.
  if (recurring.is_off || recurring.ended_on || (end && end < today)) return RecurringStatus.Ended;
  return today < recurring.start_date ? RecurringStatus.Future : RecurringStatus.Active;
}

/** A draft posts nothing, and a lease without recurring rent has posted none. */
const isReal = (recurring: RecurringRow, call: Call): boolean =>
  !recurring.lease_id || (!!leaseOf(recurring, call)!.activated_on && (!recurring.is_off || !!recurring.posted_until));

interface SplitRow extends Row, Share {
  readonly accountId: number;
}

/** Made for an answer: no store holds them. */
export const recurringSplits = resource<SplitRow, RecurringSplitRecord>({
  type: 'transactions_recurring_split',
  // Nothing is checked here, because splitOf has already left out what the viewer may not see.
  // Whoever hands out these rows must do the same.
  visible: () => true,
  hidden: { client_id: true },
  relations: { client: { of: 'userClient', one: 'client_id', closed: closedClient } },
});

/** Tenants who pay individually learn no share but their own. */
function splitOf(recurring: RecurringRow, call: Call): SplitRow[] {
  const { id, accountId, amount, shares, lease_id } = recurring;
  const lease = call.store.find(leases, lease_id);
  // Applies only to a lease whose tenants pay individually. Others have no split.
  if (!lease || !isSeparated(lease, call.store)) return [];
  const isOwn = ({ client_id }: Share) => call.store.find(clients, client_id)?.relation_id === call.me.id;
  // Numbered before filtering, so a share has the same id for everyone: the second of recurrence
  // 10101 is 1010101. A tenant's own may therefore be the only one, yet not the first.
  return sharesOf(amount, shares, tenantsOf(lease, call.store))
    .map((share, index) => ({ ...share, accountId, id: id * 100 + index }))
    .filter((share) => accountId === call.me.accountId || isOwn(share));
}

/** Of a tenant who pays individually, it says whose it is. Tenants learn of their own alone. */
function autopaysOf({ id, lease_id, accountId }: RecurringRow, { store, me }: Call) {
  const lease = store.find(leases, lease_id);
  const isEach = !!lease && isSeparated(lease, store);
  return store.by(autopayTable, 'recurring_id', id).flatMap(({ id: autopayId, is_enabled, payerId }) => {
    if (accountId !== me.accountId && payerId !== me.id) return [];
    const contact = contactIn({ store }, accountId, payerId);
    // Null where the tenants pay together, and also where the payer has no contact in this
    // account.
    return { id: autopayId, is_enabled, client_id: isEach ? (contact?.id ?? null) : null };
  });
}

/** Those that a form can write. */
const FORMS = [Section.GeneralIncome, Section.GeneralExpense, Section.PropertyIncome, Section.PropertyExpense];

export const recurringRules = {
  can_post_next_invoice(recurring: RecurringRow, call: Call) {
    const lease = leaseOf(recurring, call);
    const status = statusOf(recurring, call);
    // Tenants may have the next one of their own lease early.
    const isTenant = UserRoleHelper.isTenantRole(call.me.role) && !!recurring.lease_id;
    // Tenants don't go through the check for 'create'. For them the first reason that applies is
    // the answer, and none means yes.
    const check = (reasons: readonly (Code | false)[]) => {
      if (!isTenant) return rule(call, 'create', reasons);
      const code = reasons.find((reason) => reason !== false);
      return code ? ActionRule.forbid(code) : ActionRule.allow();
    };
    // Ended stands first, as it explains more than the reasons that may follow from it. The amount
    // tested is that of the next invoice, so a rent planned to drop to zero counts. The last
    // reason guarantees a date to the route that posts.
    return check([
      status === RecurringStatus.Ended && Code.CantPostInvoiceForEndedRecurring,
      !!lease && !isCurrent(lease, call) && Code.CantPostInvoiceForNotActiveLease,
      status === RecurringStatus.Future && Code.CantPostInvoiceForFutureRecurring,
      recurring.distribution === 'net' && Code.CantPostInvoiceForNetOwnerDistributions,
      !upcoming(recurring, call).amount && Code.CantPostInvoiceForZeroAmountRecurring,
      !upcomingDate(recurring, call) && Code.CantPostInvoiceForFinishedRecurring,
    ]);
  },
  can_end(recurring: RecurringRow, call: Call) {
    const status = statusOf(recurring, call);
    // Hidden, not refused: there is nothing left to end.
    if (status === RecurringStatus.Ended) return ActionRule.hide();
    return rule(call, 'edit', [
      recurring.is_system && Code.CantEndSystemRecurring,
      status === RecurringStatus.Future && Code.CantEndFutureRecurring,
    ]);
  },
  can_clone: ({ section: madeBy }: RecurringRow, call: Call) => (FORMS.includes(madeBy) ? rule(call, 'create', []) : ActionRule.hide()),
  // Unlike ending, this stays open for one that has yet to start or is already over, as long as it
  // was not made by the system.
  can_delete: ({ is_system }: RecurringRow, call: Call) => rule(call, 'delete', [is_system && Code.CantRemoveUniqueSystemRecurring]),
};

/**
 * Always shows cents, so 3100 is searched as 3,100.00.
 */
const amounts = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2 });

/** Leases make them, the owners' part of a property does, and landlords by hand. */
export const recurrings = resource<RecurringRow, RecurringRecord>({
  type: recurringTable.type as 'transactions_recurring',
  section,
  property: 'property_id',
  visible(recurring, call) {
    // Comes before the account is compared, so the landlord's own people also need access to the
    // lease.
    const lease = leaseOf(recurring, call);
    if (!isReal(recurring, call) || (lease && !call.mayEnter(leases, lease))) return false;
    if (recurring.accountId === call.me.accountId) return true;
    // What all owners of a property get together is no business of one of them.
    return !recurring.distribution && clientsOf(recurring, call).some(({ relation_id }) => relation_id === call.me.id);
  },
  hidden: {
    lease_id: true,
    client_ids: true,
    distribution: true,
    section: true,
    is_rent: true,
    is_off: true,
    shares: true,
    posted_until: true,
    next: true,
    put_off: true,
    ended_on: true,
  },
  attributes: {
    amount: amountOf,
    // Worked out instead of read from the row, so recurrences made by a lease and by hand look
    // alike to whoever asks.
    item_id: (recurring, call) => leaseOf(recurring, call)?.id ?? null,
    property_id: (recurring, call) => placeOf(recurring, call).property_id,
    unit_id: (recurring, call) => placeOf(recurring, call).unit_id,
    currency: (recurring, call) => call.store.find(properties, placeOf(recurring, call).property_id)?.currency ?? recurring.currency!,
    end_date: lastDay,
    // The stored name is hidden and shown only as this one.
    last_date: ({ posted_until }) => posted_until,
    next_date: upcomingDate,
    next_amount: nextAmountOf,
  },
  relations: {
    meta: { of: 'transactions_recurring_meta', attributes: { status: statusOf, account_section: ({ section: madeBy }) => madeBy } },
    rules: { of: 'transactions_recurring_rules', attributes: recurringRules },
    account: { of: 'transaction_account', one: 'account_id' },
    client: { of: 'userClient', found: (recurring, call) => clientsOf(recurring, call)[0], closed: closedClient },
    clients: { of: 'userClient', found: clientsOf, closed: closedClient },
    user: { of: 'user', made: landlordOf },
    property: { of: 'property', found: (recurring, call) => call.store.find(properties, placeOf(recurring, call).property_id) },
    unit: { of: 'units', found: (recurring, call) => call.store.find(units, placeOf(recurring, call).unit_id) },
    leases: { of: 'leases', found: (recurring, call) => [leaseOf(recurring, call) ?? []].flat() },
    files: recurringFiles.many('files'),
    split: { of: 'transactions_recurring_split', found: (recurring, call) => splitOf(upcoming(recurring, call), call) },
    autopays: { of: 'transactions_recurring_autopay', made: autopaysOf },
  },
  filters: {
    search: containing((recurring, call) => [
      // By which news lead here.
      `#${recurring.id}`,
      ...contactIdsOf(recurring, call).map((id) => nameOf(call.seen(clients, id) ?? {})),
      call.store.find(accounts, recurring.account_id)?.name,
      placeName(placeOf(recurring, call), call),
      recurring.details,
      amounts.format(amountOf(recurring, call)),
    ]),
    category: oneOf(({ category }) => category),
    status: oneOf(statusOf),
    /** With its sub-accounts. */
    account_id: ({ account_id }, asked, { store }) => [account_id, store.find(accounts, account_id)?.parent_id].includes(Number(asked)),
    // Finds it by any of its tenants or owners, not just by the first, who is shown as the client.
    client_id: (recurring, asked, call) => contactIdsOf(recurring, call).includes(Number(asked)),
    property_id: (recurring, asked, call) => placeOf(recurring, call).property_id === Number(asked),
    unit_id: (recurring, asked, call) => placeOf(recurring, call).unit_id === Number(asked),
    item_id: (recurring, asked, call) => leaseOf(recurring, call)?.id === Number(asked),
    /** Those that run on one of these days. */
    date(recurring, asked, call, name) {
      const { from, to } = readRange(name, asked);
      const end = lastDay(recurring, call);
      // Two spans overlap when each starts no later than the other ends, and both borders count.
      // One that runs from 23 October to 31 December is found when asked from 31 December on, but
      // not from 1 January. A side left open, or a recurrence without an end, sets no limit.
      return (!to || recurring.start_date <= to) && (!from || !end || end >= from);
    },
  },
  sorts: {
    start_date: ({ start_date }) => start_date,
    last_date: ({ posted_until }) => posted_until,
    // Sorts after every real date, so those with nothing to come stand last when ascending.
    next_date: (recurring, call) => upcomingDate(recurring, call) ?? '9999',
    amount: nextAmountOf,
    id: ({ id }) => id,
  },
});

export const accountOfRecurring = usedBy(accounts, recurrings, 'account_id');
/**
 * Both ties to a lease are needed: its own recurrences carry it as lease_id, those made by hand
 * for its tenants as item_id with lease_id null.
 */
export const recurringsOfLease = goesWith(leases, recurrings, 'lease_id');
export const recurringsForLease = goesWith(leases, recurrings, 'item_id');
export const recurringsOfProperty = goesWith(properties, recurrings, 'property_id');
export const recurringsOfUnit = goesWith(units, recurrings, 'unit_id');
export const recurringsOfClient = goesWith(clients, recurrings, 'client_ids');
