/*
 * Reports a sent message, with its number of files, to the analytics of the phone app.
 */
import { Injectable, inject } from '@angular/core';
import { AnalyticsCategory, AnalyticsEvent } from '@app/core/tracking/analytics-event';
import { UserService } from '@app/core/user/user.service';

/** What the phone apps count. */
@Injectable({ providedIn: 'root' })
export class MessengerEventService {
  private readonly userService = inject(UserService);

  messageSent(filesQuantity = 0): void {
    // Other roles are not counted.
    if (!this.userService.isTenant()) return;
    // Without the `mobile` bridge on window nothing happens.
    window.mobile?.firebaseAnalytics.event(AnalyticsCategory.Default, { eventName: AnalyticsEvent.TTSentMessage, filesQuantity });
  }
}
