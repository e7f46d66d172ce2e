import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { routes } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';
import { startDeletion } from '../accounts/deletion';

const client = await testApi(
  [
    ...['maintenance', 'equipment', 'properties', 'contacts', 'leases', 'messenger', 'files', 'team'],
    ...['accounting', 'timeline', 'calendar', 'inspections', 'search', 'exports'],
  ],
  [routes((api) => api.post('/test/leave', (call) => startDeletion(call, call.me)))],
);
const as = async (name: string) => client().signIn(name);
type Client = Awaited<ReturnType<typeof as>>;

const metaOf = async (who: Client, id: number) =>
  (await who.get(`/v2/maintenance_requests/${id}?include=meta`)).body.included[0].attributes;
const entry = { account_id: 93, amount: 80, date: '12/24/2026' };
const numberOf = async (who: Client, original: number) => {
  const { body } = await who.get('/maintenance_requests?take=100&fields[maintenance_request]=original_id');
  return Number(body.data.find((each: { attributes: { original_id: number } }) => each.attributes.original_id === original).id);
};

it('bills the service fee once, and again after it is void', async () => {
  const [pm, owner] = [await as('pm'), await as('owner')];
  const bill = (id = 1209) => pm.post(`/landlord/workorders/${id}/service_fee`);
  expect(await metaOf(pm, 1209)).toMatchObject({ expense_amount: 333.35, has_maintenance_fee: false, has_transactions: true });
  const { body } = await bill();
  expect(body).toMatchObject({ amount: 33.34, account: { name: 'Service fee' }, item_category: 'Workorder' });
  expect(await bill()).toMatchObject({ status: 422, body: { message: expect.stringContaining('already') } });
  // The fee is no part of what it is worked out from.
  expect(await metaOf(pm, 1209)).toMatchObject({ expense_amount: 333.35, has_maintenance_fee: true });
  await pm.post(`/landlord/transactions/${body.id}/void`, {});
  expect((await bill()).status).toBe(200);
  // Not resolved, and of a property without such a fee.
  expect([(await bill(1206)).status, (await bill(1202)).status]).toEqual([422, 422]);
  expect(await metaOf(owner, await numberOf(owner, 1202))).toMatchObject({ expense_amount: 0, has_transactions: false });
});

it('books costs of a request where it is, and asks a tenant for no lease', async () => {
  const pm = await as('pm');
  const sent = {
    section: 'property_expense',
    category: 'expense',
    client: { id: 213 },
    item_id: 1206,
    item_category: 'Workorder',
    property_id: 102,
    unit_id: 10201,
    transactions: [entry],
  };
  const book = (more: object) => pm.post('/landlord/transactions', { ...sent, ...more });
  const { body } = await book({});
  expect(body).toMatchObject([{ item_id: 1206, item_category: 'Workorder', property_id: 102, unit_id: 10201, currency: 'USD' }]);
  expect((await metaOf(pm, 1206)).expense_amount).toBe(80);
  expect((await book({ property_id: 101, unit_id: null })).status).toBe(422);
  expect((await book({ item_id: 1101 })).status).toBe(404);
});

it('an invoice of a service pro is an expense of the landlord, and of nobody else', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  const bill = (item_id: number, transactions: object[] = [entry]) =>
    pro.post('/professional/transactions', { item_id, item_category: 'Workorder', transactions });
  const before = (await metaOf(pm, 1201)).expense_amount;
  expect((await bill(await numberOf(pro, 1201))).body).toMatchObject([{ amount: 80, category: 'expense', user: { id: 2 } }]);
  expect((await metaOf(pm, 1201)).expense_amount).toBe(before + 80);
  // A job of their own is billed to its client.
  expect((await bill(1301, [{ ...entry, account_id: 3663 }])).body).toMatchObject([
    { category: 'income', client: { id: 602 }, user: { id: 6 } },
  ]);
  expect((await bill(1206)).status).toBe(404);
  expect((await bill(1301, [{ ...entry, account_id: 0 }])).body.errors).toHaveProperty(['transactions.0.account_id']);
});

it('what a service pro has billed can be paid, but not changed or deleted by whoever owes it', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  const bill = async () => {
    const item_id = await numberOf(pro, 1202);
    const sent = { item_id, item_category: 'Workorder', transactions: [{ ...entry, amount: 150.5 }] };
    return (await pro.post('/professional/transactions', sent)).body[0].id;
  };
  const [id, mistaken] = [await bill(), await bill()];
  const tried = [
    pm.put(`/landlord/transactions/${id}`, { amount: 1 }),
    pm.delete(`/landlord/transactions/${id}`),
    pm.post(`/landlord/transactions/${id}/void`, {}),
    pm.post('/landlord/transactions/discounts', { transaction_id: id, amount: 150, date: '12/24/2026' }),
  ];
  expect((await Promise.all(tried)).map(({ status }) => status)).toEqual([422, 422, 422, 422]);
  // It stays when the request goes, for one of them and for both.
  expect((await pm.delete('/maintenance_requests/1202')).status).toBe(200);
  const read = async (who: Client) => (await who.get(`/transactions/${id}`)).body.data?.attributes;
  expect(await read(pm)).toMatchObject({ amount: 150.5, item_id: null, item_category: null });
  await pro.delete(`/maintenance_requests/${await numberOf(pro, 1202)}`);
  expect(await read(pro)).toMatchObject({ amount: 150.5, balance: 150.5 });
  expect(
    (await pm.post('/landlord/transactions/payments', { payments: [{ transaction_id: id, amount: 50.5, date: '12/24/2026' }] })).status,
  ).toBe(200);
  expect(await read(pro)).toMatchObject({ balance: 100 });
  // Whoever has billed by mistake can take it back, until it is paid.
  const takeBack = async (bill: number) => (await pro.delete(`/professional/transactions/${bill}`)).status;
  expect([await takeBack(mistaken), await takeBack(id)]).toEqual([200, 422]);
});

it('a service pro takes back a bill whose payments went back, and nobody else brings it up again', async () => {
  const [pm, pro] = [await client('back').signIn('pm'), await client('back').signIn('pro')];
  const sent = { item_id: await numberOf(pro, 1202), item_category: 'Workorder', transactions: [entry] };
  const { id } = (await pro.post('/professional/transactions', sent)).body[0];
  const payments = [{ transaction_id: id, amount: 80, date: entry.date }];
  const [paid] = (await pm.post('/landlord/transactions/payments', { payments })).body;
  const path = `/professional/transactions/${id}`;
  const remove = async () => (await pro.delete(path)).body.code;
  expect([await remove(), (await pro.post(`${path}/void`, {})).status]).toEqual(['transactions::is_paid_to_pro', 403]);
  await pm.post(`/common/transactions/payments/${paid.id}/refund`, { amount: 80 });
  expect([await remove(), (await pro.post(`${path}/void`, {})).status]).toEqual(['transactions::has_payments', 200]);
  expect((await pm.get(`/transactions/${id}`)).body.data.attributes).toMatchObject({ balance: 0, status: TransactionStatus.Void });
  expect([(await pm.delete(`/landlord/transactions/${id}/void`)).status, (await pro.delete(`${path}/void`)).status]).toEqual([422, 200]);
});

it('what a service pro has billed can be voided once their account is gone for good', async () => {
  const [pm, pro] = [await client('gone').signIn('pm'), await client('gone').signIn('pro')];
  const sent = { item_id: await numberOf(pro, 1202), item_category: 'Workorder', transactions: [entry] };
  const { id } = (await pro.post('/professional/transactions', sent)).body[0];
  await pro.post('/test/leave');
  const voided = async () => (await pm.post(`/landlord/transactions/${id}/void`, {})).status;
  const early = await voided();
  await pm.post('/dev/clock', { minutes: 31 * MINUTES_PER_DAY });
  await pm.signIn('pm');
  expect([early, await voided()]).toEqual([422, 200]);
});

it('service pros correct, settle and take back what they have billed, and read what a landlord has booked for them', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  const path = '/professional/transactions';
  const sent = { item_id: await numberOf(pro, 1203), item_category: 'Workorder', transactions: [entry] };
  const [{ id }] = (await pro.post(path, sent)).body;
  expect((await pro.put(`${path}/${id}`, { amount: 95 })).body).toMatchObject({ amount: 95 });
  expect((await pro.put(`${path}/${id}`, { is_public: false })).status).toBe(422);
  const pay = (transaction_id: number) => pro.post(`${path}/payments`, { payments: [{ transaction_id, date: entry.date, amount: 40 }] });
  const [mine] = (await pay(id)).body;
  const theirs = (await pm.post('/landlord/transactions/payments', { payments: [{ transaction_id: id, date: entry.date, amount: 5 }] }))
    .body[0];
  expect((await pm.get(`/transactions/${id}`)).body.data.attributes).toMatchObject({ paid: 45, balance: 50 });
  // It may become less, but no more than what the landlord has paid for.
  const changeTo = async (amount: number) => (await pro.put(`${path}/${id}`, { amount })).status;
  expect([await changeTo(95.01), await changeTo(90), await changeTo(95)]).toEqual([422, 200, 422]);
  const remove = async (payment: { id: number }) => (await pro.delete(`${path}/payments/${payment.id}`)).status;
  expect([await remove(theirs), await remove(mine), (await pro.delete(`${path}/${id}`)).status]).toEqual([403, 200, 422]);

  const booked = { section: 'property_expense', category: 'expense', client: { id: 205 }, property_id: 101, transactions: [entry] };
  const [other] = (await pm.post('/landlord/transactions', booked)).body;
  const tried = [pro.put(`${path}/${other.id}`, { amount: 1 }), pro.delete(`${path}/${other.id}`), pay(other.id)];
  expect((await Promise.all(tried)).map(({ status }) => status)).toEqual([403, 403, 403]);
});

it('names the people of a request first, and the accounts of its category', async () => {
  const pm = await as('pm');
  const first = async (query: string) =>
    (await pm.get(`/contacts?take=3&filter[roles][]=professional&filter[roles][]=tenant${query}`)).body.data;
  expect((await first('&filter[maintenance_request_id]=1208')).map(({ id }: { id: string }) => id)[0]).toBe('205');
  expect((await first(''))[0].id).not.toBe('205');
  const { body } = await pm.get('/landlord/workorders/category_associations?category_id=129&type=TransactionAccount');
  expect(body.list[0]).toEqual({ id: 90_005 });
});

it('keeps the bill of a service pro when the landlord deletes the home, and the contact', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  // While it runs, whatever was paid there stays.
  await pm.put('/property/102/owners', { is_net_distribution: false });
  const sent = { item_id: await numberOf(pro, 1227), item_category: 'Workorder', transactions: [entry] };
  const { id } = (await pro.post('/professional/transactions', sent)).body[0];
  for (const path of ['/property/114', '/landlord/professionals/205']) expect((await pm.delete(path)).status).toBe(200);
  const read = async (who: Client) => (await who.get(`/transactions/${id}`)).body.data?.attributes;
  expect(await read(pm)).toMatchObject({ amount: entry.amount, client_id: null, property_id: null });
  const { included } = (await pm.get(`/transactions/${id}?include=clients`)).body;
  expect(included).toMatchObject([{ type: 'userClient', attributes: { name: 'Moreno Plumbing & Heating' } }]);
  expect((await pm.delete(`/landlord/transactions/${id}`)).status).toBe(422);
  expect(await read(pro)).toMatchObject({ balance: entry.amount });
  const payments = [{ transaction_id: id, amount: entry.amount, date: '12/24/2026' }];
  expect((await pm.post('/landlord/transactions/payments', { payments })).status).toBe(200);
  expect(await read(pro)).toMatchObject({ balance: 0 });
});
