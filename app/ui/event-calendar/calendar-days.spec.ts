/*
 * Checks the calendar's day arithmetic at its edges: full and partial weeks, clock changes and
 * month ends.
 */
import { dayByKey, startOf, weeksAround } from './calendar-days';

it.each([
  ['that fills its weeks', '2026-02-10', 4, '2026-02-01', '2026-02-28'],
  ['with days of others on both sides', '2026-12-31', 5, '2026-11-29', '2027-01-02'],
  ['that reaches into a sixth week', '2026-08-01', 6, '2026-07-26', '2026-09-05'],
  ['in which the clocks change', '2026-03-08', 5, '2026-03-01', '2026-04-04'],
])('shows a month %s', (_which, day, count, first, last) => {
  const weeks = weeksAround(day, 'month');
  expect([weeks.length, weeks[0]![0], weeks.at(-1)!.at(-1)]).toEqual([count, first, last]);
  // A day repeated or skipped at a clock change would show here: five weeks need 35 different
  // days.
  expect(new Set(weeks.flat()).size).toBe(count * 7);
});

// PageDown keeps to the shorter month, the 28th, while startOf goes to the 1st.
it('turns from the last of a month to the whole next one', () => {
  expect([startOf('2026-01-31', 'month', 1), startOf('2026-01-31', 'week', 1)]).toEqual(['2026-02-01', '2026-02-01']);
  expect([dayByKey('2026-01-31', 'PageDown'), dayByKey('2026-01-31', 'ArrowDown'), dayByKey('2026-01-31', 'a')]).toEqual([
    ...['2026-02-28', '2026-02-07'],
    undefined,
  ]);
});
