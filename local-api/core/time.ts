import { DateTime, IANAZone } from 'luxon';

/** Where the service is at home, and each account until it says otherwise. */
export const HOME_ZONE = 'America/New_York';

/** Date-times travel as "yyyy-MM-dd HH:mm:ss" in UTC. */
export const toServerTime = (milliseconds: number): string => new Date(milliseconds).toISOString().slice(0, 19).replace('T', ' ');

/** What a calendar shows in that zone, some days on: "yyyy-MM-dd". A zone that nobody knows counts as UTC. */
export const dayIn = (zone: string, milliseconds: number, days = 0): string =>
  DateTime.fromMillis(milliseconds, { zone: IANAZone.isValidZone(zone) ? zone : 'UTC' })
    .plus({ days })
    .toFormat('yyyy-MM-dd');
