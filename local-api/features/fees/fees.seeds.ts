/*
 * Seeds what a few landlords owe the service, the payments towards it, and who bears the cost of
 * bounced payments. Fees and payments are tied by position: the same index gives both the id, the
 * owner, the date and the amount. Changing one of these formulas for the fees alone would part
 * them from their payments.
 */
import { UserRole } from '@app/core/user/user-role';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { seeds } from '../../core/feature';
import { type PaymentRow, paymentTable, plainInvoice, plainPayment, transactionTable } from '../accounting/rows';
import { nsfSettings, unset } from '../payment-settings/nsf-settings';

/** Clara, Omar and Peter: nobody else looks into their books. */
const OWING = [9703, 9709, 9713];

/**
 * Four accounts against three owners: the pairs repeat only after 12 fees, so in 24 each owner has
 * each kind twice.
 */
const owed = [
  TransactionAccount.ExpenseTransactionFee,
  TransactionAccount.ExpenseDisputeFee,
  TransactionAccount.ExpenseNsfFee,
  TransactionAccount.ExpenseGeneralTransactionFee,
];

/**
 * Runs through 15, 20, 25 and 30; index 5 gives 20.
 */
const amountOf = (index: number): number => 15 + (index % 4) * 5;

/** All others are open or paid. */
const [PARTIAL, PENDING, VOID] = [4, 7, 13];

/**
 * The 24 fees take the ids 88000 to 88023 and lie six days apart, the newest dated today.
 */
export const feeSeeds = seeds(transactionTable, [88_000, 88_049], (seeded) =>
  Array.from({ length: 24 }, (_, index) => ({
    ...plainInvoice,
    is_void: index === VOID,
    id: 88_000 + index,
    accountId: OWING[index % OWING.length]!,
    account_id: owed[index % owed.length]!,
    amount: amountOf(index),
    currency: 'USD',
    date: seeded.day(-index * 6),
    created_at: seeded.time(-index * 6),
    section: TransactionAccountSection.GeneralExpense,
    category: TransactionCategory.Expense,
    client_ids: [],
    property_id: null,
    unit_id: null,
    lease_id: null,
  })),
);

/**
 * Uses the invoice's amount unless told otherwise, which pays it in full.
 */
export const paidFeeSeeds = seeds(paymentTable, [88_000, 88_049], (seeded) => {
  const payment = (index: number, more: Partial<PaymentRow> = {}): PaymentRow => ({
    ...plainPayment,
    id: 88_000 + index,
    accountId: OWING[index % OWING.length]!,
    transaction_id: 88_000 + index,
    client_id: null,
    date: seeded.day(-index * 6),
    amount: amountOf(index),
    ...more,
  });
  // Multiples of three all fall to the first owner, whose eight fees are thus paid. Fee 4 amounts
  // to 15 and gets 5, so 10 stay open.
  return [
    ...[0, 3, 6, 9, 12, 15, 18, 21].map((index) => payment(index)),
    payment(PARTIAL, { amount: 5 }),
    payment(PENDING, { online: { gateway: PaymentGateway.StripeProduct, status: PaymentStatus.Pending } }),
  ];
});

/** Most landlords leave it to whoever has paid. */
export const payerSettingSeeds = seeds(nsfSettings, [9000, 9099], () =>
  [9001, 9007, 9013, 9019, 9025, 9031, 9037, 9043].map((accountId, index) => ({
    ...unset,
    id: accountId,
    accountId,
    responsible: index % 3 ? (UserRole.Tenant as const) : (UserRole.Landlord as const),
  })),
);
