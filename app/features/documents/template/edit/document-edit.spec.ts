/*
 * Opens the edit page of a template with played answers and checks what it sends, what it does
 * when a save is refused, and whom it turns away. openTemplate() gives a loaded screen whose
 * intervals stand still until wait() moves them on by 30 seconds; the tests then look at the PUT
 * requests that went out.
 */
import type { Feature } from '@app/core/portals/feature';
import { refusal } from '@app/core/testing/played-host';
import { UserRole } from '@app/core/user/user-role';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { EditorHarness } from '@app/ui/forms/rich-text/testing/editor.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { GroupType } from '../api/document-template';
import { states } from '../template.states';
import './document-edit.component';

const feature: Feature = { states: { landlord: states } };
const ITEM = '/landlord/documents/7';
const record = {
  id: 7,
  updated_at: 'First',
  group: { name: 'Lease', type: GroupType.AgreementTenant },
  source_type: 'text_editor',
  content: '<p>Old</p>',
  elements: [],
  files: [{ id: 3, token: 'plan', name: 'Plan.pdf', ext: 'pdf' }],
  can_review_files: true,
  is_default_signature_enabled: false,
  last_editor: null,
};

/**
 * Only the interval functions are faked, so promises and timeouts run on as usual. Unless a test
 * brings its own answer, a PUT returns the record with `updated_at` set to 'Second'.
 */
async function openTemplate(answer: (body: unknown) => unknown = () => ({ ...record, updated_at: 'Second' })) {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const screen = await openScreen('/documents/personal/7/edit', { feature, answers: { [`GET ${ITEM}`]: record, [`PUT ${ITEM}`]: answer } });
  return {
    screen,
    editor: await screen.get(EditorHarness),
    title: await screen.get(InputHarness.with({ label: 'Document title' })),
    wait: async () => {
      vi.advanceTimersByTime(30_000);
      await screen.texts();
    },
  };
}

it('saves by itself what the screen shows, and only what has changed', async () => {
  const { screen, editor, title, wait } = await openTemplate();
  // Nothing has changed yet, so this wait must send nothing.
  await wait();
  await title.setValue('New lease');
  await wait();
  // The title went out during the wait before, so this one must send nothing either.
  await wait();
  // Nobody saves a template without a title, but its text must not wait for that.
  await title.setValue('');
  await editor.setValue('New');
  await wait();
  // Arrays must match in length too, so this also shows that four waits led to two saves. The
  // second carries 'Second', which came with the answer to the first.
  expect(screen.sent(`PUT ${ITEM}`)).toMatchObject([
    { updated_at: 'First', content: '<p>Old</p>', group: { name: 'New lease' }, files: [{ id: 3 }], can_review_files: true },
    { updated_at: 'Second', content: '<p>New</p>', group: { type: GroupType.AgreementTenant } },
  ]);

  // Saving by hand is stricter: without a title no third PUT goes out, and the error is shown.
  await screen.click('Update');
  expect([screen.sent(`PUT ${ITEM}`).length, await title.errorText()]).toEqual([2, 'Required field']);
});

it('keeps the text on the screen when somebody else was quicker, and says so once', async () => {
  const { screen, editor, wait } = await openTemplate(() => refusal(409, { message: 'Changed meanwhile' }));
  await editor.setValue('Mine');
  await wait();
  await wait();
  // Two waits but one PUT: after the 409 the same change is not sent again by itself.
  expect([screen.sent(`PUT ${ITEM}`).length, await screen.notices(), await editor.value()]).toEqual([
    1,
    [expect.stringContaining('Changed meanwhile')],
    'Mine',
  ]);
});

it.each([
  ['/documents/personal/7/edit', '/'],
  ['/documents/wizard?flow=text_editor', '/'],
])('keeps those who may only read away from %s', async (address, end) => {
  // With `view` alone, neither editing nor creating is allowed, so both addresses end at the start
  // page.
  const user = { role: UserRole.LandlordAdmin, permissions: [{ section: 'templates', actions: { view: true } }] };
  expect((await openScreen(address, { feature, user })).url).toBe(end);
});
