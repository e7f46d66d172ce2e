/*
 * Puts the payments screen into the staff portal, with its navigation entry, and imports its
 * states on demand. The path here has to agree with the url of the state itself.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { SupportPermission } from '../shell/api/staff-permissions';

export const feature: Feature = {
  states: { staff: [lazyStates('fraud_payments', '/security/payments', () => import('./fraud-payments.states'))] },
  navigation: {
    staff: [{ group: StaffGroup.Security, access: SupportPermission, place: 1, label: $localize`Payments`, route: '/security/payments' }],
  },
};
