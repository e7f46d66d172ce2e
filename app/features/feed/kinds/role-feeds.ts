import type { Portal } from '@app/core/portals/portal';
import type { FeedKindConfigMap } from '../shared/feed-kind';

/** Each role loads its own kinds with the page. */
export const roleFeeds: Partial<Record<Portal, () => Promise<{ kinds: FeedKindConfigMap }>>> = {
  landlord: () => import('./landlord/landlord-feed'),
  owner: () => import('./owner/owner-feed'),
  professional: () => import('./professional/professional-feed'),
  tenant: () => import('./tenant/tenant-feed'),
};
