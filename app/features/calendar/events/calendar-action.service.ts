import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { CalendarEventApi } from './api/calendar-event.api';

@Injectable({ providedIn: 'root' })
export class CalendarActionService {
  private readonly calendarEventApi = inject(CalendarEventApi);
  private readonly confirmAction = inject(ConfirmActionService);

  /** False when the user has thought better of it. */
  async deleteEvent(id: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete this event`,
      description: $localize`It leaves the calendar. What it reminds you of stays.`,
      success: $localize`Event has been deleted`,
      send: () => this.calendarEventApi.deleteEvent(id),
    });
    return !!done;
  }
}
