import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team']);

const T = '/landlord/transactions';
const [TENANT, LEASE, BRITISH] = [211, 10101, 226];
const date = '01/15/2030';
const then = 'filter[date][gte]=2030-01-15&filter[date][lte]=2030-01-15';

const invoice = async (by: TestClient, amount: number): Promise<number> => {
  const home = { client: { id: TENANT }, property_id: 101, unit_id: 10101, item_id: LEASE };
  return (await by.post(T, { section: 'property_income', category: 'income', ...home, transactions: [{ account_id: 98, date, amount }] }))
    .body[0].id;
};
const read = async (by: TestClient, query = '') => {
  const { data, meta } = (await by.get(`/transactions/balances?include=clients&${query}`)).body;
  const ids = (row: { relationships: { clients: { data: { id: string }[] } } }) =>
    row.relationships.clients.data.map(({ id }) => Number(id));
  return { rows: data.map((row: never) => [ids(row), (row as { attributes: object }).attributes]), totals: meta.totals };
};

it('adds up what a contact owes, as the ledger does, and counts an invoice again that was refunded', async () => {
  const by = await client().signIn('pm');
  const one = await invoice(by, 80.1);
  await invoice(by, 20.2);
  const { rows } = await read(by, then);
  expect(rows).toEqual([[expect.arrayContaining([TENANT]), { amount: 100.3, currency: 'USD' }]]);

  const payments = [{ transaction_id: one, date, amount: 80.1 }];
  const [{ id }] = (await by.post(`${T}/payments`, { payments })).body;
  expect((await read(by, then)).rows[0][1].amount).toBe(20.2);
  await by.post(`/common/transactions/payments/${id}/refund`, { amount: 80.1 });
  expect((await read(by, then)).rows[0][1].amount).toBe(100.3);

  const { totals } = await read(by);
  const { outstanding } = (await by.get('/transactions/statistics')).body.data.attributes;
  expect(totals[0]).toEqual({ amount: outstanding.balance, currency: 'USD' });
  expect(totals.map(({ currency }: { currency: string }) => currency)).toEqual(['USD', 'GBP']);
});

it.each([
  [`client_ids][]=${BRITISH}`, { GBP: true, USD: false }],
  ['lease_statuses][]=ended', { GBP: false, USD: false }],
])('narrows balances by filter[%s', async (query, found) => {
  const by = await client().signIn('pm');
  const { totals } = await read(by, `filter[${query}`);
  const owed = Object.fromEntries(totals.map(({ currency, amount }: { currency: string; amount: number }) => [currency, amount > 0]));
  expect({ GBP: false, ...owed }).toEqual(found);
});
