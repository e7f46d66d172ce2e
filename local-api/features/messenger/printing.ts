import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import { escapeHtml } from '../../core/own-page';
import { writePdf } from '../../core/pdf';
import { tellPdf } from '../files/pdf-files';
import { messagesOf, tellMessage, tellThread } from './records';
import type { ThreadRow } from './threads';

/** A conversation on paper: who has written what, and when. */
export async function printThread(call: Call, thread: ThreadRow): Promise<{ file_url: string }> {
  // Both ways lead to the address of the file.
  void call.query['file_url'];
  const { client, participants, maintenance_request } = tellThread(call, thread);
  const people = participants.map(({ contact }) => contact?.name ?? 'Deleted user').join(', ');
  let shownDay = '';
  const lines = messagesOf(call, thread.id).map((row) => {
    const { sender_name, created_at, body, is_deleted, files } = tellMessage(call, row);
    const at = DateTime.fromISO(created_at, { zone: call.zone });
    const day = at.toFormat('MMMM d, yyyy');
    const heading = day === shownDay ? '' : `<h3>${day}</h3>`;
    shownDay = day;
    const names = files.map(({ name }) => `<br><em>${escapeHtml(name)}</em>`).join('');
    const text = is_deleted ? '<em>Message has been removed</em>' : (body ?? '');
    return `${heading}<p><strong>${escapeHtml(sender_name)}</strong> ${at.toFormat('h:mm a')}<br>${text}${names}</p>`;
  });
  const title = maintenance_request?.title ?? client?.name ?? 'Conversation';
  const content = await writePdf(`<h1>${escapeHtml(title)}</h1><p>${escapeHtml(people)}</p>${lines.join('')}`);
  return { file_url: tellPdf(call, title, content) };
}
