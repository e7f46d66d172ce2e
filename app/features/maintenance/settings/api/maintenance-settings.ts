import type { UserSettings } from '@app/core/user/user';
import type { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { ReminderDayOffset } from '../../api/maintenance-recurring';

declare module '@app/core/user/user' {
  interface UserSettings {
    /** Of recurring requests. */
    reminder?: { days_before?: ReminderDayOffset };
  }
}

/** How a landlord wants requests to go. */
export interface MaintenanceSettings {
  /** So many days before the service, recurring requests are posted. New series begin with it. */
  days_before: ReminderDayOffset;
  /** Service pros learn whom they work for. */
  show_tenant: boolean;
  show_tenant_email: boolean;
  show_tenant_phone: boolean;
  /** Tenants learn who comes. */
  show_professional: boolean;
  show_professional_email: boolean;
  show_professional_phone: boolean;
  /** What tenants and service pros report gets a conversation at once. */
  create_threads_by_others: boolean;
  /** What service pros have done is not resolved before the landlord says so. */
  should_be_reviewed: boolean;
  /** The owners of a property see its new requests. */
  auto_share_with_owners: boolean;
  /** Who gets the requests of properties without an assignee of their own. */
  assignee: { id: number; type: AssigneeType } | null;
}

/** An owner in the landlord's address book. */
export interface MaintenanceSettingsOwner {
  id: number;
  name: string;
  isConnected: boolean;
}

/** The account owner's own settings hold it, so that every page knows it. */
export const daysBeforeOf = (settings: UserSettings | undefined): ReminderDayOffset =>
  settings?.reminder?.days_before ?? ReminderDayOffset.SameDay;
