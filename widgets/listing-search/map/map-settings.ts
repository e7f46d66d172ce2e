import type { ListingFilter } from '../types';

export const ListingMapSettings = {
  /** Above it, what is seen can be kept as a preference. */
  preferencesAllowedZoom: 11,
  /** Below it, one sees more than a town and what lies around it. */
  townZoom: 8,
  /** Milliseconds after a move. */
  debounceTime: 700,
  pointsLimit: 3000,
  defaultBounds: [-118.25814662207415, 25.98688102153166, -83.76782602739571, 47.91023550613531],
} as const;

/** Where the world ends. */
export const validate = (bounds: readonly number[]): number[] => bounds.map((bound) => Math.min(180, Math.max(-180, bound)));

export const initialBounds = ({ Bounds }: ListingFilter): readonly number[] =>
  Bounds?.length === 4 ? Bounds : ListingMapSettings.defaultBounds;
