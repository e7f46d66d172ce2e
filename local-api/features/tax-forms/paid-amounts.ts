import { portions, sum } from '@app/core/model/money';
import { UserClientRole } from '@app/core/user/user-role';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import { accounts } from '../accounting/accounts';
import { hasFailed, paidBy, paymentsOf } from '../accounting/figures';
import { type PaymentRow, type TransactionRow, paymentTable } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import type { ClientRow } from '../contacts/clients';
import { belongsTo, ownerships } from '../properties/ownership';

/** Its first and its last day. */
export type Period = readonly [from: string, to: string];

const isWithin =
  ([from, to]: Period) =>
  ({ date }: PaymentRow): boolean =>
    from <= date && date <= to;

const isInDollars = ({ currency }: TransactionRow): boolean => currency === 'USD';

function isRent({ account_id, category }: TransactionRow, { store }: Call): boolean {
  const isOnRent = [account_id, store.find(accounts, account_id)?.parent_id].includes(TransactionAccount.IncomeRent);
  return isOnRent && category === TransactionCategory.Income;
}

/** What the account has paid to a contact for work, or to an owner. */
const expensesFor = ({ id }: ClientRow, period: Period, call: Call): { payment: PaymentRow; invoice: TransactionRow }[] =>
  call.store
    .by(paymentTable, 'client_id', id)
    .filter(isWithin(period))
    .flatMap((payment) => {
      const invoice = call.seen(transactions, payment.transaction_id);
      const isPaidOut = invoice?.category === TransactionCategory.Expense && invoice.section !== TransactionAccountSection.ManagementFees;
      return isPaidOut && !hasFailed(payment) ? { payment, invoice } : [];
    });

/** What tenants have paid as rent for an owner's properties, by the owner's share of each. */
function rentFor(owner: ClientRow, period: Period, call: Call): number[] {
  return call.store
    .all(ownerships)
    .filter((ownership) => belongsTo(ownership, owner.id))
    .flatMap(({ owners, property_id }) => {
      const rents = call.rowsBy(transactions, 'property_id', property_id).filter((each) => isInDollars(each) && isRent(each, call));
      const payments = rents.flatMap((rent) => paymentsOf(rent, call.store)).filter(isWithin(period));
      const shares = owners.map(({ ownership }) => ownership);
      return payments.length ? portions(paidBy(payments), shares)[owners.findIndex(({ owner_id }) => owner_id === owner.id)]! : [];
    });
}

/**
 * What a service pro or an owner has earned in a time, in US dollars: by the day of each payment, less what went back. Nothing where
 * there is nothing to add up.
 */
export function paidTo(contact: ClientRow, period: Period, call: Call): number | null {
  if (contact.role === UserClientRole.Owner) {
    const rents = rentFor(contact, period, call);
    return rents.length ? sum(rents) : null;
  }
  const payments = expensesFor(contact, period, call).flatMap(({ payment, invoice }) => (isInDollars(invoice) ? payment : []));
  return payments.length ? paidBy(payments) : null;
}

/** Also in another currency, or by a distribution: then the landlord knows the amount. */
export const wasPaid = (contact: ClientRow, period: Period, call: Call): boolean => expensesFor(contact, period, call).length > 0;
