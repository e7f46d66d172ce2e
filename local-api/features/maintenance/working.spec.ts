/*
 * Tests the working life of a maintenance request through the API: changes of status, resolving
 * with a report, assigning and sharing, materials, reviews, invoices and the mails that follow.
 * Landlord, service pro and tenant each act through their own sign-in. The same request can have a
 * different id for each reader, so the tests name it by its original number and translate that
 * with `numberOf` for the service pro and the tenant.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...['maintenance', 'equipment', 'feed', 'properties', 'contacts', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'timeline', 'calendar', 'inspections', 'search', 'exports'],
]);
const as = async (name: string) => client().signIn(name);
type Client = Awaited<ReturnType<typeof as>>;

const edit = (who: Client, id: number, attributes: object) =>
  who.patch(`/maintenances/${id}`, { data: { type: 'maintenance_request', attributes } });
/**
 * The assignee is included unless a test asks for something else.
 */
const find = async (who: Client, id: number, include = 'assignee.item') =>
  (await who.get(`/v2/maintenance_requests/${id}?include=${include}`)).body;
const statusOf = async (who: Client, id: number) => (await find(who, id)).data.attributes.status;
/**
 * The answer about the key is required, so it is filled in here. `report` is spread after it and
 * can override it, as the case with null does.
 */
const resolve = (who: Client, id: number, report: object = {}) =>
  who.put(`/maintenance_requests/${id}/resolve`, { has_returned_key: true, ...report });
/** By which the reader knows it. */
const numberOf = async (who: Client, original: number) => {
  // Searches the first 100 requests in the reader's list. If the request is not among them,
  // reading `id` of undefined throws, and one test below relies on that to show that it is gone.
  const { body } = await who.get('/maintenance_requests?take=100&fields[maintenance_request]=original_id');
  return Number(body.data.find((each: { attributes: { original_id: number } }) => each.attributes.original_id === original).id);
};
/**
 * The statuses as the API sends them. These tests do not use 4.
 */
const [New, InProgress, Resolved, Archived, Canceled, InReview] = [1, 2, 3, 5, 6, 7];

it('judges a change by the status that the request has by now', async () => {
  const pm = await as('pm');
  expect((await resolve(pm, 1203)).body).toMatchObject({ id: 1203, status: Resolved, meta: { is_reviewed: false } });
  // The request was resolved a moment ago, so the refusal has to name that status and not the one
  // it had before.
  const refused = await edit(pm, 1203, { status: Canceled });
  expect([refused.status, refused.body.message]).toEqual([422, expect.stringContaining('“Resolved” by now')]);
  expect(await statusOf(pm, 1203)).toBe(Resolved);
  expect((await resolve(pm, 1203)).status).toBe(422);
});

// The last column is the expected answer. The tenant who is not the author gets 403 because
// `moveTo` checks authorship before it judges the step itself, which would give 422.
it.each([
  ['the landlord takes a request out of the archive', 'pm', 1211, New, 200],
  ['nobody resolves without a report', 'pm', 1204, Resolved, 422],
  ['a service pro archives nothing of the landlord', 'pro', 1201, Archived, 422],
  ['a service pro starts to work', 'pro', 1208, InProgress, 200],
  ['a tenant cancels what they have reported', 'tenant', 1101, Canceled, 200],
  ['a tenant cancels nothing that others have reported', 'tenant', 1102, Canceled, 403],
])('%s', async (_what, who, original, status, expected) => {
  const user = await as(who);
  // 1211 is used as it stands; the other cases look up the user's own id first.
  expect((await edit(user, original === 1211 ? original : await numberOf(user, original), { status })).status).toBe(expected);
});

it('a landlord who reviews has the last word, and keeps the names of tenants', async () => {
  const [pro, landlord] = [await as('pro'), await as('landlord')];
  const id = await numberOf(pro, 1102);
  // Asks for every relation that could carry the tenant's name.
  const seen = await find(pro, id, 'author,tenants.user_client,assignee.item,property,meta');
  expect(seen.data.attributes.conf).toEqual({ show_tenant: false, should_be_reviewed: true });
  // Searches the whole answer as text, so a name in any included record would fail the test.
  expect(JSON.stringify(seen)).not.toMatch(/Ethan|Brooks|tenant@/);
  // A hidden name must not be found by searching either, or a hit would give the tenant away.
  expect((await pro.get('/maintenance_requests?filter[search]=Brooks&fields[maintenance_request]=title')).body.data).not.toContainEqual(
    expect.objectContaining({ id: String(id) }),
  );
  // The same call ends differently by role: the service pro's report puts the request in review, a
  // second one is refused, and the landlord's then resolves it.
  expect((await resolve(pro, id)).body.status).toBe(InReview);
  expect((await resolve(pro, id)).status).toBe(422);
  expect((await resolve(landlord, 1102)).body.status).toBe(Resolved);
});

it('a report keeps what the work took, and brings its last word to the others', async () => {
  const [pro, tenant] = [await as('pro'), await as('tenant')];
  const id = await numberOf(pro, 1201);
  // 9:00 to 11:30 matches the 2 hours and 30 minutes given as time spent.
  const work = { started_at: '2026-12-20 09:00:00', completed_at: '2026-12-20 11:30:00', time_spent: { hours: 2, minutes: 30 } };
  const materials = [
    { name: 'Washer', quantity: 2 },
    { name: 'Tape', quantity: 1 },
  ];
  const comment = { text: 'All <dry> again.', copy_to_messenger: true };
  expect((await resolve(pro, id, { work, materials, comment })).status).toBe(200);
  // Written under the service pro's id and read under the landlord's, so this also shows that the
  // report reaches the landlord's side.
  const { data, included } = await find(await as('pm'), 1201, 'materials');
  expect(data.attributes).toMatchObject({
    from: '2026-12-20 09:00:00',
    labor_time_hours: 2,
    labor_time_minutes: 30,
    has_returned_key: true,
  });
  expect(included.map(({ attributes }: { attributes: object }) => attributes)).toEqual(materials);
  const { body } = await tenant.get('/messenger/threads?channel=maintenance_requests');
  const said = body.data.map(({ last_message }: { last_message: { body: string } | null }) => last_message?.body);
  // The comment arrives as the last message of a conversation, with its angle brackets escaped.
  expect(said).toContain('All &lt;dry&gt; again.');
});

// Each report breaks one rule, and the answer must name that field alone. As all are refused, the
// cases can share one request.
it.each([
  ['without an answer about the key', { has_returned_key: null }, 'has_returned_key'],
  [
    'with an end before the start',
    { work: { started_at: '2026-12-20 09:00:00', completed_at: '2026-12-19 09:00:00' } },
    'work.completed_at',
  ],
  ['with no hours at all', { work: { time_spent: { hours: 0, minutes: 5 } } }, 'work.time_spent.hours'],
  ['with 60 minutes', { work: { time_spent: { minutes: 60 } } }, 'work.time_spent.minutes'],
])('refuses a report %s', async (_what, report, field) => {
  const { status, body } = await resolve(await as('pm'), 1204, report);
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
});

/**
 * `item` can add fields for the service pro, such as the address sent further down.
 */
const toPro = (id: number, item = {}) => ({ assignee: { item: { id, ...item }, type: 'UserClient', shared: true } });

it('goes from one service pro to another, with all that is shared', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  // A function and not a value, because the list is asked anew after each step.
  const has = async () => {
    const { body } = await pro.get('/maintenance_requests?take=100&fields[maintenance_request]=original_id');
    return body.data.some(({ attributes }: { attributes: { original_id: number } }) => attributes.original_id === 1206);
  };
  expect(await has()).toBe(false);
  expect((await edit(pm, 1206, toPro(205))).status).toBe(200);
  expect(await has()).toBe(true);
  // Takes the first entry of the mail list as the latest.
  const lastMail = async () => {
    const [{ subject, to }] = (await pm.get('/dev/mail')).body;
    return [to, subject];
  };
  // The assignee stays the same and only the sharing ends, so `assign` takes its branch for that
  // and sends the mail with that wording.
  expect((await edit(pm, 1206, { assignee: { ...toPro(205).assignee, shared: false } })).status).toBe(200);
  expect([await has(), await lastMail()]).toEqual([false, ['pro@demo.test', 'Marcus Reed has stopped sharing a request with you']]);
  // Shared again first, so that the next step takes the request from somebody who has it.
  await edit(pm, 1206, toPro(205));
  expect((await edit(pm, 1206, { assignee: null })).status).toBe(200);
  expect([await has(), (await find(pm, 1206)).data.relationships.assignee.data]).toEqual([false, null]);
  expect(await lastMail()).toEqual(['pro@demo.test', 'Marcus Reed has taken back a request']);
});

it('comes back to the service pro who has deleted it, once it is reopened', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  expect((await pro.delete(`/maintenance_requests/${await numberOf(pro, 1202)}`)).status).toBe(200);
  // A change that leaves the status alone must not bring the request back; the lookup after it
  // still throws.
  await edit(pm, 1202, { priority: 3 });
  await expect(numberOf(pro, 1202)).rejects.toThrow();
  // Reopening does bring it back, and its id is looked up afresh.
  await edit(pm, 1202, { status: New });
  expect(await statusOf(pro, await numberOf(pro, 1202))).toBe(New);
});

it('is not taken up again once the landlord has deleted it', async () => {
  // Signs in under `deleted` instead of the default, because later tests still need request 1202,
  // which the landlord deletes here.
  const [pm, pro] = [await client('deleted').signIn('pm'), await client('deleted').signIn('pro')];
  expect((await pm.delete('/maintenance_requests/1202')).status).toBe(200);
  // The service pro still has the request, but `moveTo` refuses to reopen it once the landlord is
  // no longer among its accounts.
  const { status, body } = await edit(pro, await numberOf(pro, 1202), { status: New });
  expect([status, body.message]).toEqual([422, expect.stringContaining('has deleted this request')]);
});

it('asks for an address before it shares with a service pro who has none, and keeps it', async () => {
  const pm = await as('pm');
  // This service pro has no address, so `reachable` asks for one under the field that the form
  // would fill.
  const refused = await edit(pm, 1206, toPro(445));
  expect([refused.status, Object.keys(refused.body.errors)]).toEqual([422, ['assignee.item.email']]);
  // The address sent along is stored with the contact, and the next read finds it there.
  expect((await edit(pm, 1206, toPro(445, { email: 'omar@roofs.test' }))).status).toBe(200);
  expect((await find(pm, 1206)).included.find(({ type }: { type: string }) => type === 'assignee_item').attributes.email).toBe(
    'omar@roofs.test',
  );
});

it('refuses a member who does not work with the property', async () => {
  const { status, body } = await edit(await as('landlord'), 1110, { assignee: { item: { id: 8000 }, type: 'User', shared: false } });
  expect([status, body.code]).toEqual([403, 'sub_admin.permissions.no_access_to_property']);
});

it('holds 50 materials, whoever adds them', async () => {
  const pm = await as('pm');
  const add = (id: number, materials: object[]) => pm.post(`/maintenance_requests/${id}/materials`, { materials });
  // This request is already full, so even a single nail is refused.
  expect((await add(1225, [{ name: 'Nail', quantity: 1 }])).status).toBe(422);
  const { body } = await add(1202, [{ name: 'Nail', quantity: 1 }]);
  // Two materials were there before, so the new one stands at index 2 and is the one deleted next.
  expect(body.materials).toHaveLength(3);
  expect((await pm.delete(`/maintenance_requests/1202/materials/${body.materials[2].id}`)).status).toBe(200);
  expect((await pm.delete('/maintenance_requests/1202/materials/3')).status).toBe(404);
});

it('a service pro is reviewed once, within two weeks', async () => {
  const pm = await as('pm');
  const review = async (id: number) =>
    (await pm.post('/maintenance_requests/reviews', { maintenance_request_id: id, rate: 5, text: 'Quick and clean.' })).status;
  // The calls run one after another, so the second for 1202 meets the review left by the first.
  expect([await review(1202), await review(1202), await review(1227), await review(1206)]).toEqual([200, 422, 422, 422]);
  expect((await find(pm, 1202, 'meta')).included[0].attributes.is_reviewed).toBe(true);
});

it('invoices belong to their request, and go when the landlord deletes it', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  const path = '/transactions?filter[item_category]=Workorder&filter[item_id]=';
  const count = async (who: Client, id: number) => (await who.get(`${path}${id}`)).body.data.length;
  // Looked up before the deletion, after which the service pro's list no longer has it.
  const own = await numberOf(pro, 1227);
  expect([await count(pm, 1227), await count(pro, own)]).toEqual([1, 1]);
  await pro.delete(`/maintenance_requests/${own}`);
  // The service pro deletes the request for themselves; the landlord keeps the invoice.
  expect(await count(pm, 1227)).toBe(1);
  const all = async () => (await pm.get('/transactions?filter[item_category]=Workorder')).body.data.length;
  const before = await all();
  await edit(pm, 1201, { status: Archived });
  await pm.delete('/maintenance_requests/1201');
  // Only the landlord's deletion takes an invoice along, and exactly one.
  expect(await all()).toBe(before - 1);
});

it('a service pro hears that nothing needs to be done any more, unless they never had the request', async () => {
  const pm = await as('pm');
  // Counts all such mails so far. The zero after the first cancellation therefore proves that the
  // one counted at the end comes from the second.
  const told = async () => {
    const { body } = await pm.get('/dev/mail');
    const isMeant = ({ subject, to }: Record<string, string>) => subject!.startsWith('Canceled: ') && to === 'pro@demo.test';
    return body.filter(isMeant).length;
  };
  await edit(pm, 1204, { status: Canceled });
  expect(await told()).toBe(0);
  await edit(pm, 1215, { status: Canceled });
  expect(await told()).toBe(1);
});
