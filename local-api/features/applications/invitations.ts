import { seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';

/** Sent by a landlord, and claimed by the first renter who follows its link. */
export interface ApplicationInvitation extends Row {
  token: string;
  listing_id: number;
  userId: number | null;
}

export const applicationInvitations = table<ApplicationInvitation>('application_invitation');

export const applicationInvitationSeeds = seeds(applicationInvitations, () => [
  { id: 1, token: 'demo-invitation', listing_id: 1, userId: null },
]);
