import { type DateTime, toDateTime } from '../../services/dates/date-time';
import { DatePickerRange, dateRangeLabels } from './date-range-preset.options';

/** First and last day, as forms hold dates. */
export interface DateRange {
  gte: string | null;
  lte: string | null;
}

export interface DateRangeOption {
  key: DatePickerRange;
  symbol: string;
  value: string;
  /** First and last day; without them, the user names both. */
  date: (DateTime | null)[];
}

export class DateRangeHelper {
  /** Reckoned at each call: a page may stay open over midnight. Rolling ranges end today, current ones cover the whole period. */
  static getOptions(this: void): DateRangeOption[] {
    const today = toDateTime(toDateTime().format());
    const month = today.startOfMonth();
    const week = today.startOfWeek();
    const year = today.startOfYear();
    const quarter = month.subtractMonths(month.getMonth() % 3);
    const before = (date: DateTime) => date.subtractDays(1);
    return [
      option(DatePickerRange.Today, today, today),
      option(DatePickerRange.Yesterday, before(today), before(today)),
      option(DatePickerRange.ThisWeek, today.subtractDays(6), today),
      option(DatePickerRange.LastWeek, week.subtractWeeks(1), before(week)),
      option(DatePickerRange.ThisMonth, month, month.endOfMonth()),
      option(DatePickerRange.OneMonth, today.subtractDays(29), today),
      option(DatePickerRange.LastMonth, month.subtractMonths(1), before(month)),
      option(DatePickerRange.ThreeMonth, today.subtractMonths(3).addDays(1), today),
      option(DatePickerRange.LastQuarter, quarter.subtractMonths(3), before(quarter)),
      option(DatePickerRange.SixMonth, today.subtractMonths(6).addDays(1), today),
      option(DatePickerRange.OneYear, today.subtractYears(1).addDays(1), today),
      option(DatePickerRange.CurrentYear, year, before(year.addYears(1))),
      option(DatePickerRange.LastYear, year.subtractYears(1), before(year)),
      option(DatePickerRange.CustomRange),
    ];
  }

  static withAllOption(options: DateRangeOption[]): DateRangeOption[] {
    return [option(DatePickerRange.All, null, null), ...options];
  }

  /** The last 30 days. */
  static getDefaultDate(): DateRange {
    return DateRangeHelper.getRange(DateRangeHelper.getOptions().find(({ key }) => key === DatePickerRange.OneMonth)!)!;
  }

  /** The range in the filters of a list, else the default one. */
  static getDate({ date }: { date?: DateRange | null } = {}): DateRange {
    return date ?? DateRangeHelper.getDefaultDate();
  }

  static getDateRangeId({ gte, lte }: DateRange, options: DateRangeOption[]): DatePickerRange {
    const found = options.find((each) => {
      const range = DateRangeHelper.getRange(each);
      return range && range.gte === (gte || null) && range.lte === (lte || null);
    });
    return found?.key ?? DatePickerRange.CustomRange;
  }

  /** Nothing where the user names the days. */
  static getRange({ date }: DateRangeOption): DateRange | undefined {
    if (!date.length) return undefined;
    const [gte, lte] = date.map((bound) => bound?.format() ?? null);
    return { gte: gte ?? null, lte: lte ?? null };
  }
}

function option(key: DatePickerRange, ...date: (DateTime | null)[]): DateRangeOption {
  const [symbol, value] = dateRangeLabels[key];
  return { key, symbol, value, date };
}
