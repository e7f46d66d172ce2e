import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import { ApiService } from '../http/api.service';
import { inBackground, SKIP_TOKEN_REFRESH } from '../http/request-context';
import { AuthApiConfig } from './auth-api-config';
import type { TokenAnswer } from './authentication-token.service';

/** Tokens when the sign-in is complete, else what the next step needs. */
export type AuthAnswer = Partial<TokenAnswer> & Record<string, unknown>;

@Injectable({ providedIn: 'root' })
export class AuthApi {
  private readonly apiService = inject(ApiService);
  private readonly authApiConfig = inject(AuthApiConfig);

  login(payload: object, context?: HttpContext): Promise<AuthAnswer> {
    return this.post(this.authApiConfig.LOGIN, payload, context);
  }

  loginCode(payload: object, context?: HttpContext): Promise<AuthAnswer> {
    return this.post(this.authApiConfig.LOGIN_CODE, payload, context);
  }

  loginCodeResend(context?: HttpContext): Promise<unknown> {
    return this.post(this.authApiConfig.LOGIN_CODE_RESEND, undefined, context);
  }

  twofa(payload: object, context?: HttpContext): Promise<AuthAnswer> {
    return this.post(this.authApiConfig.TWO_FACTOR, payload, context);
  }

  /** Sends the e-mail with the code. */
  resetPassword(email: string, context?: HttpContext): Promise<unknown> {
    return this.post(this.authApiConfig.PASSWORD_RESET, { email }, context);
  }

  resetPasswordCode(
    payload: { email: string; confirmation_code: string },
    context?: HttpContext,
  ): Promise<{ twoFactorAuthRequired: boolean }> {
    return this.post(this.authApiConfig.PASSWORD_RESET_CONFIRM, payload, context);
  }

  signup(payload: object, context?: HttpContext): Promise<AuthAnswer> {
    return this.post(this.authApiConfig.SIGNUP, payload, context);
  }

  /** Takes the account's role away, so that its owner chooses again. */
  changeRole(): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(this.authApiConfig.ROLE));
  }

  logout(): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(this.authApiConfig.LOGOUT, { context: inBackground().set(SKIP_TOKEN_REFRESH, true) }));
  }

  private post<Answer>(path: string, payload: object | undefined, context: HttpContext | undefined): Promise<Answer> {
    return firstValueFrom(this.apiService.post<Answer>(path, payload, { context }));
  }
}
