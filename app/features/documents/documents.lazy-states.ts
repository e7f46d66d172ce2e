import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const group = NavigationMainGroup.Documents;

export const feature: Feature = {
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Forms`, route: '/documents/system', section: PermissionSection.Templates },
      { group, place: 2, label: $localize`Files`, route: '/file_manager', section: PermissionSection.FileManager },
    ],
    tenant: [{ place: 5, icon: 'ri-folder-2-line', label: $localize`File manager`, route: '/file_manager', test: 'file-manager-item' }],
  },
};
