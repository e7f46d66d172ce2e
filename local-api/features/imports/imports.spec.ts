import { cpSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ImportErrorCode, ImportEvent } from '@app/ui/import/import-record';
import { DataFolder } from '../../core/data';
import { invalid } from '../../core/errors';
import { routes, table } from '../../core/feature';
import { text } from '../../core/fields';
import type { Row } from '../../core/store';
import { hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';
import type { TestClient } from '../../testing/test-api';
import { importKind } from './import-kind.part';

/** No name twice: which only shows once the first of two rows is there. */
const names = new Set<string>();
const keyImport = importKind({
  type: 'key',
  titles: { name: 'Name*' },
  examples: [],
  fields: { name: text(50) },
  take: ({ name }) => {
    if (names.has(name)) throw invalid({ name: 'It exists.' });
    names.add(name);
  },
});

const data = new DataFolder();
const client = await testApi(['imports', 'files'], [keyImport], data);

const heard = hear(data.get('main'), await client().signIn('landlord'));

const document = (type: string, attributes: object) => ({ data: { type, attributes } });
const passTime = (by: TestClient) => by.post('/dev/clock', { minutes: 0 });

async function upload(by: TestClient, content: string, type = 'sample', name = 'homes.csv') {
  const body = new FormData();
  body.set('file', new File([content], name));
  const file = (await by.post('/files?type=26', body)).body;
  return by.post('/imports', document('import', { file_id: file.id, type }));
}

const columns = { name: 0, address: 1, city: null, state: 2, rent: 3, built: null };
const map = (by: TestClient, id: string, mapped_titles: object = columns) =>
  by.put(`/imports/${id}/mapping`, document('import', { mapped_titles, import_first_row: false }));

it('reads a file, checks its rows, lets them be corrected and deleted, and takes them over', async () => {
  const landlord = await client().signIn('landlord');
  const file = 'Name; Address; state* ;Rent\nAttic;1 Elm St;MA;900\nCellar;2 Elm St;;950\nShed;3 Elm St;MA;free\n';
  const { body } = await upload(landlord, file);
  expect(body.data.attributes).toMatchObject({ titles: ['Name', 'Address', 'state*', 'Rent'], mapped_titles: null });

  const { id } = body.data;
  const refused = await map(landlord, id, { ...columns, state: null });
  expect([refused.status, Object.keys(refused.body.errors)]).toEqual([422, ['mapped_titles.state']]);
  expect((await map(landlord, id)).body.data.attributes.mapped_titles).toEqual(columns);
  const list = async () => (await landlord.get(`/import_rows?filter[import_id]=${id}&sort=status`)).body;
  expect((await list()).meta.statuses).toEqual({ validating: 3, valid: 0, invalid: 0 });
  await passTime(landlord);
  expect(heard.at(-1)).toEqual({ event: ImportEvent.ValidationCompleted, data: { import_id: Number(id) } });
  const [cellar, shed] = (await list()).data;
  expect([cellar, shed].map(({ attributes }) => [attributes.row_number, Object.keys(attributes.errors)])).toEqual([
    [3, ['state']],
    [4, ['rent']],
  ]);

  const start = () => landlord.put(`/imports/${id}/start`, document('import', { status: 'started' }));
  expect((await start()).status).toBe(422);
  expect((await landlord.delete(`/import_rows?import_id=${id}&row_ids=${shed.id}`)).body).toMatchObject({ meta: { deleted: 1 } });
  await landlord.put(
    `/import_rows/${cellar.id}`,
    document('import_row', { mapped_data: { ...cellar.attributes.mapped_data, state: 'MA' } }),
  );
  await passTime(landlord);
  expect((await list()).meta.statuses).toEqual({ validating: 0, valid: 2, invalid: 0 });

  expect((await start()).status).toBe(200);
  expect((await upload(landlord, file)).body.code).toBe(ImportErrorCode.NotAvailable);
  await passTime(landlord);
  expect(heard.at(-1)).toEqual({ event: ImportEvent.Progress, data: { type: 'sample', percent: 100, started: true, left_out: [] } });
  expect((await upload(landlord, file)).status).toBe(200);
});

it('takes over what it can, and tells which rows are missing', async () => {
  const landlord = await client().signIn('landlord');
  const { id } = (await upload(landlord, 'Name\nAttic\nCellar\nAttic\n', 'key')).body.data;
  await map(landlord, id, { name: 0 });
  await passTime(landlord);
  await landlord.put(`/imports/${id}/start`, document('import', { status: 'started' }));
  vi.spyOn(console, 'error').mockReturnValueOnce();
  await passTime(landlord);
  expect([...names]).toEqual(['Attic', 'Cellar']);
  expect(heard.at(-1)).toEqual({ event: ImportEvent.Progress, data: { type: 'key', percent: 100, started: true, left_out: [4] } });
});

it('goes on where the application has ended, and takes each row once', async () => {
  const [folder, killed] = ['before-', 'after-'].map((name) => mkdtempSync(join(tmpdir(), name)));
  onTestFinished(() => [folder, killed].forEach((each) => rmSync(each!, { recursive: true })));
  const doors = table<Row & { name: string }>('door');
  const doorImport = importKind({
    type: 'door',
    titles: { name: 'Name*' },
    examples: [],
    fields: { name: text(50) },
    take({ name }, { store }) {
      // What a process leaves that is killed just now.
      if (name === 'Cellar' && !readdirSync(killed!).length) cpSync(folder!, killed!, { recursive: true });
      store.add(doors, { name });
    },
  });
  const list = routes((api) => api.get('/doors', { open: true }, ({ store }) => store.all(doors).map(({ name }) => name)));
  const run = async (place: string) => (await testApi(['imports', 'files'], [doorImport, list], new DataFolder(place)))('t1');

  const landlord = await (await run(folder!)).signIn('landlord');
  const { id } = (await upload(landlord, 'Name\nAttic\nCellar\nShed\n', 'door')).body.data;
  await map(landlord, id, { name: 0 });
  await passTime(landlord);
  await landlord.put(`/imports/${id}/start`, document('import', { status: 'started' }));
  await passTime(landlord);

  const after = await run(killed!);
  expect((await after.get('/doors')).body).toEqual(['Attic']);
  await after.post('/dev/clock', { minutes: 1 });
  expect((await after.get('/doors')).body).toEqual(['Attic', 'Cellar', 'Shed']);
  after.token = landlord.token;
  expect((await upload(after, 'Name\nGate\n', 'door')).status).toBe(200);
});

it.each([
  [ImportErrorCode.TooManyRows, 'Name\n'.repeat(10_000)],
  [ImportErrorCode.TooManyColumns, `${'Name;'.repeat(19)}Name\nAttic`],
  [ImportErrorCode.NotEnoughRows, `Name;Address;${'City'.repeat(300)}\n`],
])('refuses a file at once with the code %s', async (code, content) => {
  expect((await upload(await client().signIn('landlord'), content)).body.code).toBe(code);
});

it('refuses a damaged file', async () => {
  const { status, body } = await upload(await client().signIn('landlord'), 'PK\u0003\u0004', 'sample', 'homes.xlsx');
  expect([status, body.message]).toEqual([422, expect.stringContaining('damaged')]);
});

it('sends a file back whose addresses are mostly wrong', async () => {
  const landlord = await client().signIn('landlord');
  const { body } = await upload(landlord, `Name;Address;State;Rent\n${'Attic;x;MA;900\n'.repeat(80)}`);
  expect((await map(landlord, body.data.id)).body.code).toBe(ImportErrorCode.TooManyAddressErrors);
});

it('keeps files and rows from other accounts', async () => {
  const { body } = await upload(await client().signIn('landlord'), `Name;Address;State;Rent\n${'Attic;1 Elm St;MA;900\n'.repeat(60)}`);
  const other = await client().signIn('pm');
  expect((await map(other, body.data.id)).status).toBe(404);
  expect((await other.delete(`/import_rows?import_id=${body.data.id}&row_ids=1`)).status).toBe(404);
});
