import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { ownPage } from '../../core/own-page';
import { type Mail, mailTable } from '../../core/tables';
import { pageLink } from '../accounts/email-codes';
import { files, recordOf } from '../files/stored-files';

const toLink = (address: string, text = address): string => `\n\n<a href="${escapeHtml(address)}">${escapeHtml(text)}</a>`;

type Told = Omit<Mail, 'attachments'> & { attachments?: readonly { readonly name: string; readonly file_url: string }[] };

const message = ({ to, subject, text, link, attachments = [], sent_at }: Told): string => `
  <li><article><h2>${escapeHtml(subject)}</h2><small>To ${escapeHtml(to)}, ${sent_at} UTC</small>

${escapeHtml(text)}${link ? toLink(link) : ''}${attachments.map(({ name, file_url }) => toLink(file_url, name)).join('')}</article></li>`;

const tell = (call: Call, { attachments, link, ...mail }: Mail): Told => ({
  ...mail,
  // What began with the seeds was asked for on no host.
  ...(link && { link: new URL(link, pageLink(call, '/')).href }),
  ...(attachments && { attachments: attachments.flatMap((id) => call.store.find(files, id) ?? []).map((file) => recordOf(call, file)) }),
});

export const mailRoutes = routes((api) => {
  /** What would have been sent, newest first: a page for people, JSON for tests. */
  api.get('/dev/mail', { open: true }, (call) => {
    const mails = [...call.store.all(mailTable)].reverse().map((mail) => tell(call, mail));
    if (!String(call.asked.headers['accept']).includes('text/html')) return mails;
    return ownPage(call, {
      title: 'E-mails',
      content: mails.length ? `<ul>${mails.map(message).join('')}</ul>` : '<p>Nothing has been sent yet.</p>',
    });
  });
});
