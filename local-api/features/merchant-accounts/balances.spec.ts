/*
 * Checks the staff list of merchant balances over HTTP, on seeded merchants: their order, filters
 * and paging, the amounts, who may read it and which queries are refused.
 */
import { testApi } from '../../testing/test-api';

const features = ['merchant-accounts', 'payments', 'payment-provider', 'accounting', 'leases', 'properties', 'contacts', 'files'];
const client = await testApi([...features, 'maintenance', 'search']);
const path = '/admin/payments/balances';
const [MARCUS, DIEGO, GRACE, RAFAEL] = ['Marcus Reed', 'Diego Moreno', 'Grace Whitfield', 'Rafael Costa'];

// Rafael has no balance and stays last in both directions. Diego and Grace tie at 0 and keep their
// order. One row a page makes Diego the whole of page 2.
it.each([
  ['', [MARCUS, DIEGO, GRACE, RAFAEL]],
  ['?order_by[field]=balance&order_by[order]=ASC', [DIEGO, GRACE, MARCUS, RAFAEL]],
  ['?type=inactive', []],
  ['?type=active&status=5', [MARCUS]],
  ['?status=no_status', [DIEGO, GRACE, RAFAEL]],
  ['?status=all&take=1&page=2', [DIEGO]],
])('lists balances by "%s"', async (query, names) => {
  const staff = await client().signIn('staff');
  const { list } = (await staff.get(path + query)).body;
  expect(list.map(({ user }: { user: { name: string } }) => user.name)).toEqual(names);
});

it('counts what waits or has come back, without what was returned, and nothing that goes elsewhere', async () => {
  const staff = await client().signIn('staff');
  const { list } = (await staff.get(path)).body;
  // In the order of the default list: null is for a merchant of another gateway, which is not the
  // same as holding 0.
  expect(list.map(({ balance }: { balance: number | null }) => balance)).toEqual([85, 0, 0, null]);
});

it.each([
  ['staff', 'super', 200],
  ['staff', 'sale', 200],
  ['staff', 'legal', 403],
  ['pm', undefined, 403],
])('answers %s as "%s": %i', async (name, role, status) => {
  // The role is changed before signing in, under a store name that the other tests do not use.
  const browser = client('rights');
  if (role) await browser.patch('/dev/accounts', { email: `${name}@demo.test`, role });
  await browser.signIn(name);
  expect((await browser.get(path)).status).toBe(status);
});

// In turn an unknown type, a number that is no accepted fraud status, and a field other than
// balance.
it.each(['type=gone', 'status=2', 'order_by[field]=email'])('refuses "%s"', async (query) => {
  const staff = await client().signIn('staff');
  expect((await staff.get(`${path}?${query}`)).status).toBe(422);
});
