/*
 * Checks the list of time zones on offer and the reading of the browser's own zone. The first two
 * tests rest on the time zone data of the runtime, so the offsets are real ones. The last replaces
 * what `Intl` reports, so its result does not hang on the machine it runs on.
 */
import { timeZoneOptions, zoneOfBrowser } from './time-zone.options';

it('lists the time zones from west to east, with the offset that holds now', () => {
  // `month` counts from 0: 0 is mid-January and 6 mid-July, between which Chicago moves from
  // -06:00 to -05:00.
  const labels = (month: number) => {
    const options = new Map(timeZoneOptions(new Date(2024, month, 15)).map(({ key, value }) => [key, value]));
    return ['America/Chicago', 'Asia/Kolkata'].map((zone) => options.get(zone));
  };
  expect(labels(0)).toEqual([
    '-06:00 Central Time - Chicago, Houston, San Antonio, Dallas, Austin, Minneapolis',
    '+05:30 India Standard Time - Kolkata',
  ]);
  expect(labels(6)[0]).toBe('-05:00 Central Time - Chicago, Houston, San Antonio, Dallas, Austin, Minneapolis');
  // The first six characters are the offset: '+05:30' becomes 530 and '-06:00' becomes -600, so
  // they compare as numbers.
  const offsets = timeZoneOptions().map(({ value }) => Number(value.slice(0, 6).replace(':', '')));
  expect(offsets).toEqual([...offsets].sort((one, other) => one - other));
});

it('offers zones by the names that accounts hold, whatever the browser calls them', () => {
  const zones = timeZoneOptions().map(({ key }) => key);
  expect(zones).toEqual(expect.arrayContaining(['America/Indiana/Indianapolis', 'America/Kentucky/Louisville', 'Europe/Kyiv']));
  expect(zones).not.toContain('UTC');
  // Each is one that dates can be shown in.
  for (const timeZone of zones) new Intl.DateTimeFormat('en-US', { timeZone });
});

it.each([
  ['by the name that accounts hold', 'Asia/Calcutta', 'Asia/Kolkata'],
  ['as it is', 'America/Denver', 'America/Denver'],
  ['not at all where the browser hides it', 'UTC', undefined],
])('tells the zone of the browser %s', (_how, timeZone, expected) => {
  const options = new Intl.DateTimeFormat().resolvedOptions();
  const asked = vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue({ ...options, timeZone });
  const zone = zoneOfBrowser();
  // Restored before the assertion, so that a failure does not leave the replacement to later
  // tests.
  asked.mockRestore();
  expect(zone).toBe(expected);
});
