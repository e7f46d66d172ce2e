/*
 * Describes how the four affiliate notices look: icon, colour, title, text and link targets, keyed
 * by feed type. Each entry spreads the shared icon first and then adds its own properties. The
 * texts carry placeholders in braces, and the entries in links belong to the {link} pairs of the
 * message. In the subscription notice the amount stands in an ordinary quoted string, so it stays
 * a literal dollar sign followed by the {amount} placeholder.
 */
import { FeedType } from '../../api/feed-type';
import type { FeedKindConfigMap } from '../../shared/feed-kind';

const affiliate = { icon: 'ri-hand-coin-line' };
/**
 * A function like other link targets, though it needs nothing from the item's details.
 */
const promotions = () => '/settings/affiliate/promotions';

/** Landlords and service pros earn by recommending the service. */
export const affiliateFeed: FeedKindConfigMap = {
  [FeedType.AffiliateJoined]: {
    ...affiliate,
    title: $localize`Affiliate Program`,
    message: $localize`You are now a participant of Affiliate Program. {link}Invite your friends{/link} to join {brand} and get rewarded.`,
    links: [promotions],
  },
  [FeedType.AffiliateCustomerSubscribed]: {
    ...affiliate,
    title: $localize`Affiliate Program`,
    message:
      $localize`One of your referrals has subscribed. Your affiliate program balance has increased to ` +
      '${amount}. ' +
      $localize`Check the details {link}here.{/link}`,
    links: [promotions],
  },
  [FeedType.UserAffiliateTerminated]: {
    ...affiliate,
    color: 'danger',
    title: $localize`Terminated Affiliate Program`,
    message: $localize`Hey! Just letting you know that the Affiliate Program for your account has been terminated. Please, {link}contact our support{/link} to learn more.`,
    links: [() => '/support/add/scenario'],
  },
  [FeedType.UserAffiliateReactivated]: {
    ...affiliate,
    color: 'progress',
    title: $localize`Reactivated Affiliate Program`,
    message: $localize`Hey! Just letting you know that the Affiliate Program for your account has been reactivated. Now you can continue to earn extra money.`,
  },
};
