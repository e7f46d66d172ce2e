/*
 * Serves an open page on which a developer reads the newest conversations and answers as anybody
 * who takes part. The server writes each thread as a list item with data attributes and a form;
 * the script reads these, fetches a token for the chosen person and calls the messenger's own
 * routes with it. A lead without an account can't have a token and is served by a separate route.
 * After a successful act the script loads the page again and swaps the list.
 */
import { leadName } from '@app/features/leads/api/lead-labels';
import { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import { toTypedText } from '@app/features/messenger/api/message-text';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { text, whole } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { sessionTable } from '../../core/tables';
import { type User, userTable } from '../../core/user';
import { accessToken } from '../accounts/sessions';
import { leads } from '../leads/leads';
import { sayAsLead } from './messenger';
import { linesOf } from './printing';
import { tellMessage, tellThread, titleOf } from './records';
import { type MessageRow, type ThreadRow, messages, threads } from './threads';

/**
 * At most this many threads are on the page, each with its last few messages.
 */
const THREADS = 100;
const MESSAGES = 5;

const nameOf = ({ firstName, lastName }: User): string => escapeHtml(`${firstName} ${lastName}`.trim());

function tellRow(call: Call, row: MessageRow): string {
  const sender = call.store.find(userTable, row.sender_id);
  // The typed text, not the stored markup, goes into data-text. The browser undoes the escaping
  // when the script reads the attribute, so Edit fills the form with what was typed.
  const text = escapeHtml(toTypedText(row.body));
  const buttons = `<span data-id="${row.id}" data-user="${row.sender_id}" data-text="${text}">
    <button value="edit">Edit</button> <button value="delete">Delete</button></span>`;
  // Edit and Delete need a token of the sender, so they are left out when the sender's account is
  // gone, and also for deleted messages and those of the system.
  return `<p><b>${sender ? nameOf(sender) : 'Deleted user'}</b> <small>${row.created_at} UTC${row.is_updated ? ' (Edited)' : ''}</small>
    ${sender && !row.is_deleted && !row.system_type ? buttons : ''}<br>${linesOf(tellMessage(call, row)).join('<br>')}</p>`;
}

function tell(call: Call, thread: ThreadRow): string {
  // Ids without a user are dropped by the empty array. If nobody remains there is no one to write
  // as, and the thread gives no markup.
  const people = [...thread.people, ...thread.left].flatMap((id) => call.store.find(userTable, id) ?? []);
  if (!people[0]) return '';
  // The page is open and may have no signed-in caller, so thread and messages are told as the
  // first participant sees them.
  const viewer = call.seenBy(people[0].id);
  const title = titleOf(tellThread(viewer, thread));
  const last = call.store.by(messages, 'thread_id', thread.id).slice(-MESSAGES);
  const options = people.map(
    (user) => `<option value="${user.id}">${nameOf(user)}${thread.left.includes(user.id) ? ' (has left)' : ''}</option>`,
  );
  // The value 0 stands for a lead without an account and makes the script take the lead route. It
  // is put first in the list, so the browser selects it by default.
  const lead = thread.type === MessengerThreadType.Leads ? call.store.find(leads, thread.lead_id) : undefined;
  // Answers an e-mail, or a text message.
  if (lead && !lead.user_id) options.unshift(`<option value="0">${escapeHtml(leadName(lead))}</option>`);
  // The script builds its paths from data-thread, and it looks for the form within the same list
  // item, so both have to stay inside it.
  return `<li data-thread="${thread.id}"><h2>${people.map(nameOf).join(', ')}</h2>${title ? `<small>${escapeHtml(title)}</small>` : ''}
    ${last.map((row) => tellRow(viewer, row)).join('')}
    <form><select name="user" aria-label="Write as">${options.join('')}</select>
      <textarea name="text" rows="1" aria-label="Message" required></textarea>
      <button>Send</button><button type="button" value="read">Read</button></form></li>`;
}

const STYLE = `<style>
  li { padding: 16px; overflow-wrap: anywhere; }
  li p { margin: 8px 0; }
  form { display: flex; flex-wrap: wrap; gap: 8px; }
  select, textarea { box-sizing: border-box; min-height: 36px; padding: 6px; border: 1px solid #9fb3c8; border-radius: 6px; font: inherit; }
  textarea { flex: 1; min-width: 180px; }
  li button { display: inline; width: auto; padding: 2px 8px; border: 1px solid #dae2ec; border-radius: 6px; font-size: 13px; }
</style>`;

/** Each request is the one that the application sends, with a token of the chosen participant. */
const SCRIPT = `
  const api = location.origin.replace('//app.', '//api.');
  const send = async (path, method, body, token) => {
    const headers = { 'content-type': 'application/json', ...(token && { authorization: 'Bearer ' + token }) };
    const answer = await fetch(api + path, { method, headers, credentials: 'omit', body: JSON.stringify(body) });
    const told = await answer.json().catch(() => ({}));
    if (!answer.ok) alert(Object.values(told.errors ?? {}).flat()[0] ?? told.message);
    return answer.ok && told;
  };
  const act = async (user_id, path, method, body) => {
    const isLead = user_id === '0';
    const entry = isLead || (await send('/dev/messages', 'POST', { user_id: Number(user_id) }));
    const isDone = isLead
      ? await send('/dev/messages/' + parseInt(path) + '/lead', 'POST', { text: body.text })
      : entry && (await send('/messenger/threads/' + path, method, body, entry.access_token));
    if (!isDone) return;
    const page = new DOMParser().parseFromString(await (await fetch(location.href)).text(), 'text/html');
    document.querySelector('ul').replaceWith(page.querySelector('ul'));
  };
  const toMarkup = (text) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('\\n', '<br>');
  document.onsubmit = (event) => {
    event.preventDefault();
    const { user, text, dataset } = event.target;
    const path = event.target.closest('li').dataset.thread + '/messages';
    const body = toMarkup(text.value);
    if (dataset.edited) act(dataset.author, path + '/' + dataset.edited, 'PUT', { body });
    else act(user.value, path, 'POST', user.value === '0' ? { text: text.value } : { body, files: [], user_id: Number(user.value) });
  };
  document.onclick = ({ target }) => {
    const { thread } = target.closest('li')?.dataset ?? {};
    const form = target.closest('li')?.querySelector('form');
    const { id, user, text } = target.parentElement?.dataset ?? {};
    if (target.value === 'read') act(form.user.value, thread + '/read', 'POST');
    if (target.value === 'delete') act(user, thread + '/messages/' + id + '/everyone', 'DELETE');
    if (target.value === 'edit') {
      Object.assign(form.dataset, { edited: id, author: user });
      form.user.value = user;
      form.text.value = text;
      form.text.focus();
    }
  };`;

/**
 * The script asks for a token before each act of a user, and skips that step when the chosen value
 * is 0. For an edit it takes the author noted on the form and not the selected person, so changing
 * the selection meanwhile doesn't change whose token is used.
 */
export const devMessageRoutes = routes((api) => {
  /** The newest conversations. Whoever works with the messenger writes there as the other side. */
  api.get('/dev/messages', { open: true }, (call) => {
    // Reads the store directly, as the order doesn't depend on a viewer. A thread without messages
    // counts from its creation.
    const latest = ({ id, created_at }: ThreadRow) => call.store.by(messages, 'thread_id', id).at(-1)?.created_at ?? created_at;
    // Sorting works in place, hence the copy.
    const newestFirst = [...call.store.all(threads)].sort((one, other) => latest(other).localeCompare(latest(one)));
    return ownPage(call, {
      title: 'Messages',
      content: `${STYLE}<ul>${newestFirst
        .slice(0, THREADS)
        .map((thread) => tell(call, thread))
        .join('')}</ul>`,
      script: SCRIPT,
    });
  });

  /** Whoever has no account answers from elsewhere. */
  api.post('/dev/messages/:id/lead', { open: true }, (call) => {
    // An unknown id has no type, so it ends in the same error as a thread of another type.
    const thread = call.store.find(threads, call.id);
    if (thread?.type !== MessengerThreadType.Leads) throw notFound('There is no such conversation.');
    // The script sends the text here as it was typed, whereas the messenger's route gets it as
    // markup.
    sayAsLead(call, thread, call.body({ text: text(1000) }).text);
  });

  /** A token that leaves the browser signed in as it is. */
  api.post('/dev/messages', { open: true }, (call) => {
    // The lower bound of 1 keeps out the 0 that the page uses for a lead without an account.
    const user = call.store.find(userTable, call.body({ user_id: whole(1, Infinity) }).user_id);
    if (!user) throw notFound('There is no such account.');
    // The end is fixed at 300,000 past the time of the call. The script fetches a new token for
    // each act, so it has no need to renew one.
    const until = call.time + 300_000;
    const session = call.store.add(sessionTable, { userId: user.id, token: '', fingerprint: '', until, isKept: false });
    return { access_token: accessToken(call, user.id, session.id) };
  });
});
