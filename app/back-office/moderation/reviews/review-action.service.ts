/*
 * Offers the decisions on a review, publish and decline, to the list and to the page of one review
 * alike. Each action asks first, sends the request from within the question, and lowers the
 * counter of new reviews only when that has succeeded.
 */
import { Injectable, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { InfoType } from '@app/ui/display/info-type.options';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { ReviewStatus } from '../api/review';
import { type Review, ReviewApi } from '../api/review.api';

/**
 * The longest reason for a decline. As the dialog is opened with isRich, it is checked by
 * maxCharacters instead of the plain maxLength.
 */
const LIMIT = 3000;

/** The list behind a question moves when colleagues decide. */
const named = ({ text }: Review, question: string): string => `“${text}”\n${question}`;

@Injectable({ providedIn: 'root' })
export class ReviewActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly counterService = inject(CounterService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly reviewApi = inject(ReviewApi);

  actionsFor(review: Review): Action[] {
    // Both actions show only while the review is new, so a decided one can't be decided again from
    // here.
    const shared = { isNext: true, isShown: review.status === ReviewStatus.New };
    return [
      { ...shared, label: $localize`Publish`, icon: 'ri-check-line', type: 'publish', run: () => this.publish(review) },
      { ...shared, label: $localize`Decline`, icon: 'ri-close-line', type: 'decline', isDanger: true, run: () => this.decline(review) },
    ];
  }

  private async publish(review: Review): Promise<boolean> {
    const isDone = await this.confirmAction.run({
      type: InfoType.Info,
      title: $localize`You are about to publish this review...`,
      description: named(
        review,
        $localize`Are you sure you would like to post this review? It will be shown on Service Pro public business profile.`,
      ),
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Publish`,
      btnConfirmColor: 'primary',
      // Sent by the question itself once it is confirmed, so nothing reaches the host before that.
      send: () => this.reviewApi.publish(review.id),
      success: $localize`Rate & review has been published`,
    });
    // A falsy result, whatever its kind, becomes false and skips the count, so the counter falls
    // only for a review that was really decided.
    return !!isDone && this.count();
  }

  private async decline(review: Review): Promise<boolean> {
    // The promise is passed on without waiting for it here. The modal and its editor are thus
    // fetched only when somebody declines.
    const dialog = import('../shared/decline-modal.component').then((file) => file.DeclineModalComponent);
    const data = {
      title: $localize`You are about to decline this review...`,
      description: named(review, $localize`Please provide a reason why you decline this review.`),
      note: $localize`This information is visible to Super Admin only.`,
      limit: LIMIT,
      isRich: true,
      confirm: $localize`Decline`,
      send: (reason: string) => this.reviewApi.decline(review.id, reason),
    };
    return (await this.dialogAction.run(dialog, data, $localize`Rate & review has been declined`)) && this.count();
  }

  /** At once, before the host has told. */
  private count(): true {
    // Lowers the number by one for each decision. The constant true as a result lets both callers
    // end in a plain "and" with this call.
    this.counterService.minus(CounterType.NewReviews);
    return true;
  }
}
