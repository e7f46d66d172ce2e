/*
 * Maps the feed types that every role can get to their icon, colour, texts and target address.
 * Fixed targets are plain functions, while linkTo builds a target from one key of the item's
 * details. Placeholders such as {amount} stay in the texts as written here, to be filled per item.
 * The system and sponsored kinds have hardly any wording of their own: their title and message
 * consist of placeholders alone. The keys must match the everyone list of the feed kinds, which
 * the spec compares with this map.
 */
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { FeedType } from '../../api/feed-type';
import { type FeedKindConfigMap, linkTo } from '../../shared/feed-kind';

/**
 * Spread first into each payment entry, so that an entry can add a colour or replace the icon
 * without touching the others.
 */
const payment = { icon: 'ri-money-dollar-circle-line' };
/**
 * Most payment notices lead here, because a failed transfer or a restriction is about the account
 * and not about a single transaction.
 */
const settings = () => '/settings/payments';
/**
 * Needs transaction_id among the details. It serves the notices about one payment: a payout that
 * was paid, and a transfer that was created, as its recipient sees it.
 */
const transaction = linkTo(TransactionRoute.Details, 'transaction_id');

/** What the feed of every role shows. */
export const commonFeed: FeedKindConfigMap = {
  [FeedType.PaymentAccountVerified]: {
    ...payment,
    color: 'info',
    title: $localize`Online payments set.`,
    message: $localize`Your account for payments was successfully created. Make sure you add and verify the bank account(s)`,
    url: settings,
  },
  [FeedType.PaymentAccountTransferFailedRecipient]: {
    ...payment,
    color: 'danger',
    title: $localize`Online payments. A transfer has failed.`,
    message: $localize`A transfer sent from {sender_full_name} has failed. This may be due to various reasons such as insufficient funds or other issues.`,
    url: settings,
  },
  [FeedType.PaymentAccountTransferFailedSender]: {
    ...payment,
    color: 'danger',
    title: $localize`Online payments. A transfer has failed.`,
    message: $localize`The transfer sent to {recipient_full_name} has failed. This may be due to various reasons such as insufficient funds or other issues.`,
    url: settings,
  },
  [FeedType.PaymentAccountPayoutFailed]: {
    ...payment,
    color: 'danger',
    title: $localize`Online payments. A payment has failed.`,
    message: $localize`A payment sent from {sender_full_name} has failed. Usually, this is a result of an ACH failure.`,
    url: settings,
  },
  [FeedType.PaymentAccountPayoutPaid]: {
    ...payment,
    title: $localize`Online payments. A payment is received.`,
    message: $localize`A payment sent from {sender_full_name} is successfully cleared.`,
    url: transaction,
  },
  [FeedType.PaymentAccountTransferCreatedRecipient]: {
    ...payment,
    title: $localize`Online payments. Transfer has been initiated.`,
    message: $localize`A new transfer in the amount of {amount} from {sender_full_name} has been initiated.`,
    url: transaction,
  },
  [FeedType.PaymentAccountTransferCreatedSender]: {
    ...payment,
    title: $localize`Online payments. You've initiated a payment.`,
    message: $localize`You have initiated a new bank transfer in the amount of {amount} to {recipient_full_name}!`,
    // Leads the sender to the whole list, so this kind does not depend on a transaction_id, unlike
    // the recipient's notice of the same transfer.
    url: () => TransactionRoute.List,
  },
  [FeedType.PaymentAccountTransferSucceededSender]: {
    ...payment,
    title: $localize`Online payments. A payment is sent.`,
    message: $localize`The payment sent to {recipient_full_name} is successfully cleared.`,
    url: settings,
  },
  [FeedType.PaymentAccountRestrictedSoon]: {
    ...payment,
    color: 'info',
    title: $localize`Action required! Online Payments restricted soon.`,
    message: $localize`Please update the requested information to avoid disrupting the payments and payouts.`,
    url: settings,
  },
  [FeedType.SystemFeed]: {
    icon: 'ri-megaphone-line',
    color: 'info',
    title: '{name}',
    message: '{html text}',
    // The address comes with the item itself. The cast only satisfies the compiler, since details
    // hold unknown values; nothing is converted or checked here.
    url: ({ url }) => url as string | null,
  },
  [FeedType.SponsoredFeed]: { icon: 'ri-gift-line', title: '{name}', message: '{html text}' },
  [FeedType.NewFeedbackFromSupport]: {
    icon: 'ri-home-smile-line',
    title: $localize`New message from {brand} Support`,
    message: $localize`You have a new message from {brand} Support`,
    url: linkTo((id) => `/support/${id}`, 'id'),
  },
};
