import { Injectable, computed, inject } from '@angular/core';
import { map } from 'rxjs';
import type { User } from '../user/user';
import { UserService } from '../user/user.service';

/** By feature key. One that is missing is off. */
export type FeatureFlags = Partial<Record<string, boolean>>;

/** Which features are on for the account. Staff have none. */
@Injectable({ providedIn: 'root' })
export class FeatureFlagService {
  private readonly userService = inject(UserService);

  readonly featureFlags = computed(() => this.flagsOf(this.userService.user()));
  readonly featureFlags$ = this.userService.user$.pipe(map((user) => this.flagsOf(user)));

  static getFeatureFlags(options: User['package_options'] = []): FeatureFlags {
    return Object.fromEntries(options.map(({ option, feature_flag_forbidden }) => [option, !feature_flag_forbidden]));
  }

  private flagsOf(user: User): FeatureFlags {
    return FeatureFlagService.getFeatureFlags(this.userService.isAdmin(user) ? [] : this.userService.masterOrSelf(user).package_options);
  }
}
