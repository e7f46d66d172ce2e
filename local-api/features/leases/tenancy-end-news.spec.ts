import { testApi } from '../../testing/test-api';

const client = await testApi(['leases', 'accounting', 'contacts', 'feed', 'files', 'properties', 'timeline']);
const OAK_HOUSE = 10_101;

it('tells tenants the last day, once their landlord has ended the lease, and before its term is over', async () => {
  const pm = await client().signIn('pm');
  const news = async () =>
    (await pm.get('/dev/mail')).body
      .filter(({ subject }: { subject: string }) => subject.startsWith('Your lease ends on'))
      .map(({ to, subject, link }: Record<string, string>) => `${to}: ${subject} ${link!.replace(/^https?:..[^/]+/, '')}`);
  expect((await pm.put(`/landlord/leases/${OAK_HOUSE}/end`, { date: '2030-03-31' })).status).toBe(200);
  const told = expect.stringMatching(/^(tenant|roommate)@demo\.test: Your lease ends on Mar 31, 2030: Oak House \/rentals\/10101\/view$/);
  expect(await news()).toEqual([told, told]);
});
