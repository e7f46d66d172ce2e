/** The name of a series or a category, then its values, one for each point of the axis. */
export type ChartRow = readonly [name: string, ...values: (number | string | null)[]];

export enum ChartTimeUnit {
  Days = 'days',
  Months = 'months',
  Years = 'years',
}

export interface ChartData {
  readonly data: readonly ChartRow[];
  readonly total: number;
  /** Of the points, for people. */
  readonly titles?: readonly string[];
  /** The points themselves, behind the name of the axis. */
  readonly axisPoints?: readonly (string | number | null)[];
  readonly diffType?: ChartTimeUnit;
}

/** What the host answers about a series over time. */
export interface ChartAnswer {
  /** The series; the row "x" holds the points of the axis, the row "title" their titles. */
  chart?: readonly ChartRow[];
  type?: ChartTimeUnit;
}

/** In the order of the rows, or by their names. */
export type ChartColors = readonly string[] | Readonly<Record<string, string>>;

export type ChartFormatter = (value: number) => string;
