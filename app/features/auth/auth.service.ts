import { HttpContext, HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { AuthApiConfig } from '@app/core/auth/auth-api-config';
import type { AuthAnswer } from '@app/core/auth/auth.api';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { FingerprintService } from '@app/core/auth/fingerprint.service';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { ApiService } from '@app/core/http/api.service';
import { errorBody } from '@app/core/http/error-body';
import { REQUEST_ACCESS_TOKEN } from '@app/core/http/request-context';
import { SessionStorageService } from '@app/core/storage/session-storage.service';
import type { AuthData, User } from '@app/core/user/user';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import { SetAuthData, SetUser } from '@app/core/user/user.state';
import { EntryService } from '@app/shell/entry/entry.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { Store } from '@ngxs/store';
import { firstValueFrom } from 'rxjs';
import { AuthRoute } from './api/auth-route';
import { BroadcastActionType } from './api/broadcast-action-type';
import { SignOutService } from './api/sign-out.service';
import { AuthRouterService } from './auth-router.service';
import { AuthTokenHelper } from './auth-token.helper';
import { nextStep } from './next-step';

/** In this tab, the password has been right and a code of the phone is still to come. */
export const IS_TWO_FACTOR_DUE = 'is_two_factor_due';

/** What a provider's sign-in ends with: a token for one purpose, or what the API host still has to know. */
export type SocialAnswer = { accessToken: string; remember: boolean } | Record<string, unknown>;

/** Every way to sign in ends here: in the application, or on the screen of the next step. */
@Injectable({ providedIn: 'root' })
export class AuthService {
  private readonly apiService = inject(ApiService);
  private readonly authApiConfig = inject(AuthApiConfig);
  private readonly authRouterService = inject(AuthRouterService);
  private readonly authenticationTokenService = inject(AuthenticationTokenService);
  private readonly channels = inject(BroadcastChannelService);
  private readonly entryService = inject(EntryService);
  private readonly fingerprintService = inject(FingerprintService);
  private readonly notifyService = inject(NotifyService);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly signOutService = inject(SignOutService);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);

  /** Gives the user once the sign-in is complete. `payload` is what was sent: the next step may need parts of it. */
  async onAuthResp(answer: AuthAnswer | null, payload: object): Promise<User | undefined> {
    if (!answer || !AuthTokenHelper.isAuthUserTokenResp(answer)) {
      const step = answer && nextStep(answer, payload);
      if (step?.name === AuthRoute.TwoFactor) await this.sessionStorage.set(IS_TWO_FACTOR_DUE, true);
      if (step) this.authRouterService.navigate(step.name, step.params);
      else this.notifyService.error($localize`Something went wrong, and you are not signed in yet. Please try again.`);
      return undefined;
    }
    if (AuthTokenHelper.isUserDeletedTokenResp(answer)) {
      const { closed_account: owner } = answer;
      this.notifyService.error(
        owner ? $localize`The account of ${owner} was closed, and yours with it.` : $localize`This account has been deleted.`,
      );
      this.authRouterService.navigate(AuthRoute.Login);
      return undefined;
    }
    await this.sessionStorage.remove(IS_TWO_FACTOR_DUE);
    this.authenticationTokenService.updateTokens(answer);
    const { user, auth_data } = answer as unknown as { user: User; auth_data: AuthData };
    // Whoever takes the place of another user gets a new page, which loads the record itself.
    if (!UserHelper.isSignedIn(this.userService.user())) this.store.dispatch([new SetUser(user), new SetAuthData(auth_data)]);
    this.channels.postMessage(AppChannel.Action, { type: BroadcastActionType.Switch, entryUser: user });
    await this.entryService.entryRedirect(user);
    return user;
  }

  /** `extra` holds what the visitor has chosen before, such as the role. */
  async onSocialResp(answer: SocialAnswer, extra: object | null): Promise<void> {
    const { accessToken, remember } = answer as { accessToken?: string; remember?: boolean };
    try {
      await this.onAuthResp(accessToken ? await this.exchange(accessToken, !!remember) : answer, { ...extra, remember });
    } catch (error) {
      if (!(error instanceof HttpErrorResponse)) throw error;
      // No form has asked that could show it at a field. Everything else has been told.
      const [refusal] = Object.values(errorBody(error).errors ?? {}).flat();
      if (refusal) this.notifyService.error(refusal);
    }
  }

  logout(): Promise<void> {
    return this.signOutService.signOut();
  }

  private async exchange(token: string, remember: boolean): Promise<AuthAnswer> {
    const grant = await this.fingerprintService.withFingerprint({ grant_type: 'social', remember });
    const context = new HttpContext().set(REQUEST_ACCESS_TOKEN, token);
    return firstValueFrom(this.apiService.post<AuthAnswer>(this.authApiConfig.TOKEN, grant, { context }));
  }
}
