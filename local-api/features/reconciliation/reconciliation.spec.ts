/*
 * Runs reconciliation through the HTTP interface of a test server, from importing a statement to
 * matching, refunds, disputes, lost connections and permissions. Each test calls `open` for a
 * store of its own, so what it changes is not seen by the others. Time passes only when a test
 * moves the clock, and that is what lets queued imports and payouts happen. The expected sums rest
 * on the seeded books and statements, so a change there shows up here.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { DataFolder } from '../../core/data';
import { routes } from '../../core/feature';
import { readSheet } from '../../core/spreadsheet';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';
import { merchants } from '../accounts/merchants';

/** The property manager bears the fees from now on. */
const fees = routes((api) =>
  api.post('/dev/test-fees', { open: true }, ({ store }) => {
    // With this setting a payment of 100 reaches the landlord as 96.80, and the fee of 3.20 stands
    // in the books beside it. Tests that don't call this route see payouts without that fee.
    const row = store.by(merchants, 'userId', 2).find(({ gateway }) => gateway === PaymentGateway.StripeConnect)!;
    store.change(merchants, row.id, { fees: { ...row.fees, charge_responsible: 'receiver' } });
  }),
);

const data = new DataFolder();
const features =
  'accounting contacts disputes exports files leases maintenance merchant-accounts payment-provider payments properties reconciliation reports search tax-forms team';
/**
 * The folder is handed in so that a test can also listen to the events of its own store.
 */
const client = await testApi(features.split(' '), [fees], data);

const R = '/reconciliation';
const FCA = '/payments/stripe_connect/fca';
/**
 * These are ids of the sources at the payment side, not of the banks in reconciliation:
 * "Operating" is source 200 but bank 1.
 */
const [OPERATING, RENTS] = [200, 201];
const WAITING = 1;
/**
 * Payments of 300, 200 and 380.50 that are free in the seeds.
 */
const [ANTENNA, PARKING, INSURANCE] = [98_102, 98_103, 98_104];

const form = (type: string, attributes: object) => ({ data: { type, attributes } });

/** On a store of its own. */
let stores = 0;
async function open(who = 'pm') {
  // The count gives each call a new name, and with it a new store.
  const name = `r${++stores}`;
  const enter = (other: string) => client(name).signIn(other);
  const user = await enter(who);
  // One minute is enough for an import of several runs, as these follow each other by a second.
  const pass = async (minutes = 1) => {
    await user.post('/dev/clock', { minutes });
    await user.signIn(who);
  };
  const report = async (id = 1) => (await user.get(`${R}/reconciliations/${id}?include=meta`)).body.included[0].attributes;
  const linesOf = async (id: number, more = '') =>
    (await user.get(`${R}/statement_records?filter[reconciliation_id]=${id}&take=999${more}`)).body;
  // Throws if no line has this amount, so a test that asks for a line also proves that it has
  // arrived.
  const lineOf = async (id: number, amount: number): Promise<number> =>
    Number((await linesOf(id)).data.find(({ attributes }: { attributes: { amount: number } }) => attributes.amount === amount).id);
  // Keeps the order of the answer, since several tests check what is offered first.
  const candidates = async (line: number): Promise<number[]> =>
    (await user.get(`/transactions/payments?filter[statement_record_id]=${line}`)).body.data.map(({ id }: { id: string }) => Number(id));
  const match = (line: number, ...payments: number[]) => user.put(`${R}/statement_records/match/${line}`, { payments });
  /** The last figure of a report about a home. */
  const totalOf = async (kind: string): Promise<number> => {
    // The range is wide enough to hold whatever the clock is moved to, so two totals differ only
    // by what was booked between them.
    const asked = { date: { gte: '2020-01-01', lte: '2040-01-01' }, property_id: 101, accounting_type: 'cash', export_type: 'xlsx' };
    await user.post(`/landlord/reports/generate/${kind}`, asked);
    await pass(0);
    const { host, pathname, search } = new URL((await user.get('/export')).body.list[0].exportable.file.file_url);
    // The host of the link goes into the header alone; the request itself is sent to the port of
    // the test server.
    const [answer] = await once(get({ port: user.port, path: pathname + search, headers: { host } }), 'response');
    const { rows } = readSheet(Buffer.concat(await answer.toArray()), 'xlsx', 1000);
    // The last cell of the last row holds the total.
    return Number(rows.at(-1)!.at(-1));
  };
  return { name, user, enter, pass, report, linesOf, lineOf, candidates, match, totalOf };
}

it('reads a statement a hundred lines at a time, and each of them once', async () => {
  const { name, user, pass, report, linesOf } = await open();
  // Has to listen before the report is created, or the first events would be missed.
  const heard = hear(data.get(name), user);
  const date_start = new Date(Date.now() - 40 * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  const { body } = await user.post(`${R}/reconciliations`, form('reconciliation', { source_id: RENTS, date_start }));
  const id = Number(body.data.id);
  expect((await report(id)).is_importing).toBe(true);
  await pass();
  // The 250 lines take three runs of 100, 100 and 50. The last finds nothing left over and says
  // so.
  expect(heard.filter(({ event }) => event.includes('Reconciliation')).map(({ data: told }) => told)).toEqual(
    [true, true, false].map((has_more) => ({ reconciliation_id: id, has_more })),
  );
  const before = await report(id);
  expect([before.is_importing, before.not_matched_records_count]).toEqual([false, 250]);

  // One deposit of 500 appears at the bank. The refresh goes through the whole statement again,
  // yet the count rises from 250 to 251 and the balance by 500, because known tokens are left out.
  await user.post('/dev/payments/connections/2', { step: 'deposit' });
  await user.post(`${FCA}/${RENTS}/refresh_data`, { features: ['transactions'] });
  await pass();
  expect(await report(id)).toMatchObject({ not_matched_records_count: 251, statement_balance: before.statement_balance + 500 });

  // A later start leaves older lines out of the list. Going back to the first start has to give
  // 251 again and not more, although the statement may be read once more.
  const yesterday = new Date(Date.now() - MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  await user.patch(`${R}/reconciliations/${id}`, form('reconciliation', { date_start: yesterday }));
  expect((await linesOf(id)).meta.pagination.total).toBeLessThan(30);
  await user.patch(`${R}/reconciliations/${id}`, form('reconciliation', { date_start }));
  await pass();
  expect((await linesOf(id)).meta.pagination.total).toBe(251);
});

it('reads the statements of automatic reports every night', async () => {
  const { user, pass, report } = await open();
  // Seeded reports are manual, and the nightly job passes those over. Two days are let go by so
  // that a night surely lies between.
  await user.patch(`${R}/reconciliations/1`, form('reconciliation', { feed_type: 'automatic' }));
  const { not_matched_records_count } = await report();
  await user.post('/dev/payments/connections/1', { step: 'withdrawal' });
  await pass(2 * MINUTES_PER_DAY);
  expect((await report()).not_matched_records_count).toBe(not_matched_records_count + 1);
});

it('starts a report for a verified bank that tells its statement, and one alone', async () => {
  const { user } = await open();
  const today = new Date().toISOString().slice(0, 10);
  const start = async (source_id: number, date_start = today) =>
    (await user.post(`${R}/reconciliations`, form('reconciliation', { source_id, date_start }))).body.message;
  // Each source stands for one reason to refuse: a report that exists, a bank not verified, no
  // access to the statement. The same source is then refused for a start too long ago and accepted
  // for today, where an answer without a message means success.
  expect(await start(OPERATING)).toBe('This bank account has a report already.');
  expect(await start(204)).toBe('This bank account has not been verified yet.');
  expect(await start(203)).toMatch(/gives no access to its statement/);
  expect(await start(RENTS, '2001-01-01')).toBeDefined();
  expect(await start(RENTS)).toBeUndefined();
  const without = (await user.get('/v2/payments/stripe_connect/account/bank_accounts?filter[has_reconciliation]=0&take=99')).body.data;
  // The seeded banks 1 to 3 have their reports, so a list of banks without one must name none of
  // them.
  expect(without.map(({ id }: { id: string }) => id)).toEqual(expect.not.arrayContaining(['1', '2', '3']));
});

it('matches a line with payments of its amount, which can’t be changed until they are free again', async () => {
  const { user, report, match, candidates } = await open();
  // No free payment has the 500 of this line, so they come by date alone: days -4, -5, -10 and
  // -13. The two seeded as matched are missing.
  expect(await candidates(WAITING)).toEqual([PARKING, ANTENNA, INSURANCE, 98_105]);
  // Its own amount comes first.
  expect((await candidates(3))[0]).toBe(INSURANCE);

  // An empty bank in the filter finds payments that are linked to none but could be, which gives
  // one to be refused below.
  const [{ id: elsewhere }] = (await user.get('/transactions/payments?filter[bank_account_id]=&take=1')).body.data;
  // The line has 500 and the antenna 300, which leaves 200. In the next call the unlinked payment
  // is refused before any sum is made.
  expect((await match(WAITING, ANTENNA)).body.message).toBe('The payments differ from the statement by 200.00.');
  expect((await match(WAITING, ANTENNA, Number(elsewhere))).body.message).toMatch(/not linked to Operating/);
  expect((await match(WAITING, ANTENNA, PARKING)).body).toEqual({});
  // Twice the same wording for two rules: here the payment is free but the line is taken, in the
  // next call the line is free but the payment is taken.
  expect((await match(WAITING, INSURANCE)).body.message).toBe('This line of the statement is matched already.');
  expect((await match(3, ANTENNA)).body.message).toMatch(/matched already/);
  // One line was matched in the seeds and one just now. Matching moves no balance: the books still
  // say 1200.50, the sum of the six seeded payments.
  expect(await report()).toMatchObject({ matched_records_count: 2, accounting_balance: 1200.5, statement_balance: 1250 });

  const payment = `/landlord/transactions/payments/${ANTENNA}`;
  const sent = JSON.stringify({ payments: [ANTENNA] });
  const unlink = () => user.ask('DELETE', `${R}/bank_accounts/1/assign`, sent, { 'content-length': String(sent.length) });
  const { attributes: rules } = (await user.get(`/transactions/payments/${ANTENNA}?include=rules`)).body.included[0];
  // From here on, each way to alter a reconciled payment is tried and refused: deleting it,
  // voiding its invoice, changing its amount and unlinking it.
  expect(rules.can_delete).toMatchObject({ allowed: false, code: 'transactions::is_reconciled' });
  const { transaction_id } = (await user.get(`/transactions/payments/${ANTENNA}`)).body.data.attributes;
  const makeVoid = async () => (await user.post(`/landlord/transactions/${transaction_id}/void`, {})).status;
  expect(await makeVoid()).toBe(422);
  expect((await user.patch(payment, { amount: 299 })).body.errors).toEqual({ amount: ['This payment is reconciled.'] });
  expect([(await user.delete(payment)).status, (await unlink()).status]).toEqual([422, 422]);

  const begin = (date_start: string) => user.patch(`${R}/reconciliations/1`, form('reconciliation', { date_start }));
  const today = new Date().toISOString().slice(0, 10);
  // Starting today would drop matched lines from the report while their payments stayed
  // reconciled.
  expect((await begin(today)).body.errors).toEqual({ date_start: [expect.stringMatching(/matched\. Unmatch them first/)] });

  // Once the line is freed, the invoice can be voided. Its payment of 300 then leaves the books,
  // and 1200.50 becomes 900.50.
  await user.delete(`${R}/statement_records/match/${WAITING}`);
  expect(await makeVoid()).toBe(200);
  expect((await report()).accounting_balance).toBe(900.5);
  // A payment of a void invoice can be neither matched nor offered, but it can be unlinked and
  // deleted. The balance stays at 900.50 through that, because it had stopped counting when the
  // invoice was voided.
  expect((await match(WAITING, ANTENNA, PARKING)).body.message).toMatch(/void invoice/);
  expect(await candidates(WAITING)).not.toContain(ANTENNA);
  expect((await unlink()).body).toEqual({});
  expect([(await report()).accounting_balance, (await user.delete(payment)).status]).toEqual([900.5, 200]);
});

it('counts no ignored line, and frees all payments of a report that is removed', async () => {
  const { user, report, linesOf } = await open();
  await user.put(`${R}/statement_records/skip/5`);
  expect((await report()).statement_balance).toBe(1200.5);
  expect((await linesOf(1, '&filter[match_status]=ignored')).data.map(({ id }: { id: string }) => id)).toContain('5');
  await user.delete(`${R}/statement_records/skip/5`);
  expect((await report()).statement_balance).toBe(1250);

  // Removing the report has to free the payments as well as drop the lines: all six of bank 1 are
  // found again, none of them reconciled.
  await user.delete(`${R}/reconciliations/1`);
  const found = async (status: string) =>
    (await user.get(`/transactions/payments?filter[bank_account_id]=1&filter[reconciliation_status]=${status}`)).body.data.length;
  expect([await found('reconciled'), await found('not_reconciled')]).toEqual([0, 6]);
});

it('finds the payment of a tenant behind its payout, and the fee beside it', async () => {
  const { user, enter, pass, report, lineOf, candidates, match } = await open();
  await user.post('/dev/test-fees');
  const tenant = await enter('tenant');
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: 9800, amount: 100 }] })).body;
  await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: 1 });
  await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`);
  // Taken after the tenant has paid but before the payout, so the difference at the end is what
  // the payout brings.
  const before = (await report()).accounting_balance;
  await pass(7 * MINUTES_PER_DAY);
  await user.post(`${FCA}/${OPERATING}/refresh_data`, { features: ['transactions'] });
  await pass();
  const payout = await lineOf(1, 96.8);
  // Neither the payment of 100 nor the fee of -3.20 has the amount of the line, so both come first
  // as the newest. Together they make 96.80.
  const [fee, payment] = (await candidates(payout)).slice(0, 2);
  expect((await match(payout, fee!, payment!)).body).toEqual({});
  // A bound instead of 96.80 itself, so that rounding of the difference can't fail the test.
  expect((await report()).accounting_balance).toBeGreaterThan(before + 96);
});

it('moves money for a refund once, whatever the landlord does with it in the books afterwards', async () => {
  const { user, enter, pass, linesOf, lineOf, candidates, match, totalOf } = await open();
  const cameOnline = await totalOf('reconciliation');
  const tenant = await enter('tenant');
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: 9800, amount: 100 }] })).body;
  await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: 1 });
  const { id: paidAs } = (await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`)).body;
  const [{ id: paid }] = (await user.get('/transactions/payments?filter[transaction_id]=9800&sort=id')).body.data;
  // The refund is made before the payout, so the bank sees a single deposit of 60 and never the
  // full 100.
  const { body: refund } = await user.post(`/common/transactions/payments/${paid}/refund`, { amount: 40 });
  // Lets another week pass and reads the statement again, then tells what was given back, followed
  // by the amounts of all lines about this payment or its refund. A second movement of money would
  // show as a longer list or a larger first number.
  const moved = async () => {
    await pass(7 * MINUTES_PER_DAY);
    await user.post(`${FCA}/${OPERATING}/refresh_data`, { features: ['transactions'] });
    await pass();
    const { given_back } = (await user.get('/dev/payments')).body.find(({ id }: { id: string }) => id === paidAs);
    // Anchored at the end, so that an id which merely begins with the same digits is not counted.
    const about = new RegExp(`payment (${paid}|${refund.id})$`);
    const lines: { attributes: { amount: number; description: string } }[] = (await linesOf(1)).data;
    return [given_back, ...lines.flatMap(({ attributes }) => (about.test(attributes.description) ? attributes.amount : []))];
  };
  expect(await moved()).toEqual([40, 60]);
  expect(await totalOf('reconciliation')).toBeCloseTo(cameOnline + 60);

  const payout = await lineOf(1, 60);
  // In the books these are 100 and -40, which together match the line of 60.
  const both = [Number(paid), refund.id];
  expect(await candidates(payout)).toEqual(expect.arrayContaining(both));
  expect((await match(payout, ...both)).body).toEqual({});
  expect(await moved()).toEqual([40, 60]);

  // Unlinking is refused while the payments are reconciled, so the match has to go first.
  await user.delete(`${R}/statement_records/match/${payout}`);
  const sent = JSON.stringify({ payments: both });
  expect((await user.ask('DELETE', `${R}/bank_accounts/1/assign`, sent)).body).toEqual({});
  expect(await moved()).toEqual([40, 60]);
});

it('keeps books of disputed rent that say what the landlord has, and tells of it', async () => {
  const { name, user, enter, pass, lineOf, linesOf, candidates, match, totalOf } = await open();
  await user.post('/dev/test-fees');
  // The second client is not signed in: a dispute comes from the bank, not from a user of the
  // account.
  const [tenant, bank] = [await enter('tenant'), client(name)];
  const pay = async (transaction_id: number) => {
    // More is asked for than is charged: the rent pays out 96.80 below, which is 100 less the fee.
    const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id, amount: 999 }] })).body;
    await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: 1 });
    return (await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`)).body.id as string;
  };
  const result = () => totalOf('tax_preparer');
  const before = await result();
  const [RENT, PET_FEE] = [9800, 9802];
  const paidOut = await pay(RENT);
  await pass(7 * MINUTES_PER_DAY);
  await tenant.signIn('tenant');
  expect(await result()).toBeCloseTo(before + 96.8);
  // The list is built before the loop begins, so the pet fee is paid before either payment is
  // disputed. The rent has been paid out by then and the pet fee has not, which gives the two
  // cases told in the mails.
  for (const disputed of [paidOut, await pay(PET_FEE)]) expect((await bank.post(`/dev/payments/disputes/${disputed}`)).status).toBe(200);
  await pass(7 * MINUTES_PER_DAY);
  await user.post(`${FCA}/${OPERATING}/refresh_data`, { features: ['transactions'] });
  await pass();
  // Both disputed payments are out of the result again, fees included, as if neither had been
  // paid.
  expect(await result()).toBe(before);
  const amounts = (await linesOf(1)).data.map(({ attributes }: { attributes: { amount: number } }) => attributes.amount);
  // The payout stays on the statement and the money taken back is a line of its own.
  expect(amounts).toEqual(expect.arrayContaining([96.8, -96.8]));
  const [{ attributes: disputed }] = (await user.get(`/transactions/payments?filter[transaction_id]=${RENT}`)).body.data;
  expect(disputed.payout_history).toMatchObject({ status: 'paid', amount: -96.8 });
  const taken = await lineOf(1, -96.8);
  // The first candidate alone has the exact amount, so one payment is enough for the match.
  expect((await match(taken, (await candidates(taken))[0]!)).body).toEqual({});

  const mails: { to: string; subject: string; text: string }[] = (await user.get('/dev/mail')).body;
  const told = mails.filter(({ to, subject }) => to === 'pm@demo.test' && subject.includes('disputes'));
  // The newest mail comes first, so the pet fee that was still held back stands before the rent
  // that had been paid out.
  expect(told.map(({ text }) => text.split('\n').slice(1, 3))).toEqual([
    ['$28.83 had not been paid out to you yet. We keep that.', 'There is a fee of $15.00 for it.'],
    ['$96.80 was paid out to you. We take that back from your bank account.', 'There is a fee of $15.00 for it.'],
  ]);
});

it('has on the statement what the landlord pays online from that bank', async () => {
  const { user, pass, lineOf } = await open();
  const [{ token }] = (await user.post('/transactions/checkout/batch', { payments: [{ transaction_id: 9890, amount: 80 }] })).body;
  await user.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: OPERATING });
  await user.post(`/payments/stripe_connect/checkout/${token}/capture`);
  await pass(7 * MINUTES_PER_DAY);
  await user.post(`${FCA}/${OPERATING}/refresh_data`, { features: ['transactions'] });
  await pass();
  // Money that leaves the bank is negative on its statement.
  expect(await lineOf(1, -80)).toBeGreaterThan(0);
});

it('changes nothing of a report whose bank has left, until it is connected again', async () => {
  const { user, match, report } = await open();
  await user.post('/dev/payments/connections/1', { step: 'disconnect' });
  // Kept as functions so that the same requests can be made twice, refused while the bank is away
  // and accepted once it is back.
  const writes = [
    () => match(WAITING, ANTENNA, PARKING),
    () => user.put(`${R}/statement_records/skip/5`),
    () => user.patch(`${R}/statement_records/5`, form('statement_records', { comment: 'Ask' })),
    () => user.patch(`${R}/reconciliations/1`, form('reconciliation', { feed_type: 'automatic' })),
    () => user.post(`${R}/bank_accounts/1/assign`, { payments: [ANTENNA] }),
    () => user.post(`${FCA}/${OPERATING}/refresh_data`, { features: ['transactions'] }),
  ];
  for (const write of writes) expect((await write()).body.message).toMatch(/^The connection to Operating •••• 6789 has ended/);
  // Reading still works without a connection; only changes are refused.
  expect((await report()).statement_balance).toBe(1250);

  const { id: setup_intent_id, client_secret } = (
    await user.post('/payments/stripe_connect/setup_intents', { type: 'bank_account', source_id: OPERATING })
  ).body;
  const offered = (await user.get(`/dev/payments/banks?client_secret=${client_secret}`)).body;
  expect(offered).toEqual([{ bank: 'Hill Country Bank', last4: '6789', routing_number: '110000000' }]);
  // Too early, as nobody has signed in at the bank for this setup yet.
  expect((await user.put(`${FCA}/${OPERATING}`, { setup_intent_id })).status).toBe(422);
  const [{ last4, routing_number }] = offered;
  await user.post('/dev/payments/banks', { key: 'pk_local_keystead', client_secret, last4, routing_number, is_instant: true });
  // The finished setup belongs to "Operating", so it can't renew the connection of another source.
  expect((await user.put(`${FCA}/${RENTS}`, { setup_intent_id })).body.message).toBe('This is another bank account.');
  const { addons } = (await user.put(`${FCA}/${OPERATING}`, { setup_intent_id })).body;
  expect(addons[1].details.status).toBe('active');
  for (const write of writes) expect((await write()).status).toBe(200);
});

it('links money that is recorded by hand to the bank that has it', async () => {
  const { user, report } = await open();
  const invoice = {
    section: 'general_income',
    category: 'income',
    client: { id: 444 },
    transactions: [
      { account_id: (await user.get('/transactions/42000?include=account')).body.included[0].id, date: '2026-01-01', amount: 500 },
    ],
  };
  const today = new Date().toISOString().slice(0, 10);
  const record = (bank_account_id: number) =>
    user.post('/landlord/transactions/general', { ...invoice, payments: [{ date: today, bank_account_id }] });
  // Bank 2 is not open, so money can't be recorded as lying there. The error names the field
  // within the list of payments.
  expect((await record(2)).body.errors).toHaveProperty(['payments.0.bank_account_id']);
  const banks: { id: string; attributes: { is_open: boolean } }[] = (await user.get(`${R}/bank_accounts`)).body.data;
  expect(banks.map(({ id, attributes }) => [id, attributes.is_open])).toEqual([
    ['1', true],
    ['2', false],
    ['3', false],
  ]);
  expect((await record(1)).status).toBe(200);
  // The payment of 500 is dated today, inside the report, and adds to the 1200.50 of the seeds.
  expect((await report()).accounting_balance).toBe(1700.5);
});

it('is read by a colleague who may view the books alone, and closed to other accounts', async () => {
  const { user, enter } = await open();
  const actions = { view: true, create: false, edit: false, delete: false };
  // The right to view is given without the right to edit, so the same colleague can open the
  // report but not ignore a line.
  await user.patch('/dev/accounts', { email: 'assistant@demo.test', accountId: 2, permissions: [{ section: 'accounting', actions }] });
  const assistant = await enter('assistant');
  expect((await assistant.get(`${R}/reconciliations/1`)).status).toBe(200);
  expect((await assistant.put(`${R}/statement_records/skip/5`)).status).toBe(403);
  const landlord = await enter('landlord');
  // Another account gets 404 and not 403, so the answer doesn't tell that the report exists. With
  // the feature switched off, even its owner gets 403.
  expect((await landlord.get(`${R}/reconciliations/1`)).status).toBe(404);
  await user.patch('/dev/flags', { type: 'reconciliation', is_active: false });
  expect((await user.get(`${R}/reconciliations`)).status).toBe(403);
});
