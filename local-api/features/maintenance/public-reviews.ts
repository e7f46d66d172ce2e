import type { Call } from '../../core/call';
import { type RequestReviewRow, requestReviews, sidesOf } from './request-parts';

/** What landlords say of a service pro, as far as everybody may read it. The newest stand first. */
export const publishedReviewsOf = ({ store }: Pick<Call, 'store'>, userId: number): RequestReviewRow[] =>
  store
    .all(requestReviews)
    .filter((review) => review.is_published && sidesOf(review, store).revieweeId === userId)
    .sort((one, other) => other.created_at.localeCompare(one.created_at));
