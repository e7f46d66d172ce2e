/*
 * Turns two bounds of a number of rooms into one short label, led by the lower bound and falling
 * back to the upper.
 */
import { BathroomLabels, BedroomLabels } from '@app/features/properties/api/unit-labels';
import type { Bathrooms, Bedrooms } from '@app/features/properties/api/unit-terms';

type Bound<Rooms> = Rooms | null | undefined;

/** "2", "2+" or "any": the range that a renter wishes. */
export function getRoomsCount(kind: 'bedrooms', min: Bound<Bedrooms>, max: Bound<Bedrooms>): string;
export function getRoomsCount(kind: 'bathrooms', min: Bound<Bathrooms>, max: Bound<Bathrooms>): string;
export function getRoomsCount(kind: 'bedrooms' | 'bathrooms', min: Bound<number>, max: Bound<number>): string {
  const count = min ?? max;
  if (!count) return $localize`any`;
  const label = kind === 'bedrooms' ? BedroomLabels[count as Bedrooms] : BathroomLabels[count as Bathrooms];
  // A min of 2 without a max gives the label of 2 with a plus; 2 to 2, or a max of 2 alone, gives
  // it bare.
  return min && min !== max ? `${label}+` : label;
}
