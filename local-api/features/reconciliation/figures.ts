import { fromCents, toCents } from '@app/core/model/money';
import type { Rows } from '../../core/store';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { centsOf, paymentsAt } from './banks';
import { type LineRow, type ReportRow, bankTable, lineTable } from './rows';

export interface LineFigures {
  readonly statement_balance: number;
  readonly matched_records_count: number;
  readonly not_matched_records_count: number;
}

/** By all rows of the table: as long as none changes, nobody adds them up again. */
const knownLines = new WeakMap<readonly LineRow[], Map<ReportRow, LineFigures>>();
const knownPayments = new WeakMap<readonly PaymentRow[], Map<ReportRow, number>>();

function kept<Key extends object, Value>(
  known: WeakMap<Key, Map<ReportRow, Value>>,
  rows: Key,
  report: ReportRow,
  find: () => Value,
): Value {
  const found = known.get(rows) ?? new Map<ReportRow, Value>();
  known.set(rows, found);
  const value = found.get(report) ?? find();
  found.set(report, value);
  return value;
}

/** Since the day on which the report begins. */
export const linesOf = ({ id, date_start }: ReportRow, store: Rows): readonly LineRow[] =>
  store.by(lineTable, 'reconciliation_id', id).filter(({ date }) => date >= date_start);

/** Without what is ignored. */
export const lineFigures = (report: ReportRow, store: Rows): LineFigures =>
  kept(knownLines, store.all(lineTable), report, () => {
    const counted = linesOf(report, store).filter(({ is_skipped }) => !is_skipped);
    const matched = counted.filter(({ payments }) => payments.length).length;
    return {
      statement_balance: fromCents(counted.reduce((all, { amount }) => all + toCents(amount), 0)),
      matched_records_count: matched,
      not_matched_records_count: counted.length - matched,
    };
  });

export const accountingBalance = (report: ReportRow, store: Rows): number =>
  kept(knownPayments, store.all(paymentTable), report, () => {
    const booked = paymentsAt(store.find(bankTable, report.bank_id)!, store).filter(({ date }) => date >= report.date_start);
    return fromCents(booked.reduce((all, payment) => all + centsOf(payment, store), 0));
  });
