import type { EntityType } from '@app/core/model/entity-type';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { Task } from '../../task/api/task';

/** What happens to a record on that day. Notes say instead what they are on. */
export enum CalendarEventType {
  Default = 'default',
  DueToday = 'due_today',
  ExpireToday = 'expire_today',
  ExpireTodayUnit = 'expire_today_unit',
  Expire5 = 'expire_5',
  Expire15 = 'expire_15',
  Expire30 = 'expire_30',
  Expire30Unit = 'expire_30_unit',
  Expire60 = 'expire_60',
  Expire90 = 'expire_90',
  Expire120 = 'expire_120',
  RecurringDueToday = 'recurring_due_today',
  IncreaseRent = 'increase_rent',
  DecreaseRent = 'decrease_rent',
  NoteWorkorder = 'workorder',
  NoteLead = 'lead',
  NoteApplication = 'application',
  NoteLease = 'lease',
  NoteListing = 'listing',
  NoteTenant = 'tenant',
  NoteProfessional = 'professional',
  NoteOwner = 'owner',
  NoteClient = 'client',
}

type Id = number | string;

/** What the card of an event tells. Each kind has some of it. */
export interface CalendarEventDetails {
  /** Of the maintenance request, of the lease, or of the record that a note is on. */
  id?: Id;
  name?: string;
  title?: string;
  description?: string | null;
  /** Who has written it. */
  author?: string | null;
  property_id?: Id | null;
  property_name?: string | null;
  tenant_id?: Id;
  tenant_name?: string;
  expiration_date?: string;
}

export interface CalendarEvent {
  id: string;
  /** What it is about. */
  remindable_type: EntityType;
  event_type: CalendarEventType;
  /** A moment as ISO text with "Z", or "yyyy-MM-dd" for a whole day. */
  started_at: string;
  is_full_day: boolean;
  details: CalendarEventDetails;
  task?: Task;
}

export enum CalendarEventFilterType {
  Todo = 'todo',
  MaintenanceReminder = 'maintenance_reminder',
  NoteReminder = 'note_reminder',
}

export type CalendarView = 'week' | 'month';

export interface CalendarFilter {
  assignee_id: Id;
  frequency_type: RecurrenceFrequency[];
  type: CalendarEventFilterType[];
  property_id: Id;
  unit_id: Id;
}

export interface CalendarEventRecord {
  type: 'calendar_event';
  attributes: Omit<CalendarEvent, 'id'>;
  filters: CalendarFilter;
}
