import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { invalid } from '../../core/errors';
import type { Clock } from '../../core/user';
import type { Work } from '../../core/work';
import { figuresOf, takenFrom } from '../accounting/figures';
import { heldOn, isHolding } from '../accounting/held';
import { paymentTable, recurringTable, transactionTable } from '../accounting/rows';
import { chargeTable } from './charges';
import { insurances } from './insurances';
import { type LeaseRow, leases, successorOf, whyNotUndone } from './leases';
import { tenantsOf } from './tenants';

const SETTLED = [TransactionStatus.Paid, TransactionStatus.Refunded, TransactionStatus.Void];

/** A lease that was renewed ends on its last day. */
export function endRenewed({ store }: Work, lease: LeaseRow, today: string): void {
  const { id, rent_to, move_out_date } = lease;
  if (!move_out_date && rent_to && rent_to < today && successorOf(lease, store)) store.change(leases, id, { move_out_date: rent_to });
}

export function demandUndoable(lease: LeaseRow, clock: Clock): void {
  const reason = whyNotUndone(lease, clock);
  if (reason) throw invalid({}, reason);
}

/** On the first day of a renewal: deposits and credits would be locked in with the old lease, also those that are still to be paid. */
export function takeOver(work: Work, { id: lease_id, previous_id, rent_from }: LeaseRow): void {
  const { store } = work;
  if (!previous_id) return;
  const held = store
    .by(transactionTable, 'lease_id', previous_id)
    .filter((invoice) => isHolding(invoice) && (heldOn(invoice, work) || !SETTLED.includes(figuresOf(invoice, store).status)))
    .map(({ id }) => id);
  // With what went back of them, which would be deleted with the old lease.
  const returned = held
    .flatMap((id) => store.by(paymentTable, 'transaction_id', id))
    .flatMap((payment) => takenFrom(payment, store))
    .map(({ transaction_id }) => transaction_id)
    .filter((id) => store.find(transactionTable, id)!.category === TransactionCategory.Refund);
  for (const id of [...held, ...returned]) store.change(transactionTable, id, { lease_id });
  // With the charges that they were asked by.
  for (const { id, transaction_ids } of store.by(chargeTable, 'lease_id', previous_id)) {
    if (transaction_ids?.some((each) => held.includes(each))) store.change(chargeTable, id, { lease_id });
  }
  // Whoever isn't on the renewal finds theirs where it was.
  const tenants = tenantsOf({ id: lease_id }, store);
  for (const { id, contact_id, expiration_date } of store.by(insurances, 'lease_id', previous_id)) {
    const isOn = !!contact_id && tenants.includes(contact_id);
    if (isOn && (!expiration_date || expiration_date >= rent_from)) store.change(insurances, id, { lease_id });
  }
  // What recurs beside the lease would end with it.
  for (const { id, client_ids } of store.by(recurringTable, 'item_id', previous_id)) {
    if (client_ids?.some((each) => tenants.includes(each))) store.change(recurringTable, id, { item_id: lease_id });
  }
}

/** Whoever is insured stays so in the lease that is left. */
export function keepInsured({ store }: Work, lease: LeaseRow): void {
  const left = store.find(leases, lease.previous_id) ?? successorOf(lease, store);
  if (left) for (const { id } of store.by(insurances, 'lease_id', lease.id)) store.change(insurances, id, { lease_id: left.id });
}
