/*
 * Registers the calendar and task pages for landlords and professionals, with their navigation
 * links. Both portals share the same lazily loaded pages and differ only in the links.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { NavigationMainGroup } from '@app/core/portals/navigation';

const group = NavigationMainGroup.Calendar;
const section = PermissionSection.Calendar;
/**
 * The code of a page is imported when its function is called, not when this list is built.
 */
const pages = [
  lazyStates('calendar', '/calendar', () => import('./page/calendar.states')),
  lazyStates('todo', '/todo', () => import('./task/task.states')),
];

export const feature: Feature = {
  states: { landlord: pages, professional: pages },
  navigation: {
    landlord: [
      { group, place: 1, label: $localize`Calendar`, route: '/calendar', section },
      { group, place: 2, label: $localize`Tasks`, route: '/todo', section },
    ],
    professional: [
      { place: 5, icon: 'ri-calendar-2-line', label: $localize`Calendar`, route: '/calendar' },
      { place: 6, icon: 'ri-checkbox-circle-line', label: $localize`Tasks`, route: '/todo' },
    ],
  },
};
