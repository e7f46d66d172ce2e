/*
 * Carries a changed account email over to the records that refer to it, for each user in the
 * changes of this work. Contacts follow by relation_id in any case. Everything after that is
 * matched through the former account data, so it is skipped if that address was never confirmed.
 */
import { UserRoleHelper } from '@app/core/user/user-role';
import { beforeLanding } from '../../core/feature';
import { invites } from '../accounts/invites';
import { users } from '../accounts/users';
import { applicationInvitations } from '../applications/invitations';
import { changesOf } from '../feed/changes';
import { linkedTo } from '../multi-accounts/links';
import { isApplicant, screeningRequests } from '../screenings/requests';
import { clients } from './clients';

/** Whoever signs in with another address takes along what has hung on the former one: somebody else may have that from now on. */
export const movedAddresses = beforeLanding((work) => {
  const { store } = work;
  for (const { now: user, before } of changesOf(work, users)) {
    if (!before || before.email === user.email) continue;
    for (const { id } of store.by(clients, 'relation_id', user.id)) store.change(clients, id, { email: user.email });
    // Nobody has shown that the former one was theirs.
    if (before.is_unconfirmed) continue;
    // Roles of linked accounts count as well, so an invite meant for one of those moves along too.
    const roles = [user, ...linkedTo(work, user.id)].map(({ role }) => role);
    for (const { id, allow_role, is_answered, receiverEmail } of store.all(invites)) {
      const isMeant = !is_answered && receiverEmail.toLowerCase() === before.email && roles.includes(UserRoleHelper.fromClient(allow_role));
      if (isMeant) store.change(invites, id, { receiverEmail: user.email });
    }
    // Screening requests and application invitations are moved for tenants alone.
    if (!UserRoleHelper.isTenantRole(user.role)) continue;
    for (const request of store.all(screeningRequests)) {
      if (isApplicant(request, before)) store.change(screeningRequests, request.id, { user_id: user.id });
    }
    for (const { id, userId } of store.by(applicationInvitations, 'email', before.email)) {
      // An invitation that has a userId keeps its email.
      if (!userId) store.change(applicationInvitations, id, { email: user.email });
    }
  }
});
