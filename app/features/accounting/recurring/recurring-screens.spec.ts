/*
 * Runs the recurring screens against a local host, from the form through the details to the list.
 * The longest test follows one expense from its creation to its deletion, each step building on
 * the one before. The others cover invoices made from a transaction, the default for what owners
 * see, and the menu on the rent of a lease.
 */
import { TestBed } from '@angular/core/testing';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { DateTime } from '@app/ui/services/dates/date-time';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../accounting.lazy-states';

const features = ['accounting', 'contacts', 'files', 'leases', 'properties'];
/**
 * Every call asks for its own host, with the given user and changes to its data.
 */
const open = async (path: string, user = 'pm', changes = {}) =>
  openScreen(path, { feature, host: await localHost(features, user, changes) });
/**
 * Counts from the current day, with negative numbers for the past, so the tests hold on whatever
 * day they run.
 */
const day = (days: number) => DateTime.from().addDays(days).format();

it('says what is posted at once, and shows it with the recurrence, which can be ended and deleted', async () => {
  const page = await open('/recurring/add_expense');
  // Finds the field anew on each call, so one field can be set twice, as the end is below.
  const date = async (label: string, value: string) => (await page.get(DatePickerHarness.with({ label }))).setDate(value);
  const pick = async (label: string, option: string) => (await page.get(PickerHarness.with({ label }))).choose(option);
  await pick('Category', 'Service pros');
  await (await page.get(InputHarness.with({ label: 'Amount' }))).setValue('30');
  await pick('Contact', 'Green Gate Gardens');
  await pick('Property', 'Oak House');
  await date('First due date', day(-35));
  // Lies five days before the first due date, so the form must refuse it, and the check below
  // makes sure that no request went out.
  await date('Ends on', day(-40));
  await page.click('Add');
  expect(page.sent('POST /landlord/transactions/recurrings')).toEqual([]);
  await date('Ends on', day(100));
  // By the month, a start 35 days ago puts the second date a few days back and the third more than
  // three weeks ahead, so two are due.
  expect(await page.texts('recurring-explanation explanation-message-title')).toEqual(['2 invoices are posted at once']);

  await page.click('Add');
  expect(page.url).toMatch(/^\/recurring\/\d+\/details$/);
  expect((await page.texts('list-rows tbody tr')).length).toBe(2);
  await page.click('Post next invoice');
  await (await page.get(ConfirmHarness)).confirm();
  // The third invoice is posted by hand before its due date, on top of the two from saving.
  expect((await page.texts('list-rows tbody tr')).length).toBe(3);
  await page.click('End');
  await (await page.get(ConfirmHarness)).confirm();
  expect(await page.texts('[data-test=status]')).toContain('Ended');
  // Limited to the head of the page, so that a menu elsewhere on it is not taken by mistake.
  const [menu] = await page.all(MenuHarness.with({ ancestor: '.view-head' }));
  await menu!.choose('Delete');
  await (await page.get(ConfirmHarness)).confirm();
  expect(page.url).toBe('/recurring');
});

it('goes on from an invoice a month later, and asks for the end', async () => {
  const page = await open('/recurring/clone_transaction/2042');
  await page.click('Add');
  // The end is the one field left open, since the variant sets it to null; the contact below comes
  // over from the invoice.
  expect((await page.texts()).join()).toContain('1 field needs your attention');
  expect(await (await page.get(PickerHarness.with({ label: 'Contact' }))).value()).toBe('Ethan Brooks');
});

// An expense and an income go through the same address, so the kind has to come from the loaded
// invoice. Heading and crumb are then those of its variant, not the general words for making
// something recurring.
it.each([
  [2050, 'Recurring expense', 'Expense'],
  [2042, 'Recurring income', 'Income'],
])('calls what is made of invoice %d %s', async (id, heading, crumb) => {
  const page = await open(`/recurring/clone_transaction/${id}`);
  expect(await page.texts('h1')).toEqual([heading]);
  // The first crumb is left out, as only the ones for this section matter here.
  expect(
    TestBed.inject(BreadcrumbService)
      .crumbs.slice(1)
      .map(({ label }) => label),
  ).toEqual(['Recurring', crumb]);
});

it.each([true, false])('shows owners what is written next, unless the account hides late fees: %s', async (isHidden) => {
  const settings = { accounting: { hide_late_fee_transaction_from_owner: isHidden } };
  // The switch starts as the opposite of the setting: hiding late fees from owners turns it off.
  const page = await open('/recurring/add_income', 'pm', { settings });
  expect(await (await page.get(SwitchHarness.with({ label: 'Visible to owner' }))).isOn()).toBe(!isHidden);
});

it('tells why the rent of a lease is not ended here', async () => {
  const page = await open('/recurring/10202/details');
  const [menu] = await page.all(MenuHarness.with({ ancestor: '.view-head' }));
  // Matches the whole menu, so an entry that is added, dropped or moved fails the test.
  expect(await menu!.entries()).toEqual(['End', 'Clone', 'Delete']);
});
