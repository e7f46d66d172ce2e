/*
 * Pins the footer's year to one instant that falls in two calendar years.
 */
import { getYear } from './footer-page.component';

it.each([
  ['Asia/Tokyo', '2027'],
  ['America/New_York', '2026'],
  [undefined, '2026'],
])('shows the year of the zone %s on New Year', (timeZone, year) => {
  expect(getYear(new Date('2027-01-01T03:00:00Z'), timeZone)).toBe(year);
});
