import { Injectable, inject } from '@angular/core';
import { Store } from '@ngxs/store';
import { type CurrentUserAnswer, UserApi } from './user.api';
import { SetAuthData, SetUser } from './user.state';

@Injectable({ providedIn: 'root' })
export class UserStateService {
  private readonly store = inject(Store);
  private readonly userApi = inject(UserApi);

  /** For the start of the page, and after whatever changes the account on the API host. */
  async refreshUserData(): Promise<CurrentUserAnswer> {
    const answer = await this.userApi.getCurrentUser();
    this.store.dispatch([new SetUser(answer.user), new SetAuthData(answer.auth_data)]);
    return answer;
  }
}
