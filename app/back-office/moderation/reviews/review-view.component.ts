/*
 * Shows one review in full, with facts about the service pro and the same actions as in the list.
 * ViewPage loads the record by its id and holds it as a signal; the attention mark and the facts
 * are computed from that signal, so they change along with the record. The template gets the
 * labels and helper functions as fields.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { regainFocus } from '@app/back-office/shell/shared/regain-focus';
import { FraudStatusComponent } from '@app/back-office/users/api/fraud-status.component';
import { UserRowService } from '@app/back-office/users/api/user-row.service';
import { accountStateEStatus, accountStateOf } from '@app/back-office/users/api/user-state-labels';
import { UserTimelineComponent } from '@app/back-office/users/shared/user-timeline.component';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { MODERATION_CHANGED } from '../api/moderation-changed';
import { ReviewRoute } from '../api/moderation-route';
import { ReviewStatus, reviewEStatus } from '../api/review';
import { reviewAttention } from '../api/review-attention';
import { type Review, ReviewApi } from '../api/review.api';
import { ReviewActionService } from './review-action.service';
import { reviewCount } from './review-list.component';
import { ReviewRateComponent } from './review-rate.component';

/** One review, beside the service pro whom it is about. */
@Component({
  selector: 'review-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AvatarComponent,
    DateFormatPipe,
    EStatusComponent,
    FactsComponent,
    FraudStatusComponent,
    LinkDirective,
    ReviewRateComponent,
    RichTextComponent,
    RouterLinkDirective,
    UserTimelineComponent,
    ViewPageModule,
  ],
  templateUrl: './review-view.component.html',
  styleUrl: './review-view.component.css',
})
export class ReviewViewComponent {
  private readonly actionService = inject(ReviewActionService);
  private readonly reviewApi = inject(ReviewApi);
  private readonly userRowService = inject(UserRowService);

  protected readonly options = reviewEStatus;
  protected readonly states = accountStateEStatus;
  protected readonly stateOf = accountStateOf;
  /**
   * Fields are set from top to bottom, and this one reads the service at once, so the inject calls
   * must stay above it. The callbacks of the page read theirs only when they are called.
   */
  protected readonly linkOf = this.userRowService.link;
  protected readonly page = new ViewPage<Review>({
    load: (id) => this.reviewApi.getItem(id),
    kind: $localize`Rate & Review`,
    // The way back leads to the list in which the review now stands: a published one opens the
    // published reviews. While no record is there, the link falls back to the new ones. The
    // parameter has to be called display, as in the review filter.
    list: (review) => ({
      name: $localize`Review list`,
      link: `${ReviewRoute.List}?display=${review?.status ?? ReviewStatus.New}`,
    }),
    name: ({ id }) => `#${id}`,
    follows: MODERATION_CHANGED,
    actions: (review) => this.actionService.actionsFor(review),
  });
  /**
   * The exclamation mark holds only once the record is loaded. A computed value runs when it is
   * first read, so the template may read this one and the facts only after loading.
   */
  protected readonly attention = computed(() => reviewAttention(this.page.record()!));
  protected readonly facts = computed((): Fact[] => {
    const { meta, reviewee } = this.page.record()!;
    const { average_reviewee_rate: rate, received_reviews_count: count } = meta;
    // The average can be null, which is told in words. A number keeps one decimal, so 4 reads
    // "4.0", and an average of 0 would still be shown as a number.
    return [
      { label: $localize`Average rate`, value: rate === null ? $localize`No rate yet` : rate.toFixed(1), test: 'average-rate' },
      { label: $localize`Published`, value: reviewCount(count), test: 'review-count' },
      { label: $localize`Email`, value: reviewee.email, href: `mailto:${reviewee.email}` },
    ];
  });

  constructor() {
    // Passes the signal itself and not its value, as there is no record yet at this point. The
    // page exists already, since fields are set before the body of the constructor runs.
    regainFocus(this.page.record);
  }
}
