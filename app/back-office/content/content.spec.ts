/*
 * Opens the content screens of the staff portal against a local host and checks listing, editing,
 * drafts, publishing, ordering and what staff of another organization may do. The tests work
 * through what a user sees, such as labels, buttons and texts, and follow a change to the list or
 * address where it must show. Each test asks for its own host and screen.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { ModalHarness } from '@app/ui/modal/testing/modal.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { Company } from '@frontend/global/company/company';
import { contentTypes } from './api/content-types';
import { feature } from './content.lazy-states';

/**
 * A function and not a shared value, so that a test which saves or reorders records does so on a
 * host it asked for itself.
 */
const hosts = () => localHost(['content', 'support', 'documents', 'feed', 'files', 'counters', 'contacts', 'staff-users'], 'staff');

it.each(Object.values(contentTypes))('lists and edits $key', async ({ addUrl, editUrl, texts, url }) => {
  const screen = await openScreen(url, { feature, host: await hosts() });
  expect(await screen.texts('h1')).toEqual([expect.stringContaining(texts.list)]);
  expect((await screen.texts('column-table a, card a')).length).toBeGreaterThan(10);
  for (const path of [addUrl, editUrl]) {
    // The id depends on the type's position in contentTypes: the one at index 6 is opened at 617.
    // Reordering the types changes which records are asked for, and the local data has to follow.
    // An address without :id, as for adding, passes through unchanged.
    await screen.goTo(url + path.replace(':id', String(100 * Object.values(contentTypes).findIndex((type) => type.url === url) + 17)));
    expect((await screen.texts('form')).length).toBe(1);
  }
});

it('keeps a draft that has nothing but its name', async () => {
  const screen = await openScreen('/blog/add', { feature, host: await hosts() });
  await (await screen.get(InputHarness.with({ label: 'Name' }))).setValue('Half a thought');
  await screen.click('Save as draft');
  await (await screen.get(ConfirmHarness)).confirm();
  // Saving and returning to the list take a while, so the check repeats until the row is there.
  await vi.waitFor(async () => expect((await screen.texts('column-table')).join()).toContain('Half a thought'));
  expect((await screen.texts('column-table')).join()).toContain('Draft');
});

it('stores nothing when somebody thinks better of a link that is not encrypted', async () => {
  const host = await hosts();
  const screen = await openScreen('/blog/add', { feature, host });
  await (await screen.get(InputHarness.with({ label: 'Name' }))).setValue('Old links');
  await (await screen.get(InputHarness.with({ label: 'First note' }))).setValue('http://old.test');
  await screen.click('Save as draft');
  await (await screen.get(ConfirmHarness)).decline();
  await vi.waitFor(async () => expect((await screen.texts()).join()).toContain('Nothing has been saved.'));
  // Declining must also leave the form as it was: the same address, with the name still typed in,
  // so that the link can be corrected.
  expect(screen.url).toBe('/blog/add');
  expect(await (await screen.get(InputHarness.with({ label: 'Name' }))).value()).toBe('Old links');
});

it('publishes a webinar once its film is named', async () => {
  const screen = await openScreen('/webinars', { feature, host: await hosts() });
  // Counts the publish buttons in the list; a webinar that has been published no longer offers
  // one, so success shows as one fewer.
  const countOf = async () => (await screen.texts('[data-test=publish]')).length;
  const before = await countOf();
  await screen.click('Publish');
  const publish = await (await screen.get(ModalHarness)).getHarness(ButtonHarness.with({ name: 'Publish' }));
  // The first click comes while the link is still empty and must be refused with a message. The
  // same button is clicked again once the link is filled in.
  await publish.click();
  expect((await screen.texts('webinar-publish-modal')).join()).toContain('Required field');
  await (await screen.get(InputHarness.with({ label: 'YouTube Link' }))).setValue('https://youtu.be/a1B2c3D4e5F');
  await publish.click();
  await vi.waitFor(async () => expect(await countOf()).toBe(before - 1));
});

it.each([
  '/feed/610/view',
  '/dash/712/view',
  '/terms/edit',
  '/subscribers',
  '/subscribers/digest',
  '/help_center',
  '/help_center/1',
  '/help_center/1/2/items',
  '/help_center/1/2/items/193',
])('shows %s', async (path) => {
  const screen = await openScreen(path, { feature, host: await hosts() });
  // Asks just for a fair amount of text on the screen; what it says is not checked here.
  expect((await screen.texts()).join().length).toBeGreaterThan(60);
});

it('puts categories in order by keyboard, and keeps the last of several quick steps', async () => {
  const screen = await openScreen('/help_center/1', { feature, host: await hosts() });
  const names = () => screen.texts('help-rows a');
  const [first, ...others] = await names();
  // Looked up afresh at each use, because a row may be drawn again after a move and a kept element
  // could be out of date.
  const handle = () =>
    [...document.querySelectorAll('help-rows li')].find((row) => row.textContent!.includes(first!))!.querySelector('button')!;
  // One step down for each of the other rows brings the first to the end: with four rows, three
  // key presses.
  for (const _step of others) {
    handle().dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowDown' }));
    await names();
  }
  // Focus has to travel with the row, or the next key press of somebody without a mouse would miss
  // it.
  expect(document.activeElement).toBe(handle());
  // Leaving and coming back loads the list again, so the order compared is the stored one and not
  // what was left on the screen.
  await screen.goTo('/help_center');
  await screen.goTo('/help_center/1');
  expect(await names()).toEqual([...others, first]);
});

it.each(['/product_updates', '/help_center/1', '/help_center/1/2/items'])(
  'offers staff of another organization to read %s, which all share, and not to change it',
  async (path) => {
    // The screen opens on another page first, so that the organization can be replaced before the
    // tested screen is built.
    const screen = await openScreen('/terms/edit', { feature, host: await hosts() });
    window.company = new Company('dormly', { dormly: { host: 'dormly.test', name: 'Dormly', short_name: 'Dormly' } });
    await screen.goTo(path);
    expect((await screen.texts('card, help-rows li')).length).toBeGreaterThan(3);
    // The count before this shows that the list did load, so a blank screen cannot pass for one
    // without controls.
    expect(await screen.texts('[data-test=add], [title^=Drag], a[href*=edit]')).toEqual([]);
  },
);
