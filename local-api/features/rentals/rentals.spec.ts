/*
 * Checks the rental search and what hangs on it through requests to a test API, from the filters
 * to the landlord’s leads. Most tests look around Austin, where both generated homes and the
 * landlord’s listing 1 turn up, and recognize the latter by its "ksListing". Several change that
 * listing or the captcha first and then read the effect through another route, so the order of the
 * requests within a test matters.
 */
import { testApi } from '../../testing/test-api';

/**
 * The features that the requests below pass through, since a search leads on to listings, leads
 * and the timeline.
 */
const client = await testApi([
  ...['applications', 'contacts', 'files', 'geocode', 'leads', 'listings', 'properties', 'rentals', 'screenings', 'timeline'],
]);
const SEARCH = '/dwelio/rentals/search';
/**
 * West, south, east and north, in the order in which the search takes them apart.
 */
const AUSTIN = 'Bounds=-97.76&Bounds=30.23&Bounds=-97.72&Bounds=30.27';

it('finds homes where somebody looks, also without an account', async () => {
  const visitor = client();
  const { body } = await visitor.get(`${SEARCH}?${AUSTIN}&MaxPrice=1500&MinBedrooms=1&SortType=PriceAscending&Limit=5`);
  expect(body.items).toHaveLength(5);
  // The limit cuts the page and not the total, so more must have been found than are shown.
  expect(body.totalResults).toBeGreaterThan(5);
  expect(body.items.every(({ city, minBedrooms }: { city: string; minBedrooms: number }) => city === 'Austin' && minBedrooms > 0)).toBe(
    true,
  );
  // There are more than 3000 homes without any filter, so it is the cap that answers here and not
  // the supply.
  expect((await visitor.get(`${SEARCH}/points?Limit=9000`)).body).toHaveLength(3000);
  // Bounds of 0 are real bounds and mustn’t be taken for missing ones. A search that finds nothing
  // still answers 200.
  const nowhere = await visitor.get(`${SEARCH}?Bounds=0&Bounds=0&Bounds=1&Bounds=1&MinBedrooms=2&AreCatsAllowed=1&MaxYearBuilt=1990`);
  expect([nowhere.status, nowhere.body.totalResults]).toEqual([200, 0]);
  const { items } = (await visitor.get(`${SEARCH}?${AUSTIN}&AreCatsAllowed=1&Limit=300`)).body;
  expect(items.every(({ allowCats }: { allowCats: boolean }) => allowCats)).toBe(true);
});

it('shows a home that welcomes cats to whoever has a cat, or pets of any kind', async () => {
  const landlord = await client('pets').signIn('landlord');
  await landlord.patch('/listings/1', { data: { type: 'listings', attributes: { pets_allowed: true, pets: ['cat'] } } });
  const isShown = async (...kinds: string[]) => {
    // Cats and LargeDogs become "&AreCatsAllowed=1&AreLargeDogsAllowed=1".
    const asked = kinds.map((kind) => `&Are${kind}Allowed=1`).join('');
    const { items } = (await landlord.get(`${SEARCH}?${AUSTIN}&Limit=3000${asked}`)).body;
    return items.some(({ ksListing }: { ksListing?: { id: number } }) => ksListing?.id === 1);
  };
  // The home takes cats only. Cats and large dogs together need both, so it is left out; all three
  // kinds mean "some pet", for which it is enough that pets are allowed at all.
  expect([await isShown('Cats'), await isShown('Cats', 'LargeDogs'), await isShown('Cats', 'SmallDogs', 'LargeDogs')]).toEqual([
    true,
    false,
    true,
  ]);
});

it('tells renters what its landlord has said of a home, and denies nothing that wasn’t asked', async () => {
  const landlord = await client('facts').signIn('landlord');
  const own = async () => {
    // A home that doesn’t state its year is shut out by the lowest year, so finding this one also
    // shows that its year gets through.
    const { items } = (await landlord.get(`${SEARCH}?${AUSTIN}&MinYearBuilt=1900&Limit=300`)).body;
    return items.find(({ ksListing }: { ksListing?: { id: number } }) => ksListing?.id === 1);
  };
  const said = {
    parking_type: 'covered',
    air_conditioning_type: 'window_unit',
    laundry_type: 'other',
    amenities: ['pool', 'elevator'],
    features: ['balcony_deck_patio', 'renovated'],
    lease_length: { type: 'monthly', min_months: null, max_months: null },
  };
  const save = (attributes: object) => landlord.patch('/listings/1', { data: { type: 'listings', attributes } });
  await save(said);
  // Arrays have to match in length and order. The pool and the elevator belong to the building and
  // so appear among the community’s amenities, apart from those of the home.
  expect(await own()).toMatchObject({
    amenities: ['Deck', 'Remodeled', 'WasherDryerOther', 'ParkingCovered', 'WindowUnit'],
    communityCustomAmenities: ['Pool', 'Elevator'],
    leaseDuration: { min: 'monthly', max: 'monthly' },
  });
  // Takes back what was said, to see that silence comes out as null or an empty list and not as a
  // "no".
  await save({ parking_type: null, air_conditioning_type: null, laundry_type: null, features: [], lease_length: null, pets_allowed: null });
  // Null for pets means that nothing was said; false would claim that they are forbidden.
  expect(await own()).toMatchObject({ amenities: [], leaseDuration: null, allowPets: null });
});

it('lists the newest homes first, and those without a price last', async () => {
  // The empty sort of the first call counts as none, which gives the newest first.
  const asked = async (sort: string) => (await client().get(`${SEARCH}?SortType=${sort}&Limit=3000&${AUSTIN}`)).body.items;
  const days = (await asked('')).map(({ listedDateUtc }: { listedDateUtc: string }) => listedDateUtc);
  // Sorts a copy, because sorting the array itself would change both sides of the comparison.
  expect(days).toEqual([...days].sort().reverse());
  for (const sort of ['PriceAscending', 'PriceDescending']) {
    const prices = (await asked(sort)).map(({ maxPrice }: { maxPrice: number | null }) => maxPrice);
    // The highest price is null only where a home states none, so a null at the end is wanted in
    // both directions.
    expect([prices[0], prices.at(-1)]).toEqual([expect.any(Number), null]);
  }
});

it('hands a message about a home to its landlord, as a lead with the words of whoever wrote', async () => {
  const landlord = await client().signIn('landlord');
  const visitor = client();
  const { items } = (await visitor.get(`${SEARCH}?${AUSTIN}&Limit=300`)).body;
  const own = items.find(({ ksListing }: { ksListing?: { id: number } }) => ksListing?.id === 1);
  const sent = { firstName: 'Wanda', lastName: 'Quill', phone: '12125550177', email: 'wanda@mail.test', message: 'Is <b>it</b> free?' };
  // The path takes the id from the search, which isn’t the id of the landlord’s listing.
  const send = async () => (await visitor.post(`/dwelio/rentals/${own.listingId}/message`, sent)).status;
  const protect = (mode: string) => visitor.patch('/dev/captcha', { mode });
  await protect('on');
  // With the captcha on, a message without an answer to it is refused; the same message passes
  // once it is off.
  expect(await send()).toBe(422);
  await protect('off');
  expect(await send()).toBe(200);
  const [lead] = (await landlord.get('/leads?filter[search]=wanda')).body.data;
  expect((await landlord.get(`/leads/${lead.id}`)).body).toMatchObject({ name: 'Wanda Quill', source: 'dwelio', listings: [{ id: 1 }] });
  const { list } = (await landlord.get(`/timeline?entity_type=8&entity_id=${lead.id}&filter=all&take=9`)).body;
  // Exactly one entry, so the refused attempt left no trace, and the markup in the message is kept
  // as it was typed.
  expect(list).toMatchObject([{ message_data: { listing_id: 1, message: 'Is <b>it</b> free?' } }]);
});

it('leads with a question to the landlord, as long as the home is listed', async () => {
  const [renter, landlord] = await Promise.all(['tenant', 'landlord'].map((name) => client().signIn(name)));
  const { items } = (await renter!.get(`${SEARCH}?${AUSTIN}&Limit=300`)).body;
  const own = items.find(({ title }: { title: string }) => title === 'Birch Court, Unit 3');
  const path = `/v1/listings/${own.ksListing.uuid}/questions`;
  const leads = async () => (await landlord!.get('/leads?filter[search]=ethan')).body.data.length;
  // Only the message is sent, as name and email come from the renter’s account.
  expect((await renter!.post(path, { message: 'Is the garden shared?' })).status).toBe(200);
  expect(await leads()).toBe(1);
  await landlord!.put(`/listings/${own.ksListing.id}/unlist`, {});
  // Both ways to the home close at once: the question finds no listed home, and the search no
  // longer offers it.
  expect((await renter!.post(path, { message: 'And the cellar?' })).status).toBe(404);
  expect((await renter!.get(`/dwelio/rentals/${own.listingId}`)).status).toBe(404);
});

it('keeps favorites for each renter', async () => {
  const [renter, other] = await Promise.all(['tenant', 'roommate'].map((name) => client().signIn(name)));
  const count = async () => (await renter!.get('/dwelio/rentals/favorites')).body.totalResults;
  // Renters may start with seeded favorites, so the test compares with the count before and not
  // with zero.
  const before = await count();
  // The seeds like every 23rd home from 500001 on, so 500002 is new and really adds a row.
  const { tenantFavoriteId } = (await renter!.post('/dwelio/rentals/500002/favorite', {})).body;
  expect(await count()).toBe(before + 1);
  // Another renter can’t remove it, and gets the answer for one that doesn’t exist.
  expect((await other!.delete(`/dwelio/rentals/favorites/${tenantFavoriteId}`)).status).toBe(404);
  await renter!.delete(`/dwelio/rentals/favorites/${tenantFavoriteId}`);
  expect(await count()).toBe(before);
});
