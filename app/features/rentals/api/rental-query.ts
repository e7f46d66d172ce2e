import { LeaseWithMeta } from '@app/features/leases/api/lease';
import { LeaseQuery } from '@app/features/leases/api/lease-query';

/** For the tenant's page of a lease. */
export class RentalViewQuery extends LeaseQuery {
  constructor() {
    super();
    this.fields = { lease_agreement: ['status'] };
    this.include = [
      ...(['landlord', 'property', 'unit', 'roommates', 'roommates.meta', 'roommates.contact', 'roommates.contact.avatar'] as const),
      ...(['roommates.contact.thread', 'files', 'files_private', 'previous_lease', 'agreements'] as const),
    ];
    this.filter = { with_meta: Object.values(LeaseWithMeta) };
  }
}
