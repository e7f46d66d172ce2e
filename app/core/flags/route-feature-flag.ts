import { wholeData } from '../guards/whole-data';
import type { RedirectTarget } from '../router/redirect-data.util';
import { RouteDataUtil } from '../router/route-data.util';

/** Stands in a state's data under `featureFlag`, for `FeatureFlagGuard`: the page exists only while the feature is on. */
export class RouteFeatureFlag {
  constructor(
    readonly feature: string,
    readonly redirectState?: RedirectTarget,
  ) {}
}

/** Stands in a state's data under `featureFlagSync`, alone or in a list: the page shows something of the feature. */
export class RouteFeatureFlagSync {
  constructor(
    readonly feature: string,
    /** Whether the page starts again when the feature changes while it is open. */
    readonly reload = false,
  ) {}
}

/** What a state's data says about features. Plain records with the same fields serve as well. */
export class RouteFeatureFlagData {
  static getData(data: object | undefined): RouteFeatureFlag | undefined {
    const whole = wholeData(data);
    return RouteDataUtil.getData(whole, RouteFeatureFlag) ?? (whole['featureFlag'] as RouteFeatureFlag | undefined);
  }

  /** `featureFlagGlobalSync` stands at a root state, for all below it. */
  static getSyncData(data: object | undefined): RouteFeatureFlagSync[] {
    const whole = wholeData(data);
    const named = [whole['featureFlagSync'], whole['featureFlagGlobalSync']].flat().filter(Boolean) as RouteFeatureFlagSync[];
    return [...new Set([...named, ...RouteDataUtil.getDataArr(whole, RouteFeatureFlagSync)])];
  }

  /** Whether the page depends on the feature. */
  static concerns(data: object | undefined, feature: string): boolean {
    const entries = [RouteFeatureFlagData.getData(data), ...RouteFeatureFlagData.getSyncData(data)];
    return entries.some((entry) => entry?.feature === feature);
  }
}
