/*
 * Registers the system screens of the staff portal: their routes and their entries in the
 * navigation. The routes are declared lazily, so the states and the screens behind them are
 * fetched only when load is called, while the labels, permissions and places here are available
 * from the start.
 */
import { CounterType } from '@app/core/counters/counter-type';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { DomainPermission, SystemPermission } from '../shell/api/staff-permissions';
import { DomainRoute, EventRoute, FeatureFlagRoute, SystemCategoryRoute } from './api/system-route';

/**
 * All four routes share this import. The module is evaluated once, and each route then picks its
 * own group of states from it.
 */
const load = () => import('./system.states');
/**
 * Common part of the first three navigation entries; domain requests have a group and a permission
 * of their own.
 */
const system = { group: StaffGroup.System, access: SystemPermission };

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('system_categories', SystemCategoryRoute.Main, () => load().then((file) => file.categoryStates)),
      lazyStates('feature_flags', FeatureFlagRoute.Main, () => load().then((file) => file.flagStates)),
      lazyStates('system_events', EventRoute.Main, () => load().then((file) => file.eventStates)),
      lazyStates('domain_requests', DomainRoute.Main, () => load().then((file) => file.domainStates)),
    ],
  },
  navigation: {
    staff: [
      { ...system, place: 2, label: $localize`System categories`, route: SystemCategoryRoute.Main },
      { ...system, place: 3, label: $localize`Feature flags`, route: FeatureFlagRoute.Main },
      { ...system, place: 4, label: $localize`System events`, route: EventRoute.Main },
      {
        group: StaffGroup.Support,
        access: DomainPermission,
        place: 9,
        label: $localize`Domain requests`,
        route: DomainRoute.Main,
        counter: CounterType.NewDomainRequests,
      },
    ],
  },
};
