/*
 * Registers the property pages of the landlord portal: three lazy entries for addresses, and the
 * links of the navigation. The three share one loader, so the first of them to be opened brings in
 * the states of all. The navigation is plain data and needs none of these pages loaded.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const group = NavigationMainGroup.Portfolio;
const section = PermissionSection.Properties;

/** All at once: pages of the ones ask whether those of the others are there. */
const loadStates = () => import('./properties.states');

/**
 * The creating entry belongs to another group, so its place starts again at 1, and it names the
 * right to create besides the section.
 */
export const feature: Feature = {
  states: {
    landlord: [
      lazyStates('property', '/property', loadStates),
      lazyStates('units', '/units', loadStates),
      lazyStates('keys', '/keys', loadStates),
    ],
  },
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Properties`, route: '/property', section },
      { group, place: 2, label: $localize`Units`, route: '/units', section },
      { group, place: 3, label: $localize`Equipment`, route: '/equipment', section },
      { group, place: 4, label: $localize`Keys`, route: '/keys', section },
      { group, place: 5, label: $localize`Inspections`, route: '/inspection', section },
      {
        group: 'create-new',
        place: 1,
        icon: 'ri-building-line',
        label: $localize`Property`,
        route: '/property/add',
        section,
        action: PermissionAction.Create,
      },
    ],
  },
};
