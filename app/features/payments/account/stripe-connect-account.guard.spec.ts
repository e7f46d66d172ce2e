/*
 * Checks the guard at two levels. The first table calls `stepFor` directly with made-up accounts
 * and compares the target it returns. The second opens the entities page against a local host and
 * looks at the address where the user ends up, so it covers the checks that come before `stepFor`
 * as well.
 */
import { localHost } from '@app/core/testing/local-host';
import type { User } from '@app/core/user/user';
import { openScreen } from '@app/ui/testing/open-screen';
import { PaymentAccountBusinessType as Type, type StripeConnectAccount } from '../api/stripe-connect-account';
import { StripeConnectAccountStatus as Status } from '../api/stripe-connect-account-status';
import { feature } from '../payments.lazy-states';
import { stepFor } from './stripe-connect-account.guard';

/**
 * Starts from a main company account without a bank; `more` is spread last, so each row overrides
 * just what it is about.
 */
const account = (status: Status, more: object = {}) =>
  ({
    gateway_account_id: 'acct_1',
    is_main: true,
    type: Type.Company,
    status,
    meta: { sources_count: 0 },
    ...more,
  }) as StripeConnectAccount;
/**
 * The params are part of the comparison, so a redirect that loses the account id fails.
 */
const wizard = (kind: string) => ({ name: `gen2stripe_connect_wizard.${kind}.add`, params: { accountId: 'acct_1' } });

// An expected undefined means that the page opens.
it.each([
  ['whoever has none chooses the kind of account', [], 'gen2stripe_connect_wizard.scenario'],
  ['a company is completed', [account(Status.Unverified)], wizard('business')],
  ['an individual is completed', [account(Status.Unverified, { type: Type.Individual })], wizard('individual')],
  [
    'one with a bank is completed by choice',
    [account(Status.Unverified, { meta: { sources_count: 1 } })],
    { name: 'stripe_connect_account.entity', params: { reloaded: false } },
  ],
  ['others are open', [account(Status.Enabled)], undefined],
  ['nothing is decided without a main one', [account(Status.Unverified, { is_main: false })], undefined],
])('%s', (_what, accounts, step) => expect(stepFor(accounts)).toEqual(step));

it.each([
  ['a landlord without an account', 'landlord', {}, '/settings/payments/stripe_connect/wizard'],
  ['a landlord whose identity nobody knows', 'landlord', { verified_at: null }, '/'],
  ['somebody who has one', 'pm', {}, '/settings/payments/stripe_connect/account/entities'],
])('leads %s to the right page', async (_who, name, changes, url) => {
  // The host is awaited first because the guard asks for accounts while the screen opens.
  const host = await localHost(['merchant-accounts', 'payments'], name, changes as Partial<User>);
  const screen = await openScreen('/settings/payments/stripe_connect/account/entities', { feature, host });
  expect(screen.url).toBe(url);
});
