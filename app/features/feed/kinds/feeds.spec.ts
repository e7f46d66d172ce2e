/*
 * Checks that the kinds announced per role and the texts written for them agree in both
 * directions.
 */
import type { Portal } from '@app/core/portals/portal';
import { feedKinds } from '../api/feed-kinds';
import { FeedType } from '../api/feed-type';
import { commonFeed } from './common/common-feed';
import { roleFeeds } from './role-feeds';

it.each(Object.entries(roleFeeds))('the host tells a %s all that their feed can show, and nothing else', async (portal, load) => {
  const { kinds } = await load();
  // Sorting makes the order irrelevant, and the copy keeps sort from reordering the shared list. A
  // kind listed twice fails, since object keys are unique.
  expect(Object.keys(kinds).sort()).toEqual([...feedKinds[portal as Portal]!].sort());
});

it('everybody is told what every feed can show', () => expect(Object.keys(commonFeed).sort()).toEqual([...feedKinds.everyone!].sort()));

it('each kind is for somebody: the host would drop it without a word', () => {
  const told = new Set(Object.values(feedKinds).flat());
  // Comparing with an empty array makes a failure print the forgotten types.
  expect(Object.values(FeedType).filter((type) => !told.has(type))).toEqual([]);
});
