/*
 * Registers the two faster payments pages for the staff portal, with their menu entries, while
 * leaving the states themselves to a later import. The names and paths given here have to match
 * those in the states file, and each route in the navigation repeats the path of its state.
 */
import { CounterType } from '@app/core/counters/counter-type';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { SupportPermission } from '../shell/api/staff-permissions';

/**
 * Both pages share this import. A module is evaluated once, so opening the second page reuses what
 * the first one loaded.
 */
const load = () => import('./faster-payments.states');
const shared = { group: StaffGroup.Security, access: SupportPermission };

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('faster_payments', '/security/faster_payments', () => load().then((file) => file.fasterPaymentStates)),
      lazyStates('faster_payments_requests', '/security/faster_payments_requests', () => load().then((file) => file.requestStates)),
    ],
  },
  navigation: {
    staff: [
      { ...shared, place: 4, label: $localize`Faster payments`, route: '/security/faster_payments' },
      {
        ...shared,
        place: 5,
        label: $localize`Faster payments requests`,
        route: '/security/faster_payments_requests',
        counter: CounterType.FasterPaymentRequests,
      },
    ],
  },
};
