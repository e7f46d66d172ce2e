/*
 * Exercises the service pro's portal through its HTTP interface: the public page, activation, zip
 * codes, statistics and invitations to clients. Many checks read a figure, change something and
 * read it again, so they depend on the difference and not on the exact seeds. Tests that change
 * data or read figures pass a name of their own to client, which keeps their requests apart from
 * those of the others.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...[
    'accounting',
    'contacts',
    'feed',
    'files',
    'leases',
    'listings',
    'maintenance',
    'messenger',
    'moderation',
    'on-boarding',
    'professional-portal',
  ],
  ...['properties', 'public-pages', 'renter-profiles', 'tasks', 'verification', 'websites'],
]);

it('shows a profile while its owner wants it, with as much of the address as they say', async () => {
  const pro = await client('page').signIn('pro');
  // Gives the page's text on success and the bare status otherwise, so one helper serves both
  // kinds of expectation below.
  const page = async () => {
    const { body, status } = await client('page').get('/pages/sites/moreno');
    return status === 200 ? body.body : status;
  };
  expect(await page()).toContain('1208 East 6th Street, Austin');
  await pro.patch('/professional/profile', { show_short_address: true });
  expect(await page()).not.toContain('1208 East 6th Street');
  await pro.delete('/professional/profile/activation');
  // Saving a subdomain while the profile is switched off must not bring the page back; it takes
  // the activation two lines further down.
  await pro.patch('/professional/profile', { subdomain: 'moreno' });
  expect(await page()).toBe(404);
  await pro.post('/professional/profile/activation', {});
  // The short address chosen earlier has outlasted the deactivation: city and state are shown.
  expect(await page()).toContain('Austin, TX');
});

// Each row breaks one thing. The eleven codes run from 10000 to 10010 and have five digits, so
// just their number is wrong, and the landlord sends a valid code, so the 403 is due to who asks.
it.each([
  ['a page without an address', 'applicant', 'POST', 'activation', {}, 422],
  ['something else than zip codes', 'pro', 'PUT', 'zip_codes', { zip_codes: ['0213'] }, 422],
  ['more than ten', 'pro', 'PUT', 'zip_codes', { zip_codes: Array.from({ length: 11 }, (_, index) => String(10_000 + index)) }, 422],
  ['others', 'landlord', 'PUT', 'zip_codes', { zip_codes: ['02134'] }, 403],
])('refuses %s', async (_what, name, method, path, body, status) => {
  expect((await (await client().signIn(name)).ask(method, `/professional/profile/${path}`, body)).status).toBe(status);
});

it('counts jobs where the service pro takes them', async () => {
  const pro = await client('jobs').signIn('pro');
  const jobs = async () => (await pro.get('/professional/statistics')).body.requests;
  const before = await jobs();
  await pro.put('/professional/profile/zip_codes', { zip_codes: ['02134'] });
  // The first value guards the second: had there been no jobs before, 0 afterwards would prove
  // nothing about the zip codes.
  expect([before > 0, await jobs()]).toEqual([true, 0]);
});

it('shows and counts the reviews that staff have published', async () => {
  const pro = await client('reviews').signIn('pro');
  const { body } = await client('reviews').get('/pages/sites/moreno');
  // Nine ratings are on the page, and the text of a review that isn't published is absent.
  expect([body.body.match(/of 5 stars/g).length, body.body.includes('Nobody came on Tuesday')]).toEqual([9, false]);
  // The same nine reviews add up to 40, so the average is about 4.44; toBeCloseTo allows for the
  // rounding of the division.
  expect((await pro.get('/professional/statistics')).body.average_reviews_rate).toBeCloseTo(40 / 9);
});

it('sums up what landlords and own clients owe', async () => {
  const pro = await client('owed').signIn('pro');
  // Asks for up to 50 requests, because bill looks them up by title and fails on one that isn't in
  // the answer.
  const requests = (await pro.get('/maintenance_requests?take=50')).body.data as { id: string; attributes: { title: string } }[];
  const bill = (title: string, account_id: number) => {
    const item_id = Number(requests.find(({ attributes }) => attributes.title === title)!.id);
    const transactions = [{ account_id, amount: 80, date: '12/24/2026' }];
    return pro.post('/professional/transactions', { item_id, item_category: 'Workorder', transactions });
  };
  const owed = async () => (await pro.get('/professional/statistics')).body.outstanding;
  const before = await owed();
  expect([(await bill('Kitchen tap drips', 93)).status, (await bill('Pool pump is noisy', 3663)).status]).toEqual([200, 200]);
  // Landlords owe what they have booked by themselves, too.
  expect([before > 0, (await owed()) - before]).toEqual([true, 160]);
});

it('asks a client to connect, by the address that the pro has entered, and not again within the hour', async () => {
  const pro = await client('invite').signIn('pro');
  const invite = (id: number) => pro.get(`/professional/invites/${id}`);
  expect((await invite(603)).status).toBe(200);
  // toMatchObject also compares the length of an array, so exactly one mail may have been sent.
  expect((await pro.get('/dev/mail')).body).toMatchObject([{ to: 'adrian.cole@mail.test' }]);
  // The second request for 603 comes right after the first and gets 422, while 101 isn't found at
  // all.
  expect([(await invite(603)).status, (await invite(600)).status, (await invite(101)).status]).toEqual([422, 422, 404]);
});
