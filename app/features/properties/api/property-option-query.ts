import { JsonApiFilterQuery } from '@app/core/http/json-api-query';
import type { PropertyRecord } from './property';

/** What a field that chooses a property asks for, whatever else the query names. */
export class PropertyOptionQuery extends JsonApiFilterQuery<PropertyRecord> {
  override fields = {
    property: ['name', 'address1', 'cityAddress', 'type', 'currency'],
    units: ['name', 'is_rented'],
  } as JsonApiFilterQuery<PropertyRecord>['fields'];
  override include = ['units'] as JsonApiFilterQuery<PropertyRecord>['include'];
}
