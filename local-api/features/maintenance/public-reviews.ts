import type { Call } from '../../core/call';
import { clients } from '../contacts/clients';
import { type RequestReviewRow, requestReviews } from './request-parts';

/** What landlords say of a service pro, as far as everybody may read it. The newest stand first. */
export const publishedReviewsOf = ({ store }: Pick<Call, 'store'>, userId: number): RequestReviewRow[] =>
  store
    .by(clients, 'relation_id', userId)
    .flatMap(({ id }) => store.by(requestReviews, 'professional_id', id))
    .filter(({ is_published }) => is_published)
    .sort((one, other) => other.created_at.localeCompare(one.created_at));
