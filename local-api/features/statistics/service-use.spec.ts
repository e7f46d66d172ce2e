import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...['statistics', 'accounting', 'account-settings', 'applications', 'autopays', 'contacts', 'files', 'leases', 'listings', 'maintenance'],
  ...['messenger', 'moving', 'properties', 'rentability', 'screenings', 'staff-users', 'support', 'timeline'],
]);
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
  expect([status, JSON.stringify(body).match(/[,:][1-9]\d*[,\]}]/)]).toEqual([200, null]);
});

it('counts the homes of each organization by themselves', async () => {
  const count = async (more = '') => (await staff.get(`/admin/stats/property/property_and_units?usa_only=0${more}`)).body.properties;
  const [all, others] = [await count(), await count('&organization=dormly')];
  expect(all).toBeGreaterThan(others);
  expect(others).toBeGreaterThan(0);
});
