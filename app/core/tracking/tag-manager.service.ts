/*
 * Queues entries for the tag manager in the global `window.dataLayer`, which `pushTag` creates
 * when it is missing. `initUser` describes the user once, and the other methods add events after
 * that.
 */
import { Injectable, inject } from '@angular/core';
import { UIRouter } from '@uirouter/core';
import type { User } from '../user/user';
import { UserService } from '../user/user.service';
import { reportedRole } from './reported-role';
import { withoutSecrets } from './track-referrer';

export enum TrackingPlatform {
  Web = 'web',
  Capacitor = 'capacitor',
}

/** What the tag manager reads: without one, the entries wait in vain and harm nobody. */
@Injectable({ providedIn: 'root' })
export class TagManagerService {
  private readonly router = inject(UIRouter);
  private readonly userService = inject(UserService);

  initUser(user: User): void {
    this.pushTag({ userid: user.id });
    this.pushTag({ userRole: reportedRole(this.userService.masterOrSelf(user)) });
    this.pushTag({ platform: window.isApp ? TrackingPlatform.Capacitor : TrackingPlatform.Web });
    // Has to follow the three entries above, so that whatever reacts to this event finds the id,
    // role and platform already queued.
    this.pushTag({ event: 'DataCollected' });
    this.trackDashboardHistoryChange();
  }

  pushEvent(event: string | Record<string, unknown>): void {
    this.pushTag(typeof event === 'string' ? { event } : event);
  }

  pushEventWithUser(event: Record<string, unknown>): void {
    const user = this.userService.user();
    // The user's own role, unlike in `initUser`: a property manager's team member is
    // "landlord_admin" here and "property_manager" there.
    this.pushTag({ ...event, user_id: user.id, role: reportedRole(user) });
  }

  pushTag(tag: Record<string, unknown>): void {
    (window.dataLayer ??= []).push(tag);
  }

  /** Inside the phone apps, the tag manager doesn't see the address change. */
  private trackDashboardHistoryChange(): void {
    if (!window.isApp) return;
    // Assigned rather than added as a listener, so a second `initUser` doesn't report each change
    // twice.
    window.onpopstate = () => this.pushTag({ event: 'app_history_change', new_page_path: withoutSecrets(this.router.urlService.url()) });
  }
}
