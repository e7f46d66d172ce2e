/*
 * Sends sign-in events to the analytics of the phone apps and sign-up events to the tag manager.
 * The sign-in methods need `window.mobile`, the bridge of the apps; in a plain browser they do
 * nothing. The sign-up methods go to the tag manager everywhere.
 */
import { Injectable, inject } from '@angular/core';
import { AnalyticsCategory, AnalyticsEvent } from '@app/core/tracking/analytics-event';
import { TagManagerService } from '@app/core/tracking/tag-manager.service';
import type { User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import { SocialProvider } from './social-provider';

/**
 * Keyed by provider, so a new member of `SocialProvider` needs an entry here and in
 * `LOGIN_ERRORS`.
 */
const LOGIN_EVENTS = {
  [SocialProvider.Apple]: AnalyticsEvent.AppleLogin,
  [SocialProvider.Facebook]: AnalyticsEvent.FacebookLogin,
  [SocialProvider.Google]: AnalyticsEvent.GoogleLogin,
};
const LOGIN_ERRORS = {
  [SocialProvider.Apple]: AnalyticsEvent.AppleLogin,
  [SocialProvider.Facebook]: AnalyticsEvent.FacebookAuthError,
  [SocialProvider.Google]: AnalyticsEvent.GoogleAuthError,
};

/** Counts sign-ins and sign-ups: with the tag manager, and inside the phone apps with their own analytics. */
@Injectable({ providedIn: 'root' })
export class AuthEventService {
  private readonly tagManagerService = inject(TagManagerService);

  login(): void {
    // Without the bridge the platform is undefined, which does no harm, as the event is then not
    // sent.
    this.pushPhoneEvent(AnalyticsEvent.MailLogin, { platform: window.mobile?.device.platform });
  }

  loginWith2fa(user: User): void {
    if (UserHelper.isTenant(user)) this.pushPhoneEvent(AnalyticsEvent.TTLogins2FA);
  }

  signup(userId: number): void {
    this.tagManagerService.pushEvent({ event: 'signup', user_id: userId });
  }

  signupRoleSelect(role: string): void {
    // Statistics use another name for one role: `pm` is sent as `property_manager`, while `tenant`
    // stays `tenant`.
    this.tagManagerService.pushEvent({ event: 'signup_role_select', role: role === 'pm' ? 'property_manager' : role });
  }

  signupEmailConfirm(): void {
    this.tagManagerService.pushEvent({ event: 'signup_email_confirmed' });
  }

  socialSignupClick(provider: SocialProvider): void {
    this.tagManagerService.pushEvent({ event: 'social_signup_click', social: provider });
  }

  signupFinished(): void {
    this.tagManagerService.pushEventWithUser({ event: 'signup_finished' });
  }

  socialLogin(provider: SocialProvider): void {
    this.pushPhoneEvent(LOGIN_EVENTS[provider], { platform: window.mobile?.device.platform });
  }

  socialLoginError(provider: SocialProvider, error: unknown): void {
    // Goes to the bridge's `error` and not to `event`, so it carries neither category nor
    // platform.
    window.mobile?.firebaseAnalytics.error(LOGIN_ERRORS[provider], error);
  }

  private pushPhoneEvent(eventName: AnalyticsEvent, more: Record<string, unknown> = {}): void {
    // Outside the apps the optional chain stops before the call. `more` is spread last, so a key
    // `eventName` in it would win over the argument.
    window.mobile?.firebaseAnalytics.event(AnalyticsCategory.Default, { eventName, ...more });
  }
}
