/*
 * Seeds demo screenings in many statuses, along with the accounts, applications, profiles, bureau
 * orders and jobs that belong to them. Two lists of applicants are the single source: a position
 * in them gives the ids of account, application and profile, while `ordered` flattens their
 * requests and numbers those separately. Days are relative to today, negative ones in the past.
 * Later seeds look up rows of earlier ones, so accounts must exist before profiles and requests,
 * and requests and bureau orders before the jobs.
 */
import { DateTime } from 'luxon';
import { ApplicationStatus } from '@app/features/applications/api/application-status';
import { ScreeningPackageType as Package } from '@app/features/screening/api/screening-package-type';
import { ScreeningPayer, ScreeningStatus } from '@app/features/screening/api/screening-request';
import { type Ids, seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { jobTable } from '../../core/tables';
import { users } from '../accounts/users';
import { applications } from '../applications/applications';
import { applicationIn } from '../applications/applications.seeds';
import { renterAccount } from '../applications/review.seeds';
import { type ProfileRow, profiles } from '../applications/profiles';
import { emptyProfile, noName } from '../applications/starting';
import { type PropertyRow, properties, units } from '../properties/properties';
import { bureauOrders, delivery, makeReport, minutesOf, partsOf } from '../screening-bureaus/bureau-orders';
import { findingsOf } from '../screening-bureaus/findings';
import type { Subject } from '../screening-bureaus/subject';
import { patience } from './asking';
import { withReports } from './findings';
import { screeningPrices } from './prices';
import { type ScreeningRow, newRequest, screeningRequests } from './requests';
import { expiry } from './searching';
import { MILLISECONDS_PER_DAY, millisecondsOf } from '../../core/time';

/**
 * Shared by several tables, each of which counts from 101 on its own: application 103 and
 * screening 103 needn't belong together. It has room for 99 rows in each, and requests use it up
 * faster than applicants.
 */
const ids: Ids = [101, 199];
const HARBOR_TOWER = 103;
/**
 * Counted from the day of the request: a report of day -5 can be read for 25 more days, one of day
 * -60 expired 30 days ago.
 */
const REPORT_DAYS = 30;
/**
 * An account that exists apart from these seeds, so none is made for it below.
 */
const ETHAN = 4;

const { Landlord, Tenant } = ScreeningPayer;
const { InProcess, PartiallyReady, Ready, RequestedTenant, WaitingSubmit } = ScreeningStatus;

/** `found` names what the bureaus know of the applicant, as `findingsOf` takes it. */
type Request = readonly [day: number, ScreeningStatus, Package, ScreeningPayer, found?: string];

interface Applicant {
  /**
   * Exactly two words with one space between them, because `nameIn` splits there and would drop a
   * third.
   */
  readonly name: string;
  /** Another home than one of Harbor Tower. */
  readonly property?: number;
  /**
   * Must be the name of a seeded unit of that property, as the lookup in `ordered` takes for
   * granted that it finds one.
   */
  readonly unit: string;
  /**
   * Set only for somebody who has an account already. It also ends up on the requests, whereas the
   * others' stay unclaimed.
   */
  readonly user_id?: number;
  /**
   * Needs at least one entry: the first one dates the application.
   */
  readonly requests: readonly Request[];
}

/** Whom Marcus Reed has screened, and how. What he orders no longer is there too. */
const managed: readonly Applicant[] = [
  {
    name: 'Nora Fields',
    unit: '1A',
    requests: [
      [-9, ScreeningStatus.Declined, Package.TazWorksBackgroundBasic, Tenant],
      [-1, RequestedTenant, Package.TransUnionTazWorksFullBasic, Tenant],
    ],
  },
  {
    name: 'Omar Haddad',
    unit: '1B',
    requests: [
      [-8, ScreeningStatus.AutoCanceled, Package.TransUnionTazWorksFullEssential, Tenant],
      [-2, WaitingSubmit, Package.TransUnionTazWorksFullPlusBasic, Landlord],
    ],
  },
  {
    name: 'Priya Nair',
    unit: '1C',
    requests: [
      [-4, ScreeningStatus.Canceled, Package.TransUnionCredit, Landlord],
      [0, ScreeningStatus.Created, Package.TazWorksBackgroundEssential, Landlord],
    ],
  },
  { name: 'Leo Martin', unit: '2A', requests: [[-3, PartiallyReady, Package.TransUnionTazWorksFullPremium, Landlord, 'other-42']] },
  { name: 'Grace Kim', unit: '2B', requests: [[-5, Ready, Package.TransUnionTazWorksFullPlusPremium, Landlord, 'other-8']] },
  {
    name: 'Tom Becker',
    unit: '2C',
    requests: [
      [-400, Ready, Package.TransUnionBackground, Landlord],
      [-60, Ready, Package.TazWorksBackgroundPremium, Tenant],
    ],
  },
  {
    name: 'Alicia Stone',
    unit: '3A',
    requests: [
      [-700, ScreeningStatus.Suspended, Package.RentPrepPro, Landlord],
      [-6, ScreeningStatus.IdRequired, Package.TransUnionTazWorksFullPlusEssential, Tenant],
    ],
  },
  {
    name: 'Victor Lang',
    unit: '3B',
    requests: [
      [-900, ScreeningStatus.Error, Package.CheckrBasic, Landlord],
      [-890, ScreeningStatus.NotFound, Package.RentPrepBasic, Landlord],
      [-880, ScreeningStatus.CanceledUnknown, Package.TransUnionFull, Landlord],
    ],
  },
  {
    name: 'Wendy Ross',
    unit: '3C',
    requests: [
      [-1100, Ready, Package.RentPrepSmartMove, Landlord],
      [-800, Ready, Package.RentPrepPlatinum, Landlord],
      [-420, Ready, Package.TransUnionFullPlus, Landlord],
    ],
  },
  // Each of what can be ordered has been read lately.
  ...[
    'Amir Aziz',
    'Bella Cruz',
    'Carl Dunn',
    'Dina Eder',
    'Elias Frey',
    'Fiona Gray',
    'Gus Hall',
    'Hana Ito',
    'Ivan Jung',
    'Jade Kerr',
  ].map((name, index): Applicant => ({
    name,
    unit: `${4 + Math.floor(index / 3)}${'ABC'[index % 3]}`,
    requests: [
      [-90 - index, Ready, Package.TransUnionCredit, Landlord],
      [
        -7 - index,
        Ready,
        [
          Package.TransUnionCredit,
          Package.TazWorksBackgroundBasic,
          Package.TazWorksBackgroundEssential,
          Package.TazWorksBackgroundPremium,
          Package.TransUnionTazWorksFullBasic,
          Package.TransUnionTazWorksFullEssential,
          Package.TransUnionTazWorksFullPremium,
          Package.TransUnionTazWorksFullPlusBasic,
          Package.TransUnionTazWorksFullPlusEssential,
          Package.TransUnionTazWorksFullPlusPremium,
        ][index]!,
        index % 2 ? Tenant : Landlord,
        `other-${index * 9 + 4}`,
      ],
    ],
  })),
  { name: 'Ethan Brooks', unit: '8A', user_id: ETHAN, requests: [[-1, RequestedTenant, Package.TransUnionTazWorksFullBasic, Tenant]] },
  {
    name: 'Ethan Brooks',
    unit: '8B',
    user_id: ETHAN,
    requests: [[-2, RequestedTenant, Package.TransUnionTazWorksFullPlusBasic, Landlord]],
  },
];

/** Of Olivia Bennett: one for each of the bureaus' test people among them. */
const own: readonly Applicant[] = [
  {
    name: 'Mona Vance',
    property: 3,
    unit: '1',
    requests: [
      [-40, ScreeningStatus.Canceled, Package.TransUnionCredit, Landlord],
      [-4, Ready, Package.TransUnionTazWorksFullPlusEssential, Landlord, '1'],
    ],
  },
  { name: 'Peter Lund', property: 5, unit: '1', requests: [[-6, Ready, Package.TransUnionTazWorksFullBasic, Tenant, '0']] },
  { name: 'Uma Quist', property: 5, unit: '2', requests: [[-3, Ready, Package.TransUnionTazWorksFullBasic, Landlord, '2']] },
  {
    name: 'Sven Olsen',
    property: 2,
    unit: '1',
    requests: [[-1, PartiallyReady, Package.TransUnionTazWorksFullPlusPremium, Landlord, 'other-22']],
  },
  {
    name: 'Tara Moss',
    property: 5,
    unit: '4',
    requests: [
      [-50, Ready, Package.TransUnionCredit, Landlord],
      [-2, RequestedTenant, Package.TazWorksBackgroundBasic, Tenant],
    ],
  },
  {
    name: 'Ethan Brooks',
    property: 4,
    unit: '1',
    user_id: ETHAN,
    requests: [
      [-1, WaitingSubmit, Package.TransUnionTazWorksFullBasic, Landlord, '1'],
      [-2, ScreeningStatus.Declined, Package.TransUnionCredit, Tenant],
    ],
  },
];

/**
 * The order counts, since ids come from the position. The first applicant gets application 101 and
 * account 9500; the first of `own`, at index 21, gets 122 and 9521. Somebody added in the middle
 * shifts the ids of all who follow, so new ones are best put at the end.
 */
const applicants = [...managed, ...own];
const idOf = (index: number): number => ids[0] + index;

const nameIn = ({ name }: Applicant): { first: string; last: string } => {
  const [first, last] = name.split(' ') as [string, string];
  return { first, last };
};
/** Of applicant 101. */
const FIRST_USER = 9500;
/**
 * A given account wins; the rest get one by position, so index 2 has account 9502.
 */
const userOf = ({ user_id }: Applicant, index: number): number => user_id ?? FIRST_USER + index;
/**
 * Takes the position of an applicant, not of a request. The account must have been seeded by then,
 * or reading its address fails.
 */
const emailOf = (index: number, seeded: SeededRows): string => seeded.find(users, userOf(applicants[index]!, index))!.email;

/**
 * Skips those who bring their own account but still counts them, which leaves gaps: 9519 and 9520
 * stay unused.
 */
export const screenedRenterSeeds = seeds(users, [FIRST_USER, FIRST_USER + 98], (seeded) =>
  applicants.flatMap(({ name, user_id }, index) => (user_id ? [] : [renterAccount(seeded, FIRST_USER + index, name)])),
);

export const screenedApplicationSeeds = seeds(applications, ids, (seeded) =>
  applicants.map((applicant, index) => {
    const {
      unit,
      property = HARBOR_TOWER,
      requests: [first],
    } = applicant;
    // Submitted the day before the first request listed, so that the landlord has something to
    // screen: a first request on day -9 gives an application of day -10.
    return applicationIn(seeded)(idOf(index), property, unit, first![0] - 1, {
      user_id: userOf(applicant, index),
      status: ApplicationStatus.Submitted,
      submitted_at: seeded.time(first![0] - 1),
    });
  }),
);

/**
 * The remainders keep the birthday a valid date: years run from 78 to 97 and months from 1 to 9,
 * which suits the fixed zero before them. Index 21 gives 1979-04-14.
 */
export const screenedProfileSeeds = seeds(profiles, ids, (seeded) =>
  applicants.map((applicant, index): ProfileRow => ({
    ...emptyProfile,
    id: idOf(index),
    application_id: idOf(index),
    name: { ...noName, ...nameIn(applicant) },
    birthday: `19${78 + (index % 20)}-0${1 + (index % 9)}-14`,
    phone: '12125550104',
    email: emailOf(index, seeded),
  })),
);

const addressOf = ({ address1, city, state, zip }: PropertyRow) => ({ street_address: address1, city, state, zip, country: 'US' });

/**
 * Only name and rent differ between applicants; everything else that the bureaus are told is the
 * same for all.
 */
const subjectOf = (applicant: Applicant, { rent }: { rent: number }): Subject => ({
  ...nameIn(applicant),
  birthday: '1986-05-31',
  phone: '12125550104',
  address: { street_address: '27 Oak Avenue', city: 'Austin', state: 'TX', zip: '78704', county: 'Travis County' },
  income: 5200,
  rent,
});

/** Of the numbers that "/dev/screening" lists, and the first of them for everybody else. */
const last4Of = (kind: string): string => `432${/^\d$/.test(kind) ? kind : 0}`;

/** What had arrived by today. */
function foundBy(seeded: SeededRows, applicant: Applicant, [day, status, type, , kind]: Request, home: PropertyRow, rent: number) {
  // No findings named, or a status without reports, adds nothing, and the row keeps the empty
  // `reports` of `newRequest`. An old report that is Ready but names no findings is such a row.
  if (!kind || ![PartiallyReady, Ready].includes(status)) return {};
  // With PartiallyReady the county parts are still out. `bureauOrderSeeds` lists exactly those as
  // waiting, so the two filters must stay each other's opposite, or a part would be delivered
  // twice or not at all.
  const parts = partsOf(type, home.state).filter((part) => status === Ready || !part.startsWith('county'));
  // Reports are made as of the day of the request rather than today. The zone is given because the
  // text has none and would otherwise be read in the server's own.
  const now = DateTime.fromSQL(seeded.time(day), { zone: 'UTC' });
  // Adds one part at a time to the reports gathered so far. Only the last result is returned, so
  // earlier parts survive because `known.reports` is handed on each time.
  return parts.reduce<Partial<ReturnType<typeof withReports>>>(
    (known, part) =>
      withReports(known.reports ?? {}, makeReport(subjectOf(applicant, { rent }), findingsOf(kind), part, `XXX-XX-${last4Of(kind)}`, now)),
    {},
  );
}

/**
 * One entry for each request, with its home and unit looked up. The inner index counts applicants
 * and the outer one requests: the second applicant's first request is screening 103 about
 * application 102. Requests and bureau orders both start from this list, which is why an order has
 * the id of its request.
 */
const ordered = (seeded: SeededRows) =>
  applicants
    .flatMap((applicant, index) => applicant.requests.map((request) => ({ applicant, request, application_id: idOf(index) })))
    .map((entry, index) => {
      const { property = HARBOR_TOWER, unit } = entry.applicant;
      const home = seeded.find(properties, property)!;
      // Matched by property as well as name, since a unit called "1" exists in several homes.
      const place = seeded.all(units).find((each) => each.property_id === property && each.name === unit)!;
      return { ...entry, id: idOf(index), home, place, rent: place.price ?? 0 };
    });

/** Of Ethan Brooks, with whom a bureau is busy. */
export const runningScreeningSeeds = seeds(screeningRequests, [1, 1], (seeded): ScreeningRow[] => {
  // Home and unit come from application 3, which has to be seeded before; the account, price and
  // rent are written out here.
  const application = seeded.find(applications, 3)!;
  const home = seeded.find(properties, application.property_id)!;
  return [
    {
      ...newRequest,
      id: 1,
      accountId: 2,
      user_id: ETHAN,
      application_id: 3,
      property_id: home.id,
      unit_id: application.unit_id,
      status: InProcess,
      price: 40,
      package_type: Package.TransUnionTazWorksFullBasic,
      payment_responsible: Landlord,
      created_at: seeded.time(-1),
      agreed_at: seeded.time(-1),
      is_placed: true,
      ordered: {
        applicant: { first_name: 'Ethan', last_name: 'Brooks', email: 'tenant@demo.test' },
        customer: customerOf(seeded, 2),
        property: { address: addressOf(home), currency: 'USD', rent: 1660 },
      },
    },
  ];
});

/**
 * Name and phone are the account's own, while the address is the same for every landlord.
 */
function customerOf(seeded: SeededRows, accountId: number): ScreeningRow['ordered']['customer'] {
  const { firstName, lastName, phone } = seeded.find(users, accountId)!;
  return {
    first_name: firstName,
    last_name: lastName,
    phone,
    address: { street_address: '18 Barton Row', city: 'Austin', state: 'TX', zip: '78704', country: 'US' },
  };
}

/**
 * Here `user_id` is null unless the applicant brought an account, even though one was seeded for
 * the others. `isApplicant` then compares e-mail addresses, so the order has to carry the very
 * address of that account.
 */
export const screeningHistorySeeds = seeds(screeningRequests, ids, (seeded) =>
  ordered(seeded).map(({ applicant, request, application_id, id, home, place, rent }): ScreeningRow => {
    const [day, status, package_type, payment_responsible] = request;
    const { first, last } = nameIn(applicant);
    // `newRequest` comes first and the findings last, so that reports replace its empty ones. The
    // address is found by turning the application id back into a position: 104 - 101 = 3, the
    // fourth applicant. The position in this list wouldn't do, as it counts requests. A package
    // without a price of its own costs 30.
    return {
      ...newRequest,
      id,
      accountId: home.accountId,
      user_id: applicant.user_id ?? null,
      application_id,
      property_id: home.id,
      unit_id: place.id,
      status,
      price: screeningPrices[package_type] ?? 30,
      package_type,
      payment_responsible,
      is_awaiting_renter_identity_verification: status === WaitingSubmit,
      is_placed: true,
      created_at: seeded.time(day),
      agreed_at: status === RequestedTenant ? null : seeded.time(day),
      expires_at: status === Ready ? seeded.time(day + REPORT_DAYS) : null,
      ordered: {
        applicant: { first_name: first, last_name: last, email: emailOf(application_id - ids[0], seeded) },
        customer: customerOf(seeded, home.accountId),
        property: { unit_id: place.id, address: addressOf(home), currency: home.currency, rent },
      },
      ...foundBy(seeded, applicant, request, home, rent),
    };
  }),
);

/** What the bureaus still look for, or wait for. */
export const bureauOrderSeeds = seeds(bureauOrders, ids, (seeded) =>
  ordered(seeded)
    .filter(({ request: [, status] }) =>
      [InProcess, ScreeningStatus.Created, PartiallyReady, ScreeningStatus.IdRequired, WaitingSubmit].includes(status),
    )
    .map(({ applicant, request: [day, status, type, , kind = 'other-20'], id, home, rent }) => ({
      id,
      reference: id,
      subject: subjectOf(applicant, { rent }),
      kind,
      last4: last4Of(kind),
      ordered_at: seeded.time(day),
      waiting: partsOf(type, home.state).filter((part) => status !== PartiallyReady || part.startsWith('county')),
      questions: [],
      is_identified: status !== WaitingSubmit && status !== ScreeningStatus.IdRequired,
      ended: null,
    })),
);

/** Requests that wait are closed, reports go on growing, and are deleted in the end. */
export const screeningJobSeeds = seeds(jobTable, [7000, 7399], (seeded) => {
  // Three kinds of jobs. A request that waits for its applicant closes three days after it was
  // made, so one of day -2 has a day left. A report gets an expiry job only if that moment is
  // still to come. Each part a bureau still owes arrives some minutes from now, but only where the
  // applicant is identified; the other orders wait for them first. Names are read from the jobs
  // themselves, so that a renamed one still matches.
  const jobs = [
    ...seeded
      .all(screeningRequests)
      .flatMap(({ id, status, created_at, expires_at }) => [
        ...([RequestedTenant, WaitingSubmit].includes(status)
          ? [{ name: patience.name, payload: id as unknown, due: millisecondsOf(created_at) + 3 * MILLISECONDS_PER_DAY }]
          : []),
        ...(expires_at && millisecondsOf(expires_at) > millisecondsOf(seeded.time())
          ? [{ name: expiry.name, payload: id as unknown, due: millisecondsOf(expires_at) }]
          : []),
      ]),
    ...seeded
      .all(bureauOrders)
      .filter(({ is_identified }) => is_identified)
      .flatMap(({ id, waiting }) =>
        waiting.map((part) => ({
          name: delivery.name,
          payload: { order: id, part },
          due: millisecondsOf(seeded.time()) + minutesOf(part) * 60_000,
        })),
      ),
  ];
  // Numbered after all kinds are joined, so no two share an id. The range ends at 7399, which is
  // room for 400 jobs.
  return jobs.map((job, index) => ({ id: 7000 + index, ...job }));
});
