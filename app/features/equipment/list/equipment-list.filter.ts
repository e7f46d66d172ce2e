/*
 * Declares what the equipment list can be filtered by, with the label and the choices of each
 * filter that has them. The units and the sub-categories have no label and are tied to the
 * property and the category by `dependentKeys`.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { EquipmentRecord } from '../api/equipment';
import { equipmentMainCategoryI18n } from '../api/equipment-category-labels';
import { EquipmentAssignmentStatusLabels, EquipmentCheckUpStatusLabels, EquipmentWarrantyStatusLabels } from '../api/equipment-labels';

/**
 * The counters above the list set `assignment_status`, `service_check_up` and `warranty_status` by
 * name, so renaming one here means renaming it there.
 */
export const equipmentListFilter = new ListFilter<EquipmentRecord>({
  property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'] },
  unit_id: { isMultiple: true },
  assignment_status: {
    label: $localize`Equipment status`,
    options: transMapper(EquipmentAssignmentStatusLabels),
    // A counter above sets it.
    isAlwaysVisible: false,
  },
  category_id: {
    label: $localize`Category & Sub-category`,
    options: transMapper(equipmentMainCategoryI18n),
    dependentKeys: ['subcategory_id'],
  },
  subcategory_id: { isMultiple: true },
  service_check_up: { label: $localize`Check Up`, options: transMapper(EquipmentCheckUpStatusLabels) },
  warranty_status: { label: $localize`Warranty status`, options: transMapper(EquipmentWarrantyStatusLabels) },
});
