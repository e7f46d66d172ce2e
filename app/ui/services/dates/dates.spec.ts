/*
 * Checks that days, times on the clock and moments keep their meaning when the account, the
 * browser and the text disagree about the zone. Three things are varied: the account's settings
 * through a stubbed user service, the browser's zone through the TZ variable, and the present
 * through fake timers. Texts go through the date classes, the form and picker helpers and back,
 * and must come out as the same day or hour. Timers and variables are shared by the tests, so they
 * are restored after each one.
 */
import { TestBed } from '@angular/core/testing';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import { DateRangeHelper } from '../../forms/dates/date-range.helper';
import { setZoneOfAccount } from './account-zone';
import { DateDiffAsYearsPipe } from './date-diff-as-years.pipe';
import { DateFormatService } from './date-format.service';
import { DateFormat, type DateFormatKind, TimeFormat } from './date-formats.options';
import { type DateTime, toDateTime } from './date-time';
import { DateUtils } from './date-utils';
import { PickerDateHelper } from './picker-date.helper';
import { PickerFormatService } from './picker-format.service';

const european = { date_format_to_string: DateFormat.DD_MM_YYYY, time_format_to_string: TimeFormat.Hour24 };

/**
 * An owner without settings makes the service fall back to month first and AM/PM, so a bare call
 * stands for an American account.
 */
function setUp(owner: Partial<User> = {}) {
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: { master: () => owner } }] });
  return { dates: TestBed.inject(DateFormatService), picker: TestBed.inject(PickerFormatService) };
}

/** A browser east, west and far west of the account, and two whose clocks are changed at midnight. */
const BROWSERS = ['Pacific/Kiritimati', 'America/New_York', 'Pacific/Pago_Pago', 'America/Santiago', 'Africa/Cairo'];

// Without this, a frozen clock or a stubbed zone would carry over into the tests that follow.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

it.each<[DateFormatKind, string, string]>([
  ['date', 'Jan 05, 2024', '05 Jan, 2024'],
  ['date:slash', '01/05/2024', '05/01/2024'],
  ['shortdate', 'Jan 05', '05 Jan'],
  ['time', '3:07 PM', '15:07'],
  ['datetime', 'Jan 05, 2024 3:07 PM', '05 Jan, 2024 15:07'],
  ['datetime:slash', '01/05/2024 3:07 PM', '05/01/2024 15:07'],
])('writes the kind "%s" as the account has it', (kind, american, other) => {
  // The text names no zone, so it is kept as a time on the clock: 15:07 stays 15:07 whatever the
  // account's zone is.
  expect(setUp().dates.format('2024-01-05T15:07:00', kind)).toBe(american);
  // Once a service has been injected, TestBed refuses new providers, so the second owner needs a
  // fresh module.
  TestBed.resetTestingModule();
  expect(setUp(european).dates.format('2024-01-05T15:07:00', kind)).toBe(other);
});

describe.each(BROWSERS)('in a browser in %s', (browser) => {
  beforeEach(() => vi.stubEnv('TZ', browser));

  // The clocks of Santiago and Cairo have no midnight on two of these days.
  it.each([
    ['2024-01-05', '01/05/2024'],
    ['1/5/2024', '01/05/2024'],
    ['09/08/2024', '09/08/2024'],
    ['2024-04-26', '04/26/2024'],
  ])('the plain date %s stays the same day', (text, day) => {
    const date = toDateTime(text);
    // A plain date ignores the zone that is asked for, so both give the day as written.
    expect(['Pacific/Kiritimati', 'America/Chicago'].map((zone) => date.formatInTimeZone(zone))).toEqual([day, day]);
    // Each of these fixes the day to a point in time, the browser's midnight. Where that hour is
    // skipped, the clock moves forward, which keeps it on the same day.
    expect([date.toDate(), date.toISOString(), PickerDateHelper.getMinDate(text) as Date].map((same) => toDateTime(same).format())).toEqual(
      [day, day, day],
    );
    // JSON carries a plain date as its day alone, without a time. Two plain dates are compared
    // without any clock change, so a day of 23 hours still counts as 1.
    expect([toDateTime(JSON.parse(JSON.stringify(date))).format(), date.addDays(1).diffInDays(date)]).toEqual([day, 1]);
    expect(date.isSameDay(toDateTime(date.toDate()).endOfDay())).toBe(true);
  });

  it('a time on the clock of the account survives the form, also an hour that the browser skips', () => {
    // Phoenix is 7 hours behind UTC all year, so 09:30Z is 02:30 there. In New York, the clocks
    // jump from 2:00 to 3:00 that night and never show 02:30.
    const [wall, moment] = ['03/10/2024 02:30', '2024-03-10T09:30:00.000Z'];
    expect(PickerDateHelper.fromDatetimeZone(moment, 'America/Phoenix')).toBe(wall);
    expect(PickerDateHelper.toDatetimeZone(wall, 'America/Phoenix').toISOString()).toBe(moment);
    const { picker } = setUp();
    expect(picker.dateStringToPicklineDate(wall, true)).toBe('03/10/2024 2:30 AM');
    expect(picker.picklineDateToDateString('3/10/2024 2:30am', true)).toBe(wall);
    // Setting the hour turns the plain date into a time on the clock, still outside the browser's
    // zone, so the skipped hour can be held.
    expect(toDateTime('03/10/2024').setHours(2).setMinutes(30).format('DatetimeString')).toBe(wall);
  });

  it('the last moment of today is still today, and a bound of this afternoon lets it be chosen', () => {
    // Ten minutes before midnight by the browser's clock: the bounds must drop the time and come
    // out as the start of the day.
    const now = new Date(2024, 0, 5, 23, 50);
    vi.useFakeTimers({ now });
    const today = new Date(2024, 0, 5);
    expect([PickerDateHelper.getMinDate('today'), PickerDateHelper.getMinDate(now), PickerDateHelper.getMaxDate(toDateTime())]).toEqual([
      today,
      today,
      today,
    ]);
  });
});

it('shows a moment as the clocks of a zone do, also where the browser has no such hour', () => {
  const moment = toDateTime('2024-03-10T09:30:00Z');
  const phoenix = moment.utcToZonedTime('America/Phoenix');
  expect([phoenix.getHours(), phoenix.format('DatetimeString')]).toEqual([2, '03/10/2024 02:30']);
  // Days are added by the calendar of the zone that the value carries, so the clock there shows
  // the same time.
  expect(phoenix.addDays(1).format('HH:mm')).toBe('02:30');
  // Without a zone, Chicago is meant: in July it is 5 hours behind UTC, so 17:00 becomes 12:00.
  expect(PickerDateHelper.fromDatetimeZone('2024-07-01T17:00:00Z')).toBe('07/01/2024 12:00');
});

it.each<[string, (date: DateTime) => unknown, unknown]>([
  ['a month after the 31st ends with the next one', (date) => date.addMonths(1).format(), '02/29/2024'],
  ['weeks begin on Sunday', (date) => date.startOfWeek().format(), '01/28/2024'],
  ['months count from 0', (date) => date.getMonth(), 0],
  ['an operation leaves the date alone', (date) => (date.addYears(1), date.getYear()), 2024],
  ['years are whole ones', (date) => [date.diffInYears('2023-01-31'), date.diffInYears('2023-02-01')], [1, 0]],
  ['later is more', (date) => [date.diffInDays('2024-01-01'), date.diffInDays('2024-02-02')], [30, -2]],
  ['before and after', (date) => [date.isBefore('2024-02-01'), date.isAfter('2024-02-01'), date.isBefore(date)], [true, false, false]],
  ['a second date after the first', (date) => [date.isAfter('2024-02-01', '2024-02-02'), date.isBefore(date, '2024-02-02')], [true, false]],
  ['a day of the month in words', (date) => date.format('EEEE, MMM do'), 'Wednesday, Jan 31st'],
  ['a time of day', (date) => date.setTime('14:30').format('DatetimeString'), '01/31/2024 14:30'],
  ['how long it is', (date) => [date.timeDifference('2023-12-30'), date.timeDifference('2024-01-29')], ['1 month', '2 days']],
])('%s', (_rule, ask, answer) => {
  // Every row starts from a Wednesday, the last day of January in a leap year: the week began 3
  // days earlier, on the 28th, and a month later is cut to 29 February. With two arguments,
  // isBefore and isAfter compare the second with the first and leave this date out.
  expect(ask(toDateTime('2024-01-31'))).toEqual(answer);
});

it('knows yesterday, today and tomorrow by the calendar, not by hours', () => {
  vi.useFakeTimers({ now: new Date(2024, 0, 5, 23, 50) });
  const relative = (date: Date | string) => toDateTime(date).formatRelative('MMM dd');
  // The first is almost 24 hours ago and still today; the second is 15 minutes away and already
  // tomorrow.
  expect([relative(new Date(2024, 0, 5, 0, 1)), relative(new Date(2024, 0, 6, 0, 5)), relative('2024-01-04')]).toEqual([
    'Today',
    'Tomorrow',
    'Yesterday',
  ]);
  // Two days away has no word, so the pattern is used.
  expect(relative('2024-01-07')).toBe('Jan 07');
});

it.each([
  ['07/02/2024', '02/07/2024'],
  ['7/2/2024', '02/07/2024'],
  ['31/02/2024', null],
  ['7/2', null],
  ['7/2/24', '02/07/2024'],
  ['2024-2-7', '02/07/2024'],
  ['2024-02-07', '02/07/2024'],
  ['7/2/202', null],
  ['', null],
])('reads the typed date %s as %s in an account that writes the day first', (text, value) => {
  const { picker } = setUp(european);
  // Day first is tried with a long year, then with a short one, then year-month-day. The short
  // pattern would also read 202 as a year, which the lower limit of 1000 turns down.
  expect(picker.picklineDateToDateString(text)).toBe(value);
  if (value) expect(picker.dateStringToPicklineDate(value)).toBe('07/02/2024');
});

it('reads the dates that the server keeps', () => {
  // A row of the server names no zone and is taken as UTC, so the hour doesn't move.
  expect(toDateTime('2024-01-05 15:07:00').toISOString()).toBe('2024-01-05T15:07:00.000Z');
  expect(DateUtils.dateToDatetimeZone('0000-00-00 00:00:00')).toBeNull();
  const texts = ['2024-01-05T15:07:00Z', '2024-01-05T15:07:00-05:00', '2024-01-05T15:07:00+02:00', '2024-01-05'];
  // The method is passed unbound, which works as long as it doesn't use "this".
  expect(texts.map(DateUtils.isDatetimeZone)).toEqual([true, true, false, false]);
});

it.each([
  ['2023-01-05', 1],
  ['2023-01-06', 0],
  ['2024-01-06', -1],
  ['2020-02-29', 3],
  ['0000-00-00 00:00:00', 0],
  [null, 0],
])('somebody born on %s is %i years old on 5 January 2024', (birthday, age) => {
  // The birthday itself completes the year. A birth one day ahead gives -1, not the 0 that cutting
  // off the fraction would give.
  expect(new DateDiffAsYearsPipe().transform(birthday, '2024-01-05')).toBe(age);
});

it("takes the account's day for today, also where the browser's is another", () => {
  // 9:45 pm in New York, 11:45 am of the next day in Tokyo.
  vi.useFakeTimers({ now: new Date('2027-01-01T02:45:00Z') });
  // The account's zone is kept outside TestBed, so no reset of the module restores it; this runs
  // even if an expectation fails.
  onTestFinished(() => setZoneOfAccount(() => 'local'));
  for (const [zone, day] of [
    ['America/New_York', '12/31/2026'],
    ['Asia/Tokyo', '01/01/2027'],
  ] as const) {
    setZoneOfAccount(() => zone);
    const [today] = DateRangeHelper.getOptions();
    // A text with a zone takes the account's zone when it is read, so this has to come after the
    // zone is set.
    const shown = toDateTime('2027-01-01T02:45:00Z');
    const days = [toDateTime(), toDateTime(PickerDateHelper.getMinDate('today') as Date), shown].map((date) => date.format());
    expect([...days, DateRangeHelper.getRange(today!)?.gte]).toEqual([day, day, day, day]);
    expect([toDateTime(day).isToday(), shown.isToday(), toDateTime(day).formatRelative('')]).toEqual([true, true, 'Today']);
  }
});
