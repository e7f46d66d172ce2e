import type { ListingFilter } from './types';

const lists = ['Bounds', 'PropertyTypes'];

/** Of the address, these belong to the search. */
export const queryKeys = [
  ...['Limit', 'Page', 'SortType', 'Bounds', 'PropertyTypes', 'AreSmallDogsAllowed', 'AreLargeDogsAllowed', 'AreCatsAllowed'],
  ...['MinPrice', 'MaxPrice', 'MinBedrooms', 'MaxBedrooms', 'MinBathrooms', 'MaxBathrooms'],
  ...['MinYearBuilt', 'MaxYearBuilt', 'MinSquareFeet', 'MaxSquareFeet'],
] as const satisfies (keyof ListingFilter)[] as readonly string[];

function valueOf(key: string, text: string): unknown {
  if (lists.includes(key)) return key === 'Bounds' ? text.split(',').map(Number) : text.split(',');
  if (text === 'true' || text === 'false') return text === 'true';
  return text.trim() && Number.isFinite(Number(text)) ? Number(text) : text;
}

/** Anything but four numbers is no part of the world. */
const isSound = (key: string, value: unknown): boolean =>
  key !== 'Bounds' || (Array.isArray(value) && value.length === 4 && value.every(Number.isFinite));

/** Pages that route by the hash keep the filters to themselves. */
export class ListingQueryParams {
  static getQueryParams(): ListingFilter {
    if (location.hash) return {};
    const found = [...new URLSearchParams(location.search)]
      .filter(([key, text]) => queryKeys.includes(key) && text)
      .map(([key, text]) => [key, valueOf(key, text)] as const)
      .filter(([key, value]) => isSound(key, value));
    return Object.fromEntries(found);
  }

  /** A step of the map replaces the one before: "Back" leads back to what was chosen. */
  static updateQueryParams(changes: ListingFilter, isStep = true): void {
    if (location.hash) return;
    const query = new URLSearchParams(location.search);
    for (const [key, value] of Object.entries(changes)) {
      const text = String(value ?? '');
      if (text) query.set(key, text);
      else query.delete(key);
    }
    const address = `${location.pathname}?${query}`;
    if (isStep) history.pushState(history.state, '', address);
    else history.replaceState(history.state, '', address);
  }
}
