import { ApplicationEvent } from '@app/features/applications/api/application-event';
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { beforeLanding } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { mayDo, userTable } from '../../core/user';
import { applications } from './applications';

/** Applicant and landlord may have it on the screen when the other one changes it. What has changed each asks for by itself. */
export const toldApplications = beforeLanding((work) => {
  const { data, store } = work;
  const changed = work.changed(applications).filter(({ status }) => !ApplicationStatusHelper.isDraft(status));
  const sides = new Set(changed.flatMap(({ accountId, user_id }) => [accountId, user_id]));
  if (!sides.size) return;
  for (const id of listeners(data)) {
    const user = store.find(userTable, id);
    if (user && sides.has(user.accountId) && mayDo(user, 'applications', 'view')) work.emit(userChannel(id), ApplicationEvent.Changed);
  }
});
