/*
 * Follows online payments from the checkout to the landlord's bank and back, through the API and
 * with a clock that is moved by hand. Each test opens a store of its own with a tenant and a
 * property manager signed in, pays seeded invoices, lets days pass and reads the payout history
 * that the payments tell. Banks, entities, suspended accounts and fees are varied through the dev
 * routes. Amounts and ids come from the seeds, so a change there shows up here.
 */
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { routes } from '../../core/feature';
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';
import { merchants } from '../accounts/merchants';
import { MAPLE, OAK } from './accounts.seeds';

/** Makes the property manager bear the fees. */
const fees = routes((api) =>
  api.post('/dev/test-fees', { open: true }, ({ store }) => {
    // Only who bears the fee is changed; the rates stay as seeded. The row must exist, or the
    // route fails.
    const [row] = store.by(merchants, 'userId', 2).filter(({ gateway }) => gateway === PaymentGateway.StripeConnect);
    store.change(merchants, row!.id, { fees: { ...row!.fees, charge_responsible: 'receiver' } });
  }),
);

const features = ['merchant-accounts', 'payments', 'payment-provider', 'accounting', 'leases', 'properties', 'contacts', 'files'];
const client = await testApi([...features, 'maintenance', 'search'], [fees]);
const A = '/payments/stripe_connect/account';
/**
 * Seeded invoices of the tenant, with 100, 25 and 30 to pay. The two numbers below are payment
 * sources of the tenant.
 */
const [RENT, LATE_FEE, PET] = [9800, 9801, 9802];
const [CARD, BANK] = [1, 4];

/** On a store of its own. */
let stores = 0;
/**
 * A new name for each call keeps the tests apart. A test that needs a third person opens the same
 * store by the current counter, so it must do so before anything else calls open.
 */
async function open() {
  const store = `t${++stores}`;
  const [tenant, pm] = [client(store), client(store)];
  await tenant.signIn('tenant');
  await pm.signIn('pm');
  const pay = async (source_id: number, ...ids: number[]) => {
    // More than any of these invoices has open; what is paid is the balance, as the payouts of 100
    // and 30 show.
    const payments = ids.map((transaction_id) => ({ transaction_id, amount: 99_999 }));
    // The first checkout of the answer is the one that is paid, so the invoices handed over
    // together should share one.
    const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments })).body;
    await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id });
    await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`);
  };
  // Moves the clock and signs both in again. Anyone else who is needed after it has to be signed
  // in by the test. With 0 days no time passes, but jobs that are due still run.
  const pass = async (days: number) => {
    await pm.post('/dev/clock', { minutes: days * MINUTES_PER_DAY });
    await pm.signIn('pm');
    await tenant.signIn('tenant');
  };
  // Sorted by the newest id, so after a refund this tells the debit of the refund and not the
  // payout of the payment. Status, amount and last digits are returned, or null when nothing is
  // told.
  const payoutOf = async (id: number, browser = pm) => {
    const { data } = (await browser.get(`/transactions/payments?filter[transaction_id]=${id}&sort=-id`)).body;
    const { payout_history } = data[0].attributes;
    return payout_history && [payout_history.status, payout_history.amount, payout_history.source?.last4 ?? null];
  };
  // Looks in one entity, by default Maple, and throws if no bank there ends in these digits.
  const bankOf = async (last4: string, account: string = MAPLE) =>
    (await pm.get(`${A}/bank_accounts?account_id=${account}`)).body.list.find((bank: { last4: string }) => bank.last4 === last4).source_id;
  return { tenant, pm, pay, pass, payoutOf, bankOf };
}

it('pays each payment out to the bank of its property, and tells nobody else', async () => {
  const { tenant, pm, pay, pass, payoutOf, bankOf } = await open();
  const property_id = (await pm.get(`/transactions/${RENT}?include=property`)).body.data.relationships.property.data.id;
  await pay(CARD, RENT, PET);
  // No bank is named yet: it is chosen when the money is sent, which is why the bank assigned on
  // the next line still counts.
  expect(await payoutOf(RENT)).toEqual(['new', 100, null]);
  await pm.put(`/payments/stripe_connect/property_banks/${property_id}`, { source_id: await bankOf('1111') });
  await pass(7);
  // Two invoices paid in one checkout are paid out as two amounts, not as 130 in one.
  expect([await payoutOf(RENT), await payoutOf(PET)]).toEqual([
    ['paid', 100, '1111'],
    ['paid', 30, '1111'],
  ]);
  // The tenant may read the payment, but the payout belongs to another account.
  expect(await payoutOf(RENT, tenant)).toBeNull();
  expect((await pm.get('/transactions/payments?filter[payout_history_status][]=paid')).body.data.length).toBeGreaterThan(1);
});

it('lets the money of a property wait while its own bank can have none', async () => {
  const { pm, pay, pass, payoutOf, bankOf } = await open();
  const property_id = (await pm.get(`/transactions/${RENT}?include=property`)).body.data.relationships.property.data.id;
  const assign = (source_id: string) => pm.put(`/payments/stripe_connect/property_banks/${property_id}`, { source_id });
  // A bank that is not verified is refused on assignment, so the case needs one that is verified
  // and whose entity is rejected afterwards.
  expect((await assign(await bankOf('4024', OAK))).body.message).toBe('This bank account has not been verified yet.');
  await assign(await bankOf('4022', OAK));
  await pm.post(`/dev/payments/accounts/${OAK}`, { decision: 'reject' });
  await pay(CARD, RENT);
  await pass(7);
  // The money is not sent to another bank, although Maple could have it: the choice for the
  // property holds.
  expect(await payoutOf(RENT)).toEqual(['pending', 100, null]);
});

it('keeps the money of a suspended landlord until the account goes on, and lets arrive what is on its way', async () => {
  const { pm, tenant, pay, pass, payoutOf } = await open();
  // Goes through the tenant's browser, since the manager is the one being suspended.
  const suspend = (is_suspended: boolean) => tenant.patch('/dev/accounts', { email: 'pm@demo.test', is_suspended });
  await pay(CARD, RENT);
  await suspend(true);
  await pass(7);
  await suspend(false);
  expect(await payoutOf(RENT)).toEqual(['pending', 100, null]);
  // Moving the clock by nothing is enough to send what has waited during the suspension.
  await pm.post('/dev/clock', { minutes: 0 });
  expect((await payoutOf(RENT))[0]).toBe('in_transit');
  // The second suspension begins with the money already in transit, and does not stop its arrival.
  await suspend(true);
  await pass(7);
  await suspend(false);
  expect((await payoutOf(RENT))[0]).toBe('paid');
});

it('lets a bank payment arrive first, and money wait for a bank', async () => {
  const { pm, pay, pass, payoutOf, bankOf } = await open();
  await pay(BANK, RENT);
  // A bank payment is still pending after the capture, and without faster payments there is no
  // payout before it has arrived.
  expect(await payoutOf(RENT)).toBeNull();
  // With both banks gone before the payment arrives, its payout has to wait.
  await pm.delete(`${A}/bank_accounts/${await bankOf('1111')}`);
  await pm.delete(`${A}/bank_accounts/${await bankOf('6789')}`);
  await pass(14);
  expect(await payoutOf(RENT)).toEqual(['pending', 100, null]);
  const key = 'pk_local_keystead';
  // A bank is added in three steps: an intent, the bank entered for its secret, and the intent
  // handed to the entity.
  const { id: setup_intent_id, client_secret } = (await pm.post('/payments/stripe_connect/setup_intents', { type: 'bank_account' })).body;
  await pm.post('/dev/payments/banks', { key, client_secret, last4: '2227', routing_number: '110000000', is_instant: true });
  const { source_id } = (await pm.post(`${A}/${MAPLE}/bank_accounts`, { setup_intent_id, account_name: '', account_holder_name: 'Maple' }))
    .body;
  // The new bank takes up waiting money by itself within a minute; nobody has to send it again.
  await pm.post('/dev/clock', { minutes: 1 });
  expect(await payoutOf(RENT)).toEqual(['in_transit', 100, '2227']);
  expect((await pm.delete(`${A}/bank_accounts/${source_id}`)).body.message).toBe('Money is on its way to this bank account.');
  await pass(7);
  expect(await payoutOf(RENT)).toEqual(['paid', 100, '2227']);
});

it('leaves out what was given back before, and debits the bank of what is given back later', async () => {
  const { pm, pay, pass, payoutOf } = await open();
  await pay(CARD, RENT);
  await pay(CARD, LATE_FEE);
  const refund = async (id: number, amount: number) => {
    const { data } = (await pm.get(`/transactions/payments?filter[transaction_id]=${id}&filter[is_refund]=0`)).body;
    // The refund uses the method of the payment and thus goes back online. The filter above keeps
    // earlier refunds out, so the payment itself is found.
    return pm.post(`/common/transactions/payments/${data[0].id}/refund`, { method: data[0].attributes.method, amount });
  };
  const { id: refundId } = (await refund(RENT, 40)).body;
  await refund(LATE_FEE, 25);
  // Money that has gone back online cannot be unmade by deleting its record.
  expect((await pm.delete(`/landlord/transactions/payments/${refundId}`)).body.code).toBe('transactions::is_online');
  const paidOut = async (id: number) =>
    (await pm.get(`/transactions/payments?filter[transaction_id]=${id}&filter[is_refund]=0`)).body.data[0].attributes.payout_history;
  // Refunds before the payout lower it: 100 less 40 leaves 60, and 25 less 25 leaves nothing,
  // which is told as canceled.
  expect([await paidOut(RENT), await paidOut(LATE_FEE)]).toMatchObject([{ status: 'new', amount: 60 }, { status: 'canceled' }]);
  await pass(7);
  expect([await paidOut(RENT), await paidOut(LATE_FEE)]).toMatchObject([{ status: 'paid', amount: 60 }, { status: 'canceled' }]);
  // The filter goes by the status that is told, so the payout without anything left is found as
  // canceled.
  expect(
    (await pm.get(`/transactions/payments?filter[transaction_id]=${LATE_FEE}&filter[payout_history_status][]=canceled`)).body.data.length,
  ).toBe(1);
  // By now the 60 are at the bank, so this refund becomes a debit of 10 from that same bank.
  await refund(RENT, 10);
  expect(await payoutOf(RENT)).toEqual(['in_transit', -10, '6789']);
});

// The two cases differ in when the other bank is assigned: four days after the refund, or at once,
// while the payout is still on its way. The outcome must be the same.
it.each([
  ['another one is chosen then', 4],
  ['another one was chosen before', 0],
])('takes a refund off once, where the payout comes back from its bank, and %s', async (_when, days) => {
  const { pm, pay, pass, payoutOf, bankOf } = await open();
  const property_id = (await pm.get(`/transactions/${RENT}?include=property`)).body.data.relationships.property.data.id;
  const { id: setup_intent_id, client_secret } = (await pm.post('/payments/stripe_connect/setup_intents', { type: 'bank_account' })).body;
  const bank = { last4: '1116', routing_number: '110000000', is_instant: true };
  await pm.post('/dev/payments/banks', { key: 'pk_local_keystead', client_secret, ...bank });
  const own = { setup_intent_id, account_name: '', account_holder_name: 'Maple' };
  const { source_id } = (await pm.post(`${A}/${MAPLE}/bank_accounts`, own)).body;
  const assign = (to: number) => pm.put(`/payments/stripe_connect/property_banks/${property_id}`, { source_id: to });
  await assign(source_id);
  await pay(CARD, RENT);
  // Goes day by day, at most five, and stops as soon as the money has left. One long step could
  // miss the time in transit that the refund below needs.
  for (let tries = 0; tries < 5 && (await payoutOf(RENT))[0] === 'new'; tries++) await pass(1);
  expect(await payoutOf(RENT)).toEqual(['in_transit', 100, '1116']);
  const [{ id }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${RENT}`)).body.data;
  await pm.post(`/common/transactions/payments/${id}/refund`, { amount: 10 });
  // As long as the payout counts as sent, the refund is a debit of its own.
  expect(await payoutOf(RENT)).toEqual(['in_transit', -10, '1116']);
  await pass(days);
  await assign(await bankOf('1111'));
  await pass(7);
  const { data } = (await pm.get(`/transactions/payments?filter[transaction_id]=${RENT}&sort=id`)).body;
  const told = data.map(({ attributes }: (typeof data)[number]) => attributes.payout_history);
  // Once the bank has sent the payout back, the refund comes off the new payout instead: 100 less
  // 10 is 90, sent to the other bank, and the refund has no payout any more. Counting it in both
  // places would cost the landlord 20.
  expect(told).toMatchObject([{ status: 'paid', amount: 90, source: { last4: '1111' } }, null]);
});

it('books the fee that the receiver bears, to the cent', async () => {
  const { pm, pay, pass, payoutOf } = await open();
  await pm.post('/dev/test-fees');
  await pay(CARD, RENT, PET);
  // The fee is 3.77 plus 0.30, so 4.07 for the checkout. Shared by amount, 3.13 falls on the 100
  // and 0.94 on the 30, which leaves 96.87 and 29.06 and adds up to the cent.
  await pass(7);
  // 2.9% of 130.00 and 0.30
  expect([await payoutOf(RENT), await payoutOf(PET)]).toEqual([
    ['paid', 96.87, '6789'],
    ['paid', 29.06, '6789'],
  ]);
  // The fees are booked as transactions of their own, one for each payment.
  const { data } = (await pm.get('/transactions?filter[account_id]=3770')).body;
  expect(data.map(({ attributes }: { attributes: { amount: number; status: number } }) => [attributes.amount, attributes.status])).toEqual([
    [3.13, 1],
    [0.94, 1],
  ]);
});

it('books no more of a fee than is left of money that goes back before it is paid out', async () => {
  const { pm, pay } = await open();
  await pm.post('/dev/test-fees');
  await pay(CARD, RENT);
  const [{ id }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${RENT}`)).body.data;
  const feesAfter = async (amount: number) => {
    await pm.post(`/common/transactions/payments/${id}/refund`, { amount });
    const { data } = (await pm.get('/transactions?filter[account_id]=3770')).body;
    return data.map(({ attributes }: { attributes: { amount: number; status: number } }) => [attributes.amount, attributes.status]);
  };
  // The fee on 100 is 3.20. With 50 left it is booked in full, with 2 left it is cut to 2, and
  // with nothing left no fee remains. The refunds build on one another, so their order matters.
  expect([await feesAfter(50), await feesAfter(48), await feesAfter(2)]).toEqual([[[3.2, 1]], [[2, 1]], []]);
});

it('charges the fee that an open checkout has shown, to the one who was to bear it', async () => {
  const { tenant, pm, payoutOf } = await open();
  const begin = async () =>
    (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: RENT, amount: 100 }] })).body[0];
  // This checkout is opened before the fees pass to the receiver, and has to keep its terms.
  const shown = await begin();
  await pm.post('/dev/test-fees');
  const path = `/payments/stripe_connect/checkout/${shown.token}`;
  await tenant.post(`${path}/authorize`, { source_id: CARD });
  const feeOf = (checkout: typeof shown) => checkout.meta.calculated_fee.stripe_connect.sender_card_fee;
  // The open checkout shows 3.30 to the tenant before and after it is loaded again, while one
  // begun now shows 0.
  expect([feeOf(shown), feeOf((await tenant.get(`/transactions/checkout/${shown.token}`)).body), feeOf(await begin())]).toEqual([
    3.3, 3.3, 0,
  ]);
  await tenant.post(`${path}/capture`);
  // The tenant pays 100 plus the 3.30 shown, so the landlord's payout stays whole.
  expect((await tenant.get('/dev/payments')).body.map(({ taken }: { taken: number }) => taken)).toContain(103.3);
  expect(await payoutOf(RENT)).toEqual(['new', 100, null]);
});

/**
 * The deposit and its payment, as they are in the seeds.
 */
const [DEPOSIT, DEPOSIT_PAYMENT] = [41_000, 98_000];

it('returns a deposit the way it came, at the cost of the chosen bank: both, or neither', async () => {
  const { pm } = await open();
  // A member of the manager's account, in the store that was just opened.
  const member = client(`t${stores}`);
  await member.signIn('assistant');
  const permit = (...sections: string[]) => {
    const permissions = sections.map((section) => ({ section, actions: { view: true, edit: true, create: true } }));
    return pm.patch('/dev/accounts', { email: 'assistant@demo.test', permissions });
  };
  const [{ attributes }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${DEPOSIT}`)).body.data;
  const giveBack = (source_id: number | null, browser = pm) =>
    browser.post('/landlord/transactions/deposit/return', {
      status: 0,
      date: attributes.date,
      client_id: 211,
      item_id: 10101,
      account_id: attributes.account_to_id,
      amount: 800,
      sources: [{ id: DEPOSIT_PAYMENT, amount: 800, balance: 800, params: source_id && { source_id } }],
    });
  // What was taken and given back for each provider payment of 800. The seeded deposit alone gives
  // one pair.
  const books = async () =>
    (await pm.get('/dev/payments')).body
      .filter(({ amount }: { amount: number }) => amount === 800)
      .map(({ taken, given_back }: Record<string, number>) => [taken, given_back]);
  /** One that isn't verified, somebody else's, and none. */
  for (const wrong of [204, 4, null]) expect((await giveBack(wrong)).body.errors).toHaveProperty('source_id');
  // A refused return must leave no trace at the provider, neither a debit nor a refund.
  expect(await books()).toEqual([[800, 0]]);
  await permit('accounting');
  // Accounting rights alone do not reach the banks; the same request passes once the rights for
  // payments are added.
  expect((await giveBack(201, member)).status).toBe(403);
  await permit('accounting', 'payments');
  expect((await member.get('/payments/stripe_connect/sources?type=bank_account')).body.list).toHaveLength(9);
  expect((await giveBack(201, member)).status).toBe(200);
  // Two payments now: 800 taken to cover the return, and the deposit with its 800 given back. One
  // without the other would leave somebody out of pocket.
  expect(await books()).toEqual([
    [800, 0],
    [800, 800],
  ]);
  // The deposit has gone back, so it cannot be returned a second time.
  expect((await giveBack(201)).status).toBe(422);
});

it('neither debits a bank nor names a card once the entity is deleted, which waits for all money', async () => {
  const { pm, pay, pass, payoutOf } = await open();
  // The other entity is made the main one before the deletion is tried. If that is refused, Maple
  // becomes the main one again, so the rest of the test goes on as before.
  const close = async () => {
    await pm.post(`${A}/${OAK}/make_main`);
    const { status } = await pm.delete(`${A}/${MAPLE}`);
    if (status !== 200) await pm.post(`${A}/${MAPLE}/make_main`);
    return status;
  };
  const property_id = (await pm.get(`/transactions/${RENT}?include=property`)).body.data.relationships.property.data.id;
  const { source_id } = (await pm.get(`${A}/bank_accounts?account_id=${MAPLE}`)).body.list[0];
  await pm.put(`/payments/stripe_connect/property_banks/${property_id}`, { source_id });
  await pay(BANK, LATE_FEE);
  // Refused while the bank payment has not arrived yet, and again below while the payout of the
  // card payment has not been sent.
  expect(await close()).toBe(422);
  await pass(14);
  await pay(CARD, RENT);
  expect(await close()).toBe(422);
  await pass(7);
  expect(await close()).toBe(200);
  const [{ id }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${RENT}&filter[is_refund]=0`)).body.data;
  const refund = (method: number) => pm.post(`/common/transactions/payments/${id}/refund`, { method, amount: 100 });
  // With the entity gone, method 17 is refused with an error on the method, while method 2 is
  // accepted and recorded.
  expect((await refund(17)).body.errors).toHaveProperty('method');
  expect((await refund(2)).body.method).toBe(2);
  // The recorded refund debits no bank, so it has no payout to tell.
  expect(await payoutOf(RENT)).toBeNull();
});

it('keeps a home until all that was paid for it online has arrived', async () => {
  const { pm, pass, bankOf } = await open();
  const refusal = async () => (await pm.delete('/property/101')).body.message;
  // The 45 are those of the seeded payout that failed at its bank.
  expect(await refusal()).toMatch(/^\$45\.00 for invoice #9951 waits for a bank account that takes it\. Choose one/);
  await pm.put('/payments/stripe_connect/property_banks/101', { source_id: await bankOf('6789') });
  // Sends the waiting money to the bank just chosen without letting it arrive, so the reason for
  // the refusal changes.
  await pass(0);
  expect(await refusal()).toBe('Money is on its way. This can be deleted once it has arrived.');
  await pass(14);
  // With the money arrived, the deletion goes on to its next obstacle. The home is still not
  // deleted.
  expect(await refusal()).toMatch(/^Deposits or credits are still held/);
});

it('keeps the only entity that can have money on its way, whichever is the main one', async () => {
  const { pm, pay } = await open();
  await pay(CARD, RENT);
  await pm.post(`${A}/${OAK}/make_main`);
  // The rejected entity is now the main one, yet it can have no money, so Maple has to stay for
  // the payout under way.
  await pm.post(`/dev/payments/accounts/${OAK}`, { decision: 'reject' });
  expect((await pm.delete(`${A}/${MAPLE}`)).body.message).toContain('Money is on its way');
});

it('records how an old bank payment went back, since its bank takes none any more', async () => {
  const { pm, pay, pass, payoutOf } = await open();
  const [client_id, item_id, account_id, date] = [211, 10101, 2, '01/01/2030'];
  const asked = { section: 'deposits', category: 'income', client: { id: client_id }, property_id: 101, item_id };
  // A new deposit beside the rent, so that a plain refund and the return of a deposit can be tried
  // on payments of the same age.
  const [deposit] = (await pm.post('/landlord/transactions', { ...asked, transactions: [{ account_id, date, amount: 50 }] })).body;
  await pay(BANK, RENT);
  await pay(BANK, deposit.id);
  // Long enough to be past the time in which the bank takes a payment back.
  await pass(200);
  const [{ id, attributes }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${RENT}`)).body.data;
  expect(attributes.online.refund_refusal).toMatch(/time_limit$/);
  const refund = (way: object) => pm.post(`/common/transactions/payments/${id}/refund`, { ...way, amount: 100 });
  // Without a method the money would have to go back online, which is refused; naming another
  // method records the refund.
  expect((await refund({})).body.code).toMatch(/time_limit$/);
  expect((await refund({ method: 2 })).body.method).toBe(2);
  expect(await payoutOf(RENT)).toBeNull();

  const [held] = (await pm.get(`/transactions/payments?filter[transaction_id]=${deposit.id}`)).body.data;
  const returned = (status: number) => {
    // Status 0 asks for an online return and names the bank that is to bear it; status 1 marks the
    // deposit as returned and names none.
    const sources = [{ id: Number(held.id), amount: 50, params: status ? null : { source_id: 201 } }];
    return pm.post('/landlord/transactions/deposit/return', { status, client_id, item_id, account_id, date, amount: 50, sources });
  };
  expect((await returned(0)).body.errors).toEqual({ 'sources.0.amount': [expect.stringContaining('only be marked as paid')] });
  expect((await returned(1)).status).toBe(200);
  // Both returns are in the books, but the provider has given nothing back.
  expect((await pm.get('/dev/payments')).body.every(({ given_back }: { given_back: number }) => given_back === 0)).toBe(true);
});

it('takes nothing back from a service pro whom the landlord has paid, and records what they send back', async () => {
  const { pm, pass } = await open();
  const [ADVICE, OWN_BANK] = [9890, 200];
  // Here the one who receives the money is suspended, so the manager's browser can be used.
  const suspend = (is_suspended: boolean) => pm.patch('/dev/accounts', { email: 'pro@demo.test', is_suspended });
  const [{ token }] = (await pm.post('/transactions/checkout/batch', { payments: [{ transaction_id: ADVICE, amount: 80 }] })).body;
  await pm.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: OWN_BANK });
  await pm.post(`/payments/stripe_connect/checkout/${token}/capture`);
  // Which keeps the payout waiting.
  await suspend(true);
  await pass(14);
  const [{ id }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${ADVICE}`)).body.data;
  const refund = async (more: object = {}) => (await pm.post(`/common/transactions/payments/${id}/refund`, { amount: 80, ...more })).body;
  // Even with the payout still waiting, the landlord cannot take the money back online, as it
  // belongs to somebody else.
  expect((await refund()).code).toMatch(/paid_to_others$/);
  expect((await refund({ method: 2 })).method).toBe(2);
  expect((await pm.get('/dev/payments')).body.every(({ given_back }: { given_back: number }) => given_back === 0)).toBe(true);
  await suspend(false);
  await pass(7);
  // Seen by the service pro, with the oldest payment first. The whole 80 has arrived: the refund
  // recorded by the landlord took nothing off it.
  const { data } = (await (await client(`t${stores}`).signIn('pro')).get(`/transactions/payments?filter[transaction_id]=${ADVICE}&sort=id`))
    .body;
  expect(data[0].attributes.payout_history).toMatchObject({ status: 'paid', amount: 80 });
});

it('gives nothing back online through an entity that was deleted', async () => {
  const { pm } = await open();
  await pm.post(`${A}/${OAK}/make_main`);
  await pm.delete(`${A}/${MAPLE}`);
  const { online } = (await pm.get(`/transactions/payments?filter[transaction_id]=${DEPOSIT}`)).body.data[0].attributes;
  // The token is withheld and the entity is marked as deleted, so the page can tell that an online
  // refund is out of the question.
  expect([online.token, online.is_entity_deleted]).toEqual([undefined, true]);
  // The refund is recorded all the same, and the next line checks that nothing moved at the
  // provider.
  expect((await pm.post(`/common/transactions/payments/${DEPOSIT_PAYMENT}/refund`, { method: 2, amount: 10 })).status).toBe(200);
  expect((await pm.get('/dev/payments')).body.every(({ given_back }: { given_back: number }) => given_back === 0)).toBe(true);
  expect((await pm.delete(`${A}/${OAK}`)).body.message).toContain('Money is on its way');
});

it('moves a management fee to the bank account that was chosen for it', async () => {
  const { pm, pass, payoutOf } = await open();
  // Takes the earliest management fee that still has a balance.
  const { data: fees } = (await pm.get('/transactions?filter[account_id]=35&filter[status]=with_balance&sort=date')).body;
  const id = Number(fees[0].id);
  const [{ token }] = (await pm.post('/transactions/checkout/batch', { payments: [{ transaction_id: id, amount: 99_999 }] })).body;
  // Both ends are banks of the landlord, and the destination is named in the transfer itself, so
  // it is not looked up by property.
  await pm.post(`/payments/stripe_connect/checkout/${token}/transfer`, { source_id: 200, destination_id: 201 });
  await pass(14);
  // The whole balance arrives at the chosen bank, though 99,999 was asked for.
  expect(await payoutOf(id)).toEqual(['paid', fees[0].attributes.balance, '1111']);
});
