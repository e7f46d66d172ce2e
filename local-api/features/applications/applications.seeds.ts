/*
 * Supplies the demo data for applications: the rows themselves, their papers, invitations,
 * profiles and what hangs on those, and the jobs that end drafts. The rows are tied together by
 * fixed numbers, so an application, its profile and that profile's income, residence and emergency
 * contact share one id. Days count from the time of seeding, with negative ones in the past. Other
 * seeds can build rows with applicationIn and addressIn.
 */
import { ApplicationStatus } from '@app/features/applications/api/application-status';
import { PetType } from '@app/features/applications/api/pet-type';
import { IncomeType, type ProfileAddress } from '@app/features/applications/api/renter-profile';
import { FileOther } from '@app/ui/services/media/file-other';
import { type Ids, seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { jobTable } from '../../core/tables';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { units } from '../properties/properties';
import { type ApplicationRow, applications } from './applications';
import { deletionOf, draftEnding } from './draft-ending';
import { applicationInvitations } from './invitations';
import { ownProfiles } from './own-profile';
import { type ProfileRow, emergencyContacts, incomes, pets, profiles, residences } from './profiles';
import { applicationQuestions, applicationSettings, defaultCustomization, unanswered } from './settings';
import { emptyProfile, noName } from './starting';
import { millisecondsOf } from '../../core/time';

/**
 * The span of ids, shared by several tables below. The own profile's number lies inside it, so its
 * income, residence and contact fit in as well.
 */
const ids: Ids = [1, 99];
/** The profile that no application has. */
const OWN = 90;

/**
 * Builds the formatted text from the same parts, so the two can't disagree. Only a space stands
 * between state and zip.
 */
export const addressIn = (street_address: string, city: string, state: string, zip: string): ProfileAddress => ({
  street_address,
  city,
  state,
  zip,
  country: 'US',
  county: null,
  formatted_address: `${street_address}, ${city}, ${state} ${zip}`,
});

/**
 * Property and unit name have to match a seeded unit exactly. The `!` hides a miss, which would
 * then fail in applicationIn, where the result is taken apart.
 */
const unitOf = (seeded: SeededRows, property: number, unit: string) =>
  seeded.all(units).find(({ property_id, name }) => property_id === property && name === unit)!;

/** A draft of Ethan Brooks, unless `more` says otherwise. */
export const applicationIn =
  (seeded: SeededRows) =>
  (id: number, property: number, unit: string, day: number, more: Partial<ApplicationRow> = {}): ApplicationRow => {
    // The landlord is taken from the unit, so an application can't end up with an account that
    // doesn't own its home.
    const { id: unit_id, accountId } = unitOf(seeded, property, unit);
    // As `more` is spread last, it overrides any field, even the id. The day sets both created_at
    // and updated_at, while a submitted application has to bring its own status and submitted_at.
    return {
      id,
      accountId,
      unit_id,
      property_id: property,
      listing_id: null,
      user_id: 4,
      status: ApplicationStatus.Draft,
      submitted_at: null,
      created_at: seeded.time(day),
      updated_at: seeded.time(day),
      root_id: null,
      send_invitation: false,
      relation: null,
      preferred_move_in_date: null,
      customization: defaultCustomization,
      answers: [],
      completed_sections: [],
      decision: null,
      fee_amount: null,
      agreement: null,
      signature_required: false,
      ...more,
    };
  };

/** Ethan Brooks began while Olivia Bennett still showed all of her questions. */
const askedByOlivia = (seeded: SeededRows): Partial<ApplicationRow> => {
  // Copies the settings of account 1 into the application, with a blank answer to each of its
  // questions. That account needs a seeded settings row, or the `!` fails here.
  const { customizations: customization, agreement, signature_required } = seeded.by(applicationSettings, 'accountId', 1)[0]!;
  return { customization, agreement, signature_required, answers: seeded.by(applicationQuestions, 'accountId', 1).map(unanswered) };
};

/** What Olivia Bennett has given out, and what Ethan Brooks has handed in. */
const paper = (seeded: SeededRows, id: number, name: string, place: string, accountId = 1) => ({
  id,
  token: `application-${id}`,
  accountId,
  type: place === 'filled_documents' ? FileOther.ApplicationFilledDocument : FileOther.ApplicationFile,
  position: id,
  name: `${name}.pdf`,
  ext: 'pdf',
  media: 'application/pdf',
  size: 42_000,
  created_at: seeded.time(-2),
  content: 'notice.pdf',
  owner: { type: applications.type, id: 1 },
  place: placeOf(applications.type, 1, place),
});

/**
 * All five hang on application 1 and share one content file. The first two belong to the landlord,
 * account 1 by default, and the other three to the renter, account 4. Only the place
 * filled_documents gives a file the type of a filled document.
 */
export const paperSeeds = seeds(files, [96_000, 96_099], (seeded) => [
  paper(seeded, 96_000, 'House rules', 'blank_documents'),
  paper(seeded, 96_001, 'Pet agreement', 'blank_documents'),
  paper(seeded, 96_002, 'House rules, signed', 'filled_documents', 4),
  paper(seeded, 96_003, 'Passport', 'photo_id_files', 4),
  paper(seeded, 96_004, 'Pay stub of October', 'pay_stubs_files', 4),
]);

/**
 * The default is copied at both levels and not altered, since other applications use the same
 * object. Profile 5 has a single income below, so application 5 remains one record short of the
 * two asked for.
 */
const TWO_INCOMES = { ...defaultCustomization, incomes: { ...defaultCustomization.incomes, minimum_records: 2 } };

/**
 * Ethan Brooks has three drafts, one that a bureau looks at, and two for which he owes the fee: only Marcus Reed takes it online. To the
 * third draft he has invited Naomi. Marcus Reed has filled one in himself.
 */
export const applicationSeeds = seeds(applications, ids, (seeded) => {
  const application = applicationIn(seeded);
  // The numbers are id, property, unit and day: application 3 begins on day -12 and is submitted
  // on day -11. Application 8 belongs to 5 through root_id and repeats its unit and customization.
  // A draft that ends gets the job 890 + id, so 5 would get 895. As those jobs have only 890 to
  // 899, such a draft needs an id of at most 9.
  return [
    application(1, 5, '4', -2, askedByOlivia(seeded)),
    application(2, 104, '3', -3, { fee_amount: 25 }),
    application(3, 102, '4A', -12, { status: ApplicationStatus.Submitted, submitted_at: seeded.time(-11) }),
    application(4, 106, '18', -6, { user_id: null }),
    application(5, 107, '201', -1, { customization: TWO_INCOMES, fee_amount: 35, preferred_move_in_date: seeded.day(40) }),
    application(6, 106, '14', -9, {
      status: ApplicationStatus.Submitted,
      submitted_at: seeded.time(-8),
      fee_amount: 35,
      customization: { ...defaultCustomization, pets: { ...defaultCustomization.pets, shown: false } },
    }),
    application(7, 3, '1', -21, { status: ApplicationStatus.Submitted, submitted_at: seeded.time(-20), fee_amount: 35 }),
    application(8, 107, '201', -1, { user_id: null, root_id: 5, send_invitation: true, relation: 'Sister', customization: TWO_INCOMES }),
  ];
});

/** Naomi’s comes first among those of Ethan: `roommate@demo.test` finds it among her applications. */
export const invitationSeeds = seeds(applicationInvitations, [10, 99], () => [
  { id: 10, token: 'demo-co-applicant', sender_id: 4, listing_id: null, application_id: 8, email: 'roommate@demo.test', userId: null },
  ...[1, 12, 16, 20, 32].map((listing_id, index) => ({
    id: 11 + index,
    token: `demo-listing-${listing_id}`,
    sender_id: listing_id < 10 ? 1 : 2,
    listing_id,
    application_id: null,
    email: 'tenant@demo.test',
    userId: null,
  })),
]);

/** Each draft of a renter ends. */
export const draftEndSeeds = seeds(jobTable, [890, 899], (seeded) =>
  seeded
    .all(applications)
    .filter(deletionOf)
    .map((application) => ({
      id: 890 + application.id,
      name: draftEnding.name,
      payload: { id: application.id },
      due: millisecondsOf(deletionOf(application)!),
    })),
);

/**
 * One entry for each seeded application. The birthday may be null, as for somebody who was invited
 * and hasn't filled in anything yet.
 */
type Person = readonly [first: string, last: string, email: string, phone: string, birthday: string | null];

const ethan: Person = ['Ethan', 'Brooks', 'tenant@demo.test', '12125550104', '1991-04-17'];
/**
 * The order matters: the entry at index 3 becomes profile 4 of application 4. Putting somebody in
 * between would shift all that follow, while incomes, residences, contacts and pets would still
 * point to the old numbers.
 */
const people: readonly Person[] = [
  ...[ethan, ethan, ethan],
  ['Rosa', 'Delgado', 'rosa.delgado@mail.test', '19195550143', '1988-11-02'],
  ...[ethan, ethan, ethan],
  ['Naomi', 'Brooks', 'roommate@demo.test', '12125550113', null],
];

/**
 * Stops at 89 and leaves the numbers from 90 on to the own profiles. Both kinds are meant by the
 * same profile_id in the tables below, so their ids must not overlap.
 */
export const profileSeeds = seeds(profiles, [1, OWN - 1], () =>
  people.map(([first, last, email, phone, birthday], index): ProfileRow => ({
    ...emptyProfile,
    id: index + 1,
    application_id: index + 1,
    name: { ...noName, first, last },
    birthday,
    email,
    phone,
  })),
);

/** What Ethan Brooks begins each application with. */
export const ownProfileSeeds = seeds(ownProfiles, [OWN, 99], () => [
  {
    ...emptyProfile,
    id: OWN,
    application_id: null,
    owner_id: 4,
    name: { ...noName, first: 'Ethan', last: 'Brooks' },
    birthday: '1991-04-17',
    email: 'tenant@demo.test',
    phone: '12125550104',
  },
]);

/**
 * At most one income for each profile, as the profile's id is the row's id too. Profiles 2 and 8
 * have none, so their applications are still bare.
 */
export const incomeSeeds = seeds(incomes, ids, (seeded) =>
  [1, 3, 4, 5, 6, 7, OWN].map((profile_id) => ({
    id: profile_id,
    profile_id,
    type: IncomeType.FullTime,
    is_current: true,
    start_date: seeded.day(-900),
    end_date: null,
    name: 'Lone Star Logistics',
    position: 'Dispatcher',
    income: 4650,
    office: null,
    address: addressIn('212 Main Street', 'Austin', 'TX', '78701'),
    work_phone: null,
    supervisor_name: null,
    supervisor_email: null,
    supervisor_phone: null,
  })),
);

/**
 * Profile 1 is left out here although it has an income, which makes application 1 a draft that is
 * only partly filled in.
 */
export const residenceSeeds = seeds(residences, ids, (seeded) =>
  [3, 4, 5, 6, 7, OWN].map((profile_id) => ({
    id: profile_id,
    profile_id,
    address: addressIn('27 Oak Avenue', 'Austin', 'TX', '78704'),
    no_manager: false,
    no_manager_explain: null,
    is_current: true,
    move_in_date: seeded.day(-700),
    move_out_date: null,
    month_payment: 1550,
    manager_name: 'Marcus Reed',
    email: 'pm@demo.test',
    phone: null,
  })),
);

/**
 * Profile 4 has an income and a residence but no contact. The submitted applications 3, 6 and 7
 * have all three.
 */
export const emergencyContactSeeds = seeds(emergencyContacts, ids, () =>
  [3, 5, 6, 7, OWN].map((profile_id) => ({
    id: profile_id,
    profile_id,
    name: 'Clara Brooks',
    email: null,
    phone: '15125550188',
    relationship: 'Sister',
    details: null,
  })),
);

/** The last one still lacks what its landlord asks for. */
export const petSeeds = seeds(pets, ids, () => [
  { id: 1, profile_id: 3, type: PetType.Dog, name: 'Biscuit', weight: 24, breed: 'Beagle' },
  { id: 2, profile_id: 5, type: PetType.Dog, name: 'Biscuit', weight: 24, breed: 'Beagle' },
  { id: 3, profile_id: 5, type: PetType.Cat, name: 'Miso', weight: 9, breed: null },
  { id: 4, profile_id: 5, type: PetType.Cat, name: null, weight: null, breed: null },
  { id: 5, profile_id: OWN, type: PetType.Dog, name: 'Biscuit', weight: 24, breed: 'Beagle' },
]);
