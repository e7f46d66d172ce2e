import { EquipmentAssignmentStatus, EquipmentWarrantyStatus } from './equipment';

export const EquipmentAssignmentStatusLabels: Record<EquipmentAssignmentStatus, string> = {
  [EquipmentAssignmentStatus.Assigned]: $localize`Assigned`,
  [EquipmentAssignmentStatus.Unassigned]: $localize`Unassigned`,
};

export const EquipmentWarrantyStatusLabels: Record<EquipmentWarrantyStatus, string> = {
  [EquipmentWarrantyStatus.Active]: $localize`Active`,
  [EquipmentWarrantyStatus.ExpireSoon]: $localize`Expires soon`,
  [EquipmentWarrantyStatus.Expired]: $localize`Expired`,
};
