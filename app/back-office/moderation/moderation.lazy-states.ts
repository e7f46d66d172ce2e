/*
 * Registers moderation with the staff portal: two groups of states that load on demand, and a
 * navigation entry for each. Both groups import the same module and pick their own export from it,
 * so the module is fetched once for the two.
 */
import { CounterType } from '@app/core/counters/counter-type';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { SupportPermission } from '../shell/api/staff-permissions';
import { FlaggedRoute, ReviewRoute } from './api/moderation-route';

/**
 * The flagged entry names the same three counters that the tabs show separately, so a further kind
 * of report has to be added in both places.
 */
export const feature: Feature = {
  states: {
    staff: [
      lazyStates('flagged', FlaggedRoute.Main, () => import('./moderation.states').then((file) => file.flaggedStates)),
      lazyStates('reviews', ReviewRoute.Main, () => import('./moderation.states').then((file) => file.reviewStates)),
    ],
  },
  navigation: {
    staff: [
      {
        group: StaffGroup.Security,
        place: 8,
        label: $localize`Flagged`,
        route: FlaggedRoute.Listing,
        otherRoute: FlaggedRoute.Main,
        access: SupportPermission,
        counter: [CounterType.ReportedListing, CounterType.ReportedTenantProfiles, CounterType.ReportedBusinessProfiles],
      },
      {
        group: StaffGroup.Support,
        place: 3,
        label: $localize`Reviews`,
        route: ReviewRoute.List,
        access: SupportPermission,
        counter: CounterType.NewReviews,
      },
    ],
  },
};
