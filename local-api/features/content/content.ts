/*
 * Staff content of many types lives in one table, and each type's definition supplies the
 * endpoint, fields and permission for its routes. Reading goes through rowsOf, which narrows by
 * type and organization, then through tell, which flattens a row into the answer. Creating and
 * changing go through save, which runs check in full before it stores the row and then its avatar.
 * Sending is a separate step that hands the row to deliver and sets sent_at, after which check
 * refuses further changes.
 */
import { PromoPermission, SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import {
  type ContentRecord,
  ContentStatus,
  type ContentType,
  WebinarStatus,
  isEmptyValue,
} from '@app/back-office/content/api/content-type';
import { contentTypes } from '@app/back-office/content/api/content-types';
import { BlogRedirectType } from '@app/back-office/content/api/post-types';
import { CompanyId } from '@frontend/global/company/company';
import type { Call } from '../../core/call';
import { forbidden, invalid, notFound } from '../../core/errors';
import { resource, routes } from '../../core/feature';
import { choice, optional, text, whole } from '../../core/fields';
import type { Row } from '../../core/store';
import { closedFiles } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { chosenOrganization } from '../staff-users/access';
import { demandWhole, fieldsOf, inOneWay, refuseOlder } from './content-fields';
import { hasUnencryptedLinks, searched } from './content-words';
import { deliver, takeBack, tellReach } from './delivery';

export interface ContentRow extends Row {
  readonly accountId: number;
  readonly type: string;
  readonly organization: string;
  readonly status: ContentStatus | WebinarStatus;
  /**
   * The fields particular to the type. In answers, tell spreads them beside id and status instead
   * of nesting them.
   */
  readonly values: Readonly<Record<string, unknown>>;
  readonly created_at: string;
  readonly updated_at: string;
  /**
   * Null until the content is sent. Both check and send test it to refuse a second round, and tell
   * adds the reach only once it is set.
   */
  readonly sent_at: string | null;
  /** Counted by those who show it. */
  readonly figures?: Figures;
}

/**
 * All are optional because a row may carry no figures at all, in which case the reach is counted
 * from the deliveries when it is asked for.
 */
export interface Figures {
  readonly users_count?: number;
  readonly views_count?: number;
  readonly references_count?: number;
  readonly count_hide?: number;
}

/** Everything that staff write for others, of all types. */
export const content = resource<ContentRow, { type: 'content'; attributes: Omit<ContentRow, 'accountId' | 'id'> }>({
  type: 'content',
  visible: () => true,
});

export const contentFiles = rowFiles('content');

/** Everybody reads what is published, and nobody keeps it among their own files. */
export const filesOfContent = closedFiles(content, () => true);

/** What goes out to users is that of each organization, all else that of the main one. */
function organizationOf(call: Call, { isCommon, isSent }: ContentType): string {
  // Common types ignore the organization chosen by the staff member.
  if (isCommon) return CompanyId.Keystead;
  const chosen = chosenOrganization(call);
  // A type that is neither common nor sent can be handled only while the main organization is
  // chosen. With another one chosen, even reading ends in forbidden.
  if (!isSent && chosen !== CompanyId.Keystead) throw forbidden();
  return chosen;
}

/** Newest first. */
export function rowsOf(call: Call, type: ContentType): ContentRow[] {
  const own = organizationOf(call, type);
  // The reversal relies on the store giving rows in the order they were added. It works in place,
  // but on the new array that filter returns.
  return call.store
    .by(content, 'type', type.key)
    .filter(({ organization }) => organization === own)
    .reverse();
}

export function rowIn(call: Call, type: ContentType): ContentRow {
  // Searching within rowsOf means that an id of another type or another organization is answered
  // as not found, just like an id that doesn't exist.
  const row = rowsOf(call, type).find(({ id }) => id === call.id);
  if (!row) throw notFound();
  return row;
}

export function tell(call: Call, row: ContentRow): ContentRecord {
  const { id, created_at, figures, sent_at, status, updated_at, values } = row;
  return {
    id,
    created_at,
    sent_at,
    status,
    updated_at,
    ...values,
    avatar: contentFiles.one('avatar').made(row, call),
    meta: { views_count: figures?.views_count ?? 0 },
    ...(sent_at && tellReach(call, row)),
  };
}

/**
 * Compares trimmed and in lower case, so " News " collides with "news". It looks through the whole
 * type, across organizations, and leaves out the row with the given id so that a post doesn't
 * collide with itself. An empty value is never a duplicate.
 */
function demandOwn(call: Call, { key, uniqueKey }: ContentType, values: Readonly<Record<string, unknown>>, id?: number): void {
  if (!uniqueKey || isEmptyValue(values[uniqueKey])) return;
  const plain = (value: unknown) => String(value).trim().toLowerCase();
  const others = call.store.by(content, 'type', key).filter((row) => row.id !== id);
  const isTaken = others.some((row) => plain(row.values[uniqueKey]) === plain(values[uniqueKey]));
  if (isTaken) throw invalid({ [uniqueKey]: 'Another one has this already.' });
}

const redirectTypes = { [BlogRedirectType.Law]: contentTypes.laws, [BlogRedirectType.Blog]: contentTypes.blog };

/** It leads to another post that is there. */
function demandTarget(call: Call, { redirect }: Readonly<Record<string, unknown>>, id?: number): void {
  // Object() turns a missing or null redirect into an empty object, which can be destructured
  // without throwing.
  const { redirectable_id, redirectable_type } = Object(redirect) as { redirectable_id?: number; redirectable_type?: BlogRedirectType };
  if (!redirectable_id || !redirectable_type) return;
  // The target has to be among the rows this call may see, and a post can't lead to itself.
  const isThere = rowsOf(call, redirectTypes[redirectable_type]).some((row) => row.id === redirectable_id && row.id !== id);
  if (!isThere) throw invalid({ 'redirect.redirectable_id': 'Choose another post.' });
}

/** What is wrong with it is said before anything is kept. */
function check(call: Call, type: ContentType, row?: ContentRow) {
  // The stored avatar is a file and not part of the values, so it is put beside them here for the
  // checks below.
  const known = row && { ...row.values, avatar: contentFiles.one('avatar').made(row, call) };
  const fields = {
    ...fieldsOf(type),
    status: optional(choice(Object.values(type.isRecorded ? WebinarStatus : ContentStatus) as string[])),
    updated_at: optional(text(40)),
    id: optional(whole(1, 1e9)),
  };
  // Avatar, id, status and updated_at are split off so that only the type's own fields end up in
  // values. The id matters when there is no row, as in validation: it names the post to leave out
  // of the comparisons.
  const {
    avatar,
    id = row?.id,
    status,
    updated_at,
    ...sent
  } = call.body(fields, known) as {
    avatar?: never;
    id?: number;
    status?: ContentRow['status'];
    updated_at?: string;
  };
  if (row) refuseOlder(row, updated_at);
  // What has been sent is final, as copies of it or counts about it are already with users.
  if (row?.sent_at) throw invalid({}, 'This has been sent already.');
  // Sent fields lie over the stored ones, so a field left out of the request keeps its value.
  const values = inOneWay(type, { ...row?.values, ...sent });
  // The status sent wins, then the stored one. A new row with neither starts as Upcoming if its
  // type is recorded, otherwise as Published.
  const stands = status ?? row?.status ?? (type.isRecorded ? WebinarStatus.Upcoming : ContentStatus.Published);
  // An undefined avatar means that none was sent, so the present one counts towards completeness.
  // Any other value, null included, is judged as it was sent.
  demandWhole(type, stands, { ...values, avatar: avatar === undefined ? known?.avatar : avatar });
  demandOwn(call, type, values, id);
  demandTarget(call, values, id);
  return { avatar, status: stands, values };
}

export function save(call: Call, type: ContentType, row?: ContentRow): ContentRow {
  const organization = organizationOf(call, type);
  // The avatar is taken out here because it is kept as a file and must not land in the row.
  const { avatar, ...checked } = check(call, type, row);
  const changes = { ...checked, updated_at: call.stamp(row?.updated_at) };
  const kept = row
    ? call.store.change(content, row.id, changes)
    : call.store.add(content, {
        ...changes,
        accountId: call.me.accountId,
        type: type.key,
        organization,
        created_at: call.now,
        sent_at: null,
      });
  // This comes after the row is stored, since a new row has no id to attach the file to before
  // that.
  contentFiles.keep(call, kept.id, { avatar });
  return kept;
}

/** Long texts come with their markup. */
const MEGABYTES = 8;

export const contentRoutes = routes((api) => {
  // Webinars are taken out and get no routes from this loop.
  const { blog, feeds, webinars, ...others } = contentTypes;
  for (const type of Object.values<ContentType>({ ...others, blog, feeds })) {
    const access = { staff: type.isCommon ? SupportPermission : PromoPermission, isCommon: type.isCommon, megabytes: MEGABYTES };
    const { endpoint } = type;
    api.get(endpoint, access, (call) => {
      const filters = Object.entries(type.fields).filter(([, { isFilter }]) => isFilter);
      // Empty query values don't filter. The rest are compared as text, because a query holds
      // text: a stored 3 matches "3".
      const asked = filters.flatMap(([key]) => (isEmptyValue(call.query[key]) ? [] : [[key, String(call.query[key])] as const]));
      const found = rowsOf(call, type).filter(({ values }) => asked.every(([key, value]) => String(values[key]) === value));
      const { list, pagination } = call.page(searched(call, found, call.query['search']));
      return { list: list.map((row) => tell(call, row)), pagination };
    });
    api.get(`${endpoint}/:id`, access, (call) => {
      const item = tell(call, rowIn(call, type));
      // A single feed post is wrapped in an item property, while other types are returned bare.
      return type === feeds ? { item } : item;
    });
    api.post(endpoint, access, (call) => tell(call, save(call, type)));
    api.put(`${endpoint}/:id`, access, (call) => tell(call, save(call, type, rowIn(call, type))));
    api.delete(`${endpoint}/:id`, access, (call) => {
      const { id } = rowIn(call, type);
      // The deliveries lead to the feed entries by this content's id, so the entries are withdrawn
      // along with the row. The lookup before it refuses ids outside the caller's reach.
      takeBack(call, id);
      call.removeWhole(content, id);
    });
  }

  api.post(`${blog.endpoint}/validate`, { staff: PromoPermission, megabytes: MEGABYTES }, (call) => {
    // Called for its refusal alone; the organization it returns isn't needed.
    organizationOf(call, blog);
    // This runs the same checks as saving but stores nothing, so a draft can be tried out first.
    const { values } = check(call, blog);
    if (hasUnencryptedLinks(values)) throw invalid({ links: 'Some links begin with http:' });
  });

  const send = (type: ContentType) => (call: Call) => {
    const row = rowIn(call, type);
    if (row.sent_at) throw invalid({}, 'This has been sent already.');
    // Delivery comes before sent_at is set, so a delivery that throws leaves the row unmarked. The
    // figures are undefined for feed posts and starting counts for notices.
    const figures = deliver(call, row);
    return tell(call, call.store.change(content, row.id, { sent_at: call.now, figures }));
  };
  api.post(`${feeds.endpoint}/:id/send`, { staff: PromoPermission }, send(feeds));
  api.put(`${contentTypes.dash.endpoint}/:id/send`, { staff: PromoPermission }, send(contentTypes.dash));
});
