import type { Model } from '@app/core/http/api-record';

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
  attributes: { status: MaintenanceRecurringStatus };
}

/** A series, by which the host posts requests. */
export interface MaintenanceRecurringRecord {
  type: 'maintenance_request_recurring';
  section: 'workorders';
  attributes: {
    title: string;
    period: RecurringRequestFrequency;
    days_before: ReminderDayOffset;
    start_date: string;
    end_date: string;
  };
  relations: { meta: MaintenanceRecurringMetaRecord };
}

export type MaintenanceRecurring = Model<MaintenanceRecurringRecord>;
