/*
 * Checks the periods, the conversions between range shapes and the range control against a fixed
 * day. The first tests call plain classes, while the last one draws the control in a running
 * AngularJS application and drives its controllers directly. That test is one sequence: each step
 * starts from the range that the step before has left.
 */
import { draw, startLegacy } from '../testing/draw';
import type { PresetChoice } from './date-presets.component';
import { DateService } from './date.service';
import { PicklineDateConverter, PicklineDateFormat } from './pickline-date-converter';

// Months count from zero, so this is noon on 15 May 2024. Only Date is replaced; timers keep
// running for whatever waits on them while the application starts.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 4, 15, 12), toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

// For the last quarter, three months back from 15 May is 15 February. Its month start less two
// months is 12/01/2023, and its month end is 02/29/2024, as 2024 is a leap year.
it.each<[keyof DateService, string, string]>([
  ['getDefaultDate', '05/01/2024', '05/15/2024'],
  ['getYesterday', '05/14/2024', '05/14/2024'],
  ['getLastWeek', '05/01/2024', '05/08/2024'],
  ['getLastMonth', '04/15/2024', '04/15/2024'],
  ['get3Month', '02/15/2024', '05/15/2024'],
  ['getLastQuarter', '12/01/2023', '02/29/2024'],
  ['getLastYear', '01/01/2023', '12/31/2023'],
  ['getAllDate', '01/01/2016', '05/15/2024'],
])('%s goes from %s to %s', (name, gte, lte) => {
  expect(new DateService()[name]()).toEqual({ gte, lte });
});

it('half a range in a filter is none', () => {
  const dates = new DateService();
  const whole = { gte: '01/02/2024', lte: '01/03/2024' };
  // A lone first day is dropped and not completed, so the result equals the default range.
  expect([dates.getDate({ date: { gte: whole.gte } }), dates.getDate()]).toEqual([dates.getDefaultDate(), dates.getDefaultDate()]);
  expect(dates.getOldFormatDate(whole)).toEqual({ date_from: whole.gte, date_to: whole.lte });
  expect(dates.getNewFormatDate(dates.getOldFormatDate(whole))).toEqual(whole);
});

it('what was typed day first is written month first', () => {
  expect(PicklineDateConverter.transformPicklineDateToSystemDate('31/12/2024', PicklineDateFormat.DD_MM_YY)).toBe('12/31/2024');
});

it('a period is reported with the key that its days have', async () => {
  const report = vi.fn();
  const template = `<custom-pickline-date-range-wrapper date="period" change="report(date, range)"></custom-pickline-date-range-wrapper>`;
  const page = draw(await startLegacy(), template, { report });
  const control = angularController(page.find('custom-pickline-date-range-wrapper')!);
  expect([page.scope['period'], control.range]).toEqual([{ gte: '05/01/2024', lte: '05/15/2024' }, 'this_month']);

  const presets = angularController(page.find('custom-pickline-date-presets')!);
  // The digest carries the choice through the two-way binding to the page, where the test then
  // reads it.
  const choose = (key: string) => (presets.onRangeSelect(key), page.scope.$digest());
  choose('custom_range');
  // Choosing the custom range changes the key alone. Nothing is reported until there are days to
  // go with it.
  expect([control.range, report.mock.calls]).toEqual(['custom_range', []]);
  choose('last_month');
  const lastMonth = { gte: '04/01/2024', lte: '04/30/2024' };
  expect([report.mock.lastCall, page.scope['period']]).toEqual([[lastMonth, 'last_month'], lastMonth]);

  // Starting one day late, on 2 April, matches no preset. With 1 April the same calendar path
  // finds the key of last month again.
  const byHand = { gte: '04/02/2024', lte: '04/30/2024' };
  control.onDateRangeChange({ date: byHand });
  expect(report).toHaveBeenLastCalledWith(byHand, 'custom_range');
  control.onDateRangeChange({ date: lastMonth });
  expect(report).toHaveBeenLastCalledWith(lastMonth, 'last_month');
  page.leave();
});

interface Controller {
  range: string;
  onRangeSelect: (key: string) => PresetChoice;
  onDateRangeChange: (change: object) => void;
}

/**
 * A component keeps its controller as $ctrl on its isolate scope, which AngularJS hands out only
 * while debug data is enabled.
 */
function angularController(element: HTMLElement): Controller {
  const scope = window.angular.element(element).isolateScope<{ $ctrl: Controller } & import('angular').IScope>();
  return scope.$ctrl;
}
