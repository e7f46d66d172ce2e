import { LeaseType } from '@app/features/leases/api/lease';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const client = await testApi(['leases', 'accounting', 'contacts', 'feed', 'files', 'properties', 'timeline']);
const OAK_HOUSE = 10_101;

it('tells tenants the last day, once their landlord has ended the lease, and before its term is over', async () => {
  const pm = await client().signIn('pm');
  const news = async () =>
    (await pm.get('/dev/mail')).body
      .filter(({ subject }: { subject: string }) => subject.startsWith('Your lease ends on'))
      .map(({ to, subject, link }: Record<string, string>) => `${to}: ${subject} ${link!.replace(/^https?:..[^/]+/, '')}`);
  await pm.put(`/landlord/leases/${OAK_HOUSE}/resident`, { lease_type: LeaseType.MonthToMonth });
  expect((await pm.put(`/landlord/leases/${OAK_HOUSE}/end`, { date: '2099-03-31' })).status).toBe(200);
  const told = expect.stringMatching(/^(tenant|roommate)@demo\.test: Your lease ends on Mar 31, 2099: Oak House \/rentals\/10101\/view$/);
  expect(await news()).toEqual([told, told]);
});

it('tells whoever is taken off a lease, or not on its renewal, and nobody who stays', async () => {
  const pm = await client('leaving').signIn('pm');
  const [NAOMI, CEDAR_ROW] = [212, 90_010];
  const day = (days: number) => new Date(Date.now() + days * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  expect((await pm.put(`/landlord/leases/${CEDAR_ROW}/resident`, { resident_ids: [NAOMI] })).status).toBe(200);
  expect((await pm.put(`/landlord/leases/${OAK_HOUSE}/resident`, { rent_to: day(3) })).status).toBe(200);
  const rent = { is_zero: false, amount: 3100, period: 5, invoice_date: day(20) };
  const renewal = { resident_ids: [NAOMI], lease_transactions: { rent, deposits: [], additional: [] } };
  expect((await pm.put(`/landlord/leases/${OAK_HOUSE}/renew`, renewal)).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 6 * MINUTES_PER_DAY });
  const told = (await pm.get('/dev/mail')).body
    .filter(({ subject }: { subject: string }) => /^Your lease end|no longer stand/.test(subject))
    .map(({ to, subject }: Record<string, string>) => `${to}: ${subject}`);
  expect(told).toEqual([
    expect.stringMatching(/^tenant@demo\.test: Your lease ended on .*: Oak House$/),
    expect.stringMatching(/^tenant@demo\.test: You no longer stand on the lease: Cedar Row/),
  ]);
});
