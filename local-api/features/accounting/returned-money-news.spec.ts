import { testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'feed', 'files', 'leases', 'properties']);
const [ETHAN, LEASE, SECURITY, CHARGES] = [211, 10_101, 3654, 98];
const date = '12/30/2029';
const T = '/landlord/transactions';

it('tells a payer what comes back, what was kept, and whether something is owed again', async () => {
  const pm = await client().signIn('pm');
  const write = async (section: string, account_id: number, amount: number) => {
    const home = { property_id: 101, unit_id: 10_101, item_id: LEASE, item_category: 'PropertyUnitLease' };
    const transactions = [{ account_id, date, amount, is_public: true, files: [] }];
    return (await pm.post(T, { section, category: 'income', client: { id: ETHAN }, ...home, transactions })).body[0].id as number;
  };
  const pay = async (transaction_id: number, amount: number) =>
    (await pm.post(`${T}/payments`, { payments: [{ transaction_id, date, amount }] })).body[0].id as number;
  /** What has come since the last look. */
  let known = 0;
  const news = async () => {
    const mails = (await pm.get('/dev/mail')).body.filter(({ to }: { to: string }) => to === 'tenant@demo.test');
    const fresh = mails.slice(0, mails.length - known);
    known = mails.length;
    return fresh.map(({ subject, text, link }: Record<string, string>) => [subject, text, link!.replace(/^https?:..[^/]+/, '')]);
  };

  const rent = await write('property_income', CHARGES, 100);
  const paid = await pay(rent, 100);
  await news();
  await pm.post(`/common/transactions/payments/${paid}/refund`, { amount: 40, details: 'Paid twice' });
  expect(await news()).toEqual([
    [
      'Reed Property Management has given you back $40.00',
      expect.stringMatching(
        /^It was paid for: Tenant charges & fees \$100\.00, .+\nThe reason: Paid twice\n\$40\.00 of it is owed again\.$/,
      ),
      `/transactions/${rent}/details`,
    ],
  ]);

  const { data } = (await pm.get('/transactions/payments?take=9999')).body;
  const held = data.find(({ attributes }: { attributes: Record<string, number> }) => {
    const { account_to_id, client_id, refundable } = attributes;
    return account_to_id === SECURITY && client_id === ETHAN && refundable === 3100;
  });
  const owed = await write('property_income', CHARGES, 120);
  await news();
  const items = [{ transaction_id: owed, account_id: SECURITY, currency: 'USD', amount: 120 }];
  expect((await pm.post(`${T}/account_transfer`, { client_id: ETHAN, date, items })).status).toBe(200);
  expect(await news()).toEqual([
    [
      expect.stringMatching(/^\$120\.00 of your money was used for what you owed: .+/),
      expect.stringMatching(/Tenant charges & fees: \$120\.00\nStill held: \$2,980\.00$/),
      '/transactions',
    ],
  ]);

  const back = {
    status: 1,
    client_id: ETHAN,
    item_id: LEASE,
    account_id: SECURITY,
    date,
    amount: 2000,
    sources: [{ id: Number(held.id), amount: 2000 }],
  };
  expect((await pm.post(`${T}/deposit/return`, back)).status).toBe(200);
  expect(await news()).toEqual([
    [
      expect.stringMatching(/^Reed Property Management has returned \$2,000\.00 of your deposit: .+/),
      'You had paid $3,100.00.\nKept: $120.00 for Tenant charges & fees\nStill held: $980.00',
      expect.stringMatching(/^.transactions.\d+.details$/),
    ],
  ]);
});
