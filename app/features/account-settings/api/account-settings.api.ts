import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { User } from '@app/core/user/user';
import { type Observable, firstValueFrom } from 'rxjs';
import type { AuthenticationLog, AuthenticationLogType } from './authentication-log';

export class AccountSettingsApiConfig {
  static readonly CHANGE_EMAIL = '/auth/email/change';
  static readonly CONFIRM_CHANGE_EMAIL = '/common/account/email';
  static readonly CHANGE_PASSWORD = '/auth/password/change';
  static readonly AUTHENTICATION_LOGS = '/common/authentication_logs';
  static readonly REMOVE_ACCOUNT = '/common/account/delete';
}

/** What somebody does with their own account beside its fields. */
@Injectable({ providedIn: 'root' })
export class AccountSettingsApi {
  private readonly apiService = inject(ApiService);

  /** Sends a code to the new address. */
  changeEmail(body: { email?: string; secret_word?: string }): Promise<unknown> {
    return firstValueFrom(this.apiService.put(AccountSettingsApiConfig.CHANGE_EMAIL, body));
  }

  confirmChangeEmail(body: object): Promise<User> {
    return firstValueFrom(this.apiService.put<User>(AccountSettingsApiConfig.CONFIRM_CHANGE_EMAIL, body));
  }

  changePassword(body: object): Promise<unknown> {
    return firstValueFrom(this.apiService.put(AccountSettingsApiConfig.CHANGE_PASSWORD, body));
  }

  deleteAccount(body: object): Promise<unknown> {
    return firstValueFrom(this.apiService.put(AccountSettingsApiConfig.REMOVE_ACCOUNT, body));
  }

  getAuthLogs(params: { event: AuthenticationLogType; take: number }): Observable<{ list: AuthenticationLog[] }> {
    return this.apiService.get(AccountSettingsApiConfig.AUTHENTICATION_LOGS, { params });
  }
}
