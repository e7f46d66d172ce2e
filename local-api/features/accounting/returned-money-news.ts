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
import { homeOf } from '../properties/properties';
import { accounts } from './accounts';
import { figuresOf, leftOf, paymentsOf, refundableOf, takenFrom } from './figures';
import { isDeposit, offeredOf, ownerOf } from './held';
import { invoiceOf } from './payments';
import { isManagementFee, sidesOf } from './online-rules';
import { type PaymentRow, type TransactionRow, paymentTable, transactionTable } from './rows';
import { transactions } from './transactions';

/** With whom the landlord settles it, if they have an account and may see what it was paid for. */
function contactOf(payment: PaymentRow, paidFor: TransactionRow, work: Work): number | undefined {
  const userId = work.store.find(clients, payment.client_id ?? paidFor.client_ids[0])?.relation_id;
  const reader = userId ? callAs(work, { userId, host: '' }) : undefined;
  return reader?.user && reader.sees(transactions, paidFor) ? userId! : undefined;
}

const nameOf = ({ account_id }: TransactionRow, { store }: Work): string => store.find(accounts, account_id)?.name ?? 'Invoice';

/** Of an expense it is the landlord who has paid, and whoever was paid has given back. Management fees are paid with the owners' money. */
function tellRefund(work: Work, refund: PaymentRow): void {
  const { store } = work;
  const invoice = invoiceOf(refund, work);
  const readerId = contactOf(refund, invoice, work);
  if (!readerId) return;
  const money = (amount: number) => moneyText(amount, invoice.currency);
  const { balance } = figuresOf(invoice, store);
  const home = homeOf(invoice, store);
  const landlord = accountName(invoice.accountId, store);
  const isPayer = isManagementFee(invoice) || sidesOf(invoice, store).payers.includes(readerId);
  const owed = balance > 0 ? `${isPayer ? 'You now owe' : 'You are now owed'} ${money(balance)} for it.` : undefined;
  mailNews(work, readerId, NotificationGroupKey.Payments, {
    subject: isPayer
      ? `${landlord} has given you back ${money(refund.amount)}`
      : `${money(refund.amount)} went back from you to ${landlord}`,
    text: [
      `It was paid for: ${nameOf(invoice, work)} ${money(invoice.amount)}${home && `, ${home}`}.`,
      ...(refund.details ? [`The reason: ${refund.details}`] : []),
      owed ?? (isPayer ? 'You owe nothing for it.' : 'Nothing is open for it.'),
    ].join('\n'),
    link: TransactionRoute.Details(invoice.id),
  });
}

/** A line for each invoice, however many payments its money comes from. */
function linesOf(uses: readonly PaymentRow[], work: Work, line: (name: string, amount: string) => string): string[] {
  const invoices = [...new Set(uses.map((each) => invoiceOf(each, work)))];
  return invoices.map((invoice) => {
    const amount = sum(uses.flatMap((each) => (each.transaction_id === invoice.id ? each.amount : [])));
    return line(nameOf(invoice, work), moneyText(amount, invoice.currency));
  });
}

/** Of the deposit from which something is returned: all that the same tenant has paid for the same lease, without refunds. */
function depositOf({ account_id, client_ids: [clientId], currency, lease_id }: TransactionRow, { store }: Work): PaymentRow[] {
  return store
    .by(transactionTable, 'client_ids', clientId)
    .filter((each) => isDeposit(each) && each.account_id === account_id && each.currency === currency && each.lease_id === lease_id)
    .flatMap((deposit) => paymentsOf(deposit, store).filter((each) => ownerOf(each, deposit) === clientId && refundableOf(each, store)));
}

/** With all that has become of the deposit before, so that it adds up: what was kept, and for what. */
function tellReturn(work: Work, { debited_from }: PaymentRow, made: TransactionRow): void {
  const { store } = work;
  const returned = store.find(paymentTable, debited_from)!;
  const deposit = invoiceOf(returned, work);
  const payerId = contactOf(returned, deposit, work);
  if (!payerId) return;
  const money = (amount: number) => moneyText(amount, made.currency);
  const paid = depositOf(made, work);
  const taken = paid.flatMap((each) => takenFrom(each, store)).filter(({ transaction_id }) => transaction_id !== made.id);
  const isReturn = (each: PaymentRow): boolean => invoiceOf(each, work).section === TransactionAccountSection.ReturnDeposit;
  const before = sum(taken.filter(isReturn).map(({ amount }) => amount));
  const kept = taken.filter((each) => !isReturn(each));
  // By invoices that are deleted by now.
  const spent = sum(paid.map((each) => each.spent));
  const left = sum(paid.map((each) => leftOf(each, store)));
  mailNews(work, payerId, NotificationGroupKey.Payments, {
    subject: `${accountName(made.accountId, store)} has returned ${money(made.amount)} of your deposit: ${homeOf(deposit, store)}`,
    text: [
      `You had paid ${money(sum(paid.map((each) => refundableOf(each, store))))}.`,
      ...linesOf(kept, work, (name, amount) => `Kept: ${amount} for ${name}`),
      ...(spent ? [`Kept or returned earlier: ${money(spent)}`] : []),
      ...(before ? [`Returned before: ${money(before)}`] : []),
      ...(left ? [`Still held: ${money(left)}`] : []),
      ...(made.details ? [made.details] : []),
    ].join('\n'),
    link: TransactionRoute.Details(deposit.id),
  });
}

function tellUse(work: Work, uses: readonly PaymentRow[]): void {
  const { store } = work;
  const paid = uses.map(({ debited_from }) => store.find(paymentTable, debited_from)!);
  const held = paid.map((each) => invoiceOf(each, work));
  const [{ accountId, currency }] = held as [TransactionRow];
  const payerId = contactOf(paid[0]!, held[0]!, work);
  if (!payerId) return;
  const money = (amount: number) => moneyText(amount, currency);
  const home = homeOf(held[0]!, store);
  const left = offeredOf(ownerOf(paid[0]!, held[0]!), work).filter(
    ({ invoice }) =>
      invoice.currency === currency && held.some((each) => each.account_id === invoice.account_id && each.lease_id === invoice.lease_id),
  );
  mailNews(work, payerId, NotificationGroupKey.Payments, {
    subject: `${money(sum(uses.map(({ amount }) => amount)))} of your money was used for what you owed${home && `: ${home}`}`,
    text: [
      `${accountName(accountId, store)} has taken it from ${[...new Set(held.map((each) => `"${nameOf(each, work)}"`))].join(' and ')}.`,
      ...linesOf(uses, work, (name, amount) => `${name}: ${amount}`),
      `Still held: ${money(sum(left.map(({ balance }) => balance)))}`,
    ].join('\n'),
    link: TransactionRoute.List,
  });
}

/** What goes back to a payer, or is taken from what is held of theirs: one e-mail, however many payments it once came by. */
export const returnedMoney = feedNews((work) => {
  const added = addedTo(work, paymentTable);
  for (const payment of added) if (payment.refund_of) tellRefund(work, payment);
  const returns = new Map<TransactionRow, PaymentRow>();
  const uses = new Map<string, PaymentRow[]>();
  for (const payment of added) {
    if (!payment.debited_from) continue;
    const invoice = invoiceOf(payment, work);
    const key = `${payment.client_id} ${invoice.currency}`;
    if (invoice.section === TransactionAccountSection.ReturnDeposit) returns.set(invoice, payment);
    else uses.set(key, [...(uses.get(key) ?? []), payment]);
  }
  for (const [made, payment] of returns) tellReturn(work, payment, made);
  for (const payments of uses.values()) tellUse(work, payments);
});
