import { PickerDateHelper } from '@app/ui/services/dates/picker-date.helper';
import { DateRangeKey } from '../model/date-range-key';
import type { TranslationService } from '../translations/translation.service';

export interface DateRange {
  key: string;
  symbol?: string;
  value?: string;
  /** First and last day; none where the user names them. */
  readonly date: Date[];
}

/** The ranges that the date filters of legacy lists offer. */
export class DateRangeService {
  static readonly $inject = ['TranslationService'];

  private readonly presets: DateRange[];
  private ranges: DateRange[];

  constructor(translationService: TranslationService) {
    const text = (name: string) => String(translationService.translate(`general.date_range.${name}`));
    this.presets = ranges().map(([key], index) => ({
      key,
      get symbol() {
        return text(`${key}.symbol`);
      },
      get value() {
        return text(`${key}.value`);
      },
      // Reckoned whenever they are read: a page may stay open over midnight.
      get date() {
        return ranges()[index]!.slice(1) as Date[];
      },
    }));
    this.ranges = this.presets;
  }

  get dateRange(): DateRange[] {
    return this.ranges;
  }

  /** Those of the same key give way. */
  set dateRange(ranges: DateRange[]) {
    this.ranges = [...ranges, ...this.ranges.filter(({ key }) => !ranges.some((range) => range.key === key))];
  }

  reset(): void {
    this.ranges = this.presets;
  }

  getDateRangeId({ gte, lte }: { gte: string; lte: string }): string {
    const found = this.ranges.find(({ date: [first, last] }) => first && last && format(first) === gte && format(last) === lte);
    return found?.key ?? DateRangeKey.customRange;
  }
}

function ranges(): [DateRangeKey, ...Date[]][] {
  const now = PickerDateHelper.getMinDate('today') as Date;
  const [year, month] = [now.getFullYear(), now.getMonth()];
  const quarter = month - (month % 3);
  /** The same day of an earlier month, or its last one. */
  const before = (months: number) =>
    new Date(year, month - months, Math.min(now.getDate(), new Date(year, month - months + 1, 0).getDate()));
  return [
    [DateRangeKey.thisMonth, new Date(year, month, 1), now],
    [DateRangeKey.oneMonth, before(1), now],
    [DateRangeKey.lastMonth, new Date(year, month - 1, 1), new Date(year, month, 0)],
    [DateRangeKey.threeMonth, before(3), now],
    [DateRangeKey.lastQuarter, new Date(year, quarter - 3, 1), new Date(year, quarter, 0)],
    [DateRangeKey.oneYear, before(12), now],
    [DateRangeKey.lastYear, new Date(year - 1, 0, 1), new Date(year, 0, 0)],
    [DateRangeKey.customRange],
  ];
}

/** As a date in a legacy list filter is written. */
function format(date: Date): string {
  return [date.getMonth() + 1, date.getDate(), date.getFullYear()].map((part) => String(part).padStart(2, '0')).join('/');
}
