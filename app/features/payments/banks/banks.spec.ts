/*
 * Drives the bank screens against a local host, as `tenant` and as `pm`. For the first test the
 * provider's script is replaced by a small class whose calls end at that same host, so a bank
 * typed on the screen is in the list afterwards and can be verified. The other two tests start
 * from the banks that the host already has, and check their order, their menus and the choice for
 * a property.
 */
import { type LocalHost, localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';
import type { StripeBankData, StripeDeposits } from '../api/stripe-client';
import { feature } from '../payments.lazy-states';
import { askProvider, playScript } from '../testing/play-provider';

const features = ['merchant-accounts', 'payments', 'payment-provider', 'accounting', 'contacts', 'files', 'leases', 'properties'];

/** The provider, with its own side of the local API. */
function playProvider(host: LocalHost): void {
  // Gives the answer the shape that StripeApi takes apart: either `error` or `setupIntent`, never
  // both.
  const ask = async (path: string, client_secret: string, sent: object) => {
    const { error, intent } = await askProvider(host, path, { key: 'pk_local_keystead', client_secret, ...sent });
    return error ? { error } : { setupIntent: intent };
  };
  class Stripe {
    /**
     * Of the account number only the end goes on: `000222222227` becomes `2227`, which the card
     * shows later.
     */
    confirmUsBankAccountSetup = (secret: string, { payment_method: { us_bank_account } }: StripeBankData) => {
      const { account_number, routing_number } = us_bank_account;
      return ask('banks', secret, { last4: account_number.slice(-4), routing_number, is_instant: false });
    };
    /**
     * The deposits go on as they were typed, so the host decides whether the code is right.
     */
    verifyMicrodepositsForSetup = (secret: string, deposits: StripeDeposits) => ask('deposits', secret, deposits);
  }
  playScript(Stripe);
}

const wide = { width: 1280 };

it('adds a bank account by hand, and knows whose it is by its deposit', async () => {
  const host = await localHost(features, 'tenant');
  playProvider(host);
  const screen = await openScreen(StripeConnectAccountRoute.Bank, { feature, host, ...wide });
  const fill = async (label: string, value: string) => (await screen.get(InputHarness.with({ label }))).setValue(value);
  await screen.click('Add bank account');
  await screen.click('Accept');
  await fill('Account holder', 'Ethan Brooks');
  await fill('Routing number', '110000000');
  await fill('Account number', '000222222227');
  // The last digit differs, 8 instead of 7, so the form has to refuse it.
  await fill('Account number again', '000222222228');
  await screen.click('Add bank account');
  expect(await screen.texts('[role=dialog] .pkl-error')).toEqual(['The account numbers are not the same']);
  await fill('Account number again', '000222222227');
  await screen.click('Add bank account');
  // The new bank is expected as the last card. It was given no name, so the card falls back to
  // `Main account`.
  expect((await screen.texts('bank-card')).at(-1)).toMatch(/Lone Star Savings *verification needed.*2227 *Main account/);
  // Both requests are searched as one text. Finding the holder's name shows that the text really
  // has the typed details, without which the missing account number would prove nothing.
  const told = JSON.stringify([
    screen.sent('POST /payments/stripe_connect/setup_intents'),
    screen.sent('POST /payments/stripe_connect/sources'),
  ]);
  expect(told).toContain('Ethan Brooks');
  expect(told).not.toContain('000222222227');

  await (await screen.all(MenuHarness)).at(-1)!.choose('Verify');
  // A wrong code comes first: the window has to stay open with the reason, and take the right one
  // after it.
  await fill('Code', 'sm11ab');
  await screen.click('Verify');
  expect(await screen.texts('[role=dialog] error-message')).toEqual([expect.stringContaining('does not match')]);
  await fill('Code', 'sm11aa');
  await screen.click('Verify');
  expect((await screen.texts('bank-card')).at(-1)).not.toContain('verification');
});

it('shows the banks of each entity, and makes another one the main bank', async () => {
  const screen = await openScreen(StripeConnectAccountRoute.Bank, { feature, host: await localHost(features, 'pm'), ...wide });
  // Keeps the first three cards and cuts each text off at the routing number, which leaves the
  // bank's name and, where there is one, the `Main` mark.
  const banks = async () => (await screen.texts('bank-card')).slice(0, 3).map((text) => text.replace(/ *110000000.*/, ''));
  expect(await screen.texts('section h2')).toEqual(['Maple Holdings LLC', 'Oak Trust']);
  expect(await banks()).toEqual(['Hill Country Bank Main', 'Lone Star Savings', 'Hill Country Bank']);
  const [, second, third] = await screen.all(MenuHarness);
  expect(await third!.entries()).toEqual(['Edit', 'Delete']);
  await second!.choose('Make main');
  // The new main bank is expected to move to the front, so the first two change places while the
  // third stays as it was.
  expect(await banks()).toEqual(['Lone Star Savings Main', 'Hill Country Bank', 'Hill Country Bank']);
});

it('finds a property, and gives it a bank that can have its money', async () => {
  // The search is part of the address, so the list has to be narrowed from the start, with nothing
  // typed.
  const screen = await openScreen(`${StripeConnectAccountRoute.Link}?search=Oak House`, {
    feature,
    host: await localHost(features, 'pm'),
    ...wide,
  });
  expect(await screen.texts('[data-test=property-bank] .pkl-label')).toEqual(['Oak House']);
  // The last four characters of an option are enough to tell the banks apart here.
  const ends = (await (await screen.get(SelectHarness)).options()).map((text) => text.slice(-4));
  expect(ends).toEqual(['6789', '1111', '4021', '4022', '4026', '4027']);
});
