/*
 * Drives sign-up through the HTTP routes, from the first form to a session, and reads the mailed
 * codes from a development mailbox. Clients made with the same store name work on the same data
 * but are separate browsers, which is how the tests play the owner of a sign-up against a
 * stranger. Most tests use a store name of their own, because they sign up with the same address
 * and would otherwise find it taken. The last group begins at another service instead of with a
 * password.
 */
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['applications', 'social-providers']);
const TENANT = {
  firstName: 'Ada',
  lastName: 'Wolf',
  email: 'Ada@new.test',
  role: 'tenant',
  agree_with_terms: true,
  password: 'Demo-1234',
  password_confirmation: 'Demo-1234',
};
const LOGIN = { email: TENANT.email, password: TENANT.password };
/**
 * The landlord role has the value 'admin'. Mode, phone and units complete the form, so a row that
 * spoils one of them below gets exactly one error.
 */
const LANDLORD = { ...TENANT, role: 'admin', mode: 2, phone: '12125550123', number_of_units: 4 };

/**
 * The newest mail comes first, so this has to be read before any other mail goes out in the same
 * store.
 */
const codeOf = async (browser: TestClient): Promise<string> => /\d{6}/.exec((await browser.get('/dev/mail')).body[0].subject)![0];

// Each row spoils one thing in a form that is otherwise right. The last column is the only field
// that may be reported, so a check that also complains about something else fails the row.
it.each([
  ['staff', { role: 'super' }, 'role'],
  ['an owner whom nobody has invited', { role: 'owner' }, 'role'],
  ['a landlord who applies for a rental', { ...LANDLORD, apply_listing_id: '1' }, 'role'],
  ['a tenant who was invited as an owner', { invite_token: 'demo-owner' }, 'role'],
  ['a landlord without a mode', { ...LANDLORD, mode: null }, 'mode'],
  ['a landlord without units', { ...LANDLORD, number_of_units: '' }, 'number_of_units'],
  ['an address that has an account', { email: 'TENANT@demo.test' }, 'email'],
  ['an address that is none', { email: 'abc' }, 'email'],
  ['a weak password', { password: 'demo-1234', password_confirmation: 'demo-1234' }, 'password'],
  ['another confirmation', { password_confirmation: 'Demo-12345' }, 'password_confirmation'],
  ['somebody who has not agreed', { agree_with_terms: false }, 'agree_with_terms'],
])('opens no account for %s', async (_who, wrong, field) => {
  const browser = client();
  const { status, body } = await browser.post('/auth/signup', { ...TENANT, ...wrong });
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
  // The address still passes, which shows that the refused form has left no account behind.
  expect((await browser.post('/auth/signup/validation', { email: TENANT.email })).status).toBe(200);
});

it('lets a new account in once its address is confirmed, and tells no code', async () => {
  const browser = client('s1');
  const { body } = await browser.post('/auth/signup', LANDLORD);
  expect(body).toEqual({ error_type: 'email_verification', email: 'ada@new.test', role: 'admin' });
  const somebodyElse = client('s1');
  // The sign-up belongs to the first browser. To a second one the address is taken, in whatever
  // case it is typed.
  expect((await somebodyElse.post('/auth/signup/validation', { email: 'ADA@new.test' })).status).toBe(422);

  // The password alone opens nothing yet: there is a new code instead.
  expect((await browser.post('/auth/login', LOGIN)).body).toEqual(body);
  const wrong = await browser.post('/auth/verify', { email: TENANT.email, confirmation_code: 'x' });
  expect(wrong.body).toEqual({ errors: { confirmation_code: [expect.any(String)] } });

  // The wrong code above has not ended the sign-up. The login before it has mailed a new code, and
  // that is the one found here.
  const verified = await browser.post('/auth/verify', { email: TENANT.email, confirmation_code: await codeOf(browser) });
  expect(verified.body).toMatchObject({ access_token: expect.any(String), user: { role: 'admin', mode: 2, name: 'Ada Wolf' } });
  // The sign-up never named a fingerprint, and the first refresh may bring one. A different
  // fingerprint right after it is refused.
  expect((await browser.post('/auth/token', { grant_type: 'refresh_token', fingerprint: 'any' })).status).toBe(200);
  expect((await browser.post('/auth/token', { grant_type: 'refresh_token', fingerprint: 'another' })).status).toBe(401);
});

it.each([
  ['that of the browser', 'America/Denver', 'America/Denver'],
  ['the usual one for a browser that names none', 'Mars/Olympus', 'America/New_York'],
])('gives a new account a time zone: %s', async (_which, time_zone, expected) => {
  // 'America/New_York' becomes 'zone-newyork'. Both rows confirm the same address, so in a shared
  // store the second sign-up would be refused.
  const browser = client(`zone-${expected.split('/')[1]!.replace('_', '').toLowerCase()}`);
  await browser.post('/auth/signup', { ...TENANT, time_zone });
  const { body } = await browser.post('/auth/verify', { email: TENANT.email, confirmation_code: await codeOf(browser) });
  expect(body.user.time_zone).toBe(expected);
});

it('answers a wish for a new code alike for every address, and sends its owner what helps', async () => {
  const browser = client('s5');
  await browser.post('/auth/signup', TENANT);
  // The three addresses stand for no account, an unconfirmed one and a confirmed one. Status and
  // body must not differ between them; only the mail does.
  for (const email of ['nobody@new.test', 'ada@new.test', 'tenant@demo.test']) {
    expect(await browser.post('/auth/verify/resend', { email })).toMatchObject({ status: 200, body: {} });
  }
  // The tenant was asked for last and so heads the list. Ada gets a new code, while the tenant,
  // already confirmed, gets a link to the login page.
  const [toTenant, toAda] = (await browser.get('/dev/mail')).body;
  expect(toTenant).toMatchObject({ to: 'tenant@demo.test', link: expect.stringMatching(/\/login\?email=tenant%40demo.test$/) });
  expect(toAda).toMatchObject({ to: 'ada@new.test', link: expect.stringContaining('confirmation_code=') });
});

it('gives a role that needs an invitation to whoever has one, until an address is confirmed', async () => {
  const browser = client('s2');
  expect((await browser.get('/auth/info/invite?token=demo-owner')).body).toMatchObject({ allow_role: 'owner', receiverFirstName: 'Henry' });
  const invited = { ...TENANT, role: 'owner', invite_token: 'demo-owner' };
  expect((await browser.post('/auth/signup', invited)).status).toBe(200);
  // The first address was mistyped, and its code has never arrived.
  const later = client('s2');
  const email = 'later@new.test';
  // The same invitation passes again, as the account opened with it above is still unconfirmed.
  expect((await later.post('/auth/signup', { ...invited, email })).status).toBe(200);
  expect((await later.post('/auth/verify', { email, confirmation_code: await codeOf(later) })).status).toBe(200);
  const other = client('s2');
  // The address is new, so what fails is the invitation: confirming the later address has used it
  // up.
  expect((await other.post('/auth/signup', { ...invited, email: 'other@new.test' })).status).toBe(422);
  // A used invitation answers 409 and points to the login page, whereas an unknown token is simply
  // not found.
  expect(await other.get('/auth/info/invite?token=demo-owner')).toMatchObject({ status: 409, body: { redirect_url: '/login' } });
  expect((await other.get('/auth/info/invite?token=invented')).status).toBe(404);
  expect((await browser.get('/auth/info/applications/invitations/demo-renter')).body).toEqual({ email: 'rita@new.test' });
});

it('lets whoever waits for the code correct the sign-up, also the address, and nobody else', async () => {
  const browser = client('s6');
  const form = { ...LANDLORD, role: 'owner', invite_token: 'demo-owner' };
  await browser.post('/auth/signup', { ...form, email: 'adda@new.test' });
  // Even an unconfirmed account blocks its address for every browser but the one that opened it.
  expect((await client('s6').post('/auth/signup', { ...TENANT, email: 'adda@new.test' })).status).toBe(422);

  const password = { password: 'Demo-5678', password_confirmation: 'Demo-5678' };
  // The address changes here, so a second account is added under the new one. The next post
  // repeats that address and changes this account instead of adding a third.
  await browser.post('/auth/signup', form);
  expect((await browser.post('/auth/signup', { ...form, ...password, firstName: 'Eve' })).status).toBe(200);
  // The corrected form has replaced the password, so the first one no longer counts.
  expect((await browser.post('/auth/login', LOGIN)).status).toBe(422);
  const { body } = await browser.post('/auth/verify', { email: TENANT.email, confirmation_code: await codeOf(browser) });
  expect(body.user).toMatchObject({ role: 'owner', name: 'Eve Wolf' });
  // Confirming has ended the begun sign-up, so this browser no longer gets the exception for its
  // own address.
  expect((await browser.post('/auth/signup', form)).status).toBe(422);
});

describe('with an account of another service', () => {
  const GRANT = { grant_type: 'social', fingerprint: 'browser', remember: true };
  const continueAs = async (browser: TestClient, email: string, more = {}) => {
    const { token: access_token } = (await browser.post('/dev/social/google', { email })).body;
    return (await browser.post('/auth/social/google', { access_token, require_role: true, ...more })).body;
  };

  it('an existing account is opened by a token that is good for nothing else', async () => {
    const browser = client();
    const { access_token } = await continueAs(browser, 'tenant@demo.test');
    browser.token = access_token;
    expect((await browser.get('/auth/user')).status).toBe(401);
    // The token fails as a normal login above, yet the same token can be exchanged here for a
    // session.
    expect((await browser.post('/auth/token', GRANT)).body.user.email).toBe('tenant@demo.test');
    browser.token = 'invented';
    expect((await browser.post('/auth/token', GRANT)).status).toBe(401);
    expect((await browser.post('/auth/social/google', { access_token: 'invented' })).status).toBe(422);
  });

  it('a new one asks for the role, then for the rest, and belongs to the browser that began it', async () => {
    const browser = client('s3');
    expect(await continueAs(browser, 'eva@new.test')).toMatchObject({ error_type: 'social_no_role', email: 'eva@new.test' });
    const step = await continueAs(browser, 'eva@new.test', { role: 'tenant' });
    expect(step).toMatchObject({ error_type: 'social_errors', role: 'tenant', errors: { firstName: 'Required field' } });

    // The form names another address and no password. The account must still get eva's address,
    // because the one the service vouched for replaces whatever the form says.
    const form = { ...TENANT, email: 'victim@new.test', id: step.id, provider: 'google', password: undefined };
    // The id alone is not enough: the begun step is looked up for the browser, and this one has
    // none.
    expect((await client('s3').post('/auth/signup', form)).status).toBe(422);
    expect((await browser.post('/auth/signup', form)).body.user.email).toBe('eva@new.test');
  });

  it('a password that somebody else has set for the address is gone', async () => {
    const browser = client('s4');
    await browser.post('/auth/signup', TENANT);
    // The service proves who owns the address, so the account is confirmed and the password set by
    // the form is dropped with it.
    browser.token = (await continueAs(browser, 'ada@new.test')).access_token;
    expect((await browser.post('/auth/token', GRANT)).status).toBe(200);
    expect((await browser.post('/auth/login', LOGIN)).status).toBe(422);
  });
});
