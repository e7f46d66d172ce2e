/*
 * Runs the first steps of new accounts, and the profiles that belong to them, through the HTTP
 * routes of a test API. Each test opens a browser on a store, by signing up or by signing in as a
 * demo account, and then checks answers in the order in which a person would cause them. The steps
 * within a test build on each other, so their order matters. Tests use different store names to
 * stay apart, and a second browser on the same name meets the data of the first.
 */
import { type TestClient, testApi } from '../../testing/test-api';

/**
 * One API for the whole spec, with just the features that these routes touch.
 */
const client = await testApi(['applications', 'contacts', 'feed', 'files', 'on-boarding', 'properties']);
const PERSON = { firstName: 'Ada', lastName: 'Wolf', email: 'ada@new.test', agree_with_terms: true };
const PASSWORD = { password: 'Demo-1234', password_confirmation: 'Demo-1234' };

/**
 * Goes the whole way of a new person: the form, the mailed code, then the token that later
 * requests of this browser carry. Fields in form come last and so replace those of PERSON and
 * PASSWORD.
 */
async function signUp(store: string, form: object): Promise<TestClient> {
  const browser = client(store);
  await browser.post('/auth/signup', { ...PERSON, ...PASSWORD, ...form });
  // The six digits stand in the subject of the first mail listed. If no code was mailed, this line
  // throws, and the test ends here instead of at a later check.
  const confirmation_code = /\d{6}/.exec((await browser.get('/dev/mail')).body[0].subject)![0];
  browser.token = (await browser.post('/auth/verify', { email: PERSON.email, confirmation_code })).body.access_token;
  return browser;
}

const isStarted = async (browser: TestClient) => (await browser.get('/auth/user')).body.user.has_active_on_boarding;

it.each([
  ['a tenant', { role: 'tenant' }, { scenario: 'promo', step: 'welcome', inviter: null, properties_count: 0 }],
  [
    'an invited owner',
    { role: 'owner', invite_token: 'demo-owner' },
    { scenario: 'invite', inviter: { name: 'Marcus Reed', mode: 2 }, properties_count: 1 },
  ],
])('leads %s through first steps, which end once', async (_who, form, expected) => {
  // The role doubles as the store name, so the two cases do not find each other's account,
  // although both use the same address.
  const browser = await signUp(form.role, form);
  expect(await isStarted(browser)).toBe(true);
  const { body } = await browser.get('/on_boarding');
  expect(body).toMatchObject(expected);
  // An inviter is a whole account. Their settings and payments must not reach the invited person,
  // at any depth of the answer, which is why the text of it is searched.
  expect(JSON.stringify(body)).not.toMatch(/settings|payments/);
  // Only the step is sent, and the scenario has to survive that.
  await browser.put('/on_boarding', { step: 'location' });
  expect((await browser.get('/on_boarding')).body).toMatchObject({ scenario: expected.scenario, step: 'location' });
  await browser.put('/on_boarding/finish');
  expect(await isStarted(browser)).toBe(false);
  // The account has a name and its first steps are over, and the two together fix its type.
  expect((await browser.delete('/auth/role')).status).toBe(403);
});

it('shows an invited owner what is managed for them, and nobody else', async () => {
  const owner = await signUp('owned', { role: 'owner', invite_token: 'demo-owner' });
  const { list } = (await owner.get('/on_boarding/properties')).body;
  expect(list).toMatchObject([{ name: 'Maple Court', fullAddress: '410 Maple Street, Austin, TX 78704', units: { length: 8 } }]);
  // Signs in on the host of the owner, so the refusal is due to the role and not to an empty
  // store.
  const tenant = await client(owner.host).signIn('tenant');
  expect((await tenant.get('/on_boarding/properties')).status).toBe(403);
});

it('lets an account without a role and name get both, and start over until it is done', async () => {
  const browser = await client('role').signIn('new');
  // An owner cannot be chosen here without an invitation, and the refused attempt must leave the
  // role open for the next line.
  expect((await browser.put('/auth/role', { role: 'owner' })).body.errors).toHaveProperty('role');
  expect((await browser.put('/auth/role', { role: 'professional' })).status).toBe(200);
  // A role that is set cannot be replaced directly. It has to be deleted first, as happens further
  // down.
  expect((await browser.put('/auth/role', { role: 'tenant' })).status).toBe(403);
  // Creates a profile row, so the deletion below has something entered to clear away.
  await browser.patch('/professional/profile', { category: 200 });
  // Both names are wrong, one too short and one empty, and both must be reported at once.
  expect((await browser.post('/welcome', { profile: { firstName: 'A', lastName: '' } })).body.errors).toMatchObject({
    firstName: [expect.any(String)],
    lastName: [expect.any(String)],
  });
  await browser.post('/welcome', { profile: { firstName: ' Ada', lastName: 'Wolf' } });
  expect((await browser.get('/auth/user')).body.user).toMatchObject({ name: 'Ada Wolf', role: 'professional' });

  // Allowed although the name is set by now, because the first steps are still active.
  expect((await browser.delete('/auth/role')).status).toBe(200);
  // A landlord has no first steps, so this account is done at once.
  await browser.put('/auth/role', { role: 'admin', mode: 2 });
  expect((await browser.get('/auth/user')).body.user).toMatchObject({ role: 'admin', mode: 2, has_active_on_boarding: false });
});

it('opens the public page of a service pro at a name that nobody else has', async () => {
  const pro = await client('pro').signIn('pro');
  // One is not fit for a host name, and the other is used by the site itself.
  for (const subdomain of ['Moreno & Co', 'www']) {
    expect((await pro.patch('/professional/profile', { subdomain })).body.errors).toHaveProperty('subdomain');
  }
  expect((await pro.patch('/professional/profile', { subdomain: 'moreno', firstName: 'Diego' })).body).toMatchObject({
    subdomain: 'moreno',
  });
  // Saving the profile writes no settings, so the open page is one the demo account had before and
  // has to keep.
  expect((await pro.get('/auth/user')).body.user).toMatchObject({ subdomain: 'moreno', settings: { website: { is_inited: true } } });

  // The same store as above, where moreno is now taken.
  const other = await client('pro').signIn('new');
  await other.put('/auth/role', { role: 'professional' });
  expect((await other.patch('/professional/profile', { subdomain: 'moreno' })).body.errors).toHaveProperty('subdomain');
});

it('keeps what a tenant looks for', async () => {
  const tenant = await client().signIn('tenant');
  // Without is_enabled an address is not needed yet, so a tenant can save a search bit by bit.
  await tenant.patch('/tenant/nestora', { rentals: [2, 4], min_bedrooms: 3 });
  expect((await tenant.patch('/tenant/nestora', { is_enabled: 1 })).body.errors).toEqual({ address: ['Required field'] });
  // The address and the switch may come together. The null is a value of its own and is told again
  // below, unlike fields that were never sent.
  await tenant.patch('/tenant/nestora', { max_bedrooms: null, min_size: 850, address: '27 Oak Avenue', is_enabled: 1 });
  expect((await tenant.get('/tenant/rentals/nestora')).body).toEqual({
    rentals: [2, 4],
    min_bedrooms: 3,
    max_bedrooms: null,
    min_size: 850,
    address: '27 Oak Avenue',
    is_enabled: true,
    public_url: expect.stringContaining('//www.'),
  });
  // The choices for bathrooms do not go up to 6.
  expect((await tenant.patch('/tenant/nestora', { min_bathrooms: 6 })).status).toBe(422);
});

it('writes to a landlord with whom somebody wants to work', async () => {
  const pro = await client('invite').signIn('pro');
  // The first is no address at all, and the second is the sender's own.
  for (const email of ['nobody', 'pro@demo.test'])
    expect((await pro.post('/contacts/invite', { email })).body.errors).toHaveProperty('email');
  // The capital letter checks that addresses are compared and written to in lower case.
  await pro.post('/contacts/invite', { email: 'Landlord@demo.test' });
  const own = (await pro.get('/dev/mail')).body.filter(({ to }: { to: string }) => to === 'landlord@demo.test');
  expect(own).toMatchObject([{ text: expect.stringContaining('Moreno Plumbing & Heating is waiting') }]);
});
