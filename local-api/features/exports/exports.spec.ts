import { sum } from '@app/core/model/money';
import { ExportEvent, ExportableType } from '@app/features/exports/api/export-record';
import { DataFolder } from '../../core/data';
import { resource, seeds } from '../../core/feature';
import { readSheet } from '../../core/spreadsheet';
import { hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';
import { properties } from '../properties/properties';
import { listExport } from './list-export.part';

const data = new DataFolder();
const broken = listExport('broken_csv', 'broken', properties, {
  Name: () => {
    throw new Error('This one always fails.');
  },
});
const notes = resource({ type: 'short_note', visible: () => true });
/** More than any page has. */
const manyNotes = seeds(notes, () => Array.from({ length: 10_000 }, (_, index) => ({ id: index + 1 })));
const long = listExport('notes_csv', 'notes', notes, { Number: ({ id }) => id });
const client = await testApi(['accounting', 'contacts', 'exports', 'files', 'leases', 'properties'], [broken, long, manyNotes], data);

const heard = hear(data.get('main'), await client().signIn('landlord'));
const newest = () => (heard.at(-1)!.data as { export: { exportable: { file: { file_url: string } } } }).export;

const document = (attributes: object) => ({ data: { type: 'user_export', attributes } });

const getNewest = () => {
  const { pathname, search } = new URL(newest().exportable.file.file_url);
  return client().get(pathname + search);
};

it('makes a file of the rows that the list shows under its filter, and tells when it is ready', async () => {
  const landlord = await client().signIn('landlord');
  await landlord.put('/property/1', { name: '=HYPERLINK("http://bad.test")' });
  const sent = document({ search: 'austin', display: 'all', sort: '-name' });
  const { body } = await landlord.post('/exports/properties_csv', sent);
  expect(body.data.attributes).toEqual({ exportable: { id: expect.any(Number) }, meta: { name: 'properties', ext: 'csv' } });

  await landlord.post('/dev/clock', { minutes: 0 });
  const { id } = body.data.attributes.exportable;
  const exportable = { id, percent: 100, in_progress: false, name: 'properties', ext: 'csv', file: { name: 'properties.csv' } };
  expect(newest()).toMatchObject({ id, exportable_type: ExportableType.UserExport, exportable });

  const file = await getNewest();
  expect(file.headers['content-disposition']).toContain('attachment');
  const listed = (await landlord.get('/properties?filter[search]=austin&filter[display]=all&sort=-name&take=100')).body.data;
  const { rows } = readSheet(Buffer.from(file.body), 'csv', 100);
  expect(rows.slice(1).map(([name]) => name)).toEqual(listed.map(({ attributes }: { attributes: { name: string } }) => attributes.name));
  expect(file.body).toContain(`"'=HYPERLINK`);
});

it('exports invoices with the states of the list, in plain numbers that add up to what it shows', async () => {
  const landlord = await client().signIn('landlord');
  await landlord.post('/exports/transactions_csv', document({ category: ['expense', 'refund'], with_child_accounts: true, sort: '-date' }));
  await landlord.post('/dev/clock', { minutes: 0 });
  const [titles, ...rows] = readSheet(Buffer.from((await getNewest()).body), 'csv', 100).rows;
  const total = titles!.indexOf('Total');
  const { data: listed } = (await landlord.get('/transactions?filter[category][]=expense&filter[category][]=refund&take=100')).body;
  expect(listed.length).toBeGreaterThan(1);
  expect(sum(rows.map((row) => Number(row[total])))).toBe(
    sum(listed.map(({ attributes }: { attributes: { amount: number } }) => attributes.amount)),
  );
  expect(rows.map((row) => row[titles!.indexOf('Status')])).toContain('Overdue');
});

it('leaves out no row, however long the list is', async () => {
  const landlord = await client().signIn('landlord');
  await landlord.post('/exports/notes_csv', document({}));
  await landlord.post('/dev/clock', { minutes: 0 });
  expect(readSheet(Buffer.from((await getNewest()).body), 'csv', 20_000).rows).toHaveLength(10_001);
});

it.each([
  ['a list', 'keys_csv', {}],
  ['a filter', 'properties_csv', { colour: 'red' }],
])('refuses %s that it does not know at once', async (_what, type, filter) => {
  expect((await (await client().signIn('landlord')).post(`/exports/${type}`, document(filter))).status).toBe(501);
});

it('gives a team member no list without the right to see it', async () => {
  const member = await client().signIn('member');
  await member.patch('/dev/accounts', { email: 'member@demo.test', permissions: [] });
  expect((await member.post('/exports/properties_csv', document({}))).status).toBe(403);
});

it('keeps what was made until its user deletes it, and nothing that could not be made', async () => {
  const pm = await client().signIn('pm');
  const told = hear(data.get('main'), pm);
  const names = async (page = 1) => (await pm.get(`/export?page=${page}`)).body;
  expect((await names()).pagination).toMatchObject({ total: 25, total_pages: 2 });

  const { id } = (await pm.post('/exports/properties_csv', document({}))).body.data.attributes.exportable;
  const [begun] = (await names()).list;
  expect(begun).toMatchObject({ id, exportable: { id, in_progress: true, percent: 0 } });
  await pm.post('/dev/clock', { minutes: 0 });
  expect((await names()).list[0].exportable).toMatchObject({ in_progress: false, file: { name: 'properties.csv' } });

  expect((await (await client().signIn('landlord')).delete(`/export/${id}`)).status).toBe(404);
  await pm.delete(`/export/${id}`);
  expect(told.at(-1)).toEqual({ event: ExportEvent.Deleted, data: { export: { id } } });

  vi.spyOn(console, 'error').mockReturnValue();
  const lost = (await pm.post('/exports/broken_csv', document({}))).body.data.attributes.exportable.id;
  await pm.post('/dev/clock', { minutes: 0 });
  expect(told.at(-1)).toEqual({ event: ExportEvent.Deleted, data: { export: { id: lost, has_failed: true } } });
  expect((await names()).pagination.total).toBe(25);
});
