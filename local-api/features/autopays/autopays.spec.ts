import { testApi } from '../../testing/test-api';

const client = await testApi([
  'accounting',
  'autopays',
  'contacts',
  'files',
  'leases',
  'maintenance',
  'merchant-accounts',
  'payment-provider',
  'payments',
  'properties',
]);
const CEDAR_ROW = 90_010;
const OAK_HOUSE = 10_101;
/** Ethan's card, and his share of the rent. */
const CARD = 1;
const NAOMIS_BANK = 7;
const SHARE = 1188;
const DAY = 24 * 60;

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
  await pm.post('/dev/clock', { minutes: 45 * DAY });
  expect([new Set(await openOf('once', 'tenant')), new Set(await openOf('once', 'roommate'))]).toEqual([new Set([0]), new Set([792])]);
});

it('takes from each roommate a part of the one invoice that they share', async () => {
  const { ethan, pm, terms } = await start('parts');
  const naomi = await client('api.parts.keystead.localhost').signIn('roommate');
  const { autopay } = (await ethan.get(`/tenant/transactions/recurrings/${OAK_HOUSE}`)).body;
  const before = (await pm.get('/dev/payments')).body.length;
  await ethan.put(`/tenant/autopays/${autopay.id}`, { ...autopay, amount: 1500 });
  const { end_date } = autopay;
  await naomi.post('/tenant/autopays', { ...terms, recurring_id: OAK_HOUSE, end_date, amount: 2000, source_id: NAOMIS_BANK });
  await pm.post('/dev/clock', { minutes: 32 * DAY });
  const taken = (await pm.get('/dev/payments')).body.slice(0, -before).map(({ amount }: { amount: number }) => amount);
  expect(new Set(taken)).toEqual(new Set([1500, 1600]));
});

it('says to both sides why it stops', async () => {
  const { ethan, pm, terms } = await start('stops');
  await ethan.post('/tenant/autopays', terms);
  await ethan.delete(`/payments/stripe_connect/sources/${CARD}`);
  const mails = (await pm.get('/dev/mail')).body.filter(({ subject }: { subject: string }) =>
    subject.startsWith('Automatic payment has stopped'),
  );
  expect(mails.map(({ to }: { to: string }) => to).sort()).toEqual(['pm@demo.test', 'tenant@demo.test']);
  expect(mails[0].text).toContain('was removed');
});

it('ends with the last day that was chosen, and says so once', async () => {
  const { ethan, pm, terms } = await start('ends');
  await ethan.post('/tenant/autopays', { ...terms, days_before_due: 3, end_date: monthsAfter(terms.end_date, -2) });
  await pm.post('/dev/clock', { minutes: 40 * DAY });
  const mails = (await pm.get('/dev/mail')).body.filter(({ subject }: { subject: string }) => subject.endsWith('has stopped: Cedar Row'));
  expect(mails.map(({ to }: { to: string }) => to).sort()).toEqual(['pm@demo.test', 'tenant@demo.test']);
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
