import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { CounterType } from '@app/core/counters/counter-type';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const group = NavigationMainGroup.Leasing;
const { Leads, Listings } = PermissionSection;

export const feature: Feature = {
  states: {
    landlord: [lazyStates('listings', '/listings', () => import('./listings.states'))],
  },
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Listings`, route: '/listings', section: Listings },
      {
        group,
        place: 2,
        label: $localize`Premium leads`,
        route: '/premium_leads',
        section: Leads,
        flag: FeatureFlagKey.ListingMatch,
        counter: CounterType.ListingMatches,
      },
      {
        group: 'create-new',
        place: 3,
        icon: 'ri-megaphone-line',
        label: $localize`Listing`,
        route: '/listings/wizard',
        section: Listings,
        action: PermissionAction.Create,
      },
    ],
  },
};
