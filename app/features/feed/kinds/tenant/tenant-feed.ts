/*
 * Joins the tenant's maps under the name kinds, which the feed list reads after loading the role's
 * module.
 */
import type { FeedKindConfigMap } from '../../shared/feed-kind';
import { tenantMoneyFeed } from './tenant-money-feed';
import { tenantRentalFeed } from './tenant-rental-feed';
import { tenantRenterFeed } from './tenant-renter-feed';

export const kinds: FeedKindConfigMap = { ...tenantRentalFeed, ...tenantRenterFeed, ...tenantMoneyFeed };
