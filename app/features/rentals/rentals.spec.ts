import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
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
  ...['listings', 'maintenance', 'merchant-accounts', 'payment-provider', 'payments', 'properties', 'renter-profiles', 'screenings'],
];
const CEDAR_ROW = 90_010;

it.each([
  ['tenant', '$600.00', '$1,188.00'],
  ['roommate', '$400.00', '$792.00'],
])('shows the %s their own share of deposit and rent', async (name, deposit, rent) => {
  const screen = await openScreen(`/rentals/${CEDAR_ROW}/view?tab=transaction`, { feature, host: await localHost(features, name) });
  expect((await screen.texts('[data-test=deposit-amount]')).map((text) => text.split(' ')[0])).toEqual([deposit]);
  expect((await screen.texts('rental-view-transactions')).join()).toContain(rent);
});

it('offers the ends of months for an automatic payment, and takes none before it was confirmed', async () => {
  const screen = await openScreen(`/rentals/autopay/${CEDAR_ROW}`, { feature, host: await localHost(features, 'tenant') });
  expect(await screen.texts('[data-test=schedule]')).toEqual(['Monthly']);
  await screen.click('Update');
  expect(screen.url).toBe(`/rentals/autopay/${CEDAR_ROW}`);
});
