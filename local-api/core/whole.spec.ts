import { randomUUID } from 'node:crypto';
import '@angular/localize/init';
import { UserRole } from '@app/core/user/user-role';
import { newAccount } from '../features/accounts/new-account';
import { type FileRow, files } from '../features/files/stored-files';
import { searchPreferences } from '../features/on-boarding/search-preferences';
import { createApi } from './api';
import { DataFolder } from './data';
import { beforeLanding, routes, seeds } from './feature';
import { loadParts } from './load-parts';
import { Registry } from './registry';
import { Routes } from './routes';
import { FULL_ACCESS, writeToken } from './session';
import { sessionTable } from './tables';
import { type User, isStaff, userTable } from './user';

/** Templates that every landlord has, homes on the market, answers of the help center, and the people of one's own team. */
const OPEN = /^GET \/(landlord\/documents|rentals\/search|faq\/articles|brand\/media|pages\/www\/faq)\/|^GET \/user\/[13]$/;
/** What is the same for all brands, where staff of each may look. */
const COMMON = /^GET \/admin\/(documents|events|faq|feature_flags)\//;
const NOBODYS = 987_654;

const problems = vi.spyOn(console, 'error').mockImplementation(() => undefined);
// Each request meets the seeds, whatever others have changed.
const parts = [...(await loadParts((file) => import(file))), beforeLanding((work) => work.undo())];
const folder = new DataFolder();
const registry = new Registry(parts, folder);
const data = folder.get('main');
const store = registry.storeOf(data);
const { server } = await createApi(parts, folder);
const told = problems.mock.calls.splice(0);

// Two seeds that take one id, or an address that is there twice, would end "npm start", and no test with some features sees them.
it('starts with all features at once', () => expect(told).toEqual([]));

const addresses: string[] = [];
const recorder = { route: ({ method, url }: { method: string; url: string }) => addresses.push(`${method} ${url}`) };
for (const { add } of registry.of(routes)) add(new Routes(recorder as never, undefined as never));

/** Each table has a row with one of them. */
const ids: number[] = [];
for (const table of registry.of(seeds)) {
  const rows = store.all(table);
  if (rows[0] && !rows.some(({ id }) => ids.includes(id))) ids.push(rows[0].id);
}

// No renter has a public profile.
for (const { id } of store.all(searchPreferences)) store.change(searchPreferences, id, { is_enabled: false });

function signIn(account: Partial<User>, staffId?: number): string {
  const { id } = store.add(userTable, {
    ...newAccount,
    email: 'stranger@mail.test',
    firstName: '',
    lastName: '',
    accountId: 0,
    created_at: '',
    ...account,
  });
  if (!account.accountId) store.change(userTable, id, { accountId: id });
  const session = store.add(sessionTable, { userId: id, token: '', fingerprint: '', until: Infinity, ...(staffId && { staffId }) });
  return writeToken({ sub: String(id), exp: 1e12, scopes: [FULL_ACCESS], session: session.id }, data.secret);
}

it.each<[who: string, account?: Partial<User>]>([
  ['a landlord', { role: UserRole.Landlord }],
  ['a tenant', { role: UserRole.Tenant }],
  ['an owner', { role: UserRole.Owner }],
  ['a service pro', { role: UserRole.Professional }],
  ['a team member without rights', { role: UserRole.LandlordAdmin, accountId: 1 }],
  ['a visitor'],
  ['staff of a second brand', { role: UserRole.Super, organization: 'dormly' }],
])(
  '%s who asks by hand for what others have is answered as if it weren’t there',
  async (_who, account) => {
    const { organization = 'keystead' } = account ?? {};
    const headers = { host: `api.${organization}.localhost`, ...(account && { authorization: `Bearer ${signIn(account)}` }) };
    // Nobody's record has nothing in its lists either.
    const ask = async (address: string): Promise<string> => {
      const [method, url] = address.split(' ');
      const { body, statusCode } = await server.inject({ method: method as 'GET', url, headers });
      return statusCode === 200 ? `200 ${body.replace(/\d+/g, '')}` : String(statusCode);
    };
    expect(await ask('GET /auth/user')).toMatch(account ? /^200/ : '401');

    const found: string[] = [];
    for (const address of addresses.filter((each) => each.includes('(^') && !each.includes(' /dev/'))) {
      const of = (id: number): string => address.replace(/:\w+\(.*?\$\)/g, String(id));
      const expected = await ask(of(NOBODYS));
      // Closed to all of that role.
      if (['401', '403'].includes(expected)) continue;
      for (const asked of ids.map(of).filter((each) => !OPEN.test(each) && !(organization === 'dormly' && COMMON.test(each)))) {
        const answer = await ask(asked);
        // Staff learn whose it is.
        if (answer !== expected && !(organization === 'dormly' && answer === '403')) {
          found.push(`${asked}: ${answer.slice(0, 80)} instead of ${expected.slice(0, 80)}`);
        }
      }
    }
    expect(found).toEqual([]);
  },
  30_000,
);

it('lists nobody of the first brand to staff of a second one, whatever they ask for', async () => {
  const authorization = `Bearer ${signIn({ role: UserRole.Super, organization: 'dormly' })}`;
  const customers = store
    .all(userTable)
    .filter((user) => !isStaff(user) && user.organization === 'keystead' && user.email.endsWith('@demo.test'));
  const found: string[] = [];
  for (const address of addresses.filter((each) => /^GET [^:*]+$/.test(each) && !each.includes(' /dev/'))) {
    const url = `${address.slice(4)}?organization=keystead`;
    const { body } = await server.inject({ url, headers: { host: 'api.dormly.localhost', authorization } });
    const told = customers.find(({ email }) => body.includes(`"${email}"`));
    if (told) found.push(`${url}: ${told.email}`);
  }
  expect(found).toEqual([]);
});

it.each<[whose: string, held: (me: number) => Partial<FileRow>, answers: number[]]>([
  ['their own', (me) => ({ userId: me }), [200, 200, 200, 200]],
  ['a colleague’s', () => ({ userId: 1 }), [404, 404, 422, 404]],
  ['made to be sold', () => ({}), [404, 404, 422, 404]],
  ['the picture of a colleague, which all see', () => ({ userId: 1, owner: { type: 'user', id: 1 } }), [403, 403, 200, 403]],
])('lets a member without rights have, of all files of the account, %s', async (_whose, held, answers) => {
  const headers = {
    host: 'api.keystead.localhost',
    authorization: `Bearer ${signIn({ role: UserRole.LandlordAdmin, accountId: 1, email: 'member@mail.test' })}`,
  };
  const me = store.by(userTable, 'email', 'member@mail.test').at(-1)!.id;
  const made = { accountId: 1, type: 0, name: 'Report.pdf', ext: 'pdf', media: 'application/pdf', size: 1, created_at: '', position: 0 };
  const { id, token } = store.add(files, { ...made, ...held(me), token: randomUUID(), content: '' });
  const asked = [
    { method: 'PUT', url: `/files/${id}`, payload: { base_name: 'Mine' } },
    { method: 'PUT', url: '/files/sorting', payload: { ids: [id] } },
    // As every form names it.
    { method: 'PATCH', url: '/common/account', payload: { avatar: { id } } },
    { method: 'DELETE', url: `/files/token/${token}` },
  ] as const;
  const found = [];
  for (const each of asked) found.push((await server.inject({ ...each, headers })).statusCode);
  expect(found).toEqual(answers);
});

/** Proves who somebody is, connects them, signs, moves money or says where it goes. */
const PERSONAL =
  /google\/calendar|two_factor|password\/change|email\/change|account\/(delete|email)|\/sign(ature)?\b|checkout|autopays|affiliates\/payouts|purchase|credit_bureaus|\/online\/|merchant|stripe_connect\/(account|property_banks|setup_intents|sources)/;
/** To send an agreement signs it only at times. */
const AT_TIMES = /owners\/agreements/;

it('refuses whatever is personal to staff who are signed in as a user, in a sentence', async () => {
  const authorization = `Bearer ${signIn({ role: UserRole.Landlord }, 7)}`;
  const asked = addresses.filter((each) => !/^GET| \/(dev|admin|web)\//.test(each) && PERSONAL.test(each) && !AT_TIMES.test(each));
  const open: string[] = [];
  for (const address of asked) {
    const [method, url] = address.replace(/:\w+\(.*?\$\)/g, '1').split(' ');
    const answer = await server.inject({ method: method as 'PUT', url, headers: { host: 'api.keystead.localhost', authorization } });
    if (answer.statusCode !== 403 || !answer.json().message.startsWith('You are signed in as this user. Only they can')) open.push(address);
  }
  expect(asked.length).toBeGreaterThan(50);
  expect(open).toEqual([]);
});

it.each<[method: 'GET' | 'POST', url: string, payload?: object]>([
  ['GET', '/landlord/quickbooks?code=theirs&realmId=1'],
  ['POST', '/landlord/connections/request', { id: 103 }],
  ['POST', '/landlord/leases/201/share', { tenant_id: 102 }],
])('lets them connect nobody in passing by %s %s', async (method, url, payload) => {
  const authorization = `Bearer ${signIn({ role: UserRole.Landlord, accountId: 1 }, 7)}`;
  const { body } = await server.inject({ method, url, payload, headers: { host: 'api.keystead.localhost', authorization } });
  expect(JSON.parse(body).message).toMatch(/^You are signed in as this user. Only they can connect/);
});

/** What an address may name beside the record that it is about. */
const BESIDE = [
  'tenant_id',
  'owner_id',
  'user_id',
  'client_id',
  'property_id',
  'unit_id',
  'lease_id',
  'listing_id',
  'transaction_id',
  'parent_id',
];

it('tells a landlord no word of others by ids that stand behind the "?"', async () => {
  const headers = {
    host: 'api.keystead.localhost',
    authorization: `Bearer ${signIn({ role: UserRole.Landlord, accountId: 1 })}`,
  };
  const [own, theirs] = [new Set([NOBODYS]), new Set<number>()];
  for (const { type } of registry.of(seeds)) {
    const rows = store.all<{ id: number; accountId?: number }>({ type }).filter(({ accountId }) => accountId);
    const mine = rows.find(({ accountId }) => accountId === 1);
    const others = rows.filter(({ accountId }) => accountId !== 1);
    if (mine) own.add(mine.id);
    if (others[0]) theirs.add(others[0].id);
    for (const row of others) {
      const words = ['name', 'title', 'firstName'].filter((key) => typeof row[key as 'id'] === 'string');
      if (words.length) store.change({ type }, row.id, Object.fromEntries(words.map((key) => [key, 'Zebra'])));
    }
  }
  const ask = (url: string) => server.inject({ url, headers });
  const found: string[] = [];
  for (const address of addresses.filter((each) => /^GET \/(?!dev|admin|web|pages|rentals)/.test(each) && each.includes('(^'))) {
    for (const id of own) {
      const url = address.slice(4).replace(/:\w+\(.*?\$\)/g, String(id));
      if ((await ask(url)).statusCode !== 200) continue;
      for (const key of BESIDE) {
        if ((await ask(`${url}?${key}=${NOBODYS}`)).statusCode === 501) continue;
        for (const other of theirs) if ((await ask(`${url}?${key}=${other}`)).body.includes('Zebra')) found.push(`${url}?${key}=${other}`);
      }
      break;
    }
  }
  expect(found).toEqual([]);
}, 30_000);

it.each<[who: string, account: Partial<User>, method: 'POST' | 'PUT', url: string, named: (id: number) => object]>([
  [
    'staff of a second brand',
    { role: UserRole.Super, organization: 'dormly' },
    'PUT',
    '/admin/profile',
    (id) => ({ avatar: { id }, secret_word: '' }),
  ],
  [
    'a team member',
    { role: UserRole.LandlordAdmin, accountId: 1, permissions: [{ section: 'contacts', actions: { create: true, view: true } }] },
    'POST',
    '/imports',
    (file_id) => ({ data: { type: 'import', attributes: { type: 'tenants', file_id } } }),
  ],
])('gives %s no file of somebody else', async (_who, account, method, url, named) => {
  const headers = { host: `api.${account.organization ?? 'keystead'}.localhost`, authorization: `Bearer ${signIn(account)}` };
  data.contents.set('list', Buffer.from('First name\nAnn'));
  const made = {
    accountId: 1,
    userId: 1,
    type: 0,
    name: 'List.csv',
    ext: 'csv',
    media: 'text/csv',
    size: 1,
    created_at: '',
    position: 0,
    content: 'list',
  };
  const { id } = store.add(files, { ...made, token: randomUUID(), owner: { type: 'userClient', id: 101 } });
  const refused = async (named: object) => (await server.inject({ method, url, headers, payload: named })).body;
  expect(await refused(named(id))).toBe(await refused(named(NOBODYS)));
});
