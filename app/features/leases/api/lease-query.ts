/*
 * Asks for a single lease with everything that its page shows, always in the same shape.
 */
import { JsonApiFilterQuery, type JsonApiQuery } from '@app/core/http/json-api-query';
import { type LeaseRecord, LeaseWithMeta } from './lease';

/** For the page of one. */
export class LeaseQuery extends JsonApiFilterQuery<LeaseRecord> {
  constructor(query: Partial<JsonApiQuery<LeaseRecord>> = {}) {
    // These assignments have to follow `super`, and they replace any `fields`, `include` or
    // `filter` that the caller passed. Other parts, such as `custom`, stay.
    super(query);
    this.fields = { lease_rules: ['renew', 'end', 'delete'], lease_agreement: ['name', 'status'] };
    this.include = [
      ...(['meta', 'property', 'unit', 'roommates', 'roommates.meta', 'roommates.contact', 'roommates.contact.avatar'] as const),
      ...(['roommates.contact.thread', 'files', 'files_private', 'previous_lease', 'rules'] as const),
      ...(['inspection', 'inspection.items', 'agreements', 'agreements.signed_file'] as const),
    ];
    // Of these, each tenant is told the own one alone.
    const { RoommatesHasCreditBureauSubscription: ofTenants } = LeaseWithMeta;
    // Listed by exclusion, so a new `LeaseWithMeta` member is requested here without further
    // change.
    this.filter = { with_meta: Object.values(LeaseWithMeta).filter((meta) => meta !== ofTenants) };
  }
}
