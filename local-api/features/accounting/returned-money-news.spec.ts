import { testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'feed', 'files', 'leases', 'properties']);
const [ETHAN, LEASE, SECURITY, CHARGES] = [211, 10_101, 3654, 98];
const date = '12/30/2099';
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
        /^It was paid for: Tenant charges & fees \$100\.00, .+\nThe reason: Paid twice\nYou now owe \$40\.00 for it\.$/,
      ),
      `/transactions/${rent}/details`,
    ],
  ]);

  // What is held has come by several payments, and the oldest is used first: $20.00 are those of another home.
  const more = await pay(await write('deposits', SECURITY, 500), 500);
  const owed = await write('property_income', CHARGES, 3120);
  await news();
  const items = [{ transaction_id: owed, account_id: SECURITY, currency: 'USD', amount: 3120 }];
  expect((await pm.post(`${T}/account_transfer`, { client_id: ETHAN, date, items })).status).toBe(200);
  expect(await news()).toEqual([
    [
      expect.stringMatching(/^\$3,120\.00 of your money was used for what you owed: .+/),
      expect.stringMatching(/\.\nTenant charges & fees: \$3,120\.00\nStill held: \$1,080\.00$/),
      '/transactions',
    ],
  ]);

  const back = { status: 1, client_id: ETHAN, item_id: LEASE, account_id: SECURITY, date };
  const kept = 'You had paid $3,600.00.\nKept: $3,100.00 for Tenant charges & fees';
  for (const [amount, rest] of [
    [300, 'Still held: $200.00'],
    [200, 'Returned before: $300.00'],
  ] as const) {
    expect((await pm.post(`${T}/deposit/return`, { ...back, amount, sources: [{ id: more, amount }] })).status).toBe(200);
    expect(await news()).toEqual([
      [
        expect.stringMatching(`^Reed Property Management has returned \\$${amount}\\.00 of your deposit: .+`),
        `${kept}\n${rest}`,
        expect.stringMatching(/^.transactions.\d+.details$/),
      ],
    ]);
  }
});

it('tells an owner that a management fee came back to them', async () => {
  const pm = await client('fee').signIn('pm');
  const fee = { section: 'management_fees', category: 'expense', client: { id: 201 }, property_id: 101 };
  const transactions = [{ account_id: 35, date, amount: 248, is_public: true }];
  const [{ id }] = (await pm.post(`${T}/management_fee`, { ...fee, transactions })).body;
  const [paid] = (await pm.post(`${T}/payments`, { payments: [{ transaction_id: id, date, amount: 248 }] })).body;
  await pm.post(`/common/transactions/payments/${paid.id}/refund`, { amount: 48 });
  const [{ to, subject, text }] = (await pm.get('/dev/mail')).body;
  expect([to, subject]).toEqual(['owner@demo.test', 'Reed Property Management has given you back $48.00']);
  expect(text).toMatch(/You now owe \$48\.00 for it\.$/);
});

it('tells whoever was paid for an expense that it went back from them', async () => {
  const pm = await client('expense').signIn('pm');
  const invoice = { section: 'property_expense', category: 'expense', client: { id: 205 }, property_id: 102 };
  const [{ id }] = (await pm.post(T, { ...invoice, transactions: [{ account_id: 93, date, amount: 300 }] })).body;
  const [paid] = (await pm.post(`${T}/payments`, { payments: [{ transaction_id: id, date, amount: 300 }] })).body;
  await pm.post(`/common/transactions/payments/${paid.id}/refund`, { amount: 40, details: 'Paid twice' });
  const [{ to, subject, text }] = (await pm.get('/dev/mail')).body;
  expect([to, subject]).toEqual(['pro@demo.test', '$40.00 went back from you to Reed Property Management']);
  expect(text).toMatch(/You are now owed \$40\.00 for it\.$/);
});
