import { Injectable, inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import type { User } from '@app/core/user/user';
import { UserApi } from '@app/core/user/user.api';
import { PatchUser } from '@app/core/user/user.state';
import { Store } from '@ngxs/store';
import { AccountRoute } from './account-route';

/** The one way in which screens save fields of the account itself. Whoever calls it says that it is done. */
@Injectable({ providedIn: 'root' })
export class AccountSettingsActionService {
  private readonly router = inject(HybridRouter);
  private readonly store = inject(Store);
  private readonly userApi = inject(UserApi);

  /** The answer holds all settings as they are by now; those of a team are the account owner's. */
  async update(changes: object): Promise<User> {
    const answer = await this.userApi.updateAccount(changes);
    this.store.dispatch(new PatchUser(answer));
    return answer;
  }

  /** The wizard comes back here when the user stays. */
  delete(): void {
    void this.router.navigate([AccountRoute.Cancel], { queryParams: { redirectUrl: this.router.url } });
  }
}
