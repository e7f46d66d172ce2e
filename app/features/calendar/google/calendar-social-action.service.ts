/*
 * Carries out a click on Connect: gets a code from Google, then passes it to the API.
 */
import { Injectable, inject, isDevMode } from '@angular/core';
import { CalendarSocialApi } from './api/calendar.api';
import { CalendarSocialService } from './calendar-social.service';
import { GoogleCalendarCancelledError, GoogleCalendarNotReadyYetError } from './clients/google-calendar-errors';

@Injectable({ providedIn: 'root' })
export class CalendarSocialActionService {
  private readonly calendarSocialApi = inject(CalendarSocialApi);
  private readonly calendarSocialService = inject(CalendarSocialService);

  /** The new connection arrives as an event. */
  async connect(): Promise<void> {
    try {
      const answer = await this.calendarSocialService.auth();
      // No answer means that Google is switched off, so nothing is sent.
      if (answer) await this.calendarSocialApi.connect(answer);
    } catch (error) {
      // A cancelled question, or a second click while the script still loads, ends quietly.
      if (error instanceof GoogleCalendarCancelledError || error instanceof GoogleCalendarNotReadyYetError) return;
      // Other errors reach the caller, except in development mode, where they become a console
      // warning.
      if (!isDevMode()) throw error;
      console.warn(error);
    }
  }
}
