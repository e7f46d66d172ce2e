/*
 * Turns a renter's profile into a lead of the landlord who has found it. The profile leads to its
 * user and the user to a person. A lead that the account already has of this person is answered as
 * it is, and a new one is made only where none is known.
 */
import { UserRole } from '@app/core/user/user-role';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { userTable } from '../../core/user';
import { knownLead, makeOrExtendLead, personOf } from '../leads/making';
import { publicWishOf } from '../on-boarding/search-preferences';
import { renterProfiles } from './renter-profiles';

export const renterProfileRoutes = routes((api) => {
  const access = { roles: [UserRole.Landlord, UserRole.LandlordAdmin], section: 'leads', action: 'create' } as const;
  api.put('/user_renter_profiles/:id/lead', access, (call) => {
    const { accountId } = call.me;
    const renter = call.store.find(userTable, call.store.find(renterProfiles, call.id)?.userId);
    if (!renter) throw notFound();
    const person = personOf(renter);
    // Whoever comes back to the profile has done nothing new, and who is in touch stays so.
    const known = knownLead(call.store, accountId, person);
    // A known lead skips the question of whether the profile is public, so a landlord keeps it
    // after the renter has withdrawn the profile.
    if (!known && !publicWishOf(call, renter.id)) throw notFound('This profile isn’t public.');
    const found = { accountId, person, source: LeadSource.PublicProfile, action: TimelineAction.FoundProfile };
    return { lead_id: (known ?? makeOrExtendLead(call, found)).id };
  });
});
