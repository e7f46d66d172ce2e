/*
 * Sends feed news about the board: a new post goes to tenants who may read it, a new comment to
 * the others who have commented on the same post. Both ask isReader about each person, so somebody
 * who has moved out hears nothing more.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { addedTo } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { properties } from '../properties/properties';
import { comments, isReader, publications } from './publications';

/** Those who live there. */
export const newPosts = feedNews((work) => {
  const { store } = work;
  for (const post of addedTo(work, publications)) {
    const home = store.find(properties, post.property_id);
    // Clients of any role come in here, and isReader narrows them down. The set gives one notice
    // to a user who stands in two client rows.
    const tenants = new Set(store.by(clients, 'accountId', post.accountId).map(({ relation_id }) => relation_id));
    for (const id of tenants) {
      const user = store.find(userTable, id);
      if (!user || !isReader(post, user, work)) continue;
      work.notify(user.id, FeedType.BoardPost, { post_title: post.title, property_address: home ? `at ${home.name}` : '' });
    }
  }
});

/** Those who have said something there themselves. */
export const newComments = feedNews((work) => {
  const { store } = work;
  for (const { post_id, user_id } of addedTo(work, comments)) {
    const post = store.find(publications, post_id)!;
    const isLandlord = store.find(userTable, user_id)?.accountId === post.accountId;
    const talking = new Set(store.by(comments, 'post_id', post_id).map((comment) => comment.user_id));
    for (const id of talking) {
      const user = store.find(userTable, id);
      // The new comment puts its own writer into the set, so that id is skipped.
      if (id === user_id || !user || !isReader(post, user, work)) continue;
      work.notify(id, isLandlord ? FeedType.BoardPostComment : FeedType.BoardComment, { post_title: post.title });
    }
  }
});
