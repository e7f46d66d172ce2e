import { testApi } from '../../testing/test-api';

const client = await testApi(['renter-profiles', 'leads', 'timeline']);

it.each([
  ['landlord', 1, 200],
  ['landlord', 99, 404],
  ['member', 1, 403],
  ['tenant', 1, 403],
])('makes a lead for %s of the profile %d: %d', async (name, id, status) => {
  const user = await client().signIn(name);
  const make = () => user.ask('PUT', `/user_renter_profiles/${id}/lead`);
  const { body, ...answer } = await make();
  expect(answer.status).toBe(status);
  if (status === 200) expect((await make()).body).toEqual(body);
});
