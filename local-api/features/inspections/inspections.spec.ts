/*
 * Drives the inspection routes through test clients and checks statuses, bodies and mails against
 * the seeded rows. Each test uses a client name of its own: calls under the same name see each
 * other's changes, while item 1 can be signed under one name and deleted under another. The
 * helpers fetch an item, find a room in it, write a record and sign. Tests that sign a move-in
 * follow the same order: fill the rooms that are required, then sign with the latest updated_at.
 */
import sharp from 'sharp';
import { ImageType } from '@app/ui/services/media/image-type';
import { routes } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { userTable } from '../../core/user';
import { type TestClient, testApi } from '../../testing/test-api';

const features = [
  'contacts',
  'documents',
  'equipment',
  'exports',
  'file-manager',
  'files',
  'inspections',
  'leases',
  'maintenance',
  'messenger',
  'properties',
  'team',
  'timeline',
];
/**
 * Adds a route that suspends a user directly in the store, which the test of closed accounts
 * needs.
 */
const client = await testApi(features, [
  routes((api) => api.post('/suspend/:id', (call) => void call.store.change(userTable, call.id, { is_suspended: true }))),
]);

/**
 * Ids of leases. In the seeds OAK has just item 1, an unsigned move-in, LINDEN and CEDAR have no
 * inspection, and the two MAPLE leases have one of each kind.
 */
const [OAK, LINDEN, MAPLE_1A, CEDAR, MAPLE_2A] = [10101, 101, 10201, 10601, 10203];
/**
 * Ids of contacts: ETHAN goes with the lease OAK, ETHAN_AT_LINDEN with LINDEN.
 */
const [ETHAN, REBECCA, ETHAN_AT_LINDEN, PRIYA] = [211, 229, 101, 215];

/**
 * Wraps attributes as JSON:API wants them. Photos are taken out because they belong under
 * relationships, and without them that key is left out altogether.
 */
const document = (type: string, { photos, ...attributes }: Record<string, unknown>) => ({
  data: { type, attributes, ...(photos ? { relationships: { photos: { data: photos } } } : {}) },
});
/**
 * A move-in request that lacks just its lease and client. The attributes come last, so a case can
 * replace a default, as type: 'out' does.
 */
const request = (attributes: object) =>
  document('inspection_item', { type: 'in', required_sections: ['kitchen'], expired_at: '2099-01-01', ...attributes });

/**
 * Includes at once what the tests look up later: sections for roomOf, and the records, photos,
 * report and signature that are there after signing.
 */
const itemOf = async (from: TestClient, id: number | string) =>
  (await from.get(`/inspections/items/${id}?include=sections.records.photos,report,signature,inspection.items`)).body;

const signature = { initials: 'EB', is_draw: false, confirm_name: 'Ethan Brooks' };
/**
 * Reads updated_at right before signing, so that the signature refers to the latest state. The
 * changes come last, which lets a test hand in an older time and provoke a conflict.
 */
const sign = async (from: TestClient, id: number | string, changes = {}) => {
  const { updated_at } = (await itemOf(from, id)).data.attributes;
  return from.post(`/inspections/items/${id}/sign`, { signature, updated_at, ...changes });
};

/** By the name of the room: ids of seeds follow from the item and its place. */
const roomOf = async (from: TestClient, id: number | string, key: string) =>
  (await itemOf(from, id)).included.find((each: { attributes: { key?: string } }) => each.attributes.key === key).id;

/**
 * The room 'other' takes a title where the rest take a type. The attributes are spread last, so {
 * type: null } removes the default element.
 */
async function write(from: TestClient, id: number | string, key: string, attributes: object = {}) {
  const element = key === 'other' ? { title: 'Attic' } : { type: 'doors' };
  const section_id = await roomOf(from, id, key);
  return from.post('/inspections/records', document('inspection_record', { condition: 'good', section_id, ...element, ...attributes }));
}

// The cases share one store, so a refused request must leave nothing behind, and the two accepted
// ones stand last. OAK already has its seeded move-in: a second is refused at type, while a
// move-out is taken.
it.each([
  ['no room that must be filled', 'landlord', { lease_id: LINDEN, client_id: ETHAN_AT_LINDEN, required_sections: [] }, 'required_sections'],
  ['a day that is over', 'landlord', { lease_id: LINDEN, client_id: ETHAN_AT_LINDEN, expired_at: '2020-01-01' }, 'expired_at'],
  ['a lease of somebody else', 'pm', { lease_id: LINDEN, client_id: ETHAN }, 'lease_id'],
  ['a tenant of another lease', 'pm', { lease_id: OAK, client_id: PRIYA, type: 'out' }, 'client_id'],
  ['a tenant without an address', 'pm', { lease_id: CEDAR, client_id: REBECCA, client_email: '', type: 'out' }, 'client_email'],
  ['a second one of the same kind', 'pm', { lease_id: OAK, client_id: ETHAN }, 'type'],
  ['the first one of a lease', 'landlord', { lease_id: LINDEN, client_id: ETHAN_AT_LINDEN }, undefined],
  ['the other kind, without rooms and days', 'pm', { lease_id: OAK, client_id: ETHAN, type: 'out', required_sections: null }, undefined],
])('takes a request for %s, or says at which field it is wrong', async (_what, who, attributes, field) => {
  const landlord = await client('asking').signIn(who);
  const { status, body } = await landlord.post('/inspections/items', request(attributes));
  // Compares the fields as well as the status, so a request that is refused for some other reason
  // fails the test too.
  expect([status, Object.keys(body.errors ?? {})]).toEqual([field ? 422 : 200, field ? [field] : []]);
});

it('writes to a connected tenant, and invites anybody else under the address that is kept with the contact', async () => {
  const pm = await client('mail').signIn('pm');
  const ask = (lease_id: number, client_id: number, client_email: string) =>
    pm.post('/inspections/items', request({ lease_id, type: 'out', client_id, client_email }));
  const { id } = (await ask(OAK, ETHAN, 'else@new.test')).body.data;
  // The mail has gone out by now: its link with this id is still expected below.
  await pm.delete(`/inspections/items/${id}`);
  await ask(CEDAR, REBECCA, 'rebecca@new.test');
  const mails: { to: string; link: string }[] = (await pm.get('/dev/mail')).body;
  // Looks for both mails in whatever order. The connected tenant is written to at the address of
  // the contact, not at the one in the request.
  expect(mails.map(({ to, link }) => [to, new URL(link).pathname])).toEqual(
    expect.arrayContaining([
      ['tenant@demo.test', `/inspection/${id}/view/out`],
      ['rebecca@new.test', '/signup'],
    ]),
  );
  const emailOf = async (contact: number) => (await pm.get(`/contacts/${contact}`)).body.data?.attributes.email;
  // The address in a request is kept for the contact who has none, but doesn't replace that of a
  // connected tenant.
  expect([await emailOf(ETHAN), await emailOf(REBECCA)]).toEqual(['tenant@demo.test', 'rebecca@new.test']);
});

it('shows an inspection to the landlord and the tenant whom it names, with what is closed to tenants elsewhere', async () => {
  const [tenant, other, pm] = [
    await client('seen').signIn('tenant'),
    await client('seen').signIn('landlord'),
    await client('seen').signIn('pm'),
  ];
  const path = '/inspections/items/1?include=inspection.property,inspection.lease,inspection.client,inspection.recipient,inspection.sender';
  // Gives the included rows as sorted "type name" strings, leaving out those without a name, or
  // undefined when the answer has no data.
  const told = async (from: TestClient) => {
    const { data, included = [] } = (await from.get(path)).body;
    const names = included.map(
      (each: { type: string; attributes: { name?: string } }) => each.attributes.name && `${each.type} ${each.attributes.name}`,
    );
    return data && names.filter(Boolean).sort();
  };
  const shared = ['leases 1101', 'property Oak House'];
  // The same sender appears under a business name to the tenant and under a personal one to the
  // landlord, who in turn sees the tenant as a contact.
  expect(await told(tenant)).toEqual([...shared, 'user Ethan Brooks', 'user Reed Property Management']);
  expect(await told(pm)).toEqual([...shared, 'user Marcus Reed', 'userClient Ethan Brooks']);
  // With 404 instead of 403, the answer doesn't tell outsiders that the inspection exists.
  expect([(await other.get(path)).status, (await tenant.get('/inspections/items/2')).status]).toEqual([404, 404]);
  expect((await tenant.get('/inspections/items')).body.meta.pagination.total).toBe(1);
});

// All of them write to item 1, a move-in, which is the tenant's to fill. Each refused case differs
// from an accepted one in a single thing, so the status can be traced to it. A title of blanks
// counts as none.
it.each([
  ['the tenant', 'tenant', 'kitchen', {}, 200],
  ['the landlord, whose turn it is when the tenant leaves', 'pm', 'kitchen', {}, 403],
  ['an element without a name', 'tenant', 'kitchen', { type: null }, 422],
  ['a title where people write one', 'tenant', 'other', {}, 200],
  ['no title there', 'tenant', 'other', { title: ' ' }, 422],
  ['501 characters', 'tenant', 'kitchen', { description: 'x'.repeat(501) }, 422],
  ['somebody else’s photo', 'tenant', 'kitchen', { photos: [{ type: 'file', id: '1010' }] }, 422],
])('takes or refuses a record: %s', async (_what, who, room, attributes, expected) => {
  expect((await write(await client('writing').signIn(who), 1, room, attributes)).status).toBe(expected);
});

/**
 * Sends a real JPEG, drawn on the spot. Of the answer, the id links the photo to a record and the
 * token deletes it; the name Dent.jpg is what later checks look for.
 */
async function upload(from: TestClient): Promise<{ id: number; token: string }> {
  const form = new FormData();
  const picture = await sharp({ create: { width: 30, height: 20, channels: 3, background: '#999' } })
    .jpeg()
    .toBuffer();
  form.set('file', new File([new Uint8Array(picture)], 'Dent.jpg'));
  return (await from.post(`/files?type=${ImageType.InspectionRecordPhoto}`, form)).body;
}

it('is signed complete, as it was read, and once: then nobody changes any of it', async () => {
  const tenant = await client('signing').signIn('tenant');
  const pm = await client('signing').signIn('pm');
  const [photo, other] = [await upload(tenant), await upload(tenant)];
  await write(tenant, 1, 'living_room');
  await write(tenant, 1, 'kitchen');
  // The seeds require living room, kitchen and bathroom. Two are filled, so the refusal must name
  // the third.
  const missing = await sign(tenant, 1);
  const photos = [photo, other].map(({ id }) => ({ type: 'file', id: String(id) }));
  const { body: last } = await write(tenant, 1, 'bathroom', { photos });
  // Read before a photo is deleted. The deletion changes the inspection, so this time is out of
  // date and signing with it gives 409.
  const { updated_at } = (await itemOf(tenant, 1)).data.attributes;
  // Without its record.
  await tenant.delete(`/files/token/${other.token}`);
  const outdated = await sign(tenant, 1, { updated_at });
  expect([missing.status, missing.body.message, outdated.status]).toEqual([422, expect.stringContaining('Bathroom'), 409]);

  // The landlord tries first, while the item is still unsigned; afterwards a refusal could come
  // from the signature instead of the role.
  expect([(await sign(pm, 1)).status, (await sign(tenant, 1)).body.data.attributes.status]).toEqual([403, 'ready']);
  const path = `/inspections/records/${last.data.id}`;
  // These requests run side by side, which works because each must be refused and so none can
  // affect another. Promise.all keeps their order: the 403 belongs to the deletion of the photo by
  // its token, the fifth in the list.
  const writes = [
    sign(tenant, 1),
    write(tenant, 1, 'kitchen'),
    tenant.patch(path, document('inspection_record', { condition: 'fair' })),
    tenant.delete(path),
    tenant.delete(`/files/token/${photo.token}`),
    pm.patch('/inspections/items/1', document('inspection_item', { expired_at: '2099-01-01' })),
    pm.delete('/inspections/items/1'),
  ];
  expect((await Promise.all(writes)).map(({ status }) => status)).toEqual([422, 422, 422, 422, 403, 422, 422]);
  const { data, included } = await itemOf(pm, 1);
  const files = included.filter((each: { attributes: { ext?: string } }) => each.attributes.ext);
  const names = files.map((file: { attributes: { name: string } }) => file.attributes.name).sort();
  // Dent.jpg appears once, because the second photo was deleted before signing. The report and the
  // signature came with signing.
  expect(names).toEqual(['Dent.jpg', 'Move-in Inspection.pdf', 'Signature.png']);
  expect(data.attributes.signed_by).toBe('Ethan Brooks');
});

it('reports what is damaged for repair, which leads back to the inspection for landlord and tenant', async () => {
  const [tenant, pm] = [await client('repairs').signIn('tenant'), await client('repairs').signIn('pm')];
  const { id } = await upload(tenant);
  const photos = [{ type: 'file', id: String(id) }];
  // The description holds markup on purpose: the request must show it escaped, as plain text.
  await write(tenant, 1, 'kitchen', { type: 'refrigerator', condition: 'damaged', description: 'Dent & <b>scratch', photos });
  // Fair and with the flag off, so this record must not lead to a request.
  await write(tenant, 1, 'kitchen', { type: 'windows', condition: 'fair', need_to_create_mr: false });
  // The other required rooms, without which signing would be refused and nothing reported.
  await write(tenant, 1, 'living_room');
  await write(tenant, 1, 'bathroom');
  await sign(tenant, 1);
  const include = 'include=property,unit,files,inspection_record.inspection.recipient,inspection_record.inspection.client';
  for (const [who, person] of [
    [tenant, 'user'],
    [pm, 'userClient'],
  ] as const) {
    // Newest first and one row, so that the request made by signing comes back and not a seeded
    // one.
    const { data, included } = (await who.get(`/maintenance_requests?${include}&sort=-created_at&take=1`)).body;
    const named = (type: string) => included.find((each: { type: string }) => each.type === type)?.attributes.name;
    expect(data[0].attributes).toMatchObject({ title: 'Kitchen: Refrigerator', text: '<p>Dent &amp; &lt;b&gt;scratch</p>' });
    expect([data[0].relationships.inspection_record.data?.id, named('property'), named('file'), named(person)]).toEqual([
      '1',
      'Oak House',
      'Dent.jpg',
      'Ethan Brooks',
    ]);
  }
  // The request has a copy.
  for (const who of [tenant, pm]) expect((await who.get('/files?filter[search]=Dent')).body.data).toHaveLength(1);
  const found = (await pm.get('/inspections/items/1?include=sections.records.maintenance_request&fields[maintenance_request]=title')).body;
  const requests = found.included.filter(({ type }: { type: string }) => type === 'maintenance_request');
  // A single title also proves that the window led to no request.
  expect(requests.map(({ attributes }: { attributes: object }) => attributes)).toEqual([{ title: 'Kitchen: Refrigerator' }]);
});

it('expires with its last day, and goes on with a later one', async () => {
  const as = (name: string) => client('time').signIn(name);
  await write(await as('tenant'), 1, 'kitchen');
  // Item 1 was requested a day ago with ten days to go, so 30 days later it has expired.
  await client('time').post('/dev/clock', { minutes: 30 * MINUTES_PER_DAY });
  const [tenant, pm] = [await as('tenant'), await as('pm')];
  const status = async () => (await itemOf(pm, 1)).data.attributes.status;
  expect([await status(), (await write(tenant, 1, 'bathroom')).status]).toEqual(['expired', 422]);
  await pm.patch('/inspections/items/1', document('inspection_item', { expired_at: '2099-01-01' }));
  const { included } = await itemOf(pm, 1);
  const records = included.filter(({ type }: { type: string }) => type === 'inspection_record');
  // The one record is the kitchen from before the end; the bathroom was refused while the item was
  // expired. A later last day makes it pending again and loses nothing.
  expect([await status(), records.length]).toEqual(['pending', 1]);
});

it('tells tenants of another last day, and the landlord what is signed when the member who has asked for it has left', async () => {
  const as = (name: string) => client('left').signIn(name);
  const [tenant, pm, member] = [await as('tenant'), await as('pm'), await as('assistant')];
  const permissions = ['properties', 'leases', 'contacts'].map((section) => ({ section, actions: { view: true, create: true } }));
  await pm.patch('/dev/accounts', { email: 'assistant@demo.test', permissions });
  // The seeded move-in has to go first, since a lease takes no second one of the same kind.
  await pm.delete('/inspections/items/1');
  const { id } = (await member.post('/inspections/items', request({ lease_id: OAK, client_id: ETHAN }))).body.data;
  // From here on the sender has left the team, so the news of the signature must reach the
  // landlord instead.
  await pm.delete(`/landlord/team/${(await member.get('/auth/user')).body.user.id}`);
  const change = (attributes: Record<string, unknown>) => pm.patch(`/inspections/items/${id}`, document('inspection_item', attributes));
  await change({ expired_at: '2099-02-01' });
  // Changes the rooms but not the day, and must send no mail. It also leaves just one room to fill
  // before signing.
  await change({ required_sections: ['bathroom'] });
  await write(tenant, id, 'bathroom');
  await sign(tenant, id);
  const mails: { to: string; text: string }[] = (await pm.get('/dev/mail')).body;
  // The list of mails is newest first. Reversed, it follows the events: the request, the later
  // day, the signature.
  expect(mails.map(({ to, text }) => `${to}: ${text}`).reverse()).toEqual([
    expect.stringMatching(/^tenant@.* until January 1, 2099/),
    expect.stringMatching(/^tenant@.* until February 1, 2099/),
    expect.stringMatching(/^pm@.* Ethan Brooks has signed/),
  ]);
});

it('asks no tenant to record anything who has closed their account, while the landlord still records how they leave', async () => {
  const pm = await client('closed').signIn('pm');
  await pm.delete('/inspections/items/1');
  // User 4 is the account behind the contact ETHAN, as the refusal below shows.
  await pm.post('/suspend/4');
  const ask = async (type: string) =>
    (await pm.post('/inspections/items', request({ lease_id: OAK, client_id: ETHAN, type }))).body.errors?.client_id;
  expect([await ask('in'), await ask('out')]).toEqual([['Ethan Brooks can’t sign in any more. Choose somebody else.'], undefined]);
  // The accepted move-out sends nothing either.
  expect((await pm.get('/dev/mail')).body).toEqual([]);
});

it('lets members sign a move-out inspection only with the right to edit, and names nobody whom they may not see', async () => {
  const member = await client('member').signIn('assistant');
  const allow = (actions: object, ...sections: string[]) =>
    member.patch('/dev/accounts', { email: 'assistant@demo.test', permissions: sections.map((section) => ({ section, actions })) });
  // With just properties open to the member, the lease and the client are missing from what is
  // included, though the path asks for them.
  await allow({ view: true }, 'properties');
  const path = '/inspections/items/7?include=inspection.client,inspection.lease,inspection.property';
  const { data, included } = (await member.get(path)).body;
  expect(data.attributes.type).toBe('out');
  expect(included.map(({ type }: { type: string }) => type).sort()).toEqual(['inspection', 'property']);
  // Item 7 is the begun move-out of 10203, still unsigned. Viewing doesn't suffice to write; the
  // same call passes once edit is added.
  expect((await write(member, 7, 'bedroom')).status).toBe(403);
  await allow({ view: true, edit: true }, 'properties');
  // The array awaits its parts in turn, so the record is written before the signature. The seeds
  // require no rooms for a move-out, so one record doesn't hold it up.
  expect([(await write(member, 7, 'bedroom')).status, (await sign(member, 7)).body.data.attributes.signed_by]).toEqual([
    200,
    'Tessa Quinn',
  ]);
});

it('counts units by the same filter, and goes with its lease', async () => {
  const pm = await client('lanes').signIn('pm');
  // Takes the end of a query, such as [status]=expired, and gives the count of each unit that
  // comes back. totalOf puts the same text into the list of inspections.
  const unitsWith = async (filter: string) => {
    const path = `/units?take=99&include=meta&filter[with_counts][]=inspections&filter[with_counts_filters][inspections]${filter}`;
    const { included } = (await pm.get(path)).body;
    return (included as { attributes: { inspections_count: number } }[]).map(({ attributes }) => attributes.inspections_count);
  };
  const totalOf = async (filter: string) => (await pm.get(`/inspections/items?filter${filter}`)).body.meta.pagination.total;
  for (const filter of ['[status]=expired', '[search]=maple']) {
    const counts = await unitsWith(filter);
    // No unit may come with a count of 0, and the counts must add up to the total of the list.
    // This holds only while take=99 covers all matching units. An empty answer would make reduce
    // throw, as it has no initial value.
    expect([counts.includes(0), counts.reduce((sum, count) => sum + count)]).toEqual([false, await totalOf(filter)]);
  }
  const before = await totalOf(`[lease_id]=${MAPLE_1A}`);
  await pm.delete(`/landlord/leases/${MAPLE_1A}`);
  // Both inspections of the deleted lease are gone, while the two of MAPLE_2A remain, so the
  // deletion stays within its lease.
  expect([before, await totalOf(`[lease_id]=${MAPLE_1A}`), await totalOf(`[lease_id]=${MAPLE_2A}`)]).toEqual([2, 0, 2]);
});
