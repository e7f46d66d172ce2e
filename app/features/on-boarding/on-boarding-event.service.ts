/*
 * Turns the milestones of the first steps into events for the tag manager: a chosen role, the
 * start, the moves between wizard steps and the end. The start also goes to the analytics of the
 * mobile app where window.mobile exists.
 */
import { Injectable, inject } from '@angular/core';
import { AnalyticsCategory } from '@app/core/tracking/analytics-event';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import { UserService } from '@app/core/user/user.service';

/** Counts how far new accounts come. */
@Injectable({ providedIn: 'root' })
export class OnBoardingEventService {
  private readonly tagManagerService = inject(TagManagerService);
  private readonly userService = inject(UserService);

  /**
   * Lives as long as this root service, so a reload of the page begins anew with false.
   */
  private isStarted = false;

  selectRole(role: string): void {
    const { id } = this.userService.user();
    // Only 'pm' is renamed, to 'property_manager'; 'tenant', for example, goes out as it is.
    this.tagManagerService.pushEvent({ event: 'role_selected', role: role === 'pm' ? 'property_manager' : role, user_id: id });
  }

  /** Once a page, however often the router asks where to go. */
  start(): void {
    if (this.isStarted) return;
    this.isStarted = true;
    this.tagManagerService.pushEventWithUser({ event: 'onboarding_started' });
    window.mobile?.firebaseAnalytics.event(AnalyticsCategory.OnBoarding, { userRole: this.userService.user().role });
  }

  /** By the ids of steps. */
  progress(move: { from: string; to: string; skip: boolean; direction: 'next' | 'back' }): void {
    this.tagManagerService.pushEventWithUser({ event: 'onboarding_wizard_progress', ...move });
  }

  finish(scenario: string | undefined): void {
    this.tagManagerService.pushEventWithUser({ event: 'onboarding_finished', scenario });
  }
}
