/*
 * Fills the demo store with twelve affiliates, the referrals each has brought, user accounts for
 * those who signed up, and payouts. `invited` is the common source: both the referral rows and the
 * user rows are built from it, so ids, addresses and dates agree. The figures depend on each
 * other, and the specs rely on the pro's balance, so a change to the counts or amounts moves it.
 */
import { AffiliateAccountStatus, AffiliatePayoutStatus } from '@app/features/affiliate/api/affiliate';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { seeds } from '../../core/feature';
import { type Account, users } from '../accounts/users';
import { type PayoutRow, affiliatePayouts, affiliates, referrals } from './affiliates';

const PM = 2;
/** pro@demo.test */
const PRO = 6;
/** Victor, Omar, Peter and Hugo of the staff's customers, then four landlords and two service pros who came within the last year. */
const OTHERS = [9704, 9709, 9713, 9711, 9001, 9007, 9013, 9019, 9041, 9047];

const { Active, Terminate } = AffiliateAccountStatus;
/**
 * Of these, Pending and Processed count against a balance; payouts with the other three leave it
 * alone.
 */
const { Blocked, Canceled, Failed, Pending, Processed } = AffiliatePayoutStatus;

/**
 * They joined 17 days apart, from 200 days ago to 13 days ago for the twelfth.
 */
export const affiliateSeeds = seeds(affiliates, (seeded) =>
  [PRO, PM, ...OTHERS].map((user_id, index) => ({
    id: index + 1,
    user_id,
    token: `demo${user_id}`,
    status: user_id === PM ? Terminate : Active,
    joined_at: seeded.time(-200 + index * 17),
  })),
);

/** How many each has brought. */
const brought = [40, 6, 9, 4, 12, 3, 5, 8, 2, 7, 10, 4];

/** Accounts of the last year that somebody has recommended the service to: landlords and service pros. */
const FRIENDS = [9025, 9031, 9037, 9043, 9049, 9055, 9061, 9053, 9059];

const FIRST_NAMES = ['Nora', 'Felix', 'Clara', 'Hugo', 'Elena', 'Jonas', 'Alma', 'Oscar', 'Tessa', 'Ivan', 'June'];
/**
 * Eleven first and thirteen last names share no factor, so a pair comes back only after 143
 * people. The 110 seeded here thus get different addresses.
 */
const LAST_NAMES = ['Reyes', 'Hoffman', 'Brandt', 'Okafor', 'Lind', 'Tran', 'Doyle', 'Costa', 'Moss', 'Vega', 'Abbott', 'Quinn', 'Stone'];

const broughtBy = [PRO, PM, ...OTHERS].flatMap((affiliate_id, place) =>
  Array.from({ length: brought[place]! }, (_, index) => ({ affiliate_id, place, index })),
);

/** The first of their accounts. */
const FIRST_ID = 8300;

/**
 * `index` counts within one affiliate, `number` through all of them. Three in four have signed up.
 * Row ids start at `place * 100 + 1`, which stays unique while nobody brings more than 100.
 */
const invited = broughtBy.map(({ affiliate_id, place, index }, number) => {
  const isSigned = index % 4 !== 3;
  const [firstName, lastName] = [FIRST_NAMES[number % 11]!, LAST_NAMES[number % 13]!];
  return {
    affiliate_id,
    id: place * 100 + index + 1,
    index,
    isSigned,
    firstName,
    lastName,
    email: `${firstName}.${lastName}@mail.example`.toLowerCase(),
    // Until yesterday, however many there are.
    day: -150 + (index * 147) / brought[place]!,
    known: (index === 1 && FRIENDS[place - 1]) || undefined,
    userId: FIRST_ID + number,
  };
});

/**
 * Signed and even means every index divisible by two, as those left out are odd. Of the pro's 40
 * referrals 20 have subscribed, which at 20 dollars each makes the 400.00 earned.
 */
export const referralSeeds = seeds(referrals, (seeded) =>
  invited.map(({ affiliate_id, day, email, id, index, isSigned, known, userId }) => ({
    id,
    affiliate_id,
    email,
    invited_at: index % 3 ? seeded.time(day) : null,
    signed_at: isSigned ? seeded.time(day + 1) : null,
    subscribed_at: isSigned && index % 2 === 0 ? seeded.time(day + 2) : null,
    user_id: isSigned ? (known ?? userId) : null,
  })),
);

/** Landlords, managers and service pros by turns. */
export const referredSeeds = seeds(users, [FIRST_ID, FIRST_ID + 199], (seeded) => {
  // Fields not set below are copied from user 4, who must be seeded already.
  const example = seeded.find(users, 4)!;
  // Those with a known account are skipped, as their referral points to that one. The others use
  // ids from 8300 to 8409, within the range given above.
  return invited
    .filter(({ isSigned, known }) => isSigned && !known)
    .map(({ day, email, firstName, lastName, userId: id }): Account => ({
      ...example,
      id,
      accountId: id,
      firstName,
      lastName,
      email,
      phone: `+1512555${id}`,
      role: id % 3 ? UserRole.Landlord : UserRole.Professional,
      ...(id % 3 === 1 && { mode: UserLandlordMode.PM }),
      created_at: seeded.time(day + 1),
    }));
});

/** The pro has earned 400.00, and 130.10 are left of it. */
const amounts: readonly [amount: number, status: AffiliatePayoutStatus][] = [
  [60, Processed],
  [50, Failed],
  [50, Processed],
  [55, Blocked],
  [50, Processed],
  [70, Canceled],
  [59.9, Processed],
  [50, Pending],
  ...Array.from({ length: 7 }, (_, index): [number, AffiliatePayoutStatus] => [50 + index, [Failed, Canceled, Blocked][index % 3]!]),
];

/**
 * `OTHERS` starts at the third place of `brought`, hence the `+ 2`. Five of them have brought more
 * than 6, so at least four rewards, or 80 dollars, cover the 20 taken. Their ids start at 100,
 * clear of the pro's 1 to 15. The pro's pending payout is dated yesterday and so is the newest.
 */
export const affiliatePayoutSeeds = seeds(affiliatePayouts, (seeded): PayoutRow[] => [
  ...OTHERS.filter((_, index) => brought[index + 2]! > 6).map((affiliate_id, index) => ({
    id: 100 + index,
    affiliate_id,
    amount: 20,
    status: index % 2 ? Pending : Processed,
    created_at: seeded.time(-3 - index * 4),
  })),
  ...amounts.map(([amount, status], index) => ({
    id: index + 1,
    affiliate_id: PRO,
    amount,
    status,
    created_at: seeded.time(status === Pending ? -1 : -110 + index * 7),
  })),
]);
