/*
 * Chooses the client that asks Google for a code. Both are built once, so the web client keeps its
 * loaded script between attempts.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { GoogleCalendarMobileClient } from './clients/google-calendar-mobile-client';
import { GoogleCalendarWebClient } from './clients/google-calendar-web-client';

@Injectable({ providedIn: 'root' })
export class CalendarSocialService {
  private readonly config = inject(AppConfigService).googleSocialConfig;

  readonly providers = { web: new GoogleCalendarWebClient(this.config), mobile: new GoogleCalendarMobileClient(this.config) };

  auth(): Promise<{ code: string } | undefined> {
    const { mobile, web } = this.providers;
    // The phone client needs the app and its own availability; otherwise the web client is asked,
    // even inside the app.
    return (window.isApp && mobile.isAvailable ? mobile : web).auth();
  }
}
