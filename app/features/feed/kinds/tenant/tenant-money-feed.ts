/*
 * Describes how the tenant's money entries look, what they say and where they lead: invoices,
 * online payments, Auto Pay and payment setup. Link helpers come first, then presets for what a
 * group shares, and the map's entries build on both. Links are functions of an entry's details, so
 * an address is worked out per entry, whereas the localized titles and messages are fixed when the
 * module loads. Placeholders in braces stay in the text until an entry is shown.
 */
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { RentalAutopayRoute, RentalRoute } from '@app/features/rentals/api/rental-route';
import { FeedType } from '../../api/feed-type';
import { type FeedKindConfigMap, type FeedLink, linkTo } from '../../shared/feed-kind';
import { AutopayStopReason, autopayStopReasonI18n } from '../../api/autopay-stop-reason';
import { commonFeed } from '../common/common-feed';

/**
 * Reads no details, so it can also stand in where an entry has no transaction to open.
 */
const list = () => TransactionRoute.List;
/**
 * For the maintenance invoice, whose item_id is taken as a maintenance request without a look at
 * item_category.
 */
const request = linkTo(MaintenanceRoute.View, 'item_id');
/**
 * Opens Auto Pay on one recurring payment: recurring_id 15 gives the main Auto Pay route followed
 * by ?recurring_id=15.
 */
const autopay = linkTo((id) => `${RentalAutopayRoute.Main}?recurring_id=${id}`, 'recurring_id');
const details = linkTo(TransactionRoute.Details, 'transaction_id');

/** What the invoice is for, else all of them. */
const subject: FeedLink = ({ item_id, item_category }) => {
  // The id and the category must both fit. An item_id of '31' opens rental 31 with
  // 'PropertyUnitLease' and maintenance request 31 with 'Workorder'; without an id, or with
  // another category, the reader lands on the transaction list.
  if (item_id && item_category === 'PropertyUnitLease') return RentalRoute.View(Number(item_id));
  return item_id && item_category === 'Workorder' ? MaintenanceRoute.View(Number(item_id)) : TransactionRoute.List;
};

/**
 * The presets are spread first in an entry, so what the entry sets itself replaces them. The
 * maintenance invoice swaps links this way.
 */
const invoice = { icon: 'ri-file-list-3-line', links: [list] };
const payment = { icon: 'ri-bank-line', links: [list], url: details };
/**
 * Without as const the color would widen to string and lose its literal type when spread into the
 * typed map.
 */
const autoPay = { icon: 'ri-refresh-line', color: 'danger', url: autopay } as const;

/**
 * The order inside an entry matters: TenantAutopayNotInitiated sets 'warning' after the spread,
 * and would stay 'danger' if the two were turned round.
 */
export const tenantMoneyFeed: FeedKindConfigMap = {
  [FeedType.TenantInvoicesFromLandlord]: {
    ...invoice,
    title: $localize`New invoices`,
    message: $localize`You received {count} new invoices from {link}{landlord_name}{/link} .`,
    url: list,
  },
  [FeedType.TenantPropertyInvoices]: {
    ...invoice,
    title: $localize`New invoices`,
    message: $localize`You received {count} new invoices for property {b}{property_name}{/b} from {link} {landlord_name} {/link} .`,
    url: list,
  },
  [FeedType.TenantInvoice]: {
    ...invoice,
    title: $localize`New invoice`,
    message: $localize`You received a new invoice {html amount} {link}by {landlord_name}{/link} .`,
    url: subject,
  },
  [FeedType.TenantMaintenanceInvoice]: {
    ...invoice,
    title: $localize`New invoice`,
    message: $localize`You received a new invoice {html description} for property {b}{property_name}{/b} {link}by {landlord_name}{/link} .`,
    links: [request],
    url: subject,
  },
  [FeedType.PaymentAccountTransferFailedSender]: {
    ...commonFeed[FeedType.PaymentAccountTransferFailedSender]!,
    // It is open again, and can be paid there.
    url: (about) => details(about) ?? list(),
  },
  [FeedType.PaymentAccountTransferSucceededSender]: {
    ...commonFeed[FeedType.PaymentAccountTransferSucceededSender]!,
    // Takes the transaction's page, or the list when details gives null or undefined. The icon and
    // text come from the common map. The exclamation mark is no check at run time: if the key were
    // gone there, the spread would add nothing and only url would be left.
    url: (about) => details(about) ?? list(),
  },
  [FeedType.TransactionPaymentOnlineCreatedGeneral]: {
    ...payment,
    title: $localize`Online payment`,
    message: $localize`You received {link}{html description} online payment {/link} from {sender_name}.`,
  },
  [FeedType.TransactionPaymentOnlineCreated]: {
    ...payment,
    title: $localize`Online payment`,
    message: $localize`You received {link}{html description} online payment {/link} from {sender_name} for property {b}{property_name}{/b} .`,
  },
  [FeedType.TransactionPaymentOnlineFailedGeneral]: {
    ...payment,
    color: 'danger',
    title: $localize`Online payment failed`,
    message: $localize`Online payment for {link}{html description} online payment {/link} {type} {client_name} has failed. Please, contact payer for further details.`,
  },
  [FeedType.TransactionPaymentOnlineFailed]: {
    ...payment,
    color: 'danger',
    title: $localize`Online payment failed`,
    message: $localize`Online payment for {link}{html description} online payment {/link} {type} {client_name} for property {b}{property_name}{/b} has failed. Please, contact payer for further details.`,
  },
  [FeedType.TransactionPaymentOnlineCancelledGeneral]: {
    ...payment,
    color: 'danger',
    title: $localize`Online payment cancelled`,
    message: $localize`Online payment for {link}{html description} online payment {/link} {type} {client_name} has cancelled. Please, contact payer for further details.`,
  },
  [FeedType.TransactionPaymentOnlineCancelledPayee]: {
    ...payment,
    color: 'danger',
    title: $localize`Online payment cancelled`,
    message: $localize`Online payment for {link}{html description} online payment {/link} {type} {client_name} for property {b}{property_name}{/b} has cancelled. Please, contact payer for further details.`,
  },
  [FeedType.TransactionPaymentOnlineCancelledPayer]: {
    ...payment,
    title: $localize`Online payment cancelled`,
    message: $localize`You have canceled the payment for {link}{html description} online payment {/link} {type} {client_name} for property {b}{property_name}{/b} .`,
  },
  [FeedType.TenantAutopayLimit]: {
    ...autoPay,
    title: $localize`Auto Pay failed`,
    message: $localize`Auto Pay functionality for your {brand} account has failed to initiate the payment due to Online Payments account limit.`,
  },
  [FeedType.TenantAutopayNotInitiated]: {
    ...autoPay,
    color: 'warning',
    title: $localize`Auto Pay can't start`,
    message: $localize`Auto Pay can not be initiated tomorrow. Please, {link}contact our support team{/link} for the further details.`,
    links: [() => '/support/add/scenario'],
  },
  [FeedType.TenantAutopayStopped]: {
    ...autoPay,
    title: $localize`Auto Pay stopped`,
    message: '{said}: {reason_text}.',
    // Fills both placeholders of the message, which holds no words of its own to translate.
    // Expired begins with 'This was the last payment', any other reason with 'Your automatic
    // payment has stopped'. The second half is looked up in a table made for the brand; a reason
    // it doesn't know gives 'Your automatic payment has stopped: something has changed.'
    words: ({ brand, reason }) => ({
      said: reason === AutopayStopReason.Expired ? $localize`This was the last payment` : $localize`Your automatic payment has stopped`,
      reason_text: autopayStopReasonI18n(String(brand))[reason as never] ?? $localize`something has changed`,
    }),
  },
  [FeedType.PaymentSetup]: {
    icon: 'ri-bank-line',
    title: $localize`Pay rent online`,
    message: $localize`Now you can pay rent online with no convenience fee. {link}Set up & verify{/link} your Dwolla account right now (US only).`,
    links: [() => '/settings/payments'],
    url: () => '/settings/payments',
  },
};
