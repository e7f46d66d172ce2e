import { difference } from '@app/core/model/money';
import { UserClientRole } from '@app/core/user/user-role';
import { paymentMethodI18n } from '@app/features/accounting/transaction/api/payment-method-labels';
import { extendedTransactionEStatus } from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionExtendedStatusHelper } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { OperationType, TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ReportGenerateOptionalColumn as Optional, ReportGroupByType, type ReportValues } from '@app/features/reports/api/report-filters';
import { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { accounts } from '../accounting/accounts';
import { figuresOf, hasFailed, isOverdue, paidBy, paymentsOf } from '../accounting/figures';
import { isHolding } from '../accounting/held';
import type { PaymentRow, TransactionRow } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { properties, units } from '../properties/properties';
import { type GeneratedColumn, type GeneratedReport, type GeneratedRow, generatedReport } from './generated.part';

/** An invoice with what counts of it: what was asked for, or what was paid in the chosen days. */
export interface InvoiceLine extends GeneratedRow {
  readonly invoice: TransactionRow;
  readonly date: string;
  readonly amount: number;
  readonly account_id: number;
}

/** They change what a property has, and never what it earns. */
const OF_OWNERS = [TransactionAccountSection.OwnerContributions, TransactionAccountSection.OwnerDistributions];

const isWithin = (date: string, range: ReportValues['date']): boolean => !range || (date >= range.gte && date <= range.lte);

function accrued(invoice: TransactionRow, { store }: Call, date: ReportValues['date']): Pick<InvoiceLine, 'amount' | 'date'> | undefined {
  if (!isWithin(invoice.date, date)) return undefined;
  const { paid, settled } = figuresOf(invoice, store);
  return { date: invoice.date, amount: difference(invoice.amount, difference(settled, paid)) };
}

function received(invoice: TransactionRow, { store }: Call, date: ReportValues['date']): Pick<InvoiceLine, 'amount' | 'date'> | undefined {
  const found = paymentsOf(invoice, store).filter((payment) => !hasFailed(payment) && isWithin(payment.date, date));
  if (!found.length) return undefined;
  return { date: found.reduce((last, payment) => (payment.date > last ? payment.date : last), ''), amount: paidBy(found) };
}

/** The account's own invoices of these categories, by the dates of their basis. Void ones, and money that is held, count nowhere. */
export function linesOf(call: Call, { accounting_type, date }: ReportValues, isMeant: (invoice: TransactionRow) => boolean): InvoiceLine[] {
  const count = accounting_type === OperationType.Cash ? received : accrued;
  return call
    .rows(transactions)
    .filter((invoice) => invoice.accountId === call.me.accountId && !invoice.is_void && !isHolding(invoice) && isMeant(invoice))
    .flatMap((invoice) => {
      const counted = count(invoice, call, date);
      const { account_id, client_ids, currency, property_id, unit_id } = invoice;
      return counted ? { invoice, account_id, client_ids, currency, property_id, unit_id, ...counted } : [];
    })
    .sort((one, other) => one.date.localeCompare(other.date) || one.invoice.id - other.invoice.id);
}

const isOf =
  (category: TransactionCategory) =>
  (invoice: TransactionRow): boolean =>
    invoice.category === category && !OF_OWNERS.includes(invoice.section);

const namesOf = (ids: readonly number[], call: Call): string =>
  ids
    .flatMap((id) => call.seen(clients, id) ?? [])
    .map(nameOf)
    .join(', ');

const accountOf = ({ account_id }: InvoiceLine, { store }: Call) => store.find(accounts, account_id);
const parentOf = (line: InvoiceLine, call: Call) => call.store.find(accounts, accountOf(line, call)?.parent_id) ?? accountOf(line, call);
const lastPayment = ({ invoice }: InvoiceLine, { store }: Call): PaymentRow | undefined =>
  paymentsOf(invoice, store)
    .filter((payment) => !hasFailed(payment))
    .at(-1);

const propertyOf = ({ property_id }: InvoiceLine, call: Call) => call.seen(properties, property_id)?.name;
const unitOf = ({ unit_id }: InvoiceLine, call: Call) => call.seen(units, unit_id)?.name;
const partyOf = ({ client_ids }: InvoiceLine, call: Call) => namesOf(client_ids, call);
const methodOf = (line: InvoiceLine, call: Call) => {
  const { method } = lastPayment(line, call) ?? {};
  return method && paymentMethodI18n[method];
};

const optional: NonNullable<GeneratedReport<InvoiceLine>['optional']> = {
  [Optional.DateDue]: { kind: 'day', value: ({ invoice }) => invoice.date },
  [Optional.Details]: { value: ({ invoice }) => invoice.details },
  [Optional.PayerPayee]: { value: partyOf },
  [Optional.PaymentMethod]: { value: methodOf },
  [Optional.PaymentStatus]: {
    value: ({ invoice }, call) => {
      const meta = { is_overdue: isOverdue(invoice, call), is_latefee: invoice.is_latefee };
      return extendedTransactionEStatus[TransactionExtendedStatusHelper.getExtendedStatus(figuresOf(invoice, call.store).status, meta)]
        .text;
    },
  },
  [Optional.TransactionID]: { value: ({ invoice }) => `#${invoice.id}` },
};

const day: GeneratedColumn<InvoiceLine> = { title: 'Date', kind: 'day', value: ({ date }) => date };
const category: GeneratedColumn<InvoiceLine> = { title: 'Category', value: (line, call) => accountOf(line, call)?.name };
const amount: GeneratedColumn<InvoiceLine> = { title: 'Amount', kind: 'money', isSummed: true, value: (line) => line.amount };

const groups = {
  [ReportGroupByType.PayerPayee]: partyOf,
  [ReportGroupByType.Category]: (line: InvoiceLine, call: Call) => parentOf(line, call)?.name,
  [ReportGroupByType.SubCategory]: (line: InvoiceLine, call: Call) => accountOf(line, call)?.name,
  [ReportGroupByType.Property]: propertyOf,
  [ReportGroupByType.Unit]: unitOf,
};

const pick = <Key extends keyof typeof groups>(...keys: Key[]) => Object.fromEntries(keys.map((key) => [key, groups[key]]));

const general = (type: ReportType, kind: TransactionCategory) =>
  generatedReport<InvoiceLine>(type, {
    values: ['date', 'category_id', 'sub_category_id', 'accounting_type'],
    rows: (values, call) => linesOf(call, values, (invoice) => !invoice.property_id && isOf(kind)(invoice)),
    columns: [day, category, amount],
    optional,
    groups: pick(ReportGroupByType.PayerPayee, ReportGroupByType.Category, ReportGroupByType.SubCategory),
  });

export const generalIncome = general(ReportType.GeneralIncome, TransactionCategory.Income);
export const generalExpense = general(ReportType.GeneralExpense, TransactionCategory.Expense);

export const propertyExpense = generatedReport<InvoiceLine>(ReportType.PropertyExpense, {
  values: ['date', 'property_id', 'unit_id', 'owner_id', 'category_id', 'sub_category_id', 'accounting_type'],
  rows: (values, call) => linesOf(call, values, (invoice) => !!invoice.property_id && isOf(TransactionCategory.Expense)(invoice)),
  columns: [day, { title: 'Property', value: propertyOf }, category, amount],
  optional: { ...optional, [Optional.Unit]: { value: unitOf } },
  groups: pick(ReportGroupByType.PayerPayee, ReportGroupByType.Category, ReportGroupByType.Unit),
  each: 'property_id',
});

const paidOf = ({ invoice }: InvoiceLine, { store }: Call): number => figuresOf(invoice, store).paid;
const openOf = ({ invoice }: InvoiceLine, { store }: Call): number => figuresOf(invoice, store).balance;

export const providerStatement = generatedReport<InvoiceLine>(ReportType.ProviderStatement, {
  values: ['date', 'provider_id', 'category_id', 'sub_category_id'],
  rows: (values, call) =>
    linesOf(
      call,
      values,
      (invoice) =>
        isOf(TransactionCategory.Expense)(invoice) &&
        invoice.client_ids.some((id) => call.store.find(clients, id)?.role === UserClientRole.Professional),
    ),
  columns: [
    day,
    { title: 'Service pro', value: partyOf },
    category,
    { title: 'Total', kind: 'money', isSummed: true, value: (line) => line.amount },
    { title: 'Paid', kind: 'money', isSummed: true, value: paidOf },
    { title: 'Open', kind: 'money', isSummed: true, value: openOf },
  ],
  optional: {
    ...optional,
    [Optional.PayerPayee]: undefined,
    [Optional.Property]: { value: propertyOf },
    [Optional.Unit]: { value: unitOf },
  },
  groups: pick(ReportGroupByType.Property, ReportGroupByType.Category),
  each: 'provider_id',
});
