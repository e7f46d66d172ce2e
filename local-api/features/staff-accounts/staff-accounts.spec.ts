/*
 * Drives the staff routes over HTTP as various colleagues: who may add an account of which role,
 * what removal does to a session in use, and how the accounts of two organizations stay apart.
 */
import type { Mail } from '../../core/tables';
import { testApi } from '../../testing/test-api';

const client = await testApi(['account-settings', 'staff-accounts', 'staff-users', 'timeline']);
const sent = { firstName: 'Iris', email: 'iris@new.test' };

it.each([
  ['staff', 'super', 200],
  ['devops', 'marketing', 200],
  ['devops', 'super', 403],
  ['marketing', 'super', 403],
  ['staff', 'tenant', 403],
])('lets %s add an account of the role "%s": %i', async (name, role, status) => {
  // The name given to `client` differs from row to row: two rows add the same address, and the
  // second would get 422 if they shared their accounts.
  const colleague = await client(`${name}${role}`).signIn(name);
  expect((await colleague.post(`/admin/staff/${role}`, sent)).status).toBe(status);
  if (status === 200) expect((await colleague.post(`/admin/staff/${role}`, sent)).status).toBe(422);
});

it('signs a removed colleague out at once, and keeps whoever removes', async () => {
  const at = client('removed');
  const [staff, support] = [await at.signIn('staff'), await client('removed').signIn('support')];
  expect((await staff.delete('/admin/staff/super/7')).status).toBe(403);
  expect((await staff.delete('/admin/staff/support/9100')).status).toBe(200);
  expect((await support.get('/auth/user')).status).toBe(401);
  // By mistake, or to give them another role.
  expect((await staff.post('/admin/staff/legal', { ...sent, email: 'support@demo.test' })).status).toBe(200);
});

it('keeps the staff of each organization apart', async () => {
  const at = 'apart';
  const [staff, other] = [await client(at).signIn('staff'), await client(`api.${at}.dormly.localhost`).signIn('dormly-support')];
  // Raises the role first, so that the 403 below comes from the organization of account 9100 and
  // not from too low a role.
  await staff.patch('/dev/accounts', { email: 'dormly-support@demo.test', role: 'super' });
  expect((await other.delete('/admin/staff/support/9100')).status).toBe(403);
  expect((await staff.post('/admin/staff/support', { ...sent, organization: 'dormly' })).status).toBe(200);
  // The same colleague may add `legal` at Keystead. Which roles exist depends on the organization,
  // as `hasStaff` decides in `roleIn`.
  expect((await staff.post('/admin/staff/legal', { ...sent, organization: 'dormly' })).status).toBe(403);
  // They sign in there alone, like everybody of that organization.
  const links = (await staff.get('/dev/mail')).body.flatMap(({ link, to }: Mail) => (to === sent.email ? [link] : []));
  expect(links).toEqual([expect.stringContaining(`http://app.${at}.dormly.localhost/reset_password/`)]);
  const emails = async (path: string) => (await other.get(path)).body.list.map(({ email }: { email: string }) => email);
  expect(await emails('/admin/staff/support')).toEqual([sent.email]);
});
