import { localHost } from '@app/core/testing/local-host';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';

const features = ['accounting', 'contacts', 'files', 'leases', 'properties'];
const open = async (path: string) => openScreen(path, { feature, host: await localHost(features, 'pm') });
type Page = Awaited<ReturnType<typeof open>>;

const tick = async (page: Page, label: RegExp) => (await page.get(ControlCheckboxHarness.with({ label }))).toggle();

it('adds up ticked invoices by currency, pays all of them or none, and deletes what can be deleted', async () => {
  const page = await open('/transactions/bulk_payments/expense?client_id=204');
  expect(await page.texts('[data-test=total]')).toEqual(['—']);
  await tick(page, /Select all/);
  const [dollars, pounds] = await page.texts('[data-test=total] span');
  expect([dollars, pounds]).toEqual(['$2,036.25', '£525.20']);

  const [first] = await page.all(InputHarness.with({ label: 'Amount' }));
  await first!.setValue('2000');
  await page.click('Mark as paid');
  expect(await page.texts('.pkl-error')).toEqual(['More than is left to pay']);
  await first!.setValue('20');
  await page.click('Mark as paid');
  await tick(page, /has been paid/);
  await page.click('Confirm');
  expect(page.sent('POST /landlord/transactions/payments')).toMatchObject([{ payments: { length: 7 } }]);
  expect(await page.texts('[data-test=balance]')).toEqual(['$100.00']);
});

it('says how many were not deleted, and why', async () => {
  const page = await open('/transactions/bulk_payments/expense?client_id=204');
  await tick(page, /Select all/);
  await page.click('Delete');
  await (await page.get(ConfirmHarness)).confirm();
  expect(await page.notices()).toEqual([expect.stringContaining('1 of 7 invoices were not deleted'), 'Changes have been saved']);
  expect((await page.texts('tbody tr')).length).toBe(1);
});
