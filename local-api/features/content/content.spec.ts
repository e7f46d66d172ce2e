/*
 * Runs the staff's side of content over the test API, from drafts and their checks to sending, and
 * looks from the reader's side at what arrives. Most of it goes the same way: a member of staff
 * creates a record, later requests use the id and updated_at from the answer, and another account
 * or a second read shows the effect. Several tests pass client() a name or host of their own, as
 * they send posts or move the clock. The last ones draw the lines between roles and organizations.
 */
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const client = await testApi(['content', 'contacts', 'documents', 'feed', 'files', 'staff-users']);

const details = { text: '<p>From 2 to 3.</p>', url: 'https://www.keystead.test' };
/**
 * With receiver_type 3 this is for tenants: below, the landlord's feed stays without it.
 */
const post = { name: 'A pause on Sunday', type: 'system', receiver_type: 3, details };

it('sends a post once, to those for whom it is, and leaves it as it was sent', async () => {
  const host = 'api.t1.keystead.localhost';
  const [staff, tenant, landlord] = [
    await client(host).signIn('staff'),
    await client(host).signIn('tenant'),
    await client(host).signIn('landlord'),
  ];
  const { id } = (await staff.post('/admin/feeds', post)).body;
  // The entries of the array are awaited one after the other, so it is the first that sends and
  // the second that is refused.
  const answers = [await staff.post(`/admin/feeds/${id}/send`), await staff.post(`/admin/feeds/${id}/send`)];
  expect(answers.map(({ status }) => status)).toEqual([200, 422]);
  const namesOf = async (who: typeof staff) =>
    (await who.get('/feeds')).body.list.filter(({ name }: { name: string }) => name === post.name).length;
  expect([await namesOf(tenant), await namesOf(landlord)]).toEqual([1, 0]);

  const read = async () => (await staff.get(`/admin/feeds/${id}`)).body.item;
  // The figures are read before anyone looks, so that the one view below can be told from those of
  // others.
  const { updated_at, users_count, views_count } = await read();
  expect([users_count > 1, views_count]).toEqual([true, 0]);
  await tenant.put('/feeds/viewed');
  expect((await read()).views_count).toBe(1);
  // Answers 422 and not the 409 of an outdated text: what has been sent can't be changed, whatever
  // updated_at says.
  expect((await staff.put(`/admin/feeds/${id}`, { name: 'Another', updated_at })).status).toBe(422);
  await staff.delete(`/admin/feeds/${id}`);
  // Deleting the post takes it back out of feeds that it has already reached.
  expect(await namesOf(tenant)).toBe(0);
});

it('sends what is written for another organization to its people alone', async () => {
  const as = (name: string) => client('api.t7.keystead.localhost').signIn(name);
  const [staff, tenant] = [await as('marketing'), await as('tenant')];
  // Clients name it beside whatever they change.
  const organization = 'dormly';
  const { id } = (await staff.post('/admin/feeds', { ...post, receiver_type: 1, organization })).body;
  // Without the organization beside it the post isn't found, though its id is right; the next line
  // sends the same one by naming it.
  expect((await staff.post(`/admin/feeds/${id}/send`)).status).toBe(404);
  expect((await staff.post(`/admin/feeds/${id}/send`, { organization })).body.users_count).toBeGreaterThan(0);
  // The number of receivers doesn't say who they are, so the feed of somebody outside that
  // organization is looked at too.
  expect((await tenant.get('/feeds')).body.list.map(({ name }: { name: string }) => name)).not.toContain(post.name);
});

const podcast = {
  title: 'Keys',
  description: 'Who has them',
  added_at: '2026-05-02',
  google_link: 'www.keystead.test/a',
  spotify_link: 'https://www.keystead.test/b',
  apple_link: 'https://www.keystead.test/c',
};
/**
 * Not complete by itself: as it stands it lacks the registration_link, and once recorded, the
 * resource_link. Two of the cases below rest on that.
 */
const webinar = { title: 'Deposits', start_date: '2027-05-02' };

// Each row gives what is wrong, the path, the body, and the name of the field that has to carry
// the error. The long text has 2001 characters, one more than the link and player fields would
// take.
it.each([
  ['a link that runs a script', 'feeds', { ...post, details: { ...details, url: 'javascript:alert(1)' } }, 'details.url'],
  ['no audience', 'feeds', { ...post, receiver_type: null }, 'receiver_type'],
  ['too long a text', 'feeds', { ...post, details: { ...details, text: 'x'.repeat(2001) } }, 'details.text'],
  ['half a button', 'global_notifications', { name: 'A', receiver_type: 1, message: 'b', button_text: 'Read' }, 'button_link'],
  ['a webinar that nobody can join', 'webinars', webinar, 'registration_link'],
  ['a recorded webinar without its film', 'webinars', { ...webinar, status: 'recorded' }, 'resource_link'],
  [
    'a player that runs a script',
    'podcasts',
    { ...podcast, embed_code: '<iframe src="https://a.test" onload="x()"></iframe>' },
    'embed_code',
  ],
  ['a player without encryption', 'podcasts', { ...podcast, embed_code: '<iframe src="http://a.test"></iframe>' }, 'embed_code'],
  [
    'a redirect to nowhere',
    'blog',
    { name: 'A', status: 'draft', redirect: { redirectable_type: 'law', redirectable_id: 999_999 } },
    'redirect.redirectable_id',
  ],
])('refuses %s', async (_what, path, body, field) => {
  const staff = await client().signIn('staff');
  // In an array the name counts as one key. As a plain string, "details.url" would be looked up as
  // url within details, while errors are kept flat under the dotted name.
  expect((await staff.post(`/admin/${path}`, body)).body.errors).toHaveProperty([field]);
});

it('frames the player of a podcast for the application alone, and for nothing but one safe address', async () => {
  // Asks without signing in, and says by sec-fetch-dest where the browser would put the answer: in
  // a frame, or in a window of its own.
  const ask = (code: string, place: string) =>
    client().ask('GET', `/admin/podcasts/player?code=${encodeURIComponent(code)}`, undefined, { 'sec-fetch-dest': place });
  const code = '<iframe src="https://player.test/1?a&b"></iframe>';
  const { body, headers } = await ask(code, 'iframe');
  // The & of the address has to come back as &amp;, as it is written into an attribute.
  expect(body).toContain('src="https://player.test/1?a&amp;b"');
  expect(headers['content-security-policy']).toContain("default-src 'none'");
  // Each breaks one condition: the first is a good player opened as a page, the second a script in
  // a proper frame.
  const others = [ask(code, 'document'), ask('<iframe src="javascript:alert(1)"></iframe>', 'iframe')];
  expect((await Promise.all(others)).map(({ status }) => status)).toEqual([404, 404]);
});

it('says which links of a blog post are not encrypted, and everything else that is wrong with it', async () => {
  const staff = await client().signIn('marketing');
  // Gives just the names of the fields with errors, and an empty list where the answer has none.
  const check = async (body: object) => Object.keys((await staff.post('/admin/blog/validate', body)).body.errors ?? {});
  const draft = { name: 'A lock', status: 'draft', alias: 'A Lock!' };
  expect(await check(draft)).toEqual([]);
  expect(await check({ ...draft, text2: '<a href="http://a.test">a</a>' })).toEqual(['links']);
  // This text has http: in it too, yet only the name is told: links are named once the fields
  // themselves are in order.
  expect(await check({ ...draft, name: '', text2: 'http://a.test' })).toEqual(['name']);
  // The alias "A Lock!" passed the check above and is brought into its one form when saved.
  expect((await staff.post('/admin/blog', draft)).body.alias).toBe('a-lock');
});

it('publishes a webinar with its film', async () => {
  const staff = await client('t4').signIn('marketing');
  const { id, updated_at } = (await staff.post('/admin/webinars', { ...webinar, registration_link: 'www.keystead.test' })).body;
  const film = 'https://www.youtube.com/watch?v=a1B2c3D4e5F';
  // Film and status go together, since a recorded webinar without a film is refused. The title
  // isn't sent, and the read below shows that it stays.
  await staff.patch(`/admin/webinars/${id}`, { resource_link: film, status: 'recorded', updated_at });
  const { data } = (await staff.get(`/admin/webinars/${id}?include=avatar`)).body;
  expect(data).toMatchObject({ type: 'webinar', attributes: { status: 'recorded', resource_link: film, title: webinar.title } });
});

it('shows a notice for as long as was chosen', async () => {
  const signIn = () => client('t5').signIn('marketing');
  const staff = await signIn();
  const notice = { name: 'Snow', receiver_type: 1, message: 'Drive slowly', expires_on: 'day' };
  const { id } = (await staff.post('/admin/global_notifications', notice)).body;
  expect((await staff.put(`/admin/global_notifications/${id}/send`)).body).toMatchObject({ is_expired: false, references_count: 0 });
  // One minute more than the day that was chosen.
  await staff.post('/dev/clock', { minutes: MINUTES_PER_DAY + 1 });
  // Signs in anew, as the clock has moved by more than a day since the first time.
  expect((await (await signIn()).get(`/admin/global_notifications/${id}`)).body.is_expired).toBe(true);
});

it('shows a notice to those for whom it is until they hide it, and counts each of them once', async () => {
  const as = (name: string) => client('t6').signIn(name);
  const [staff, tenant, pro] = [await as('marketing'), await as('tenant'), await as('pro')];
  const notice = {
    name: 'Snow',
    receiver_type: 3,
    message: '<p>Drive slowly</p>',
    button_text: 'How',
    button_link: 'https://www.keystead.test',
  };
  const { id } = (await staff.post('/admin/global_notifications', notice)).body;
  const shownTo = async (who: typeof staff) => (await who.get('/common/global_notifications')).body.list;
  // Creating a notice shows it to nobody; it takes the sending below.
  expect(await shownTo(tenant)).toEqual([]);
  await staff.put(`/admin/global_notifications/${id}/send`);
  expect(await shownTo(tenant)).toMatchObject([{ id, message: notice.message, button_text: 'How' }]);
  const answer = async (who: typeof staff, what: string) => (await who.put(`/common/global_notifications/${id}/${what}`)).status;
  // The pro isn't among the receivers and gets 404. The tenant opens it twice before hiding it,
  // which has to count as one opening.
  expect([await answer(pro, 'hide'), await answer(tenant, 'open'), await answer(tenant, 'open'), await answer(tenant, 'hide')]).toEqual([
    404, 200, 200, 200,
  ]);
  expect(await shownTo(tenant)).toEqual([]);
  expect((await staff.get(`/admin/global_notifications/${id}`)).body).toMatchObject({ references_count: 1, count_hide: 1 });
});

it('takes what is missing of a draft later, an address only once, and no text over a newer one', async () => {
  const staff = await client('t2').signIn('marketing');
  const draft = (await staff.post('/admin/laws', { title: 'Deposits', alias: 'deposits', status: 'draft' })).body;
  // The draft was saved without a text. Publishing asks for it, though the request changes nothing
  // but the status.
  expect((await staff.put(`/admin/laws/${draft.id}`, { status: 'published', updated_at: draft.updated_at })).body.errors).toHaveProperty(
    'text',
  );
  // Capitals make no other address: "DEPOSITS" is compared as "deposits", which the draft above
  // has.
  expect((await staff.post('/admin/laws', { title: 'Others', alias: 'DEPOSITS', status: 'draft' })).body.errors).toHaveProperty('alias');
  // Any updated_at but the current one is refused, without regard to which is later.
  expect((await staff.put(`/admin/laws/${draft.id}`, { title: 'More', updated_at: 'earlier' })).status).toBe(409);
});

it('shows the legal text of each organization, and lets nobody but marketing change it', async () => {
  const marketing = await client().signIn('marketing');
  const { item } = (await marketing.get('/admin/legal/terms?organization=dormly')).body;
  expect(item.text1).toContain('Dormly');
  const change = { text1: '<p>New</p>', updated_at: item.updated_at };
  // Support sends a change that is good in itself, so the refusal is due to the role.
  expect((await (await client().signIn('support')).put('/admin/legal/terms', change)).status).toBe(403);
  expect((await marketing.put('/admin/legal/terms', { ...change, organization: 'dormly' })).status).toBe(200);
  // Read without naming an organization, this is the other text, which the change to Dormly's must
  // leave alone.
  expect((await marketing.get('/admin/legal/terms')).body.item.text1).not.toContain('New');
});

it('keeps the staff of another organization to their own texts, posts and people', async () => {
  const dormly = await client('api.t3.dormly.localhost').signIn('dormly-support');
  // Given the marketing role first, so that the refusals below come from the organization and not
  // from the role.
  await dormly.patch('/dev/accounts', { email: 'dormly-support@demo.test', role: 'marketing' });
  const statuses = [];
  for (const path of [
    '/admin/legal/terms',
    '/admin/legal/terms?organization=keystead',
    '/admin/feeds?organization=keystead',
    '/admin/subscribers?type=blog',
  ]) {
    statuses.push((await dormly.get(path)).status);
  }
  // Their own text is the only one of the four they get. Naming the other organization is refused
  // for texts and posts, and so is the list of blog subscribers.
  expect(statuses).toEqual([200, 403, 403, 403]);
  expect((await dormly.post('/admin/feeds?organization=keystead', post)).status).toBe(403);
  // No organization is named here, and it is refused all the same: the blog isn't theirs to write.
  expect((await dormly.post('/admin/blog/validate', { name: 'A', status: 'draft' })).status).toBe(403);
});
