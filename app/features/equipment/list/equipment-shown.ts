import type { JsonApiQuery } from '@app/core/http/json-api-query';
import type { EquipmentRecord } from '../api/equipment';

/** What a card tells of a piece of equipment. The newest come first. */
export const equipmentShown: Partial<JsonApiQuery<EquipmentRecord>> = {
  fields: { property_equipment: ['make', 'category_id'], property: ['name', 'type'], units: ['name'] },
  include: ['avatar', 'unit', 'property'],
  sort: '-created_at',
};
