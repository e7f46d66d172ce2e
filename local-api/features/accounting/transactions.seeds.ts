import { toCents } from '@app/core/model/money';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import {
  TransactionAccount as Account,
  TransactionAccountSection as Section,
} from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { leases } from '../leases/leases';
import { properties } from '../properties/properties';
import { payments } from './payments';
import { type PaymentRow, type TransactionRow, plainInvoice, plainPayment } from './rows';
import { discounts, transactions } from './transactions';

const { Check, Cash, Ach, DirectDeposit, PaymentsACH } = PaymentMethod;
const { PropertyIncome, PropertyExpense, GeneralIncome, GeneralExpense, Deposits } = Section;

interface Paid extends Partial<PaymentRow> {
  readonly amount: number;
  /** After the invoice was due. */
  readonly days?: number;
  readonly refunded?: number;
}

interface Seeded {
  readonly to: readonly number[];
  readonly section: Section;
  readonly account: number;
  readonly amount: number;
  /** In days from now, or the first of a month, counted from this one. */
  readonly due: number | { readonly month: number };
  /** A tenant's, whose lease has its id. */
  readonly unit?: number;
  readonly property?: number;
  readonly paid?: readonly Paid[];
  readonly discount?: number;
  readonly details?: string;
  readonly hasReceipt?: boolean;
  readonly more?: Partial<TransactionRow>;
}

const METHODS: readonly Partial<PaymentRow>[] = [
  { method: Check, method_details: '1042' },
  { method: Ach },
  { method: DirectDeposit },
  { method: Cash },
];

/** Month by month, the last of them not due yet. What the tenant has paid of this month's is told apart. */
const rent = (unit: number, to: number[], amount: number, thisMonth: readonly Paid[], months = 7): Seeded[] =>
  Array.from({ length: months }, (_, index) => {
    const month = index + 2 - months;
    const whole = { amount, days: (unit + index) % 4, ...METHODS[(unit + index) % METHODS.length] };
    return {
      to,
      unit,
      amount,
      section: PropertyIncome,
      account: Account.IncomeStandardRent,
      due: { month },
      details: 'Monthly rent',
      paid: month > 0 ? [] : month === 0 ? thisMonth : [whole],
      // The rent of a lease has its id.
      more: { recurring_id: unit },
    };
  });

const waived = { is_latefee: true, is_latefee_onetime: true, is_void: true, void_reason: 'The bank had a holiday.' };
const online = { method: PaymentsACH, method_details: 'Bank account ending in 6789', online: { gateway: PaymentGateway.StripeConnect } };

/** What a service pro has written for work at a property: amount, day, description and what is paid of it. */
const bills = (pro: number, property: number, rows: readonly (readonly [number, number, string, number?])[]): Seeded[] =>
  rows.map(([amount, due, details, paid]) => ({
    to: [pro],
    property,
    section: PropertyExpense,
    account: Account.ExpenseProServices,
    amount,
    due,
    details,
    paid: paid ? [{ amount: paid, method: Cash }] : [],
  }));

/** Of the owners of some properties, for the last months. */
const fees: readonly Seeded[] = (
  [
    [101, 201, 248],
    [103, 501, 530.4],
    [105, 504, 312],
    [106, 506, 187.5],
    [107, 525, 405],
    [109, 508, 276.25],
  ] as const
).flatMap(([property, owner, amount]) =>
  [-3, -2, -1, 0].map((month) => ({
    to: [owner],
    property,
    amount,
    section: Section.ManagementFees,
    account: Account.ExpenseManagementFee,
    due: { month },
  })),
);

const managed: readonly Seeded[] = [
  ...rent(10101, [211, 212], 3100, [{ amount: 3100, ...online }]),
  ...rent(10202, [214], 1485, [{ amount: 900, method: Check, method_details: '377' }]),
  ...rent(10203, [215], 1520, []),
  ...rent(10205, [217], 1590, [{ amount: 1590, method: Ach }]),
  ...rent(10401, [226], 1900, [{ amount: 1900, method: DirectDeposit }]),
  ...rent(10302, [220], 2120, [{ amount: 2120, method: Ach }], 5),
  {
    to: [211],
    unit: 10101,
    section: PropertyIncome,
    account: Account.IncomeTenantChargesAndFees,
    amount: 120,
    due: -12,
    details: 'Lost key and new lock',
  },
  {
    to: [211],
    unit: 10101,
    section: Deposits,
    account: Account.LiabilitySecurityDeposit,
    amount: 3100,
    due: -160,
    paid: [{ amount: 3100, method: Check, method_details: '1018' }],
  },
  {
    to: [226],
    unit: 10401,
    section: Deposits,
    account: Account.LiabilitySecurityDeposit,
    amount: 1900,
    due: -64,
    paid: [{ amount: 1900, method: DirectDeposit }],
  },
  {
    to: [216],
    unit: 10204,
    section: PropertyIncome,
    account: Account.IncomeLatePaymentFee,
    amount: 50,
    due: -20,
    more: { is_latefee: true },
  },
  { to: [213], unit: 10201, section: PropertyIncome, account: Account.IncomeLatePaymentFee, amount: 50, due: -48, more: waived },
  {
    to: [218],
    unit: 10206,
    section: PropertyIncome,
    account: Account.IncomeLatePaymentFee,
    amount: 35,
    due: -5,
    more: { is_latefee: true, is_latefee_onetime: true, is_public: false },
  },
  {
    to: [218],
    unit: 10206,
    section: PropertyIncome,
    account: 90_002,
    amount: 85,
    due: -31,
    discount: 15,
    paid: [{ amount: 40, method: Cash }],
    details: 'Space 12, with a discount for the week of the works',
  },
  {
    to: [217],
    unit: 10205,
    section: PropertyIncome,
    account: Account.IncomeApplicationFee,
    amount: 45,
    due: -140,
    paid: [{ amount: 45, method: Cash, refunded: 45 }],
  },
  {
    to: [224],
    unit: 10306,
    section: PropertyIncome,
    account: Account.IncomeStandardRent,
    amount: 2220,
    due: -75,
    more: { is_void: true, void_reason: 'Entered twice.' },
  },
  {
    to: [205],
    property: 102,
    section: PropertyExpense,
    account: 90_005,
    amount: 486.4,
    due: -16,
    details: 'Leak under the kitchen of 2A',
    more: { unit_id: 10_203 },
    hasReceipt: true,
    paid: [{ amount: 200, method: Check, method_details: '5531' }],
  },
  {
    to: [205],
    property: 101,
    section: PropertyExpense,
    account: 90_005,
    amount: 145,
    due: -58,
    hasReceipt: true,
    paid: [{ amount: 145, method: Check, method_details: '5502' }],
  },
  {
    to: [204],
    property: 103,
    section: PropertyExpense,
    account: Account.ExpenseProServices,
    amount: 1240.75,
    due: -9,
    details: 'New lights in the lobby',
  },
  {
    to: [203],
    property: 102,
    section: PropertyExpense,
    account: 90_007,
    amount: 318.22,
    due: -35,
    paid: [{ amount: 318.22, method: Ach }],
    details: 'Water',
  },
  {
    to: [203],
    property: 102,
    section: PropertyExpense,
    account: 90_007,
    amount: 301.08,
    due: -66,
    paid: [{ amount: 301.08, method: Ach }],
    details: 'Water',
  },
  { to: [441], property: 101, section: PropertyExpense, account: Account.ExpenseProServices, amount: 90, due: 11, details: 'Hedges' },
  {
    to: [440],
    property: 103,
    section: PropertyExpense,
    account: 90_006,
    amount: 640,
    due: -4,
    hasReceipt: true,
    paid: [{ amount: 640, method: Ach }],
  },
  { to: [440], property: 103, section: PropertyExpense, account: 90_006, amount: 640, due: -34, paid: [{ amount: 640, method: Ach }] },
  {
    to: [448],
    property: 104,
    section: PropertyExpense,
    account: Account.ExpenseProServices,
    amount: 210,
    due: -27,
    details: 'Front door lock',
  },
  {
    to: [442],
    section: GeneralExpense,
    account: Account.ExpenseGeneral,
    amount: 412.5,
    due: -80,
    paid: [{ amount: 412.5, method: Ach }],
    details: 'Liability insurance of the office',
  },
  { to: [444], section: GeneralIncome, account: Account.IncomeOther, amount: 150, due: -22, details: 'Returned retainer' },
  {
    to: [205],
    property: 114,
    section: PropertyExpense,
    account: Account.ExpenseGeneralProperty,
    amount: 268,
    due: -18,
    details: 'Drain pump of the dishwasher',
    more: { request_id: 1227 },
  },
  {
    to: [211],
    unit: 10101,
    section: PropertyIncome,
    account: Account.IncomeTenantChargesAndFees,
    amount: 35,
    due: 15,
    details: 'New filter for the tap',
    more: { request_id: 1201 },
  },
  ...bills(204, 103, [
    [412, -21, 'Sockets on floor 2'],
    [268.5, -38, 'Emergency exit signs', 100],
    [95, 6, 'Fuse box'],
  ]),
  ...bills(204, 104, [
    [380, -14, 'Outside lights'],
    [145.2, -47, 'Doorbells'],
  ]),
  ...bills(205, 102, [[175, -103, 'Drain']]),
  ...fees,
  ...bills(440, 102, [
    [300, -9, 'Pest control', 300],
    [33.35, -9, 'Bait boxes', 33.35],
  ]).map((bill) => ({ ...bill, more: { request_id: 1209 } })),
  ...[
    [201, 600],
    [202, 400],
  ].map(([owner, amount]) => ({
    to: [owner!],
    property: 102,
    section: Section.OwnerContributions,
    account: Account.IncomeOwnerContribution,
    amount: amount!,
    due: -40,
    details: 'For the new roof',
    paid: [{ amount: amount!, method: Ach }],
  })),
  {
    to: [201],
    property: 101,
    section: Section.OwnerContributions,
    account: Account.IncomeOwnerContribution,
    amount: 480,
    due: 9,
    details: 'Your share of the new fence',
  },
];

const landlords: readonly Seeded[] = [
  ...rent(101, [101], 2650, [{ amount: 1000, method: Check, method_details: '208' }], 4),
  ...rent(501, [105], 1320, [], 3),
  {
    to: [101],
    unit: 101,
    section: Deposits,
    account: Account.LiabilitySecurityDeposit,
    amount: 2650,
    due: -120,
    paid: [{ amount: 2650, method: Check, method_details: '201' }],
  },
  {
    to: [102],
    unit: 201,
    section: PropertyIncome,
    account: Account.IncomeLatePaymentFee,
    amount: 50,
    due: -18,
    more: { is_latefee: true, is_latefee_onetime: true },
  },
  { to: [102], unit: 201, section: PropertyIncome, account: Account.IncomeLatePaymentFee, amount: 50, due: -49, more: waived },
  { to: [103], unit: 601, section: PropertyIncome, account: 90_001, amount: 90, due: -40, discount: 10, paid: [{ amount: 80, ...online }] },
  {
    to: [105],
    unit: 501,
    section: PropertyIncome,
    account: Account.IncomeTenantChargesAndFees,
    amount: 60,
    due: -70,
    paid: [{ amount: 60, method: Cash, refunded: 60 }],
    more: { is_public: false },
  },
  {
    to: [400],
    property: 1,
    section: PropertyExpense,
    account: Account.ExpenseProServices,
    amount: 230,
    due: -13,
    details: 'Boiler service',
    hasReceipt: true,
    paid: [{ amount: 230, method: Check, method_details: '88' }],
  },
  { to: [421], property: 1, section: PropertyExpense, account: 90_004, amount: 75.5, due: -6 },
  { to: [424], section: GeneralExpense, account: Account.ExpenseGeneral, amount: 300, due: 9, details: 'Advice on the new lease' },
];

/** By account. The invoices of each begin with the given id, and a payment has that of its invoice with one digit more. */
const books = [
  { accountId: 1, first: 1001, invoices: landlords },
  { accountId: 2, first: 2001, invoices: managed },
].flatMap(({ accountId, first, invoices }) => invoices.map((invoice, index) => ({ ...invoice, accountId, id: first + index })));

/** Leases whose rents are told here. */
export const seededRents: ReadonlySet<number> = new Set(books.flatMap(({ more }) => more?.recurring_id ?? []));

function dayOf(seeded: SeededRows, due: Seeded['due']): string {
  if (typeof due === 'number') return seeded.day(due);
  const [year, month] = seeded.day().split('-').map(Number) as [number, number];
  return new Date(Date.UTC(year, month - 1 + due.month, 1)).toISOString().slice(0, 10);
}

const isExpense = (section: Section): boolean => [PropertyExpense, GeneralExpense, Section.ManagementFees].includes(section);

export const transactionSeeds = seeds(transactions, (seeded) =>
  books.map(({ id, accountId, to, section, account, amount, due, unit, property, details = null, more }) => {
    const lease = seeded.find(leases, unit);
    const home = seeded.find(properties, property ?? lease?.property_id);
    const date = dayOf(seeded, due);
    return {
      ...plainInvoice,
      id,
      accountId,
      section,
      account_id: account,
      amount,
      date,
      details,
      client_ids: to,
      category: isExpense(section) ? TransactionCategory.Expense : TransactionCategory.Income,
      currency: home?.currency ?? 'USD',
      property_id: home?.id ?? null,
      unit_id: lease?.unit_id ?? null,
      lease_id: lease?.id ?? null,
      created_at: `${addDays(date, -10)} 14:00:00`,
      ...more,
    };
  }),
);

export const discountSeeds = seeds(discounts, (seeded) =>
  books.flatMap(({ id, accountId, discount, due }) =>
    discount
      ? {
          id,
          accountId,
          transaction_id: id,
          amount: discount,
          date: dayOf(seeded, due),
          details: 'Agreed on the phone',
        }
      : [],
  ),
);

export const paymentSeeds = seeds(payments, (seeded) =>
  books.flatMap(({ id, accountId, to, due, paid = [] }) =>
    paid.flatMap(({ days = 0, refunded, ...payment }, index) => {
      const made = {
        id: id * 10 + index * 2,
        accountId,
        transaction_id: id,
        client_id: to[0]!,
        date: addDays(dayOf(seeded, due), days),
        ...plainPayment,
        ...payment,
      };
      const returned = {
        ...made,
        id: made.id + 1,
        amount: refunded ?? 0,
        date: addDays(made.date, 4),
        is_refund: true,
        refund_of: made.id,
      };
      return refunded ? [made, returned] : [made];
    }),
  ),
);

export const receiptSeeds = seeds(files, [8000, 8099], (seeded) =>
  books
    .filter(({ hasReceipt }) => hasReceipt)
    .map(({ id, accountId, amount, due }, index) => ({
      id: 8000 + index,
      token: `receipt-${id}`,
      accountId,
      type: FileOther.TransactionReceipt,
      position: 0,
      name: 'Receipt.jpg',
      ext: 'jpg',
      media: 'image/jpeg',
      size: 61_000,
      created_at: `${dayOf(seeded, due)} 15:00:00`,
      owner: { type: transactions.type, id },
      place: placeOf(transactions.type, id, 'files'),
      ...drawnContent('receipt', [toCents(amount)], FileOther.TransactionReceipt),
    })),
);
