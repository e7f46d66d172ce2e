/*
 * Describes the transactions page: online payments, payments and leases over time, a split of
 * finances, and what was paid in each month. Most figures leave the reading of the answer to a
 * loader, but the monthly one builds its own rows, with month names and amounts in dollars. The
 * shared statistics page gets the component itself and shows its list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ChartColor } from '@app/ui/display/chart/chart-color';
import { ChartRowsLoader, ChartTranslateLoader } from '@app/ui/display/chart/chart-loader';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { NumberWithAbbreviationPipe } from '@app/ui/services/text/number-with-abbreviation.pipe';
import { rowsLoader } from '../shared/controls';
import { type Statistic, StatisticsPage } from '../shared/statistics-page';
import { StatisticsPageComponent } from '../shared/statistics-page.component';

const colors = [ChartColor.AdminGreen, ChartColor.AdminGray, ChartColor.AdminTeal];
/**
 * The time zone has to be the one in which the date below is made. In a zone west of UTC, midnight
 * on the first of January would still be December.
 */
const monthNames = new Intl.DateTimeFormat('en-US', { month: 'long', timeZone: 'UTC' });
/**
 * Months count from 1 here and from 0 in Date.UTC, hence the step down: 1 becomes index 0 and
 * gives January, 12 becomes 11 and gives December. The year does not show in the result.
 */
const nameOf = (month: number): string => monthNames.format(new Date(Date.UTC(2000, month - 1)));

const activity = (kind: string, title: string): Statistic => ({
  title,
  loader: new ChartRowsLoader(`/admin/stats/activity/${kind}`),
  charts: ['bars'],
  hasTotal: true,
});

/** The money that moves through the service. */
@Component({
  selector: 'transaction-stats',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [StatisticsPageComponent],
  template: '<statistics-page [page]="this" />',
})
export class TransactionStatisticsComponent extends StatisticsPage {
  private readonly symbol = inject(CurrencyService).getSymbol()[Currency.USA];

  readonly heading = $localize`Transactions`;
  /**
   * A monthly amount can come as text, so it is made a number before it is compared and shown.
   * Months with 0, or with something that is no number, are left out: month 3 with 250.5 gives the
   * row March, 250.5, and month 4 with 0 gives none.
   */
  readonly statistics: Statistic[] = [
    {
      title: $localize`Online payments`,
      loader: new ChartRowsLoader('/admin/graphs/transactions'),
      charts: ['bars'],
      hasTotal: true,
      isWide: true,
    },
    activity('payments', $localize`Payments`),
    activity('leases', $localize`Leases`),
    {
      title: $localize`Finances`,
      loader: new ChartTranslateLoader('/admin/stats/transactions', {
        transactions: $localize`Transactions`,
        recurring: $localize`Recurring`,
        payments: $localize`Payments`,
      }),
      charts: ['donut', 'legend'],
      colors,
    },
    {
      title: $localize`Monthly payments`,
      info: $localize`What was paid online in each month, in US dollars.`,
      loader: rowsLoader<{ month: number; qnt: number | string }[]>('/admin/stats/monthly_payments', (answer) =>
        answer.flatMap(({ month, qnt }) => (Number(qnt) > 0 ? [[nameOf(month), Number(qnt)] as const] : [])),
      ),
      charts: ['column', 'legend'],
      colors,
      // An arrow function, so that this is still the page when the chart calls it later.
      formatter: (value) => this.symbol + NumberWithAbbreviationPipe.transform(value, 2, 10_000),
    },
  ];
}
