/*
 * Tests maintenance requests over the HTTP interface, signed in as tenants, landlords, service
 * pros and others. The helpers build a report, send edits and read requests back; the tests
 * compare what different accounts get for the same request. As each account may know it by another
 * number, original_id is what links the answers. The tests cover who gets a request and who loses
 * it, which input is refused, how lists are edited, and deleting, printing and searching. Several
 * rely on ids and titles from the seeds.
 */
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { seeds } from '../../core/feature';
import { testApi } from '../../testing/test-api';
import { clients } from '../contacts/clients';
import { emptyClients } from '../contacts/empty-client';
import { type LeaseRow, leaseRoommates, leases } from '../leases/leases';

/** Jonah Pike has moved into Linden House by an application: he stands in the address book without being connected. */
const JONAH = 9100;
/**
 * The contact carries a relation_id although it is no more than a draft, which is the case the
 * second test needs: there is an account, but no connection.
 */
const jonah = { accountId: 1, role: UserClientRole.Tenant, firstName: 'Jonah', lastName: 'Pike', email: 'pike@mail.test', relation_id: 20 };
const client = await testApi(
  ['maintenance', 'equipment', 'properties', 'contacts', 'leases', 'messenger', 'files', 'team'],
  [
    seeds(clients, [JONAH, JONAH], (seeded) => [
      { ...emptyClients[UserClientRole.Tenant], ...jonah, id: JONAH, created_at: seeded.time() },
    ]),
    seeds(leaseRoommates, [JONAH, JONAH], (seeded) => {
      // The lease is looked up by its unit, so its number needn't be known here. If unit 101 had
      // no lease, taking the id apart would throw and no test would run.
      const [{ id: lease_id }] = seeded.by(leases, 'unit_id', 101) as [LeaseRow];
      return [{ id: JONAH, accountId: 1, lease_id, contact_id: JONAH, is_shared: true, is_insurance_required: false }];
    }),
  ],
);
const REQUESTS = '/maintenance_requests';

/**
 * The type checker alone reads this, so it may stand before the function it names.
 */
type Client = Awaited<ReturnType<typeof as>>;
const as = async (name: string) => client().signIn(name);

/**
 * A report that is complete except for its place. Cases add one wrong value to it, and the due
 * date of 3 January is refused because this one starts on the 4th.
 */
const tap = { title: 'Tap drips', category_id: 129, priority: 2, initiated_at: '2027-01-04' };
const documentOf = (attributes: object, relationships = {}) => ({ data: { type: 'maintenance_request', attributes, relationships } });
/**
 * Sends the report and sums up the answer. A refused report has no data, so its id is NaN and
 * errors holds the names of the fields; an accepted one has an empty errors list.
 */
const report = async (who: Client, attributes: object) => {
  const { status, body } = await who.post('/maintenances', documentOf({ ...tap, ...attributes }));
  return { status, id: Number(body.data?.id), errors: Object.keys(body.errors ?? {}), told: JSON.stringify(body) };
};
const edit = (who: Client, id: number, attributes: object, relationships?: object) =>
  who.patch(`/maintenances/${id}`, documentOf(attributes, relationships));
/**
 * The id may be the reader's own number or the original one. Included records come in one list, so
 * tests pick them by type.
 */
const find = (who: Client, id: number, include = 'tenants.user_client,equipment,materials') =>
  who.get(`/v2${REQUESTS}/${id}?include=${include}`);
/**
 * Asks for up to 100 at once, as a shorter page could hide the request a test looks for. Ids are
 * turned into numbers to compare with those from report.
 */
const listOf = async (who: Client, filter = '') => {
  const { body } = await who.get(`${REQUESTS}?take=100&fields[maintenance_request]=title,original_id&${filter}`);
  return body.data.map(({ id, attributes }: { id: string; attributes: object }) => ({ id: Number(id), ...attributes }));
};

/** Ethan Brooks lives in Linden House, which belongs to Olivia Bennett. */
const LINDEN = { property_id: 1, unit_id: 101 };

it('a tenant reports to the landlord, who knows the request by a number of its own', async () => {
  const [tenant, landlord, pm] = [await as('tenant'), await as('landlord'), await as('pm')];
  const { id } = await report(tenant, { ...LINDEN, entry_allowed: false, residence_alarm_code: '9182' });
  // The landlord's list has the request under another id; original_id is the number the tenant got
  // when reporting.
  const [known] = (await listOf(landlord)).filter(({ original_id }: { original_id: number }) => original_id === id);
  expect(known.id).not.toBe(id);
  // Either number will do, and neither helps anybody else.
  const answers = await Promise.all([find(landlord, known.id), find(landlord, id), find(tenant, id)]);
  // The landlord gets their own number back even when asking by the tenant's, while the tenant
  // keeps the original.
  expect(answers.map(({ body }) => Number(body.data.id))).toEqual([known.id, known.id, id]);
  // A landlord without a part in it is told that there is no such request, not that it is
  // forbidden.
  expect((await find(pm, id)).status).toBe(404);
  const [{ data, included }] = answers.map(({ body }) => body);
  // The tenant sent an alarm code but allowed no entry, so the code comes back as null.
  expect(data.attributes).toMatchObject({ author_id: 4, landlord_id: 1, original_id: id, residence_alarm_code: null, status: 1 });
  expect(included.find(({ type }: { type: string }) => type === 'userClient').attributes.name).toBe('Ethan Brooks');
  // Looks through all three answers as text, so the code can't hide in an included record or reach
  // even the tenant who wrote it.
  expect(JSON.stringify(answers)).not.toContain('9182');
});

it('a tenant who has moved in by an application stands on what they report, and nobody asks them to connect', async () => {
  const [renter, landlord] = [await as('renter'), await as('landlord')];
  const { id } = await report(renter, LINDEN);
  // Asks by the renter's number, which the landlord may use as well.
  const { body } = await find(landlord, id);
  expect(body.included.find(({ type }: { type: string }) => type === 'userClient').attributes.name).toBe('Jonah Pike');
  // Sharing with somebody who isn't connected would ask them to connect, as the next test shows.
  // For the author of a report the contact has to stay a draft.
  expect((await landlord.get(`/landlord/connections/${JONAH}`)).body.status).toBe(ContactStatus.Draft);
});

it('whoever shares it gives it to connected people, with a conversation, and asks the others to connect', async () => {
  const [pm, tenant] = [await as('pm'), await as('tenant')];
  // Ends one of two connections first, so that the same report goes to a connected contact, 211,
  // and to one that isn't, 212.
  await pm.delete('/landlord/connections/212');
  const people = [211, 212].map((contact) => ({ item: { id: contact }, shared: true }));
  const { id } = await report(pm, { property_id: 101, tenants: people });
  const [theirs] = (await listOf(tenant)).filter(({ original_id }: { original_id: number }) => original_id === id);
  expect(theirs).toBeDefined();
  expect((await find(tenant, theirs.id, 'thread,unit,property')).body.data.relationships.thread.data).not.toBeNull();
  expect((await pm.get('/landlord/connections/212')).body.status).toBe(1);
  // Having a request isn't enough to edit it: the tenant can read this one but did not write it.
  expect((await edit(tenant, theirs.id, { title: 'Another one' })).status).toBe(403);

  // The connection ends, and comes back.
  await pm.delete('/landlord/connections/211');
  // What was shared with the tenant goes with the connection to the landlord who shared it.
  expect((await find(tenant, theirs.id)).status).toBe(404);
  const own = await report(tenant, LINDEN);
  await (await as('landlord')).delete('/landlord/connections/101');
  // What the tenant has reported stays with them, even though the landlord has removed the
  // contact.
  expect((await find(tenant, own.id)).status).toBe(200);
});

it('a service pro keeps own jobs to themselves', async () => {
  const [pro, pm] = [await as('pro'), await as('pm')];
  const address = { street_address: '9 Creek Road', city: 'Austin', state: 'TX', zip: '78704', country: 'US' };
  const { id } = await report(pro, { property: { name: '9 Creek Road', address }, client: { id: 604 } });
  const { body } = await find(pro, id, 'property,client');
  // The order counts here: the property comes before the client, as in the include parameter. The
  // client's name comes from the seeds, so any text will do.
  expect(body.included.map(({ attributes: { name } }: { attributes: { name: string } }) => name)).toEqual([
    '9 Creek Road',
    expect.any(String),
  ]);
  // There is no landlord on this job, so another account doesn't find it.
  expect((await find(pm, id)).status).toBe(404);
  expect((await listOf(pro, 'filter[client_id]=604')).map((request: { id: number }) => request.id)).toContain(id);
});

it("a service pro corrects the street of an own job, and moves nobody else's", async () => {
  const [pro, pm] = [await as('pro'), await as('pm')];
  const moved = { property: { address: { street_address: '12 Creek Road' } } };
  const place = async (who: Client, id: number) => (await find(who, id, 'property')).body.included[0].attributes;
  const own = await place(pro, 1301);
  expect((await edit(pro, 1301, moved)).status).toBe(200);
  // Only the street was sent. The city has to survive, and the name follows, since this seeded
  // place was named after its old street.
  expect(await place(pro, 1301)).toMatchObject({ name: '12 Creek Road', city: own.city, address1: '12 Creek Road' });
  // Read before the attempt, to show afterwards that a refused edit has left nothing behind.
  const home = await place(pm, 1201);
  expect((await edit(pro, 1201, moved)).body.errors).toHaveProperty('property');
  expect(await place(pm, 1201)).toEqual(home);
});

/**
 * Builds the lists that are one entry too long, such as 51 materials where 50 are allowed.
 */
const many = <Item>(count: number, item: (index: number) => Item) => Array.from({ length: count }, (_, index) => item(index));

// Each case breaks a single field of a report that is otherwise fine. The counts mark the limits
// from above: five pieces of equipment, ten tenants, 50 materials and three days still pass.
it.each([
  ['a unit of another property', 'pm', { property_id: 101, unit_id: 10201 }, 'unit_id'],
  ['the rental of somebody else', 'tenant', { property_id: 2, unit_id: 201 }, 'unit_id'],
  ['a tenant of another property', 'pm', { property_id: 101, tenants: [{ item: { id: 213 }, shared: true }] }, 'tenants'],
  ['equipment of another property', 'pm', { property_id: 101, equipment: [105] }, 'equipment'],
  ['a sixth piece of equipment', 'pm', { property_id: 101, equipment: many(6, (index) => 101 + index) }, 'equipment'],
  ['an eleventh tenant', 'pm', { property_id: 101, tenants: many(11, () => ({ item: { id: 211 }, shared: true })) }, 'tenants'],
  ['a 51st material', 'pm', { property_id: 101, materials: many(51, () => ({ name: 'Pipe', quantity: 1 })) }, 'materials'],
  ['an unknown category', 'pm', { property_id: 101, category_id: 99_999 }, 'category_id'],
  ['a fourth day', 'pm', { property_id: 101, available_on: many(4, () => ({ date: '2027-01-05', periods: ['8_12'] })) }, 'available_on'],
  ['a day without a time', 'pm', { property_id: 101, available_on: [{ date: '2027-01-05', periods: [] }] }, 'available_on'],
  ['an end before the beginning', 'pm', { property_id: 101, due: '2027-01-03' }, 'due'],
])('refuses %s, and names the field', async (_what, who, attributes, field) => {
  const user = await as(who);
  // The whole list of errors is compared, so a second complaint about another field fails the test
  // too.
  expect(await report(user, attributes)).toMatchObject({ status: 422, errors: [field] });
  // Validation takes the bare attributes, without the document around them, and has to name the
  // same field as saving does.
  const { body } = await user.post(`${REQUESTS}/validate`, { ...tap, ...attributes });
  expect(Object.keys(body.errors)).toEqual([field]);
});

it('an edit changes what was sent, and lists entry by entry', async () => {
  const pm = await as('pm');
  const { id } = await report(pm, {
    property_id: 101,
    materials: [{ name: 'Pipe', quantity: 2 }],
    tenants: [{ item: { id: 212 }, shared: false }],
    entry_allowed: true,
    residence_alarm_code: '55',
  });
  const rows = async () => (await find(pm, id)).body;
  // The change below must name the material by the id the server gave it, so that id is read
  // first.
  const [{ id: material }] = (await rows()).data.relationships.materials.data;
  await edit(pm, id, {
    priority: 4,
    materials: { added: { 1: { name: 'Valve', quantity: 1 } }, changed: { 0: { id: Number(material), quantity: 5 } } },
  });
  // A second edit with tenants alone: the first tenant must stay, and so must the materials of the
  // edit before.
  await edit(pm, id, { tenants: { added: { 1: { item: { id: 211 }, shared: true } } } });
  const { data, included } = await rows();
  // The edits never mentioned the title or the alarm code, so both keep their values.
  expect(data.attributes).toMatchObject({ priority: 4, title: 'Tap drips', residence_alarm_code: '55' });
  expect(data.relationships.tenants.data).toHaveLength(2);
  const told = included.filter(({ type }: { type: string }) => type === 'maintenance_request_material');
  // The pipe goes from 2 to 5 and keeps its name, which was not sent again; the valve is added
  // after it.
  expect(told.map(({ attributes }: { attributes: object }) => attributes)).toEqual([
    { name: 'Pipe', quantity: 5 },
    { name: 'Valve', quantity: 1 },
  ]);
  // Taking back the permission to enter also clears the stored code, as the last line checks.
  await edit(pm, id, { entry_allowed: false });
  expect((await edit(pm, id, { property_id: 102 })).status).toBe(422);
  expect((await rows()).data.attributes.residence_alarm_code).toBeNull();
});

// Request 1211 is archived in the seeds, so even an edit without any values is refused. Request
// 1201 is in progress and was written by a tenant, so for the landlord's side it fails both rules
// of mayDelete.
it.each([
  ['an owner reports nothing', 'owner', 'POST', '/maintenances', tap],
  ['nobody edits what is archived', 'pm', 'PATCH', '/maintenances/1211', {}],
  ['an open request that others have stays', 'pm', 'DELETE', `${REQUESTS}/1201`, undefined],
])('%s', async (_what, who, method, path, attributes) => {
  // Deleting has no attributes and sends no body, while the empty object still becomes a document.
  const { status } = await (await as(who)).ask(method, path, attributes && documentOf(attributes));
  expect(status).toBe(403);
});

it('deleting takes a request from the account that does it, and the last one takes it along', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  // Read before the landlord deletes, as the service pro knows the request by a number of their
  // own.
  const mine = (await listOf(pro)).find(({ original_id }: { original_id: number }) => original_id === 1202).id;
  // The request has a landlord and several accounts, so the status, which is resolved, is what
  // lets both sides delete it.
  expect((await pm.delete(`${REQUESTS}/1202`)).status).toBe(200);
  expect([(await find(pm, 1202)).status, (await find(pro, mine)).status]).toEqual([404, 200]);
  expect((await pro.delete(`${REQUESTS}/${mine}`)).status).toBe(200);
  expect((await find(pro, mine)).status).toBe(404);
});

it('keeps days at which somebody is home that two tabs add and remove', async () => {
  const pm = await as('pm');
  const day = (date: string) => ({ date, periods: ['8_12'] });
  const { id } = await report(pm, { property_id: 101, available_on: [day('2027-01-05'), day('2027-01-06')] });
  const days = async () => (await find(pm, id)).body.data.attributes.available_on as { id: number; date: string }[];
  const [first] = await days();
  // One tab removes by id and the other adds without knowing of it. The 5th goes, the 6th stays
  // and the 7th joins; if each edit sent the whole list, the later one would bring the removed day
  // back.
  await edit(pm, id, { available_on: { removed: [first!.id] } });
  await edit(pm, id, { available_on: { added: { 2: day('2027-01-07') } } });
  expect((await days()).map(({ date }) => date)).toEqual(['2027-01-06', '2027-01-07']);
});

it('prints a request for everybody who has it', async () => {
  const [pro, tenant] = [await as('pro'), await as('tenant')];
  const { body } = await pro.get(`${REQUESTS}/1201/print?file_url=1`);
  // The link is absolute, so only its path and query are used to fetch the file through the test
  // client.
  const { headers } = await pro.get(new URL(body.file_url).pathname + new URL(body.file_url).search);
  // The file name has to contain a word of the title, Kitchen tap drips.
  expect(headers).toMatchObject({ 'content-type': 'application/pdf', 'content-disposition': expect.stringContaining('Kitchen') });
  expect((await tenant.get(`${REQUESTS}/1203/print`)).status).toBe(404);
});

it('goes to whom the landlord has named for the property, and is theirs at once if they are connected', async () => {
  const [pm, pro] = [await as('pm'), await as('pro')];
  // The report names no assignee, so whoever turns up comes from the landlord's settings for
  // property 101.
  const { id } = await report(pm, { property_id: 101 });
  expect((await listOf(pro)).map(({ original_id }: { original_id: number }) => original_id)).toContain(id);
  expect((await find(pm, id, 'assignee.item')).body.included).toContainEqual(
    expect.objectContaining({ type: 'assignee_item', attributes: expect.objectContaining({ name: 'Diego Moreno' }) }),
  );
});

it('is found by names that the reader may know', async () => {
  const member = await as('member');
  // Tells only whether there is a hit, so the same three words can be tried before and after the
  // permissions change.
  const isFound = async (search: string) => (await listOf(member, `filter[search]=${search}`)).length > 0;
  // A service pro sees for whom they work.
  expect((await listOf(await as('pro'), 'filter[search]=Marcus')).length).toBeGreaterThan(0);
  const words = ['Bloom', 'Linden', 'Doorbell'];
  expect(await Promise.all(words.map(isFound))).toEqual([true, true, true]);
  // Leaves the member nothing but a view of work orders.
  await member.patch('/dev/accounts', {
    email: 'member@demo.test',
    permissions: [{ section: 'workorders', actions: { view: true } }],
  });
  // The title still matches, but the names don't: a hit would tell the member that such a name
  // exists.
  expect(await Promise.all(words.map(isFound))).toEqual([false, false, true]);
});
