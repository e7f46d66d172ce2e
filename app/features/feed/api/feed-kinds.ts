import type { ByPortal } from '@app/core/portals/portal';
import { FeedType } from './feed-type';

/**
 * What the feed of each role can show. Nobody is told anything else, so that the bell never counts what isn't there. A kind stands here
 * once its texts do.
 */
export const feedKinds: ByPortal<FeedType> = {
  everyone: [
    FeedType.PaymentAccountVerified,
    FeedType.PaymentAccountTransferFailedRecipient,
    FeedType.PaymentAccountTransferFailedSender,
    FeedType.PaymentAccountPayoutFailed,
    FeedType.PaymentAccountPayoutPaid,
    FeedType.PaymentAccountTransferCreatedRecipient,
    FeedType.PaymentAccountTransferCreatedSender,
    FeedType.PaymentAccountTransferSucceededSender,
    FeedType.PaymentAccountRestrictedSoon,
    FeedType.SystemFeed,
    FeedType.SponsoredFeed,
    FeedType.NewFeedbackFromSupport,
  ],
};
