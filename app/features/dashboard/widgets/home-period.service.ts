/*
 * Keeps one chosen period for the whole app and turns it into a pair of dates on request. Callers
 * pick from `dateOptions` and pass the pick to `setActiveOption`; `range` then applies its `from`
 * to the current day. Since `range` reads a signal, a computed or effect that calls it runs again
 * when the choice changes.
 */
import { Injectable, signal } from '@angular/core';
import { DateRangePreset, DateRangePresetLabels } from '@app/ui/forms/dates/date-range-preset.options';
import type { DateRange } from '@app/ui/forms/dates/date-range.helper';
import { type DateTime, toDateTime } from '@app/ui/services/dates/date-time';

interface DateOption {
  key: DateRangePreset;
  value: string;
  from: (today: DateTime) => DateTime;
}

const option = (key: DateRangePreset, from: DateOption['from']): DateOption => ({ key, value: DateRangePresetLabels[key].value, from });

/** The period of all cards that have one. Its days are worked out for each request: the page may stay open over midnight. */
@Injectable({ providedIn: 'root' })
export class HomeStatisticAccountingService {
  /**
   * Both ends count, hence 6 days back for 7 days, and one day added after months or years: 15 May
   * gives 16 February for three months.
   */
  readonly dateOptions = [
    option(DateRangePreset.ThisWeek, (today) => today.subtractDays(6)),
    option(DateRangePreset.OneMonth, (today) => today.subtractDays(29)),
    option(DateRangePreset.ThreeMonth, (today) => today.subtractMonths(3).addDays(1)),
    option(DateRangePreset.SixMonth, (today) => today.subtractMonths(6).addDays(1)),
    option(DateRangePreset.OneYear, (today) => today.subtractYears(1).addDays(1)),
  ];
  /**
   * Index 1 is the one-month option, so reordering the list changes the default.
   */
  private readonly chosen = signal(this.dateOptions[1]!);
  readonly activeOption = this.chosen.asReadonly();

  setActiveOption(chosen: DateOption): void {
    this.chosen.set(chosen);
  }

  range(): DateRange {
    // Both ends derive from this single reading, so a call around midnight can't mix two days.
    const today = toDateTime(toDateTime().format());
    return { gte: this.activeOption().from(today).format(), lte: today.format() };
  }
}
