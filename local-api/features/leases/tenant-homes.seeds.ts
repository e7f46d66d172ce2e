/*
 * Seeds a finished tenancy's monthly rents and a shared home's deposits, together with the
 * payments made on them. The rent and deposit builders turn seeded leases and units into plain
 * drafts, and the two exported seeds each run both builders again. Nothing is handed from one seed
 * to the other, so the builders have to give the same ids and dates each time. A payment takes
 * over the id of its invoice and points to it by that id, too.
 */
import { percentage } from '@app/core/model/money';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { addDays, dateAfter, inMonth, nextDateFrom } from '@app/features/accounting/recurring/api/recurrence-dates';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { type Share, plainInvoice, plainPayment } from '../accounting/rows';
import { payments } from '../accounting/payments';
import { transactions } from '../accounting/transactions';
import { units } from '../properties/properties';
import { type LeaseRow, leases } from './leases';
import { CEDAR_ROW } from './leases.seeds';

const [ETHAN, NAOMI] = [211, 212];
const DEPOSIT = 1000;

/** Ethan earns more than Naomi. */
export const shareInCedarRow = (amount: number): Share[] => [
  { client_id: ETHAN, amount: percentage(amount, 60) },
  { client_id: NAOMI, amount: percentage(amount, 40) },
];

interface Invoice {
  /**
   * Used three times: as the invoice's id, as the id of its payment, and as that payment's
   * transaction_id.
   */
  readonly id: number;
  readonly lease: LeaseRow;
  readonly date: string;
  readonly client_id: number;
  readonly amount: number;
  /** Days until it was paid, or nothing. */
  readonly paidAfter?: number;
}

/** A year in Linden House, with one month that was paid late. */
function formerRents(seeded: SeededRows): Invoice[] {
  // Without a lease in account 1 that has a move-out date, there are neither rents nor payments
  // for them.
  const lease = seeded.all(leases).find(({ accountId, move_out_date }) => accountId === 1 && move_out_date);
  if (!lease) return [];
  const first = nextDateFrom(lease.rent_from, inMonth(lease.rent_from, 1), 1, RecurrenceFrequency.Frequency1month);
  const { price } = seeded.find(units, lease.unit_id)!;
  // Twelve rents with the ids 9700 to 9711, each date counted from the first one. The remainder
  // has them paid 0, 1 or 2 days later in turn; only index 7, which would give 1, gets 19 days.
  return Array.from({ length: 12 }, (_, index) => ({
    id: 9700 + index,
    lease,
    date: dateAfter(first, { months: 1 }, index),
    client_id: 101,
    amount: price!,
    paidAfter: index === 7 ? 19 : index % 3,
  }));
}

/** Naomi still owes her part. */
function deposits(seeded: SeededRows): Invoice[] {
  const lease = seeded.by(leases, 'unit_id', CEDAR_ROW)[0];
  if (!lease) return [];
  // Ethan's 600 gets id 9740 and Naomi's 400 gets 9741. For her the condition is false and spreads
  // nothing, so paidAfter stays undefined.
  return shareInCedarRow(DEPOSIT).map((share, index) => ({
    id: 9740 + index,
    lease,
    date: lease.rent_from,
    ...share,
    ...(share.client_id === ETHAN && { paidAfter: 1 }),
  }));
}

export const homeInvoiceSeeds = seeds(transactions, [9700, 9749], (seeded) => {
  // Doesn't pick up paidAfter, which is no part of an invoice row: only the payments below are
  // told of it.
  const invoice = ({ id, lease, date, client_id, amount }: Invoice) => ({
    ...plainInvoice,
    id,
    accountId: lease.accountId,
    date,
    amount,
    client_ids: [client_id],
    lease_id: lease.id,
    property_id: lease.property_id,
    unit_id: lease.unit_id,
    currency: 'USD',
    category: TransactionCategory.Income,
    created_at: `${date} 05:00:00`,
  });
  return [
    ...formerRents(seeded).map((rent) => ({
      ...invoice(rent),
      recurring_id: rent.lease.id,
      section: TransactionAccountSection.PropertyIncome,
      account_id: TransactionAccount.IncomeStandardRent,
      details: 'Monthly rent',
    })),
    ...deposits(seeded).map((deposit) => ({
      ...invoice(deposit),
      section: TransactionAccountSection.Deposits,
      account_id: TransactionAccount.LiabilitySecurityDeposit,
    })),
  ];
});

/**
 * Compares with undefined because 0 is a real value: the rents at index 0, 3, 6 and 9 are paid on
 * their very date. An empty array drops out of flatMap, which is how Naomi's deposit is left
 * without a payment.
 */
export const homePaymentSeeds = seeds(payments, [9700, 9749], (seeded) =>
  [...formerRents(seeded), ...deposits(seeded)].flatMap(({ id, lease, date, client_id, amount, paidAfter }) =>
    paidAfter === undefined
      ? []
      : {
          ...plainPayment,
          id,
          accountId: lease.accountId,
          transaction_id: id,
          client_id,
          date: addDays(date, paidAfter),
          amount,
          method: PaymentMethod.Check,
        },
  ),
);
