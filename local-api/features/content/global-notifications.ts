/*
 * Shows a signed-in user at most one notice and records what they do with it. All three routes go
 * through noticeFor, so only the notice shown at present can be opened or hidden. An answer is
 * stored per user and also added to the figures on the content row, from which staff read the
 * totals.
 */
import { contentTypes } from '@app/back-office/content/api/content-types';
import type { GlobalNotification } from '@app/shell/banners/global-notification';
import type { Call } from '../../core/call';
import { notFound } from '../../core/errors';
import { routes, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { type ContentRow, content } from './content';
import { hasEnded, isMeantFor } from './delivery';

/**
 * These names are also keys of the figures, so an answer can be counted under its own name.
 */
type Answer = 'references_count' | 'count_hide';

/** What somebody has done with a notice: each counts once. */
const answers = table<Row & { content_id: number; userId: number; answer: Answer }>('content_answer');

/** The newest one. Whoever has hidden it has done with those before. */
function noticeFor(call: Call): ContentRow | undefined {
  const { me, store } = call;
  // Unsent, expired and unsuitable notices drop out before the newest is picked, so an expired one
  // doesn't cover an older one that still runs.
  const [newest] = store
    .by(content, 'type', contentTypes.dash.key)
    .filter((row) => row.sent_at && isMeantFor(me, row) && !hasEnded(call, row.sent_at, row.values['expires_on']))
    .sort((one, other) => other.sent_at!.localeCompare(one.sent_at!));
  // If B is newer than A and the user hides B, nothing is shown, not even A.
  return newest && !hasAnswered(call, newest, 'count_hide') ? newest : undefined;
}

const hasAnswered = ({ me, store }: Call, { id }: ContentRow, answer: Answer): boolean =>
  store.by(answers, 'content_id', id).some((row) => row.userId === me.id && row.answer === answer);

function list(call: Call): { list: GlobalNotification[] } {
  const row = noticeFor(call);
  if (!row) return { list: [] };
  const { button_link, button_text, message } = row.values as Omit<GlobalNotification, 'id'>;
  return { list: [{ id: row.id, message, button_link: button_link ?? null, button_text: button_text ?? null }] };
}

const keep = (answer: Answer) => (call: Call) => {
  const row = noticeFor(call);
  // This also covers having no notice at all. Once a notice is hidden, a later open or hide of it
  // is answered as not found.
  if (row?.id !== call.id) throw notFound();
  // Opening the same notice again succeeds quietly without raising the count.
  if (hasAnswered(call, row, answer)) return;
  call.store.add(answers, { content_id: row.id, userId: call.me.id, answer });
  // A count that is missing starts from 0, and the other figures are carried over unchanged.
  call.store.change(content, row.id, { figures: { ...row.figures, [answer]: (row.figures?.[answer] ?? 0) + 1 } });
};

export const globalNotificationRoutes = routes((api) => {
  api.get('/common/global_notifications', list);
  api.put('/common/global_notifications/:id/open', keep('references_count'));
  api.put('/common/global_notifications/:id/hide', keep('count_hide'));
});
