/*
 * Describes to the landlord portal what leads add to it: states under /leads, two entries of
 * navigation and a hook for people who arrive with a profile id. Screens and hook sit behind
 * dynamic imports, so reading this description loads neither.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { CounterType } from '@app/core/counters/counter-type';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const section = PermissionSection.Leads;

/**
 * Both entries of navigation depend on the same section and feature flag. The one that creates a
 * lead asks for the Create permission as well.
 */
export const feature: Feature = {
  states: { landlord: [lazyStates('leads', '/leads', () => import('./leads.states'))] },
  navigation: {
    landlord: [
      {
        group: NavigationMainGroup.Leasing,
        place: 3,
        label: $localize`Leads`,
        route: '/leads',
        section,
        flag: FeatureFlagKey.Leads,
        counter: CounterType.LeadsUnread,
      },
      {
        group: 'create-new',
        place: 4,
        icon: 'ri-user-star-line',
        label: $localize`Lead`,
        route: '/leads/add',
        section,
        action: PermissionAction.Create,
        flag: FeatureFlagKey.Leads,
      },
    ],
  },
  entryHooks: {
    // The key is also the name of the parameter that the hook reads, so the two have to change
    // together.
    profile_id: () => import('./entry/renter-profile-lead-entry-hook').then((file) => file.RenterProfileLeadEntryHook),
  },
};
