/*
 * Tests the two calculators directly, then the routes around them over HTTP. The calculator cases
 * need no server; the later ones share one test API, and each signs in for itself. The export test
 * also relies on the listener that is opened before any test runs.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import { sum } from '@app/core/model/money';
import { readSheet } from '../../core/spreadsheet';
import { DataFolder } from '../../core/data';
import { hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';
import { amortize } from './amortization';
import { depreciate } from './depreciation';

/**
 * The start on the 31st is deliberate: February has to shorten the payment day, and March has to
 * return to it.
 */
const loan = { term: 1, total_amount: 12_000, rate: 12, start_date: '2026-01-31' };

// Expected are the monthly payment, the number of payments, the total interest and the last date.
// In the third case 0.1 over 12 months rounds to 0.01 a month, so it is paid off after 10 payments
// instead of 12.
it.each([
  ['a year', loan, [1066.19, 12, 794.23, '2027-01-31']],
  ['thirty years', { ...loan, term: 30, total_amount: 1_850_000, rate: 4.25 }, [9100.89, 360, 1_426_319.02, '2056-01-31']],
  ['so little that it ends early', { ...loan, total_amount: 0.1, rate: 0.1 }, [0.01, 10, 0, '2026-11-30']],
])('pays a loan back to the last cent in %s', (_what, asked, expected) => {
  const { list, summary } = amortize(asked);
  const { final_payment_date, number_of_payments, scheduled_monthly_payment, total_interest_paid, total_principal_paid } = summary;
  expect([scheduled_monthly_payment, number_of_payments, total_interest_paid, final_payment_date]).toEqual(expected);
  // Rounded payments rarely add up by themselves, so this holds the calculator to an exact end:
  // all principal returned and a balance of 0.
  expect([total_principal_paid, list.at(-1)!.endingBalance]).toEqual([asked.total_amount, 0]);
  // The payment before this one falls on 28 February. Counting on from that date instead of from
  // the start would give 28 March.
  expect(list[1]!.paymentDate).toBe('2026-03-31');
});

/**
 * Without the land 80,000 is left to write off, which makes 8000 a year over 10 years.
 */
const purchase = {
  price: 100_000,
  land_value: 20_000,
  depreciable_years_remaining: 10,
  date: '2020-07-04',
  end_of_fiscal_year: 12,
} as const;

// The month of purchase counts half. From July that is 5.5 of 12 months, so 3666.67 of 8000, and
// the missing 4333.33 follows in an eleventh year. Over 27.5 years a full year is 2909.09; a first
// part of 1333.33 and 27 full years leave 121.24 for the 29th.
it.each([
  ['from the middle of a year', purchase, [3666.67, 8000, 4333.33], 11],
  ['from its first day', { ...purchase, date: '2020-01-01' }, [7666.67, 8000, 333.33], 11],
  ['over 27.5 years', { ...purchase, depreciable_years_remaining: 27.5 }, [1333.33, 2909.09, 121.24], 29],
  ['over less than a year', { ...purchase, depreciable_years_remaining: 0.1 }, [80_000, 80_000, 80_000], 1],
])('writes off what is no land, %s', (_what, asked, [first, second, last], years) => {
  const { list } = depreciate(asked, '2026-05-01');
  // The shortest case has a single year, so the first also stands in for the second.
  expect([list[0]!.annualExpense, (list[1] ?? list[0])!.annualExpense, list.at(-1)!.annualExpense]).toEqual([first, second, last]);
  expect([list.length, sum(list.map(({ annualExpense }) => annualExpense)), list.at(-1)!.endingBookValue]).toEqual([years, 80_000, 0]);
});

// By the end of 2026 there are 3666.67 for 2020 and six full years of 8000, together 51,666.67.
// Before the purchase both figures are 0, and long after the end only the total remains.
it.each([
  ['2019-12-31', 0, 0],
  ['2026-05-01', 8000, 51_666.67],
  ['2040-01-01', 0, 80_000],
])('says on %s what this year brings, and all years up to its end', (today, depreciation_expense, accumulated_depreciation) => {
  expect(depreciate(purchase, today).summary).toMatchObject({ depreciation_expense, accumulated_depreciation });
});

const data = new DataFolder();
const client = await testApi(['accounting', 'contacts', 'exports', 'files', 'leases', 'properties', 'reports', 'search'], [], data);
/**
 * Gathers what is sent to this account from now on; the export test takes the address of its file
 * from the newest message.
 */
const heard = hear(data.get('main'), await client().signIn('pm'));
const path = '/landlord/reports';

it('offers the records of a property, and those of strangers to nobody', async () => {
  const pm = await client().signIn('pm');
  const { options, report } = (await pm.get(`${path}/amortization?property_id=102`)).body;
  expect(report).toEqual({ faq_id: expect.any(Number), can_be_shared: false });
  const ask = async (who: string, query: string) => (await (await client().signIn(who)).get(`${path}/${query}`)).body.options;
  // The loan key comes from the manager's own list, so the address is a valid one, and a stranger
  // must still get empty options rather than an error.
  const address = `amortization?property_id=102&loan_id=${options.loans[0].key}`;
  expect(await ask('pm', address)).toMatchObject({ property: { currency: 'USD' }, loan: { rate: 4.25, term: 30 } });
  expect(await ask('landlord', address)).toEqual({ property: null, loans: [], loan: null });
  expect((await ask('pm', 'depreciation?property_id=102')).purchase).toMatchObject({ price: 2_600_000, land_value: 550_000 });
});

// The first case is just 1 above the price. The last breaks two limits at once and expects both
// fields named, so checking may not stop at the first error.
it.each([
  ['land worth more than the price', 'depreciation', { ...purchase, land_value: 100_001 }, ['land_value']],
  ['no years at all', 'depreciation', { ...purchase, depreciable_years_remaining: 0 }, ['depreciable_years_remaining']],
  ['89 years without interest', 'amortization', { ...loan, term: 89, rate: 0 }, ['term', 'rate']],
])('refuses %s', async (_what, type, asked, fields) => {
  const query = new URLSearchParams(Object.entries(asked).map(([key, value]) => [key, String(value)]));
  const { body, status } = await (await client().signIn('pm')).get(`${path}/${type}/calculate?${query}`);
  expect([status, Object.keys(body.errors)]).toEqual([422, fields]);
});

it('writes the schedule as a spreadsheet that adds up, and as a PDF', async () => {
  const pm = await client().signIn('pm');
  const newest = async (type: string) => {
    const { body } = await pm.post(`${path}/amortization/export`, { ...loan, type, property_id: 102, charts: {} });
    await pm.post('/dev/clock', { minutes: 0 });
    const made = (heard.at(-1)!.data as { export: { id: number; exportable: { file: { file_url: string } } } }).export;
    // Makes sure that the last message is about the export just asked for, and not an earlier one.
    expect(made.id).toBe(body.export.id);
    const { host, pathname, search } = new URL(made.exportable.file.file_url);
    // The request goes to the test server's port, while the host header keeps the name from the
    // address, so that name needn't resolve here.
    const [answer] = await once(get({ port: pm.port, path: pathname + search, headers: { host } }), 'response');
    return Buffer.concat(await answer.toArray());
  };
  const { rows } = readSheet(await newest('xlsx'), 'xlsx', 100);
  // The facts above the table vary in number, so the table is found by its first column title.
  const begin = rows.findIndex(([first]) => first === '#');
  const lines = rows.slice(begin + 1, begin + 13);
  // At 12% a year a month costs 1%: 120 of interest on 12,000. The remaining 946.19 of the payment
  // brings the balance to 11,053.81.
  expect(lines[0]).toEqual(['1', '02/28/2026', '12000', '1066.19', '946.19', '120', '11053.81']);
  expect([3, 4, 5].map((column) => sum(lines.map((line) => line[column])))).toEqual([12_794.23, 12_000, 794.23]);
  expect(rows.at(-1)).toEqual(['Total', null, null, '12794.23', '12000', '794.23', null]);
  expect((await newest('pdf')).subarray(0, 4).toString()).toBe('%PDF');
});

it('takes drawn charts, and no file of its own machine', async () => {
  const pm = await client().signIn('pm');
  const send = async (picture: string) =>
    (await pm.post(`${path}/amortization/export`, { ...loan, type: 'pdf', charts: { amortizationTotalChart: picture } })).status;
  // The first is a path on the server's disk and must be refused; the second has the form of an
  // embedded picture.
  expect([await send('/etc/hostname'), await send('data:image/jpeg;base64,/9j/4AA=')]).toEqual([422, 200]);
});

it('is closed to members who may not see reports, and found by all others', async () => {
  const member = await client().signIn('member');
  const search = async () =>
    (await member.get('/landlord/search?q=tracker&limit=9')).body.list.map(({ title }: { title: string }) => title);
  // The permission changes while the member stays signed in, so the route and the search both have
  // to follow without a new sign-in.
  const see = async (view: boolean) => {
    await member.patch('/dev/accounts', { email: 'member@demo.test', permissions: [{ section: 'reports', actions: { view } }] });
    return [(await member.get(`${path}/amortization`)).status, await search()];
  };
  expect(await see(false)).toEqual([403, []]);
  expect(await see(true)).toEqual([200, ['Amortization tracker', 'Depreciation tracker']]);
});
