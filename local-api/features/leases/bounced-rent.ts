import { difference, sum } from '@app/core/model/money';
import { LateFeeHelper } from '@app/features/leases/api/late-fee';
import { beforeLanding } from '../../core/feature';
import { hasRested, todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { figuresOf, hasFailed, isOpen, isPending, paidBy, paymentsOf } from '../accounting/figures';
import { type TransactionRow, paymentTable, recurringTable, transactionTable } from '../accounting/rows';
import { addOnetimeFee, graceFrom } from './late-fees';
import { hasEnded } from './lease-status';
import { leases, renewedBy } from './leases';

/** On its way, a bank payment counts as paid, also on the day of the one-time late fee: once it comes to nothing, that day is made up for. */
export const feesOfBounced = beforeLanding((work) => {
  const failed = work.changed(paymentTable).filter((payment) => {
    const before = work.former(paymentTable, payment.id);
    return !!before && isPending(before) && hasFailed(payment);
  });
  for (const id of new Set(failed.map(({ transaction_id }) => transaction_id))) {
    const invoice = work.store.find(transactionTable, id);
    if (invoice && isOpen(figuresOf(invoice, work.store).status)) makeUpFor(work, invoice);
  }
});

function makeUpFor(work: Work, invoice: TransactionRow): void {
  const recurring = work.store.find(recurringTable, invoice.recurring_id);
  const lease = work.store.find(leases, recurring?.lease_id);
  if (!recurring?.is_rent || !lease) return;
  const { accountId, checked_on, late_fee_grace_period, late_fee_settings } = lease;
  const from = graceFrom(invoice, lease, work.store);
  if (!from) return;
  const day = LateFeeHelper.getOnetimeDate(from, late_fee_grace_period ?? 0);
  const isToCome = !checked_on || day > checked_on;
  const isOlderThanFee = (late_fee_settings?.type_onetime_updated_at ?? '').slice(0, 10) > day;
  if (
    isToCome ||
    isOlderThanFee ||
    hasEnded(renewedBy(lease, work.store), day) ||
    hasRested(accountId, day, work.store) ||
    wasOpenOn(work, invoice, day)
  )
    return;
  addOnetimeFee(work, lease, invoice, todayOf(accountId, work));
}

/** Then the fee was charged on the day itself. */
function wasOpenOn(work: Work, invoice: TransactionRow, day: string): boolean {
  const before = work.registry.storeOf(work.data);
  const { paid, settled } = figuresOf(invoice, before);
  const paidThen = paidBy(paymentsOf(invoice, before).filter(({ date }) => date < day));
  return difference(invoice.amount, sum([paidThen, difference(settled, paid)])) > 0;
}
