import type { ApiRecord, RelationsOf } from '@app/core/http/api-record';
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import type { Data } from './data';
import { forbidden, invalid, notFound, signedOut, unanswered } from './errors';
import { type FilterValue, type Resource, propertyLimit } from './feature';
import { type Fields, type Kind, type Sent, list, receive } from './fields';
import type { Places } from './merge';
import { DEMANDS, type Query, isRecord, splitList } from './query';
import { listeners, userChannel } from './realtime';
import { type PlainRecord, type ToRows, plainRecord, relatedRows, valueOf } from './record';
import type { Registry } from './registry';
import type { Row, ValueOf } from './store';
import type { Session } from './tables';
import { HOME_ZONE, dayIn } from './time';
import { type User, isStaff, mayDo, userTable } from './user';
import { Work } from './work';

export type Filter = Readonly<Record<string, FilterValue>>;

export interface Pagination {
  current_page: number;
  per_page: number;
  count: number;
  total: number;
  total_pages: number;
}

export interface Asked {
  readonly method: string;
  readonly path: string;
  /** The API's own address, as the client has called it: "api.keystead.localhost:4200". */
  readonly host: string;
  readonly params: Readonly<Record<string, string>>;
  readonly query: Query;
  readonly body: unknown;
  /** The address of the machine that has sent the request. */
  readonly ip?: string;
  readonly headers: Readonly<Record<string, string | string[] | undefined>>;
}

/** A request, seen by the user who sent it. */
export class Call extends Work {
  readonly answerHeaders: Record<string, string | string[]> = {};
  readonly places: Places = new Map();
  /** What the address names. */
  private named?: { resource: Resource; id: number };
  private known: object = {};
  private isList = false;
  /** Staff who have chosen an organization send it with every request. */
  private readonly readKeys = new Set<unknown>(['organization']);
  private readonly readFields = new Set(['organization']);
  private day?: string;
  private limits?: ReadonlySet<number>[];

  /** What follows the "?". Keys that nobody reads are refused. */
  readonly query: Query = new Proxy(this.asked.query, {
    get: (query, key) => {
      this.readKeys.add(key);
      return Reflect.get(query, key);
    },
  });

  /** A record such as `with_meta[representative]=1` is the business of whoever answers. */
  private readonly demanded = new Set(
    ['with_meta', 'with_counts'].flatMap((key) => (isRecord(this.demands[key]) ? [] : splitList(this.demands[key]))),
  );
  /** The costly values that are known to a route which answers by itself. */
  private readonly knownDemands = new Set<string>();

  constructor(
    registry: Registry,
    data: Data,
    readonly asked: Asked,
    /** Nobody for a visitor, until the request signs somebody in. */
    public user: User | undefined,
    /** In the back office staff see the rows of everybody. */
    private readonly seesAll = false,
    /** The session in which this user has sent the request. */
    public session?: Session,
  ) {
    super(registry, data);
  }

  /** The signed-in user. */
  get me(): User {
    if (!this.user) throw signedOut();
    return this.user;
  }

  override get actor(): number | null {
    // Work in the background has somebody's eyes, and they know nothing of it.
    return (this.asked.path && this.user?.id) || null;
  }

  /** A call that does the same work, and sees and tells what another user may. */
  seenBy(userId: number): Call {
    return Object.assign(Object.create(Call.prototype), this, {
      user: this.store.find(userTable, userId),
      session: undefined,
      seesAll: false,
      limits: undefined,
      day: undefined,
    });
  }

  /** An event about a row, for everybody who may see it: as they see it, and for nobody to whom `tell` has nothing to say. */
  announce<R extends Row>(event: string, resource: Resource<R>, row: R, tell: (viewer: Call) => object | undefined): void {
    for (const id of listeners(this.data)) {
      const viewer = this.seenBy(id);
      const isOpen = viewer.user && !viewer.user.is_suspended;
      const payload = isOpen && viewer.sees(resource, row) && tell(viewer);
      if (payload) this.emit(userChannel(id), event, payload);
    }
  }

  /** The API's own address, as the client has called it, for links that lead back to it. */
  get origin(): string {
    return `http://${this.asked.host}`;
  }

  /** The time zone of the account. */
  get zone(): string {
    return (this.store.find(userTable, this.user?.accountId) ?? this.user)?.time_zone ?? HOME_ZONE;
  }

  /** Today's date there, for whatever compares dates. Midnight doesn't pass within a request. */
  get today(): string {
    this.day ??= dayIn(this.zone, this.time);
    return this.day;
  }

  /** What `filter[…]` in the address narrows a list by. */
  get filter(): Filter {
    const { filter } = this.query;
    return isRecord(filter) ? filter : {};
  }

  /** The id in an address such as "/contacts/:id". */
  get id(): number {
    return Number(this.asked.params['id']);
  }

  /**
   * These fields of a JSON or form body, checked. Those that nobody reads are refused. Changes are merged into the record that the address
   * names, and where clients know it in another way than its resource tells it, into what they `know`.
   */
  body<F extends Fields>(fields: F, known?: object): Sent<F> {
    if (known) this.known = known;
    const sent = this.sent((key) => Object.hasOwn(fields, key));
    return receive(this, fields, sent);
  }

  /** A body that is a list. */
  bodyList<Value>(of: Kind<Value>): Value[] {
    this.isList = true;
    return receive(this, { list: list(of) }, { list: this.asked.body }).list;
  }

  /** The fields of a body, unchecked. */
  sent(isKnown: (key: string) => boolean): Readonly<Record<string, unknown>> {
    const sent = Object.entries(this.sentFields).filter(([key]) => isKnown(key));
    sent.forEach(([key]) => this.readFields.add(key));
    return Object.fromEntries(sent);
  }

  /** The rows that this user may see, narrowed by filters that the resource declares. */
  rows<R extends Row>(resource: Resource<R>, filter: Filter = {}, from = this.store.all(resource)): readonly R[] {
    const { filters = {} } = this.registry.whole(resource);
    const named = Object.entries(filter).filter(([key]) => !DEMANDS.includes(key));
    const tests = named.map(([key, value]) => {
      const test = filters[key] ?? (key === 'organization' ? ofOrganization : undefined);
      if (!test) throw unanswered(`the filter "${key}" of "${resource.type}"`);
      return (row: R) => test(row, value, this, key, filter);
    });
    return from.filter((row) => this.sees(resource, row) && tests.every((test) => test(row)));
  }

  /** The rows that this user may see whose key holds a value. No other rows are looked at: for whatever is asked once a row. */
  rowsBy<R extends Row, Key extends keyof R & string>(resource: Resource<R>, key: Key, value: ValueOf<R, Key>): readonly R[] {
    return this.rows(resource, {}, this.store.by(resource, key, value));
  }

  /** The rows to which a relation leads. */
  related<R extends Row>(resource: Resource<R>, row: R, name: string): readonly Row[] {
    const relation = this.registry.whole(resource).relations?.[name];
    const target = this.registry.byType(relation?.of ?? '');
    if (!relation || !target) throw unanswered(`rows for the relation "${name}" of "${resource.type}"`);
    return this.rows(target, {}, [relatedRows(this, target, row, relation as ToRows<R>) ?? []].flat());
  }

  /** One row that this user may see, or the answer 404. A team member learns that the property is another's work. */
  row<R extends Row>(resource: Resource<R>, id: number = this.id): R {
    const { numbers } = resource;
    const row = numbers ? (this.store.by<Row, 'id'>(resource, numbers.all as 'id', id)[0] as R | undefined) : this.store.find(resource, id);
    if (!row || !this.owns(resource, row)) throw notFound();
    if (!this.mayEnter(resource, row)) {
      throw forbidden('You do not have access to this property.', SubAdminPermissionError.NoAccessToProperty);
    }
    if (id === this.id) this.named ??= { resource: resource as Resource, id: row.id };
    return row;
  }

  /** What the record that a change is about holds under a name, as clients know it. */
  held(name: string): unknown {
    if (!['PUT', 'PATCH'].includes(this.asked.method)) return undefined;
    if (Object.hasOwn(this.known, name)) return this.known[name as never] ?? null;
    const { resource, id } = this.named ?? {};
    const row = resource && this.store.find(resource, id);
    return row ? valueOf(this, resource, row, name) : undefined;
  }

  /** Like `row`, where nothing is wrong if there is none: for whatever an answer, a search or a file tells of other rows. */
  seen<R extends Row>(resource: Resource<R>, id: number | null | undefined): R | undefined {
    const row = this.store.find(resource, id);
    return row && this.sees(resource, row) ? row : undefined;
  }

  sees<R extends Row>(resource: Resource<R>, row: R): boolean {
    return this.owns(resource, row) && this.mayEnter(resource, row);
  }

  private owns<R extends Row>({ section, visible }: Resource<R>, row: R): boolean {
    return (!section || this.may(section, 'view')) && (this.seesAll || visible(row, this));
  }

  /** Whatever belongs to no property is open to the whole team. */
  mayEnter<R extends Row>({ property }: Resource<R>, row: R): boolean {
    if (!property) return true;
    const propertyId = row[property as keyof R] as number | null | undefined;
    return propertyId == null || this.entersAll || this.limits!.every((ids) => ids.has(propertyId));
  }

  /** Whether no property is closed to them. */
  get entersAll(): boolean {
    this.limits ??= this.registry.of(propertyLimit).flatMap((limit) => limit.of(this) ?? []);
    return this.seesAll || !this.limits.length;
  }

  /** A row as a plain record, with all attributes and the named relations. */
  record<R extends Row, D extends ApiRecord>(
    resource: Resource<R, D>,
    row: R,
    include?: readonly (keyof RelationsOf<D> & string)[],
  ): PlainRecord<D> {
    return plainRecord(this, resource, row, include);
  }

  /** Whether a costly value is wanted: its name stands in `with_meta` or `with_counts`. */
  asksFor(name: string): boolean {
    this.knownDemands.add(name);
    return this.demanded.has(name);
  }

  /** What `with_counts_filters` says of the records that `with_counts` names. */
  countFilter(name: string): Filter {
    const found = this.demands['with_counts_filters'];
    const filter = isRecord(found) ? found[name] : undefined;
    return isRecord(filter) ? filter : {};
  }

  may(section: string, action: string): boolean {
    return !!this.user && mayDo(this.user, section, action);
  }

  demand(section: string, action: string): void {
    if (!this.may(section, action)) {
      throw forbidden('You do not have sufficient permissions to do this action.', SubAdminPermissionError.NoAccessToResource);
    }
  }

  /** The asked page of a list, by the keys "page" and "take". */
  page<Item>(items: readonly Item[]): { list: Item[]; pagination: Pagination } {
    const page = this.positive('page', 1);
    const take = Math.min(this.positive('take', 20), MOST_ROWS);
    const list = items.slice((page - 1) * take, page * take);
    const total_pages = Math.max(1, Math.ceil(items.length / take));
    return { list, pagination: { current_page: page, per_page: take, count: list.length, total: items.length, total_pages } };
  }

  override land(): void {
    const unreadKey = Object.entries(this.asked.query).find(([key, value]) => !this.readKeys.has(key) && !isForAll(key, value))?.[0];
    const unread =
      unreadKey ??
      Object.keys(this.sentFields).find((key) => !this.readFields.has(key)) ??
      [...this.demanded].find((name) => !this.registry.onDemand.has(name) && !this.knownDemands.has(name));
    if (unread) throw unanswered(`the key "${unread}" of ${this.asked.method} ${this.asked.path}`);
    super.land();
  }

  /** The costly values that are asked for stand beside the filters. */
  private get demands(): Query {
    const { filter } = this.asked.query;
    return isRecord(filter) ? { ...this.asked.query, ...filter } : this.asked.query;
  }

  private get sentFields(): object {
    const { body = {} } = this.asked;
    if (this.isList) return {};
    if (!isRecord(body)) throw invalid({}, 'The body must be a record.');
    return body;
  }

  private positive(key: string, otherwise: number): number {
    const value = Number(this.query[key] ?? otherwise);
    if (!Number.isInteger(value) || value < 1) throw invalid({ [key]: 'This must be a whole number above 0.' });
    return value;
  }
}

/** The most rows that a page has. Whoever asks for more gets that many. */
const MOST_ROWS = 9999;

/** Costly values may be asked for anywhere, and staff who have chosen an organization send it with every request. */
const isForAll = (key: string, value: FilterValue): boolean =>
  key === 'filter' && isRecord(value)
    ? Object.keys(value).every((name) => ['organization', ...DEMANDS].includes(name))
    : DEMANDS.includes(key);

/** Whether a row belongs to the organization that staff have chosen. */
function ofOrganization(row: Row, asked: FilterValue, { me, store }: Call): boolean {
  const { organization, accountId } = row as Partial<User>;
  return !isStaff(me) || (organization ?? store.find(userTable, accountId)?.organization) === asked;
}
