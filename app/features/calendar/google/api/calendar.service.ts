import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { CalendarSync } from './calendar-sync';

@Injectable({ providedIn: 'root' })
export class CalendarService {
  private readonly userService = inject(UserService);

  /** The user's connection, as long as there is one. */
  getSyncDataByProvider(_provider = 'google'): CalendarSync | undefined {
    return this.userService.user().calendar_syncs?.[0];
  }
}
