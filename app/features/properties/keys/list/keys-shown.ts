import type { JsonApiQuery } from '@app/core/http/json-api-query';
import type { PropertyKeyRecord } from '../../api/property-key';

/** What a card tells of a key. */
export const keysShown: Partial<JsonApiQuery<PropertyKeyRecord>> = {
  fields: { property_key: ['keyname', 'type'], property: ['name', 'type'], units: ['name'] },
  include: ['avatar', 'unit', 'property'],
};
