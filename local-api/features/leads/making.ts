import { LeadCategory, type LeadSource, LeadStatus, LeadType } from '@app/features/leads/api/lead-terms';
import { leadStatusI18n } from '@app/features/leads/api/lead-labels';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { type User, fullName } from '../../core/user';
import { wordsIn } from '../../core/words';
import type { Work } from '../../core/work';
import { type HistoryRow, remember } from '../timeline/history';
import { type LeadRow, leads } from './leads';

type Doing = Work & Partial<Pick<Call, 'user'>>;

/** Whatever is known of somebody. */
export interface Person {
  readonly user_id?: number | null;
  readonly name?: string | null;
  readonly email?: string | null;
  readonly phone?: string | null;
}

export interface Interest extends Pick<HistoryRow, 'text' | 'message'> {
  /** Of the landlord. */
  readonly accountId: number;
  readonly source: LeadSource;
  readonly person: Person;
  readonly listing_id?: number | null;
  /** What has happened, as the lead's timeline tells it. */
  readonly action: TimelineAction;
  /** Of somebody new. */
  readonly fresh?: Partial<Pick<LeadRow, 'category' | 'type'>>;
}

export const personOf = (user: User): Person => ({ user_id: user.id, name: fullName(user), email: user.email, phone: user.phone });

/** As they can be compared. */
export const cleaned = ({ email, name, phone, user_id }: Person) => ({
  user_id: user_id ?? null,
  name: name?.trim() || null,
  email: email?.trim().toLowerCase() || null,
  phone: phone?.replace(/\D/g, '') || null,
});

const mayBeNamed = (name: string | null, other: string | null): boolean => !name || !other || `${wordsIn(name)}` === `${wordsIn(other)}`;

/**
 * People share phones and addresses: somebody with another account is somebody else, and so is another name at the same phone. Anybody can
 * type both, so an account with another address doesn't get the conversation either.
 */
export function knownLead(store: Rows, accountId: number, person: Person): LeadRow | undefined {
  const { email, name, phone, user_id } = cleaned(person);
  const found = [
    ...(user_id ? store.by(leads, 'user_id', user_id) : []),
    ...(email ? store.by(leads, 'email', email) : []),
    ...(phone ? store.by(leads, 'phone', phone).filter((lead) => mayBeNamed(lead.name, name) && !(user_id && lead.email)) : []),
  ];
  return found.find((lead) => lead.accountId === accountId && (!user_id || !lead.user_id || lead.user_id === user_id));
}

/** It goes on with somebody whose lead was closed. */
export function reopen(work: Doing, { id, status }: LeadRow, next: LeadStatus): void {
  if (status !== LeadStatus.Closed) return;
  work.store.change(leads, id, { status: next });
  // Of a visitor, the question says it.
  if (work.user) remember(work, EntityKind.Lead, id, TimelineAction.ChangedStatus, { text: leadStatusI18n[next] });
}

/** Somebody is interested: as a new lead of the landlord, or as one who is known. What the landlord knows already stays as it is. */
export function makeOrExtendLead(work: Doing, { accountId, source, person, listing_id, action, fresh, ...about }: Interest): LeadRow {
  const { store, now } = work;
  const known = knownLead(store, accountId, person);
  const { email, name, phone, user_id } = cleaned(person);
  const own = known ?? { name: null, email: null, phone: null, user_id: null, listing_ids: [] };
  const homes = own.listing_ids ?? [];
  const told = {
    name: own.name ?? name,
    email: own.email ?? email,
    phone: own.phone ?? phone,
    user_id: own.user_id ?? user_id,
    listing_ids: listing_id && !homes.includes(listing_id) ? [...homes, listing_id] : homes,
    // The landlord's own people know what they have just done.
    is_read: work.user?.accountId === accountId && (known?.is_read ?? true),
    last_action_at: now,
  };
  const usual = { accountId, source, status: LeadStatus.New, type: LeadType.Hot, category: LeadCategory.Tenant, created_at: now };
  const lead = known ? store.change(leads, known.id, told) : store.add(leads, { ...usual, ...fresh, ...told });
  reopen(work, lead, work.user?.accountId === accountId ? LeadStatus.Working : LeadStatus.New);
  remember(work, EntityKind.Lead, lead.id, action, about);
  return store.find(leads, lead.id)!;
}
