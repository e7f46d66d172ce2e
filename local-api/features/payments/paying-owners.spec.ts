/*
 * Tests two rules of paying through the routes of the local API: which right a team member needs
 * for which invoice, and when a tenant's payment counts towards the distribution to owners. Each
 * test signs in its own pair of users and compares what the routes answer before and after a
 * change, so the order of the calls within a test matters.
 */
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
  // Gives the assistant one set of rights and then tries both invoices with it. For 'accounting'
  // the first entry is cut off, or the section would be listed twice, once without the right to
  // edit.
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
    // True means refused for lack of rights. Another status, even that of a different error, reads
    // as allowed.
    return statuses.map((status) => status === 403);
  };
  // The pairs follow the order distribution, bill: with the right to payments only the bill is
  // refused, with that to the accounting only the distribution.
  expect([await pay('payments'), await pay('accounting')]).toEqual([
    [false, true],
    [true, false],
  ]);
});

it('distributes no bank payment that may still bounce, and lets no owner leave before it', async () => {
  const [pm, tenant] = [await client('net').signIn('pm'), await client('net').signIn('tenant')];
  const [rent, pet] = [9800, 9802];
  const [card, bank] = [1, 4];
  const property_id = (await pm.get(`/transactions/${rent}?include=property`)).body.data.relationships.property.data.id;
  const owners = `/property/${property_id}/owners`;
  const distributions = `/transactions/recurrings?filter[property_id]=${property_id}&filter[search]=distribution&sort=-id`;
  // Reads two sums: the amount of the newest recurring distribution, and the one named in the
  // refusal when all owners are replaced by one. The second request has to fail, as its message is
  // the source: "$1,250.00 of …" gives 1250.
  const amounts = async () => {
    const next = (await pm.get(distributions)).body.data[0].attributes.amount;
    const { message } = (await pm.put(owners, { owners: [{ owner_id: 202, ownership: 100 }] })).body;
    return [next, Number(/^\$([\d,.]+) of .* still to be distributed/.exec(message)?.[1]!.replace(',', ''))];
  };
  const pay = async (transaction_id: number, source_id: number) => {
    const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id, amount: 99_999 }] })).body;
    await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id });
    await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`);
  };
  await pm.put(owners, { is_net_distribution: true, net_distribution_recurring: { day: 1 }, reserve_amount: 0 });
  const [next, left] = await amounts();
  await pay(rent, bank);
  // The rent of 100 paid by bank is missing from the next distribution but already holds the
  // owners back.
  expect(await amounts()).toEqual([next, left! + 100]);
  await pay(pet, card);
  // The pet fee of 30 paid by card counts in both at once: 100 + 30 = 130.
  expect(await amounts()).toEqual([next + 30, left! + 130]);
});
