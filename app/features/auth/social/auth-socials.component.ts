/*
 * Shows the buttons of the available providers and trades the result of a sign-in for an answer of
 * the API host. A handler for each provider picks the fitting request; send gathers the parameters
 * of the address, runs the request and emits the answer to the parent.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input, output } from '@angular/core';
import { EntryParamsService } from '@app/core/auth/entry-params.service';
import { AuthEventService } from '../api/auth-event.service';
import { SocialProvider } from '../api/social-provider';
import { AuthRouterService } from '../auth-router.service';
import type { SocialAnswer } from '../auth.service';
import { AuthSocialApi } from './auth-social.api';
import { AuthSocialService } from './auth-social.service';
import { AuthSocialAppleBtnComponent } from './buttons/auth-social-apple-btn.component';
import { AuthSocialFacebookBtnComponent } from './buttons/auth-social-facebook-btn.component';
import { AuthSocialGoogleBtnComponent } from './buttons/auth-social-google-btn.component';
import type { AppleResult, FacebookResult, GoogleResult } from './social-result';

/** The buttons of the available providers. Tells what the API host answers to the one that was used. */
@Component({
  selector: 'auth-socials',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'm-socials--auth' },
  imports: [AuthSocialAppleBtnComponent, AuthSocialFacebookBtnComponent, AuthSocialGoogleBtnComponent],
  templateUrl: './auth-socials.component.html',
})
export class AuthSocialsComponent {
  /**
   * booleanAttribute lets a bare isSignup in a template count as true.
   */
  readonly isSignup = input(false, { transform: booleanAttribute });
  readonly socialResp = output<SocialAnswer>();

  private readonly authEventService = inject(AuthEventService);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authSocialApi = inject(AuthSocialApi);
  private readonly authSocialService = inject(AuthSocialService);
  private readonly entryParamsService = inject(EntryParamsService);

  /**
   * Asked once, as the component is created, so these three fields must stay below the injected
   * service.
   */
  protected readonly isGoogleEnabled = this.authSocialService.isAvailable(SocialProvider.Google);
  protected readonly isAppleEnabled = this.authSocialService.isAvailable(SocialProvider.Apple);
  protected readonly isFacebookEnabled = this.authSocialService.isAvailable(SocialProvider.Facebook);

  /**
   * Google gives a code in the Android app and a token elsewhere, and each has a request of its
   * own. In a browser isAndroid is falsy, so the token is sent.
   */
  protected onSignInGoogle({ provider, access_token, code }: GoogleResult): Promise<void> {
    const isAndroid = window.isApp && window.mobile?.device.isAndroid();
    return this.send(provider, (extra) =>
      isAndroid ? this.authSocialApi.authGoogleAndroid(code, extra) : this.authSocialApi.authGoogle(access_token, extra),
    );
  }

  protected onSignInApple(result: AppleResult): Promise<void> {
    return this.send(result.provider, (extra) => this.authSocialApi.authApple(result, extra));
  }

  protected onSignInFacebook({ provider, access_token }: FacebookResult): Promise<void> {
    return this.send(provider, (extra) => this.authSocialApi.authFacebook(access_token, extra));
  }

  /**
   * Takes a function rather than a promise, because the request needs parameters that have to be
   * fetched first.
   */
  private async send(provider: SocialProvider, request: (extra: object) => Promise<SocialAnswer>): Promise<void> {
    // Comes after the provider's answer, so a window that was closed is not reported here.
    if (this.isSignup()) this.authEventService.socialSignupClick(provider);
    // Parameters of the router state win over entry parameters of the same name: a role of
    // 'tenant' there and 'landlord' here sends 'landlord'. A failure to read them lies outside the
    // try and reaches the caller.
    const extra = { ...(await this.entryParamsService.getEntryParams()), ...this.authRouterService.state.params };
    try {
      // Skipped when the request fails, so the parent hears of answers only.
      this.socialResp.emit(await request(extra));
    } catch (error) {
      // The visitor has been told why a request has failed.
      if (!(error instanceof HttpErrorResponse)) throw error;
    }
  }
}
