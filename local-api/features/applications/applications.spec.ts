import { testApi } from '../../testing/test-api';

const client = await testApi(['applications']);
const CLAIM = '/tenant/applications/invitations/demo-invitation/claim';

it('gives a renter one application for a listing, and nobody else any', async () => {
  const tenant = await client().signIn('tenant');
  const { body } = await tenant.post('/applications/apply', { listing_id: '1' });
  expect(body).toEqual({ application_id: expect.any(Number) });
  expect((await tenant.patch(CLAIM)).body).toEqual(body);
  expect((await tenant.post('/applications/apply', { listing_id: 'x' })).status).toBe(422);
  expect((await tenant.patch('/tenant/applications/invitations/guess/claim')).status).toBe(404);
  expect((await (await client().signIn('landlord')).patch(CLAIM)).status).toBe(403);
});
