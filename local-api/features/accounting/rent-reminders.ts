import { UserRoleHelper } from '@app/core/user/user-role';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { NotificationGroupKey as Key } from '@app/features/account-settings/api/notification-group-key';
import { waysTo } from '../../core/preferences';
import { dayOf } from '../../core/time';
import { clients } from '../contacts/clients';
import { dailyNews } from '../feed/daily-news.part';
import { mailNews } from '../feed/feed';
import { accountName, moneyText } from '../feed/texts';
import { openMerchantFor } from '../payments/checkouts';
import { homeOf } from '../properties/properties';
import { accounts } from './accounts';
import { figuresOf, isOpen } from './figures';
import { transactionTable } from './rows';
import { transactions } from './transactions';

/** What tenants owe for their home, on its day and once on the day after. What is on its way counts as paid. */
export const rentOfTheDay = dailyNews((call) => {
  const { me, store, today } = call;
  if (!UserRoleHelper.isTenantRole(me.role)) return;
  const own = store.by(clients, 'relation_id', me.id).flatMap(({ id }) => store.by(transactionTable, 'client_ids', id));
  for (const invoice of new Set(own)) {
    const { accountId, account_id, category, created_at, currency, date, id, is_latefee, lease_id } = invoice;
    const isLate = date === addDays(today, -1);
    // Whoever has just read that it is there, and due today, hears it no second time.
    const isKnown =
      date === today && dayOf(call.zone, created_at) === today && waysTo(me, { about: Key.InvoicesPosted }, store).includes('email');
    const { balance, status } = figuresOf(invoice, store);
    const isOwed = category === TransactionCategory.Income && lease_id && !is_latefee && isOpen(status);
    if (!isOwed || isKnown || !(isLate || date === today) || !call.sees(transactions, invoice)) continue;
    const isOnline = !!openMerchantFor(me.id, accountId, currency, store);
    const what = `${store.find(accounts, account_id)?.name ?? 'Invoice'} ${moneyText(balance, currency)}`;
    mailNews(call, me.id, isLate ? Key.InvoicesOverdue : Key.InvoicesDue, {
      subject: `${what} ${isLate ? 'is overdue' : 'is due today'}`,
      text: `For ${homeOf(invoice, store)}, to ${accountName(accountId, store)}. You can ${isOnline ? 'pay it online or ' : ''}see what is open:`,
      link: TransactionRoute.Details(id),
    });
  }
});
