import { UserRoleHelper } from '@app/core/user/user-role';
import { FeedType } from '@app/features/feed/api/feed-type';
import { userTable } from '../../core/user';
import { changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';

/** Somebody begins: once they have chosen what they are. */
export const welcomes = feedNews((work) => {
  for (const { now, before } of changesOf(work, userTable)) {
    const { id, accountId, role } = now;
    if (!role || before?.role === role || id !== accountId) continue;
    const once = { once: 'welcome', isNews: true };
    if (UserRoleHelper.isLandlordRole(role)) work.notify({ accountId }, FeedType.Welcome, {}, once);
    if (UserRoleHelper.isOwnerRole(role)) work.notify(id, FeedType.OwnerWelcome, {}, once);
    if (UserRoleHelper.isProfessionalRole(role)) work.notify(id, FeedType.ProfessionalWelcome, {}, once);
  }
});
