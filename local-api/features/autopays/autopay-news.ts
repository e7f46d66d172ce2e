import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { FeedType } from '@app/features/feed/api/feed-type';
import { BlockedPaymentMethodHelper } from '@app/features/payments/api/blocked-payment-method.helper';
import { isSourceVerified } from '@app/features/payments/api/customer-source';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import type { Work } from '../../core/work';
import { accounts } from '../accounting/accounts';
import { type AutopayRow, autopayTable, recurringTable } from '../accounting/rows';
import { dailyNews } from '../feed/daily-news.part';
import { accountName, asMarkup, moneyText } from '../feed/texts';
import { leases } from '../leases/leases';
import { blockedOf } from '../payments/blocked-payments';
import { customerSources } from '../payments/customer-sources';
import { properties } from '../properties/properties';
import { dueDaysAfter } from './autopay-dates';

/** The payer reads it as a transfer that has failed, the landlord as a payment that doesn't come. */
export function tellFailed(work: Work, { accountId, amount, payerId, recurring_id }: AutopayRow): void {
  const { store } = work;
  const recurring = store.find(recurringTable, recurring_id);
  const home = store.find(properties, store.find(leases, recurring?.lease_id)?.property_id);
  work.notify(payerId, FeedType.PaymentAccountTransferFailedSender, { recipient_full_name: accountName(accountId, store) });
  const what = `${store.find(accounts, recurring?.account_id)?.name ?? ''} ${moneyText(amount, home?.currency ?? 'USD')}`;
  work.notify({ accountId, section: 'accounting', property_id: home?.id }, FeedType.TransactionPaymentOnlineFailed, {
    description: asMarkup(what),
    type: 'from',
    client_name: accountName(payerId, store),
    property_name: home?.name,
  });
}

/** What will go wrong tomorrow can still be helped today. */
export const lateAutopays = dailyNews((call) => {
  const { me, store, today } = call;
  for (const autopay of store.by(autopayTable, 'payerId', me.id)) {
    const recurring = store.find(recurringTable, autopay.recurring_id);
    const source = store.find(customerSources, autopay.source_id);
    if (!autopay.is_enabled || !recurring || !source) continue;
    const due = dueDaysAfter(recurring, autopay.done_until, call).next().value;
    if (!due || due > autopay.end_date || addDays(due, -autopay.days_before_due) !== addDays(today, 1)) continue;
    const isUnverified = source.type === PaymentSourceType.BankAccount && !isSourceVerified(source.setup.status);
    const blocked = blockedOf(me.id, autopay.accountId, store);
    if (isUnverified || BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(blocked, source.type)) {
      call.notify(me.id, FeedType.TenantAutopayNotInitiated, { recurring_id: recurring.id });
    }
  }
});
