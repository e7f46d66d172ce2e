/*
 * Drives the website and domain routes through a test client and checks statuses, the keys of
 * errors and what is stored afterwards. The tests lean on the seeds: site 1 belongs to the
 * landlord, site 2 to the pm, and one of the refused domains is already taken there. Within a test
 * the steps build on each other, so their order matters.
 */
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['websites', 'listings', 'properties', 'files', 'screenings', 'applications', 'team', 'on-boarding']);

const document = (type: string, attributes: object, relationships = {}) => ({ data: { type, attributes, relationships } });
/**
 * Counts within one page of at most 100, so an account with more listings would be counted short.
 */
const listed = async (user: TestClient): Promise<number> =>
  (await user.get('/listings?take=100&fields[listings]=status')).body.data.filter(
    ({ attributes }: { attributes: { status: number } }) => attributes.status === ListingStatus.Listed,
  ).length;

it('takes all homes off the market with the site, and lists none until it is open again', async () => {
  const pm = await client('s1').signIn('pm');
  // Makes sure that there is something to take off; otherwise the zero below would prove nothing.
  expect(await listed(pm)).toBeGreaterThan(5);
  await pm.put('/listing_website/2/deactivate');
  expect([await listed(pm), (await pm.put('/listings/10/list')).status]).toEqual([0, 403]);
  const { body } = await pm.get('/auth/user');
  // was_active has to survive the closing, which shows that settings are merged and not replaced.
  expect(body.user.settings.website).toMatchObject({ is_inited: false, was_active: true });
  await pm.put('/listing_website/2/activate');
  expect((await pm.put('/listings/10/list')).status).toBe(200);
});

// Besides names that are free or taken, there is a case each for a capital letter, a hyphen at the
// end, a name too short and one too long.
it.each([
  ['bennett-homes', 200],
  ['listings1', 200],
  ['app', 422],
  ['reed', 422],
  ['listings2', 422],
  ['Bennett', 422],
  ['bennett-', 422],
  ['a', 422],
  ['a'.repeat(32), 422],
])('calls the site %s: %i', async (subdomain, status) => {
  const landlord = await client('s2').signIn('landlord');
  const answer = await landlord.put('/listing_website/1/subdomain', { subdomain });
  // A success has no errors, hence the empty object. A refusal must name the subdomain and nothing
  // else.
  expect([answer.status, Object.keys(answer.body.errors ?? {})]).toEqual([status, status === 200 ? [] : ['subdomain']]);
});

it('is changed by its own landlord alone, and says of itself what can be shown', async () => {
  const [landlord, pm, member] = await Promise.all(['landlord', 'pm', 'member'].map((name) => client('s3').signIn(name)));
  const change = (attributes: object) => document('listing_website', attributes);
  // Another landlord's site is answered as not found, whereas a member without the role is told
  // that access is forbidden.
  expect((await pm!.patch('/listing_website/1', change({ title: 'Mine' }))).status).toBe(404);
  expect((await member!.get('/listing_website')).status).toBe(403);
  const wrong = await landlord!.patch(
    '/listing_website/1',
    change({ theme: 'plaid', socials: { facebook: 'https://elsewhere.test/anna' } }),
  );
  // Arrays are compared in order, and an error inside a record is named by its path with a dot.
  expect(Object.keys(wrong.body.errors)).toEqual(['theme', 'socials.facebook']);
  await landlord!.patch('/listing_website/1', change({ layout: 'basic', title: 'Bennett' }));
  const { attributes } = (await landlord!.get('/listing_website')).body.data[0];
  // Only the title is stored on the site; the other three are read from the account.
  expect(attributes).toMatchObject({ layout: 'basic', title: 'Bennett', subdomain: 'bennett', is_active: true });
});

it('has ten contact persons at most', async () => {
  const pm = await client('s4').signIn('pm');
  const add = () => pm.post('/listing_website/contacts', document('listing_website_contact', { first_name: 'Ada', last_name: 'Wolf' }));
  const answers = [];
  // One after the other, so that each sees the count left by the one before. The seeded contacts
  // belong to site 1, so the pm starts at zero and gets all ten.
  for (let count = 0; count < 11; count++) answers.push((await add()).status);
  expect(answers).toEqual([...Array(10).fill(200), 422]);
});

it('takes one domain that is free and not ours, and judges its status by itself', async () => {
  const [landlord, pm] = await Promise.all(['landlord', 'pm'].map((name) => client('s5').signIn(name)));
  const ask = async (by: TestClient, domain: string) => (await by.post('/domain_requests', document('domain_request', { domain }))).body;
  // No dot, names of our brands, a space, and a domain taken in the seeds. None may leave a
  // request behind, or the valid one below would be refused as a second.
  for (const wrong of [
    'localhost',
    'app.keystead.localhost',
    'www.keystead.com',
    'homes.harborlet.com',
    'a b.example',
    'www.costa-rentals.example',
  ]) {
    expect(Object.keys((await ask(landlord!, wrong)).errors)).toEqual(['domain']);
  }
  const { data } = await ask(landlord!, 'https://Bennett-Homes.example/');
  expect(data.attributes).toEqual({ domain: 'bennett-homes.example', status: 'new' });
  expect(Object.keys((await ask(pm!, 'bennett-homes.example')).errors)).toEqual(['domain']);
  expect((await landlord!.put(`/domain_requests/${data.id}/submit`)).body.data.attributes.status).toBe('submitted');
  // Once submitted, a request is no longer open, so the same call fails the second time.
  expect((await landlord!.put(`/domain_requests/${data.id}/submit`)).status).toBe(403);
  // Status is not among the fields a landlord can send; it moves only through the routes for it.
  expect((await landlord!.patch(`/domain_requests/${data.id}`, document('domain_request', { status: 'active' }))).status).toBe(501);
});
