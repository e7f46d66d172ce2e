/*
 * Lists the lines of bank statements and lets them be commented, ignored, matched with payments
 * and freed again. Each write goes through `lineIn`, which finds the line, its report and its bank
 * and refuses if the bank is no longer connected. A match is kept on two sides, as payment ids on
 * the line and as `is_reconciled` on each payment, so whatever changes one side has to change the
 * other. Status is not stored but worked out from the line.
 */
import { fromCents, toCents } from '@app/core/model/money';
import { type StatementRecord, StatementRecordStatus } from '@app/features/reconciliation/api/statement-record';
import type { Call } from '../../core/call';
import { itemDocument, listDocument, wholeListDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { beforeLanding, resource, routes } from '../../core/feature';
import { choice, list, nullable, optional, receive, text, whole } from '../../core/fields';
import { oneOf } from '../../core/rules';
import { sentAttributes } from '../../core/sent-attributes';
import type { Rows } from '../../core/store';
import { payments } from '../accounting/payments';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { edit, offered, view } from './access';
import { centsOf, demandConnected } from './banks';
import { isVoid, linesByAmount, linesOf } from './figures';
import { bankOf, reports } from './reports';
import { type BankRow, type LineRow, bankTable, lineTable, reportTable } from './rows';

const ALL = 'all';

/**
 * Ignoring wins: a line that is skipped while it has payments counts as ignored, not as matched.
 */
const statusOf = ({ is_skipped, payments: matched }: LineRow): StatementRecordStatus =>
  is_skipped ? StatementRecordStatus.Ignored : matched.length ? StatementRecordStatus.Matched : StatementRecordStatus.ToReview;

export const lines = resource<LineRow, StatementRecord>({
  type: 'statement_records',
  section: 'accounting',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { token: true, reconciliation_id: true, payments: true },
  attributes: { status: statusOf },
  relations: {
    meta: { of: 'statement_record_meta', attributes: { is_matched: ({ payments: matched }) => matched.length > 0 } },
    bank: {
      of: 'bank_account',
      // A line knows its report alone, so the bank is found in two steps, and a missing report
      // leaves it without one.
      found: ({ reconciliation_id }, { store }) => store.find(bankTable, store.find(reportTable, reconciliation_id)?.bank_id),
    },
    payments: { of: 'transaction_payment', many: 'payments' },
  },
  filters: {
    ids: oneOf(({ id }) => id),
    reconciliation_id: oneOf(({ reconciliation_id }) => reconciliation_id),
    match_status: (line, asked) => asked === ALL || statusOf(line) === asked,
  },
  sorts: { date: ({ date }) => Date.parse(date), amount: ({ amount }) => amount },
});

const SORTS = ['date', '-date', 'amount', '-amount'] as const;

/** A long statement is not gone through again for each of its pages. */
function listLines(call: Call) {
  const { filter, query, store } = call;
  const { reconciliation_id: id, match_status: status = ALL, ...others } = filter;
  // The kept lists below answer for one report and a status, nothing else. Any further filter, or
  // no report at all, takes the general way through the resource.
  if (id === undefined || Object.keys(others).length) return listDocument(call, lines);
  const report = call.row(reports, Number(id));
  const { sort = '-date' } = receive(call, { sort: optional(choice(SORTS)) }, { sort: query['sort'] });
  // Both kept lists run downwards, newest or largest first, so a sort with a minus takes them as
  // they are and one without is turned round.
  const sorted = sort.endsWith('date') ? linesOf(report, store) : linesByAmount(report, store);
  // The filter also makes a new array, even when the status is `all`. That matters because
  // `reverse` below works in place and would otherwise turn round the list that is kept for later
  // calls.
  const found = sorted.filter((line) => status === ALL || statusOf(line) === status);
  const { list: page, pagination } = call.page(sort.startsWith('-') ? found : found.reverse());
  return { ...wholeListDocument(call, lines, page), meta: { pagination } };
}

/** Of a report that can be changed. */
function lineIn(call: Call): { line: LineRow; bank: BankRow } {
  const line = call.row(lines);
  const bank = bankOf(call.row(reports, line.reconciliation_id), call);
  // Stands here so that no caller can change a line before the connection has been checked.
  demandConnected(bank, call.store);
  return { line, bank };
}

function comment(call: Call) {
  const { line } = lineIn(call);
  const sent = sentAttributes(call, lines, { comment: nullable(text(255)) });
  return itemDocument(call, lines, call.store.change(lines, line.id, sent));
}

/** Another window may have matched it meanwhile, or linked it elsewhere. */
function matchRefusal(payment: PaymentRow | undefined, bank: BankRow, store: Rows): string | undefined {
  // Has to come first, as the checks after it read the payment.
  if (!payment) return 'One of these payments is not there any more.';
  if (isVoid(payment, store)) return 'One of these payments belongs to a void invoice. Unvoid it first.';
  if (payment.is_reconciled) return 'One of these payments is matched already. Please choose others.';
  return payment.bank_account_id === bank.id ? undefined : `One of these payments is not linked to ${bank.name} •••• ${bank.last4}.`;
}

function match(call: Call): void {
  const { line, bank } = lineIn(call);
  const { store } = call;
  const refuse = (reason: string) => invalid({ payments: reason }, reason);
  // An id sent twice would otherwise count twice in the sum below.
  const ids = [...new Set(call.body({ payments: list(whole(1, Infinity)) }).payments)];
  if (line.payments.length) throw refuse('This line of the statement is matched already.');
  const chosen = ids.map((id) => call.seen(payments, id));
  // Payments without an objection vanish from the list, so the first entry is the first refusal,
  // or undefined if there is none.
  const reason = chosen.flatMap((payment) => matchRefusal(payment, bank, store) ?? [])[0];
  if (reason) throw refuse(reason);
  // Counted in cents, so that the difference can be compared with zero exactly. A line of 500 with
  // a payment of 300 leaves 20,000 cents, told as 200.00. Payments that count negative, such as a
  // fee, lower the sum. None is undefined here, since that was refused above.
  const missing = toCents(line.amount) - chosen.reduce((all, payment) => all + centsOf(payment!, store), 0);
  // An empty choice is refused by itself, because a line of zero would differ from it by nothing.
  if (missing || !ids.length) throw refuse(`The payments differ from the statement by ${fromCents(Math.abs(missing)).toFixed(2)}.`);
  store.change(lines, line.id, { payments: ids });
  for (const id of ids) store.change(paymentTable, id, { is_reconciled: true });
}

function unmatch(call: Call): void {
  const { line } = lineIn(call);
  // Reads the payments from the line before they are emptied below; afterwards nobody would know
  // which to free.
  for (const id of line.payments) call.store.change(paymentTable, id, { is_reconciled: false });
  call.store.change(lines, line.id, { payments: [] });
}

const skip = (call: Call, is_skipped: boolean): void => {
  call.store.change(lines, lineIn(call).line.id, { is_skipped });
};

/** A payment that goes with its invoice leaves the others of its line free. */
export const lostMatches = beforeLanding(({ store }) => {
  for (const [id, payment] of store.changes.get(paymentTable.type) ?? []) {
    // An entry without a row stands for a payment that is removed; those merely changed keep their
    // match.
    if (payment) continue;
    for (const line of store.by(lineTable, 'payments', id)) {
      // The removed payment is still named on the line, so each one is looked up before it is
      // changed. The whole line is freed, since the rest no longer adds up to its amount.
      for (const other of line.payments) if (store.find(paymentTable, other)) store.change(paymentTable, other, { is_reconciled: false });
      store.change(lineTable, line.id, { payments: [] });
    }
  }
});

export const lineRoutes = routes((api) => {
  const path = '/reconciliation/statement_records';
  api.get(path, view, offered(listLines));
  api.patch(`${path}/:id`, edit, offered(comment));
  api.put(`${path}/match/:id`, edit, offered(match));
  api.delete(`${path}/match/:id`, edit, offered(unmatch));
  api.put(
    `${path}/skip/:id`,
    edit,
    offered((call) => skip(call, true)),
  );
  api.delete(
    `${path}/skip/:id`,
    edit,
    offered((call) => skip(call, false)),
  );
});
