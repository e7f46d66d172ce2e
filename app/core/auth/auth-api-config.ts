import { Injectable } from '@angular/core';

/** Where the API host signs people in and up. A flow with endpoints of its own provides a subclass under this class. */
@Injectable({ providedIn: 'root' })
export class AuthApiConfig {
  readonly LOGIN: string = '/auth/login';
  readonly LOGIN_CODE: string = '/auth/2fa_email';
  readonly LOGIN_CODE_RESEND: string = '/auth/2fa_email/resend';
  readonly ROLE: string = '/auth/role';
  readonly SIGNUP: string = '/auth/signup';
  readonly SIGNUP_CODE: string = '/auth/verify';
  readonly SIGNUP_CODE_RESEND: string = '/auth/verify/resend';
  readonly VALIDATE_EMAIL: string = '/auth/signup/validation';
  readonly TOKEN: string = '/auth/token';
  readonly USER: string = '/auth/user';
  readonly PASSWORD_RESET: string = '/auth/password/forgot';
  readonly PASSWORD_RESET_CONFIRM: string = '/auth/password/reset';
  readonly CAPTCHA: string = '/auth/captcha';
  readonly CHANGE_EMAIL: string = '/auth/email/change';
  readonly TWO_FACTOR: string = '/auth/2fa';
  readonly LOGOUT: string = '/auth/logout';
}

/** What a visitor may look up before signing up. */
export class AuthInfoApiConfig {
  static readonly INVITE = '/auth/info/invite';
  static readonly AFFILIATE = '/auth/info/affiliate';
  static readonly APPLICATION_INVITATION = (id: string) => `/auth/info/applications/invitations/${encodeURIComponent(id)}`;
}
