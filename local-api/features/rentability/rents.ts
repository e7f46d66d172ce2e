import { UnitType } from '@app/features/properties/api/unit-terms';

/** Samples of monthly rents, in US dollars, by the number of bedrooms from none on. */
const rents: Readonly<Partial<Record<UnitType, readonly number[]>>> = {
  [UnitType.Room]: [720, 780, 840, 900, 950],
  [UnitType.Apartment]: [1180, 1420, 1790, 2260, 2740],
  [UnitType.Multiplex]: [1090, 1350, 1680, 2090, 2530],
  [UnitType.SingleUnit]: [1260, 1540, 1930, 2410, 2980],
};

/** What a fifth of all such homes stays below, the one in the middle, and what a fifth goes beyond. */
const spread = [0.86, 1, 1.17];

export interface Rent {
  readonly bedrooms: string;
  readonly amounts: readonly number[];
}

export const rentsOf = (type: UnitType): readonly Rent[] =>
  (rents[type] ?? []).map((rent, count) => ({
    bedrooms: count ? String(count) : 'Studio',
    amounts: spread.map((part) => Math.round((rent * part) / 5) * 5),
  }));
