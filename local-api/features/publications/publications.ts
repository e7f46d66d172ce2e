/*
 * Holds the board's posts, comments and reading marks, with the rules on who sees what. isReader
 * decides about a post, and a comment is visible with its post. Unread is not stored but worked
 * out by comparing the latest activity with the reader's mark, which markAsRead moves. What a
 * record tells about people depends on who asks: landlords get their contacts and the list of
 * tenants, others just names.
 */
import { UserRoleHelper } from '@app/core/user/user-role';
import { toTypedText } from '@app/features/messenger/api/message-text';
import type { PublicationCommentRecord, PublicationPerson, PublicationRecord } from '@app/features/messenger/api/publication';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { type RowOf, goesWith, resource, table } from '../../core/feature';
import { during, oneOf } from '../../core/rules';
import type { Row, Rows } from '../../core/store';
import { type Clock, type User, userTable } from '../../core/user';
import { type ClientRow, clientFiles, clients } from '../contacts/clients';
import { contactIn } from '../contacts/connected';
import { nameOf } from '../contacts/name-of';
import { rowFiles } from '../files/row-files';
import { isRunning } from '../leases/lease-status';
import { leaseRoommates, leases } from '../leases/leases';
import { properties } from '../properties/properties';

/**
 * These parts of the record are worked out for each reader under attributes below, so the stored
 * row leaves them out.
 */
type Told = 'last_activity_at' | 'last_viewed_at' | 'isArchived' | 'author' | 'property' | 'tenants';

/**
 * A property_id of null addresses all houses of the account.
 */
export interface PublicationRow extends Omit<RowOf<PublicationRecord>, Told> {
  accountId: number;
  author_id: number;
  property_id: number | null;
}

export interface CommentRow extends Omit<RowOf<PublicationCommentRecord>, 'user' | 'rules'> {
  post_id: number;
  user_id: number;
}

/** Until when somebody has read a post with its comments. */
export const views = table<Row & { post_id: number; user_id: number; viewed_at: string }>('publication_view');

export const publicationFiles = rowFiles('publication');

/** The homes in which somebody lives who is a tenant of that landlord. */
export const homesOf = (user: User, accountId: number, clock: Clock): Set<number> =>
  new Set(
    clock.store
      .by(clients, 'relation_id', user.id)
      .filter((client) => client.accountId === accountId)
      .flatMap(({ id }) => clock.store.by(leaseRoommates, 'contact_id', id))
      .flatMap(({ lease_id }) => clock.store.find(leases, lease_id) ?? [])
      .filter((lease) => isRunning(lease, clock))
      .map(({ property_id }) => property_id),
  );

/** Who lives there reads older posts as well. */
export function isReader({ accountId, property_id }: PublicationRow, user: User, clock: Clock): boolean {
  // People on the landlord's side read by account, whatever the property. For anybody else, a home
  // under a running lease decides.
  if (UserRoleHelper.isLandlordStackRole(user.role)) return accountId === user.accountId;
  const homes = homesOf(user, accountId, clock);
  // With homes {101}, a post for 101 or for null is readable and one for 102 is not. Without a
  // running lease even the posts for everybody are closed.
  return property_id ? homes.has(property_id) : homes.size > 0;
}

/** Tenants in a house, or in any house of the landlord. */
function tenantsOf({ accountId, property_id }: PublicationRow, clock: Clock): readonly ClientRow[] {
  const { store } = clock;
  // This goes the way of homesOf backwards, from leases over roommates to contacts.
  const rented = property_id ? store.by(leases, 'property_id', property_id) : store.by(leases, 'accountId', accountId);
  const ids = rented
    .filter((lease) => isRunning(lease, clock))
    .flatMap(({ id }) => store.by(leaseRoommates, 'lease_id', id))
    .map(({ contact_id }) => contact_id);
  // A contact in two running leases is told once, and one whose client row is gone is left out.
  return [...new Set(ids)].flatMap((id) => store.find(clients, id) ?? []);
}

/**
 * Here id is the contact's, whereas tellPerson falls back to the id of the user with client_id
 * null. Whoever reads the result has to look at client_id to know which of the two it is.
 */
const tellClient = (client: ClientRow, call: Call): Frozen<PublicationPerson> => ({
  id: client.id,
  name: nameOf(client),
  avatar: clientFiles.one('avatar').made(client, call),
  client_id: client.id,
});

/** Landlords see their contact, all others the name alone. */
export function tellPerson(userId: number, call: Call): Frozen<PublicationPerson> | null {
  const { me, store } = call;
  const user = store.find(userTable, userId);
  const client = contactIn(call, me.accountId, userId);
  if (client && UserRoleHelper.isLandlordStackRole(me.role)) return tellClient(client, call);
  // Null means that the user is gone. Comments replace it with 'Deleted user', while the author of
  // a post stays null.
  return user ? { id: user.id, name: nameOf(user), avatar: null, client_id: null } : null;
}

/**
 * Starts from the post's own time, so a post without comments still has an activity. Times compare
 * as text, which needs one format that sorts by time.
 */
export const lastActivityOf = ({ id, created_at }: PublicationRow, store: Rows): string =>
  store.by(comments, 'post_id', id).reduce((last, comment) => (comment.created_at > last ? comment.created_at : last), created_at);

/**
 * There is at most one mark for a post and a user as long as marks are written through markAsRead,
 * which changes a known one.
 */
const viewOf = ({ id }: PublicationRow, { me, store }: Call) => store.by(views, 'post_id', id).find(({ user_id }) => user_id === me.id);

/** Nobody has to open what they have written themselves. */
const viewedAt = (post: PublicationRow, call: Call): string | null =>
  viewOf(post, call)?.viewed_at ?? (post.author_id === call.me.id ? post.created_at : null);

export function isUnread(post: PublicationRow, call: Call): boolean {
  const viewed = viewedAt(post, call);
  // Equal times count as read. With a mark of 10:00, a comment from 10:05 makes the post unread
  // and one from 10:00 does not. Authors start with the creation time as their mark, so their own
  // new post is read.
  return !viewed || lastActivityOf(post, call.store) > viewed;
}

export function markAsRead(call: Call, post: PublicationRow): void {
  // Opening a post without news writes nothing. Otherwise each visit would change views, and
  // toldPublications would send the reader's windows an event for it.
  if (!isUnread(post, call)) return;
  const known = viewOf(post, call);
  if (known) call.store.change(views, known.id, { viewed_at: call.now });
  else call.store.add(views, { post_id: post.id, user_id: call.me.id, viewed_at: call.now });
}

/**
 * A post for everybody has no property that could be archived, so it stays open.
 */
export const isClosed = ({ property_id }: PublicationRow, { store }: Pick<Call, 'store'>): boolean =>
  !!store.find(properties, property_id)?.archived_at;

/** As the rows of the board show it. */
const toText = (markup: string): string => toTypedText(markup.replace(/<[^>]*>|&nbsp;/g, ' '));

/**
 * Applied to the search and to the text alike, so that case and spacing can't keep them apart.
 */
const toWords = (text: string): string => text.replace(/\s+/g, ' ').trim().toLowerCase();

export const publications = resource<PublicationRow, PublicationRecord>({
  type: 'publication',
  section: 'messages',
  property: 'property_id',
  // The same rule serves the news and the events, so a change in isReader reaches those too.
  visible: (post, call) => isReader(post, call.me, call),
  hidden: { author_id: true, property_id: true },
  attributes: {
    last_activity_at: (post, { store }) => lastActivityOf(post, store),
    last_viewed_at: viewedAt,
    isArchived: isClosed,
    author: ({ author_id }, call) => tellPerson(author_id, call),
    property: ({ property_id }, { store }) => {
      const home = store.find(properties, property_id);
      return home ? { id: home.id, name: home.name, is_archived: !!home.archived_at } : null;
    },
    // Tenants get an empty list and so don't learn from a post who else lives there.
    tenants: (post, call) =>
      UserRoleHelper.isLandlordStackRole(call.me.role) ? tenantsOf(post, call).map((client) => tellClient(client, call)) : [],
  },
  relations: { files: publicationFiles.many('files') },
  filters: {
    // Looks for the whole phrase in one piece, not for its single words. Title and body are joined
    // by a space, so a match may begin in one and end in the other.
    q: ({ title, body }, asked) => toWords(`${title} ${toText(body)}`).includes(toWords(String(asked))),
    property_id: oneOf(({ property_id }) => property_id),
    author_id: oneOf(({ author_id }) => author_id),
    date: during(({ created_at }) => created_at),
  },
});

export const comments = resource<CommentRow, PublicationCommentRecord>({
  type: 'publication_comment',
  section: 'messages',
  visible: ({ post_id }, call) => !!call.seen(publications, post_id),
  hidden: { post_id: true, user_id: true },
  attributes: {
    user: ({ user_id }, call) => tellPerson(user_id, call) ?? { id: user_id, name: 'Deleted user', avatar: null, client_id: null },
    // Uses the check that removeComment makes, so the record and the route agree. mayDelete is
    // declared further down, which works because this runs after the module has loaded.
    rules: (comment, call) => ({ delete: { allowed: mayDelete(comment, call) } }),
  },
  filters: { post_id: oneOf(({ post_id }) => post_id) },
});

/** Everybody their own, and landlords all below their posts. */
export const mayDelete = ({ post_id, user_id }: CommentRow, call: Call): boolean =>
  user_id === call.me.id || (call.store.find(publications, post_id)?.accountId === call.me.accountId && call.may('messages', 'delete'));

/**
 * Ties comments to their post by post_id, as the next line does for views. The news and the rules
 * of deletion look up the post from there.
 */
export const commentsGo = goesWith(publications, comments, 'post_id');
export const viewsGo = goesWith(publications, views, 'post_id');
