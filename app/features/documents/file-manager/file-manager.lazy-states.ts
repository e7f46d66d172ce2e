/*
 * Makes the file manager available to four portals under one route. The same lazily imported
 * states serve all four, while the menu entries differ: the landlord's sits in the Documents group
 * and names the permission section, the others share one entry and vary only in place.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const route = '/file_manager';
const section = PermissionSection.FileManager;
const states = [lazyStates('file-manager', route, () => import('./file-manager.states'))];
const entry = { icon: 'ri-folder-2-line', label: $localize`File manager`, route, test: 'file-manager-item' };

export const feature: Feature = {
  states: { landlord: states, tenant: states, owner: states, professional: states },
  navigation: {
    landlord: [{ group: NavigationMainGroup.Documents, place: 2, label: $localize`Files`, route, section }],
    tenant: [{ ...entry, place: 5 }],
    owner: [{ ...entry, place: 8 }],
    professional: [{ ...entry, place: 8 }],
  },
};
