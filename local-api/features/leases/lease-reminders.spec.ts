/*
 * Checks the lease mails from end to end: the tests set up leases, policies or rent plans through
 * the api, move the clock with /dev/clock and read what was sent from /dev/mail. Days are counted
 * from the present one, so distances matter and not dates. One long jump of the clock also sends
 * what falls due on the days between, and several tests depend on that.
 */
import { addDays, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { routes } from '../../core/feature';
import { HOME_ZONE, MINUTES_PER_DAY, dayIn } from '../../core/time';
import { testApi } from '../../testing/test-api';
import { units } from '../properties/properties';
import { leases } from './leases';

/**
 * Sixty days before this end is two days from now, and thirty days before it is day 32, both
 * within the 34 days that the first test lets pass. Only the chosen 60 may show up.
 */
const ending = addDays(dayIn(HOME_ZONE, Date.now()), 62);
const client = await testApi(
  ['leases', 'feed', 'contacts', 'properties', 'accounting', 'files', 'account-settings', 'insurance'],
  [
    routes((api) => {
      // Writes straight to the store, to bring about a state without going through the app's own
      // routes.
      api.post('/end/:id', (call) => void call.store.change(leases, call.id, { rent_to: ending }));
      api.post('/room/:id', (call) => void call.store.change(units, call.id, { type: UnitType.Room }));
    }),
  ],
);

it('reminds of the end of a lease on the days that somebody has chosen, and on no others', async () => {
  const pm = await client().signIn('pm');
  await pm.patch('/common/notifications', { lease_expired: { frequency: [60] } });
  await pm.post('/end/10101');
  await pm.post('/dev/clock', { minutes: 34 * MINUTES_PER_DAY });
  const mails: { text: string }[] = (await pm.get('/dev/mail')).body;
  const told = mails.flatMap(({ text }) => /#1101 for .* (in \d+ days|today)/.exec(text)?.[1] ?? []);
  expect(told).toEqual(['in 60 days']);
});

it('reminds landlord and tenant of a policy that the landlord has noted, before it ends, for homes that were not left', async () => {
  const pm = await client('insured').signIn('pm');
  const today = dayIn(HOME_ZONE, Date.now());
  // This lease ends today, so its home counts as left, and the policy of the same contact must be
  // told for Oak House alone.
  expect((await pm.put('/landlord/leases/90010/end', { date: today })).status).toBe(200);
  const attributes = { contact_id: 212, policy_number: 'HCM-77', expiration_date: addDays(today, 9) };
  await pm.post('/contacts/insurances', { data: { type: 'contact_insurance', attributes } });
  for (let day = 0; day < 3; day++) await pm.post('/dev/clock', { minutes: MINUTES_PER_DAY });
  const mails: { to: string; subject: string; text: string; link: string }[] = (await pm.get('/dev/mail')).body;
  const told = mails
    .filter(({ subject }) => /insurance (of|expires)/i.test(subject))
    .map(({ to, text, link }) => `${to} ${/Oak House|Cedar Row/.exec(text)} ${new URL(link).pathname}`);
  expect(told.sort()).toEqual([
    'pm@demo.test Oak House /users/tenants/212/leases/10101',
    'roommate@demo.test Oak House /rentals/10101/view',
  ]);
});

it.each([
  ['the day after', 10, 0],
  ['days later', 20, 2],
])('reminds of the end of a policy, unless the next one goes on from there: it begins %s', async (_when, days, count) => {
  const pm = await client(`next${days}`).signIn('pm');
  const from = (day: number) => addDays(dayIn(HOME_ZONE, Date.now()), day);
  // The first policy ends on day 9, the second has no end. If it starts on day 10, it is in force
  // the day after and nobody is told; if it starts on day 20, there is a gap, and the two mails to
  // landlord and tenant go out.
  for (const dates of [{ expiration_date: from(9) }, { effective_date: from(days) }]) {
    const attributes = { contact_id: 212, policy_number: 'HCM-77', ...dates };
    await pm.post('/contacts/insurances', { data: { type: 'contact_insurance', attributes } });
  }
  for (let day = 0; day < 3; day++) await pm.post('/dev/clock', { minutes: MINUTES_PER_DAY });
  const mails: { subject: string; text: string }[] = (await pm.get('/dev/mail')).body;
  expect(mails.filter(({ subject, text }) => /insurance (of|expires)/i.test(subject) && text.includes('Oak House'))).toHaveLength(count);
});

it.each([
  ['a loft', [], 1],
  ['a room, which the insurer does not take', ['/room/12801'], 0],
])('offers insurance to whoever moves into %s', async (_home, changes, count) => {
  const pm = await client(`offer${count}`).signIn('pm');
  for (const change of changes) await pm.post(change);
  await pm.post('/dev/clock', { minutes: 32 * MINUTES_PER_DAY });
  const mails: { subject: string }[] = (await pm.get('/dev/mail')).body;
  expect(mails.filter(({ subject }) => subject === 'Renters Insurance')).toHaveLength(count);
});

it('tells tenants of a planned rent, then of another plan, and that the rent stays', async () => {
  const path = '/landlord/leases/10101/rent_change';
  const pm = await client('rent').signIn('pm');
  const { rent } = (await pm.get(path)).body;
  const start_date = nextDate(rent.last_date, 1, rent.period);
  const plan = (amount: number) => pm.put(path, { type: 'increase', method: 'fixed', amount, start_date });
  // The mailbox has the newest mail first, so the list is turned round; the date is cut off
  // because it varies with the day of the run.
  const news = async () =>
    ((await pm.get('/dev/mail')).body as { to: string; subject: string }[])
      .filter(({ to, subject }) => to === 'tenant@demo.test' && subject.startsWith('Your rent'))
      .map(({ subject }) => subject.replace(/ from .*/, ''))
      .reverse();
  // Nobody has been told of a plan yet, so replacing it is no news.
  await plan(50);
  await plan(100);
  expect(await news()).toEqual([]);
  // Moves to noon UTC four days before the new rent begins, by when the reminder of 3,100 plus 100
  // is out.
  await pm.post('/dev/clock', {
    minutes: Date.parse(`${start_date}T12:00Z`) / 60_000 - Math.ceil(Date.now() / 60_000) - 4 * MINUTES_PER_DAY,
  });
  await pm.signIn('pm');
  // The same plan again is silent, and 80 instead of 100 is news. The first delete tells that the
  // rent stays; the second finds no plan to withdraw.
  await plan(100);
  await plan(80);
  await pm.delete(path);
  await pm.delete(path);
  expect(await news()).toEqual(['Your rent is $3,200.00', 'Your rent is $3,180.00', 'Your rent stays $3,100.00']);
});

it('tells roommates of another rent, each of their share, also where its first invoice comes before the reminder', async () => {
  const path = '/landlord/leases/90010/rent_change';
  const pm = await client('early').signIn('pm');
  // Has invoices come 15 days early, so that the first with the new rent is posted ahead of the
  // reminder and tellBegunRent has to tell the tenants.
  await pm.patch('/dev/accounts', { email: 'pm@demo.test', settings: { accounting: { recurring_notify_period: 15 } } });
  await pm.post('/dev/clock', { minutes: 0 });
  const { rent } = (await pm.get(path)).body;
  const start_date = nextDate(rent.last_date, rent.day, rent.period);
  await pm.put(path, { type: 'increase', method: 'percent', percent: 10, start_date });
  await pm.post('/dev/clock', { minutes: 45 * MINUTES_PER_DAY });
  const mails: { to: string; subject: string }[] = (await pm.get('/dev/mail')).body;
  // Ten percent on 1,980 makes 2,178, of which the two owe 1,306.80 and 871.20. Cutting at 22
  // characters fits the longer amount and leaves the f of "from" after the shorter one.
  const told = mails
    .filter(({ subject }) => subject.startsWith('Your rent is $'))
    .map(({ to, subject }) => `${to} ${subject.slice(0, 22)}`);
  expect(told.sort()).toEqual(['roommate@demo.test Your rent is $871.20 f', 'tenant@demo.test Your rent is $1,306.80']);
});
