/** What partner sites send of somebody. Each kind has some of it. */
export interface PartnerMessage {
  listing_id?: number;
  listing_name?: string;
  moving_date?: string;
  message?: string;
  moving_from_city?: string;
  moving_from_state?: string;
  reason_for_moving?: string;
  introduction?: string;
  income?: string;
  credit_score_min?: number;
  credit_score_max?: number;
  pet_details?: readonly { type: string; weight: number }[];
  comments?: string;
  move_in_date?: string | null;
}
