import { sum } from '@app/core/model/money';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { LAST_DAY, inMonth, nextDateFrom } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { seeds } from '../../core/feature';
import { plainRecurring, recurringTable, transactionTable } from '../accounting/rows';
import { units } from '../properties/properties';
import { chargeTable } from './charges';
import { leases } from './leases';
import { CEDAR_ROW } from './leases.seeds';
import { shareInCedarRow } from './tenant-homes.seeds';

const { Frequency1month } = RecurrenceFrequency;

/**
 * The rent of a lease has its id, and is due on the first of each month, of Cedar Row on the last, for the first time in this one. What is in
 * the books is posted.
 */
export const recurringSeeds = seeds(recurringTable, (seeded) =>
  seeded
    .all(leases)
    .filter(({ activated_on }) => activated_on)
    .map(({ id, accountId, unit_id, rent_from, rent_to }) => {
      const posted = seeded.by(transactionTable, 'recurring_id', id).map(({ date }) => date);
      const today = seeded.day();
      const month = inMonth(rent_to && rent_to < today ? rent_to : today, 1);
      const day = unit_id === CEDAR_ROW ? LAST_DAY : 1;
      const from = unit_id === CEDAR_ROW ? today : rent_from;
      const start = nextDateFrom(from, inMonth(from, day), day, Frequency1month);
      const amount = seeded.find(units, unit_id)!.price ?? 900;
      return {
        ...plainRecurring,
        id,
        accountId,
        lease_id: id,
        section: TransactionAccountSection.PropertyIncome,
        category: TransactionCategory.Income,
        account_id: TransactionAccount.IncomeStandardRent,
        amount,
        details: 'Monthly rent',
        period: Frequency1month,
        day,
        start_date: [start, ...posted].sort()[0]!,
        is_system: true,
        is_rent: true,
        shares: unit_id === CEDAR_ROW ? shareInCedarRow(amount) : [],
        posted_until: posted.sort().at(-1) ?? (start <= month ? month : null),
      };
    }),
);

/** Those whose invoices are in the books: one of each lease, however many pay it. */
export const depositSeeds = seeds(chargeTable, (seeded) => {
  const invoices = seeded
    .all(transactionTable)
    .filter(({ section, lease_id }) => section === TransactionAccountSection.Deposits && lease_id);
  return [...new Set(invoices.map(({ lease_id }) => lease_id!))].map((lease_id) => {
    const parts = invoices.filter((invoice) => invoice.lease_id === lease_id);
    const { id, accountId, account_id, date } = parts[0]!;
    return {
      id,
      accountId,
      lease_id,
      is_deposit: true,
      account_id,
      account_sub_id: null,
      amount: sum(parts.map(({ amount }) => amount)),
      invoice_date: date,
      shares: parts.length > 1 ? parts.map(({ client_ids, amount }) => ({ client_id: client_ids[0]!, amount })) : [],
      is_posted: true,
      transaction_ids: parts.map((part) => part.id),
    };
  });
});
