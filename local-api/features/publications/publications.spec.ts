/*
 * Runs the board through its HTTP routes, signed in as a landlord (pm) and as a tenant. The specs
 * cover who sees a post, how search reads its text, when it counts as unread, and who may comment
 * or delete. They lean on the seeded ids, and compare lists and counters with what was there
 * before.
 */
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi([
  'publications',
  'messenger',
  'contacts',
  'properties',
  'leases',
  'files',
  'counters',
  'realtime',
  'switches',
  'team',
]);
/**
 * The user_id 9 is sent on purpose: the first spec expects the signed-in landlord as author all
 * the same.
 */
const post = (more: object = {}) => ({
  title: 'Snow',
  body: '<p>Please clear the steps.</p>',
  files: [],
  is_allow_comments: 1,
  user_id: 9,
  ...more,
});
const titles = async (who: TestClient, query = '') =>
  (await who.get(`/tenant/publications?${query}`)).body.list.map(({ title }: { title: string }) => title);

it('reaches those who live in the house, and everybody where it is for all', async () => {
  const [pm, tenant] = await Promise.all(['pm', 'tenant'].map((name) => client().signIn(name)));
  const before = await titles(tenant!);
  for (const property_id of [101, 102, null]) {
    const { body } = await pm!.post('/landlord/publications', post({ property_id, title: `For ${property_id}` }));
    expect([body.author.name, body.property?.id ?? null]).toEqual(['Reed Property Management', property_id]);
  }
  // The newest comes first, and the post for 102 is absent because this tenant has no home there.
  expect(await titles(tenant!)).toEqual(['For null', 'For 101', ...before]);
  // Capitals make no difference, and the word stands in the body. The seeded 'Snow on the steps'
  // has it too, but belongs to property 103, which this tenant can't read.
  expect(await titles(tenant!, 'q=STEPS')).toEqual(['For null', 'For 101']);
  expect((await tenant!.post('/landlord/publications', post())).status).toBe(403);
});

it('is found by the words that its row shows', async () => {
  const [pm, tenant] = await Promise.all(['pm', 'tenant'].map((name) => client().signIn(name)));
  // Tags and &nbsp; turn into spaces and runs of spaces into one, so a phrase may cross from one
  // paragraph into the next.
  await pm!.post('/landlord/publications', post({ title: 'Show', body: '<p>Tom &amp; Jerry&nbsp;come</p><p>from <b>9 to 11</b> am</p>' }));
  for (const q of ['tom & jerry  come', 'come from 9 to 11 am'])
    expect(await titles(tenant!, `q=${encodeURIComponent(q)}`)).toEqual(['Show']);
});

it('is read once it was opened, and unread again after a comment of somebody else', async () => {
  const [pm, tenant] = await Promise.all(['pm', 'tenant'].map((name) => client().signIn(name)));
  const unread = async (who: TestClient) => (await who.get('/counters?selected=module_board_posts')).body.module_board_posts;
  const { id } = (await pm!.post('/landlord/publications', post({ property_id: 101 }))).body;
  // Counted after the post was made, so that the numbers below show the effect of opening and
  // commenting alone.
  const [own, others] = [await unread(pm!), await unread(tenant!)];
  await tenant!.get(`/tenant/publications/${id}`);
  expect(await unread(tenant!)).toBe(others - 1);
  // A post is unread when its last activity is later than the mark, not when both are equal. The
  // clock moves so that the comment is clearly later.
  await pm!.post('/dev/clock', { minutes: 5 });
  // Nobody’s session lasts that long.
  await Promise.all([pm!.signIn('pm'), tenant!.signIn('tenant')]);
  await tenant!.post('/tenant/publications/comments', { post_id: id, message: 'Done' });
  expect([await unread(pm!), await unread(tenant!)]).toEqual([own + 1, others - 1]);
});

// Each case stops at another step: the tenant can't find post 5 at all, post 7 lies in an archived
// property, and the long message fails when the body is read.
it.each([
  ['where tenants can’t', 'tenant', 5, 'Why?', 404],
  ['in a house that is let no longer', 'pm', 7, 'Hello?', 403],
  ['with more than 1000 characters', 'tenant', 1, 'x'.repeat(1001), 422],
])('takes no comment %s', async (_what, who, post_id, message, status) => {
  const side = who === 'pm' ? 'landlord' : who;
  expect((await (await client().signIn(who)).post(`/${side}/publications/comments`, { post_id, message })).status).toBe(status);
});

it('lets tenants delete their own comments, and landlords all below their posts', async () => {
  const [pm, tenant] = await Promise.all(['pm', 'tenant'].map((name) => client().signIn(name)));
  // Comment 2 is the landlord's. Comment 3 is the tenant's, but stands below a post of pm.
  expect((await tenant!.delete('/tenant/publications/comments/2')).status).toBe(403);
  expect((await tenant!.delete('/tenant/publications/comments/1')).status).toBe(200);
  expect((await pm!.delete('/landlord/publications/comments/3')).status).toBe(200);
});
