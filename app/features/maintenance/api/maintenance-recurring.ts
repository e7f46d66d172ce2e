import type { Model } from '@app/core/http/api-record';
import type { UserRecord } from '@app/core/user/user';
import type { EquipmentRecord } from '@app/features/equipment/api/equipment';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { MaintenanceCategoryRecord } from '../category/api/maintenance-category';
import type { MaintenanceAssignmentState } from './maintenance-terms';

export enum MaintenanceRecurringStatus {
  Active = 'active',
  Future = 'future',
  Ended = 'ended',
}

export class MaintenanceRecurringStatusHelper {
  static readonly isActive = (status: MaintenanceRecurringStatus | undefined) => status === MaintenanceRecurringStatus.Active;
  static readonly isFuture = (status: MaintenanceRecurringStatus | undefined) => status === MaintenanceRecurringStatus.Future;
  static readonly isEnded = (status: MaintenanceRecurringStatus | undefined) => status === MaintenanceRecurringStatus.Ended;
}

/** Numbers of their own: those of `RecurrenceFrequency` differ. */
export enum RecurringRequestFrequency {
  Weekly = 1,
  TwoWeekly = 2,
  Monthly = 3,
  Quarterly = 4,
  Semiannually = 5,
  Annually = 6,
  EveryTwoMonth = 7,
  EveryTwoYears = 8,
}

/** So many days before the service a request is posted. */
export enum ReminderDayOffset {
  SameDay = 0,
  FiveDays = 5,
  TenDays = 10,
  FifteenDays = 15,
  ThirtyDays = 30,
  FortyFiveDays = 45,
}

export interface MaintenanceRecurringMetaRecord {
  type: 'maintenance_request_recurring_meta';
  attributes: {
    status: MaintenanceRecurringStatus;
    /** Some that it has posted are still there. */
    has_maintenance_requests: boolean;
  };
}

/** A series, by which the host posts requests. */
export interface MaintenanceRecurringRecord {
  type: 'maintenance_request_recurring';
  section: 'workorders';
  attributes: {
    title: string;
    /** With markup. */
    description: string | null;
    /** The deepest one. */
    category_id: number;
    period: RecurringRequestFrequency;
    days_before: ReminderDayOffset;
    /** Of the first service. */
    start_date: string;
    end_date: string;
    /** Of the last service that has its request. */
    last_date: string | null;
    created_at: string;
    /** Whose check-ups it plans. */
    equipment_id: number | null;
  };
  relations: {
    meta: MaintenanceRecurringMetaRecord;
    property: PropertyRecord | null;
    unit: UnitRecord | null;
    equipment: EquipmentRecord | null;
    author: UserRecord | null;
    /** From the main category down. */
    categories: MaintenanceCategoryRecord[];
  };
  filters: {
    search: string;
    display: MaintenanceRecurringStatus;
    property_id: number;
    unit_id: number;
    period: RecurringRequestFrequency;
    /** With all below it. */
    category_id: number;
    subcategory_id: number[];
    equipment_status: MaintenanceAssignmentState;
  };
  sorts: 'created_at';
  written: MaintenanceRecurringBody;
}

/** A new series. It is for one piece of equipment, repeats a request, or neither. */
export interface MaintenanceRecurringBody {
  title: string;
  description: string | null;
  category_id: number;
  property_id: number;
  unit_id: number | null;
  period: RecurringRequestFrequency;
  days_before: ReminderDayOffset;
  /** The first service. */
  next_date: string;
  end_date: string;
  equipment_id?: number;
  maintenance_request_id?: number;
}

export type MaintenanceRecurring = Model<MaintenanceRecurringRecord>;

/** Whether a request belongs to a series that still runs, or will. */
export const isRecurring = ({ recurring }: { recurring?: Pick<MaintenanceRecurring, 'meta'> | null }): boolean =>
  !!recurring && !MaintenanceRecurringStatusHelper.isEnded(recurring.meta.status);
