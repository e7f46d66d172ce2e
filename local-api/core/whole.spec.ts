import { randomUUID } from 'node:crypto';
import '@angular/localize/init';
import { UserRole } from '@app/core/user/user-role';
import { roleFeeds } from '@app/features/feed/kinds/role-feeds';
import { newAccount } from '../features/accounts/new-account';
import { feedSubject } from '../features/feed/feed-subject.part';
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

it('has one person in the demonstration for each address', () => {
  const emails = store.all(userTable).map(({ email }) => email);
  expect(emails.filter((email, index) => emails.indexOf(email) < index)).toEqual([]);
});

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

const madeFile = { accountId: 1, type: 0, name: 'Report.pdf', ext: 'pdf', media: 'application/pdf', size: 1, created_at: '', position: 0 };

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
  const { id, token } = store.add(files, { ...madeFile, ...held(me), token: randomUUID(), content: '' });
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

/** By which addresses name something beside the record that they are about. */
const BESIDE = ['tenant_id', 'owner_id', 'user_id', 'client_id', 'property_id', 'unit_id', 'lease_id', 'transaction_id', 'group_id'];

it('tells a landlord nothing of others by ids behind the "?"', async () => {
  const headers = { host: 'api.keystead.localhost', authorization: `Bearer ${signIn({ role: UserRole.Landlord, accountId: 1 })}` };
  const ask = async (url: string): Promise<string> => {
    const { body, statusCode } = await server.inject({ url, headers });
    return `${statusCode} ${body.replace(/\d+/g, '')}`;
  };
  const tables = registry.of(seeds).map((table) => store.all<{ id: number; accountId?: number }>(table));
  const isOwn = ({ accountId }: { accountId?: number }) => accountId === 1;
  const own = new Set(tables.flatMap((rows) => rows.filter(isOwn).map(({ id }) => id)));
  const firstOwn = new Set(tables.flatMap((rows) => rows.find(isOwn)?.id ?? []));
  const theirs = new Set(tables.flatMap((rows) => rows.find(({ id, accountId }) => accountId && !own.has(id))?.id ?? []));

  const found: string[] = [];
  // To print takes long, and what visitors see is open to all.
  for (const address of addresses.filter((each) => /^GET \/(?!dev|admin|dwelio|geo|pages)(?!.*(print|paper))[^*]*$/.test(each))) {
    let url: string | undefined;
    for (const each of new Set([...firstOwn].map((id) => address.slice(4).replace(/:\w+\(.*?\$\)/g, String(id))))) {
      if (!url && (await ask(each)).startsWith('200')) url = each;
    }
    for (const key of url ? BESIDE : []) {
      const expected = await ask(`${url}?${key}=${NOBODYS}`);
      if (expected.startsWith('501')) continue;
      for (const id of theirs) if ((await ask(`${url}?${key}=${id}`)) !== expected) found.push(`${url}?${key}=${id}`);
    }
  }
  expect(found).toEqual([]);
}, 30_000);

it('leads nobody from the feed to what is gone', async () => {
  const followed = registry.of(feedSubject).map(({ key }) => key);
  const isNamed = (key: string) => /(_id|Id|transactions)$/.test(key) && !followed.includes(key);
  const details = new Proxy({}, { get: (_details, key) => (isNamed(String(key)) ? NOBODYS : null) });
  const found: string[] = [];
  for (const load of Object.values(roleFeeds)) {
    for (const [type, { links = [], url }] of Object.entries((await load()).kinds)) {
      const addresses = [...links, url].map((link) => link?.(details) ?? '');
      found.push(...addresses.filter((each) => each.split('?')[0]!.includes(String(NOBODYS))).map((each) => `${type}: ${each}`));
    }
  }
  expect(found).toEqual([]);
});

const member = {
  role: UserRole.LandlordAdmin,
  accountId: 1,
  permissions: [{ section: 'contacts', actions: { create: true, view: true } }],
};

it.each<[who: string, account: Partial<User>, method: 'POST' | 'PUT', url: string, naming: (id: number) => object]>([
  ['a team member', member, 'POST', '/imports', (file_id) => ({ data: { type: 'import', attributes: { type: 'tenants', file_id } } })],
  [
    'staff of a second brand',
    { role: UserRole.Super, organization: 'dormly' },
    'PUT',
    '/admin/profile',
    (id) => ({ avatar: { id }, secret_word: '' }),
  ],
])('gives %s nothing of a file that somebody else has sent', async (_who, account, method, url, naming) => {
  const headers = { host: `api.${account.organization ?? 'keystead'}.localhost`, authorization: `Bearer ${signIn(account)}` };
  data.contents.set('list', Buffer.from('First name\nAnn'));
  const owner = { type: 'userClient', id: 101 };
  const { id } = store.add(files, { ...madeFile, ext: 'csv', userId: 1, owner, token: randomUUID(), content: 'list' });
  const send = async (named: number) => (await server.inject({ method, url, headers, payload: naming(named) })).body;
  expect(await send(id)).toBe(await send(NOBODYS));
});
