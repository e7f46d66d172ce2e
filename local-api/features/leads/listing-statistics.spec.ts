import { testApi } from '../../testing/test-api';

const client = await testApi([
  ...['applications', 'calendar', 'contacts', 'counters', 'exports', 'files', 'leads', 'leases', 'listings', 'messenger'],
  ...['properties', 'rentals', 'renter-profiles', 'screenings', 'tasks', 'team', 'timeline'],
]);

it('counts whoever applies for a home among its leads, also when the landlord has known them before', async () => {
  const [pm, tenant, landlord] = [await client().signIn('pm'), await client().signIn('tenant'), await client().signIn('landlord')];
  const statistic = async () => (await pm.get('/listings/12/statistics')).body;
  const known = { name: 'Ethan Brooks', email: 'tenant@demo.test', phone: '', type: 'hot', category: 'tenant' };
  for (const { id } of (await pm.get('/leads?filter[search]=tenant@demo.test')).body.data) await pm.delete(`/leads/${id}`);
  const { id: lead } = (await pm.post('/leads', known)).body;
  await pm.post(`/leads/${lead}/invite`, { email: known.email, listing_id: 12 });
  const before = await statistic();
  expect(before.views_find_a_place).toBeGreaterThan(0);

  const { data: invitations } = (await tenant.get('/tenant/applications/invitations?take=100')).body;
  const { application_id: id } = (await tenant.put(`/tenant/applications/invitations/${invitations[0].id}/accept`)).body;
  expect(await statistic()).toEqual(before);
  await tenant.patch(`/applications/${id}`, { data: { type: 'application', id, attributes: { preferred_move_in_date: '2030-05-01' } } });
  await tenant.put(`/applications/${id}/submission`);
  expect(await statistic()).toEqual({ ...before, leads_rental_application: (before.leads_rental_application ?? 0) + 1 });
  expect((await landlord.get('/listings/12/statistics')).status).toBe(404);
});

it('counts who looks at a home on the map, and none of its landlord’s people', async () => {
  const [pm, tenant] = [await client().signIn('pm'), await client().signIn('tenant')];
  const views = async () => (await pm.get('/listings/10/statistics')).body.views_find_a_place;
  const before = await views();
  const { items } = (await tenant.get('/dwelio/rentals/search?Limit=3000')).body;
  const { listingId } = items.find(({ ksListing }: { ksListing: { id: number } | null }) => ksListing?.id === 10);
  for (const visitor of [tenant, client(), pm]) await visitor.get(`/dwelio/rentals/${listingId}`);
  expect(await views()).toBe(before + 2);
});
