/*
 * Checks moderation from both sides through the API: what support decides, and what the owner then
 * sees, gets by mail and can do next. The first test takes one listing through decline, a new try
 * and approval, where each step builds on the one before. The others cover a deactivated profile,
 * roles that are kept out, and staff of another organization.
 */
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'contacts',
  'maintenance',
  'staff-verification',
  'counters',
  'feed',
  'listings',
  'moderation',
  'on-boarding',
  'properties',
  'renter-profiles',
  'staff-users',
  'timeline',
]);

const at = (store: string) => (name: string) => client(store).signIn(name);
const badge = 'listing_pending';
const { Listed, Pending, Rejected, Unlisted } = ListingStatus;

it('declines a reported listing once, says why, and lists it again after it was sent in anew', async () => {
  const as = at('declined');
  const [support, landlord] = [await as('support'), await as('pm')];
  const count = async () => (await support.get(`/counters?selected[]=${badge}`)).body[badge];
  // Later counts are compared with this one, so the test does not hang on how many reports were
  // seeded.
  const before = await count();
  const [{ id }] = (await support.get('/admin/flagged/listings')).body.list;

  expect((await support.put(`/admin/flagged/listings/${id}/decline`, { reason: 'No photos' })).status).toBe(200);
  // Falls by one even if the home has several reports, since listings are counted and all reports
  // of this one are closed.
  expect(await count()).toBe(before - 1);
  expect(await support.put(`/admin/flagged/listings/${id}/unflag`)).toMatchObject({
    status: 422,
    body: { message: 'Somebody has decided on this listing already.' },
  });
  const { attributes } = (await landlord.get(`/listings/${id}`)).body.data;
  expect(attributes).toMatchObject({ status: 3, unlisted_reason: 'declined', decline_reason: 'No photos' });

  // The newest mail comes first.
  const [mail] = (await support.get('/dev/mail')).body;
  expect(mail).toMatchObject({
    to: 'pm@demo.test',
    text: expect.stringContaining('No photos'),
    link: expect.stringContaining(`/listings/${id}/details`),
  });

  // The awaits inside the arrays below run from left to right, so each action starts from the
  // status that the one before it left.
  const statusAfter = async (action: string) => (await landlord.put(`/listings/${id}/${action}`)).body.data.attributes.status;
  // Whoever takes it back and tries again waits, too.
  expect([await statusAfter('list'), await statusAfter('unlist'), await statusAfter('list')]).toEqual([Pending, Rejected, Pending]);
  // The home waits again without any new report, just because its status is Pending.
  expect(await count()).toBe(before);
  await support.put(`/admin/flagged/listings/${id}/unflag`);
  expect((await landlord.get(`/listings/${id}`)).body.data.attributes.status).toBe(Listed);
  const approved = { to: 'pm@demo.test', subject: expect.stringContaining('on the market again') };
  expect((await support.get('/dev/mail')).body[0]).toMatchObject(approved);
  // Once approved, the home is free again: taken off it is Unlisted, not Rejected, and listing it
  // needs no second look.
  expect([await statusAfter('unlist'), await statusAfter('list')]).toEqual([Unlisted, Listed]);
});

it('deactivates a reported profile, and tells its owner', async () => {
  const support = await at('deactivated')('support');
  const flagged = '/user_renter_profiles?filter[flagged]=1&filter[with_has][]=reports&include=owner,reports';
  const { data } = (await support.get(flagged)).body;
  // Ids come back as text, but the route wants a whole number.
  const sent = { deactivatable_id: Number(data[0].id), deactivatable_type: 'renter_profile', reason: 'Somebody else' };
  expect((await support.post('/admin/flagged/profiles/deactivate', sent)).status).toBe(200);
  // The first call closed the reports, so the profile is no longer Flagged and the same request is
  // refused.
  expect((await support.post('/admin/flagged/profiles/deactivate', sent)).status).toBe(422);
  const [mail] = (await support.get('/dev/mail')).body;
  expect(mail).toMatchObject({ subject: 'Your public profile was closed', text: expect.stringContaining('Somebody else') });
  // Being listed here takes three things: a closed profile, a stored deactivation and no open
  // report.
  const off = (await support.get('/user_renter_profiles?filter[deactivated]=1&include=forcedDeactivation')).body.data;
  expect(off.map(({ id }: { id: string }) => id)).toContain(data[0].id);
});

it.each(['marketing', 'pm'])('is closed to %s', async (name) => {
  const visitor = await client().signIn(name);
  // The path is compared along with the status, so a failure shows which route let the visitor in.
  for (const path of ['/admin/flagged/listings', '/user_renter_profiles', '/professionals/profiles'])
    expect([path, (await visitor.get(path)).status]).toEqual([path, 403]);
});

// These colleagues may open the pages, unlike the roles above, but the lists come back empty
// instead of with a 403.
it('tells staff of another organization nothing of these', async () => {
  const colleague = await client('api.others.dormly.localhost').signIn('dormly-support');
  const lists = [
    '/user_renter_profiles?filter[flagged]=1',
    '/professionals/profiles?filter[flagged]=1',
    '/admin/reviews?filter[status]=new',
  ];
  for (const path of lists) expect([path, (await colleague.get(path)).body.data]).toEqual([path, []]);
});
