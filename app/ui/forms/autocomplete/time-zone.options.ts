import type { SelectOption } from '../options/select-option';

/** All time zones from west to east, with their present offset. */
export function timeZoneOptions(now = new Date()): SelectOption<string>[] {
  return Intl.supportedValuesOf('timeZone')
    .map((zone) => ({ zone, offset: offsetOf(zone, now), name: partOf(zone, 'longGeneric', now), city: cityOf(zone) }))
    .sort((one, other) => one.offset - other.offset || one.name.localeCompare(other.name) || one.city.localeCompare(other.city))
    .map(({ zone, offset, name, city }) => ({ key: zone, value: `${formatOffset(offset)} ${name} - ${city}` }));
}

const cityOf = (zone: string) => zone.split('/').at(-1)!.replaceAll('_', ' ');

function partOf(timeZone: string, timeZoneName: 'longOffset' | 'longGeneric', now: Date): string {
  const parts = new Intl.DateTimeFormat('en-US', { timeZone, timeZoneName }).formatToParts(now);
  return parts.find(({ type }) => type === 'timeZoneName')!.value;
}

/** In minutes. */
function offsetOf(zone: string, now: Date): number {
  const [, sign, hours = 0, minutes = 0] = /([+-])(\d+):(\d+)/.exec(partOf(zone, 'longOffset', now)) ?? [];
  return (Number(hours) * 60 + Number(minutes)) * (sign === '-' ? -1 : 1);
}

function formatOffset(offset: number): string {
  const parts = [Math.trunc(Math.abs(offset) / 60), Math.abs(offset) % 60].map((part) => String(part).padStart(2, '0'));
  return (offset < 0 ? '-' : '+') + parts.join(':');
}
