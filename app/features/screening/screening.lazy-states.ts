import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';

export const feature: Feature = {
  navigation: {
    landlord: [
      {
        group: NavigationMainGroup.Leasing,
        place: 5,
        label: $localize`Screening`,
        route: '/screening',
        section: PermissionSection.Applications,
      },
    ],
  },
  entryHooks: { screening_id: () => import('./entry/screening-entry-hook').then((file) => file.ScreeningEntryHook) },
};
