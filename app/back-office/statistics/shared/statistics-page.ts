import { signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { inject } from '@angular/core';
import type { ChartColors, ChartData, ChartFormatter } from '@app/ui/display/chart/chart-data';
import type { ChartLoader } from '@app/ui/display/chart/chart-loader';
import type { EmptyChart } from '@app/ui/display/chart/chart-shares.component';
import { type DateRange, DateRangeHelper } from '@app/ui/forms/dates/date-range.helper';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { type NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { UIRouter } from '@uirouter/core';

/** One figure of a page: where it comes from, and how it is drawn. */
export interface Statistic {
  title: string;
  /** What is counted, for whoever asks. */
  info?: string;
  loader: ChartLoader;
  /** One below the other. */
  charts: readonly ('bars' | 'column' | 'donut' | 'legend' | 'shares' | 'treemap')[];
  /** What its shares say without any rows. */
  empty?: EmptyChart;
  colors?: ChartColors;
  formatter?: ChartFormatter;
  /** Where its own filters decide what the values are. */
  formatterFor?: (filter: Readonly<Record<string, unknown>>) => ChartFormatter | undefined;
  /** Of the rows that its own filters leave. */
  namesFor?: (filter: Readonly<Record<string, unknown>>) => readonly string[];
  hasTotal?: true;
  /** Each point counts those of the others again: together they are no figure. */
  countsAgain?: true;
  /** Names of series that can be left out, one by one. */
  series?: readonly string[];
  /** In the middle of a donut, in place of the total. */
  center?: (rows: ChartData['data']) => string;
  /** Below the charts, such as a rate. */
  footer?: (rows: ChartData['data']) => string;
  /** Its own filters, by the host's keys. One without options is a switch, sent as 0 or 1. */
  controls?: Readonly<Record<string, StatisticControl>>;
  /** As wide as the page. */
  isWide?: true;
  test?: string;
}

export interface StatisticControl {
  label: string;
  options?: readonly SelectOption[];
  /** Several of the options at once. */
  isMultiple?: true;
  value?: unknown;
  /** Off, and not sent, unless this holds for the other ones. */
  isOpen?: (filter: Readonly<Record<string, unknown>>) => boolean;
}

/** For the state of a page: its address holds the period, and other choices by these keys. */
export const statisticsState = (state: NgHybridStateDeclaration, ...keys: string[]): NgHybridStateDeclaration => ({
  ...state,
  url: [`${String(state.url)}?{date:urlObject}`, ...keys].join('&'),
  params: { ...state.params, ...Object.fromEntries(['date', ...keys].map((key) => [key, { dynamic: true }])) },
});

/** In one percent of a percent nobody is interested. Of nobody there is no share. */
export const rateOf = (count: number, base: number): string => `${(base ? (count / base) * 100 : 0).toFixed(1)}%`;

/** Figures of a period, which the address keeps. Tables beside them take `filter` too. */
export abstract class StatisticsPage {
  abstract readonly heading: string;
  abstract readonly statistics: readonly Statistic[];
  /** Where it leads back to. */
  readonly place?: { name: string; link: string };

  /** A reload brings back the period that it was opened with. */
  protected readonly keepsAddress: boolean = false;
  protected readonly router = inject(UIRouter);
  readonly date = new FormControl<DateRange>(DateRangeHelper.getDate(this.router.globals.params as { date?: DateRange }), {
    nonNullable: true,
  });
  readonly filter = signal<{ date: DateRange; [key: string]: unknown }>({ date: this.date.value });

  constructor() {
    this.date.valueChanges.pipe(takeUntilDestroyed()).subscribe((chosen) => {
      const date = DateRangeHelper.getDate({ date: chosen });
      this.filter.update((filter) => ({ ...filter, date }));
      if (!this.keepsAddress) void this.router.stateService.go('.', { date }, { location: 'replace' });
    });
  }
}
