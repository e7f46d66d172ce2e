import type { FiltersOf, Model } from '@app/core/http/api-record';
import type { AvatarRecord } from '@app/core/model/avatar-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';
import type { MaintenanceRecurringRecord } from '@app/features/maintenance/api/maintenance-recurring';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { EquipmentMainCategory } from './equipment-categories';

declare module '@app/features/properties/api/property' {
  interface CountedAtProperty {
    equipment: FiltersOf<EquipmentRecord>;
  }
}

export enum EquipmentAssignmentStatus {
  Assigned = 'assigned',
  Unassigned = 'unassigned',
}

export enum EquipmentWarrantyStatus {
  Active = 'active',
  /** Within 30 days. */
  ExpireSoon = 'expire_soon',
  Expired = 'expired',
}

/** Whether the next check-ups post themselves. */
export enum EquipmentCheckUpStatus {
  Scheduled = 'scheduled',
  NotScheduled = 'not_scheduled',
}

/** What a list tells of all that was found, for whoever asks. */
export enum EquipmentListMeta {
  UnassignedCount = 'unassigned_count',
  NotScheduledCount = 'not_scheduled_count',
  ExpireSoonCount = 'expire_soon_count',
  TotalCount = 'total_count',
}

/** An appliance or installation that a landlord keeps on record. */
export interface EquipmentRecord {
  type: 'property_equipment';
  section: 'properties';
  attributes: {
    /** The brand. */
    make: string;
    /** One of `equipmentCategoryIds`. */
    category_id: number;
    model_number: string | null;
    /** The serial number. */
    vin_number: string | null;
    price: number | null;
    install_date: string | null;
    warranty_expiration_date: string | null;
    life_time_warranty: boolean;
    /** With markup. */
    notes: string | null;
    created_at: string;
  };
  relations: {
    avatar: AvatarRecord | null;
    files: StoredFileRecord[];
    /** None while it is unassigned. */
    property: PropertyRecord | null;
    /** None for what belongs to the whole house. */
    unit: UnitRecord | null;
    author: UserRecord | null;
    /** Its check-ups, the latest series of them. */
    maintenance_request_recurring?: MaintenanceRecurringRecord | null;
  };
  filters: {
    search: string;
    property_id: number[];
    unit_id: number[];
    category_id: EquipmentMainCategory;
    subcategory_id: number[];
    warranty_status: EquipmentWarrantyStatus;
    assignment_status: EquipmentAssignmentStatus;
    service_check_up?: EquipmentCheckUpStatus;
    with_meta?: EquipmentListMeta[];
  };
  sorts: 'created_at';
  meta: { [Name in EquipmentListMeta]?: number };
}

export type Equipment = Model<EquipmentRecord>;

/** Nothing where no warranty is known. Days are written "yyyy-MM-dd"; `soon` is the last that counts as such. */
export function warrantyStatusOf(
  { life_time_warranty, warranty_expiration_date: end }: Pick<Equipment, 'life_time_warranty' | 'warranty_expiration_date'>,
  today: string,
  soon: string,
): EquipmentWarrantyStatus | undefined {
  if (life_time_warranty) return EquipmentWarrantyStatus.Active;
  if (!end) return undefined;
  if (end < today) return EquipmentWarrantyStatus.Expired;
  return end <= soon ? EquipmentWarrantyStatus.ExpireSoon : EquipmentWarrantyStatus.Active;
}
