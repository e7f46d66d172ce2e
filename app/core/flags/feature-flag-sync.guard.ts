import { Injectable, inject } from '@angular/core';
import type { Transition } from '@uirouter/core';
import { BaseGuard } from '../guards/base.guard';
import { FeatureFlagSyncService } from './feature-flag-sync.service';
import { RouteFeatureFlagData } from './route-feature-flag';

/** For pages that show something of a feature: turns nobody away, but knows whether it is on before the page opens. */
@Injectable({ providedIn: 'root' })
export class FeatureFlagSyncGuard extends BaseGuard {
  private readonly syncService = inject(FeatureFlagSyncService);

  async canActivate(transition: Transition): Promise<true> {
    const entries = RouteFeatureFlagData.getSyncData(transition.to().data);
    if (!entries.length) {
      console.error(
        '[FeatureFlagSyncGuard]: RouteFeatureFlagSync is not set! In order to use FeatureFlagSyncGuard you need to set RouteFeatureFlagSync data inside state that is being guarded: "data: { featureFlagSync: new RouteFeatureFlagSync(FeatureFlagKey.Leads) }"',
      );
    }
    if (this.syncService.isNeedSync(entries.map(({ feature }) => feature))) await this.syncService.sync();
    return true;
  }
}
