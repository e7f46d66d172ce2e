/*
 * Lists reviews for staff as a table with links and actions. The component only describes the
 * page: ListPage gets the filter, the loader and the columns, and the shared list-page component
 * draws them. Rows get their actions from ReviewActionService, and MODERATION_CHANGED is what the
 * list follows.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { WordsPipe } from '@app/ui/services/text/words.pipe';
import { MODERATION_CHANGED } from '../api/moderation-changed';
import { ReviewRoute } from '../api/moderation-route';
import { reviewEStatus } from '../api/review';
import { reviewAttention } from '../api/review-attention';
import { type Review, ReviewApi } from '../api/review.api';
import { ReviewActionService } from './review-action.service';
import { ReviewRateComponent } from './review-rate.component';
import { reviewFilter } from './review.filter';

/** What landlords have written about service pros. */
@Component({
  selector: 'review-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Reviews" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
    </list-page>
  `,
})
export class ReviewListComponent {
  private readonly actionService = inject(ReviewActionService);
  private readonly reviewApi = inject(ReviewApi);

  protected readonly texts = {
    icon: 'ri-star-line',
    empty: $localize`No reviews`,
    description: $localize`No review waits for a decision.`,
    failed: $localize`The reviews could not be loaded`,
  };
  protected readonly list = new ListPage<Review>({
    filter: reviewFilter,
    follows: MODERATION_CHANGED,
    // The custom values are spread last, so they win where both objects have the same key.
    load: ({ custom, filter }) => this.reviewApi.getList({ ...filter, ...custom }),
    table: {
      columns: [
        {
          title: $localize`Landlord`,
          person: ({ reviewer }) => reviewer,
          // On a card the email is left out by returning null; in the table it stands below the
          // name.
          note: ({ reviewer }, { isCard }) => (isCard ? null : reviewer.email),
          width: '3fr',
        },
        {
          title: $localize`Service pro`,
          person: ({ reviewee }) => reviewee,
          // The count belongs to the service pro who is reviewed, not to this one review. It is
          // formatted by the function below the class, which works because rows are drawn after
          // the module has loaded.
          note: ({ meta }) => reviewCount(meta.received_reviews_count),
          card: 'line',
        },
        { title: $localize`Rate`, cell: drawnBy(ReviewRateComponent, ({ rate }: Review) => ({ rate })), width: '110px' },
        { title: $localize`Review`, text: ({ text }) => WordsPipe.transform(text, 15), width: '3fr', card: 'note' },
        {
          title: $localize`Date`,
          moment: ({ created_at }) => created_at,
          // Called without a time, unlike in the test, which passes one to get a fixed result.
          note: (review) => reviewAttention(review),
        },
        { title: $localize`Status`, status: ({ status }) => status, options: reviewEStatus },
      ],
      link: ({ id }) => ReviewRoute.View(id),
      // Asked for each review, since the actions depend on its status.
      actions: (review) => this.actionService.actionsFor(review),
    },
  });
}

/**
 * Singular only for exactly 1: 0 gives "0 Reviews" and 2 gives "2 Reviews". The page of one review
 * uses it too.
 */
export const reviewCount = (count: number): string => (count === 1 ? $localize`1 Review` : $localize`${count}:count: Reviews`);
