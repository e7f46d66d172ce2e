/*
 * Connects an application with the message thread between landlord and applicant. The thread is
 * found by way of the lead, so threadFor first turns the application's user into a known lead and
 * looks the thread up by that. Reading the relation only looks; the PUT route opens a thread when
 * there is none, and answers with the existing one otherwise.
 */
import { ApplicationStatusHelper } from '@app/features/applications/api/application-status';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { extend, routes } from '../../core/feature';
import { userTable } from '../../core/user';
import { leadOfApplication } from '../leads/applicants';
import { openLeadThread, threadOfLead } from '../leads/conversation';
import { knownLead, personOf } from '../leads/making';
import { tellThread } from '../messenger/records';
import type { ThreadRow } from '../messenger/threads';
import { type ApplicationRow, applications } from './applications';

function threadFor({ accountId, user_id }: ApplicationRow, call: Call): ThreadRow | undefined {
  const applicant = call.store.find(userTable, user_id);
  return applicant && threadOfLead(call, { accountId, user_id, ...knownLead(call.store, accountId, personOf(applicant)) });
}

export const withThread = extend(applications, { relations: { thread: { of: 'thread', found: threadFor } } });

/** A landlord knows nothing of drafts. */
function open(call: Call) {
  const application = call.row(applications);
  // Without a user there is nobody to write to. A draft is refused separately, with words that say
  // what has to happen first.
  if (!application.user_id) throw notFound();
  if (ApplicationStatusHelper.isDraft(application.status)) throw invalid({}, 'Please submit the application first.');
  const thread = threadFor(application, call) ?? openLeadThread(call, leadOfApplication(call, application));
  const { id, type, client, lead } = tellThread(call, thread);
  return { id, type, client: client && { id: client.id }, lead };
}

export const conversationRoutes = routes((api) => {
  api.put('/applications/:id/thread', { section: 'messages', action: 'create' }, open);
});
