/*
 * Checks that an account is connected with no more than one contact of a property manager, even if
 * several contacts carry its address. Each test calls open() for a store with a second contact for
 * Ethan, then drives the API as manager and tenant through leases, connection requests and feed
 * answers. Addresses are entered with differing capitals throughout, so the tests also hold the
 * API to comparing them regardless of case. The later tests cover what follows from a shared
 * address: signing, separate invoices, and payments made before a connection.
 */
import { ContactErrorCode } from '@app/features/contacts/contact/api/contact-error-code';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { LeaseInvoicingType } from '@app/features/leases/api/lease';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi([
  ...['account-settings', 'accounting', 'agreements', 'applications', 'contacts', 'documents', 'equipment', 'feed', 'file-manager'],
  ...['files', 'inspections', 'leases', 'listings', 'multi-accounts', 'on-boarding', 'payments', 'properties', 'timeline'],
]);

/** Ethan Brooks, connected with his account. */
const ETHAN = 211;
const agreement = { name: 'House rules', source_type: DocumentSourceType.TextEditor, content: '<p>No smoking.</p>', elements: [] };

/**
 * Counts up the store names, one1, one2 and so on, so that no two calls of open() work with the
 * same name.
 */
let stores = 0;

/** A property manager who has entered him once more. */
async function open() {
  const store = `one${++stores}`;
  const as = (name: string) => client(store).signIn(name);
  const pm = await as('pm');
  // The default address differs from that of the tenant’s account in its capital letter alone.
  // What is passed as `more` comes last and replaces the defaults.
  const enter = async (more: object = {}): Promise<number> =>
    (await pm.post('/landlord/tenants', { firstName: 'Ethan', lastName: 'Brooks', email: 'Tenant@demo.test', ...more })).body.id;
  // The second contact is entered before the test gets going, so whoever doesn’t want it has to
  // delete it first.
  return { as, enter, pm, second: await enter() };
}

/** A home for them, not moved in yet. */
async function begin(pm: TestClient, ...tenants: number[]): Promise<string> {
  // Sharing is asked for everybody here; whether the API grants it is for the tests to find out.
  const residents = tenants.map((user_client_id) => ({ user_client_id, is_shared: true }));
  const { body } = await pm.post('/landlord/leases/resident', { property_id: 107, unit_id: 10_701, residents });
  return body.id;
}

/** Couples share addresses. */
async function moveIn(pm: TestClient, ...tenants: number[]): Promise<string> {
  const lease = await begin(pm, ...tenants);
  // Checked here, so that a failed activation shows up as such and not as a puzzling result
  // further on.
  expect((await pm.put(`/landlord/leases/${lease}/activate`)).status).toBe(200);
  return lease;
}

const connect = (pm: TestClient, id: number) => pm.post('/landlord/connections/request', { id });
/**
 * Answers the first entry of the feed, whatever it is, so call it only while the request in
 * question heads the list.
 */
const answer = async (by: TestClient, body: object) => by.put(`/feeds/${(await by.get('/feeds')).body.list[0].id}`, body);
const signAll = async (pm: TestClient, lease: string, signers: number[]) =>
  pm.put(`/leases/agreements/${lease}`, { agreements: [agreement], signers });

const CONNECTED = 'Ethan Brooks is connected with you already. Choose that contact, or enter another address.';

// Each row brings the action that must be refused. It may set up a lease first, but has to return
// the response of the refused request, as its body is compared with the error.
it.each<[string, string, (pm: TestClient, second: number) => ReturnType<TestClient['post']>]>([
  ['asked to connect', CONNECTED, connect],
  ['moved in alone', CONNECTED, async (pm, id) => pm.put(`/landlord/leases/${await begin(pm, id)}/activate`)],
  [
    'shown a lease',
    CONNECTED,
    async (pm, id) => {
      // Moving in beside Ethan himself is fine, unlike moving in alone. The lease is then shared
      // with him only: both were sent with is_shared true, and [true, false] comes back. Sharing
      // it with the second contact by hand is what gets refused.
      const lease = await moveIn(pm, ETHAN, id);
      const { included } = (await pm.get(`/leases/${lease}?include=roommates`)).body;
      expect(included.map(({ attributes }: { attributes: { is_shared: boolean } }) => attributes.is_shared)).toEqual([true, false]);
      return pm.post(`/landlord/leases/${lease}/share`, { tenant_id: id });
    },
  ],
  ['asked to sign', CONNECTED, async (pm, id) => signAll(pm, await moveIn(pm, ETHAN, id), [id])],
])('a second contact of a tenant is not %s', async (_what, message, tryTo) => {
  const { pm, second } = await open();
  expect((await tryTo(pm, second)).body).toEqual({ code: ContactErrorCode.AlreadyConnected, message });
  // A refusal leaves no trace: the contact is still a draft without an account.
  expect((await pm.get(`/landlord/tenants/${second}`)).body).toMatchObject({ status: ContactStatus.Draft, relation_id: null });
});

it('comes back from the archive, where a tenant is entered anew', async () => {
  const { as, enter, pm } = await open();
  const email = 'renter@demo.test';
  const first = await enter({ email });
  await connect(pm, first);
  expect((await answer(await as('renter'), { action: 'accept_connection' })).status).toBe(200);
  // Archiving doesn’t end the connection, which is why the next contact with this address is
  // refused. The message differs from CONNECTED in telling the manager to unarchive.
  expect((await pm.post(`/landlord/tenants/${first}/archive`)).status).toBe(200);
  const message = 'Ethan Brooks is connected with you already. Unarchive that contact, or enter another address.';
  expect((await connect(pm, await enter({ email }))).body.message).toBe(message);
});

it('two who share an address are connected as one of them, and can’t both sign', async () => {
  const { as, enter, pm } = await open();
  // One address in two spellings, so both contacts lead to the account of the renter.
  const couple = [await enter({ email: 'renter@demo.test' }), await enter({ email: 'Renter@demo.test', firstName: 'Emma' })];
  const lease = await moveIn(pm, ...couple);
  // Refused before either has accepted anything: the equal addresses are enough.
  expect((await signAll(pm, lease, couple)).body.errors).toEqual({ signers: ['Each signer needs an email address of their own.'] });
  const renter = await as('renter');
  const { list } = (await renter.get('/feeds')).body;
  // Both requests can be accepted with a 200, yet just one contact ends up connected.
  for (const { id } of list.slice(0, 2)) expect((await renter.put(`/feeds/${id}`, { action: 'accept_connection' })).status).toBe(200);
  const statuses = await Promise.all(couple.map(async (id) => (await pm.get(`/landlord/tenants/${id}`)).body.status));
  // Which of the two gets the account is left open, so the statuses are sorted before they are
  // compared.
  expect([...statuses].sort()).toEqual([ContactStatus.Draft, ContactStatus.Accepted]);
  // Two residents with one account still make one lease in its list.
  expect((await renter.get('/leases')).body.data).toHaveLength(1);

  // The account would lose the home of whoever stays.
  const [connected, other] = statuses[0] === ContactStatus.Accepted ? couple : [couple[1]!, couple[0]!];
  // Sends a single resident, which takes the other one off the lease.
  const keep = (id: number) => pm.put(`/landlord/leases/${lease}/resident`, { residents: [{ user_client_id: id, is_shared: true }] });
  // Keeping only the contact without the account is refused; keeping the connected one works, and
  // the renter still finds the lease afterwards.
  expect((await keep(other!)).body.errors).toEqual({ resident_ids: [expect.stringContaining('another address')] });
  expect((await keep(connected!)).status).toBe(200);
  expect((await renter.get('/leases')).body.data).toHaveLength(1);
});

it.each([
  ['invoices of their own', LeaseInvoicingType.Separated, 422],
  ['the same invoices', LeaseInvoicingType.Combined, 200],
])('two who share an address, and so an account, get %s by %s: %s', async (_what, roommate_invoicing_type, status) => {
  const { enter, pm } = await open();
  const couple = [await enter({ email: 'two@new.test' }), await enter({ email: 'Two@new.test', firstName: 'Emma' })];
  const residents = couple.map((user_client_id) => ({ user_client_id, is_shared: true }));
  // Both rows send the same home and residents, so the invoicing type alone decides between 422
  // and 200.
  const sent = { property_id: 107, unit_id: 10_701, residents, roommate_invoicing_type };
  expect((await pm.post('/landlord/leases/resident', sent)).status).toBe(status);
});

it('two get no invoices of their own either once they share an address, when somebody joins or the lease is renewed', async () => {
  const { enter, pm } = await open();
  const [one, other] = [await enter({ email: 'two@new.test' }), await enter({ email: 'Two@new.test', firstName: 'Emma' })];
  const tenants = (...ids: number[]) => ({ residents: ids.map((user_client_id) => ({ user_client_id, is_shared: true })) });
  const home = { property_id: 107, unit_id: 10_701, roommate_invoicing_type: LeaseInvoicingType.Separated };
  // Separate invoices are accepted at first because the lease starts with one tenant.
  const lease = `/landlord/leases/${(await pm.post('/landlord/leases/resident', { ...home, ...tenants(one) })).body.id}`;
  expect((await pm.put(`${lease}/activate`)).status).toBe(200);
  const refused = { resident_ids: [expect.stringContaining('have the same email address')] };
  expect((await pm.put(`${lease}/resident`, tenants(one, other))).body.errors).toEqual(refused);

  // With an address of her own the second tenant may join. Giving her the shared one again
  // afterwards is not refused.
  await pm.put(`/landlord/tenants/${other}`, { email: 'emma@new.test' });
  expect((await pm.put(`${lease}/resident`, tenants(one, other))).status).toBe(200);
  await pm.put(`/landlord/tenants/${other}`, { email: 'two@new.test' });
  // A change that sends no residents passes although the two share an address by now. Renewing
  // checks them again, even if it only validates.
  expect((await pm.put(`${lease}/resident`, { name: '7' })).status).toBe(200);
  expect((await pm.put(`${lease}/renew`, { only_validation: true })).body.errors).toEqual(refused);
});

it('what an applicant has paid stands with the contact that is connected later', async () => {
  const { as, pm, second } = await open();
  // Without the second contact and without Ethan’s connection, the fee is paid while the manager
  // has nobody connected to book it on.
  await pm.delete(`/landlord/tenants/${second}`);
  await pm.delete(`/landlord/connections/${ETHAN}`);
  const tenant = await as('tenant');
  const { token, gateway, transactions } = (
    await tenant.post('/transactions/checkout', { product: { key: 'application_fee', item_id: 6 } })
  ).body;
  await tenant.post(`/payments/${gateway}/checkout/${token}/authorize`, { source_id: 1 });
  expect((await tenant.post(`/payments/${gateway}/checkout/${token}/capture`)).status).toBe(200);

  await tenant.post('/contacts/invite', { email: 'pm@demo.test' });
  // The first send_invite is answered with 205; the manager sends it again with is_confirmed
  // before the tenant accepts.
  expect((await answer(pm, { action: 'send_invite' })).status).toBe(205);
  await answer(pm, { action: 'send_invite', is_confirmed: '1' });
  expect((await answer(tenant, { action: 'accept_connection' })).status).toBe(200);
  const { data } = (await pm.get('/contacts?filter[search]=tenant@demo.test')).body;
  expect(data).toMatchObject([{ id: String(ETHAN), attributes: { status: ContactStatus.Accepted } }]);
  // The payment is older than the connection, yet it now names contact 211.
  expect((await pm.get(`/transactions/${transactions[0].id}`)).body.data.attributes).toMatchObject({ client_id: ETHAN });
});
