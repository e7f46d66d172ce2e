import { seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';

/** Its link is good for the first renter who follows it, and for nobody else from then on. */
export interface ApplicationInvitation extends Row {
  token: string;
  sender_id: number;
  /** Of a landlord: the home to apply for. */
  listing_id: number | null;
  /** Of somebody who applies: the application that waits for another one to fill it in. */
  application_id: number | null;
  /** Whoever has this address finds it among their applications. */
  email?: string;
  /** Whom the landlord has meant. */
  lead_id?: number;
  /** Who has followed. */
  userId: number | null;
}

export const applicationInvitations = table<ApplicationInvitation>('application_invitation');

export const applicationInvitationSeeds = seeds(applicationInvitations, () => [
  { id: 1, token: 'demo-invitation', sender_id: 1, listing_id: 1, application_id: null, userId: null },
]);
