import { InjectionToken, type Signal } from '@angular/core';
import type { CalendarDisplayType, CalendarItem } from '@app/ui/event-calendar/calendar-item';
import type { CalendarEvent } from './api/calendar-event';

/** An event as the calendar draws it. */
export interface CalendarEventItem extends CalendarItem {
  readonly event: CalendarEvent;
}

/** What a card knows of its event. It stays the same card when the event has changed. */
export interface CalendarEventData {
  readonly item: Signal<CalendarEventItem>;
  readonly calendarType: Signal<CalendarDisplayType>;
  /** All that its popover lists: open, and not to be closed. */
  readonly isOneEvent: Signal<boolean>;
  /** Something has been done to it: the calendar loads anew. */
  report(): void;
}

export const CALENDAR_EVENT_DATA = new InjectionToken<CalendarEventData>('CALENDAR_EVENT_DATA');
