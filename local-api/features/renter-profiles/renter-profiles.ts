import { UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { userTable } from '../../core/user';
import { knownLead, makeOrExtendLead, personOf } from '../leads/making';

/** What a renter shows to landlords. */
export interface RenterProfile extends Row {
  userId: number;
}

export const renterProfiles = table<RenterProfile>('user_renter_profile');

/** Everybody has one, once it is asked for. */
export const profileOf = ({ store }: Pick<Call, 'store'>, userId: number): RenterProfile =>
  store.by(renterProfiles, 'userId', userId)[0] ?? store.add(renterProfiles, { userId });

export const renterProfileRoutes = routes((api) => {
  const access = { roles: [UserRole.Landlord, UserRole.LandlordAdmin], section: 'leads', action: 'create' } as const;
  api.put('/user_renter_profiles/:id/lead', access, (call) => {
    const { accountId } = call.me;
    const renter = call.store.find(userTable, call.store.find(renterProfiles, call.id)?.userId);
    if (!renter) throw notFound();
    const person = personOf(renter);
    // Whoever comes back to the profile has done nothing new.
    const known = knownLead(call.store, accountId, person);
    const found = { accountId, person, source: LeadSource.PublicProfile, action: TimelineAction.FoundProfile };
    return { lead_id: (known ?? makeOrExtendLead(call, found)).id };
  });
});

export const renterProfileSeeds = seeds(renterProfiles, () => [{ id: 1, userId: 4 }]);
