import type { Call } from '../../core/call';
import { demandNothingHeld } from '../accounting/held';
import { transactionTable } from '../accounting/rows';
import { type LeaseRow, leaseFiles, leases, successorOf } from './leases';
import { postDue } from './posting';
import { demandNoRentPaid, giveBack, withdrawRenewal } from './renewals';

/** With its invoices and their payments, and its files. What it has renewed goes on. */
export function removeLease(call: Call, lease: LeaseRow): void {
  const { id, previous_id } = lease;
  const next = successorOf(lease, call.store);
  demandNoRentPaid(lease, call);
  giveBack(call, lease);
  demandNothingHeld(call.store.by(transactionTable, 'lease_id', id), call);
  leaseFiles.keep(call, id, { files: [], files_private: [] });
  call.removeWhole(leases, id);
  withdrawRenewal(call, lease, next);
  if (call.store.find(leases, previous_id)) postDue(call, previous_id!);
}
