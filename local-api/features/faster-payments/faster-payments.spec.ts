import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { routes } from '../../core/feature';
import { testApi } from '../../testing/test-api';
import { paymentTable, plainInvoice, plainPayment, transactionTable } from '../accounting/rows';

/** Rent of a waiting landlord, and what the service has charged. */
const books = routes((api) =>
  api.post('/test/books/:id', ({ id: accountId, now, store, today: date }) => {
    const invoice = (category: TransactionCategory) =>
      store.add(transactionTable, {
        ...plainInvoice,
        accountId,
        category,
        date,
        amount: 500,
        currency: 'USD',
        client_ids: [],
        created_at: now,
        account_id: TransactionAccount.IncomeStandardRent,
        section: TransactionAccountSection.GeneralIncome,
        property_id: null,
        unit_id: null,
        lease_id: null,
      }).id;
    const [rent, fee] = [invoice(TransactionCategory.Income), invoice(TransactionCategory.Expense)];
    const pay = (transaction_id: number, amount: number, more: object = {}) =>
      store.add(paymentTable, { ...plainPayment, accountId, transaction_id, client_id: null, date, amount, ...more });
    const online = { gateway: PaymentGateway.StripeConnect };
    const arrived = pay(rent, 100, { online });
    pay(rent, 30, { is_refund: true, refund_of: arrived.id });
    pay(rent, 20, { online: { ...online, status: PaymentStatus.Pending } });
    pay(rent, 7);
    pay(fee, 50, { online: { ...online, status: PaymentStatus.Success, payer_id: accountId } });
    return {};
  }),
);
const client = await testApi(
  ['faster-payments', 'fraud-score', 'payments', 'accounting', 'staff-users', 'statistics', 'counters'],
  [books],
);
const PATH = '/admin/payments/stripe_connect';

it('lets those who wait longest be decided first, and no fraud be approved', async () => {
  const staff = await client('fp1').signIn('support');
  const read = async () => (await staff.get(`${PATH}/next_day_ach?status=requested&with_meta=account_volume`)).body.list;
  const waiting = await read();
  const since = waiting.map(({ created_at }: { created_at: string }) => created_at);
  expect(since).toEqual([...since].sort());
  expect(waiting).toHaveLength(7);
  const fraud = waiting.find(({ user }: { user: { fraud_status: number } }) => user.fraud_status === 20);
  expect(fraud.meta.rules.enable).toEqual({ allowed: false, code: 'n_d_p::errors.policy.user_not_fraud_safe' });
  const answers = [];
  for (const { id } of [fraud.user, waiting[0].user, waiting[0].user]) {
    answers.push((await staff.put(`${PATH}/users/${id}/next_day_ach`, { status: 'pending' })).status);
  }
  expect(answers).toEqual([422, 200, 422]);
  expect(await read()).toHaveLength(6);
  expect((await staff.get('/counters?selected=ndp_requests')).body).toEqual({ ndp_requests: 6 });
});

it('measures landlords by what others have paid them online, less what went back', async () => {
  const staff = await client('fp2').signIn('support');
  const read = async () => (await staff.get(`${PATH}/next_day_ach?status=requested&with_meta=account_volume`)).body.list[0];
  const { meta, user } = await read();
  await staff.post(`/test/books/${user.id}`);
  expect((await read()).meta.account_volume - meta.account_volume).toBe(70);
});

it('is closed to all who have nothing to do with users’ money', async () => {
  for (const name of ['marketing', 'landlord']) {
    expect((await (await client().signIn(name)).get(`${PATH}/next_day_ach`)).status).toBe(403);
  }
});
