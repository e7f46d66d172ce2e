import type { PermissionSection } from '@app/core/permissions/permission-section';
import { itemsFor, portalOf } from '@app/core/portals/portal';
import { feedKinds } from '@app/features/feed/api/feed-kinds';
import type { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import type { FeedType } from '@app/features/feed/api/feed-type';
import type { Data } from './data';
import { isDiskFull } from './errors';
import { type Job, beforeLanding, beforeTelling, dependents, usedBy } from './feature';
import { cutOff, send } from './realtime';
import type { Registry } from './registry';
import { type Row, Store, type Table } from './store';
import { inform } from './sending';
import { type FeedRow, type Mail, feedTable, jobTable, mailTable, sessionTable } from './tables';
import { toServerTime } from './time';
import { userTable, userWith } from './user';

/** Who reads an item of the feed: a team, or those of it who may see the section and the property. */
export interface Audience {
  readonly accountId: number;
  /** One of them alone. */
  readonly user_id?: number;
  readonly section?: `${PermissionSection}`;
  readonly property_id?: number | null;
}

const wayNames = { email: 'E-mail', sms: 'Text message', push: 'Push' };

interface FeedExtras {
  /** For the title. */
  readonly name?: string | null;
  readonly once?: string | null;
  /** Tells whoever has brought it about, too. */
  readonly isNews?: boolean;
  /** What the sentence of the feed leaves out, for its e-mail. */
  readonly more?: string;
  /** Another switch of "Notifications" than that of its kind, or `null` where an e-mail of its own says it better. */
  readonly about?: NotificationGroupKey | null;
}

type Hears = (userId: number | undefined) => boolean;

/** One piece of work on a store: nothing of it is seen by others, and no event or e-mail leaves, before all of it has succeeded. */
export class Work {
  readonly store: Store;
  private readonly events: { channel: string; event: string; payload: unknown; hears?: Hears }[] = [];

  /** The e-mails of this work, as the console shows them: none goes out twice. */
  private readonly mails = new Set<string>();

  /** Who does it, if somebody does. */
  get actor(): number | null {
    return null;
  }

  constructor(
    readonly registry: Registry,
    readonly data: Data,
  ) {
    this.store = new Store(registry.storeOf(data), () => ++data.lastId);
  }

  /** The store's clock, which tests may have moved. */
  get time(): number {
    return Date.now() + this.data.clock;
  }

  /** This moment as rows hold it: "yyyy-MM-dd HH:mm:ss". */
  get now(): string {
    return toServerTime(this.time);
  }

  /** Marks the state of a row that several may edit: later than the one before, also within one millisecond. */
  stamp(before?: string): string {
    return new Date(Math.max(this.time, before ? Date.parse(before) + 1 : 0)).toISOString();
  }

  /** Where several listen to a channel, `hears` says which of them are meant. */
  emit(channel: string, event: string, payload: unknown = {}, hears?: Hears): void {
    this.events.push({ channel, event, payload, hears });
  }

  /**
   * Into the outbox at "/dev/mail". With a subject of "Notifications" in `about` it goes by the switches of whoever has that address: at
   * once or later, as an e-mail, a text message, a push, or not at all.
   */
  mail({ about, to, ...mail }: Omit<Mail, 'id' | 'sent_at' | 'way'>): void {
    const user = about && userWith(this, to);
    if (about && user) inform(this, user, [{ about, ...mail }]);
    else this.post({ to, ...mail });
  }

  /** Sends an e-mail as it is, whatever its reader has chosen. */
  post(mail: Omit<Mail, 'id' | 'sent_at'>): void {
    const line = [`${wayNames[mail.way ?? 'email']} to ${mail.to}: ${mail.subject}. ${mail.text}`, mail.link].filter(Boolean).join(' ');
    if (this.mails.has(line)) return;
    this.mails.add(line);
    this.store.add(mailTable, { ...mail, sent_at: this.now });
  }

  /**
   * Into somebody's feed: of one person, or of the team that may see the section and the property. Ids, amounts and names stand in
   * `details`, as finished text. What a job could tell again has a word for it in `once`.
   */
  notify(
    whom: number | Audience,
    type: FeedType,
    details: FeedRow['details'] = {},
    { name = null, once = null, isNews, ...mailed }: FeedExtras = {},
  ): void {
    const audience: Audience = typeof whom === 'number' ? { accountId: whom, user_id: whom } : whom;
    const { accountId, user_id = null, section = null, property_id = null } = audience;
    const user = this.store.find(userTable, accountId);
    if (!user || !itemsFor(portalOf(user.role), feedKinds).includes(type)) return;
    const isKnown = once && this.store.by(feedTable, 'once', once).some((item) => item.accountId === user.accountId && item.type === type);
    if (isKnown) return;
    const reader = { accountId: user.accountId, user_id, section, property_id };
    const caused_by = isNews ? null : this.actor;
    this.store.add(feedTable, { ...reader, type, name, details, once, caused_by, created_at: this.now, ...mailed });
  }

  later<Payload>({ name }: Job<Payload>, minutes: number, payload: Payload): void {
    this.store.add(jobTable, { name, payload, due: this.time + minutes * 60_000 });
  }

  /** Rows of a table that are about to change: as they will be, or as they were where they go. */
  changed<R extends Row>({ type }: Table<R>): R[] {
    const former = this.registry.storeOf(this.data);
    return [...(this.store.changes.get(type) ?? [])].flatMap(([id, row]) => (row as R | null) ?? former.find<R>({ type }, id) ?? []);
  }

  /** The row as it was before this work. */
  former<R extends Row>({ type }: Table<R>, id: number): R | undefined {
    return this.registry.storeOf(this.data).find<R>({ type }, id);
  }

  /** Removes a row with all that features keep of it. */
  removeWhole(table: Table, id: number): void {
    for (const { of, table: other, key, only = {}, isStaying } of this.registry.of(dependents)) {
      if (of !== table.type) continue;
      for (const row of this.store.by(other, key as 'id', id)) {
        if (Object.entries(only).some(([name, value]) => row[name as 'id'] !== value)) continue;
        const held: unknown = row[key as 'id'];
        const others = Array.isArray(held) ? held.filter((each) => each !== id) : null;
        if (others?.length || isStaying?.(row, this.store)) this.store.change(other, row.id, { [key]: others });
        else this.removeWhole(other, row.id);
      }
    }
    this.store.remove(table, id);
  }

  /** How many rows name it, whoever they belong to. */
  countUses({ type }: Table, id: number): number {
    return this.registry
      .of(usedBy)
      .filter(({ of }) => of === type)
      .reduce((all, { key, table }) => all + this.store.by(table, key, id).length, 0);
  }

  /** Removes a row, and puts another in its place wherever it is named. */
  replace({ type }: Table, id: number, by: number): void {
    for (const { key, of, table } of this.registry.of(usedBy)) {
      if (of === type) for (const row of [...this.store.by(table, key, id)]) this.store.change(table, row.id, { [key]: by });
    }
  }

  /** Takes back whatever hasn't landed, for work that was only tried. */
  undo(): void {
    this.store.changes.clear();
    this.events.splice(0);
    this.mails.clear();
  }

  /** All changes at once, then the events. Long work may land part by part. */
  land(): void {
    const { changes } = this.store;
    if (changes.size) {
      for (const { prepare } of this.registry.of(beforeLanding)) prepare(this);
      for (const { tell } of this.registry.of(beforeTelling)) tell(this);
      this.registry.land(this.data, this.store, () => this.tell());
    } else this.tell();
    changes.clear();
  }

  /** Does the items one after the other, each landing by itself: one that fails keeps no other waiting, and comes again next time. */
  each<Item>(items: Iterable<Item>, run: (item: Item) => void): void {
    for (const item of items) {
      try {
        run(item);
        this.land();
      } catch (error) {
        if (isDiskFull(error)) throw error;
        this.undo();
        console.error('[local API] A part of a job has failed, and comes again:', error);
      }
    }
  }

  private tell(): void {
    cutOff(this);
    this.mails.forEach((line) => console.log(line));
    this.mails.clear();
    this.events.splice(0).forEach(({ channel, event, payload, hears }) => {
      send(this.data, channel, event, payload, (session) => !hears || hears(this.store.find(sessionTable, session)?.userId));
    });
  }
}
