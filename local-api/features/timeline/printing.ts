/*
 * Turns timeline entries into markup, one paragraph each in the order given, has it printed as a
 * PDF and answers with the file's address.
 */
import type { TimelineEntry } from '@app/features/calendar/timeline/api/timeline';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { DateTime } from 'luxon';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { printMarkup } from '../../core/pdf';
import { tellPdf } from '../files/pdf-files';

/** The history of a record on paper. */
export async function printTimeline(call: Call, record: { name?: unknown; title?: unknown }, entries: readonly Frozen<TimelineEntry>[]) {
  // Both ways lead to the address of the file.
  void call.query['file_url'];
  const lines = entries.map(({ action_text, created_at, note }) => {
    // Stored times are read as UTC and shown in the caller's zone, which can move the day: 23:30
    // on January 1 becomes 12:30 AM on January 2 one hour further east.
    const at = DateTime.fromSQL(created_at, { zone: 'utc' }).setZone(call.zone).toFormat('MMMM d, yyyy, h:mm a');
    const about = note ? [note.text, dueOf(note.remind_date), ...note.files.map(({ name }) => name)] : [];
    // Note words are escaped before their line breaks become `<br>`; the other way round, those
    // tags would be printed as text.
    return `<p><strong>${at}</strong><br>${[action_text, ...about.filter(Boolean).map((words) => escapeHtml(words!).replaceAll('\n', '<br>'))].join('<br>')}</p>`;
  });
  const title = ['Timeline', record.name ?? record.title].filter(Boolean).join(': ');
  const content = await printMarkup(`<h1>${escapeHtml(title)}</h1>${lines.join('') || '<p>Nothing has happened yet.</p>'}`);
  return { file_url: tellPdf(call, title, content) };
}

const dueOf = (day: string | null): string | null => day && `Due ${DateTime.fromISO(day).toFormat('MMMM d, yyyy')}`;
