/*
 * Checks that a withdrawal by an affiliate without a payment account leads to the page for setting
 * one up, which differs by country.
 */
import { localHost } from '@app/core/testing/local-host';
import { StripeMerchantRoute } from '@app/features/payments/api/stripe-merchant-route';
import { SettingsPaymentRoute } from '@app/features/payments/api/settings-payment-route';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from './affiliate.lazy-states';
import { AffiliateRoute } from './api/affiliate';

it.each([
  ['US', SettingsPaymentRoute.List],
  ['CA', StripeMerchantRoute.View],
])('leads an affiliate in %s who can’t be paid yet to %s', async (country, address) => {
  // Without the payments' seeds, nobody has an account.
  const host = await localHost(['affiliates', 'merchant-accounts', 'payment-settings'], 'pro', { country });
  // Opened against the local host made above, which plays the server for the given country.
  const screen = await openScreen(AffiliateRoute.PromotionsAndBalance, { feature, host });
  await screen.click('Withdraw');
  await (await screen.get(ConfirmHarness)).confirm();
  // The address is decoded to compare it with the route as written. The empty list proves that
  // confirming asked for no payout.
  expect([decodeURIComponent(screen.url), screen.sent('POST /affiliates/payouts')]).toEqual([address, []]);
});
