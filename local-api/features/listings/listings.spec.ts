import { ListingStatus, UnlistedReason } from '@app/features/listings/api/listing-terms';
import { testApi } from '../../testing/test-api';

const client = await testApi(['listings', 'properties', 'files', 'screenings']);

const document = (id: number | undefined, attributes: object, relationships = {}) => ({
  data: { type: 'listings', id: id && String(id), attributes, relationships },
});
const attributesOf = ({ body }: { body: unknown }) =>
  (body as { data: { id: string; attributes: Record<string, unknown> } }).data.attributes;

it('lists a home once it has what people look for, for 30 days, and once only', async () => {
  let landlord = await client().signIn('landlord');
  // Lakeside Villa has a draft, and keeps it.
  const unit = (await landlord.get('/listings/3')).body as { data: { attributes: { unit_id: number } } };
  const again = await landlord.post(
    '/listings',
    document(undefined, {}, { unit: { data: { type: 'units', id: String(unit.data.attributes.unit_id) } } }),
  );
  expect((again.body as { data: { id: string } }).data.id).toBe('3');

  const refused = await landlord.put('/listings/3/list');
  expect([refused.status, Object.keys((refused.body as { errors: object }).errors)]).toEqual([
    422,
    ['available', 'contact_id', 'avatar', 'gallery'],
  ]);

  expect(attributesOf(await landlord.get('/listings/1'))).toMatchObject({ status: ListingStatus.Listed });
  expect((await landlord.put('/listings/1/list')).status).toBe(403);
  await landlord.put('/listings/1/unlist');
  await landlord.put('/listings/1/list');
  await landlord.post('/dev/clock', { minutes: 31 * 1440 });
  landlord = await client().signIn('landlord');
  expect(attributesOf(await landlord.get('/listings/1'))).toMatchObject({
    status: ListingStatus.Unlisted,
    unlisted_reason: UnlistedReason.Expired,
  });
});

it('leaves it to payments until when a partner site is paid', async () => {
  const landlord = await client().signIn('landlord');
  const off = { enabled: false };
  const sites = { apartments: off, dormly: off, realtor: off, dwelio: off, zillow: off };
  const choose = (rent_path: object) => landlord.patch('/listings/2', document(2, { syndication: { ...sites, rent_path } }));
  const { syndication } = attributesOf(await landlord.get('/listings/2')) as { syndication: { rent_path: { synced_until: string } } };
  await choose({ enabled: true, synced_until: '2090-01-01 00:00:00' });
  expect(attributesOf(await choose({ enabled: false }))['syndication']).toMatchObject({
    rent_path: { enabled: false, synced_until: syndication.rent_path.synced_until },
  });
});

it.each([
  ['[listing][marketing_status]=listed', ['503']],
  ['[listing][marketing_status]=draft', ['401']],
  ['[listed]=1', ['503']],
  // Paid, and the period isn't over.
  ['[listing][syndication]=advanced', ['503']],
  ['[listing][days_listed]=7&filter[listing][syndication]=basic', ['503']],
  ['[listing][marketing_status]=rejected', []],
])('finds homes by %s', async (filter, found) => {
  const landlord = await client('api.t1.keystead.localhost').signIn('landlord');
  const { data } = (await landlord.get(`/units?filter${filter}`)).body as { data: { id: string }[] };
  expect(data.map(({ id }) => id)).toEqual(found);
});

it('belongs to the account, and to whoever works with the property', async () => {
  expect((await (await client().signIn('pm')).get('/listings/1')).status).toBe(404);
  const assistant = await client().signIn('assistant');
  const answers = [
    assistant.get('/listings/10'),
    assistant.patch('/listings/10', document(10, { price: 1 })),
    assistant.put('/listings/10/unlist'),
  ];
  expect((await Promise.all(answers)).map(({ status }) => status)).toEqual([200, 403, 403]);
});
