import { DateTime as Moment, type DurationLikeObject, type Zone } from 'luxon';
import { NumberWithSuffixPipe } from '../text/number-with-suffix.pipe';
import { pluralForm } from '../text/plural-form';
import { zoneOfAccount } from './account-zone';
import { NamedFormats } from './date-formats.options';

export type DateInput = string | Date | DateTime;

const LOCAL = 'local';

/** Knows no clock changes: what a text says can be kept in it as it stands. */
const AS_WRITTEN = 'utc';

const READABLE = [NamedFormats.DBDateString, 'M/d/yyyy', 'M/d/yyyy H:mm'];
const WITH_ZONE = /T.+(Z|[+-]\d\d(:?\d\d)?)$/i;
/** Rows of the server hold moments in UTC, without saying so. */
const FROM_SERVER = /^(\d{4}-\d\d-\d\d) (\d\d:\d\d:\d\d)$/;

/**
 * A point in time. Never changes: every operation gives another one. Carries its zone: that of the account, until `utcToZonedTime` sets
 * another, and for a `Date`, as calendars have them, that of the browser.
 *
 * A text without a zone keeps what it says, be it a day or a time on the clock, until a point in time is asked for: that of the browser's
 * zone. So a plain date is the same day wherever it is read, and no form loses an hour that the browser's own clock skips.
 */
export class DateTime {
  private constructor(
    private readonly moment: Moment,
    private readonly kind: 'moment' | 'clock' | 'day' = 'moment',
  ) {}

  static from(value?: DateInput, pattern?: string): DateTime {
    if (value === undefined) return new DateTime(Moment.local({ zone: zoneOfAccount() }));
    if (value instanceof DateTime) return value;
    if (value instanceof Date) return new DateTime(Moment.fromJSDate(value));
    const text = pattern ? value.trim() : value.trim().replace(FROM_SERVER, '$1T$2Z');
    if (WITH_ZONE.test(text)) return new DateTime(Moment.fromISO(text, { zone: zoneOfAccount() }));
    for (const format of pattern ? [pattern] : READABLE) {
      const moment = Moment.fromFormat(text, named(format), { zone: AS_WRITTEN, locale: 'en-US' });
      if (moment.isValid) return new DateTime(moment, /h/i.test(named(format)) ? 'clock' : 'day');
    }
    return new DateTime(pattern ? Moment.invalid('unreadable') : Moment.fromISO(text, { zone: AS_WRITTEN }), 'clock');
  }

  get isValid(): boolean {
    return this.moment.isValid;
  }

  /** Empty for what is no date. */
  format(pattern: string = NamedFormats.DateString): string {
    if (!this.isValid) return '';
    // The library has no pattern for the 1st, 2nd and 3rd.
    const withSuffix = named(pattern).replace(/\bdo\b/, () => `'${NumberWithSuffixPipe.transform(this.getDate())}'`);
    return this.moment.setLocale('en-US').toFormat(withSuffix);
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

  getSeconds(): number {
    return this.moment.second;
  }

  getDaysInMonth(): number {
    return this.moment.daysInMonth ?? 0;
  }

  /** Whether the reference, else this one, lies before the date. */
  isBefore(date: DateInput, reference: DateInput = this): boolean {
    const [one, other] = toDateTime(reference).beside(date);
    return one < other;
  }

  /** Whether the reference, else this one, lies after the date. */
  isAfter(date: DateInput, reference: DateInput = this): boolean {
    const [one, other] = toDateTime(reference).beside(date);
    return one > other;
  }

  isSameDay(date: DateInput): boolean {
    const [one, other] = this.beside(date);
    return one.toISODate() === other.toISODate();
  }

  isToday(): boolean {
    return this.isSameDay(toDateTime());
  }

  isThisYear(): boolean {
    const [one, now] = this.beside(toDateTime());
    return one.year === now.year;
  }

  /** The same moment as the clocks of that zone show it. A plain date is the same everywhere. */
  utcToZonedTime(zone: string): DateTime {
    return this.kind === 'day' ? this : new DateTime(this.toMoment().setZone(zone));
  }

  /** The same for a moment alone: a time on the clock stays as it is written. */
  momentIn(zone: string): DateTime {
    return this.kind === 'moment' ? this.utcToZonedTime(zone) : this;
  }

  /** The moment at which the clocks of that zone show what this one shows. */
  zonedTimeToUTC(zone: string): DateTime {
    return new DateTime(this.moment.setZone(zone, { keepLocalTime: true }).setZone(LOCAL));
  }

  /** For calendars of the browser, a plain date is its midnight there. */
  toDate(): Date {
    return this.toMoment().toJSDate();
  }

  toISOString(): string {
    return this.toMoment().toUTC().toISO() ?? '';
  }

  /** What sends and stores records writes dates with this. */
  toJSON(): string {
    return this.kind === 'day' ? this.format(NamedFormats.DBDateString) : this.toISOString();
  }

  private toMoment(zone: string | Zone = LOCAL): Moment {
    return this.kind === 'moment' ? this.moment : this.moment.setZone(zone, { keepLocalTime: true });
  }

  private with(moment: Moment): DateTime {
    return new DateTime(moment, this.kind);
  }

  private add(duration: DurationLikeObject): DateTime {
    // Hours pass by the clock that runs, days by the calendar.
    return duration.hours || duration.minutes ? new DateTime(this.toMoment().plus(duration)) : this.with(this.moment.plus(duration));
  }

  private at(time: Parameters<Moment['set']>[0]): DateTime {
    return new DateTime(this.moment.set(time), this.kind === 'day' ? 'clock' : this.kind);
  }

  private diff(unit: 'years' | 'months' | 'days' | 'hours' | 'minutes' | 'seconds', other: DateInput): number {
    const [one, reference] = this.beside(other);
    // No "-0".
    return Math.trunc(one.diff(reference, unit).as(unit)) + 0;
  }

  private calendarDaysFromToday(): number {
    const [one, now] = this.beside(toDateTime());
    return Math.round(one.startOf('day').diff(now.startOf('day'), 'days').days);
  }

  /** Both in one zone. Beside a moment, what has no zone is read by the clock of that one. */
  private beside(value: DateInput): [Moment, Moment] {
    const other = toDateTime(value);
    if (this.kind !== 'moment' && other.kind !== 'moment') return [this.moment, other.moment];
    const { zone } = this.kind === 'moment' ? this.moment : other.moment;
    return [this.toMoment(zone), other.toMoment(zone).setZone(zone)];
  }
}

/** Reads ISO texts, the texts that forms hold, and date objects; without a value, now. */
export function toDateTime(value?: DateInput, pattern?: string): DateTime {
  return DateTime.from(value, pattern);
}

const named = (pattern: string) => (NamedFormats as Record<string, string | undefined>)[pattern] ?? pattern;
