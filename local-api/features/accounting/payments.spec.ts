import { testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team']);

const [TENANT, HOUSE, LEASE, CREDITS] = [215, 102, 10203, 46];
const T = '/landlord/transactions';
const date = '12/30/2099';
const since = 'filter[date][gte]=2099-12-30';

it('adds up what came in once, also when it was held before, and what went back by itself', async () => {
  const by = await client().signIn('pm');
  const write = async (amount: number) => {
    const transactions = [{ account_id: 98, date, amount }];
    const home = { client: { id: TENANT }, property_id: HOUSE, item_id: LEASE };
    return (await by.post(T, { section: 'property_income', category: 'income', ...home, transactions })).body[0].id;
  };
  const [rent, repair] = [await write(80.1), await write(20)];
  const credit = { section: 'credits', category: 'credits', client: { id: TENANT }, currency: 'USD' };
  await by.post(`${T}/credits`, { ...credit, transactions: [{ account_id: CREDITS, date, amount: 20 }] });
  const items = [{ transaction_id: repair, account_id: CREDITS, currency: 'USD', amount: 20 }];
  expect((await by.post(`${T}/account_transfer`, { client_id: TENANT, date, items })).status).toBe(200);
  const payment = (await by.post(`${T}/payments`, { payments: [{ transaction_id: rent, date, amount: 80.1 }] })).body[0];
  await by.post(`/common/transactions/payments/${payment.id}/refund`, { method: 4, method_details: '1042', details: 'Moved', amount: 0.2 });

  const figures = async (query: string) => (await by.get(`/transactions/payments/statistics?${query}`)).body;
  expect(await figures(`${since}&filter[client_id]=${TENANT}`)).toEqual({ income: 100.1, expense: 0, refund: 0, currency: 'USD' });
  const refunds = `filter[category]=refund&filter[search]=1042&filter[property_id]=${HOUSE}&filter[amount][lte]=0.2`;
  expect(await figures(refunds)).toMatchObject({ income: 0, refund: 0.2 });
  const { data } = (await by.get(`/transactions/payments?${refunds}`)).body;
  expect(data).toMatchObject([{ attributes: { amount: 0.2, method_details: '1042', details: 'Moved', is_refund: true } }]);
  const refunded = (await by.get(`/transactions/payments/${payment.id}`)).body.data.attributes;
  expect(refunded).toMatchObject({ refunded: 0.2, refund_reason: 'Moved' });
});

it('takes what a service pro gives back off the expenses, and counts deposits as neither income nor expense', async () => {
  const by = await client().signIn('pm');
  const day = (await by.get(`/property/${HOUSE}/finances`)).body[0].at(-1);
  const write = async (section: string, category: string, account_id: number, id: number, amount: number, item_id?: number) => {
    const body = { section, category, client: { id }, property_id: HOUSE, item_id, transactions: [{ account_id, date: day, amount }] };
    const invoice = (await by.post(T, body)).body[0].id;
    return (await by.post(`${T}/payments`, { payments: [{ transaction_id: invoice, date: day, amount }] })).body[0].id;
  };
  const figures = async () => (await by.get('/transactions/payments/statistics')).body;
  const month = async () => (await by.get(`/property/${HOUSE}/finances`)).body.slice(2).map((row: number[]) => row.at(-1));
  const [before, [income, expense]] = [await figures(), await month()];
  const bill = await write('property_expense', 'expense', 93, 205, 90.5);
  await by.post(`/common/transactions/payments/${bill}/refund`, { method: 2, amount: 30.25 });
  await write('deposits', 'income', 3654, TENANT, 700, LEASE);
  const after = await figures();
  expect([after.expense - before.expense, after.refund - before.refund].map((amount) => amount.toFixed(2))).toEqual(['60.25', '0.00']);
  expect((await month()).map((amount: number) => amount.toFixed(2))).toEqual([income.toFixed(2), (expense + 60.25).toFixed(2)]);
});

it('takes a payment once when its answer was lost, whatever its amount is by then', async () => {
  const by = await client().signIn('pm');
  const home = { client: { id: TENANT }, property_id: HOUSE, item_id: LEASE };
  const transactions = [{ account_id: 98, date, amount: 500 }];
  const invoice = (await by.post(T, { section: 'property_income', category: 'income', ...home, transactions })).body[0].id;
  const pay = (amount: number) =>
    by.ask('POST', `${T}/payments`, { payments: [{ transaction_id: invoice, date, amount }] }, { 'idempotency-key': 'lost' });
  expect([(await pay(100)).status, (await pay(150)).status, (await pay(100)).status]).toEqual([200, 422, 200]);
  expect((await by.get(`/transactions/${invoice}`)).body.data.attributes.balance).toBe(400);
});
