import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import type { Work } from '../../core/work';
import { figuresOf } from '../accounting/figures';
import { heldOn, isHolding } from '../accounting/held';
import { transactionTable } from '../accounting/rows';
import { chargeTable } from './charges';
import { insurances } from './insurances';
import { type LeaseRow, leases, successorOf } from './leases';

const SETTLED = [TransactionStatus.Paid, TransactionStatus.Refunded, TransactionStatus.Void];

/** A lease that was renewed ends on its last day. */
export function endRenewed({ store }: Work, lease: LeaseRow, today: string): void {
  const { id, rent_to, move_out_date } = lease;
  if (!move_out_date && rent_to && rent_to < today && successorOf(lease, store)) store.change(leases, id, { move_out_date: rent_to });
}

/** Without its renewal a lease goes on as it was to, as long as it hasn't ended. */
export function withdrawRenewal({ store }: Work, { previous_id, former_terms }: LeaseRow): void {
  const before = store.find(leases, previous_id);
  if (before && former_terms && !before.move_out_date) store.change(leases, before.id, former_terms);
}

/** On the first day of a renewal: deposits and credits would be locked in with the old lease, also those that are still to be paid. */
export function takeOver(work: Work, { id: lease_id, previous_id, rent_from }: LeaseRow): void {
  const { store } = work;
  if (!previous_id) return;
  const moved = store
    .by(transactionTable, 'lease_id', previous_id)
    .filter((invoice) => isHolding(invoice) && (heldOn(invoice, work) || !SETTLED.includes(figuresOf(invoice, store).status)))
    .map(({ id }) => id);
  for (const id of moved) store.change(transactionTable, id, { lease_id });
  for (const { id, transaction_ids } of store.by(chargeTable, 'lease_id', previous_id)) {
    if (transaction_ids?.some((each) => moved.includes(each))) store.change(chargeTable, id, { lease_id });
  }
  for (const { id, expiration_date } of store.by(insurances, 'lease_id', previous_id)) {
    if (!expiration_date || expiration_date >= rent_from) store.change(insurances, id, { lease_id });
  }
}
