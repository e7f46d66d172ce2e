/*
 * Narrows the parameters of a list to the chosen property and to those of its units that were
 * already asked for.
 */
import type { Property } from './property';
import { PropertyHelper } from './property.helper';

interface Chosen extends Pick<Property, 'id' | 'type'> {
  units?: readonly { id: number | string }[];
}

/** What a list asks for once a property is chosen. */
export class PropertySelectHelper {
  static transformToRequest<Params extends { unit_id?: readonly (number | string)[] | null }>(
    { id, type, units = [] }: Chosen,
    params: Params,
  ) {
    // Ids may be numbers or text, so both sides are compared as numbers. Asked for '11' and '12',
    // a multi-unit property with units 11 and 13 keeps 11; other types get null.
    const asked = new Set(params.unit_id?.map(Number));
    const unit_id = PropertyHelper.isMulti({ type }) ? units.map((unit) => unit.id).filter((unitId) => asked.has(Number(unitId))) : null;
    return { ...params, property_id: [id], unit_id };
  }
}
