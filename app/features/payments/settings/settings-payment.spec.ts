/*
 * Checks the payment settings page from outside: which links and descriptions each kind of account
 * sees, who is turned away and with what notice, and when the account is fetched again. Most cases
 * open a screen for a user whose gateways, verification or permissions are set by hand, then
 * compare the rendered texts. One group reads the sidebar's navigation items instead of the page.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { PatchUser } from '@app/core/user/user.state';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { openScreen } from '@app/ui/testing/open-screen';
import { Store } from '@ngxs/store';
import { feature } from '../payments.lazy-states';

const URL = '/settings/payments';
/**
 * Opens the page as the named account, with the changes given laid over it.
 */
const open = async (name: string, changes: Partial<User> = {}) =>
  openScreen(URL, { feature, host: await localHost(['payments', 'merchant-accounts'], name, changes) });

// Lists are compared whole and in order, so an additional link fails a row too. The last two
// landlord rows use the same account and differ in country alone, which is enough to swap the
// online payments link for the merchant one.
it.each<[string, string, string[], Partial<User>?]>([
  ['somebody who is paid', 'pm', ['Get paid online', 'Bank accounts', 'Entities', 'Payment settings', 'Tax forms']],
  ['a landlord with a merchant account of his own', 'merchant', ['Your own merchant account']],
  ['a landlord without an account', 'landlord', ['Get paid online', 'Set up']],
  ['a landlord in Canada', 'landlord', ['Your own merchant account', 'Set up'], { country: 'CA' }],
  ['a tenant', 'tenant', ['Bank accounts']],
])('leads %s to what can be set', async (_who, name, links, changes = {}) => {
  const screen = await open(name, changes);
  expect(await screen.texts('settings-item a')).toEqual(links);
});

// In the first row the gateway is enabled but not allowed, and still gives no link: being enabled
// isn't enough.
it.each([
  ['has no way to be paid', { stripe_connect: { is_allowed: false, enabled: true } }, []],
  ['has yet to set it up', { stripe: { is_allowed: true, enabled: false } }, ['Set up']],
  ['has an account of their own', { stripe: { is_allowed: true, enabled: true } }, ['Payment account']],
])('whoever %s finds among the settings: %o', async (_who, gateway, links) => {
  const user = { role: UserRole.Professional, payments: { gateway } } as Partial<User>;
  await openScreen('/', { feature, user });
  const items = TestBed.inject(NavigationService).settings();
  expect(items.flatMap((item) => item.links.map(({ label }) => label))).toEqual(links);
});

// Covers the account pages below the settings page as well, since a kept link to them must be
// refused with the same notice.
it.each([URL, '/settings/payments/stripe_connect/account/entities', '/settings/payments/stripe_connect/wizard'])(
  'says why %s stays closed while staff have switched online payments off',
  async (closed) => {
    const user = { role: UserRole.Landlord, payments: { gateway: { stripe_connect: { is_allowed: false } } } } as Partial<User>;
    // Begins on a page this user can open, so the refusal comes from the transition that follows.
    const screen = await openScreen('/settings/cards', { feature, user });
    await screen.goTo(closed);
    expect(await screen.texts('settings-payment-list')).toEqual([]);
    expect(await screen.notices()).toEqual([expect.stringMatching(/^Online payments aren't available/)]);
  },
);

// Both users are allowed the gateway and have no verified_at; the status alone decides between a
// link to verify and a mere notice of the review.
it.each([
  ['nobody knows', undefined, ['Verify your identity'], /^Identity Verification is required/],
  ['is being checked', 'pending', [], /is under review/],
])('tells those whose identity %s what comes first', async (_what, status, links, text) => {
  const payments = { gateway: { stripe_connect: { is_allowed: true } } };
  const user = { role: UserRole.Landlord, verification: { status, verified_at: null }, payments } as Partial<User>;
  const screen = await openScreen(URL, { feature, user });
  expect(await screen.texts('settings-item a')).toEqual(links);
  expect(await screen.texts('settings-item-description')).toEqual([expect.stringMatching(text)]);
});

it('says that the provider has rejected an account, and leads to what it asks for', async () => {
  const payments = { gateway: { stripe_connect: { is_allowed: true, enabled: true, status: 'rejected' } } };
  const user = { role: UserRole.Landlord, verification: { verified_at: '2026-01-01 00:00:00' }, payments } as Partial<User>;
  const screen = await openScreen(URL, { feature, user });
  expect(await screen.texts('settings-item-description')).toEqual([
    expect.stringMatching(/^The payment provider has rejected your account/),
  ]);
  // Only the first link is pinned down, so others may follow it.
  expect((await screen.texts('settings-item-links a'))[0]).toBe('Provide information');
});

// This member may view payments, but the route asks for the right to edit them.
it('keeps team members out who may not edit payments', async () => {
  const screen = await open('member', { permissions: [{ section: 'payments', actions: { view: true } }] } as Partial<User>);
  expect(await screen.texts('settings-payment-list')).toEqual([]);
});

it('asks for the account anew once the feature is switched on or off', async () => {
  const host = await localHost(['payments', 'merchant-accounts'], 'landlord');
  const user = { ...host.user, package_options: [] };
  // The answer has the same empty package_options as the second change below, so the fetched
  // account agrees with the patched one.
  const screen = await openScreen(URL, { feature, host, answers: { 'GET /auth/user': { user, auth_data: [] } } });
  // Returns the number of requests sent since the screen opened, not just those caused by this
  // change.
  const change = async (changes: Partial<User>) => {
    TestBed.inject(Store).dispatch(new PatchUser(changes));
    await screen.texts();
    return screen.sent('GET /auth/user').length;
  };
  // A new company name leaves the flag alone, hence 0; emptying package_options flips it, hence 1.
  // The order matters, as the count is cumulative.
  expect([await change({ company: 'Oak' }), await change({ package_options: [] })]).toEqual([0, 1]);
});
