/*
 * Registers the statistics pages for staff: the states that load them on demand, and the entries
 * that lead to them. Only addresses, labels and the permission are needed at the start; the pages
 * themselves come with `load`. The route of each entry begins with the address of one of the four
 * states.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { StatisticsPermission as access } from '../shell/api/staff-permissions';

/**
 * All four states share this import. The module is fetched when one of them first needs it, and
 * later calls get the same one.
 */
const load = () => import('./statistics.states');

/** Entries of others find room between them. */
const entriesOf = (group: StaffGroup, pages: Readonly<Record<string, string>>) =>
  Object.entries(pages).map(([route, label], index) => ({ group, place: 2 * index, label, route, access }));

/**
 * The entries of a group keep the order in which they are written here, at the places 0, 2, 4 and
 * so on, so a new one in between moves those after it by 2. The entry for support gives its place
 * itself, as it joins a group whose other entries aren't set here.
 */
export const feature: Feature = {
  states: {
    staff: [
      lazyStates('metrics', '/metrics', () => load().then((file) => file.metrics)),
      lazyStates('feature_stats', '/feature', () => load().then((file) => file.features)),
      lazyStates('partner_stats', '/partner', () => load().then((file) => file.partners)),
      lazyStates('customer_satisfaction', '/customer_satisfaction', () => load().then((file) => file.satisfaction)),
    ],
  },
  navigation: {
    staff: [
      ...entriesOf(StaffGroup.Metrics, {
        '/metrics/users': $localize`Metrics`,
        '/metrics/recession': $localize`Recession`,
        '/metrics/activity': $localize`Activity`,
      }),
      ...entriesOf(StaffGroup.Features, {
        '/feature/properties': $localize`Properties`,
        '/feature/transactions': $localize`Transactions`,
        '/feature/transactions/autopay': $localize`Automatic payments`,
        '/feature/applications': $localize`Applications`,
        '/feature/maintenance': $localize`Maintenance`,
        '/feature/listings': $localize`Listings`,
      }),
      ...entriesOf(StaffGroup.Partners, {
        '/partner/screening': $localize`Screening`,
        '/partner/property_market': $localize`Rentability report`,
        '/partner/moving_services': $localize`Moving services`,
      }),
      {
        group: StaffGroup.Support,
        place: 4,
        label: $localize`Customer satisfaction`,
        route: '/customer_satisfaction',
        access,
      },
    ],
  },
};
