/*
 * Takes the insurance of a rental through its whole life, from the price and the purchase to later
 * payments, renewal and the end. Each test opens a store of its own under its own host name, buys
 * with test cards and moves the server’s clock to reach later days. Three extra routes bring about
 * what the normal ones do not offer the tests: a card that stops working, a policy with another
 * end, and an account that leaves. The last test covers policies of other companies, which tenants
 * enter by hand.
 */
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { InsuranceConfig } from '@app/features/insurance/api/insurance-config';
import { AssurantPaymentType, RentalInsuranceLossesNumber as Losses } from '@app/features/insurance/api/insurance-quote';
import { DwellingType } from '@app/features/insurance/api/insurance-terms';
import { routes } from '../../core/feature';
import { date } from '../../core/fields';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';
import { startDeletion } from '../accounts/deletion';
import { users } from '../accounts/users';
import { insurances } from '../leases/insurances';
import { providerMethods } from '../payment-provider/provider';
import { type Risk, packageFor } from './insurer';

const switches = routes((api) => {
  // Gives every stored card the ending that the payment provider declines, so a card that worked
  // at the purchase fails later.
  api.post('/test/decline', ({ store }) => {
    for (const { id } of store.all(providerMethods)) store.change(providerMethods, id, { last4: '0341' });
    return {};
  });
  // Moves the end of a policy, which saves a test from passing most of a year.
  api.post('/test/end/:id', (call) => {
    const { expiration_date } = call.body({ expiration_date: date });
    call.store.change(insurances, call.id, { expiration_date });
  });
  api.post('/test/leave', (call) => startDeletion(call, call.store.find(users, call.me.id)!));
});
const client = await testApi(
  ['insurance', 'leases', 'contacts', 'feed', 'properties', 'agreements', 'payments', 'payment-provider'],
  [switches],
);
/** Station Loft, from next month on, and Linden House. */
const [LOFT, LINDEN] = [90_011, 101];

const answers = {
  lossPayee: { name: 'Reed Property Management', country: 'US' },
  losses: false,
  animalInjury: false,
  coverageSewerBackup: false,
};
const holder = { insuredFirstName: 'Ethan', insuredLastName: 'Brooks', insuredHomePhone: '12125550104' };
const address = { sameBillingAddress: true, address1: '8 Bay Street', city: 'Tampa', state: 'FL', zip: '33602' };
const delivery = { eFullfillmentIndicator: false, eFullfillmentIndicatorConfirm: null };

/**
 * Counts from the real clock, in UTC. Moving the server’s clock does not shift it, so dates worked
 * out before and after such a move agree.
 */
const dayFromNow = (days: number) => new Date(Date.now() + days * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);

async function open(store: string, name = 'tenant') {
  const api = `api.${store}.keystead.localhost`;
  const tenant = await client(api).signIn(name);
  const path = (lease: number) => `/tenant/rentals/${lease}/insurance`;
  const payments = async () => (await tenant.get('/dev/payments')).body as { amount: number }[];
  // Payments the store already holds are counted first, so that a test sees only its own.
  const before = (await payments()).length;
  return {
    api,
    tenant,
    path,
    quote: (lease: number, changes = {}) =>
      tenant.post(`${path(lease)}/quote`, { ...answers, policyEffectiveDate: dayFromNow(20), ...changes }),
    // Registers a new card on each call and then buys in four payments. The mark becomes the
    // idempotency key, and send repeats the very same request.
    buy: async (lease: number, amount: string, last4: string, mark?: string) => {
      const card = { key: 'pk_local_keystead', name: 'Ethan Brooks', last4, exp_month: 12, exp_year: 2098 };
      const { id } = (await tenant.post('/dev/payments/methods', card)).body;
      const sent = { numberOfPayments: AssurantPaymentType.FourPay, amount, ...holder, ...address, ...delivery, credit_card: id };
      const send = () => tenant.ask('POST', `${path(lease)}/purchase`, sent, mark ? { 'idempotency-key': mark } : {});
      return { send, answer: await send() };
    },
    // The list has the newest payment first, so the new ones are at the front: with 2 before and 5
    // now, the first 3 are taken.
    taken: async () => (await payments()).slice(0, (await payments()).length - before).map(({ amount }) => amount),
  };
}

/**
 * The plain case, worth 168.00 a year; each row below changes what it tests.
 */
const risk: Risk = { state: 'OH', dwellingType: DwellingType.Apartment, animalInjury: false, coverageSewerBackup: false };

// Against 168.00, Florida comes to 1.35 times as much and two losses to 1.36 times, while sewer
// backup costs 25.00 more. The row for wooden walls also changes the state, and both together make
// 1.15 times.
it.each<[what: string, changes: Partial<Risk>, year: string]>([
  ['an apartment', {}, '168.00'],
  ['one in Florida', { state: 'FL' }, '226.80'],
  ['two losses', { numberOfLosses: Losses.Two }, '228.48'],
  ['sewer backup', { coverageSewerBackup: true }, '193.00'],
  ['wooden walls', { state: 'NC', constructionTypeMasonry: false }, '193.20'],
])('the insurer asks for %s what a year is worth, however it is paid', (_what, changes, year) => {
  const { schedules } = packageFor({ ...risk, ...changes }).paymentSchedules;
  // The first schedule is paid at once, so its down payment is the whole year.
  expect(schedules[0]!.downPaymentAmount).toBe(year);
  for (const { numberOfPayments, downPaymentAmount, installmentAmount } of schedules) {
    // First payment plus all later ones must meet the year to the cent; rounding to two places
    // removes what floating point leaves over.
    expect((Number(downPaymentAmount) + (numberOfPayments - 1) * Number(installmentAmount)).toFixed(2)).toBe(year);
  }
});

it.each<Partial<Risk>>([{ numberOfLosses: Losses.ThreeOrMore }, { animalInjury: true }, { isMobileHome: true }])(
  'the insurer refuses %j',
  (changes) => expect(() => packageFor({ ...risk, ...changes })).toThrow(/Assurant takes n/),
);

it('sells one policy for one payment, however often the button is pressed, and the landlord sees it', async () => {
  const { api, buy, quote, taken, tenant, path } = await open('bought');
  const { quotedetails } = (await quote(LOFT)).body;
  // The second schedule is the one in four payments, which is what buy asks for.
  const amount = quotedetails.packages[0].paymentSchedules.schedules[1].downPaymentAmount;
  // The amount sent is checked against the quote, so nobody can name their own price. The two
  // cards after it fail for reasons of their own, one declined and one waiting for approval.
  expect((await buy(LOFT, '1.00', '4242')).answer.body.message).toMatch(/not the price/);
  expect((await buy(LOFT, amount, '0341')).answer.status).toBe(422);
  expect((await buy(LOFT, amount, '3155')).answer.body.message).toMatch(/approval/);

  const { answer, send } = await buy(LOFT, amount, '4242', 'one press');
  expect(answer.body).toMatchObject({ type: 1, effective_date: dayFromNow(20), assurant: { deductible: 500 } });
  // The same key gives the same answer again and no second sale.
  expect((await send()).body).toEqual(answer.body);
  // A new key is a new purchase, and that is refused because a policy now exists.
  expect((await buy(LOFT, amount, '4242', 'another press')).answer.status).toBe(422);
  // Five tries and one repeat have led to a single payment.
  expect(await taken()).toEqual([Number(amount)]);
  // A bought policy can’t be edited like one entered by hand.
  expect((await tenant.put(`${path(LOFT)}/${answer.body.id}`, { policy_number: '123' })).status).toBe(422);

  const manager = await client(api).signIn('pm');
  const [policy] = (await manager.get(`/contacts/insurances?filter[lease_id]=${LOFT}`)).body.data;
  expect(policy.attributes.policy_number).toBe(answer.body.policy_number);
  const { included } = (await manager.get(`/leases/${LOFT}?include=roommates,roommates.meta&with_meta[]=roommates_has_insurance`)).body;
  // The landlord’s view of the lease has to learn of the purchase too, not just the list of
  // policies.
  expect(included.find(({ type }: { type: string }) => type === 'lease_roommate_meta').attributes.has_insurance).toBe(true);
});

it('sells the next policy thirty days before the end of one, for the days after it', async () => {
  const { api, buy, quote, tenant, path } = await open('next');
  const { quotedetails } = (await quote(LINDEN)).body;
  const amount = quotedetails.packages[0].paymentSchedules.schedules[1].downPaymentAmount;
  const { id } = (await buy(LINDEN, amount, '4242')).answer.body;
  const end = (days: number) => tenant.post(`/test/end/${id}`, { expiration_date: dayFromNow(days) });
  // 32 days before the end is too early for another policy.
  await end(32);
  expect((await quote(LINDEN, { policyEffectiveDate: dayFromNow(40) })).body.message).toMatch(/one that runs/);
  // At 29 days a new one may be bought, but not from the last day of the old one: day 29 is
  // refused and day 30 is the first that is free.
  await end(29);
  expect((await quote(LINDEN, { policyEffectiveDate: dayFromNow(29) })).body.errors).toHaveProperty('policyEffectiveDate');
  await quote(LINDEN, { policyEffectiveDate: dayFromNow(30) });
  // The purchase sends no date; the beginning comes from the quote asked for just before.
  expect((await buy(LINDEN, amount, '4242')).answer.body).toMatchObject({ effective_date: dayFromNow(30) });
  // With a following policy already bought there is no room for a third.
  expect((await quote(LINDEN, { policyEffectiveDate: dayFromNow(400) })).body.message).toMatch(/one that runs/);

  // By day 31 the first policy is over and the second runs. Nobody should be told of an ending
  // that left no gap.
  await tenant.post('/dev/clock', { minutes: 31 * MINUTES_PER_DAY });
  const news = ((await tenant.get('/dev/mail')).body as { subject: string }[]).filter(({ subject }) =>
    /insurance.* (expires|ends)/i.test(subject),
  );
  expect([news, (await (await client(api).signIn('tenant')).get(path(LINDEN))).body.length]).toEqual([[], 2]);
});

it('takes the other parts on their days, and ends the policy of whoever leaves one unpaid', async () => {
  const { api, buy, quote, taken, tenant, path } = await open('parts');
  const [, plan] = (await quote(LOFT)).body.quotedetails.packages[0].paymentSchedules.schedules;
  // Later payments carry a service fee on top of the installment, the first one does not.
  const [first, later] = [Number(plan.downPaymentAmount), Number(plan.installmentAmount) + Number(plan.serviceFee)];
  const { next_payment } = (await buy(LOFT, plan.downPaymentAmount, '4242')).answer.body;
  expect(next_payment.amount).toBe(later);
  // The days add up from call to call: 130, then 181, then 192 after the purchase. The payments
  // are due on days 60, 120 and 180.
  const policyAfter = async (days: number) => {
    await tenant.post('/dev/clock', { minutes: days * MINUTES_PER_DAY });
    return (await (await client(api).signIn('tenant')).get(path(LOFT))).body[0];
  };
  // Days 60 and 120 are paid, so the next is day 180, which is 120 days after the first due day.
  expect((await policyAfter(130)).next_payment.on).toBe(addDays(next_payment.on, 120));
  expect(await taken()).toEqual([later, later, first]);
  await (await client(api).signIn('tenant')).post('/test/decline');
  // The payment of day 180 has failed once. It is still owed in full and waits for its second try
  // ten days on.
  expect((await policyAfter(51)).next_payment).toMatchObject({ amount: later });
  const mails: { subject: string; link: string }[] = (await tenant.get('/dev/mail')).body;
  const failed = mails.find(({ subject }) => subject === 'A payment for your renters insurance has failed');
  expect(failed?.link).toBe(InsuranceConfig.ASSURANT_POLICY_WEBSITE);
  const ended = await policyAfter(11);
  // The second try fails around day 190, and the policy ends there. The limit is day 195, the
  // first due day plus 135.
  expect([ended.next_payment, ended.expiration_date < addDays(next_payment.on, 135)]).toEqual([null, true]);
  // Neither failed try shows up as a payment.
  expect(await taken()).toEqual([later, later, first]);
});

it('takes a part that was due while the account was closed once it is restored, and ends the policy with the account', async () => {
  const { api, buy, quote, taken, tenant } = await open('closed');
  const [, plan] = (await quote(LOFT)).body.quotedetails.packages[0].paymentSchedules.schedules;
  await buy(LOFT, plan.downPaymentAmount, '4242');
  const pass = (days: number) => tenant.post('/dev/clock', { minutes: days * MINUTES_PER_DAY });
  const leave = async () => (await client(api).signIn('tenant')).post('/test/leave');
  // Ten days before the first later payment is due.
  await pass(50);
  await leave();
  await pass(20);
  // Day 70: the payment of day 60 has been held back, so only the one at the purchase is there.
  expect(await taken()).toHaveLength(1);
  await tenant.patch('/dev/accounts', { email: 'tenant@demo.test', is_deleted: false });
  // A closed account is looked at again once a day, so one day after the restoring is enough for
  // the missed payment.
  await pass(1);
  expect(await taken()).toHaveLength(2);

  await leave();
  // Long enough for the closed account to be gone for good. The payment of day 120 falls into this
  // time and must not be taken.
  await pass(80);
  const [policy] = (await (await client(api).signIn('pm')).get(`/contacts/insurances?filter[lease_id]=${LOFT}`)).body.data;
  // Day 151 is today by the server’s clock, so an end before day 152 shows that the policy was cut
  // short.
  expect([(await taken()).length, policy.attributes.expiration_date < dayFromNow(152)]).toEqual([2, true]);
});

// Each row names what is deleted, who bought the policy and for which home.
it.each([
  ['the landlord ends the connection', '/landlord/connections/211', 'tenant', LOFT],
  ['the lease is deleted', `/landlord/leases/${LOFT}`, 'tenant', LOFT],
  ['the contact is deleted', '/landlord/tenants/212', 'roommate', 10_101],
])('whoever has bought a policy reads once what they have, and goes on paying, when %s', async (_what, address, name, home) => {
  // The address without its slashes names the store, so the deletions of one row can’t touch
  // another.
  const { api, buy, quote, taken } = await open(address.replaceAll('/', ''), name);
  const [, plan] = (await quote(home)).body.quotedetails.packages[0].paymentSchedules.schedules;
  const { policy_number, next_payment } = (await buy(home, plan.downPaymentAmount, '4242')).answer.body;
  const pm = await client(api).signIn('pm');
  // Agreements that are being signed would keep the contact.
  await pm.delete(`/leases/agreements/${home}`);
  expect((await pm.delete(address)).status).toBe(200);
  const mails = ((await pm.get('/dev/mail')).body as { to: string; subject: string; text: string }[]).filter(({ subject }) =>
    subject.includes(policy_number),
  );
  // Of four payments one is made at the purchase, which leaves three to be named in the mail.
  const rest = `3 times $${next_payment.amount.toFixed(2)}`;
  // Matching a list also checks its length, so a second mail about the same policy would fail
  // here.
  expect(mails).toMatchObject([{ to: `${name}@demo.test`, text: expect.stringContaining(rest) }]);
  const { data } = (await pm.get('/contacts/insurances?filter[contact_id]=212')).body;
  expect(data).toEqual([]);
  await pm.post('/dev/clock', { minutes: 70 * MINUTES_PER_DAY });
  // Day 70 is past the first due day, and the payment was taken although the buyer can no longer
  // see the policy.
  expect(await taken()).toEqual([next_payment.amount, Number(plan.downPaymentAmount)]);
});

it('keeps a policy of another company, and nothing that makes no sense', async () => {
  const { api, path, quote, tenant } = await open('own');
  const own = {
    company_name: 'Hill Country Mutual',
    company_website: 'https://hcm.test',
    policy_number: 'HCM-1',
    effective_date: dayFromNow(-10),
    expiration_date: dayFromNow(300),
  };
  // Starts from a valid policy, so that each refusal below comes from the one field that differs.
  const add = (changes: object) => tenant.post(path(LINDEN), { ...own, ...changes });
  // An end on the very day of the beginning is refused here as well.
  for (const changes of [{ expiration_date: own.effective_date }, { policy_number: '12' }, { company_website: 'javascript:alert(1)' }]) {
    expect((await add(changes)).status).toBe(422);
  }
  const { id } = (await add({})).body;
  // A second policy entered by hand is refused while the first one runs.
  expect((await add({})).body.message).toMatch(/still runs/);
  const change = (changes: object) => tenant.put(`${path(LINDEN)}/${id}`, changes);
  // Only the beginning is sent, on day 301; it is refused because the stored end is day 300.
  expect((await change({ effective_date: dayFromNow(301) })).status).toBe(422);
  // Everything else comes back as first entered, so the refused change has left no trace.
  expect((await change({ details: 'Paid by the year' })).body).toMatchObject({ ...own, details: 'Paid by the year' });
  // Whoever has one may still buy another.
  expect((await quote(LINDEN)).status).toBe(200);

  const roommate = await client(api).signIn('roommate');
  // A home that is not theirs looks to the roommate as if it did not exist.
  expect((await roommate.get(path(LINDEN))).status).toBe(404);
  // Their own home does not open a policy by its bare id either.
  expect((await roommate.get(`${path(10_101)}/1`)).status).toBe(404);
});
