/*
 * Posts the invoices of recurrences that no lease has made and works out what a distribution pays.
 * A ready invoice comes in, gets its place and currency from the recurrence, and becomes one row,
 * or one row per owner for a distribution. A net amount is stored nowhere: it is computed from the
 * property's invoices and payments at the moment of asking, so what was posted before changes the
 * answer.
 */
import { difference, portions, sum } from '@app/core/model/money';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PropertyType } from '@app/features/properties/api/property-terms';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import { rowFiles } from '../files/row-files';
import { noOwnership, ownerships, sharesOf } from '../properties/ownership';
import { properties, units } from '../properties/properties';
import { figuresOf, isPending, paidBy, paymentsOf } from './figures';
import { isHolding } from './held';
import { type RecurringRow, type TransactionRow, plainInvoice, recurringTable, transactionTable } from './rows';
import { transactionFiles } from './transactions';

export const recurringFiles = rowFiles(recurringTable.type);

type Invoice = Pick<TransactionRow, 'section' | 'category' | 'account_id' | 'amount' | 'date'> & Partial<TransactionRow>;

/** What a recurrence posts that no lease has made. Answers with the invoices. */
export function invoiceContacts(work: Work, recurring: RecurringRow, invoice: Invoice): number[] {
  const { accountId, property_id = null, unit_id = null, item_id: lease_id = null, client_ids = [], distribution } = recurring;
  // The property's currency wins. A recurrence without a property must carry its own.
  const currency = work.store.find(properties, property_id)?.currency ?? recurring.currency!;
  const place = { accountId, property_id, unit_id, lease_id, currency, created_at: work.now };
  const parts = distribution ? distributed(recurring, work.store) : [{ client_ids, amount: invoice.amount }];
  const files = recurringFiles.find(work, recurring.id, 'files');
  return parts.map((part) => {
    // Later spreads win, so for a distribution the owner's part replaces the client and amount of
    // the invoice passed in.
    const { id } = work.store.add(transactionTable, { ...plainInvoice, ...place, ...invoice, ...part });
    transactionFiles.keep(work, id, { files });
    return id;
  });
}

const ownershipOf = ({ property_id }: RecurringRow, store: Rows) => store.by(ownerships, 'property_id', property_id!)[0];

export const ownersOf = (recurring: RecurringRow, store: Rows): number[] =>
  (ownershipOf(recurring, store)?.owners ?? []).map(({ owner_id }) => owner_id);

/** One part for each owner. Where a share is less than a cent, there is none. */
function distributed(recurring: RecurringRow, store: Rows): Pick<TransactionRow, 'client_ids' | 'amount'>[] {
  const ownership = ownershipOf(recurring, store) ?? noOwnership;
  const { owners } = ownership;
  // The amounts come in the order of the owners, so the index must be used before small parts are
  // filtered out. 1000.01 at 60 and 40 percent gives 600.01 and 400.
  return portions(distributionOf(recurring, store), sharesOf(ownership))
    .map((amount, index) => ({ client_ids: [owners[index]!.owner_id], amount }))
    .filter(({ amount }) => amount > 0);
}

/**
 * For all owners together. A net one is what the property has brought so far, less all it costs and what is kept back. Bank payments that
 * are on their way may still bounce: they count once they have arrived, or where `isComingToo`.
 */
export function distributionOf(recurring: RecurringRow, store: Rows, isComingToo = false): number {
  if (recurring.distribution === 'flat') return recurring.amount;
  const property = store.find(properties, recurring.property_id)!;
  const invoices = store
    .by(transactionTable, 'property_id', property.id)
    .filter(({ is_void, currency }) => !is_void && currency === property.currency);
  const of = (asked: TransactionCategory) => invoices.filter((invoice) => invoice.category === asked && !isHolding(invoice));
  const payments = of(TransactionCategory.Income).flatMap((invoice) => paymentsOf(invoice, store));
  const received = paidBy(payments.filter((payment) => isComingToo || !isPending(payment)));
  const spent = of(TransactionCategory.Expense).flatMap((invoice) => {
    const { settled, paid } = figuresOf(invoice, store);
    // What was settled without being paid lowers the cost: of 100 with 30 settled but 10 paid, 80
    // count as spent.
    return [invoice.amount, -difference(settled, paid)];
  });
  // The reserve is held back once per unit: eight units at 100 keep 800. A single home counts as
  // one, whatever units it has.
  const count = property.type === PropertyType.Single ? 1 : store.by(units, 'property_id', property.id).length;
  const reserve = Array<number>(count).fill(ownershipOf(recurring, store)?.reserve_amount ?? 0);
  // Costs above the income give 0, and then no owner gets an invoice.
  return Math.max(0, difference(received, sum([...spent, ...reserve])));
}
