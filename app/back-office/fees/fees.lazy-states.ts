/*
 * Registers the NSF and outstanding fee pages for the staff portal, next to each other in the
 * Partners menu at places 11 and 12. Access to both follows StatisticsPermission, although the
 * actions on a fee ask for SupportPermission. The states are imported when one of the pages is
 * first needed.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { StatisticsPermission } from '../shell/api/staff-permissions';

const load = () => import('./fees.states');
const shared = { group: StaffGroup.Partners, access: StatisticsPermission };

export const feature: Feature = {
  states: {
    staff: [
      lazyStates('nsf_stats', '/partner/nsf_stats', () => load().then((file) => file.nsfStates)),
      lazyStates('outstanding_fee', '/partner/outstanding_fee', () => load().then((file) => file.outstandingStates)),
    ],
  },
  navigation: {
    staff: [
      { ...shared, place: 11, label: $localize`NSF fee`, route: '/partner/nsf_stats' },
      { ...shared, place: 12, label: $localize`Outstanding fee`, route: '/partner/outstanding_fee' },
    ],
  },
};
