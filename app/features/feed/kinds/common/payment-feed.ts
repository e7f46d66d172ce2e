/*
 * Describes the notices about online payments that were received, failed or cancelled. The shared
 * constants build on each other: the base has the icon and the link, and the failed and cancelled
 * variants add colour and title, so most entries add only a message. The General kinds leave the
 * property out of their text. The link inside a message goes to one transaction or to the list,
 * depending on how many transactions the details name.
 */
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { FeedType } from '../../api/feed-type';
import { type FeedKindConfigMap, type FeedLink, linkTo } from '../../shared/feed-kind';

/**
 * Takes its id from transaction_id, not from the transactions list that decides whether this link
 * is used.
 */
const invoice = linkTo(TransactionRoute.Details, 'transaction_id');
/** One payment may be for several invoices. */
const paid: FeedLink = (details) => ([details['transactions'] ?? []].flat().length === 1 ? invoice(details) : TransactionRoute.List);
/**
 * The link counts the transactions after flattening: a lone 7 or [7] gives one and opens that
 * transaction's page, [7, 8] gives two and opens the list, and a missing value gives none and
 * opens the list as well.
 */
const payment = { icon: 'ri-money-dollar-circle-line', links: [paid] };
/**
 * The const assertion keeps the colour as the literal 'danger'; widened to a string, it would lose
 * the exact value when spread into the typed map.
 */
const failed = { ...payment, color: 'danger', title: $localize`Online payment failed` } as const;
const cancelled = { ...payment, color: 'danger', title: $localize`Online payment cancelled` } as const;

/** Online payments between two users, for everybody but tenants. */
export const paymentFeed: FeedKindConfigMap = {
  [FeedType.TransactionPaymentOnlineCreated]: {
    ...payment,
    title: $localize`Online payment`,
    message: $localize`You received {link}{html description} the online payment {/link} from {sender_name} for property {b}{property_name}{/b} .`,
    // This kind has an address of its own beside the link in its text: it is always the list, even
    // when the link opens a single transaction.
    url: () => TransactionRoute.List,
  },
  [FeedType.TransactionPaymentOnlineCreatedGeneral]: {
    ...payment,
    title: $localize`Online payment`,
    message: $localize`You received {link}{html description} the online payment {/link} from {sender_name}.`,
  },
  [FeedType.TransactionPaymentOnlineFailed]: {
    ...failed,
    message: $localize`Online payment for {link}{html description} online payment {/link} {type} {client_name} for property {b}{property_name}{/b} has failed. Please, contact payer for further details.`,
  },
  [FeedType.TransactionPaymentOnlineFailedGeneral]: {
    ...failed,
    message: $localize`Online payment for {link}{html description} online payment {/link} {type} {client_name} has failed. Please, contact payer for further details.`,
  },
  [FeedType.TransactionPaymentOnlineCancelledPayee]: {
    ...cancelled,
    message: $localize`Online payment for {link}{html description} online payment {/link} {type} {client_name} for property {b}{property_name}{/b} has cancelled. Please, contact payer for further details.`,
  },
  [FeedType.TransactionPaymentOnlineCancelledGeneral]: {
    ...cancelled,
    message: $localize`Online payment for {link}{html description} online payment {/link} {type} {client_name} has cancelled. Please, contact payer for further details.`,
  },
  [FeedType.TransactionPaymentOnlineCancelledPayer]: {
    ...cancelled,
    message: $localize`You have canceled the payment for {link}{html description} online payment {/link} {type} {client_name} for property {b}{property_name}{/b} .`,
  },
};
