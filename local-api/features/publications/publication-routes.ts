/*
 * Serves the board to landlords and tenants over HTTP, counts unread posts and tells open windows
 * about changes. Both sides share the routes for reading and commenting, while writing posts and
 * the lists to choose from exist under the landlord path alone. Opening a post or answering it
 * also moves the reader's mark, which the counter reads and which toldPublications passes on to
 * that reader's windows.
 */
import { CounterType } from '@app/core/counters/counter-type';
import { UserRoleHelper } from '@app/core/user/user-role';
import { PublicationCommentConfig, PublicationEvent } from '@app/features/messenger/api/publication';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { beforeLanding, counters, routes } from '../../core/feature';
import { allOptional, anything, choice, idOf, maybe, optional, text, whole } from '../../core/fields';
import { listRecords } from '../../core/listing';
import { listeners, userChannel } from '../../core/realtime';
import { mayDo, userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { filesSent } from '../files/row-files';
import { leaseRoommates, leases } from '../leases/leases';
import { properties } from '../properties/properties';
import {
  type PublicationRow,
  comments,
  isClosed,
  isReader,
  isUnread,
  lastActivityOf,
  markAsRead,
  mayDelete,
  publicationFiles,
  publications,
  views,
} from './publications';

const MARKUP = 50_000;
/**
 * Further files are cut off without an error: of seven sent, the first five go on.
 */
const FILES = 5;

const fields = {
  title: text(200),
  body: text(MARKUP),
  // Without one it is for everybody.
  property_id: maybe(idOf('property')),
  files: filesSent,
  is_allow_comments: optional(choice([0, 1])),
  // Whoever has signed in is the author.
  user_id: anything,
};

const tell = (call: Call, post: PublicationRow) => call.record(publications, post, ['files']);

/** The newest activity comes first. */
function list(call: Call) {
  // The activity is worked out once for each post before sorting, since it goes through the
  // comments. Times compare as text, and on a tie the higher id comes first.
  const found = [...call.store.all(publications)]
    .map((post) => ({ post, at: lastActivityOf(post, call.store) }))
    .sort((one, other) => other.at.localeCompare(one.at) || other.post.id - one.post.id);
  return listRecords(
    call,
    publications,
    ['files'],
    found.map(({ post }) => post),
  );
}

function open(call: Call) {
  const post = call.row(publications);
  // Marking comes before telling, so that last_viewed_at in the answer already counts this visit.
  markAsRead(call, post);
  return tell(call, post);
}

function create(call: Call) {
  // user_id is taken out and dropped, as author and account come from whoever is signed in. A
  // missing property_id becomes null, and comments are on unless 0 is sent.
  const { files, user_id: _user, property_id = null, is_allow_comments = 1, ...sent } = call.body(fields);
  const { id, accountId } = call.me;
  const post = call.store.add(publications, { ...sent, accountId, author_id: id, property_id, is_allow_comments, created_at: call.now });
  publicationFiles.keep(call, post.id, { files: files?.slice(0, FILES) });
  markAsRead(call, post);
  return tell(call, post);
}

function change(call: Call) {
  const { id } = call.row(publications);
  const { files, user_id: _user, ...sent } = call.body(allOptional(fields));
  const post = call.store.change(publications, id, sent);
  // When the request names no files, this hands over undefined and not an empty list.
  publicationFiles.keep(call, id, { files: files?.slice(0, FILES) });
  return tell(call, post);
}

/** Landlords can always answer, as long as the house is theirs. */
function comment(call: Call) {
  const { post_id, message } = call.body({ post_id: whole(1, Infinity), message: text(PublicationCommentConfig.MAX_COMMENT_LENGTH) });
  const post = call.row(publications, post_id);
  // Landlords get past is_allow_comments 0 by their role, but an archived property shuts out both
  // sides.
  const isOpen = UserRoleHelper.isLandlordStackRole(call.me.role) || post.is_allow_comments;
  if (!isOpen || isClosed(post, call)) throw forbidden('Commenting this post is not available');
  // The comment has to be stored before markAsRead runs. The other way round, a post without news
  // would get no new mark, and the writer's own comment would then make it unread.
  const added = call.store.add(comments, { post_id, message, user_id: call.me.id, created_at: call.now });
  // Who answers has seen what there was.
  markAsRead(call, post);
  return call.record(comments, added);
}

function removeComment(call: Call): void {
  const found = call.row(comments);
  if (!mayDelete(found, call)) throw forbidden('Only its writer can delete this comment.');
  call.store.remove(comments, found.id);
}

/**
 * Since reverse works in place, a copy is turned around.
 */
const newestFirst = (call: Call) => [...call.store.all(comments)].reverse();

export const publicationRoutes = routes((api) => {
  const access = { section: 'messages' };
  for (const path of ['/landlord/publications', '/tenant/publications']) {
    api.get(path, access, list);
    api.get(`${path}/comments`, access, (call) => listRecords(call, comments, [], newestFirst(call)));
    api.post(`${path}/comments`, access, comment);
    // Asks for 'view' alone, because tenants may delete what they wrote themselves. The decision
    // falls in removeComment.
    api.delete(`${path}/comments/:id`, { ...access, action: 'view' }, removeComment);
    api.get(`${path}/:id`, access, open);
  }
  api.post('/landlord/publications', access, create);
  api.put('/landlord/publications/:id', access, change);
  api.delete('/landlord/publications/:id', access, (call) => call.removeWhole(publications, call.row(publications).id));

  api.get('/landlord/publications/authors', access, (call) => {
    // The account id is also the id of a user, who is thereby listed even without a post. Authors
    // whose user is gone drop out at the lookup below.
    const authors = new Set([call.me.accountId, ...call.rows(publications).map(({ author_id }) => author_id)]);
    const known = [...authors].flatMap((id) => call.store.find(userTable, id) ?? []);
    return { list: known.map((user) => ({ key: user.id, value: nameOf(user) })) };
  });
  api.get('/landlord/publications/properties', access, (call) => ({
    list: call
      .rows(properties)
      .filter(({ archived_at }) => !archived_at)
      .map(({ id, name }) => ({ key: id, value: name })),
  }));
  api.get('/landlord/publications/tenants', access, (call) => ({
    list: call.rows(clients, { roles: ['tenant'] }).map((client) => ({ key: client.id, value: nameOf(client) })),
  }));
});

/**
 * Leases and roommates belong here because isReader derives a tenant's homes from them: a changed
 * lease can alter the count though no post was touched.
 */
const tables = [publications, comments, views, leases, leaseRoommates];

export const boardCounter = counters(tables, {
  [CounterType.BoardPosts]: (call) => call.rows(publications).filter((post) => isUnread(post, call)).length,
});

/** Whoever may read a post sees at once what happens to it. */
export const toldPublications = beforeLanding((work) => {
  const { data, store } = work;
  // A comment counts as a change of its post. One whose post is gone is dropped.
  const commented = work.changed(comments).flatMap(({ post_id }) => store.find(publications, post_id) ?? []);
  const changed = [...work.changed(publications), ...commented];
  // A changed view concerns its reader alone. When a tenant opens an unread post, that tenant's
  // windows are told, while a new comment reaches the listeners who may read the post.
  const readers = new Set(work.changed(views).map(({ user_id }) => user_id));
  if (!changed.length && !readers.size) return;
  for (const id of listeners(data)) {
    const user = store.find(userTable, id);
    const isTold = !!user && mayDo(user, 'messages', 'view') && changed.some((post) => isReader(post, user, work));
    // The mark goes in each window of whoever has read it.
    if (isTold || readers.has(id)) {
      // The event carries no post, and a listener gets one however many posts have changed.
      work.emit(userChannel(id), PublicationEvent.Changed);
    }
  }
});
