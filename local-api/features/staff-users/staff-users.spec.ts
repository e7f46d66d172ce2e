/*
 * Tests the staff pages through HTTP requests to a test API, signed in as people of different
 * roles and organizations. They cover who is listed, who may act on whom, what each act leaves in
 * the timeline, the lock of the secret word and the figures of the user page. Signed-in clients
 * come from one helper, which also picks the host of the right organization. Tests that change
 * data use hosts of their own, from t1 to t6, and within a test the requests build on each other,
 * so their order matters.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { type TestClient, testApi } from '../../testing/test-api';

const features = 'account-settings applications contacts properties social-providers staff-users team timeline websites';
const client = await testApi(features.split(' '));
/**
 * The body for deleting a user: the reason shows up in the timeline, and the secret word is the
 * one that the staff seeds set.
 */
const DELETE = { remove: { reason: 'Asked us to' }, secret_word: 'Demo-word' };

/** Staff of another organization work at its own address. */
const as = (name: string, host = 'api.keystead.localhost') =>
  client(name.startsWith('dormly') ? host.replace('keystead', 'dormly') : host).signIn(name);

/**
 * Only the part of a listed user that these tests read.
 */
interface Listed {
  id: string;
  attributes: { name: string; organization: string; role: string };
}

// Without a filter the list keeps to customers of the host's organization. Asking for a staff role
// is what brings in colleagues, and those come from both organizations.
it.each([
  ['those of the page', '', { organizations: ['keystead'], hasStaff: false }],
  ['those of the chosen organization', 'filter[organization]=dormly', { organizations: ['dormly'], hasStaff: false }],
  ['colleagues, by their role', 'filter[roles][]=support', { organizations: ['dormly', 'keystead'], hasStaff: true }],
])('lists %s', async (_whom, query, expected) => {
  // The large `take` puts the whole list on one page, so that the set of organizations below is
  // complete.
  const { body } = await (await as('staff')).get(`/admin/users?take=9999&${query}`);
  const listed = body.data as Listed[];
  const hasStaff = listed.some(({ attributes }) => attributes.role === 'support');
  // The Set drops repeated organizations and the sort makes their order predictable, so the
  // comparison doesn't depend on how the list is sorted.
  expect({ organizations: [...new Set(listed.map(({ attributes }) => attributes.organization))].sort(), hasStaff }).toEqual(expected);
});

// Tried without a filter, with the other organization asked for by name, and with a role, since
// none of these may widen the list beyond their own organization.
it.each(['', 'filter[organization]=keystead', 'filter[roles][]=super'])(
  'lists nobody else to staff of another organization: %s',
  async (query) => {
    const listed = (await (await as('dormly-support')).get(`/admin/users?${query}`)).body.data as Listed[];
    expect(listed.filter(({ attributes }) => attributes.organization !== 'dormly')).toEqual([]);
  },
);

// Both ways in are tried: signing in at the main address, and bringing there a token that was
// given out at their own address.
it('opens the address of another organization alone to its staff', async () => {
  const other = await as('dormly-support');
  expect((await other.get('/admin/users')).status).toBe(200);
  const main = client();
  expect((await main.post('/auth/login', { email: 'dormly-support@demo.test', password: 'Demo-1234', fingerprint: 'test' })).status).toBe(
    403,
  );
  // The token has just worked at the other host, so the 403 that follows comes from the host and
  // not from a bad token.
  main.token = other.token;
  expect((await main.get('/admin/users')).status).toBe(403);
});

// Each row is a filter and the sorted names it must give. Searching for 4 finds one person,
// although seeded phone numbers such as +15125559704 contain a 4 too.
it.each([
  ['search=4', ['Ethan Brooks']],
  ['search=ethan', ['Ethan Brooks']],
  ['search=212-555-0104', ['Ethan Brooks']],
  ['fraud_status=20', ['Liam Novak']],
  ['only_without_role=1', ['', 'Ella Grant']],
  ['social_network=facebook', ['Mina Sato']],
  ['search_engine=bing', ['Omar Aziz']],
  ['has_active_on_boarding=1&filter[roles][]=owner', ['Dana Frost']],
])('finds users by %s', async (filter, names) => {
  // Only the first "=" is replaced, as replace with a string does: "search=4" becomes
  // "filter[search]=4", and in the last row the second filter, already written in full, stays as
  // it is.
  const { body } = await (await as('support')).get(`/admin/users?filter[${filter.replace('=', ']=')}`);
  expect((body.data as Listed[]).map(({ attributes }) => attributes.name).sort()).toEqual(names);
});

// Four acts on one user, each of which must leave a line in the timeline: VIP status, e-mail
// address, deletion and restoring.
it('keeps a trace of each act with its reason, which staff alone read', async () => {
  const host = 'api.t1.keystead.localhost';
  const support = await as('support', host);
  expect((await support.put('/admin/users/4/vip', { reason: 'Wrote a guide' })).body).toEqual({ is_vip: true });
  // Sent with a capital letter on purpose. The mail, the sign-in and the timeline below all expect
  // the address in lower case.
  await support.patch('/admin/users/4/email', { email: 'Ethan@new.test' });
  await support.put('/admin/users/4/delete', DELETE);
  // The newest mail comes first, so index 0 is the one about the deletion just made.
  expect((await support.get('/dev/mail')).body[0]).toMatchObject({
    to: 'ethan@new.test',
    subject: 'Your Keystead account was deleted',
    text: expect.stringMatching(/restored until \w+ \d+, \d{4}: write to support@/),
  });
  // A deleted user can still sign in while the account can be restored, with the new address and
  // the old password.
  expect((await client(host).post('/auth/login', { email: 'ethan@new.test', password: 'Demo-1234' })).body.user.id).toBe(4);
  await support.post('/admin/users/4/restore');
  const restored = { to: 'ethan@new.test', subject: 'Your Keystead account was restored' };
  expect((await support.get('/dev/mail')).body[0]).toMatchObject(restored);

  const { body } = await support.get('/timeline?entity_type=4&entity_id=4');
  // The timeline runs from newest to oldest, the reverse of the acts above. Bold tags are taken
  // out so that only the words are compared.
  expect(body.list.map(({ action_text }: { action_text: string }) => action_text.replace(/<\/?b>/g, ''))).toEqual([
    'Priya Raman restored this user',
    'Priya Raman deleted this user: Asked us to',
    'Priya Raman changed the e-mail address from tenant@demo.test to ethan@new.test',
    'Priya Raman changed the VIP status from off to on: Wrote a guide',
  ]);
  // Id 1 is the landlord's own account: not even the person concerned may read what staff did with
  // it.
  const landlord = await as('landlord', host);
  expect((await landlord.get('/timeline?entity_type=4&entity_id=1')).status).toBe(403);
  // For staff who may not open the account, both its timeline and the user answer 404, as if there
  // were no such account.
  for (const name of ['dormly-support', 'legal']) {
    expect((await (await as(name, host)).get('/timeline?entity_type=4&entity_id=4')).status).toBe(404);
    expect((await (await as(name, host)).get('/user/4')).status).toBe(404);
  }
});

// A note on a user is shared by the staff who may open the account, and closed to the user, to
// staff without that right and to staff of another organization.
it('keeps what staff note on a user among the staff who may open the account', async () => {
  const host = 'api.t6.keystead.localhost';
  const names = ['support', 'staff', 'landlord', 'legal', 'dormly-support'];
  // Promise.all keeps the order of `names`, so each client lands under its own name.
  const [support, boss, user, legal, other] = await Promise.all(names.map((name) => as(name, host)));
  const note = { entity_id: 1, entity_type: EntityKind.User, text: 'Called about a card' };
  const { body: saved, status } = await support!.post('/notes', note);
  expect(status).toBe(200);
  // Gives undefined where the answer has no list, as when it is refused, and an empty array where
  // there are simply no notes. The checks below rely on that difference.
  const notesOf = async (by: TestClient) => {
    const { body } = await by.get('/timeline?entity_type=4&entity_id=1&filter=notes');
    return body.list?.map((entry: { note: { text: string } }) => entry.note.text);
  };
  // A colleague changes and later deletes what support has written, so notes aren't bound to their
  // writer.
  expect((await boss!.put(`/notes/${saved.id}`, { text: 'Called about two cards' })).status).toBe(200);
  expect(await notesOf(support!)).toEqual(['Called about two cards']);
  // The user is told that writing is forbidden, while legal is told that there is no such account.
  expect([(await user!.post('/notes', note)).status, (await legal!.post('/notes', note)).status]).toEqual([403, 404]);
  expect([(await user!.delete(`/notes/${saved.id}`)).status, (await legal!.delete(`/notes/${saved.id}`)).status]).toEqual([404, 404]);
  // Staff of another organization neither read nor change it.
  expect([await notesOf(other!), (await other!.put(`/notes/${saved.id}`, { text: 'x' })).status]).toEqual([undefined, 404]);
  await boss!.delete(`/notes/${saved.id}`);
  expect(await notesOf(support!)).toEqual([]);
});

// The address of an invitation decides who gets into a team, so staff can't redirect it. The
// refusal is a field error with status 422, not a 403.
it('leaves the address of an invitation to the landlord: whoever has it joins the team', async () => {
  const support = await as('support', 'api.t5.keystead.localhost');
  const answer = await support.patch('/admin/users/8000/email', { email: 'priya@mail.test' });
  expect(answer).toMatchObject({ status: 422, body: { errors: { email: [expect.stringContaining('Only the landlord')] } } });
});

// Walks through the whole life of a lock: five wrong words, the right one refused, the wait, and
// the right one accepted.
it('locks the secret word after five wrong ones for a quarter of an hour', async () => {
  const support = await as('support', 'api.t2.keystead.localhost');
  // Gives the field errors of a deletion, or undefined once it has gone through. The word comes
  // after the spread so that it replaces the one in DELETE.
  const remove = async (secret_word: string) => (await support.put('/admin/users/20/delete', { ...DELETE, secret_word })).body.errors;
  // One after another, because each try has to find the count that the last one stored. The fifth
  // sets the lock but still gets the usual message.
  for (let time = 0; time < 5; time++) expect(await remove('wrong')).toEqual({ secret_word: ['Wrong secret word!'] });
  expect((await remove('Demo-word')).secret_word[0]).toContain('15 minutes');
  // One minute more than the lock lasts. As the clock has moved for the session too, the client
  // takes a new access token before it tries again.
  await support.post('/dev/clock', { minutes: 16 });
  support.token = (await support.post('/auth/token', { grant_type: 'refresh_token', fingerprint: 'test' })).body.access_token;
  expect(await remove('Demo-word')).toBeUndefined();
});

// Two routes outside the staff pages that must ask staff for the same word.
it.each([
  ['/auth/email/change', { email: 'priya@new.test' }],
  ['/auth/password/change', { password_current: 'Demo-1234', password: 'Other-1234', password_confirmation: 'Other-1234' }],
])('asks staff for their secret word at %s', async (path, sent) => {
  const support = await as('support', 'api.t3.keystead.localhost');
  // A missing word gets the same answer as a wrong one; the same request with the word added then
  // passes.
  expect((await support.put(path, sent)).body.errors).toEqual({ secret_word: ['Wrong secret word!'] });
  expect((await support.put(path, { ...sent, secret_word: 'Demo-word' })).status).toBe(200);
});

// Staff see figures on the user page, and the landlord sees lists. Both must come to the same
// totals.
it('counts the homes and applications that a landlord counts', async () => {
  const [support, landlord] = [await as('support'), await as('landlord')];
  const { applications, properties } = (await support.get('/admin/users/stats/admin/1')).body;
  const own = async (path: string) => (await landlord.get(path)).body.meta.pagination.total;
  expect(properties).toBe(await own('/properties'));
  // The user page splits applications into online and offline, which the landlord's list doesn't,
  // so the two parts are added up.
  expect(applications.online + applications.offline).toBe(await own('/applications'));
});

// A landlord signs up through a social network, then puts a website online; staff must see the
// network as a filter and the address of the site.
it('tells how a new landlord has signed up, and leads to a site that keeps its first address', async () => {
  const landlord = client('t5');
  const { token: access_token } = (await landlord.post('/dev/social/google', { email: 'ada@new.test' })).body;
  const person = { firstName: 'Ada', lastName: 'Wolf', phone: '+12125550123', role: 'admin', mode: 1, number_of_units: 4 };
  // The first request answers with an id for the unfinished sign-up, which the next one sends back
  // to complete it and get a token.
  const { id } = (await landlord.post('/auth/social/google', { access_token, require_role: true, ...person })).body;
  const { body } = await landlord.post('/auth/signup', { ...person, id, provider: 'google', agree_with_terms: true });
  landlord.token = body.access_token;
  const support = await as('support', 'api.t5.keystead.localhost');
  const { data } = (await support.get('/admin/users?filter[social_network]=google')).body;
  expect(data.map(({ attributes }: Listed) => attributes.name)).toContain('Ada Wolf');

  const site = (await landlord.get('/listing_website')).body.data[0];
  expect((await landlord.put(`/listing_website/${site.id}/activate`)).status).toBe(200);
  const siteOf = async (id: number) => (await support.get(`/admin/users/stats/admin/${id}`)).body.user_info.website_url;
  // The address is built from the id of the user and the host, here on t5.
  expect(await siteOf(body.user.id)).toBe(`http://listings${body.user.id}.t5.keystead.localhost`);
  // Asked by the same support client at the keystead host, yet the address lies under dormly: it
  // follows the organization of the site's owner, not the host of whoever asks.
  const [ofDormly] = (await support.get('/admin/users?filter[search]=dormly@&filter[organization]=dormly')).body.data;
  expect(await siteOf(ofDormly.id)).toBe(`http://listings${ofDormly.id}.t5.dormly.localhost`);
});

// User 3 works in the team of landlord 1. A link saved through the member must show on both pages,
// since both read the landlord's row.
it('keeps the links of a team with its landlord', async () => {
  const support = await as('support', 'api.t4.keystead.localhost');
  const youtube = 'https://youtube.test/olivia';
  await support.put('/admin/users/3/social_media', { youtube });
  for (const id of [1, 3]) expect((await support.get(`/admin/users/stats/admin/${id}`)).body.social_media).toMatchObject({ youtube });
});

// Each row is one person, one request and its body, and each must end in 403: missing rights,
// accounts out of reach, another organization, or no staff at all.
it.each([
  ['developer', 'PUT', '/admin/users/4/delete', DELETE],
  ['developer', 'PATCH', '/admin/users/4/email', { email: 'a@b.test' }],
  ['support', 'PATCH', '/admin/users/7/email', { email: 'a@b.test' }],
  ['support', 'PUT', '/admin/users/7/delete', DELETE],
  ['support', 'DELETE', '/admin/users/7/sessions', undefined],
  ['support', 'GET', '/admin/users/7/sessions', undefined],
  ['dormly-support', 'PATCH', '/admin/users/4/email', { email: 'a@b.test' }],
  ['dormly-support', 'GET', '/admin/users/stats/tenant/4', undefined],
  ['legal', 'GET', '/admin/users', undefined],
  ['developer', 'GET', '/admin/users/4/sessions', undefined],
  ['landlord', 'GET', '/admin/users/4', undefined],
])('%s may not %s %s', async (name, method, path, body) => {
  expect((await (await as(name)).ask(method, path, body)).status).toBe(403);
});

// The fraud status is neither in what a user gets about themselves nor usable as a filter, through
// which it could be found out indirectly.
it('tells nobody else what staff think of a user', async () => {
  const { body } = await (await as('pm')).get('/auth/user');
  expect(body.user).not.toHaveProperty('fraud_status');
  expect((await (await as('pm')).get('/user?filter[fraud_status]=5')).body.data).toEqual([]);
});
