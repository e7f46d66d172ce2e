/*
 * Plays a renter who shows and hides their profile while two landlords ask for a lead, and checks
 * who gets one and whether asking again changes it.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['renter-profiles', 'on-boarding', 'leads', 'timeline']);

it('makes one lead of a renter for a landlord who has found their public profile', async () => {
  const tenant = await client().signIn('tenant');
  const show = (is_enabled: boolean) => tenant.patch('/tenant/nestora', { address: 'Austin, TX', is_enabled });
  const ask = async (name: string, id = 1) => (await client().signIn(name)).put(`/user_renter_profiles/${id}/lead`);

  expect((await ask('merchant')).status).toBe(404);
  await show(true);
  const { status, body } = await ask('landlord');
  // The second answer has to carry the same body, so asking twice leaves one lead_id.
  expect([status, await ask('landlord')]).toMatchObject([200, { status: 200, body }]);
  expect((await ask('landlord', 99)).status).toBe(404);
  for (const name of ['member', 'tenant']) expect([name, (await ask(name)).status]).toEqual([name, 403]);

  await show(false);
  // The landlord has a lead from before. The merchant has none, so for them the hidden profile is
  // a 404.
  expect(await ask('landlord')).toMatchObject({ status: 200, body });
  expect((await ask('merchant')).status).toBe(404);
});
