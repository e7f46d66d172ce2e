import { DateTime, IANAZone } from 'luxon';

export interface DayRange {
  /** "yyyy-MM-dd". An empty end is open. */
  readonly from?: string;
  readonly to?: string;
}

/** Jobs wait for minutes, and the clock of "/dev/clock" takes them. Moments are counted in milliseconds. */
export const MINUTES_PER_DAY = 24 * 60;
export const MILLISECONDS_PER_HOUR = 3_600_000;
export const MILLISECONDS_PER_DAY = 24 * MILLISECONDS_PER_HOUR;

/** Where the service is at home, and each account until it says otherwise. */
export const HOME_ZONE = 'America/New_York';

/** Rows hold moments as "yyyy-MM-dd HH:mm:ss" in UTC. */
export const toServerTime = (milliseconds: number): string => new Date(milliseconds).toISOString().slice(0, 19).replace('T', ' ');

/** The moment as clients get it, with its zone. */
export const instantOf = (moment: string): string => `${moment.replace(' ', 'T')}.000Z`;

export const millisecondsOf = (moment: string): number => Date.parse(instantOf(moment));

/** Moments are known by the name of their key, too: what somebody has typed stays as it is, even if it looks like one. */
const HELD_MOMENT = /("\w+_(?:at|date|until)":)"(\d{4}-\d\d-\d\d \d\d:\d\d:\d\d)"/g;

/** Whatever leaves the host goes through here, so that every client reads the same moment, whoever has stored it. */
export const toJson = (body: unknown): string =>
  JSON.stringify(body).replace(HELD_MOMENT, (_, key: string, moment: string) => `${key}"${instantOf(moment)}"`);

/** Whether there is such a moment. */
export function isServerTime(text: string): boolean {
  const time = millisecondsOf(text);
  // February 30 can be read, but is another day.
  return !Number.isNaN(time) && toServerTime(time) === text;
}

const zones = new Map<string, string>();

/** A zone that nobody knows counts as UTC. To find out takes a while, and every account is asked each hour. */
function knownZone(zone: string): string {
  const found = zones.get(zone) ?? (IANAZone.isValidZone(zone) ? zone : 'UTC');
  zones.set(zone, found);
  return found;
}

const QUARTER = 900_000;
/** The last answer for each zone: days begin with a quarter of an hour everywhere, and rows by the thousand ask for today. */
const known = new Map<string, { quarter: number; day: string }>();

/** What a calendar shows in that zone, some days on: "yyyy-MM-dd". A zone that nobody knows counts as UTC. */
export function dayIn(zone: string, milliseconds: number, days = 0): string {
  const quarter = Math.floor(milliseconds / QUARTER);
  const last = known.get(`${zone} ${days}`);
  if (last?.quarter === quarter) return last.day;
  const day = DateTime.fromMillis(milliseconds, { zone: knownZone(zone) })
    .plus({ days })
    .toFormat('yyyy-MM-dd');
  known.set(`${zone} ${days}`, { quarter, day });
  return day;
}

/** On which day of that zone's calendar something is, be it a day or a moment. */
export const dayOf = (zone: string, when: string): string => (when.length === 10 ? when : dayIn(zone, millisecondsOf(when)));

/** What the clocks of that zone show as "yyyy-MM-dd HH:mm", as rows hold it. */
export function momentIn(zone: string, text: string): string | undefined {
  const moment = DateTime.fromFormat(text, 'yyyy-MM-dd HH:mm', { zone: knownZone(zone) });
  return moment.isValid ? toServerTime(moment.toMillis()) : undefined;
}

/** The other way round. */
export const clockIn = (zone: string, moment: string): string =>
  DateTime.fromMillis(millisecondsOf(moment), { zone: knownZone(zone) }).toFormat('yyyy-MM-dd HH:mm');

/** When a day begins in that zone, as rows hold moments. */
export const startOfDay = (zone: string, day: string, days = 0): string =>
  toServerTime(
    DateTime.fromISO(day, { zone: knownZone(zone) })
      .plus({ days })
      .toMillis(),
  );

/** Tests whether something is on one of these days of a zone's calendar, be it a day or a moment. Either end may be open. */
export function isWithin(zone: string, { from, to }: DayRange): (when: string) => boolean {
  const start = from && startOfDay(zone, from);
  const end = to && startOfDay(zone, to, 1);
  return (when) =>
    when.length === 10 ? (!from || when >= from) && (!to || when <= to) : (!start || when >= start) && (!end || when < end);
}
