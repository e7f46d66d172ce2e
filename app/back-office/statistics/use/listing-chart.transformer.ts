/*
 * Turns the answer about listing activity into a chart with a single row. The rows are first read
 * by ChartRowsLoader, then added up or reduced to the second one, and the total is taken from the
 * result, so it agrees with the bars shown.
 */
import type { ChartAnswer, ChartData } from '@app/ui/display/chart/chart-data';
import { ChartDataHelper } from '@app/ui/display/chart/chart-data.helper';
import { ChartRowsLoader } from '@app/ui/display/chart/chart-loader';

/** Of two series, listings without and with the paid syndication, all of them or the latter alone. */
export class ListingChartTransformer {
  static transform({ data: answer }: { data: ChartAnswer }, isAdvancedOnly: boolean): ChartData {
    const { data, ...axis } = ChartRowsLoader.transformer(answer);
    // The first item of a row is its name and is dropped; the rest become numbers, as text would
    // be joined by + instead of added.
    const series = data.map(([, ...values]) => values.map(Number));
    const row = ['Listings', ...this.filterChartData(series, isAdvancedOnly)] as const;
    return { ...axis, data: [row], total: ChartDataHelper.getTotal([row]) };
  }

  /**
   * Series are told apart by position alone: index 1 is the paid one. For [1, 2] and [3, 4] the
   * sum goes column by column to [4, 6], and the paid series alone is [3, 4]. The first series
   * sets the number of columns, so the others must be at least as long. Without any series the
   * result is empty.
   */
  static filterChartData(series: readonly (readonly number[])[], isAdvancedOnly: boolean): number[] {
    if (isAdvancedOnly) return [...(series[1] ?? [])];
    return (series[0] ?? []).map((_, index) => series.reduce((sum, values) => sum + values[index]!, 0));
  }
}
