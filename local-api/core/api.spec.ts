/*
 * Tests how the local API answers requests, by means of a small feature made up here: houses,
 * their keys and a few routes, with seeded rows. `testApi` builds the API once from `parts`, and
 * the clients it hands out send requests as different people or to different hosts. Many tests
 * share the signed-in `landlord`, and what they write stays in the store. House 3 gets other
 * owners in one test and is sold in a later one, so tests that read it depend on their order.
 */
import type { UserRecord } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { testApi } from '../testing/test-api';
import { type Resource, type RowOf, resource, routes, seeds } from './feature';
import { readHost } from './host';
import { containing, oneOf } from './rules';
import { anything, file, idOf, nullable, optional, text, whole } from './fields';

/**
 * What a client sees and may ask for, whereas `House` is the stored row. The names under filters,
 * params, sorts and meta are those that `houses` has functions for.
 */
interface HouseRecord {
  type: 'house';
  section: 'properties';
  attributes: { name: string; rooms: number; ownerId: number | null; keys_count: number };
  relations: { keys: KeyRecord[]; owner: UserRecord | null; rules: HouseRulesRecord };
  filters: { rooms: number[]; owned: boolean; search: string };
  params: { big: boolean };
  sorts: 'name' | 'rooms';
  meta: { rooms: number };
}

/**
 * Has no resource of its own: `houses` works it out from the house row, and it bears the id of
 * that house.
 */
interface HouseRulesRecord {
  type: 'house_rules';
  attributes: { split: { allowed: boolean } };
}

interface KeyRecord {
  type: 'key';
  section: 'keys_lock';
  attributes: { label: string };
  relations: { house: HouseRecord | null };
  filters: { house: number };
}

/**
 * `keys_count` is left out because it is counted on reading and never stored. `accountId` and
 * `secret` are stored, but no client gets them as attributes.
 */
interface House extends Omit<RowOf<HouseRecord>, 'keys_count'> {
  accountId: number;
  secret?: string;
}

/**
 * `houseId` links a key to its house in both directions and serves the filter, yet stays hidden
 * from clients.
 */
interface Key extends RowOf<KeyRecord> {
  houseId: number;
  accountId: number;
}

/**
 * `keys_count` goes through `call.rows`, so it counts what the asking user may see: house 1 has
 * three keys, and the landlord gets 2. `big` compares two booleans: "1" keeps houses of more than
 * 3 rooms, and any other value keeps the rest.
 */
const houses = resource<House, HouseRecord>({
  type: 'house',
  section: 'properties',
  visible: (house, { me }) => house.accountId === me.accountId,
  hidden: { secret: true },
  attributes: { keys_count: (house, call) => call.rows(keys, { house: String(house.id) }).length },
  relations: {
    keys: { of: 'key', by: 'houseId' },
    owner: { of: 'user', one: 'ownerId' },
    rules: { of: 'house_rules', attributes: { split: ({ rooms }) => ({ allowed: rooms > 3 }) } },
  },
  filters: {
    rooms: oneOf(({ rooms }) => rooms),
    owned: oneOf(({ ownerId }) => ownerId !== null),
    search: containing(({ name }) => [name]),
  },
  params: { big: ({ rooms }, asked) => rooms > 3 === (asked === '1') },
  sorts: { name: ({ name }) => name, rooms: ({ rooms }) => rooms },
  meta: { rooms: (found) => found.reduce((sum, { rooms }) => sum + rooms, 0) },
});

/**
 * `houses` mentions this constant above its declaration. That works because the mention is inside
 * a function that runs on a request, after the module has loaded.
 */
const keys: Resource<Key, KeyRecord> = resource<Key, KeyRecord>({
  type: 'key',
  section: 'keys_lock',
  // Goes by the account of the key, not of its house: key 3 fits house 1 but belongs to account 2.
  visible: (key, { me }) => key.accountId === me.accountId,
  hidden: { houseId: true },
  relations: { house: { of: 'house', one: 'houseId' } },
  filters: { house: oneOf(({ houseId }) => houseId) },
});

/**
 * The rows are chosen to tell cases apart: Elm and Ash tie on rooms, Ash has no owner, Yew belongs
 * to another account, and Oak alone has a secret.
 */
const parts = [
  houses,
  keys,
  seeds(houses, () => [
    { id: 1, accountId: 1, name: 'Oak', rooms: 5, ownerId: 1, secret: 'safe' },
    { id: 2, accountId: 1, name: 'Elm', rooms: 2, ownerId: 2 },
    { id: 3, accountId: 1, name: 'Ash', rooms: 2, ownerId: null },
    { id: 4, accountId: 2, name: 'Yew', rooms: 9, ownerId: 2 },
  ]),
  seeds(keys, () => [
    { id: 1, houseId: 1, label: 'Front', accountId: 1 },
    { id: 2, houseId: 1, label: 'Cellar', accountId: 1 },
    // Somebody else's key to the same house.
    { id: 3, houseId: 1, label: 'Spare', accountId: 2 },
  ]),
  routes((api) => {
    api.resource('/houses', houses, {
      fields: { name: text(20), rooms: whole(1, 50), ownerId: nullable(idOf('user')) },
      change: (house, sent, { store }) => store.change(houses, house.id, sent),
    });
    // The same resource once more, for the back office: staff get house 1 here but a 404 below
    // "/houses", and the landlord gets a 403.
    api.resource('/admin/houses', houses, {}, { backOffice: true });
    api.get('/tenants-only', { roles: [UserRole.Tenant] }, () => undefined);
    api.get('/houses/filter', () => ({ fixed: true }));
    // Open to visitors, so that bodies can be tested without signing in. A file is turned into its
    // name and text, which can be compared as JSON.
    api.post('/echo', { open: true }, async (call) => {
      const { file: sent, ...others } = call.body({ a: anything, b: anything, file: optional(file) });
      return sent ? { file: [sent.name, await sent.text()] } : others;
    });
    // Removes the row before it throws, so that a failing request has something to take back.
    api.post('/houses/:id/sell', { section: 'properties' }, (call) => {
      call.store.remove(houses, call.row(houses).id);
      if (call.query['fail']) throw new Error('The buyer has left.');
    });
  }),
];

const client = await testApi([], parts);
const landlord = await client().signIn('landlord');
/**
 * Keeps the order of the answer, so the comparisons check sorting too.
 */
const names = ({ body }: { body: { data: { attributes: { name: string } }[] } }) => body.data.map(({ attributes }) => attributes.name);

// Values of one filter add up: rooms 2 or 5 finds all three. The search " OA" finds Oak in spite
// of the space and the capitals. With "rooms,-name", Elm and Ash tie at 2 rooms and the name
// decides backwards, so Elm comes first.
it.each([
  ['', ['Oak', 'Elm', 'Ash']],
  ['filter[rooms]=2', ['Elm', 'Ash']],
  ['filter[rooms]=2&filter[rooms]=5', ['Oak', 'Elm', 'Ash']],
  ['filter[owned]=0', ['Ash']],
  ['filter[search]=%20OA', ['Oak']],
  ['filter[search]=Fir&fields[house]=name', []],
  ['big=1', ['Oak']],
  ['sort=rooms,-name', ['Elm', 'Ash', 'Oak']],
  ['sort=name&page=2&take=2', ['Oak']],
])('lists the own rows for "%s"', async (query, expected) => {
  expect(names(await landlord.get(`/houses?${query}`))).toEqual(expected);
});

it('tells the page, and figures of all pages', async () => {
  const { body } = await landlord.get('/houses?page=2&take=2');
  // The rooms are 5 + 2 + 2 = 9, although page 2 holds only Ash. Three houses at two a page make
  // two pages.
  expect(body.meta).toEqual({ rooms: 9, pagination: { current_page: 2, per_page: 2, count: 1, total: 3, total_pages: 2 } });
});

// Every plain object inherits "constructor", so a bare lookup by name would find it. It has to be
// refused like "colour", by name.
it.each([
  ...['filter[colour]=red', 'sort=colour', 'include=colour', 'include=keys.colour', 'fields[house]=colour', 'colour=red'],
  ...['filter[constructor]=1', 'sort=constructor', 'include=constructor', 'fields[house]=constructor', 'constructor=1'],
])('refuses what nobody has declared: %s', async (query) => {
  const { status, body } = await landlord.get(`/houses?${query}`);
  expect([status, body.message]).toEqual([501, expect.stringMatching(/colour|constructor/)]);
});

// These names are known, but their values don't fit: hence 422 and not 501.
it.each(['page[size]=0', 'take=0', 'filter[search][a]=1', 'filter[rooms][a]=1', 'sort[a]=name', 'include[a]=keys'])(
  'refuses what has another form than expected: %s',
  async (query) => {
    expect((await landlord.get(`/houses?${query}`)).status).toBe(422);
  },
);

it('sends exactly the asked fields and includes, and nothing that the user may not see', async () => {
  const { body } = await landlord.get(
    '/houses?include=keys,owner,rules&fields[house]=name,keys_count&fields[key]=label&fields[user]=name&fields[house_rules]=split&filter[rooms]=2&filter[rooms]=5&take=2',
  );
  const relation = (type: string, ...ids: string[]) => ({ data: ids.map((id) => ({ type, id })) });
  // Elm's owner is user 2, whom the landlord may not see: the relation is null, and `included`
  // below lacks that user as well.
  expect(body.data).toEqual([
    {
      type: 'house',
      id: '1',
      attributes: { name: 'Oak', keys_count: 2 },
      relationships: {
        keys: relation('key', '1', '2'),
        owner: { data: { type: 'user', id: '1' } },
        rules: { data: { type: 'house_rules', id: '1' } },
      },
    },
    {
      type: 'house',
      id: '2',
      attributes: { name: 'Elm', keys_count: 0 },
      relationships: { keys: relation('key'), owner: { data: null }, rules: { data: { type: 'house_rules', id: '2' } } },
    },
  ]);
  expect(body.included).toEqual([
    { type: 'key', id: '1', attributes: { label: 'Front' } },
    { type: 'key', id: '2', attributes: { label: 'Cellar' } },
    { type: 'user', id: '1', attributes: { name: 'Olivia Bennett' } },
    { type: 'house_rules', id: '1', attributes: { split: { allowed: true } } },
    { type: 'house_rules', id: '2', attributes: { split: { allowed: false } } },
  ]);
});

// Asking for a hidden field by name gets the same 501 as a field that doesn't exist.
it('keeps hidden keys at home', async () => {
  expect((await landlord.get('/houses/1')).body.data.attributes).toEqual({ name: 'Oak', rooms: 5, ownerId: 1, keys_count: 2 });
  expect((await landlord.get('/houses/1?fields[house]=secret')).status).toBe(501);
});

it.each([
  [{ relationships: { owner: { data: { type: 'user', id: '3' } } } }, 3],
  [{ relationships: { owner: { data: null } } }, null],
  // The account of somebody else.
  [{ relationships: { owner: { data: { type: 'user', id: '2' } } } }, { owner: ['This record does not exist.'] }],
  [{ relationships: { owner: { data: { type: 'user', id: 'x' } } } }, { owner: ['This record does not exist.'] }],
  [{ relationships: { owner: null } }, null],
  [{ relationships: 'owner' }, {}],
  [{ attributes: 'Oak' }, {}],
])('takes over %o of a document', async (sent, expected) => {
  const { status, body } = await landlord.patch('/houses/3', { data: { type: 'house', id: '3', ...sent } });
  // A success is judged by the new owner, a refusal by its errors. These are empty where the
  // document has the wrong shape, as no field is to blame.
  expect(status === 200 ? body.data.attributes.ownerId : body.errors).toEqual(expected);
});

it('lets staff who have chosen an organization read and write single records', async () => {
  const staff = await client().signIn('staff');
  expect((await staff.get('/user/8?filter[organization]=dormly')).status).toBe(200);
  expect((await staff.get('/user/8?filter[organization]=dormly&filter[role]=tenant')).status).toBe(501);
  expect((await staff.post('/echo', { a: 1, organization: 'dormly' })).status).toBe(200);
});

// 401 means that nobody is signed in, 403 that the role or permission is lacking, and 404 that the
// row is out of the user's reach.
describe('rights', () => {
  it.each([
    ['landlord', 'GET', '/houses/1', 200],
    ['landlord', 'GET', '/houses/4', 404],
    ['pm', 'GET', '/houses/4', 200],
    ['pm', 'POST', '/houses/1/sell', 404],
    ['member', 'GET', '/houses', 200],
    ['reader', 'POST', '/houses/2/sell', 403],
    ['nobody', 'GET', '/houses', 401],
    ['staff', 'GET', '/houses/1', 404],
    ['staff', 'GET', '/admin/houses/1?include=keys', 200],
    ['landlord', 'GET', '/admin/houses/1', 403],
    ['landlord', 'GET', '/tenants-only', 403],
    ['tenant', 'GET', '/tenants-only', 200],
  ])('%s: %s %s → %d', async (who, method, path, expected) => {
    const visitor = client();
    // The reader is the member's account, cut down to viewing properties, so selling is refused
    // with 403.
    if (who === 'reader') {
      await visitor.patch('/dev/accounts', {
        email: 'member@demo.test',
        permissions: [{ section: 'properties', actions: { view: true } }],
      });
      await visitor.signIn('member');
    } else if (who !== 'nobody') await visitor.signIn(who);
    expect((await visitor.ask(method, path)).status).toBe(expected);
  });

  // A closed section empties the relation and the count, but doesn't refuse the house itself.
  it('hides included and counted rows of a section that is closed to a team member', async () => {
    const member = await client().signIn('member');
    const { body } = await member.get('/houses/1?include=keys&fields[house]=keys_count');
    expect(body).toEqual({
      data: { type: 'house', id: '1', attributes: { keys_count: 0 }, relationships: { keys: { data: [] } } },
      included: [],
    });
  });
});

it('prefers fixed paths to items, whatever the order', async () => {
  expect((await landlord.get('/houses/filter')).body).toEqual({ fixed: true });
});

const form = '--x\r\nContent-Disposition: form-data; name="file"; filename="a.txt"\r\n\r\nabc\r\n--x--\r\n';

// The last three fail for different reasons: broken JSON, a boundary that doesn't occur in the
// form, and a type that nobody reads.
it.each([
  ['application/json', '{"a":1}', { a: 1 }],
  ['application/vnd.api+json', '{"a":1}', { a: 1 }],
  ['application/json', undefined, {}],
  ['application/x-www-form-urlencoded', 'a=1&b[c]=2', { a: '1', b: { c: '2' } }],
  ['multipart/form-data; boundary=x', form, { file: ['a.txt', 'abc'] }],
  ['application/json', '{"a":', 400],
  ['multipart/form-data; boundary=y', form, 400],
  ['text/csv', 'a;b', 415],
])('reads a body of %s: %s', async (type, sent, expected) => {
  const { status, body } = await client().ask('POST', '/echo', sent, { 'content-type': type });
  expect(status === 200 ? body : status).toEqual(expected);
});

// The real sale at the end shows that the route does remove the house, so the 200 before it means
// that both failures were undone.
it('writes nothing of a request that fails', async () => {
  expect((await landlord.post('/houses/3/sell?fail=1')).status).toBe(500);
  expect((await landlord.post('/houses/3/sell?unknown=1')).status).toBe(501);
  expect((await landlord.get('/houses/3')).status).toBe(200);
  expect((await landlord.post('/houses/3/sell')).status).toBe(200);
  expect((await landlord.get('/houses/3')).status).toBe(404);
});

it('gives each host name a store of its own', async () => {
  const fork = await client('t1').signIn('landlord');
  // Ash was sold in the landlord's store above, and is still here.
  expect(names(await fork.get('/houses'))).toEqual(['Oak', 'Elm', 'Ash']);
  // A token of one store opens no other.
  fork.token = landlord.token;
  expect((await fork.get('/houses')).status).toBe(401);
});

it('has nobody at the address of a brand that there isn’t, or of a store with a name that no file can have', async () => {
  const elsewhere = client('api.t4.evil.localhost');
  expect((await elsewhere.post('/auth/password/forgot', { email: 'staff@demo.test' })).status).toBe(404);
  expect((await client('t4').get('/dev/mail')).body).toEqual([]);
  // DNS allows 63 characters between two dots, so 64 make no valid host name.
  expect(readHost(`api.${'t'.repeat(63)}.keystead.localhost`).side).toBe('api');
  expect(readHost(`api.${'t'.repeat(64)}.keystead.localhost`).side).toBeUndefined();
});

it('keeps accounts to the hosts of their organization', async () => {
  const elsewhere = client('api.dormly.localhost');
  elsewhere.token = landlord.token;
  const { status, body } = await elsewhere.get('/houses');
  // Unlike in the other store above, the token is recognized here: it is the organization that
  // doesn't fit, hence 403 and not 401.
  expect([status, body.code]).toEqual([403, 'organization.permissions.organization_restriction']);
});

it.each([
  ['http://app.keystead.localhost', 200, true],
  ['http://phone.t1.dormly.localhost', 200, true],
  // Somebody else may have written them: they ask as a visitor.
  ['http://bennett.keystead.localhost', 401, false],
  ['http://app.keystead.localhost:9999', 401, false],
  ['http://app.keystead.localhost.evil.test', 403, false],
  ['null', 403, false],
])('answers pages of %s with %d, and lets them ask below "/dev": %s', async (origin, status, isOwn) => {
  const answer = await landlord.ask('GET', '/houses', undefined, { origin });
  expect(answer.status).toBe(status);
  expect(answer.headers['access-control-allow-origin']).toBe(status === 403 ? undefined : origin);

  const asked: Record<string, string>[] = [{ origin }, { referer: `${origin}/page`, 'sec-fetch-site': 'same-site' }];
  for (const headers of asked) {
    // "%64" is an encoded "d", so the rule for "/dev" must hold for the decoded path. The headers
    // stand on both sides to show in a failure which of them were sent.
    expect([headers, (await landlord.ask('GET', '/%64ev/log', undefined, headers)).status]).toEqual([headers, isOwn ? 200 : 403]);
  }
});

// Without origin or referer nothing tells which page it was, so "same-site" is refused here,
// though it passes above with a referer of the app.
it.each([
  ['none', 200],
  ['same-origin', 200],
  ['same-site', 403],
  ['cross-site', 403],
])('takes a link of a page that hides itself (%s) below "/dev": %d', async (site, status) => {
  expect((await landlord.ask('GET', '/dev/log', undefined, { 'sec-fetch-site': site })).status).toBe(status);
});
