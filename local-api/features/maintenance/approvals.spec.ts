/*
 * Plays owner approvals through the HTTP API, signed in as landlord, owner, tenant and others.
 * ask, decide and pending wrap the requests, and most tests compare the owner's pending count
 * before and after a step. The counts are relative because the demo data already holds approval
 * 1201, which waits for the same owner.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...['maintenance', 'equipment', 'properties', 'contacts', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'timeline', 'calendar', 'inspections', 'search', 'exports'],
]);
/**
 * Signs in on the shared client; the test that suspends an owner takes client('gone') instead.
 */
const as = async (name: string) => client().signIn(name);
type Client = Awaited<ReturnType<typeof as>>;

const PATH = '/maintenance_requests/owner_approvals';
const documentOf = (attributes: object) => ({ data: { type: 'maintenance_request_approval', attributes } });
/**
 * Two quotes are the fewest that are accepted. The second, 99.5, is the one approved further down.
 */
const bids = [{ amount: 120 }, { amount: 99.5 }];
/**
 * What is sent comes last in the spread, so a test overrides just the field it is about and the
 * rest stays valid.
 */
const ask = (who: Client, sent: object = {}) => who.post(PATH, documentOf({ maintenance_request_id: 1206, owner_id: 201, bids, ...sent }));
const pending = async (owner: Client) => (await owner.get('/statistics/owner_approvals')).body.meta.pending;
const decide = (who: Client, id: number, sent: object) => who.put(`${PATH}/${id}`, documentOf(sent));

// Each row spoils one field and names the key under which the error must come back. For the zero
// amount that is a path into the list, bids.0.amount.
it.each([
  ['a quote of nothing', { bids: [{ amount: 0 }, { amount: 5 }] }, 'bids.0.amount'],
  ['a single quote', { bids: [{ amount: 5 }] }, 'bids'],
  ['somebody who owns another property', { owner_id: 501 }, 'owner_id'],
  ['an owner who isn’t connected', { owner_id: 202 }, 'owner_id'],
])('refuses %s', async (_what, sent, field) => {
  expect(await ask(await as('pm'), sent)).toMatchObject({ status: 422, body: { errors: { [field]: [expect.any(String)] } } });
});

// The contact stays a connected owner of the property here, so it is the account's suspension that
// leads to the refusal.
it('asks no owner whose account is closed or suspended', async () => {
  const pm = await client('gone').signIn('pm');
  await pm.patch('/dev/accounts', { email: 'owner@demo.test', is_suspended: true });
  expect((await ask(pm)).body.errors.owner_id[0]).toMatch(/can’t answer now/);
});

it('an owner who is asked finds the request, and decides once', async () => {
  const [pm, owner, tenant] = [await as('pm'), await as('owner'), await as('tenant')];
  const before = await pending(owner);
  const { body } = await ask(pm);
  const id = Number(body.data.id);
  // The second ask gets 422 because the first still waits: a request has one pending approval at a
  // time.
  expect([await pending(owner), (await ask(pm)).status]).toEqual([before + 1, 422]);

  // The owner reads the request under a number of their own, so it is looked up by original_id
  // 1206 and then read by the id the owner was given.
  const list = await owner.get('/maintenance_requests?take=100&fields[maintenance_request]=original_id');
  const request = list.body.data.find((each: { attributes: { original_id: number } }) => each.attributes.original_id === 1206);
  const include = 'approval.bids,approval.approved_bid,approval.owner,approval.author';
  const read = async (who: Client, number: number) =>
    (await who.get(`/v2/maintenance_requests/${number}?include=${include}`)).body.included;
  const seen = await read(owner, request.id);
  expect(JSON.stringify(seen)).toContain('Marcus');
  const quotes = seen.filter(({ type }: { type: string }) => type === 'maintenance_request_approval_bid');
  expect(quotes.map(({ attributes }: { attributes: object }) => attributes)).toMatchObject(bids);

  // quotes[1] is the bid of 99.5. Its id is known only after reading, since the store gives it
  // out.
  const approved_bid_id = Number(quotes[1].id);
  // The order matters: the two refusals must leave the approval pending, or the valid decision
  // after them would fail. Once that one is in, declining and taking back both get 422.
  expect((await decide(tenant, id, { status: 'approved', approved_bid_id })).status).toBe(403);
  // 12010 isn't one of the two quotes just added, so the owner can't approve it here.
  expect((await decide(owner, id, { status: 'approved', approved_bid_id: 12010 })).status).toBe(422);
  expect((await decide(owner, id, { status: 'approved', approved_bid_id, comment: 'Soon, please' })).status).toBe(200);
  expect((await decide(owner, id, { status: 'declined' })).status).toBe(422);
  expect((await pm.delete(`${PATH}/${id}`)).status).toBe(422);
  // Back to the count from before the ask: the new approval added one and the decision took it
  // away.
  expect(await pending(owner)).toBe(before);
  expect(await read(pm, 1206)).toContainEqual(
    expect.objectContaining({
      type: 'maintenance_request_approval',
      attributes: expect.objectContaining({ status: 'approved', comment: 'Soon, please' }),
    }),
  );
});

it('what the landlord takes back waits no more, and is nobody else’s to take', async () => {
  const [pm, owner, landlord] = [await as('pm'), await as('owner'), await as('landlord')];
  const before = await pending(owner);
  // Another landlord gets 404 rather than 403, so the answer doesn't tell that the approval
  // exists.
  expect((await landlord.delete(`${PATH}/1201`)).status).toBe(404);
  expect((await pm.delete(`${PATH}/1201`)).status).toBe(200);
  // The count was taken while 1201 still waited, hence one less. A late answer from the owner is
  // refused as well.
  expect([await pending(owner), (await decide(owner, 1201, { status: 'declined' })).status]).toEqual([before - 1, 422]);
});

// Status 3 goes through the resolve route, 6 and 5 through a plain change of the request. Both
// ways must end the pending approval.
it.each([6, 3, 5])('asks nobody any more once the request is closed (%i)', async (status) => {
  const [pm, owner] = [await as('pm'), await as('owner')];
  const { body } = await ask(pm);
  // Taken after the ask, unlike in the tests above, so closing the request must bring it down by
  // one.
  const before = await pending(owner);
  const closed =
    status === 3
      ? await pm.put('/maintenance_requests/1206/resolve', { has_returned_key: true })
      : await pm.patch('/maintenances/1206', { data: { type: 'maintenance_request', attributes: { status } } });
  expect([closed.status, await pending(owner)]).toEqual([200, before - 1]);
  expect((await decide(owner, Number(body.data.id), { status: 'declined' })).status).toBe(422);
});

// Asks for file 94100 as an avatar to learn whether the member may read it: 200 when their
// sections include workorders, 422 when they have contacts alone.
it.each([
  ['requests', ['workorders'], 200],
  ['contacts alone', ['contacts'], 422],
])('gives quotes to those of the landlord’s people who see the request: %s', async (_what, sections, status) => {
  const member = await as('member');
  const permissions = sections.map((section) => ({ section, actions: { view: true } }));
  await member.patch('/dev/accounts', { email: 'member@demo.test', accountId: 2, permissions });
  expect((await member.patch('/common/account', { avatar: { id: 94_100 } })).status).toBe(status);
});
