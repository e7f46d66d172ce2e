import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const group = NavigationMainGroup.Calendar;
const section = PermissionSection.Calendar;

export const feature: Feature = {
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Calendar`, route: '/calendar', section },
      { group, place: 2, label: $localize`Tasks`, route: '/todo', section },
    ],
  },
};
