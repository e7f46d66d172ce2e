import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { Store } from '@ngxs/store';
import { OnBoardingDataService } from './on-boarding-data.service';
import { OnBoardingApi } from './on-boarding.api';

/** Whether an account is still in the first steps of its role. */
@Injectable({ providedIn: 'root' })
export class OnBoardingStatusService {
  private readonly onBoardingApi = inject(OnBoardingApi);
  private readonly onBoardingDataService = inject(OnBoardingDataService);
  private readonly store = inject(Store);
  private readonly userService = inject(UserService);

  /** Whoever is in the phone app has it already. */
  get showLinks(): boolean {
    const { android, ios } = window.company.mobileApps;
    return !window.isApp && !!(android || ios);
  }

  get isOnBoardingFinished(): boolean {
    return !this.isOnboardingStarted();
  }

  isOnboardingStarted(user = this.userService.user()): boolean {
    return !!user.has_active_on_boarding;
  }

  async setScenario(scenario: string, step: string): Promise<void> {
    this.onBoardingDataService.currentScenario = scenario;
    await this.onBoardingApi.setProgress({ scenario, step });
  }

  async finish(): Promise<void> {
    await this.onBoardingApi.finish();
    this.store.dispatch(new PatchUser({ has_active_on_boarding: false }));
  }
}
