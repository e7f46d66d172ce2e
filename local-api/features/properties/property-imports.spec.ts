import { type TestClient, testApi } from '../../testing/test-api';
import { propertyImport } from './property-imports';

const client = await testApi(['contacts', 'files', 'imports', 'leases', 'properties']);
const document = (type: string, attributes: object) => ({ data: { type, attributes } });
const fields = Object.keys(propertyImport.titles);

const elm = {
  property_name: 'Elm Court',
  unit_number: '1',
  street_address: '12 Elm Street',
  city: 'Austin',
  state: 'TX',
  zip: '78704',
  country: 'US',
  currency: 'USD',
  unit_type: 'Apartment',
};

async function map(by: TestClient, rows: readonly Record<string, unknown>[]) {
  const body = new FormData();
  const lines = [fields, ...rows.map((row) => fields.map((field) => row[field] ?? ''))];
  body.set('file', new File([lines.map((line) => line.map((cell) => `"${String(cell)}"`).join(',')).join('\n')], 'homes.csv'));
  const { id: file_id } = (await by.post('/files?type=26', body)).body;
  const { id } = (await by.post('/imports', document('import', { file_id, type: 'property' }))).body.data;
  const mapped_titles = Object.fromEntries(fields.map((field, column) => [field, column]));
  return { id, answer: await by.put(`/imports/${id}/mapping`, document('import', { mapped_titles, import_first_row: false })) };
}

const passTime = (by: TestClient) => by.post('/dev/clock', { minutes: 0 });

async function rowsOf(by: TestClient, id: string) {
  await passTime(by);
  const { data } = (await by.get(`/import_rows?filter[import_id]=${id}`)).body;
  return data.map((row: { id: string; attributes: object }) => ({ id: row.id, ...row.attributes }));
}

async function take(by: TestClient, id: string) {
  expect(await by.put(`/imports/${id}/start`, document('import', { status: 'started' }))).toMatchObject({ status: 200 });
  await passTime(by);
}

interface Option {
  type: number;
  units: { value: string }[];
}

/** The kind and the units of each property with this name. */
async function homes(by: TestClient, name: string) {
  const { list } = (await by.get(`/landlord/property/filter?with_units=1&search=${encodeURIComponent(name)}`)).body;
  return list.map(({ type, units }: Option) => [type, units.map(({ value }) => value)]);
}

it('understands what people write', async () => {
  const by = await client().signIn('landlord');
  const { id } = await map(by, [
    { ...elm, unit_type: 'parking space', beds: 'n/a', baths: 'none', deposit: 'no', price: '$1,200.00', country: 'USA', currency: '$' },
    {
      ...elm,
      unit_number: '2',
      beds: 'Studio',
      baths: '2.5',
      price: '1200',
      country: 'United States of America',
      currency: 'usd',
      deposit: '0',
      unit_size: '1,000 sq. ft',
    },
    { ...elm, unit_number: '3', unit_type: 'House', beds: '12', baths: '0', year: '1998' },
    { ...elm, unit_number: '4', beds: 'n/a', year: 'old', unit_type: 'Castle', street_address: '12' },
    { ...elm, unit_number: '5', state: 'Freedonia' },
  ]);
  const [parking, flat, house, castle, abroad] = await rowsOf(by, id);
  const place = { country: 'US', currency: 'USD' };
  expect(parking).toMatchObject({
    errors: {},
    mapped_data: { ...place, units: [{ type: 9, price: 1200, bedrooms: null, deposit: null }] },
  });
  expect(flat).toMatchObject({ errors: {}, mapped_data: { ...place, units: [{ size: 92.9, price: 1200, bedrooms: 1, bathrooms: 7 }] } });
  expect(house).toMatchObject({ errors: {}, mapped_data: { year: 1998, units: [{ type: 4, bedrooms: 11, bathrooms: 1 }] } });
  expect(Object.keys(castle.errors).sort()).toEqual(['address1', 'units.0.bedrooms', 'units.0.type', 'year']);
  expect(Object.keys(abroad.errors)).toEqual(['state']);
});

it('makes one property of rows with the same name and address', async () => {
  const by = await client().signIn('landlord');
  const boston = { ...elm, city: 'Boston', state: 'MA', zip: '02108' };
  const { id } = await map(by, [
    boston,
    { ...boston, property_name: 'ELM COURT ', unit_number: '2', zip: '2108' },
    { ...elm, property_name: 'Elm Cottage' },
  ]);
  await take(by, (await rowsOf(by, id)) && id);
  expect(await homes(by, 'Elm Court')).toEqual([[2, ['1', '2']]]);
  expect(await homes(by, 'Elm Cottage')).toEqual([[1, ['1']]]);
});

it('refuses the second unit of one name, and lets a row choose between a known property and a new one', async () => {
  const by = await client().signIn('landlord');
  const ash = { ...elm, property_name: 'Ash Court' };
  const first = await map(by, [ash, ash, { ...ash, unit_number: '2' }]);
  const [, doubled] = await rowsOf(by, first.id);
  expect(doubled.errors).toEqual({ 'units.0.name': ['Another unit of this property has this name.'] });
  await by.delete(`/import_rows?import_id=${first.id}&row_ids=${doubled.id}`);
  await take(by, first.id);

  const second = await map(by, [{ ...ash, unit_number: '3' }, ash, { ...ash, unit_number: '5' }]);
  const [added, ...others] = await rowsOf(by, second.id);
  expect(added).toMatchObject({ status: 'valid', mapped_data: { property_id: expect.any(Number), import_to_existing: true } });
  expect(others[0].errors).toHaveProperty(['units.0.name']);
  for (const { id, mapped_data } of others) {
    const changed = document('import_row', { mapped_data: { ...mapped_data, import_to_existing: false } });
    await by.put(`/import_rows/${id}`, changed);
  }
  expect((await rowsOf(by, second.id)).map(({ status }: { status: string }) => status)).toEqual(['valid', 'valid', 'valid']);
  await take(by, second.id);
  expect(await homes(by, 'Ash Court')).toEqual([
    [2, ['1', '2', '3']],
    [2, ['1', '5']],
  ]);

  const third = await map(by, [{ ...ash, unit_number: '6' }]);
  const [{ id, mapped_data }] = await rowsOf(by, third.id);
  await by.put(`/import_rows/${id}`, document('import_row', { mapped_data: { ...mapped_data, import_to_existing: false } }));
  await rowsOf(by, third.id);
  await take(by, third.id);
  expect(await homes(by, 'Ash Court')).toHaveLength(3);
});

it('sends a file back in which most addresses are wrong', async () => {
  const by = await client().signIn('landlord');
  const { answer } = await map(by, [elm, { ...elm, city: '' }, { ...elm, street_address: '14' }]);
  expect(answer).toMatchObject({ status: 422, body: { code: 'too_many_address_errors' } });
});
