/*
 * Turns what happens to the accounts that receive money into notifications and mails. Three of the
 * exports look at the changes in a piece of work and compare each row with what it was before, so
 * that a save which leaves the status alone tells nothing. The fourth, deadlines, runs by the day
 * and has no earlier row to compare with, so it relies on a once key instead. News for the holder
 * is addressed by account and section, while tenants are addressed by their own id.
 */
import { UserRoleHelper } from '@app/core/user/user-role';
import { CountryHelper } from '@app/core/model/country.helper';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { FeedType } from '@app/features/feed/api/feed-type';
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { StripeConnectAccountRoute } from '@app/features/payments/api/stripe-connect-account-route';
import { StripeConnectAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import { MILLISECONDS_PER_DAY, dayIn, millisecondsOf } from '../../core/time';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { paymentTable, transactionTable } from '../accounting/rows';
import { type MerchantRow, fasterPaymentOf, isTaking, merchants } from '../accounts/merchants';
import { clients } from '../contacts/clients';
import { changesOf } from '../feed/changes';
import { dailyNews } from '../feed/daily-news.part';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { accountName, dayText, moneyText } from '../feed/texts';
import { accountOf, errorsOf, providerAccounts } from '../payment-provider/provider-accounts';
import { customerSources, isBank } from '../payments/customer-sources';
import { accountsOf, paymentAccounts } from './accounts';
import { payouts } from './payout-rows';

const section = 'payments';
const { Declined, Disabled, Enabled, Pending } = FasterPaymentStatus;

/** What each step towards faster payments is told as. */
function stepOf(now: MerchantRow, before: MerchantRow | undefined): FeedType | undefined {
  // A row without an earlier one and without a step ends here too, since both sides are undefined.
  if (now.faster === before?.faster) return undefined;
  if (now.faster === Pending) return FeedType.FasterPaymentsApproved;
  if (now.faster === Enabled) return FeedType.FasterPaymentsEnabled;
  if (now.faster === Declined) return FeedType.FasterPaymentsDeclined;
  // Disabled is news only for those who had it: Enabled to Disabled is told, Declined to Disabled
  // is not.
  return now.faster === Disabled && before?.faster === Enabled ? FeedType.FasterPaymentsDeactivated : undefined;
}

/** Whoever pays by bank pays no more than the invoice. */
const isFree = (row: MerchantRow | undefined): boolean =>
  !!row && isTaking(row) && (row.fees.ach_responsible === 'receiver' || !row.fees.bank_account_fee?.length);

export const merchantNews = feedNews((work) => {
  for (const { now, before } of changesOf(work, merchants)) {
    const whom = { accountId: now.userId, section } as const;
    // Only the move into taking payments counts; a missing earlier row is treated as one that
    // wasn't taking any.
    const isNew = isTaking(now) && !(before && isTaking(before));
    if (isNew) work.notify(whom, FeedType.PaymentAccountVerified);
    // Any code under the request rule stands in the way of the offer, and so does a step that was
    // already made.
    const isEligible = isNew && !fasterPaymentOf(now.userId, now.gateway, work.store).meta?.rules?.request?.code;
    if (isEligible && !now.faster) work.notify(whom, FeedType.FasterPaymentsEligible, {}, { once: 'eligible' });
    const step = stepOf(now, before);
    if (step) work.notify(whom, step);
    // Tenants hear of it on the change alone. If the fee for bank payments moves from the payer to
    // the receiver, isFree goes from false to true and they are told; the next save finds true on
    // both sides.
    if (isFree(now) && !isFree(before) && now.gateway === PaymentGateway.StripeConnect) tellTenants(work, now.userId);
  }
});

/** Those who could pay from a bank account now, and have none here. */
function tellTenants(work: Work, landlordId: number): void {
  const { store } = work;
  // Others can have a merchant row as well, and their contacts get no such notice.
  if (!UserRoleHelper.isLandlordRole(store.find(userTable, landlordId)?.role)) return;
  for (const { relation_id } of store.by(clients, 'accountId', landlordId)) {
    const tenant = store.find(userTable, relation_id);
    if (!tenant || !CountryHelper.isUSA(tenant.country) || store.by(customerSources, 'userId', tenant.id).some(isBank)) continue;
    // The key carries the landlord, so a tenant of two landlords can hear from each of them.
    work.notify(tenant.id, FeedType.PaymentSetup, {}, { once: `free ${landlordId}` });
  }
}

/** Nobody is paid by it until that is answered. */
export const rejectedAccounts = feedNews((work) => {
  const { Rejected } = StripeConnectAccountStatus;
  for (const { now, before } of changesOf(work, providerAccounts)) {
    const [account] = work.store.by(paymentAccounts, 'gateway_account_id', now.token);
    // Rejecting an account that is already rejected passes through here without a second mail,
    // which account-news.spec.ts checks by doing it twice.
    if (!account || now.status !== Rejected || before?.status === Rejected) continue;
    // Several errors can share one reason. The set keeps each sentence once, in the order of the
    // errors.
    const reasons = new Set(errorsOf(work, now).map(({ reason }) => reason));
    mailNews(work, { accountId: account.accountId, section }, NotificationGroupKey.Payments, {
      subject: 'The payment provider has rejected your account',
      text: [...reasons, 'Until you provide the right information, nobody can pay you online by it.'].join('\n'),
      link: StripeConnectAccountRoute.Entities,
    });
  }
});

/** Money has come back from a bank that doesn't take it. */
export const failedPayouts = feedNews((work) => {
  for (const { now, before } of changesOf(work, payouts)) {
    // A payout needs an earlier row with another status, so one that is first stored as failed
    // isn't told.
    const isFailing = now.status === PaymentPayoutStatus.Failed && before && before.status !== now.status;
    if (!isFailing) continue;
    const payment = work.store.find(paymentTable, now.payment_id);
    // Payment and transaction may both be absent; the notice then goes out without a property.
    const property_id = work.store.find(transactionTable, payment?.transaction_id)?.property_id;
    const sender_full_name = accountName(payment?.online?.payer_id, work.store);
    const details = { sender_full_name, amount: moneyText(now.amount, now.currency) };
    const more = `${sender_full_name} has paid: your bank account •••• ${now.source?.last4} did not take the money. It goes to another one as soon as you choose it.`;
    work.notify({ accountId: now.accountId, section, property_id }, FeedType.PaymentAccountPayoutFailed, details, { more });
  }
});

const TWO_WEEKS = 14 * MILLISECONDS_PER_DAY;

/** The provider wants something before it is too late. */
export const deadlines = dailyNews((call) => {
  for (const { gateway_account_id } of accountsOf(call.me.accountId, call.store)) {
    const { deadline } = accountOf(call, gateway_account_id);
    // With fourteen days or less to go it is told: a deadline in twenty days waits, one in ten
    // doesn't.
    if (!deadline || millisecondsOf(deadline) - call.time > TWO_WEEKS) continue;
    // This runs day after day while the deadline stands. As the key holds the deadline, a new date
    // is told again for the same account.
    const once = `deadline ${gateway_account_id} ${deadline}`;
    // The day is worked out in the reader's time zone, since one moment can fall on two dates.
    const more = `It is needed by ${dayText(dayIn(call.zone, millisecondsOf(deadline)), call.me.id, call.store)}.`;
    call.notify({ accountId: call.me.accountId, section }, FeedType.PaymentAccountRestrictedSoon, {}, { once, more });
  }
});
