/*
 * Runs the maintenance list as a whole screen against a local host that answers for the named
 * features. Each test opens an address as one role and then reads or clicks what that role sees:
 * lanes, category filter, row menus, permissions, deletion and the right to report. The expected
 * texts and counts rest on the data of that host, so a change there can break tests here.
 */
import type { User } from '@app/core/user/user';
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';

const features = ['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'on-boarding', 'team'];
/**
 * Signs in as the given role; changes overrides parts of that user, such as the permissions.
 */
const open = async (who: string, path = '/maintenance', changes?: Partial<User>) =>
  openScreen(path, { feature, host: await localHost(features, who, changes) });

/**
 * Rows carry the title of their request as data-test, so a title must match in full.
 */
const row = (title: string) => `[data-test="${title}"]`;

// Maple Court is the last lane and holds nine requests. Four show at first, the first click makes
// eight, and the second adds the one that is left: 4, 8, 9.
it('stands in lanes of properties, which show four requests at a time', async () => {
  const screen = await open('pm', '/maintenance?property_id=102&property_id=103');
  expect(await screen.texts('swimlane header')).toEqual(['Harbor Tower( 5 Requests )', 'Maple Court( 9 Requests )']);
  // Counts anew at each call, because every click adds cards.
  const shown = async () => (await screen.texts('swimlane:last-of-type request-cards card')).length;
  const counts = [await shown()];
  for (const _ of [1, 2]) {
    // The button is looked up again in each round, as the lane may have been drawn anew after the
    // last click.
    await (await screen.all(ButtonHarness.with({ name: 'Show next', ancestor: 'swimlane:last-of-type' })))[0]!.click();
    counts.push(await shown());
  }
  expect(counts).toEqual([4, 8, 9]);
});

it('a main category finds all below it, and offers its own sub-categories', async () => {
  const screen = await open('pm', '/maintenance?property_id=102');
  await screen.click('Category');
  // Index 0 is the main category and index 1 the sub-categories, in the order of the template.
  // Both are fetched at the time of use.
  const select = (index: number) =>
    screen.all(SelectHarness.with({ ancestor: 'maintenance-categories-filter-element' })).then((all) => all[index]!);
  await (await select(0)).choose('Plumbing');
  expect(await (await select(1)).options()).toContain('Toilet');
  // No sub-category is chosen before applying, so the toilet request is found by its main category
  // alone, and the address carries only what was picked.
  await screen.click('Apply');
  expect(await screen.texts('swimlane header')).toEqual(['Maple Court( 1 Request )']);
  expect(await screen.texts('request-cards card-title')).toEqual(['Toilet keeps running']);
  expect(screen.url).toContain('category_id=1');
});

// Compares the whole menu in its order, so an entry too many fails as well as a missing one. The
// kitchen tap appears for manager, service pro and owner, which shows how the same request offers
// each of them something else.
it.each([
  ['pm', 'Kitchen tap drips', ['Edit', 'Change status', 'Re-Assign', 'Leave a review', 'Cancel approval', 'Make recurring', 'Print']],
  ['pm', 'Dishwasher does not drain', ['Edit', 'Change status', 'Re-Assign', 'Make recurring', 'Print', 'Delete']],
  ['pm', 'Toilet keeps running', ['Edit', 'Change status', 'Add assignee', 'Request approval', 'Make recurring', 'Print', 'Delete']],
  ['pm', 'Bins were not emptied', ['Change status', 'Make recurring', 'Print', 'Delete']],
  ['pm', 'Light in the hallway flickers', ['Edit', 'Change status', 'Add assignee', 'Request approval', 'End recurring', 'Print']],
  ['tenant', 'Heating makes a knocking noise', ['Print', 'Cancel']],
  ['tenant', 'Bathroom sink is clogged', ['Print', 'Delete']],
  ['pro', 'Kitchen tap drips', ['Edit', 'Print']],
  ['pro', 'Pool pump is noisy', ['Edit', 'Print', 'Delete']],
  ['owner', 'Kitchen tap drips', ['Review quotes', 'Print']],
])('offers %s for "%s": %s', async (who, title, entries) => {
  // The search narrows the list to the request, and the row selector then picks the menu that
  // belongs to it.
  const screen = await open(who, `/maintenance?search=${title}`);
  expect(await (await screen.get(MenuHarness.with({ ancestor: row(title) }))).entries()).toEqual(entries);
});

it('tells members what they may not do', async () => {
  // The member may view requests and nothing more.
  const view = { section: 'workorders', actions: { view: true } };
  const screen = await open('member', '/maintenance?search=Doorbell', { permissions: [view] });
  const menu = await screen.get(MenuHarness.with({ ancestor: row('Doorbell does not ring') }));
  // Entries that are not permitted stay in the menu but are disabled: six are listed, and only
  // printing can be used.
  expect([await menu.entries(), await menu.entries({ isEnabled: true })]).toEqual([
    ['Edit', 'Change status', 'Add assignee', 'Make recurring', 'Print', 'Delete'],
    ['Print'],
  ]);
  expect(await (await screen.get(ButtonHarness.with({ name: 'Add request' }))).isDisabled()).toBe(true);
});

// The title is checked before the deletion too, since its absence afterwards would otherwise prove
// nothing.
it('a request leaves the list of whoever deletes it', async () => {
  const screen = await open('pro');
  const titles = () => screen.texts('request-cards card-title');
  expect(await titles()).toContain('Pool pump is noisy');
  await (await screen.get(MenuHarness.with({ ancestor: row('Pool pump is noisy') }))).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await titles()).not.toContain('Pool pump is noisy');
  expect(await screen.notices()).toEqual(['Maintenance request has been deleted']);
});

// The tenant's rentals decide. With the host's own data the button is open; with an empty answer
// for the rentals it is disabled.
it.each([
  ['somebody', {}, false],
  ['nobody', { 'GET /tenant/rentals': [] }, true],
])('lets %s report who has a home here: refused %s', async (_who, answers, isRefused) => {
  // Calls openScreen directly, because the helper above has no way to pass prepared answers.
  const screen = await openScreen('/maintenance', { feature, answers, host: await localHost(features, 'tenant') });
  expect(await (await screen.get(ButtonHarness.with({ name: 'Add request' }))).isDisabled()).toBe(isRefused);
});
