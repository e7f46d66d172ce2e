import { sum } from '@app/core/model/money';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import { beforeLanding, extend } from '../../core/feature';
import { type RequestRow, requests } from '../maintenance/requests';
import { properties } from '../properties/properties';
import type { TransactionRow } from './rows';
import { isInOtherBooks, section, transactions } from './transactions';

const isServiceFee = ({ account_id }: TransactionRow): boolean => account_id === TransactionAccount.ExpenseServiceFee;

/** Of the landlord's books, as far as the reader sees them: others learn nothing of what a request has cost. */
const bookedOn = ({ id, landlord_id }: RequestRow, call: Call): readonly TransactionRow[] =>
  landlord_id === call.me.accountId ? call.rowsBy(transactions, 'request_id', id).filter(({ is_void }) => !is_void) : [];

/** The base of a fee in percent. */
function expensesOf(request: RequestRow, call: Call): number | null {
  if (!call.may(section, 'view')) return null;
  const currency = call.store.find(properties, request.property_id)?.currency;
  const isExpense = (booked: TransactionRow) => booked.category === TransactionCategory.Expense && booked.currency === currency;
  return sum(
    bookedOn(request, call)
      .filter((booked) => isExpense(booked) && !isServiceFee(booked))
      .map(({ amount }) => amount),
  );
}

export const costsOfRequest = extend(requests, {
  relations: {
    meta: {
      of: 'maintenance_request_meta',
      attributes: {
        expense_amount: expensesOf,
        has_maintenance_fee: (request, call) => bookedOn(request, call).some(isServiceFee),
        has_transactions: (request, call) => bookedOn(request, call).length > 0,
      },
    },
  },
});

/** A landlord deletes a request with their invoices for it, whoever else keeps it. What is in a service pro’s books, too, stays. */
export const withoutDeletedRequests = beforeLanding((work) => {
  const { store } = work;
  for (const [id] of store.changes.get(requests.type) ?? []) {
    const { accounts, landlord_id } = store.find(requests, id) ?? {};
    if (!landlord_id || accounts?.includes(landlord_id)) continue;
    for (const booked of store.by(transactions, 'request_id', id))
      if (!isInOtherBooks(booked, store)) work.removeWhole(transactions, booked.id);
  }
});
