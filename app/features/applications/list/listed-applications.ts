import type { JsonApiQuery } from '@app/core/http/json-api-query';
import type { ApplicationRecord } from '../api/application';

/** What the card of an application shows to the renter. */
export const listedApplications: Partial<JsonApiQuery<ApplicationRecord>> = {
  fields: {
    application: ['status', 'submitted_at', 'fee_amount', 'landlord_id', 'user_id'],
    application_meta: ['should_pay_fee', 'draft_deletion_at'],
    application_rules: ['delete', 'update'],
    property: ['name', 'type', 'fullAddress', 'currency'],
    units: ['name'],
    renter_profile: ['name'],
    screening_request: ['application_id', 'is_awaiting_renter_identity_verification', 'status'],
    thread: [],
    user: ['name'],
  },
  include: [
    ...(['landlord', 'meta', 'profile', 'property', 'property.avatar', 'rules', 'screenings'] as const),
    ...(['thread', 'thread.meta', 'unit', 'unit.avatar'] as const),
  ],
  sort: '-created_at',
};
