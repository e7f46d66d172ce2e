import type { ScreeningAddress } from '@app/features/screening/api/screening-request-body';
import { towns } from '../geocode/towns';

/** The first three digits say in which part of a state somebody lives. */
const region = (zip: string): string => zip.trim().slice(0, 3);
const plain = (name: string): string => name.trim().toLowerCase();

/** What doesn't belong together, by field. Bureaus would send the order back. Of towns that nobody here knows, only the region counts. */
export function placeErrors({
  city,
  state,
  zip,
}: Pick<ScreeningAddress, 'city' | 'state' | 'zip'>): Partial<Record<'state' | 'zip', string>> {
  if (!/^\d{5}(-\d{4})?$/.test(zip.trim())) return { zip: 'Must be a ZIP code of five digits.' };
  const [town] = towns.filter((known) => plain(known.city) === plain(city));
  if (town && town.state !== state) return { state: `${city} is in another state.` };
  if (town && region(town.zip) !== region(zip)) return { zip: `This ZIP code doesn’t belong to ${city}, ${state}.` };
  const near = towns.filter((known) => region(known.zip) === region(zip));
  return near.length && !near.some((known) => known.state === state)
    ? { zip: `This ZIP code belongs to another state than ${state}.` }
    : {};
}
