/*
 * Lets staff sign in as a user and checks what such a session may do, how it is marked and when it
 * ends. `workAs` signs a colleague in, asks for the session and puts its token in the place of
 * their own, so that what `desk` sends afterwards counts as sent by the user. Many tests use a
 * host name of their own, such as `api.t1.keystead.localhost`, to keep their changes to
 * themselves. Three sample routes call the payment provider directly.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { FeedAction } from '@app/features/feed/api/feed-action';
import { hear } from '../../testing/listen';
import { DataFolder } from '../../core/data';
import { routes } from '../../core/feature';
import { testApi } from '../../testing/test-api';
import { startSetup } from '../payment-provider/provider';
import { startBankSetup } from '../payment-provider/provider-banks';
import { authorizePayment } from '../payment-provider/provider-payments';

/**
 * Made here and handed to `testApi`, because one test listens to the data of `t1` directly.
 */
const folder = new DataFolder();
const features = [
  ...['accounting', 'agreements', 'contacts', 'documents', 'feed', 'files', 'leases', 'maintenance', 'merchant-accounts', 'multi-accounts'],
  ...['payment-provider', 'payments', 'properties', 'staff-accounts', 'staff-users', 'team', 'timeline'],
];
const paying = { key: 'pk_local_keystead', customer: 1, method: 'pm_1', amount: 100, currency: 'USD' };
/** They don't say that they are personal. */
const forgetful = routes((api) => {
  api.post('/sample/payment', (call) => authorizePayment(call, paying));
  api.post('/sample/card', (call) => startSetup(call, paying.key, call.me.id, paying.method));
  api.post('/sample/bank', (call) => startBankSetup(call, paying.key, call.me.id));
});
const client = await testApi(features, [forgetful], folder);
/**
 * The fingerprint has to be the one that `workAs` sends with its request. No refresh token is
 * among the fields: the login answers just `cookie` in its place.
 */
const GRANT = { grant_type: 'refresh_token', fingerprint: 'desk' };

/** A page of the back office that goes on as the user. */
async function workAs(id: number, name = 'support', host?: string) {
  // `dormly-support` signs in at the host of their own organization, whatever `host` says.
  const desk = await client(name === 'dormly-support' ? 'api.dormly.localhost' : host).signIn(name);
  const { token: former } = desk;
  const { status, body } = await desk.get(`/auth/login-as/${id}?fingerprint=desk`);
  // After a refusal `desk` keeps the colleague's own token. `former` holds that token in either
  // case, to try it again later.
  if (status === 200) desk.token = body.access_token;
  return { desk, former, status, body };
}

it('opens a session that every renewal knows as that of staff, in the place of their own', async () => {
  const { desk, former, body } = await workAs(4);
  expect(body).toEqual({ access_token: expect.any(String), refresh_token: 'cookie', user_id: 4 });
  const who = async () => (await desk.get('/auth/user')).body;
  expect(await who()).toMatchObject({ user: { id: 4 }, auth_data: { is_admin_session: true } });
  desk.token = (await desk.post('/auth/token', GRANT)).body.access_token;
  expect((await who()).auth_data.is_admin_session).toBe(true);
  // The colleague's own session has ended with the switch, so their earlier token is refused.
  desk.token = former;
  expect((await desk.get('/auth/user')).status).toBe(401);
});

it('goes on while the user is suspended, whose own pages are not told that they belong to staff', async () => {
  const host = 'api.t1.keystead.localhost';
  const tenant = await client(host).signIn('tenant');
  // Listens before anything is changed, as the tenant whose account the staff member then enters.
  const heard = hear(folder.get('t1'), tenant);
  const { desk } = await workAs(4, 'support', host);
  await desk.patch('/dev/accounts', { email: 'tenant@demo.test', is_suspended: true });
  // Both sessions belong to user 4, but only the user's own is stopped by the suspension.
  expect((await tenant.get('/auth/user/options')).body).toEqual({ suspended_account: true });
  expect((await desk.get('/auth/user/options')).body).toEqual(expect.any(Array));
  expect((await desk.get('/auth/user')).body.suspended_account).toBeUndefined();

  const boss = await client(host).signIn('staff');
  await boss.put('/admin/users/4/vip', { reason: 'Moved twice' });
  // The VIP change sends the account to the user's pages. The message must not set the mark to
  // `false`; leaving it out is fine.
  expect(heard.at(-1)!.data).toMatchObject({ user: { id: 4 }, auth_data: expect.not.objectContaining({ is_admin_session: false }) });
});

it('takes the mark along to a linked account, whose history tells of it, and lasts a day at most', async () => {
  const { desk } = await workAs(1, 'support', 'api.t2.keystead.localhost');
  // The day counts from the start of the visit. After 23 hours a renewal still works, and so does
  // the switch to account 5; 60 minutes later the 24 hours are full and the next renewal fails,
  // although the session was renewed in between.
  await desk.post('/dev/clock', { minutes: 23 * 60 });
  desk.token = (await desk.post('/auth/token', GRANT)).body.access_token;
  desk.token = (await desk.post('/auth/multi-accounts/switch/5', {})).body.access_token;
  expect((await desk.get('/auth/user')).body).toMatchObject({ user: { id: 5 }, auth_data: { is_admin_session: true } });
  const boss = await client('api.t2.keystead.localhost').signIn('staff');
  const { list } = (await boss.get(`/timeline?entity_type=${EntityKind.User}&entity_id=5`)).body;
  // User 5 was reached by the switch alone, yet the entry names the staff member and not user 1.
  expect(list[0].action_text).toBe('<b>Priya Raman</b> signed in as this user');
  await desk.post('/dev/clock', { minutes: 60 });
  expect((await desk.post('/auth/token', GRANT)).status).toBe(401);
});

it('leads to no colleague who has linked the account of the user', async () => {
  const host = 'api.t6.keystead.localhost';
  const boss = await client(host).signIn('staff');
  // Colleague 7 links account 2 to their own. Whoever then works as user 2 would otherwise find a
  // way from there into the colleague's account.
  const linked = await boss.post('/auth/multi-accounts/login', { email: 'pm@demo.test', password: 'Demo-1234', fingerprint: 'test' });
  expect(linked.status).toBe(200);
  const { desk } = await workAs(2, 'support', host);
  expect((await desk.post('/auth/multi-accounts/switch/7')).status).toBe(403);
  expect((await desk.get('/auth/user')).body.user.id).toBe(2);
});

it('is no visit, and changes nothing by which the user is known', async () => {
  const boss = await client().signIn('staff');
  const visit = async () => (await boss.get('/admin/users/5')).body.data.attributes.visited_at;
  // Reads the time of the last visit as another colleague, before and after, so that reading it
  // doesn't count as one.
  const before = await visit();
  const { desk } = await workAs(5);
  expect(await visit()).toBe(before);
  // The bodies are empty: 403 shows that the refusal doesn't wait for valid fields.
  for (const path of ['/auth/multi-accounts/login', '/auth/multi-accounts/signup']) expect((await desk.post(path, {})).status).toBe(403);
  expect((await desk.delete('/auth/multi-accounts/1')).status).toBe(403);
  expect((await desk.post('/auth/social/google', {})).status).toBe(403);
});

it('neither signs nor gives money back in passing, and answers for all else by name', async () => {
  const host = 'api.t3.keystead.localhost';
  const { desk } = await workAs(2, 'support', host);
  // Both requests send the same agreement and differ only in the default signature, so the first
  // refusal can only be about signing.
  const send = (is_default_signature_enabled: boolean) => {
    const agreement = {
      name: 'House rules',
      source_type: DocumentSourceType.TextEditor,
      content: '<p>Quiet at night.</p>',
      elements: [],
      is_default_signature_enabled,
    };
    return desk.put('/leases/agreements/10101', { agreements: [agreement], signers: [] });
  };
  expect((await send(true)).body.message).toBe('You are signed in as this user. Only they can sign.');
  expect((await send(false)).status).toBe(200);

  const paid = (await desk.get('/transactions/payments?take=999')).body.data;
  // Takes a payment that was made online and has something left to refund, so that the refusal is
  // due to the session and not to the payment.
  const { id } = paid.find(
    ({ attributes }: { attributes: { online?: { token?: string }; refundable: number } }) =>
      attributes.online?.token && attributes.refundable,
  );
  const refund = await desk.post(`/common/transactions/payments/${id}/refund`, { amount: 1 });
  expect(refund.body.message).toMatch(/^You are signed in as this user. Only they can do this: it pays, refunds/);

  await desk.post('/notes', { entity_id: 211, entity_type: EntityKind.Contact, text: 'Called' });
  const pm = await client(host).signIn('pm');
  const [last] = (await pm.get(`/timeline?entity_id=211&entity_type=${EntityKind.Contact}`)).body.list;
  // The note was sent as user 2, who reads here that somebody from support wrote it.
  expect(last.action_text).toBe('<b>Priya Raman (support)</b> wrote a note');
});

// The sample routes carry no mark of their own, so the 403 has to come from the functions they
// call.
it.each(['payment', 'card', 'bank'])('reaches no %s at the payment provider, whatever a route has forgotten to say', async (what) => {
  const { desk } = await workAs(1);
  expect((await desk.post(`/sample/${what}`)).status).toBe(403);
});

it('lets nobody into the account who could go on there', async () => {
  const { desk } = await workAs(1, 'support', 'api.t5.keystead.localhost');
  // The first two requests decide which address can sign in to the team and are refused. The third
  // changes only a first name and goes through.
  const asked = [
    await desk.post('/landlord/team', { email: 'support@demo.test' }),
    await desk.put('/landlord/team/8000', { email: 'priya@mail.test' }),
    await desk.put('/landlord/team/8000', { firstName: 'Leon' }),
  ];
  expect(asked.map(({ status }) => status)).toEqual([403, 403, 200]);
  expect(asked[0]!.body.message).toMatch(/Only they can .*say who signs in/);
});

it('connects them with nobody who has asked, or offers to do a job', async () => {
  const host = 'api.t7.keystead.localhost';
  const landlord = await client(host).signIn('landlord');
  // With this address the tenant's row leads to user 20, in whose feed the request for a
  // connection then comes first.
  await landlord.put('/landlord/tenants/102', { email: 'renter@demo.test' });
  expect((await landlord.post('/landlord/connections/request', { id: 102 })).status).toBe(200);
  const { desk: asTenant } = await workAs(20, 'support', host);
  const [{ id }] = (await asTenant.get('/feeds')).body.list;
  const { desk: asManager } = await workAs(2, 'support', host);
  const answers = [
    await asTenant.put(`/feeds/${id}`, { action: FeedAction.AcceptConnection }),
    await asManager.put('/maintenance_requests/bids/requests/2/hire'),
  ];
  // One answer is to accept a request as the tenant, the other to hire for a job as the manager;
  // both meet the same refusal.
  for (const { body } of answers) expect(body.message).toMatch(/Only they can connect their account/);
});

it('ends with the account of the staff member', async () => {
  const host = 'api.t4.keystead.localhost';
  const { desk } = await workAs(4, 'support', host);
  // 9100 is the colleague who works as user 4. Removing them ends the visit at once, for the
  // access token and for the renewal.
  expect((await (await client(host).signIn('staff')).delete('/admin/staff/support/9100')).status).toBe(200);
  expect([(await desk.get('/auth/user')).status, (await desk.post('/auth/token', GRANT)).status]).toEqual([401, 401]);
});

// The tests above show that `support` may work as user 4. The first three rows therefore fail
// because of whom they choose, the last three because of who asks.
it.each([
  ['a colleague', 7, 'support'],
  ['a user of the other organization', 8, 'support'],
  ['a deleted user', 9701, 'support'],
  ['somebody, without the right', 4, 'legal'],
  ['somebody, as a customer', 4, 'landlord'],
  ["another organization's user", 4, 'dormly-support'],
])('nobody is signed in as %s', async (_whom, id, name) => {
  expect((await workAs(id, name)).status).toBe(403);
});
