import { once } from 'node:events';
import { get } from 'node:http';
import { sum } from '@app/core/model/money';
import { unzipSync } from 'fflate';
import { DataFolder } from '../../core/data';
import { readSheet } from '../../core/spreadsheet';
import { hear } from '../../testing/listen';
import { type TestClient, testApi } from '../../testing/test-api';

const data = new DataFolder();
const client = await testApi(
  ['accounting', 'contacts', 'exports', 'files', 'leases', 'maintenance', 'messenger', 'properties', 'reports'],
  [],
  data,
);
const heard = hear(data.get('main'), await client().signIn('pm'));
const path = '/landlord/reports/generate';

async function download(pm: TestClient, type: string, asked: object): Promise<Buffer> {
  expect((await pm.post(`${path}/${type}`, { export_type: 'xlsx', ...asked })).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 0 });
  const { exportable } = (heard.at(-1)!.data as { export: { exportable: { file: { file_url: string } } } }).export;
  const { host, pathname, search } = new URL(exportable.file.file_url);
  const [answer] = await once(get({ port: pm.port, path: pathname + search, headers: { host } }), 'response');
  return Buffer.concat(await answer.toArray());
}

/** Below the titles. The last column is the amount. */
function amountsIn(file: Uint8Array): { rows: (string | null)[]; total: string | null | undefined; facts: Record<string, string | null> } {
  const { rows } = readSheet(file, 'xlsx', 1000);
  const begin = rows.findIndex((row) => row.at(-1)?.startsWith('Amount, '));
  const facts = Object.fromEntries(rows.slice(0, begin).map(([label, value]) => [label, value ?? null]));
  return { rows: rows.slice(begin + 1, -1).map((row) => row.at(-1) ?? null), total: rows.at(-1)?.at(-1), facts };
}

const days = { gte: '2020-01-01', lte: '2030-01-01' };

it('adds up the expenses of a property to the cent, by the basis that is asked for', async () => {
  const pm = await client().signIn('pm');
  const expenses = '/transactions?filter[category]=expense&filter[property_id]=102&take=500';
  const { data: listed } = (await pm.get(expenses)).body;
  const values = listed.map(({ attributes }: { attributes: { amount: number; paid: number; status: string } }) => attributes);
  const meant = values.filter(({ status }: { status: string }) => status !== 'void');
  const asked = { date: days, property_id: 102 };

  const accrued = amountsIn(await download(pm, 'property_expense_report', { ...asked, accounting_type: 'accrual' }));
  expect(accrued.facts).toMatchObject({ Property: 'Maple Court', 'Accounting type': 'Accrual', Period: 'Jan 01, 2020 – Jan 01, 2030' });
  expect(Number(accrued.total)).toBe(sum(accrued.rows));
  const paid = amountsIn(await download(pm, 'property_expense_report', { ...asked, accounting_type: 'cash' }));
  expect(Number(paid.total)).toBe(sum(paid.rows));
  expect(meant.length).toBeGreaterThan(2);
  expect(Number(paid.total)).toBeLessThanOrEqual(Number(accrued.total));
});

it.each([
  ['rent_roll', 'Units let'],
  ['lease_statement', 'Number'],
  ['deposit_details', 'Held, all together'],
  ['maintenance', 'Number'],
  ['provider_statement', 'Period'],
  ['general_expense', 'Period'],
])('writes %s with what its head says of all rows', async (type, fact) => {
  const pm = await client().signIn('pm');
  const { filters } = (await pm.get(`${path}/${type}/filters?is_default=1`)).body;
  const { rows } = readSheet(await download(pm, type, { ...filters, generate_in_one_file: type === 'provider_statement' }), 'xlsx', 5000);
  expect(rows.map(([label]) => label)).toContain(fact);
  expect(
    (await download(pm, type, { ...filters, export_type: 'pdf', generate_in_one_file: type === 'provider_statement' }))
      .subarray(0, 4)
      .toString(),
  ).toBe('%PDF');
});

it('gives each property a file of its own, all in one zip, or a part of one file', async () => {
  const pm = await client().signIn('pm');
  const files = unzipSync(await download(pm, 'property_expense_report', { date: days, generate_in_one_file: true }));
  expect(Object.keys(files)).toContain('Maple Court.xlsx');
  const { facts } = amountsIn(files['Maple Court.xlsx']!);
  expect(facts['Property']).toBe('Maple Court');
  const one = readSheet(await download(pm, 'property_expense_report', { date: days }), 'xlsx', 1000).rows.map(([first]) => first);
  // Homes in two countries have amounts that can't be added up.
  for (const name of Object.keys(files)) expect(one).toContainEqual(expect.stringMatching(`^${name.replace('.xlsx', '')}(, [A-Z]{3})?$`));
});

it('offers only what fits, and refuses what belongs to others or is no report', async () => {
  const pm = await client().signIn('pm');
  const ask = async (type: string, query = 'is_default=1') => pm.get(`${path}/${type}/filters?${query}`);
  const { options } = (await ask('property_expense_report', 'property_id=102')).body;
  expect(options.units.length).toBeGreaterThan(1);
  const statuses = [await ask('rumours'), await ask('property_expense_report', 'property_id=1'), await ask('general_income')];
  expect(statuses.map(({ status }) => status)).toEqual([404, 422, 200]);
  const nothing = await pm.post(`${path}/general_income`, { export_type: 'pdf', date: { gte: '1999-01-01', lte: '1999-01-02' } });
  expect(nothing.status).toBe(422);
});
