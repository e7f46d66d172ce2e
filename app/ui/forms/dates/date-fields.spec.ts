/*
 * Tests the date fields by typing, clicking and pressing keys, and the ready-made ranges by their
 * dates. `setUp` stands in for the user, whose dates are written with the day first and whose zone
 * is New York, and creates a page with real form controls; some tests create a single component
 * instead, to reach its inputs or callbacks. Field and form write a day differently: "02/03/2024"
 * in the field is "03/02/2024" in the control, the 2nd of March.
 */
import type { HarnessLoader } from '@angular/cdk/testing';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { UserService } from '@app/core/user/user.service';
import { of } from 'rxjs';
import { DateFormat } from '../../services/dates/date-formats.options';
import { formDirtyCheck } from '../model/form-dirty-check';
import { SelectHarness } from '../select/testing/select.harness';
import { CalendarComponent } from './calendar.component';
import { DateRangePreset } from './date-range-preset.options';
import { type DateRange, DateRangeHelper } from './date-range.helper';
import { PicklineDatePickerComponent } from './pickline-date-picker.component';
import { PicklineDateTimePickerComponent } from './pickline-date-time-picker.component';
import { PicklineDateRangeWrapperComponent } from './pickline-date-range-wrapper.component';
import { DatePickerHarness } from './testing/date-picker.harness';
import { DateRangeHarness } from './testing/date-range.harness';

@Component({
  selector: 'page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineDatePickerComponent, PicklineDateRangeWrapperComponent, ReactiveFormsModule],
  template: `
    <pickline-date-picker allowClear max="2024-12-31" [filter]="isNoHoliday" [formControl]="day" [min]="first()" />
    <pickline-date-range-wrapper [formControl]="range" [options]="options" (dateRangeChange)="changes.push($event.range)" />
  `,
})
class PageComponent {
  readonly first = signal('2024-01-05');
  readonly day = new FormControl<string | null>('03/02/2024');
  readonly range = new FormControl<DateRange | null>(null);
  readonly options = DateRangeHelper.withAllOption(DateRangeHelper.getOptions());
  /**
   * Months count from 0, so this bars the 4th of July.
   */
  readonly isNoHoliday = (day: Date) => day.getMonth() !== 6 || day.getDate() !== 4;
  /**
   * The names of the ranges that the wrapper reports, in order.
   */
  readonly changes: string[] = [];
}

/**
 * Has to come before a test creates anything else, since `TestBed` takes no more providers once a
 * component exists.
 */
async function setUp(): Promise<{ page: PageComponent; loader: HarnessLoader }> {
  const owner = { date_format_to_string: DateFormat.DD_MM_YYYY, time_zone: 'America/New_York' };
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: { master: () => owner } }] });
  const fixture = TestBed.createComponent(PageComponent);
  return { page: fixture.componentInstance, loader: TestbedHarnessEnvironment.loader(fixture) };
}

// No media query matches. The popup handles Tab itself only where `MediaService` does not report a
// mobile screen.
beforeEach(() => vi.stubGlobal('matchMedia', () => ({ matches: false, addListener: vi.fn(), removeListener: vi.fn() })));
// The tests that set the clock leave it to this step to put it back.
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

// Typed text, value in the form, errors. A real day that is out of bounds or barred by the filter
// still reaches the form, along with its error; a text that is no date leaves null. The first
// bound is itself allowed: 5 January passes, 4 January does not. "01/13/2024" fails because the
// day comes first and there is no 13th month.
it.each([
  ['7/2/2024', '02/07/2024', null],
  ['05/01/2024', '01/05/2024', null],
  ['04/01/2024', '01/04/2024', { min: { min: '05/01/2024', actual: '04/01/2024' } }],
  ['01/01/2025', '01/01/2025', { max: { max: '31/12/2024', actual: '01/01/2025' } }],
  ['04/07/2024', '07/04/2024', { pattern: true }],
  ['30/02/2024', null, { pattern: { reason: 'February 2024 has 29 days' } }],
  ['01/13/2024', null, { pattern: { reason: 'Write it as DD/MM/YYYY' } }],
  ['7/2', null, { pattern: { reason: 'Write it as DD/MM/YYYY' } }],
  ['', null, null],
])('takes the typed date "%s" as %s', async (text, value, errors) => {
  const { page, loader } = await setUp();
  const field = await loader.getHarness(DatePickerHarness);
  expect(await field.value()).toBe('02/03/2024');
  await field.setDate(text);
  expect([page.day.value, page.day.errors]).toEqual([value, errors]);
});

// 02:00 without a zone counts as UTC, which is 21:00 on the 4th in New York. The fourth and fifth
// texts are the same instant and still give different days: midnight written in UTC stands for the
// day itself, midnight reached through an offset does not.
it.each([
  ['2024-03-05', '03/05/2024'],
  ['2024-03-05 02:00:00', '03/04/2024'],
  ['2024-03-05T02:00:00.000Z', '03/04/2024'],
  ['2024-03-05T02:00:00+02:00', '03/04/2024'],
  // Of somebody born on this day.
  ['2024-03-05T00:00:00.000Z', '03/05/2024'],
  ['0000-00-00 00:00:00', null],
])('holds the date "%s" of a record as forms do, in the account\'s zone: %s', async (stored, held) => {
  const { page, loader } = await setUp();
  const isDirty: boolean[] = [];
  // Listens before the reset, so that the last entry tells the state after the field has rewritten
  // the value. That rewriting must not count as a change by the user.
  formDirtyCheck(page.day, of(stored)).subscribe((state) => isDirty.push(state));
  page.day.reset(stored);
  const field = await loader.getHarness(DatePickerHarness);
  // Swaps month and day, from "03/04/2024" in the form to "04/03/2024" in the field.
  const shown = held?.replace(/(..).(..)/, '$2/$1') ?? '';
  expect([await field.value(), page.day.value, page.day.dirty, isDirty.at(-1)]).toEqual([shown, held, false, false]);
});

it('judges what the user enters, by the bounds that hold now; what the form brought along stands', async () => {
  const { page, loader } = await setUp();
  const field = await loader.getHarness(DatePickerHarness);
  page.first.set('2024-06-01');
  // The order in the array matters: asking the harness first lets the new bound reach the field
  // before `valid` is read.
  expect([await field.value(), page.day.valid]).toEqual(['02/03/2024', true]);
  // The same day as before, but now entered by the user, so it is held against 1 June and fails.
  await field.setDate('02/03/2024');
  expect(page.day.valid).toBe(false);
  // Nothing is typed here: a moved bound alone has to bring about a new judgement.
  page.first.set('2024-01-05');
  expect([await field.value(), page.day.valid]).toEqual(['02/03/2024', true]);
});

it('an open calendar turns to the date that is typed, and keeps the keyboard while it turns', async () => {
  const fixture = TestBed.createComponent(CalendarComponent);
  const calendar = fixture.nativeElement as HTMLElement;
  // Starts without a day, so that the calendar has to turn when one arrives later.
  fixture.componentRef.setInput('days', [null]);
  await fixture.whenStable();
  fixture.componentRef.setInput('days', [new Date(2024, 0, 31)]);
  await fixture.whenStable();
  fixture.componentInstance.focus();
  fixture.detectChanges();
  await vi.waitFor(() => expect(document.activeElement?.ariaLabel).toBe('January 31, 2024'));

  // Page Down, which moves the calendar on by a month.
  document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { keyCode: 34, bubbles: true }));
  fixture.detectChanges();
  // The old cell is gone and the new one not yet focused. In between, the calendar's own host has
  // to hold the focus, or a field would take it as left.
  expect(calendar.contains(document.activeElement)).toBe(true);
  // February has no 31st, so the move ends on its last day, the 29th in 2024.
  await vi.waitFor(() => expect(document.activeElement?.ariaLabel).toBe('February 29, 2024'));
});

it('the keyboard leads into the calendar, and from its last day on to the next field', async () => {
  const { loader } = await setUp();
  const field = await loader.getHarness(DatePickerHarness);
  const input = document.querySelector<HTMLElement>('pickline-date-picker input')!;
  // Gives false when a handler has prevented the default action.
  const press = (key: string) =>
    document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }));
  input.focus();
  press('ArrowDown');
  // The focus arrives once the calendar is there, hence the waiting.
  await vi.waitFor(async () => expect([await field.value(), document.activeElement?.ariaLabel]).toEqual(['02/03/2024', 'March 2, 2024']));
  // The browser goes on from the field by itself.
  expect([press('Tab'), document.activeElement]).toEqual([true, input]);
});

// Without a known day the calendar starts with the years, as a birthday may lie decades back; with
// one it starts at its month.
it.each([
  [null, 'Choose a year'],
  ['04/17/1991', 'April 1991'],
])('opens the calendar of a birthday, %s by now, with "%s"', async (known, period) => {
  await setUp();
  const fixture = TestBed.createComponent(PicklineDatePickerComponent);
  fixture.componentRef.setInput('isBirthday', true);
  // No form is bound here, so the test plays its part.
  fixture.componentInstance.writeValue(known);
  await fixture.whenStable();
  fixture.nativeElement.querySelector('input').click();
  await vi.waitFor(() => expect(document.querySelector('calendar-header')?.textContent).toContain(period));
});

it('"Done" takes the time that the wheels show', async () => {
  // Only `Date` is faked. Timers stay real, or waiting for the component could hang.
  vi.useFakeTimers({ now: new Date(2024, 2, 5, 15, 20), toFake: ['Date'] });
  await setUp();
  const fixture = TestBed.createComponent(PicklineDateTimePickerComponent);
  const onChange = vi.fn();
  fixture.componentInstance.registerOnChange(onChange);
  await fixture.whenStable();
  fixture.nativeElement.querySelector('input').click();
  await fixture.whenStable();
  document.querySelector<HTMLElement>('.time [btn]')!.click();
  // The clock says 15:20 and the wheels stand at 15:00, so this tells the time shown from the time
  // that it is.
  expect(onChange.mock.lastCall).toEqual(['03/05/2024 15:00']);
});

it('a range of the user is whole or none', async () => {
  const { page, loader } = await setUp();
  const range = { gte: '03/01/2024', lte: '03/08/2024' };
  page.range.setValue(range);
  const field = await loader.getHarness(DateRangeHarness);
  expect(await field.value()).toBe('01 Mar, 2024 - 08 Mar, 2024');
  await field.choose('March 12, 2024');
  // One end is chosen: the field shows it, while the form keeps the old range.
  expect([await field.value(), page.range.value]).toEqual(['12 Mar, 2024 - ', range]);
  // Closing drops the half range, and the field returns to what the form holds.
  await field.close();
  expect(await field.value()).toBe('01 Mar, 2024 - 08 Mar, 2024');
  // The 20th begins a range, the earlier 12th begins it anew, and the 15th ends it.
  await field.choose('March 20, 2024', 'March 12, 2024', 'March 15, 2024');
  // A single report: neither the form's own value nor the half range caused one.
  expect([page.range.value, page.changes]).toEqual([{ gte: '03/12/2024', lte: '03/15/2024' }, ['custom_range']]);
});

it('gives the days of a ready-made range to the form, and waits for the user in the other case', async () => {
  const { page, loader } = await setUp();
  const presets = await loader.getHarness(SelectHarness);
  await presets.choose('Today');
  const today = page.range.value;
  expect(today).toEqual(DateRangeHelper.getRange(page.options.find(({ key }) => key === DateRangePreset.Today)!));
  await presets.choose('Custom date range');
  // `toBe` asks for the same object: choosing the custom range leaves the control alone until days
  // are picked.
  expect(page.range.value).toBe(today);
  await presets.choose('All time');
  // No bounds are a range with two nulls, not null itself.
  expect(page.range.value).toEqual({ gte: null, lte: null });
  expect(page.changes).toEqual(['today', 'all']);
});

// This day is a Sunday, and the week that it ends began on Monday the 25th. Last week is not the
// calendar week before but the seven days up to yesterday, 24 to 30 March; one month is 30 days
// including today.
it.each([
  [DateRangePreset.ThisWeek, '03/25/2024', '03/31/2024'],
  [DateRangePreset.LastWeek, '03/24/2024', '03/30/2024'],
  [DateRangePreset.ThisMonth, '03/01/2024', '03/31/2024'],
  [DateRangePreset.OneMonth, '03/02/2024', '03/31/2024'],
  [DateRangePreset.LastMonth, '02/01/2024', '02/29/2024'],
  [DateRangePreset.LastQuarter, '10/01/2023', '12/31/2023'],
  [DateRangePreset.SixMonth, '10/01/2023', '03/31/2024'],
  [DateRangePreset.CurrentYear, '01/01/2024', '12/31/2024'],
  [DateRangePreset.LastYear, '01/01/2023', '12/31/2023'],
])('on the last of March, "%s" is %s to %s', (preset, gte, lte) => {
  // A plain step back by a month would look for 31 February, which a `Date` turns into 2 March.
  vi.useFakeTimers({ now: new Date(2024, 2, 31, 23, 30) });
  const options = DateRangeHelper.getOptions();
  expect(DateRangeHelper.getRange(options.find(({ key }) => key === preset)!)).toEqual({ gte, lte });
  // The way back: from the dates alone, the same preset has to be found.
  expect(DateRangeHelper.getDateRangeId({ gte, lte }, options)).toBe(preset);
});

// The option is made on 29 February and asked on 1 March. Its days therefore have to be worked out
// when asked for, not when the list is made.
it('a page that stays open over midnight offers the new day', () => {
  vi.useFakeTimers({ now: new Date(2024, 1, 29, 23, 59) });
  const [today] = DateRangeHelper.getOptions();
  vi.setSystemTime(new Date(2024, 2, 1, 0, 1));
  expect(DateRangeHelper.getRange(today!)).toEqual({ gte: '03/01/2024', lte: '03/01/2024' });
});
