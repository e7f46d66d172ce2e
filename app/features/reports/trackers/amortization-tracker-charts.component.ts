/*
 * Draws the charts of the amortization tracker, two with bars and one as a ring. The rows go
 * through `generateAmortizationChartsData` when `items` changes, and each chart takes its part of
 * the result. One formatter, made for the given currency, writes the amounts in all of them.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ChartBarsComponent } from '@app/ui/display/chart/chart-bars.component';
import { ChartDonutComponent } from '@app/ui/display/chart/chart-donut.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { type AmortizationRow, amortizationTracker } from '../api/amortization';
import { generateAmortizationChartsData } from './amortization-charts-data';
import { TrackerChartComponent } from './tracker-chart.component';

/**
 * The id of each chart is also its key in `charts`, so a new name has to be given in both places.
 */
@Component({
  selector: 'amortization-tracker-charts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChartBarsComponent, ChartDonutComponent, TrackerChartComponent],
  template: `
    <div id="amortizationCharts" class="charts">
      <tracker-chart [chart]="charts['amortizationPaymentChart']!">
        <chart-bars
          id="amortizationPaymentChart"
          [colors]="charts['amortizationPaymentChart']!.legend"
          [config]="bars"
          [data]="data().payment"
          [formatter]="money()"
        />
      </tracker-chart>
      <tracker-chart [chart]="charts['amortizationBalanceChart']!">
        <chart-bars
          id="amortizationBalanceChart"
          [colors]="charts['amortizationBalanceChart']!.legend"
          [config]="bars"
          [data]="data().balance"
          [formatter]="money()"
        />
      </tracker-chart>
      <tracker-chart [chart]="charts['amortizationTotalChart']!">
        <chart-donut
          id="amortizationTotalChart"
          [colors]="charts['amortizationTotalChart']!.legend"
          [config]="ring()"
          [data]="data().total"
          [formatter]="money()"
        />
      </tracker-chart>
    </div>
  `,
  styleUrl: './tracker-charts.css',
})
export class AmortizationTrackerChartsComponent {
  readonly items = input.required<readonly AmortizationRow[]>();
  /**
   * Handed in and not summed from `items`; it appears only in the title of the ring.
   */
  readonly total = input(0);
  readonly currency = input.required<string>();

  private readonly currencyService = inject(CurrencyService);
  protected readonly charts = amortizationTracker.charts;
  protected readonly bars = { height: 280 };
  protected readonly data = computed(() => generateAmortizationChartsData(this.items()));
  /**
   * Gives a function, so `money()(12)` is the text for 12. It stays the same function until the
   * currency changes, and the new one then reaches the charts as a changed input.
   */
  protected readonly money = computed(() => (value: number) => this.currencyService.getAmount(value, this.currency()));
  /**
   * Made anew when the total or the currency changes. `:amount:` names the placeholder for
   * translators and isn't shown.
   */
  protected readonly ring = computed(() => ({
    height: 280,
    ringWidth: 70,
    labelFormat: this.money(),
    title: $localize`Total: ${this.money()(this.total())}:amount:`,
  }));
}
