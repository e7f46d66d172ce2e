import type { Call } from '../../core/call';
import { keepSpent } from '../accounting/held';
import { transactionTable } from '../accounting/rows';
import { demandRemovable } from '../accounting/undistributed';
import { keepEarly } from './asked-invoices';
import { type LeaseRow, leaseFiles, leases } from './leases';
import { postDue } from './posting';
import { demandUndoable, keepInsured } from './renewals';

/** With its invoices and their payments, and its files. What it was to renew goes on. */
export function removeLease(call: Call, lease: LeaseRow): void {
  const { id, previous_id, former_terms } = lease;
  demandUndoable(lease, call);
  keepEarly(call, lease);
  keepInsured(call, lease);
  const invoices = call.store.by(transactionTable, 'lease_id', id);
  demandRemovable(invoices, call);
  keepSpent(invoices, call.store);
  leaseFiles.keep(call, id, { files: [], files_private: [] });
  call.removeWhole(leases, id);
  const before = call.store.find(leases, previous_id);
  if (!before) return;
  call.store.change(leases, before.id, { ...former_terms });
  postDue(call, before.id);
}
