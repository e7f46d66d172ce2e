import { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { areConnected } from '../contacts/connected';
import { type ThreadRow, messages, setMark, threadOf, threads } from '../messenger/threads';
import type { LeadRow } from './leads';

/** The one that both have as tenant and landlord, or one of their own. */
export function threadOfLead(
  call: Call,
  { id, accountId, user_id }: Pick<LeadRow, 'accountId' | 'user_id'> & Partial<LeadRow>,
): ThreadRow | undefined {
  const known = user_id && areConnected(call, accountId, user_id) ? threadOf(call, accountId, user_id) : undefined;
  return known ?? (id ? call.store.by(threads, 'lead_id', id)[0] : undefined);
}

/** Both may write from now on. */
export function openLeadThread(call: Call, lead: LeadRow): ThreadRow {
  const { id: lead_id, accountId, user_id } = lead;
  const people = user_id ? [accountId, user_id] : [accountId];
  const begun = { type: MessengerThreadType.Leads, people, left: [], lead_id, created_at: call.now };
  return threadOfLead(call, lead) ?? call.store.add(threads, begun);
}

/** Whoever has an account by now reads there what is written from now on. */
export function joinLeadThread(work: Work, { id, accountId, user_id }: LeadRow): void {
  const { store } = work;
  const thread = store.by(threads, 'lead_id', id)[0];
  if (!thread || !user_id || thread.people.includes(user_id)) return;
  const before = store.by(messages, 'thread_id', thread.id).at(-1)?.id ?? 0;
  store.change(threads, thread.id, { people: [accountId, user_id] });
  setMark(work, thread.id, user_id, { emptied_to: before });
}
