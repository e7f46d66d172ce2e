/*
 * Makes random chart data: named rows of numbers over consecutive months. Titles, axis and rows
 * all follow `points`, and the total is taken from the rows.
 */
import { type ChartRow, ChartTimeUnit } from '../../display/chart/chart-data';
import { ChartDataHelper } from '../../display/chart/chart-data.helper';
import { DateTime } from '../../services/dates/date-time';
import { SampleModel } from './sample-model';
import { SampleRandom } from './sample-random';

/** Series over the last months. */
export class ChartDataSample extends SampleModel {
  diffType = this.randomEnum(ChartTimeUnit);
  titles: string[];
  axisPoints: string[];
  data: ChartRow[];
  total: number;

  constructor(
    public rows = 3,
    public points = 3,
    values?: Partial<ChartDataSample>,
  ) {
    super();
    // Three points go back 2, 1 and 0 months, so the oldest comes first and the current month
    // last.
    const months = Array.from({ length: points }, (_, index) => DateTime.from().subtractMonths(points - index - 1));
    this.titles = months.map((month) => month.format('MMM yyyy'));
    this.axisPoints = ['x', ...months.map((month) => month.format('yyyy-MM-01'))];
    this.data = SampleRandom.differentWords(rows).map((name) => this.makeRow(name));
    // Taken before `values` are applied, so a caller who passes other `data` has to pass its
    // `total` too.
    this.total = ChartDataHelper.getTotal(this.data);
    this.updateSelf(values);
  }

  private makeRow(name: string): ChartRow {
    // The name comes first, as `x` does on the axis, so the numbers line up with the months.
    return [name, ...this.randomArrayOf(() => SampleRandom.number(0, 400), { number: this.points })];
  }
}
