import { DateTime, IANAZone } from 'luxon';

/** Where the service is at home, and each account until it says otherwise. */
export const HOME_ZONE = 'America/New_York';

/** Date-times travel as "yyyy-MM-dd HH:mm:ss" in UTC. */
export const toServerTime = (milliseconds: number): string => new Date(milliseconds).toISOString().slice(0, 19).replace('T', ' ');

/** Whether there is such a moment. */
export function isServerTime(text: string): boolean {
  const time = Date.parse(`${text.replace(' ', 'T')}Z`);
  // February 30 can be read, but is another day.
  return !Number.isNaN(time) && toServerTime(time) === text;
}

/** What a calendar shows in that zone, some days on: "yyyy-MM-dd". A zone that nobody knows counts as UTC. */
export const dayIn = (zone: string, milliseconds: number, days = 0): string =>
  DateTime.fromMillis(milliseconds, { zone: IANAZone.isValidZone(zone) ? zone : 'UTC' })
    .plus({ days })
    .toFormat('yyyy-MM-dd');

/** What the clocks of that zone show as "yyyy-MM-dd HH:mm", as rows hold it. */
export function momentIn(zone: string, text: string): string | undefined {
  const moment = DateTime.fromFormat(text, 'yyyy-MM-dd HH:mm', { zone: IANAZone.isValidZone(zone) ? zone : 'UTC' });
  return moment.isValid ? toServerTime(moment.toMillis()) : undefined;
}

/** When a day begins in that zone, as rows hold moments. */
export const startOfDay = (zone: string, day: string, days = 0): string =>
  toServerTime(
    DateTime.fromISO(day, { zone: IANAZone.isValidZone(zone) ? zone : 'UTC' })
      .plus({ days })
      .toMillis(),
  );
