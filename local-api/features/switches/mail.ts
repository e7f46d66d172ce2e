import { escapeHtml } from '@app/ui/services/text/escape-html';
import { routes } from '../../core/feature';
import { ownPage } from '../../core/own-page';
import { type Mail, mailTable } from '../../core/tables';

const message = ({ to, subject, text, link, sent_at }: Mail): string => `
  <li><article><h2>${escapeHtml(subject)}</h2><small>To ${escapeHtml(to)}, ${sent_at} UTC</small>

${escapeHtml(text)}${link ? `\n\n<a href="${escapeHtml(link)}">${escapeHtml(link)}</a>` : ''}</article></li>`;

export const mailRoutes = routes((api) => {
  /** What would have been sent, newest first: a page for people, JSON for tests. */
  api.get('/dev/mail', { open: true }, (call) => {
    const mails = [...call.store.all(mailTable)].reverse();
    if (!String(call.asked.headers['accept']).includes('text/html')) return mails;
    return ownPage(call, {
      title: 'E-mails',
      content: mails.length ? `<ul>${mails.map(message).join('')}</ul>` : '<p>Nothing has been sent yet.</p>',
    });
  });
});
