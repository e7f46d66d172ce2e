import { CounterType } from '@app/core/counters/counter-type';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { counters, routes, seeds, table } from '../../core/feature';
import { whole } from '../../core/fields';
import type { Row } from '../../core/store';
import { userTable } from '../../core/user';

export interface Application extends Row {
  /** The renter. */
  userId: number;
  listing_id: number;
}

export const applications = table<Application>('application');

/** Sent by a landlord, and claimed by the first renter who follows its link. */
export interface ApplicationInvitation extends Row {
  token: string;
  listing_id: number;
  userId: number | null;
}

export const applicationInvitations = table<ApplicationInvitation>('application_invitation');

const ownApplications = ({ me, store }: Call) => store.by(applications, 'userId', me.id);

/** A renter has one application for a listing, however often they apply. */
function startApplication(call: Call, listing_id: number) {
  const { me, store } = call;
  if (me.has_active_on_boarding) store.change(userTable, me.id, { has_active_on_boarding: false });
  const known = ownApplications(call).find((application) => application.listing_id === listing_id);
  if (known) return { application_id: known.id };
  return { application_id: store.add(applications, { userId: me.id, listing_id }).id };
}

export const applicationCounters = counters([applications], { [CounterType.Applications]: (call) => ownApplications(call).length });

export const applicationRoutes = routes((api) => {
  api.post('/applications/apply', { roles: [UserRole.Tenant] }, (call) =>
    startApplication(call, call.body({ listing_id: whole(1, 1e9) }).listing_id),
  );

  api.patch('/tenant/applications/invitations/:token/claim', (call) => {
    const [invitation] = call.store.by(applicationInvitations, 'token', call.asked.params['token']);
    if (!invitation || (invitation.userId ?? call.me.id) !== call.me.id) throw notFound('This invitation is no longer valid.');
    call.store.change(applicationInvitations, invitation.id, { userId: call.me.id });
    return startApplication(call, invitation.listing_id);
  });
});

export const applicationInvitationSeeds = seeds(applicationInvitations, () => [
  { id: 1, token: 'demo-invitation', listing_id: 1, userId: null },
]);
