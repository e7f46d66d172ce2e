/*
 * Opens the pages of the landlord's own merchant account on a local host and checks what they send
 * and show. open() takes the route and the name of the user to play, so that the same pages can be
 * tried by somebody who may not see them. The last test needs no page, as it looks at the form
 * alone.
 */
import { localHost } from '@app/core/testing/local-host';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { StripeMerchantRoute } from '../api/stripe-merchant-route';
import { feature } from '../payments.lazy-states';
import { StripeMerchantConfigForm } from './stripe-merchant-config.form';

const PUT = 'PUT /payments/stripe/merchant';
const open = async (path: string, name = 'merchant') =>
  openScreen(path, { feature, host: await localHost(['payments', 'merchant-accounts', 'payment-settings'], name) });

it('deactivates the account, and deletes it, once that is confirmed', async () => {
  const screen = await open(StripeMerchantRoute.View);
  const status = () => screen.texts('e-status');
  await screen.click('Deactivate');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await status()).toEqual(['Deactivated']);
  // The whole account goes along with the change, not just the flag.
  expect(screen.sent(PUT)).toEqual([expect.objectContaining({ enabled: false, gateway: 'stripe' })]);
  await screen.click('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await screen.texts('[data-test=setup]')).toEqual(['Set up']);
});

it('changes who bears the fees, and leaves the rest as it is', async () => {
  const screen = await open(StripeMerchantRoute.Settings);
  await (await screen.get(SelectHarness.with({ label: 'Responsible' }))).choose('You');
  await screen.click('Update');
  // "You" is the receiver of the payments, so fee_payer turns false. The secret key goes back as
  // the 32 asterisks in which it came, since an update sends the whole config.
  expect(screen.sent(PUT)).toEqual([
    expect.objectContaining({ enabled: true, config: expect.objectContaining({ country: 'US', sk: '*'.repeat(32), fee_payer: false }) }),
  ]);
});

it('is closed to whoever is paid through the service', async () => {
  // The guard turns this user away, so the view is never drawn.
  expect(await (await open(StripeMerchantRoute.View, 'pm')).texts('stripe-merchant-view')).toEqual([]);
});

it.each([
  ['US', 'US'],
  ['FR', ''],
])('begins with the country of an account in %s: "%s"', (country, chosen) => {
  // FR has no entry among the merchant currencies, so the field starts empty instead of with a
  // country that its list doesn't offer.
  expect(new StripeMerchantConfigForm({ country }).formGroup.value.country).toBe(chosen);
});
