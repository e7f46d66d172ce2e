/*
 * Sets up the inherited `ResourceApi` for keys by giving it their endpoints and the relations it
 * deals with.
 */
import { Injectable } from '@angular/core';
import { ResourceApi } from '@app/core/http/resource-api';
import type { PropertyKeyRecord } from './property-key';

type Id = number | string;

export class PropertyKeyEndpoints {
  static readonly TYPE = 'property_key';
  static readonly ENDPOINT = '/property/keys';
  static readonly ITEM = (id: Id) => `${PropertyKeyEndpoints.ENDPOINT}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class PropertyKeyApi extends ResourceApi<PropertyKeyRecord> {
  protected readonly config = PropertyKeyEndpoints;
  /**
   * The names on the left are relations of `PropertyKeyRecord`. `unit` maps to the plural, the
   * same word as `UnitEndpoints.TYPE`.
   */
  protected override readonly written = { avatar: 'avatar', property: 'property', unit: 'units' } as const;
}
