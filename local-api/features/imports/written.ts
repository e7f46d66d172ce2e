import { Country } from '@app/core/model/country';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { isUsState, usStateCode } from '@app/ui/forms/options/us-state.options';

/** What people write into spreadsheets, whatever its case, and without blanks and punctuation at its ends. */
export const bare = (text: string): string =>
  text
    .toLowerCase()
    .replace(/[\s\p{Pd}]+/gu, ' ')
    .replace(/^[\s\p{P}]+|[\s\p{P}]+$/gu, '');

export const isSame = (one: string, other: string): boolean => bare(one) === bare(other);

/** The value with this label. */
export const findKey = (labels: Readonly<Record<number, string>>, name: string): number =>
  Number(Object.entries(labels).find(([, label]) => isSame(label, name))?.[0]);

/** How people write them beside their codes and names. */
const otherNames: Record<string, string> = { usa: 'US', 'united states of america': 'US', uk: 'GB' };

/** Its code. Anything unknown stays as it was written, so that it can be told. */
export function readCountry(name: string): string {
  const plain = bare(name.replaceAll('.', ''));
  return CountryOptions.find(({ key, value }) => isSame(key, otherNames[plain] ?? plain) || isSame(value, name))?.key ?? name;
}

/** Spreadsheet programs take ZIP codes for numbers, and hold 2108 where 02108 was typed. */
export function withWholeZip<Place extends { country?: unknown; state?: unknown; zip?: unknown }>(place: Place): Place {
  const { country, state, zip } = place;
  const isInUs = country ? country === Country.USA : isUsState(usStateCode(String(state)));
  return isInUs && /^\d{1,4}$/.test(String(zip)) ? { ...place, zip: String(zip).padStart(5, '0') } : place;
}
