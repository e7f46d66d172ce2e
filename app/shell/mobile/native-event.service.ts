/*
 * Finds the analytics event for a user's role and sends it at most once. A user whose role has no
 * event is not counted, which leaves the count open for a later call.
 */
import { Injectable } from '@angular/core';
import { AnalyticsCategory, AnalyticsEvent } from '@app/core/tracking/analytics-event';
import type { User } from '@app/core/user/user';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';

const EVENTS: Partial<Record<string, AnalyticsEvent>> = {
  [UserRole.Landlord]: AnalyticsEvent.ActiveLL,
  [UserRole.LandlordAdmin]: AnalyticsEvent.ActiveSub,
  [UserRole.Owner]: AnalyticsEvent.ActiveOW,
  [UserRole.Tenant]: AnalyticsEvent.ActiveTT,
  [UserRole.Professional]: AnalyticsEvent.ActiveSP,
};

/** Counts who uses the phone apps. */
@Injectable({ providedIn: 'root' })
export class NativeEventService {
  private isCounted = false;

  /** One visit for each page. */
  initPortal({ role, mode }: User): void {
    // The mode matters for landlords only: a landlord admin with the same mode is counted by role.
    const isPM = role === UserRole.Landlord && mode === UserLandlordMode.PM;
    const eventName = isPM ? AnalyticsEvent.ActivePM : role && EVENTS[role];
    if (this.isCounted || !eventName) return;
    this.isCounted = true;
    window.mobile?.firebaseAnalytics.event(AnalyticsCategory.User, { eventName });
  }
}
