/*
 * Tests the tax form routes from request to mail and message: which amounts are reported, how
 * numbers are kept and masked, which input is refused, what sharing sends, and who is kept out.
 * The clock stands in December 2026, so the seeds of last year fall into 2025. A few more payments
 * are seeded on top to try refunds and failures. Each sign-in through signIn opens a new store, so
 * changes made in one test do not reach the next.
 */
import { MessageSystemType } from '@app/features/messenger/api/messenger-channel';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { type TaxFormRecipient, TaxFormTab } from '@app/features/tax-forms/api/tax-form';
import { seeds } from '../../core/feature';
import { testApi } from '../../testing/test-api';
import { payments } from '../accounting/payments';
import { type PaymentRow, plainPayment } from '../accounting/rows';

const [GRACE, HENRY, DIEGO, NORA, OMAR] = [201, 202, 205, 441, 445];
// The seeds have stories of the last months too, which reach back into the year before in spring.
vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-20T12:00:00Z') });
// Only Date is faked, so timers keep running and awaited requests come back as usual.
afterAll(() => void vi.useRealTimers());
const year = 2025;

/** Of the first rent in Maple Court: a part that went back within the year, one that did so later, and a payment that has failed. */
const changes = seeds(payments, [99_000, 99_009], () => {
  // Only the first of the three counts. 17,490.00 less 40.01 is 17,449.99; 60 percent of it is
  // 10,469.994 and 40 percent is 6,979.996, which round to 10,469.99 and 6,980.00 and still add up
  // to the whole. The refund of January belongs to the next year, and the failed 500 brought
  // nothing.
  const rent = { ...plainPayment, accountId: 2, transaction_id: 62_000, client_id: 214 };
  return [
    { ...rent, id: 99_000, amount: 40.01, date: `${year}-12-31`, is_refund: true },
    { ...rent, id: 99_001, amount: 100, date: `${year + 1}-01-01`, is_refund: true },
    { ...rent, id: 99_002, amount: 500, date: `${year}-02-01`, online: { status: PaymentStatus.Failed } as PaymentRow['online'] },
  ];
});

const features = 'accounting contacts files leases maintenance messenger properties tax-forms team timeline'.split(' ');
const client = await testApi(features, [changes]);
const path = '/landlord/tax_forms';

let store = 0;
/**
 * The counter names the stores tax1, tax2 and so on. To let a second user into the same store,
 * take the host of the first, as the test of sharing does.
 */
const signIn = (name = 'pm') => client(`tax${++store}`).signIn(name);

const list = async (pm: Awaited<ReturnType<typeof signIn>>, type = 'professional', of = year): Promise<TaxFormRecipient[]> =>
  (await pm.get(`${path}/recipients?recipient_type=${type}&year=${of}`)).body.recipients;

/**
 * A valid private person, whose company is empty. That is why turning isCompany on is enough to
 * make the name of the company missing.
 */
const sender = {
  firstName: 'Marcus',
  lastName: 'Reed',
  isCompany: false,
  company: '',
  phone: '+1 512 555 0100',
  email: 'pm@demo.test',
  tax: { identity_type: 'ein', payer_id: '74-1234567' },
  address1: '1 Main Street',
  address2: '',
  city: 'Austin',
  state: 'TX',
  zip: '78701',
  country: 'US',
};

it('finds whom the landlord has paid, and what, to the cent', async () => {
  const pm = await signIn();
  // Diego's two payments, 1,180 and 245.50, come as one amount.
  expect((await list(pm)).map(({ id, amount }) => [id, amount])).toEqual([
    [DIEGO, 1425.5],
    [NORA, 960],
    [OMAR, 3400],
  ]);
  // 17,490.00 less 40.01, of which the two have 60 and 40 percent.
  expect((await list(pm, 'owner')).map(({ id, amount }) => [id, amount])).toEqual([
    [GRACE, 10_469.99],
    [HENRY, 6980],
  ]);
  // A year without payments lists nobody, rather than owners with zero.
  expect(await list(pm, 'owner', year - 1)).toEqual([]);
});

it('keeps numbers and addresses for the next year, and tells no number as a whole', async () => {
  const pm = await signIn();
  // It asks the api anew each time, so it shows what was stored and not what was sent.
  const taxOf = async (id: number) => (await list(pm)).find((each) => each.id === id)!.tax;
  const change = async (id: number, sent: object) => (await pm.put(`${path}/recipients/${id}`, sent)).status;
  expect(await taxOf(OMAR)).toEqual({ identity_type: 'ssn', payer_id: '***-**-2041' });
  // The masked number comes back as it was told, next to a new zip. That must pass, and the number
  // must stay.
  expect(await change(OMAR, { zip: '78705', tax: { payer_id: '***-**-2041' } })).toBe(200);
  expect(await taxOf(OMAR)).toEqual({ identity_type: 'ssn', payer_id: '***-**-2041' });
  expect(await change(DIEGO, { tax: { identity_type: 'ein', payer_id: '12-3456789' } })).toBe(200);
  expect(await taxOf(DIEGO)).toEqual({ identity_type: 'ein', payer_id: '**-***6789' });
  // A masked number that is not the one told for Diego, which ends in 6789, cannot stand for it
  // and is refused.
  expect(await change(DIEGO, { tax: { payer_id: '**-***1111' } })).toBe(422);
  // The zip was saved on the contact itself, so other pages see it too.
  expect((await pm.get(`/landlord/professionals/${OMAR}`)).body.zip).toBe('78705');
});

// Each row overrides part of a valid request and names the fields expected to fail. With no
// override the failure is Diego's, the first in the list, who has no number yet.
it.each<[string, object, string[]]>([
  ['nobody', { recipients: [] }, ['recipients']],
  ['somebody without a number', {}, ['recipients.0.tax.payer_id']],
  [
    'a payer whose number lacks a digit',
    { sender: { ...sender, tax: { identity_type: 'ein', payer_id: '7412' } } },
    ['sender.tax.payer_id'],
  ],
  ['a company without a name', { sender: { ...sender, isCompany: true } }, ['sender.company']],
  ['an amount of a cent', { tab: TaxFormTab.AmountsVerified, recipients: [{ id: NORA, amount: 0.01 }] }, ['recipients.0.amount']],
])('refuses forms for or from %s', async (_who, sent, fields) => {
  const pm = await signIn();
  // The override comes last, so it wins over the valid parts. The exact list of keys also shows
  // that no other field is complained about.
  const { status, body } = await pm.post(`${path}/validate`, { tab: TaxFormTab.Recipients, sender, recipients: await list(pm), ...sent });
  expect([status, Object.keys(body.errors)]).toEqual([422, fields]);
});

it('makes a form for each, and shares it by e-mail and in the messages', async () => {
  const pm = await signIn();
  const address = { address1: '5 Oak Lane', city: 'Austin', state: 'TX', zip: '78702', country: 'US' };
  // Diego needs a number before any form is made, since generate checks the identities again.
  await pm.put(`${path}/recipients/${DIEGO}`, { tax: { identity_type: 'ssn', payer_id: '123-45-6789' }, ...address });
  // Omar has no account, so the landlord may set his address; the form then goes to him as an
  // attachment.
  await pm.post(`${path}/emails`, { recipient_type: 'professional', recipients: [{ id: OMAR, email: 'omar@mail.test' }] });
  // Nora is left out of sharing: her form is made, but no mail goes to her.
  const recipients = (await list(pm)).map((each) => ({ ...each, is_shared: each.id !== NORA }));
  const { files } = (await pm.post(`${path}/generate`, { sender, recipients, recipient_type: 'professional', year })).body;
  // The files keep the order of the recipients, and Nora's carries the name of her company.
  expect(files.map(({ file }: { file: { name: string } }) => file.name)).toEqual([
    `Form 1099-NEC ${year} Diego Moreno.pdf`,
    `Form 1099-NEC ${year} Green Gate Gardens.pdf`,
    `Form 1099-NEC ${year} Omar Reyes.pdf`,
  ]);

  // The newest mail comes first. Omar gets the file and no link; Diego, who is connected, gets a
  // link and no file.
  const mails = (await pm.get('/dev/mail')).body as { to: string; link?: string; attachments?: object[] }[];
  expect(mails.map(({ to, link, attachments }) => [to, !!link, attachments?.length])).toEqual([
    ['omar@mail.test', false, 1],
    ['pro@demo.test', true, undefined],
  ]);
  // The same host means the same store, so the contact sees what the landlord has just sent.
  const pro = await client(pm.host).signIn('pro');
  const threads = (await pro.get('/messenger/threads?channel=client')).body.data as {
    last_message: { system_type: string; files: object[] };
  }[];
  const messages = threads.map(({ last_message }) => last_message);
  expect(messages.find((message) => message?.system_type === MessageSystemType.TaxForm)?.files).toHaveLength(1);
});

it('is closed to colleagues who may not change the books', async () => {
  const member = await signIn('member');
  const all = { view: true, create: true, edit: true, delete: true };
  // Everything is allowed but editing in accounting, so that one right alone must cause the
  // refusal.
  const sections = ['reports', 'contacts', 'accounting'].map((section) => ({
    section,
    actions: { ...all, edit: section !== 'accounting' },
  }));
  await member.patch('/dev/accounts', { email: 'member@demo.test', permissions: sections });
  // Viewing reports is enough for the route itself; the 403 comes from the demand on accounting.
  expect((await member.get(`${path}/recipients?recipient_type=owner&year=${year}`)).status).toBe(403);
});
