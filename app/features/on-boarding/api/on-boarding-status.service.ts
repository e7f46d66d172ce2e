import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { Store } from '@ngxs/store';
import { OnBoardingApi } from './on-boarding.api';

/** Whether an account is still in the first steps of its role. */
@Injectable({ providedIn: 'root' })
export class OnBoardingStatusService {
  private readonly onBoardingApi = inject(OnBoardingApi);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);

  isOnboardingStarted(user = this.userService.user()): boolean {
    return !!user.has_active_on_boarding;
  }

  async finish(): Promise<void> {
    await this.onBoardingApi.finish();
    this.store.dispatch(new PatchUser({ has_active_on_boarding: false }));
  }
}
