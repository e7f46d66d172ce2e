/*
 * Describes the feed entries for an owner: a welcome, connection requests, agreements to sign,
 * invoices and online payments. Invoices and payments lead to the transaction list, while an
 * agreement opens by its id. Where a message has {link} marks, links gives their targets in the
 * order of the marks.
 */
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { FeedType } from '../../api/feed-type';
import { type FeedDetails, type FeedKindConfigMap, linkTo } from '../../shared/feed-kind';

/**
 * A function and not the bare path, because url and links take functions of the details; this one
 * ignores them.
 */
const list = () => TransactionRoute.List;
/**
 * Base for the single and the plural invoice entry. No invoice id is read, so both open the list.
 */
const invoice = { icon: 'ri-file-list-3-line', links: [list], url: list };

/**
 * The welcome text marks reports, messages and support in that sequence, and its links must keep
 * to it. For agreements the id becomes part of the path: agreement_id 12 leads to
 * /agreement/12/terms.
 */
export const kinds: FeedKindConfigMap = {
  [FeedType.OwnerWelcome]: {
    icon: 'ri-home-smile-line',
    title: $localize`Welcome!`,
    message: $localize`Welcome to {brand}, your personal cloud office for all your rental information. In this news feed you'll get a real-time notifications so you don't miss important messages.{br}{br}To start using {brand} :{br}-accept connection request from your manager{br}- {link}view reports{/link}{br}- {link}communicate{/link} within the system{br}Please note, you must have an active connection with your manager to view reports. Have fun! If you have any questions, our {link}support team{/link} is ready to help.`,
    links: [() => '/reports', () => MessengerRoute.List, () => '/support'],
  },
  [FeedType.OwnerConnectionRequest]: {
    icon: 'ri-user-add-line',
    color: 'progress',
    title: $localize`Connection request`,
    message: $localize`You received a new connection request from {b}{senderFullName}.{/b}`,
    // Loads the common connection buttons only when called, not along with this map.
    buttons: () => import('../common/invitation-feed-connection.component').then((file) => file.InvitationFeedConnectionComponent),
    // Open while the request is neither accepted, declined nor deleted; one filled value of the
    // three closes it.
    isOpen: ({ accepted_at, declined_at, deleted_at }: FeedDetails) => !accepted_at && !declined_at && !deleted_at,
  },
  [FeedType.OwnerAgreementSendToSign]: {
    icon: 'ri-file-list-3-line',
    title: $localize`The Property Management Agreement sent to sign`,
    message: $localize`{manager_name} has sent {owners_name} an invitation to sign the property management agreement #{agreement_number}`,
    url: linkTo((id) => `/agreement/${id}/terms`, 'agreement_id'),
  },
  [FeedType.OwnerInvoiceReceived]: {
    ...invoice,
    title: $localize`New invoice`,
    message: $localize`You received a new invoice {html amount} {link}by {landlord_name}{/link} .`,
  },
  [FeedType.OwnerInvoicesReceived]: {
    ...invoice,
    title: $localize`New invoices`,
    message: $localize`You received {count} new invoices for property {b}{property_name}{/b} from {link}{landlord_name}{/link} .`,
  },
  [FeedType.TransactionPaymentOnlineCreated]: {
    icon: 'ri-money-dollar-circle-line',
    title: $localize`Online payment`,
    message: $localize`You received {link}{html description} online payment{/link} from {sender_name} for property {b}{property_name}{/b} .`,
    links: [list],
    url: list,
  },
};
