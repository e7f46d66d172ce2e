/*
 * Builds the wizard's fixed query for leases, limited to the fields and relations it names.
 */
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { type LeaseRecord, LeaseWithMeta } from '@app/features/leases/api/lease';

/** What the wizard has to know of leases. */
export class CreditBureauRentalQuery extends JsonApiQuery<LeaseRecord> {
  /**
   * `roommates.meta` has to stay included: `CreditBureauService` reads the rules and the
   * subscription flag from there.
   */
  constructor() {
    super({
      fields: {
        leases: ['name', 'rent_from'],
        property: ['name', 'address1', 'fullAddress'],
        userClient: ['relation_id'],
        lease_roommate: [],
        lease_roommate_meta: ['rules', 'has_credit_bureau_subscription'],
      },
      include: ['property', 'roommates', 'roommates.meta', 'roommates.contact'],
      filter: { with_meta: [LeaseWithMeta.RoommatesHasCreditBureauSubscription] },
    });
  }
}
