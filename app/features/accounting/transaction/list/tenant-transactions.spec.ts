import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';

it('shows tenants what they owe, month by month, and leads to an invoice on which they can change nothing', async () => {
  const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'properties', 'team'], 'tenant');
  const screen = await openScreen('/transactions', { feature, host });
  const months = (await screen.texts('[data-test=month]')).map((month) => Date.parse(`1 ${month}`));
  expect(months.length).toBeGreaterThan(1);
  expect(months).toEqual([...new Set(months)].sort((one, other) => other - one));
  expect(await screen.texts('[data-test=deposits]')).toEqual(['$5,750.00']);
  expect(await screen.texts('[data-test=property]')).toContain('Oak House');

  await screen.goTo('/transactions?sort=-amount');
  expect(await screen.texts('[data-test=month]')).toEqual([]);

  await screen.goTo('/transactions/2006/details');
  expect(await screen.texts('[data-test=payer-payee], [data-test=property], [data-test=client-name]')).toEqual([
    'Reed Property Management',
    'Oak House',
    'Ethan Brooks',
  ]);
  expect(await screen.texts('[data-test=mark-as-paid], [data-test=property] a')).toEqual([]);
});
