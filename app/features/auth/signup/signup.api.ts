import { Injectable, inject } from '@angular/core';
import { AuthApiConfig } from '@app/core/auth/auth-api-config';
import type { AuthAnswer } from '@app/core/auth/auth.api';
import { ApiService } from '@app/core/http/api.service';
import { withoutBar } from '@app/core/http/request-context';
import { firstValueFrom } from 'rxjs';

/** What the screens of a sign-up ask beside the sign-up itself. Each shows by itself that it waits. */
@Injectable({ providedIn: 'root' })
export class SignupApi {
  private readonly apiService = inject(ApiService);
  private readonly authApiConfig = inject(AuthApiConfig);

  /** Fails for an address that can have no new account. */
  validateEmail(email: string): Promise<unknown> {
    return this.post(this.authApiConfig.VALIDATE_EMAIL, { email });
  }

  confirmEmail(payload: { email: string; confirmation_code: string }): Promise<AuthAnswer> {
    return this.post(this.authApiConfig.SIGNUP_CODE, payload);
  }

  resendCode(email: string): Promise<unknown> {
    return this.post(this.authApiConfig.SIGNUP_CODE_RESEND, { email });
  }

  private post<Answer>(path: string, payload: object): Promise<Answer> {
    return firstValueFrom(this.apiService.post<Answer>(path, payload, { context: withoutBar() }));
  }
}
