/*
 * Runs the maintenance view pages as whole screens for different users against a local host, and
 * checks what each of them sees and may do. `open` builds the address and opens the screen; the
 * tests then act through harnesses and selectors, and compare the visible texts or the requests
 * that were sent. Results that arrive after an answer from the host are polled for, and the rest
 * is read directly. One table of cases tests the labor time pipe without a screen.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';
import { MaintenanceLaborTimePipe } from './shared/maintenance-labor-time.pipe';

/**
 * Handed to the local host for each screen, whichever user opens it.
 */
const features = [
  ...['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'inspections', 'calendar'],
];
/**
 * A number opens the view of that request, so 1201 becomes `/maintenance/1201/view`. Text is used
 * as the rest of the path, which allows for query parameters and for pages without an id.
 */
const open = async (who: string, page: number | string) =>
  openScreen(`/maintenance/${typeof page === 'number' ? `${page}/view` : page}`, { feature, host: await localHost(features, who) });

// A part that is zero is left out together with its unit, and with neither hours nor minutes the
// text is empty.
it.each([
  [2, 0, '2hr'],
  [0, 45, '45min'],
  [1, 5, '1hr 5min'],
  [null, 0, ''],
])('%s hours and %s minutes are "%s"', (hours, minutes, text) => {
  expect(MaintenanceLaborTimePipe.transform(hours, minutes)).toBe(text);
});

it.each([
  ['the landlord, who works with it', 'pm', 1201, ['Started work', 'Key returned'], ['Ethan Brooks', 'Naomi Brooks']],
  ['a service pro', 'pro', 12012, ['Started work', 'Key returned'], ['Ethan Brooks', 'Naomi Brooks']],
  ['a tenant, whom the work report does not concern', 'tenant', 1201, [], ['Ethan Brooks', 'Naomi Brooks']],
  ['a service pro, from whom the landlord hides tenants', 'pro', 11022, ['Started work', 'Key returned'], []],
])('shows %s what is theirs', async (_who, who, id, work, tenants) => {
  const screen = await open(who, id);
  const labels = await screen.texts('maintenance-view-general-info dt');
  // Filtering the two expected labels, and not those on the page, ignores all other labels and
  // makes the order on the page irrelevant.
  expect(['Started work', 'Key returned'].filter((label) => labels.includes(label))).toEqual(work);
  expect(await screen.texts('maintenance-tenant-info-list [data-test=property-name-view]')).toEqual(tenants);
});

it('tells colleagues without the right to money that there is something hidden, in one line', async () => {
  const screen = await open('member', 1102);
  expect(await screen.texts('[data-test=transactions] panel-main-placeholder')).toEqual(['Hidden from you']);
});

it('a tenant cancels what they have reported, without being asked', async () => {
  const screen = await open('tenant', 1101);
  // Looks the menu up anew at each call, so the entries read after the cancellation are those of
  // the menu as it is then.
  const menu = () => screen.get(MenuHarness.with({ ancestor: '[data-test=actions]' }));
  expect(await (await menu()).entries()).toEqual(['Print', 'Cancel']);
  await (await menu()).choose('Cancel');
  expect(await screen.notices()).toEqual(['Maintenance request has been updated']);
  // Polled, as the status changes only once the page has taken in the update. The menu is compared
  // after that, when Delete has taken the place of Cancel.
  await expect.poll(() => screen.texts('[data-test=status]')).toEqual(['Canceled']);
  expect(await (await menu()).entries()).toEqual(['Print', 'Delete']);
});

it('asks for the address of a tenant before the request is shared with them, and adds nobody else', async () => {
  const screen = await open('landlord', 1107);
  await expect.poll(() => screen.texts('[data-test=add-tenants]')).toEqual(['Add tenants']);
  await screen.click('Add tenants');
  const select = await screen.get(SelectHarness.with({ label: 'Tenants' }));
  await select.choose('Felix Baumann');
  await select.close();
  const row = document.querySelector('maintenance-add-tenant-form [role=group]')!;
  // Felix has no address, so his row starts unshared and the email field is not shown. Switching
  // on sharing is what brings it up.
  expect(row.querySelector('[data-test=tenant-email]')).toBeNull();
  row.querySelector<HTMLElement>('[data-test="tenant.shared"] input')!.click();
  await screen.click('Add');
  // The email field is now enabled but empty, which makes the form invalid, so the first click on
  // Add must not send anything.
  expect(screen.sent('PATCH /maintenances/1107')).toEqual([]);
  await (await screen.get(InputHarness.with({ label: 'Email' }))).setValue('felix@new.test');
  await screen.click('Add');
  expect(screen.sent('PUT /landlord/tenants/email/update')).toEqual([{ tenants: [{ id: expect.any(Number), email: 'felix@new.test' }] }]);
  // The key 0 comes from the modal, which sends its rows as an object keyed by position. The
  // address was stored by the separate call checked above and is not part of this update.
  expect(screen.sent('PATCH /maintenances/1107')).toMatchObject([
    { data: { attributes: { tenants: { added: { 0: { item: { id: expect.any(Number) }, shared: true } } } } } },
  ]);
  await expect.poll(() => screen.texts('maintenance-tenant-info-list [data-test=property-name-view]')).toEqual(['Felix Baumann']);
});

it('offers no tenants beyond ten, nor a chat in which nobody else would be', async () => {
  const screen = await open('pm', 1222);
  expect(await screen.texts('maintenance-tenant-info-list [data-test=property-name-view]')).toHaveLength(10);
  // Ten tenants are already on this request, so there is no room left and the button is missing
  // altogether.
  expect(await screen.texts('[data-test=add-tenants]')).toEqual([]);
  expect(await (await screen.get(ButtonHarness.with({ name: 'Chat' }))).isDisabled()).toBe(true);
});

it('a service pro names a client for a job of their own, and takes the name back', async () => {
  const screen = await open('pro', 1301);
  expect(await screen.texts('maintenance-view-client-card [data-test=full-name]')).toEqual(['Barton Creek Rentals']);
  await screen.click('Change');
  // Clearing the select sets the id to null, and the modal accepts that: Add then removes the
  // client, and the card disappears.
  await screen.click('Clear');
  await screen.click('Add');
  await expect.poll(() => screen.texts('maintenance-view-client-card')).toEqual([]);
});

it('greets whoever has written a request, and offers to name somebody for it', async () => {
  const screen = await open('pm', '1206/view?after_add=1');
  await expect.poll(() => screen.texts('maintenance-well-done-modal [data-test=assign]')).toEqual(['Add assignee']);
  // The parameter that brought up the greeting is gone from the address by now, so loading the
  // page again would not greet a second time.
  expect(screen.url).toBe('/maintenance/1206/view');
  await screen.click('Add assignee');
  await expect.poll(() => screen.texts('maintenance-assign-modal')).toHaveLength(1);
});

it('shows one request after the other beside the list, and the next one after a deletion', async () => {
  // This observer never reports an intersection, so nothing that waits for one is triggered while
  // the test runs.
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  const screen = await open('pm', 'details_view');
  const chosen = () => screen.texts('[data-test=request][aria-current] b');
  const shown = () => screen.texts('maintenance-view-main [data-test=title]');
  // No request is named in the address, so the page falls back to the first one in the list.
  await expect.poll(shown).toEqual(['Kitchen tap drips']);
  // Taken before the deletion, so that index 2 still means the third request of the original list.
  const buttons = [...document.querySelectorAll<HTMLElement>('[data-test=request]')];
  buttons[1]!.click();
  await expect.poll(shown).toEqual(['No hot water']);
  expect(await chosen()).toEqual(['No hot water']);
  await (await screen.get(MenuHarness.with({ ancestor: '[data-test=actions]' }))).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  // The deleted request was at index 1, so the page has to move on to the one at index 2. Its
  // title is read from the button remembered above.
  await expect.poll(shown).toEqual([buttons[2]!.querySelector('b')!.textContent]);
  expect(await chosen()).not.toContain('No hot water');
});
