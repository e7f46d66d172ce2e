/*
 * Runs the organization routes through a test client, from adding a brand to refusing wrong
 * settings. Tests whose changes are accepted use a client name of their own (o1, o2, o3), while
 * the refusals use the default one. Most expectations look at status codes and at the keys of the
 * faults, which carry the place of the wrong value in the request.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['organizations', 'social-providers', 'staff-users']);

/**
 * Turns { a: 1 } into { configs: [{ key: 'a', value: 1 }] }. The order of the properties decides
 * the index in fault keys such as "configs.1.value".
 */
const patch = (configs: object) => ({ configs: Object.entries(configs).map(([key, value]) => ({ key, value })) });

// The steps build on each other: the brand is added closed, opened, visited and deleted, so their
// order matters.
it('opens under a host of its own, closes again, and goes only while nobody is registered', async () => {
  const staff = await client('o1').signIn('staff');
  const oakline = { name: 'Oakline', short_name: 'OL', host: 'oakline.localhost' };
  // Dormly already has this host, so the fault must be on host.
  expect((await staff.post('/organizations', { ...oakline, host: 'dormly.localhost' })).body.errors).toHaveProperty('host');
  expect((await staff.post('/organizations', oakline)).body).toEqual({ slug: 'oakline' });
  const visitor = client('api.o1.oakline.localhost');
  // Only an e-mail is sent, so whether the brand is open shows in the fault on email, not in a
  // finished sign-up.
  const signUp = async () => (await visitor.post('/auth/signup', { email: 'ada@new.test' })).body.errors;
  expect(await signUp()).toHaveProperty('email');
  expect((await staff.patch('/organizations/oakline', { is_enabled: 1 })).status).toBe(200);
  expect(await signUp()).not.toHaveProperty('email');

  const { organizations } = (await visitor.get('/config')).body.data;
  // The public host carries the client name in front, although "oakline.localhost" was sent.
  expect(organizations.oakline).toMatchObject({ host: 'o1.oakline.localhost', is_enabled: 1, name: 'Oakline' });
  expect((await visitor.get('/brand/oakline/logo.svg')).status).toBe(200);
  // Dormly has registered people, which gives 422. Keystead may not be closed at all, which gives
  // 403.
  expect((await staff.delete('/organizations/dormly')).status).toBe(422);
  expect((await staff.patch('/organizations/keystead', { is_enabled: 0 })).status).toBe(403);
  expect((await staff.delete('/organizations/oakline')).status).toBe(200);
});

it('keeps secrets to itself, and those that come back as a mark', async () => {
  const staff = await client('o2').signIn('staff');
  const read = async (): Promise<Record<string, unknown>> => {
    const { body } = await staff.get('/organizations/keystead/configuration');
    return Object.fromEntries(body.map(({ key, value }: { key: string; value: unknown }) => [key, value]));
  };
  const before = await read();
  const mark = before['services.google.client_secret'];
  expect(mark).not.toContain('secret');
  const [first, second] = before['services.apple-clients'] as object[];
  // The name changes while the secret is still the mark that was read. The list keeps its length,
  // so the stored secret is found by place.
  const renamed = { ...first, app_name: 'Owners' };
  const save = async (changes: object) => (await staff.patch('/organizations/keystead/configuration', patch(changes))).status;
  const clients = async () => (await read())['services.apple-clients'] as object[];
  expect(await save({ 'services.google.client_secret': mark, 'services.apple-clients': [renamed, second] })).toBe(200);
  expect(await clients()).toEqual([renamed, second]);
  // Saving the list as read sends back a mark for this secret of 250 characters. It passes because
  // the mark is checked and not the sealed text, which may be longer than the limit.
  const long = { app_name: 'Pros', id: 'pros', secret: 'x'.repeat(250) };
  expect(await save({ 'services.apple-clients': [renamed, second, long] })).toBe(200);
  expect(await save({ 'services.apple-clients': await clients() })).toBe(200);

  const told = JSON.stringify((await client('o2').get('/config')).body);
  // The pattern meets property names as well as values, so not even an empty client_secret may
  // appear in the public settings.
  expect(told).not.toMatch(/secret/);
  expect((await client('o2').get('/config')).body.data.services.google.enabled).toBe(true);
  // Nothing is sent for the switch itself: it must go off because the client is gone.
  await staff.patch('/organizations/keystead/configuration', patch({ 'services.google.client_id': '' }));
  expect((await client('o2').get('/config')).body.data.services.google.enabled).toBe(false);
});

// Each row gives what is refused, the settings sent and the key at which the fault must stand. In
// the first row the e-mail is the second setting, hence index 1; in the second the later of two
// equal names is at fault.
it.each([
  ['a wrong value, by its place', { name: 'Keystead', 'general.emails.support': 'nobody' }, 'configs.1.value'],
  [
    'two clients of one name',
    { 'services.apple-clients': [1, 2].map((id) => ({ app_name: 'A', id, secret: 'x' })) },
    'configs.0.value.1.app_name',
  ],
  ['a secret typed behind its mark', { 'services.google.client_secret': '••••••••new' }, 'configs.0.value'],
  ['a key that nobody knows', { 'services.else': 1 }, 'configs.0.key'],
])('refuses %s', async (_what, configs, field) => {
  const staff = await client().signIn('staff');
  const { body, status } = await staff.patch('/organizations/keystead/configuration', patch(configs));
  // Other faults may come along; only the named one has to be there.
  expect([status, Object.keys(body.errors)]).toEqual([422, expect.arrayContaining([field])]);
});

// The title is read from the first two columns. Then come the expected status, the place in the
// media, the file and the brand whose files are searched. The last row offers a file of dormly to
// keystead, so it fails on the owner before its kind matters.
it.each([
  ['a drawing', 'for a pinned tab', 200, 'safari_pinned_tab', 'icon.svg', 'keystead'],
  ['no photo', 'for a pinned tab', 422, 'safari_pinned_tab', 'logo.png', 'keystead'],
  ['no drawing', 'for e-mails', 422, 'logo_png', 'icon.svg', 'keystead'],
  ['either', 'for a favicon', 200, 'favicon', 'icon.svg', 'keystead'],
  ['no file of another brand', 'for any', 422, 'favicon', 'icon.svg', 'dormly'],
])('takes %s %s', async (_what, _place, expected, key, name, owner) => {
  const staff = await client('o3').signIn('staff');
  const { body } = await staff.get(`/organizations/media_files?filter[organization]=${owner}`);
  // Ids are looked up by file name, so the test doesn't depend on how they are given out.
  const { id: file_id } = (body as { id: number; name: string }[]).find((file) => file.name === name)!;
  const { status } = await staff.patch('/organizations/keystead/configuration', patch({ media: { [key]: { file_id } } }));
  expect(status).toBe(expected);
});

it('lets nobody but super see them', async () => {
  expect((await (await client().signIn('devops')).get('/organizations')).status).toBe(403);
});
