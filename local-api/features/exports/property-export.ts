import { type PropertyRow, properties, unitsOf } from '../properties/properties';
import type { Call } from '../../core/call';
import { listExport } from './list-export.part';

const columns = {
  'Property name': ({ name }: PropertyRow) => name,
  'Street address': ({ address1 }: PropertyRow) => address1,
  City: ({ city }: PropertyRow) => city,
  State: ({ state }: PropertyRow) => state,
  Zip: ({ zip }: PropertyRow) => zip,
  Units: ({ id }: PropertyRow, call: Call) => unitsOf(id, call).length,
};

export const propertyExport = listExport('properties_xlsx', 'properties', properties, columns);
export const propertyText = listExport('properties_csv', 'properties', properties, columns);
