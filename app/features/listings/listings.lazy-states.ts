import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { CounterType } from '@app/core/counters/counter-type';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { plainPage } from '@app/shell/plain/plain-page';

const group = NavigationMainGroup.Leasing;
const { Leads, Listings } = PermissionSection;

export const feature: Feature = {
  states: {
    landlord: [
      lazyStates('listings', '/listings', () => import('./listings.states')),
      plainPage({
        name: 'leads',
        url: '/leads',
        data: {
          title: $localize`Leads`,
          featureFlag: new RouteFeatureFlag(FeatureFlagKey.Leads),
          permission: new RoutePermission(Leads),
        },
        onEnter: guardHook([FeatureFlagGuard, PermissionGuard]),
      }),
    ],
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
        group,
        place: 3,
        label: $localize`Leads`,
        route: '/leads',
        section: Leads,
        flag: FeatureFlagKey.Leads,
        counter: CounterType.LeadsUnread,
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
      {
        group: 'create-new',
        place: 4,
        icon: 'ri-user-star-line',
        label: $localize`Lead`,
        route: '/leads/add',
        section: Leads,
        action: PermissionAction.Create,
        flag: FeatureFlagKey.Leads,
      },
    ],
  },
  entryHooks: {
    profile_id: () => import('./leads/entry/renter-profile-lead-entry-hook').then((file) => file.RenterProfileLeadEntryHook),
  },
};
