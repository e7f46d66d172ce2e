/*
 * Seeds last year's money for Maple Court, rent coming in and work paid for, together with the
 * taxpayer numbers of some recipients. One list of plain facts feeds both the invoices and the
 * payments, and the index in it ties each payment to its invoice. Dates are built from the year
 * before the seeded day, so the forms have something to report whenever the program is started.
 */
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { TaxIdentityType } from '@app/features/tax-forms/api/tax-form';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { payments } from '../accounting/payments';
import { plainInvoice, plainPayment } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { identities } from './tax-identities';

const MARCUS = 2;
const MAPLE_COURT = 102;
const GRACE = 201;
/**
 * Nora and Omar get a number in the identities below, Diego does not.
 */
const [DIEGO, NORA, OMAR] = [205, 441, 445];
const FIRST = 62_000;
const FIRST_PAYMENT = 97_100;

/**
 * One invoice and the payment that settles it in full. Without isRent it is booked as an expense.
 */
interface Paid {
  readonly client: number;
  readonly amount: number;
  /** Of last year. */
  readonly day: string;
  readonly details: string;
  readonly isRent?: boolean;
}

/**
 * Six months of 1,440 and 1,475 make twelve rows and 17,490 in all.
 */
const rents: readonly Paid[] = ['01', '02', '03', '04', '05', '06'].flatMap((month) => [
  { client: 214, amount: 1440, day: `${month}-02`, details: 'Monthly rent', isRent: true },
  { client: 215, amount: 1475, day: `${month}-03`, details: 'Monthly rent', isRent: true },
]);

/**
 * Diego has two rows, which add up to 1,425.50 for the year.
 */
const work: readonly Paid[] = [
  { client: DIEGO, amount: 1180, day: '02-18', details: 'New pipes in the cellar' },
  { client: DIEGO, amount: 245.5, day: '05-07', details: 'Leaking tap in 1B' },
  { client: NORA, amount: 960, day: '04-22', details: 'Trees in the yard' },
  { client: OMAR, amount: 3400, day: '03-11', details: 'Roof above the stairs' },
];

/**
 * The first four characters of the day are its year: 2026-12-20 gives 2025.
 */
const lastYear = (seeded: SeededRows): number => Number(seeded.day().slice(0, 4)) - 1;
/**
 * The order decides the ids: rents take 62000 to 62011 and work 62012 to 62015. Putting a row in
 * between shifts the ids after it, and the tests refer to 62000 as the first rent.
 */
const all = [...rents, ...work];

/** What Maple Court has brought and cost last year. */
export const lastYearInvoices = seeds(transactions, [FIRST, FIRST + 99], (seeded) =>
  all.map(({ client, amount, day, details, isRent }, index) => ({
    ...plainInvoice,
    id: FIRST + index,
    accountId: MARCUS,
    section: isRent ? TransactionAccountSection.PropertyIncome : TransactionAccountSection.PropertyExpense,
    account_id: isRent ? TransactionAccount.IncomeStandardRent : TransactionAccount.ExpenseProServices,
    category: isRent ? TransactionCategory.Income : TransactionCategory.Expense,
    amount,
    date: `${lastYear(seeded)}-${day}`,
    details,
    client_ids: [client],
    currency: 'USD',
    property_id: MAPLE_COURT,
    unit_id: null,
    lease_id: null,
    created_at: `${lastYear(seeded)}-01-01 14:00:00`,
  })),
);

/**
 * It must go through the same list in the same order as the invoices, since transaction_id is
 * counted from the index. The fourth row is payment 97103 for invoice 62003.
 */
export const lastYearPayments = seeds(payments, [FIRST_PAYMENT, FIRST_PAYMENT + 99], (seeded) =>
  all.map(({ client, amount, day }, index) => ({
    ...plainPayment,
    id: FIRST_PAYMENT + index,
    accountId: MARCUS,
    transaction_id: FIRST + index,
    client_id: client,
    amount,
    date: `${lastYear(seeded)}-${day}`,
    method: PaymentMethod.Ach,
  })),
);

/** Diego Moreno and Henry Lowell have yet to tell theirs. */
export const identitySeeds = seeds(identities, () => [
  { id: 1, client_id: GRACE, identity_type: TaxIdentityType.SSN, payer_id: '219-45-6789' },
  { id: 2, client_id: NORA, identity_type: TaxIdentityType.EIN, payer_id: '74-2918530' },
  { id: 3, client_id: OMAR, identity_type: TaxIdentityType.SSN, payer_id: '457-33-2041' },
]);
