import { UserRoleHelper } from '@app/core/user/user-role';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { userTable } from '../../core/user';
import { addedTo } from '../feed/changes';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { accountName, moneyText } from '../feed/texts';
import { requests } from '../maintenance/requests';
import { homeOf } from '../properties/properties';
import { sidesOf } from './online-rules';
import { transactionTable } from './rows';

/** A service pro hears what a landlord has written down for their work. */
export const requestInvoices = feedNews((work) => {
  const { store } = work;
  for (const invoice of addedTo(work, transactionTable)) {
    const { accountId, amount, billed_by, currency, id, property_id } = invoice;
    const request = store.find(requests, invoice.request_id);
    const pro = store.find(userTable, sidesOf(invoice, store).receiver);
    if (!request || !pro || billed_by || pro.accountId === accountId || !UserRoleHelper.isProfessionalRole(pro.role)) continue;
    mailNews(work, pro.id, NotificationGroupKey.MaintenanceNewInvoice, {
      subject: `An invoice of ${moneyText(amount, currency)} for request #${request.id}`,
      text: [`${accountName(accountId, store)} owes it to you for "${request.title}".`, property_id && homeOf(invoice, store)]
        .filter(Boolean)
        .join('\n'),
      link: TransactionRoute.Details(id),
    });
  }
});
