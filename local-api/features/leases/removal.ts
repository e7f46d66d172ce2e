import type { Call } from '../../core/call';
import { transactionTable } from '../accounting/rows';
import { demandRemovable } from '../accounting/undistributed';
import { type LeaseRow, leaseFiles, leases } from './leases';
import { followEnd, postDue } from './posting';
import { demandUndoable, keepInsured } from './renewals';

/** With its invoices and their payments, and its files. What it was to renew goes on. */
export function removeLease(call: Call, lease: LeaseRow): void {
  const { id, previous_id, former_terms } = lease;
  demandUndoable(lease, call);
  keepInsured(call, lease);
  demandRemovable(call.store.by(transactionTable, 'lease_id', id), call);
  leaseFiles.keep(call, id, { files: [], files_private: [] });
  call.removeWhole(leases, id);
  const before = call.store.find(leases, previous_id);
  if (!before) return;
  followEnd(call, call.store.change(leases, before.id, { ...former_terms }));
  postDue(call, before.id);
}
