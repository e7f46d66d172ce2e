import type { Model } from '@app/core/http/api-record';
import type { UserRecord } from '@app/core/user/user';
import type { PropertyRecord } from '@app/features/properties/api/property';
import type { UnitRecord } from '@app/features/properties/api/unit';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';

/** The tasks of a series are rows of their own, made together. */
export interface TaskRecurringRecord {
  type: 'task_recurring';
  section: 'calendar';
  attributes: { frequency: RecurrenceFrequency; /** Its day belongs to the series. */ end_date: string };
  written: TaskRecurringForm;
}

/** Something to be done. A reminder is the same, entered where a date is asked for. */
export interface TaskRecord {
  type: 'task';
  section: 'calendar';
  attributes: {
    title: string;
    text: string | null;
    /** When it is due: a moment as ISO text with "Z", or "yyyy-MM-dd" for a whole day, which is the same day in every zone. */
    remind_date: string | null;
    is_full_day: boolean;
    is_resolved: boolean;
    is_recurring: boolean;
    created_at: string;
  };
  relations: {
    author: UserRecord | null;
    assignee: UserRecord | null;
    property: PropertyRecord | null;
    unit: UnitRecord | null;
    recurring: TaskRecurringRecord | null;
    /** The account to which it belongs. */
    user: UserRecord;
  };
  filters: {
    search: string;
    is_resolved: boolean;
    property_id: number[];
    unit_id: number[];
    assignee_ids: number[];
    date: { gte?: string; lte?: string };
    frequency_type: RecurrenceFrequency[];
  };
  /** Whatever has no date comes last. */
  sorts: 'is_resolved' | 'remind_date' | 'due';
  written: TaskForm & { is_resolved: boolean };
}

export type Task = Model<TaskRecord>;
export type TaskRecurring = Model<TaskRecurringRecord>;

/** As forms send it; other records travel by their plain ids. */
export interface TaskForm {
  title: string;
  text: string | null;
  remind_date: string | null;
  is_full_day: boolean;
  property_id: number | null;
  unit_id: number | null;
  assignee_id: number | string | null;
}

export interface TaskRecurringForm extends Omit<TaskForm, 'remind_date'> {
  /** The first task's `remind_date`. */
  started_at: string;
  frequency: RecurrenceFrequency;
  end_date: string;
}

export enum TaskStatisticKey {
  NotResolved = 'not_resolved',
  Resolved = 'resolved',
  /** Open ones that are due today. */
  Today = 'today',
  Recurring = 'recurring',
}

export type TaskStatistics = Record<TaskStatisticKey, number>;
