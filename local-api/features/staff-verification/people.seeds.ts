/*
 * Seeds thirty people for the staff's verification pages, with accounts, verifications, identity
 * attempts, phones, cards, programme papers and files. One list gives names, roles and statuses,
 * and the index in it decides the rest, by ids counted up from 9800 and by remainders such as
 * every fourth or seventh. The tables agree because they derive ids, times and tokens from that
 * same index, so a changed formula has to change wherever its value is met again.
 */
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { FraudStatus } from '@app/core/user/fraud-status';
import { ProfessionalType } from '@app/features/professional-categories/api/professional-type';
import { VerificationSessionError, VerificationStep, VerificationStripeStatus } from '@app/features/verification/api/verification-step';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { VerificationType } from '@app/features/verification/api/verification-type';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { ImageType } from '@app/ui/services/media/image-type';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { newAccount } from '../accounts/new-account';
import { type Account, users } from '../accounts/users';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { type FileRow, files } from '../files/stored-files';
import { type IdentitySession, identitySessions } from '../payment-provider/identity-sessions';
import { phones } from '../verification/phone';
import { provettaPapers, verifications } from '../verification/records';
import { type AttemptRow, attempts } from './attempts';
import { judged } from './cases';
import { cards } from './papers';

const { Declined, Expired, Ignored, Pending, Unverified, Verified } = VerificationStatus;
const { Landlord, Owner, Professional } = UserRole;
/**
 * Kept under its own name, since both enums have Verified, Expired, Declined and Unverified.
 */
const P = ProvettaStatus;

interface Person {
  name: string;
  role: UserRole;
  status: VerificationStatus;
  /** Asks again, after a first decision. */
  isAgain?: boolean;
  /**
   * When absent, no provetta is set here and no programme papers are seeded.
   */
  programme?: ProvettaStatus;
  isFraud?: boolean;
}

/**
 * The order matters: ids and remainders follow from the index, and the spec picks people by id,
 * such as 9809 for Ruben Castellano at index 9. Somebody added at the end would get 9830, which is
 * outside the id ranges given below.
 */
const PEOPLE: readonly Person[] = [
  { name: 'Amara Diallo', role: Landlord, status: Pending },
  { name: 'Luis Ortega', role: Landlord, status: Pending },
  { name: 'Hana Kimura', role: Owner, status: Pending },
  { name: 'Grace Whitfield', role: Landlord, status: Pending },
  { name: 'Tomas Lindqvist', role: Owner, status: Pending },
  { name: 'Imani Brooks', role: Professional, status: Pending, programme: P.Requested },
  { name: 'Pavel Novotny', role: Landlord, status: Pending, isAgain: true },
  { name: 'Sofia Marino', role: Owner, status: Pending, isAgain: true },
  { name: 'Derek Oyelaran', role: Landlord, status: Pending, isAgain: true },
  { name: 'Ruben Castellano', role: Professional, status: Verified, programme: P.Requested },
  { name: 'Yuki Tanabe', role: Professional, status: Verified, programme: P.ReportOrdered },
  { name: 'Cole Barrett', role: Professional, status: Verified, programme: P.LicenseUpdated },
  { name: 'Ines Duarte', role: Professional, status: Verified, programme: P.Verified },
  { name: 'Frank Osei', role: Professional, status: Verified, programme: P.LicenseDeclined },
  { name: 'Lena Hartmann', role: Professional, status: Verified, programme: P.LicenseExpired },
  { name: 'Kofi Mensah', role: Professional, status: Verified, programme: P.Expired },
  { name: 'Paula Reyes', role: Professional, status: Verified, programme: P.Declined },
  { name: 'Noel Fraser', role: Professional, status: Verified, programme: P.Unverified },
  { name: 'Tessa Moore', role: Professional, status: Verified, programme: P.Skipped },
  { name: 'Adil Rahman', role: Professional, status: Verified, programme: P.InProgress },
  { name: 'Mara Jensen', role: Landlord, status: Verified },
  { name: 'Owen Gallagher', role: Owner, status: Verified },
  { name: 'Bianca Russo', role: Landlord, status: Declined },
  { name: 'Victor Hale', role: Landlord, status: Declined, isFraud: true },
  { name: 'Nadia Petrova', role: Owner, status: Declined },
  { name: 'Simon Achebe', role: Landlord, status: Ignored, isFraud: true },
  { name: 'Joan Keller', role: Owner, status: Ignored },
  { name: 'Emil Sandberg', role: Landlord, status: Unverified },
  { name: 'Dora Vance', role: Landlord, status: Expired },
  { name: 'Milo Franklin', role: Owner, status: Expired },
];

const FIRST = 9800;
/**
 * Four digits, so that +1512555 and the id make a whole phone number, as +15125559800 for the
 * first.
 */
const idOf = (index: number): number => FIRST + index;
/**
 * The higher the index, the earlier the request: index 0 lies at -1, index 10 at -8. Accounts,
 * verifications and files share it and so tell the same moment.
 */
const requestedAt = (seeded: SeededRows, index: number): string => seeded.time(-1 - index * 0.7);

const streets = ['88 Birch Street', '14 Juniper Lane', '2301 Lamar Avenue', '670 Pearl Street'];

/**
 * The fraud flag is spread after the doubt that every sixth person gets, so it would win where
 * both apply. Programme dates follow the status: Skipped, InProgress and Unverified have no
 * request, and only Verified and the three license statuses carry a span of validity, from -90 to
 * 275.
 */
export const verifiedPeople = seeds(users, [FIRST, FIRST + 29], (seeded) =>
  PEOPLE.map(({ isFraud, name, programme, role, status }, index): Account => {
    const [firstName = '', lastName = ''] = name.split(' ');
    const isPassed = status === Verified;
    const requested_at = requestedAt(seeded, index);
    return {
      ...newAccount,
      id: idOf(index),
      accountId: idOf(index),
      role,
      mode: role === Landlord ? UserLandlordMode.Landlord : undefined,
      firstName,
      lastName,
      email: `${firstName}.${lastName}@people.example`.toLowerCase(),
      phone: `+1512555${idOf(index)}`,
      created_at: seeded.time(-60 - index),
      visited_at: seeded.time(-(index % 9)),
      verified_at: isPassed ? seeded.time(-index) : null,
      ...(index % 6 === 0 && { fraud_status: FraudStatus.NotSure }),
      ...(isFraud && { fraud_status: FraudStatus.Fraud }),
      // Their pages are open.
      ...(role === Professional && {
        subdomain: `${firstName}-${lastName}`.toLowerCase(),
        settings: { ...newAccount.settings, website: { is_inited: true } },
      }),
      ...(programme && {
        provetta: {
          status: programme,
          requested_at: [P.Skipped, P.InProgress, P.Unverified].includes(programme) ? null : requested_at,
          ...([P.Declined, P.LicenseDeclined].includes(programme) && {
            declined_at: seeded.time(-1),
            decline_reason: '<p>The license that you have sent belongs to somebody else.</p>',
          }),
          ...([P.Verified, P.LicenseUpdated, P.LicenseDeclined, P.LicenseExpired].includes(programme) && {
            verified_at: seeded.time(-90),
            verified_until: seeded.time(275),
          }),
        },
      }),
    };
  }),
);

/**
 * Apart from requested_at, each date belongs to one status and is null for the others, but
 * Unverified and Expired share unverified_at. The two ignored people, at index 25 and 26, get 20
 * and 21, which both lie ahead.
 */
export const verificationRecords = seeds(verifications, [FIRST, FIRST + 29], (seeded) =>
  PEOPLE.map(({ status }, index) => ({
    id: idOf(index),
    user_id: idOf(index),
    status,
    type: VerificationType.StripeVerification,
    requested_at: requestedAt(seeded, index),
    verified_until: status === Verified ? seeded.time(700 - index) : null,
    declined_at: status === Declined ? seeded.time(-1) : null,
    unverified_at: [Unverified, Expired].includes(status) ? seeded.time(-2) : null,
    ignored_until: status === Ignored ? seeded.time(20 + index - 25) : null,
    decline_reason: status === Declined ? '<p>The photo is too dark to be read. Please take it again by daylight.</p>' : null,
    is_overridden: false,
    is_reset_available: false,
  })),
);

/**
 * Those with a decision behind them: anybody no longer pending, and the three who ask again. Of
 * the thirty, the six who wait for the first time are left out, which leaves 24.
 */
export const judgedPeople = seeds(judged, (seeded) =>
  seeded
    .all(verifications)
    .filter(({ id, status }) => id >= FIRST && (status !== Pending || PEOPLE[id - FIRST]?.isAgain))
    .map(({ user_id }, index) => ({ id: index + 1, user_id })),
);

/**
 * The position in this list also moves created_at on, by 0.01 a step.
 */
const steps = [VerificationStep.Document, VerificationStep.Address, VerificationStep.IdNumber] as const;
/**
 * Renamed because Verified already stands for the verification status above.
 */
const { Canceled, Verified: Passed } = VerificationStripeStatus;

/** All have passed, but for some who had to try again, and every fifth, whose ID number has never fitted. */
const tries = PEOPLE.flatMap((person, index) =>
  steps.flatMap((step, place) => {
    const hasFailed = step === VerificationStep.IdNumber && index % 5 === 1;
    const isRepeated = step === VerificationStep.Address && (index % 4 === 0 || person.isAgain);
    // A repeated step gives a failure and then a success. Index 0 has four tries, Document,
    // Address twice and IdNumber; index 1 has three, the last one failed.
    return [...(isRepeated ? [false] : []), !hasFailed].map((isPassed, turn) => ({ person, index, step, isPassed, place, turn }));
  }),
);

/**
 * A retry comes 0.1 later, which puts it behind the ID number: for index 0 the address fails at
 * -1.19, the number passes at -1.18 and the address at -1.09. All of it stays before the request
 * at -1.
 */
export const identityTries = seeds(attempts, (seeded) =>
  tries.map(({ index, isPassed, place, step, turn }, id): AttemptRow => ({
    id: id + 1,
    user_id: idOf(index),
    step,
    session: `vs_seeded_${id + 1}`,
    status: isPassed ? Passed : Canceled,
    error_code: isPassed ? null : VerificationSessionError.DataUnmatched,
    created_at: seeded.time(-1.2 - index * 0.7 + place * 0.01 + turn * 0.1),
  })),
);

/**
 * Mapped from the same tries in the same order, so vs_seeded_5 is the same try here and among the
 * attempts: the document of index 1.
 */
export const providerTries = seeds(identitySessions, () =>
  tries.map(({ index, isPassed, person, step }, id): IdentitySession => ({
    id: id + 1,
    token: `vs_seeded_${id + 1}`,
    secret: `vs_secret_seeded_${id + 1}`,
    type: step,
    status: isPassed ? Passed : Canceled,
    given: {
      name: person.name,
      ...(step === VerificationStep.Address && { address: `${streets[index % 4]}, Austin, TX 78704` }),
      ...(step === VerificationStep.IdNumber && { last4: String(7719 - index * 13) }),
    },
  })),
);

/** Landlines: their owners have sent a bill. */
const hasBill = (index: number): boolean => index % 7 === 2;

/**
 * The number equals the account's, except for those with a bill: index 2 has +15125551200 here and
 * +15125559802 on the account. These ids count from 1, and bills are filed under them.
 */
export const provenPhones = seeds(phones, () =>
  PEOPLE.map((_, index) => ({
    id: index + 1,
    user_id: idOf(index),
    number: hasBill(index) ? `+1512555${10 + index}00` : `+1512555${idOf(index)}`,
    hash: null,
    tries: 0,
    sent_at: 0,
  })),
);

/**
 * Every fourth person has a card, in different states of checking. Index 0 and 24 pass street and
 * CVC but fail on the zip, 8 and 16 lack the CVC check, 12 has nothing but that one, and 4, 20 and
 * 28 have no check at all.
 */
export const checkedCards = seeds(cards, () =>
  PEOPLE.flatMap(({ name }, index) =>
    index % 4 === 0
      ? {
          id: index + 1,
          user_id: idOf(index),
          name,
          card_number: `•••• ${1881 + index}`,
          card_brand: index % 8 ? 'mastercard' : 'visa',
          address: index % 8 ? null : { street_address: streets[index % 4]!, city: 'Austin', state: 'TX', country: 'US', zip: '78701' },
          checks: { street: index % 8 ? null : 'pass', zip: index % 8 ? null : 'fail', cvc: index % 12 ? null : 'pass' } as const,
        }
      : [],
  ),
);

export const programmePapers = seeds(provettaPapers, [FIRST, FIRST + 29], (seeded) =>
  PEOPLE.flatMap(({ name, programme }, index) => {
    const [first_name = '', last_name = ''] = name.split(' ');
    // Tessa Moore has skipped the programme, so her account has a provetta but no papers go with
    // it.
    if (!programme || programme === P.Skipped) return [];
    // Only LicenseExpired gets a day in the past, -3, which makes hasValidLicense say no for Lena
    // Hartmann.
    return {
      id: idOf(index),
      user_id: idOf(index),
      applicant: {
        first_name,
        middle_name: null,
        last_name,
        ssn: `***-**-${4100 + index}`,
        birthday: '1984-03-09',
        address1: streets[index % 4]!,
        city: 'Austin',
        state: 'TX',
        zip: '78704',
        additional_first_name: null,
        additional_middle_name: null,
        additional_last_name: null,
        previous_address1: null,
        previous_city: null,
        previous_state: null,
        previous_zip: null,
        type: ProfessionalType.Contractor,
      },
      license: {
        number: `TX-4481${index}`,
        certification_type: 'Electrician',
        expire_date: seeded.day(programme === P.LicenseExpired ? -3 : 200),
        issuing_state: 'TX',
      },
      insurance: {
        applicant_company_name: `${last_name} Services`,
        insurance_company_name: 'Lone Star Mutual',
        employer_id: '12-3456789',
        agent_name: 'Ruth Ames',
        agent_phone: '+15125550148',
        agent_email: null,
      },
    };
  }),
);

/**
 * Paper ids come in three blocks of thirty, photos from 0, bills from 30 and licenses from 60, so
 * no two meet. Cole Barrett's license, at index 11, becomes 98071.
 */
export const personalPapers = seeds(files, [98_000, 98_099], (seeded) => {
  // The rowId names the row that owns the file and differs by table: the person's id for
  // verifications and programme papers, index + 1 for phones. With a wrong one, papersOf would not
  // find the file under its person.
  const paper = (id: number, index: number, type: string, rowId: number, place: string, name: string): FileRow => ({
    id: 98_000 + id,
    token: `paper-${id}`,
    accountId: idOf(index),
    type: ImageType.VerifyIdPhoto,
    position: 0,
    name,
    ext: 'jpg',
    media: 'image/jpeg',
    size: 120_000,
    created_at: requestedAt(seeded, index),
    owner: { type, id: rowId },
    place: placeOf(type, rowId, place),
    ...(place === 'bills'
      ? drawnContent('receipt', [4900 + index * 10], ImageType.VerifyIdPhoto)
      : drawnContent('card', [index], ImageType.VerifyIdPhoto)),
  });
  return PEOPLE.flatMap(({ programme }, index) => [
    ...(index % 4 === 0 ? [paper(index, index, verifications.type, idOf(index), 'photos', 'License front.jpg')] : []),
    ...(hasBill(index) ? [paper(30 + index, index, phones.type, index + 1, 'bills', 'Phone bill.jpg')] : []),
    ...(programme === P.LicenseUpdated ? [paper(60 + index, index, provettaPapers.type, idOf(index), 'file', 'Trade license.jpg')] : []),
  ]);
});
