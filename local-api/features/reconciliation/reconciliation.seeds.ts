/*
 * Seeds three banks with a report each, the lines of their statements, and the invoices and
 * payments that the books hold for the first bank. The parts are tied together by ids that are
 * counted up from fixed starts: entry n of `booked` becomes invoice 42,000 + n and payment 98,100
 * + n, and bank n has report n. Changing an order or a start therefore changes what belongs
 * together.
 */
import { fromCents } from '@app/core/model/money';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import {
  TransactionAccount as Account,
  TransactionAccountSection as Section,
} from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { ReconciliationFeedType } from '@app/features/reconciliation/api/reconciliation';
import { seeds } from '../../core/feature';
import { payments } from '../accounting/payments';
import { plainInvoice, plainPayment } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { MAPLE, OAK } from '../merchant-accounts/accounts.seeds';
import { statementLines } from '../payment-provider/provider-statements';
import { OPERATING, TRUST } from '../payment-provider/statements.seeds';
import { banks } from './banks';
import { lines } from './lines';
import { reports } from './reports';

const PM = 2;
const CLIENT = 444;
/**
 * First ids of the two rows made from each entry below; the specs name some of the payments by
 * number.
 */
const [INVOICE, PAYMENT] = [42_000, 98_100];

/** What the books of "Operating" say: amount, day and description. The first two are matched, the next two wait for a deposit. */
const booked: readonly (readonly [amount: number, day: number, details: string])[] = [
  [260, -8, 'Laundry room, Oak House'],
  [160, -7, 'Vending machines'],
  [300, -5, 'Roof antenna'],
  [200, -4, 'Parking lot on market days'],
  [380.5, -10, 'Insurance, paid back'],
  [-100, -13, 'Safe deposit box'],
];

const MATCHED = [PAYMENT, PAYMENT + 1];

/**
 * Amounts are stored without a sign, so the sign decides between income and expense: -100 for the
 * safe deposit box becomes an expense of 100. Ids run from 42,000 to 42,005.
 */
export const bookedSeeds = seeds(transactions, [INVOICE, INVOICE + 49], (seeded) =>
  booked.map(([amount, day, details], index) => ({
    ...plainInvoice,
    id: INVOICE + index,
    accountId: PM,
    section: amount > 0 ? Section.GeneralIncome : Section.GeneralExpense,
    category: amount > 0 ? TransactionCategory.Income : TransactionCategory.Expense,
    account_id: amount > 0 ? Account.IncomeOther : Account.ExpenseGeneral,
    amount: Math.abs(amount),
    details,
    date: seeded.day(day),
    created_at: seeded.time(day - 2),
    client_ids: [CLIENT],
    currency: 'USD',
    property_id: null,
    unit_id: null,
    lease_id: null,
  })),
);

/**
 * Each pays its invoice in full on the same day, by checks numbered 610 to 615. With the expense
 * taken off, the six add up to 1200.50, the balance that the specs expect.
 */
export const bookedPaymentSeeds = seeds(payments, [PAYMENT, PAYMENT + 49], (seeded) =>
  booked.map(([amount, day], index) => ({
    ...plainPayment,
    id: PAYMENT + index,
    accountId: PM,
    transaction_id: INVOICE + index,
    client_id: CLIENT,
    date: seeded.day(day),
    amount: Math.abs(amount),
    method: PaymentMethod.Check,
    method_details: String(610 + index),
    bank_account_id: 1,
    is_reconciled: MATCHED.includes(PAYMENT + index),
  })),
);

/** The last one was deleted. */
export const bankSeeds = seeds(banks, () =>
  [
    {
      source_id: 'ba_seed_1',
      gateway_account_id: MAPLE,
      customer_source_id: 200,
      bank_name: 'Hill Country Bank',
      name: 'Operating',
      last4: '6789',
    },
    {
      source_id: 'ba_seed_3',
      gateway_account_id: OAK,
      customer_source_id: 202,
      bank_name: 'Hill Country Bank',
      name: 'Trust',
      last4: '4021',
    },
    {
      source_id: 'ba_seed_0',
      gateway_account_id: OAK,
      customer_source_id: 199,
      bank_name: 'Lakeside Savings',
      name: 'Escrow',
      last4: '4019',
    },
  ].map((bank, index) => ({ ...bank, id: index + 1, accountId: PM, currency: 'USD' })),
);

/**
 * The first report begins 50 days back, well before the oldest payment above at 13 days, so all
 * six count in it.
 */
export const reportSeeds = seeds(reports, (seeded) =>
  ([-50, -70, -120] as const).map((start, index) => ({
    id: index + 1,
    accountId: PM,
    bank_id: index + 1,
    date_start: seeded.day(start),
    feed_type: ReconciliationFeedType.Manual,
    last_refresh: { last_attempted_at: seeded.time([-1, -18, -75][index]), status: 'succeeded' as const },
  })),
);

/**
 * By the id of the line.
 */
const notes: Readonly<Record<number, string>> = {
  1: 'Antenna and parking lot, paid in together.',
  5: 'Ask the bank for the yearly statement.',
  8: 'Savings account •••• 4024.',
};

export const lineSeeds = seeds(lines, (seeded) => {
  const read = [OPERATING, TRUST].flatMap((method, index) =>
    seeded.by(statementLines, 'method', method).map(({ method: _, amount, ...line }) => ({
      ...line,
      amount: fromCents(amount),
      accountId: PM,
      reconciliation_id: index + 1,
      comment: notes[line.id] ?? null,
      is_skipped: line.description === 'Account check',
      payments: line.id === 2 ? MATCHED : [],
    })),
  );
  // Twelve lines made up for report 3, three days apart from day -118 to day -85, so none falls
  // before its start at -120. Every third is a check that takes money out: index 2 gives "Check
  // 542" of -92, index 0 "Deposit 120" of 250.
  const ofDeleted = Array.from({ length: 12 }, (_, index) => ({
    id: 3001 + index,
    token: `fctxn_seed_${3001 + index}`,
    accountId: PM,
    reconciliation_id: 3,
    date: seeded.day(-118 + index * 3),
    description: index % 3 === 2 ? `Check ${540 + index}` : `Deposit ${120 + index}`,
    amount: index % 3 === 2 ? -(90 + index) : 250 + index * 10,
    currency: 'USD',
    comment: null,
    is_skipped: false,
    payments: [],
  }));
  return [...read, ...ofDeleted];
});
