import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';

const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'properties', 'team'], 'pm');

it('shows what went back with its method and reason, by the tab and by the figure', async () => {
  const screen = await openScreen('/payments', { feature, host });
  await screen.click(/^Went back/);
  expect(await screen.texts('.tab-action.is-active')).toEqual(['Refunds']);
  expect(await screen.texts('[data-test=category]')).toEqual(['Refund: Application fee Maple Court, Unit 3A']);
  expect(await screen.texts('[data-test=payment-method]')).toEqual(['Cash']);
  await screen.click(/^Went back/);
  expect(await screen.texts('.tab-action.is-active')).toEqual(['All']);
});

/** Of several categories, the last one is told. */
it.each([
  ['?category=income', 'Income', 'liability'],
  ['?category=expense', 'Expense', 'expense'],
])('reads the address "%s" as the tab "%s"', async (query, tab, category) => {
  const screen = await openScreen(`/payments${query}`, { feature, host });
  expect(await screen.texts('.tab-action.is-active')).toEqual([tab]);
  expect(screen.sent('GET /transactions/payments')).toMatchObject([{ sort: '-date,-id', 'filter[category]': category }]);
});

const online = await localHost(
  ['accounting', 'contacts', 'leases', 'merchant-accounts', 'payments', 'payment-provider', 'properties'],
  'pm',
);

it.each([
  ['Spare key', ['$24.00 Pending'], []],
  ['Storage room', ['$60.00', '$40.00', '$60.00 Failed', '$40.00'], ['$60.00', '$40.00', '$40.00']],
])('shows in green what has arrived alone: %s', async (search, amounts, green) => {
  const screen = await openScreen(`/payments?search=${search}`, { feature, host: online });
  expect(await screen.texts('[data-test=amount]')).toEqual(amounts);
  expect(await screen.texts('[data-test=amount] .good')).toEqual(green);
});

it('tells to which bank a payment was paid out', async () => {
  const screen = await openScreen('/payments?payout_history_status=failed', { feature, host: online });
  expect(await screen.texts('[data-test=payout]')).toEqual([expect.stringMatching(/Failed.*•••• 1111$/)]);
});
