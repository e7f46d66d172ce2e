import { type DateTime, toDateTime } from '../../services/dates/date-time';
import { DateRangePreset, DateRangePresetLabels } from './date-range-preset.options';

type Bounds = readonly (DateTime | null)[];

/** First and last day, as forms hold dates. */
export interface DateRange {
  gte: string | null;
  lte: string | null;
}

export interface DateRangeOption {
  key: DateRangePreset;
  symbol: string;
  value: string;
  /** First and last day; without them, the user names both. */
  readonly date: Bounds;
}

/** Rolling ranges end today, current ones cover the whole period. */
const presets: [DateRangePreset, (today: DateTime) => Bounds][] = [
  [DateRangePreset.Today, (today) => [today, today]],
  [DateRangePreset.Yesterday, (today) => [today.subtractDays(1), today.subtractDays(1)]],
  [DateRangePreset.ThisWeek, (today) => [today.subtractDays(6), today]],
  [DateRangePreset.LastWeek, (today) => [today.startOfWeek().subtractWeeks(1), today.startOfWeek().subtractDays(1)]],
  [DateRangePreset.ThisMonth, (today) => [today.startOfMonth(), today.endOfMonth()]],
  [DateRangePreset.OneMonth, (today) => [today.subtractDays(29), today]],
  [DateRangePreset.LastMonth, (today) => monthsBefore(today.startOfMonth(), 1)],
  [DateRangePreset.ThreeMonth, (today) => [today.subtractMonths(3).addDays(1), today]],
  [DateRangePreset.LastQuarter, (today) => monthsBefore(today.startOfMonth().subtractMonths(today.getMonth() % 3), 3)],
  [DateRangePreset.SixMonth, (today) => [today.subtractMonths(6).addDays(1), today]],
  [DateRangePreset.OneYear, (today) => [today.subtractYears(1).addDays(1), today]],
  [DateRangePreset.CurrentYear, (today) => monthsBefore(today.startOfYear().addYears(1), 12)],
  [DateRangePreset.LastYear, (today) => monthsBefore(today.startOfYear(), 12)],
  [DateRangePreset.CustomRange, () => []],
];

const monthsBefore = (end: DateTime, count: number): Bounds => [end.subtractMonths(count), end.subtractDays(1)];

export class DateRangeHelper {
  /** Their days are reckoned whenever they are read: a page may stay open over midnight. */
  static getOptions(this: void): DateRangeOption[] {
    return presets.map(([key, bounds]) => ({
      key,
      ...DateRangePresetLabels[key],
      get date() {
        return bounds(toDateTime(toDateTime().format()));
      },
    }));
  }

  static withAllOption(options: DateRangeOption[]): DateRangeOption[] {
    return [{ key: DateRangePreset.All, ...DateRangePresetLabels.all, date: [null, null] }, ...options];
  }

  /** The last 30 days. */
  static getDefaultDate(): DateRange {
    return DateRangeHelper.getRange(DateRangeHelper.getOptions().find(({ key }) => key === DateRangePreset.OneMonth)!)!;
  }

  /** The range in the filters of a list, else the default one. */
  static getDate({ date }: { date?: DateRange | null } = {}): DateRange {
    return date ?? DateRangeHelper.getDefaultDate();
  }

  static getDateRangeId({ gte, lte }: DateRange, options: DateRangeOption[]): DateRangePreset {
    const found = options.find((each) => {
      const range = DateRangeHelper.getRange(each);
      return range && range.gte === (gte || null) && range.lte === (lte || null);
    });
    return found?.key ?? DateRangePreset.CustomRange;
  }

  /** Nothing where the user names the days. */
  static getRange({ date }: DateRangeOption): DateRange | undefined {
    if (!date.length) return undefined;
    const [gte, lte] = date.map((bound) => bound?.format() ?? null);
    return { gte: gte ?? null, lte: lte ?? null };
  }
}
