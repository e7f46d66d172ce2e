/*
 * Patches one setting, through the account's own route and the one for development, to check that
 * its neighbours in the same area and the other areas stay as they were.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi();

it.each([
  ['/common/account', {}],
  ['/dev/accounts', { email: 'landlord@demo.test' }],
])('%s changes one setting, and leaves all others', async (path, more) => {
  const landlord = await client().signIn('landlord');
  const read = async () => (await landlord.get('/auth/user')).body.user.settings;
  await landlord.patch(path, {
    ...more,
    settings: { accounting: { recurring_notify_period: 9, is_new: true }, calendar: { is_new: true } },
  });
  const before = await read();
  await landlord.patch(path, { ...more, settings: { accounting: { recurring_notify_period: 5 } } });
  expect(await read()).toEqual({ ...before, accounting: { ...before.accounting, recurring_notify_period: 5 } });
  // Without this, the comparison above would hold even if the first patch had stored nothing.
  expect(before).toMatchObject({ accounting: { is_new: true }, calendar: { is_new: true } });
});
