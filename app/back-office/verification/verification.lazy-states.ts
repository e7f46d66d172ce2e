/*
 * Puts the verification pages into the staff portal. Their states come through a dynamic import,
 * while the menu entry, with its permission and counter, is declared right here. Both use the same
 * route constant, so the entry and the pages keep one address.
 */
import { CounterType } from '@app/core/counters/counter-type';
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { StaffGroup } from '@app/core/portals/navigation';
import { VerificationPermission } from '../shell/api/staff-permissions';
import { VerificationReviewRoute } from './api/verification-review-route';

export const feature: Feature = {
  states: { staff: [lazyStates('verifications', VerificationReviewRoute.Main, () => import('./verification.states'))] },
  navigation: {
    staff: [
      {
        group: StaffGroup.Security,
        place: 7,
        label: $localize`Verifications`,
        route: VerificationReviewRoute.Main,
        access: VerificationPermission,
        counter: CounterType.NewVerification,
      },
    ],
  },
};
