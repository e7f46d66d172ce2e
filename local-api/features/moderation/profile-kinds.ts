/*
 * Gives both kinds of flagged profile the same operations, so that moderation can list them, ask
 * whether one is open and close it without knowing where its switch is kept. A renter's switch is
 * spread over the search preferences of the user, while that of a business lies in the website
 * settings of the account itself. Both isOpen and close therefore start from the account and not
 * from the profile row.
 */
import { FlaggedProfileType } from '@app/back-office/moderation/api/flagged-profile';
import { UserRole } from '@app/core/user/user-role';
import { RenterProfileRoute } from '@app/features/applications/api/renter-profile-route';
import { BusinessProfileRoute } from '@app/features/business-profile/api/business-profile-route';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Call } from '../../core/call';
import { merge } from '../../core/merge';
import type { Rows } from '../../core/store';
import { type Account, tellTeam, users } from '../accounts/users';
import { professionalProfiles } from '../on-boarding/professional-profile';
import { searchPreferences } from '../on-boarding/search-preferences';
import { renterProfiles } from '../renter-profiles/renter-profiles';
import { siteSettings } from '../websites/site-address';

interface PublicProfile {
  readonly id: number;
  readonly userId: number;
  /**
   * Stays undefined for a professional without a row in professionalProfiles.
   */
  readonly activated_at?: string | null;
}

interface ProfileKind {
  readonly feed: FeedType;
  /** Where its owner opens it again. */
  readonly page: string;
  all(store: Rows): readonly PublicProfile[];
  isOpen(store: Rows, user: Account): boolean;
  close(call: Call, user: Account): void;
}

/** What people show of themselves: each kind is switched on in a place of its own. */
export const profileKinds: Record<FlaggedProfileType, ProfileKind> = {
  [FlaggedProfileType.RentalProfile]: {
    feed: FeedType.TenantProfileDeactivated,
    page: RenterProfileRoute.SearchPreferences,
    all: (store) => store.all(renterProfiles),
    // One enabled search is enough to count as open, and a user without any search counts as
    // closed.
    isOpen: (store, { id }) => store.by(searchPreferences, 'userId', id).some(({ is_enabled }) => is_enabled),
    close({ store }, { id }) {
      // Switches off all searches of the user, since a single one left enabled would keep isOpen
      // true.
      for (const wish of store.by(searchPreferences, 'userId', id)) store.change(searchPreferences, wish.id, { is_enabled: false });
    },
  },
  [FlaggedProfileType.BusinessProfile]: {
    feed: FeedType.ProfessionalProfileDeactivated,
    page: BusinessProfileRoute.JobPreferences,
    // Known by the number of its owner, who has one alone.
    all: (store) =>
      store
        .by(users, 'role', UserRole.Professional)
        .map(({ id }) => ({ id, userId: id, activated_at: store.by(professionalProfiles, 'userId', id)[0]?.activated_at })),
    // Settings in which is_inited was never set count as closed.
    isOpen: (_store, user) => !!siteSettings(user).is_inited,
    close(call, { id, settings }) {
      call.store.change(users, id, { settings: merge(settings, { website: { is_inited: false } }) });
      tellTeam(call, id);
    },
  },
};
