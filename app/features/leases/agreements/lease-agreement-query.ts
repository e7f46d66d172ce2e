/*
 * Names the fields and relations of a lease that the agreement wizard loads in one request, from
 * the agreements with their content to the contacts of the roommates.
 */
import { JsonApiQuery } from '@app/core/http/json-api-query';
import type { LeaseRecord } from '../api/lease';

/** Of the lease for which agreements are written. */
export class LeaseAgreementQuery extends JsonApiQuery<LeaseRecord> {
  constructor() {
    // The inner lists are constant so that their names stay literal types instead of widening to
    // string.
    super({
      fields: {
        leases: ['name', 'lease_status', 'property_id'],
        property: ['name'],
        lease_agreement: [
          ...(['name', 'status', 'source_type', 'document_id', 'is_default_signature_enabled', 'can_review_files'] as const),
          ...(['content', 'elements'] as const),
        ],
        lease_roommate: ['is_signature_required'],
        userClient: ['name', 'email', 'status'],
      },
      include: [
        ...(['property', 'previous_lease', 'agreements', 'agreements.uploaded_file', 'agreements.files'] as const),
        ...(['roommates', 'roommates.contact', 'roommates.contact.avatar'] as const),
      ],
    });
  }
}
