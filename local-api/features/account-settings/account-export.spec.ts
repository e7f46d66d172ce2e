/*
 * Makes account exports through the API as a browser would, downloads the finished workbook and
 * checks its sheets. `exportOf` does the whole round: it posts the wish, reads the list of
 * exports, fetches the file and turns each sheet into rows. The tests look at which sheets, rows
 * and kinds of cells come out for a landlord and a service pro, and at the refusal of a team
 * member.
 */
import { request } from 'node:http';
import { buffer } from 'node:stream/consumers';
import type { IncomingMessage } from 'node:http';
import { read, utils } from '@e965/xlsx';
import { type TestClient, testApi } from '../../testing/test-api';

const books = ['accounting', 'applications', 'contacts', 'equipment', 'exports', 'files', 'leads', 'leases'];
const client = await testApi(['account-settings', ...books, 'maintenance', 'messenger', 'properties', 'tasks', 'team', 'timeline']);
const open = (store: string, name: string) => client(store).signIn(name);

/** The sheets of the file that is made, each as its rows. */
async function exportOf(browser: TestClient, attributes: object): Promise<Record<string, unknown[][]>> {
  const { status } = await browser.post('/exports', { data: { type: 'user_export', attributes } });
  expect(status).toBe(200);
  // Zero minutes leave the time as it is. The list read next must already hold the finished file,
  // as its address is used at once.
  await browser.post('/dev/clock', { minutes: 0 });
  const [made] = (await browser.get('/export')).body.list;
  const { pathname, search } = new URL(made.exportable.file.file_url);
  // A workbook is binary, so the answer is taken as a raw stream and gathered by `buffer`. The
  // `host` header goes along since the request itself names just the port.
  const answer = await new Promise<IncomingMessage>((resolve) =>
    request({ port: browser.port, path: pathname + search, headers: { host: browser.host } }, resolve).end(),
  );
  const { Sheets } = read(await buffer(answer));
  // With `header: 1` a row is an array of cells instead of an object, so the titles are row 0 and
  // the data begins at row 1.
  return Object.fromEntries(Object.entries(Sheets).map(([name, sheet]) => [name, utils.sheet_to_json(sheet, { header: 1 })]));
}

it('gives a landlord a sheet for each section, of the chosen properties and days', async () => {
  const landlord = await open('export1', 'landlord');
  const all = await exportOf(landlord, { types: ['property', 'transactions', 'tenants_messenger'] });
  expect(Object.keys(all)).toEqual(['Properties', 'Transactions', 'Messages']);
  const { data: properties } = (await landlord.get('/properties?take=100')).body;
  // One more than the properties, for the row of titles.
  expect(all['Properties']!.length).toBeGreaterThanOrEqual(properties.length + 1);
  // With whom, and when by the clocks of the account. Days are days for a spreadsheet program.
  expect(all['Messages']![1]!.slice(0, 2)).toEqual([expect.stringMatching(/^\p{L}/u), expect.stringMatching(/^[\d-]{10} \d\d:\d\d$/)]);
  expect(all['Transactions']![1]![2]).toEqual(expect.any(Number));
  const [{ id, attributes }] = properties;
  const some = await exportOf(landlord, {
    types: ['property', 'transactions'],
    property_ids: [Number(id)],
    date: { gte: '01/01/2000', lte: '01/02/2000' },
  });
  // The Properties sheet has no day to go by, so the id alone narrows it to one row. Transactions
  // of two days in 2000 leave nothing but the titles, hence the length of 1.
  expect([some['Properties']!.slice(1).map(([name]) => name), some['Transactions']!.length]).toEqual([[attributes.name], 1]);
});

it('gives a service pro their own sections, and team members none', async () => {
  const sheets = await exportOf(await open('export2', 'pro'), { types: ['contacts', 'tasks', 'transactions'] });
  expect(sheets['Contacts']!.length).toBeGreaterThan(1);
  // What landlords have spent is income here, and says from whom it came.
  const [titles, ...lines] = sheets['Transactions']!;
  const [type, contact] = ['Type', 'Contact'].map((title) => titles!.indexOf(title));
  // `every` is true for an empty list as well, so the number of lines is checked with it.
  expect([lines.length > 3, lines.every((line) => line[type!] === 'Income' && line[contact!])]).toEqual([true, true]);
  const member = await open('export2', 'member');
  expect((await member.post('/exports', { data: { type: 'user_export', attributes: { types: ['property'] } } })).status).toBe(403);
});
