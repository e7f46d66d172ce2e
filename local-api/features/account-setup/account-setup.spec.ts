/*
 * Runs the checklist routes against an API with the two features named here, so the one step they
 * find is that of the properties.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['account-setup', 'properties']);
const path = '/on_boarding/statistics';

it('passes a step with the first property, and stays as it was closed', async () => {
  const landlord = await client().signIn('landlord');
  const statistics = async () => (await landlord.get(path)).body;
  const hasProperty = async () => (await landlord.get('/auth/user')).body.user.has_property;
  expect(await statistics()).toEqual({ status: 'closed', steps: [{ type: 'property', is_passed: true }] });
  expect(await hasProperty()).toBe(true);
  // These seven are all the houses of this landlord, as has_property shows below. The status needs
  // its own request, because it is stored and doesn't follow from the steps.
  for (let id = 1; id <= 7; id++) await landlord.delete(`/property/${id}`);
  await landlord.patch(path, { status: 'active' });
  expect(await statistics()).toEqual({ status: 'active', steps: [{ type: 'property', is_passed: false }] });
  expect(await hasProperty()).toBe(false);
});

it('belongs to the owner of the account', async () => {
  expect((await (await client().signIn('member')).get(path)).status).toBe(403);
});
