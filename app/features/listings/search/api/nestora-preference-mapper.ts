import { Bathrooms, Bedrooms } from '@app/features/properties/api/unit-terms';

export class RentalPriceConfig {
  /** The end of the scale: from here on there is no limit. */
  static readonly MAX_RENTAL_PRICE = 10_000;
}

/** Between what a renter chooses and what the host keeps of it. "Five" stands for five and more. */
export class NestoraPreferenceMapper {
  static getBedsData(chosen: readonly number[] | null | undefined) {
    const [min_bedrooms, max_bedrooms] = rangeOf(chosen, Bedrooms.Five);
    return { min_bedrooms, max_bedrooms };
  }

  static getBathroomData(chosen: readonly number[] | null | undefined) {
    const [min_bathrooms, max_bathrooms] = rangeOf(chosen, Bathrooms.Five);
    return { min_bathrooms, max_bathrooms };
  }

  static getBeds({ min_bedrooms, max_bedrooms }: { min_bedrooms?: number | null; max_bedrooms?: number | null }): number[] {
    return valuesIn(Bedrooms, min_bedrooms, max_bedrooms ?? Bedrooms.Five);
  }

  static getBaths({ min_bathrooms, max_bathrooms }: { min_bathrooms?: number | null; max_bathrooms?: number | null }): number[] {
    return valuesIn(Bathrooms, min_bathrooms, max_bathrooms ?? Bathrooms.Five);
  }

  static getPrices({ min, max }: { min?: number | null; max?: number | null }) {
    const [least, most] = min && max && min > max ? [max, min] : [min, max];
    return { min_price: least || 0, max_price: most && most < RentalPriceConfig.MAX_RENTAL_PRICE ? most : null };
  }
}

/** From the least to the most, in whichever order they were chosen. */
function rangeOf(chosen: readonly number[] | null | undefined, open: number): [number | null, number | null] {
  if (!chosen?.length) return [null, null];
  const max = Math.max(...chosen);
  return [Math.min(...chosen), max === open ? null : max];
}

const valuesIn = (terms: object, min: number | null | undefined, max: number): number[] =>
  min ? Object.values(terms).filter((value) => typeof value === 'number' && value >= min && value <= max) : [];
