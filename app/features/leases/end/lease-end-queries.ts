/*
 * Describes what the page for ending a lease asks the server for: the lease with its property,
 * unit, inspection and roommates, and separately the deposits. Parts of that page read these
 * fields directly, so a new one shown there has to be added here first.
 */
import { JsonApiFilterQuery, JsonApiQuery } from '@app/core/http/json-api-query';
import type { PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import type { LeaseRecord } from '../api/lease';

export class LeaseEndQuery extends JsonApiQuery<LeaseRecord> {
  constructor() {
    super({
      fields: {
        leases: [
          ...(['name', 'lease_status', 'rent_from', 'rent_to', 'lease_type', 'roommate_invoicing_type'] as const),
          ...(['unit_id', 'property_id', 'move_out_date'] as const),
        ],
        property: ['name', 'type', 'currency'],
        units: ['name'],
        inspection: [],
        inspection_item: ['type'],
        lease_roommate: [],
        userClient: ['name'],
      },
      include: ['property', 'property.avatar', 'unit', 'inspection', 'inspection.items', 'roommates', 'roommates.contact'],
    });
  }
}

/** What is still held of deposits. */
export class LeaseEndLiabilityQuery extends JsonApiFilterQuery<PaymentRecord> {
  constructor(leaseId: number) {
    // The cast switches off type checking for the filter, so a misspelt key would compile.
    super({
      filter: { lease_id: leaseId, only_deposits: true } as never,
      custom: { take: 999 },
      fields: {},
      include: ['meta', 'client', 'transaction', 'transaction.account', 'transaction.account.parent'],
    });
  }
}
