import { FeeBasis } from '@app/core/model/fee-basis';
import { PartySide } from '@app/core/model/party-side';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { DwellingType } from '@app/features/insurance/api/insurance-terms';
import { addDays, inMonth, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { FeeDailyType, FeeOnetimeType } from '@app/features/leases/api/late-fee';
import { LeaseInvoicingType, LeaseType } from '@app/features/leases/api/lease';
import { LeaseIncreaseRentMethod, LeaseIncreaseRentType } from '@app/features/leases/api/rent-change';
import { ProfessionalGeneralProvider } from '@app/features/professional-categories/api/general-provider';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { tenancies } from '../contacts/clients.seeds';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { insurances } from './insurances';
import { type LeaseRow, leaseRoommates, leases } from './leases';
import { emptyLease, noSteps } from './new-lease';

/** Days until the end, one home after the other. Without one, it goes on from month to month. */
const ENDS = [210, 12, null, 150, 28, 45, 300, null, 74, 95];

/** Rented by the month's end, each paying a share. */
export const CEDAR_ROW = 10603;
/** From next month on. */
export const STATION_LOFT = 12801;
const LINDEN_HOUSE = 101;

/** Beside those of everybody who lives somewhere: [contacts, unit, first day, last day]. */
const OTHERS: readonly (readonly [number | readonly number[], number, number, number])[] = [
  [107, 503, 20, 385],
  [104, 301, -800, -435],
  [251, 11201, 14, 379],
  [252, 11901, 30, 395],
  [254, 10701, -700, -90],
  [242, 12201, -900, -535],
  [249, 12501, -1200, -835],
  [232, 10702, 13, 378],
  [101, LINDEN_HOUSE, -521, -156],
  [[211, 212], CEDAR_ROW, -10, 354],
  [211, STATION_LOFT, 0, 0],
];

/** Soon. */
const ENDING = [10203, 10205];
const DRAFT = 11901;
const ENDED = [10701, LINDEN_HOUSE];
/** Its next lease is there already. */
const RENEWED = 10702;
/** Next month. */
const RAISED = 10601;

const onetime = { type_onetime: true, type_onetime_type: FeeOnetimeType.Fixed, type_onetime_amount_fixed: 50 };
const daily = {
  type_daily: true,
  type_daily_type: FeeDailyType.Outstanding,
  type_daily_amount_outstanding: 0.5,
  type_daily_limit_amount: 60,
};
const none = { type_onetime: false, type_onetime_type: null, type_daily: false, type_daily_type: null };

/** By unit. */
const special: Readonly<Record<number, Partial<LeaseRow>>> = {
  101: { late_fee_settings: { ...none, ...onetime }, late_fee_grace_period: 5 },
  10101: {
    options_utilities_payers: {
      [ProfessionalGeneralProvider.Water]: PartySide.Landlord,
      [ProfessionalGeneralProvider.ElectricalServices]: PartySide.Tenant,
      [ProfessionalGeneralProvider.Internet]: PartySide.Tenant,
    },
    insurance_details: {
      isMobileHome: false,
      dwellingType: DwellingType.SingleFamily,
      constructionTypeMasonry: null,
      lossPayee: {
        name: 'Pat Morgan',
        address1: '200 Congress Avenue',
        address2: null,
        city: 'Austin',
        state: 'TX',
        zip: '78701',
        country: 'US',
      },
    },
  },
  10202: {
    late_fee_settings: { ...none, ...onetime, ...daily },
    late_fee_grace_period: 3,
    additional_occupants: [
      { firstName: 'Mei', lastName: 'Chen', relation: 'Daughter', birthday: '2019-05-02', email: null, phone: null },
      { firstName: 'Rose', lastName: 'Chen', relation: 'Mother', birthday: '1957-11-20', email: 'rose@mail.test', phone: '15125550162' },
    ],
    management_fee_settings: {
      from_first_rent: { activate: true, amount: 50, amount_type: FeeBasis.Rent },
      from_going_rent: { activate: true, amount: 8, amount_type: FeeBasis.Rent },
    },
  },
  [STATION_LOFT]: {
    insurance_details: {
      isMobileHome: false,
      dwellingType: DwellingType.Apartment,
      constructionTypeMasonry: null,
      lossPayee: {
        name: 'Reed Property Management',
        address1: '200 Congress Avenue',
        address2: null,
        city: 'Austin',
        state: 'TX',
        zip: '78701',
        country: 'US',
      },
    },
  },
  [CEDAR_ROW]: { roommate_invoicing_type: LeaseInvoicingType.Separated },
  10704: { roommate_invoicing_type: LeaseInvoicingType.Separated, late_fee_settings: { ...none, ...daily }, late_fee_grace_period: 5 },
};

interface SeededLease {
  lease: LeaseRow;
  contacts: number[];
}

/** From the next month on. */
function nextYear(today: string): Pick<LeaseRow, 'rent_from' | 'rent_to'> {
  const { Frequency1month, Frequency1year } = RecurrenceFrequency;
  const rent_from = nextDate(inMonth(today, 1), 1, Frequency1month);
  return { rent_from, rent_to: addDays(nextDate(rent_from, 1, Frequency1year), -1) };
}

function leasesFrom(seeded: SeededRows): SeededLease[] {
  const lease = (id: number, accountId: number, unit_id: number, from: number, to: number | null): LeaseRow => ({
    ...emptyLease,
    id,
    accountId,
    unit_id,
    property_id: Math.floor(unit_id / 100),
    name: String(1000 + (id % 10_000)),
    lease_type: to === null ? LeaseType.MonthToMonth : LeaseType.Fixed,
    rent_from: seeded.day(from),
    rent_to: to === null ? null : seeded.day(to),
    ...(unit_id === DRAFT
      ? { step_info: { ...noSteps, residents: true } }
      : { activated_on: seeded.day(Math.min(from, 0)), checked_on: seeded.day() }),
    ...(unit_id === RENEWED && id !== RENEWED && { previous_id: RENEWED }),
    ...(unit_id === RAISED && {
      increase_rent: {
        type: LeaseIncreaseRentType.Increase,
        method: LeaseIncreaseRentMethod.Fixed,
        amount: 60,
        percent: null,
        start_date: nextDate(inMonth(seeded.day(), 1), 1, RecurrenceFrequency.Frequency1month),
      },
    }),
    ...(id !== unit_id && ENDED.includes(unit_id) && { move_out_date: seeded.day(to!) }),
    // Ethan Brooks has two homes, whose leases he tells apart.
    ...(id === LINDEN_HOUSE && { name: '2101' }),
    ...(unit_id === STATION_LOFT && nextYear(seeded.day())),
    ...special[unit_id],
  });
  const homes = [...new Set(tenancies.flatMap(({ units }) => units))];
  const running = homes.map((unit, index) => {
    const people = tenancies.filter(({ units }) => units.includes(unit));
    const end = ENDING.includes(unit) ? 24 : ENDS[index % ENDS.length]!;
    return {
      lease: lease(unit, people[0]!.accountId, unit, (end ?? 100) - 365, end),
      contacts: people.map(({ contact_id }) => contact_id),
    };
  });
  const others = OTHERS.map(([people, unit, from, to], index) => {
    const contacts = [people].flat();
    const { accountId } = tenancies.find(({ contact_id }) => contact_id === contacts[0])!;
    return { lease: lease(90_001 + index, accountId, unit, from, to), contacts };
  });
  return [...running, ...others];
}

/** The lease of a let unit has the unit's id. */
export const leaseSeeds = seeds(leases, (seeded) => leasesFrom(seeded).map(({ lease }) => lease));

/** Whoever lives there needs a policy. */
const INSURED = [10101, STATION_LOFT];

export const roommateSeeds = seeds(leaseRoommates, (seeded) =>
  leasesFrom(seeded)
    .flatMap(({ lease: { id, accountId, unit_id, activated_on }, contacts }) =>
      contacts.map((contact_id) => ({
        accountId,
        lease_id: id,
        contact_id,
        is_shared: !!activated_on,
        is_insurance_required: INSURED.includes(unit_id),
      })),
    )
    .map((roommate, index) => ({ id: index + 1, ...roommate })),
);

export const insuranceSeeds = seeds(insurances, (seeded) => [
  {
    id: 1,
    accountId: 2,
    contact_id: 211,
    lease_id: 10101,
    company_name: 'Hill Country Mutual',
    company_website: 'https://hcm.test',
    policy_number: 'HCM-20418',
    effective_date: seeded.day(-140),
    expiration_date: seeded.day(225),
    details: null,
    assurant: null,
  },
]);

/** Shared with the tenants, and for the landlord alone. */
export const leaseFileSeeds = seeds(files, [8100, 8199], (seeded) =>
  (['files', 'files_private'] as const).map((name, index) => {
    const type = name === 'files' ? FileOther.Leases : FileOther.LeasesFilePrivate;
    return {
      id: 8100 + index,
      token: `lease-10101-${name}`,
      accountId: 2,
      type,
      position: 0,
      owner: { type: leases.type, id: 10101 },
      name: name === 'files' ? 'House rules.jpg' : 'Notes on the references.jpg',
      ext: 'jpg',
      media: 'image/jpeg',
      size: 48_000,
      created_at: seeded.time(-150),
      place: placeOf(leases.type, 10101, name),
      ...drawnContent('receipt', [310_000 + index], type),
    };
  }),
);
