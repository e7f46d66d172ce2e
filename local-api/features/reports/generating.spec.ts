/*
 * Generates reports over the API, reads the finished files back and compares their amounts with
 * what other pages say. Three seeds add cases that are easy to count wrongly: dropped invoices, a
 * renewed lease and a debt from before it. download follows an export from the request to its
 * bytes, and amountsIn and statementIn find the figures in a sheet. The tests share one store and
 * one list of heard events, while those that change owners, names or payments for good work in a
 * named store of their own.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import { sum } from '@app/core/model/money';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { ExportRecord } from '@app/features/exports/api/export-record';
import { unzipSync } from 'fflate';
import { DataFolder } from '../../core/data';
import { seeds } from '../../core/feature';
import { readSheet } from '../../core/spreadsheet';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { hear } from '../../testing/listen';
import { type TestClient, testApi } from '../../testing/test-api';
import { plainInvoice, transactionTable } from '../accounting/rows';
import { leases } from '../leases/leases';

/** One for each tenant: what it was for has come to nothing. */
const dropped = seeds(transactionTable, [990_000, 999_999], (seeded) => {
  const owed = seeded.all(transactionTable).filter(({ category }) => category === TransactionCategory.Income);
  // A later invoice replaces an earlier one with the same contacts, so one is left for each set of
  // them.
  const invoices = new Map(owed.map((invoice) => [invoice.client_ids.join(), invoice]));
  // Each copy has an amount of 35 but asks for nothing. A balance that counted it would be out by
  // 35.
  return [...invoices.values()].map((invoice, index) => ({ ...invoice, id: 990_000 + index, amount: 35, asks_nothing: true }));
});

/** It was renewed yesterday, with a debt. */
const [BEFORE, RENEWAL] = [990_000, 990_001];
const renewal = seeds(leases, [BEFORE, RENEWAL], (seeded) => {
  // Both leases are copies of one that is seeded elsewhere, moved to a unit of property 107, so
  // they have the same tenants.
  const lease = { ...seeded.by(leases, 'unit_id', 10201)[0]!, property_id: 107, unit_id: 10701 };
  // The old lease ends yesterday and the new one begins today, without a gap. previous_id is what
  // ties them together.
  const [from, yesterday] = [seeded.day(-90), seeded.day(-1)];
  return [
    { ...lease, id: BEFORE, rent_from: from, rent_to: yesterday, move_out_date: yesterday },
    { ...lease, id: RENEWAL, rent_from: seeded.day(), rent_to: null, previous_id: BEFORE },
  ];
});
/**
 * Dated 20 days ago, it falls within the old lease and hangs on that one alone. Whoever looks only
 * at the invoices of the renewal misses it.
 */
const debt = seeds(transactionTable, [989_000, 989_000], (seeded) => [
  {
    ...plainInvoice,
    id: 989_000,
    accountId: 2,
    section: TransactionAccountSection.PropertyIncome,
    category: TransactionCategory.Income,
    account_id: TransactionAccount.IncomeRent,
    amount: 432.1,
    currency: 'USD',
    date: seeded.day(-20),
    created_at: seeded.time(-20),
    client_ids: [252],
    lease_id: BEFORE,
    property_id: 107,
    unit_id: 10701,
  },
]);

/**
 * The folder is made before the API and handed to it, so that the tests can listen to the same
 * stores that it writes.
 */
const data = new DataFolder();
const client = await testApi(
  [
    ...['accounting', 'contacts', 'exports', 'files', 'leases', 'maintenance', 'messenger', 'properties', 'reports', 'tax-forms'],
    ...['dashboard', 'disputes', 'listings', 'merchant-accounts', 'payment-provider', 'payment-settings', 'payments'],
  ],
  [dropped, renewal, debt],
  data,
);
const heard = hear(data.get('main'), await client().signIn('pm'));
const path = '/landlord/reports/generate';

async function download(pm: TestClient, type: string, asked: object, told = heard, from = path): Promise<Buffer> {
  // What is asked comes after the file type, so a test can replace xlsx with pdf.
  expect((await pm.post(`${from}/${type}`, { export_type: 'xlsx', ...asked })).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 0 });
  // The last event is taken for the finished export. It has to be read after the call to the
  // clock, and told has to belong to the store and the user of the client.
  const { exportable } = (told.at(-1)!.data as { export: { exportable: { file: { file_url: string } } } }).export;
  const { host, pathname, search } = new URL(exportable.file.file_url);
  // The link names a host of its own. The request goes to the local port instead and carries that
  // host in its header.
  const [answer] = await once(get({ port: pm.port, path: pathname + search, headers: { host } }), 'response');
  return Buffer.concat(await answer.toArray());
}

/** Below the titles. The last column is the amount. */
function amountsIn(file: Uint8Array): { rows: (string | null)[]; total: string | null | undefined; facts: Record<string, string | null> } {
  const { rows } = readSheet(file, 'xlsx', 1000);
  // The title of the amount ends with a currency, so only its beginning is compared. What stands
  // above this row are the facts of the head, as pairs of a label and a value.
  const begin = rows.findIndex((row) => row.at(-1)?.startsWith('Amount, '));
  const facts = Object.fromEntries(rows.slice(0, begin).map(([label, value]) => [label, value ?? null]));
  // The last row is the sum and is kept out of the rows, or adding them up would count everything
  // twice.
  return { rows: rows.slice(begin + 1, -1).map((row) => row.at(-1) ?? null), total: rows.at(-1)?.at(-1), facts };
}

/**
 * Wide enough for the invoices that the tests date in 2031 and 2042 as well.
 */
const days = { gte: '2020-01-01', lte: '2099-01-01' };

it('adds up the expenses of a property to the cent, by the basis that is asked for', async () => {
  const pm = await client().signIn('pm');
  const expenses = '/transactions?filter[category]=expense&filter[property_id]=102&take=500';
  const { data: listed } = (await pm.get(expenses)).body;
  const values = listed.map(({ attributes }: { attributes: { amount: number; paid: number; status: string } }) => attributes);
  // Void invoices don't count towards the number that shows, further down, that there was
  // something to add up.
  const meant = values.filter(({ status }: { status: string }) => status !== 'void');
  const asked = { date: days, property_id: 102 };

  const accrued = amountsIn(await download(pm, 'property_expense_report', { ...asked, accounting_type: 'accrual' }));
  expect(accrued.facts).toMatchObject({ Property: 'Maple Court', 'Accounting type': 'Accrual', Period: 'Jan 01, 2020 – Jan 01, 2099' });
  // The total in the file is held against its own rows, so an error of a single cent in either
  // would show.
  expect(Number(accrued.total)).toBe(sum(accrued.rows));
  const paid = amountsIn(await download(pm, 'property_expense_report', { ...asked, accounting_type: 'cash' }));
  expect(Number(paid.total)).toBe(sum(paid.rows));
  expect(meant.length).toBeGreaterThan(2);
  // Over so long a time no more can have been paid than was charged, so cash may reach accrual but
  // not pass it.
  expect(Number(paid.total)).toBeLessThanOrEqual(Number(accrued.total));
});

it.each([
  ['rent_roll', 'Units let'],
  ['lease_statement', 'Number'],
  ['deposit_details', 'Held, all together'],
  ['maintenance', 'Number'],
  ['provider_statement', 'Period'],
  ['general_expense', 'Period'],
  ['contacts', 'Number'],
  ['reconciliation', 'Period'],
  ['profit_loss_statement', 'Result, all together'],
  ['tax_preparer', 'Income, all together'],
  ['property_owner_statement', 'Period'],
])('writes %s with what its head says of all rows', async (type, fact) => {
  const pm = await client().signIn('pm');
  // The default filters go back as they came, which also proves that what the one route offers is
  // accepted by the other.
  const { filters } = (await pm.get(`${path}/${type}/filters?is_default=1`)).body;
  const { rows } = readSheet(await download(pm, type, { ...filters, generate_in_one_file: type === 'provider_statement' }), 'xlsx', 5000);
  expect(rows.map(([label]) => label)).toContain(fact);
  // A PDF begins with these four characters, so this tells a real document from an error page or a
  // sheet.
  expect(
    (await download(pm, type, { ...filters, export_type: 'pdf', generate_in_one_file: type === 'provider_statement' }))
      .subarray(0, 4)
      .toString(),
  ).toBe('%PDF');
});

/** The amounts of a statement, the last of which is their sum. */
function statementIn(file: Uint8Array): { amounts: number[]; end: string | null | undefined } {
  const { rows } = readSheet(file, 'xlsx', 1000);
  // The amount needn't be the last column here, so its place is looked up in the titles and used
  // for the rows below.
  const titles = rows.find((row) => row.some((title) => title?.startsWith('Amount, ')))!;
  const column = titles.findIndex((title) => title?.startsWith('Amount, '));
  const lines = rows.slice(rows.indexOf(titles) + 1);
  return { amounts: lines.map((row) => Number(row[column])), end: lines.at(-1)![0] };
}

it('takes disputed rent off what was paid online, on the home page too, and lists its fee once', async () => {
  // The payment of 100 for this invoice and its dispute stay in a store of their own, out of the
  // sums of the other tests.
  const [store, [RENT, CARD, AMOUNT]] = ['disputed', [9800, 1, 100]];
  const [pm, tenant] = [await client(store).signIn('pm'), await client(store).signIn('tenant')];
  await pm.patch('/payments/stripe_connect/settings', { charge_responsible: 'receiver' });
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: RENT, amount: AMOUNT }] })).body;
  const checkout = `/payments/stripe_connect/checkout/${token}`;
  await tenant.post(`${checkout}/authorize`, { source_id: CARD });
  const { id } = (await tenant.post(`${checkout}/capture`)).body;
  await pm.post('/dev/clock', { minutes: 7 * MINUTES_PER_DAY });

  // Listening begins before the first download, which reads its link from these events.
  const told = hear(data.get(store), await pm.signIn('pm'));
  const totals = async () => {
    const { rows } = readSheet(await download(pm, 'reconciliation', { date: days }, told), 'xlsx', 1000);
    // The last row holds the sums, and its last two cells are the fees and what was received.
    return rows.at(-1)!.slice(-2).map(Number) as [fees: number, received: number];
  };
  const home = async () => (await pm.get('/payments/stripe_connect/statistics')).body;
  const [fees, received] = await totals();
  const before = await home();
  expect(fees).toBeGreaterThan(0);
  expect((await pm.post(`/dev/payments/disputes/${id}`)).status).toBe(200);
  // What was received is net of the fee. With a fee of 3, the dispute takes off 97 and the 3 stay
  // listed once. The sum of all fees stands for the fee of this payment, so no other payment in
  // the report may have one.
  expect(await totals()).toEqual([fees, received - (AMOUNT - fees)]);
  // The home page counts without the fee: the full 100 moves from what was paid out to what
  // failed.
  expect(await home()).toEqual({ ...before, paid_out: before.paid_out - AMOUNT, failed: before.failed + AMOUNT });
});

it('comes to what the page of each tenant says that they owe', async () => {
  const pm = await client().signIn('pm');
  const { data: tenants } = (await pm.get('/contacts?filter[roles]=tenant&take=100')).body;
  const owing = tenants.filter((tenant: { attributes: { statistics: { transactions_outstanding: { total: number } } } }) => {
    // Tenants who owe nothing would compare zero with zero, so they are left out.
    return tenant.attributes.statistics.transactions_outstanding.total > 0;
  });
  expect(owing.length).toBeGreaterThan(3);
  for (const { attributes, id } of owing.slice(0, 5)) {
    const { amounts, end } = statementIn(await download(pm, 'tenant_statement', { date: days, tenant_id: Number(id) }));
    expect(end).toBe('Owed');
    // Two things at once: the balance in the last row, and the sum of the rows above it. With rows
    // of 100 and -40, both have to be 60, and so does the page of the tenant.
    expect([amounts.at(-1), sum(amounts.slice(0, -1))]).toEqual(Array(2).fill(attributes.statistics.transactions_outstanding.total));
  }
});

it('keeps apart what two tenants of the same name owe', async () => {
  const pm = await client('namesakes').signIn('pm');
  const told = hear(data.get('namesakes'), pm);
  const ask = { date: days, generate_in_one_file: true };
  const owed = async (): Promise<number[]> => {
    const { rows } = readSheet(await download(pm, 'tenant_statement', ask, told), 'xlsx', 10_000);
    // There is one such row for each tenant. The amounts are sorted, because new names may put the
    // tables in another order.
    return rows.flatMap((row) => (row[0] === 'Owed' ? Number(row.at(-1)) : [])).sort((one, other) => one - other);
  };
  const before = await owed();
  const { data: tenants } = (await pm.get('/contacts?filter[roles]=tenant&take=100')).body;
  for (const { id } of tenants) {
    // From here on all these tenants have the same name. Tables kept by name would run together,
    // and the list of amounts would get shorter.
    expect((await pm.put(`/landlord/tenants/${id}`, { firstName: 'John', lastName: 'Smith', isCompany: false })).status).toBe(200);
  }
  expect(before.length).toBeGreaterThan(3);
  expect(await owed()).toEqual(before);
});

it('begins with the balance with which the time before has ended, and counts owners in it, but not in the result', async () => {
  const pm = await client().signIn('pm');
  // The two days follow each other, so whatever has happened lies either before or after the
  // border, and nothing in both or in neither.
  const middle = new Date(Date.now() - 30 * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  const next = new Date(Date.now() - 29 * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  const of = async (type: string, date: object, more = {}) => download(pm, type, { date, property_id: 102, ...more });
  const before = statementIn(await of('monthly_property_report', { gte: days.gte, lte: middle }));
  const after = statementIn(await of('monthly_property_report', { gte: next, lte: days.lte }));
  // The first amount of the later statement is its opening balance.
  expect(after.amounts[0]).toBe(before.amounts.at(-1));
  expect(after.end).toBe('Closing balance');

  const { rows } = readSheet(await of('operating_statement', days, { accounting_type: 'cash' }), 'xlsx', 1000);
  // The first two cells belong to the category and the sub-category, and the three sums follow.
  const [, , income, expenses, result] = rows.at(-1)!;
  // The minus is put before the text of the cell, as sum takes text too.
  expect(sum([income, `-${expenses}`])).toBe(Number(result));
  const paidOn = async (account: number): Promise<number> => {
    const { data } = (await pm.get(`/transactions?filter[property_id]=102&filter[account_id]=${account}&take=500`)).body;
    // What was paid counts, not what was charged, to match the cash basis of the statement above.
    return sum(data.map(({ attributes }: { attributes: { paid: number } }) => attributes.paid));
  };
  const [contributions, distributions] = [await paidOn(49), await paidOn(39)];
  // If either were zero, the next line would hold even for a report that forgot it.
  expect([contributions, distributions].every(Boolean)).toBe(true);
  // With a result of 500, contributions of 200 and distributions of 300, the property has to close
  // at 400.
  expect(sum([result, contributions, -distributions])).toBe(after.amounts.at(-1));
});

it('divides among three owners what a home has brought, to the cent, on their pages too', async () => {
  const pm = await client('thirds').signIn('pm');
  const told = hear(data.get('thirds'), pm);
  const ids = [201, 202, 501];
  // Three times 33.33 is 99.99, so shares taken straight from these numbers would not add up to
  // the whole.
  expect((await pm.put('/property/102/owners', { owners: ids.map((owner_id) => ({ owner_id, ownership: 33.33 })) })).status).toBe(200);
  // This goes to one of the three owners alone, so it may lower only their share.
  const distribution = { section: 'owner_distributions', category: 'expense', client: { id: 501 }, property_id: 102, unit_id: null };
  const entry = { account_id: 39, date: '2026-08-01', amount: 100 };
  const paid = { method: 2, date: '2026-08-01', details: null };
  const own = { ...distribution, item_id: null, item_category: null, transactions: [entry], payments: [paid] };
  expect((await pm.post('/landlord/transactions', own)).status).toBe(200);
  const closing = async (type: string, who = pm, ears = told, from = path) => {
    const { rows } = readSheet(await download(who, type, { property_id: 102 }, ears, from), 'xlsx', 5000);
    // Each table of an owner ends with such a row, and its last filled cell is the amount. The
    // report on the whole property has just one.
    return rows.flatMap((row) => (row[0] === 'Closing balance' ? Number(row.filter(Boolean).at(-1)) : []));
  };
  const [shares, [whole]] = [await closing('property_owner_statement'), await closing('monthly_property_report')];
  const names = ['owner_balance_amount', 'owner_balance_income_amount', 'owner_balance_expense_amount'];
  const asked = `filter[search]=maple%20court&include=meta&${names.map((name) => `filter[with_meta][]=${name}`).join('&')}`;
  const pages = await Promise.all(
    ids.map(async (id) => (await pm.get(`/property?${asked}&filter[owner]=${id}`)).body.included[0].attributes[names[0]!]),
  );
  expect(shares).toHaveLength(3);
  // Exact on purpose: neither the statements nor the pages may lose or invent a cent.
  expect([sum(shares), sum(pages)]).toEqual([whole, whole]);
  const inOrder = (amounts: readonly number[]) => [...amounts].sort((one, other) => one - other);
  // One share may differ by less than 0.05 between the two, as the odd cents can fall to different
  // owners. Sorting pairs them without their names.
  inOrder(shares).forEach((share, index) => expect(share).toBeCloseTo(inOrder(pages)[index]!, 1));

  // Whoever has it alone from now on has what the others have left.
  const sold = { owners: [{ owner_id: 201, ownership: 100 }], is_net_distribution: false };
  expect((await pm.put('/property/102/owners', sold)).status).toBe(200);
  const owner = await client('thirds').signIn('owner');
  // The owner reads by their own route and hears of their own export, so a listener of the manager
  // won't do.
  const read = await closing('property_owner_statement', owner, hear(data.get('thirds'), owner), '/owner/reports/generate');
  // One table is left, and it has the whole balance, for the manager and for the owner.
  expect([await closing('property_owner_statement'), read]).toEqual([[whole], [whole]]);
});

it('shows owners what their manager shares, of their own properties, and nothing that is hidden', async () => {
  const [pm, owner] = [await client().signIn('pm'), await client().signIn('owner')];
  const ask = async (who: TestClient, side: string, type: string, query = '') =>
    who.get(`/${side}/reports/generate/${type}/filters?is_default=1${query}`);
  const { options } = (await ask(owner, 'owner', 'property_expense_report')).body;
  expect(options.properties.map(({ value }: { value: string }) => value)).toEqual(['Fairview House', 'Maple Court', 'Oak House']);
  expect((await ask(owner, 'owner', 'tax_preparer')).status).toBe(403);

  const about = { section: 'property_expense', category: 'expense', client: { id: 205 }, property_id: 101 };
  // The reports below ask for this one day, so the expense decides alone whether there is anything
  // to report.
  const transactions = [{ account_id: 93, date: '01/15/2031', amount: 80 }];
  const [added] = (await pm.post('/landlord/transactions', { ...about, transactions })).body;
  const sees = async () => {
    const query = '&date[gte]=2031-01-15&date[lte]=2031-01-15';
    const answers = [
      await ask(owner, 'owner', 'property_expense_report', query),
      await ask(pm, 'landlord', 'property_expense_report', query),
    ];
    // No file is needed: the flag says whether at least one row is left for the one who asks.
    return answers.map((answer) => answer.body.is_generate_enabled);
  };
  expect(await sees()).toEqual([true, true]);
  await pm.put(`/landlord/transactions/${added.id}`, { is_public: false });
  // Hiding it takes it from the owner and leaves it with the manager.
  expect(await sees()).toEqual([false, true]);
  const taxes = async (include: number) =>
    (await ask(pm, 'landlord', 'tax_preparer', `&date[gte]=2031-01-15&date[lte]=2031-01-15&include_hidden_invoices=${include}`)).body;
  // The manager can leave out hidden invoices as well, and then this day is empty for them too.
  expect([(await taxes(1)).is_generate_enabled, (await taxes(0)).is_generate_enabled]).toEqual([true, false]);
});

it('says of each year what service pros were paid in it, as their tax forms do', async () => {
  const pm = await client().signIn('pm');
  const DIEGO = 205;
  const about = { section: 'property_expense', category: 'expense', client: { id: DIEGO }, property_id: 101 };
  const transactions = [{ account_id: 93, date: '01/03/2042', amount: 470.25 }];
  const [{ id }] = (await pm.post('/landlord/transactions', { ...about, transactions })).body;
  // It is due in January 2042 but paid in December 2041, so the two years have to disagree about
  // it.
  await pm.post('/landlord/transactions/payments', { payments: [{ transaction_id: id, date: '2041-12-24', amount: 470.25 }] });

  const told = async (year: number) => {
    const date = { gte: `${year}-01-01`, lte: `${year}-12-31` };
    const { rows } = readSheet(await download(pm, 'provider_statement', { date, provider_id: DIEGO }), 'xlsx', 1000);
    const { recipients } = (await pm.get(`/landlord/tax_forms/recipients?recipient_type=professional&year=${year}`)).body;
    // Who was paid nothing in a year may be missing from the recipients, which counts as 0.
    const form = recipients.find((each: { id: number }) => each.id === DIEGO)?.amount ?? 0;
    return [form, ...rows.at(-1)!.slice(-3).map(Number)];
  };
  // The first number comes from the tax form, the other three from the sums of the statement.
  expect(await told(2041)).toEqual([470.25, 470.25, 470.25, 0]);
  // It was due then, and paid before.
  expect(await told(2042)).toEqual([0, 470.25, 0, 0]);
});

it.each([
  [
    'rent_roll',
    102,
    { rooms: true, size: true, owner: true, tenant_phone: true, lease_duration: true },
    {
      Rooms: /^Bedrooms: /,
      Size: /^\d+ sq\.ft$/,
      Owner: /^Grace Whitfield, Henry Lowell$/,
      'Tenant phone': /^\+1 \d{3} \d{3} \d{4}/,
      'Lease duration': /^(\d+ months?|Month-to-month)$/,
    },
  ],
  ['maintenance', undefined, { equipment: true }, { Equipment: /\w/ }],
])('writes what a home, its lease and its equipment have to say into %s', async (type, property_id, optional_columns, expected) => {
  const pm = await client().signIn('pm');
  const { rows } = readSheet(await download(pm, type, { date: days, property_id, optional_columns }), 'xlsx', 1000);
  // The row of titles is the one that has every expected title, wherever the head ends.
  const titles = rows.find((row) => Object.keys(expected).every((title) => row.includes(title)))!;
  for (const [title, text] of Object.entries(expected)) {
    const cells = rows.slice(rows.indexOf(titles) + 1).map((row) => row[titles.indexOf(title)]);
    // One fitting cell is enough, since not every home or job has something to say here. The title
    // is named if none fits.
    expect(cells, title).toContainEqual(expect.stringMatching(text));
  }
});

it('keeps what is owed since before a renewal in the rent roll', async () => {
  const pm = await client().signIn('pm');
  const { rows } = readSheet(await download(pm, 'rent_roll', { property_id: 107 }), 'xlsx', 1000);
  const titles = rows.find((row) => row.includes('Balance, USD'))!;
  const balances = rows.slice(rows.indexOf(titles) + 1).map((row) => Number(row[titles.indexOf('Balance, USD')]));
  // The debt belongs to the lease that ended yesterday, so it has to be carried over to be found
  // here.
  expect(balances).toContain(432.1);
});

it('lists the expenses of a property by the lines of the tax form', async () => {
  const pm = await client().signIn('pm');
  const linesAt = async (property_id: number) => {
    const asked = { date: days, property_id, accounting_type: 'accrual', schedule_e: true };
    const { rows } = readSheet(await download(pm, 'tax_preparer', asked), 'xlsx', 1000);
    // The last three cells are income, expenses and result, so the last but one is the expense.
    // Rows of income have 0 there and fall out, as do the short rows of the head.
    return Object.fromEntries(rows.filter((row) => row.length > 4 && Number(row.at(-2)) > 0).map((row) => [row[0], Number(row.at(-2))]));
  };
  expect(await linesAt(102)).toMatchObject({ Utilities: 619.3 });
  expect(await linesAt(103)).toMatchObject({ 'Cleaning and maintenance': 1280, Repairs: expect.any(Number) });

  const { body: lines } = await pm.get('/common/reports/tax_preparer/tooltip');
  // The names are looked for among the lists within the categories, not among the names of the
  // categories themselves.
  const placeOf = (name: string) =>
    lines.find(({ categories }: { categories: Record<string, string[]> }) => Object.values(categories).flat().includes(name))?.name;
  expect(['Plumbing', 'Cleaning', 'Water', 'Renewal fee'].map(placeOf)).toEqual([
    'Repairs',
    'Cleaning and maintenance',
    'Utilities',
    'Management fees',
  ]);
});

it('has an account of the chart for the lines of the tax form that every home needs', async () => {
  const landlord = await client().signIn('landlord');
  const { body: lines } = await landlord.get('/common/reports/tax_preparer/tooltip');
  const empty = lines.filter(({ categories }: { categories: object }) => !Object.keys(categories).length);
  const rare = ['Commissions', 'Other interest', 'Depreciation'];
  // The list is exact: it fails both when another line loses its last account and when one of
  // these three gets one.
  expect(empty.map(({ name }: { name: string }) => name)).toEqual(rare);
});

it('gives each property a file of its own, all in one zip, or a part of one file', async () => {
  const pm = await client().signIn('pm');
  // With this setting the answer for properties is a zip with one workbook for each. Without it,
  // as below, it is a single workbook with a part for each.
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
  // An unknown kind, a property that isn't the manager's, and a report without any filters sent,
  // which is fine.
  const statuses = [await ask('rumours'), await ask('property_expense_report', 'property_id=1'), await ask('general_income')];
  expect(statuses.map(({ status }) => status)).toEqual([404, 422, 200]);
  // The filters are valid, but no invoice is that old, so the export is refused before it starts.
  const nothing = await pm.post(`${path}/general_income`, { export_type: 'pdf', date: { gte: '1999-01-01', lte: '1999-01-02' } });
  expect(nothing.status).toBe(422);
});

it('says how far one long file is, page by page', async () => {
  const pm = await client().signIn('pm');
  // Earlier tests have left their events in the same list, so only those from here on count.
  const begin = heard.length;
  await download(pm, 'tenant_statement', { date: days, export_type: 'pdf', generate_in_one_file: true });
  const told = heard.slice(begin).map(({ data: event }) => (event as { export: ExportRecord }).export.exportable);
  const percents = told.map(({ percent }) => percent);
  expect(told.every(({ ext }) => ext === 'pdf')).toBe(true);
  expect(percents.length).toBeGreaterThan(2);
  // Equal only if the numbers rise at each step: 10, 40, 40 would lose one to the set, and 40, 10
  // would be turned round by the sorting.
  expect(percents).toEqual([...new Set(percents)].sort((one, other) => one - other));
});
