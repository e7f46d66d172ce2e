import type { Portal } from '@app/core/portals/portal';
import { feedKinds } from '../api/feed-kinds';
import { commonFeed } from './common/common-feed';
import { roleFeeds } from './role-feeds';

it.each(Object.entries(roleFeeds))('the host tells a %s all that their feed can show, and nothing else', async (portal, load) => {
  const { kinds } = await load();
  expect(Object.keys(kinds).sort()).toEqual([...feedKinds[portal as Portal]!].sort());
});

it('everybody is told what every feed can show', () => expect(Object.keys(commonFeed).sort()).toEqual([...feedKinds.everyone!].sort()));
