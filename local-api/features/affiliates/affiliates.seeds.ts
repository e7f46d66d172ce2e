import { AffiliateAccountStatus, AffiliatePayoutStatus } from '@app/features/affiliate/api/affiliate';
import { seeds } from '../../core/feature';
import { type PayoutRow, affiliatePayouts, affiliates, referrals } from './affiliates';

const PM = 2;
/** pro@demo.test */
const PRO = 6;
/** Victor, Omar, Peter and Hugo of the staff's customers. */
const OTHERS = [9704, 9709, 9713, 9711];

const { Active, Terminate } = AffiliateAccountStatus;
const { Blocked, Canceled, Failed, Pending, Processed } = AffiliatePayoutStatus;

export const affiliateSeeds = seeds(affiliates, (seeded) =>
  [PRO, PM, ...OTHERS].map((user_id, index) => ({
    id: index + 1,
    user_id,
    token: `demo${user_id}`,
    status: user_id === PM ? Terminate : Active,
    joined_at: seeded.time(-200 + index * 25),
  })),
);

/** How many each has brought. */
const brought = [40, 6, 9, 4, 12, 3];

export const referralSeeds = seeds(referrals, (seeded) =>
  [PRO, PM, ...OTHERS].flatMap((affiliate_id, place) =>
    Array.from({ length: brought[place]! }, (_, index) => {
      const isSigned = index % 4 !== 3;
      const isQualified = isSigned && index % 2 === 0;
      return {
        id: place * 100 + index + 1,
        affiliate_id,
        email: `friend.${place}.${index}@mail.example`,
        invited_at: index % 3 ? seeded.time(-150 + index * 3) : null,
        signed_at: isSigned ? seeded.time(-148 + index * 3) : null,
        subscribed_at: isQualified ? seeded.time(-140 + index * 3) : null,
        user_id: null,
      };
    }),
  ),
);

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

export const affiliatePayoutSeeds = seeds(affiliatePayouts, (seeded): PayoutRow[] =>
  amounts.map(([amount, status], index) => ({
    id: index + 1,
    affiliate_id: PRO,
    amount,
    status,
    created_at: seeded.time(status === Pending ? -1 : -110 + index * 7),
  })),
);
