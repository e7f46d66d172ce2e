/*
 * Plays out stories against the local API: an entry of `cases` sets something going, then removes
 * or changes what that depends on, and checks what is left for the people concerned. An entry
 * receives a `There`, bound to one store, by which it signs in, lets days pass and reads mail. The
 * runner at the end gives it a store named after its position, so that changes made in one story
 * do not reach another. The numbers of leases, people and invoices belong to the demonstration
 * data, so a change there has to be followed here.
 */
import { SubAdminPermissionError } from '@app/core/permissions/sub-admin-permission-error';
import { getBackRentPeriods } from '@app/features/credit-bureaus/api/credit-bureau-rules';
import { nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { allFeatures } from './core/load-parts';
import type { Mail } from './core/tables';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from './core/time';
import { type TestClient, testApi } from './testing/test-api';

// What is deleted, declined, archived or left while money, a job or an invitation hangs on it: and what becomes of that.
// A store of its own for each.

const client = await testApi(allFeatures);

/**
 * Both are used as lease numbers. `LOFT` is also the number of that lease's recurring rent, which
 * the first story relies on.
 */
const [OAK_HOUSE, LOFT] = [10_101, 90_011];
const [MAPLE_COURT, ALMOND_GROVE] = [102, 115];
/**
 * Cuts the UTC time to its date, so close to midnight this can differ from the local day. 0 is
 * today, and negative numbers lie in the past.
 */
const dayFromNow = (days: number) => new Date(Date.now() + days * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);

/**
 * What a story can do with its store. `as` signs in a new client at each call, so several accounts
 * can act side by side.
 */
interface There {
  /** Signed in as a demonstration account. */
  as(name: string): Promise<TestClient>;
  /**
   * Moves the store's clock forward. 0 is allowed and used between the steps of the import.
   */
  pass(days: number): Promise<unknown>;
  /** Subjects of what an address has got, oldest first. */
  mailTo(name: string): Promise<string[]>;
}

function there(store: string): There {
  // Not signed in: the clock and the mailbox are reached without an account.
  const visitor = client(store);
  return {
    as: (name) => client(store).signIn(name),
    // The clock takes minutes, so 2 days are sent as 2 * 1440 = 2880.
    pass: (days) => visitor.post('/dev/clock', { minutes: days * MINUTES_PER_DAY }),
    async mailTo(name) {
      const mails: Mail[] = (await visitor.get('/dev/mail')).body;
      // The mailbox has the newest first, hence the `reverse`. Mails to others become empty lists,
      // which `flatMap` drops.
      return mails.flatMap(({ to, subject }) => (to === `${name}@demo.test` ? subject : [])).reverse();
    },
  };
}

/**
 * Wraps attributes in the envelope of JSON:API, which part of the endpoints expect; others take a
 * plain body.
 */
const document = (type: string, attributes: object, relationships = {}) => ({ data: { type, attributes, relationships } });
/**
 * Accepts a single resource as well as a list, as `[body.data].flat()` makes a list of either.
 * JSON:API ids are strings, while the numbers in these stories are not.
 */
const ids = ({ body }: Awaited<ReturnType<TestClient['get']>>): number[] => [body.data].flat().map(({ id }: { id: string }) => Number(id));

async function payOnline(by: TestClient, transaction_id: number, source_id: number): Promise<void> {
  // The amount is far above what is owed and stands for the whole balance: later stories read back
  // payments such as 268, not a million.
  const [{ token }] = (await by.post('/transactions/checkout/batch', { payments: [{ transaction_id, amount: 1e6 }] })).body;
  // The token from the checkout ties the steps together: authorize names the card or bank, and
  // capture takes the money. The status of the last step is the one checked.
  await by.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id });
  expect((await by.post(`/payments/stripe_connect/checkout/${token}/capture`, {})).status).toBe(200);
}

/** While it runs, whatever was paid there stays. */
const endNetDistribution = (pm: TestClient) => pm.put(`/property/${MAPLE_COURT}/owners`, { is_net_distribution: false });

/** From the fourth day on. */
async function renewOakHouse(pm: TestClient, tenants?: number[]): Promise<number> {
  // The present term is cut to three days from now, which is why the renewal begins on the fourth.
  // Stories that need it to have begun must let more days than that pass.
  expect((await pm.put(`/landlord/leases/${OAK_HOUSE}/resident`, { rent_to: dayFromNow(3) })).status).toBe(200);
  const rent = { is_zero: false, amount: 3100, period: 5, invoice_date: dayFromNow(20) };
  const lease_transactions = { rent, deposits: [], additional: [] };
  // Without `tenants` the request names no residents. Passing a list keeps just those people in
  // the renewal.
  return (await pm.put(`/landlord/leases/${OAK_HOUSE}/renew`, { lease_transactions, resident_ids: tenants })).body.id;
}

/** What happens, and what is then there. */
const cases: Record<string, (there: There) => Promise<void>> = {
  async 'a lease is deleted whose rent is paid automatically: its tenant reads both in one e-mail'({ as, mailTo }) {
    const [pm, tenant] = [await as('pm'), await as('tenant')];
    const { amount, start_date } = (await tenant.get(`/tenant/transactions/recurrings/${LOFT}`)).body;
    // The end is derived from the start of the recurring rent, so the terms fit whatever date the
    // demonstration data have.
    const terms = { amount, days_before_due: 0, end_date: nextDate(start_date, 1, 5), source_id: 1, recurring_id: LOFT };
    expect((await tenant.post('/tenant/autopays', terms)).status).toBe(200);
    // Earlier mails are counted first, so the comparison sees what the deletion adds and would
    // fail on a second mail about the payments.
    const { length } = await mailTo('tenant');
    expect((await pm.delete(`/landlord/leases/${LOFT}`)).status).toBe(200);
    expect((await mailTo('tenant')).slice(length)).toEqual(['Your lease was deleted: Station Loft']);
  },
  async 'a renewal is deleted for which a tenant is insured already: they are for the lease that goes on'({ as }) {
    const [pm, tenant] = [await as('pm'), await as('roommate')];
    const renewal = await renewOakHouse(pm);
    const written = { company_name: 'Hollis Insurance', company_website: 'https://hollis.test', policy_number: 'HCM-77' };
    // Cover starts on day 4, the first day of the renewal, and ends 365 days later.
    const dates = { effective_date: dayFromNow(4), expiration_date: dayFromNow(369) };
    const { id } = (await tenant.post(`/tenant/rentals/${renewal}/insurance`, { ...written, ...dates })).body;
    expect((await pm.delete(`/landlord/leases/${renewal}`)).status).toBe(200);
    // The policy was entered under the renewal but is read under the lease before it, with the
    // same number: it has moved rather than been copied.
    expect((await tenant.get(`/tenant/rentals/${OAK_HOUSE}/insurance/${id}`)).body.policy_number).toBe('HCM-77');
  },
  async 'a lease is renewed without one of its tenants: their insurance stays where they find it'({ as, pass }) {
    const NAOMI = 212;
    const policies = async () => (await (await as('tenant')).get(`/tenant/rentals/${OAK_HOUSE}/insurance`)).body.length;
    const count = await policies();
    // Naming Naomi alone leaves the account `tenant` out of the renewal. She is the one who signs
    // in as `roommate`.
    await renewOakHouse(await as('pm'), [NAOMI]);
    // Six days lead past the start of the renewal, when the old lease is over.
    await pass(6);
    // `count > 0` keeps the story from passing just because there were no policies to lose.
    expect([count > 0, await policies()]).toEqual([true, count]);
  },
  async 'a lease is renewed whose rent is paid automatically: its tenant is asked to set that up anew, and not to leave'({
    as,
    mailTo,
    pass,
  }) {
    const renewal = await renewOakHouse(await as('pm'));
    // The next rent may have been posted before: it is still paid.
    await pass(28);
    // Four weeks bring other mails as well. The pattern keeps those about the lease or Auto Pay,
    // so a request to leave would show up beside the expected one.
    const told = (await mailTo('tenant')).filter((subject) => /^Your lease|^Auto Pay/.test(subject));
    expect(told).toEqual(['Auto Pay stopped']);
    const tenant = await as('tenant');
    // The link is followed as the tenant would: its `recurring_id` must belong to the renewal, or
    // Auto Pay would be set up for the rent that has ended.
    const { link } = ((await tenant.get('/dev/mail')).body as Mail[]).find(({ subject }) => subject === 'Auto Pay stopped')!;
    const rent = new URL(link!).searchParams.get('recurring_id');
    expect((await tenant.get(`/tenant/transactions/recurrings/${rent}`)).body.item_id).toBe(renewal);
  },
  async 'a home is archived whose owners get the same each month: they get no more'({ as, pass }) {
    const pm = await as('pm');
    // The first distribution would fall on the next first of a month, from tomorrow on.
    const flat = { amount: 500, day: 1, start_date: dayFromNow(1) };
    const owners = [{ owner_id: 501, ownership: 100 }];
    const begun = { owners, is_flat_distribution: true, flat_distribution_recurring: flat };
    expect((await pm.put(`/property/${ALMOND_GROVE}/owners`, begun)).status).toBe(200);
    expect((await pm.post(`/property/${ALMOND_GROVE}/archive`)).status).toBe(200);
    // A stretch of 35 days holds a first of the month, whatever the day of the test. A
    // distribution that still ran would have left a transaction by then.
    await pass(35);
    expect((await (await as('pm')).get(`/transactions?filter[property_id]=${ALMOND_GROVE}`)).body.data).toEqual([]);
  },
  async 'an applicant is declined: a fee that was paid can still go back, and the report ends'({ as, pass }) {
    const tenant = await as('tenant');
    const checkout = (key: string, item_id: number) => tenant.post('/transactions/checkout', { product: { key, item_id } });
    // The gateway comes with the token, so the next two requests go to whichever one the checkout
    // has chosen.
    const { token, gateway } = (await checkout('application_fee', 6)).body;
    await tenant.post(`/payments/${gateway}/checkout/${token}/authorize`, { source_id: 1 });
    await tenant.post(`/payments/${gateway}/checkout/${token}/capture`);
    const [applicant, address] = [
      { first_name: 'Ethan', last_name: 'Brooks', email: 'tenant@demo.test' },
      { street_address: '9 Creek Road', city: 'Austin', state: 'TX', zip: '78704', country: 'US' },
    ];
    const report = { application_id: 6, package_type: 'trans_union_taz_works_full_essential', payment_responsible: 'tenant', applicant };
    const customer = { first_name: 'Marcus', last_name: 'Reed', phone: '12125550102', address };
    // The report is asked for before the application is declined, so that there is one to end.
    const asked = await (await as('pm')).post('/screenings', { ...report, customer, property: { address, currency: 'USD', rent: 1500 } });

    await pass(2);
    const pm = await as('pm');
    expect((await pm.post('/landlord/applications/6/decline', { decision: 'Somebody was quicker' })).status).toBe(200);
    // `-id` sorts the newest payment to the front, which is the fee paid above.
    const { id } = (await pm.get('/transactions/payments?filter[search]=Application&sort=-id')).body.data[0];
    expect((await pm.post(`/common/transactions/payments/${id}/refund`, { amount: 35 })).status).toBe(200);
    for (const who of [pm, await as('tenant')]) {
      const { data } = (await who.get('/transactions?filter[status]=refunded&filter[search]=Application')).body;
      // The fee of 35 is refunded in full: nothing counts as paid, and nothing is owed anew. The
      // landlord and the tenant must read the same.
      expect(data).toMatchObject([{ attributes: { amount: 35, paid: 0, balance: 0 } }]);
      expect((await who.get(`/screenings/${asked.body.id}`)).body.data.attributes.status).toBe(12);
    }
  },

  async 'a team member is removed while their import runs: the rest goes on as the account'({ as, pass }) {
    const [pm, member] = [await as('pm'), await as('assistant')];
    const form = new FormData();
    // Columns are separated by semicolons, and the first line holds titles.
    form.set('file', new File(['First name;Last name\nNora;Lind\nOtto;Lind\n'], 'tenants.csv'));
    const { id: file_id } = (await member.post('/files?type=26', form)).body;
    const { id } = (await member.post('/imports', { data: { type: 'import', attributes: { file_id, type: 'tenants' } } })).body.data;
    // Fields are mapped to columns by position from 0. The line of titles is not to be imported,
    // so two people remain.
    const mapping = { mapped_titles: { firstName: 0, lastName: 1 }, import_first_row: false };
    await member.put(`/imports/${id}/mapping`, { data: { type: 'import', attributes: mapping } });
    await pass(0);
    await member.put(`/imports/${id}/start`, { data: { type: 'import', attributes: { status: 'started' } } });
    // The member goes between the start and the next `pass(0)`, while the import still has work to
    // do.
    await pm.delete(`/landlord/team/${(await member.get('/auth/user')).body.user.id}`);
    await pass(0);
    const { list } = (await pm.get('/landlord/tenants/filter?take=99')).body;
    // The list also holds the tenants who were there before, so the two new names are looked for
    // among them.
    expect(list.map(({ name }: { name: string }) => name)).toEqual(expect.arrayContaining(['Nora Lind', 'Otto Lind']));
  },

  async 'a service pro is at work, and an agreement holds: whatever would take them along stays until that has ended'({ as }) {
    const [pm, [DIEGO, GRACE, ACTIVE, WAITING]] = [await as('pm'), [205, 201, 3, 4]];
    // A running net distribution would be a ground of its own to refuse, and hide the ones this
    // story is about.
    await endNetDistribution(pm);
    // `next_date` is today, so a first request of the series exists at once and can be looked up
    // by the number of the series.
    const dates = { period: 3, days_before: 5, next_date: dayFromNow(0), end_date: dayFromNow(300) };
    const series = document('maintenance_request_recurring', {
      ...dates,
      title: 'Empty the gutters',
      category_id: 624,
      property_id: ALMOND_GROVE,
    });
    const { id } = (await pm.post('/maintenance_requests/recurring', series)).body.data;
    const [request] = ids(await pm.get(`/maintenance_requests?filter[recurring_id]=${id}`));
    const change = (attributes: object) => pm.patch(`/maintenances/${request}`, document('maintenance_request', attributes));
    await change({ assignee: { item: { id: DIEGO }, type: 'UserClient', shared: true } });
    // Runs twice, first to collect the refusals and then to delete for good. The requests go one
    // after another, so the messages line up with the paths.
    const removed = async () => {
      const messages = [];
      const paths = [`/landlord/owners/${GRACE}`, `/maintenance_requests/recurring/${id}`, `/property/${ALMOND_GROVE}`];
      for (const path of paths) messages.push((await pm.delete(path)).body.message);
      return messages;
    };
    const atWork = 'Diego Moreno works on “Empty the gutters”. Resolve or cancel it first.';
    expect(await removed()).toEqual(['End agreement #1003 first.', atWork, atWork]);
    // Ends the work, after which neither the series nor the home is held back by it.
    await change({ status: 6 });
    // The active agreement has to be ended, while the waiting one can simply be deleted. Both
    // would otherwise hold the owner.
    await pm.post(`/landlord/owners/agreements/${ACTIVE}/end`);
    await pm.delete(`/landlord/owners/agreements/${WAITING}`);
    // A deletion that went through answers without a message.
    expect(await removed()).toEqual([undefined, undefined, undefined]);
  },

  async 'money is on its way: whatever would take its invoice along stays until it has arrived'({ as, pass }) {
    const [pm, tenant] = [await as('pm'), await as('tenant')];
    await endNetDistribution(pm);
    const [DIEGO, ETHAN, BANK, CARD] = [205, 211, 200, 1];
    const [REQUEST, SERIES] = [1209, 2];
    // The invoice to the tenant needs the home of the lease, which is read rather than written
    // down here.
    const { property_id } = (await pm.get(`/landlord/leases/${LOFT}`)).body;
    const written = (account_id: number) => ({ transactions: [{ account_id, amount: 80, date: dayFromNow(5) }] });
    // One invoice goes out to the service pro and one comes in from the tenant, so money is on its
    // way in both directions.
    const [expense, income] = [
      { section: 'property_expense', category: 'expense', client: { id: DIEGO }, property_id: 102, ...written(93) },
      { section: 'property_income', category: 'income', client: { id: ETHAN }, property_id, item_id: LOFT, ...written(3663) },
    ];
    const invoices = [
      await pm.post('/landlord/transactions', { ...expense, item_id: REQUEST, item_category: 'Workorder' }),
      await pm.post('/landlord/transactions', income),
    ].map(({ body }) => body[0].id);
    await payOnline(pm, invoices[0], BANK);
    await payOnline(tenant, invoices[1], CARD);
    const removed = async () => {
      const path = '/maintenance_requests';
      // Signs in anew, since the function runs once more after twelve days.
      const by = await as('pm');
      return [
        await by.delete(`${path}/${REQUEST}`),
        await by.delete(`${path}/recurring/${SERIES}`),
        await by.delete(`/landlord/professionals/${DIEGO}`),
        await by.delete(`/landlord/leases/${LOFT}`),
      ].map(({ body }) => body.message);
    };
    // Request, series, service pro and lease are refused with the same words, although two
    // different invoices stand in the way.
    expect(await removed()).toEqual(Array(4).fill('Money is on its way. This can be deleted once it has arrived.'));
    // Twelve days are enough for the bank payment and the card payment alike to arrive.
    await pass(12);
    expect(await removed()).toEqual(Array(4).fill(undefined));
  },
  async 'a service pro bills a landlord for a job of their own: the invoice is in no books but theirs'({ as }) {
    const [pm, pro] = [await as('pm'), await as('pro')];
    const [OWN_JOB, MARCUS] = [1301, 601];
    // The job belongs to the service pro, and naming Marcus as its client is what makes the
    // landlord the one who is billed.
    await pro.patch(`/maintenances/${OWN_JOB}`, document('maintenance_request', { client: { id: MARCUS } }));
    const transactions = [{ account_id: 3663, amount: 222, date: dayFromNow(0) }];
    const bill = { item_id: OWN_JOB, item_category: 'Workorder', transactions };
    const { id } = (await pro.post('/professional/transactions', bill)).body[0];
    // For the landlord the invoice does not exist, hence 404 and not a refusal. The service pro
    // still reads it afterwards.
    expect([(await pm.delete(`/landlord/transactions/${id}`)).status, (await pro.get(`/transactions/${id}`)).status]).toEqual([404, 200]);
  },
  async 'the bank of a landlord is deleted: a refund is taken from the main one, and without any it goes back by hand'({ as, pass }) {
    const [REPAIRS, CARD] = [9806, 1];
    await payOnline(await as('tenant'), REPAIRS, CARD);
    // Lets the rent arrive first, so the refund has to be drawn from a bank of the landlord.
    await pass(7);
    const banks = '/payments/stripe_connect/account/bank_accounts';
    // Sorted by id, the payment comes first and its refund second, which is why `[1]` is read
    // below.
    const paid = async () => (await (await as('pm')).get(`/transactions/payments?filter[transaction_id]=${REPAIRS}&sort=id`)).body.data;
    const [{ id }] = await paid();
    // Refunds 100 at a time, so that the same payment can serve several attempts.
    const refund = async (more: object = {}) =>
      (await (await as('pm')).post(`/common/transactions/payments/${id}/refund`, { amount: 100, ...more })).body;
    /** Each as soon as no money is on its way there, which depends on the day. */
    const removeBanks = async (last4?: string) => {
      const { list } = (await (await as('pm')).get(banks)).body;
      for (const bank of list) {
        if (last4 && bank.last4 !== last4) continue;
        // A refused deletion is tried again a day later. The loop ends once the last money has
        // arrived at that bank.
        while ((await (await as('pm')).delete(`${banks}/${bank.source_id}`)).status !== 200) await pass(1);
      }
    };
    await removeBanks('6789');
    await refund();
    const { payout_history } = (await paid())[1].attributes;
    // The sum is negative because it leaves the landlord's bank. With the bank ending in 6789
    // gone, the one ending in 1111 has to pay.
    expect(payout_history).toMatchObject({ amount: -100, source: { last4: '1111' } });
    // Without an argument, whatever bank is left goes too.
    await removeBanks();
    expect((await refund()).code).toMatch(/account_not_exists$/);
    // By hand, the same refund works: no bank is needed for it.
    expect((await refund({ method: 2 })).method).toBe(2);
  },
  async 'a bank is deleted whose payments are not reconciled yet: they can be linked to the next one'({ as }) {
    const [pm, [OPERATING, RENTS], [RECONCILED, OPEN]] = [await as('pm'), [200, 201], [98_100, 98_104]];
    const report = { source_id: RENTS, date_start: dayFromNow(-40) };
    // Starting a report yields `bank_id`, the number by which reconciliation knows the account. It
    // is not the `source_id` that was sent.
    const { bank_id } = (await pm.post('/reconciliation/reconciliations', document('reconciliation', report))).body.data.attributes;
    const link = async (payment: number) =>
      (await pm.post(`/reconciliation/bank_accounts/${bank_id}/assign`, { payments: [payment] })).body.message;
    const refusal = 'One of these payments is linked to another bank account.';
    // Refused as long as the other bank exists, which shows that its deletion is what frees the
    // payment.
    expect(await link(OPEN)).toBe(refusal);
    expect((await pm.delete(`/payments/stripe_connect/sources/${OPERATING}`)).status).toBe(200);
    const free = ids(await pm.get('/transactions/payments?filter[bank_account_id]=&take=999'));
    // Deleting the bank frees the open payment but not the reconciled one, whose report has to
    // keep matching.
    expect([free.includes(OPEN), free.includes(RECONCILED)]).toEqual([true, false]);
    // The two links are tried in this order: the reconciled payment is still refused, the open one
    // accepted.
    expect([await link(RECONCILED), await link(OPEN)]).toEqual([refusal, undefined]);
  },
  async 'a merchant account is deleted, and another one connected: what came by the first goes back by hand'({ as }) {
    const [merchant, tenant] = [await as('merchant'), await as('tenant')];
    const [STORAGE_ROOM, path] = [9900, '/payments/stripe/merchant'];
    const [{ token, meta }] = (
      await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: STORAGE_ROOM, amount: 45 }] })
    ).body;
    // The card is entered under the key that came with the checkout, and its id is what authorize
    // then takes.
    const card = await tenant.post('/dev/payments/methods', { key: meta.key, name: '', last4: '4242', exp_month: 1, exp_year: 2098 });
    await tenant.post(`/payments/stripe/checkout/${token}/authorize`, { payment_method: card.body.id });
    await tenant.post(`/payments/stripe/checkout/${token}/capture`);
    // Read before the deletion, as the next connection reuses these settings with other keys and
    // so counts as another account.
    const known = (await merchant.get(path)).body;
    await merchant.delete(path);
    await merchant.put(path, { ...known, config: { ...known.config, pk: 'p'.repeat(40), sk: 's'.repeat(40) } });
    const [{ id }] = (await merchant.get(`/transactions/payments?filter[transaction_id]=${STORAGE_ROOM}`)).body.data;
    const refund = (more: object) => merchant.post(`/common/transactions/payments/${id}/refund`, { amount: 45, ...more });
    // The new account never received this money, so an online refund cannot be drawn from it.
    expect((await refund({})).body.code).toMatch(/account_not_exists$/);
    expect((await refund({ method: 2 })).body.method).toBe(2);
  },

  async 'a credit has paid an invoice: that is voided once the payment is deleted, and the credit held again'({ as }) {
    const [pm, LEA, CREDITS, path] = [await as('pm'), 216, 46, '/landlord/transactions'];
    const rent = { section: 'property_income', category: 'income', client: { id: LEA }, property_id: 102, item_id: 10_204 };
    const written = await pm.post(path, { ...rent, transactions: [{ account_id: 98, date: dayFromNow(5), amount: 100 }] });
    const [{ id }] = written.body;
    const item = { transaction_id: id, account_id: CREDITS, currency: 'USD', amount: 100 };
    // Pays the invoice of 100 in full from the credit held for the tenant.
    await pm.post(`${path}/account_transfer`, { client_id: LEA, date: dayFromNow(0), items: [item] });
    // Returns the refusal, or `undefined` once the invoice is voided, so the same call shows the
    // state before and after.
    const voided = async () => (await pm.post(`${path}/${id}/void`, {})).body.message;
    expect(await voided()).toMatch(/^A deposit or credit has paid this invoice\./);
    const [payment] = ids(await pm.get(`/transactions/payments?filter[transaction_id]=${id}`));
    await pm.delete(`${path}/payments/${payment}`);
    expect(await voided()).toBeUndefined();
    // The list must hold this one account, with its 100 back: deleting the payment returns the
    // credit and does not lose it.
    expect((await pm.get(`${path}/accounts/liability?client_id=${LEA}`)).body.list).toMatchObject([{ id: CREDITS, balance: 100 }]);
  },
  async 'a payment is disputed: the landlord owes the fee for it, also once the lease is deleted'({ as, pass }) {
    const [ETHAN, CARD, path] = [211, 1, '/landlord/transactions'];
    let pm = await as('pm');
    const { property_id } = (await pm.get(`/landlord/leases/${LOFT}`)).body;
    const parking = { section: 'property_income', category: 'income', client: { id: ETHAN }, property_id, item_id: LOFT };
    const transactions = [{ account_id: 3663, amount: 80, date: dayFromNow(5) }];
    const [{ id }] = (await pm.post(path, { ...parking, transactions })).body;
    await payOnline(await as('tenant'), id, CARD);
    // The payment must have been processed before it can be disputed. The landlord signs in again
    // after the days have passed.
    await pass(5);
    pm = await as('pm');
    const [paid] = (await pm.get(`/transactions/payments?filter[transaction_id]=${id}`)).body.data;
    await pm.post(`/dev/payments/disputes/${paid.attributes.online.token}`);
    // The fee is an invoice of its own, found by its text, which names the disputed invoice.
    const [fee] = ids(await pm.get(`/transactions?filter[search]=Fee+for+a+disputed+payment,+invoice+%23${id}`));
    // Deleting, voiding, changing and marking as paid are the four ways to get rid of an invoice,
    // and none may work for this one.
    const refused = [
      await pm.delete(`${path}/${fee}`),
      await pm.post(`${path}/${fee}/void`, {}),
      await pm.put(`${path}/${fee}`, { amount: 1 }),
      await pm.post(`${path}/payments`, { payments: [{ transaction_id: fee, date: dayFromNow(0), amount: 15 }] }),
    ];
    expect(refused.map(({ body }) => body.message)).toEqual(Array(4).fill('This is a fee of the service.'));
    await pass(5);
    pm = await as('pm');
    expect((await pm.delete(`/landlord/leases/${LOFT}`)).status).toBe(200);
    // The 15 are still owed, and `item_id` is null because the lease that it pointed to is gone.
    expect((await pm.get(`/transactions/${fee}`)).body.data.attributes).toMatchObject({ balance: 15, item_id: null });
  },

  async 'a service pro is disconnected, who reads which work is gone: what they were paid online stays in their books'({ as }) {
    const [pm, pro] = [await as('pm'), await as('pro')];
    const [BILL, DIEGO, BANK] = [2061, 205, 200];
    // Paid before the connection ends, so there is online money for the books to keep.
    await payOnline(pm, BILL, BANK);
    expect((await pm.delete(`/landlord/connections/${DIEGO}`)).status).toBe(200);
    const told = ((await pm.get('/dev/mail')).body as Mail[]).find(({ subject }) => subject.endsWith('is no longer connected with you'));
    // One mail tells both things: that the connection is over, and which work has left the account
    // with it.
    expect(told).toMatchObject({ to: 'pro@demo.test', text: expect.stringMatching(/Your account no longer shows “.+” for .+\./) });
    expect(ids(await pro.get('/transactions?take=99'))).toContain(BILL);
    // The payment is looked for in the service pro's own list, so keeping the invoice alone would
    // not do.
    expect((await pro.get('/transactions/payments?take=99')).body.data).toContainEqual(
      expect.objectContaining({ attributes: expect.objectContaining({ amount: 268 }) }),
    );
  },

  async 'a service pro is suspended, and deleted by a landlord who has paid them: they get that money once their account goes on'({
    as,
    pass,
  }) {
    const [pm, ADVICE, DIEGO, BANK] = [await as('pm'), 9890, 205, 200];
    await endNetDistribution(pm);
    await payOnline(pm, ADVICE, BANK);
    // Suspended right after the payment, so the money is held back and does not reach them in the
    // 14 days that follow.
    await pm.patch('/dev/accounts', { email: 'pro@demo.test', is_suspended: true });
    await pass(14);
    // The landlord can delete the contact although the money has not been paid out yet, which must
    // not cost the service pro the payout.
    expect((await (await as('pm')).delete(`/landlord/professionals/${DIEGO}`)).status).toBe(200);
    await pm.patch('/dev/accounts', { email: 'pro@demo.test', is_suspended: false });
    // A week after the account goes on, the 80 have to be paid out.
    await pass(7);
    const { data } = (await (await as('pro')).get(`/transactions/payments?filter[transaction_id]=${ADVICE}`)).body;
    expect(data).toMatchObject([{ attributes: { payout_history: { status: 'paid', amount: 80 } } }]);
  },

  async 'a landlord closes their account: a service pro can delete them once it is gone for good'({ as, pass }) {
    await pass(10);
    const leaving = {
      type: 'other',
      details: 'I have sold it all',
      password: 'Demo-1234',
      confirm_phrase: 'delete my account',
      confirm: true,
    };
    // Signs in and looks the contact up afresh at each attempt, since days pass between them.
    const remove = async () => {
      const pro = await as('pro');
      const { list } = (await pro.get('/professional/contacts?search=Olivia')).body;
      return (await pro.delete(`/professional/contacts/${list[0].id}`)).body.message;
    };
    // Refused at first because of the connection, then because the account could still come back,
    // and accepted when neither holds.
    expect(await remove()).toBe('A connected client cannot be deleted.');
    expect((await (await as('landlord')).put('/common/account/delete', leaving)).body).toEqual({});
    expect(await remove()).toMatch(/^Their account can be restored until .+ You can delete/);
    // 31 days lead past the time in which the account can be restored.
    await pass(31);
    expect(await remove()).toBeUndefined();
  },

  async 'a renter closes their account: invitations ask for one with another address, and hold for that'({ as }) {
    const [pm, renter] = [await as('pm'), await as('renter')];
    const reason = { type: 'other', details: 'I have found a home', confirm: true };
    await renter.put('/common/account/delete', { ...reason, password: 'Demo-1234', confirm_phrase: 'delete my account' });
    // The contact is added after the account with this address was closed, so both invitations go
    // to somebody who cannot sign in with it.
    const { id } = (await pm.post('/landlord/tenants', { firstName: 'Jonah', lastName: 'Pike', email: 'renter@demo.test' })).body;
    await pm.post('/landlord/connections/request', { id });
    await pm.post('/landlord/applications/invitations', { listing_id: 12, emails: ['renter@demo.test'] });
    const mails = ((await pm.get('/dev/mail')).body as Mail[]).filter(({ text }) => text.includes('with another email address to accept:'));
    // The newest mail comes first, so the invitation to apply, sent last, precedes the one to
    // connect.
    const [toApply, toConnect] = mails.map(({ link }) => new URL(link!));
    expect([toApply!.pathname, toConnect!.pathname]).toEqual(['/signup', '/signup']);
    const account = { email: 'jonah@new.test', firstName: 'Jonah', lastName: 'Pike', role: 'tenant', agree_with_terms: true };
    const password = { password: 'Demo-1234', password_confirmation: 'Demo-1234' };
    const { email } = account;
    // The address is new, so the token alone links this signup to the invitation.
    await renter.post('/auth/signup', { ...account, ...password, invite_token: toConnect!.searchParams.get('invite_token') });
    // The code stands in the subject of the newest mail, so nothing may be sent between the signup
    // and this line.
    const confirmation_code = /\d{6}/.exec((await pm.get('/dev/mail')).body[0].subject)![0];
    // With the new token, `renter` acts as the new account from here on.
    renter.token = (await renter.post('/auth/verify', { email, confirmation_code })).body.access_token;
    expect((await pm.get(`/landlord/connections/${id}`)).body.status).toBe(2);
    const invitation = toApply!.searchParams.get('application_invitation');
    // The invitation was sent to the old address, yet the new account can claim it by the number
    // in the link.
    expect((await renter.patch(`/tenant/applications/invitations/${invitation}/claim`)).status).toBe(200);
  },

  async 'a tenant is disconnected, who reads by whom, and which lease their account no longer shows'({ as }) {
    const pm = await as('pm');
    expect((await pm.delete('/landlord/connections/212')).status).toBe(200);
    // `others` must turn out empty: one mail covers the connection and both leases.
    const [mail, ...others] = ((await pm.get('/dev/mail')).body as Mail[]).filter(({ to }) => to === 'roommate@demo.test');
    expect([mail!.subject, others]).toEqual(['Reed Property Management is no longer connected with you', []]);
    expect(mail!.text).toContain('the lease of Oak House and Cedar Row, Unit 16.');
  },

  async 'a team member is removed: a home has no contact, a request nobody, and whom they have invited can still apply'({ as }) {
    const [pm, member, renter] = [await as('pm'), await as('assistant'), await as('renter')];
    const { id } = (await member.get('/auth/user')).body.user;
    // Sections for inviting, listings and work. The member needs the first of them to send the
    // invitation below.
    const permissions = ['applications', 'listings', 'workorders'].map((section) => ({ section, actions: { view: true, create: true } }));
    await pm.patch('/dev/accounts', { email: 'assistant@demo.test', permissions });
    // Makes the member the contact of listing 12 and, in the next line, the one who does request
    // 1206, so that there is something to let go of.
    await pm.patch('/listings/12', document('listings', { contact_id: id, contact_name: 'Tessa Quinn' }));
    await pm.patch('/maintenances/1206', document('maintenance_request', { assignee: { item: { id }, type: 'User', shared: false } }));
    // Sent by the member, not by the landlord: it must outlive the account that sent it.
    await member.post('/landlord/applications/invitations', { listing_id: 12, emails: ['renter@demo.test'] });
    expect((await pm.delete(`/landlord/team/${id}`)).status).toBe(200);
    const { contact_name, contact_email } = (await pm.get('/listings/12')).body.data.attributes;
    expect([contact_name, contact_email]).toEqual([null, null]);
    expect(ids(await pm.get('/maintenance_requests?take=100&filter[assignee_type]=unassigned'))).toContain(1206);
    const [invitation] = ids(await renter.get('/tenant/applications/invitations'));
    // Being listed would not prove enough, so the renter accepts the invitation, too.
    expect((await renter.put(`/tenant/applications/invitations/${invitation}/accept`)).status).toBe(200);
  },

  async 'a team member loses a home: their task there can still be done'({ as }) {
    const [pm, member] = [await as('pm'), await as('assistant')];
    const { id: assignee_id } = (await member.get('/auth/user')).body.user;
    await pm.patch('/dev/accounts', { email: 'assistant@demo.test', permissions: [{ section: 'calendar', actions: { view: true } }] });
    const { id } = (await pm.post('/tasks', document('task', { title: 'Call Ethan', property_id: 101, assignee_id }))).body.data;
    // The task belongs to home 101, and from here on the member may enter 102 alone.
    await pm.put(`/landlord/team/${assignee_id}`, { allowedProperties: [102] });
    expect((await pm.patch(`/tasks/${id}`, document('task', { unit_id: null, is_resolved: true }))).status).toBe(200);
    // What exists can be finished, but a new task at that home is refused for the same member.
    expect((await pm.post('/tasks', document('task', { title: 'Again', property_id: 101, assignee_id }))).status).toBe(403);
  },

  async 'a renter withdraws: whom they have added goes, too, and the landlord keeps the money held for a report about them'({ as }) {
    const [pm, tenant, APPLICATION] = [await as('pm'), await as('tenant'), 120];
    const clara = { name: { first: 'Clara', last: 'Brooks' }, relation: 'Daughter' };
    // Names the application that the daughter is added to. Without this link, withdrawing would
    // not reach her.
    const root = { root: { data: { type: 'application', id: String(APPLICATION) } } };
    const [added] = ids(await tenant.post('/applications/dependents', document('application', clara, root)));
    const address = { street_address: '9 Creek Road', city: 'Austin', state: 'TX', zip: '78704', country: 'US' };
    const { id } = (
      await pm.post('/screenings', {
        application_id: added,
        package_type: 'trans_union_taz_works_full_essential',
        payment_responsible: 'landlord',
        applicant: { first_name: 'Clara', last_name: 'Brooks', email: 'clara@mail.test' },
        customer: { first_name: 'Marcus', last_name: 'Reed', phone: '12125550101', address },
        property: { address, currency: 'USD', rent: 1500 },
      })
    ).body;
    const { token, meta, invoice } = (await pm.post('/transactions/checkout', { product: { key: 'trans_union', item_id: id } })).body;
    // Entered by the landlord, who is the one to pay for this report.
    const card = await pm.post('/dev/payments/methods', { key: meta.key, name: '', last4: '4242', exp_month: 1, exp_year: 2098 });
    await pm.post(`/payments/stripe_product/checkout/${token}/authorize`, { payment_method: card.body.id });
    await pm.post(`/payments/stripe_product/checkout/${token}/capture`, { invoice_id: Number(invoice.id) });
    // Payments are listed newest first, so the first is the one for the report.
    const held = async () => (await pm.get('/dev/payments')).body[0].status;
    // Even after the capture request the money is merely held, as the status says. That is what
    // allows it to be let go.
    expect(await held()).toBe('requires_capture');
    expect((await tenant.delete(`/applications/${APPLICATION}`)).status).toBe(200);
    // The hold is cancelled and not refunded, and the daughter's application is gone together with
    // the one it hung on.
    expect([await held(), (await pm.get(`/applications/${added}`)).status]).toEqual(['canceled', 404]);
  },

  async 'the contact is deleted who has paid for an application: the fee isn’t asked for again'({ as }) {
    const [pm, APPLICATION] = [await as('pm'), 202];
    await endNetDistribution(pm);
    // Read anew at each call, so the last line sees the application as it is after the deletion.
    const read = async () => (await pm.get(`/applications/${APPLICATION}?include=meta,transaction`)).body;
    const of = async (type: string) => (await read()).included.find((each: { type: string }) => each.type === type);
    await pm.post(`/landlord/applications/${APPLICATION}/request_fee`, { fee_amount: 40 });
    // The number of the invoice is known once the fee has been requested, which is what creates
    // it.
    const paid = { transaction_id: Number((await of('transaction')).id), amount: 40, date: dayFromNow(0) };
    expect((await pm.post('/landlord/transactions/payments', { payments: [paid] })).status).toBe(200);
    await pm.post(`/landlord/applications/${APPLICATION}/approve`, { action_type: 'only_this' });
    const [contact] = ids(await pm.get('/contacts?filter[roles][]=tenant&filter[search]=alvarez'));
    expect((await pm.delete(`/landlord/tenants/${contact}`)).status).toBe(200);
    // The invoice has gone with the contact, and a missing invoice must not be read as an unpaid
    // fee.
    expect([await of('transaction'), (await of('application_meta')).attributes.should_pay_fee]).toEqual([undefined, false]);
  },

  async 'a lead’s address is corrected: whoever got the first invitation to apply no longer finds it'({ as }) {
    const [pm, renter] = [await as('pm'), await as('renter')];
    const person = { name: 'Nora Lind', phone: null, type: 'hot', category: 'tenant' };
    const { id } = (await pm.post('/leads', { ...person, email: 'renter@demo.test' })).body;
    const invited = async () => ids(await renter.get('/tenant/applications/invitations')).length;
    expect((await pm.post(`/leads/${id}/invite`, { email: 'renter@demo.test', listing_id: 12 })).status).toBe(200);
    // Counted after the invitation was sent and compared with the count afterwards, so older
    // invitations of the renter do not matter.
    const before = await invited();
    await pm.patch(`/leads/${id}`, { email: 'nora@demo.test' });
    // Correcting the address withdraws the one invitation sent for this lead and leaves the
    // others.
    expect(await invited()).toBe(before - 1);
  },

  async 'a team member enters one house alone: owners, tenants, invoices and agreements of the others are safe from her'({ as }) {
    const [pm, { body }] = [await as('pm'), await (await as('assistant')).get('/auth/user')];
    const [MAPLE_COURT, GRACE, DOMINIC, ETHAN, ELECTRICIAN] = [102, 201, 512, 211, 204];
    // Broad rights in three sections, so that a refusal below can come from the home and not from
    // a missing right.
    const permissions = ['contacts', 'properties', 'leases'].map((section) => ({
      section,
      actions: { view: true, edit: true, delete: true },
    }));
    await pm.patch('/dev/accounts', { email: 'assistant@demo.test', permissions });
    await pm.put(`/landlord/team/${body.user.id}`, { allowedProperties: [MAPLE_COURT] });
    // Signs in after the rights and homes are set.
    const member = await as('assistant');
    const people = [`owners/${GRACE}`, `tenants/${ETHAN}`, `connections/${ETHAN}`, `professionals/${ELECTRICIAN}`];
    for (const path of people) {
      expect((await member.delete(`/landlord/${path}`)).body.code).toBe(SubAdminPermissionError.NoAccessToProperty);
    }
    // Changing is refused like deleting: a new address would let somebody else in as that owner.
    const moved = await member.put(`/landlord/owners/${DOMINIC}`, { email: 'friend@mail.test' });
    expect(moved.body.code).toBe(SubAdminPermissionError.NoAccessToProperty);
    // Looked up by the landlord, as the member should not find it. Ending it by number then
    // answers 404, as if there were none.
    const agreement = (await pm.get(`/landlord/owners/agreements?owner_id=${GRACE}`)).body.list.find(
      (each: { property: { name: string } | null }) => each.property?.name === 'Oak House',
    );
    expect((await member.post(`/landlord/owners/agreements/${agreement.id}/end`)).status).toBe(404);
    for (const path of ['/leases/agreements', '/contacts/insurances']) {
      // The landlord's list has to hold something, or an empty one for the member would prove
      // nothing.
      expect([ids(await pm.get(path)).length > 0, ids(await member.get(path))]).toEqual([true, []]);
    }
  },

  async 'roommates share a lease, and each reads their own notices there'({ as }) {
    const [pm, NAOMI] = [await as('pm'), 212];
    const notice = { name: 'Late again', source_type: DocumentSourceType.TextEditor, content: '<p>Please pay</p>', elements: [] };
    const sent = await pm.post('/landlord/notices', { tenant_id: NAOMI, lease_id: OAK_HOUSE, document: notice, files: [] });
    expect(sent.status).toBe(200);
    // The included resources are searched as one text, so the notice is found wherever among them
    // it stands.
    const reads = async (name: string) => JSON.stringify((await (await as(name)).get(`/leases/${OAK_HOUSE}?include=files`)).body.included);
    // The landlord and Naomi read it, while the other tenant of the same lease must not.
    expect([await reads('pm'), await reads('roommate')]).toEqual(Array(2).fill(expect.stringContaining('Late again')));
    expect(await reads('tenant')).not.toContain('Late again');
  },

  async 'the owners of a home get what it has brought: none of them leaves before, and what was paid for it stays'({ as }) {
    const [pm, [GRACE, HENRY, NEXT, DIEGO, DISTRIBUTION]] = [await as('pm'), [201, 202, 501, 205, 39]];
    // Gives the whole home to one person. By default that is Grace, which pushes Henry out of it.
    const sell = (owner_id = GRACE) => pm.put(`/property/${MAPLE_COURT}/owners`, { owners: [{ owner_id, ownership: 100 }] });
    const refused = [await sell(), await pm.delete(`/landlord/owners/${HENRY}`), await pm.delete(`/landlord/professionals/${DIEGO}`)];
    const left = expect.stringMatching(/^\$[\d,.]+ of Maple Court are still to be distributed\./);
    const paid = expect.stringMatching(/^The owners of Maple Court are paid by invoices that would go along\./);
    expect(refused.map(({ body }) => body.message)).toEqual([left, left, paid]);

    const net = `/transactions/recurrings?filter[property_id]=${MAPLE_COURT}&filter[search]=less+all+costs`;
    // The next amount of the net distribution is what the owners have yet to get, so an invoice of
    // that sum settles it.
    const { next_amount: amount } = (await pm.get(net)).body.data[0].attributes;
    const invoice = (id: number, sum: number) => {
      const transactions = [{ account_id: DISTRIBUTION, date: dayFromNow(0), amount: sum }];
      const about = { section: 'owner_distributions', category: 'expense', client: { id }, property_id: MAPLE_COURT };
      return pm.post('/landlord/transactions', { ...about, transactions });
    };
    // The elements run in this order: Grace gets the sum, the home passes to her alone, then to
    // the next owner, who is owed 100, and back to Grace. Once nothing is left to distribute, no
    // sale is refused.
    const done = [await invoice(GRACE, amount), await sell(), await sell(NEXT), await invoice(NEXT, 100), await sell()];
    expect(done.map(({ status }) => status)).toEqual(Array(5).fill(200));
    // What a former owner has yet to get doesn't go to the present one.
    expect((await pm.delete(`/landlord/owners/${NEXT}`)).body.message).toMatch(/would go along\. Void them first, or keep them\.$/);
  },

  async 'a home is sold: its former owner decides about no repair there, and the next one can be asked'({ as }) {
    const [pm, owner] = [await as('pm'), await as('owner')];
    const path = '/maintenance_requests/owner_approvals';
    const [number] = ids(await owner.get('/maintenance_requests?filter[approval_status]=pending'));
    // Checks that the owner can open the request while the home is theirs, so the 404 after the
    // sale has a meaning.
    expect((await owner.get(`/v2/maintenance_requests/${number}`)).status).toBe(200);
    const [owner_id] = ids(await pm.get('/contacts?filter[roles][]=owner&filter[search]=Julian'));
    await pm.put('/property/101/owners', { owners: [{ owner_id, ownership: 100 }] });
    expect((await owner.get(`/v2/maintenance_requests/${number}`)).status).toBe(404);
    // Deciding on request 1201 by its number is closed as well, not just reading.
    expect((await owner.put(`${path}/1201`, document('maintenance_request_approval', { status: 'declined' }))).status).toBe(404);
    const asked = { maintenance_request_id: 1201, owner_id, bids: [{ amount: 120 }, { amount: 99.5 }] };
    // Julian is the owner by now, so the landlord can ask him to choose between two quotes for the
    // same request.
    expect((await pm.post(path, document('maintenance_request_approval', asked))).status).toBe(200);
  },

  async 'an owner who has to choose a quote is disconnected, or closes their account: nobody waits for them'({ as }) {
    const pm = await as('pm');
    const waiting = async () => ids(await pm.get('/maintenance_requests?filter[approval_status]=pending')).length;
    expect(await waiting()).toBeGreaterThan(0);
    // The first way out: ending the connection clears the requests that were waiting.
    expect((await pm.delete('/landlord/connections/201')).status).toBe(200);
    expect(await waiting()).toBe(0);
    const [owner_id] = ids(await pm.get('/contacts?filter[roles][]=owner&filter[search]=Julian'));
    // A new owner and a new question set the scene for the second way out, a closed account.
    await pm.put('/property/101/owners', { owners: [{ owner_id, ownership: 100 }] });
    const asked = { maintenance_request_id: 1201, owner_id, bids: [{ amount: 120 }, { amount: 99.5 }] };
    await pm.post('/maintenance_requests/owner_approvals', document('maintenance_request_approval', asked));
    // Whoever is suspended may be back tomorrow.
    await pm.patch('/dev/accounts', { email: 'coowner@demo.test', is_suspended: true });
    expect(await waiting()).toBe(1);
    await pm.patch('/dev/accounts', { email: 'coowner@demo.test', is_suspended: false, is_deleted: true });
    // Closing the account is final, unlike the suspension before it, so nobody is waited for.
    expect(await waiting()).toBe(0);
  },

  async 'a lease is deleted whose past rent a tenant has bought a report of: it is reported, and not sold once more'({ as, pass }) {
    const [pm, tenant, ETHAN] = [await as('pm'), await as('tenant'), 211];
    const home = { property_id: 107, unit_id: 10701, rent_from: dayFromNow(-80), residents: [{ user_client_id: ETHAN, is_shared: true }] };
    const rent = { is_zero: false, period: 5, amount: 900, invoice_date: dayFromNow(-80) };
    // Enters the same lease with the same rent each time. The number of months is what the tenant
    // could still have reported, so the two calls can be compared.
    const enter = async (): Promise<{ id: number; months: number }> => {
      const { id } = (await pm.post('/landlord/leases/resident', home)).body;
      await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { rent, deposits: [], additional: [] } });
      await pm.put(`/landlord/leases/${id}/activate`);
      const { active_periods } = (await tenant.get(`/tenant/credit_bureaus/lease/${id}/back_rent_periods`)).body;
      return { id, months: getBackRentPeriods(active_periods, dayFromNow(0)).length };
    };
    const { id: lease_id, months } = await enter();
    const card = { key: 'pk_local_keystead', name: 'Ethan Brooks', last4: '4242', exp_month: 12, exp_year: 2098 };
    const payment_method_id = (await tenant.post('/dev/payments/methods', card)).body.id;
    const person = { first_name: 'Ethan', middle_name: '', last_name: 'Brooks', birthday: '02/14/1988', ssn: '123-45-6789' };
    const bought = { ...person, lease_id, payment_method_id, include_back_rent_report: true };
    // Buys the report of the past rent with it, which is what has to survive the deletion of the
    // lease.
    expect((await tenant.post('/tenant/credit_bureaus', document('credit_bureau', bought))).status).toBe(200);
    expect((await pm.delete(`/landlord/leases/${lease_id}`)).status).toBe(200);
    // The rent and dates are unchanged, so fewer months on offer mean that those already bought
    // are left out.
    expect((await enter()).months).toBeLessThan(months);
    // Leaves time for the reporting to take place, although the lease it was bought for no longer
    // exists.
    await pass(32);
    expect((await (await as('staff')).get('/admin/users/4/rent_reporting')).body.data).toMatchObject([
      { attributes: { status: 'reported' } },
    ]);
  },

  async 'a service pro is deleted, with the work that was reviewed: the review still counts'({ as }) {
    const [pm, pro, support] = [await as('pm'), await as('pro'), await as('support')];
    await endNetDistribution(pm);
    const [REPAIR, DIEGO] = [1202, 205];
    const average = async () => (await pro.get('/professional/statistics')).body.average_reviews_rate;
    await pm.post('/maintenance_requests/reviews', { maintenance_request_id: REPAIR, rate: 1, text: 'Never again.' });
    // The service pro's copy of the request has a number of its own and points to the landlord's
    // by `original_id`.
    const { id } = (await pro.get('/maintenance_requests?take=100&fields[maintenance_request]=original_id')).body.data.find(
      ({ attributes }: { attributes: { original_id: number } }) => attributes.original_id === REPAIR,
    );
    // Both copies go, so the review cannot lean on either of them.
    await pro.delete(`/maintenance_requests/${id}`);
    expect((await pm.delete(`/maintenance_requests/${REPAIR}`)).status).toBe(200);
    // Taken before the review is published, and so without its single star.
    const before = await average();
    expect((await pm.delete(`/landlord/professionals/${DIEGO}`)).status).toBe(200);
    expect(await average()).toBe(before);
    // The review still waits for support after the request and the contact are gone, and can be
    // published as usual.
    const [review] = ids(await support.get('/admin/reviews?filter[status]=new&filter[search]=Never+again'));
    expect((await support.put(`/admin/reviews/${review}/publish`)).status).toBe(200);
    // A rate of 1 pulls the average down, which proves that the review reached the account.
    expect(await average()).toBeLessThan(before);
  },

  async 'a service pro closes their account: nobody can hire them, and new requests wait for somebody else'({ as }) {
    const [pm, pro, tenant] = [await as('pm'), await as('pro'), await as('tenant')];
    const path = '/maintenance_requests/bids';
    const job = { maintenance_request: { data: { type: 'maintenance_request', id: '1207' } } };
    const offered = await pm.post(path, document('maintenance_request_bid', { date: '12/31/2099', size: 'small' }, job));
    const bid = { bid_id: offered.body.data.id, amount: 120, price_type: 'total' };
    const offer = (await pro.post(`${path}/requests`, document('maintenance_request_bid_request', bid))).body.data.id;
    // Makes the service pro the default for home 101, so a new request there would go to them.
    await pm.post('/maintenance_requests/default_assignees', { property_id: 101, type: 'UserClient', assignee_id: 205 });
    const { link } = (await pm.get('/dev/mail')).body.find(({ subject }: Mail) => subject.includes('would like to do a job'));
    await pm.patch('/dev/accounts', { email: 'pro@demo.test', is_deleted: true });
    // The offer was made while the account was open. It can be accepted neither by the signed-in
    // landlord nor, in the next line, through the link from the mail.
    expect((await pm.put(`${path}/requests/${offer}/hire`)).status).toBe(404);
    // The last part of the link's path identifies the offer for whoever is not signed in.
    expect((await pm.put(`/web/bids/requests/${link.split('/').at(-1)}/hire`)).status).toBe(403);
    const smell = { title: 'Gas smell', category_id: 129, priority: 2, initiated_at: '2027-01-04', property_id: 101, unit_id: 10101 };
    expect((await tenant.post('/maintenances', document('maintenance_request', smell))).status).toBe(200);
    // The tenant's request is taken in as usual, but with the default gone it must be found among
    // those without anybody assigned.
    const open = (await pm.get('/maintenance_requests?take=100&filter[assignee_type]=unassigned&filter[search]=Gas+smell')).body;
    expect(open.data).toHaveLength(1);
  },
};

it.each(Object.entries(cases))('%s', async (name, check) => {
  // The position gives stores named `t0`, `t1` and so on. Titles are unique keys of one object, so
  // no two stories get the same store.
  await check(there(`t${Object.keys(cases).indexOf(name)}`));
});
