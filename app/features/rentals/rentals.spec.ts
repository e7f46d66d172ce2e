import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { TenantHomeComponent } from './home/tenant-home.component';
import { feature } from './rentals.lazy-states';

const features = [
  ...[
    'accounting',
    'agreements',
    'applications',
    'autopays',
    'contacts',
    'credit-bureaus',
    'documents',
    'files',
    'inspections',
    'insurance',
    'leases',
  ],
  ...['listings', 'maintenance', 'merchant-accounts', 'messenger', 'payment-provider', 'payments', 'properties', 'renter-profiles', 'screenings'],
];
const CEDAR_ROW = 90_010;

const home: NgHybridStateDeclaration = {
  name: 'tenant_home',
  parent: 'app.root',
  url: '/dashboard?tab&page',
  params: { tab: { dynamic: true }, page: { dynamic: true } },
  component: TenantHomeComponent,
};
const openHome = async (name: string) =>
  openScreen('/dashboard', { feature: { states: { tenant: [home] } }, host: await localHost(features, name) });

it.each([
  ['tenant', '$600.00', '$1,188.00'],
  ['roommate', '$400.00', '$792.00'],
])('shows the %s their own share of deposit and rent', async (name, deposit, rent) => {
  const screen = await openScreen(`/rentals/${CEDAR_ROW}/view?tab=transaction`, { feature, host: await localHost(features, name) });
  expect((await screen.texts('[data-test=deposit-amount]')).map((text) => text.split(' ')[0])).toEqual([deposit]);
  expect((await screen.texts('rental-view-transactions')).join()).toContain(rent);
});

it('begins with what is owed, and asks for the signature before the policy', async () => {
  const screen = await openHome('roommate');
  expect((await screen.texts('home-balance [data-test=outstanding]'))[0]).toMatch(/^\$\d/);
  expect(await screen.texts('home-sign-rental-banner explanation-banner a')).toEqual(['Sign agreement', 'Get insurance']);
});

it('greets whoever rents nothing with what comes next', async () => {
  const screen = await openHome('renter');
  expect([(await screen.texts('home-no-lease h2'))[0], await screen.texts('home-balance')]).toEqual(['Welcome, Jonah', []]);
});

it('offers the ends of months for an automatic payment, and takes none before it was confirmed', async () => {
  const screen = await openScreen(`/rentals/autopay/${CEDAR_ROW}`, { feature, host: await localHost(features, 'tenant') });
  expect(await screen.texts('[data-test=schedule]')).toEqual(['Monthly']);
  await screen.click('Update');
  expect(screen.url).toBe(`/rentals/autopay/${CEDAR_ROW}`);
});
