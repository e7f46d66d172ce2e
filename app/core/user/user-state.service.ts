import { Injectable, inject } from '@angular/core';
import { Store } from '@ngxs/store';
import { AnswerOrder } from '../http/answer-order';
import { type CurrentUserAnswer, UserApi } from './user.api';
import type { UserSettings } from './user';
import { PatchUser, SetAuthData, SetUser, UserState } from './user.state';

@Injectable({ providedIn: 'root' })
export class UserStateService {
  private readonly order = new AnswerOrder();
  private readonly store = inject(Store);
  private readonly userApi = inject(UserApi);

  /** For the start of the page, and after whatever changes the account on the API host. */
  async refreshUserData(): Promise<CurrentUserAnswer> {
    const isNewest = this.order.ask();
    const answer = await this.userApi.getCurrentUser();
    if (isNewest()) this.store.dispatch([new SetUser(answer.user), new SetAuthData(answer.auth_data)]);
    return answer;
  }

  /** Takes over the settings of the account owner, for whom a team member may have changed them. */
  takeSettings(settings: UserSettings): void {
    const { master } = this.store.selectSnapshot(UserState.user);
    this.store.dispatch(new PatchUser(master ? { master: { ...master, settings } } : { settings }));
  }

  /** News of the account that arrive unasked. By now, somebody else may have signed in. */
  takeOver({ user, auth_data }: CurrentUserAnswer): void {
    if (user.id !== this.store.selectSnapshot(UserState.user).id) return;
    this.order.ask()();
    this.store.dispatch(new SetUser(user));
    // An empty record arrives as an empty list: nothing has changed then.
    if (Array.isArray(auth_data)) return;
    // Whether staff work here is known to the page alone: the same news reach the user's own ones.
    const { is_admin_session } = this.store.selectSnapshot(UserState.authData);
    this.store.dispatch(new SetAuthData({ is_admin_session, ...auth_data }));
  }
}
