/** The connection with the calendar of another service: always Google's. */
export interface CalendarSync {
  id: number;
  name: string;
  user_id: number;
  /** Nothing while the synchronization is off. */
  calendar_id: string | null;
  created_at: string;
}

export enum CalendarSyncEvent {
  /** With the connection as `userCalendar`. */
  Connected = 'App\\Events\\Auth\\AuthSocialCalendarCredentials',
}

declare module '@app/core/user/user' {
  interface UserAttributes {
    /** One's own. */
    calendar_syncs?: CalendarSync[];
  }
}

/** With an event's record in the place of the one that it replaces, or at the end. */
export function withSync(
  syncs: readonly CalendarSync[] = [],
  { id, name, user_id, calendar_id, created_at }: CalendarSync,
): CalendarSync[] {
  const sync = { id, name, user_id, calendar_id, created_at };
  return syncs.some((each) => each.id === id) ? syncs.map((each) => (each.id === id ? sync : each)) : [...syncs, sync];
}
