/*
 * Draws the two charts of a depreciation schedule: bars for the book value against the accumulated
 * amount over the years, and a donut comparing the first, the yearly and the last expense. Both
 * are computed from the inputs, so a new result or currency redraws them. Titles and legends come
 * from depreciationTracker.charts, which the results component also uses when it exports.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ChartBarsComponent } from '@app/ui/display/chart/chart-bars.component';
import type { ChartRow } from '@app/ui/display/chart/chart-data';
import { ChartDonutComponent } from '@app/ui/display/chart/chart-donut.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { type DepreciationRow, type DepreciationSummary, depreciationLabels, depreciationTracker } from '../api/depreciation';
import { overYears } from './amortization-charts-data';
import { TrackerChartComponent } from './tracker-chart.component';

const { AccumulatedAmount, AnnualDepreciation, BeginningValue, FirstPayment, LastPayment } = depreciationLabels;

/**
 * The ids in the template have to equal the keys of depreciationTracker.charts. The PDF export
 * looks each chart up by that key, and a chart it can't find is left out of the file without an
 * error.
 */
@Component({
  selector: 'depreciation-tracker-charts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartBarsComponent, ChartDonutComponent, TrackerChartComponent],
  template: `
    <div id="depreciationCharts" class="charts">
      <tracker-chart [chart]="charts['depreciationBalanceChart']!">
        <chart-bars
          id="depreciationBalanceChart"
          data-test="balance-chart"
          [colors]="charts['depreciationBalanceChart']!.legend"
          [config]="{ height: 320 }"
          [data]="generateBalanceData()"
          [formatter]="money()"
        />
      </tracker-chart>
      <tracker-chart [chart]="charts['depreciationPaymentChart']!">
        <chart-donut
          id="depreciationPaymentChart"
          data-test="payment-chart"
          [colors]="charts['depreciationPaymentChart']!.legend"
          [config]="{ height: 320, ringWidth: 80, labelFormat: money() }"
          [data]="generatePaymentData()"
          [formatter]="money()"
          >&nbsp;</chart-donut
        >
      </tracker-chart>
    </div>
  `,
  styleUrl: './tracker-charts.css',
})
export class DepreciationTrackerChartsComponent {
  readonly items = input.required<readonly DepreciationRow[]>();
  readonly summary = input.required<DepreciationSummary>();
  readonly currency = input.required<string>();

  private readonly currencyService = inject(CurrencyService);
  protected readonly charts = depreciationTracker.charts;
  /**
   * Gives back a new function when the currency changes; that new reference is what makes the
   * charts format their amounts again.
   */
  protected readonly money = computed(() => (value: number) => this.currencyService.getAmount(value, this.currency()));

  /**
   * The first and last years may carry a different expense from the years between, so they are
   * read from the ends of the schedule. With expenses of 1,000, 3,000 and 2,000 and a yearly
   * amount of 3,000 the parts are 1,000, 3,000 and 2,000. An empty schedule gives 0 for both ends,
   * and a single row serves as both.
   */
  protected readonly generatePaymentData = computed((): ChartRow[] => [
    [FirstPayment, this.items()[0]?.annualExpense ?? 0],
    [AnnualDepreciation, this.summary().annual_depreciation],
    [LastPayment, this.items().at(-1)?.annualExpense ?? 0],
  ]);
  /**
   * Years and amounts are matched by position, so all three lists must come from the same items in
   * the same order. Each series starts with its name: two rows that begin at 100 and 90 give the
   * beginning value series its name, then 100, 90.
   */
  protected readonly generateBalanceData = computed(() =>
    overYears(
      this.items().map(({ paymentYear }) => paymentYear),
      [
        [BeginningValue, ...this.items().map(({ beginningBookValue }) => beginningBookValue)],
        [AccumulatedAmount, ...this.items().map(({ accumulatedAmount }) => accumulatedAmount)],
      ],
    ),
  );
}
