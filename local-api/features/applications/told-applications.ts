import { ApplicationEvent } from '@app/features/applications/api/application-event';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { tellAccounts } from '../../core/tell-accounts';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { applications } from './applications';
import { applicationInvitations } from './invitations';

/** Applicant and landlord may have it on the screen when the other one changes it. */
export function tellSides(work: Work): void {
  const changed = work.changed(applications).filter(({ status }) => !ApplicationStatusHelper.isDraft(status));
  const sides = changed.flatMap(({ accountId, user_id }) => [accountId, user_id ?? accountId]);
  tellAccounts(work, new Set(sides), 'applications', ApplicationEvent.Changed);
  const invited = work.changed(applicationInvitations).flatMap(({ email }) => work.store.by(userTable, 'email', email));
  tellAccounts(work, new Set(invited.map(({ accountId }) => accountId)), 'applications', ApplicationEvent.Invited);
}
