/*
 * Loads the latest password change into the store and offers it through a selector.
 */
import { Injectable, inject } from '@angular/core';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import { type Observable, tap } from 'rxjs';
import { AccountSettingsApi } from '../api/account-settings.api';
import { type AuthenticationLog, AuthenticationLogType } from '../api/authentication-log';

export class FetchPasswordChange {
  static readonly type = '[Account settings log] Fetch password change';
}

interface LogStateModel {
  /** Nothing until they are loaded. */
  logs?: AuthenticationLog[];
}

/** The last change of the password. */
@State<LogStateModel>({ name: 'accountSettingsLog', defaults: {} })
@Injectable()
export class AccountSettingsLogState {
  private readonly api = inject(AccountSettingsApi);

  /** None for a password that is as it was at first. */
  @Selector()
  static last({ logs }: LogStateModel): AuthenticationLog | null | undefined {
    // Keeps three cases apart: undefined before loading, null for an empty list, otherwise the
    // first entry. Callers must not treat undefined and null alike.
    return logs && (logs[0] ?? null);
  }

  /**
   * A new fetch cancels one still running, so an older answer can't overwrite a newer one.
   */
  @Action(FetchPasswordChange, { cancelUncompleted: true })
  fetch({ patchState }: StateContext<LogStateModel>): Observable<unknown> {
    // One entry is enough for `last`.
    return this.api.getAuthLogs({ event: AuthenticationLogType.PwdChange, take: 1 }).pipe(tap(({ list }) => patchState({ logs: list })));
  }
}
