/*
 * Checks two mails that account-news.ts leads to, by playing events through the dev routes and
 * then reading the mail box as pm. Each event is repeated, because toMatchObject compares the
 * length of arrays and a second mail would fail the test.
 */
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';
import { OAK } from './accounts.seeds';

const features = ['merchant-accounts', 'payments', 'payment-provider', 'accounting', 'leases', 'properties', 'contacts', 'files', 'feed'];
const client = await testApi([...features, 'maintenance']);

it('mails the reason once the provider has rejected an account, and the way to answer', async () => {
  const pm = await client().signIn('pm');
  // By the provider, who hasn't signed in.
  for (const _ of [1, 2]) await client().post(`/dev/payments/accounts/${OAK}`, { decision: 'reject' });
  const mails = (await pm.get('/dev/mail')).body.filter(({ to }: { to: string }) => to === 'pm@demo.test');
  expect(mails).toMatchObject([
    {
      subject: 'The payment provider has rejected your account',
      text: expect.stringMatching(/^This number belongs to somebody else\.\n/),
      link: expect.stringMatching(/\/settings\/payments\/stripe_connect\/account\/entities$/),
    },
  ]);
});

it('mails once until when the provider waits for details, with the way to give them', async () => {
  // A store under another name, so the days added here don't reach the test above.
  const pm = await client('deadline').signIn('pm');
  for (const _ of [1, 2, 3]) await pm.post('/dev/clock', { minutes: MINUTES_PER_DAY });
  const mails = (await pm.get('/dev/mail')).body.filter(({ subject }: { subject: string }) => /restricted soon/.test(subject));
  // The dot stops at a line break, so the date has to stand on a line of its own, as in Mar 05,
  // 2030.
  const text = expect.stringMatching(/requested information.*\nIt is needed by \w{3} \d\d, \d{4}\.$/);
  expect(mails).toMatchObject([{ to: 'pm@demo.test', text, link: expect.stringMatching(/\/settings\/payments$/) }]);
});
