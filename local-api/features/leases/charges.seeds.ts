import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { inMonth, nextDateFrom } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { seeds } from '../../core/feature';
import { plainRecurring, recurringTable, transactionTable } from '../accounting/rows';
import { units } from '../properties/properties';
import { chargeTable } from './charges';
import { leases } from './leases';

const { Frequency1month } = RecurrenceFrequency;

/** The rent of a lease has its id, and is due on the first of each month. What is in the books is posted. */
export const recurringSeeds = seeds(recurringTable, (seeded) =>
  seeded
    .all(leases)
    .filter(({ activated_on }) => activated_on)
    .map(({ id, accountId, unit_id, rent_from, rent_to }) => {
      const posted = seeded.by(transactionTable, 'recurring_id', id).map(({ date }) => date);
      const today = seeded.day();
      const month = inMonth(rent_to && rent_to < today ? rent_to : today, 1);
      const start = nextDateFrom(rent_from, inMonth(rent_from, 1), 1, Frequency1month);
      return {
        ...plainRecurring,
        id,
        accountId,
        lease_id: id,
        section: TransactionAccountSection.PropertyIncome,
        category: TransactionCategory.Income,
        account_id: TransactionAccount.IncomeStandardRent,
        amount: seeded.find(units, unit_id)!.price ?? 900,
        details: 'Monthly rent',
        period: Frequency1month,
        day: 1,
        start_date: [start, ...posted].sort()[0]!,
        is_system: true,
        is_rent: true,
        posted_until: posted.sort().at(-1) ?? (start <= month ? month : null),
      };
    }),
);

/** Those whose invoices are in the books. */
export const depositSeeds = seeds(chargeTable, (seeded) =>
  seeded
    .all(transactionTable)
    .filter(({ section, lease_id }) => section === TransactionAccountSection.Deposits && lease_id)
    .map(({ id, accountId, lease_id, account_id, amount, date }) => ({
      id,
      accountId,
      lease_id: lease_id!,
      is_deposit: true,
      account_id,
      account_sub_id: null,
      amount,
      invoice_date: date,
      shares: [],
      is_posted: true,
      transaction_ids: [id],
    })),
);
