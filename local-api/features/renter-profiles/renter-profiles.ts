import { UserRole } from '@app/core/user/user-role';
import { notFound } from '../../core/errors';
import { routes, seeds, table } from '../../core/feature';
import type { Row } from '../../core/store';

/** What a renter shows to landlords. */
export interface RenterProfile extends Row {
  userId: number;
}

export const renterProfiles = table<RenterProfile>('user_renter_profile');

/** Somebody who showed interest in a landlord's rentals. */
export interface Lead extends Row {
  accountId: number;
  profileId: number;
}

export const leads = table<Lead>('lead');

export const renterProfileRoutes = routes((api) => {
  /** The same renter becomes a lead once. */
  const access = { roles: [UserRole.Landlord, UserRole.LandlordAdmin], section: 'leads', action: 'create' } as const;
  api.put('/user_renter_profiles/:id/lead', access, (call) => {
    const profile = call.store.find(renterProfiles, call.id);
    if (!profile) throw notFound();
    const lead = { accountId: call.me.accountId, profileId: profile.id };
    const known = call.store.by(leads, 'profileId', profile.id).find(({ accountId }) => accountId === lead.accountId);
    return { lead_id: (known ?? call.store.add(leads, lead)).id };
  });
});

export const renterProfileSeeds = seeds(renterProfiles, () => [{ id: 1, userId: 4 }]);
