/*
 * Decides whether a field applies to a type of unit, from a list of allowed fields for some types
 * and a list of excluded ones for others.
 */
import { UnitType } from './unit-terms';

/** As screens name them. */
export type UnitField =
  | 'mls'
  | 'beds'
  | 'baths'
  | 'size'
  | 'deposit'
  | 'market_rent'
  | 'parking_type'
  | 'laundry_type'
  | 'air_conditioning_type'
  | 'features'
  | 'amenities'
  | 'pets'
  | 'furnished'
  | 'smoking'
  | 'unit_photo'
  | 'attachments'
  | 'property_name'
  | 'unit_name'
  | 'unit_type'
  | 'description';

const parking: UnitField[] = ['unit_photo', 'attachments', 'property_name', 'unit_name', 'unit_type', 'market_rent', 'description', 'size'];
/**
 * A type without an entry here allows whatever `never` does not exclude.
 */
const only: Partial<Record<UnitType, UnitField[]>> = { [UnitType.Parking]: parking, [UnitType.Storage]: [...parking, 'deposit'] };
const never: Partial<Record<UnitType, UnitField[]>> = {
  [UnitType.Room]: ['mls'],
  [UnitType.Commercial]: ['beds', 'laundry_type', 'furnished', 'smoking', 'pets', 'amenities'],
};

/** Which fields make sense for which kind of unit: a parking space has no bedrooms. */
export class UnitFieldRules {
  static checkPermission(type: UnitType | null | undefined, field: UnitField): boolean {
    // Without a type everything is allowed. Parking refuses 'beds' because its list lacks it, Room
    // refuses 'mls' because of `never`, and Apartment, which is in neither table, allows both.
    return !type || ((only[type]?.includes(field) ?? true) && !never[type]?.includes(field));
  }
}
