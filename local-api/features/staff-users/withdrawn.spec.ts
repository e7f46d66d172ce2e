/*
 * Checks what others still see and can do after staff suspend or delete somebody. The first two
 * tests use compare, which asks a set of questions, runs one staff action and asks them again, so
 * every expectation there is a pair of before and after. Clients opened under the same name within
 * a test see each other's changes. Date is frozen before the test API is set up, and time moves on
 * only through the request to the dev clock.
 */
import { MINUTES_PER_DAY } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

// One rent is due in the 33 days from here on.
vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-23T12:00:00Z') });
afterAll(() => void vi.useRealTimers());

const client = await testApi([
  ...[
    'accounting',
    'applications',
    'autopays',
    'contacts',
    'feed',
    'files',
    'fraud-score',
    'leads',
    'leases',
    'listing-matches',
    'listings',
  ],
  ...['maintenance', 'merchant-accounts', 'messenger', 'on-boarding', 'payment-provider', 'payments', 'properties', 'public-pages'],
  ...['renter-profiles', 'rentals', 'screenings', 'staff-users', 'team', 'timeline', 'websites'],
]);

/**
 * PM is the user who gets suspended, RENTER the one who is deleted, and TENANT the one whose
 * deletion is refused.
 */
const [PM, TENANT, RENTER] = [2, 4, 9600];
/**
 * This is the id of a transaction, not a sum: it goes into paths and transaction_id, while the
 * amount paid in the test is 999.
 */
const RENT = 9800;
const DELETE = { remove: { reason: 'Asked us to' }, secret_word: 'Demo-word' };

/** What a call answers before and after something has happened. */
async function compare(asked: Record<string, () => Promise<unknown>>, happen: () => Promise<unknown>): Promise<object> {
  // The questions run one after another in the order given, so one that writes, such as a payment,
  // is finished before the next is asked.
  const answers = async () => {
    const found: [string, unknown][] = [];
    for (const [what, ask] of Object.entries(asked)) found.push([what, await ask()]);
    return found;
  };
  const before = await answers();
  await happen();
  const after = Object.fromEntries(await answers());
  // Answers are paired by name: a site that gave 200 and then 404 becomes site: [200, 404].
  return Object.fromEntries(before.map(([what, answer]) => [what, [answer, after[what]]]));
}

/**
 * Returns a function instead of a started request, because compare has to send it twice. With a
 * body it posts, without one it gets.
 */
const status =
  (by: TestClient, path: string, body?: object): (() => Promise<number>) =>
  async () =>
    (await (body ? by.post(path, body) : by.get(path))).status;

it('leaves to others of a suspended landlord what they have with them, and lets nothing begin', async () => {
  const [visitor, support, tenant] = [
    client('suspended'),
    await client('suspended').signIn('support'),
    await client('suspended').signIn('tenant'),
  ];
  const found = await compare(
    {
      site: status(visitor, '/pages/sites/reed'),
      home: status(visitor, '/pages/www/rentals/1000010'),
      lease: status(tenant, '/leases/10101'),
      invoice: status(tenant, `/transactions/${RENT}`),
      // Whether online payment is offered is read from the user_meta that comes along with the
      // transaction, so the tenant learns it without asking for the landlord.
      isOffered: async () =>
        (await tenant.get(`/transactions/${RENT}?include=user.meta`)).body.included.find(
          ({ type }: { type: string }) => type === 'user_meta',
        ).attributes.payments.gateway.stripe_connect.is_active,
      payment: status(tenant, '/transactions/checkout/batch', { payments: [{ transaction_id: RENT, amount: 999 }] }),
    },
    () => support.put(`/admin/users/${PM}/suspend`, { suspend: true }),
  );
  expect(found).toEqual({
    site: [200, 404],
    home: [200, 404],
    lease: [200, 200],
    invoice: [200, 200],
    isOffered: [true, false],
    payment: [200, 422],
  });

  const taken = async (): Promise<number> => (await visitor.get('/dev/payments')).body.length;
  // Counted only after compare, whose first payment request is answered with 200. From here on, a
  // difference could come only from what happens while the clock moves.
  const before = await taken();
  await visitor.post('/dev/clock', { minutes: 33 * MINUTES_PER_DAY });
  const mails = (await visitor.get('/dev/mail')).body as { to: string; text: string }[];
  const told = mails.filter(({ to, text }) => to === 'tenant@demo.test' && text.includes('automatic payment'));
  // Comparing with a list of one also proves that exactly one such mail was sent. The s flag lets
  // .* run across line breaks in the text.
  expect(told.map(({ text }) => text)).toEqual([expect.stringMatching(/\$3,100\.00.*rested on that day\. Please pay it by hand/s)]);
  expect(await taken()).toBe(before);
});

it('shows a renter no more once staff have deleted them, which waits for what was paid online', async () => {
  const [support, pm] = [await client('deleted').signIn('support'), await client('deleted').signIn('pm')];
  const seen = async (): Promise<{ name: string; profile_url: string }[]> =>
    (await pm.get('/premium_leads?include=nestora.user')).body.included.flatMap((each: { type: string; attributes: never }) =>
      each.type === 'user' ? each.attributes : [],
    );
  // The greedy pattern cuts everything up to the last slash, so 'a/b/xyz' leaves 'xyz'. It has to
  // be read before the deletion, as the renter is no longer among the leads afterwards.
  const profile = (await seen()).find(({ name }) => name === 'Camille Durand')!.profile_url.replace(/.*\//, '');
  const found = await compare(
    {
      names: async () => (await seen()).map(({ name }) => name),
      page: status(client('deleted'), `/pages/www/renters/${profile}`),
    },
    () => support.put(`/admin/users/${RENTER}/delete`, DELETE),
  );
  expect(found).toEqual({ names: [['Ethan Brooks', 'Camille Durand'], ['Ethan Brooks']], page: [200, 404] });
  expect((await pm.put(`/user_renter_profiles/${profile}/lead`)).status).toBe(404);

  // The same request that worked for the renter is refused here with 422 and a message naming the
  // waiting time.
  const refused = await support.put(`/admin/users/${TENANT}/delete`, DELETE);
  expect([refused.status, refused.body.message]).toEqual([422, expect.stringContaining('90 days after its last online payment')]);
});

it('signs a team member out whom staff have deleted, and nobody else of the team', async () => {
  // All three sign in before the deletion, so that the last check is about sessions which already
  // exist.
  const [support, landlord, member] = await Promise.all(['support', 'landlord', 'member'].map((name) => client('left').signIn(name)));
  expect((await support!.put('/admin/users/3/delete', DELETE)).status).toBe(200);
  expect([(await member!.get('/auth/user')).status, (await landlord!.get('/auth/user')).status]).toEqual([401, 200]);
});
