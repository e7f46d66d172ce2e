import { testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team']);

it('tells tenants where they live, and nothing else of their lease', async () => {
  const tenant = await client('rental').signIn('tenant');
  expect((await tenant.get('/tenant/rentals/current')).body).toEqual({
    id: expect.any(Number),
    property: { name: expect.any(String), fullAddress: expect.any(String) },
    // A house has no units to tell apart.
    unit: null,
  });
});

it('finds the leases of a home', async () => {
  const pm = await client('homes').signIn('pm');
  const { data } = (await pm.get('/leases?filter[unit_id]=10101')).body;
  expect(data.map(({ id }: { id: string }) => id)).toEqual(['10101']);
});
