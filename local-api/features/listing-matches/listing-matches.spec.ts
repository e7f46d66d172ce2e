/*
 * Checks the rules of fitting on one made-up home, and then the way of a match through the API:
 * shown, invited for, ignored, or withheld. Each API test signs in under a tag of its own, with
 * landlord and renter sharing it, so that one sees what the other does. Small helpers read the
 * landlord's list and the counters before and after each step. The steps within a test build on
 * each other and can't be reordered.
 */
import { Bathrooms, Bedrooms, UnitType } from '@app/features/properties/api/unit-terms';
import { type TestClient, testApi } from '../../testing/test-api';
import { type Home, fits } from './fitting';

const client = await testApi([
  ...['applications', 'calendar', 'contacts', 'counters', 'exports', 'files', 'leads', 'leases', 'listings', 'messenger', 'on-boarding'],
  ...['listing-matches', 'properties', 'renter-profiles', 'screenings', 'tasks', 'team', 'timeline'],
]);

/**
 * Only the fields that fits reads are filled in, hence the cast. If fits comes to read another
 * one, it is undefined here until it is added.
 */
const home = {
  listing: { price: 1500, pets_allowed: false },
  unit: { type: UnitType.Apartment, bedrooms: Bedrooms.Two, bathrooms: Bathrooms.One },
  property: { city: 'Austin', state: 'TX', country: 'US' },
} as Home;
/**
 * Fits the home as it stands, so each case below changes just what it is about.
 */
const wish = { is_enabled: true, city: 'austin', state: 'TX', country: 'US' };

it.each<[what: string, asked: Parameters<typeof fits>[0], isFitting: boolean]>([
  ['any home in town', {}, true],
  ['nothing while it is switched off', { is_enabled: false }, false],
  ['nothing without a town', { city: null }, false],
  ['another town of that name', { state: 'MN' }, false],
  ['the town, written in another way', { city: 'ÁUSTIN', state: 'Texas' }, true],
  ['its kind', { rentals: [UnitType.Apartment, UnitType.Condo] }, true],
  ['another kind', { rentals: [UnitType.Condo] }, false],
  ['as many bedrooms', { min_bedrooms: Bedrooms.Two, max_bedrooms: Bedrooms.Two }, true],
  ['more bedrooms', { min_bedrooms: Bedrooms.Three, max_bedrooms: null }, false],
  ['fewer bedrooms', { min_bedrooms: null, max_bedrooms: Bedrooms.One }, false],
  ['more bathrooms', { min_bathrooms: Bathrooms.OnePointFive }, false],
  ['that very rent', { min_price: 1500, max_price: 1500 }, true],
  ['a lower rent', { min_price: 0, max_price: 1499 }, false],
  ['a place for a dog', { pets_allowed: true }, false],
])('fits a renter who wishes %s: %o → %s', (_what, asked, isFitting) => {
  // What is asked comes last and overrides the plain wish: { city: null } takes the town away
  // again.
  expect(fits({ ...wish, ...asked }, home)).toBe(isFitting);
});

const include = 'include=nestora.user,listings';
const seenBy = async (landlord: TestClient): Promise<[name: string, homes: string[]][]> => {
  const { data, included = [] } = (await landlord.get(`/premium_leads?${include}`)).body;
  // Names are paired with matches by position. That holds while each match brings a user of its
  // own, in the order of the matches.
  const names = included.filter(({ type }: { type: string }) => type === 'user');
  return data.map(({ relationships }: { relationships: Record<string, { data: { id: string }[] }> }, index: number) => [
    names[index].attributes.name,
    relationships['listings']!.data.map(({ id }) => id),
  ]);
};
/**
 * Takes the first value whatever its key, as only one counter is selected.
 */
const count = async (landlord: TestClient) => Object.values((await landlord.get('/counters?selected=module_listing_matches')).body)[0];

it('invites a renter for one of two homes, whose landlord has a lead then and sees them here no more', async () => {
  const [pm, tenant] = [await client('t1').signIn('pm'), await client('t1').signIn('tenant')];
  const invitations = async () => (await tenant.get('/tenant/applications/invitations')).body.meta.pagination.total;
  const before = await invitations();
  // Ethan's wish is for Chicago and fits two homes, Camille's is for Austin and fits one.
  expect(await seenBy(pm)).toEqual([
    ['Ethan Brooks', ['11', '14']],
    ['Camille Durand', ['10']],
  ]);
  expect(await count(pm)).toBe(2);
  // Wish 1 is among the matches, but home 10 isn't one of its homes.
  expect((await pm.post('/landlord/listings/10/nestora/1/invite')).status).toBe(404);
  expect((await pm.post('/landlord/listings/11/nestora/1/invite')).status).toBe(200);
  // Home 14 did fit a moment ago. The invitation for home 11 has answered the whole match, so the
  // renter is gone for this one as well.
  expect((await pm.post('/landlord/listings/14/nestora/1/invite')).status).toBe(404);
  expect([(await seenBy(pm)).length, await count(pm)]).toEqual([1, 1]);
  const { data } = (await pm.get('/leads?filter[search]=tenant@demo.test')).body;
  expect(data).toHaveLength(1);
  // Compared with the count from before, so the test doesn't depend on how many invitations are
  // seeded.
  expect(await invitations()).toBe(before + 1);
});

it('shows a renter as long as they look for such a home, and never again to whoever has ignored them', async () => {
  const [pm, tenant] = [await client('t2').signIn('pm'), await client('t2').signIn('tenant')];
  // Changes the wish as the renter, then reads as the landlord who is still shown.
  const look = async (changes: object) => {
    await tenant.patch('/tenant/nestora', changes);
    return (await seenBy(pm)).map(([name]) => name);
  };
  const homes = async () => (await tenant.get('/counters?selected=module_nestora')).body['module_nestora'];
  expect([await look({ is_enabled: false }), await homes()]).toEqual([['Camille Durand'], 0]);
  expect([await look({ is_enabled: true, max_price: 500, min_price: 0 }), await homes()]).toEqual([['Camille Durand'], 0]);
  // Only the upper bound is lifted. The wish is still enabled and begins at 0 because of the step
  // before.
  expect(await look({ max_price: null })).toEqual(['Ethan Brooks', 'Camille Durand']);
  // The renter's counter takes in homes of all landlords, so only a lower limit is expected.
  expect(await homes()).toBeGreaterThan(1);
  await pm.delete('/landlord/nestora/1');
  expect(await look({ is_enabled: false })).toEqual(['Camille Durand']);
  // The answer is kept by the id of the wish, which stays the same when it is switched off and on.
  expect(await look({ is_enabled: true })).toEqual(['Camille Durand']);
});

it('shows renters to verified account owners alone, and not to team members who work without leads', async () => {
  const pm = await client('t3').signIn('pm');
  await pm.patch('/dev/accounts', { email: 'pm@demo.test', verified_at: null });
  // Without verified_at, matchesFor returns nothing at all, and the list and the counter both come
  // from it.
  expect([await seenBy(pm), await count(pm)]).toEqual([[], 0]);
  expect((await pm.post('/landlord/listings/10/nestora/2/invite')).status).toBe(404);
  // Here the request itself is refused, unlike the unverified owner above, who gets an empty list.
  expect((await (await client('t3').signIn('member')).get('/premium_leads')).status).toBe(403);
});
