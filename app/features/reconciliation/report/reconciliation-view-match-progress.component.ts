/*
 * Turns the two record counts in a report's `meta` into a progress line with both figures below
 * it. The percentage is derived from the counts, so line and figures can't drift apart.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ProgressLineComponent } from '@app/ui/display/small/progress-line.component';
import type { Reconciliation } from '../api/reconciliation';

@Component({
  selector: 'reconciliation-view-match-progress',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ProgressLineComponent],
  template: `
    <progress-line i18n-label label="Matched" [percent]="percent()" />
    <span data-test="matched-count"
      ><strong>{{ matched() }}</strong
      >&ngsp;<ng-container i18n>Matched</ng-container></span
    >
    <span data-test="not-matched-count"
      ><strong>{{ notMatched() }}</strong
      >&ngsp;<ng-container i18n>Not matched</ng-container></span
    >
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-4);
      justify-content: space-between;
      font-size: var(--text-sm);
    }

    progress-line {
      flex: 1 0 100%;
      height: 6px;
    }

    strong {
      color: var(--ink);
    }
  `,
})
export class ReconciliationViewMatchProgressComponent {
  /**
   * Only `meta` is asked for, so a caller can pass less than a whole report.
   */
  readonly reconciliation = input.required<Pick<Reconciliation, 'meta'>>();

  protected readonly matched = computed(() => this.reconciliation().meta.matched_records_count);
  protected readonly notMatched = computed(() => this.reconciliation().meta.not_matched_records_count);
  /**
   * With 3 matched and 1 not matched this is 3 / 4 * 100 = 75. With nothing matched the division
   * is skipped and 0 comes out, which also keeps a report without records from giving 0 / 0, that
   * is NaN.
   */
  protected readonly percent = computed(() => (this.matched() && (this.matched() / (this.matched() + this.notMatched())) * 100) || 0);
}
