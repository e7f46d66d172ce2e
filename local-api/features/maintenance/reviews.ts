/*
 * Stores a landlord's review of the service pro who was assigned to a request. `addReview` reads
 * the request, finds the pro's contact, and refuses unless the connection, the single review and
 * the time limit all hold; only then is a row added.
 */
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ReviewConfig } from '@app/features/contacts/professional/api/review-config';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { text, whole } from '../../core/fields';
import { clients } from '../contacts/clients';
import { requestReviews } from './request-parts';
import { requests } from './requests';
import { MILLISECONDS_PER_DAY, millisecondsOf } from '../../core/time';

/**
 * Not rounded, so 36 hours are 1.5 days and the period ends to the millisecond.
 */
const daysSince = ({ time }: Call, moment: string): number => (time - millisecondsOf(moment)) / MILLISECONDS_PER_DAY;

/** Of the connected service pro who has done the work: once, while people remember it. */
export function addReview(call: Call): void {
  const sent = call.body({ maintenance_request_id: whole(1, Infinity), rate: whole(1, ReviewConfig.MAX_RATE), text: text(500) });
  const {
    id: request_id,
    assignee_id,
    assignee_type,
    is_assignee_shared,
    status_changed_at,
  } = call.row(requests, sent.maintenance_request_id);
  // For a colleague `assignee_id` is a user's id, so contacts aren't searched for it.
  const professional = assignee_type === AssigneeType.Professional ? call.store.find(clients, assignee_id) : undefined;
  if (!professional || !is_assignee_shared || professional.status !== ContactStatus.Accepted) {
    throw invalid({}, 'Only the work of connected service pros can be reviewed.');
  }
  // Checked by request alone, whoever wrote the earlier review.
  if (call.store.by(requestReviews, 'request_id', request_id).length) throw invalid({}, 'You have reviewed this request already.');
  // Counts from the last change of status; without such a date there is no limit.
  if (status_changed_at && daysSince(call, status_changed_at) >= ReviewConfig.DAY_OF_REVIEW_PERIOD) {
    throw invalid({}, `Requests can be reviewed for ${ReviewConfig.DAY_OF_REVIEW_PERIOD} days only.`);
  }
  const { rate, text: words } = sent;
  // `professional_id` is the contact in the address book, `reviewee_id` the account linked to it.
  call.store.add(requestReviews, {
    request_id,
    professional_id: professional.id,
    reviewer_id: call.me.accountId,
    reviewee_id: professional.relation_id!,
    rate,
    text: words,
    created_at: call.now,
  });
}
