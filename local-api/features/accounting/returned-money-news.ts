import { sum } from '@app/core/model/money';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { callAs } from '../../core/call-as';
import type { Work } from '../../core/work';
import { clients } from '../contacts/clients';
import { addedTo } from '../feed/changes';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { accountName, moneyText } from '../feed/texts';
import { homeOf } from '../listings/listings';
import { accounts } from './accounts';
import { figuresOf, leftOf, takenFrom } from './figures';
import { type PaymentRow, type TransactionRow, paymentTable } from './rows';
import { invoiceOf } from './payments';
import { transactions } from './transactions';

/** Whose money it is, if they have an account and may see what it was paid for. */
function payerOf(payment: PaymentRow, paidFor: TransactionRow, work: Work): number | undefined {
  const userId = work.store.find(clients, payment.client_id ?? paidFor.client_ids[0])?.relation_id;
  const reader = userId ? callAs(work, { userId, host: '' }) : undefined;
  return reader?.user && reader.sees(transactions, paidFor) ? userId! : undefined;
}

const nameOf = ({ account_id }: TransactionRow, { store }: Work): string => store.find(accounts, account_id)?.name ?? 'Invoice';

function tellRefund(work: Work, refund: PaymentRow): void {
  const { store } = work;
  const invoice = invoiceOf(refund, work);
  const payerId = payerOf(refund, invoice, work);
  if (!payerId) return;
  const money = (amount: number) => moneyText(amount, invoice.currency);
  const { balance } = figuresOf(invoice, store);
  const home = homeOf(invoice, store);
  mailNews(work, payerId, NotificationGroupKey.Payments, {
    subject: `${accountName(invoice.accountId, store)} has given you back ${money(refund.amount)}`,
    text: [
      `It was paid for: ${nameOf(invoice, work)} ${money(invoice.amount)}${home && `, ${home}`}.`,
      ...(refund.details ? [`The reason: ${refund.details}`] : []),
      balance > 0 ? `${money(balance)} of it is owed again.` : 'You owe nothing for it.',
    ].join('\n'),
    link: TransactionRoute.Details(invoice.id),
  });
}

/** With all that has become of the same money before: what was kept, and for what. */
function tellReturn(work: Work, returned: readonly PaymentRow[], made: TransactionRow): void {
  const { store } = work;
  const paid = returned.map(({ debited_from }) => store.find(paymentTable, debited_from)!);
  const deposit = invoiceOf(paid[0]!, work);
  const payerId = payerOf(paid[0]!, deposit, work);
  if (!payerId) return;
  const money = (amount: number) => moneyText(amount, made.currency);
  const used = paid.flatMap((each) => takenFrom(each, store)).filter(({ transaction_id }) => transaction_id !== made.id);
  const kept = used.filter((each) => invoiceOf(each, work).section !== TransactionAccountSection.ReturnDeposit);
  const left = sum(paid.map((each) => leftOf(each, store)));
  mailNews(work, payerId, NotificationGroupKey.Payments, {
    subject: `${accountName(made.accountId, store)} has returned ${money(made.amount)} of your deposit: ${homeOf(deposit, store)}`,
    text: [
      `You had paid ${money(sum(paid.map(({ amount }) => amount)))}.`,
      ...kept.map((each) => `Kept: ${money(each.amount)} for ${nameOf(invoiceOf(each, work), work)}`),
      ...(left ? [`Still held: ${money(left)}`] : []),
      ...(made.details ? [made.details] : []),
    ].join('\n'),
    link: TransactionRoute.Details(deposit.id),
  });
}

function tellUse(work: Work, uses: readonly PaymentRow[]): void {
  const { store } = work;
  const paid = store.find(paymentTable, uses[0]!.debited_from)!;
  const held = invoiceOf(paid, work);
  const payerId = payerOf(paid, held, work);
  if (!payerId) return;
  const money = (amount: number) => moneyText(amount, held.currency);
  const home = homeOf(held, store);
  mailNews(work, payerId, NotificationGroupKey.Payments, {
    subject: `${money(sum(uses.map(({ amount }) => amount)))} of your money was used for what you owed${home && `: ${home}`}`,
    text: [
      `${accountName(held.accountId, store)} has taken it from "${nameOf(held, work)}".`,
      ...uses.map((each) => `${nameOf(invoiceOf(each, work), work)}: ${money(each.amount)}`),
      `Still held: ${money(leftOf(paid, store))}`,
    ].join('\n'),
    link: TransactionRoute.List,
  });
}

/** What goes back to a payer, or is taken from what is held of theirs. */
export const returnedMoney = feedNews((work) => {
  const added = addedTo(work, paymentTable);
  for (const payment of added) if (payment.refund_of) tellRefund(work, payment);
  const taken = new Map<TransactionRow | number, PaymentRow[]>();
  for (const payment of added) {
    if (!payment.debited_from) continue;
    const invoice = invoiceOf(payment, work);
    const key = invoice.section === TransactionAccountSection.ReturnDeposit ? invoice : payment.debited_from;
    taken.set(key, [...(taken.get(key) ?? []), payment]);
  }
  for (const [from, payments] of taken) {
    if (typeof from === 'object') tellReturn(work, payments, from);
    else tellUse(work, payments);
  }
});
