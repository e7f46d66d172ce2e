/*
 * Runs the verification routes from outside, as a browser would, with the identity check first and
 * the programme after it. The helpers from `begin` play the user and the payment provider, and the
 * clock is moved by requests, so waits of days or years take no time. The programme tests lean on
 * the seeded accounts and their ids.
 */
import type { Mail } from '../../core/tables';
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const features = [
  'verification',
  'payment-provider',
  'payments',
  'contacts',
  'files',
  'merchant-accounts',
  'account-setup',
  'staff-verification',
  'staff-users',
];

/** Somebody with the API before them, and what the payment provider finds out about them. */
async function begin(name: string) {
  const client = await testApi(features);
  const browser = client();
  await browser.signIn(name);
  // Opens a session, lets the provider answer and returns the step as it is told afterwards. If
  // the step is refused, the result is the message instead, so a test can compare either.
  const prove = async (type: string, answer = 'pass') => {
    const { body, status } = await browser.post('/verification/sessions', { type });
    if (status !== 200) return body.message as string;
    await browser.post(`/dev/payments/identity/${body.client_secret}`, { answer, given: {} });
    await browser.post('/dev/clock', { minutes: 1 });
    return (await browser.get('/verification/steps')).body[type];
  };
  // Goes through the steps in the order the API demands; any other order would be refused. The
  // phone code is read from the newest message in the demo mailbox as the first six digits in a
  // row.
  const proveAll = async () => {
    for (const type of ['document', 'address', 'id_number']) await prove(type);
    await browser.post('/verification/phone/send', { number: '+12125550148' });
    const [{ text }] = (await browser.ask('GET', '/dev/mail', undefined, { accept: 'application/json' })).body;
    await browser.post('/verification/phone', { code: /\d{6}/.exec(text)![0] });
  };
  const verification = async () => (await browser.get('/auth/user')).body.user.verification;
  return { client, browser, prove, proveAll, verification };
}

it('takes the steps in their order, and three attempts of each', async () => {
  const { browser, prove } = await begin('merchant');
  expect(await prove('address')).toBe('Please finish the earlier steps first.');
  // The first of three mismatches: the step is neither done nor used up.
  expect(await prove('document', 'mismatch')).toMatchObject({ is_ready: false, is_limited: false, error_code: 'data_unmatched' });
  await prove('document', 'mismatch');
  expect(await prove('document', 'mismatch')).toMatchObject({ is_limited: true, status: 'requires_input' });
  // Even an answer that would pass comes too late, because the session itself is refused.
  expect(await prove('document')).toBe('You have used all three attempts.');
  // Document is used up but settled, so address opens now.
  expect(await prove('address', 'consent_declined')).toMatchObject({ is_ready: false, error_code: 'consent_declined' });
  // No step has succeeded and others are still to be done, so there is nothing to hand in.
  expect((await browser.post('/verification')).status).toBe(422);
});

it('is judged once, and says why it was declined', async () => {
  const { client, browser, proveAll, verification } = await begin('merchant');
  const { user } = (await browser.get('/auth/user')).body;
  // Staff sign in with a browser of their own, which leaves the merchant's session as it is.
  const decide = async (decision: string, sent = {}) =>
    (await client().signIn('staff')).put(`/admin/verification/${user.id}/${decision}`, sent);
  await proveAll();
  expect((await browser.post('/verification')).body).toMatchObject({ status: 'pending', verified_at: null });
  // The status is Pending after the first request, and that is checked before the steps are.
  expect((await browser.post('/verification')).body.message).toBe('Your verification is being reviewed already.');

  await decide('decline', { reason: 'The photo is blurred.' });
  expect(await verification()).toMatchObject({ status: 'declined', decline_reason: 'The photo is blurred.' });
  await decide('ignore');
  // Staff have told them to wait, so a new session is refused until that time is over.
  expect((await browser.post('/verification/sessions', { type: 'document' })).status).toBe(422);
  // Past the end of the wait the same request succeeds, though nobody has changed the status in
  // between.
  await browser.post('/dev/clock', { minutes: 31 * MINUTES_PER_DAY });
  await browser.signIn('merchant');
  expect((await browser.post('/verification/sessions', { type: 'document' })).status).toBe(200);

  await decide('verify');
  expect(await verification()).toMatchObject({ status: 'verified', type: 'stripe_verification' });
  // Two years have at most 731 days, so 732 are sure to be beyond the end, and the nightly job has
  // something to expire.
  await browser.post('/dev/clock', { minutes: 732 * MINUTES_PER_DAY });
  await browser.signIn('merchant');
  expect(await verification()).toMatchObject({ status: 'expired', verified_at: null });
  const told = (await browser.get('/dev/mail')).body.map(({ subject, to }: Mail) => `${to}: ${subject}`);
  // Only these two are looked for, since the jump in time may bring other mail as well.
  expect(told).toEqual(
    expect.arrayContaining([`${user.email}: Your identity is no longer verified`, 'pro@demo.test: Your license has run out']),
  );
}, 30_000);

it('gives five tries for a code, and another one after a minute', async () => {
  const { browser, prove } = await begin('merchant');
  for (const type of ['document', 'address', 'id_number']) await prove(type);
  await browser.post('/verification/phone/send', { number: '+12125550148' });
  // Asked for at once, a second code is refused; the same request passes at the end, after a
  // minute.
  expect((await browser.post('/verification/phone/resend', {})).status).toBe(422);
  const tries = [];
  for (let count = 0; count < 6; count++) tries.push((await browser.post('/verification/phone', { code: 'no one' })).body.errors.code[0]);
  // The first five wrong codes get one and the same answer, and the sixth is told that the code is
  // no longer valid. A right code would be refused by then too.
  expect(new Set(tries.slice(0, 5)).size).toBe(1);
  expect(tries[5]).toBe('This code is no longer valid. Please ask for a new one.');
  await browser.post('/dev/clock', { minutes: 1 });
  expect((await browser.post('/verification/phone/resend', {})).body).toMatchObject({ is_code_sent: true });
});

/**
 * Has no `type` on purpose: it can be saved like this, but not paid for until one is added.
 */
const applicant = {
  first_name: 'Carla',
  last_name: 'Jennings',
  ssn: '123-45-6789',
  birthday: '1985-04-12',
  address1: '905 Barton Skyway',
  city: 'Austin',
  state: 'TX',
  zip: '78704',
};
const P = '/professional/provetta';

it('keeps four digits of a social security number, and drops what is taken back', async () => {
  const { browser } = await begin('applicant');
  const read = async () => (await browser.get(`${P}?include=applicant`)).body.included[0].attributes;
  // Somebody who turns nine this year, far below the limit of 18 whatever the day.
  const child = { ...applicant, birthday: `${new Date().getFullYear() - 9}-01-01` };
  expect((await browser.post(`${P}/applicant`, child)).body.errors).toHaveProperty('birthday');
  await browser.post(`${P}/applicant`, { ...applicant, previous_address1: '12 Old Road' });
  expect(await read()).toMatchObject({ ssn: '***-**-6789', previous_address1: '12 Old Road' });
  // Sends back the masked number it has read, which has to be accepted, while null clears the
  // earlier address.
  await browser.patch(`${P}/applicant`, { ssn: '***-**-6789', previous_address1: null });
  expect(await read()).toMatchObject({ ssn: '***-**-6789', previous_address1: null });
  // Masked, but with other digits than the stored ones: this would change the number without
  // giving it in full.
  expect((await browser.patch(`${P}/applicant`, { ssn: '***-**-1111' })).status).toBe(422);
});

it('hands in identity and programme together, once they are paid', async () => {
  const { browser, proveAll } = await begin('applicant');
  await proveAll();
  // A handyman needs neither license nor insurance, so the applicant part is enough to pay.
  await browser.post(`${P}/applicant`, { ...applicant, type: 'handyman' });
  // The item is the user's own id from the seeds; with another one the checkout would be refused.
  const { body: checkout } = await browser.post('/transactions/checkout', { product: { key: 'provetta_verifid', item_id: 9760 } });
  const card = { key: checkout.meta.key, name: 'Carla Jennings', last4: '4242', exp_month: 12, exp_year: 2090 };
  const { body: method } = await browser.post('/dev/payments/methods', card);
  const path = `/payments/stripe_product/checkout/${checkout.token}`;
  await browser.post(`${path}/authorize`, { payment_method: method.id });
  await browser.post(`${path}/capture`, { invoice_id: Number(checkout.invoice.id) });
  // One payment moves both: the programme is requested, and the identity goes to staff as pending.
  expect((await browser.get('/auth/user')).body.user).toMatchObject({
    provetta: { status: 'requested' },
    verification: { status: 'pending' },
  });
  // Once requested, the papers are closed to changes.
  expect((await browser.patch(`${P}/applicant`, { city: 'Dallas' })).status).toBe(422);
});

// Each row names who asks, what they send and the message expected. The empty body for the license
// still gets the message about the status, because that is checked before the body is read. The
// checkout fails for want of any papers.
it.each([
  ['abroad', 'POST', `${P}/applicant`, applicant, 'This verification is open to service pros in the USA alone.'],
  ['pro', 'POST', `${P}/applicant`, applicant, 'You have requested this verification already.'],
  ['applicant', 'PUT', `${P}/licenses/resume`, {}, 'Your license needs no update.'],
  [
    'applicant',
    'POST',
    '/transactions/checkout',
    { product: { key: 'provetta_verifid', item_id: 9760 } },
    'Please finish all steps first.',
  ],
])('%s is refused: %s %s', async (name, method, path, body, message) => {
  const { browser } = await begin(name);
  expect((await browser.ask(method, path, body)).body).toMatchObject({ message });
});
