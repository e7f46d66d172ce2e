import { DateTime as Moment, type DurationLikeObject } from 'luxon';
import { pluralForm } from '../text/plural-form';
import { NamedFormats } from './date-formats.options';

export type DateInput = string | Date | DateTime;

const LOCAL = 'local';
/** A date without a time is kept as midnight of this zone. */
const PLAIN = 'utc';

const DATE_ONLY = [NamedFormats.DBDateString, 'M/d/yyyy'];

/**
 * A point in time, or a plain calendar date, which is the same day wherever it is read. Never changes: every operation gives another one.
 * Carries its zone: that of the browser, until `utcToZonedTime` sets another.
 */
export class DateTime {
  private constructor(
    private readonly moment: Moment,
    readonly isDateOnly = false,
  ) {}

  static from(value?: DateInput, pattern?: string): DateTime {
    if (value === undefined) return new DateTime(Moment.local());
    if (value instanceof DateTime) return value;
    if (value instanceof Date) return new DateTime(Moment.fromJSDate(value));
    const text = value.trim();
    if (pattern) return new DateTime(parse(text, pattern), !/[Hhm]/.test(pattern));
    const date = DATE_ONLY.map((format) => parse(text, format)).find(({ isValid }) => isValid);
    if (date) return new DateTime(date, true);
    const instant = Moment.fromISO(text, { zone: LOCAL });
    return new DateTime(instant.isValid ? instant : parse(text, 'M/d/yyyy H:mm'));
  }

  get isValid(): boolean {
    return this.moment.isValid;
  }

  /** Empty for what is no date. */
  format(pattern: string = NamedFormats.DateString): string {
    return this.isValid ? this.moment.setLocale('en-US').toFormat(named(pattern)) : '';
  }

  formatInTimeZone(zone: string, pattern?: string): string {
    return this.utcToZonedTime(zone).format(pattern);
  }

  /** "Yesterday", "Today" or "Tomorrow", else the date in the pattern. */
  formatRelative(pattern: string): string {
    const words: Record<number, string> = { [-1]: $localize`Yesterday`, 0: $localize`Today`, 1: $localize`Tomorrow` };
    return words[this.calendarDaysFromToday()] ?? this.format(pattern);
  }

  /** The largest unit that fits between the two, such as "3 months". */
  timeDifference(reference: DateInput): string {
    const units = [
      [Math.abs(this.diffInYears(reference)), $localize`year`, $localize`years`],
      [Math.abs(this.diffInMonths(reference)), $localize`month`, $localize`months`],
      [Math.abs(this.diffInDays(reference)), $localize`day`, $localize`days`],
      [Math.abs(this.diffInHours(reference)), $localize`hour`, $localize`hours`],
      [Math.abs(this.diffInMinutes(reference)), $localize`minute`, $localize`minutes`],
    ] as const;
    const [count, single, plural] = units.find(([number]) => number > 0) ?? units.at(-1)!;
    return `${count} ${pluralForm(count, { single, plural })}`;
  }

  diffInYears(other: DateInput): number {
    return this.diff('years', other);
  }

  diffInMonths(other: DateInput): number {
    return this.diff('months', other);
  }

  diffInDays(other: DateInput): number {
    return this.diff('days', other);
  }

  diffInHours(other: DateInput): number {
    return this.diff('hours', other);
  }

  diffInMinutes(other: DateInput): number {
    return this.diff('minutes', other);
  }

  diffInSeconds(other: DateInput): number {
    return this.diff('seconds', other);
  }

  addMinutes(minutes: number): DateTime {
    return this.add({ minutes });
  }

  addHours(hours: number): DateTime {
    return this.add({ hours });
  }

  addDays(days: number): DateTime {
    return this.add({ days });
  }

  addMonths(months: number): DateTime {
    return this.add({ months });
  }

  addYears(years: number): DateTime {
    return this.add({ years });
  }

  subtractMinutes(minutes: number): DateTime {
    return this.add({ minutes: -minutes });
  }

  subtractDays(days: number): DateTime {
    return this.add({ days: -days });
  }

  subtractWeeks(weeks: number): DateTime {
    return this.add({ weeks: -weeks });
  }

  subtractMonths(months: number): DateTime {
    return this.add({ months: -months });
  }

  subtractYears(years: number): DateTime {
    return this.add({ years: -years });
  }

  /** Weeks begin on Sunday. */
  startOfWeek(): DateTime {
    return this.with(this.moment.minus({ days: this.moment.weekday % 7 }).startOf('day'));
  }

  startOfMonth(): DateTime {
    return this.with(this.moment.startOf('month'));
  }

  startOfYear(): DateTime {
    return this.with(this.moment.startOf('year'));
  }

  endOfDay(): DateTime {
    return this.with(this.moment.endOf('day'));
  }

  endOfMonth(): DateTime {
    return this.with(this.moment.endOf('month'));
  }

  setDate(day: number): DateTime {
    return this.with(this.moment.set({ day }));
  }

  setHours(hour: number): DateTime {
    return this.at({ hour });
  }

  setMinutes(minute: number): DateTime {
    return this.at({ minute });
  }

  setSeconds(second: number): DateTime {
    return this.at({ second });
  }

  /** Takes the time of day from another value, such as "14:30". */
  setTime(time: string): DateTime {
    const [hour = 0, minute = 0, second = 0] = time.split(':').map(Number);
    return this.at({ hour, minute, second, millisecond: 0 });
  }

  getYear(): number {
    return this.moment.year;
  }

  /** From 0 for January. */
  getMonth(): number {
    return this.moment.month - 1;
  }

  getDate(): number {
    return this.moment.day;
  }

  getHours(): number {
    return this.moment.hour;
  }

  getMinutes(): number {
    return this.moment.minute;
  }

  getDaysInMonth(): number {
    return this.moment.daysInMonth ?? 0;
  }

  /** Whether the reference, else this one, lies before the date. */
  isBefore(date: DateInput, reference: DateInput = this): boolean {
    const [one, other] = toDateTime(reference).beside(date);
    return one < other;
  }

  isAfter(date: DateInput): boolean {
    const [one, other] = this.beside(date);
    return one > other;
  }

  isSameDay(date: DateInput): boolean {
    const [one, other] = this.beside(date);
    return one.toISODate() === other.toISODate();
  }

  isToday(): boolean {
    return this.calendarDaysFromToday() === 0;
  }

  isThisYear(): boolean {
    return this.getYear() === Moment.local().year;
  }

  /** The same moment as the clocks of that zone show it. A plain date is the same everywhere. */
  utcToZonedTime(zone: string): DateTime {
    return this.isDateOnly ? this : new DateTime(this.moment.setZone(zone));
  }

  /** The moment at which the clocks of that zone show what this one shows. */
  zonedTimeToUTC(zone: string): DateTime {
    return new DateTime(this.moment.setZone(zone, { keepLocalTime: true }));
  }

  /** For calendars of the browser, a plain date is its midnight there. */
  toDate(): Date {
    return (this.isDateOnly ? this.moment.setZone(LOCAL, { keepLocalTime: true }) : this.moment).toJSDate();
  }

  toISOString(): string {
    return this.moment.toUTC().toISO() ?? '';
  }

  /** What sends and stores records writes dates with this. */
  toJSON(): string {
    return this.isDateOnly ? this.format(NamedFormats.DBDateString) : this.toISOString();
  }

  private with(moment: Moment): DateTime {
    return new DateTime(moment, this.isDateOnly);
  }

  private add(duration: DurationLikeObject): DateTime {
    const isTimed = !!duration.hours || !!duration.minutes;
    return isTimed ? this.timed((moment) => moment.plus(duration)) : this.with(this.moment.plus(duration));
  }

  private at(time: Parameters<Moment['set']>[0]): DateTime {
    return this.timed((moment) => moment.set(time));
  }

  /** With a time of day, a plain date becomes a moment of the browser's zone. */
  private timed(change: (moment: Moment) => Moment): DateTime {
    return new DateTime(change(this.isDateOnly ? this.moment.setZone(LOCAL, { keepLocalTime: true }) : this.moment));
  }

  private diff(unit: 'years' | 'months' | 'days' | 'hours' | 'minutes' | 'seconds', other: DateInput): number {
    const [one, reference] = this.beside(other);
    // No "-0".
    return Math.trunc(one.diff(reference, unit).as(unit)) + 0;
  }

  private calendarDaysFromToday(): number {
    const today = this.isDateOnly ? Moment.local().setZone(PLAIN, { keepLocalTime: true }) : Moment.local().setZone(this.moment.zone);
    return Math.round(this.moment.startOf('day').diff(today.startOf('day'), 'days').days);
  }

  /** Both in one zone. Beside a moment, a plain date begins where that one's clock stands at midnight. */
  private beside(value: DateInput): [Moment, Moment] {
    const other = toDateTime(value);
    if (this.isDateOnly === other.isDateOnly) return [this.moment, other.moment.setZone(this.moment.zone)];
    return this.isDateOnly
      ? [this.moment.setZone(other.moment.zone, { keepLocalTime: true }), other.moment]
      : [this.moment, other.moment.setZone(this.moment.zone, { keepLocalTime: true })];
  }
}

/** Reads ISO texts, the texts that forms hold, and date objects; without a value, now. */
export function toDateTime(value?: DateInput, pattern?: string): DateTime {
  return DateTime.from(value, pattern);
}

const named = (pattern: string) => (NamedFormats as Record<string, string | undefined>)[pattern] ?? pattern;

function parse(text: string, pattern: string): Moment {
  const zone = /[Hhm]/.test(named(pattern)) ? LOCAL : PLAIN;
  return Moment.fromFormat(text, named(pattern), { zone, locale: 'en-US' });
}
