/*
 * Shows how many records have each condition, as a list with numbers and as a donut beside it.
 * Both come from the same computed rows, so a colour in the list means the same slice in the
 * chart. The chart is hidden from screen readers because the list already gives its figures as
 * text.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartDonutComponent } from '@app/ui/display/chart/chart-donut.component';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { inspectionConditionEStatus } from '../api/inspection-labels';
import { InspectionCondition } from '../api/inspection-terms';
import type { ConditionStatistic } from '../api/inspection.helper';

/**
 * The Record type makes the compiler ask for a colour as soon as a condition is added to the enum.
 */
const colors: Record<InspectionCondition, string> = {
  [InspectionCondition.Good]: ChartColor.Primary,
  [InspectionCondition.Fair]: ChartColor.Progress,
  [InspectionCondition.Damaged]: ChartColor.Danger,
};

/** How many records there are of each condition. */
@Component({
  selector: 'inspection-view-condition-statistic',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartDonutComponent, TooltipDirective],
  template: `
    <div>
      <h2 data-test="inspection-condition">
        <ng-container i18n>Inspection condition</ng-container>&nbsp;
        <i class="ri-information-line" role="img" tabindex="0" [attr.aria-label]="hint" [tooltip]="hint"></i>
      </h2>
      <ul>
        @for (row of rows(); track row.condition) {
          <li>
            <i aria-hidden="true" [style.background]="row.color"></i>
            <span data-test="statistic-condition" i18n>{{ row.label }} condition</span>
            <b data-test="statistic-total">{{ row.count }}</b>
          </li>
        }
      </ul>
    </div>
    <chart-donut
      aria-hidden="true"
      class="donut-chart-svg"
      [colors]="chartColors()"
      [config]="{ ringWidth: 15, height: 100 }"
      [data]="chart()"
      >&nbsp;</chart-donut
    >
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-4);
      align-items: center;
    }

    h2 {
      margin-bottom: var(--space-2);
      font-size: var(--text-sm);
    }

    ul {
      display: grid;
      gap: var(--space-1);
      margin: 0;
      padding: 0;
      font-size: var(--text-sm);
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--space-2);
      align-items: center;

      > i {
        width: 8px;
        height: 8px;
        border-radius: 50%;
      }
    }

    b {
      margin-left: auto;
      padding-left: var(--space-5);
      color: var(--ink);
    }

    chart-donut {
      width: 100px;
    }
  `,
})
export class InspectionViewConditionStatisticComponent {
  /**
   * Counts keyed by condition. A key that is left out gets no row, while a key with an undefined
   * count gets a row that shows 0.
   */
  readonly data = input.required<ConditionStatistic>();

  protected readonly hint = $localize`Displays the count of conditions categorized as good, fair, or damaged.`;
  /**
   * Object.entries types its keys as plain strings, hence the cast; each key must exist in the
   * colour and label tables. Rows follow the key order of the data. For example, Good with 4 and
   * Damaged with 1 give two rows, 4 in the primary colour and 1 in the danger colour, and no row
   * for Fair.
   */
  protected readonly rows = computed(() =>
    Object.entries(this.data()).map(([key, count]) => {
      const condition = key as InspectionCondition;
      return { condition, count: count ?? 0, color: colors[condition], label: inspectionConditionEStatus[condition].text };
    }),
  );
  /**
   * Pairs of label and count, so the rows above become the label of Good with 4 and the label of
   * Damaged with 1. The const assertion keeps them as fixed pairs instead of loose arrays of
   * strings and numbers.
   */
  protected readonly chart = computed(() => this.rows().map(({ label, count }) => [label, count] as const));
  /**
   * Matched to the pairs by position: the first colour belongs to the first pair. Sorting or
   * filtering has to happen in rows, or the two lists drift apart.
   */
  protected readonly chartColors = computed(() => this.rows().map(({ color }) => color));
}
