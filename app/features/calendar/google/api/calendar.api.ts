/*
 * Sends the requests about the Google connection: one service turns the synchronization on and off
 * and deletes a connection, the other hands over the code from Google's sign-in.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';

export class CalendarSocialApiConfig {
  static readonly CONNECT = '/auth/social/google/calendar';
}

export class CalendarSyncApiConfig {
  static readonly GOOGLE = '/calendar/google/sync';
  static readonly ITEM = (id: number) => `/calendar/syncs/${id}`;
}

/** Whatever they change comes back as an event. */
@Injectable({ providedIn: 'root' })
export class CalendarApi {
  private readonly apiService = inject(ApiService);

  activateSync(): Promise<unknown> {
    // firstValueFrom subscribes at once, so the request does not depend on the caller awaiting the
    // promise.
    return firstValueFrom(this.apiService.post(CalendarSyncApiConfig.GOOGLE));
  }

  deactivateSync(): Promise<unknown> {
    // The same address as for turning it on; only the HTTP method differs.
    return firstValueFrom(this.apiService.delete(CalendarSyncApiConfig.GOOGLE));
  }

  /**
   * Hands out the observable itself, unlike the methods above, so subscribing is left to the
   * caller.
   */
  deleteSync(id: number): Observable<unknown> {
    return this.apiService.delete(CalendarSyncApiConfig.ITEM(id));
  }
}

@Injectable({ providedIn: 'root' })
export class CalendarSocialApi {
  private readonly apiService = inject(ApiService);

  connect(body: { code: string }): Promise<unknown> {
    // The uuid stands after the spread, so it would win over one in the body.
    return firstValueFrom(this.apiService.post(CalendarSocialApiConfig.CONNECT, { ...body, uuid: window.deviceUUID }));
  }
}
