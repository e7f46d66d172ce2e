import { sum } from '@app/core/model/money';
import { UserClientRole } from '@app/core/user/user-role';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { isRent } from '../accounting/accounts';
import { hasFailed, paidBy, paymentsOf } from '../accounting/figures';
import type { PaymentRow, TransactionRow } from '../accounting/rows';
import { transactions } from '../accounting/transactions';
import type { ClientRow } from '../contacts/clients';
import { isDisputed } from '../disputes/disputes';
import { ownershipsOf, shareFor } from '../properties/ownership';

/** Its first and its last day. */
export interface Period {
  readonly gte: string;
  readonly lte: string;
}

/** What has moved on an invoice in a time, by the day of each payment. Tax forms and the reports that prove them ask here. */
export const paymentsIn = (invoice: TransactionRow, period: Period | undefined, store: Rows): readonly PaymentRow[] =>
  invoice.is_void
    ? []
    : paymentsOf(invoice, store).filter(
        (payment) => !hasFailed(payment) && (!period || (period.gte <= payment.date && payment.date <= period.lte)),
      );

const isInDollars = ({ currency }: TransactionRow): boolean => currency === 'USD';

/** What the account has paid to a contact for work, or to an owner. */
const expensesFor = ({ id }: ClientRow, period: Period, call: Call): { payment: PaymentRow; invoice: TransactionRow }[] =>
  call.rowsBy(transactions, 'client_ids', id).flatMap((invoice) => {
    const isPaidOut = invoice.category === TransactionCategory.Expense && invoice.section !== TransactionAccountSection.ManagementFees;
    const payments = isPaidOut ? paymentsIn(invoice, period, call.store) : [];
    return payments.flatMap((payment) => (payment.client_id === id ? { payment, invoice } : []));
  });

/** What tenants have paid as rent for an owner's properties, by the owner's share of each. */
function rentFor(owner: ClientRow, period: Period, call: Call): number[] {
  return ownershipsOf(owner.id, call.store).flatMap((ownership) => {
    const { property_id } = ownership;
    const rents = call.rowsBy(transactions, 'property_id', property_id).filter((each) => isInDollars(each) && isRent(each, call.store));
    const payments = rents.flatMap((rent) => paymentsIn(rent, period, call.store)).filter((payment) => !isDisputed(payment, call.store));
    return payments.length ? shareFor(owner.id, paidBy(payments), ownership) : [];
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
