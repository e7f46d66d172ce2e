/*
 * Lets staff list, read, publish and decline the reviews that landlords write about service pros.
 * Rows are worked out from requestReviews on every request, and decisions are written back to that
 * table, so no second copy can fall out of step. Both decisions take the same path: newReview
 * finds the row and refuses one that is decided, the change is stored, and decide leaves a trace
 * on the professional. A decision is thereby final as far as these routes go.
 */
import { type ReviewRecord, ReviewStatus, ReviewWith } from '@app/back-office/moderation/api/review';
import { DecisionReasonPermission, SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { CounterType } from '@app/core/counters/counter-type';
import { sum } from '@app/core/model/money';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { invalid, notFound } from '../../core/errors';
import { counters, resource, routes } from '../../core/feature';
import { containing, onDemand, oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { fullName, isStaff } from '../../core/user';
import { users } from '../accounts/users';
import { publishedReviewsOf } from '../maintenance/public-reviews';
import { type RequestReviewRow, requestReviews, sidesOf } from '../maintenance/request-parts';
import { isListed, userIn } from '../staff-users/access';
import { looksAfter } from '../staff-users/looks-after';
import { reasonIn } from '../staff-users/reasons';
import { trace } from '../staff-users/traces';

/** Exists only in answers. */
interface ReviewRow extends Row {
  /** Of the landlord who has written it. */
  readonly accountId: number;
  readonly reviewee_id: number;
  readonly status: ReviewStatus;
  readonly rate: number;
  readonly text: string;
  readonly created_at: string;
  /**
   * Null unless the review has a decline reason. It is hidden under this name and goes out as
   * decline_reason, to roles with DecisionReasonPermission.
   */
  readonly reason: string | null;
}

/**
 * The status isn't stored but follows from two fields. Publication wins over a reason, and an
 * empty reason counts as none, so a review declined with an empty text would still be new.
 */
const statusOf = ({ decline_reason, is_published }: RequestReviewRow): ReviewStatus =>
  is_published ? ReviewStatus.Published : decline_reason ? ReviewStatus.Declined : ReviewStatus.New;

function reviewsIn(store: Rows): ReviewRow[] {
  return store.all(requestReviews).flatMap((review) => {
    const { created_at, decline_reason: reason = null, id, rate, text } = review;
    const { revieweeId: reviewee_id, reviewerId: accountId } = sidesOf(review, store);
    // Without an account nobody has a page on which it could stand.
    if (!accountId || !reviewee_id) return [];
    return [{ id, accountId, reviewee_id, status: statusOf(review), rate, text, created_at, reason }];
  });
}

/**
 * Searches the text, the number written as "#11", and the names and emails of both sides. A side
 * whose account isn't found adds nothing.
 */
const hasText = containing<ReviewRow>(({ accountId, id, reviewee_id, text }, { store }) => [
  text,
  `#${id}`,
  ...[accountId, reviewee_id].flatMap((each) => {
    const user = store.find(users, each);
    return user ? [fullName(user), user.email] : [];
  }),
]);

export const reviews = resource<ReviewRow, ReviewRecord>({
  type: 'review',
  // Access depends on the landlord who wrote the review, not on the professional it is about.
  visible: ({ accountId }, call) => isStaff(call.me) && looksAfter(call, call.store.find(users, accountId)!),
  hidden: { reason: true },
  attributes: { decline_reason: ({ reason }, { me }) => (DecisionReasonPermission.view(me.role) ? reason : undefined) },
  relations: {
    reviewer: { of: 'user', one: 'accountId' },
    reviewee: { of: 'user', one: 'reviewee_id' },
    meta: {
      of: 'review_meta',
      attributes: {
        received_reviews_count: onDemand(
          ReviewWith.ReceivedReviews,
          ({ reviewee_id }: ReviewRow, call: Call) => publishedReviewsOf(call, reviewee_id).length,
        ),
        average_reviewee_rate: onDemand(ReviewWith.AverageRevieweeRate, ({ reviewee_id }: ReviewRow, call: Call) => {
          const rates = publishedReviewsOf(call, reviewee_id).map(({ rate }) => rate);
          // Without published reviews the answer is null, as the division would give NaN. Rates of
          // 5, 4 and 3 give 4.
          return rates.length ? sum(rates) / rates.length : null;
        }),
      },
    },
  },
  filters: { status: oneOf(({ status }) => status), search: hasText },
});

function reviewsFor(call: Call): ReviewRow[] {
  // Made once per request and then applied to each row.
  const isOurs = isListed(call);
  return reviewsIn(call.store).filter(({ accountId }) => isOurs(call.store.find(users, accountId)!));
}

function reviewIn(call: Call): ReviewRow {
  // An id that isn't a number becomes NaN, which equals no id, and so ends as not found.
  const review = reviewsIn(call.store).find(({ id }) => id === Number(call.asked.params['id']));
  if (!review) throw notFound();
  // Called for its check of the landlord's account; the result isn't needed.
  userIn(call, review.accountId);
  return review;
}

/** A colleague may have been faster. */
function newReview(call: Call): ReviewRow {
  const review = reviewIn(call);
  if (review.status !== ReviewStatus.New) throw invalid({}, `This review has been ${review.status} already.`);
  return review;
}

/**
 * The text can say "from new" because both callers have come through newReview. The reason is
 * marked for the super role, and without one neither key is added to the trace.
 */
function decide(call: Call, { accountId, id, reviewee_id }: ReviewRow, to: ReviewStatus, reason?: string): void {
  const [author, professional] = [call.store.find(users, accountId)!, call.store.find(users, reviewee_id)!];
  const text = `the review #${id} by ${fullName(author)} from new to ${to}`;
  trace(call, professional, TimelineAction.ChangedPart, { text, ...(reason && { reason, isReasonForSuper: true }) });
}

const PATH = '/admin/reviews';

export const reviewRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  // Whoever has waited for the longest time comes first; of what is decided, the latest.
  api.get(PATH, access, (call) => {
    // Sorting and reversing in place is fine here, since reviewsFor builds a new array.
    const all = reviewsFor(call).sort((one, other) => one.created_at.localeCompare(other.created_at));
    // Without a status filter the latest come first too, new ones included.
    return listDocument(call, reviews, call.filter['status'] === ReviewStatus.New ? all : all.reverse());
  });
  api.get(`${PATH}/:id`, access, (call) => itemDocument(call, reviews, reviewIn(call)));

  api.put(`${PATH}/:id/publish`, access, (call) => {
    const review = newReview(call);
    call.store.change(requestReviews, review.id, { is_published: true });
    decide(call, review, ReviewStatus.Published);
  });

  api.put(`${PATH}/:id/decline`, access, (call) => {
    const review = newReview(call);
    // Read before anything is stored, so a refused reason leaves the review open for another try.
    // The review keeps the markup, the trace the plain text.
    const { markup, plain } = reasonIn(call);
    call.store.change(requestReviews, review.id, { decline_reason: markup });
    decide(call, review, ReviewStatus.Declined, plain);
  });
});

export const reviewCounters = counters([requestReviews], {
  // Counts from the same reviewsFor as the list. Roles without SupportPermission get 0 and no
  // error.
  [CounterType.NewReviews]: (call) =>
    SupportPermission.view(call.me.role) ? reviewsFor(call).filter(({ status }) => status === ReviewStatus.New).length : 0,
});
