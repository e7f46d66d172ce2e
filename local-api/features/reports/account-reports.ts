/*
 * Makes three reports of what was earned and spent from the same invoice lines. resultLines
 * chooses the lines and puts them in order, the shared columns turn each line into amounts, and
 * each report adds its own filters, grouping or columns. The tax report goes one step further and
 * can put expenses under the lines of a form.
 */
import { TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ReportGenerateOptionalColumn as Optional, ReportGroupByType, type ReportValues } from '@app/features/reports/api/report-filters';
import { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { OF_OWNERS } from '../accounting/accounts';
import { type GeneratedColumn, type GeneratedReport, generatedReport } from './generated.part';
import { type InvoiceLine, accountOf, linesOf, parentOf, partyOf, pick, propertyOf, unitOf } from './invoice-lines';
import { scheduleELineOf } from './schedule-e';

const typeOf = (line: Pick<InvoiceLine, 'account_id'>, call: Call) => accountOf(line, call)?.type;
const isIncome = (line: InvoiceLine, call: Call): boolean => typeOf(line, call) === TransactionAccountType.Income;

/** What was earned and spent, in the order of a statement. The account decides: what is only held, or goes back to a lender, is neither. */
function resultLines(values: ReportValues, call: Call, isOfProperties = false): InvoiceLine[] {
  const lines = linesOf(call, values, (invoice) => {
    // Sections of owners and refunds drop out before the account is looked at. An account without
    // a known type is kept, since only a liability is refused by type.
    if (OF_OWNERS.includes(invoice.section) || invoice.category === TransactionCategory.Refund) return false;
    return typeOf(invoice, call) !== TransactionAccountType.Liability && (!isOfProperties || !!invoice.property_id);
  });
  // Missing names become empty text in the join. Lines booked on a category itself thus stand
  // before those of its sub-categories, whose name fills the last part.
  const order = (line: InvoiceLine): string =>
    [typeOf(line, call), parentOf(line, call)?.name, accountOf(line, call)?.parent_id ? accountOf(line, call)!.name : ''].join('\t');
  // The keys are worked out once for each line, so that sorting doesn't look up the accounts again
  // at every comparison.
  const orders = new Map(lines.map((line) => [line, order(line)]));
  return lines.sort((one, other) => orders.get(one)!.localeCompare(orders.get(other)!));
}

const subCategory: GeneratedColumn<InvoiceLine> = {
  title: 'Sub-category',
  value: (line, call) => (accountOf(line, call)?.parent_id ? accountOf(line, call)!.name : null),
};
const money = (title: string, value: GeneratedColumn<InvoiceLine>['value']): GeneratedColumn<InvoiceLine> => ({
  title,
  value,
  kind: 'money',
  isSummed: true,
});

/**
 * Whatever isn't income counts as an expense. An income of 100 gives 100, 0 and 100 in the three
 * money columns, an expense of 80 gives 0, 80 and -80, so the sums of the first two differ by the
 * sum of the last.
 */
const columns: readonly GeneratedColumn<InvoiceLine>[] = [
  { title: 'Category', value: (line, call) => parentOf(line, call)?.name },
  subCategory,
  money('Income', (line, call) => (isIncome(line, call) ? line.amount : 0)),
  money('Expenses', (line, call) => (isIncome(line, call) ? 0 : line.amount)),
  money('Result', (line, call) => (isIncome(line, call) ? line.amount : -line.amount)),
];

const optional: GeneratedReport<InvoiceLine>['optional'] = {
  [Optional.PayerPayee]: { value: partyOf },
  [Optional.Unit]: { value: unitOf },
};

export const profitLossStatement = generatedReport<InvoiceLine>(ReportType.ProfitLossStatement, {
  values: ['date', 'category_id', 'sub_category_id', 'accounting_type'],
  // Lines without a property belong in here too, unlike in the two reports below.
  rows: (values, call) => resultLines(values, call),
  columns,
  optional: { [Optional.Property]: { value: propertyOf }, ...optional },
  groups: pick(ReportGroupByType.PayerPayee, ReportGroupByType.Category),
  isCombined: true,
});

export const operatingStatement = generatedReport<InvoiceLine>(ReportType.OperatingStatement, {
  values: ['date', 'active_leases', 'property_id', 'unit_id', 'owner_id', 'accounting_type'],
  rows: (values, call) => resultLines(values, call, true),
  columns,
  optional,
  isCombined: true,
  each: 'property_id',
});

/** Expenses by the lines of the form, and none twice: a sub-category stands on the line of its category. */
export const taxPreparer = generatedReport<InvoiceLine>(ReportType.TaxPreparer, {
  values: ['date', 'property_id', 'unit_id', 'owner_id', 'accounting_type', 'include_hidden_invoices', 'schedule_e'],
  // Both switches are taken out of the values here, so resultLines never gets them. Hidden
  // invoices count unless they are refused.
  rows: ({ include_hidden_invoices = true, schedule_e, ...values }, call) => {
    const lines = resultLines(values, call, true).filter(({ invoice }) => include_hidden_invoices || invoice.is_public);
    if (!schedule_e) return lines;
    // Income keeps its category. An expense is copied with its line of the form, which then
    // replaces the category and empties the sub-category. Two expenses of 100 and 50 on the same
    // line can so become one row of 150.
    return lines.map((line) => (isIncome(line, call) ? line : { ...line, tax_line: scheduleELineOf(line.account_id, call) }));
  },
  columns: [
    { title: 'Category', value: (line, call) => line.tax_line ?? parentOf(line, call)?.name },
    { ...subCategory, value: (line, call) => (line.tax_line ? null : subCategory.value(line, call)) },
    ...columns.slice(2),
  ],
  isCombined: true,
  each: 'property_id',
});
