/*
 * Declares the landlord's document states and the two navigation entries that lead to them. All
 * five states share one loader. Scenario, movein and wizard have no entry of their own: they are
 * listed as other routes of Templates.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const group = NavigationMainGroup.Documents;
const section = PermissionSection.Templates;

/**
 * A dynamic import keeps the template states out of this module's own bundle; repeated calls
 * resolve to the same loaded module.
 */
const loadStates = () => import('./template/template.states');

export const feature: Feature = {
  states: {
    landlord: [
      lazyStates('templates', '/documents/personal', loadStates),
      lazyStates('forms', '/documents/system', loadStates),
      lazyStates('template-scenario', '/documents/scenario', loadStates),
      lazyStates('template-movein', '/documents/movein', loadStates),
      lazyStates('template-wizard', '/documents/wizard', loadStates),
    ],
  },
  navigation: {
    landlord: [
      {
        group,
        place: 0,
        label: $localize`Templates`,
        route: '/documents/personal',
        otherRoute: ['/documents/scenario', '/documents/movein', '/documents/wizard'],
        section,
      },
      { group, place: 1, label: $localize`Forms`, route: '/documents/system', section },
    ],
  },
};
