import { JsonApiQuery } from '@app/core/http/json-api-query';
import type { LeaseRecord } from '../api/lease';

/** Of the lease for which agreements are written. */
export class LeaseAgreementQuery extends JsonApiQuery<LeaseRecord> {
  constructor() {
    super({
      fields: {
        leases: ['name', 'lease_status', 'property_id'],
        property: ['name'],
        lease_agreement: ['status'],
        lease_roommate: [],
        userClient: ['name', 'email', 'status'],
      },
      include: ['property', 'agreements', 'roommates', 'roommates.contact', 'roommates.contact.avatar'],
    });
  }
}
