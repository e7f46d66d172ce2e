/*
 * Plays the life of an account through the routes: opening, filling in, submitting, the provider's
 * decision, changing the main entity and deleting. Most tests take a fresh store, so the accounts
 * and the clock of one don't disturb the next. Time passes only by the dev clock, which is how the
 * provider's delay is tested without waiting. Some tests also look into the store itself or listen
 * to its events, beyond what the answers say.
 */
import type { StripeConnectAccountRecord } from '@app/features/payments/api/stripe-connect-account';
import { StripeConnectAccountEvent } from '@app/features/payments/api/stripe-connect-account-event';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { DataFolder } from '../../core/data';
import { hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';
import { MAPLE, MORENO, OAK } from './accounts.seeds';

/**
 * Kept at hand so that tests can reach a store by name, for what was written and for its events.
 */
const data = new DataFolder();
const features = ['merchant-accounts', 'payments', 'payment-provider', 'accounting', 'leases', 'properties', 'contacts', 'files'];
const client = await testApi([...features, 'maintenance'], [], data);
const A = '/payments/stripe_connect/account';

/** On a store of its own. */
let stores = 0;
/**
 * The default is worked out on each call that names no store, giving t1, t2 and so on. Afterwards
 * t${stores} is the latest one, which is how a second user joins it.
 */
const open = (name = 'landlord', store = `t${++stores}`) => client(store).signIn(name);
type Browser = Awaited<ReturnType<typeof open>>;

const address = {
  line1: '1 Main Street',
  city: 'Austin',
  state: 'TX',
  postal_code: '78701',
  country: 'US',
  formatted_address: '1 Main Street',
};
const person = {
  first_name: 'Ann',
  last_name: 'Lee',
  phone: '+15125550100',
  dob: '01/31/1980',
  id_number: '123-45-6780',
  address,
  relationship: { title: 'CEO', executive: true },
};
const company = { name: 'Lee Homes LLC', tax_id: '12-3456789', phone: '+15125550100', address };

/** As the wizard does it. */
async function openCompany(browser: Browser, changes = {}, representative = {}): Promise<string> {
  // The account comes first, as the other two requests need its id. No bank account is added, so
  // the result can't be submitted yet.
  const { id } = (await browser.post(A, { business_type: 'company' })).body;
  await browser.post(`${A}/${id}/business`, { ...company, ...changes });
  await browser.post(`${A}/${id}/business/representative`, { ...person, ...representative });
  return id;
}

/**
 * One line for each account, as in "Oak Trust enabled main"; the last word is dropped for those
 * that aren't the main one.
 */
const listed = async (browser: Browser): Promise<string[]> => {
  const { data: accounts } = (await browser.get(`/v2${A}`)).body;
  return accounts.map(({ attributes: { name, status, is_main } }: { attributes: StripeConnectAccountRecord['attributes'] }) =>
    [name, status, is_main && 'main'].filter(Boolean).join(' '),
  );
};

it('gives whoever got no answer the same account, and leaves no empty one behind', async () => {
  const browser = await open();
  const create = async (business_type: string) => (await browser.post(A, { business_type })).body.id;
  const first = await create('company');
  expect(await create('company')).toBe(first);
  expect(await create('individual')).not.toBe(first);
  // One account is left: the blank company went when the individual was asked for, and the new one
  // took over as main.
  expect(await listed(browser)).toEqual(['Olivia Bennett unverified main']);
});

it('keeps what was entered, but no social security number', async () => {
  const browser = await open();
  const id = await openCompany(browser);
  // A first name alone, to show that the other details and the number survive a second save.
  const again = await browser.post(`${A}/${id}/business/representative`, { first_name: 'Anna' });
  const { body: entity } = await browser.get(`${A}/${id}?with_meta[representative]=1`);
  expect(entity.meta.representative).toEqual(again.body);
  expect(entity.meta.representative).toMatchObject({ first_name: 'Anna', last_name: 'Lee', dob: '1980-01-31', id_number_provided: true });
  expect(entity).toMatchObject({ status: 'unverified', company: { name: 'Lee Homes LLC' }, requirements: { eventually_due: [] } });
  const { changes, log } = data.get(`t${stores}`);
  // Everything the store holds of it, rows and log together, in one text that can be searched.
  const kept = JSON.stringify([entity, log, [...changes.values()].map((rows) => [...rows])]);
  // Proves that the text really contains what was entered; otherwise the next line would pass on
  // an empty one.
  expect(kept).toContain('Lee Homes LLC');
  expect(kept).not.toMatch(/123-?45-?6780/);
  expect((await browser.post(`${A}/${id}/submit`)).body.message).toBe('Please add a bank account first.');
  // The first company has details by now, so it is neither handed out again nor removed, and as
  // long as it is unverified a second one is refused.
  expect((await browser.post(A, { business_type: 'company' })).status).toBe(422);
});

// Each row has a title, changes to the company, changes to the representative, the final status
// and what is due then. The numbers sent are what steers the decision.
it.each([
  ['approves', {}, {}, 'verified', []],
  ['asks for a document of the company', { tax_id: '11-1111111' }, {}, 'enabled', ['company.verification.document']],
  ['asks for one of a person', {}, { id_number: '111-11-1111' }, 'enabled', ['representative.verification.document']],
  ['rejects', {}, { id_number: '222-22-2222' }, 'rejected', ['representative.id_number']],
])('%s ten minutes after it was submitted: %j %j', async (_what, company, representative, status, due) => {
  const browser = await open();
  const id = await openCompany(browser, company, representative);
  const key = 'pk_local_keystead';
  // A bank account takes three steps: an intent, the bank's details entered for it, and the intent
  // attached to the entity. Submitting is refused without one.
  const { id: setup_intent_id, client_secret } = (await browser.post('/payments/stripe_connect/setup_intents', { type: 'bank_account' }))
    .body;
  await browser.post('/dev/payments/banks', { key, client_secret, last4: '6789', routing_number: '110000000', is_instant: true });
  await browser.post(`${A}/${id}/bank_accounts`, { setup_intent_id, account_name: 'Daily', account_holder_name: 'Ann Lee' });
  expect((await browser.post(`${A}/${id}/submit`)).body.status).toBe('pending');
  // An account can't be deleted while it is being verified.
  expect((await browser.delete(`${A}/${id}`)).status).toBe(422);
  // Nine minutes leave it pending, and two more make eleven, past the ten it takes.
  await browser.post('/dev/clock', { minutes: 9 });
  await browser.signIn('landlord');
  expect(await listed(browser)).toEqual(['Lee Homes LLC pending main']);
  await browser.post('/dev/clock', { minutes: 2 });
  await browser.signIn('landlord');
  const { body } = await browser.get(`${A}/${id}`);
  expect([body.status, body.requirements.eventually_due]).toEqual([status, due]);
  // An account that still owes a document goes on taking payments; of these outcomes only a
  // rejection stops them.
  expect((await browser.get('/auth/user')).body.user.payments.gateway.stripe_connect.is_active).toBe(status !== 'rejected');
});

it.each([
  ['a number that nobody has', { id_number: '000-12-3456' }, 'id_number'],
  ['a child', { dob: '01/31/2020' }, 'dob'],
])('refuses %s', async (_what, wrong, field) => {
  const browser = await open();
  const { id } = (await browser.post(A, { business_type: 'individual' })).body;
  // An undefined relationship drops out of the JSON, and the wrong value comes last to replace the
  // good one.
  const { status, body } = await browser.post(`${A}/${id}/individual`, { ...person, relationship: undefined, ...wrong });
  // Compares all the keys, so a complaint about any other field fails as well.
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
});

it('decides about what is handed in later at once, and takes no word for it', async () => {
  const browser = await open('pm');
  const heard = hear(data.get(`t${stores}`), browser);
  const { body: entity } = await browser.get(`${A}/${OAK}`);
  const due = ['company.verification.document', 'representative.phone'];
  // Sorted, because the order of what is due doesn't matter here.
  expect(entity.requirements.eventually_due.sort()).toEqual(due);
  // The entity as it was read, but with a status and requirements that claim all is done.
  const claimed = { ...entity, status: 'verified', requirements: { eventually_due: [], errors: [], current_deadline: null } };
  expect((await browser.post(`${A}/${OAK}/verification`, claimed)).body.status).toBe('enabled');

  // Oak has no owners in the seeds, so the flag brings the representative, whose phone is missing.
  const [person] = (await browser.get(`${A}/${OAK}/business/owners?with_representative=1`)).body.data;
  await browser.put(`${A}/${OAK}/business/owners/${person.id}`, { phone: '+15125550177' });
  const form = new FormData();
  const side = (name: string) => form.append(`company[verification][document][${name}]`, new File(['x'], `${name}.JPG`));
  side('front');
  // The front alone is refused, and the error names the side that is lacking.
  expect((await browser.post(`${A}/${OAK}/verification`, form)).body.errors).toEqual({
    'company.verification.document.back': ['Required field'],
  });
  // Added to the same form, which now holds both sides.
  side('back');
  expect((await browser.post(`${A}/${OAK}/verification`, form)).body).toMatchObject({ status: 'verified', requirements: { errors: [] } });
  // The event may arrive after the answer, so this waits for it.
  await vi.waitFor(() => expect(heard.map(({ event }) => event)).toContain(StripeConnectAccountEvent.Changed));
});

it('changes the main entity, and deletes it last', async () => {
  const browser = await open('pm');
  expect(await listed(browser)).toEqual(['Maple Holdings LLC verified main', 'Oak Trust enabled']);
  // Maple is the main entity and Oak exists beside it, which is why it can't go yet.
  expect((await browser.delete(`${A}/${MAPLE}`)).status).toBe(422);
  await browser.post(`${A}/${OAK}/make_main`);
  expect(await listed(browser)).toEqual(['Oak Trust enabled main', 'Maple Holdings LLC verified']);
  expect((await browser.delete(`${A}/${MAPLE}`)).status).toBe(200);
  expect(await listed(browser)).toEqual(['Oak Trust enabled main']);
});

it("tells payers when a landlord can't be paid online for a while", async () => {
  // The tenant joins the store that pm has just opened; the first await has finished by the time
  // the name is put together.
  const [browser, tenant] = [await open('pm'), await open('tenant', `t${stores}`)];
  // Reads what the tenant is told about user 2, the landlord, among their contacts.
  const isOpen = async () =>
    (await tenant.get('/auth/user')).body.auth_data.contacts.find(({ user_id }: { user_id: number }) => user_id === 2).payments.gateway
      .stripe_connect.is_active;
  const heard = hear(data.get(`t${stores}`), tenant);
  await browser.delete(`${A}/activate`);
  expect(await isOpen()).toBe(false);
  await tenant.post('/dev/clock', { minutes: 1 });
  // The whole list is compared, so a second event would fail the test.
  expect(heard.map(({ event }) => event)).toEqual([SocketEvent.UpdateSingleAuthData]);
  await browser.post(`${A}/activate`);
  expect(await isOpen()).toBe(true);
});

it('is closed to others, and to members who may not edit payments', async () => {
  const pro = await open('pro');
  expect((await pro.get(`${A}/${MAPLE}`)).status).toBe(404);
  // The account is pro's own, but the person belongs to Maple, so personIn finds nobody.
  expect((await pro.put(`${A}/${MORENO}/business/owners/person_seed_2`, { phone: '+15125550177' })).status).toBe(404);
  expect((await (await open('assistant')).get(`/v2${A}`)).status).toBe(403);
  expect((await (await open('tenant')).get(`/v2${A}`)).status).toBe(403);
  // Owners are among the roles in access.ts, so it isn't the role list that turns this one away.
  expect((await (await open('owner')).post(A, { business_type: 'company' })).status).toBe(403);
});
