/*
 * Opens the whole board by its address for a tenant and for a landlord's manager, and follows a
 * post through reading, commenting and editing. The checks cover what appears on the screen and,
 * for an edit, the exact body of the request.
 */
import { localHost } from '@app/core/testing/local-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../messenger.lazy-states';

const features = ['publications', 'messenger', 'contacts', 'properties', 'leases', 'files', 'team'];
const open = async (user: 'pm' | 'tenant', address: string, answers = {}) =>
  openScreen(address, { feature, host: await localHost(features, user), answers });

it('opens the post that the address names, whose mark goes', async () => {
  const screen = await open('tenant', '/messages/publications?post_id=2');
  expect(await screen.texts('publication-view [data-test=title]')).toEqual(['Office hours over the holidays']);
  // The unread mark goes only after the post has opened, so the check is repeated until it holds.
  await vi.waitFor(async () => expect(await screen.texts('.is-active .thread-mark')).toEqual([]));
  // The tags are typed on purpose: the comment has to come back as the same text, not as bold
  // type.
  await (await screen.get(InputHarness.with({ label: 'Comment' }))).setValue('Thank you <b>all</b>');
  await screen.click('Send');
  expect(await screen.texts('publication-comments p[data-test=comment]')).toEqual(['Thank you <b>all</b>', 'Happy holidays!']);
});

it('stays for everybody when something else of it is changed', async () => {
  const screen = await open('pm', '/messages/publications?post_id=2');
  document.querySelector<HTMLElement>('publication-view action-menu button')!.click();
  await screen.click('Edit');
  // The modal is imported on demand and is not there right after the click.
  await vi.waitFor(() => expect(document.querySelector('publication-modal')).not.toBeNull());
  await (await screen.get(InputHarness.with({ label: 'Title' }))).setValue('We are closed');
  await screen.click('Save');
  // Only the changed title may be sent. A property_id or a comment switch in the body would mean
  // that an edit touches fields nobody has changed.
  expect(screen.sent('PUT /landlord/publications/2')).toEqual([{ title: 'We are closed' }]);
});
