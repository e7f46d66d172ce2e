/*
 * Plays one round on the registry page against a local host: a payment is unlinked, found on the
 * other tab and linked again. The rows, the balance and the request sent are checked on the way.
 * Each step starts from what the one before has left, so their order can't be changed.
 */
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../reconciliation.lazy-states';

const features =
  'accounting contacts files leases maintenance merchant-accounts payment-provider payments properties reconciliation search team';

it('links payments to the bank of a report, whose balance follows, and lets them go again', async () => {
  const screen = await openScreen('/reconciliation/report/1/registry?bank_account_id=1', {
    feature,
    host: await localHost(features.split(' '), 'pm'),
  });
  const rows = async () => (await screen.texts('list-rows tbody tr')).length;
  // Takes what stands between two labels in the joined text of the page. If either label is
  // reworded there is no match, and the test fails here.
  const balance = async () => (await screen.texts()).join().match(/Accounting balance(\S+?)Difference/)![1];
  expect([await rows(), await balance()]).toEqual([6, '$1,200.50']);
  // What is matched stays.
  const menus = await screen.all(MenuHarness.with({ ancestor: 'list-rows' }));
  expect(await Promise.all(menus.map((menu) => menu.entries({ isEnabled: true })))).toContainEqual([]);

  await menus[0]!.choose('Unlink');
  // The payment that left was worth $200.00: 1,200.50 - 200.00 = 1,000.50. Linking it again brings
  // back the first balance.
  expect([await rows(), await balance()]).toEqual([5, '$1,000.50']);
  await screen.click('Not linked');
  document.querySelector<HTMLElement>('[data-test=payment-98103] input')!.click();
  expect(await screen.texts('[data-test=selected-items]')).toEqual(['1 selected']);
  await screen.click('Link payments');
  expect(await screen.texts('modal-confirm')).toEqual([
    expect.stringContaining('link 1 payment records to the Bank account Operating | •••• 6789? You can change it later.'),
  ]);
  // The button in the dialog bears the same words as the one that opened it; this second click
  // confirms.
  await screen.click('Link payments');
  expect([await balance(), await screen.texts('[data-test=table-action]')]).toEqual(['$1,200.50', []]);
  // The row ticked above has the key payment-98103, so its id goes out as a number in a list of
  // one.
  expect(screen.sent('POST /reconciliation/bank_accounts/1/assign')).toEqual([{ payments: [98_103] }]);
});
