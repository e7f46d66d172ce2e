import { timeZoneOptions } from './time-zone.options';

it('lists the time zones from west to east, with the offset that holds now', () => {
  const label = (month: number) => timeZoneOptions(new Date(2024, month, 15)).find(({ key }) => key === 'America/Chicago')!.value;
  expect([label(0), label(6)]).toEqual(['-06:00 Central Time - Chicago', '-05:00 Central Time - Chicago']);
  const offsets = timeZoneOptions().map(({ value }) => Number(value.slice(0, 6).replace(':', '')));
  expect(offsets).toEqual([...offsets].sort((one, other) => one - other));
});
