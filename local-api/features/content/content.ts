import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { PromoPermission } from '@app/back-office/content/api/promo-permission';
import { type ContentField, type ContentRecord, ContentStatus, type ContentType } from '@app/back-office/content/api/content-type';
import { FeedNotificationType, GlobalNotificationReceiver as Receiver, contentTypes } from '@app/back-office/content/api/content-types';
import { UserRole } from '@app/core/user/user-role';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { resource, routes, table } from '../../core/feature';
import { type Fields, type Kind, choice, date, dateTime, nullable, optional, richText, text } from '../../core/fields';
import { containing } from '../../core/rules';
import type { Row } from '../../core/store';
import { type FeedRow, feedTable } from '../../core/tables';
import { users } from '../accounts/users';
import { isSeen } from '../feed/feed';
import { refuseOlder } from '../documents/template-fields';
import { fileSent, rowFiles } from '../files/row-files';
import { chosenOrganization } from '../staff-users/access';

export interface ContentRow extends Row {
  readonly accountId: number;
  readonly type: string;
  readonly organization: string;
  readonly status: ContentStatus;
  readonly values: Readonly<Record<string, unknown>>;
  readonly created_at: string;
  readonly updated_at: string;
  readonly sent_at: string | null;
}

/** Everything that staff write for others, of all types. */
export const content = resource<ContentRow, { type: 'content'; attributes: Omit<ContentRow, 'accountId' | 'id'> }>({
  type: 'content',
  visible: () => true,
});

const contentFiles = rowFiles('content');

/** To whom a post has gone. */
const deliveries = table<Row & { content_id: number; feed_id: number }>('content_delivery');

const link: Kind<string> = {
  read: (sent, place) => {
    const address = text(2000).read(sent, place);
    const isFit = /^https?:\/\/[^\s/]+/i.test(address ?? '') && URL.canParse(address);
    if (address && !isFit) place.errors[place.path] = 'Enter an address that begins with https://';
    return address;
  },
};

const kindOf = ({ kind, max = 255, options = [] }: ContentField): Kind => {
  switch (kind) {
    case 'image':
      return fileSent;
    case 'rich':
      return richText(max);
    case 'date':
      return date;
    case 'time':
      return dateTime;
    case 'url':
      return link;
    case 'select':
      return choice(options.map(({ key }) => key as number | string));
    default:
      return text(max);
  }
};

/** What a draft lacks may follow later. */
const fieldsOf = ({ fields }: ContentType): Fields => ({
  ...Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, optional(nullable(kindOf(field)))])),
  status: optional(choice(Object.values(ContentStatus))),
  updated_at: optional(text(40)),
});

const isEmpty = (value: unknown): boolean => value === undefined || value === null || value === '';

function demandWhole(type: ContentType, status: ContentStatus, values: Readonly<Record<string, unknown>>): void {
  const missing = Object.entries(type.fields).filter(([key, { isOptional }]) => !isOptional && isEmpty(values[key]));
  const asked = status === ContentStatus.Draft ? missing.filter(([key]) => key === type.nameKey) : missing;
  if (asked.length) throw invalid(Object.fromEntries(asked.map(([key]) => [key, 'Required field'])));
}

/** Newest first. Common ones are those of every organization. */
const rowsOf = (call: Call, { isCommon, key }: ContentType): ContentRow[] =>
  call.store
    .by(content, 'type', key)
    .filter(({ organization }) => isCommon || organization === chosenOrganization(call))
    .reverse();

function rowIn(call: Call, type: ContentType): ContentRow {
  const row = rowsOf(call, type).find(({ id }) => id === call.id);
  if (!row) throw notFound();
  return row;
}

function tell(call: Call, row: ContentRow): ContentRecord {
  const { id, created_at, sent_at, status, updated_at, values } = row;
  const sent = call.store.by(deliveries, 'content_id', id);
  return {
    id,
    created_at,
    sent_at,
    status,
    updated_at,
    ...values,
    avatar: contentFiles.one('avatar').made(row, call),
    ...(sent_at && { users_count: sent.length, views_count: sent.filter(({ feed_id }) => isSeen(call, feed_id)).length }),
  };
}

function demandOwn(call: Call, { key, uniqueKey }: ContentType, values: Readonly<Record<string, unknown>>, id?: number): void {
  if (!uniqueKey || isEmpty(values[uniqueKey])) return;
  const plain = (value: unknown) => String(value).trim().toLowerCase();
  const others = call.store.by(content, 'type', key).filter((row) => row.id !== id);
  const isTaken = others.some((row) => plain(row.values[uniqueKey]) === plain(values[uniqueKey]));
  if (isTaken) throw invalid({ [uniqueKey]: 'Another one has this already.' });
}

function save(call: Call, type: ContentType, row?: ContentRow): ContentRecord {
  const known = row && { ...row.values, avatar: contentFiles.one('avatar').made(row, call) };
  const {
    avatar,
    status = row?.status ?? ContentStatus.Published,
    updated_at,
    ...sent
  } = call.body(fieldsOf(type), known) as {
    avatar?: never;
    status?: ContentStatus;
    updated_at?: string;
  };
  if (row) refuseOlder(row, updated_at);
  if (row?.sent_at) throw invalid({}, 'This has been sent already.');
  const values = { ...row?.values, ...sent };
  const picture = avatar === undefined ? known?.avatar : avatar;
  demandWhole(type, status, { ...values, avatar: picture });
  demandOwn(call, type, values, row?.id);
  const changes = { status, values, updated_at: call.stamp(row?.updated_at) };
  const kept = row
    ? call.store.change(content, row.id, changes)
    : call.store.add(content, {
        ...changes,
        accountId: call.me.accountId,
        type: type.key,
        organization: chosenOrganization(call),
        created_at: call.now,
        sent_at: null,
      });
  contentFiles.keep(call, kept.id, { avatar });
  return tell(call, kept);
}

const ROLES: Partial<Record<Receiver, readonly UserRole[]>> = {
  [Receiver.Landlord]: [UserRole.Landlord, UserRole.LandlordAdmin],
  [Receiver.Tenant]: [UserRole.Tenant],
  [Receiver.Pro]: [UserRole.Professional],
  [Receiver.Owner]: [UserRole.Owner],
};

/** Into the feed of each person for whom it is, once. */
function deliver(call: Call, row: ContentRow): void {
  const { country, name, receiver_type, text: told, type, url } = row.values as Record<string, string | number>;
  const roles = ROLES[Number(receiver_type) as Receiver] ?? Object.values(ROLES).flat();
  const kind = type === FeedNotificationType.SponsoredFeed ? FeedType.SponsoredFeed : FeedType.SystemFeed;
  for (const user of call.store.all(users)) {
    const isMeant = user.organization === row.organization && roles.includes(user.role!) && !user.is_deleted;
    if (!isMeant || (country && user.country !== country)) continue;
    const once = `content ${row.id} ${user.id}`;
    call.notify(user.id, kind, { text: told, url }, { name: String(name), once });
    const item: FeedRow | undefined = call.store.by(feedTable, 'once', once)[0];
    if (item) call.store.add(deliveries, { content_id: row.id, feed_id: item.id });
  }
}

export const contentRoutes = routes((api) => {
  for (const type of Object.values<ContentType>(contentTypes)) {
    const access = { staff: type.isCommon ? SupportPermission : PromoPermission };
    const { endpoint } = type;
    const fits = containing<ContentRow>(({ values }) =>
      Object.values(values).map((value) => String(value ?? '').replace(/<[^<>]*>/g, ' ')),
    );
    api.get(endpoint, access, (call) => {
      const { search } = call.query;
      const filters = Object.entries(type.fields).filter(([, { isFilter }]) => isFilter);
      const asked = filters.flatMap(([key]) => (isEmpty(call.query[key]) ? [] : [[key, String(call.query[key])] as const]));
      const found = rowsOf(call, type).filter(({ values }) => asked.every(([key, value]) => String(values[key]) === value));
      const { list, pagination } = call.page(isEmpty(search) ? found : found.filter((row) => fits(row, search!, call, 'search', {})));
      return { list: list.map((row) => tell(call, row)), pagination };
    });
    api.get(`${endpoint}/:id`, access, (call) => tell(call, rowIn(call, type)));
    api.post(endpoint, access, (call) => save(call, type));
    api.put(`${endpoint}/:id`, access, (call) => save(call, type, rowIn(call, type)));
    api.delete(`${endpoint}/:id`, access, (call) => call.removeWhole(content, rowIn(call, type).id));
    if (!type.isSent) continue;
    api.post(`${endpoint}/:id/send`, access, (call) => {
      const row = rowIn(call, type);
      if (row.sent_at) throw invalid({}, 'This has been sent already.');
      if (type.key === contentTypes.feeds.key) deliver(call, row);
      return tell(call, call.store.change(content, row.id, { sent_at: call.now }));
    });
  }
});
