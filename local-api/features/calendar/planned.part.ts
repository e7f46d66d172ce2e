import type { EntityType } from '@app/core/model/entity-type';
import type { CalendarEvent, CalendarFilter } from '@app/features/calendar/events/api/calendar-event';
import type { Call } from '../../core/call';
import { type Rule, part } from '../../core/feature';
import type { Row } from '../../core/store';

export interface Planned<R extends Row = Row> {
  /** What the events are about. */
  readonly type: EntityType;
  /** Those that the user may see. */
  readonly rows: (call: Call) => readonly R[];
  /** A moment or a day, as the row holds it. */
  readonly when: Rule<[R], string | null | undefined>;
  readonly tell: Rule<[R, Call], Pick<CalendarEvent, 'event_type' | 'details' | 'task'>>;
  /** What the calendar is filtered by. */
  readonly about?: Rule<[R, Call], { readonly [Key in Exclude<keyof CalendarFilter, 'type'>]?: number | null }>;
  /** Takes the date away. Without it, the calendar remembers what it shall no longer show. */
  readonly forget?: Rule<[R, Call], void>;
}

/** Rows that stand in the calendar on their day. */
export const planned = part(<R extends Row>(type: EntityType, plan: Omit<Planned<R>, 'type'>): Planned => ({
  type,
  ...(plan as unknown as Omit<Planned, 'type'>),
}));
