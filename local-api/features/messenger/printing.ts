/*
 * Turns a conversation into markup, has it printed as a PDF and gives the address of the file. The
 * messages come from `messagesOf`, so the paper holds what the viewer can still read, without what
 * they have emptied or deleted for themselves. `tellMessage` shapes each row, and `linesOf` makes
 * its lines, with names and texts escaped as they enter the markup.
 */
import type { Message } from '@app/features/messenger/api/message';
import { MessageSystemType } from '@app/features/messenger/api/messenger-channel';
import { toTypedText } from '@app/features/messenger/api/message-text';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { printMarkup } from '../../core/pdf';
import { tellPdf } from '../files/pdf-files';
import { messagesOf, personName, tellMessage, tellThread, titleOf } from './records';
import type { ThreadRow } from './threads';

const systemTexts: Partial<Record<MessageSystemType, string>> = {
  [MessageSystemType.JoinConversation]: 'has joined the conversation',
  [MessageSystemType.LeftConversation]: 'has left the conversation',
};

/** Addresses stand there in full: on paper nobody follows a link. */
export function linesOf({ is_deleted, body, files, notice, system_type }: Frozen<Message>): string[] {
  if (is_deleted) return ['<em>Message has been removed</em>'];
  // A system line has an empty body and a plain message has neither system text nor notice, so the
  // empty ones are dropped before they would leave blank lines.
  const texts = [systemTexts[system_type!], notice?.name, toTypedText(body)].filter((text) => !!text);
  // Escaping comes before the line breaks are replaced, otherwise the break tags would be printed
  // as text.
  return [...texts.map((text) => escapeHtml(text!).replaceAll('\n', '<br>')), ...files.map(({ name }) => `<em>${escapeHtml(name)}</em>`)];
}

/** A conversation on paper: who has written what, and when. */
export async function printThread(call: Call, thread: ThreadRow): Promise<{ file_url: string }> {
  // Both ways lead to the address of the file.
  void call.query['file_url'];
  const told = tellThread(call, thread);
  let shownDay = '';
  const rows = messagesOf(call, thread.id).map((row) => {
    const message = tellMessage(call, row);
    const at = DateTime.fromSQL(message.created_at, { zone: 'utc' }).setZone(call.zone);
    // The day counts in the viewer's zone: 22:30 UTC on May 1 is May 2 at UTC+2. `shownDay`
    // carries over from row to row, so a heading appears where the day changes, which needs the
    // rows in order of time.
    const day = at.toFormat('MMMM d, yyyy');
    const heading = day === shownDay ? '' : `<h3>${day}</h3>`;
    shownDay = day;
    const time = `<span style="font-weight: normal">${at.toFormat('h:mm a')}</span>`;
    return `${heading}<h5 style="margin: 0">${escapeHtml(message.sender_name)} ${time}</h5><p>${linesOf(message).join('<br>')}</p>`;
  });
  const title = titleOf(told) ?? told.client?.name ?? 'Conversation';
  const people = told.participants.map(personName).join(', ');
  const content = await printMarkup(`<h1>${escapeHtml(title)}</h1><p>${escapeHtml(people)}</p>${rows.join('')}`);
  return { file_url: tellPdf(call, title, content) };
}
