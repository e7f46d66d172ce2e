import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { type ChartAnswer, type ChartRow, ChartTimeUnit } from '@app/ui/display/chart/chart-data';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { readRange } from '../../core/query';
import type { Row, Table } from '../../core/store';
import { type DayRange, MILLISECONDS_PER_DAY, dayOf, isWithin, startOfDay } from '../../core/time';
import { userTable } from '../../core/user';
import { chosenOrganization } from '../staff-users/access';

/** What staff count: rows of a table, whoever's they are. */
export interface Countable<R extends Row> {
  readonly table: Table<R>;
  /** The day or the moment on which a row counts. One without any counts nowhere. */
  readonly when: (row: R, call: Call) => string | null | undefined;
  /** Whose it is: the organization follows from there. */
  readonly accountId: (row: R, call: Call) => number | null | undefined;
  /** For "USA only". */
  readonly country?: (row: R, call: Call) => string | null | undefined;
  /** The controls of its own widget, and what else has to hold. */
  readonly where?: (row: R, call: Call) => boolean;
  /** What `where` reads of the query: known too where there is no row to ask about. */
  readonly asks?: readonly string[];
}

export interface Found<R> {
  readonly row: R;
  readonly when: string;
}

/** Those in the asked time, of the chosen organization or else that of the page. */
export function findCounted<R extends Row>(call: Call, { table, when, accountId, asks, country, where }: Countable<R>): Found<R>[] {
  for (const key of asks ?? []) void call.query[key];
  const { date, usa_only } = call.query;
  const organization = chosenOrganization(call);
  const isAsked = isWithin(call.zone, readRange('date', date));
  const found: Found<R>[] = [];
  for (const row of call.store.all(table)) {
    const at = when(row, call);
    if (!at || !isAsked(at)) continue;
    const account = call.store.find(userTable, accountId(row, call));
    if (account?.organization !== organization) continue;
    if (usa_only === '1' && (country?.(row, call) ?? account.country) !== 'US') continue;
    if (!where || where(row, call)) found.push({ row, when: at });
  }
  return found;
}

/** How many there are of each kind, also of those without any. */
export function countBy<R extends Row, Key extends string>(
  call: Call,
  counted: Countable<R>,
  keys: readonly Key[],
  keyOf: (row: R, call: Call) => Key | undefined,
): Record<Key, number> {
  const counts = Object.fromEntries(keys.map((key) => [key, 0])) as Record<Key, number>;
  for (const { row } of findCounted(call, counted)) {
    const key = keyOf(row, call);
    if (key !== undefined && key in counts) counts[key]++;
  }
  return counts;
}

/** A name, and what of a row it adds up: nothing but the row itself, unless it says otherwise. */
export interface Series<R> {
  readonly label: string;
  readonly of?: (row: R, call: Call) => boolean;
  readonly value?: (row: R, call: Call) => number;
}

/** How much of "yyyy-MM-dd" names a point, and how the point is written. */
const UNITS: Record<ChartTimeUnit, { length: number; title: Intl.DateTimeFormatOptions }> = {
  [ChartTimeUnit.Days]: { length: 10, title: { month: 'short', day: '2-digit' } },
  [ChartTimeUnit.Months]: { length: 7, title: { month: 'short', year: 'numeric' } },
  [ChartTimeUnit.Years]: { length: 4, title: { year: 'numeric' } },
};

export const countOverTime = <R extends Row>(call: Call, counted: Countable<R>, series: readonly Series<R>[]): ChartAnswer =>
  chartOverTime(call, findCounted(call, counted), series, readRange('date', call.query['date']));

/** By day in a short time, by month or year in a long one: the days of whoever asks. Each row is looked at once. */
export function chartOverTime<R>(call: Call, found: readonly Found<R>[], series: readonly Series<R>[], asked: DayRange): ChartAnswer {
  const { from, to = call.today } = asked;
  const earliest = from ?? found.map(({ when }) => when).sort()[0];
  const first = earliest ? dayOf(call.zone, earliest) : to;
  const type = unitFor(first, to);
  const { length, title } = UNITS[type];
  const days = daysBetween(first, to);
  const points = [...new Set(days.map((day) => day.slice(0, length)))];
  const pointOf = placing(call, days, points, length);
  const values = series.map(() => points.map(() => 0));
  for (const { row, when } of found) {
    const point = pointOf(when);
    series.forEach(({ of, value }, index) => {
      if (point >= 0 && (!of || of(row, call))) values[index]![point]! += value?.(row, call) ?? 1;
    });
  }
  const format = new Intl.DateTimeFormat('en-US', { ...title, timeZone: 'UTC' });
  const titles = points.map((point) => format.format(new Date(point)));
  const rows = series.map(({ label }, index): ChartRow => [label, ...values[index]!]);
  return { chart: [['x', ...points], ['title', ...titles], ...rows], type };
}

const unitFor = (from: string, to: string): ChartTimeUnit => {
  const days = (Date.parse(to) - Date.parse(from)) / MILLISECONDS_PER_DAY;
  return days < 62 ? ChartTimeUnit.Days : days < 1100 ? ChartTimeUnit.Months : ChartTimeUnit.Years;
};

/** More than anybody wants to see. A slip in a year would keep the whole host busy for minutes. */
const MOST_DAYS = 20 * 366;

export function daysBetween(from: string, to: string): string[] {
  const length = (Date.parse(to) - Date.parse(from)) / MILLISECONDS_PER_DAY + 1;
  if (length > MOST_DAYS) throw invalid({ date: 'Choose a period of at most 20 years.' });
  return Array.from({ length: Math.max(0, length) }, (_, index) => addDays(from, index));
}

/** Where the points begin is worked out once, and not for each row. */
function placing({ zone }: Call, days: readonly string[], points: readonly string[], length: number): (when: string) => number {
  const places = new Map(points.map((point, index) => [point, index]));
  const firstDays = points.map((point) => days.find((day) => day.startsWith(point))!);
  const starts = firstDays.map((day) => startOfDay(zone, day));
  return (when) => {
    if (when.length === 10) return places.get(when.slice(0, length)) ?? -1;
    let [low, high] = [0, starts.length];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (starts[middle]! <= when) low = middle + 1;
      else high = middle;
    }
    return low - 1;
  };
}
