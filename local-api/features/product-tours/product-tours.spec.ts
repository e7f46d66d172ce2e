/*
 * Runs a product tour from its start to its end as a property manager, then follows requests for a
 * demo into the mails they cause. The tour is read back through the account's record, and the
 * mails through "/dev/mail".
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['organizations', 'product-tours', 'staff-users']);

it('keeps a tour for the user who has started it', async () => {
  const pm = await client().signIn('pm');
  const { body } = await pm.post('/product_tours', { data: { type: 'product_tour', attributes: {} } });
  expect(body.data.attributes.status).toBe('required');

  const path = `/product_tours/${body.data.id}`;
  const done = { data: { type: 'product_tour', id: body.data.id, attributes: { status: 'finished' } } };
  // Another user's tour answers 404, as if it didn't exist. This comes before the owner's own
  // change, so the finished state below can't stem from the tenant.
  expect((await (await client().signIn('tenant')).patch(path, done)).status).toBe(404);
  await pm.patch(path, done);
  expect((await pm.get('/auth/user')).body.user.product_tour).toMatchObject({ status: 'finished', finished_at: expect.any(String) });
});

it('tells the support who would like a demo, and how to reach them', async () => {
  const api = client();
  const pm = await api.signIn('pm');
  // The phone is what fails here: the last test sends an empty message with a number and gets 200.
  expect((await pm.post('/demo_requests', { phone: '', message: '' })).status).toBe(422);
  await pm.post('/demo_requests', { phone: '12125550100', message: 'Reports' });
  const [mail] = (await pm.get('/dev/mail')).body;
  // The dot doesn't match a line break, so the sender's details have to fit on one line after the
  // blank one.
  expect(mail).toMatchObject({ to: 'support@keystead.localhost', text: expect.stringMatching(/^Reports\n\n.*pm@demo.test, 12125550100$/) });
});

it('tells the support of the main brand where another one has none', async () => {
  const staff = await client('demo').signIn('staff');
  // Empties the support address of the second brand, which makes the mail go to the main brand's
  // address.
  const configs = [{ key: 'general.emails.support', value: '' }];
  expect((await staff.patch('/organizations/dormly/configuration', { configs })).status).toBe(200);
  const user = await client('api.demo.dormly.localhost').signIn('dormly-support');
  expect((await user.post('/demo_requests', { phone: '12125550100', message: '' })).status).toBe(200);
  expect((await staff.get('/dev/mail')).body[0].to).toBe('support@keystead.localhost');
});
