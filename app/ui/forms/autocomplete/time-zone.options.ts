/*
 * Makes the options of a time zone select from the zones that the browser's `Intl` lists. Each
 * zone gets its present name, an offset measured at `now` and a city, then the list is sorted and
 * turned into labels such as '-06:00 Central Time - Chicago, Houston, …'. `zoneOfBrowser` uses the
 * same table of renamed zones, so its result is spelled like the keys of the options.
 */
import type { SelectOption } from '../options/select-option';

/**
 * In milliseconds; the offsets here are in minutes.
 */
const MINUTE = 60_000;

/** Names that some browsers still list, while accounts hold the present ones. */
const RENAMED: Record<string, string> = {
  'Africa/Asmera': 'Africa/Asmara',
  'America/Buenos_Aires': 'America/Argentina/Buenos_Aires',
  'America/Catamarca': 'America/Argentina/Catamarca',
  'America/Coral_Harbour': 'America/Atikokan',
  'America/Cordoba': 'America/Argentina/Cordoba',
  'America/Godthab': 'America/Nuuk',
  'America/Indianapolis': 'America/Indiana/Indianapolis',
  'America/Jujuy': 'America/Argentina/Jujuy',
  'America/Louisville': 'America/Kentucky/Louisville',
  'America/Mendoza': 'America/Argentina/Mendoza',
  'Asia/Calcutta': 'Asia/Kolkata',
  'Asia/Katmandu': 'Asia/Kathmandu',
  'Asia/Rangoon': 'Asia/Yangon',
  'Asia/Saigon': 'Asia/Ho_Chi_Minh',
  'Atlantic/Faeroe': 'Atlantic/Faroe',
  'Europe/Kiev': 'Europe/Kyiv',
  'Pacific/Enderbury': 'Pacific/Kanton',
  'Pacific/Ponape': 'Pacific/Pohnpei',
  'Pacific/Truk': 'Pacific/Chuuk',
};

/** Main cities beside the one that names a zone, where most accounts are. */
const MORE_CITIES: Record<string, string> = {
  'America/Chicago': 'Houston, San Antonio, Dallas, Austin, Minneapolis',
  'America/Denver': 'El Paso, Albuquerque, Salt Lake City',
  'America/Edmonton': 'Calgary',
  'America/Los_Angeles': 'San Diego, San Francisco, Seattle, Portland, Las Vegas',
  'America/New_York': 'Philadelphia, Washington, Boston, Atlanta, Miami',
  'America/Phoenix': 'Tucson, Mesa',
  'America/Toronto': 'Montreal, Ottawa',
  'Europe/London': 'Birmingham, Manchester, Edinburgh',
};

/** Nothing where the browser keeps to itself where it is. */
export function zoneOfBrowser(): string | undefined {
  const { timeZone } = new Intl.DateTimeFormat().resolvedOptions();
  // UTC counts as unknown, and the options leave it out as well.
  return timeZone === 'UTC' ? undefined : (RENAMED[timeZone] ?? timeZone);
}

/** All time zones from west to east, with their present offset. */
export function timeZoneOptions(now = new Date()): SelectOption<string>[] {
  return Intl.supportedValuesOf('timeZone')
    .filter((zone) => zone !== 'UTC')
    .map((listed) => {
      // The key takes the present name, while `describe` gets the listed one, which this browser
      // is sure to accept.
      const zone = RENAMED[listed] ?? listed;
      // The last part names the city: 'America/Argentina/Buenos_Aires' gives 'Buenos Aires'.
      return { zone, ...describe(listed, now), city: zone.split('/').at(-1)!.replaceAll('_', ' ') };
    })
    .sort((one, other) => one.offset - other.offset || one.name.localeCompare(other.name) || one.city.localeCompare(other.city))
    .map(({ zone, offset, name, city }) => ({
      key: zone,
      value: `${formatOffset(offset)} ${name} - ${[city, MORE_CITIES[zone]].filter(Boolean).join(', ')}`,
    }));
}

/** From one formatter for each zone: there are over 400, and each costs time. */
function describe(timeZone: string, now: Date): { name: string; offset: number } {
  // The date is needed beside the time, since a zone may already be in another day than UTC. With
  // `h23` midnight is hour 0, and no AM or PM has to be read.
  const format = new Intl.DateTimeFormat('en-US', {
    timeZone,
    timeZoneName: 'longGeneric',
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  });
  const parts = Object.fromEntries(format.formatToParts(now).map(({ type, value }) => [type, value]));
  const [year, month, day, hour, minute] = ['year', 'month', 'day', 'hour', 'minute'].map((part) => Number(parts[part])) as number[];
  // Takes the zone's wall clock as if it were UTC, so that its distance from the real time is the
  // offset. `Date.UTC` counts months from 0.
  const clock = Date.UTC(year!, month! - 1, day, hour, minute);
  // At 18:30 UTC a clock in Chicago shows 12:30 in winter, which gives -360. The current time is
  // rounded down to the minute because the formatted clock has no seconds.
  return { name: parts['timeZoneName']!, offset: clock / MINUTE - Math.floor(now.getTime() / MINUTE) };
}

/** Of minutes: -06:00. */
function formatOffset(offset: number): string {
  // Splits the size without its sign: -570 gives 09 and 30, hence -09:30. The sign is added apart,
  // since -30 has zero hours and would lose it there.
  const parts = [Math.trunc(Math.abs(offset) / 60), Math.abs(offset) % 60].map((part) => String(part).padStart(2, '0'));
  return (offset < 0 ? '-' : '+') + parts.join(':');
}
