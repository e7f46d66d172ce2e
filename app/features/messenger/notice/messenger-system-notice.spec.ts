/*
 * Checks which status and which action a tenant sees for each mix of file and status. The row with
 * a pending notice and a file expects "view", which fixes that the file wins over signing.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import { openScreen } from '@app/ui/testing/open-screen';
import type { MessageNotice } from '../api/message';
import { message } from '../testing/conversation';
import { MessengerSystemNoticeComponent } from './messenger-system-notice.component';

const file = { id: 3, name: 'Notice.pdf', file_url: 'http://api.test/notice.pdf' } as StoredFile;

it.each<[string, Partial<MessageNotice>, string[]]>([
  ['a signed one with a file', { file, status: 'signed' }, ['Signed', 'view']],
  ['one that waits, with a file', { file, status: 'pending' }, ['Pending signature', 'view']],
  ['one that waits', { status: 'pending' }, ['Pending signature', 'sign']],
  ['a signed one', { status: 'signed' }, ['Signed']],
  ['one that nobody has to sign', {}, []],
])('shows the status of a notice and what can be done with it: %s', async (_which, more, texts) => {
  // The defaults describe a notice with neither status nor file, so each row names only what
  // differs and the empty row tests the plain case.
  const notice: MessageNotice = { id: 7, name: 'Water', status: null, source_type: 'text_editor', file: null, ...more };
  const inputs = { message: message(1, 1, '', { notice }) };
  const screen = await openScreen(MessengerSystemNoticeComponent, { user: 'tenant', inputs });
  // The status comes before the action, as in the card.
  expect(await screen.texts('[data-test=status], footer > *')).toEqual(texts);
});
