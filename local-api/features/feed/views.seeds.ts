/*
 * Seeds the marks that show which feed rows each user has already read.
 */
import { seeds } from '../../core/feature';
import { feedTable } from '../../core/tables';
import { userTable } from '../../core/user';
import { views } from './feed';

/** Everybody has read all but the newest third. */
export const viewSeeds = seeds(views, (seeded) => {
  const seen = seeded.all(userTable).flatMap(({ id: user_id, accountId }) => {
    const items = seeded.by(feedTable, 'accountId', accountId);
    // Rounds down: of 10 rows 6 are read, of a single row none.
    return items.slice(0, Math.floor((items.length * 2) / 3)).map(({ id: feed_id }) => ({ feed_id, user_id }));
  });
  return seen.map((view, index) => ({ id: index + 1, ...view }));
});
