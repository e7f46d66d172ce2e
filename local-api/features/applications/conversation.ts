import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { extend, routes } from '../../core/feature';
import { areConnected } from '../contacts/connected';
import { tellThread } from '../messenger/records';
import { type ThreadRow, leadThreadOf, threadOf, threads } from '../messenger/threads';
import { type ApplicationRow, applications } from './applications';

/** Of applicant and landlord: the one that they have as tenant and landlord, or one of their own. */
function threadFor({ accountId, user_id }: ApplicationRow, call: Call): ThreadRow | undefined {
  if (!user_id) return undefined;
  const known = areConnected(call, accountId, user_id) ? threadOf(call, accountId, user_id) : undefined;
  return known ?? leadThreadOf(call, user_id, accountId);
}

export const withThread = extend(applications, { relations: { thread: { of: 'thread', found: threadFor } } });

/** Both may write from now on. A landlord knows nothing of drafts. */
function open(call: Call) {
  const application = call.row(applications);
  const { accountId, status, user_id } = application;
  if (!user_id) throw notFound();
  if (ApplicationStatusHelper.isDraft(status)) throw invalid({}, 'Please submit the application first.');
  const begun = { type: MessengerThreadType.Leads, people: [accountId, user_id], left: [], lead_id: user_id, created_at: call.now };
  const thread = threadFor(application, call) ?? call.store.add(threads, begun);
  const { id, type, lead_id } = thread;
  const { client } = tellThread(call, thread);
  return { id, type, client: client && { id: client.id }, lead: lead_id ? { id: lead_id } : null };
}

export const conversationRoutes = routes((api) => {
  api.put('/applications/:id/thread', { section: 'messages', action: 'create' }, open);
});
