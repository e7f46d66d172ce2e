import { testApi } from '../../testing/test-api';

const client = await testApi(['payments', 'payment-provider']);
const SOURCES = '/payments/stripe_connect/sources';
const key = 'pk_local_keystead';
const owner = { first_name: 'Ann', last_name: 'Lee' };

type Browser = ReturnType<typeof client>;

/** As the card's frame and the page do it. */
async function setUp(browser: Browser, last4: string, approve?: boolean) {
  const made = await browser.post('/dev/payments/methods', { key, name: 'Ann Lee', last4, exp_month: 12, exp_year: 2098 });
  const { status, body } = await browser.post('/payments/stripe_connect/setup_intents', { payment_method: made.body.id });
  if (approve !== undefined) await browser.post('/dev/payments/confirm', { key, client_secret: body.client_secret, is_approved: approve });
  return { status, ...body };
}

const save = (browser: Browser, addon_id: string, is_default = false) =>
  browser.post(SOURCES, { type: 'card', is_default, addons: [{ addon_id, addon_type: 'setup_intent' }], details: { owner } });

const list = async (browser: Browser) =>
  (await browser.get(`${SOURCES}?type=card&with_expired=1`)).body.list.map(
    ({ last4, is_default }: { last4: string; is_default: boolean }) => `${last4}${is_default ? ' primary' : ''}`,
  );

it('saves a card once, however often it is sent, and has one primary card', async () => {
  const owner = await client().signIn('owner');
  const { id } = await setUp(owner, '4242');
  await save(owner, id, true);
  await save(owner, id, true);
  await save(owner, (await setUp(owner, '4242')).id);
  expect(await list(owner)).toEqual(['4242 primary']);

  await save(owner, (await setUp(owner, '5556')).id, true);
  expect(await list(owner)).toEqual(['4242', '5556 primary']);
});

it.each([
  ['declined', '0002', undefined, 422],
  ['refused by who was asked', '3155', false, 422],
  ['left without an answer', '3155', undefined, 422],
  ['approved', '3155', true, 200],
])('a card that is %s: %s %s → %s', async (_what, last4, approve, status) => {
  const pro = await client().signIn('pro');
  const setup = await setUp(pro, last4, approve);
  expect((await save(pro, setup.id ?? 'none')).status).toBe(status);
});

it('keeps the cards of others closed', async () => {
  const tenant = await client().signIn('tenant');
  const [{ id }] = (await tenant.get(`${SOURCES}?type=card`)).body.list;
  const setup = await setUp(tenant, '4242');
  const owner = await client().signIn('owner');
  expect((await save(owner, setup.id)).status).toBe(422);
  expect((await owner.patch(`${SOURCES}/${id}`, { is_default: true })).status).toBe(404);
  expect((await owner.delete(`${SOURCES}/${id}`)).status).toBe(404);
  expect((await (await client().signIn('member')).get(SOURCES)).status).toBe(403);
});

it('tells no expired card unless asked, and takes no date that has passed', async () => {
  const tenant = await client().signIn('tenant');
  const all = (await tenant.get(`${SOURCES}?type=card&with_expired=1`)).body.list;
  expect([all.length, (await tenant.get(`${SOURCES}?type=card`)).body.list.length]).toEqual([3, 2]);
  const [{ id }] = all;
  const { status, body } = await tenant.patch(`${SOURCES}/${id}`, { details: { exp_year: 2020 } });
  expect([status, body.errors]).toEqual([422, { 'details.exp_month': ['This date has passed.'] }]);
  expect((await tenant.patch(`${SOURCES}/${id}`, { details: { exp_year: 2097 } })).body.details).toMatchObject({
    exp_year: 2097,
    owner: { first_name: 'Ethan' },
  });
});

it('gives browsers scripts that they can run, and a frame for the pages of the organizations', async () => {
  const { body } = await client().get('/dev/payments/sdk');
  expect(() => new Function(body)).not.toThrow();
  expect((await client().get('/dev/payments/test-cards')).body).toContain('export const TEST_CARDS');
  expect((await client().get('/dev/payments/provider')).status).toBe(404);
  expect((await client().get('/dev/payments/card')).headers['content-security-policy']).toMatch(/frame-ancestors.*\*\.localhost/);
});
