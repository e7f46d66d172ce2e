import type { HttpContext } from '@angular/common/http';
import { type ChartAnswer, type ChartData, type ChartRow, ChartTimeUnit } from './chart-data';
import { ChartDataHelper } from './chart-data.helper';

/** Where a chart widget gets its data, and how it reads the answer. */
export class ChartLoader<Answer = never> {
  constructor(
    readonly url: string,
    readonly transformer: (answer: Answer) => ChartData,
    readonly context?: HttpContext,
  ) {}
}

const AXIS = 'x';
const TITLES = 'title';

/** Series over time. */
export class ChartRowsLoader extends ChartLoader<{ data: ChartAnswer }> {
  static transformer({ chart = [], type }: ChartAnswer): ChartData {
    const find = (name: string): ChartRow | undefined => chart.find((row) => row[0] === name);
    const data = chart.filter(([name]) => name !== AXIS && name !== TITLES);
    return {
      titles: find(TITLES)?.slice(1).map(String) ?? [],
      axisPoints: find(AXIS) ?? [],
      data,
      total: ChartDataHelper.getTotal(data),
      diffType: type ?? ChartTimeUnit.Days,
    };
  }

  constructor(url: string, context?: HttpContext) {
    super(url, ({ data }) => ChartRowsLoader.transformer(data), context);
  }
}

/** A number for each key, or one for each point of the axis. */
type KeyedValues = Readonly<Record<string, number | readonly number[]>>;

interface DescribedValues extends Omit<ChartData, 'data' | 'total'> {
  readonly data: KeyedValues | ChartAnswer;
}

/** Figures by key, each with the label under which it is shown. */
export class ChartTranslateLoader extends ChartLoader<KeyedValues | DescribedValues> {
  /** A row for each key of the map; a key that the answer lacks counts as 0. */
  static transformer(translateMap: Readonly<Record<string, string>>): (answer: KeyedValues | DescribedValues) => ChartData {
    return (answer) => {
      const { data: values, ...axis } = isDescribed(answer) ? answer : { data: answer };
      const { data: rows, ...series } = isAnswer(values) ? ChartRowsLoader.transformer(values) : { data: toRows(values) };
      const data = Object.entries(translateMap).map(([key, label]): ChartRow => {
        const row = rows.find(([name]) => name === key);
        return [label, ...(row?.slice(1) ?? [0])];
      });
      return { ...axis, ...series, data, total: ChartDataHelper.getTotal(data) };
    };
  }

  constructor(
    url: string,
    readonly translateMap: Readonly<Record<string, string>>,
    context?: HttpContext,
  ) {
    super(url, ChartTranslateLoader.transformer(translateMap), context);
  }
}

const isDescribed = (answer: KeyedValues | DescribedValues): answer is DescribedValues => typeof answer.data === 'object';
const isAnswer = (values: KeyedValues | ChartAnswer): values is ChartAnswer => 'chart' in values;
const toRows = (values: KeyedValues): ChartRow[] => Object.entries(values).map(([key, value]) => [key, ...[value].flat()]);
