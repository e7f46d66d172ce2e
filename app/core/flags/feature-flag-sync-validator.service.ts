/*
 * Compares a feature key with the data of the current route, and logs a warning when that data
 * does not concern the feature. It only informs: the caller goes on either way.
 */
import { Injectable, inject } from '@angular/core';
import { environment } from '@app/core/environment';
import { UIRouter } from '@uirouter/core';
import { RouteFeatureFlagData } from './route-feature-flag';

/** Warns those who ask for a feature on a page that would not notice its change. */
@Injectable({ providedIn: 'root' })
export class FeatureFlagSyncValidatorService {
  private readonly router = inject(UIRouter);

  validate(feature: string): void {
    // The build is tested first, so in production the route is not looked at.
    if (environment.production || RouteFeatureFlagData.concerns(this.router.globals.current.data, feature)) return;
    console.warn(
      `[FeatureFlagSyncValidatorService]: You are using feature flag key "${feature}" without any sync logic.
Configure FeatureFlagGuard on the route: "data: { featureFlag: new RouteFeatureFlag(...) }",
or FeatureFlagSyncGuard: "data: { featureFlagSync: new RouteFeatureFlagSync(...) }".`,
    );
  }
}
