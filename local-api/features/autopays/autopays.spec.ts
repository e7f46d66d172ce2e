import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { DataFolder } from '../../core/data';
import { routes } from '../../core/feature';
import type { Mail } from '../../core/tables';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';
import { moneyText } from '../feed/texts';
import { providerMethods } from '../payment-provider/provider';

// Rents are due at the end of the month and on the first: how many come within some weeks depends on the day.
vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-23T12:00:00Z') });
afterAll(() => void vi.useRealTimers());

const folder = new DataFolder();
const client = await testApi(
  [
    'accounting',
    'autopays',
    'contacts',
    'feed',
    'files',
    'leases',
    'maintenance',
    'merchant-accounts',
    'payment-provider',
    'payments',
    'properties',
  ],
  [
    routes((api) => {
      api.post('/refuse-cards', ({ store }) => {
        for (const { id } of store.all(providerMethods)) store.change(providerMethods, id, { last4: '0341' });
      });
    }),
  ],
  folder,
);
const CEDAR_ROW = 90_010;
const OAK_HOUSE = 10_101;
/** Ethan's card, and his share of the rent. */
const CARD = 1;
const NAOMI = 212;
const NAOMIS_BANK = 7;
const SHARE = 1188;

async function start(store: string) {
  const host = `api.${store}.keystead.localhost`;
  const [ethan, pm] = [await client(host).signIn('tenant'), await client(host).signIn('pm')];
  const { meta } = (await ethan.get(`/tenant/transactions/recurrings/${CEDAR_ROW}`)).body;
  const due: string = meta.autopay.dates.nextInitiationDates[0];
  const terms = { amount: SHARE, days_before_due: 0, end_date: monthsAfter(due, 2), source_id: CARD, recurring_id: CEDAR_ROW };
  return { ethan, pm, terms };
}

/** The last day of a month, some months ahead. */
const monthsAfter = (date: string, months: number): string => {
  const [year, month] = date.split('-').map(Number) as [number, number];
  return new Date(Date.UTC(year, month + months, 0)).toISOString().slice(0, 10);
};

/** What is open of each invoice, by whoever signs in again: the old session is over by then. */
async function openOf(store: string, name: string): Promise<number[]> {
  const who = await client(store).signIn(name);
  const { data } = (await who.get(`/transactions?filter[recurring_id]=${CEDAR_ROW}`)).body;
  return data.map(({ attributes }: { attributes: { balance: number } }) => attributes.balance);
}

it('takes the own share on its day, once, and leaves the neighbour’s alone', async () => {
  const { ethan, pm, terms } = await start('once');
  const on = await ethan.post('/tenant/autopays', terms);
  expect(on.body).toMatchObject({ amount: SHARE, is_enabled: true });
  const { included } = (await pm.get(`/transactions/recurrings/${CEDAR_ROW}?include=autopays`)).body;
  expect(included).toMatchObject([{ attributes: { is_enabled: true, client_id: 211 } }]);
  expect(await openOf('once', 'tenant')).toEqual([]);
  await pm.post('/dev/clock', { minutes: 45 * MINUTES_PER_DAY });
  expect([new Set(await openOf('once', 'tenant')), new Set(await openOf('once', 'roommate'))]).toEqual([new Set([0]), new Set([792])]);
});

it('takes the changed rent from the day on for which it was announced', async () => {
  const { ethan, pm, terms } = await start('changed');
  const { rent } = (await pm.get(`/landlord/leases/${CEDAR_ROW}/transactions`)).body;
  const change = { type: 'increase', method: 'percent', percent: 10, start_date: rent.next_date };
  expect((await pm.put(`/landlord/leases/${CEDAR_ROW}/rent_change`, change)).status).toBe(200);
  const { meta } = (await ethan.get(`/tenant/transactions/recurrings/${CEDAR_ROW}`)).body;
  expect(meta.autopay.nextAmounts[0]).toBe(1306.8);
  expect((await ethan.post('/tenant/autopays', { ...terms, amount: 1306.8 })).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 45 * MINUTES_PER_DAY });
  const again = (await (await client('changed').signIn('tenant')).get(`/tenant/transactions/recurrings/${CEDAR_ROW}`)).body;
  expect([again.autopay.is_enabled, new Set(await openOf('changed', 'tenant'))]).toEqual([true, new Set([0])]);
});

it('goes on until the rent changes, also where that was invoiced before and an earlier invoice was corrected', async () => {
  const { ethan, pm, terms } = await start('early');
  expect((await pm.patch('/landlord/settings/accounting', { accounting: { recurring_notify_period: 29 } })).status).toBe(200);
  const { rent } = (await pm.get(`/landlord/leases/${CEDAR_ROW}/transactions`)).body;
  const change = { type: 'increase', method: 'percent', percent: 10, start_date: monthsAfter(rent.next_date, 2) };
  expect((await pm.put(`/landlord/leases/${CEDAR_ROW}/rent_change`, change)).status).toBe(200);
  expect((await ethan.post('/tenant/autopays', terms)).status).toBe(200);
  await pm.post('/dev/clock', { minutes: MINUTES_PER_DAY });
  const [payer, landlord] = [await client('early').signIn('tenant'), await client('early').signIn('pm')];
  const [invoice] = (await payer.get(`/transactions?filter[recurring_id]=${CEDAR_ROW}`)).body.data;
  expect((await landlord.put(`/landlord/transactions/${invoice.id}`, { amount: SHARE + 12 })).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 45 * MINUTES_PER_DAY });
  expect((await openOf('early', 'tenant')).sort()).toEqual([0, 12, 1306.8]);
});

it('takes nothing more once a changed rent has stopped it, also where the host was off and makes up for months', async () => {
  const { ethan, pm, terms } = await start('off');
  const { rent } = (await pm.get(`/landlord/leases/${CEDAR_ROW}/transactions`)).body;
  const change = { type: 'decrease', method: 'percent', percent: 10, start_date: monthsAfter(rent.next_date, 1) };
  expect((await pm.put(`/landlord/leases/${CEDAR_ROW}/rent_change`, change)).status).toBe(200);
  expect((await ethan.post('/tenant/autopays', terms)).status).toBe(200);
  folder.get('off').clock += 100 * MILLISECONDS_PER_DAY;
  await pm.post('/dev/clock', { minutes: 0 });
  expect((await openOf('off', 'tenant')).sort()).toEqual([0, 1069.2, 1069.2, 1069.2]);
});

it('announces the first rent that is still owed, when another one was paid ahead', async () => {
  const { ethan, pm } = await start('ahead');
  const firstDay = async () =>
    (await ethan.get(`/tenant/transactions/recurrings/${OAK_HOUSE}`)).body.meta.autopay.dates.nextInitiationDates[0];
  const due = await firstDay();
  const { data } = (await pm.get(`/transactions?filter[recurring_id]=${OAK_HOUSE}`)).body;
  const { id, attributes } = data.find((invoice: { attributes: { date: string } }) => invoice.attributes.date === due);
  const payment = { transaction_id: Number(id), amount: attributes.balance, date: due, method: PaymentMethod.Cash };
  expect((await pm.post('/landlord/transactions/payments', { payments: [payment] })).status).toBe(200);
  expect(await firstDay()).toBe(addDays(monthsAfter(due, 0), 1));
});

it('announces the day before what will be taken: what is left of the rent, with the fee', async () => {
  const { ethan, pm, terms } = await start('announced');
  await ethan.post('/tenant/autopays', terms);
  const { autopay } = (await ethan.get(`/tenant/transactions/recurrings/${OAK_HOUSE}`)).body;
  expect(autopay).toMatchObject({ amount: 3100, is_enabled: true });
  const { data } = (await pm.get(`/transactions?filter[recurring_id]=${OAK_HOUSE}`)).body;
  const { id, attributes } = data.at(-1);
  const payment = { transaction_id: Number(id), amount: 1500, date: attributes.date, method: PaymentMethod.Cash };
  expect((await pm.post('/landlord/transactions/payments', { payments: [payment] })).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 45 * MINUTES_PER_DAY });
  const announced = (await pm.get('/dev/mail')).body.flatMap(({ subject, text }: Mail) =>
    subject.includes('is paid tomorrow') ? text : [],
  );
  const taken = (await pm.get('/dev/payments')).body.slice(0, announced.length);
  expect(announced).toEqual([3100, 1223.79, 1600, 1223.79].map((amount) => expect.stringContaining(moneyText(amount, 'USD'))));
  expect(taken.map(({ amount }: { amount: number }) => amount)).toEqual([3100, 1223.79, 1600, 1223.79]);
});

it('takes from each roommate a part of the one invoice that they share', async () => {
  const { ethan, pm, terms } = await start('parts');
  const naomi = await client('api.parts.keystead.localhost').signIn('roommate');
  const { autopay } = (await ethan.get(`/tenant/transactions/recurrings/${OAK_HOUSE}`)).body;
  const before = (await pm.get('/dev/payments')).body.length;
  await ethan.put(`/tenant/autopays/${autopay.id}`, { ...autopay, amount: 1500 });
  const { end_date } = autopay;
  await naomi.post('/tenant/autopays', { ...terms, recurring_id: OAK_HOUSE, end_date, amount: 2000, source_id: NAOMIS_BANK });
  await pm.post('/dev/clock', { minutes: 32 * MINUTES_PER_DAY });
  const taken = (await pm.get('/dev/payments')).body.slice(0, -before).map(({ amount }: { amount: number }) => amount);
  expect(new Set(taken)).toEqual(new Set([1500, 1600]));
});

it('pays the rent that an earlier choice of day had left out, and asks for each day what that rent costs', async () => {
  const { ethan: early, pm, terms } = await start('days');
  const { rent } = (await pm.get(`/landlord/leases/${CEDAR_ROW}/transactions`)).body;
  const change = { type: 'increase', method: 'percent', percent: 10, start_date: monthsAfter(rent.next_date, 1) };
  expect((await pm.put(`/landlord/leases/${CEDAR_ROW}/rent_change`, change)).status).toBe(200);
  // Three days before the rent is due.
  await early.post('/dev/clock', { minutes: 5 * MINUTES_PER_DAY });
  const ethan = await client('days').signIn('tenant');
  const { meta } = (await ethan.get(`/tenant/transactions/recurrings/${CEDAR_ROW}`)).body;
  expect(meta.autopay.nextAmounts).toEqual({ 0: SHARE, 3: 1306.8, 5: 1306.8 });
  const { body } = await ethan.post('/tenant/autopays', { ...terms, amount: 1306.8, days_before_due: 5 });
  expect((await ethan.put(`/tenant/autopays/${body.id}`, { ...body, amount: SHARE, days_before_due: 0 })).status).toBe(200);
  await ethan.post('/dev/clock', { minutes: 5 * MINUTES_PER_DAY });
  expect(await openOf('days', 'tenant')).toEqual([0]);
});

it('pays a shared rent after all when the bank refuses the payment of the other tenant', async () => {
  const { ethan, pm, terms } = await start('refusing');
  const naomi = await client('refusing').signIn('roommate');
  const { autopay } = (await ethan.get(`/tenant/transactions/recurrings/${OAK_HOUSE}`)).body;
  const BOUNCING = 5;
  expect((await ethan.put(`/tenant/autopays/${autopay.id}`, { ...autopay, days_before_due: 3, source_id: BOUNCING })).status).toBe(200);
  const { amount, end_date } = autopay;
  const other = { ...terms, recurring_id: OAK_HOUSE, amount, end_date, source_id: NAOMIS_BANK };
  const { body } = await naomi.post('/tenant/autopays', other);
  await pm.post('/dev/clock', { minutes: 10 * MINUTES_PER_DAY });
  // It is on its way, and she looks at her own once more.
  const again = await client('refusing').signIn('roommate');
  expect((await again.put(`/tenant/autopays/${body.id}`, body)).status).toBe(200);
  await again.post('/dev/clock', { minutes: 6 * MINUTES_PER_DAY });
  const { data } = (await (await client('refusing').signIn('pm')).get(`/transactions?filter[recurring_id]=${OAK_HOUSE}`)).body;
  const rent = data.find(
    ({ attributes }: { attributes: { date: string } }) => attributes.date === addDays(monthsAfter(terms.end_date, -2), 1),
  );
  expect(rent.attributes.balance).toBe(0);
});

it.each([
  ['pays the last rent of a renewed lease, for which the next one doesn’t ask', 'last', {}, {}, 0],
  ['takes nothing for that time from a tenant who isn’t on the next one', 'moved', { resident_ids: [NAOMI] }, {}, SHARE],
  ['pays it for a tenant who isn’t on the one after that', 'later', {}, { resident_ids: [NAOMI] }, 0],
])('%s', async (_what, store, next, afterThat, open) => {
  const { ethan, pm, terms } = await start(store);
  expect((await pm.patch('/landlord/settings/accounting', { accounting: { recurring_notify_period: 10 } })).status).toBe(200);
  expect((await ethan.post('/tenant/autopays', terms)).status).toBe(200);
  const today = new Date().toISOString().slice(0, 10);
  // Its invoice has come early, before the lease was shortened.
  for (const days of [60, 2]) {
    const ending = { lease_type: 1, rent_to: addDays(today, days) };
    expect((await pm.put(`/landlord/leases/${CEDAR_ROW}/resident`, ending)).status).toBe(200);
  }
  let id = CEDAR_ROW;
  for (const [months, tenants] of [next, afterThat].entries()) {
    const rent = { is_zero: false, amount: 2100, period: 5, invoice_date: monthsAfter(today, 2 + 12 * months) };
    const lease_transactions = { rent, deposits: [], additional: [] };
    const renewal = { lease_type: 1, rent_to: addDays(today, 300 * (months + 1)), lease_transactions, ...tenants };
    const { status, body } = await pm.put(`/landlord/leases/${id}/renew`, renewal);
    expect(status).toBe(200);
    id = body.id;
    await pm.post('/dev/clock', { minutes: 5 * MINUTES_PER_DAY });
    await pm.signIn('pm');
  }
  expect(await openOf(store, 'tenant')).toEqual([open]);
});

it('promises no part of a rent that the landlord takes as a whole', async () => {
  const { ethan, pm, terms } = await start('whole');
  expect((await pm.patch('/landlord/settings/accounting', { accounting: { partial_payments: false } })).status).toBe(200);
  const { body } = await ethan.post('/tenant/autopays', { ...terms, amount: SHARE - 100 });
  expect(body.errors).toEqual({ amount: ['Your landlord takes the whole $1,188.00 in one payment.'] });
  expect((await ethan.post('/tenant/autopays', terms)).status).toBe(200);
});

describe('tells', () => {
  /** What either side reads, without those about the other payments of the month. */
  const mailsAbout = async (by: TestClient, subject: RegExp) =>
    (await by.get('/dev/mail')).body
      .filter((mail: { subject: string; text: string }) => subject.test(mail.subject) && /Cedar Row/.test(mail.subject + mail.text))
      .map(({ link, text, to }: Record<string, string>) => [to, text, link!.replace(/^https?:..[^/]+|\?.*/g, '')]);

  it('the payer what a card has paid, as a receipt, and that it was the last payment', async () => {
    const { ethan, pm, terms } = await start('ends');
    await ethan.post('/tenant/autopays', { ...terms, days_before_due: 3, end_date: monthsAfter(terms.end_date, -2) });
    await pm.post('/dev/clock', { minutes: 40 * MINUTES_PER_DAY });
    const [receipt, ...others] = await mailsAbout(pm, /payment is sent/);
    expect([receipt[0], others]).toEqual(['tenant@demo.test', []]);
    expect(receipt[1]).toMatch(
      /Reed Property Management.*\$1,188\.00.*Cedar Row.*With the fee, \$1,2\d\d\.\d\d were taken from your card •••• 4242\./s,
    );
    expect(receipt[2]).toMatch(/^\/transactions\/\d+\/details$/);
    const [[payer, last], [landlord, text]] = (await mailsAbout(pm, /Auto Pay stopped|no longer pays/)).sort().reverse();
    expect([payer, landlord]).toEqual(['tenant@demo.test', 'pm@demo.test']);
    expect([last, text]).toEqual([expect.stringMatching(/^This was the last payment:/), expect.stringContaining('The tenant was asked')]);
  });

  it('the payer after the last payment of a lease that is renewed, where to set it up for the next one', async () => {
    const { ethan, pm, terms } = await start('renewed');
    const lastDay = addDays(monthsAfter(terms.end_date, -2), 1);
    expect((await pm.put(`/landlord/leases/${CEDAR_ROW}/resident`, { lease_type: 1, rent_to: lastDay })).status).toBe(200);
    const rent = { is_zero: false, amount: 2100, period: 5, invoice_date: addDays(lastDay, 5) };
    const lease_transactions = { rent, deposits: [], additional: [] };
    const renewal = (await pm.put(`/landlord/leases/${CEDAR_ROW}/renew`, { lease_transactions })).body.id;
    const { dates } = (await ethan.get(`/tenant/transactions/recurrings/${CEDAR_ROW}`)).body.meta.autopay;
    const asked = await ethan.post('/tenant/autopays', { ...terms, end_date: dates.nextInitiationDates[0] });
    expect(asked.body).toMatchObject({ is_enabled: true });
    await pm.post('/dev/clock', { minutes: 40 * MINUTES_PER_DAY });
    const { link } = (await pm.get('/dev/mail')).body.find(({ subject }: Mail) => subject === 'Auto Pay stopped');
    const next = await (
      await client('renewed').signIn('tenant')
    ).get(`/tenant/transactions/recurrings/${new URL(link).searchParams.get('recurring_id')}`);
    expect(next.body.item_id).toBe(renewal);
  });

  it('either side of a payment that has failed, with the invoice that is open now', async () => {
    const { ethan, pm, terms } = await start('fails');
    await ethan.post('/tenant/autopays', terms);
    await pm.post('/refuse-cards');
    await pm.post('/dev/clock', { minutes: 40 * MINUTES_PER_DAY });
    const mails = await mailsAbout(pm, /has failed|payment failed/);
    const of = (name: string) => mails.find(([to]: string[]) => to === `${name}@demo.test`).slice(1);
    const [[text, link], missing] = [of('tenant'), of('pm')];
    expect(text).toMatch(/\$1,188\.00.*Cedar Row.*Your card was declined.*Please pay it by hand/s);
    expect(missing).toEqual([expect.stringMatching(/\$1,188\.00 online payment from Ethan Brooks for property Cedar Row/), link]);
    expect(link).toMatch(/^\/transactions\/\d+\/details$/);
    expect(await openOf('fails', 'tenant')).toContain(SHARE);
  });

  it('the payer the day before that the card has expired by then, and takes none that has expired already', async () => {
    const [LAST_MONTH, OVER] = [2, 3];
    const { ethan, pm, terms } = await start('expired');
    const taken = async (source_id: number) => (await ethan.post('/tenant/autopays', { ...terms, source_id })).body.errors?.source_id;
    expect([await taken(OVER), await taken(LAST_MONTH)]).toEqual([['This card has expired.'], undefined]);
    // To the end of the next month.
    await pm.post('/dev/clock', { minutes: 62 * MINUTES_PER_DAY });
    const [[to, text]] = await mailsAbout(pm, /Auto Pay can't start/);
    expect([to, text]).toEqual(['tenant@demo.test', expect.stringMatching(/has expired by then\. Please choose another one\./)]);
  });

  it.each([
    [
      'the card is removed',
      (ethan: TestClient) => ethan.delete(`/payments/stripe_connect/sources/${CARD}`),
      /has been removed or not verified/,
    ],
    [
      'the payer has left the lease, which others keep',
      (_ethan: TestClient, pm: TestClient) => pm.put(`/landlord/leases/${CEDAR_ROW}/resident`, { resident_ids: [212] }),
      /Lease #\d+ goes on without you, and you pay nothing more[^\n]*$/,
    ],
    [
      'the lease ends, with which no rent is to come',
      (_ethan: TestClient, pm: TestClient) =>
        pm.put(`/landlord/leases/${CEDAR_ROW}/end`, { date: new Date(Date.now() - 3 * MILLISECONDS_PER_DAY).toISOString().slice(0, 10) }),
      /The lease has expired or ended\.\n[^\n]*$/,
    ],
  ])('the payer that it has stopped, once %s', async (what, change, reason) => {
    const { ethan, pm, terms } = await start(what.replace(/\W/g, ''));
    await ethan.post('/tenant/autopays', terms);
    expect((await change(ethan, pm)).status).toBe(200);
    const [[to, text], ...others] = await mailsAbout(pm, /Auto Pay stopped/);
    expect([to, text, others]).toEqual(['tenant@demo.test', expect.stringMatching(reason), []]);
  });
});

it('tells once that it has stopped, also when the rent of another home is paid in that hour', async () => {
  const { ethan, pm, terms } = await start('hour');
  await ethan.post('/tenant/autopays', terms);
  const firstOfMonth = addDays(monthsAfter(terms.end_date, -1), 1);
  expect((await pm.put(`/landlord/leases/${CEDAR_ROW}/end`, { date: firstOfMonth })).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 45 * MINUTES_PER_DAY });
  const stopped = (await pm.get('/dev/mail')).body.filter(({ subject }: Mail) => /Auto Pay stopped/.test(subject));
  expect(stopped).toMatchObject([{ to: 'tenant@demo.test' }]);
});

it.each([
  ['a larger amount', { amount: SHARE + 1 }, 'amount'],
  ['an end between two due days', { end_date: '2027-05-12' }, 'end_date'],
  ['somebody else’s card', { source_id: 7 }, 'source_id'],
])('refuses %s', async (_what, changes, field) => {
  const { ethan, terms } = await start('refused');
  const { status, body } = await ethan.post('/tenant/autopays', {
    ...terms,
    ...changes,
  });
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
});
