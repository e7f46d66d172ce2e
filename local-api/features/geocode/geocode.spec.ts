import { testApi } from '../../testing/test-api';

const visitor = (await testApi(['geocode']))();

it('suggests addresses, and tells all of the chosen one', async () => {
  const { body: found } = await visitor.get('/geocode/autocomplete?sessiontoken=1&query=12%20map,%20aus&country=US');
  expect(found[0]).toEqual({ place_id: expect.any(String), name: '<b>12</b> <b>Map</b>le Street, <b>Aus</b>tin, TX 78704, USA' });
  const { body: place } = await visitor.get(`/geocode/place?sessiontoken=1&place_id=${encodeURIComponent(found[0].place_id)}`);
  expect(place).toMatchObject({
    street_number: '12',
    street_name: 'Maple Street',
    locality: 'Austin',
    state_code: 'TX',
    country_code: 'US',
  });
});

it.each([
  ['/geocode/autocomplete?query=maple&country=CA', 4],
  ['/geocode/autocomplete?query=elm', 8],
  ['/geocode/autocomplete?query=nowhere', 0],
  ['/geocode/autocomplete?query=', 0],
])('%s finds %i', async (path, count) => {
  expect((await visitor.get(path)).body).toHaveLength(count);
});

it.each([
  ['latitude=43.64&longitude=-79.39', { locality: 'Toronto', country_code: 'CA' }],
  ['latitude=43.61&longitude=-116.2', { locality: 'Boise', county: 'Ada County' }],
  ['latitude=0&longitude=0', {}],
  ['place_id=99-0-1', {}],
  ['place_id=none', {}],
])('the place at %s is %o', async (query, place) => {
  const { status, body } = await visitor.get(`/geocode/place?${query}`);
  expect([status, body]).toEqual([200, Object.keys(place).length ? expect.objectContaining(place) : {}]);
});

it.each([
  ['portland, me', ['Portland, ME, United States', 'South Portland, ME, United States', 'New Portland, ME, United States']],
  ['10128', ['New York, NY, United States']],
  ['-116.2,43.61', expect.arrayContaining(['Boise, ID, United States'])],
  ['0,0', []],
])('a map that asks for "%s" is told of %j', async (sought, names) => {
  const { body } = await visitor.get(`/geocoding/v5/mapbox.places/${encodeURIComponent(sought)}.json?access_token=local`);
  expect(body.features.map(({ place_name }: { place_name: string }) => place_name)).toEqual(names);
});
