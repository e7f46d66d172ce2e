/*
 * Tests the address book of service pros: searching it, what a body may set, who gets in, and how
 * its contacts get connected and disconnected. The connection has two sides, contact 400 of the
 * landlord and contact 600 of the pro, and the tests change one to look at the other. Tests that
 * write name a store of their own; where two people take part, both sign in to the same one.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['contacts', 'feed', 'files', 'imports', 'leases', 'multi-accounts', 'properties', 'on-boarding']);
const PATH = '/professional/contacts';
const PERSON = { firstName: 'Ada', lastName: 'Wolf' };

it('finds the clients of a service pro, page by page, by their own addresses too', async () => {
  const pro = await client().signIn('pro');
  const { body } = await pro.get(`${PATH}?page=2&take=12`);
  // With 25 clients and 12 to a page, the second page is full and a third would hold one.
  expect([body.pagination.total, body.list.length]).toEqual([25, 12]);
  // This client has no account, so the address is found in email_2.
  const found = (await pro.get(`${PATH}?search=farah.aziz@`)).body.list;
  expect(found).toMatchObject([{ name: 'Farah Aziz', email: null, email_2: 'farah.aziz@mail.test' }]);
});

it('takes no linked account and no address of one from a body', async () => {
  const pro = await client('body').signIn('pro');
  // Fields that only the server may set. They must have no effect, neither on creating nor on
  // updating.
  const forged = { id: 600, email: 'pm@demo.test', real_user: { id: 2 }, relation_id: 2, status: 2 };
  const made = (await pro.post(PATH, { ...PERSON, ...forged, email_2: 'ada@new.test' })).body;
  expect(made).toMatchObject({ email: null, email_2: 'ada@new.test', real_user: null, relation_id: null, status: 0 });
  // Sends the whole contact back with the forged fields on top; of these changes only the city is
  // taken.
  expect((await pro.put(`${PATH}/${made.id}`, { ...made, ...forged, city: 'Austin' })).body).toMatchObject({
    id: made.id,
    city: 'Austin',
    email: null,
    relation_id: null,
    status: 0,
  });
});

// Contact 600 can’t be deleted while it is connected. Contact 101 belongs to somebody else and is
// answered with 404, as if it didn’t exist.
it.each([
  ['too long a company', 'POST', PATH, { ...PERSON, company: 'x'.repeat(33) }, 422],
  ['somebody without a last name', 'POST', PATH, { firstName: 'Ada' }, 422],
  ['to give up whoever is connected', 'DELETE', `${PATH}/600`, undefined, 422],
  ['the contact of a landlord', 'GET', `${PATH}/101`, undefined, 404],
])('refuses %s', async (_what, method, path, body, status) => {
  expect((await (await client().signIn('pro')).ask(method, path, body)).status).toBe(status);
});

it('belongs to service pros alone', async () => {
  expect((await (await client().signIn('landlord')).get(PATH)).status).toBe(403);
});

it('connects the client with the landlord’s address, until the landlord ends it', async () => {
  const [landlord, pro] = [await client('link').signIn('landlord'), await client('link').signIn('pro')];
  const find = async () => (await pro.get(`${PATH}?search=landlord@demo.test`)).body.list;
  // Ends the connection from the landlord’s side, which resets the contact of the pro as well.
  // Only then can the pro delete 600.
  await landlord.delete('/landlord/connections/400');
  const [known] = await find();
  expect(known).toMatchObject({ id: 600, status: 0, relation_id: null });
  await pro.delete(`${PATH}/600`);
  // The new contact has the address in email_2 and in another spelling; the accepted request still
  // finds it and fills in `email`.
  const { id } = (await pro.post(PATH, { ...PERSON, email_2: 'Landlord@demo.test' })).body;

  await landlord.post('/landlord/connections/request', { id: 400 });
  const [request] = (await pro.get('/feeds')).body.list;
  await pro.put(`/feeds/${request.id}`, { action: 'accept_connection' });
  expect(await find()).toMatchObject([{ id, name: 'Ada Wolf', status: 2, relation_id: 1, email: 'landlord@demo.test' }]);
  // Deleting the professional ends the connection too, but the pro keeps the contact.
  await landlord.delete('/landlord/professionals/400');
  expect(await find()).toMatchObject([{ id, status: 0 }]);
});

it('comes into the address book of a client who accepts the invitation, with trade and company', async () => {
  const pro = await client('trade').signIn('pro');
  // Emptied, so that the company expected at the end can only come from the professional profile.
  await pro.patch('/common/account', { company: '' });
  await pro.patch('/professional/profile', { company: 'Pipes & Co' });
  const email = 'ada@new.test';
  const { id } = (await pro.post(PATH, { ...PERSON, email_2: email })).body;
  expect((await pro.get(`/professional/invites/${id}`)).status).toBe(200);
  const password = { password: 'Demo-1234', password_confirmation: 'Demo-1234' };
  const account = { ...PERSON, ...password, email, phone: '+12125550123', role: 'admin', mode: 1, number_of_units: 4 };
  // Not signed in, since the account doesn’t exist yet; the token is set by hand after verifying.
  const landlord = client('trade');
  await landlord.post('/auth/signup', { ...account, agree_with_terms: true });
  // The six digits stand in the subject of the first mail listed.
  const confirmation_code = /\d{6}/.exec((await pro.get('/dev/mail')).body[0].subject)![0];
  landlord.token = (await landlord.post('/auth/verify', { email, confirmation_code })).body.access_token;
  const { data } = (await landlord.get('/contacts?filter[category_id]=200')).body;
  // Connected right after signing up, with no request to answer.
  expect(data).toMatchObject([{ attributes: { status: 2, relation_id: 6, company: 'Pipes & Co' } }]);
});
