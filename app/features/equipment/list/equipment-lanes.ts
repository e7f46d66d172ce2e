import type { FiltersOf } from '@app/core/http/api-record';
import type { Property } from '@app/features/properties/api/property';
import { PropertySelectHelper } from '@app/features/properties/api/property-select.helper';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import { EquipmentAssignmentStatus, type EquipmentRecord } from '../api/equipment';

type Filter = FiltersOf<EquipmentRecord>;

export interface EquipmentLane {
  /** None for what is unassigned. */
  property?: Property;
  count: number;
  /** Finds what stands in it. */
  filter: Filter;
}

/** One for each property, and after the last of them one for what is unassigned. */
export function toLanes({ list, pagination }: ListAnswer<Property>, filter: Filter, unassigned: number): ListAnswer<EquipmentLane> {
  const lanes: EquipmentLane[] = list.map((property) => ({
    property,
    count: property.meta.equipment_count ?? 0,
    filter: PropertySelectHelper.transformToRequest(property, filter) as unknown as Filter,
  }));
  if (!unassigned) return { list: lanes, pagination };
  if (pagination.current_page === pagination.total_pages) {
    lanes.push({ count: unassigned, filter: { ...filter, assignment_status: EquipmentAssignmentStatus.Unassigned } });
  }
  return { list: lanes, pagination: { ...pagination, count: lanes.length, total: pagination.total + 1 } };
}
