/*
 * Gives the global search an icon and a page address for hits among properties.
 */
import { type GlobalSearchItem, GlobalSearchType, type GlobalSearchTypeConfig } from '@app/shell/search/global-search';
import { PropertyRoute, PropertyUnitRoute } from './property-route';

/** A unit's page lies below its property. */
function getPropertyUrl({ system_type, relation_id, relation_item }: GlobalSearchItem): string {
  // For a unit, `relation_item` is the property and `relation_id` the unit itself; its address
  // needs both.
  return system_type === 'unit' && relation_item?.id
    ? PropertyUnitRoute.View(relation_item.id, relation_id)
    : PropertyRoute.View(relation_id);
}

export const PropertyGlobalSearchConfig: GlobalSearchTypeConfig = {
  [GlobalSearchType.Properties]: { icon: 'ri-building-line', url: getPropertyUrl },
};
