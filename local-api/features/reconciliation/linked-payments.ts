/*
 * Finds payments by their bank and by whether they are reconciled, and links them to a bank
 * account or takes them off it. Both writes check the bank's connection and all chosen payments
 * before they change the first one, so a refusal leaves everything as it was.
 */
import { ReconciliationStatus } from '@app/features/reconciliation/api/reconciliation-bank-account';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { extend, routes } from '../../core/feature';
import { list, whole } from '../../core/fields';
import { payments } from '../accounting/payments';
import type { PaymentRow } from '../accounting/rows';
import { edit, offered, view } from './access';
import { banks, demandConnected, isLinked, isMoved, linkRefusal } from './banks';
import { reportOf } from './rows';

/** Those by which whoever reconciles finds them. What stands behind a line is found by `candidates.ts`. */
export const bankFilters = extend(payments, {
  filters: {
    // Whatever else is asked for finds those that are not reconciled.
    reconciliation_status: ({ is_reconciled }, asked) => (asked === ReconciliationStatus.Reconciled) === is_reconciled,
    // An empty text finds what could be linked to one.
    bank_account_id: (payment, asked, { store }) =>
      asked === '' ? !isLinked(payment, store) && isMoved(payment, store) : payment.bank_account_id === Number(asked),
    // Lets every payment through, because `paymentsAskedFor` reads the same filter to choose where
    // to look.
    statement_record_id: () => true,
  },
});

function chosenIn(call: Call): PaymentRow[] {
  const { payments: ids } = call.body({ payments: list(whole(1, Infinity)) });
  // A payment named twice is taken once, and each has to be a row this call can reach.
  return [...new Set(ids)].map((id) => call.row(payments, id));
}

function link(call: Call): void {
  const bank = call.row(banks);
  const chosen = chosenIn(call);
  demandConnected(bank, call.store);
  // One payment with an objection stops the whole link, and the first objection is the one that is
  // told.
  const reason = chosen.flatMap((payment) => linkRefusal(payment, bank, call.store) ?? [])[0];
  if (reason) throw invalid({ payments: reason }, reason);
  for (const { id } of chosen) call.store.change(payments, id, { bank_account_id: bank.id });
}

function unlink(call: Call): void {
  const bank = call.row(banks);
  const chosen = chosenIn(call);
  demandConnected(bank, call.store);
  // Belonging to another bank is told before being reconciled. If neither applies this is false,
  // and nothing is refused.
  const reason = chosen.some(({ bank_account_id }) => bank_account_id !== bank.id)
    ? 'One of these payments is not linked to this bank account.'
    : chosen.some(({ is_reconciled }) => is_reconciled) && 'One of these payments is reconciled. Unmatch it first.';
  if (reason) throw invalid({ payments: reason }, reason);
  for (const { id } of chosen) call.store.change(payments, id, { bank_account_id: null });
}

export const bankRoutes = routes((api) => {
  const path = '/reconciliation/bank_accounts';
  // Banks without a report are left out.
  api.get(
    path,
    view,
    offered((call) =>
      listDocument(
        call,
        banks,
        call.store.all(banks).filter(({ id }) => reportOf(id, call.store)),
      ),
    ),
  );
  api.post(`${path}/:id/assign`, edit, offered(link));
  api.delete(`${path}/:id/assign`, edit, offered(unlink));
});
