/*
 * Registers the two campaign areas for staff, the tool and its statistics, with their menu
 * entries, while the states themselves are loaded later.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { CampaignPermission } from '../shell/api/staff-permissions';
import { CacStatsRoute, CacToolRoute } from './campaign';

/**
 * Both areas import the same module, which is evaluated once, and each picks its own states from
 * it.
 */
const load = () => import('./campaigns.states');
/**
 * Spread into both menu entries, so group and access can't drift apart.
 */
const campaigns = { group: StaffGroup.Growth, access: CampaignPermission, isMainOnly: true as const };

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('cac_tool', CacToolRoute.Main, () => load().then((file) => ({ states: file.toolStates }))),
      lazyStates('cac_stats', CacStatsRoute.Main, () => load().then((file) => ({ states: file.statsStates }))),
    ],
  },
  navigation: {
    staff: [
      { ...campaigns, place: 1, label: $localize`CAC tool`, route: CacToolRoute.Main },
      { ...campaigns, place: 2, label: $localize`CAC stats`, route: CacStatsRoute.Main },
    ],
  },
};
