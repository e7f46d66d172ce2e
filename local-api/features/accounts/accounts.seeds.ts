import { FeatureFlagGroupType, featureFlagPlatforms } from '@app/back-office/system/api/feature-flag';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FraudStatus } from '@app/core/user/fraud-status';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { CompanyId } from '@frontend/global/company/company';
import { seeds } from '../../core/feature';
import { hashPassword, hashToken } from '../../core/session';
import { newAccount } from './new-account';
import { newTwoStep, twoSteps } from './two-step';
import { featureFlags } from './feature-flags';
import { type Account, passwords, users } from './users';

export const DEMO_PASSWORD = 'Demo-1234';
/** Staff are asked for it where they change or delete something for good. */
export const DEMO_WORD = 'Demo-word';

/** Of demonstration accounts with two-step authentication. `/dev/accounts` tells their codes. */
export const DEMO_SECRET = 'KEYSTEADDEMOTWOSTEPSECRETKEYSTEA';
export const DEMO_RECOVERY_CODES = Array.from({ length: 10 }, (_, index) => hashToken(`demo ${index}`).replace(/^(.{5})(.{5}).*/, '$1-$2'));

/** Made once, for it takes longer than all other seeds together. */
const DEMO_HASH = hashPassword(DEMO_PASSWORD);

const all = { view: true, create: true, edit: true, delete: true };
const view = { view: true, create: false, edit: false, delete: false };

export const userSeeds = seeds(users, (seeded) => {
  const user = (
    id: number,
    role: UserRole | undefined,
    email: string,
    firstName: string,
    lastName: string,
    more: Partial<Account> = {},
  ): Account => ({
    ...newAccount,
    id,
    accountId: id,
    role,
    firstName,
    lastName,
    email: `${email}@demo.test`,
    phone: `+1212555${String(100 + id).padStart(4, '0')}`,
    created_at: seeded.time(-400 + id),
    // With the last of their sessions.
    ...(role && { visited_at: seeded.time(id === 2 ? -1 : -3) }),
    ...more,
  });
  /** Landlords list homes there, and service pros show what they do. */
  const site = (layout: 'basic' | 'extended' = 'basic') => ({
    settings: { ...newAccount.settings, website: { is_inited: true, was_active: true, layout } },
  });
  /** Where the landlords have their homes. */
  const readyToBid = {
    ...site(),
    verified_at: seeded.time(-300),
    provetta: { status: ProvettaStatus.Verified, verified_at: seeded.time(-290) },
    zip_codes: ['78704', '80202', '60607', '27601', '95814'],
  };
  return [
    user(1, UserRole.Landlord, 'landlord', 'Olivia', 'Bennett', {
      mode: UserLandlordMode.Landlord,
      verified_at: seeded.time(-390),
      subdomain: 'bennett',
      ...site('extended'),
    }),
    user(2, UserRole.Landlord, 'pm', 'Marcus', 'Reed', {
      verified_at: seeded.time(-380),
      fraud_status: FraudStatus.Safe,
      mode: UserLandlordMode.PM,
      company: 'Reed Property Management',
      isCompany: true,
      address1: '410 Congress Avenue',
      city: 'Austin',
      state: 'TX',
      zip: '78701',
      subdomain: 'reed',
      settings: {
        ...site().settings,
        accounting: {
          partial_payments: true,
          no_partial_payments_for_late_fees: true,
          no_partial_payments_after_grace_period: true,
        },
      },
    }),
    user(3, UserRole.LandlordAdmin, 'member', 'Nina', 'Castillo', {
      accountId: 1,
      permissions: [
        { section: 'properties', actions: all },
        { section: 'contacts', actions: view },
        { section: 'leases', actions: view },
        { section: 'calendar', actions: view },
        { section: 'templates', actions: view },
        { section: 'messages', actions: { ...all, edit_main: true } },
        { section: 'workorders', actions: all },
        { section: 'accounting_settings', actions: view },
      ],
    }),
    user(4, UserRole.Tenant, 'tenant', 'Ethan', 'Brooks'),
    user(5, UserRole.Owner, 'owner', 'Grace', 'Whitfield'),
    user(6, UserRole.Professional, 'pro', 'Diego', 'Moreno', {
      company: 'Moreno Plumbing & Heating',
      isCompany: true,
      subdomain: 'moreno',
      ...readyToBid,
    }),
    user(7, UserRole.Super, 'staff', 'Sam', 'Okafor'),
    user(8, UserRole.Landlord, 'dormly', 'Hannah', 'Lindqvist', {
      mode: UserLandlordMode.Landlord,
      organization: CompanyId.Dormly,
      verified_at: seeded.time(-360),
      ...site(),
    }),
    user(9, UserRole.Landlord, 'totp', 'Amara', 'Diallo', { mode: UserLandlordMode.Landlord }),
    user(10, undefined, 'new', '', '', { phone: '' }),
    user(12, UserRole.Landlord, 'merchant', 'Rafael', 'Costa', { mode: UserLandlordMode.Landlord, subdomain: 'costa', ...site() }),
    user(13, UserRole.Tenant, 'roommate', 'Naomi', 'Brooks'),
    user(20, UserRole.Tenant, 'renter', 'Jonah', 'Pike'),
    user(21, UserRole.Owner, 'coowner', 'Julian', 'Whitfield'),
    user(14, UserRole.Professional, 'handyman', 'Theo', 'Marlowe', readyToBid),
    // Each waits at another step on the way to a domain of their own.
    ...(
      [
        ['new', 'Ines', 'Falk'],
        ['configured', 'Hugo', 'Brandt'],
        ['not-configured', 'Leona', 'Marsh'],
        ['rejected', 'Oskar', 'Lund'],
        ['deleted', 'Petra', 'Nowak'],
      ] as const
    ).map(([status, firstName, lastName], index) =>
      user(15 + index, UserRole.Landlord, `domain-${status}`, firstName, lastName, { mode: UserLandlordMode.Landlord, ...site() }),
    ),
    user(11, UserRole.LandlordAdmin, 'assistant', 'Tessa', 'Quinn', {
      accountId: 2,
      permissions: [
        { section: 'properties', actions: all },
        { section: 'contacts', actions: all },
        { section: 'applications', actions: view },
        { section: 'applications_settings', actions: view },
        { section: 'listings', actions: view },
        { section: 'leads', actions: view },
        { section: 'reports', actions: view },
        { section: 'workorders', actions: view },
      ],
    }),
  ];
});

export const passwordSeeds = seeds(passwords, (seeded) =>
  seeded
    .all(users)
    .filter(({ is_unconfirmed }) => !is_unconfirmed)
    .map(({ id }) => ({ id, userId: id, hash: DEMO_HASH })),
);

export const twoStepSeeds = seeds(twoSteps, () => [{ id: 1, ...newTwoStep(9, DEMO_SECRET, DEMO_RECOVERY_CODES) }]);

/** These reach everybody too: their group leaves nobody out who is here. */
const custom = [FeatureFlagKey.Csp, FeatureFlagKey.EmailerEnabled];

export const featureFlagSeeds = seeds(featureFlags, (seeded) =>
  Object.values(FeatureFlagKey).map((type, index) => ({
    id: index + 1,
    type,
    is_active: true,
    for_platforms: type === FeatureFlagKey.MobileRateUs ? featureFlagPlatforms : [],
    created_at: seeded.time(-400 + index * 7),
    activated_at: seeded.time(-380 + index * 7),
    group_type: custom.includes(type) ? FeatureFlagGroupType.Custom : FeatureFlagGroupType.Default,
    for_country: null,
    for_employees: false,
    for_linked_users: false,
    user_emails: [],
  })),
);
