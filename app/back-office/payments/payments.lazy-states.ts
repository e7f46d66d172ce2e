/*
 * Registers the balances page for staff: its states load on demand, and its entry in the security
 * group asks for the support permission. The address stands in both places and must match.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { SupportPermission } from '../shell/api/staff-permissions';

export const feature: Feature = {
  states: { staff: [lazyStates('payment_balances', '/security/balances', () => import('./payments.states'))] },
  navigation: {
    staff: [{ group: StaffGroup.Security, place: 3, label: $localize`Balances`, route: '/security/balances', access: SupportPermission }],
  },
};
