/*
 * Sums up one screening out of those it is given, and draws nothing if the helper finds none.
 * Until that one is completed there is a bar with a note; afterwards come the credit score and the
 * number of criminal records, if reported.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { type ScreeningRequest, ScreeningStatus } from '@app/features/screening/api/screening-request';
import { ScreeningScoreHelper } from '@app/features/screening/api/screening-score.helper';

type ListedScreening = Pick<ScreeningRequest, 'created_at' | 'status' | 'meta'>;

/**
 * A partly ready report counts as completed, so its figures replace the progress note.
 */
const COMPLETED = [ScreeningStatus.Ready, ScreeningStatus.PartiallyReady];

/** How far the applicant’s newest report is, and what it says. */
@Component({
  selector: 'application-list-card-screening-progress',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (active(); as screening) {
      @if (!isCompleted() || screening.meta.reported.credit_score) {
        <div aria-hidden="true" class="bar" [class.is-completed]="isCompleted()"><i [style.inset-inline-start.%]="scorePercent()"></i></div>
      }
      @if (!isCompleted()) {
        <span i18n>In progress</span>
      } @else {
        @let reported = screening.meta.reported;
        @if (reported.credit_score; as score) {
          <strong data-test="score">{{ score }}</strong>
        } @else {
          <span data-test="score" i18n>No score</span>
        }
        @if (reported.criminal_records !== undefined) {
          <span data-test="criminal-records" i18n>{reported.criminal_records, plural,
            =1 {1 criminal record}
            other {{{ reported.criminal_records }} criminal records}
          }</span>
        }
      }
    }
  `,
  styleUrl: './application-list-card-screening-progress.component.css',
})
export class ApplicationListCardScreeningProgressComponent {
  readonly screenings = input.required<readonly ListedScreening[]>();

  protected readonly active = computed(() => ScreeningScoreHelper.getActiveScreening(this.screenings()));
  /**
   * The ! relies on the template reading this only inside its check of active(); without a
   * screening it would throw.
   */
  protected readonly isCompleted = computed(() => COMPLETED.includes(this.active()!.status));
  /**
   * Stays 0 until completion, which keeps the bar's marker at the start. A completed report
   * without a score has no bar at all.
   */
  protected readonly scorePercent = computed(() => (this.isCompleted() ? ScreeningScoreHelper.getScorePercent(this.active()!) : 0));
}
