/*
 * Describes the tenant's entries about the home: connection requests, notices, leases, insurance,
 * offers, maintenance and the property board. Helpers at the top turn details into addresses, and
 * presets hold what a group of entries shares. Buttons are given as import functions, so their
 * code is fetched only when one is called. Where a message needs a word that depends on the
 * details, a words function supplies it.
 */
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { RentalRoute, RentalViewTab } from '@app/features/rentals/api/rental-route';
import { FeedType } from '../../api/feed-type';
import { type FeedKindConfigMap, linkTo } from '../../shared/feed-kind';

/**
 * Names under which the lease id may stand in the details. The four links below share the list, so
 * another name needs adding only here.
 */
const LEASE = ['id', 'leaseId', 'lease_id'];
const rental = linkTo(RentalRoute.View, ...LEASE);
/**
 * Lease 8 gives the main rental route followed by /8/agreement. This one is for agreements that
 * wait for a signature; those merely shared open a tab of the rental's page instead.
 */
const agreement = linkTo((id) => `${RentalRoute.Main}/${id}/agreement`, ...LEASE);
/**
 * The query is appended to the finished address, so RentalRoute.View must not return one that
 * already has a question mark. The insurance link relies on the same.
 */
const agreements = linkTo((id) => `${RentalRoute.View(id)}?tab=${RentalViewTab.Agreement}`, ...LEASE);
const insurance = linkTo((id) => `${RentalRoute.View(id)}?tab=${RentalViewTab.Insurance}`, ...LEASE);
/**
 * Reads no details: a board entry leads to the publications as a whole, not to the single post or
 * comment.
 */
const board = () => MessengerRoute.Publications;

const lease = { icon: 'ri-file-list-3-line' };
/**
 * Brings the button along with the icon and target, so an entry that spreads this needs no buttons
 * of its own.
 */
const insured = {
  icon: 'ri-shield-check-line',
  url: insurance,
  // The button hides itself when the entry has neither a lease id nor a usable outside address, so
  // no isOpen is needed here.
  buttons: () => import('./rental-feed-get-insurance.component').then((file) => file.RentalFeedGetInsuranceComponent),
};
/**
 * The board is given twice, once for the {link} part of the message and once as the entry's own
 * target.
 */
const post = { icon: 'ri-discuss-line', links: [board], url: board };

/** Of the home that somebody rents, and of those who live around it. */
export const tenantRentalFeed: FeedKindConfigMap = {
  [FeedType.TenantConnectionRequest]: {
    icon: 'ri-user-add-line',
    color: 'progress',
    title: $localize`Connection request`,
    message: $localize`You received a new connection request from {b}{senderFullName}.{/b} Accept the request to view shared pages, transact, communicate and submit maintenance requests online.`,
    // The then step unwraps the module, so the promise gives the component class itself.
    buttons: () => import('../common/invitation-feed-connection.component').then((file) => file.InvitationFeedConnectionComponent),
    // One truthy field is enough to close the request: with declined_at set and the other two
    // empty this is false. All three must be empty for it to stay open.
    isOpen: ({ accepted_at, declined_at, deleted_at }) => !accepted_at && !declined_at && !deleted_at,
  },
  [FeedType.Notice]: {
    icon: 'ri-file-text-line',
    title: $localize`You have a new notice`,
    message: $localize`Important!!! You received a new {notice_title} notice from {landlord_name}`,
    url: linkTo((id) => `${MessengerRoute.List}?clientId=${encodeURIComponent(id)}&channel=client`, 'threadId'),
  },
  [FeedType.NoticeSignByTenant]: {
    icon: 'ri-file-text-line',
    color: 'progress',
    title: $localize`You have a new notice to sign`,
    message: $localize`Important!!! You received a new {notice_title} notice from {landlord_name} to sign`,
    url: linkTo((id) => `/notice/${id}/sign`, 'notice_id'),
  },
  [FeedType.LeaseShared]: {
    ...lease,
    title: $localize`New lease`,
    message: $localize`{landlord_name} has shared the lease #{lease_number} for {property_info} with you.`,
    url: rental,
  },
  [FeedType.LeaseAgreementSign]: {
    ...lease,
    color: 'progress',
    title: $localize`Agreements to sign`,
    message: $localize`{landlord_name} has sent you agreements to sign for {property_info}.`,
    url: agreement,
  },
  [FeedType.LeaseAgreementShared]: {
    ...lease,
    title: $localize`New agreements`,
    message: $localize`{landlord_name} has sent you agreements for {property_info}.`,
    url: agreements,
  },
  [FeedType.LeaseInsuranceRequired]: {
    ...insured,
    color: 'warning',
    title: $localize`Insurance required`,
    message: $localize`{landlord_name} requires renters insurance for {property_info}.`,
  },
  [FeedType.InsuranceExpiring]: {
    ...insured,
    color: 'warning',
    title: $localize`Insurance expires soon`,
    message: $localize`Your Insurance will expire in {count_days} {days}. Make sure all your belongings remain safe and sound!{br}Get a great deal from Assurant.`,
    // A count of 1 gives 'day' and 5 gives 'days', and count_days is left alone. Zero, a missing
    // count or text that is no number is falsy after Number, so count_days is supplied too and the
    // message reads 'less than 1 day'.
    words: ({ count_days }) =>
      Number(count_days)
        ? { days: Number(count_days) === 1 ? $localize`day` : $localize`days` }
        : { count_days: $localize`less than 1`, days: $localize`day` },
  },
  [FeedType.InsuranceOffer]: {
    ...insured,
    title: $localize`Renters Insurance`,
    message: $localize`Make sure all your belongings remain safe and sound! Get Renters Insurance and feel comfortable in your new home no matter what.{br}Take advantage of great deals from Assurant!`,
  },
  [FeedType.MoversOffer]: {
    icon: 'ri-truck-line',
    title: $localize`Moving soon?`,
    message: $localize`Great News, {name}! Moving soon? We're here to help you find moving companies!{br}Get your free quotes and calculate the cost of your move right away!`,
    url: rental,
    // The button and the entry lead to different places: url opens the rental, while the button
    // opens the paid service page for the lease, or the offer's outside address if there is no
    // lease.
    buttons: () => import('./rental-feed-find-movers.component').then((file) => file.RentalFeedFindMoversComponent),
  },
  [FeedType.TenantMaintenanceResolved]: {
    icon: 'ri-tools-line',
    title: $localize`Request resolved`,
    message: $localize`{resolver_name} has resolved the maintenance request #{maintenance_request_number} {if has_property}for the {html property_info}{/if} . Check it out!`,
    url: linkTo(MaintenanceRoute.View, 'maintenance_request_id'),
  },
  [FeedType.BoardPost]: {
    ...post,
    title: $localize`New board post`,
    message: $localize`There is a new property board post {post_title} {property_address}. {link}Check it out{/link} !`,
  },
  [FeedType.BoardPostComment]: {
    ...post,
    title: $localize`New comment`,
    message: $localize`There is a new comment on property post {post_title}. {link}Check it out{/link} !`,
  },
  [FeedType.BoardComment]: {
    ...post,
    title: $localize`New comment`,
    message: $localize`There is a new {post_title} property board comment. {link}Check it out{/link} !`,
  },
};
