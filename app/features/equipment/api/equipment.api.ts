/*
 * Binds the generic resource API to the equipment endpoints and record type.
 */
import { Injectable } from '@angular/core';
import { ResourceApi } from '@app/core/http/resource-api';
import type { EquipmentRecord } from './equipment';

type Id = number | string;

export class EquipmentEndpoints {
  static readonly TYPE = 'property_equipment';
  static readonly ENDPOINT = '/property/equipment';
  static readonly ITEM = (id: Id) => `${EquipmentEndpoints.ENDPOINT}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class EquipmentApi extends ResourceApi<EquipmentRecord> {
  protected readonly config = EquipmentEndpoints;
  /**
   * The keys are relations of EquipmentRecord; author and maintenance_request_recurring are not
   * among them.
   */
  protected override readonly written = { avatar: 'avatar', files: 'file', property: 'property', unit: 'units' } as const;
}
