/*
 * Turns an account's invoices into dated report lines, and holds the columns and groupings that
 * reports on such lines share. linesOf picks the invoices, then a Count function decides whether
 * each belongs in the chosen days and with which date and amount. That function follows the
 * accounting basis unless the caller passes another. Columns and groupings later read the finished
 * line, and look up names through the call so that the viewer's rights apply.
 */
import { difference } from '@app/core/model/money';
import { paymentMethodI18n } from '@app/features/accounting/transaction/api/payment-method-labels';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionExtendedStatusHelper } from '@app/features/accounting/transaction/api/transaction-status';
import { OperationType, type TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ReportGenerateOptionalColumn as Optional, ReportGroupByType, type ReportValues } from '@app/features/reports/api/report-filters';
import type { Call } from '../../core/call';
import { OF_OWNERS, accounts } from '../accounting/accounts';
import { figuresOf, hasFailed, isOverdue, paidBy, paymentsOf } from '../accounting/figures';
import { isHolding } from '../accounting/held';
import type { PaymentRow, TransactionRow } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { properties, units } from '../properties/properties';
import { paymentsIn } from '../tax-forms/paid-amounts';
import type { GeneratedColumn, GeneratedReport, GeneratedRow } from './generated.part';

/** An invoice with what counts of it: what was asked for, or what was paid in the chosen days. */
export interface InvoiceLine extends GeneratedRow {
  readonly invoice: TransactionRow;
  /**
   * The day that counted for this line, which can differ from the invoice's own date when payments
   * decide it.
   */
  readonly date: string;
  readonly amount: number;
  readonly account_id: number;
  /** Of the tax form that it goes into. */
  readonly tax_line?: string;
}

/**
 * Both ends belong to the range, and without a range any date fits. Dates are compared as strings,
 * so they must be in a form that sorts by time.
 */
export const isWithin = (date: string, range: ReportValues['date']): boolean => !range || (date >= range.gte && date <= range.lte);

/**
 * Undefined means that the invoice has no place in the chosen days and gets no line.
 */
type Count = (invoice: TransactionRow, call: Call, date: ReportValues['date']) => Pick<InvoiceLine, 'amount' | 'date'> | undefined;

/** What was asked for, less what was taken off. */
function askedFor(invoice: TransactionRow, { store }: Call): number {
  const { paid, settled } = figuresOf(invoice, store);
  // Settled beyond what was paid is what was taken off. An invoice of 1000 with 700 settled and
  // 600 paid had 100 taken off, so 900 was asked for.
  return difference(invoice.amount, difference(settled, paid));
}

/**
 * Goes by the invoice's own date and counts the amount whether or not it has been paid.
 */
const accrued: Count = (invoice, call, date) =>
  isWithin(invoice.date, date) ? { date: invoice.date, amount: askedFor(invoice, call) } : undefined;

/**
 * Payments in the range make one line per invoice, dated by the latest. Payments of 200 on the 3rd
 * and 300 on the 9th give 500 on the 9th.
 */
const received: Count = (invoice, { store }, date) => {
  const found = paymentsIn(invoice, date, store);
  if (!found.length) return undefined;
  return { date: found.reduce((last, payment) => (payment.date > last ? payment.date : last), ''), amount: paidBy(found) };
};

/** Whatever was due in that time, or has moved in it: from the first of these days. */
export const dueOrPaid: Count = (invoice, call, date) => {
  const paid = paymentsIn(invoice, date, call.store).map((payment) => payment.date);
  // The invoice's own date competes with the payments only if it lies in the range. Due on the
  // 10th and paid on the 4th gives the 4th; due before the range and paid on the 4th also gives
  // the 4th. With neither inside, first is undefined.
  const [first] = [...paid, ...(isWithin(invoice.date, date) ? [invoice.date] : [])].sort();
  return first ? { date: first, amount: askedFor(invoice, call) } : undefined;
};

/** The account's own invoices of these categories, by the dates of their basis. Void ones, and money that is held, count nowhere. */
export function linesOf(
  call: Call,
  { accounting_type, date }: ReportValues,
  isMeant: (invoice: TransactionRow) => boolean,
  count = accounting_type === OperationType.Cash ? received : accrued,
): InvoiceLine[] {
  // Without a count from the caller, the cash basis counts payments and any other value, a missing
  // one included, counts invoices by their date.
  return call
    .rows(transactions)
    .filter((invoice) => invoice.accountId === call.me.accountId && !invoice.is_void && !isHolding(invoice) && isMeant(invoice))
    .flatMap((invoice) => {
      // Its date and amount are spread last into the line. The sort then goes by that date and, on
      // the same day, by invoice id, so the order is the same each time.
      const counted = count(invoice, call, date);
      const { account_id, client_ids, currency, lease_id, property_id, unit_id } = invoice;
      return counted ? { invoice, account_id, client_ids, currency, lease_id, property_id, unit_id, ...counted } : [];
    })
    .sort((one, other) => one.date.localeCompare(other.date) || one.invoice.id - other.invoice.id);
}

/**
 * Categories alone aren't enough: invoices in the sections of OF_OWNERS are left out even if their
 * category matches.
 */
export const isOf =
  (category: TransactionCategory) =>
  (invoice: TransactionRow): boolean =>
    invoice.category === category && !OF_OWNERS.includes(invoice.section);

export const namesOf = (ids: readonly number[], call: Call): string =>
  ids
    .flatMap((id) => call.seen(clients, id) ?? [])
    .map(nameOf)
    .join(', ');

type OnAccount = Pick<InvoiceLine, 'account_id'>;
export const accountOf = ({ account_id }: OnAccount, { store }: Call) => store.find(accounts, account_id);
/**
 * An account without a parent stands for itself, so this gives a main account for lines booked on
 * either level.
 */
export const parentOf = (line: OnAccount, call: Call) =>
  call.store.find(accounts, accountOf(line, call)?.parent_id) ?? accountOf(line, call);
/**
 * Takes the last in the order paymentsOf gives, skipping failed ones. The chosen days play no
 * part, so the method shown may come from a payment outside them.
 */
const lastPayment = ({ invoice }: InvoiceLine, { store }: Call): PaymentRow | undefined =>
  paymentsOf(invoice, store)
    .filter((payment) => !hasFailed(payment))
    .at(-1);

export const propertyOf = ({ property_id }: InvoiceLine, call: Call) => call.seen(properties, property_id)?.name;
export const unitOf = ({ unit_id }: GeneratedRow, call: Call) => call.seen(units, unit_id)?.name;
export const partyOf = ({ client_ids }: GeneratedRow, call: Call) => namesOf(client_ids, call);
/**
 * Undefined until a payment has gone through, which leaves the cell empty.
 */
export const methodOf = (line: InvoiceLine, call: Call) => {
  const { method } = lastPayment(line, call) ?? {};
  return method && paymentMethodI18n[method];
};

/**
 * The due date here is the invoice's own, while the day column shows the date that counted. On a
 * cash basis the two can differ.
 */
export const optional: NonNullable<GeneratedReport<InvoiceLine>['optional']> = {
  [Optional.DateDue]: { kind: 'day', value: ({ invoice }) => invoice.date },
  [Optional.Details]: { value: ({ invoice }) => invoice.details },
  [Optional.PayerPayee]: { value: partyOf },
  [Optional.PaymentMethod]: { value: methodOf },
  [Optional.PaymentStatus]: {
    // The status comes from the invoice's present figures, with overdue and late fee passed along
    // because the extended status depends on them too.
    value: ({ invoice }, call) => {
      const meta = { is_overdue: isOverdue(invoice, call), is_latefee: invoice.is_latefee };
      return extendedTransactionEStatus[TransactionExtendedStatusHelper.getExtendedStatus(figuresOf(invoice, call.store).status, meta)]
        .text;
    },
  },
  [Optional.TransactionID]: { value: ({ invoice }) => `#${invoice.id}` },
};

export const day: GeneratedColumn<GeneratedRow & Pick<InvoiceLine, 'date'>> = { title: 'Date', kind: 'day', value: ({ date }) => date };
export const category: GeneratedColumn<InvoiceLine> = { title: 'Category', value: (line, call) => accountOf(line, call)?.name };
export const amount: GeneratedColumn<InvoiceLine> = { title: 'Amount', kind: 'money', isSummed: true, value: (line) => line.amount };

const groups = {
  [ReportGroupByType.PayerPayee]: partyOf,
  // Groups by the main account, so lines on several sub-accounts of one parent come together. The
  // sub-category grouping below keeps them apart.
  [ReportGroupByType.Category]: (line: InvoiceLine, call: Call) => parentOf(line, call)?.name,
  [ReportGroupByType.SubCategory]: (line: InvoiceLine, call: Call) => accountOf(line, call)?.name,
  [ReportGroupByType.Property]: propertyOf,
  [ReportGroupByType.Unit]: unitOf,
};

/**
 * Lets a report offer just the groupings that make sense for it, keyed as the form's group_by_type
 * sends them.
 */
export const pick = <Key extends keyof typeof groups>(...keys: Key[]) => Object.fromEntries(keys.map((key) => [key, groups[key]]));
