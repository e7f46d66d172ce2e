import { fromCents, toCents } from '@app/core/model/money';
import type { Row, Rows, Table } from '../../core/store';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { centsOf, isMoved } from './banks';
import { type LineRow, type ReportRow, lineTable } from './rows';

/** By all rows of a table: as long as none of them changes, nobody goes through them again. */
const known = new WeakMap<readonly Row[], Map<unknown, unknown>>();

const keptWhile =
  <Asked extends Row, Found>(table: Table, find: (asked: Asked, store: Rows) => Found) =>
  (asked: Asked, store: Rows): Found => {
    const rows = store.all(table);
    const all = known.get(rows) ?? new Map<unknown, Map<Asked, Found>>();
    known.set(rows, all);
    const found = (all.get(find) ?? new Map<Asked, Found>()) as Map<Asked, Found>;
    all.set(find, found);
    if (!found.has(asked)) found.set(asked, find(asked, store));
    return found.get(asked)!;
  };

const newestFirst = <Dated extends Row & { readonly date: string }>(one: Dated, other: Dated): number =>
  one.date === other.date ? other.id - one.id : one.date < other.date ? 1 : -1;

/** Since the day on which the report begins. */
export const linesOf = keptWhile(lineTable, ({ id, date_start }: ReportRow, store): readonly LineRow[] =>
  store
    .by(lineTable, 'reconciliation_id', id)
    .filter(({ date }) => date >= date_start)
    .sort(newestFirst),
);

export const linesByAmount = keptWhile(lineTable, (report: ReportRow, store) =>
  [...linesOf(report, store)].sort((one, other) => other.amount - one.amount),
);

/** Without what is ignored. */
export const lineFigures = keptWhile(lineTable, (report: ReportRow, store) => {
  const counted = linesOf(report, store).filter(({ is_skipped }) => !is_skipped);
  const matched = counted.filter(({ payments }) => payments.length).length;
  return {
    statement_balance: fromCents(counted.reduce((all, { amount }) => all + toCents(amount), 0)),
    matched_records_count: matched,
    not_matched_records_count: counted.length - matched,
  };
});

/** What the books say of the bank since that day, in cents. */
export const bookedAt = keptWhile(
  paymentTable,
  ({ bank_id, date_start }: ReportRow, store): readonly { readonly payment: PaymentRow; readonly cents: number }[] =>
    store
      .by(paymentTable, 'bank_account_id', bank_id)
      .filter((payment) => payment.date >= date_start && isMoved(payment, store))
      .sort(newestFirst)
      .map((payment) => ({ payment, cents: centsOf(payment, store) })),
);

export const accountingBalance = keptWhile(paymentTable, (report: ReportRow, store) =>
  fromCents(bookedAt(report, store).reduce((all, { cents }) => all + cents, 0)),
);
