import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, map } from 'rxjs';
import type { CalendarEvent, CalendarFilter, CalendarView } from './calendar-event';

export class CalendarApiConfig {
  static readonly EVENTS = '/calendar/events';
  static readonly EVENT = (id: string) => `${CalendarApiConfig.EVENTS}/${id}`;
}

export interface CalendarQuery extends Partial<CalendarFilter> {
  /** Any day of the week or month that is shown. The answer covers the whole weeks around it. */
  start_date: string;
  view: CalendarView;
}

@Injectable({ providedIn: 'root' })
export class CalendarEventApi {
  private readonly apiService = inject(ApiService);

  getEvents(params: CalendarQuery): Observable<CalendarEvent[]> {
    return this.apiService.get<{ list: CalendarEvent[] }>(CalendarApiConfig.EVENTS, { params }).pipe(map(({ list }) => list));
  }

  /** Takes the reminder away, never what it reminds of. */
  deleteEvent(id: string): Observable<unknown> {
    return this.apiService.delete(CalendarApiConfig.EVENT(id));
  }
}
