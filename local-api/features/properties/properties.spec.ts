/*
 * Drives the property and unit endpoints through a test API with five features, and checks what
 * they find, accept, refuse and keep. Each test signs in by name and works on seeded records: the
 * landlord has property 1, the pm those from 101 on. Expected counts and names rest on those
 * seeds, so a new seed can change them. Most writes are checked by reading the record again, not
 * by the answer to the write.
 */
import sharp from 'sharp';
import { ImageType } from '@app/ui/services/media/image-type';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties']);
const signIn = (name: string) => client().signIn(name);

const home = {
  address1: '1 Oak Avenue',
  city: 'Austin',
  state: 'TX',
  zip: '78704',
  country: 'US',
  currency: 'USD',
  name: 'New home',
};
const names = ({ body }: { body: { data: { attributes: { name: string } }[] } }) => body.data.map(({ attributes }) => attributes.name);

// Archived properties are left out unless asked for: 26 and 2 make the 28 of "all". Filters given
// together must all hold. "oak house 78704" takes words from the name and the zip, which don't
// stand side by side in the searched text, so the words need not be adjacent.
it.each([
  ['', 26],
  ['?filter[display]=archived', 2],
  ['?filter[display]=all', 28],
  ['?filter[occupancy_status]=vacant', 8],
  ['?filter[search]=maple', 1],
  ['?filter[type]=2&filter[search]=austin', 2],
  ['?filter[search]=27+Oak+Avenue,+Austin', 1],
  ['?filter[search]=oak+house+78704', 1],
  ['?filter[search]=TX', 6],
])('finds properties with %s', async (query, count) => {
  // The total counts all matches, where the list may hold just one page of them.
  const { body } = await (await signIn('pm')).get(`/properties${query}`);
  expect(body.meta.pagination.total).toBe(count);
});

it('creates a property with all its units, or nothing', async () => {
  const landlord = await signIn('landlord');
  const unit = { name: '1', type: UnitType.Apartment, price: 900 };
  const before = (await landlord.get('/properties')).body.meta.pagination.total;
  // Two faults at once: a price of 0 is below the least of 1, and 26 custom amenities are over the
  // limit. Both have to be reported in one answer, the unit's under its index, counted from 0.
  const wrong = { units: [unit, { ...unit, price: 0 }], custom_amenities: Array.from({ length: 26 }, String) };
  const refused = await landlord.post('/property', { ...home, type: PropertyType.Multi, ...wrong });
  const errors = { 'units.1.price': [expect.any(String)], custom_amenities: [expect.any(String)] };
  expect(refused).toMatchObject({ status: 422, body: { errors } });
  // The first unit was valid, so an unchanged total shows that nothing is stored before everything
  // has been checked.
  expect((await landlord.get('/properties')).body.meta.pagination.total).toBe(before);

  const { body } = await landlord.post('/property', { ...home, type: PropertyType.Multi, units: [unit, { ...unit, name: '2' }] });
  expect(body).toMatchObject({ name: 'New home', units: [{ name: '1' }, { name: '2' }] });
});

// Full names and "d.c." become codes, and outside the United States a state stays as written.
// "constructor" is a key that plain objects inherit, so a careless lookup by name would find it.
it.each([
  [{ state: 'Texas' }, 'TX'],
  [{ state: 'd.c.' }, 'DC'],
  [{ state: 'Freedonia' }, undefined],
  [{ state: 'constructor' }, undefined],
  [{ state: 'Bavaria', country: 'DE' }, 'Bavaria'],
])('a home with %o is in %s', async (place, state) => {
  const landlord = await signIn('landlord');
  const created = await landlord.post('/property', { ...home, ...place, type: PropertyType.Multi });
  const changed = await landlord.ask('PUT', '/property/1', place);
  if (!state) {
    // The state must be the one field complained about, on creating as well as on changing.
    for (const { status, body } of [created, changed]) expect([status, Object.keys(body.errors)]).toEqual([422, ['state']]);
    return;
  }
  for (const id of [created.body.id, 1]) expect((await landlord.get(`/property/${id}`)).body.data.attributes).toMatchObject({ state });
});

it('keeps what a change leaves out, and what no form may set', async () => {
  const landlord = await signIn('landlord');
  // type, units and archived_at are sent but must have no effect on an existing property.
  // unit_single is merged into the unit: the price changes, and the size of 142 stays.
  const sent = { name: 'Linden Villa', type: PropertyType.Multi, units: [{}], archived_at: 'now', unit_single: { price: 2700 } };
  expect((await landlord.ask('PUT', '/property/1', sent)).status).toBe(200);
  const { data, included } = (await landlord.get('/property/1?include=unitSingle')).body;
  expect(data.attributes).toMatchObject({ name: 'Linden Villa', type: PropertyType.Single, city: 'Austin', archived_at: null });
  expect(included[0].attributes).toMatchObject({ price: 2700, size: 142 });
});

it('keeps the pictures of a property and of its units, also through changes that do not name them', async () => {
  // A real PNG is drawn in memory, so the upload needs no fixture file.
  const pm = await signIn('pm');
  const content = await sharp({ create: { width: 9, height: 6, channels: 3, background: '#41a541' } })
    .png()
    .toBuffer();
  const upload = async (type: ImageType) => {
    const body = new FormData();
    body.set('file', new File([new Uint8Array(content)], 'front.png'));
    return (await pm.post(`/files?type=${type}`, body)).body;
  };
  const [avatar, inside] = [await upload(ImageType.PropertyAva), await upload(ImageType.UnitImg)];
  await pm.ask('PUT', '/property/101', { avatar, unit_single: { gallery: [inside] } });
  // Names neither the avatar nor the gallery, which must not be read as removing them.
  await pm.ask('PUT', '/property/101', { year: 2005, unit_single: { price: 3200 } });
  const { included } = (await pm.get('/property/101?include=avatar,unitSingle,unitSingle.gallery')).body;
  // The unit is included too and has no token; the empty list drops it, which leaves the files.
  const tokens = included.flatMap(({ attributes }: { attributes: { token?: string } }) => attributes.token ?? []);
  // Sorted on both sides, as the order of included records doesn't matter here.
  expect(tokens.sort()).toEqual([avatar.token, inside.token].sort());
});

const several = { ...home, type: PropertyType.Multi };
const flat = (name: string) => ({ name, type: UnitType.Apartment });

// Unit names are compared without regard to case and outer spaces: " 1a" clashes with "1A", and
// the later one, at index 2, gets the error. The last column is the field refused, or undefined
// where the change must pass.
it.each([
  ['a new property', 'POST', '/property', { ...several, units: [flat('1A'), flat('2'), flat(' 1a')] }, 'units.2.name'],
  ['a further unit', 'POST', '/units', { ...flat('1a'), property_id: 102 }, 'name'],
  ['another name', 'PUT', '/units/10202', { name: '1A' }, 'name'],
  ['another currency where money is booked', 'PUT', '/property/101', { currency: 'GBP' }, 'currency'],
  ['another currency where there is none', 'PUT', '/property/112', { currency: 'GBP' }, undefined],
  ['the currency that it has', 'PUT', '/property/101', { currency: 'USD' }, undefined],
])('checks names of units, and the currency: %s', async (_what, method, path, body, field) => {
  const { status, body: answer } = await (await signIn('pm')).ask(method, path, body);
  expect([status, Object.keys(answer.errors ?? {})]).toEqual(field ? [422, [field]] : [200, []]);
});

it('archives only what nobody lives in, or is about to', async () => {
  const pm = await signIn('pm');
  expect((await pm.post('/property/101/archive')).status).toBe(422);
  // Nobody lives here yet, but a lease is coming. The number of the lease is left open by the
  // pattern.
  const { message } = (await pm.post('/property/128/archive')).body;
  expect(message).toMatch(/^Lease #\d+ is about to begin here\. Delete it first/);
  await pm.post('/property/115/archive');
  expect(names(await pm.get('/properties?filter[display]=archived'))).toContain('Almond Grove Home');
  // Deleting the archive entry brings the property back; the property itself stays.
  await pm.delete('/property/115/archive');
  expect(names(await pm.get('/properties?filter[display]=archived'))).not.toContain('Almond Grove Home');
});

it('finds the units of an archived property for whoever asks for that one, and names it in filters', async () => {
  const pm = await signIn('pm');
  const count = async (query: string) => (await pm.get(`/units?${query}`)).body.meta.pagination.total;
  // Asking for property 127 by id gives its two units although it is archived, while a search by
  // words leaves them out.
  expect([await count('filter[property]=127'), await count('filter[q]=riverside')]).toEqual([2, 0]);
  const { list } = (await pm.get('/landlord/property/filter?take=9999')).body;
  expect(list.at(-1)).toMatchObject({ name: 'Riverside Flats', archived_at: expect.any(String) });
});

it('deletes a property with its units, and never the only unit alone', async () => {
  const pm = await signIn('pm');
  // The unit of a single home can't go alone, as the property would be left without one.
  expect((await pm.delete('/units/10101')).status).toBe(422);
  await pm.delete('/property/110');
  expect((await pm.get('/units?filter[property]=110')).body.data).toEqual([]);
  expect((await pm.get('/units/11001')).status).toBe(404);
});

it.each([
  ['another landlord', 'pm', 'GET', '/property/1', 404],
  ['a tenant', 'tenant', 'POST', '/property', 403],
])('gives %s nothing', async (_who, name, method, path, status) => {
  // home has no type, yet the tenant gets 403 and not a complaint about the form. Somebody else's
  // property answers 404, as if it didn't exist.
  expect((await (await signIn(name)).ask(method, path, method === 'POST' ? home : undefined)).status).toBe(status);
});

// Search runs over the name as lists show it and over the address, ignoring case. "ondon, england"
// begins inside a word, so parts of words match too.
it.each([
  ['harbor tower 1a', ['1A']],
  ['linden', []],
  ['oak house', ['1']],
  ['Camden Mews, Unit 3', ['3']],
  ['unit 20a', ['20A']],
  ['ondon, england', ['1', '2', '3', '4']],
])('finds units as lists call them: "%s"', async (asked, found) => {
  expect(names(await (await signIn('pm')).get(`/units?filter[q]=${encodeURIComponent(asked)}`))).toEqual(found);
});
