import { FraudStatus } from '@app/core/user/fraud-status';
import { UserRole } from '@app/core/user/user-role';
import { seeds } from '../../core/feature';
import { type Account, users } from '../accounts/users';

const FIRST_NAMES = ['Ava', 'Liam', 'Maya', 'Noah', 'Zoe', 'Owen', 'Ruby', 'Theo', 'Iris'];
const LAST_NAMES = ['Parker', 'Nguyen', 'Silva', 'Cohen', 'Walsh', 'Osei', 'Kim'];
const ROLES = [UserRole.Tenant, UserRole.Landlord, UserRole.Tenant, UserRole.Owner, UserRole.Tenant, UserRole.Professional];

/** Whom staff have looked at: landlords are safe, but for these. */
const JUDGED: Partial<Record<number, FraudStatus>> = { 12: FraudStatus.NotSure, 13: FraudStatus.Fraud, 24: FraudStatus.Fraud };

/** Accounts that came over a year, more and more of them, for the staff's lists and figures. */
export const registrationSeeds = seeds(users, [9000, 9099], (seeded) => {
  // The features' seeds are made in the order of their names, so the demonstration accounts are there.
  const example = seeded.find(users, 4)!;
  return Array.from({ length: 63 }, (_, index): Account => {
    const id = 9000 + index;
    const [firstName, lastName] = [FIRST_NAMES[index % 9]!, LAST_NAMES[index % 7]!];
    const role = ROLES[index % ROLES.length]!;
    return {
      ...example,
      id,
      accountId: id,
      firstName,
      lastName,
      role,
      fraud_status: JUDGED[index] ?? (role === UserRole.Landlord ? FraudStatus.Safe : undefined),
      email: `${firstName}.${lastName}@example.com`.toLowerCase(),
      phone: `+1512555${id}`,
      country: index % 5 ? 'US' : 'CA',
      created_at: seeded.time(Math.round(-380 * (1 - (index / 63) ** 0.6))),
      // Twelve of the oldest have left since.
      ...(index < 36 && index % 3 === 2 && { is_deleted: true, delete_started_at: seeded.time(-40 - index * 5) }),
    };
  });
});
