import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { invalid } from '../../core/errors';
import type { Work } from '../../core/work';
import { figuresOf } from '../accounting/figures';
import { heldOn, isHolding } from '../accounting/held';
import { type TransactionRow, recurringTable, transactionTable } from '../accounting/rows';
import { chargeTable } from './charges';
import { insurances } from './insurances';
import { type LeaseRow, leases, successorOf } from './leases';
import { tenantsOf } from './tenants';

const SETTLED = [TransactionStatus.Paid, TransactionStatus.Refunded, TransactionStatus.Void];

/** A lease that was renewed ends on its last day. */
export function endRenewed({ store }: Work, lease: LeaseRow, today: string): void {
  const { id, rent_to, move_out_date } = lease;
  if (!move_out_date && rent_to && rent_to < today && successorOf(lease, store)) store.change(leases, id, { move_out_date: rent_to });
}

/** Without its renewal a lease goes on as it was to, unless another one has followed, or the tenants have moved out before. */
export function withdrawRenewal({ store }: Work, { previous_id, former_terms }: LeaseRow, next: LeaseRow | undefined): void {
  if (next) return void store.change(leases, next.id, { previous_id, former_terms });
  const before = store.find(leases, previous_id);
  if (!before || !former_terms) return;
  const { id, move_out_date, rent_to } = before;
  if (!move_out_date || move_out_date === rent_to) store.change(leases, id, { ...former_terms, move_out_date: null });
}

/** On the first day of a renewal: deposits and credits would be locked in with the old lease, also those that are still to be paid. */
export function takeOver(work: Work, { id: lease_id, previous_id, rent_from }: LeaseRow): void {
  const { store } = work;
  if (!previous_id) return;
  moveHeld(work, previous_id, lease_id);
  // Whoever isn't on the renewal finds theirs where it was.
  const tenants = tenantsOf({ id: lease_id }, store);
  for (const { id, contact_id, expiration_date } of store.by(insurances, 'lease_id', previous_id)) {
    const isOn = !!contact_id && tenants.includes(contact_id);
    if (isOn && (!expiration_date || expiration_date >= rent_from)) store.change(insurances, id, { lease_id });
  }
}

/** What a renewal has taken over belongs to the old lease again. Whoever is insured stays so in the lease that is left. */
export function giveBack(work: Work, lease: LeaseRow): void {
  const { store } = work;
  const { id, previous_id, rent_from } = lease;
  const before = store.find(leases, previous_id);
  if (before) moveHeld(work, id, before.id, ({ date }) => date < rent_from);
  const left = before ?? successorOf(lease, store);
  if (left) for (const policy of store.by(insurances, 'lease_id', id)) store.change(insurances, policy.id, { lease_id: left.id });
}

/** The old lease would ask for the same months once more. */
export function demandNoRentPaid({ id, previous_id }: LeaseRow, { store }: Work): void {
  if (!store.find(leases, previous_id)) return;
  const rents = store.by(recurringTable, 'lease_id', id).filter(({ is_rent }) => is_rent);
  const invoices = rents.flatMap((rent) => store.by(transactionTable, 'recurring_id', rent.id));
  if (invoices.some((invoice) => figuresOf(invoice, store).paid > 0)) {
    throw invalid({}, 'Rent was paid for this renewal. Refund it first, or end the lease instead.');
  }
}

/** Deposits and credits, with the charges that they were asked by. */
function moveHeld(work: Work, from: number, lease_id: number, isMeant: (invoice: TransactionRow) => boolean = () => true): void {
  const { store } = work;
  const moved = store
    .by(transactionTable, 'lease_id', from)
    .filter((invoice) => isHolding(invoice) && isMeant(invoice))
    .filter((invoice) => heldOn(invoice, work) || !SETTLED.includes(figuresOf(invoice, store).status))
    .map(({ id }) => id);
  for (const id of moved) store.change(transactionTable, id, { lease_id });
  for (const { id, transaction_ids } of store.by(chargeTable, 'lease_id', from)) {
    if (transaction_ids?.some((each) => moved.includes(each))) store.change(chargeTable, id, { lease_id });
  }
}
