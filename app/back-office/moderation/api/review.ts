import type {} from '@app/back-office/users/api/staff-user';
import type { UserRecord } from '@app/core/user/user';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';

export enum ReviewStatus {
  New = 'new',
  Published = 'published',
  Declined = 'declined',
}

export const reviewEStatus: EStatusOptions<ReviewStatus> = {
  [ReviewStatus.New]: { text: $localize`New`, color: 'warning' },
  [ReviewStatus.Published]: { text: $localize`Published`, color: 'primary' },
  [ReviewStatus.Declined]: { text: $localize`Declined`, color: 'danger' },
};

/** What costs something, and is counted for whoever asks. */
export enum ReviewWith {
  ReceivedReviews = 'received_reviews',
  AverageRevieweeRate = 'average_reviewee_rate',
}

/** What a landlord says of a service pro. Nobody else reads it before staff have published it. */
export interface ReviewRecord {
  type: 'review';
  attributes: {
    status: ReviewStatus;
    created_at: string;
    rate: number;
    text: string;
    reviewee_id: number;
    /** For the super role alone. */
    decline_reason?: string | null;
  };
  relations: { reviewer: UserRecord; reviewee: UserRecord; meta: ReviewMetaRecord };
  filters: { status: ReviewStatus; search: string; with_counts: ReviewWith[]; with_meta: ReviewWith[] };
}

interface ReviewMetaRecord {
  type: 'review_meta';
  /** Of all that is published of the service pro. */
  attributes: { received_reviews_count: number; average_reviewee_rate: number | null };
}
