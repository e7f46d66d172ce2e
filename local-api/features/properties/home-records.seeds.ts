/*
 * Builds the seeded records of homes: paints, doors, floors, insurances, loans, purchases and
 * providers. They are written as lists by kind, the way the client sees them, and the helper rows
 * flattens them into single table rows with an id, a kind and a position. Dates of insurances are
 * relative to the day of seeding, while loans and the purchase have fixed ones.
 */
import { type HomeRecord, type HomeSpecs, type PropertyFinancials, PropertyLoanType } from '@app/features/properties/api/home-records';
import { seeds } from '../../core/feature';
import { type HomeRecordRow, homeRecords } from './home-records';

/**
 * For a list of home records this gives the same list without id and files, and never for other
 * fields. Seeds can thus leave out the id, which rows assigns, and the compiler still checks the
 * remaining fields.
 */
type Values<Lists> = {
  [Kind in keyof Lists]?: Lists[Kind] extends (infer Item extends HomeRecord)[] ? Omit<Item, 'id' | 'files'>[] : never;
};

/**
 * These have to be ids of seeded homes, as the rows refer to them by number. The spec reads 102 as
 * a property and 10201 as a unit.
 */
const OAK_HOUSE = 101;
const MAPLE_COURT = 102;
const CEDAR_ROW = 106;
const FOUNDRY_LOFTS = 107;
const UNIT_1A = 10201;

/** As `ProfessionalGeneralProvider` numbers them. */
const [ELECTRICITY, WATER] = [70, 90];

export const homeRecordSeeds = seeds(homeRecords, (seeded) => {
  // The empty fields of an insurance, with the reminder switched off. It is spread first in the
  // entries below, so what they name themselves wins; the opposite order would wipe out their
  // agents and details.
  const policy = { agent_name: null, agent_email: null, agent_phone: null, notification: false, notification_period: null, details: null };
  // Of the three insurances only the first has its reminder on: it ends on day 235 with a period
  // of 15, so it is due on day 220. The second ends as early as day 20 but stays silent.
  const building: Values<HomeSpecs & PropertyFinancials> = {
    paints: [
      { color: 'Warm ivory', description: 'Hall and stairs, washable' },
      { color: 'Slate grey', description: 'Outer doors and railings' },
    ],
    doors: [
      { type: 'Main entrance', lock_type: 'Deadbolt', inside_color: 'White', exterior_color: 'Slate grey', is_screen_attached: false },
      { type: 'Garden door', lock_type: 'Latch', inside_color: 'White', exterior_color: 'White', is_screen_attached: true },
    ],
    floors: [{ type: 'Oak parquet', description: 'Hall, sanded three years ago' }],
    insurances: [
      {
        ...policy,
        company_name: 'Harborlight Mutual',
        company_www: 'https://harborlight.test',
        policy_number: 'HM-204418',
        price: 4280,
        effective_date: seeded.day(-130),
        expiration_date: seeded.day(235),
        notification: true,
        notification_period: 15,
        agent_name: 'Amy Porter',
        agent_email: 'amy@harborlight.test',
        agent_phone: '12125550163',
        details: 'Building, flood',
      },
      {
        ...policy,
        company_name: 'Oakline Insurance',
        company_www: 'https://oakline.test',
        policy_number: 'LB 77-1020',
        price: 960,
        effective_date: seeded.day(-345),
        expiration_date: seeded.day(20),
        agent_name: 'Paul Santos',
        agent_phone: '12125550118',
        details: 'Liability',
      },
      {
        ...policy,
        company_name: 'Clearwater Cover',
        company_www: 'https://clearwater.test',
        policy_number: null,
        price: 310,
        effective_date: seeded.day(-20),
        expiration_date: seeded.day(345),
        details: 'Glass',
      },
    ],
    loans: [
      {
        title: 'First mortgage',
        total_amount: 1_850_000,
        current_balance: 1_512_400,
        rate: 4.25,
        term: 30,
        payments_due: 1,
        start_date: '2019-03-01',
        type: PropertyLoanType.Conventional,
        bank_name: 'Hudson Savings',
        banker_name: 'Laura Kim',
        banker_email: 'laura@hudson.test',
        banker_phone: '12125550190',
      },
      {
        title: 'New roof',
        total_amount: 90_000,
        current_balance: 41_300,
        rate: 6.1,
        term: 8,
        payments_due: 2,
        start_date: '2023-06-01',
        type: PropertyLoanType.Private,
        bank_name: null,
        banker_name: null,
        banker_email: null,
        banker_phone: null,
      },
    ],
    purchase: [
      {
        price: 2_600_000,
        date: '2019-02-14',
        down_payment: 750_000,
        depreciable_years_remaining: 27.5,
        annual_depreciation: 74_500,
        land_value: 550_000,
        details: 'Bought from the Carter family',
      },
    ],
  };
  // Positions start at 0 again for each kind, while ids run on through the whole call. With first
  // = 1, the building's paints get 1 and 2, its doors 3 and 4, the floor 5, the insurances 6 to 8,
  // the loans 9 and 10 and the purchase 11. An entry added in the middle therefore shifts the ids
  // after it. Lists are typed as a plain object, so those written straight into a call below
  // aren't checked against Values.
  const rows = (home: Pick<HomeRecordRow, 'property_id' | 'unit_id'>, lists: object, first: number): HomeRecordRow[] =>
    Object.entries(lists as Record<string, object[]>)
      .flatMap(([kind, list]) => list.map((values, position) => ({ kind, position, values: { ...values } })))
      .map((row, index) => ({ id: first + index, ...home, ...row }));
  // The last argument of each call is its first id, and the ranges must not overlap: 1 to 11, 40
  // and 41, 42, 43, 45 to 47, and 50. The third provider call starts at 43, so a second entry in
  // the one before it would collide.
  return [
    ...rows({ property_id: MAPLE_COURT }, building, 1),
    ...rows(
      { property_id: MAPLE_COURT },
      {
        providers: [
          { professional: 203, utility_category_id: WATER, amount: 640 },
          { professional: 204, utility_category_id: ELECTRICITY, amount: 1180 },
        ],
      },
      40,
    ),
    ...rows({ property_id: OAK_HOUSE }, { providers: [{ professional: 203, utility_category_id: WATER, amount: 58 }] }, 42),
    ...rows({ property_id: CEDAR_ROW }, { providers: [{ professional: 204, utility_category_id: ELECTRICITY, amount: 94.5 }] }, 43),
    ...rows(
      { property_id: FOUNDRY_LOFTS },
      {
        loans: [
          { title: 'Purchase', total_amount: 980_000, rate: 5.1, start_date: '2021-09-01', term: 25 },
          { title: 'New windows', total_amount: 64_000, rate: 6.4, start_date: '2023-04-01', term: 7 },
          { title: 'Lift', total_amount: 120_000, rate: 5.9, start_date: '2025-02-01', term: 10 },
        ],
      },
      45,
    ),
    ...rows({ unit_id: UNIT_1A }, { paints: [{ color: 'Linen white', description: 'All walls' }] }, 50),
  ];
});
