import { testApi } from '../../testing/test-api';

const client = await testApi(['content', 'contacts', 'documents', 'feed', 'files', 'staff-users']);

const post = { name: 'A pause on Sunday', type: 'system', receiver_type: 3, text: '<p>From 2 to 3.</p>', url: 'https://www.keystead.test' };

it('sends a post once, to those for whom it is, and leaves it as it was sent', async () => {
  const host = 'api.t1.keystead.localhost';
  const [staff, tenant, landlord] = [
    await client(host).signIn('staff'),
    await client(host).signIn('tenant'),
    await client(host).signIn('landlord'),
  ];
  const { id } = (await staff.post('/admin/feeds', post)).body;
  const answers = [await staff.post(`/admin/feeds/${id}/send`), await staff.post(`/admin/feeds/${id}/send`)];
  expect(answers.map(({ status }) => status)).toEqual([200, 422]);
  const namesOf = async (who: typeof staff) =>
    (await who.get('/feeds')).body.list.filter(({ name }: { name: string }) => name === post.name).length;
  expect([await namesOf(tenant), await namesOf(landlord)]).toEqual([1, 0]);

  const read = async () => (await staff.get(`/admin/feeds/${id}`)).body;
  const { updated_at, users_count, views_count } = await read();
  expect([users_count > 1, views_count]).toEqual([true, 0]);
  await tenant.put('/feeds/viewed');
  expect((await read()).views_count).toBe(1);
  expect((await staff.put(`/admin/feeds/${id}`, { name: 'Another', updated_at })).status).toBe(422);
});

it.each([
  ['a link that runs a script', { ...post, url: 'javascript:alert(1)' }, 'url'],
  ['no audience', { ...post, receiver_type: null }, 'receiver_type'],
  ['too long a text', { ...post, text: 'x'.repeat(2001) }, 'text'],
])('refuses %s', async (_what, body, field) => {
  const staff = await client().signIn('staff');
  expect((await staff.post('/admin/feeds', body)).body.errors).toHaveProperty(field);
});

it('takes what is missing of a draft later, an address only once, and no text over a newer one', async () => {
  const staff = await client('api.t2.keystead.localhost').signIn('marketing');
  const draft = (await staff.post('/admin/laws', { title: 'Deposits', alias: 'deposits', status: 'draft' })).body;
  expect((await staff.put(`/admin/laws/${draft.id}`, { status: 'published', updated_at: draft.updated_at })).body.errors).toHaveProperty(
    'text',
  );
  expect((await staff.post('/admin/laws', { title: 'Others', alias: 'DEPOSITS', status: 'draft' })).body.errors).toHaveProperty('alias');
  expect((await staff.put(`/admin/laws/${draft.id}`, { title: 'More', updated_at: 'earlier' })).status).toBe(409);
});

it('shows the legal text of each organization, and lets nobody but marketing change it', async () => {
  const marketing = await client().signIn('marketing');
  const { item } = (await marketing.get('/admin/legal/terms?organization=dormly')).body;
  expect(item.text1).toContain('Dormly');
  const change = { text1: '<p>New</p>', updated_at: item.updated_at };
  expect((await (await client().signIn('support')).put('/admin/legal/terms', change)).status).toBe(403);
  expect((await marketing.put('/admin/legal/terms?organization=dormly', change)).status).toBe(200);
  expect((await marketing.get('/admin/legal/terms')).body.item.text1).not.toContain('New');
});

it('keeps the staff of another organization to their own texts, posts and people', async () => {
  const dormly = await client('api.t3.dormly.localhost').signIn('dormly-support');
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
  expect(statuses).toEqual([200, 403, 403, 403]);
  expect((await dormly.post('/admin/feeds?organization=keystead', post)).status).toBe(403);
});
