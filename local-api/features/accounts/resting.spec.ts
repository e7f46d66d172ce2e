/*
 * Checks that rent which falls due while a landlord's account or brand is at rest is neither paid
 * automatically nor charged a late fee. Each test gets its own store, puts the landlord to rest,
 * moves the clock past the due dates, wakes everything up and then counts the rents through
 * `owed`. The counts come from the landlord's transactions and the mails sent to the tenant.
 */
import { addDays, inMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { Mail } from '../../core/tables';
import { HOME_ZONE, MILLISECONDS_PER_DAY, MINUTES_PER_DAY, dayIn } from '../../core/time';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...['accounting', 'autopays', 'contacts', 'feed', 'files', 'leases', 'maintenance', 'merchant-accounts', 'organizations'],
  ...['payment-provider', 'payments', 'properties', 'staff-users', 'timeline'],
]);

const [PM, OAK_HOUSE, CEDAR_ROW] = [2, 10_101, 90_010];

/**
 * Taken once, before any test moves its clock, so it stays the fixed start of every period counted
 * below. `Date.parse` reads plain dates as UTC, so no change to summer time gets into the
 * difference of days.
 */
const today = dayIn(HOME_ZONE, Date.now());
/** Until the days of grace of the last rent are over. */
const restingDays = (Date.parse(inMonth(addDays(today, 40), 20)) - Date.parse(today)) / MILLISECONDS_PER_DAY;

/** Ethan pays the rent of Oak House automatically, and that of Cedar Row by hand. The landlord charges a fee for late ones. */
async function start(store: string) {
  // Signs in anew at each call. An access token lasts five minutes, so one from before a jump of
  // the clock would be refused.
  const as = (name: string) => client(store).signIn(name);
  // One single fee of 50 and none per day, so a late rent brings at most one fee, after the three
  // days of grace set below.
  const late_fee_settings = { type_onetime: true, type_onetime_type: 'fixed', type_onetime_amount_fixed: 50, type_daily: false };
  const terms = { late_fee_settings, late_fee_grace_period: 3 };
  const pm = await as('pm');
  for (const lease of [OAK_HOUSE, CEDAR_ROW]) expect((await pm.put(`/landlord/leases/${lease}/notifications`, terms)).status).toBe(200);
  const visitor = client(store);
  return {
    as,
    pass: (days: number) => visitor.post('/dev/clock', { minutes: days * MINUTES_PER_DAY }),
    change: (name: string, changes: object) => visitor.patch('/dev/accounts', { email: `${name}@demo.test`, ...changes }),
    /** The rents that were due meanwhile, how many of them are open, how many have brought a fee, and how often Ethan was asked to pay one by hand. */
    async owed(lease: number, days: number) {
      // The period leaves out today and includes its last day: with 3 days it holds the dates from
      // tomorrow to the third day from now.
      const to = addDays(today, days);
      const { data } = (await (await as('pm')).get('/transactions?take=999&sort=-date')).body;
      const rents = (data as Invoice[]).filter(
        ({ attributes: { date, recurring_id } }) => recurring_id === lease && date > today && date <= to,
      );
      // A fee is recognised by its text, which names the number of the late invoice. The match
      // below is exact, so a change to that wording would make `late` zero without any error.
      const fees = (data as Invoice[]).map(({ attributes: { details } }) => details);
      const mails: Mail[] = (await visitor.get('/dev/mail')).body;
      return {
        rents: rents.length,
        open: rents.filter(({ attributes: { balance } }) => balance > 0).length,
        late: rents.filter(({ id }) => fees.includes(`Invoice #${id} is late.`)).length,
        asked: mails.filter(({ text, to: reader }) => reader === 'tenant@demo.test' && /rested on that day.*pay it by hand/.test(text))
          .length,
      };
    },
  };
}

interface Invoice {
  id: string;
  attributes: { date: string; recurring_id: number | null; balance: number; details: string | null };
}

type There = Awaited<ReturnType<typeof start>>;

it.each<[who: string, rest: (there: There, isResting: boolean) => Promise<unknown>]>([
  ['a suspended landlord', ({ change }, is_suspended) => change('pm', { is_suspended })],
  [
    'a brand that is switched off',
    async ({ as, change }, isResting) => {
      // Both accounts move along, so that landlord and tenant are in the brand while it is off. On
      // the way back they leave it before it is switched on again.
      for (const name of ['pm', 'tenant']) await change(name, { organization: isResting ? 'dormly' : 'keystead' });
      await (await as('staff')).patch('/organizations/dormly', { is_enabled: Number(!isResting) });
    },
  ],
])('takes no rent through %s, and charges no fee for paying late, also afterwards', async (who, rest) => {
  // The title without spaces names the store, such as `asuspendedlandlord`, which keeps the cases
  // apart.
  const there = await start(who.replace(/\W/g, ''));
  await rest(there, true);
  await there.pass(restingDays);
  await rest(there, false);
  // One more day after the rest, in which a payment or fee that was merely held back would show
  // up.
  await there.pass(1);
  const { asked, late, open, rents } = await there.owed(OAK_HOUSE, restingDays - 1);
  // The first value guards against a period without rents, in which the other counts would agree
  // at zero.
  expect([rents > 0, open, asked, late]).toEqual([true, rents, rents, 0]);
});

it('pays nothing by itself that was due while an account was closed, and gives the days of grace once it is restored', async () => {
  const there = await start('restored');
  await there.change('pm', { is_deleted: true });
  await there.pass(restingDays);
  expect((await (await there.as('support')).post(`/admin/users/${PM}/restore`)).status).toBe(200);
  // Exactly the grace period since the account was restored: no fee may have been charged yet.
  await there.pass(3);
  const { asked, late, open, rents } = await there.owed(OAK_HOUSE, restingDays);
  expect([rents > 0, open, asked, late]).toEqual([true, rents, rents, 0]);
  // Posted once the account is there again.
  const { late: early, rents: posted } = await there.owed(CEDAR_ROW, restingDays);
  // Now five days have passed since then, two more than the grace period, so each rent of Cedar
  // Row must have brought its fee.
  await there.pass(2);
  expect([posted > 0, early, (await there.owed(CEDAR_ROW, restingDays)).late]).toEqual([true, 0, posted]);
});
