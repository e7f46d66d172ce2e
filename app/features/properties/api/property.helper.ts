/*
 * Turns properties and units into the text that screens show: names, with the unit where it tells
 * homes apart, and lists of features and amenities.
 */
import type { Property } from './property';
import { CommunityAmenityLabels } from './property-labels';
import { PropertyType } from './property-terms';
import type { Unit } from './unit';
import { UnitFeatureLabels } from './unit-labels';

/** Whoever may not see it has no name for it. */
type Named = { readonly name?: string | null; readonly type?: PropertyType } | null | undefined;

const unitName = (name: string) => $localize`Unit ${name}:name:`;

export class PropertyHelper {
  static isMulti(property: Named): boolean {
    // A missing property counts as not multi.
    return property?.type === PropertyType.Multi;
  }

  static getName(property: Named, unit?: string | null): string {
    // Null means hidden and must be checked before the test for empty names, which would turn it
    // into an empty text. An undefined name or property does give ''.
    if (property?.name === null) return $localize`Hidden property`;
    if (!property?.name) return '';
    return this.isMulti(property) && unit ? `${property.name}, ${unitName(unit)}` : property.name;
  }

  /** Within a list in lanes, the property stands above them. */
  static getSwimlaneName(isGrouped: boolean, property: Named, unit?: string | null): string {
    if (!isGrouped) return this.getName(property, unit);
    // For unit '2' of the multi-unit property 'Oak', a grouped list shows 'Unit 2' and any other
    // 'Oak, Unit 2'. Without a unit, or for another type, the grouped name is empty.
    return this.isMulti(property) && unit ? unitName(unit) : '';
  }

  static getFeatures({ features, custom_features }: Pick<Unit, 'features' | 'custom_features'>): string[] {
    return [...features.map((feature) => UnitFeatureLabels[feature]), ...custom_features];
  }

  static getAmenities({ amenities, custom_amenities }: Pick<Property, 'amenities' | 'custom_amenities'>): string[] {
    return [...amenities.map((amenity) => CommunityAmenityLabels[amenity]), ...custom_amenities];
  }
}
