/*
 * Tests invoices, payments, discounts, credits and refunds through the routes, and who may see
 * them. Most tests write an invoice from a body built by income or expense, record payments on it
 * and read the result back. Tests that change data pass a name to client, so that those without
 * one still find the seeded rows; the same name used twice leads to the same data.
 */
import { extend } from '../../core/feature';
import { type TestClient, testApi } from '../../testing/test-api';
import { clients } from '../contacts/clients';

/** As costly as the figures of a contact. */
const addUp = vi.fn(() => 0);
/**
 * The extra attribute counts how often the API works out the attributes of a contact, which one
 * test below needs.
 */
const client = await testApi(
  ['accounting', 'contacts', 'files', 'leases', 'properties', 'team', 'search'],
  [extend(clients, { attributes: { added_up: addUp } as object })],
);

/**
 * The lease and its unit have the same id, so 10101 stands for either, depending on the field.
 */
const [TENANT, ROOMMATE, PRO, LEASE] = [211, 212, 205, 10101];
/** The payment of the tenant's deposit. */
const DEPOSIT = 20420;
/** What the same tenant has paid for another home. */
const CEDAR_ROW_DEPOSIT = 9740;
const entry = { account_id: 98, date: '01/15/2030', amount: 100, is_public: true, files: [] };

/** Of a tenant, with the lease; or of a service pro, for a house. */
const income = (amount: number, more = {}) => ({
  section: 'property_income',
  category: 'income',
  client: { id: TENANT },
  currency: 'USD',
  item_id: LEASE,
  item_category: 'PropertyUnitLease',
  property_id: 101,
  unit_id: 10101,
  transactions: [{ ...entry, amount, currency: 'USD' }],
  ...more,
});
/**
 * What a test passes in more is spread last and replaces whole fields. A test that gives
 * transactions therefore spreads entry into them again, or date and account would be missing.
 */
const expense = (amount: number, more = {}) => ({
  section: 'property_expense',
  category: 'expense',
  client: { id: PRO },
  currency: 'USD',
  property_id: 102,
  unit_id: null,
  transactions: [{ ...entry, account_id: 93, amount }],
  ...more,
});

/**
 * The route answers with a list, one invoice for each entry in transactions; these bodies mostly
 * have one, so the first is enough.
 */
const write = async (by: TestClient, body: object): Promise<number> => (await by.post('/landlord/transactions', body)).body[0].id;
/**
 * Gives back the whole response, so that a test can look at a refusal as well as at the payments
 * made.
 */
const record = (by: TestClient, transaction_id: number, amount: number, more = {}) =>
  by.post('/landlord/transactions/payments', { payments: [{ transaction_id, date: '12/30/2029', amount, ...more }] });
const read = async (by: TestClient, id: number) => (await by.get(`/transactions/${id}`)).body.data.attributes;
/**
 * The large take keeps the list from being cut to a page. A query begins with & here, but with ?
 * in figures, which has no parameter of its own.
 */
const list = async (by: TestClient, query = '') => (await by.get(`/transactions?take=1000${query}`)).body;
const figures = async (by: TestClient, query = '') => (await by.get(`/transactions/statistics${query}`)).body.data.attributes;

it('pays an invoice in parts, to the cent', async () => {
  const pm = await client('cents').signIn('pm');
  const id = await write(pm, expense(0.3));
  // In floating point 0.3 - 0.1 is 0.19999999999999998 and 0.1 + 0.2 is 0.30000000000000004, so
  // the exact values expected below fail if amounts are added up without rounding to cents.
  await record(pm, id, 0.1);
  expect(await read(pm, id)).toMatchObject({ status: 2, paid: 0.1, balance: 0.2 });
  await record(pm, id, 0.2);
  expect(await read(pm, id)).toMatchObject({ status: 1, paid: 0.3, balance: 0 });
});

it('takes discounts off, and tells on the receipt what is left', async () => {
  const pm = await client('discount').signIn('pm');
  const id = await write(pm, income(100));
  // The check number contains markup, which has to arrive on the receipt as text and not as a tag.
  const { body } = await record(pm, id, 40, { method: 4, method_details: '<b>1042</b>' });
  expect(await read(pm, id)).toMatchObject({ status: 2, balance: 60 });
  const discount = { transaction_id: id, date: '12/31/2029', amount: 10, details: null };
  const { id: discountId } = (await pm.post('/landlord/transactions/discounts', discount)).body;
  expect(await read(pm, id)).toMatchObject({ status: 2, balance: 50 });
  // Printed after the discount, so the amount left at its end is 100 - 40 - 10 = 50.
  const receipt = (await pm.get(`/payments/${body[0].id}/print`)).body;
  expect(receipt).toMatch(/Reed Property Management[^]*\$40\.00[^]*Ethan Brooks[^]*Check, &lt;b&gt;1042[^]*\$50\.00/);

  const change = (amount: number) => pm.put(`/landlord/transactions/discounts/${discountId}`, { amount });
  // A changed discount is measured against what is left without it, not on top of the old 10: 100
  // - 40 = 60, so 60.01 is refused and 60 settles the invoice.
  const tooMuch = await change(60.01);
  expect([tooMuch.status, Object.keys(tooMuch.body.errors)]).toEqual([422, ['amount']]);
  expect((await change(60)).status).toBe(200);
  expect(await read(pm, id)).toMatchObject({ status: 1, balance: 0 });
  // With 40 paid and 60 taken off, the invoice can't become smaller than 100.
  expect((await pm.put(`/landlord/transactions/${id}`, { amount: 99.99 })).body.errors).toHaveProperty('amount');
  await pm.delete(`/landlord/transactions/discounts/${discountId}`);
  expect(await read(pm, id)).toMatchObject({ status: 2, balance: 60 });
});

it('keeps what a tenant pays beyond an invoice as a credit, which goes with its payment', async () => {
  const pm = await client('credit').signIn('pm');
  const id = await write(pm, income(100));
  // One payment sent, two recorded: 100 for the invoice, and the other 30.5 on an invoice of its
  // own in the category credits, to which more.transaction_id leads.
  const [paid, more] = (await record(pm, id, 130.5)).body;
  expect([paid, more]).toMatchObject([
    { transaction_id: id, amount: 100 },
    { amount: 30.5, status: 'success' },
  ]);
  expect(await read(pm, more.transaction_id)).toMatchObject({ category: 'credits', account_id: 46, amount: 30.5, balance: 0, status: 1 });
  // Read from the page of the tenant, to see that the total there follows each change of the
  // payment.
  const held = async () => (await pm.get(`/landlord/tenants/${TENANT}`)).body.statistics.transactions_credits.total;
  expect(await held()).toBe(30.5);
  await pm.put(`/landlord/transactions/payments/${more.id}`, { amount: 20 });
  expect(await held()).toBe(20);
  // The credit exists only through this payment, so its invoice is gone as well and answers 404.
  await pm.delete(`/landlord/transactions/payments/${more.id}`);
  expect([await held(), (await pm.get(`/transactions/${more.transaction_id}`)).status]).toEqual([0, 404]);
});

it('deletes a mistyped payment with the credit that it has made, unless that is used', async () => {
  const pm = await client('mistyped').signIn('pm');
  // The second invoice is there to have something to spend the credit on.
  const [id, next] = [await write(pm, income(100)), await write(pm, income(60))];
  const [paid, more] = (await record(pm, id, 1000)).body;
  expect(paid.credit).toEqual({ transaction_id: more.transaction_id, amount: 900 });
  const apply = { transaction_id: next, account_id: 46, currency: 'USD', amount: 60 };
  // Spends 60 of the 900. From here on the first payment can't be deleted, since part of its money
  // lies on another invoice.
  await pm.post('/landlord/transactions/account_transfer', { client_id: TENANT, date: '12/30/2029', items: [apply] });
  const remove = (payment: number) => pm.delete(`/landlord/transactions/payments/${payment}`);
  expect((await remove(paid.id)).body.message).toBe('Money of this payment was applied or returned.');
  // Each entry of spent_on has the id of a payment, so the use of a credit is undone by deleting
  // that payment, and then the first one can go.
  const used = (await pm.get(`/transactions/payments/${more.id}`)).body.data.attributes.spent_on;
  expect(used).toMatchObject([{ transaction_id: next, amount: 60, is_return: false }]);
  await remove(used[0].id);
  expect((await remove(paid.id)).status).toBe(200);
  expect((await pm.get(`/transactions/${more.transaction_id}`)).status).toBe(404);
});

it('takes one of two payments that are recorded at once', async () => {
  const pm = await client('twice').signIn('pm');
  for (const body of [income(100), expense(100)]) {
    const id = await write(pm, body);
    // Neither request waits for the other, so both may find 100 left to pay. Either one may win,
    // which is why the statuses are sorted before they are compared.
    const answers = await Promise.all([record(pm, id, 100), record(pm, id, 100)]);
    expect(answers.map(({ status }) => status).sort()).toEqual([200, 422]);
    expect(await read(pm, id)).toMatchObject({ paid: 100 });
  }
  // Each window has shown 100 as left to pay.
  const id = await write(pm, income(100));
  // An amount beyond the invoice is normally kept as a credit, so 40 and then 100 could both be
  // taken. The balance sent along says what the sender has seen, and whichever request comes
  // second no longer matches it.
  const answers = await Promise.all([record(pm, id, 40, { balance: 100 }), record(pm, id, 100, { balance: 100 })]);
  expect(answers.map(({ status }) => status).sort()).toEqual([200, 422]);
});

it('gives back no more than was paid, and tells how much of it', async () => {
  const pm = await client('refund').signIn('pm');
  const id = await write(pm, expense(100));
  const paymentId = (await record(pm, id, 100, { method: 4, method_details: '7' })).body[0].id;
  const refund = (amount: number) => pm.post(`/common/transactions/payments/${paymentId}/refund`, { amount, details: '' });
  expect((await refund(100.01)).body.errors).toHaveProperty('amount');
  const { id: refundId } = (await refund(30)).body;
  // Money given back is owed again: 100 - (100 - 30) = 30.
  expect(await read(pm, id)).toMatchObject({ status: 2, balance: 30 });
  expect((await pm.get(`/payments/${paymentId}/print`)).body).toMatch(/\$100\.00[^]*Refunded<[^]*\$30\.00 on [^]*Left to pay<[^]*\$30\.00/);
  // A refund is a payment with an id and a receipt of its own, which refers to the payment it came
  // from.
  expect((await pm.get(`/payments/${refundId}/print`)).body).toMatch(/\$30\.00[^]*Refund of<[^]*\$100\.00, paid on December 30, 2029/);
  // Without is_refund=0 the refund would be listed too. Of the original payment, 100 - 30 = 70 can
  // still be given back.
  const { data } = (await pm.get(`/transactions/payments?filter[transaction_id]=${id}&filter[is_refund]=0`)).body;
  expect(data).toMatchObject([{ attributes: { status: 'partial_refunded', refundable: 70 } }]);
  // A payment can't become smaller than what was already refunded of it, here 30.
  expect((await pm.put(`/landlord/transactions/payments/${paymentId}`, { amount: 29 })).body.errors).toHaveProperty('amount');
  // 30 + 70 returns everything, so the invoice is back at status 0 as if unpaid, and not at 2, and
  // even 1 more is refused.
  await refund(70);
  expect(await read(pm, id)).toMatchObject({ status: 0, balance: 100 });
  expect((await refund(1)).status).toBe(422);
  // The refunds must stop counting together with their payment; if they still did, paid would fall
  // below 0.
  await pm.delete(`/landlord/transactions/payments/${paymentId}`);
  expect(await read(pm, id)).toMatchObject({ status: 0, paid: 0 });
});

it('counts no void invoice, until it is restored', async () => {
  const pm = await client('void').signIn('pm');
  const before = await figures(pm);
  const id = 2043;
  // Read before the invoice is void, as the amount by which the outstanding figure has to fall.
  const { balance } = await read(pm, id);
  await pm.post(`/landlord/transactions/${id}/void`, { void_reason: '' });
  const after = await figures(pm);
  expect(before.outstanding.balance - after.outstanding.balance).toBeCloseTo(balance);
  expect((await pm.post(`/landlord/transactions/${id}/void`, { void_reason: '' })).status).toBe(422);
  // The name of the field has dots in it, so it is passed in an array; toHaveProperty would read a
  // plain string as a path into nested objects.
  expect((await record(pm, id, 1)).body.errors).toHaveProperty(['payments.0.amount']);
  await pm.delete(`/landlord/transactions/${id}/void`);
  // Compares all figures and not just the balance, so that restoring leaves no trace in any of
  // them.
  expect(await figures(pm)).toEqual(before);
});

it('adds up the figures of a contact once for all invoices of a form', async () => {
  const landlord = await client('together').signIn('pm');
  // Forgets calls from earlier requests, so that the count below belongs to this one form.
  addUp.mockClear();
  // Twenty invoices for one tenant, each answered with its client: worked out per invoice, the
  // attribute would be counted 20 times.
  const { body } = await landlord.post('/landlord/transactions', income(5, { transactions: Array(20).fill({ ...entry, amount: 5 }) }));
  expect(body.map(({ client: { id } }: { client: { id: number } }) => id)).toEqual(Array(20).fill(TENANT));
  expect(addUp).toHaveBeenCalledTimes(1);
});

// Each body breaks one rule, and the errors must name exactly the field given last. Where two
// fields are changed, as with house 102 and no unit, it is the lease that no longer fits, so
// item_id is blamed.
it.each([
  ['a unit of another house', income(5, { unit_id: 10201 }), 'unit_id'],
  ['the lease of another tenant', income(5, { item_id: 10201 }), 'item_id'],
  ['a lease for another house', income(5, { property_id: 102, unit_id: null }), 'item_id'],
  ['a tenant without a lease', income(5, { item_id: undefined }), 'item_id'],
  ['no house', expense(5, { property_id: null }), 'property_id'],
  ['the house of somebody else', expense(5, { property_id: 1 }), 'property_id'],
  ['the contact of somebody else', expense(5, { client: { id: 101 } }), 'client.id'],
  ['an account for expenses', income(5, { transactions: [{ ...entry, account_id: 93 }] }), 'transactions.0.account_id'],
  ["somebody else's own account", income(5, { transactions: [{ ...entry, account_id: 90_001 }] }), 'transactions.0.account_id'],
  ['a fraction of a cent', expense(0.015), 'transactions.0.amount'],
  ['more than numbers can hold', expense(99_999_999_999_999), 'transactions.0.amount'],
  ['a general section', expense(5, { section: 'general_expense' }), 'section'],
])('writes no invoice with %s', async (_what, body, field) => {
  const pm = await client().signIn('pm');
  const { status, body: answer } = await pm.post('/landlord/transactions', body);
  expect([status, Object.keys(answer.errors)]).toEqual([422, [field]]);
});

it('keeps general invoices apart, and in the currency of the account', async () => {
  const pm = await client('general').signIn('pm');
  // Leaves both fields out of the body instead of sending null. The pounds asked for below are not
  // taken over, as a general invoice has no house to set another currency.
  const { property_id: _property, unit_id: _unit, ...body } = expense(12, { section: 'general_expense' });
  const [{ id }] = (await pm.post('/landlord/transactions/general', { ...body, currency: 'GBP' })).body;
  expect(await read(pm, id)).toMatchObject({ currency: 'USD', property_id: null });
  // The invoice exists, but the route for those of houses doesn't find it; general ones are
  // changed through their own route.
  expect((await pm.put(`/landlord/transactions/${id}`, { amount: 13 })).status).toBe(404);
  expect((await pm.put(`/landlord/transactions/general/${id}`, { amount: 13 })).body.amount).toBe(13);
  // The body says USD, yet the house decides: 104 is kept in pounds.
  const [pounds] = (await pm.post('/landlord/transactions', expense(12, { property_id: 104 }))).body;
  expect(pounds.currency).toBe('GBP');
});

it('leaves alone how a payment came online', async () => {
  const pm = await client('online').signIn('pm');
  const { data } = (await pm.get('/transactions/payments?take=1000&include=rules')).body;
  // Takes whichever payment came online first in the list. At least one has to be in the seeds, or
  // reading its id fails here.
  const { id, attributes } = data.find((payment: { attributes: { online: object | null } }) => payment.attributes.online);
  const path = `/landlord/transactions/payments/${id}`;
  expect((await pm.patch(path, { method: 2 })).body.errors).toHaveProperty('method');
  expect((await pm.patch(path, { amount: attributes.amount - 1 })).body.errors).toHaveProperty('amount');
  // The details stay open to change, and saving them must not touch the method.
  expect((await pm.patch(path, { details: 'Thanks' })).body).toMatchObject({ details: 'Thanks', method: attributes.method });
  expect((await pm.delete(path)).status).toBe(422);
});

it('deletes all invoices of a recurrence, or none, and only void ones that were paid', async () => {
  const pm = await client('delete').signIn('pm');
  const rents = async () => (await list(pm, '&filter[schedule]=recurring&filter[client_id]=215&sort=date')).data;
  const all = await rents();
  // The last but one by date, so that option=future takes exactly two: this one and the one after
  // it.
  const last = all.at(-2).id;
  expect((await pm.delete(`/landlord/transactions/${last}?option=all`)).body.errors).toHaveProperty('option');
  expect((await pm.delete(`/landlord/transactions/${all[0].id}`)).body.code).toBe('transactions::has_payments');
  // Checked after both refusals: option=all may not delete the unpaid ones before it meets one
  // that was paid.
  expect(await rents()).toHaveLength(all.length);
  expect((await pm.delete(`/landlord/transactions/${last}?option=future`)).status).toBe(200);
  expect(await rents()).toHaveLength(all.length - 2);
});

it('deletes those of several invoices that are still there, and says which were not', async () => {
  const pm = await client('several').signIn('pm');
  const { data } = await list(pm, '&filter[status]=unpaid');
  // The list gives ids as strings, while the routes below take and return numbers.
  const [gone, other] = data.map(({ id }: { id: string }) => Number(id));
  await pm.delete(`/landlord/transactions/${gone}`);
  const { body } = await pm.put('/landlord/transactions/delete', { transaction_ids: [gone, other] });
  // The missing one is asked for first, to show that its error doesn't stop the one after it. An
  // entry without error was deleted.
  expect(body.results).toEqual([{ id: gone, error: expect.any(String) }, { id: other }]);
});

it('goes with its house and its contact, and stays with the other one of two', async () => {
  const pm = await client('gone').signIn('pm');
  const rents = async (id: number) => (await list(pm, `&filter[client_id]=${id}&filter[schedule]=recurring`)).data.length;
  const before = await rents(ROOMMATE);
  for (const id of [DEPOSIT, CEDAR_ROW_DEPOSIT]) await pm.delete(`/landlord/transactions/payments/${id}`);
  await pm.delete(`/landlord/tenants/${TENANT}`);
  // The first value makes sure that there were rents at all; otherwise the comparison of the
  // roommate's could pass with 0 on both sides.
  expect([before > 0, await rents(TENANT), await rents(ROOMMATE)]).toEqual([true, 0, before]);
  await pm.delete('/property/101');
  expect([await rents(ROOMMATE), (await list(pm, '&filter[property_id]=101')).data]).toEqual([0, []]);
  const left = new Set((await list(pm)).data.map(({ id }: { id: string }) => Number(id)));
  const { data } = (await pm.get('/transactions/payments?take=1000')).body;
  // No payment may outlive its invoice, so none can refer to an id that is missing from the
  // invoices left.
  expect(data.filter(({ attributes }: { attributes: { transaction_id: number } }) => !left.has(attributes.transaction_id))).toEqual([]);
});

// A number is the total expected. A string names statuses whose own totals must add up to that of
// the query, so the first row demands that these five cover all invoices and count none twice.
it.each([
  ['', 'unpaid partial paid refunded void'],
  ['&filter[status]=open_and_overdue', 'unpaid partial'],
  ['&filter[status]=with_balance', 'unpaid partial refunded'],
  ['&filter[status]=waive', 1],
  ['&filter[search]=leak', 1],
  ['&filter[search]=%232045', 1],
  ['&filter[search]=harbor+tower,+unit+1b&filter[status]=unpaid', 1],
  ['&filter[search]=$2,120.00&filter[status]=unpaid', 1],
  ['&filter[account_id]=93&filter[property_id]=103', 8],
  ['&filter[account_id]=93&filter[property_id]=103&filter[with_child_accounts]=1', 10],
])('finds invoices with "%s"', async (query, expected) => {
  const pm = await client().signIn('pm');
  // The total comes from the pagination, so it doesn't depend on how many rows were sent.
  const count = async (filter: string) => (await list(pm, filter)).meta.pagination.total;
  const parts = typeof expected === 'string' ? expected.split(' ').map((status) => count(`&filter[status]=${status}`)) : [expected];
  expect(await count(query)).toBe((await Promise.all(parts)).reduce((all, part) => all + part));
});

it('finds by days of payment where the basis is cash, and adds up only what was paid then', async () => {
  const pm = await client('cash').signIn('pm');
  const id = await write(pm, expense(100));
  await record(pm, id, 25, { date: '06/01/2031' });
  await record(pm, id, 30, { date: '07/01/2031' });
  // The invoice is dated 01/15/2030, so by its own date June 2031 doesn't find it. On a cash basis
  // the payment of June 1 brings it in.
  const june = 'filter[category][]=expense&filter[date][gte]=06/01/2031&filter[date][lte]=06/30/2031';
  expect((await list(pm, `&${june}`)).data).toEqual([]);
  expect((await list(pm, `&${june}&filter[op_type]=cash`)).data).toMatchObject([{ id: String(id) }]);
  // Paid counts the 25 of June alone, but the balance takes both payments into account: 100 - 25 -
  // 30 = 45.
  expect((await figures(pm, `?${june}&filter[op_type]=cash`)).outstanding).toEqual({ balance: 45, paid: 25, currency: 'USD' });
});

it('never adds what is owed to what one owes, nor pounds to dollars', async () => {
  const pm = await client().signIn('pm');
  // Adds up the rows of the list, as a second way to the sums that the statistics report.
  const balances = async (query: string) => {
    const { data } = await list(pm, query);
    return data.reduce((all: number, { attributes }: { attributes: { balance: number } }) => all + attributes.balance, 0);
  };
  // No category is asked for, and still the outstanding figure has to equal the sum of income
  // alone.
  const pounds = await figures(pm, '?filter[property_id]=104');
  expect(pounds.outstanding).toMatchObject({
    currency: 'GBP',
    balance: await balances('&filter[property_id]=104&filter[category][]=income'),
  });
  const all = await figures(pm);
  // The list mixes currencies, so the pounds of house 104 are taken off before the sum is compared
  // with the figure in dollars.
  const foreign = await balances('&filter[property_id]=104&filter[category][]=income');
  expect(all.outstanding).toMatchObject({ currency: 'USD', balance: (await balances('&filter[category][]=income')) - foreign });
});

// Each row has a rule that picks, out of all that the landlords see, what this user should get.
// Tenant and pro are matched by their name among the clients, the owner by the houses.
it.each([
  ['tenant', (row: Row) => row.names.includes('Ethan Brooks')],
  ['pro', (row: Row) => row.names.includes('Diego Moreno')],
  // No distribution of the other owner of the same home.
  [
    'owner',
    ({ account_id, is_public, names, property_id }: Row) =>
      is_public && [101, 102, 119].includes(property_id) && (![39, 49].includes(account_id) || names.includes('Grace Whitfield')),
  ],
])('shows a %s what is theirs, and nothing of the landlord but the name', async (name, isTheirs) => {
  // Collected from two landlords, since what these users see isn't limited to one account.
  const rows: Row[] = [];
  for (const landlord of ['pm', 'landlord']) {
    const { data, included } = await list(await client().signIn(landlord), '&include=clients');
    // Invoices refer to their clients by id alone; the names are among the included resources and
    // are joined here for the rules above.
    const names = new Map(included.map((each: { id: string; attributes: { name: string } }) => [each.id, each.attributes.name]));
    for (const { id, attributes, relationships } of data) {
      rows.push({ id, ...attributes, names: relationships.clients.data.map((each: { id: string }) => names.get(each.id)) });
    }
  }
  const { data, included } = await list(await client().signIn(name), '&include=user,rules');
  const ids = (all: { id: string }[]) => all.map(({ id }) => id).sort();
  // The length guards against two empty lists being equal. The ids are sorted on both sides, as
  // order doesn't matter here.
  expect([data.length > 0, ids(data)]).toEqual([true, ids(rows.filter(isTheirs))]);
  const [{ attributes }] = included.filter(({ type }: { type: string }) => type === 'user');
  expect(Object.keys(attributes)).toEqual(['name', 'role']);
  const rules = included.filter(({ type }: { type: string }) => type === 'transaction_rules');
  // Looking for the word in the whole text covers every flag of every rule at once, including any
  // added later.
  expect(JSON.stringify(rules)).not.toContain('true');
});

interface Row {
  id: string;
  account_id: number;
  names: string[];
  is_public: boolean;
  property_id: number;
}

// Another landlord gets 404, the same as for an id that doesn't exist, while a user whose role or
// rights don't reach so far gets 403.
it.each([
  ['another landlord', 'landlord', 'GET', '/transactions/2001', 404],
  ['another landlord', 'landlord', 'POST', '/landlord/transactions/2001/void', 404],
  ['another landlord', 'landlord', 'GET', '/payments/20010/print', 404],
  ['another landlord', 'landlord', 'DELETE', '/landlord/transactions/payments/20010', 404],
  ['a tenant', 'tenant', 'DELETE', '/landlord/transactions/2001', 403],
  ['a tenant', 'tenant', 'POST', '/common/transactions/payments/20010/refund', 403],
  ['a team member without a right to the books', 'member', 'GET', '/transactions', 403],
])('gives %s nothing: %s %s %s', async (_who, name, method, path, status) => {
  expect((await (await client().signIn(name)).ask(method, path)).status).toBe(status);
});

it('leads from a service pro to what is to be paid, and only then', async () => {
  const pm = await client('open').signIn('pm');
  // The same pro and house for both invoices, so that only the direction of the money differs. A
  // pro has no lease, hence the nulls for it below.
  const of = { client: { id: 203 }, property_id: 102, unit_id: null };
  const isOpen = async () => (await pm.get('/landlord/professionals/203')).body.meta.has_transactions_with_balance;
  // Money expected from the pro is nothing to be paid to them, so it must not set the flag.
  await write(pm, income(5, { ...of, item_id: null, item_category: null }));
  expect(await isOpen()).toBe(false);
  await write(pm, expense(5, of));
  expect(await isOpen()).toBe(true);
});

it('tells a team member without a right to the books nothing of them elsewhere', async () => {
  const assistant = await client().signIn('assistant');
  // The contact itself is still served; only what comes from the books is held back.
  expect((await assistant.get(`/landlord/tenants/${TENANT}`)).body).toMatchObject({
    statistics: null,
    meta: { has_transactions_with_balance: false },
  });
  // Null and not 0, since a 0 would claim that nothing is owed.
  expect((await assistant.get('/property/102?include=meta')).body.included[0].attributes.balance).toBeNull();
});

it('tells a team member who may read the books alone no names from them', async () => {
  const assistant = await client('names').signIn('assistant');
  // Sets the permissions anew rather than adding to them: after the last call, with properties
  // alone, the right to the books is gone.
  const may = (...sections: string[]) => {
    const permissions = sections.map((section) => ({ section, actions: { view: true } }));
    return assistant.ask('PATCH', '/dev/accounts', { email: 'assistant@demo.test', permissions });
  };
  const invoices = async () => (await assistant.get('/landlord/search?q=rent&limit=1')).body.list[0].description;
  await may('accounting');
  // The description without a name, kept to compare: with the right to contacts the same text
  // follows a name and a comma.
  const alone = await invoices();
  // A search by the name of a house must find nothing, as a match would give away which invoices
  // belong to it.
  expect((await list(assistant, '&filter[search]=oak%20house')).data).toEqual([]);
  await may('accounting', 'contacts');
  expect(await invoices()).toMatch(new RegExp(`^\\S.+, ${alone}$`));
  await may('properties');
  expect((await assistant.get('/landlord/transactions/accounts')).status).toBe(403);
});

it('tells tenants the name of their home, and nothing of how a landlord calls themselves', async () => {
  const [pm, tenant] = [await client('calls').signIn('pm'), await client('calls').signIn('tenant')];
  const { data } = await list(tenant);
  // The tenant has invoices of more than one landlord, and this has to be one that pm may change.
  const ofPm = data.find(({ attributes }: { attributes: { user_id: number } }) => attributes.user_id === 2);
  const { property_id, client_id } = ofPm.attributes;
  await pm.put(`/property/${property_id}`, { name: 'Money pit' });
  await pm.put(`/landlord/tenants/${client_id}`, { lastName: 'Latepayer' });
  // Pm finds both new names. The tenant finds the home by its name, but not themselves by the one
  // the landlord has given them.
  for (const [words, isFound] of [
    ['money%20pit', true],
    ['latepayer', false],
  ]) {
    const found = await Promise.all([pm, tenant].map((user) => list(user, `&filter[search]=${words}`)));
    expect(found.map(({ data: rows }) => rows.length > 0)).toEqual([true, isFound]);
  }
  const { included } = (await tenant.get(`/transactions/${ofPm.id}?include=property,unit,client,clients`)).body;
  const told = included.map(({ type, attributes }: { type: string; attributes: object }) => [type, attributes]);
  expect(Object.fromEntries(told)).toMatchObject({ property: { name: 'Money pit' }, userClient: { name: 'Ethan Brooks' } });
  // Searches keys and values alike, so a field of that name is refused even when it is empty.
  expect(JSON.stringify(included)).not.toMatch(/address|email|phone|Latepayer/i);
  const { data: paid } = (await tenant.get('/transactions/payments?filter[client_id]=211&take=1')).body;
  const receipt = (await tenant.get(`/payments/${paid[0].id}/print`)).body;
  expect(receipt).toContain('Ethan Brooks');
});

it('adds up for tenants what they owe to all landlords and what those hold for them', async () => {
  const tenant = await client().signIn('tenant');
  const { data, included } = await list(tenant, '&include=meta');
  // Not each row has the attribute asked for, and a missing one counts as 0 instead of turning the
  // sum into NaN.
  const total = (rows: { attributes: Record<string, number> }[], name: string) =>
    rows.reduce((all, { attributes }) => all + (attributes[name] ?? 0), 0);
  expect((await tenant.get('/tenant/rentals/balance')).body.balances).toEqual({
    outstanding: { total: total(data, 'balance'), currency: 'USD' },
    deposits: { total: total(included, 'held'), currency: 'USD' },
    credits: { total: 0, currency: 'USD' },
  });
  expect((await (await client().signIn('pm')).get('/tenant/rentals/balance')).status).toBe(403);
});

it('knows the house in which a service pro has worked last, and the payments of each month', async () => {
  const pm = await client().signIn('pm');
  expect((await pm.get(`/landlord/professionals/property_association/${PRO}`)).body.property).toEqual({ id: 102 });
  expect((await pm.get(`/landlord/professionals/property_association/${PRO}`)).body.unit).toEqual({ key: 10203 });
  const rows = (await pm.get('/property/102/finances')).body;
  // Each row begins with its name, followed by its values. A house without any figures gives an
  // empty list, not four rows with names alone.
  expect(rows.map(([name]: string[]) => name)).toEqual(['x', 'title', 'income', 'expense']);
  expect((await pm.get('/property/125/finances')).body).toEqual([]);
});

it('gives each owner their share of what was received and spent at a home', async () => {
  const pm = await client().signIn('pm');
  const names = ['owner_balance_income_amount', 'owner_balance_expense_amount', 'owner_balance_amount'];
  // The search has to match a single home, because amounts reads only the first of the included
  // resources.
  const asked = `include=meta&filter[search]=maple%20court&${names.map((name) => `filter[with_meta][]=${name}`).join('&')}`;
  const amounts = async (owner: number) => {
    const { attributes } = (await pm.get(`/property?${asked}&filter[owner]=${owner}`)).body.included[0];
    return names.map((name) => attributes[name] as number);
  };
  const [[income, expense, balance], [otherIncome]] = [await amounts(201), await amounts(202)];
  expect(income! - expense!).toBeCloseTo(balance!);
  // The amount received cancels out in the quotient, so the test needs only the shares, 60 and 40
  // percent: 1.5.
  expect(income! / otherIncome!).toBeCloseTo(60 / 40);
});

it('offers the leases of a tenant, each with its home', async () => {
  const pm = await client().signIn('pm');
  const { list: found } = (await pm.get(`/landlord/leases/for_select?take=9999&tenant_id=${TENANT}`)).body;
  expect(found).toHaveLength(3);
  expect(found).toContainEqual(
    expect.objectContaining({ id: LEASE, unit_id: 10101, property: expect.objectContaining({ name: 'Oak House', currency: 'USD' }) }),
  );
  // Contact 101 belongs to another landlord, which gives an empty list here and not an error.
  expect((await pm.get('/landlord/leases/for_select?take=9999&tenant_id=101')).body.list).toEqual([]);
});
