/*
 * Works out links and short texts from the unit or property passed in, and keeps no state. Whether
 * a property is multi decides the link and the count, while the rules for the type of a unit
 * decide whether its rooms are mentioned at all.
 */
import { pluralForm } from '@app/ui/services/text/plural-form';
import type { Property } from '../api/property';
import type { Unit } from '../api/unit';
import { UnitFieldRules } from '../api/unit-field-rules';
import { BathroomLabels, BedroomLabels } from '../api/unit-labels';
import { PropertyRoute, PropertyUnitRoute } from '../api/property-route';
import { PropertyHelper } from '../api/property.helper';

/** The only unit of a property has the page of that property. */
export const unitLink = ({ id, property }: Pick<Unit, 'id' | 'property'>): string =>
  PropertyHelper.isMulti(property) ? PropertyUnitRoute.View(property.id, id) : PropertyRoute.View(property.id);

/** Nothing where the type of the unit has none. */
export const bedroomsOf = ({ type, bedrooms }: Pick<Unit, 'type' | 'bedrooms'>): string | null =>
  bedrooms && UnitFieldRules.checkPermission(type, 'beds') ? BedroomLabels[bedrooms] : null;

/**
 * Null as well when no number was entered. A value whose type has no bathrooms is held back before
 * its label is looked up.
 */
export const bathroomsOf = ({ type, bathrooms }: Pick<Unit, 'type' | 'bathrooms'>): string | null =>
  bathrooms && UnitFieldRules.checkPermission(type, 'baths') ? BathroomLabels[bathrooms] : null;

/** "Single unit", "4 Units" */
export function countUnits(property: Property): string {
  // Read before the check below, so `meta` has to be there for a single unit too.
  const { units_count: count } = property.meta;
  if (!PropertyHelper.isMulti(property)) return $localize`Single unit`;
  return `${count} ${pluralForm(count, { single: $localize`Unit`, plural: $localize`Units` })}`;
}
