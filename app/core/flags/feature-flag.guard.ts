/*
 * Lets a page open only while the feature named in its route data is on. canActivate reads that
 * data from the target state, has the flags fetched again if a change was announced, and then
 * accepts the transition or rejects it with a notice and a state to go to instead.
 */
import { Injectable, inject } from '@angular/core';
import type { Transition } from '@uirouter/core';
import { BaseGuard } from '../guards/base.guard';
import type { GuardResult } from '../router/guard-runner';
import { FeatureFlagSyncService } from './feature-flag-sync.service';
import { FeatureFlagService } from './feature-flag.service';
import { RouteFeatureFlagData } from './route-feature-flag';

/** For pages that exist only while a feature is on. */
@Injectable({ providedIn: 'root' })
export class FeatureFlagGuard extends BaseGuard {
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly syncService = inject(FeatureFlagSyncService);

  async canActivate(transition: Transition): Promise<GuardResult> {
    const flag = RouteFeatureFlagData.getData(transition.to().data);
    if (!flag) {
      console.error(
        '[FeatureFlagGuard]: RouteFeatureFlag is not set! In order to use FeatureFlagGuard you need to set RouteFeatureFlag data inside state that is being guarded: "data: { featureFlag: new RouteFeatureFlag(FeatureFlagKey.Leads) }"',
      );
      // Without flag data there is no feature to test, so the page opens.
      return true;
    }
    const { feature, redirectState } = flag;
    // Has to come before the flags are read, or a feature that was just switched off would still
    // count as on.
    if (this.syncService.isNeedSync(feature)) await this.syncService.sync();
    if (this.featureFlagService.featureFlags()[feature]) return true;
    return this.reject(transition, {
      redirectState,
      fallbackState: redirectState,
      notice: $localize`Sorry, this feature is temporarily unavailable.`,
    });
  }
}
