import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { addDays, inMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { LeaseInvoicingType } from '@app/features/leases/api/lease';
import { LeaseSplitHelper } from '@app/features/leases/api/lease-split.helper';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { payments } from '../accounting/payments';
import { plainInvoice, plainPayment } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import { seededRents } from '../accounting/transactions.seeds';
import { properties, units } from '../properties/properties';
import { leaseRoommates, leases } from './leases';
import { CEDAR_ROW } from './leases.seeds';

/** What tenants paid in this month and the one before, where the books tell no story of their own. */
function rentsFrom(seeded: SeededRows) {
  const month = inMonth(seeded.day(), 1);
  const months = [inMonth(addDays(month, -1), 1), month];
  return seeded
    .all(leases)
    .filter(({ id, unit_id, activated_on, rent_to }) =>
      [activated_on, !seededRents.has(id), unit_id !== CEDAR_ROW, !rent_to || rent_to > month].every(Boolean),
    )
    .flatMap((lease) => {
      const contacts = seeded.by(leaseRoommates, 'lease_id', lease.id).map(({ contact_id }) => contact_id);
      const rent = seeded.find(units, lease.unit_id)!.price ?? 900;
      const isSeparated = lease.roommate_invoicing_type === LeaseInvoicingType.Separated;
      const parts = isSeparated ? contacts.map((id) => [id]) : [contacts];
      const amounts = LeaseSplitHelper.split(rent, parts.length);
      return months
        .filter((date) => date >= lease.rent_from)
        .flatMap((date) => parts.map((client_ids, index) => ({ lease, date, client_ids, amount: amounts[index]! })));
    })
    .map((rent, index) => ({ ...rent, id: 30_000 + index }));
}

export const rentSeeds = seeds(transactions, [30_000, 39_999], (seeded) =>
  rentsFrom(seeded).map(({ id, lease, date, client_ids, amount }) => ({
    ...plainInvoice,
    id,
    accountId: lease.accountId,
    date,
    amount,
    client_ids,
    lease_id: lease.id,
    recurring_id: lease.id,
    property_id: lease.property_id,
    unit_id: lease.unit_id,
    currency: seeded.find(properties, lease.property_id)!.currency,
    section: TransactionAccountSection.PropertyIncome,
    category: TransactionCategory.Income,
    account_id: TransactionAccount.IncomeStandardRent,
    details: 'Monthly rent',
    created_at: `${date} 05:00:00`,
  })),
);

export const rentPaymentSeeds = seeds(payments, [50_000, 59_999], (seeded) =>
  rentsFrom(seeded).map(({ id, lease, date, client_ids, amount }) => ({
    id: id + 20_000,
    accountId: lease.accountId,
    transaction_id: id,
    client_id: client_ids[0]!,
    date,
    amount,
    ...plainPayment,
    method: PaymentMethod.Ach,
  })),
);
