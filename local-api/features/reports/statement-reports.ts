/*
 * Turns the account's transactions into dated, signed lines for three statements: per property,
 * per owner of a property and per tenant. The property and owner statements share movementsOf,
 * which counts payments, so an invoice nobody has paid on adds nothing there. The tenant statement
 * uses owedMovements, where the invoice itself, its discounts and its payments each make a line.
 * The owner statement then splits the property's lines by share, one after another, with a running
 * total for each property.
 */
import { difference, portions, sum } from '@app/core/model/money';
import { UserClientRole } from '@app/core/user/user-role';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ReportGenerateOptionalColumn as Optional, type ReportValues } from '@app/features/reports/api/report-filters';
import { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { OF_OWNERS, isOneOwners } from '../accounting/accounts';
import { hasFailed, isPending, paidBy, paymentsOf } from '../accounting/figures';
import { isHolding } from '../accounting/held';
import { type TransactionRow, discountTable } from '../accounting/rows';
import { isOwed } from '../accounting/statistics';
import { transactions } from '../accounting/transactions';
import { clients } from '../contacts/clients';
import { leases } from '../leases/leases';
import { noOwnership, ownerships, sharesOf } from '../properties/ownership';
import { type GeneratedColumn, type GeneratedReport, generatedReport } from './generated.part';
import { type InvoiceLine, accountOf, day, partyOf, unitOf } from './invoice-lines';

/** One step of a balance. */
interface Step extends Omit<InvoiceLine, 'invoice'> {
  readonly what: string;
  readonly invoice?: TransactionRow;
}

/**
 * Step allows a missing invoice, so that an owner can be shown a line without it; here the invoice
 * is required again, since sorting and splitting read from it.
 */
type Movement = Step & InvoiceLine;

const namedInvoice: GeneratedColumn<Step> = { title: 'Invoice', value: ({ invoice }) => invoice && `#${invoice.id}` };
const columns: readonly GeneratedColumn<Step>[] = [
  day,
  { title: 'Description', value: ({ what }) => what },
  namedInvoice,
  { title: 'Category', value: (line, call) => accountOf(line, call)?.name },
  { title: 'Amount', kind: 'money', isSummed: true, value: ({ amount }) => amount },
];
const optional: NonNullable<GeneratedReport<Step>['optional']> = {
  [Optional.Details]: { value: ({ invoice }) => invoice?.details },
  [Optional.PayerPayee]: { value: partyOf },
  [Optional.Unit]: { value: unitOf },
};

/**
 * Dates are compared as text, so they must be written year first. Lines of the same invoice and
 * day keep the order they were built in, because the sort is stable: invoice, discount, payment.
 * It sorts the given array itself, so hand it a fresh one.
 */
const inOrder = (lines: Movement[]): Movement[] =>
  lines.sort((one, other) => one.date.localeCompare(other.date) || one.invoice.id - other.invoice.id);

/**
 * The date and the signed amount belong to the single change, not to the invoice. Property, unit,
 * lease and clients are copied onto the line, so it can still be grouped when its invoice is taken
 * away.
 */
const toLine = (invoice: TransactionRow, date: string, amount: number, what: string): Movement => {
  const { account_id, client_ids, currency, lease_id, property_id, unit_id } = invoice;
  return { invoice, account_id, client_ids, currency, lease_id, property_id, unit_id, date, amount, what };
};

/** What went in and out of a property, on the day of each payment. What is held for tenants isn't the property's. */
function movementsOf({ date }: ReportValues, call: Call): Movement[] {
  const invoices = call.rows(transactions).filter((invoice) => {
    // Every line that comes from here has a property, which the owner statement counts on when it
    // looks up the ownership.
    if (invoice.accountId !== call.me.accountId || !invoice.property_id || invoice.is_void) return false;
    return !isHolding(invoice) && invoice.category !== TransactionCategory.Refund;
  });
  // Only the end of the period cuts lines off. Earlier payments stay in, so a balance over these
  // lines covers everything since the first one.
  const lines = invoices.flatMap((invoice) =>
    paymentsOf(invoice, call.store)
      .filter((payment) => !hasFailed(payment) && (!date || payment.date <= date.lte))
      .map((payment) => {
        const paid = paidBy([payment]);
        // A refund is recognised first, so one that is still pending reads 'Refund' and not 'On
        // its way'. The sign comes from the invoice: where paidBy gives 500, an invoice that is
        // owed to the account yields 500 and any other -500.
        const what = payment.is_refund ? 'Refund' : isPending(payment) ? 'On its way' : isOwed(invoice) ? 'Received' : 'Paid';
        return toLine(invoice, payment.date, isOwed(invoice) ? paid : -paid, what);
      }),
  );
  return inOrder(lines);
}

/**
 * It has no isShared of its own, so for an owner the property and the visibility of the invoice
 * alone decide what isShown lets through.
 */
export const monthlyProperty = generatedReport<Movement>(ReportType.MonthlyProperty, {
  values: ['date', 'active_leases', 'property_id', 'unit_id', 'owner_id'],
  rows: movementsOf,
  columns,
  optional,
  group: unitOf,
  balance: { end: 'Closing balance' },
  each: 'property_id',
});

/**
 * Built on Step and not on Movement, because a former owner's line goes out without its invoice.
 */
interface OwnedStep extends Step {
  readonly owner_id: number;
}

/** Each owner has a share of what the property earns, and all of their own contributions and distributions. */
export const propertyOwnerStatement = generatedReport<OwnedStep>(ReportType.PropertyOwnerStatement, {
  values: ['date', 'active_leases', 'property_id', 'unit_id', 'owner_id'],
  // The total in `earned` has to take in every line of a property, also when one owner is asked
  // for. That is why owner_id is checked only inside the last flatMap: filtered sooner, the cents
  // would fall differently from one request to the next.
  rows: (values, call) => {
    const earned = new Map<number | null, number>();
    return movementsOf(values, call).flatMap((line): OwnedStep[] => {
      const ownership = call.store.by(ownerships, 'property_id', line.property_id!)[0] ?? noOwnership;
      const isOwn = isOneOwners(line.invoice, ownership);
      // Such a line still changes what the property holds, so it enters the total and is split
      // among the present owners like any earnings.
      const isFormer = !isOwn && OF_OWNERS.includes(line.invoice.section);
      // The invoice is closed to the next owners, and yet they read why there is less.
      const step: Step = isFormer ? { ...line, what: 'Former owner', invoice: undefined, client_ids: [] } : line;
      // Cents are rounded over all lines together: whoever was paid their whole share has nothing left.
      const before = earned.get(line.property_id) ?? 0;
      const after = isOwn ? before : sum([before, line.amount]);
      earned.set(line.property_id, after);
      // An owner gets the difference between their portion of the total after the line and before
      // it. With two equal shares and two lines of 0.01, the totals are 0, 0.01 and 0.02: whoever
      // gets the first cent, the other gets the second, since 0.02 splits evenly.
      const [former, parts] = [before, after].map((amount) => portions(amount, sharesOf(ownership)));
      return ownership.owners.flatMap(({ owner_id }, index) => {
        if (values.owner_id && values.owner_id !== owner_id) return [];
        // An owner's own money is not split: each owner named on the invoice gets the full amount,
        // and the others get no line.
        if (isOwn) return line.client_ids.includes(owner_id) ? { ...line, owner_id } : [];
        return { ...step, owner_id, amount: difference(parts![index], former![index]) };
      });
    });
  },
  columns,
  optional,
  balance: { end: 'Closing balance', of: ({ owner_id }) => [owner_id] },
  // The call here is the reading owner's, not the manager's, so rows of co-owners stay out of what
  // an owner sees.
  isShared: ({ owner_id }, { me, store }) => store.find(clients, owner_id)?.relation_id === me.id,
  each: 'property_id',
});

/** All that has changed what a tenant owes. It comes to the open balances of the tenant's invoices. */
function owedMovements({ date }: ReportValues, call: Call): Movement[] {
  const { store } = call;
  const invoices = call.rows(transactions).filter((invoice) => {
    if (invoice.accountId !== call.me.accountId || invoice.is_void) return false;
    return isOwed(invoice) && invoice.category !== TransactionCategory.Credits;
  });
  // An invoice of 1000 with a discount of 100 and a payment of 600 gives 1000, -100 and -600,
  // which leaves 300 owed.
  const lines = invoices.flatMap((invoice) => {
    const changes = [
      toLine(invoice, invoice.date, invoice.amount, 'Invoice'),
      ...store
        .by(discountTable, 'transaction_id', invoice.id)
        .map((discount) => toLine(invoice, discount.date, -discount.amount, 'Discount')),
      ...paymentsOf(invoice, store)
        .filter((payment) => !hasFailed(payment))
        .map((payment) => toLine(invoice, payment.date, -paidBy([payment]), payment.is_refund ? 'Refund' : 'Payment')),
    ];
    // Summed before the period is applied, so the closing line rests on the invoice's whole
    // history.
    const left = sum(changes.map((line) => line.amount));
    // If that invoice of 1000 asks for nothing more, a line of -300 brings it to zero. It takes
    // the date of the last entry in the list, which always has at least the invoice's own.
    if (invoice.asks_nothing && left) changes.push(toLine(invoice, changes.at(-1)!.date, -left, 'Not owed any more'));
    // Clients who are not tenants, or are not found, are dropped; an invoice without any tenant
    // gives no lines.
    const tenants = invoice.client_ids.filter((id) => store.find(clients, id)?.role === UserClientRole.Tenant);
    // Who shares an invoice owes all of it.
    const shown = changes.filter((line) => !date || line.date <= date.lte);
    // Each copy names a single tenant, as the balance is kept by client_ids.
    return tenants.flatMap((id) => shown.map((line) => ({ ...line, client_ids: [id] })));
  });
  return inOrder(lines);
}

/**
 * The undefined entry overrides the one spread in before it, which takes the payer column away
 * from this statement only.
 */
export const tenantStatement = generatedReport<Movement>(ReportType.TenantStatement, {
  values: ['date', 'active_leases', 'property_id', 'unit_id', 'tenant_id', 'lease_id'],
  rows: owedMovements,
  columns,
  optional: { ...optional, [Optional.PayerPayee]: undefined },
  group: ({ lease_id }, call) => call.store.find(leases, lease_id)?.name,
  balance: { end: 'Owed', of: ({ client_ids }) => client_ids },
  each: 'tenant_id',
});
