/*
 * Fills the moderation pages with reported listings and profiles, some still waiting, some
 * cleared, and one renter profile deactivated. The rows of a renter are tied together by position:
 * peopleOf gives the same people in the same order each time, and the one at index 3 has the wish
 * 103 and the profile 103. Changing its filter or order therefore moves wishes, profiles, reports
 * and the deactivation together.
 */
import { FlaggedProfileType } from '@app/back-office/moderation/api/flagged-profile';
import { UserRole } from '@app/core/user/user-role';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { CompanyId } from '@frontend/global/company/company';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { type Account, users } from '../accounts/users';
import { listings } from '../listings/listings';
import { searchPreferences } from '../on-boarding/search-preferences';
import { renterProfiles } from '../renter-profiles/renter-profiles';
import { siteSettings } from '../websites/site-address';
import { deactivations } from './flagged-profiles';
import { listingReports, profileReports } from './reports';

const reporters = [
  ['Emma Clarke', 'emma.clarke@mail.test'],
  ['Tom Vasquez', 'tom.vasquez@mail.test'],
  ['Lily Chen', 'lily.chen@mail.test'],
] as const;

const reporter = (index: number) => {
  // Starts over after the last one: index 4 gives 4 % 3 = 1, the second reporter.
  const [name, email] = reporters[index % reporters.length]!;
  return { name, email };
};

const faults = [
  'I went there for a tour, and the neighbours said that this home was let two months ago.',
  'The landlord asked me to wire the deposit before I could see the place. Then he no longer answered, and the phone number was off.',
  'The pictures belong to a hotel downtown.',
];

/** The first ones twice, the last ones cleared already. */
export const listingReportSeeds = seeds(listingReports, (seeded) => {
  const listed = seeded.all(listings).filter(({ id, status }) => status === ListingStatus.Listed && id !== 1 && id !== 10);
  // With 15 homes or more, the indexes 15 and 16 are second reports on the first two. Those at 12
  // to 14 are resolved. Times rise with the index, from -6 to about -0.67, so the last report of a
  // home is also its newest.
  return [...listed.slice(0, 15), ...listed.slice(0, 2)].map(({ id }, index) => ({
    ...reporter(index),
    id: index + 1,
    listing_id: id,
    report_type: (index % 3) + 1,
    message: faults[index % faults.length]!,
    created_at: seeded.time(index / 3 - 6),
    is_resolved: index > 11 && index < 15,
  }));
});

const peopleOf = (seeded: SeededRows, role: UserRole): readonly Account[] =>
  seeded
    .by(users, 'role', role)
    .filter(({ id, is_deleted, organization }) => id >= 9000 && !is_deleted && organization === CompanyId.Keystead)
    // Of service pros, those whose pages are open.
    .filter((user) => role !== UserRole.Professional || siteSettings(user).is_inited)
    .slice(0, 10);

/**
 * At most ten people are taken, so the ids run from 100 to 109, within the range of 100 to 119 set
 * aside below.
 */
const FIRST = 100;

/** They look for a home where nobody has any. */
export const reportedWishes = seeds(searchPreferences, [FIRST, FIRST + 19], (seeded) =>
  peopleOf(seeded, UserRole.Tenant).map(({ id: userId }, index) => {
    const place = { address: 'Boise, ID', city: 'Boise', state: 'ID', country: 'US' };
    // The top price grows by 50 with each person, from 1400 to 1850 for the tenth, whose wish is
    // the only one turned off.
    return { id: FIRST + index, userId, ...place, min_price: 800, max_price: 1400 + index * 50, is_enabled: index < 9 };
  }),
);

export const reportedRenters = seeds(renterProfiles, [FIRST, FIRST + 19], (seeded) =>
  peopleOf(seeded, UserRole.Tenant).map(({ id: userId }, index) => ({
    id: FIRST + index,
    userId,
    activated_at: seeded.time(-40 + index),
  })),
);

const complaints = [
  'This is not the person whom I have met. The name and the picture belong to somebody else.',
  'The description insults people who live in this part of the town.',
  'The phone number leads to a shop that sells tickets.',
];

/**
 * Renters are reported under their profile id, service pros under their user id. Side keeps the
 * report ids apart: 1 to 10 for renters, 21 to 30 for pros. The reports at index 8 and 9 are
 * resolved, so profile 109 is not held at Flagged.
 */
export const profileReportSeeds = seeds(profileReports, (seeded) =>
  (
    [
      [FlaggedProfileType.RentalProfile, peopleOf(seeded, UserRole.Tenant).map((_renter, index) => FIRST + index)],
      [FlaggedProfileType.BusinessProfile, peopleOf(seeded, UserRole.Professional).map(({ id }) => id)],
    ] as const
  ).flatMap(([kind, ids], side) =>
    ids.map((profile_id, index) => ({
      ...reporter(index + side),
      id: 1 + side * 20 + index,
      kind,
      profile_id,
      report_type: (index % 3) + 1,
      message: complaints[index % complaints.length]!,
      created_at: seeded.time(index / 2 - 8),
      is_resolved: index > 7,
    })),
  ),
);

/**
 * Only the tenth renter is left after the slice, hence FIRST + 9. With fewer than ten there is no
 * row at all, rather than one for a profile that does not exist.
 */
export const deactivationSeeds = seeds(deactivations, (seeded) =>
  peopleOf(seeded, UserRole.Tenant)
    .slice(9)
    .map((_renter, index) => ({
      id: index + 1,
      kind: FlaggedProfileType.RentalProfile,
      profile_id: FIRST + 9,
      reason: 'The picture shows somebody else.',
      created_at: seeded.time(-2),
    })),
);
