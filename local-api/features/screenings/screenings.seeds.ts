import { ApplicationStatus } from '@app/features/applications/api/application-status';
import { ScreeningPackageType as Package } from '@app/features/screening/api/screening-package-type';
import { ScreeningPayer, ScreeningStatus } from '@app/features/screening/api/screening-request';
import { type Ids, seeds } from '../../core/feature';
import { applicationIn } from '../applications/applications.seeds';
import { applications } from '../applications/applications';
import { type ProfileRow, profiles } from '../applications/profiles';
import { emptyProfile, noName } from '../applications/starting';
import { screeningPrices } from './prices';
import { type ScreeningRow, screeningRequests } from './requests';

const ids: Ids = [101, 199];
const HARBOR_TOWER = 103;
const REPORT_DAYS = 30;

const { Landlord, Tenant } = ScreeningPayer;

type Request = readonly [day: number, ScreeningStatus, Package, ScreeningPayer, score?: number, records?: number];

/** Whom Marcus Reed has screened in Harbor Tower, and how. What he orders no longer is there too. */
const applicants: readonly { first: string; last: string; unit: string; requests: readonly Request[] }[] = [
  {
    first: 'Nora',
    last: 'Fields',
    unit: '1A',
    requests: [
      [-9, ScreeningStatus.Declined, Package.TazWorksBackgroundBasic, Tenant],
      [-1, ScreeningStatus.RequestedTenant, Package.TransUnionTazWorksFullBasic, Tenant],
    ],
  },
  {
    first: 'Omar',
    last: 'Haddad',
    unit: '1B',
    requests: [
      [-8, ScreeningStatus.AutoCanceled, Package.TransUnionTazWorksFullEssential, Tenant],
      [-2, ScreeningStatus.WaitingSubmit, Package.TransUnionTazWorksFullPlusBasic, Landlord],
    ],
  },
  {
    first: 'Priya',
    last: 'Nair',
    unit: '1C',
    requests: [
      [-4, ScreeningStatus.Canceled, Package.TransUnionCredit, Landlord],
      [0, ScreeningStatus.Created, Package.TazWorksBackgroundEssential, Landlord],
    ],
  },
  {
    first: 'Leo',
    last: 'Martin',
    unit: '2A',
    requests: [[-3, ScreeningStatus.PartiallyReady, Package.TransUnionTazWorksFullPremium, Landlord, 664]],
  },
  {
    first: 'Grace',
    last: 'Kim',
    unit: '2B',
    requests: [[-5, ScreeningStatus.Ready, Package.TransUnionTazWorksFullPlusPremium, Landlord, 742, 0]],
  },
  {
    first: 'Tom',
    last: 'Becker',
    unit: '2C',
    requests: [
      [-400, ScreeningStatus.Ready, Package.TransUnionBackground, Landlord, undefined, 1],
      [-60, ScreeningStatus.Ready, Package.TazWorksBackgroundPremium, Tenant, undefined, 1],
    ],
  },
  {
    first: 'Alicia',
    last: 'Stone',
    unit: '3A',
    requests: [
      [-700, ScreeningStatus.Suspended, Package.RentPrepPro, Landlord],
      [-6, ScreeningStatus.IdRequired, Package.TransUnionTazWorksFullPlusEssential, Tenant],
    ],
  },
  {
    first: 'Victor',
    last: 'Lang',
    unit: '3B',
    requests: [
      [-900, ScreeningStatus.Error, Package.CheckrBasic, Landlord],
      [-890, ScreeningStatus.NotFound, Package.RentPrepBasic, Landlord],
      [-880, ScreeningStatus.CanceledUnknown, Package.TransUnionFull, Landlord],
    ],
  },
  {
    first: 'Wendy',
    last: 'Ross',
    unit: '3C',
    requests: [
      [-1100, ScreeningStatus.Ready, Package.RentPrepSmartMove, Landlord, 701, 0],
      [-800, ScreeningStatus.Ready, Package.RentPrepPlatinum, Landlord, 688, 0],
      [-420, ScreeningStatus.Ready, Package.TransUnionFullPlus, Landlord, 715, 0],
    ],
  },
];

const idOf = (index: number): number => ids[0] + index;

export const screenedApplicationSeeds = seeds(applications, ids, (seeded) =>
  applicants.map(({ unit, requests: [first] }, index) =>
    applicationIn(seeded)(idOf(index), HARBOR_TOWER, unit, first![0] - 1, {
      user_id: null,
      status: ApplicationStatus.Submitted,
      submitted_at: seeded.time(first![0] - 1),
    }),
  ),
);

export const screenedProfileSeeds = seeds(profiles, ids, () =>
  applicants.map(({ first, last }, index): ProfileRow => ({
    ...emptyProfile,
    id: idOf(index),
    application_id: idOf(index),
    name: { ...noName, first, last },
    email: `${first}.${last}@mail.test`.toLowerCase(),
  })),
);

export const screeningHistorySeeds = seeds(screeningRequests, ids, (seeded) =>
  applicants
    .flatMap(({ requests }, index) => requests.map((request) => ({ request, application_id: idOf(index) })))
    .map(({ request: [day, status, package_type, payment_responsible, score, records], application_id }, index): ScreeningRow => ({
      id: idOf(index),
      accountId: 2,
      user_id: null,
      application_id,
      status,
      price: screeningPrices[package_type] ?? 30,
      package_type,
      payment_responsible,
      is_awaiting_renter_identity_verification: status === ScreeningStatus.WaitingSubmit,
      created_at: seeded.time(day),
      expires_at: status === ScreeningStatus.Ready ? seeded.time(day + REPORT_DAYS) : null,
      credit_score: score ?? null,
      criminal_records: records ?? null,
    })),
);
