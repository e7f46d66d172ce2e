import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { UserRole } from '@app/core/user/user-role';

const role = [UserRole.Super, UserRole.Support, UserRole.Sale];

export const feature: Feature = {
  states: { staff: [lazyStates('payment_balances', '/security/balances', () => import('./payments.states'))] },
  navigation: { staff: [{ place: 5, icon: 'ri-wallet-3-line', label: $localize`Balances`, route: '/security/balances', role }] },
};
