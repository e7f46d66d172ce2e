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
import { NavigationMainGroup } from '@app/core/portals/navigation';
import { plainPage } from '@app/shell/plain/plain-page';

const section = PermissionSection.Leads;

export const feature: Feature = {
  states: {
    landlord: [
      plainPage({
        name: 'leads',
        url: '/leads',
        data: {
          title: $localize`Leads`,
          featureFlag: new RouteFeatureFlag(FeatureFlagKey.Leads),
          permission: new RoutePermission(section),
        },
        onEnter: guardHook([FeatureFlagGuard, PermissionGuard]),
      }),
    ],
  },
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
    profile_id: () => import('./entry/renter-profile-lead-entry-hook').then((file) => file.RenterProfileLeadEntryHook),
  },
};
