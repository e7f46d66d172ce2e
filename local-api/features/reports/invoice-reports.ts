import { UserClientRole } from '@app/core/user/user-role';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ReportGenerateOptionalColumn as Optional, ReportGroupByType } from '@app/features/reports/api/report-filters';
import { ReportType } from '@app/features/reports/api/report-type';
import { figuresOf, paidBy } from '../accounting/figures';
import { clients } from '../contacts/clients';
import { paymentsIn } from '../tax-forms/paid-amounts';
import { generatedReport } from './generated.part';
import {
  type InvoiceLine,
  amount,
  category,
  day,
  dueOrPaid,
  isOf,
  linesOf,
  optional,
  partyOf,
  pick,
  propertyOf,
  unitOf,
} from './invoice-lines';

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

interface ProviderLine extends InvoiceLine {
  readonly paid: number;
}

/** What it says of a year is what the tax form of that year says. */
export const providerStatement = generatedReport<ProviderLine>(ReportType.ProviderStatement, {
  values: ['date', 'provider_id', 'category_id', 'sub_category_id'],
  rows: (values, call) =>
    linesOf(
      call,
      values,
      (invoice) =>
        isOf(TransactionCategory.Expense)(invoice) &&
        invoice.client_ids.some((id) => call.store.find(clients, id)?.role === UserClientRole.Professional),
      dueOrPaid,
    ).map((line) => ({ ...line, paid: paidBy(paymentsIn(line.invoice, values.date, call.store)) })),
  columns: [
    { title: 'Date due', kind: 'day', value: ({ invoice }) => invoice.date },
    { title: 'Service pro', value: partyOf },
    category,
    { title: 'Total', kind: 'money', isSummed: true, value: (line) => line.amount },
    { title: 'Paid', kind: 'money', isSummed: true, value: ({ paid }) => paid },
    { title: 'Open', kind: 'money', isSummed: true, value: ({ invoice }, { store }) => figuresOf(invoice, store).balance },
  ],
  optional: {
    ...optional,
    [Optional.DateDue]: undefined,
    [Optional.PayerPayee]: undefined,
    [Optional.Property]: { value: propertyOf },
    [Optional.Unit]: { value: unitOf },
  },
  groups: pick(ReportGroupByType.Property, ReportGroupByType.Category),
  each: 'provider_id',
});
