import { type DateTime, toDateTime } from '@app/ui/services/dates/date-time';

/** First and last day, as "MM/DD/YYYY". */
export interface LegacyDateRange {
  gte: string;
  lte: string;
}

export interface SplitDateRange {
  date_from: string;
  date_to: string;
}

const range = (first: DateTime, last = first): LegacyDateRange => ({ gte: first.format(), lte: last.format() });

/** The usual periods, in the days of list filters. */
export class DateService {
  getDefaultDate(): LegacyDateRange {
    return range(toDateTime().startOfMonth(), toDateTime());
  }

  /** The range of a filter, if it is a whole one. */
  getDate({ date }: { date?: Partial<LegacyDateRange> | null } = {}): LegacyDateRange {
    return date?.gte && date.lte ? { gte: date.gte, lte: date.lte } : this.getDefaultDate();
  }

  getToday(): LegacyDateRange {
    return range(toDateTime());
  }

  getYesterday(): LegacyDateRange {
    return range(toDateTime().subtractDays(1));
  }

  getThisWeek(): LegacyDateRange {
    return range(toDateTime().subtractWeeks(1), toDateTime());
  }

  getLastWeek(): LegacyDateRange {
    return range(toDateTime().subtractWeeks(2), toDateTime().subtractWeeks(1));
  }

  getMonth(): LegacyDateRange {
    return range(toDateTime().subtractMonths(1), toDateTime());
  }

  /** The day one month ago: whole months are those of the presets. */
  getLastMonth(): LegacyDateRange {
    return range(toDateTime().subtractMonths(1));
  }

  get3Month(): LegacyDateRange {
    return range(toDateTime().subtractMonths(3), toDateTime());
  }

  /** The three whole months that end with the one three months ago. */
  getLastQuarter(): LegacyDateRange {
    const last = toDateTime().subtractMonths(3);
    return range(last.startOfMonth().subtractMonths(2), last.endOfMonth());
  }

  getYear(): LegacyDateRange {
    return range(toDateTime().subtractYears(1), toDateTime());
  }

  getLastYear(): LegacyDateRange {
    const start = toDateTime().startOfYear();
    return range(start.subtractYears(1), start.subtractDays(1));
  }

  getAllDate(): LegacyDateRange {
    return { gte: '01/01/2016', lte: toDateTime().format() };
  }

  getNewFormatDate({ date_from, date_to }: Partial<SplitDateRange> = {}): LegacyDateRange {
    return date_from && date_to ? { gte: date_from, lte: date_to } : this.getDefaultDate();
  }

  getOldFormatDate(given: Partial<LegacyDateRange> = {}): SplitDateRange {
    const { gte, lte } = this.getDate({ date: given });
    return { date_from: gte, date_to: lte };
  }
}
