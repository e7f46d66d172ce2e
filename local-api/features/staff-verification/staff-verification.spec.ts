/*
 * Drives the staff routes for verifications and programme steps as users of different roles: who
 * may decide, in which order, and who sees reasons and photos. The people are seeded ones, met by
 * their ids. Each test signs in on a host of its own, and where two roles take part they share it,
 * so that one meets what the other has done.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'staff-verification',
  'verification',
  'payment-provider',
  'staff-users',
  'files',
  'timeline',
  'contacts',
  'team',
]);

/**
 * Luis Ortega is pending, Tomas Lindqvist has a photo, Ruben Castellano has requested the
 * programme and Ines Duarte is verified in both.
 */
const [NEW, PHOTOS, REQUESTED, GRANTED] = [9801, 9804, 9809, 9812];
const V = '/admin/verification';

it('is decided once, by the stored status, and support may only decline', async () => {
  const host = 'api.sv1.keystead.localhost';
  const [support, staff] = [await client(host).signIn('support'), await client(host).signIn('staff')];
  const reason = '<p>Too dark</p>';
  expect((await support.put(`${V}/${NEW}/verify`)).status).toBe(403);
  // Markup around nothing, and the template with its placeholder still in it, both count as no
  // reason.
  for (const unsaid of ['<p> </p>', 'Declined because: <b>(Add decline reason here)</b>']) {
    expect((await support.put(`${V}/${NEW}/decline`, { reason: unsaid })).body.errors).toHaveProperty('reason');
  }
  expect((await support.put(`${V}/${NEW}/decline`, { reason })).status).toBe(200);
  // Support's decline stands, so the second decision is turned away with the status it has met.
  expect((await staff.put(`${V}/${NEW}/decline`, { reason })).body.message).toContain('Declined');
  const { user } = (await staff.get(`${V}/${NEW}`)).body;
  expect(user.verification).toMatchObject({ status: 'declined', decline_reason: reason });
  const mails = (await staff.get('/dev/mail')).body;
  // The array has to match in length too, so exactly one mail went out for all the attempts above.
  expect(mails).toMatchObject([
    { to: user.email, subject: 'Your identity could not be verified', text: expect.stringContaining('Too dark'), link: expect.any(String) },
  ]);
});

it('tells the reason of an unverification to the super role alone', async () => {
  const host = 'api.sv2.keystead.localhost';
  const [support, staff] = [await client(host).signIn('support'), await client(host).signIn('staff')];
  await staff.put(`${V}/${GRANTED}/unverify`, { reason: '<p>A forged passport</p>' });
  const timeline = `/timeline?entity_id=${GRANTED}&entity_type=User`;
  expect(JSON.stringify((await staff.get(timeline)).body)).toContain('A forged passport');
  expect(JSON.stringify((await support.get(timeline)).body)).not.toContain('A forged passport');
  expect(JSON.stringify((await support.get(`${V}/${GRANTED}`)).body)).not.toContain('A forged passport');
});

it('takes the steps of the programme in their order', async () => {
  const staff = await client('sv3').signIn('staff');
  const statuses = [];
  for (const step of ['verify', 'order_report', 'order_report', 'verify']) {
    statuses.push((await staff.put(`/admin/provetta/${REQUESTED}/${step}`)).status);
  }
  // From Requested only the report can be ordered, a second order is refused, and then verifying
  // is open.
  expect(statuses).toEqual([422, 200, 422, 200]);
});

it('opens the photo of an ID for ten minutes, and to nobody without the right', async () => {
  const host = 'api.sv4.keystead.localhost';
  const [support, marketing] = [await client(host).signIn('support'), await client(host).signIn('marketing')];
  const [photo] = (await support.get(`${V}/${PHOTOS}`)).body.id;
  const link = `${V}/${PHOTOS}/file_links/${photo.id}`;
  expect((await marketing.get(link)).status).toBe(403);
  // The same photo under another person's id is not found.
  expect((await support.get(`${V}/${NEW}/file_links/${photo.id}`)).status).toBe(404);
  const { pathname, search } = new URL((await support.get(link)).body.file_url);
  const { headers, status } = await support.get(pathname + search);
  expect([status, headers['cache-control']]).toEqual([200, 'no-store']);
  await support.post('/dev/clock', { minutes: 11 });
  expect((await support.get(pathname + search)).status).toBe(404);
});
