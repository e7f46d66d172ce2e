import type { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import type { NotificationPreferences } from '@app/features/account-settings/api/notification-preferences';
import type { FeedType } from '@app/features/feed/api/feed-type';
import { table } from './feature';
import type { Row } from './store';

export interface News {
  subject: string;
  text: string;
  /** Where the button of the e-mail leads: a whole address, or a path of the application. */
  link?: string;
}

export interface Mail extends Row, News {
  to: string;
  /** An e-mail, unless it says otherwise. */
  way?: 'sms' | 'push';
  /** Of the reader, whom a phone doesn't name as an address does. */
  organization?: string;
  /** The switch that has let it through. */
  about?: NotificationGroupKey;
  /** What has come together, each with its own link. */
  news?: readonly News[];
  /** Ids of files. */
  attachments?: readonly number[];
  sent_at: string;
}

export const mailTable = table<Mail>('mail');

/** What somebody has chosen about the news that they get. The rest is as usual. */
interface NotificationRow extends Row {
  userId: number;
  preferences: NotificationPreferences;
}

export const notificationTable = table<NotificationRow>('notification_preference');

/** What waits for somebody's morning. */
export interface WaitingNews extends News, Row {
  userId: number;
  about?: NotificationGroupKey;
  days?: number;
  /** Milliseconds on the store's clock. */
  due: number;
}

export const waitingNewsTable = table<WaitingNews>('waiting_news');

/** Phones that take pushes, for as long as this session is open there. */
export const pushTable = table<Row & { uuid: string; session_id: number }>('push_registration');

/** An item of the feed. */
export interface FeedRow extends Row {
  accountId: number;
  /** One person of the account, or everybody who may see the section and the property. */
  user_id: number | null;
  section: string | null;
  property_id: number | null;
  type: FeedType;
  name: string | null;
  details: Readonly<Record<string, unknown>>;
  created_at: string;
  /** Whoever has caused it knows of it. */
  caused_by: number | null;
  /** What must not be told twice. */
  once: string | null;
  /** For the e-mail alone. */
  more?: string;
  about?: NotificationGroupKey | null;
}

export const feedTable = table<FeedRow>('feed');

export interface WaitingJob extends Row {
  name: string;
  payload: unknown;
  /** Milliseconds on the store's clock. */
  due: number;
  /** How often it has begun without coming to its end. */
  tries?: number;
}

export const jobTable = table<WaitingJob>('job');

/** What users know a browser again by, in the list of their devices. */
export interface Device {
  ip: string;
  started_at: string;
  ua_family: string | null;
  os_family: string | null;
  is_app: boolean;
}

/** A browser that may renew its access token. */
export interface Session extends Row {
  userId: number;
  /** Only a hash is kept. */
  token: string;
  fingerprint: string;
  until: number;
  /** Its browser keeps it after it was closed. */
  isKept?: boolean;
  /** The staff member who works signed in as this user. */
  staffId?: number;
  /** The linked accounts from which somebody has changed to this one, one after the other. */
  cameFrom?: readonly number[];
  device?: Device;
}

export const sessionTable = table<Session>('session');

/** What the core knows of an organization; the rest belongs to the configuration. */
export interface KnownOrganization extends Row {
  /** The name under which accounts and the client refer to it. */
  key: string;
  is_enabled: boolean;
}

export const organizationTable = table<KnownOrganization>('organization');
