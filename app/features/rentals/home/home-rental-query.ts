import { JsonApiFilterQuery, type JsonApiQuery } from '@app/core/http/json-api-query';
import { type LeaseRecord, LeaseWithMeta } from '@app/features/leases/api/lease';

/** A lease in few words, and what its landlord still asks of the tenants. */
export class HomeRentalQuery extends JsonApiFilterQuery<LeaseRecord> {
  constructor(query: Partial<JsonApiQuery<LeaseRecord>> = {}) {
    super(query);
    this.fields = {
      leases: ['name', 'lease_status', 'lease_type', 'rent_from', 'rent_to', 'move_out_date', 'insurance_details'],
      property: ['name', 'type'],
      units: ['name', 'type'],
      userClient: ['name', 'relation_id'],
    };
    this.include = ['property', 'unit', 'roommates', 'roommates.meta', 'roommates.contact', 'roommates.contact.avatar'];
    this.filter = {
      with_meta: [
        LeaseWithMeta.RoommatesHasInsurance,
        LeaseWithMeta.RoommatesWasSigned,
        LeaseWithMeta.RoommatesHasCreditBureauSubscription,
      ],
    };
  }
}
