/*
 * Lists each row with its sum, a bar and its percentage of the total, all derived from the signals
 * of the base class. Sums of 30 and 10 with a total of 40 give bars of 75% and 25%, written as
 * 75.00% and 25.00%. Loading comes first, then the total decides: at 0 the text for an empty chart
 * appears, even if there are rows, which also keeps the division from meeting a zero. The bars are
 * hidden from screen readers, as the figures beside them say the same.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LoadingSkeletonComponent } from '../../forms/controls/loading-skeleton.component';
import { provideChartElement } from './chart-element';
import { ChartLegendElement } from './chart-legend-element';

/**
 * Replaces the plain "No data" when it is given.
 */
export interface EmptyChart {
  /**
   * Stands in bold on a line of its own, above the text.
   */
  title: string;
  text: string;
}

/** Rows with their shares, for whoever wants to read them exactly. */
@Component({
  selector: 'chart-shares',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LoadingSkeletonComponent],
  template: `
    @if (isLoading()) {
      <loading-skeleton height="120px" />
    } @else if (total()) {
      <ul>
        @for (item of legendData(); track $index) {
          @let share = (item.sum / total()) * 100;
          <li>
            <span>{{ item.name }}</span>
            <i aria-hidden="true"><i [style.width.%]="share"></i></i>
            <b>{{ formatter()(item.sum) }}</b>
            <small>{{ share.toFixed(2) }}%</small>
          </li>
        }
      </ul>
    } @else {
      <p>
        @if (empty(); as empty) {
          <b>{{ empty.title }}</b>
          {{ empty.text }}
        } @else {
          <ng-container i18n>No data</ng-container>
        }
      </p>
    }
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      grid-template-columns: minmax(0, 1fr) minmax(0, 2fr) 56px 64px;
      gap: var(--space-3);
      align-items: center;
      padding-block: var(--space-2);

      + li {
        border-top: 1px solid var(--line);
      }
    }

    i {
      height: 8px;
      border-radius: var(--radius-pill);
      background: var(--page);

      > i {
        display: block;
        background: var(--info);
      }
    }

    @media (max-width: 767.98px) {
      li {
        grid-template-columns: minmax(0, 1fr) auto 64px;
        row-gap: var(--space-1);
      }

      li > i {
        order: 1;
        grid-column: 1 / -1;
      }
    }

    b,
    small {
      font-variant-numeric: tabular-nums;
      text-align: end;
    }

    p {
      margin-block: var(--space-7);
      color: var(--muted);
      text-align: center;

      b {
        display: block;
        color: var(--ink);
        font-weight: 620;
        text-align: center;
      }
    }
  `,
  providers: [provideChartElement(() => ChartSharesComponent)],
})
export class ChartSharesComponent extends ChartLegendElement {
  /** What it says without any rows. */
  readonly empty = input<EmptyChart>();
}
