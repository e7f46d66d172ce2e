import { LeaseInvoicingType } from '@app/features/leases/api/lease';
import { LeaseSplitHelper } from '@app/features/leases/api/lease-split.helper';
import type { Rows } from '../../core/store';
import type { Share } from '../accounting/rows';
import { type LeaseRow, leaseRoommates } from './leases';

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
