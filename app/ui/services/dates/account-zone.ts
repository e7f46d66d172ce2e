import type { User } from '@app/core/user/user';
import { TimeZone } from './date-formats.options';

/** Apart from `DateTime`, so that the sign-in page needs no library of dates. */
let read = (): string => 'local';

/** That of the browser, until the application has started. */
export const zoneOfAccount = (): string => read();

/** Given once, at the start of the application: by its clocks moments are shown, and it is today. */
export function setZoneOfAccount(zone: () => string): void {
  read = zone;
}

export const timeZoneOf = ({ time_zone }: Pick<User, 'time_zone'>): string => time_zone ?? TimeZone.AmericaChicago;
