import type { ScreeningAddress } from '@app/features/screening/api/screening-request-body';
import { allZipCodes } from '../geocode/zip-codes';

/** The first three digits say in which part of a state somebody lives. */
const region = (zip: string): string => zip.trim().slice(0, 3);

/** What is wrong with the ZIP code of an address: bureaus would send the order back. Of regions that nobody here knows, nothing is said. */
export function zipFault({ state, zip }: Pick<ScreeningAddress, 'state' | 'zip'>): string | undefined {
  if (!/^\d{5}(-\d{4})?$/.test(zip.trim())) return 'Must be a ZIP code of five digits.';
  const near = [...allZipCodes()].filter((known) => region(known.zip) === region(zip));
  return near.length && !near.some(({ town }) => town.state === state)
    ? `This ZIP code belongs to another state than ${state}.`
    : undefined;
}
