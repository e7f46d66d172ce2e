/*
 * Tests linked accounts through the routes: who sees whom, how sessions move between accounts, and
 * which sessions and links end when an account is unlinked, secured or closed. The seeded group
 * has account 1, the landlord, as its main one, with 5, the owner, and 6, the pro; pm and tenant,
 * 2 and 4, start without links. Most tests name a store of their own, because links and passwords
 * that change would disturb the others. Tokens are set by hand, since an old one is often needed
 * to show that it no longer works.
 */
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['account-settings', 'applications', 'multi-accounts', 'social-providers']);
const GRANT = { grant_type: 'refresh_token', fingerprint: 'test' };

/**
 * Cuts the answer down to pairs of id and meta, so that a comparison also proves that nobody else
 * is listed. The account asking isn't in its own list.
 */
const list = async (user: TestClient) =>
  (await user.get('/auth/multi-accounts')).body.map(({ id, meta }: { id: number; meta: object }) => [id, meta]);
/**
 * Gives back the answer without touching user.token. A caller who wants to go on as the added
 * account has to set the token.
 */
const login = (user: TestClient, name: string) =>
  user.post('/auth/multi-accounts/login', { email: `${name}@demo.test`, password: 'Demo-1234', fingerprint: 'test' });
/**
 * Takes the first mail in the list, so it has to be called before another mail is sent. A subject
 * without six digits makes the test fail here.
 */
const mailedCode = async (browser: TestClient): Promise<string> => /\d{6}/.exec((await browser.get('/dev/mail')).body[0].subject)![0];
const [isMain, isLinked] = [{ is_main_account: true }, { is_main_account: false }];

it('shows each account of a group the others, and lets go of one that is unlinked', async () => {
  const main = await client().signIn('landlord');
  const linked = await client().signIn('owner');

  expect(await list(main)).toEqual([5, 6].map((id) => [id, isLinked]));
  expect(await list(linked)).toEqual([
    [1, isMain],
    [6, isLinked],
  ]);

  // A second session of the landlord moves on to account 5 and is kept there until the link is
  // cut.
  const there = await client().signIn('landlord');
  there.token = (await there.post('/auth/multi-accounts/switch/5')).body.access_token;
  // A linked account can't remove the main one, and the pm, who is outside the group, can't remove
  // anybody from it.
  expect((await linked.delete('/auth/multi-accounts/1')).status).toBe(404);
  expect((await (await client().signIn('pm')).delete('/auth/multi-accounts/5')).status).toBe(404);
  expect((await main.delete('/auth/multi-accounts/5')).status).toBe(200);
  expect(await list(main)).toEqual([[6, isLinked]]);
  expect(await list(linked)).toEqual([]);
  // Only by the link had they come there.
  expect((await there.get('/auth/user')).status).toBe(401);
});

it.each<[what: string, store: string, secure: (user: TestClient) => Promise<{ status: number }>]>([
  [
    'a new password',
    'secured1',
    (user) => {
      // Both ways of securing an account lead to the same unlinking, so one test body serves for
      // the two.
      const password = { password: 'Other-1234', password_confirmation: 'Other-1234' };
      return user.put('/auth/password/change', { password_current: 'Demo-1234', ...password });
    },
  ],
  ['a second step', 'secured2', (user) => user.patch('/dev/accounts', { email: 'landlord@demo.test', google2fa_enabled: true })],
])('opens an account with %s to nobody who has linked it before', async (_what, store, secure) => {
  const [main, owner] = [await client(store).signIn('landlord'), await client(store).signIn('owner')];
  expect((await secure(main)).status).toBe(200);
  // Here the main account leaves its own group, so the owner can't switch to it any more.
  expect(await owner.post('/auth/multi-accounts/switch/1')).toMatchObject({
    status: 404,
    body: { message: expect.stringContaining('no longer linked') },
  });
  // The rest stay together under a new main account: the link of 5 is removed and that of 6 now
  // names 5 as its main. So the owner still sees 6, and the landlord sees nobody.
  expect([await list(main), await list(owner)]).toEqual([[], [[6, isLinked]]]);
});

describe('an intruder who has gone on to a linked account', () => {
  const password = { password: 'Other-1234', password_confirmation: 'Other-1234' };
  // Unlike the other two ways, this one needs a mailed code in place of the present password.
  const reset = async (owner: TestClient) => {
    await owner.post('/auth/password/forgot', { email: 'landlord@demo.test' });
    const code = { email: 'landlord@demo.test', confirmation_code: await mailedCode(owner) };
    return owner.post('/auth/password/reset', { ...code, ...password });
  };
  const change = (owner: TestClient) => owner.put('/auth/password/change', { password_current: 'Demo-1234', ...password });
  const addStep = (owner: TestClient) => owner.patch('/dev/accounts', { email: 'landlord@demo.test', google2fa_enabled: true });

  it.each<[what: string, secure: (owner: TestClient) => Promise<{ status: number }>, store: string]>([
    ['a reset', reset, 'out1'],
    ['a changed password', change, 'out2'],
    ['a second step', addStep, 'out3'],
  ])('is out after %s of the first one, over several switches and by an account of their own', async (_what, secure, store) => {
    // The owner and the intruder both hold sessions of the landlord. The third client signed in to
    // account 5 directly and must not be affected.
    const [owner, other] = [await client(store).signIn('landlord'), await client(store).signIn('owner')];
    const intruder = await client(store).signIn('landlord');
    const switchTo = async (user: TestClient, id: number) => {
      const { body, status } = await user.post(`/auth/multi-accounts/switch/${id}`);
      // The token changes on success alone, so after a refusal the client still holds its former
      // session.
      if (status === 200) user.token = body.access_token;
      return status;
    };
    const isIn = async (user: TestClient) => (await user.get('/auth/user')).status === 200;
    // Adds the tenant's account to the group from the landlord's session. This is the account of
    // their own by which the intruder could come back.
    intruder.token = (await login(intruder, 'tenant')).body.access_token;
    // Signs in to the added account directly, so this session has no trace of the landlord in how
    // it began.
    const later = await client(store).signIn('tenant');
    // Both pass through 6 and end on 5, which isn't the account being secured. Ending just the
    // landlord's own sessions would miss them.
    for (const id of [6, 5]) expect([await switchTo(intruder, id), await switchTo(later, id)]).toEqual([200, 200]);

    expect((await secure(owner)).status).toBe(200);
    // What counts is how a session came to account 5: the two that switched are out, the one that
    // signed in there stays.
    expect([await isIn(intruder), await isIn(later), await isIn(other)]).toEqual([false, false, true]);
    // The link of the added account is gone as well, so a fresh sign-in there leads nowhere.
    expect(await switchTo(await later.signIn('tenant'), 5)).toBe(404);
  });
});

it('leaves a closed account out, which would sign out whoever changed to it', async () => {
  const main = await client('closed').signIn('landlord');
  // Closes account 6, whose link stays in the table but must be left out of the list and of
  // switching.
  await main.patch('/dev/accounts', { email: 'pro@demo.test', is_deleted: true });
  expect(await list(main)).toEqual([[5, isLinked]]);
  expect((await main.post('/auth/multi-accounts/switch/6')).status).toBe(404);
});

it('adds an account by its sign-in, whose session takes the place of the former one', async () => {
  const browser = await client('link1').signIn('pm');
  const former = browser.token;
  const { body } = await login(browser, 'tenant');
  expect(body.user.email).toBe('tenant@demo.test');
  // The browser still holds the token of the pm here, and the session behind it has ended.
  expect((await browser.get('/auth/user')).status).toBe(401);
  browser.token = body.access_token;
  // The pm had no group, so the account that was signed in becomes the main one of the new group.
  expect(await list(browser)).toEqual([[2, isMain]]);

  const back = await browser.post('/auth/multi-accounts/switch/2');
  expect(back.body.user.email).toBe('pm@demo.test');
  expect((await browser.get('/auth/user')).status).toBe(401);
  // The access token has just been refused, yet renewing works, so the renewal doesn't depend on
  // that token.
  expect((await browser.post('/auth/token', GRANT)).status).toBe(200);
  browser.token = back.body.access_token;
  // Going back opens a new session and doesn't revive the one from the start.
  expect([browser.token === former, await list(browser)]).toEqual([false, [[4, isLinked]]]);
  // Account 1 exists but belongs to another group, which gives the same 404 as a closed one.
  expect((await browser.post('/auth/multi-accounts/switch/1')).status).toBe(404);
});

it.each([
  ['the own account', 'pm'],
  ['one of another group', 'owner'],
  ['the main one of another group', 'landlord'],
  ['one of another organization', 'dormly'],
])('refuses %s at its address', async (_what, name) => {
  // The four cases share one store. That works because a refusal adds no link, as the empty list
  // at the end confirms.
  const browser = await client('link4').signIn('pm');
  expect(await login(browser, name)).toMatchObject({ status: 422, body: { errors: { email: [expect.any(String)] } } });
  expect(await list(browser)).toEqual([]);
});

it('takes all steps of the new account before anything changes', async () => {
  const browser = await client('link2').signIn('pm');
  // The right password isn't enough for an account with a second step: the answer asks for the
  // code, and no link is made yet.
  expect((await login(browser, 'totp')).body.error_type).toBe('two_factor_verification');
  const person = { firstName: 'Ada', lastName: 'Wolf', role: 'tenant', agree_with_terms: true };
  const form = { ...person, email: 'ada@new.test', password: 'Demo-1234', password_confirmation: 'Demo-1234' };
  expect((await browser.post('/auth/multi-accounts/signup', form)).body.error_type).toBe('email_verification');
  // Until the email is confirmed the browser stays signed in as the pm, with nobody linked.
  expect([(await browser.get('/auth/user')).body.user.id, await list(browser)]).toEqual([2, []]);
  // A page would not know that the account is to be added.
  expect((await browser.get('/dev/mail')).body[0].link).toBeUndefined();

  const code = { email: form.email, confirmation_code: await mailedCode(browser) };
  browser.token = (await browser.post('/auth/multi-accounts/verify', code)).body.access_token;
  expect(await list(browser)).toEqual([[2, isMain]]);
});

it('adds an account of another service for whoever has asked, unless they have signed out meanwhile', async () => {
  const continueAs = async (browser: TestClient) => {
    const { token } = (await browser.post('/dev/social/google', { email: 'tenant@demo.test' })).body;
    return (await browser.post('/auth/social/google', { access_token: token })).body.access_token;
  };
  const browser = await client('link3').signIn('pm');
  const limited = await continueAs(browser);
  // Signing out between the two exchanges ends the session that asked for the link, so the second
  // exchange is refused with 422.
  await browser.delete('/auth/logout');
  browser.token = limited;
  expect((await browser.post('/auth/token', { grant_type: 'social' })).status).toBe(422);

  // The same path with the session still open: the exchange succeeds and the pm becomes the main
  // account.
  await browser.signIn('pm');
  browser.token = await continueAs(browser);
  browser.token = (await browser.post('/auth/token', { grant_type: 'social' })).body.access_token;
  expect(await list(browser)).toEqual([[2, isMain]]);
});
