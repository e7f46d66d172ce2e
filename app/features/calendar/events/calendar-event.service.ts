import { Injectable, type Type, inject } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { CalendarEvent } from './api/calendar-event';
import { contentOf } from './calendar-event-content';
import type { CalendarEventItem } from './calendar-event-data';

/** Turns what the host tells into what the calendar draws. */
@Injectable({ providedIn: 'root' })
export class CalendarEventService {
  private readonly dateFormatService = inject(DateFormatService);

  /** What nobody knows here is left out, and the others stay. */
  transformEvents(events: readonly CalendarEvent[]): CalendarEventItem[] {
    const zone = this.dateFormatService.timeZone;
    return events.flatMap((event) => {
      const content = contentOf(event);
      if (!content) {
        console.error(`[CalendarEventService] There is no content for events of "${event.remindable_type}" and "${event.event_type}".`);
        return [];
      }
      const { color, mark, title } = content;
      const { id, started_at, details, task } = event;
      const start = started_at.length > 10 ? toDateTime(started_at).formatInTimeZone(zone, 'yyyy-MM-dd HH:mm') : started_at;
      return { id, start, title: (task && details.title) ?? title, color, mark, is_resolved: !!task?.is_resolved, event };
    });
  }

  /** The card of an event. Its code arrives with the first that is shown. */
  getComponentRef(event: CalendarEvent): Promise<Type<unknown>> {
    return contentOf(event)!.componentRef();
  }
}
