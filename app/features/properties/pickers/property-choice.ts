import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { Property } from '../api/property';

/** A unit as the fields that choose one know it: a record and an option at once. */
export interface UnitChoice extends SelectOption<number> {
  id: string;
  name: string;
}

export type PropertyChoice = Pick<Property, 'id' | 'name' | 'address1' | 'cityAddress' | 'type' | 'currency'> & { units: UnitChoice[] };

export const toUnitChoice = ({ id, name, is_rented }: { id: string; name: string; is_rented?: boolean }): UnitChoice => ({
  id,
  name,
  key: Number(id),
  value: name,
  note: is_rented === false ? $localize`Vacant` : undefined,
});

export const toPropertyChoice = (property: Property): PropertyChoice => ({ ...property, units: property.units.map(toUnitChoice) });
