import { testApi } from '../../testing/test-api';

const client = await testApi(['properties', 'files', 'equipment']);

const PATH = '/property/equipment';
const reference = (type: string, id: number | null) => ({ data: id && { type, id: String(id) } });
const document = (attributes: object, property: number | null = null, unit: number | null = null) => ({
  data: {
    type: 'property_equipment',
    attributes,
    relationships: { property: reference('property', property), unit: reference('units', unit) },
  },
});

it.each([
  ['a sub-category, nowhere', {}, null, null, {}],
  ['a main category without others below', { category_id: 6 }, null, null, {}],
  ['a main category with others below', { category_id: 1 }, null, null, { category_id: expect.anything() }],
  ['no brand', { make: ' ' }, null, null, { make: expect.anything() }],
  ['too high a price', { price: 1_000_000_000 }, null, null, { price: expect.anything() }],
  ['a warranty of a day', { install_date: '2026-05-02', warranty_expiration_date: '2026-05-02' }, null, null, {}],
  [
    'a warranty that ends before it begins',
    { install_date: '2026-05-02', warranty_expiration_date: '2026-05-01' },
    null,
    null,
    { warranty_expiration_date: expect.anything() },
  ],
  ['a unit of the house', {}, 102, 10201, {}],
  ['a unit of another house', {}, 103, 10201, { unit: expect.anything() }],
  ['a house of somebody else', {}, 1, null, { property: expect.anything() }],
])('takes or refuses %s', async (_what, attributes, property, unit, errors) => {
  const pm = await client('t1').signIn('pm');
  const { status, body } = await pm.post(PATH, document({ make: 'Calderon', category_id: 10, ...attributes }, property, unit));
  expect([status, body.errors ?? {}]).toEqual([Object.keys(errors).length ? 422 : 200, errors]);
});

it('counts as its filters find', async () => {
  const pm = await client().signIn('pm');
  const names = ['total_count', 'unassigned_count', 'expire_soon_count'];
  const { meta } = (await pm.get(`${PATH}?take=1&${names.map((name) => `filter[with_meta][]=${name}`).join('&')}`)).body;
  const totalOf = async (filter: string) => (await pm.get(`${PATH}?filter${filter}`)).body.meta.pagination.total;
  expect([meta.total_count, meta.unassigned_count, meta.expire_soon_count]).toEqual([
    60,
    await totalOf('[assignment_status]=unassigned'),
    await totalOf('[warranty_status]=expire_soon'),
  ]);
  const boilers = await totalOf('[subcategory_id][]=10');
  expect([boilers > 0, (await totalOf('[category_id]=1')) > boilers]).toEqual([true, true]);
});

it('goes with its house, and stays there without its unit', async () => {
  const pm = await client('t2').signIn('pm');
  const { id } = (await pm.post(PATH, document({ make: 'Calderon', category_id: 10 }, 102, 10201))).body.data;
  const relations = async () => (await pm.get(`${PATH}/${id}?include=property,unit`)).body.data.relationships;
  await pm.delete('/units/10201');
  expect(await relations()).toMatchObject({ property: { data: { id: '102' } }, unit: { data: null } });
  await pm.delete('/property/102');
  expect((await pm.get(`${PATH}/${id}`)).status).toBe(404);
});

it('groups equipment by property, without houses that have none', async () => {
  const pm = await client().signIn('pm');
  const { total } = (await pm.get(`${PATH}?filter[category_id]=4&filter[assignment_status]=assigned`)).body.meta.pagination;
  const asked = 'filter[with_counts][]=equipment&filter[with_counts_filters][equipment][category_id]=4';
  const { included } = (await pm.get(`/property?${asked}&include=meta`)).body;
  const counts: number[] = included.map(({ attributes }: { attributes: { equipment_count: number } }) => attributes.equipment_count);
  expect(counts).not.toContain(0);
  expect([total > 0, counts.reduce((sum, count) => sum + count)]).toEqual([true, total]);
});
