import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { StatisticsPermission as access } from '../shell/api/staff-permissions';

const load = () => import('./statistics.states');

export const feature: Feature = {
  states: { staff: [lazyStates('user_stats', '/metrics/users', () => load().then((file) => ({ states: file.userStates })))] },
  navigation: { staff: [{ group: StaffGroup.Metrics, place: 1, label: $localize`Metrics`, route: '/metrics/users', access }] },
};
