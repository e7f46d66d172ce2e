import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { ReviewStatus, reviewEStatus } from '../api/review';

/** Without a status, those are listed that wait for a decision. */
export const reviewFilter = new ListFilter({
  display: {
    label: $localize`Status`,
    options: transMapper(Object.fromEntries(Object.entries(reviewEStatus).map(([key, { text }]) => [key, text]))),
    suggested: ReviewStatus.New,
    neutral: ReviewStatus.New,
  },
});
