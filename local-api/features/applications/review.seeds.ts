/*
 * Seeds a landlord's review list with applications in many states, along with the accounts,
 * profiles and records behind them. All of it grows from the table `applicants`: the place in the
 * table gives the application id, and profiles, incomes, residences and emergency contacts reuse
 * that number as their own id. Pets, vehicles and the open request name such ids by hand, as do
 * those who apply beside somebody else. A new applicant therefore belongs at the end of the table,
 * since one in the middle would shift the ids after it.
 */
import { UserRole } from '@app/core/user/user-role';
import { ApplicationStatus } from '@app/features/applications/api/application-status';
import { customizedSections } from '@app/features/applications/api/customization';
import { ApplicationSectionType } from '@app/features/applications/api/information-request';
import { PetType } from '@app/features/applications/api/pet-type';
import { IncomeType } from '@app/features/applications/api/renter-profile';
import { VehicleType } from '@app/features/applications/api/vehicle-type';
import { type Ids, seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import type { User } from '../../core/user';
import { newAccount } from '../accounts/new-account';
import { users } from '../accounts/users';
import { type ApplicationRow, applications } from './applications';
import { addressIn, applicationIn } from './applications.seeds';
import { informationRequests } from './information-requests';
import { type ProfileRow, emergencyContacts, incomes, pets, profiles, residences, vehicles } from './profiles';
import { type defaultCustomization } from './settings';
import { emptyProfile, noName } from './starting';

/**
 * Room for a hundred applications, 200 to 299; the records below are seeded within the same range.
 */
const ids: Ids = [200, 299];
/** Accounts of those who apply: 9300 belongs to application 200. */
const FIRST_USER = 9300;

const { Accepted, Approved, Archived, Declined, FeeRequested, InfoRequested, Moved, Submitted, Updated } = ApplicationStatus;

/**
 * Ids of properties seeded elsewhere. The names and numbers are matched by place, so both lists
 * must keep the same order.
 */
const [FOUNDRY_LOFTS, HARBOR_TOWER, CEDAR_ROW, MAPLE_COURT, CAMDEN_MEWS, MARIGOLD_HALL, CORNER_HOUSE] = [107, 103, 106, 102, 104, 109, 6];

interface Applicant {
  /**
   * Exactly a first and a last name, parted by one space; `partsOf` would drop a third word.
   */
  readonly name: string;
  /**
   * Spread into two arguments of `applicationIn`, so the order matters.
   */
  readonly home: readonly [property: number, unit: string];
  readonly status: ApplicationStatus;
  /** On which day it was submitted. */
  readonly day: number;
  /**
   * Zero means more than no income: such an applicant also gets no residence and no emergency
   * contact.
   */
  readonly income: number;
  /** The landlord has filled it in. */
  readonly isByHand?: boolean;
  /**
   * Laid over the computed fields at the end, so it can replace them as well as add to them.
   */
  readonly more?: Partial<ApplicationRow>;
}

/**
 * A customization that shows no section and demands no records. The cast is needed because
 * `Object.fromEntries` loses the names of the sections.
 */
const nothingAsked = Object.fromEntries(
  customizedSections.map((section) => [section, { shown: false, minimum_records: 0, fields: {} }]),
) as typeof defaultCustomization;

/**
 * `root_id` is the application of the main applicant and must match the table: 203 is the fourth
 * entry and 208 the ninth.
 */
const beside = (root_id: number, relation: string, send_invitation: boolean) => ({ root_id, relation, send_invitation });

/** Who applies with Marcus Reed, most of them for the same flat, and the last one with Olivia Bennett. */
const applicants: readonly Applicant[] = [
  { name: 'Hannah Weiss', home: [MAPLE_COURT, '4A'], status: Submitted, day: 0, income: 6100 },
  { name: 'Jack Morrow', home: [MAPLE_COURT, '4A'], status: FeeRequested, day: -2, income: 4300, more: { fee_amount: 35 } },
  { name: 'Sofia Alvarez', home: [MAPLE_COURT, '4A'], status: Updated, day: -3, income: 5250 },
  { name: 'Grace Lindqvist', home: [MAPLE_COURT, '4A'], status: Accepted, day: -4, income: 3900 },
  { name: 'Paul Lindqvist', home: [MAPLE_COURT, '4A'], status: Accepted, day: -4, income: 3400, more: beside(203, 'Husband', true) },
  { name: 'Noor Hassan', home: [MAPLE_COURT, '4A'], status: InfoRequested, day: -5, income: 4800 },
  {
    name: 'Daniel Ortiz',
    home: [MAPLE_COURT, '4A'],
    status: Declined,
    day: -7,
    income: 2100,
    more: { decision: 'The rent is too high for this income.' },
  },
  { name: 'Mei Tanaka', home: [MAPLE_COURT, '4A'], status: Archived, day: -15, income: 5600, more: { former_status: Submitted } },
  { name: 'Ruth Adeyemi', home: [HARBOR_TOWER, '20C'], status: Approved, day: -6, income: 8200 },
  {
    name: 'Samuel Adeyemi',
    home: [HARBOR_TOWER, '20C'],
    status: Approved,
    day: -6,
    income: 0,
    isByHand: true,
    more: beside(208, 'Son', false),
  },
  {
    name: 'Liam Novak',
    home: [HARBOR_TOWER, '20C'],
    status: Declined,
    day: -8,
    income: 3100,
    more: { decision: 'Somebody else was faster.' },
  },
  { name: 'Elena Rossi', home: [FOUNDRY_LOFTS, '301'], status: Moved, day: -60, income: 7000 },
  { name: 'Ben Carter', home: [FOUNDRY_LOFTS, '302'], status: Submitted, day: -2, income: 0, more: { customization: nothingAsked } },
  { name: 'Oliver Whitfield', home: [CAMDEN_MEWS, '4'], status: Submitted, day: -1, income: 5100 },
  { name: 'Walter Hughes', home: [CEDAR_ROW, '20'], status: Submitted, day: -3, income: 4450, isByHand: true },
  { name: 'Iris Chen', home: [CEDAR_ROW, '16'], status: Accepted, day: -10, income: 5900, isByHand: true },
  { name: 'Tomás Vega', home: [MARIGOLD_HALL, 'Flat 4'], status: Submitted, day: -4, income: 3000 },
  { name: 'Kay Lindgren', home: [CORNER_HOUSE, 'Upper floor'], status: Approved, day: -5, income: 6600 },
];

/**
 * The sixth entry has index 5 and gets id 205, the one for which information is requested.
 */
const idOf = (index: number): number => ids[0] + index;
/**
 * Ids are fixed here, before any filtering, so leaving people out later does not renumber the
 * rest.
 */
const all = applicants.map((applicant, index) => ({ ...applicant, id: idOf(index) }));
/** Whoever is asked for nothing has told nothing. */
const telling = all.filter(({ income }) => income);

const partsOf = (name: string) => {
  const [first, last] = name.split(' ') as [string, string];
  return { first, last };
};

/** Somebody who can sign in, and whom nobody needs to know. */
export function renterAccount(seeded: SeededRows, id: number, name: string): User {
  const { first, last } = partsOf(name);
  // NFD splits an accented letter into the letter and its mark, and the pattern then removes the
  // mark: Tomás becomes tomas. Without that step the whole letter would be lost, as `\w` knows
  // only plain ASCII letters.
  const email = `${first}.${last}@mail.test`
    .toLowerCase()
    .normalize('NFD')
    .replace(/[^\w.@]/g, '');
  // The last four digits of the id end the phone number, so different accounts in this range get
  // different numbers. Accounts are 80 days old, older than the earliest submission at 60 days.
  return {
    ...newAccount,
    id,
    accountId: id,
    role: UserRole.Tenant,
    firstName: first,
    lastName: last,
    email,
    phone: `1212555${String(id).slice(-4)}`,
    created_at: seeded.time(-80),
  };
}

/**
 * Keeps the same distance from the start of both ranges: application 205 belongs to account 9305.
 */
const accountOf = (id: number): number => FIRST_USER + id - ids[0];

/**
 * Applications filled in by the landlord get no account, which leaves gaps in the numbers: 9309,
 * 9314 and 9315 are not seeded.
 */
export const renterSeeds = seeds(users, [FIRST_USER, FIRST_USER + 99], (seeded) =>
  all.filter(({ isByHand }) => !isByHand).map(({ id, name }) => renterAccount(seeded, accountOf(id), name)),
);

/**
 * An application by hand has `user_id` null, in step with the accounts left out above. `day - 1`
 * places its start one day before the submission. `more` comes last, so a root, a fee or a
 * decision from the table wins.
 */
export const reviewedApplicationSeeds = seeds(applications, ids, (seeded) =>
  all.map(({ id, home, status, day, isByHand, more }) =>
    applicationIn(seeded)(id, ...home, day - 1, {
      user_id: isByHand ? null : accountOf(id),
      status,
      submitted_at: seeded.time(day),
      preferred_move_in_date: seeded.day(25),
      ...more,
    }),
  ),
);

export const reviewedProfileSeeds = seeds(profiles, ids, (seeded) =>
  all.map(({ id, name }, index): ProfileRow => {
    // Called for the email and phone alone, also for those without an account; no user is added by
    // it.
    const { email, phone } = renterAccount(seeded, accountOf(id), name);
    // Varies by index while staying a valid date: index 0 gives 1974-01-10 and index 17 gives
    // 1991-09-17. The month runs from 1 to 9 and the day from 10 to 19, so the fixed digits fit.
    // The year has two digits up to index 25.
    const birthday = `19${74 + index}-0${1 + (index % 9)}-1${index % 10}`;
    // Every third applicant has a license, beginning with the first: index 3 gets 02517833. For
    // the others this is `false`, and spreading that adds nothing.
    const license = index % 3 === 0 && { driver_license_number: `0${2_517_830 + index}`, driver_license_state: 'TX' };
    // The empty profile goes first so that the values after it replace its blanks.
    return { ...emptyProfile, ...license, id, application_id: id, name: { ...noName, ...partsOf(name) }, birthday, email, phone };
  }),
);

/**
 * The index counts only those who tell something, so from application 210 on it no longer equals
 * the id less 200. Type, employer and position all turn on `index % 4`, which keeps them in step:
 * remainder 3 is the self-employed carpenter in his own workshop. Start dates move back by 90 days
 * each, so index 3 began 770 days ago.
 */
export const reviewedIncomeSeeds = seeds(incomes, ids, (seeded) =>
  telling.map(({ id, income }, index) => ({
    id,
    profile_id: id,
    type: index % 4 === 3 ? IncomeType.SelfEmployed : IncomeType.FullTime,
    is_current: true,
    start_date: seeded.day(-500 - index * 90),
    end_date: null,
    name: ['Lone Star Logistics', 'St. Luke’s Clinic', 'Barton Primary School', 'Own workshop'][index % 4]!,
    position: ['Dispatcher', 'Nurse', 'Teacher', 'Carpenter'][index % 4]!,
    income,
    office: null,
    address: addressIn('212 Main Street', 'Austin', 'TX', '78701'),
    work_phone: null,
    supervisor_name: null,
    supervisor_email: null,
    supervisor_phone: null,
  })),
);

/**
 * Rent, house number and move-in day rise with the index so that the rows can be told apart: index
 * 1 lives at number 19, pays 1140 and moved in 740 days ago.
 */
export const reviewedResidenceSeeds = seeds(residences, ids, (seeded) =>
  telling.map(({ id }, index) => ({
    id,
    profile_id: id,
    address: addressIn(`${12 + index * 7} Elm Court`, 'Austin', 'TX', '78704'),
    no_manager: false,
    no_manager_explain: null,
    is_current: true,
    move_in_date: seeded.day(-700 - index * 40),
    move_out_date: null,
    month_payment: 1100 + index * 40,
    manager_name: 'Nadia Fox',
    email: 'nadia.fox@mail.test',
    phone: '15125550142',
  })),
);

/**
 * The contact shares the last name of the applicant, so it is plain whose relative it is.
 */
export const reviewedEmergencyContactSeeds = seeds(emergencyContacts, ids, () =>
  telling.map(({ id, name }) => ({
    id,
    profile_id: id,
    name: `Anna ${partsOf(name).last}`,
    email: null,
    phone: '15125550188',
    relationship: 'Mother',
    details: null,
  })),
);

/**
 * Pets have ids of their own; the second one, 201, belongs to profile 203.
 */
export const reviewedPetSeeds = seeds(pets, ids, () => [
  { id: 200, profile_id: 200, type: PetType.Cat, name: 'Pepper', weight: 9, breed: 'Siamese' },
  { id: 201, profile_id: 203, type: PetType.Dog, name: 'Waldo', weight: 55, breed: 'Labrador' },
]);

export const reviewedVehicleSeeds = seeds(vehicles, ids, () => [
  {
    id: 200,
    profile_id: 200,
    type: VehicleType.Automobile,
    make: 'Toyota',
    model: 'Prius',
    year: 2019,
    color: 'White',
    license: 'KLP 4471',
    license_state: 'TX',
  },
]);

/**
 * Goes with the one application whose status is `InfoRequested`. It asks about a dog, and no pet
 * is seeded for that profile, so there is something left to answer.
 */
export const openInformationRequestSeeds = seeds(informationRequests, ids, () => [
  {
    id: 205,
    application_id: 205,
    sections: [{ type: ApplicationSectionType.Pets, details: 'You wrote that you have a dog. Which breed is it, and how heavy?' }],
  },
]);
