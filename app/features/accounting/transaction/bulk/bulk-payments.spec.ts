/*
 * Plays the bulk payment and owner distribution pages against a local host: it ticks, types and
 * clicks as a user would, then checks both the requests that were sent and what the page shows
 * afterwards. `open` and `tick` hold the repeated steps. Tests that need more features or a
 * changed answer build the host themselves and call `openScreen` directly.
 */
import type { HttpRequest } from '@angular/common/http';
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';

const features = ['accounting', 'contacts', 'files', 'leases', 'properties'];
const open = async (path: string) => openScreen(path, { feature, host: await localHost(features, 'pm') });
type Page = Awaited<ReturnType<typeof open>>;

/**
 * A toggle, not a setter: a second call for the same box would untick it. The label is a pattern,
 * so /has been paid/ finds the box in the modal whatever total stands before it.
 */
const tick = async (page: Page, label: RegExp) => (await page.get(ControlCheckboxHarness.with({ label }))).toggle();

it('adds up ticked invoices by currency, pays all of them or none, and deletes what can be deleted', async () => {
  const page = await open('/transactions/bulk_payments/expense?client_id=204');
  expect(await page.texts('[data-test=total]')).toEqual(['—']);
  await tick(page, /Select all/);
  const [dollars, pounds] = await page.texts('[data-test=total] span');
  // Currencies are summed apart and never converted into each other.
  expect([dollars, pounds]).toEqual(['$2,036.25', '£525.20']);

  const [first] = await page.all(InputHarness.with({ label: 'Amount' }));
  // More than this invoice has left. The single request expected below also proves that this try
  // sent nothing.
  await first!.setValue('2000');
  await page.click('Mark as paid');
  expect(await page.texts('.pkl-error')).toEqual(['More than is left to pay']);
  await first!.setValue('20');
  await page.click('Mark as paid');
  await tick(page, /has been paid/);
  await page.click('Confirm');
  expect(page.sent('POST /landlord/transactions/payments')).toMatchObject([{ payments: { length: 7 } }]);
  // Six invoices are settled and gone. The first got 20 and stays with 100 left, so it stood at
  // 120 before.
  expect(await page.texts('[data-test=balance]')).toEqual(['$100.00']);
});

it('says how many were not deleted, and why', async () => {
  const page = await open('/transactions/bulk_payments/expense?client_id=204');
  await tick(page, /Select all/);
  await page.click('Delete');
  await (await page.get(ConfirmHarness)).confirm();
  // One reason for seven invoices is fewer than the count, so the success notice comes as well as
  // the error.
  expect(await page.notices()).toEqual([expect.stringContaining('1 of 7 invoices were not deleted'), 'Changes have been saved']);
  expect((await page.texts('tbody tr')).length).toBe(1);
});

it('pays owners online who take it, and leaves the others in the list, each with what they got before', async () => {
  const host = await localHost([...features, 'payments', 'payment-provider'], 'pm');
  const page = await openScreen('/management_tools/owner_distributions', { feature, host });
  // The word and the four digits are left open; what counts is that each row shows two earlier
  // sums.
  expect((await page.texts('[data-test=previous]')).slice(0, 2)).toEqual([
    expect.stringMatching(/^\w+\s\d{4}\s·\s\$1,920\.00\s*\w+\s\d{4}\s·\s\$1,920\.00$/),
    expect.stringMatching(/^\w+\s\d{4}\s·\s\$1,280\.00\s*\w+\s\d{4}\s·\s\$1,280\.00$/),
  ]);
  await tick(page, /Select all/);
  await page.click('Pay online');
  // All rows were ticked, yet two payments go out: owners who can't be paid online are left aside.
  expect(page.sent('POST /transactions/checkout/batch')).toMatchObject([{ payments: [{ amount: 1920 }, { amount: 900 }] }]);
});

it('says that an answer was lost, and shows afterwards what is still open', async () => {
  const host = await localHost(features, 'pm');
  // The host carries out the request, and only then is its answer replaced by a failure. The
  // payments exist although the page was told otherwise.
  const lose = async (request: HttpRequest<unknown>) => {
    await host.answer(request);
    return refusal(0);
  };
  const answers = { 'POST /landlord/transactions/payments': lose };
  const page = await openScreen('/management_tools/owner_distributions', { feature, host, answers });
  // Hides the outer `open` within this test and counts the rows that show a balance.
  const open = async () => (await page.texts('[data-test=balance]')).length;
  // Keeps the final 0 from passing on a list that was empty from the start.
  expect(await open()).toBeGreaterThan(0);
  await tick(page, /Select all/);
  await page.click('Mark as paid');
  await tick(page, /has been paid/);
  await page.click('Confirm');
  expect(await page.texts('[role=dialog] error-message')).toEqual([expect.stringContaining("Our servers don't answer")]);
  await page.click('Cancel');
  // Polled, because the list catches up some time after the modal has closed.
  await expect.poll(open).toBe(0);
});
