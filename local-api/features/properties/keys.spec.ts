/*
 * Tests through the API where keys can hang, what becomes of them when their unit or house is
 * deleted, and how they are counted by property. The expected numbers rest on the seeded keys.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['properties', 'files']);

/**
 * Without an id the relationship is sent as null, which takes the key off that place.
 */
const reference = (type: string, id: number | null) => ({ data: id && { type, id: String(id) } });
const place = (property: number | null, unit: number | null = null) => ({
  data: { type: 'property_key', relationships: { property: reference('property', property), unit: reference('units', unit) } },
});

// House 101 has five keys of its own already. Unit 10201 belongs to 102, so it is refused with
// 103, and it has one key, as the three of the house itself don't count for it.
it.each([
  ['a sixth key of a house', 101, null, 422],
  ['a unit of another house', 103, 10201, 422],
  ['a unit with room', 102, 10201, 200],
  ['nothing', null, null, 200],
])('hangs a key at %s', async (_where, property, unit, status) => {
  const pm = await client().signIn('pm');
  const [free] = (await pm.get('/property/keys?filter[assignment_status]=unassigned')).body.data;
  expect((await pm.patch(`/property/keys/${free.id}`, place(property, unit))).status).toBe(status);
});

it('knows the keys of a house itself and those of its units, and frees them when it goes', async () => {
  const pm = await client('t1').signIn('pm');
  const free = async () => (await pm.get('/property/keys?filter[assignment_status]=unassigned')).body.meta.pagination.total;
  const keysOf = async (path: string) => (await pm.get(`${path}?include=keys`)).body.data.relationships.keys.data.length;
  // Nine keys hang at 102: three at the house and six at its units. Deleting unit 10201 frees one
  // and the house the other eight, so 10 becomes 19.
  expect([await keysOf('/property/102'), await keysOf('/units/10201'), await free()]).toEqual([3, 1, 10]);
  await pm.delete('/units/10201');
  await pm.delete('/property/102');
  expect(await free()).toBe(19);
});

it('groups keys by property, with their number', async () => {
  const pm = await client().signIn('pm');
  const counted = async (filter = '') => {
    const { data, included } = (await pm.get(`/property?filter[with_counts][]=keys&include=meta${filter}`)).body;
    return data
      .slice(0, 2)
      .map((property: { id: string; attributes: { name: string } }) => [
        property.attributes.name,
        included.find((meta: { id: string }) => meta.id === property.id).attributes.keys_count,
      ]);
  };
  // The one key of Cedar Row hangs at a unit, so the keys of units count for their property.
  expect(await counted()).toEqual([
    ['Cedar Row', 1],
    ['Fairview House', 1],
  ]);
  // The search narrows what is counted, and properties without a match drop out of the list.
  expect(await counted('&filter[with_counts_filters][keys][search]=maple%201b')).toEqual([['Maple Court', 1]]);
});
