import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { closedStatuses } from '@app/features/maintenance/api/maintenance-permissions';
import { beforeLanding } from '../../core/feature';
import { userTable } from '../../core/user';
import { changedMembers } from '../team/access';
import { remember } from '../timeline/history';
import { assignableIn } from './default-assignees';
import { colleagueOn, requests } from './requests';

/** What is open is nobody's once the colleague who had it can't open it any more, as when they leave the team. */
export const lostColleagues = beforeLanding((work) => {
  const { store } = work;
  const held = changedMembers(work).flatMap((userId) => store.by(requests, 'assignee_id', userId));
  for (const id of new Set([...held, ...work.changed(requests)].map((request) => request.id))) {
    const request = store.find(requests, id);
    const assignee_id = request && colleagueOn(request);
    if (!assignee_id || closedStatuses.includes(request.status)) continue;
    // Staff may open the account again, and this is asked once more then.
    if (store.find(userTable, assignee_id)?.is_suspended) continue;
    const accountId = request.landlord_id!;
    if (assignableIn(work, accountId, { type: AssigneeType.Landlord, assignee_id }, request.property_id ?? undefined)) continue;
    store.change(requests, id, { assignee_id: null, assignee_type: null });
    remember(work, EntityKind.Workorder, id, TimelineAction.Unassigned, { accountId });
  }
});
