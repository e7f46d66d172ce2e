/*
 * Shows a credit score with its rank, a bar filled in proportion, and the two ends of the score
 * range. The signals form a chain: the screening gives the applicant, the applicant gives the
 * score, and rank and percent both derive from the score.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { ScreeningReports } from '../api/screening-report';
import { ScreeningScoreHelper, TransUnionConfig } from '../api/screening-score.helper';
import { ScreeningCreditReportHelper, ScreeningScoreRank } from './credit-report.helper';

/**
 * Being a Record over the enum, this fails to compile when a rank has no label. $localize runs as
 * the module loads, so translations have to be in place before that.
 */
export const screeningCreditScoreRankI18n: Record<ScreeningScoreRank, string> = {
  [ScreeningScoreRank.Bad]: $localize`Bad`,
  [ScreeningScoreRank.Fair]: $localize`Fair`,
  [ScreeningScoreRank.Good]: $localize`Good`,
  [ScreeningScoreRank.VeryGood]: $localize`Very good`,
  [ScreeningScoreRank.Excellent]: $localize`Excellent`,
};

/**
 * A score of 0 is falsy and shows "No score", as a missing one does. The bar is clipped from the
 * right: 70 percent gives an inset of 30% there, which leaves the left 70% visible.
 */
@Component({
  selector: 'screening-view-main-credit-score',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ViewholderPipe],
  template: `
    <p>
      @if (score(); as score) {
        <strong data-test="credit-score">{{ score }}</strong>
        <span>{{ ranks[rank()] }}</span>
      } @else {
        <span data-test="credit-score" i18n>No score</span>
      }
    </p>
    <div aria-hidden="true" class="bar"><i [style.clip-path]="'inset(0 ' + (100 - percent()) + '% 0 0 round 4px)'"></i></div>
    <div class="ends">
      <span>{{ range.min }} {{ ranks.bad }}</span>
      <span>{{ range.max }} {{ ranks.excellent }}</span>
    </div>
    <small>{{ applicant()?.SSNMessage | viewholder }}</small>
  `,
  styleUrl: './screening-view-main-credit-score.component.css',
})
export class ScreeningViewMainCreditScoreComponent {
  readonly screening = input.required<ScreeningReports>();

  protected readonly ranks = screeningCreditScoreRankI18n;
  protected readonly range = TransUnionConfig.creditScore;
  protected readonly applicant = computed(() => ScreeningCreditReportHelper.getApplicant(this.screening()));
  protected readonly score = computed(() => ScreeningCreditReportHelper.getScore(this.applicant()));
  protected readonly rank = computed(() => ScreeningCreditReportHelper.getRank(this.score()));
  /**
   * The template reads this even without a score, so getPercentOf() has to accept a missing one.
   * rank() is read only where there is a score.
   */
  protected readonly percent = computed(() => ScreeningScoreHelper.getPercentOf(this.score()));
}
