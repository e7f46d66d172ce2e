import { Injectable } from '@angular/core';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import type { AuthData, User } from './user';

export class SetUser {
  static readonly type = '[User] Set user';
  constructor(readonly user: User | null) {}
}

export class SetAuthData {
  static readonly type = '[User] Set auth data';
  constructor(readonly authData: AuthData | null) {}
}

export class PatchUser {
  static readonly type = '[User] Patch user';
  constructor(readonly changes: Partial<User>) {}
}

interface UserStateModel {
  user: User;
  authData: AuthData;
}

/** The only holder of the signed-in user. Both records are empty while nobody is signed in. */
@State<UserStateModel>({ name: 'user', defaults: { user: {} as User, authData: {} } })
@Injectable()
export class UserState {
  @Selector()
  static user({ user }: UserStateModel): User {
    return user;
  }

  @Selector()
  static authData({ authData }: UserStateModel): AuthData {
    return authData;
  }

  @Action(SetUser)
  setUser({ patchState }: StateContext<UserStateModel>, { user }: SetUser): void {
    patchState({ user: user ?? ({} as User) });
  }

  @Action(SetAuthData)
  setAuthData({ patchState }: StateContext<UserStateModel>, { authData }: SetAuthData): void {
    patchState({ authData: authData ?? {} });
  }

  @Action(PatchUser)
  patchUser({ getState, patchState }: StateContext<UserStateModel>, { changes }: PatchUser): void {
    patchState({ user: { ...getState().user, ...changes } });
  }
}
