import { CountryOptions } from '@app/ui/forms/address/country.options';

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
const shortNames: Record<string, string> = { USA: 'US', UK: 'GB' };

/** Its code. Anything unknown stays as it was written, so that it can be told. */
export const readCountry = (name: string): string =>
  CountryOptions.find(({ key, value }) => isSame(key, shortNames[name.trim().toUpperCase()] ?? name) || isSame(value, name))?.key ?? name;
