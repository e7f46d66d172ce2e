/*
 * Delivers the news that is due for one user as a single batch.
 */
import { job } from '../../core/feature';
import { WAITED, deliver } from '../../core/sending';
import { waitingNewsTable } from '../../core/tables';
import { isWithdrawn, userTable } from '../../core/user';

/** All that has waited for this morning, as one. */
export const waitingNews = job(WAITED, (userId: number, work) => {
  const { store, time } = work;
  const news = store.by(waitingNewsTable, 'userId', userId).filter(({ due }) => due <= time);
  const user = store.find(userTable, userId);
  // Removed before the checks below, so news for a missing or withdrawn user is dropped and does
  // not come up again.
  for (const { id } of news) store.remove(waitingNewsTable, id);
  if (!user || !news.length || [user.id, user.accountId].some((id) => isWithdrawn(id, store))) return;
  deliver(
    work,
    user,
    news.map(({ id: _id, userId: _userId, due: _due, ...each }) => each),
  );
});
