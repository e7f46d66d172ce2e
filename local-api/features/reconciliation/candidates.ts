import { toCents } from '@app/core/model/money';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { hasFailed } from '../accounting/figures';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { centsOf, paymentsAt } from './banks';
import { type LineRow, bankTable, lineTable, reportTable } from './rows';

/** What may stand behind a line of a statement: first what has exactly its amount, then the newest. */
function candidatesFor(line: LineRow, { store }: Call): readonly PaymentRow[] {
  const report = store.find(reportTable, line.reconciliation_id)!;
  const cents = toCents(line.amount);
  return paymentsAt(store.find(bankTable, report.bank_id)!, store)
    .filter((payment) => !payment.is_reconciled && payment.date >= report.date_start && !hasFailed(payment))
    .map((payment) => ({ payment, isSame: centsOf(payment, store) === cents }))
    .sort(
      (one, other) =>
        Number(other.isSame) - Number(one.isSame) ||
        (one.payment.date === other.payment.date ? other.payment.id - one.payment.id : one.payment.date < other.payment.date ? 1 : -1),
    )
    .map(({ payment }) => payment);
}

/** Where a list of payments looks, so that nobody goes through those of other banks. */
export function paymentsAskedFor(call: Call): readonly PaymentRow[] {
  const { me, filter, store } = call;
  const { statement_record_id: lineId, bank_account_id: bankId } = filter;
  if (lineId === undefined) return bankId ? store.by(paymentTable, 'bank_account_id', Number(bankId)) : store.all(paymentTable);
  const line = store.find(lineTable, Number(lineId));
  if (line?.accountId !== me.accountId) throw notFound();
  return candidatesFor(line, call);
}
