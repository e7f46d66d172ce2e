/*
 * Tests the team of a landlord through the api: who may manage it, how an invitation is sent,
 * renewed, accepted, declined or outlived, and what a member sees once rights or properties
 * change. Most tests open a store by name and sign several users into it, so one can change what
 * the other then sees. Letters are read back from the development mailbox. The import of localize
 * has to stay first, because it sets up $localize for the app modules that are loaded after it.
 */
import '@angular/localize/init';
import { itemsFor } from '@app/core/portals/portal';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { feedKinds } from '@app/features/feed/api/feed-kinds';
import { allSectionKeys } from '@app/features/team/api/section-keys';
import { DataFolder } from '../../core/data';
import { routes } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { hear } from '../../testing/listen';
import { type TestClient, testApi } from '../../testing/test-api';
import { mailNews } from '../feed/feed';

/**
 * Kept in a constant because one test needs the same data to listen to the events of its store.
 */
const data = new DataFolder();
const features = ['account-settings', 'contacts', 'equipment', 'feed', 'files', 'leases', 'maintenance', 'messenger', 'multi-accounts'];
/**
 * A route for the tests alone: one call sends account 2 each kind of news for landlords, and a
 * mail for each notification group.
 */
const allNews = routes((api) => {
  api.post('/news', (call) => {
    for (const type of itemsFor('landlord', feedKinds)) call.notify({ accountId: 2 }, type);
    for (const about of Object.values(NotificationGroupKey)) mailNews(call, { accountId: 2 }, about, { subject: about, text: 'News' });
  });
});
const client = await testApi([...features, 'properties', 'search', 'social-providers', 'team'], [allNews], data);

const NINA = 3;
const LEO = 8000;
const rights = [{ section: 'properties', actions: { view: true } }];
/**
 * The capitals in the address are on purpose: the answer is expected to have it in lower case.
 */
const invited = {
  firstName: 'Ida',
  lastName: 'Novak',
  email: 'Ida@Novak.test',
  phone: '+12125550123',
  office_phone: '',
  allowedProperties: [1],
  permissions: rights,
};

/** A store of their own for each test. */
const open = async (store: string, ...names: string[]): Promise<TestClient[]> =>
  Promise.all(names.map((name) => client(store).signIn(name)));

/**
 * The total of the pagination counts all that the user may see, not just the page that was sent.
 */
const total = async (user: TestClient, path: string): Promise<number> => (await user.get(path)).body.meta.pagination.total;

it.each([
  ['GET', '/landlord/team'],
  ['POST', '/landlord/team'],
  ['PUT', `/landlord/team/${NINA}`],
  ['DELETE', `/landlord/team/${LEO}`],
  ['POST', `/landlord/team/${LEO}/confirmation/resend`],
  ['PUT', '/team/members/property/1/assign'],
])('refuses members to %s %s', async (method, path) => {
  // The rows can share one store, since a refused call leaves nothing behind.
  const [member] = await open('refused', 'member');
  // GET and DELETE go without a body; the others send one, so that the refusal is about the right
  // and not about empty input.
  expect((await member!.ask(method, path, /GET|DELETE/.test(method) ? undefined : { permissions: rights })).status).toBe(403);
});

it('tells members the names of their colleagues, and not what those may do', async () => {
  const [member, pm] = await open('names', 'member', 'pm');
  // The query also asks for permissions, to see that asking for them is allowed but tells nothing
  // more.
  const names = async (query: string) =>
    (await member!.get(`/team/members?fields[user]=name,permissions${query}`)).body.data.map(
      ({ attributes }: { attributes: { name: string } }) => attributes.name,
    );
  expect(await names('')).toEqual(['Nina Castillo', 'Leo Marchetti']);
  // Leo drops out here because he has been invited but has not confirmed yet.
  expect(await names('&filter[is_confirmed]=1&filter[roles][]=landlord_admin')).toEqual(['Nina Castillo']);
  // Leo does have permissions in the seeds, so the empty list shows that they are held back from a
  // colleague.
  expect((await member!.get(`/user/${LEO}`)).body.data.attributes.permissions).toEqual([]);
  // A landlord of another account is told that there is no such member, rather than that access is
  // forbidden.
  expect((await pm!.put(`/landlord/team/${NINA}`, { permissions: rights })).status).toBe(404);
});

// Each row spoils one field of a valid invitation. The path counts from zero: property 101 is the
// second in its list, hence allowedProperties.1.
it.each([
  ['a taken address', { email: 'pm@demo.test' }, 'email'],
  ['no phone', { phone: '' }, 'phone'],
  ["somebody else's property", { allowedProperties: [1, 101] }, 'allowedProperties.1'],
  ['an unknown section', { permissions: [{ section: 'team', actions: {} }] }, 'permissions.0.section'],
])('invites nobody with %s', async (_what, wrong, field) => {
  const [landlord] = await open('wrong', 'landlord');
  const { status, body } = await landlord!.post('/landlord/team', { ...invited, ...wrong });
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
});

describe('an invited member', () => {
  // Takes the first invitation link in the mailbox, which is the newest, and returns its
  // parameters, email and confirmation_code. The body may be text or JSON, so it is searched as a
  // string; the pattern stops at a quote or a blank, and escaped ampersands are turned back before
  // the link is parsed.
  const letter = async (user: TestClient) => {
    const { body } = await user.ask('GET', '/dev/mail', undefined, { accept: 'application/json' });
    const link = /http[^"\s]*signup\/team[^"\s]*/.exec(typeof body === 'string' ? body : JSON.stringify(body))![0];
    return Object.fromEntries(new URL(link.replaceAll('&amp;', '&')).searchParams);
  };
  const form = { password: 'Keystead-77', password_confirmation: 'Keystead-77', agree_with_terms: true };
  const JOIN = '/auth/signup/team';

  it('comes by the newest link within a week, and works in the account with the given rights', async () => {
    const [landlord] = await open('comes', 'landlord');
    const { body } = await landlord!.post('/landlord/team', invited);
    expect(body).toMatchObject({ name: 'Ida Novak', email: 'ida@novak.test', is_confirmed: false, allowedProperties: [1] });
    // The first letter has to be read before the second is sent, as letter finds only the newest.
    const first = await letter(landlord!);
    await landlord!.post(`/landlord/team/${body.id}/confirmation/resend`);
    // Six days are within the week, so the refusal of the first link comes from the newer one and
    // not from its age.
    await landlord!.post('/dev/clock', { minutes: 6 * MINUTES_PER_DAY });

    const visitor = client(landlord!.host);
    expect((await visitor.post(JOIN, { ...first, ...form })).status).toBe(422);
    const newest = await letter(landlord!);
    // The code alone tells who invites and leaves the link usable for the requests that follow.
    expect((await visitor.post(JOIN, newest)).body).toEqual({ inviter: 'Olivia Bennett' });
    // A form refused for the terms does not use the code up either, or the next request would
    // fail.
    const refused = await visitor.post(JOIN, { ...newest, ...form, agree_with_terms: false });
    expect(Object.keys(refused.body.errors)).toEqual(['agree_with_terms']);
    const signedIn = await visitor.post(JOIN, { ...newest, ...form });
    expect(signedIn.body.user).toMatchObject({ role: 'landlord_admin', permissions: rights, master: { email: 'landlord@demo.test' } });
    // The visitor never went through signIn, so the token of the answer is set by hand.
    visitor.token = signedIn.body.access_token;
    // One property, since only number 1 was allowed, and no contacts, since the rights name only
    // properties.
    expect([await total(visitor, '/properties'), (await visitor.get('/contacts')).status]).toEqual([1, 403]);

    // The link works once: the same code and form are refused after joining.
    expect((await client(landlord!.host).post(JOIN, { ...newest, ...form })).status).toBe(422);
    const [again] = await open('comes', 'landlord');
    // Once the member has joined there is nothing left to resend, and the landlord can no longer
    // change the address.
    expect((await again!.post(`/landlord/team/${body.id}/confirmation/resend`)).status).toBe(422);
    expect((await again!.put(`/landlord/team/${body.id}`, { email: 'other@novak.test' })).body.errors).toHaveProperty('email');
  });

  it.each(['password/forgot', 'verify/resend'])('gets another invitation instead of a code by %s', async (way) => {
    // The slash is replaced to make a plain store name, such as password-forgot, and each way gets
    // its own store.
    const [landlord] = await open(way.replace('/', '-'), 'landlord');
    await landlord!.post('/landlord/team', invited);
    const visitor = client(landlord!.host);
    const first = await letter(landlord!);
    // Either request would usually bring a code for an account. Here it renews the invitation, so
    // the first link stops working and the second one works.
    await visitor.post(`/auth/${way}`, { email: invited.email });
    const second = await letter(landlord!);
    expect([second['email'], (await visitor.post(JOIN, first)).status, (await visitor.post(JOIN, second)).status]).toEqual([
      'ida@novak.test',
      422,
      200,
    ]);
  });

  it('hears of nothing but the invitation until then', async () => {
    const [pm, tenant] = await open('news', 'pm', 'tenant');
    // With every section in view and the property of the chat allowed, missing rights cannot be
    // the reason for the silence.
    const everything = allSectionKeys.map((section) => ({ section, actions: { view: true } }));
    await pm!.post('/landlord/team', { ...invited, allowedProperties: [101], permissions: everything });
    await tenant!.post('/news');
    await tenant!.post('/messenger/threads/1/messages', { body: 'The tap drips.', files: [] });
    // Some mails wait before they go out; a day later they have been sent.
    await pm!.post('/dev/clock', { minutes: MINUTES_PER_DAY });
    const mails: { to: string }[] = (await pm!.get('/dev/mail')).body;
    const sentTo = (address: string) => mails.filter(({ to }) => to === address);
    // The array must match in length too, so this is the one and only mail to the invited address.
    expect(sentTo('ida@novak.test')).toMatchObject([{ subject: 'Marcus Reed invites you to the team' }]);
    // The landlord did get the news and the message. Without this check the silence above would
    // prove nothing.
    expect(sentTo('pm@demo.test').length).toBeGreaterThan(10);
    expect(sentTo('pm@demo.test')).toContainEqual(expect.objectContaining({ text: expect.stringContaining('The tap drips.') }));
  });

  it('has no account of their own with this address, and no way past the terms, unless they decline', async () => {
    const [landlord] = await open('declines', 'landlord');
    const { id } = (await landlord!.post('/landlord/team', invited)).body;
    const visitor = client(landlord!.host);
    const refusal = expect.stringContaining('Follow the link in that email to join or to decline.');
    // A function, because the same attempt is made twice: refused while the invitation stands, and
    // accepted after it is declined.
    const signUp = () => visitor.post('/auth/signup/validation', { email: invited.email });
    expect((await signUp()).body.errors).toEqual({ email: [refusal] });
    // Signing in through a social account must not get round the invitation, so it meets the same
    // refusal.
    const { token } = (await visitor.post('/dev/social/google', { email: invited.email })).body;
    expect(await visitor.post('/auth/social/google', { access_token: token })).toMatchObject({ status: 422, body: { message: refusal } });

    const link = await letter(landlord!);
    // A wrong code declines nothing, so the right link still works on the next line.
    expect((await visitor.post(`${JOIN}/decline`, { ...link, confirmation_code: '1' })).status).toBe(422);
    expect((await visitor.post(`${JOIN}/decline`, link)).status).toBe(200);
    expect((await landlord!.get('/landlord/team')).body.list.map((member: { id: number }) => member.id)).not.toContain(id);
    // The newest letter tells the owner of the account that the invitation was declined.
    expect((await landlord!.get('/dev/mail')).body[0]).toMatchObject({
      to: 'landlord@demo.test',
      subject: expect.stringContaining('Ida Novak has declined'),
    });
    expect((await signUp()).status).toBe(200);
    // The old link is worth nothing now, even though the address is free again.
    expect((await visitor.post(JOIN, { ...link, ...form })).status).toBe(422);
  });

  it('is asked by others to connect, and learns on the way to an account what stands in the way', async () => {
    const [landlord] = await open('asked', 'landlord');
    // The address is that of Leo, who is seeded as invited but not yet joined. The tenant gets it
    // so that the request to connect meets an invited member.
    const tenant = { firstName: 'Leo', lastName: 'Marchetti', email: 'leo@marchetti.test' };
    expect((await landlord!.put('/landlord/tenants/105', tenant)).status).toBe(200);
    expect((await landlord!.post('/landlord/connections/request', { id: 105 })).status).toBe(200);
    const sent = (await landlord!.get('/dev/mail')).body.find(({ to }: { to: string }) => to === tenant.email);
    // He has no working account yet, so the letter leads him to the sign-up instead of asking him
    // to sign in.
    expect(sent).toMatchObject({ text: expect.stringContaining('Open an account to accept'), link: expect.stringContaining('/signup?') });
  });

  it('comes too late after a week', async () => {
    const [landlord] = await open('late', 'landlord');
    await landlord!.post('/landlord/team', invited);
    // One minute more than the link holds.
    await landlord!.post('/dev/clock', { minutes: 7 * MINUTES_PER_DAY + 1 });
    expect((await client(landlord!.host).post(JOIN, { ...(await letter(landlord!)), ...form })).status).toBe(422);
  });
});

it('hides a property that is taken away, with all that belongs to it', async () => {
  const [landlord, member] = await open('hidden', 'landlord', 'member');
  // The last path asks for the properties of user 3, the member herself, so the filter by user has
  // to follow the change as well.
  const lists = ['/properties', '/units', '/property/keys', '/property/equipment', '/leases', '/properties?filter[user_id]=3'];
  const count = () => Promise.all(lists.map((path) => total(member!, path)));
  const found = async () => (await member!.get('/landlord/search?q=birch&limit=10')).body.list.length;
  // The counts from before are needed for comparison, since the lists keep other properties and do
  // not become empty.
  const before = await count();
  expect(await found()).toBeGreaterThan(0);

  // The list sent replaces those assigned so far. Naming only Leo takes the property away from
  // Nina.
  expect((await landlord!.put('/team/members/property/5/assign', { user_ids: [LEO] })).status).toBe(200);
  const after = await count();
  // Each list must have become shorter. Comparing arrays of booleans shows by its position which
  // one has not.
  expect(after.map((each, index) => each < before[index]!)).toEqual(lists.map(() => true));
  expect(await found()).toBe(0);
  // Knowing an id does not help: single pages of the property, its unit and its key are refused
  // with a code the app can recognise.
  for (const path of ['/property/5', '/units/501', '/property/keys/5']) {
    expect(await member!.get(path)).toMatchObject({ status: 403, body: { code: SubAdminPermissionError.NoAccessToProperty } });
  }
  expect((await member!.put('/property/5', { name: 'Mine' })).status).toBe(403);
  // A filter that names a hidden property is refused as wrong input, instead of quietly finding
  // nothing.
  expect((await member!.get('/contacts?filter[lease][property_id][]=5')).status).toBe(422);
  const { included } = (await landlord!.get('/property/5?include=assignedAdmins')).body;
  // The ids come as strings in this answer, hence the conversion.
  expect(included.map(({ id }: { id: string }) => id)).toEqual([String(LEO)]);
});

it('takes an empty list for no property, and assigns whoever creates one', async () => {
  const [landlord, member] = await open('none', 'landlord', 'member');
  // An empty list differs from a missing one: the first means no property, the second all of them.
  await landlord!.put(`/landlord/team/${NINA}`, { allowedProperties: [] });
  expect(await total(member!, '/properties')).toBe(0);
  const home = { name: 'New home', address1: '1 Oak Avenue', city: 'Austin', state: 'TX', zip: '78704', country: 'US', currency: 'USD' };
  const { body } = await member!.post('/property', { ...home, type: 2, units: [] });
  // Her list was empty, so she can open the new home only because creating it added its id.
  expect((await member!.get(`/property/${body.id}`)).status).toBe(200);
});

it('tells the open pages of a member about changed rights', async () => {
  const [landlord, member] = await open('told', 'landlord', 'member');
  // Listening begins before the change, or the event would be missed.
  const heard = hear(data.get('told'), member!);
  await landlord!.put(`/landlord/team/${NINA}`, { permissions: rights });
  const news = heard.find(({ event }) => event === SocketEvent.UpdateSingleAuthData)!;
  // The rights come inside the whole user, so an open page can take them over without asking
  // again.
  expect(news.data).toMatchObject({ user: { id: NINA, permissions: expect.arrayContaining(rights), master: { id: 1 } } });
});

it('gives no file of a hidden property away', async () => {
  const [landlord, member] = await open('files', 'landlord', 'member');
  // Any file that belongs to property 5 will do, as long as the member can see it at first.
  const { id } = (await landlord!.get('/property/5?include=gallery,avatar')).body.included[0];
  const take = () => member!.put('/property/1', { avatar: { id } });
  // The control: while property 5 is visible, its file may be used for property 1.
  expect((await take()).status).toBe(200);
  await landlord!.put(`/landlord/team/${NINA}`, { allowedProperties: [1] });
  // Using the hidden file elsewhere is wrong input, and changing the file itself is forbidden. The
  // two routes answer differently on purpose of the check, so both codes are compared.
  expect([(await take()).status, (await member!.put(`/files/${id}`, { base_name: 'x' })).status]).toEqual([422, 403]);
});

it('signs a deleted member out, whose address is free again', async () => {
  const [landlord, member] = await open('deleted', 'landlord', 'member');
  await landlord!.delete(`/landlord/team/${NINA}`);
  // The session opened before the deletion ends with it, not just the right to sign in again.
  expect((await member!.get('/auth/user')).status).toBe(401);
  expect((await client(member!.host).post('/auth/login', { email: 'member@demo.test', password: 'Demo-1234' })).status).toBe(422);
  // The same address can be invited once more, so the deleted user no longer occupies it.
  expect((await landlord!.post('/landlord/team', { ...invited, email: 'member@demo.test' })).status).toBe(200);
});
