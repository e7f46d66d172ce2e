import type { ChartColors, ChartRow } from './chart-data';

export class ChartDataHelper {
  /** Of all values. A row whose first value is none doesn't count. */
  static getTotal(rows: readonly ChartRow[]): number {
    return rows.filter((row) => typeof row[1] === 'number').reduce((total, row) => total + ChartDataHelper.getSum(row), 0);
  }

  static getSum([, ...values]: ChartRow): number {
    return values.reduce<number>((sum, value) => sum + (Number(value) || 0), 0);
  }

  static getColor(colors: ChartColors, name: string, position: number): string | undefined {
    return isList(colors) ? colors[position] : colors[name];
  }

  /** Colors by the names of the rows. */
  static getColors(rows: readonly ChartRow[], colors: ChartColors): Readonly<Record<string, string>> {
    if (!ChartDataHelper.getTotal(rows)) return {};
    const count = Object.keys(colors).length;
    if (rows.length > count) {
      console.warn(`[getColors]: There are more data keys than available colors. Data keys: "${rows.length}", colors: "${count}"`);
    }
    if (!isList(colors)) return colors;
    return Object.fromEntries(rows.slice(0, count).map(([name], position) => [name, colors[position]!]));
  }
}

// `Array.isArray` doesn't tell read-only lists.
const isList = (colors: ChartColors): colors is readonly string[] => Array.isArray(colors);
