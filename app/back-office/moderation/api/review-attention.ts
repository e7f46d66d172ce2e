/*
 * Picks the one warning to show beside a review. Deleted accounts come before a long wait, and
 * null means there is nothing to warn of.
 */
import type { StaffUser } from '@app/back-office/users/api/staff-user';
import { type DateInput, toDateTime } from '@app/ui/services/dates/date-time';
import { ReviewStatus } from './review';

/** Hours after which somebody has waited for long. */
export const WAITING_TIME = 24;

interface Judged {
  status: ReviewStatus;
  created_at: string;
  reviewer: Pick<StaffUser, 'delete_started_at' | 'deleted_at'>;
  reviewee: Pick<StaffUser, 'delete_started_at' | 'deleted_at'>;
}

/**
 * A deletion that has begun counts like one that is finished.
 */
const isGone = ({ delete_started_at, deleted_at }: Judged['reviewer']): boolean => !!(deleted_at || delete_started_at);

/** What staff have to know before they decide. */
export function reviewAttention({ created_at, reviewee, reviewer, status }: Judged, now: DateInput = toDateTime()): string | null {
  // Tested before the single cases, which would otherwise hide that both are gone.
  if (isGone(reviewee) && isGone(reviewer)) return $localize`Service Pro and Landlord deleted account`;
  if (isGone(reviewee)) return $localize`Service Pro deleted`;
  if (isGone(reviewer)) return $localize`Landlord deleted`;
  // 24 hours are 86,400 seconds: exactly that much is not yet late, one second more is.
  const isLate = toDateTime(now).diffInSeconds(created_at) > WAITING_TIME * 3600;
  return status === ReviewStatus.New && isLate ? $localize`Long waiting time` : null;
}
