import { ApplicationEvent } from '@app/features/applications/api/application-event';
import { beforeLanding } from '../../core/feature';
import { tellAccounts } from '../../core/tell-accounts';
import { screeningRequests } from './requests';

/** Landlord and applicant may have it on the screen while the bureaus answer. What they have found stays out of it. */
export const toldScreenings = beforeLanding((work) => {
  const changed = work.changed(screeningRequests).filter(({ is_placed }) => is_placed);
  const sides = changed.flatMap(({ accountId, user_id }) => [accountId, user_id ?? accountId]);
  tellAccounts(work, new Set(sides), 'applications', ApplicationEvent.Changed);
});
