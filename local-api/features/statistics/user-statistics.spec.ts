/*
 * Checks the counts of accounts against five added users whose dates lie at the edges of days and
 * months. Their differences in role, country and organization make each filter change the result
 * in a known way.
 */
import { UserRole } from '@app/core/user/user-role';
import { seeds } from '../../core/feature';
import { testApi } from '../../testing/test-api';
import { users } from '../accounts/users';

/** Days begin at 5 o'clock: whoever asks is in New York. */
const registered = seeds(users, (seeded) =>
  [
    { role: UserRole.Landlord, created_at: '2020-01-01 05:00:00' },
    { role: UserRole.Tenant, created_at: '2020-01-03 04:59:59' },
    { role: UserRole.Tenant, created_at: '2020-01-02 10:00:00', country: 'CA' },
    { role: UserRole.Tenant, created_at: '2020-01-02 10:00:00', organization: 'dormly' },
    { role: UserRole.Owner, created_at: '2020-03-05 10:00:00' },
  ].map((user, index) => ({ ...seeded.find(users, 4)!, id: 500 + index, ...user })),
);
const client = await testApi(['statistics'], [registered]);
const staff = await client().signIn('staff');
const ask = (path: string) => staff.get(`/admin/stats/${path}`);
const between = (gte: string, lte: string) => `date%5Bgte%5D=${gte}&date%5Blte%5D=${lte}`;

// The tenant of 04:59:59 on January 3 still belongs to January 2 in New York, so two tenants count
// at first. The one from Canada drops out with usa_only, and the one of the organization counts
// just when it is asked for.
it.each([
  ['', [1, 2, 0, 0]],
  ['&usa_only=1', [1, 1, 0, 0]],
  ['&organization=dormly', [0, 1, 0, 0]],
])('counts the accounts of each kind that came in the asked time%s', async (more, counts) => {
  const { body } = await ask(`users?${between('01/01/2020', '01/02/2020')}${more}`);
  const [landlords, tenants, professionals, owners] = counts;
  expect(Object.fromEntries(body.data.chart)).toEqual({ landlords, tenants, professionals, owners });
});

it('counts by day in a short time, by month in a long one', async () => {
  // Three days give one column each, and both tenants stand under January 2.
  const days = await ask(`activity/registration?${between('01/01/2020', '01/03/2020')}`);
  expect(days.body.data).toEqual({
    chart: [
      ['x', '2020-01-01', '2020-01-02', '2020-01-03'],
      ['title', 'Jan 01', 'Jan 02', 'Jan 03'],
      ['Landlords', 1, 0, 0],
      ['Tenants', 0, 2, 0],
      ['Service Pros', 0, 0, 0],
      ['Owners', 0, 0, 0],
    ],
    type: 'days',
  });
  const months = await ask(`activity/registration?${between('01/01/2020', '03/31/2020')}`);
  // The owner of March 5 is in the third of three months.
  expect(months.body.data.chart).toContainEqual(['Owners', 0, 0, 1]);
});

it('refuses what is no date, and everybody but staff', async () => {
  // Month 13 is refused as input, while a landlord is turned away for lack of rights.
  expect((await ask(`users?${between('13/40/2020', '01/01/2020')}`)).status).toBe(422);
  expect((await (await client().signIn('landlord')).get('/admin/stats/users')).status).toBe(403);
});
