/*
 * Tries, over the test API, to get hold of contacts through mistyped, corrected, former or freed
 * addresses, and checks who is connected to them in the end. A table of ways has a stranger try,
 * and compares the contact's relation_id before and after; the tests below it follow the people to
 * whom the contact does belong. All visits within one test pass the same name to client(), so that
 * landlord, tenant and stranger meet in the same data. Codes and invitation links are read from
 * the mail that the requests before them have caused.
 */
import { ApplicationStatus } from '@app/features/applications/api/application-status';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { FeedType } from '@app/features/feed/api/feed-type';
import { seeds } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';
import { applications } from '../applications/applications';
import { applicationIn } from '../applications/applications.seeds';
import { profiles } from '../applications/profiles';
import { emptyProfile, noName } from '../applications/starting';

/** Jonah Pike has typed the address of Ethan Brooks. */
const TYPED = 900;
/**
 * The one added application, with its profile, belongs to user 20, while the profile gives the
 * address of another account, the tenant's. Approving it is thus a chance to connect the wrong
 * person.
 */
const client = await testApi(
  [
    ...['account-settings', 'accounting', 'applications', 'contacts', 'documents', 'feed', 'leases', 'listings', 'multi-accounts'],
    ...['on-boarding', 'properties', 'staff-users', 'tax-forms', 'timeline'],
  ],
  [
    seeds(applications, [TYPED, TYPED], (seeded) => [
      applicationIn(seeded)(TYPED, 102, '4A', -1, { user_id: 20, status: ApplicationStatus.Submitted, submitted_at: seeded.time(-1) }),
    ]),
    seeds(profiles, [TYPED, TYPED], () => [
      { ...emptyProfile, id: TYPED, application_id: TYPED, name: { ...noName, first: 'Jonah', last: 'Pike' }, email: 'tenant@demo.test' },
    ]),
  ],
);

/**
 * Ethan and Aisha are contacts in the book of pm, Lucy and Paula in that of landlord. These are
 * ids of contacts, not of the accounts that relation_id names.
 */
const [ETHAN, LUCY, PAULA, AISHA] = [211, 102, 109, 221];
type Visit = (name?: string) => Promise<TestClient>;

/**
 * Makes an account in two requests: the first has a code mailed, the second trades it for the
 * token that this client uses from then on. What is in more comes last, so it can replace the role
 * as well as add an invite_token.
 */
async function signUp(visit: Visit, email: string, more: object = {}): Promise<TestClient> {
  const stranger = await visit();
  const person = { firstName: 'Eve', lastName: 'Wolf', password: 'Demo-1234', password_confirmation: 'Demo-1234', role: 'tenant' };
  await stranger.post('/auth/signup', { ...person, email, agree_with_terms: true, ...more });
  const [mail] = (await stranger.get('/dev/mail')).body;
  // A subject without six digits in a row makes this throw, so the test ends here and not at some
  // later check that is harder to read.
  const confirmation_code = /\d{6}/.exec(mail.subject)![0];
  stranger.token = (await stranger.post('/auth/verify', { email, confirmation_code })).body.access_token;
  return stranger;
}

/**
 * Answers whatever stands first in the feed at that moment. A step that puts another entry on top
 * changes which one is meant, and an empty feed throws.
 */
const answer = async (by: TestClient, body: object) => by.put(`/feeds/${(await by.get('/feeds')).body.list[0].id}`, body);

/**
 * Moves an account by sending back the mailed code with the password. The status is checked in
 * here because after a failed move the old address would still be taken, and the tests that build
 * on this would prove nothing.
 */
async function moveAway(visit: Visit, name = 'tenant', email = 'away@new.test'): Promise<void> {
  const tenant = await visit(name);
  await tenant.put('/auth/email/change', { email });
  const code = /\d{6}/.exec((await tenant.get('/dev/mail')).body[0].subject)![0];
  expect((await tenant.put('/common/account/email', { email, code, password_current: 'Demo-1234' })).status).toBe(200);
}

/** Whoever has somebody's former address asks to be connected, and the landlord says that it is the contact with this address. */
async function askFor(visit: Visit, owner = 'pm', email = 'tenant@demo.test'): Promise<TestClient> {
  const [landlord, stranger] = [await visit(owner), await signUp(visit, email)];
  await stranger.post('/contacts/invite', { email: `${owner}@demo.test` });
  await answer(landlord, { action: 'send_invite' });
  // The same action goes out again, now with is_confirmed. Neither of the landlord's answers is
  // checked; the stranger's acceptance is, as the end of the whole exchange.
  await answer(landlord, { action: 'send_invite', is_confirmed: '1' });
  expect((await answer(stranger, { action: 'accept_connection' })).status).toBe(200);
  return stranger;
}

/**
 * The outer call fixes the request that corrects an address, the inner one runs it as landlord and
 * then signs Eve up with the earlier invitation. Her address isn't the corrected one, so the token
 * alone could lead her to the contact.
 */
const correct =
  (method: 'post' | 'put', path: string, body: object, invitation: object) =>
  async (visit: Visit): Promise<TestClient> => {
    expect((await (await visit('landlord'))[method](path, body)).status).toBe(200);
    return signUp(visit, 'eve@new.test', invitation);
  };

let stores = 0;

// A row holds the way, the contact's id, whose book it is in, and a function that returns the
// client who tried, whose leases are looked at in the end.
it.each<[string, number, 'landlord' | 'pm', (visit: Visit) => Promise<TestClient>]>([
  [
    'types their address into an application',
    ETHAN,
    'pm',
    async (visit) => {
      expect((await (await visit('pm')).post(`/landlord/applications/${TYPED}/approve`, { action_type: 'only_this' })).status).toBe(200);
      return visit('renter');
    },
  ],
  [
    'follows an invitation that went to a wrong address',
    LUCY,
    'landlord',
    correct('put', `/landlord/tenants/${LUCY}`, { email: 'lucy@right.test' }, { invite_token: 'demo-tenant' }),
  ],
  [
    'follows one after the addresses of several were corrected',
    LUCY,
    'landlord',
    correct('put', '/landlord/tenants/email/update', { tenants: [{ id: LUCY, email: 'l@right.test' }] }, { invite_token: 'demo-tenant' }),
  ],
  [
    'follows one after the address was corrected for a tax form',
    PAULA,
    'landlord',
    correct(
      'post',
      '/landlord/tax_forms/emails',
      { recipients: [{ id: PAULA, email: 'paula@right.test' }], recipient_type: 'professional' },
      { invite_token: 'demo-pro', role: 'professional' },
    ),
  ],
  [
    'has their former address, and asks to be connected',
    ETHAN,
    'pm',
    async (visit) => {
      // The address has to be free before askFor can sign a stranger up with it, so the move comes
      // first.
      await moveAway(visit);
      return askFor(visit);
    },
  ],
  [
    'has the address of a closed account, and asks to be connected',
    ETHAN,
    'pm',
    async (visit) => {
      const staff = await visit('staff');
      const deletion = { remove: { reason: 'As he asked' }, secret_word: 'Demo-word' };
      expect((await staff.put('/admin/users/4/delete', deletion)).status).toBe(200);
      // Only after 31 more days does somebody sign up with the address of the deleted account.
      await staff.post('/dev/clock', { minutes: 31 * MINUTES_PER_DAY });
      return askFor(visit);
    },
  ],
  [
    'has an address at which somebody was asked who has moved away from it',
    LUCY,
    'landlord',
    async (visit) => {
      const landlord = await visit('landlord');
      // Written with a capital here and without one at the sign-up below, so this covers addresses
      // that differ in case alone.
      await landlord.put(`/landlord/tenants/${LUCY}`, { email: 'Renter@demo.test' });
      expect((await landlord.post('/landlord/connections/request', { id: LUCY })).status).toBe(200);
      await moveAway(visit, 'renter');
      return signUp(visit, 'renter@demo.test');
    },
  ],
  [
    'has such an address, and asks to be connected',
    LUCY,
    'landlord',
    async (visit) => {
      const landlord = await visit('landlord');
      await landlord.put(`/landlord/tenants/${LUCY}`, { email: 'renter@demo.test' });
      await landlord.post('/landlord/connections/request', { id: LUCY });
      await moveAway(visit, 'renter');
      return askFor(visit, 'landlord', 'renter@demo.test');
    },
  ],
])('gives a contact with their leases to nobody who %s', async (_way, id, owner, tryTo) => {
  const visit: Visit = async (name) => {
    const visitor = client(`whose${stores}`);
    return name ? visitor.signIn(name) : visitor;
  };
  // Has to come before the first visit, as visit reads the number when it is called: the first row
  // works under whose1, the second under whose2.
  stores += 1;
  const book = await visit(owner);
  // Whatever this is at the start, it must be the same at the end, which suits contacts with and
  // without a connection.
  const who = async () => (await book.get(`/contacts/${id}`)).body.data.attributes.relation_id;
  const before = await who();
  const stranger = await tryTo(visit);
  // One way moves the clock on by 31 days, which the session from the start need not outlive.
  await book.signIn(owner);
  expect(await who()).toBe(before);
  const { body } = await stranger.get('/leases');
  // An unchanged relation_id doesn't show what the stranger can read, so the leases are asked for
  // too.
  expect(body.data).toEqual([]);
});

it('knows a tenant by the new address from then on, who still finds there what was asked at the old one', async () => {
  const visit: Visit = (name = 'landlord') => client('moved').signIn(name);
  const [landlord, pm, renter] = [await visit('landlord'), await visit('pm'), await visit('renter')];
  const waiting = async () => (await renter.get('/tenant/applications/invitations')).body.data.length;
  const before = await waiting();
  await landlord.put(`/landlord/tenants/${LUCY}`, { email: 'renter@demo.test' });
  await landlord.post('/landlord/connections/request', { id: LUCY });
  await moveAway(visit, 'renter');
  await moveAway(visit, 'tenant', 'ethan@new.test');
  // The contact in the book of pm follows the tenant to the new address without anything being
  // done by pm.
  expect((await pm.get(`/landlord/tenants/${ETHAN}`)).body).toMatchObject({ email: 'ethan@new.test', relation_id: 4, status: 2 });
  expect(await waiting()).toEqual(before);
  // Logs in by the new address, which shows that it works for that too, and answers with the fresh
  // token.
  renter.token = (await renter.post('/auth/login', { email: 'away@new.test', password: 'Demo-1234', fingerprint: 'x' })).body.access_token;
  expect((await answer(renter, { action: 'accept_connection' })).status).toBe(200);
  expect((await landlord.get(`/landlord/tenants/${LUCY}`)).body).toMatchObject({ email: 'away@new.test', relation_id: 20, status: 2 });
});

it('leaves a contact with whoever has applied from the invited address, when somebody else follows the link', async () => {
  const visit: Visit = (name) => (name ? client('link').signIn(name) : Promise.resolve(client('link')));
  const pm = await visit('pm');
  await pm.put(`/landlord/tenants/${AISHA}`, { email: 'jonah@new.test' });
  await pm.post('/landlord/connections/request', { id: AISHA });
  // Read before the renter moves, because that sends a mail of its own, which would then stand
  // first.
  const { link } = (await pm.get('/dev/mail')).body[0];
  await moveAway(visit, 'renter', 'jonah@new.test');
  expect((await pm.post(`/landlord/applications/${TYPED}/approve`, { action_type: 'only_this' })).status).toBe(200);
  await signUp(visit, 'eve@new.test', { invite_token: new URL(link).searchParams.get('invite_token') });
  // Eve came with a valid token, but user 20 had the invited address and an approved application
  // before her.
  expect((await pm.get(`/landlord/tenants/${AISHA}`)).body).toMatchObject({ relation_id: 20, email: 'jonah@new.test' });
});

it('offers all invitations that have waited at the address of a new account', async () => {
  const visit: Visit = (name) => (name ? client('several').signIn(name) : Promise.resolve(client('several')));
  const pm = await visit('pm');
  await pm.put(`/landlord/tenants/${AISHA}`, { email: 'lucy@new.test' });
  await pm.post('/landlord/connections/request', { id: AISHA });
  const lucy = await signUp(visit, 'lucy@new.test');
  // The sign-up alone has accepted what pm asked. The landlord's request waits in the feed and
  // takes an answer of its own.
  expect((await pm.get(`/landlord/tenants/${AISHA}`)).body).toMatchObject({ status: ContactStatus.Accepted });
  const asked = (await lucy.get('/feeds')).body.list.find(({ type }: { type: string }) => type === FeedType.TenantConnectionRequest);
  expect((await lucy.put(`/feeds/${asked.id}`, { action: 'accept_connection' })).status).toBe(200);
  expect((await (await visit('landlord')).get(`/landlord/tenants/${LUCY}`)).body).toMatchObject({ status: ContactStatus.Accepted });
});
