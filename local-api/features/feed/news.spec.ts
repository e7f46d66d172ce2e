/*
 * Runs whole flows through the test API and checks what lands in the feeds of those involved. Each
 * test signs in to a store name of its own, acts as one or more users, and reads the feeds
 * afterwards. Where news depends on time, the test moves the clock forward through /dev/clock and
 * signs its readers in again before reading.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

const features = [
  'accounting',
  'contacts',
  'counters',
  'feed',
  'files',
  'leases',
  'merchant-accounts',
  'payment-provider',
  'payments',
  'properties',
  'team',
];
const client = await testApi(features);
const signIn = (store: string, name: string) => client(store).signIn(name);

interface Item {
  type: FeedType;
  details: Record<string, unknown>;
}
/**
 * The tests rely on the newest item coming first in this list.
 */
const newsOf = async (by: TestClient): Promise<Item[]> => (await by.get('/feeds?take=99')).body.list;

/** Of Ethan, for the home that he rents. */
const invoices = (...dates: string[]) => ({
  section: 'property_income',
  category: 'income',
  client: { id: 211 },
  item_id: 10_101,
  item_category: 'PropertyUnitLease',
  property_id: 101,
  unit_id: 10_101,
  transactions: dates.map((date) => ({ account_id: 98, amount: 10, date, is_public: true, files: [] })),
});

/**
 * The en-CA locale writes YYYY-MM-DD, which can be split at the dashes and compared with ledger
 * dates. The day is New York's: at 02:00 UTC on 10 March, dayIn(0) still gives 9 March.
 */
const dayIn = (days: number) =>
  new Date(Date.now() + days * MILLISECONDS_PER_DAY).toLocaleDateString('en-CA', { timeZone: 'America/New_York' });

it('tells a tenant of all invoices of one run at once, and each of a team in the morning what their own ledger says', async () => {
  const [pm, tenant] = [await signIn('run', 'pm'), await signIn('run', 'tenant')];
  const day = dayIn(2);
  const [year, month, date] = day.split('-');
  // The invoices are posted with month first, so 2031-05-07 is sent as 05/07/2031, while the
  // ledger is compared with the dashed form.
  const due = `${month}/${date}/${year}`;
  // Two invoices fall due in two days and one far in the future, yet the tenant gets a single item
  // that counts all three.
  await pm.post('/landlord/transactions', invoices(due, due, '12/31/2039'));
  expect(await newsOf(tenant)).toMatchObject([{ type: FeedType.TenantPropertyInvoices, details: { count: 3 } }]);

  // She looks after other homes.
  const { id } = (await pm.get('/landlord/team')).body.list.find(({ email }: { email: string }) => email === 'assistant@demo.test');
  const permissions = [{ section: 'accounting', actions: { view: true } }];
  await pm.put(`/landlord/team/${id}`, { allowedProperties: [102], permissions });
  // Three days on, the due day, two days ahead, has been passed.
  await pm.post('/dev/clock', { minutes: 3 * MINUTES_PER_DAY });
  const isDue = ({ attributes: { balance, date, is_latefee } }: { attributes: { date: string; balance: number; is_latefee: boolean } }) =>
    date === day && balance > 0 && !is_latefee;
  // Takes the expected number from what this reader's own ledger shows, so seeded invoices due
  // that day count too, and then looks for a reminder with exactly that number.
  const dueFor = async (name: string) => {
    const reader = await signIn('run', name);
    const { data } = (await reader.get('/transactions?take=9999&filter[category]=income')).body;
    const number = data.filter(isDue).length;
    const told = (await newsOf(reader)).filter(
      ({ type, details }) => type === FeedType.InvoiceRemindLandlordForDue && details['number'] === number,
    );
    return { number, told };
  };
  const [all, hers] = [await dueFor('pm'), await dueFor('assistant')];
  // Both new invoices belong to property 101, which the assistant may not see. With 1 due in her
  // ledger, the manager must have at least 3.
  expect(all.number).toBeGreaterThan(hers.number + 1);
  // Array lengths must match as well: one unread reminder each, or none for the assistant if
  // nothing of hers is due.
  expect([all.told, hers.told]).toMatchObject([[{ is_viewed: false }], hers.number ? [{ is_viewed: false }] : []]);
});

it('tells of the last invoice of a series for a tenant, and of none for a service pro', async () => {
  const pm = await signIn('last', 'pm');
  const series = { amount: 75, start_date: dayIn(1), end_date: dayIn(9), period: 5 };
  const rent = { section: 'property_income', category: 'income', client: { id: 211 }, item_id: 10_101, property_id: 101, account_id: 98 };
  const work = { section: 'property_expense', category: 'expense', client: { id: 205 }, property_id: 101, account_id: 93 };
  const ids: number[] = [];
  // Posted one after the other, so ids[0] is the tenant's series and ids[1] the service pro's.
  for (const each of [rent, work]) ids.push((await pm.post('/landlord/transactions/recurrings', { ...series, ...each })).body.id);
  await pm.post('/dev/clock', { minutes: 2 * MINUTES_PER_DAY });
  const told = (await newsOf(await signIn('last', 'pm')))
    .map(({ details }) => details)
    .filter((each) => ids.includes(Number(each['recurring_id'])));
  // A single match proves both halves: the rent series is told of, the expense series is not.
  expect(told).toMatchObject([{ payer_name: 'Ethan Brooks', recurring_id: ids[0] }]);
});

it('tells either side of each step of a bank payment once, though its news come twice', async () => {
  const tenant = await signIn('bank', 'tenant');
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: 9800, amount: 99_999 }] })).body;
  const take = (step: string, body = {}) => tenant.post(`/payments/stripe_connect/checkout/${token}/${step}`, body);
  await take('authorize', { source_id: 4 });
  await take('capture');
  await tenant.post('/dev/clock', { minutes: 7 * MINUTES_PER_DAY });
  const [payer, receiver] = await Promise.all([signIn('bank', 'tenant'), signIn('bank', 'pm')]);
  // Keeps only this payer's transfers, since the feed may hold items about other senders.
  const stepsOf = async (by: TestClient) =>
    (await newsOf(by)).filter(({ details }) => details['sender_full_name'] === 'Ethan Brooks').map(({ type }) => type);
  // The exact comparison makes a repeated step fail the test. The later step stands first.
  expect(await stepsOf(payer)).toEqual([FeedType.PaymentAccountTransferSucceededSender, FeedType.PaymentAccountTransferCreatedSender]);
  expect(await stepsOf(receiver)).toEqual([FeedType.PaymentAccountPayoutPaid, FeedType.PaymentAccountTransferCreatedRecipient]);
});

it('names what was paid of an invoice, not all that it asks for', async () => {
  const [pm, tenant] = [await signIn('part', 'pm'), await signIn('part', 'tenant')];
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: 9806, amount: 40 }] })).body;
  await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: 1 });
  await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`);
  // The payment's item must be the newest in the manager's feed, so nothing else may be triggered
  // after the capture.
  const [item] = await newsOf(pm);
  expect(item!.details).toMatchObject({ amount: '$40.00', description: expect.stringMatching(/ \$40\.00$/) });
});

it('shows whoever accepts an invitation what comes with it as new', async () => {
  const [pm, tenant] = [await signIn('accept', 'pm'), await signIn('accept', 'tenant')];
  // The connection is removed first, so that the request and its acceptance start from an
  // unconnected tenant.
  await pm.delete('/landlord/connections/211');
  await pm.post('/landlord/connections/request', { id: 211 });
  const [request] = (await tenant.get('/feeds')).body.list;
  expect((await tenant.put(`/feeds/${request.id}`, { action: 'accept_connection' })).status).toBe(200);
  // Ids above the request's pick out what was added after it, which relies on ids growing.
  const fresh = (await tenant.get('/feeds')).body.list.filter(({ id }: { id: number }) => id > request.id);
  expect(fresh).toContainEqual(expect.objectContaining({ type: FeedType.LeaseShared, is_viewed: false }));
});
