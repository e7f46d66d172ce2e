/*
 * Builds three views of a lease: the full record for forms, a short one for an activated lease,
 * and its money for the page. The record and the money both start from chargesOf, which sorts the
 * charges into rent, other recurring ones, one-time ones and deposits. The record gives amounts
 * and shares as stored, whereas the money view works out the next invoice, the split by tenant and
 * the payments. Contacts and the names of homes in the two records go through call.seen, which
 * withholds them from whoever lacks the right.
 */
import { UserClientRole, UserLandlordMode } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type {
  ActivatedLease,
  LandlordLease,
  LeaseTenant,
  LeaseViewDeposit,
  LeaseViewRecurring,
  LeaseViewTransactions,
  StoredLeaseDeposit,
} from '@app/features/leases/api/lease-write';
import { sum } from '@app/core/model/money';
import { upcoming } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { Call } from '../../core/call';
import { todayOf, userTable } from '../../core/user';
import { accounts } from '../accounting/accounts';
import { figuresOf, isOverdue, paymentsOf } from '../accounting/figures';
import { heldOn } from '../accounting/held';
import { type RecurringRow, type Share, type TransactionRow, recurringTable, transactionTable } from '../accounting/rows';
import { clientFiles, clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { properties, units } from '../properties/properties';
import { type ChargeRow, chargeTable, isCalledOff } from './charges';
import { insuranceOf } from './interested-party';
import { plannedRentOf, statusOf } from './lease-status';
import { type LeaseRow, leaseRoommates, renewalRule } from './leases';
import { renewalFeeOf } from './new-lease';
import { nextDateOf, nextInvoiceOf } from './posting';
import { changedRent } from './rent-changes';
import { isSeparated, sharesOf, tenantsOf } from './tenants';

function tenant(call: Call, id: number): LeaseTenant {
  const client = call.seen(clients, id);
  // Whoever has no right to contacts still works with the lease.
  if (!client) {
    // The real id is kept, so that the entry still points to its contact, while everything
    // personal is left out.
    return { id, name: 'Hidden contact', email: null, phone: null, status: ContactStatus.Draft, role: UserClientRole.Tenant, avatar: null };
  }
  const { email, phone, status, role } = client;
  const avatar = clientFiles.one('avatar').made(client, call) as LeaseTenant['avatar'];
  return { id, name: nameOf(client), email, phone, status, role, avatar };
}

/** The lease needs some of it, and names it only for whoever may see properties. */
function homeOf(call: Call, { property_id, unit_id }: LeaseRow): Pick<LandlordLease, 'property' | 'property_unit'> {
  const { id, type, currency, country } = call.store.find(properties, property_id)!;
  const unit = call.store.find(units, unit_id)!;
  return {
    property: { id, name: call.seen(properties, property_id)?.name ?? null, type, currency, country },
    property_unit: {
      id: unit.id,
      name: call.seen(units, unit_id)?.name ?? null,
      type: unit.type,
      price: unit.price,
      deposit: unit.deposit,
      options_utilities_payers: unit.options_utilities_payers,
    },
  };
}

/**
 * Gives null for an id that is null or not found. Sub-accounts may be absent, but callers assert
 * the main account, so that one must exist.
 */
const accountOf = ({ store }: Call, id: number | null) => {
  const account = store.find(accounts, id);
  return account ? { id: account.id, name: account.name } : null;
};

/**
 * Without transaction_ids nothing is invoiced yet. The empty array makes flatMap drop an id whose
 * invoice is not found.
 */
const invoicesOf = ({ store }: Call, { transaction_ids }: ChargeRow): TransactionRow[] =>
  (transaction_ids ?? []).flatMap((id) => store.find(transactionTable, id) ?? []);

/**
 * Refunds do not count. The plain sort relies on dates written year first, where the order of the
 * text is that of the days; without payments the result is null.
 */
const lastPayment = ({ store }: Call, invoices: readonly TransactionRow[]): string | null =>
  invoices
    .flatMap((invoice) => paymentsOf(invoice, store))
    .filter(({ is_refund }) => !is_refund)
    .map(({ date }) => date)
    .sort()
    .at(-1) ?? null;

/**
 * Copies the shares, so that a change to the answer does not reach the stored ones.
 */
const splitOf = (shares: readonly Share[]) => shares.map((share) => ({ ...share }));

/**
 * A posted deposit may have several invoices, one for each tenant who pays individually, so paid
 * is their sum: 600 and 150 give 750. The latest payment on any of them becomes paid_at.
 */
function storedDeposit(call: Call, charge: ChargeRow): StoredLeaseDeposit {
  const { id, account_id, account_sub_id, amount, invoice_date, shares, is_posted } = charge;
  const invoices = invoicesOf(call, charge);
  return {
    id,
    account_id,
    account_sub_id,
    amount,
    invoice_date,
    is_posted,
    split: splitOf(shares),
    account: accountOf(call, account_id)!,
    account_sub: accountOf(call, account_sub_id),
    paid: sum(invoices.map((invoice) => figuresOf(invoice, call.store).paid)),
    paid_at: lastPayment(call, invoices),
  };
}

/** Its id tells forms that something of it is posted. */
const storedRecurring = (row: RecurringRow, today: string) => {
  const { id, account_id, amount, period, day, start_date, shares, posted_until: previous } = row;
  return {
    id: previous ? id : null,
    account_id,
    account_sub_id: null,
    amount,
    period,
    day,
    is_recurring: true,
    invoice_date: start_date,
    // Those of the time in which the rent was switched off never come.
    posted: previous ? { previous, next: row.is_off ? upcoming(nextInvoiceOf(row), row, today) : nextInvoiceOf(row) } : null,
    split: splitOf(shares),
  };
};

/**
 * Has the shape of a recurring charge with period 0, so that both kinds fit in the one additional
 * list. Here too the id is given only once the charge is posted.
 */
const storedOnce = ({ id, account_id, account_sub_id, amount, invoice_date, shares, is_posted }: ChargeRow) => ({
  id: is_posted ? id : null,
  account_id,
  account_sub_id,
  amount,
  invoice_date,
  split: splitOf(shares),
  period: 0 as const,
  day: null,
  is_recurring: false,
});

const chargesOf = ({ store }: Call, { id }: LeaseRow) => {
  // Ended rows and charges that were called off are left out of both views. A rent that is
  // switched off stays in, and the callers differ on it: landlordLease marks it with is_zero,
  // leaseMoney shows null.
  const recurring = store.by(recurringTable, 'lease_id', id).filter(({ ended_on }) => !ended_on);
  const once = store.by(chargeTable, 'lease_id', id).filter((charge) => !isCalledOff(charge, store));
  return {
    rent: recurring.find(({ is_rent }) => is_rent),
    recurring: recurring.filter(({ is_rent }) => !is_rent),
    once: once.filter(({ is_deposit }) => !is_deposit),
    deposits: once.filter(({ is_deposit }) => is_deposit),
  };
};

/** As forms read it. */
export function landlordLease(call: Call, lease: LeaseRow): LandlordLease {
  // These columns are taken out by name, and whatever is not named here reaches the form through
  // told. A new column that forms should not get has to be added to this list.
  const {
    accountId: _account,
    activated_on: _activated,
    checked_on: _checked,
    previous_id: _previous,
    later_late_fees: _later,
    ...told
  } = lease;
  const { rent, recurring, once, deposits } = chargesOf(call, lease);
  const today = todayOf(lease.accountId, call);
  const roommates = call.store.by(leaseRoommates, 'lease_id', lease.id);
  // Residents keep the order of the roommate rows, and the first of them is also given as the
  // tenant of the lease.
  const residents = roommates.map(({ contact_id, is_shared, is_insurance_required }) => {
    const user_client = tenant(call, contact_id);
    return { user_client_id: contact_id, name: user_client.name, email: user_client.email, is_shared, is_insurance_required, user_client };
  });
  // The stored columns come first, so that the fields worked out below replace those of the same
  // name, such as increase_rent. The renewal fee is for accounts in PM mode and null for others.
  return {
    ...(told as unknown as LandlordLease),
    increase_rent: plannedRentOf(lease),
    insurance_details: insuranceOf(lease, call.store),
    lease_status: statusOf(lease, call),
    residents,
    tenant: residents[0]?.user_client ?? null,
    ...homeOf(call, lease),
    rules: { renew: renewalRule(lease, call) },
    renewal_fee:
      call.store.find(userTable, lease.accountId)?.mode === UserLandlordMode.PM ? renewalFeeOf(lease.property_id, call.store) : null,
    is_insurance_required: roommates.some((each) => each.is_insurance_required),
    lease_transactions: {
      rent: rent ? { ...storedRecurring(rent, today), meta: { is_zero: rent.is_off } } : null,
      deposits: deposits.map((deposit) => storedDeposit(call, deposit)),
      additional: [...recurring.map((row) => storedRecurring(row, today)), ...once.map(storedOnce)],
    },
  };
}

/**
 * Needs a lease with at least one tenant, since the first of tenantsOf is asserted.
 */
export const activatedLease = (call: Call, lease: LeaseRow): ActivatedLease => ({
  id: lease.id,
  name: lease.name,
  ...homeOf(call, lease),
  tenant: { id: tenantsOf(lease, call.store)[0]! },
  roommates: call.store.by(leaseRoommates, 'lease_id', lease.id).map(({ id, contact_id }) => ({ id, contact: tenant(call, contact_id) })),
});

/** The money of a lease, as its page shows it. */
export function leaseMoney(call: Call, lease: LeaseRow): LeaseViewTransactions {
  const { store } = call;
  const { rent, recurring, once, deposits } = chargesOf(call, lease);
  const { currency } = store.find(properties, lease.property_id)!;

  // Shares are named only where the tenants pay separately; otherwise the list is empty and the
  // amount stands for all of them together.
  const named = (shares: readonly Share[]) =>
    isSeparated(lease, store)
      ? shares.map(({ amount, client_id }) => ({ amount, client_id, client: { name: nameOf(store.find(clients, client_id) ?? {}) } }))
      : [];
  const split = (amount: number, shares: readonly Share[]) => named(sharesOf(amount, shares, tenantsOf(lease, store)));

  const viewed = (row: RecurringRow): LeaseViewRecurring => {
    // Shows the terms of the next invoice, not those stored today. With 1,000 now and 1,100
    // planned from June, the amount is 1,000 while the next invoice is that of May, and 1,100 once
    // it is that of June. Without a next date the row is shown as it is.
    const next_date = nextDateOf(row, lease);
    const { id, account_id, amount, period, day, shares } = next_date ? changedRent(lease, row, next_date) : row;
    return {
      id: lease.activated_on ? id : null,
      account: accountOf(call, account_id)!,
      account_sub: null,
      amount,
      currency,
      period,
      day,
      next_date,
      split: split(amount, shares),
    };
  };

  /** What is invoiced stays as it is, whoever lives there now. */
  const invoiced = (invoices: readonly TransactionRow[]) =>
    named(invoices.map(({ client_ids, amount }) => ({ client_id: client_ids[0]!, amount })));

  const viewedOnce = (charge: ChargeRow): LeaseViewRecurring => {
    // Until it is posted, the split follows the stored shares and the present tenants. After that
    // the invoices decide, and there is no next date.
    const { account_id, account_sub_id, amount, invoice_date, is_posted, shares } = charge;
    return {
      id: null,
      account: accountOf(call, account_id)!,
      account_sub: accountOf(call, account_sub_id),
      amount,
      currency,
      period: 0,
      day: null,
      next_date: is_posted ? null : invoice_date,
      split: is_posted ? invoiced(invoicesOf(call, charge)) : split(amount, shares),
    };
  };

  /** Tenants who pay individually have one each. */
  const viewedDeposit = (deposit: ChargeRow): LeaseViewDeposit[] => {
    const { account_id, account_sub_id, invoice_date, amount, shares } = deposit;
    const same = { account: accountOf(call, account_id)!, account_sub: accountOf(call, account_sub_id), currency, invoice_date };
    // Nothing is invoiced yet, so there is one entry for the whole deposit, without a status and
    // with nothing paid or held.
    if (!deposit.is_posted) {
      return [
        { ...same, id: null, status: null, meta: null, date: null, amount, paid_at: null, paid: 0, held: 0, split: split(amount, shares) },
      ];
    }
    // From here on the invoices stand for the deposit: 600 and 400 for two tenants become two
    // entries, each with its own status and payments.
    return invoicesOf(call, deposit).map((invoice) => {
      const { status, paid } = figuresOf(invoice, store);
      const meta = { is_overdue: isOverdue(invoice, call), is_latefee: false };
      const { id, date } = invoice;
      const held = heldOn(invoice, call) ?? 0;
      const money = { amount: invoice.amount, paid, held, paid_at: lastPayment(call, [invoice]), split: invoiced([invoice]) };
      // Its account may have been changed since.
      return { ...same, account: accountOf(call, invoice.account_id)!, account_sub: null, ...money, id, status, meta, date };
    });
  };

  return {
    rent: rent && !rent.is_off ? viewed(rent) : null,
    deposits: deposits.flatMap(viewedDeposit),
    additional: [...recurring.map(viewed), ...once.map(viewedOnce)],
  };
}
