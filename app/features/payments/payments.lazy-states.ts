import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';

export const feature: Feature = {
  navigation: {
    landlord: [
      {
        group: NavigationMainGroup.Accounting,
        place: 4,
        label: $localize`Payments`,
        route: '/payments',
        section: PermissionSection.Accounting,
      },
    ],
  },
};
