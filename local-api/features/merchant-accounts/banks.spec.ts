/*
 * Plays the whole life of a bank account over HTTP: setting it up at the provider, adding it as a
 * source, proving it with small deposits, and choosing, replacing and deleting the main bank of a
 * payment account. The helpers take the steps in the order the page does, first the setup intent,
 * then the provider's answer, then the source. The last four digits choose how the provider
 * behaves. Each test opens a new store, so changes do not carry over.
 */
import { DataFolder } from '../../core/data';
import { testApi } from '../../testing/test-api';
import { MAPLE, MORENO, OAK } from './accounts.seeds';

const data = new DataFolder();
const features = ['merchant-accounts', 'payments', 'payment-provider', 'accounting', 'leases', 'properties', 'contacts', 'files'];
const client = await testApi([...features, 'maintenance'], [], data);
const A = '/payments/stripe_connect/account';
const SOURCES = '/payments/stripe_connect/sources';
const key = 'pk_local_keystead';
const names = { account_name: 'Daily', account_holder_name: 'Ann Lee' };

/** On a store of its own. */
let stores = 0;
/**
 * The default is evaluated at each call, so every open without a store name gets a new one: t1, t2
 * and so on.
 */
const open = (name = 'pm', store = `t${++stores}`) => client(store).signIn(name);
type Browser = Awaited<ReturnType<typeof open>>;

/** As the page and the provider's script do it. */
async function setUp(browser: Browser, last4: string, is_instant = false) {
  // The intent's id later attaches the bank to a source, while its client_secret is what the
  // provider's side asks for.
  const { id, client_secret } = (await browser.post('/payments/stripe_connect/setup_intents', { type: 'bank_account' })).body;
  const answer = await browser.post('/dev/payments/banks', { key, client_secret, last4, routing_number: '110000000', is_instant });
  // A refused bank brings a message and no intent, so status may be undefined.
  return { id, client_secret, status: answer.body.intent?.status, message: answer.body.message };
}

const addSource = async (browser: Browser, id: string) => {
  const addons = [{ addon_id: id, addon_type: 'setup_intent' }];
  return (await browser.post(SOURCES, { type: 'bank_account', addons, details: names })).body;
};

/**
 * Read back from the list and not from an earlier reply, to see what the server has kept.
 */
const statusOf = async (browser: Browser, id: number) => {
  const { list } = (await browser.get(`${SOURCES}?type=bank_account`)).body;
  return list.find((source: { id: number }) => source.id === id).addons[0].details;
};

const prove = (browser: Browser, client_secret: string, amounts: number[], descriptor_code?: string) =>
  browser.post('/dev/payments/deposits', { key, client_secret, amounts, descriptor_code });

// 6789 is proved by the amounts 32 and 45, given here the other way round; 2227 by the code alone,
// with no amounts.
it.each([
  ['two amounts, in any order', '6789', 'amounts', [45, 32], undefined],
  ['the code of one deposit', '2227', 'descriptor_code', [], 'SM11AA'],
])('a payer proves a bank account by %s', async (_what, last4, microdeposit_type, amounts, code) => {
  const tenant = await open('tenant');
  const { id, client_secret, status } = await setUp(tenant, last4);
  expect(status).toBe('requires_action');
  const source = await addSource(tenant, id);
  // The secret and the next step are given while proof is awaited. After success the status stands
  // alone, as the last line of the test expects.
  expect(source.addons[0].details).toEqual({
    status: 'requires_action',
    client_secret,
    next_action: { verify_with_microdeposits: { microdeposit_type } },
  });
  // One wrong answer leaves the bank waiting, so the right one can still follow.
  expect((await prove(tenant, client_secret, [1, 2], 'SM00AA')).body.error.setup_intent.status).toBe('requires_action');
  expect((await prove(tenant, client_secret, amounts, code)).body.intent.status).toBe('succeeded');
  expect(await statusOf(tenant, source.id)).toEqual({ status: 'succeeded' });
});

it('ends the verification with the third wrong answer, and believes nobody who says otherwise', async () => {
  const tenant = await open('tenant');
  const { id, client_secret } = await setUp(tenant, '6789');
  const source = await addSource(tenant, id);
  // Two wrong answers are used up here; the next one is the third and cancels the setup.
  for (const _ of [1, 2]) await prove(tenant, client_secret, [1, 2]);
  expect((await prove(tenant, client_secret, [1, 2])).body.error.setup_intent.status).toBe('canceled');
  // These are the right amounts, but they come after the cancellation and are refused.
  expect((await prove(tenant, client_secret, [32, 45])).status).toBe(422);
  // The browser claims success in the addon. The new name is accepted from the same request, while
  // the status remains the provider's.
  const addons = [{ ...source.addons[0], details: { status: 'succeeded' } }];
  const { body } = await tenant.put(`${SOURCES}/${source.id}`, { type: 'bank_account', addons, details: { account_name: 'Mine' } });
  expect([body.details.account_name, body.addons[0].details.status]).toEqual(['Mine', 'canceled']);
});

it('keeps a bank once with its authorization, however often it is sent', async () => {
  const tenant = await open('tenant');
  const { id } = await setUp(tenant, '6789', true);
  // Both requests run at once with the same intent, and must end in one source.
  const [first, again] = await Promise.all([addSource(tenant, id), addSource(tenant, id)]);
  expect(again.id).toBe(first.id);
  const { pathname, search } = new URL(first.files[0].file_url);
  expect((await tenant.get(pathname + search)).body).toMatch(/^%PDF/);
  expect((await tenant.delete(`${SOURCES}/${first.id}`)).status).toBe(200);
  // The authorization goes together with its source, so the address that worked before now finds
  // nothing.
  expect((await tenant.get(pathname + search)).status).toBe(404);
  expect((await setUp(tenant, '1234')).message).toContain('Only test accounts');
});

/**
 * One line for each bank, such as "6789 main verified", in the order the server lists them.
 */
const listed = async (browser: Browser, account: string): Promise<string[]> => {
  const { data: banks } = (await browser.get(`/v2${A}/bank_accounts?filter[account_id]=${account}`)).body;
  return banks.map(({ attributes }: { attributes: Record<'last4' | 'account_type' | 'status', string> }) =>
    [attributes.last4, attributes.account_type, attributes.status].join(' '),
  );
};

it('chooses another main bank, by hand or when the main one is deleted', async () => {
  const pm = await open();
  // Searches the banks of Oak alone: 6789 is also the number of a Maple bank, and here it means
  // Repairs.
  const bankOf = async (last4: string) =>
    (await pm.get(`${A}/bank_accounts?account_id=${OAK}`)).body.list.find((bank: { last4: string }) => bank.last4 === last4).source_id;
  expect(await listed(pm, MAPLE)).toEqual(['6789 main verified', '1111 property verified']);
  // Repairs still waits for its deposits, and an unverified bank cannot become main.
  expect((await pm.put(`${A}/${OAK}/bank_accounts/${await bankOf('6789')}`, { account_type: 'main' })).status).toBe(422);
  // 4027 becomes main and 4021 an ordinary bank, so deleting 4021 moves nothing. Deleting 4027
  // then leaves Oak without a main bank, and 4022 takes over as the first verified one left.
  await pm.put(`${A}/${OAK}/bank_accounts/${await bankOf('4027')}`, { account_type: 'main' });
  await pm.delete(`${A}/bank_accounts/${await bankOf('4021')}`);
  await pm.delete(`${A}/bank_accounts/${await bankOf('4027')}`);
  expect(await listed(pm, OAK)).toEqual([
    '4022 main verified',
    '6789 property new',
    '4024 property errored',
    '3335 property verification_failed',
    '4026 property verified',
  ]);
  // Any file will do: the setup of 3335 had already succeeded, so with the proof handed in it
  // counts as verified.
  const form = new FormData();
  form.append('bank_account_ownership_verification[]', new File(['x'], 'statement.pdf'));
  await pm.ask('PUT', `${A}/${OAK}/bank_accounts/${await bankOf('3335')}/documents`, form);
  expect(await listed(pm, OAK)).toContain('3335 property verified');
});

it('adds one to an account, and leaves the banks of others alone', async () => {
  const pro = await open('pro');
  const { id: setup_intent_id } = await setUp(pro, '2227');
  const { status, body } = await pro.post(`${A}/${MORENO}/bank_accounts`, { setup_intent_id, ...names });
  // The bank is new because the deposit to 2227 has not been confirmed. The bank's name comes from
  // the provider, the account name from the request.
  expect([status, body.account.name, body.status, body.customer_sources[0].details]).toEqual([
    200,
    'Diego Moreno',
    'new',
    { bank_name: 'Lone Star Savings', account_name: 'Daily' },
  ]);
  // Somebody else's account, bank and source are each answered as if they did not exist.
  expect((await pro.post(`${A}/${MAPLE}/bank_accounts`, { setup_intent_id, ...names })).status).toBe(404);
  expect((await pro.delete(`${A}/bank_accounts/ba_seed_1`)).status).toBe(404);
  expect((await pro.put(`${SOURCES}/200`, { type: 'bank_account', details: { account_name: 'Mine' } })).status).toBe(404);
});
