import { sum } from '@app/core/model/money';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team', 'search']);
const signIn = (store: string) => client(store).signIn('pm');

const [TENANT, LEASE, CREDITS, SECURITY] = [216, 10204, 46, 3654];
const day = '12/30/2029';
const T = '/landlord/transactions';

const write = async (by: TestClient, section: string, amount: number, account_id: number, more = {}): Promise<number> => {
  const { body } = await by.post(T, {
    section,
    category: 'income',
    client: { id: TENANT },
    property_id: 102,
    item_id: LEASE,
    transactions: [{ account_id, date: day, amount }],
    ...more,
  });
  return body[0].id;
};
const invoice = (by: TestClient, amount: number) => write(by, 'property_income', amount, 98);
const record = async (by: TestClient, transaction_id: number, ...amounts: number[]) => {
  const payments = amounts.map((amount) => ({ transaction_id, date: day, amount }));
  return (await by.post(`${T}/payments`, { payments })).body.map(({ id }: { id: number }) => id) as number[];
};
const deposit = async (by: TestClient, ...paid: number[]) => {
  const id = await write(by, 'deposits', sum(paid), SECURITY);
  return { id, paid: await record(by, id, ...paid) };
};
const credit = async (by: TestClient, amount: number, currency: string) => {
  const category = 'credits';
  const transactions = [{ account_id: CREDITS, date: day, amount }];
  return (await by.post(`${T}/credits`, { section: category, category, client: { id: TENANT }, currency, transactions })).body;
};

const apply = (by: TestClient, account_id: number, amounts: Record<number, number>, more = {}) =>
  by.post(`${T}/account_transfer`, {
    client_id: TENANT,
    date: day,
    items: Object.entries(amounts).map(([id, amount]) => ({ transaction_id: Number(id), account_id, currency: 'USD', amount, ...more })),
  });
const giveBack = (by: TestClient, sources: { id: number; amount: number; balance?: number }[], more = {}) =>
  by.post(`${T}/deposit/return`, {
    status: 1,
    client_id: TENANT,
    item_id: LEASE,
    account_id: SECURITY,
    date: day,
    amount: sum(sources.map(({ amount }) => amount)),
    sources,
    ...more,
  });

const accounts = async (by: TestClient, tenant = TENANT) =>
  Object.fromEntries(
    (await by.get(`${T}/accounts/liability?client_id=${tenant}`)).body.list.map((each: { id: number; balance: number }) => [
      each.id,
      each.balance,
    ]),
  );
const statistics = async (by: TestClient) => {
  const { transactions_credits, transactions_deposits } = (await by.get(`/landlord/tenants/${TENANT}`)).body.statistics;
  return { credits: transactions_credits.total, deposits: transactions_deposits.total };
};
const listed = async (by: TestClient, query = '') => {
  const { data, included } = (await by.get(`/transactions/payments/liability?include=meta&filter[client_id]=${TENANT}${query}`)).body;
  return data.map(({ id }: { id: string }, index: number) => [Number(id), included[index].attributes.balance]);
};
const paymentsOf = async (by: TestClient, id: number) =>
  (await by.get(`/transactions/payments?filter[transaction_id]=${id}&include=rules`)).body.data;

it('spends a credit on several invoices, no cent of it twice, and holds again what is deleted', async () => {
  const by = await signIn('spend');
  const [one, other] = [await invoice(by, 80), await invoice(by, 90)];
  // Beside the one of the seeds.
  expect([await accounts(by), await statistics(by)]).toEqual([{ [CREDITS]: 100 }, { credits: 100, deposits: 0 }]);
  const before = (await by.get(`/transactions/statistics?filter[client_id]=${TENANT}`)).body.data.attributes.outstanding.paid;
  const refused = await apply(by, CREDITS, { [one]: 80, [other]: 70 });
  expect([refused.status, Object.keys(refused.body.errors)]).toEqual([422, [`payment_amount_${other}`]]);
  expect(await accounts(by)).toEqual({ [CREDITS]: 100 });
  expect((await apply(by, CREDITS, { [one]: 80, [other]: 20 })).status).toBe(200);
  expect([await accounts(by), await statistics(by)]).toEqual([{}, { credits: 0, deposits: 0 }]);

  const [payment] = await paymentsOf(by, other);
  expect(payment.attributes).toMatchObject({ amount: 20, debited_from: { name: 'Credits' } });
  expect((await by.patch(`${T}/payments/${payment.id}`, { amount: 30 })).status).toBe(422);
  // What was paid in all: the same money, whether it is held or has paid invoices.
  expect((await by.get(`/transactions/statistics?filter[client_id]=${TENANT}`)).body.data.attributes.outstanding.paid).toBe(before);
  await by.delete(`${T}/payments/${payment.id}`);
  expect([await accounts(by), await statistics(by)]).toEqual([{ [CREDITS]: 20 }, { credits: 20, deposits: 0 }]);
});

it('returns a deposit once, though two windows do so, and holds it again when the return is deleted', async () => {
  const by = await signIn('twice');
  const { paid } = await deposit(by, 250, 250);
  const sources = paid.map((id) => ({ id, amount: 100, balance: 250 }));
  const answers = await Promise.all([giveBack(by, sources), giveBack(by, sources)]);
  expect(answers.map(({ status }) => status).sort()).toEqual([200, 422]);
  expect(Object.keys(answers.find(({ status }) => status === 422)!.body.errors)).toEqual(['sources.0.amount', 'sources.1.amount']);
  expect(await listed(by, '&filter[only_deposits]=1')).toEqual(paid.map((id) => [id, 150]));

  const [{ id }] = answers.find(({ status }) => status === 200)!.body;
  const [first, second] = await paymentsOf(by, id);
  expect((await by.get(`/transactions/${id}`)).body.data.attributes).toMatchObject({
    category: 'refund',
    amount: 200,
    balance: 0,
    status: 1,
  });
  await by.delete(`${T}/payments/${first.id}`);
  expect((await by.get(`/transactions/${id}`)).body.data.attributes).toMatchObject({ amount: 100, balance: 0 });
  await by.delete(`${T}/payments/${second.id}`);
  expect((await by.get(`/transactions/${id}`)).status).toBe(404);
  expect(await statistics(by)).toMatchObject({ deposits: 500 });
});

it('spends the oldest money first, to the cent', async () => {
  const by = await signIn('oldest');
  const { id, paid } = await deposit(by, 0.1, 0.2, 0.3);
  const rent = await invoice(by, 0.5);
  await apply(by, SECURITY, { [rent]: 0.4 });
  expect(await listed(by, `&filter[account_id]=${SECURITY}`)).toEqual([[paid[2], 0.2]]);
  expect((await paymentsOf(by, rent)).map(({ attributes }: { attributes: { amount: number } }) => attributes.amount)).toEqual([
    0.1, 0.2, 0.1,
  ]);
  expect((await by.get(`/transactions/${rent}`)).body.data.attributes).toMatchObject({ paid: 0.4, balance: 0.1 });
  expect((await by.get(`/transactions/${id}`)).body.data.attributes).toMatchObject({ paid: 0.6 });
});

it('keeps a payment whose money is spent, and the deposit on which it was paid', async () => {
  const by = await signIn('kept');
  const { id, paid } = await deposit(by, 100);
  const path = `${T}/payments/${paid[0]}`;
  await apply(by, SECURITY, { [await invoice(by, 60)]: 60 });
  const refund = (amount: number) => by.post(`/common/transactions/payments/${paid[0]}/refund`, { amount, method: 2 });
  expect((await by.delete(path)).body.code).toBe('transactions::is_debited');
  expect((await by.put(path, { amount: 59.99 })).body.errors).toHaveProperty('amount');
  expect((await refund(40.01)).body.errors).toHaveProperty('amount');
  expect((await by.post(`${T}/${id}/void`, { void_reason: '' })).body.code).toBe('transactions::is_held');
  expect((await refund(40)).status).toBe(200);
  expect([await listed(by, '&filter[only_deposits]=1'), (await refund(0.01)).body.code]).toEqual([[], 'transactions::is_debited']);
});

it('holds nothing again that was given back after it had paid an invoice', async () => {
  const by = await signIn('back');
  const rent = await invoice(by, 100);
  await apply(by, CREDITS, { [rent]: 80 });
  const [{ id }] = await paymentsOf(by, rent);
  const { body: refund } = await by.post(`/common/transactions/payments/${id}/refund`, { amount: 30, method: 2 });
  expect((await by.delete(`${T}/payments/${id}`)).body.code).toBe('transactions::has_refund');
  expect(await accounts(by)).toEqual({ [CREDITS]: 20 });
  await by.delete(`${T}/payments/${refund.id}`);
  await by.delete(`${T}/payments/${id}`);
  expect(await accounts(by)).toEqual({ [CREDITS]: 100 });
});

it('keeps a refund once its invoice was paid again', async () => {
  const by = await signIn('again');
  const id = await invoice(by, 100);
  const [paid] = await record(by, id, 100);
  const { id: refund } = (await by.post(`/common/transactions/payments/${paid}/refund`, { amount: 30, method: 2 })).body;
  const [again] = await record(by, id, 0.01);
  expect((await by.delete(`${T}/payments/${refund}`)).body.code).toBe('transactions::is_settled_since');
  await by.delete(`${T}/payments/${again}`);
  expect((await by.delete(`${T}/payments/${refund}`)).status).toBe(200);
  expect((await by.get(`/transactions/${id}`)).body.data.attributes).toMatchObject({ paid: 100, balance: 0 });
});

it('gives money back and spends it only where it belongs', async () => {
  const by = await signIn('where');
  const { id, paid } = await deposit(by, 100);
  const [source] = [{ id: paid[0]!, amount: 10 }];
  const errors = async (answer: ReturnType<typeof giveBack>) => Object.keys((await answer).body.errors ?? {});
  expect(await errors(giveBack(by, [source], { item_id: null }))).toEqual(['sources.0.amount']);
  expect(await errors(giveBack(by, [source], { client_id: 214 }))).toEqual(['sources.0.amount']);
  expect(await errors(giveBack(by, [source], { account_id: CREDITS }))).toEqual(['sources.0.amount']);
  expect(await errors(giveBack(by, [source, source]))).toEqual(['sources.1.amount']);
  expect(await errors(giveBack(by, [source], { amount: 11 }))).toEqual(['amount']);
  expect(await errors(giveBack(by, [source], { method: 4 }))).toEqual(['method_details']);

  const rent = await invoice(by, 50);
  const [{ id: pounds }] = await credit(by, 10, 'GBP');
  expect((await paymentsOf(by, pounds))[0].attributes).toMatchObject({ amount: 10, method: 1, account_to_id: CREDITS });
  const field = [`payment_amount_${rent}`];
  expect(await errors(apply(by, CREDITS, { [rent]: 10 }, { currency: 'GBP' }))).toEqual(field);
  expect(await errors(apply(by, SECURITY, { [rent]: 10 }, { balance: 60 }))).toEqual(field);
  // Else a deposit of 100 could pay for a second one of 100.
  const second = await write(by, 'deposits', 100, SECURITY);
  expect(await errors(apply(by, SECURITY, { [second]: 10 }))).toEqual([`payment_amount_${second}`]);
  expect((await apply(by, CREDITS, { [second]: 10 })).status).toBe(200);
  expect([id, await statistics(by)]).toEqual([id, { credits: 90, deposits: 110 }]);
});

it('deletes neither a contact nor a home nor a lease whose money is held', async () => {
  const by = await signIn('deleted');
  // While it runs, whatever was paid there stays.
  await by.put('/property/102/owners', { is_net_distribution: false });
  const tenant = 214;
  const [{ attributes }] = (await by.get(`/transactions?filter[client_id]=${tenant}&filter[category]=income&filter[account_id]=2`)).body
    .data;
  const paths = [`/landlord/leases/${attributes.item_id}`, `/units/${attributes.unit_id}`, `/property/${attributes.property_id}`];
  for (const path of [`/landlord/tenants/${tenant}`, ...paths]) {
    expect([path, (await by.delete(path)).body.message]).toEqual([path, expect.stringContaining('still held')]);
  }
  // The lease moves, and what was paid stays with the former home.
  const { property_id } = attributes;
  const { body: unit } = await by.post('/units', { property_id, name: 'New', type: 1 });
  const moved = await by.put(`/landlord/leases/${attributes.item_id}/resident`, { property_id, unit_id: unit.id });
  expect([moved.status, (await by.delete(`/units/${unit.id}`)).body.message]).toEqual([200, expect.stringContaining('still held')]);
  const held = await listed(by);
  expect(held).toHaveLength(1);
  await by.delete(`${T}/payments/${held[0][0]}`);
  expect((await by.delete(`/landlord/tenants/${TENANT}`)).status).toBe(200);
});

it('holds nothing again that had paid an invoice of a deleted lease', async () => {
  const by = await signIn('lease');
  await by.put('/property/102/owners', { is_net_distribution: false });
  expect((await apply(by, CREDITS, { [await invoice(by, 80)]: 80 })).status).toBe(200);
  expect((await by.delete(`/landlord/leases/${LEASE}`)).body).toEqual({});
  expect([await accounts(by), await statistics(by)]).toEqual([{ [CREDITS]: 20 }, { credits: 20, deposits: 0 }]);
});

it('leaves the deposit of a lease that has ended alone', async () => {
  const by = await signIn('ended');
  const ended = 254;
  const [{ id, attributes }] = (await by.get(`/transactions?filter[client_id]=${ended}&filter[account_id]=${SECURITY}`)).body.data;
  const [{ id: paid }] = await paymentsOf(by, id);
  expect([await accounts(by, ended), (await by.get(`/transactions/payments/liability?filter[client_id]=${ended}`)).body.data]).toEqual([
    {},
    [],
  ]);
  const back = { client_id: ended, item_id: attributes.item_id };
  const { errors } = (await giveBack(by, [{ id: Number(paid), amount: 1 }], back)).body;
  expect(errors['sources.0.amount']).toEqual([expect.stringContaining('lease has ended')]);
  expect((await by.post(`/common/transactions/payments/${paid}/refund`, { amount: 1, method: 2 })).body.code).toBe(
    'transactions::lease_ended',
  );
});

it('loses no cent and spends none twice, whatever is done in whatever order', async () => {
  const by = await signIn('any');
  let seed = 8;
  const below = (most: number) => Math.floor(((seed = (seed * 48_271) % 2_147_483_647) / 2_147_483_647) * most);
  const any = <Item>(items: readonly Item[]): Item => items[below(items.length)]!;
  const some = () => (below(30_000) + 1) / 100;
  const cents = (amounts: number[]) => Math.round(sum(amounts) * 100);
  const done = new Set<string>();

  for (let step = 0; step < 300; step++) {
    const read = async (path: string) =>
      (await by.get(`${path}?take=2000&filter[client_id]=${TENANT}`)).body.data.map((each: { id: string; attributes: object }) => ({
        ...each.attributes,
        id: Number(each.id),
      }));
    const invoices: Invoice[] = await read('/transactions');
    const payments: Payment[] = await read('/transactions/payments');
    const { list } = (await by.get(`${T}/accounts/liability?client_id=${TENANT}`)).body;
    const held = cents(list.map(({ balance }: { balance: number }) => balance));
    const isReturn = ({ transaction_id }: Payment) => invoices.find(({ id }) => id === transaction_id)!.category === 'refund';
    const received = payments.map((each) => {
      const isOut = each.is_refund || isReturn(each);
      return each.debited_from && !isOut ? 0 : isOut ? -each.amount : each.amount;
    });
    const settled = invoices.filter(({ category, account_id }) => category === 'income' && account_id !== SECURITY);
    expect([step, cents(received)]).toEqual([step, held + cents(settled.map(({ paid }) => paid))]);
    expect([...invoices.map(({ balance }) => balance), ...payments.map(({ refundable }) => refundable)].filter((left) => left < 0)).toEqual(
      [],
    );

    const invoiceId = any(invoices).id;
    const payment = any(payments) ?? { id: 0 };
    const [name, answer] = await any([
      async () =>
        ['pay', await by.post(`${T}/payments`, { payments: [{ transaction_id: invoiceId, date: day, amount: some() }] })] as const,
      async () => ['apply', await apply(by, any([SECURITY, CREDITS]), { [invoiceId]: some() })] as const,
      async () => ['return', await giveBack(by, [{ id: payment.id, amount: some() }])] as const,
      async () => ['refund', await by.post(`/common/transactions/payments/${payment.id}/refund`, { amount: some(), method: 2 })] as const,
      async () => ['delete', await by.delete(`${T}/payments/${payment.id}`)] as const,
      async () => ['change', await by.put(`${T}/payments/${payment.id}`, { amount: some() })] as const,
      async () => ['void', await by.post(`${T}/${invoiceId}/void`, { void_reason: '' })] as const,
      async () => ['restore', await by.delete(`${T}/${invoiceId}/void`)] as const,
      async () => ['write', { status: (await invoice(by, some())) && 200 }] as const,
      async () => ['ask', { status: (await write(by, 'deposits', some(), SECURITY)) && 200 }] as const,
    ])();
    if (answer.status === 200) done.add(name);
  }
  expect(done.size).toBe(10);
});

interface Invoice {
  id: number;
  category: string;
  account_id: number;
  paid: number;
  balance: number;
}

interface Payment {
  id: number;
  transaction_id: number;
  amount: number;
  is_refund: boolean;
  refundable: number;
  debited_from: object | null;
}
