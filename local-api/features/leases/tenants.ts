import { LeaseInvoicingType } from '@app/features/leases/api/lease';
import { LeaseSplitHelper } from '@app/features/leases/api/lease-split.helper';
import type { Rows } from '../../core/store';
import type { Work } from '../../core/work';
import type { RecurringRow, Share } from '../accounting/rows';
import { contactIn } from '../contacts/connected';
import { type LeaseRow, leaseRoommates, leases } from './leases';

/** The contacts who stand on it. */
export const tenantsOf = ({ id }: Pick<LeaseRow, 'id'>, store: Rows): number[] =>
  store.by(leaseRoommates, 'lease_id', id).map(({ contact_id }) => contact_id);

/** Each pays an invoice of their own. */
export const isSeparated = (lease: LeaseRow, store: Rows): boolean =>
  lease.roommate_invoicing_type === LeaseInvoicingType.Separated && tenantsOf(lease, store).length > 1;

/** As they were agreed, or equal ones: also when the tenants are others now. */
export function sharesOf(amount: number, agreed: readonly Share[], tenants: readonly number[]): readonly Share[] {
  const isWhole = agreed.length === tenants.length && agreed.every(({ client_id }) => tenants.includes(client_id));
  if (isWhole) return agreed;
  const equal = LeaseSplitHelper.split(amount, tenants.length);
  return tenants.map((client_id, index) => ({ client_id, amount: equal[index]! }));
}

/** What a tenant owes of each invoice: the share, where everybody pays by themselves. */
export function owedOf({ amount, shares, accountId, lease_id }: RecurringRow, payerId: number, work: Pick<Work, 'store'>): number {
  const lease = work.store.find(leases, lease_id)!;
  if (!isSeparated(lease, work.store)) return amount;
  const own = contactIn(work, accountId, payerId)?.id;
  return sharesOf(amount, shares, tenantsOf(lease, work.store)).find(({ client_id }) => client_id === own)?.amount ?? 0;
}
