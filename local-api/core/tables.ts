import { table } from './feature';
import type { Row } from './store';

export interface Mail extends Row {
  to: string;
  subject: string;
  text: string;
  /** Where the button of the e-mail leads. */
  link?: string;
  /** Ids of files. */
  attachments?: readonly number[];
  sent_at: string;
}

export const mailTable = table<Mail>('mail');

export interface WaitingJob extends Row {
  name: string;
  payload: unknown;
  /** Milliseconds on the store's clock. */
  due: number;
}

export const jobTable = table<WaitingJob>('job');

/** A browser that may renew its access token. */
export interface Session extends Row {
  userId: number;
  /** Only a hash is kept. */
  token: string;
  fingerprint: string;
  until: number;
  /** Its browser keeps it after it was closed. */
  isKept?: boolean;
}

export const sessionTable = table<Session>('session');

/** What the core knows of an organization; the rest belongs to the configuration. */
export interface KnownOrganization extends Row {
  /** The name under which accounts and the client refer to it. */
  key: string;
  is_enabled: boolean;
}

export const organizationTable = table<KnownOrganization>('organization');
