/*
 * Seeds the accounts of the staff pages: colleagues with a role each, and the same set of
 * customers once for each of two organizations. Both lists become full rows by spreading
 * newAccount first and the particulars over it. Ids are computed from positions in the lists, so
 * inserting a person in the middle moves the ids of everyone after them, and tests look up several
 * of these people by name.
 */
import { AgeRange } from '@app/back-office/users/api/staff-user';
import { FraudStatus } from '@app/core/user/fraud-status';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { CompanyId } from '@frontend/global/company/company';
import { seeds } from '../../core/feature';
import { newAccount } from '../accounts/new-account';
import { type Account, users } from '../accounts/users';

const { Landlord, LandlordAdmin, Tenant, Owner, Professional } = UserRole;

/**
 * The position gives the id, from 9100 to 9106, and the role also becomes the part of the e-mail
 * address before the "@".
 */
const STAFF: [role: UserRole, firstName: string, lastName: string][] = [
  [UserRole.Support, 'Priya', 'Raman'],
  [UserRole.Sale, 'Carl', 'Dawson'],
  [UserRole.Developer, 'Ada', 'Lind'],
  [UserRole.Devops, 'Milan', 'Horvat'],
  [UserRole.Marketing, 'Zoe', 'Archer'],
  [UserRole.QA, 'Ken', 'Ito'],
  [UserRole.Legal, 'Ruth', 'Calder'],
];

/** One for each role of the service's staff, named after it, two more who follow up payments, and one who looks after the second organization alone. */
export const staffSeeds = seeds(users, [9100, 9119], (seeded) => {
  // accountId equals id, so each colleague holds their own account and belongs to no team.
  const colleague = (id: number, email: string, role: UserRole, firstName: string, lastName: string): Account => ({
    ...newAccount,
    id,
    accountId: id,
    role,
    firstName,
    lastName,
    email: `${email}@demo.test`,
    created_at: seeded.time(-500),
  });
  // The ids must stay within the range given to `seeds`. The last row sets its organization after
  // the spread, which replaces whatever the helper gave it.
  return [
    ...STAFF.map(([role, firstName, lastName], index) => colleague(9100 + index, role, role, firstName, lastName)),
    colleague(9111, 'jonas', UserRole.Sale, 'Jonas', 'Weber'),
    colleague(9112, 'katya', UserRole.Sale, 'Katya', 'Lindholm'),
    { ...colleague(9110, 'dormly-support', UserRole.Support, 'Noor', 'Haddad'), organization: CompanyId.Dormly },
  ];
});

/**
 * The third entry is spread last over the finished row, so it overrides defaults: Victor Almeida
 * gets the mode PM instead of Landlord. A role of undefined stands for somebody who has not chosen
 * one. A LandlordAdmin must directly follow the landlord whose team they are in.
 */
const PEOPLE: [name: string, role: UserRole | undefined, more?: Partial<Account>][] = [
  ['Liam Novak', Tenant, { is_suspended: true, fraud_status: FraudStatus.Fraud }],
  ['Jack Morrow', Tenant],
  ['Walter Quinn', Owner],
  ['Clara Hughes', Landlord, { is_vip: true, fraud_status: FraudStatus.Safe, acquisition: 'Spring campaign, newsletter' }],
  ['Victor Almeida', Landlord, { mode: UserLandlordMode.PM, company: 'Almeida Homes', isCompany: true, is_vip: true }],
  ['June Park', LandlordAdmin],
  ['Felix Stone', Tenant, { has_active_on_boarding: true, social_network: 'google' }],
  ['Rosa Marin', Professional, { has_active_on_boarding: true, search_engine: 'google' }],
  ['Dana Frost', Owner, { has_active_on_boarding: true }],
  ['Omar Aziz', Landlord, { fraud_status: FraudStatus.NotSure, search_engine: 'bing', acquisition: 'Search: “collect rent online”' }],
  ['Ella Grant', undefined],
  ['Hugo Lane', Professional, { company: 'Lane Roofing', isCompany: true, fraud_status: FraudStatus.Safe }],
  ['Mina Sato', Tenant, { social_network: 'facebook', fraud_status: FraudStatus.Safe }],
  ['Peter Voss', Landlord, { search_engine: 'google' }],
  ['Greta Holm', Tenant],
];

/**
 * Looked up by full name, so renaming one of these people above without doing so here leaves the
 * account undeleted. The numbers are offsets for `seeded.time`, negative because they lie in the
 * past.
 */
const DELETED: Record<string, number> = { 'Jack Morrow': -4, 'Walter Quinn': -45 };

/** Every role and state that staff meet, with either organization. */
export const customerSeeds = seeds(users, [9700, 9749], (seeded) =>
  [CompanyId.Keystead, CompanyId.Dormly].flatMap((organization, side) =>
    PEOPLE.map(([name, role, more], index): Account => {
      // The second organization begins 20 ids later: June Park, at index 5, is 9705 and 9725, and
      // her accountId is 9704 and 9724. More than 20 people would make the two halves overlap.
      const id = 9700 + side * 20 + index;
      // Names here have exactly two words; a third one would be dropped.
      const [firstName = '', lastName = ''] = name.split(' ');
      // Undefined for all but the two above, in which case the spread further down adds no
      // deletion fields.
      const ended = DELETED[name];
      return {
        ...newAccount,
        id,
        // Members work in the team of the landlord before them.
        accountId: role === LandlordAdmin ? id - 1 : id,
        role,
        mode: role === Landlord ? UserLandlordMode.Landlord : undefined,
        organization,
        firstName,
        lastName,
        email: `${firstName}.${lastName}@${organization}.example`.toLowerCase(),
        phone: `+1512555${String(id).slice(-4)}`,
        age_range: Object.values(AgeRange)[index % 6],
        created_at: seeded.time(-300 + index * 17),
        ...(index % 3 && { visited_at: seeded.time(-index) }),
        verified_at: index % 4 === 3 ? seeded.time(-200 + index) : null,
        ...(ended && { is_deleted: true, delete_started_at: seeded.time(ended) }),
        ...more,
      };
    }),
  ),
);
