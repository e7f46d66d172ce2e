import { toCents } from '@app/core/model/money';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionAccount, TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { isRefusal } from '../../core/errors';
import { beforeLanding } from '../../core/feature';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { type PaymentRow, type TransactionRow, paymentTable, plainInvoice, plainPayment, transactionTable } from '../accounting/rows';
import { todayOf } from '../leases/lease-status';
import { publishableKey } from '../payment-provider/provider';
import { authorizePayment, capturePayment } from '../payment-provider/provider-payments';
import { contactOf } from '../payments/blocked-payments';
import { type CheckoutRow, checkouts } from '../payments/checkouts';
import { NSF_FEE, cardOf, nsfSettingsOf } from './nsf-settings';

const hasBounced = (work: Work, { id, online }: PaymentRow): boolean =>
  online?.status === PaymentStatus.Failed && work.former(paymentTable, id)?.online?.status === PaymentStatus.Pending;

/** One fee for each payment, however many invoices it was for. */
export const bounceFees = beforeLanding((work) => {
  const tokens = new Set(work.changed(paymentTable).flatMap((row) => (hasBounced(work, row) && row.online?.token) || []));
  for (const token of tokens) {
    const checkout = work.store.all(checkouts).find(({ payment }) => payment?.token === token);
    if (checkout) charge(work, checkout);
  }
});

function charge(work: Work, { payerId, receiverId, items }: CheckoutRow): void {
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
  if (isBorne && card_id) payByCard(work, expense, card_id);
  const payer = contactOf(payerId, receiverId, store);
  const amount = isBorne ? create_invoice_for_tenant && tenant_invoice_amount : NSF_FEE;
  if (!amount || payer?.role !== UserClientRole.Tenant) return;
  const { section, category } = invoice;
  bill(work, invoice, { category, section, account_id: TransactionAccount.IncomeNsfFee, amount, client_ids: [payer.id] });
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

/** What the card refuses stays open. */
function payByCard(work: Work, { id, accountId, amount, currency }: TransactionRow, card: string): void {
  const { store, now } = work;
  const { last4 } = cardOf(accountId, card, store)!;
  const key = publishableKey(store.find(userTable, accountId)!.organization);
  const asked = { key, customer: accountId, method: card, amount: toCents(amount), currency };
  try {
    const { token } = capturePayment(work, authorizePayment(work, asked).token);
    store.add(paymentTable, {
      ...plainPayment,
      accountId,
      transaction_id: id,
      client_id: null,
      date: todayOf(accountId, work),
      amount,
      method: PaymentMethod.PaymentsCard,
      method_details: `•••• ${last4}`,
      online: { gateway: PaymentGateway.StripeProduct, token, status: PaymentStatus.Success, made_at: now, payer_id: accountId },
    });
  } catch (error) {
    if (!isRefusal(error)) throw error;
  }
}
