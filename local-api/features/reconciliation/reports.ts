/*
 * Keeps bank reconciliation reports and answers the routes that list, open, make, change and
 * delete them. A report row is made from an account, a bank row, a start date and a feed type; its
 * source, balances and counts are worked out from the bank and the statement lines when they are
 * asked for. Making a report, or moving its start to an earlier day, begins an import. Matched
 * lines tie payments to a report, so a change of start checks those lines first and a delete
 * releases the payments.
 */
import { ReconciliationFeedType, type ReconciliationRecord } from '@app/features/reconciliation/api/reconciliation';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { resource, routes } from '../../core/feature';
import { choice, date, maybe, optional, whole } from '../../core/fields';
import { containing } from '../../core/rules';
import { sentAttributes } from '../../core/sent-attributes';
import { paymentTable } from '../accounting/rows';
import { UNVERIFIED, accountBanks, isBankVerified } from '../merchant-accounts/bank-rows';
import { tellBank } from '../payments/bank-sources';
import { edit, offered, view } from './access';
import { bankRowOf, demandConnected, sourceOf } from './banks';
import { accountingBalance, lineFigures, linesOf } from './figures';
import { isImporting, startImport } from './imports';
import { type BankRow, type ReportRow, bankTable, lineTable, reportOf } from './rows';

/**
 * The assertion needs the bank row to outlive its bank account. The bank_id comes from the row
 * that create got from bankRowOf, and remove leaves that row in place.
 */
export const bankOf = ({ bank_id }: ReportRow, { store }: Pick<Call, 'store'>): BankRow => store.find(bankTable, bank_id)!;

/**
 * Goes from the report to its bank row and on to the payment source, and is null when sourceOf
 * finds none. Just four fields are copied, so whatever else tellBank returns stays out of the
 * answer.
 */
function tellSource(report: ReportRow, call: Call) {
  const source = sourceOf(bankOf(report, call), call.store);
  if (!source) return null;
  const { id, last4, details, addons } = tellBank(call, source);
  return { id, last4, details, addons };
}

export const reports = resource<ReportRow, ReconciliationRecord>({
  type: 'reconciliation',
  section: 'accounting',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { last_refresh: true },
  relations: {
    source: { of: 'user_customer_source', made: tellSource },
    bank: { of: 'bank_account', one: 'bank_id' },
    last_refresh: { of: 'statement_refresh', made: ({ last_refresh }) => last_refresh },
    meta: {
      of: 'reconciliation_meta',
      attributes: {
        // No total is kept on the report row, so there is none to bring up to date when lines
        // change.
        statement_balance: (report, { store }) => lineFigures(report, store).statement_balance,
        accounting_balance: (report, { store }) => accountingBalance(report, store),
        matched_records_count: (report, { store }) => lineFigures(report, store).matched_records_count,
        not_matched_records_count: (report, { store }) => lineFigures(report, store).not_matched_records_count,
        is_importing: ({ id }, { store }) => isImporting(id, store),
      },
    },
    rules: { of: 'reconciliation_rules', attributes: {} },
  },
  filters: {
    account_id: (report, asked, call) => bankOf(report, call).gateway_account_id === asked,
    // This is the source_id of the bank row. The number that create takes under the same name is
    // matched with customer_source_id instead.
    source_id: (report, asked, call) => bankOf(report, call).source_id === asked,
    search: containing((report, call) => {
      const { bank_name, name, last4 } = bankOf(report, call);
      return [bank_name, name, last4];
    }),
  },
});

const MOST_YEARS = 2;

function demandStart(start: string, { today }: Call): void {
  // Takes two from the year and keeps the month and day as text: 2026 becomes 2024. On a leap day
  // this gives a 29 February that doesn't exist, but the comparison is by text, so 28 February is
  // still refused and 1 March accepted.
  const first = `${Number(today.slice(0, 4)) - MOST_YEARS}${today.slice(4)}`;
  if (start < first) throw invalid({ date_start: 'A report can begin two years ago at most.' });
}

/**
 * Shared by create and change. The source is not among these, so a report stays with its bank for
 * good.
 */
const changeable = { date_start: date, feed_type: maybe(choice(Object.values(ReconciliationFeedType))) };

function create(call: Call) {
  const { source_id, date_start, feed_type = null } = sentAttributes(call, reports, { ...changeable, source_id: whole(1, Infinity) });
  const { me, store } = call;
  // The search is limited to the user's account, so a bank of another account gets the same answer
  // as one that doesn't exist.
  const bank = store.by(accountBanks, 'customer_source_id', source_id).find(({ accountId }) => accountId === me.accountId);
  if (!bank) throw invalid({ source_id: 'This record does not exist.' });
  if (!isBankVerified(bank, store)) throw invalid({ source_id: UNVERIFIED }, UNVERIFIED);
  demandStart(date_start, call);
  const row = bankRowOf(call, bank);
  // Reports are found by the id of the bank row, not by the source that was sent, so the row has
  // to be there before this check can be made.
  if (reportOf(row.id, store))
    throw invalid({ source_id: 'This bank account has a report already.' }, 'This bank account has a report already.');
  demandConnected(row, store, 'source_id');
  const report = store.add(reports, { accountId: me.accountId, bank_id: row.id, date_start, feed_type, last_refresh: null });
  // The import is started by report id, so the report must be in the store first.
  startImport(call, report.id);
  return itemDocument(call, reports, report);
}

function change(call: Call) {
  const report = call.row(reports);
  const sent = sentAttributes(call, reports, { ...changeable, date_start: optional(date) });
  demandConnected(bankOf(report, call), call.store);
  const { date_start = report.date_start } = sent;
  // Checked only when the day really changes. A report that began within the limit and has since
  // grown older can still get another feed type.
  if (date_start !== report.date_start) demandStart(date_start, call);
  // Their payments would stay locked.
  const isLosing = linesOf(report, call.store).some(({ date, payments }) => payments.length && date < date_start);
  if (isLosing) throw invalid({ date_start: 'Some lines before this day are matched. Unmatch them first, or begin earlier.' });
  const changed = call.store.change(reports, report.id, sent as Partial<ReportRow>);
  // Only an earlier start leaves days without lines. A later or equal one needs no import.
  if (date_start < report.date_start) startImport(call, report.id);
  return itemDocument(call, reports, changed);
}

/** Its payments stay linked to the bank, and can be changed again. */
function remove(call: Call): void {
  const { id } = call.row(reports);
  const { store } = call;
  for (const line of store.by(lineTable, 'reconciliation_id', id)) {
    // The line holds the ids of its payments, so they are released while going through the lines,
    // and the report itself is removed last.
    for (const payment of line.payments) store.change(paymentTable, payment, { is_reconciled: false });
    store.remove(lineTable, line.id);
  }
  store.remove(reports, id);
}

export const reportRoutes = routes((api) => {
  const path = '/reconciliation/reconciliations';
  api.get(
    path,
    view,
    offered((call) => listDocument(call, reports)),
  );
  api.post(path, edit, offered(create));
  api.get(
    `${path}/:id`,
    view,
    offered((call) => itemDocument(call, reports, call.row(reports))),
  );
  api.patch(`${path}/:id`, edit, offered(change));
  api.delete(`${path}/:id`, edit, offered(remove));
});
