/*
 * Shows the stored e-mails, text messages and pushes as a page or as JSON. Each row first goes
 * through tell, which completes its links and turns file ids into files; the page then builds its
 * markup from that result. Subjects, texts, addresses and file names are escaped where they enter
 * the markup, so a new text field needs escapeHtml as well.
 */
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { ownPage } from '../../core/own-page';
import { type Mail, type News, mailTable } from '../../core/tables';
import { userWith } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { files, recordOf } from '../files/stored-files';

const toLink = (address: string, text = address): string => `\n\n<a href="${escapeHtml(address)}">${escapeHtml(text)}</a>`;

type Told = Omit<Mail, 'attachments' | 'organization'> & { attachments?: readonly { readonly name: string; readonly file_url: string }[] };

/**
 * A row without a way is an e-mail and is headed with a plain “To”.
 */
const WAYS = { sms: 'Text message to', push: 'Push to the phone' };

const content = ({ text, link }: News): string => `${escapeHtml(text)}${link ? toLink(link) : ''}`;

const message = ({ to, way, attachments = [], news = [], sent_at, ...mail }: Told): string => `
  <li><article><h2>${escapeHtml(mail.subject)}</h2><small>${way ? WAYS[way] : 'To'} ${escapeHtml(to)}, ${sent_at} UTC</small>

${news.map((each) => `<b>${escapeHtml(each.subject)}</b>\n${content(each)}\n\n`).join('')}${content(mail)}${attachments
  .map(({ name, file_url }) => toLink(file_url, name))
  .join('')}</article></li>`;

/** Paths lead to the address of the reader's brand: nobody signs in at another one. */
function tell(call: Call, { attachments, news, organization, ...mail }: Mail): Told {
  const home = pageLink(call, '/', {}, organization ?? userWith(call, mail.to)?.organization);
  // A path such as /tickets is put behind home, while a full address stays as it is, since new URL
  // uses the base only for relative links. Without a link the key is left out.
  const withHost = <Told extends News>({ link, ...told }: Told) => ({ ...told, ...(link && { link: new URL(link, home).href }) });
  // The ids of files that are no longer there are dropped, so the rest of the mail can still be
  // shown.
  return {
    ...withHost(mail),
    ...(news && { news: news.map(withHost) }),
    ...(attachments && { attachments: attachments.flatMap((id) => call.store.find(files, id) ?? []).map((file) => recordOf(call, file)) }),
  };
}

export const mailRoutes = routes((api) => {
  /** What would have been sent, newest first: a page for people, JSON for tests. */
  api.get('/dev/mail', { open: true }, (call) => {
    // Reversing works in place, so it is done on a copy and not on the list that the store hands
    // out.
    const mails = [...call.store.all(mailTable)].reverse().map((mail) => tell(call, mail));
    // A missing header becomes the text “undefined”, so a client that doesn’t ask for HTML gets
    // the list itself.
    if (!String(call.asked.headers['accept']).includes('text/html')) return mails;
    return ownPage(call, {
      title: 'E-mails',
      content: mails.length ? `<ul>${mails.map(message).join('')}</ul>` : '<p>Nothing has been sent yet.</p>',
    });
  });
});
