/*
 * Runs the two deletions that the calendar offers, of an event and of a Google connection, each
 * behind a confirmation. Both hand their request to ConfirmActionService as a callback and turn
 * its answer into a boolean, by which a caller knows whether there is something to refresh. Only
 * the end of a connection also changes local state: the user in the store loses that entry after
 * the answer has been truthy.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { Store } from '@ngxs/store';
import { CalendarApi } from '../google/api/calendar.api';
import { CalendarEventApi } from './api/calendar-event.api';

@Injectable({ providedIn: 'root' })
export class CalendarActionService {
  private readonly calendarApi = inject(CalendarApi);
  private readonly calendarEventApi = inject(CalendarEventApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);

  /** False when the user has thought better of it. */
  async deleteEvent(id: string): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete this event`,
      description: $localize`It leaves the calendar. What it reminds you of stays.`,
      success: $localize`Event has been deleted`,
      send: () => this.calendarEventApi.deleteEvent(id),
    });
    // The card panel reports a change to the calendar only on true, so a cancelled deletion causes
    // no reload.
    return !!done;
  }

  /** Ends the connection with Google. False when the user has thought better of it. */
  async deleteSync(id: number): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to disconnect your Google calendar`,
      description: $localize`Events are no longer synchronized. You can connect it again at any time.`,
      success: $localize`Your Google calendar has been disconnected`,
      send: () => this.calendarApi.deleteSync(id),
    });
    if (!done) return false;
    // The default stands in for an undefined list, so that the filter below has an array to work
    // on.
    const { calendar_syncs = [] } = this.userService.user();
    // Builds a new array and leaves the user's own untouched: with connections 3 and 7, ending 3
    // stores just 7.
    this.store.dispatch(new PatchUser({ calendar_syncs: calendar_syncs.filter((sync) => sync.id !== id) }));
    return true;
  }
}
