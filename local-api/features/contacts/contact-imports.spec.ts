import { ImportErrorCode } from '@app/ui/import/import-record';
import { type TestClient, testApi } from '../../testing/test-api';
import type { ImportKind } from '../imports/import-kind.part';
import { clientImport, ownerImport, professionalImport, tenantImport } from './contact-imports';

const client = await testApi(['contacts', 'files', 'imports', 'leases', 'properties']);
const document = (type: string, attributes: object) => ({ data: { type, attributes } });
const passTime = (by: TestClient) => by.post('/dev/clock', { minutes: 0 });

async function upload(by: TestClient, type: string, lines: readonly (readonly unknown[])[]) {
  const body = new FormData();
  body.set('file', new File([lines.map((line) => line.map((cell) => `"${String(cell ?? '')}"`).join(',')).join('\n')], 'people.csv'));
  const { id } = (await by.post('/files?type=26', body)).body;
  return by.post('/imports', document('import', { file_id: id, type }));
}

/** Its rows, once they are checked. */
async function check(by: TestClient, { type, titles }: Pick<ImportKind, 'type' | 'titles'>, rows: readonly (readonly unknown[])[]) {
  const { id } = (await upload(by, type, [Object.values(titles), ...rows])).body.data;
  const mapped_titles = Object.fromEntries(Object.keys(titles).map((key, column) => [key, column]));
  await by.put(`/imports/${id}/mapping`, document('import', { mapped_titles, import_first_row: false }));
  await passTime(by);
  const { data } = (await by.get(`/import_rows?filter[import_id]=${id}`)).body;
  return { id, rows: data.map(({ attributes }: { attributes: object }) => attributes) };
}

it.each([
  ['tenants', 'landlord', tenantImport, '/landlord/tenants/filter?take=99'],
  ['owners', 'pm', ownerImport, '/landlord/owners/filter?take=99'],
  ['service pros', 'landlord', professionalImport, '/landlord/professionals/filter?take=99'],
  ['clients', 'pro', clientImport, '/professional/contacts/filter?take=99'],
])('takes the example file of %s over as it is', async (_whose, account, kind, list) => {
  const by = await client().signIn(account);
  const { id, rows } = await check(by, kind, kind.examples);
  expect(rows).toMatchObject([{ status: 'valid' }, { status: 'valid' }]);
  await by.put(`/imports/${id}/start`, document('import', { status: 'started' }));
  await passTime(by);
  const names = (await by.get(list)).body.list.map(({ name }: { name: string }) => name);
  expect(names).toEqual(expect.arrayContaining(['Anna Keller', 'Marcus Hale']));
});

it('understands what people write, and tells what it doesn’t', async () => {
  const { titles } = professionalImport;
  const person = { firstName: 'Ada', lastName: 'Wolf' };
  const written = [
    { ...person, category: 'cleaning: ', sub_category: 'Window cleaning.', phone: '(512) 555-0141', country: 'U.S.A.', zip: '2108' },
    {
      ...person,
      category: 'Cleaning',
      sub_category: 'Roofs',
      phone: '+44 20 7946 0812',
      website: 'no site',
      email_2: `${'x'.repeat(30)}@a.test`,
    },
  ];
  const toLine = (row: Record<string, string>) => Object.keys(titles).map((key) => row[key]);
  const { rows } = await check(await client().signIn('landlord'), professionalImport, written.map(toLine));
  expect(rows[0]).toMatchObject({ status: 'valid', mapped_data: { category: 109, phone: '15125550141', country: 'US', zip: '02108' } });
  expect(rows[1]).toMatchObject({ mapped_data: { category: 'Cleaning / Roofs', phone: '442079460812' } });
  expect(Object.keys(rows[1].errors).sort()).toEqual(['category', 'email_2', 'website']);
  expect(rows[1].errors.category).toEqual(['This is no sub-category of "Cleaning".']);
});

it('makes a contact of each of two who share an address, and takes nobody who is yet to be born', async () => {
  const landlord = await client().signIn('landlord');
  const toLine = (row: Record<string, string>) => Object.keys(tenantImport.titles).map((key) => row[key]);
  const email = 'the.moreaus@example.com';
  const couple = [
    { firstName: 'Claire', lastName: 'Moreau', email },
    { firstName: 'Hugo', lastName: 'Moreau', email },
  ];
  // Hugo has had two leases.
  const { id, rows } = await check(landlord, tenantImport, [...couple, couple[1]!].map(toLine));
  expect(rows).toMatchObject([{ status: 'valid' }, { status: 'valid' }, { status: 'valid' }]);
  await landlord.put(`/imports/${id}/start`, document('import', { status: 'started' }));
  await passTime(landlord);
  const { list } = (await landlord.get('/landlord/tenants/filter?take=99')).body;
  const names = list.map(({ name }: { name: string }) => name).filter((name: string) => name.endsWith('Moreau'));
  expect(names.sort()).toEqual(['Claire Moreau', 'Hugo Moreau']);

  const child = { firstName: 'Lou', lastName: 'Moreau', email };
  const again = await check(landlord, tenantImport, [...couple, child].map(toLine));
  const joins = again.rows.map(({ mapped_data }: { mapped_data: object }) => mapped_data);
  expect(joins).toMatchObject([{ import_to_existing: true }, { import_to_existing: true }, { import_to_existing: false }]);

  const wrong = ['01/02/2999', '1.2.1990'].map((birthday) => ({ firstName: 'Ada', lastName: 'Wolf', birthday }));
  const checked = await check(landlord, tenantImport, wrong.map(toLine));
  expect(checked.rows.map(({ errors }: { errors: object }) => errors)).toEqual([
    { birthday: ['Must not be in the future.'] },
    { birthday: ['Must be a date, as MM/DD/YYYY.'] },
  ]);
});

it.each([
  ['pro', 'tenants'],
  ['tenant', 'clients'],
  ['landlord', 'clients'],
])('keeps a %s from importing %s', async (account, type) => {
  expect((await upload(await client().signIn(account), type, [['First name'], ['Ada'], ['Ben']])).status).toBe(403);
});

it('adds to somebody who is there already, unless a new contact is wanted', async () => {
  const landlord = await client().signIn('landlord');
  const names = async () => (await landlord.get('/landlord/owners/filter?take=99')).body.list.map(({ name }: { name: string }) => name);
  const bring = async (import_to_existing?: boolean) => {
    const { id, rows } = await check(landlord, ownerImport, ownerImport.examples);
    if (import_to_existing !== undefined) {
      const { data } = (await landlord.get(`/import_rows?filter[import_id]=${id}`)).body;
      const mapped_data = { ...data[0].attributes.mapped_data, import_to_existing };
      await landlord.put(`/import_rows/${data[0].id}`, document('import_row', { mapped_data }));
      await passTime(landlord);
    }
    await landlord.put(`/imports/${id}/start`, document('import', { status: 'started' }));
    await passTime(landlord);
    const count = (await names()).filter((name: string) => name === 'Anna Keller').length;
    return [rows[0].mapped_data.import_to_existing, count];
  };
  expect([await bring(), await bring(), await bring(false)]).toEqual([
    [null, 1],
    [true, 1],
    [true, 2],
  ]);
});

it('takes nobody twice from a file that is open in two tabs', async () => {
  const by = await client('tabs').signIn('landlord');
  const line = Object.keys(tenantImport.titles).map((key) => ({ firstName: 'Ada', lastName: 'Wolf' })[key]);
  const [first, second] = [await check(by, tenantImport, [line]), await check(by, tenantImport, [line])];
  const start = (id: string) => by.put(`/imports/${id}/start`, document('import', { status: 'started' }));
  expect([(await start(first.id)).status, (await start(second.id)).body.code]).toEqual([200, ImportErrorCode.NotAvailable]);
  await passTime(by);
  // Its rows are checked anew once the first import is done.
  await passTime(by);
  expect((await start(second.id)).status).toBe(200);
  await passTime(by);
  const { list } = (await by.get('/landlord/tenants/filter?take=99')).body;
  expect(list.filter(({ name }: { name: string }) => name === 'Ada Wolf')).toHaveLength(1);
});
