import { testApi } from '../../testing/test-api';

const client = await testApi([
  'accounting',
  'contacts',
  'files',
  'leases',
  'maintenance',
  'merchant-accounts',
  'payment-provider',
  'payments',
  'properties',
]);

it('lets a team member pay owners by the right to payments, and all others by that to the accounting', async () => {
  const [pm, assistant] = [await client('owners').signIn('pm'), await client('owners').signIn('assistant')];
  const openOf = async (filter: string) =>
    (await pm.get(`/transactions?filter[status]=with_balance&${filter}&take=50`)).body.data.map(({ id }: { id: string }) => Number(id));
  const [[distribution], [bill]] = [
    await openOf('filter[account_id]=39&filter[with_child_accounts]=1'),
    await openOf('filter[client_id]=204'),
  ];
  const pay = async (section: string) => {
    const permissions = [
      { section: 'accounting', actions: { view: true } },
      { section, actions: { view: true, edit: true } },
    ];
    await pm.patch('/dev/accounts', {
      email: 'assistant@demo.test',
      permissions: section === 'accounting' ? permissions.slice(1) : permissions,
    });
    const statuses: number[] = [];
    for (const transaction_id of [distribution, bill]) {
      statuses.push((await assistant.post('/transactions/checkout/batch', { payments: [{ transaction_id, amount: 5 }] })).status);
    }
    return statuses.map((status) => status === 403);
  };
  expect([await pay('payments'), await pay('accounting')]).toEqual([
    [false, true],
    [true, false],
  ]);
});
