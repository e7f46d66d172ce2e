import { Injectable } from '@angular/core';
import { AuthApiConfig } from '@app/core/auth/auth-api-config';

/** Whoever completes a sign-in here adds the account to the one that is open. */
@Injectable()
export class MultiAccountAuthApiConfig extends AuthApiConfig {
  override readonly LOGIN = '/auth/multi-accounts/login';
  override readonly LOGIN_CODE = '/auth/multi-accounts/2fa_email';
  override readonly SIGNUP = '/auth/multi-accounts/signup';
  override readonly SIGNUP_CODE = '/auth/multi-accounts/verify';
  override readonly SIGNUP_CODE_RESEND = '/auth/multi-accounts/verify/resend';
  override readonly VALIDATE_EMAIL = '/auth/multi-accounts/signup/validation';
  override readonly PASSWORD_RESET = '/auth/multi-accounts/password/forgot';
  override readonly PASSWORD_RESET_CONFIRM = '/auth/multi-accounts/password/reset';
  override readonly TWO_FACTOR = '/auth/multi-accounts/2fa';
}
