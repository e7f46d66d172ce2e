import type { Model } from '@app/core/http/api-record';
import type { UserRecord } from '@app/core/user/user';
import type { ListingRecord } from '@app/features/listings/api/listing';
import type { ApplicationRecord } from './application';

/** Asks a renter to apply: for a home that is listed, or together with somebody who applies already. */
export interface ApplicationInvitationRecord {
  type: 'application_invitation';
  attributes: object;
  relations: { listing: ListingRecord | null; application: ApplicationRecord | null; sender: UserRecord };
}

export type ApplicationInvitation = Model<ApplicationInvitationRecord>;
