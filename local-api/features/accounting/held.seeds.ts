import { sum } from '@app/core/model/money';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import {
  TransactionAccount as Account,
  TransactionAccountSection as Section,
} from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { leases } from '../leases/leases';
import { properties } from '../properties/properties';
import { payments } from './payments';
import { plainInvoice, plainPayment } from './rows';
import { transactions } from './transactions';

/** [contact, lease, account, days until it was due, amounts that were paid]. Credits belong to no lease. */
const held: readonly (readonly [number, number | null, Account, number, ...number[]])[] = [
  [214, 10202, Account.LiabilityPetDeposit, -90, 250, 250],
  [220, 10302, Account.LiabilitySecurityDeposit, -130, 2120],
  [254, 90_005, Account.LiabilitySecurityDeposit, -690, 1400],
  [215, null, Account.LiabilityCredits, -15, 100],
  [217, null, Account.LiabilityPrepaid, -8, 350],
  [102, 201, Account.LiabilitySecurityDeposit, -200, 900, 850],
  [105, null, Account.LiabilityCredits, -21, 75],
  [215, 10203, Account.LiabilitySecurityDeposit, -340, 1520],
  [216, null, Account.LiabilityCredits, -15, 100],
];

const rowsFrom = (seeded: SeededRows) =>
  held.map(([contact, leaseId, account_id, days, ...amounts], index) => {
    const lease = seeded.find(leases, leaseId);
    return { id: 40_000 + index, accountId: contact < 200 ? 1 : 2, contact, lease, account_id, date: seeded.day(days), amounts };
  });

export const heldSeeds = seeds(transactions, [40_000, 40_999], (seeded) =>
  rowsFrom(seeded).map(({ id, accountId, contact, lease, account_id, date, amounts }) => ({
    ...plainInvoice,
    id,
    accountId,
    account_id,
    date,
    amount: sum(amounts),
    section: lease ? Section.Deposits : Section.Credits,
    category: lease ? TransactionCategory.Income : TransactionCategory.Credits,
    client_ids: [contact],
    currency: seeded.find(properties, lease?.property_id)?.currency ?? 'USD',
    property_id: lease?.property_id ?? null,
    unit_id: lease?.unit_id ?? null,
    lease_id: lease?.id ?? null,
    created_at: `${date} 14:00:00`,
  })),
);

export const heldPaymentSeeds = seeds(payments, [60_000, 69_999], (seeded) =>
  rowsFrom(seeded).flatMap(({ id, accountId, contact, date, amounts }, row) =>
    amounts.map((amount, index) => ({
      ...plainPayment,
      id: 60_000 + row * 10 + index,
      accountId,
      date,
      amount,
      transaction_id: id,
      client_id: contact,
      method: PaymentMethod.Check,
      method_details: `${310 + row * 10 + index}`,
    })),
  ),
);
