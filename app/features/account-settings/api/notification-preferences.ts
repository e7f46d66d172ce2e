import type { NotificationGroupKey } from './notification-group-key';

/** The ways on which news reach somebody. */
export const notificationActions = ['email', 'sms', 'push'] as const;
export type NotificationAction = (typeof notificationActions)[number];

/** What somebody wants to be told of one subject. */
export interface NotificationPreference {
  actions?: Record<NotificationAction, boolean>;
  /** Of a subject within a group, several: each is so many days before. */
  frequency?: string | number[];
  /** Of text messages that sell something. */
  is_unsubscribed?: boolean;
}

export type NotificationPreferences = Partial<Record<NotificationGroupKey, NotificationPreference>>;
