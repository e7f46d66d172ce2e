/*
 * Tests the public pages through the API as visitors, landlords, staff, service pros and renters
 * see them. Each test takes clients with a store name of its own, such as p1, and gives the same
 * name to everybody who must see each other's changes. Most read a page as text and look for words
 * or links in it, then change something as its owner and read again. The order within a test
 * matters, since later steps build on the state that earlier ones left.
 */
import { ImageType } from '@app/ui/services/media/image-type';
import type { PublicPage } from '../../core/public-page';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';
import { phoneLink } from './site';

/**
 * Content for the picture that a colleague uploads further down.
 */
const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

/**
 * The features to load. The list is longer than the pages alone would need because the tests also
 * touch leads, mails, bids and renter profiles.
 */
const client = await testApi([
  ...['public-pages', 'websites', 'listings', 'properties', 'files', 'screenings', 'applications', 'team', 'leads', 'timeline', 'calendar'],
  ...['rentals', 'geocode', 'contacts', 'messenger', 'counters', 'maintenance', 'on-boarding', 'renter-profiles', 'equipment', 'leases'],
  'organizations',
]);

/**
 * Gives the status together with the text of the page, since a 404 here also carries a page whose
 * words are checked.
 */
const page = async (by: TestClient, path: string): Promise<[number, string]> => {
  const { body, status } = await by.get(`/pages/sites${path}`);
  return [status, (body as PublicPage).body];
};
const change = (attributes: object) => ({ data: { type: 'listing_website', attributes } });
/**
 * Takes the uuid from the first link in the list of rentals. It throws when the site shows no
 * home, so it has to run before a test closes or unlists anything.
 */
const firstHome = async (by: TestClient, site: string): Promise<string> =>
  /\/rentals\/([\da-f-]{36})/.exec((await page(by, `/${site}/rentals`))[1])![1]!;

it('shows what is on the market, and is closed with the switch', async () => {
  const [visitor, landlord] = [client('p1'), await client('p1').signIn('landlord')];
  const uuid = await firstHome(visitor, 'bennett');
  // Read once while listed, so that the 404 below can only come from the unlisting.
  const [status, home] = await page(visitor, `/bennett/rentals/${uuid}`);
  expect([status, home]).toEqual([200, expect.stringContaining('Birch Court, Unit 3')]);
  expect((await landlord.get('/listings/1?include=meta')).body.included[0].attributes.public_url).toBe(
    `http://bennett.p1.keystead.localhost/rentals/${uuid}`,
  );
  // Unlisting comes before closing the site: once the site is closed, every path gives the same
  // text, and the message about the home could no longer be seen.
  await landlord.put('/listings/1/unlist');
  expect(await page(visitor, `/bennett/rentals/${uuid}`)).toEqual([404, expect.stringContaining('on the market any more')]);
  await landlord.put('/listing_website/1/deactivate');
  // The path that does not exist is in the list too, as a closed site answers alike everywhere.
  for (const path of ['', '/rentals', '/contact', '/anything']) {
    expect(await page(visitor, `/bennett${path}`)).toEqual([404, expect.stringContaining('This website is closed')]);
  }
  expect((await page(visitor, '/nobody'))[0]).toBe(404);
});

// Two ways for a landlord to drop out. Each case runs in its own store, as the changes would
// otherwise add up.
it.each([
  ['who is suspended', 'p13', { is_suspended: true }],
  ['whose brand is switched off', 'p14', { organization: 'dormly' }],
])('has nothing of a landlord %s', async (_who, store, changes) => {
  const visitor = client(store);
  // The brand is switched off in both cases, but only the second moves the landlord into it. The
  // check before the move thus also shows that another brand's switch does not touch him.
  expect((await (await client(store).signIn('staff')).patch('/organizations/dormly', { is_enabled: 0 })).status).toBe(200);
  // Fetched early, because the list it is read from is gone after the change.
  const uuid = await firstHome(visitor, 'bennett');
  const question = { website_id: 1, name: 'Ada Wolf', email: 'ada@mail.test', phone: '+1 (212) 555-0199', message: 'Hello' };
  // Asks the search, the preview picture, the page and the contact form at once. Promise.all keeps
  // the order, so the statuses line up with the paths, the form last.
  const ask = async () => {
    const paths = ['/rentals/search/1', `/previews/rentals/${uuid}`, `/pages/sites/bennett/rentals/${uuid}`];
    const answers = [...paths.map(visitor.get), visitor.post('/listing_website/contact_us', question)];
    return (await Promise.all(answers)).map(({ status }) => status);
  };
  // All four have to work first, or the 404s afterwards would prove nothing.
  expect(await ask()).toEqual([200, 200, 200, 200]);
  await visitor.patch('/dev/accounts', { email: 'landlord@demo.test', ...changes });
  expect(await ask()).toEqual([404, 404, 404, 404]);
});

it('names what applying costs before anybody does, and tells of the laundry once', async () => {
  const [visitor, landlord] = [client('p10'), await client('p10').signIn('landlord')];
  const uuid = await firstHome(visitor, 'bennett');
  // Changes the listing as its landlord and returns the page a visitor then gets, so each call
  // builds on the attributes set before.
  const home = async (attributes: object) => {
    expect((await landlord.patch('/listings/1', { data: { type: 'listings', id: '1', attributes } })).status).toBe(200);
    return (await page(visitor, `/bennett/rentals/${uuid}`))[1];
  };
  const asked = { screening_required: true, screening_package_type: 'trans_union_taz_works_full_basic' };
  // The laundry is given twice on purpose, as an amenity and as a type.
  const text = await home({ fee_enabled: true, fee_amount: 45, ...asked, amenities: ['on_site_laundry'], laundry_type: 'on_site' });
  expect(text).toMatch(/Application fee<\/dt>\s*<dd>\$45\.00/);
  expect(text).toMatch(/Screening report<\/dt>\s*<dd>\$40\.00/);
  // Counted in any case of letters. The amenity is filtered out and only the line beginning with
  // "Laundry:" is left.
  expect(text.match(/laundry/gi)).toHaveLength(1);
  // The fee itself is not changed here. Both rows go because applying online is switched off.
  expect(await home({ enable_receive_online: false })).not.toMatch(/Application fee|Screening report/);
});

it('can be handed on: with a plain text, a lasting picture and one address', async () => {
  const [visitor, landlord] = [client('p7'), await client('p7').signIn('landlord')];
  await landlord.patch('/listings/1', { data: { type: 'listings', attributes: { description: '<p>Bright &amp; quiet</p>' } } });
  const uuid = await firstHome(visitor, 'bennett');
  // The same home read in two places, on the landlord's own site and by number on the shared one.
  const heads = await Promise.all(
    [`/pages/sites/bennett/rentals/${uuid}`, '/pages/www/rentals/1000001'].map(
      async (path) => (await visitor.get(path)).body.head as string,
    ),
  );
  for (const head of heads) {
    // The tags are gone from the description and the ampersand is escaped once, not twice.
    expect(head).toContain('name="description" content="Bright &amp; quiet"');
    // Both heads name the landlord's site, so the two addresses count as one page.
    expect(head).toContain(`rel="canonical" href="http://bennett.p7.keystead.localhost/rentals/${uuid}"`);
  }
  // The address is taken from the head as a stranger's program would find it.
  const [, picture] = /og:image" content="([^"]+)"/.exec(heads[0]!)!;
  // Three days go beyond the one day for which other file addresses hold.
  await visitor.post('/dev/clock', { minutes: 3 * MINUTES_PER_DAY });
  expect((await visitor.get(new URL(picture!).pathname)).status).toBe(200);
});

// Follows plain links only, with no script involved.
it('leads to all homes without a script', async () => {
  const read = async (query: string) => (await client('p8').get(`/pages/www/rentals${query}`)).body.body as string;
  const homes = (text: string) => [...text.matchAll(/<li><a href="(\/rentals\/\d+)"/g)].map(([, link]) => link);
  const first = await read('');
  // The last page link found on the first page tells how many pages there are.
  const last = [...first.matchAll(/\?page=(\d+)/g)].at(-1)!;
  const [one, other] = [homes(first), homes(await read(last[0]))];
  expect(other.length).toBeGreaterThan(0);
  // No home may stand on both the first and the last page.
  expect(one.filter((link) => other.includes(link))).toEqual([]);
  // Every page but the last is taken to be as full as the first. With 50 homes a page and 20 on
  // page 81, that makes 50 × 80 + 20 = 4020.
  expect(one.length * (Number(last[1]) - 1) + other.length).toBeGreaterThan(4000);
});

it('runs nothing that its landlord has written, and hides what is not to be shown', async () => {
  const [visitor, landlord] = [client('p2'), await client('p2').signIn('landlord')];
  const attack = '<img src=x onerror=alert(1)>';
  // The same text goes into a plain field and into one that allows markup, since the two are
  // treated differently on the page.
  await landlord.patch('/listing_website/1', change({ title: attack, description: `<p>Hello${attack}<script>alert(2)</script></p>` }));
  const style = { data: { type: 'listings', attributes: { ribbon: { text: 'New', color: 'red;position:fixed' } } } };
  // A colour that brings further style rules along is refused when saving, before any page could
  // show it.
  expect((await landlord.patch('/listings/1', style)).status).toBe(422);
  const [, before] = await page(visitor, '/bennett');
  expect(before).not.toMatch(/<img src=x|<script|alert\(2\)/);
  // The number is seen here first, so that its absence later is due to the switches.
  expect(before).toContain('(512) 555-0142');
  await landlord.patch('/listing_website/1', change({ display_contacts_phone: false, display_locations_phone: false }));
  // Start page and contact page are joined, because either could show the number.
  const shown = (await page(visitor, '/bennett'))[1] + (await page(visitor, '/bennett/contact'))[1];
  expect(shown).toContain('Jonah Pryce');
  // Covers the written number, the digits of a dial link and the mail address.
  expect(shown).not.toMatch(/555-0|5125550|@demo/);
});

// A North American number in bare digits, one typed with its plus, and a British one in bare
// digits.
it.each([
  ['15125550142', '(512) 555-0142'],
  ['+49 30 123456', '+49 30 123456'],
  ['442079460812', '+44 20 7946 0812'],
])('writes the number %s so that visitors can dial it', (phone, text) => {
  // The link always holds a plus and digits alone, whatever the text looks like.
  expect(phoneLink(phone).text).toBe(`<a href="tel:+${phone.replace(/\D/g, '')}">${text}</a>`);
});

it('shows colleagues with their pictures', async () => {
  const [visitor, member] = [client('p11'), await client('p11').signIn('member')];
  // That width marks the picture of a colleague in this page, and at first there is none.
  expect((await page(visitor, '/bennett'))[1]).not.toContain('width="72"');
  const form = new FormData();
  form.set('file', new File([new Uint8Array(Buffer.from(PIXEL, 'base64'))], 'me.png'));
  const { body: avatar } = await member.post(`/files?type=${ImageType.UserAva}`, form);
  // Uploading alone changes nothing on the site; the account has to take the file as its avatar.
  expect((await member.patch('/common/account', { avatar: { id: avatar.id } })).status).toBe(200);
  const [, picture] = /<img src="([^"]+)" alt="" width="72"/.exec((await page(visitor, '/bennett'))[1])!;
  // Read out of markup, the address still has its ampersands escaped. They are turned back, and
  // the query is kept for the request.
  const { pathname, search } = new URL(picture!.replaceAll('&amp;', '&'));
  expect((await visitor.get(pathname + search)).status).toBe(200);
});

it('makes one lead of all that a visitor asks', async () => {
  const [visitor, landlord] = [client('p3'), await client('p3').signIn('landlord')];
  const uuid = await firstHome(visitor, 'bennett');
  const person = { name: 'Ada Wolf', email: 'ada@mail.test', phone: '+1 (212) 555-0199' };
  // Three days ahead is in the future in every time zone, even though the date is cut from a UTC
  // time.
  const day = new Date(Date.now() + 3 * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  const send = (path: string, body: object) => visitor.post(path, body);
  // The date is valid here, so only the three missing fields are named.
  expect(Object.keys((await send(`/v1/listings/${uuid}/tours`, { date: `${day}T13:00` })).body.errors)).toEqual(['name', 'email', 'phone']);
  // Now the person is complete and only the past date is wrong.
  expect(Object.keys((await send(`/v1/listings/${uuid}/tours`, { ...person, date: '2020-01-01T13:00' })).body.errors)).toEqual(['date']);
  // Sent one after another by the same person, through the tour, the question and the contact
  // form.
  const sent = [
    await send(`/v1/listings/${uuid}/tours`, { ...person, date: `${day}T13:00` }),
    await send(`/v1/listings/${uuid}/questions`, { ...person, message: 'Is there a garden?' }),
    await send('/listing_website/contact_us', { ...person, website_id: 1, message: 'Hello' }),
  ];
  expect(sent.map(({ status }) => status)).toEqual([200, 200, 200]);
  // One lead is expected for the three messages, whichever of the two shapes the answer has.
  const { body } = await landlord.get('/leads?filter[search]=Ada');
  expect((body.list ?? body.data).length).toBe(1);
});

it('tells landlord and contact of a question, and opens a closed lead again', async () => {
  const [visitor, landlord] = [client('p9'), await client('p9').signIn('landlord')];
  // Sets a contact on the listing who is to get copies beside the landlord.
  await landlord.patch('/listings/1', { data: { type: 'listings', attributes: { can_copy_emails: true, contact_id: 3 } } });
  // Copies come also to a member who may only look.
  await landlord.patch('/dev/accounts', { email: 'member@demo.test', permissions: [{ section: 'listings', actions: { view: true } }] });
  // Read once and used for all three questions.
  const path = `/v1/listings/${await firstHome(visitor, 'bennett')}/questions`;
  const ask = (message: string) => visitor.post(path, { name: 'Ada Wolf', email: 'ada@mail.test', phone: '+1 (212) 555-0199', message });
  // Asks afresh each time, so that changes by later questions are seen.
  const lead = async () => (await landlord.get('/leads?filter[search]=Ada&include=homes')).body.data[0];
  await ask('Is there a garden?');
  const { id, relationships } = await lead();
  expect(relationships.homes.data).toEqual([{ type: 'lead_home', id: '1' }]);
  // Closed by hand, so that the next question has something to open again.
  await landlord.patch(`/leads/${id}`, { status: 'closed' });
  await ask('And a cellar?');
  expect((await lead()).attributes).toMatchObject({ status: 'new', is_read: false });
  // The newest mails come first, and two are enough for one question with two recipients.
  const newest = async () => (await visitor.ask('GET', '/dev/mail', undefined, { accept: 'application/json' })).body.slice(0, 2);
  const mails = await newest();
  // Sorted, as the order between the two recipients does not matter.
  expect(mails.map(({ to }: { to: string }) => to).sort()).toEqual(['landlord@demo.test', 'member@demo.test']);
  expect(mails[0]).toMatchObject({
    subject: 'A question from Ada Wolf about Birch Court, Unit 3',
    text: expect.stringContaining('And a cellar?'),
    link: expect.stringContaining(`/leads/${id}/view`),
  });
  // After this only the landlord may be told of a question.
  await landlord.patch('/dev/accounts', { email: 'member@demo.test', is_suspended: true });
  await ask('And an attic?');
  // If the suspended member still got a copy, the second mail would be about the attic too. That
  // it is about the cellar shows that only one was sent.
  const [told, before] = await newest();
  expect([told.to, told.text, before.text]).toEqual([
    'landlord@demo.test',
    expect.stringContaining('attic'),
    expect.stringContaining('cellar'),
  ]);
});

it('never asks in the name of whoever looks at it', async () => {
  const landlord = await client('p4').signIn('landlord');
  // Sets only the origin, so the same signed-in client appears to ask from another site.
  const from = (name: string) => ({ origin: `http://${name}.p4.keystead.localhost` });
  const own = await landlord.ask('GET', '/auth/user', undefined, from('app'));
  const site = await landlord.ask('GET', '/auth/user', undefined, from('bennett'));
  // The cookie of the session goes along in both cases, and only the origin decides.
  const renew = (name: string) => landlord.ask('POST', '/auth/token', { grant_type: 'refresh_token', fingerprint: 'test' }, from(name));
  // The try from the landlord's site comes before the one from the app, which shows that a refused
  // renewal leaves the session usable.
  expect([own.status, site.status, (await renew('bennett')).status, (await renew('app')).status]).toEqual([200, 401, 401, 200]);
  // Without this header a browser keeps the answer to a request with credentials from the page.
  expect([own, site].map(({ headers }) => headers['access-control-allow-credentials'])).toEqual(['true', undefined]);
});

it('lets a landlord answer a service pro from the e-mail, once', async () => {
  const [visitor, pm, handyman] = [client('p5'), await client('p5').signIn('pm'), await client('p5').signIn('handyman')];
  // Wraps attributes in the document form that the bid routes expect.
  const document = (type: string, attributes: object, relationships = {}) => ({ data: { type, attributes, relationships } });
  const path = '/maintenance_requests/bids';
  const request = { maintenance_request: { data: { type: 'maintenance_request', id: '1207' } } };
  // A date far ahead, so that the bid does not run out as time passes.
  const { body } = await pm.post(path, document('maintenance_request_bid', { date: '12/31/2099', size: 'small' }, request));
  const bid = document('maintenance_request_bid_request', { bid_id: body.data.id, amount: 120, price_type: 'total' });
  const made = await handyman.post(`${path}/requests`, bid);
  // The pro who made the offer must not learn the token, or he could accept it himself.
  expect(JSON.stringify(made.body)).not.toContain('link_token');
  const mails = await visitor.ask('GET', '/dev/mail', undefined, { accept: 'application/json' });
  // The token is taken from the mail, the way the landlord gets it.
  const [, token] = /\/bids\/([\da-f-]{36})/.exec(JSON.stringify(mails.body))!;
  const answer = (link: string, kind: string) => visitor.put(`/web/bids/requests/${link}/${kind}`, {});
  expect((await visitor.get(`/pages/www/bids/${token}`)).body.body).toContain('Theo Marlowe');
  // Writing a message does not use up the link, as the answer below still works.
  expect((await visitor.post(`/web/bids/requests/${token}/messages`, { message: 'When could you come?' })).status).toBe(200);
  // A well-formed token that belongs to no offer is refused.
  expect((await answer('00000000-0000-4000-8000-000000000000', 'hire')).status).toBe(403);
  // The two run in this order: the first answer counts, and the second finds the link spent.
  expect([(await answer(token!, 'hire')).status, (await answer(token!, 'ignore')).status]).toEqual([200, 403]);
  const news = await visitor.ask('GET', '/dev/mail', undefined, { accept: 'application/json' });
  expect(JSON.stringify(news.body)).toContain('Marcus Reed has hired you');
  // The page behind the link goes as well once the offer is answered.
  expect((await visitor.get(`/pages/www/bids/${token}`)).status).toBe(404);
});

it('shows a renter for as long as the profile is public', async () => {
  const [visitor, tenant] = [client('p6'), await client('p6').signIn('tenant')];
  await tenant.patch('/tenant/nestora', { is_enabled: true, address: 'Chicago, IL' });
  // The address comes from the renter's own view and is then opened as a visitor, under the shared
  // site.
  const { public_url: address } = (await tenant.get('/tenant/rentals/nestora')).body;
  const path = `/pages/www${new URL(address).pathname}`;
  const shown = (await visitor.get(path)).body.body;
  // The first name may be seen, but nothing that would identify or reach the renter directly.
  expect([shown.includes('Ethan'), /Brooks|demo\.test|555/.test(shown)]).toEqual([true, false]);
  await tenant.patch('/tenant/nestora', { is_enabled: false });
  // The very same address has to stop working once the profile is switched off.
  expect((await visitor.get(path)).status).toBe(404);
});
