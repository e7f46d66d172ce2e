/*
 * Joins four maps into the landlord's feed; if two held the same type, the later spread would win.
 */
import type { FeedKindConfigMap } from '../../shared/feed-kind';
import { affiliateFeed } from '../common/affiliate-feed';
import { paymentFeed } from '../common/payment-feed';
import { landlordHomesFeed } from './landlord-homes-feed';
import { landlordPeopleFeed } from './landlord-people-feed';

export const kinds: FeedKindConfigMap = { ...landlordPeopleFeed, ...landlordHomesFeed, ...paymentFeed, ...affiliateFeed };
