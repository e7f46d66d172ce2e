/*
 * Holds the translated labels for the states of equipment and picks an icon by category. The
 * tables are typed by their enums, so a new member needs an entry here before the code compiles.
 */
import { EquipmentAssignmentStatus, EquipmentCheckUpStatus, EquipmentWarrantyStatus } from './equipment';
import { EquipmentMainCategory, mainCategoryOf } from './equipment-categories';

export const EquipmentAssignmentStatusLabels: Record<EquipmentAssignmentStatus, string> = {
  [EquipmentAssignmentStatus.Assigned]: $localize`Assigned`,
  [EquipmentAssignmentStatus.Unassigned]: $localize`Unassigned`,
};

export const EquipmentCheckUpStatusLabels: Record<EquipmentCheckUpStatus, string> = {
  [EquipmentCheckUpStatus.Scheduled]: $localize`Scheduled`,
  [EquipmentCheckUpStatus.NotScheduled]: $localize`Not scheduled`,
};

export const EquipmentWarrantyStatusLabels: Record<EquipmentWarrantyStatus, string> = {
  [EquipmentWarrantyStatus.Active]: $localize`Active`,
  [EquipmentWarrantyStatus.ExpireSoon]: $localize`Expires soon`,
  [EquipmentWarrantyStatus.Expired]: $localize`Expired`,
};

/**
 * Kept by main category, so equipmentIcon first goes up from the sub-category: 10 leads to 1 and
 * the fridge. An id with nothing above it, such as 6, takes the icon of Other.
 */
const icons: Record<EquipmentMainCategory, string> = {
  [EquipmentMainCategory.Appliance]: 'ri-fridge-line',
  [EquipmentMainCategory.Exterior]: 'ri-home-gear-line',
  [EquipmentMainCategory.Household]: 'ri-lightbulb-line',
  [EquipmentMainCategory.Pool]: 'ri-drop-line',
  [EquipmentMainCategory.Yard]: 'ri-plant-line',
  [EquipmentMainCategory.Other]: 'ri-tools-line',
};

/** Where there is no photo. */
export const equipmentIcon = (categoryId: number): string => icons[mainCategoryOf(categoryId) ?? EquipmentMainCategory.Other];
