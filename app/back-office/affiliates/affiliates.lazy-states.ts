/*
 * Registers the affiliate pages for the staff portal, with a navigation entry, while their code is
 * imported on demand. The name `affiliate_stats` and the URL have to match the parent state in the
 * imported file.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { StatisticsPermission } from '../shell/api/staff-permissions';
import { AffiliateStatsRoute } from './admin-affiliate.api';

export const feature: Feature = {
  states: { staff: [lazyStates('affiliate_stats', AffiliateStatsRoute.Main, () => import('./affiliates.states'))] },
  navigation: {
    staff: [
      {
        group: StaffGroup.Features,
        access: StatisticsPermission,
        place: 9,
        label: $localize`Affiliate program`,
        route: AffiliateStatsRoute.Main,
      },
    ],
  },
};
