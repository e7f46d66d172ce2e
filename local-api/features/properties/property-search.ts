/*
 * Turns rows of properties and units into entries for the search, both under the type Properties.
 * Undefined stands for no entry: an archived property has none, nor has a unit whose property is
 * missing, archived or single.
 */
import { PropertyType } from '@app/features/properties/api/property-terms';
import { GlobalSearchType } from '@app/shell/search/global-search';
import { searched } from '../search/searched.part';
import { properties, units } from './properties';

export const propertySearch = searched(properties, GlobalSearchType.Properties, ({ name, address1, city, state, zip, archived_at }) =>
  archived_at ? undefined : { system_type: 'property', title: name, description: `${address1}, ${city}, ${state} ${zip}` },
);

/** The only unit of a property is found as that property. */
export const unitSearch = searched(units, GlobalSearchType.Properties, ({ name, property_id }, { store }) => {
  // The unit row holds only property_id, while title and relation need the property's name.
  const property = store.find(properties, property_id);
  if (!property || property.archived_at || property.type === PropertyType.Single) return undefined;
  return { system_type: 'unit', title: `${property.name}, Unit ${name}`, name, relation_item: { id: property.id, name: property.name } };
});
