import { toCents } from '@app/core/model/money';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { readRange } from '../../core/query';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { bookedAt } from './figures';
import { lineTable, reportTable } from './rows';

/** What may stand behind a line of a statement: first what has exactly its amount, then the newest. */
function candidatesFor(lineId: number, { filter, me, store }: Call): readonly PaymentRow[] {
  const line = store.find(lineTable, lineId);
  if (line?.accountId !== me.accountId) throw notFound();
  const cents = toCents(line.amount);
  const { from = '', to = '9' } = readRange('date', filter['date']);
  const free = bookedAt(store.find(reportTable, line.reconciliation_id)!, store).filter(
    ({ payment }) => !payment.is_reconciled && payment.date >= from && payment.date <= to,
  );
  const [same, others] = [true, false].map((isSame) => free.filter((each) => (each.cents === cents) === isSame));
  return [...same!, ...others!].map(({ payment }) => payment);
}

/** Where a list of payments looks, so that nobody goes through those of other banks. */
export function paymentsAskedFor(call: Call): readonly PaymentRow[] {
  const { statement_record_id: lineId, bank_account_id: bankId } = call.filter;
  if (lineId !== undefined) return candidatesFor(Number(lineId), call);
  return bankId ? call.store.by(paymentTable, 'bank_account_id', Number(bankId)) : call.store.all(paymentTable);
}
