/*
 * Keeps one QuickBooks Online connection for an account and guards the way to it. While there is
 * none, told hands out a link with a signed state. connect then takes that state back together
 * with a code, checks both through subjectOf, notes them as used and writes the connection. The
 * company is filled from the account's own user row, without a request to QuickBooks Online.
 */
import { randomBytes } from 'node:crypto';
import type {
  Quickbook,
  QuickbookCategories,
  QuickbookCompany,
  QuickbookSettings,
} from '@app/features/accounting/quickbooks/api/quickbook';
import { SettingsAccountingRoute } from '@app/features/accounting/settings/api/settings-accounting-route';
import { QuickbookClass, QuickbookCompanyStatus, QuickbookLocation } from '@app/features/accounting/quickbooks/api/quickbook';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { goesWith, table } from '../../core/feature';
import { hashToken, readToken, writeToken } from '../../core/session';
import type { Row } from '../../core/store';
import { MINUTES_PER_DAY } from '../../core/time';
import { pageLink } from '../accounts/email-codes';
import { users } from '../accounts/users';
import { nameOf } from '../contacts/name-of';

/**
 * The row belongs to the account, so its members share it, though the state in the link is made
 * for a single user.
 */
export interface Connection extends Row {
  readonly accountId: number;
  readonly company: QuickbookCompany;
  readonly categories: QuickbookCategories;
  readonly settings: QuickbookSettings | null;
  readonly real_time_enabled: boolean;
  readonly last_sync_at: string | null;
  /** The synchronisation under way. */
  readonly run: { readonly id: number; readonly step: number; readonly isRealTime: boolean } | null;
}

/** Of an account with its company at QuickBooks Online. */
export const connections = table<Connection>('quickbooks_connection');
export const connectionsOfUsers = goesWith(users, connections, 'accountId');

/** States and codes work once. */
const usedTokens = table<Row & { readonly hash: string }>('quickbooks_used_token');

/** Contacts, categories, and then the invoices with their payments. */
export const STEPS = 5;

type Kind = 'quickbooks-state' | 'quickbooks-code';
/**
 * newPass turns these into seconds for the expiry: a code ends 10 * 60 = 600 seconds after it was
 * made. The kind goes into the scopes, so a code can't stand in for a state.
 */
const MINUTES: Record<Kind, number> = { 'quickbooks-state': MINUTES_PER_DAY, 'quickbooks-code': 10 };

/** Nobody can make one for somebody else. */
export const newPass = ({ data, time }: Call, kind: Kind, subject: string): string =>
  writeToken(
    { sub: `${subject}:${randomBytes(9).toString('base64url')}`, exp: Math.floor(time / 1000) + MINUTES[kind] * 60, scopes: [kind] },
    data.secret,
  );

/** For whom or what it was made. Nothing for one that is used, old or invented. */
export function subjectOf({ data, store, time }: Call, kind: Kind, pass: string): string | undefined {
  // A pass without three filled parts isn't handed to readToken and ends as undefined.
  const [head, payload, signature] = pass.split('.');
  const claims = head && payload && signature ? readToken(pass, data.secret, time) : undefined;
  // This just looks. Noting a pass as used is left to connect, so asking for the subject twice
  // gives the same answer.
  const isUsed = store.by(usedTokens, 'hash', hashToken(pass)).length > 0;
  // The subject is what stands before the first colon: '12:abc' gives '12'. The random part behind
  // it makes two passes for one subject differ, so using one leaves the other valid. A subject
  // with a colon of its own would be cut short.
  return claims?.scopes.includes(kind) && !isUsed ? claims.sub.split(':')[0] : undefined;
}

/** Where QuickBooks Online sends people back to. */
export const returnLink = (call: Call, params: Record<string, string> = {}): string =>
  pageLink(call, SettingsAccountingRoute.Quickbooks, params);

/**
 * The first row is enough, because connect changes a known connection and adds no second one.
 */
export const connectionOf = ({ me, store }: Call): Connection | undefined => store.by(connections, 'accountId', me.accountId)[0];

export function told(call: Call): Quickbook {
  const found = connectionOf(call);
  if (!found) {
    // Each call makes a new state and stores nothing, so several links can be open at once.
    const state = newPass(call, 'quickbooks-state', String(call.me.id));
    return { connected: false, authorization_uri: pageLink(call, '/dev/quickbooks', { state }) };
  }
  const { company, categories, settings, real_time_enabled, last_sync_at, run } = found;
  // Null while nothing runs. At step 2 of 5 it is 40.
  const progress = run && Math.round((run.step / STEPS) * 100);
  return { connected: true, company, categories, settings, real_time_enabled, last_sync_at, progress };
}

/** The company that has allowed it, for the account whose own request comes back. */
export function connect(call: Call, { code, state }: { code: string; state: string }): void {
  const { me, store } = call;
  // The state has to name the very user who is signed in, so another member of the account can't
  // finish the request. For the code, any subject will do.
  if (subjectOf(call, 'quickbooks-state', state) !== String(me.id) || !subjectOf(call, 'quickbooks-code', code)) {
    throw invalid({}, 'QuickBooks Online was not connected: this link is used, or was made for somebody else. Please activate it again.');
  }
  // Both are noted after both were checked, so a refused attempt uses up neither. The table holds
  // hashes, and subjectOf hashes a pass the same way to find it.
  for (const pass of [state, code]) store.add(usedTokens, { hash: hashToken(pass) });
  const account = store.find(users, me.accountId)!;
  const company: QuickbookCompany = {
    CompanyName: nameOf(account),
    Email: { Address: account.email },
    Currency: account.currency,
    Country: account.country,
    AllowedDeposit: true,
    SubscriptionStatus: QuickbookCompanyStatus.Subscribed,
  };
  const categories: QuickbookCategories = {
    track_classes: true,
    assign_class: QuickbookClass.Transaction,
    track_locations: true,
    location_label: QuickbookLocation.Property,
  };
  const known = connectionOf(call);
  // Connecting again renews company and categories, while settings, the last synchronisation and a
  // run under way stay as they are.
  if (known) store.change(connections, known.id, { company, categories });
  else {
    const none = { settings: null, real_time_enabled: false, last_sync_at: null, run: null };
    store.add(connections, { accountId: me.accountId, company, categories, ...none });
  }
}
