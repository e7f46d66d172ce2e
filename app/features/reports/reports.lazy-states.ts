import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';

const reports = { icon: 'ri-pie-chart-line', label: $localize`Reports`, route: '/reports' };

export const feature: Feature = {
  navigation: {
    landlord: [{ ...reports, place: 8, section: PermissionSection.Reports }],
    owner: [{ ...reports, place: 3 }],
    professional: [{ ...reports, place: 3 }],
  },
};
