/*
 * Checks the lists of records that belong to a home: how saving replaces them, which input is
 * refused, and when an insurance's end is announced by mail. The reminder tests save an insurance,
 * move the server's clock through "/dev/clock" and then read "/dev/mail". They use a host of their
 * own per case, because they compare the complete list of mails.
 */
import type { Mail } from '../../core/tables';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['properties', 'files']);

const recordsOf = async (pm: TestClient, path: string) => (await pm.get(path)).body.data.attributes;

it('keeps the ids of what stays in a list, and leaves other lists alone', async () => {
  const pm = await client().signIn('pm');
  const { paints, doors } = await recordsOf(pm, '/property/102');
  // Leaves out the first paint, keeps the second with its id and adds one without an id. The
  // answer must keep this order and number just the new one.
  const sent = { paints: [paints[1], { color: 'Sky blue' }] };
  expect((await pm.ask('PUT', '/property/102/specs', sent)).status).toBe(200);
  const after = await recordsOf(pm, '/property/102');
  expect(after.paints).toEqual([paints[1], { id: expect.any(Number), color: 'Sky blue' }]);
  // The doors weren't sent, and a missing list means no change, not an empty one.
  expect(after.doors).toEqual(doors);
  expect((await recordsOf(pm, '/units/10201')).paints).toHaveLength(1);
});

const loan = { title: 'New roof', total_amount: 90_000, rate: 6.1, start_date: '2023-06-01', term: 8 };
/**
 * Ends one day before it starts, which is the single thing wrong with it.
 */
const insurance = {
  company_name: 'A',
  company_www: 'a.test',
  notification: false,
  effective_date: '2026-05-02',
  expiration_date: '2026-05-01',
};
const purchase = { price: 90_000, date: '2023-06-01', depreciable_years_remaining: 27.5 };

// A list that is too long is reported under its own name, a wrong entry with its index: the second
// loan has a rate of 0, hence "loans.1.rate". An insurance with its reminder on also needs an end
// date.
it.each([
  ['specs', { paints: Array.from({ length: 16 }, () => ({ color: 'Red' })) }, 'paints'],
  ['specs', { doors: [{ type: '', is_screen_attached: false }] }, 'doors.0.type'],
  ['financials', { loans: [loan, { ...loan, rate: 0 }] }, 'loans.1.rate'],
  ['financials', { loans: [loan, loan, loan, loan] }, 'loans'],
  ['financials', { purchase: [purchase, purchase] }, 'purchase'],
  ['financials', { insurances: [{ company_name: 'A', notification: false }] }, 'insurances.0.company_www'],
  ['financials', { insurances: [{ company_name: 'A', company_www: 'a.test', notification: true }] }, 'insurances.0.expiration_date'],
  ['financials', { insurances: [insurance] }, 'insurances.0.expiration_date'],
])('refuses %s %o', async (path, sent, field) => {
  const answer = await (await client().signIn('pm')).ask('PUT', `/property/102/${path}`, sent);
  // Comparing all the keys also proves that the valid entries beside the wrong one cause no
  // errors.
  expect([answer.status, Object.keys(answer.body.errors)]).toEqual([422, [field]]);
});

const subjectsFor = async (by: TestClient, name: string): Promise<string[]> =>
  (await by.get('/dev/mail')).body.flatMap(({ subject, to }: Mail) => (to === `${name}@demo.test` ? subject : []));

/**
 * The date is that of UTC, cut from the ISO text.
 */
const inDays = (days: number) => new Date(Date.now() + days * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);

// The insurance first ends in 10 days with a period of 5, so its mail is due on day 5. An end in 5
// days makes it due today, and one in 40 days on day 35, beyond the 7 days that the test lets
// pass.
it.each([
  ['once, on the day that was chosen', {}, 1],
  ['at once, when that day is today', { expiration_date: inDays(5) }, 1],
  ['for a changed date later', { expiration_date: inDays(40) }, 0],
  ['never when it is switched off', { notification: false }, 0],
  ['never once it is deleted', null, 0],
])('reminds of the end of an insurance %s', async (_when, change, count) => {
  // Makes a different host for each case from the count and the length of the change as JSON: t12,
  // t132, t032, t022 and t04. The two changed dates are both 32 long and differ by their count
  // alone, so a new case may need another way to stay distinct.
  const host = `api.t${count}${JSON.stringify(change)?.length}.keystead.localhost`;
  const pm = await client(host).signIn('pm');
  const insurance = { company_name: 'Harborlight', company_www: 'a.test', notification: true, notification_period: 5 };
  const save = (insurances: object[]) => pm.put('/property/101/financials', { insurances });
  await save([{ ...insurance, expiration_date: inDays(10) }]);
  const [kept] = (await recordsOf(pm, '/property/101')).insurances;
  // The kept record carries its id, so this changes the same insurance; null sends an empty list,
  // which deletes it.
  await save(change ? [{ ...kept, ...change }] : []);
  await pm.post('/dev/clock', { minutes: 6 * MINUTES_PER_DAY });
  // One more day shows that a reminder already sent isn't repeated.
  await pm.post('/dev/clock', { minutes: MINUTES_PER_DAY });
  expect(await subjectsFor(pm, 'pm')).toEqual(Array(count).fill('The insurance of Oak House ends in 5 days'));
  // The team reads the same.
  expect(await subjectsFor(pm, 'assistant')).toHaveLength(count);
});

it('reminds once more when another day is chosen afterwards', async () => {
  const host = 'api.again.keystead.localhost';
  const save = async (insurance: object) => (await client(host).signIn('pm')).put('/property/101/financials', { insurances: [insurance] });
  const insurance = { company_name: 'Harborlight', company_www: 'a.test', notification: true, expiration_date: inDays(20) };
  await save({ ...insurance, notification_period: 15 });
  await client(host).post('/dev/clock', { minutes: 6 * MINUTES_PER_DAY });
  const [kept] = (await recordsOf(await client(host).signIn('pm'), '/property/101')).insurances;
  // The end is on day 20. With 15 days' notice the first mail was due on day 5, before the clock
  // reached 6; with 5 it is due on day 15, and the clock goes on to 16.
  await save({ ...kept, notification_period: 5 });
  await client(host).post('/dev/clock', { minutes: 10 * MINUTES_PER_DAY });
  // The newest mail comes first, so the later reminder leads the list.
  expect(await subjectsFor(client(host), 'pm')).toEqual([
    'The insurance of Oak House ends in 5 days',
    'The insurance of Oak House ends in 15 days',
  ]);
});
