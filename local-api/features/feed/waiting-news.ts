import { job } from '../../core/feature';
import { waitingNewsTable } from '../../core/tables';
import { userTable } from '../../core/user';
import { WAITED } from '../../core/work';

/** All that has waited for this morning, as one. */
export const waitingNews = job(WAITED, (userId: number, work) => {
  const { store, time } = work;
  const news = store.by(waitingNewsTable, 'userId', userId).filter(({ due }) => due <= time);
  const user = store.find(userTable, userId);
  for (const { id } of news) store.remove(waitingNewsTable, id);
  if (!user || !news.length) return;
  work.deliver(
    user,
    news.map(({ id: _id, userId: _userId, due: _due, ...each }) => each),
  );
});
