import { fromCents, toCents } from '@app/core/model/money';
import type { Row, Rows, Table } from '../../core/store';
import { figuresOf } from '../accounting/figures';
import { type PaymentRow, paymentTable, transactionTable } from '../accounting/rows';
import { centsOf, isMoved } from './banks';
import { type LineRow, type ReportRow, lineTable } from './rows';

/** As long as no row of these tables changes, nobody goes through them again. */
function keptWhile<Asked extends Row, Found>(tables: readonly Table[], find: (asked: Asked, store: Rows) => Found) {
  const known = new WeakMap<readonly Row[], { readonly rows: readonly (readonly Row[])[]; readonly found: Map<Asked, Found> }>();
  return (asked: Asked, store: Rows): Found => {
    const rows = tables.map((table) => store.all(table));
    let kept = known.get(rows[0]!);
    if (!kept || rows.some((each, index) => each !== kept?.rows[index])) known.set(rows[0]!, (kept = { rows, found: new Map() }));
    if (!kept.found.has(asked)) kept.found.set(asked, find(asked, store));
    return kept.found.get(asked)!;
  };
}

const newestFirst = <Dated extends Row & { readonly date: string }>(one: Dated, other: Dated): number =>
  one.date === other.date ? other.id - one.id : one.date < other.date ? 1 : -1;

/** Since the day on which the report begins. */
export const linesOf = keptWhile([lineTable], ({ id, date_start }: ReportRow, store): readonly LineRow[] =>
  store
    .by(lineTable, 'reconciliation_id', id)
    .filter(({ date }) => date >= date_start)
    .sort(newestFirst),
);

export const linesByAmount = keptWhile([lineTable], (report: ReportRow, store) =>
  [...linesOf(report, store)].sort((one, other) => other.amount - one.amount),
);

/** Without what is ignored. */
export const lineFigures = keptWhile([lineTable], (report: ReportRow, store) => {
  const counted = linesOf(report, store).filter(({ is_skipped }) => !is_skipped);
  const matched = counted.filter(({ payments }) => payments.length).length;
  return {
    statement_balance: fromCents(counted.reduce((all, { amount }) => all + toCents(amount), 0)),
    matched_records_count: matched,
    not_matched_records_count: counted.length - matched,
  };
});

/** What a void invoice has kept counts nowhere in the books. Its payments and refunds that make up for each other can be matched. */
export function isVoid({ transaction_id }: PaymentRow, store: Rows): boolean {
  const invoice = store.find(transactionTable, transaction_id)!;
  return invoice.is_void && !!figuresOf(invoice, store).paid;
}

/** What the books say of the bank since that day, in cents. */
export const bookedAt = keptWhile(
  [paymentTable, transactionTable],
  ({ bank_id, date_start }: ReportRow, store): readonly { readonly payment: PaymentRow; readonly cents: number }[] =>
    store
      .by(paymentTable, 'bank_account_id', bank_id)
      .filter((payment) => payment.date >= date_start && isMoved(payment, store) && !isVoid(payment, store))
      .sort(newestFirst)
      .map((payment) => ({ payment, cents: centsOf(payment, store) })),
);

export const accountingBalance = keptWhile([paymentTable, transactionTable], (report: ReportRow, store) =>
  fromCents(bookedAt(report, store).reduce((all, { cents }) => all + cents, 0)),
);
