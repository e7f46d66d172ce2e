/*
 * Asks the statistics routes as staff, over a test API with the features they count from and four
 * payments added to the seeds. Some tests use a time of their own, January 2001 or the year 2002,
 * so that their figures are known beforehand. Others compare two answers that must agree, and
 * first make sure that there is something to compare.
 */
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { seeds } from '../../core/feature';
import { testApi } from '../../testing/test-api';
import { paymentTable } from '../accounting/rows';

/**
 * The amounts are 1, 10, 100 and 1000, in the order of the statuses, so a sum tells which payments
 * are in it: 1 is the successful one alone, 11 would have the failed one too.
 */
const tried = seeds(paymentTable, [990_000, 990_009], (seeded) => {
  // A copy of a seeded online payment keeps its transaction_id, through which paidByMonth finds
  // the currency.
  const known = seeded.all(paymentTable).find(({ online }) => online)!;
  return [PaymentStatus.Success, PaymentStatus.Failed, PaymentStatus.Pending, PaymentStatus.Cancelled].map((status, index) => ({
    ...known,
    id: 990_000 + index,
    date: '2002-03-05',
    amount: 10 ** index,
    online: { ...known.online!, status },
  }));
});

const client = await testApi(
  [
    ...[
      'statistics',
      'accounting',
      'account-settings',
      'applications',
      'autopays',
      'contacts',
      'files',
      'leases',
      'listings',
      'maintenance',
    ],
    ...['messenger', 'moving', 'properties', 'rentability', 'screenings', 'staff-users', 'support', 'timeline'],
  ],
  [tried],
);
const staff = await client().signIn('staff');

it.each([
  'activity/properties?property_type=all',
  'activity/applications?application_type=renter',
  'activity/listings?display=listed',
  'activity/leases?property_type=1',
  'property/landlords?scale=tens&landlord_mode=all&property_type=2&show_units=1',
  'workorders/statuses?status=all',
  'screenings/chart?aggregation=count&payer=all',
  'recession/activity?role=all&country=all&deletion_type=all',
])('%s has an answer where there is nothing to count', async (path) => {
  const { body, status } = await staff.get(`/admin/stats/${path}&usa_only=1&date[gte]=2001-01-01&date[lte]=2001-01-31`);
  // Looks for a whole number above 0 right after a comma or colon. `"count":0` passes,
  // `"count":12}` doesn't, and dates are left alone since they stand in quotes. The status is
  // compared along with it, so a failure shows both.
  expect([status, JSON.stringify(body).match(/[,:][1-9]\d*[,\]}]/)]).toEqual([200, null]);
});

it('counts the homes of each organization by themselves', async () => {
  const count = async (more = '') => (await staff.get(`/admin/stats/property/property_and_units?usa_only=0${more}`)).body.properties;
  // The first asks without an organization, the second for one by its name.
  const [all, others] = [await count(), await count('&organization=dormly')];
  expect(all).toBeGreaterThan(others);
  expect(others).toBeGreaterThan(0);
});

it('adds up the payments that have arrived, and no others', async () => {
  const { body } = await staff.get('/admin/stats/monthly_payments?date[gte]=2002-01-01&date[lte]=2002-12-31');
  // Of the four payments on March 5, just the one of 1 has arrived. The month is a number without
  // its zero.
  expect(body).toEqual([{ month: 3, qnt: 1 }]);
});

it.each(['activity/properties', 'users_activity/daily', 'users_activity/monthly'])('%s refuses a year that is a slip', async (path) => {
  const answers = await Promise.all(
    ['date[gte]=0202-12-01', 'date[gte]=2026-12-01&date[lte]=9202-12-01'].map((date) => staff.get(`/admin/stats/${path}?${date}`)),
  );
  // The first range has a mistyped year at its start, the second at its end, and both are refused.
  expect(answers.map(({ status }) => status)).toEqual([422, 422]);
});

it('tells the reason that staff have written, and counts it among no others', async () => {
  const ask = async (path: string) => (await staff.get(`/admin/stats/recession/${path}`)).body;
  const { list } = (await ask('list?take=100&role=all')) as { list: { reason: string }[] };
  const written = list.filter(({ reason }) => reason.startsWith('Has asked us')).length;
  // Without this, 0 written reasons and a count of 0 would agree and prove nothing.
  expect(written).toBeGreaterThan(0);
  expect((await ask('reasons?role=all'))['Deleted by staff']).toBe(written);
});

it('counts the invoices of requests by the kind of their account', async () => {
  const { body } = await staff.get('/admin/stats/workorders/transactions?status=all');
  expect(body).toEqual({ income: expect.any(Number), expense: expect.any(Number), liability: 0 });
  expect(body.expense).toBeGreaterThan(0);
});

it('counts the screenings of a landlord by vendor as their own page does', async () => {
  // The first landlord in the list stands for the others: the three figures in that row must be
  // those on the landlord's own page.
  const [buyer] = (await staff.get('/admin/stats/screenings/list?payer=all&date[gte]=2001-01-01')).body.list;
  const { screening } = (await staff.get(`/admin/users/stats/admin/${buyer.id}`)).body;
  expect(screening).toEqual({
    total_rentprep: buyer.rentprep_screenings_by_landlord_count,
    total_smartmove: buyer.smartmove_screenings_by_landlord_count,
    total_checkr: buyer.checkr_screenings_by_landlord_count,
  });
  expect(screening.total_smartmove).toBeGreaterThan(0);
});
