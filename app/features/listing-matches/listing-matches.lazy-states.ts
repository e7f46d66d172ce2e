/*
 * Registers the premium leads for the landlord portal, both as a lazily loaded state and as an
 * entry in the leasing navigation. The two take their path from ListingMatchRoute, so the menu
 * can't point elsewhere than the state.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { CounterType } from '@app/core/counters/counter-type';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { ListingMatchRoute } from './api/listing-match-route';

/**
 * The dynamic import keeps the pages out of the initial bundle. The navigation entry carries the
 * leads section, a feature flag and a counter type along with its label.
 */
export const feature: Feature = {
  states: { landlord: [lazyStates('premium_leads', ListingMatchRoute.Main, () => import('./listing-matches.states'))] },
  navigation: {
    landlord: [
      {
        group: NavigationMainGroup.Leasing,
        place: 2,
        label: $localize`Premium leads`,
        route: ListingMatchRoute.List,
        section: PermissionSection.Leads,
        flag: FeatureFlagKey.ListingMatch,
        counter: CounterType.ListingMatches,
      },
    ],
  },
};
