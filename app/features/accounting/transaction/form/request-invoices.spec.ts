/*
 * Plays whole journeys through the accounting screens as a property manager or a service pro. Each
 * test opens an address through `open`, fills fields by their labels, clicks, and then checks what
 * was posted, the address reached or the texts shown. The last test goes on from the form to the
 * list, and from there to two invoices, to compare what each of them offers.
 */
import { localHost } from '@app/core/testing/local-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';

/**
 * Handed to `localHost` for each user alike, so what differs between the tests is the user and the
 * path.
 */
const features = [
  ...['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'inspections', 'calendar', 'timeline'],
];
/**
 * The host has to be there before the screen opens, so it is awaited first.
 */
const open = async (who: string, path: string) => openScreen(path, { feature, host: await localHost(features, who) });

it('writes an expense for a request: its category names the account, and its page follows', async () => {
  const screen = await open('pm', '/transactions/request/expense/1208');
  // The category is filled in without any click, some time after the form appears, so it is
  // polled; a single read could come too early.
  await expect.poll(async () => (await screen.get(PickerHarness.with({ label: 'Category' }))).value()).toContain('Service pros');
  await (await screen.get(InputHarness.with({ label: 'Amount' }))).setValue('40');
  await (await screen.get(PickerHarness.with({ label: 'Contact' }))).choose('Diego Moreno');
  await screen.click('Add');
  // The array must match in length too: one post, no second one. Inside the entry, fields that are
  // not listed are not compared.
  expect(screen.sent('POST /landlord/transactions')).toMatchObject([
    { item_id: 1208, item_category: 'Workorder', property_id: 102, unit_id: 10204, section: 'property_expense', client: { id: 205 } },
  ]);
  expect(screen.url).toBe('/maintenance/1208/view');
});

it('clones an invoice of a request with its account, and asks a tenant for no lease', async () => {
  const screen = await open('pm', '/transactions?search=New filter for the tap');
  // The first link to details among the rows found stands for the invoice to clone.
  const [link] = [...document.querySelectorAll('a')].filter(({ href }) => href.includes('/details'));
  // The id is the first run of digits in the path of that link, so the test needs no fixed number.
  await screen.goTo(`/transactions/request/clone/${/\d+/.exec(link!.pathname)![0]}`);
  expect(await (await screen.get(PickerHarness.with({ label: 'Contact' }))).value()).toBe('Ethan Brooks');
  await screen.click('Add');
  expect(screen.sent('POST /landlord/transactions')).toMatchObject([
    { item_category: 'Workorder', property_id: 101, section: 'property_income', transactions: [{ amount: 35 }] },
  ]);
  // The id of the request is not named in this test, so any number will do.
  expect(screen.url).toMatch(/^\/maintenance\/\d+\/view$/);
});

it('a service pro bills the client of a job, with nothing else to say than how much', async () => {
  const screen = await open('pro', '/transactions/maintenance_invoice/1301/add');
  await (await screen.get(InputHarness.with({ label: 'Amount' }))).setValue('60');
  await screen.click('Add');
  expect(screen.sent('POST /professional/transactions')).toMatchObject([
    { item_id: 1301, transactions: [{ account_id: 3663, amount: 60 }] },
  ]);
  expect(screen.url).toBe('/maintenance/1301/view');
});

it('a service pro finds what is billed month by month, and marks only invoices of their own as paid', async () => {
  const screen = await open('pro', '/transactions/maintenance_invoice/1301/add');
  await (await screen.get(InputHarness.with({ label: 'Amount' }))).setValue('60');
  await screen.click('Add');
  await screen.goTo('/transactions');
  expect((await screen.texts('[data-test=heading]')).length).toBeGreaterThan(2);
  // Looks into the page as it stands at the moment of the call, so it finds rows only while the
  // list is open.
  const link = (amount: string) =>
    [...document.querySelectorAll('[role=row], tr')].find((row) => row.textContent.includes(amount))!.querySelector('a')!;
  // Read before the next step leaves the list; afterwards the row would be gone.
  const booked = link('$486.40').pathname;
  await screen.goTo(link('$60.00').pathname);
  expect(await screen.texts('[data-test=mark-as-paid]')).toEqual(['Mark as paid']);
  await screen.goTo(booked);
  // Both selectors are asked at once: a single text, the name of the payer, also proves that there
  // is no button to mark the invoice as paid.
  expect(await screen.texts('[data-test=mark-as-paid], [data-test=payer-payee]')).toEqual(['Reed Property Management']);
});
