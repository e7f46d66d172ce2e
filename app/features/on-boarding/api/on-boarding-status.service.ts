/*
 * Decides whether the first steps are to be shown, and records how they go on or end. A flag on
 * the user says whether they are active; local storage holds the id of whoever has put them off,
 * and session storage the path to go to afterwards. Finishing tells the host first, then clears
 * the flag in the store and loads the counters.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { safePath } from '@app/core/http/safe-address';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { SessionStorageService } from '@app/core/storage/session-storage.service';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';
import { PatchUser } from '@app/core/user/user.state';
import { Store } from '@ngxs/store';
import { OnBoardingDataService } from './on-boarding-data.service';
import { OnBoardingApi } from './on-boarding.api';

const PUT_OFF = 'first_steps_put_off';
/** What somebody has come for, in this tab. */
const PURPOSE = 'first_steps_purpose';

/** Whether an account is still in the first steps of its role. */
@Injectable({ providedIn: 'root' })
export class OnBoardingStatusService {
  private readonly injector = inject(Injector);
  private readonly onBoardingApi = inject(OnBoardingApi);
  private readonly onBoardingDataService = inject(OnBoardingDataService);
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly storage = inject(LocalStorageService);
  private readonly store = inject(Store);
  private readonly tokens = inject(AuthenticationTokenService);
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

  /** Whoever closes them gets them again after the next sign-in. */
  async putOff(): Promise<void> {
    // Saves the id and not just a mark, so another user of the same browser isn't affected.
    if (this.tokens.accessToken && this.isOnboardingStarted()) await this.storage.set(PUT_OFF, this.userService.user().id);
  }

  async beginAgain(): Promise<void> {
    await this.storage.remove(PUT_OFF).catch(() => undefined);
  }

  async isDue(user: User): Promise<boolean> {
    // With 7 stored, user 7 isn't led there again but user 8 is. A failed read gives null, which
    // equals no id, so the steps are due.
    return this.isOnboardingStarted(user) && (await this.storage.get(PUT_OFF).catch(() => null)) !== user.id;
  }

  /** The first steps come before it. */
  async keepPurpose(path: string): Promise<void> {
    await this.sessionStorage.set(PURPOSE, path).catch(() => undefined);
  }

  async takePurpose(): Promise<string | undefined> {
    const path = await this.sessionStorage.get<string>(PURPOSE).catch(() => null);
    // Removed on reading, so that a purpose leads somewhere once.
    await this.sessionStorage.remove(PURPOSE).catch(() => undefined);
    return safePath(path);
  }

  async setScenario(scenario: string, step: string): Promise<void> {
    // Set before the request, so getScenario answers with it without asking the host.
    this.onBoardingDataService.currentScenario = scenario;
    await this.onBoardingApi.setProgress({ scenario, step });
  }

  async finish(): Promise<void> {
    await this.onBoardingApi.finish();
    this.leave();
  }

  /** The host has ended them. From now on the badges count. */
  leave(): void {
    // Has to come before the page is left: putOff runs on the way out and stores nothing once the
    // flag is off.
    this.store.dispatch(new PatchUser({ has_active_on_boarding: false }));
    // The class is known once the import has resolved, hence the injector instead of a field.
    // Nobody waits for the counters.
    void import('@app/core/counters/counter.service').then((file) => this.injector.get(file.CounterService).loadCounters());
  }
}
