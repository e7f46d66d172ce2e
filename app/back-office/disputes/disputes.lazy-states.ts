/*
 * Registers the two staff screens and their places in the navigation, while the states themselves
 * wait in a module that is imported on demand.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { SupportPermission } from '../shell/api/staff-permissions';

/**
 * Both entries import the same module and pick their own export from it.
 */
const load = () => import('./disputes.states');
/**
 * Group and access are kept together, so the two entries can't drift apart.
 */
const shared = { group: StaffGroup.Security, access: SupportPermission };

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('disputes', '/security/disputes', () => load().then((file) => file.disputeStates)),
      lazyStates('faster_payments_monitoring', '/security/faster_payments_monitoring', () => load().then((file) => file.monitoringStates)),
    ],
  },
  navigation: {
    staff: [
      { ...shared, place: 2, label: $localize`Disputes`, route: '/security/disputes' },
      {
        ...shared,
        place: 6,
        label: $localize`Faster payments monitoring`,
        route: '/security/faster_payments_monitoring',
        queryParams: { status: 'failed' },
      },
    ],
  },
};
