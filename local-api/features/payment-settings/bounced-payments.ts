import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { TransactionAccount, TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { beforeLanding } from '../../core/feature';
import { todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { type PaymentRow, type TransactionRow, paymentTable, plainInvoice, transactionTable } from '../accounting/rows';
import { bookCharge, charge } from '../payment-provider/charge';
import { clients } from '../contacts/clients';
import { type CheckoutRow, checkoutOf, paidWith } from '../payments/checkout-rows';
import { NSF_FEE, cardOf, nsfSettingsOf } from './nsf-settings';

const hasBounced = (work: Work, { id, online }: PaymentRow): boolean =>
  online?.status === PaymentStatus.Failed && work.former(paymentTable, id)?.online?.status === PaymentStatus.Pending;

/** One fee for each payment, however many invoices it was for. */
export const bounceFees = beforeLanding((work) => {
  const tokens = new Set(work.changed(paymentTable).flatMap((row) => (hasBounced(work, row) && row.online?.token) || []));
  for (const token of tokens) {
    const checkout = checkoutOf(token, work.store);
    if (checkout) billBounce(work, checkout);
  }
});

function billBounce(work: Work, { items, payment, receiverId }: CheckoutRow): void {
  const { store } = work;
  const { responsible, create_invoice_for_tenant, tenant_invoice_amount, card_id } = nsfSettingsOf(receiverId, store);
  const invoice = store.find(transactionTable, items[0]?.transaction_id);
  if (!responsible || !invoice) return;
  const expense = bill(work, invoice, {
    category: TransactionCategory.Expense,
    section: invoice.property_id ? Section.PropertyExpense : Section.GeneralExpense,
    account_id: TransactionAccount.ExpenseNsfFee,
    amount: NSF_FEE,
    client_ids: [],
  });
  const isBorne = responsible === UserRole.Landlord;
  const card = isBorne && cardOf(receiverId, card_id, store);
  const charged = card && charge(work, card, expense.amount, expense.currency);
  // What the card refuses stays open.
  if (charged && charged.status !== PaymentStatus.Failed) bookCharge(work, expense, card, charged);
  // Also once they are no longer connected.
  const payer = store.find(clients, paidWith(payment?.token, store)[0]?.client_id);
  const amount = isBorne ? create_invoice_for_tenant && tenant_invoice_amount : NSF_FEE;
  if (!amount || payer?.role !== UserClientRole.Tenant) return;
  bill(work, invoice, {
    category: TransactionCategory.Income,
    // Also where the payment was for a deposit: nobody holds a fee.
    section: invoice.property_id ? Section.PropertyIncome : Section.GeneralIncome,
    account_id: TransactionAccount.IncomeNsfFee,
    amount,
    client_ids: [payer.id],
  });
}

type Billed = Pick<TransactionRow, 'category' | 'section' | 'account_id' | 'amount' | 'client_ids'>;

function bill(work: Work, { id, accountId, property_id, unit_id, lease_id, currency }: TransactionRow, billed: Billed): TransactionRow {
  return work.store.add(transactionTable, {
    ...plainInvoice,
    ...billed,
    accountId,
    property_id,
    unit_id,
    lease_id,
    currency,
    date: todayOf(accountId, work),
    details: `The bank payment for invoice #${id} has bounced`,
    created_at: work.now,
  });
}
