/*
 * Tests listings through the API, with the seeded accounts: listing and expiry, partner sites and
 * their payment, filters, archived properties, pictures and access. Calls of client() without a
 * name work on the same data, so what one test does there is seen by those after it, and the test
 * of the timeline needs the first one to have run. Tests that name their client have data apart
 * from that. Time is moved by a route for development, not by waiting.
 */
import { ListingStatus, UnlistedReason } from '@app/features/listings/api/listing-terms';
import { EntityKind } from '@app/core/model/entity-kind';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'listings',
  'properties',
  'files',
  'screenings',
  'payments',
  'payment-provider',
  'accounting',
  'contacts',
  'timeline',
  'applications',
  'leases',
]);

interface Found {
  data: { id: string; attributes: { name: string } }[];
}

/**
 * Wraps values in the form in which listings are sent. Without an id, as for a new one, the field
 * stays undefined and is left out of the JSON.
 */
const document = (id: number | undefined, attributes: object, relationships = {}) => ({
  data: { type: 'listings', id: id && String(id), attributes, relationships },
});
const attributesOf = ({ body }: { body: unknown }) =>
  (body as { data: { id: string; attributes: Record<string, unknown> } }).data.attributes;

/**
 * A house with a single unit and a price, but without pictures or a day to move in, so its listing
 * can't go on the market as it is.
 */
const elmHouse = {
  name: 'Elm House',
  address1: '1 Elm Street',
  city: 'Austin',
  state: 'TX',
  zip: '78704',
  country: 'US',
  currency: 'USD',
  type: PropertyType.Single,
  unit_single: { type: UnitType.Apartment, price: 900 },
};

it('lists a home once it has what people look for, for 30 days, and once only', async () => {
  let landlord = await client().signIn('landlord');
  // Lakeside Villa has a draft, and keeps it.
  const unit = (await landlord.get('/listings/3')).body as { data: { attributes: { unit_id: number } } };
  // Creating a listing for a unit that has one answers with the one it has, here 3, and not with
  // an error.
  const again = await landlord.post(
    '/listings',
    document(undefined, {}, { unit: { data: { type: 'units', id: String(unit.data.attributes.unit_id) } } }),
  );
  expect((again.body as { data: { id: string } }).data.id).toBe('3');

  const refused = await landlord.put('/listings/3/list');
  // The price isn't among them, as the draft has one already. The order is that in which the
  // details are checked.
  expect([refused.status, Object.keys((refused.body as { errors: object }).errors)]).toEqual([
    422,
    ['available', 'contact_id', 'avatar', 'gallery'],
  ]);

  expect(attributesOf(await landlord.get('/listings/1'))).toMatchObject({ status: ListingStatus.Listed });
  // Refused because it is listed already; it has to be taken off before it can be listed anew.
  expect((await landlord.put('/listings/1/list')).status).toBe(403);
  await landlord.put('/listings/1/unlist');
  // Now two jobs wait for this listing: the seeded one, due after 26 days, and a new one, due
  // after 30. The first must do nothing, as the row holds another expired_at by then.
  await landlord.put('/listings/1/list');
  // One day more than a listing lasts, so both jobs are due.
  await landlord.post('/dev/clock', { minutes: 31 * MINUTES_PER_DAY });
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
  // Read before anything is changed, to compare with afterwards.
  const { syndication } = attributesOf(await landlord.get('/listings/2')) as { syndication: { rent_path: { synced_until: string } } };
  // Tries to set a day far ahead without paying. The answer isn't looked at here: the next lines
  // show that the day didn't move.
  await choose({ enabled: true, synced_until: '2090-01-01 00:00:00' });
  expect(attributesOf(await choose({ enabled: false }))['syndication']).toMatchObject({
    rent_path: { enabled: false, synced_until: syndication.rent_path.synced_until },
  });
});

// Listing 1 belongs to unit 503 and was listed 4 days ago, so it is found within 7 days. Listing 3
// is the draft of unit 401. Listing 2 has the paid site too, but its time is over, so "advanced"
// leaves it out. Rejected homes count as unlisted here, so asking for "rejected" finds none.
it.each([
  ['[listing][marketing_status]=listed', ['503']],
  ['[listing][marketing_status]=draft', ['401']],
  ['[listed]=1', ['503']],
  // Paid, and the period isn't over.
  ['[listing][syndication]=advanced', ['503']],
  ['[listing][days_listed]=7&filter[listing][syndication]=basic', ['503']],
  ['[listing][marketing_status]=rejected', []],
])('finds homes by %s', async (filter, found) => {
  const landlord = await client('t1').signIn('landlord');
  const { data } = (await landlord.get(`/units?filter${filter}`)).body as { data: { id: string }[] };
  // Compares the whole list, so another listed home seeded for this landlord would show up as a
  // failure.
  expect(data.map(({ id }) => id)).toEqual(found);
});

it('offers no home to partner sites that don’t take it', async () => {
  const landlord = await client('t3').signIn('landlord');
  const [on, off] = [{ enabled: true }, { enabled: false }];
  const choose = (basic: object, rent_path = off) =>
    landlord.patch(
      '/listings/2',
      document(2, { syndication: { apartments: basic, dormly: off, realtor: off, dwelio: off, zillow: off, rent_path } }),
    );
  // Switches apartments on and, by the default of the second parameter, rent_path off. Listing 2
  // is seeded with rent_path on, so without this step switching it on below wouldn't count as new,
  // and wouldn't be refused.
  await choose(on);
  await landlord.patch('/dev/accounts', { email: 'landlord@demo.test', verified_at: null });
  // With the address no longer verified, keeping a site that is on passes, a new one is refused,
  // and switching off passes. The three run one after another, as each is compared with what the
  // one before has stored.
  expect([(await choose(on)).status, (await choose(on, on)).status, (await choose(off)).status]).toEqual([200, 422, 200]);
});

it('sells 30 days on the paid sites, and none while some are left', async () => {
  let landlord = await client().signIn('landlord');
  const product = { key: 'listing_syndication', item_id: 2 };
  // Opening a checkout serves as the probe: it is refused while paid days are left. Listing 2 can
  // be bought at first because its seeded days are over.
  const open = () => landlord.post('/transactions/checkout', { product });
  const { invoice, meta, token } = (await open()).body as { invoice: { id: string; amount: number }; meta: { key: string }; token: string };
  expect(invoice.amount).toBe(29);
  const method = await landlord.post('/dev/payments/methods', { key: meta.key, name: '', last4: '4242', exp_month: 1, exp_year: 2098 });
  const take = (step: string, sent: object) => landlord.post(`/payments/stripe_product/checkout/${token}/${step}`, sent);
  await take('authorize', { payment_method: (method.body as { id: string }).id });
  // The same payment is captured twice, as a repeated request would do. If it counted twice there
  // would be 60 days, and the checkout after 30 days would still be refused.
  for (const _ of [1, 2]) await take('capture', { invoice_id: Number(invoice.id) });
  expect((await open()).status).toBe(422);

  await landlord.post('/dev/clock', { minutes: 30 * MINUTES_PER_DAY });
  landlord = await client().signIn('landlord');
  expect((await open()).status).toBe(200);
  // The listing belongs to another account, so for the pm it doesn't exist: 404, not 403.
  expect((await (await client().signIn('pm')).post('/transactions/checkout', { product })).status).toBe(404);
});

it('neither lists nor advertises a home that is archived', async () => {
  const landlord = await client('archived').signIn('landlord');
  // With sync_to_listings the property gets its listing at once. The answer holds just the id of
  // the property, so the listing is looked up by it below.
  const { id: property } = (await landlord.post('/property', { ...elmHouse, sync_to_listings: true })).body as { id: number };
  const { data } = (await landlord.get('/listings?take=99')).body as { data: { id: string; attributes: { property_id: number } }[] };
  const item_id = Number(data.find(({ attributes }) => attributes.property_id === property)!.id);
  // Asks for both listing and advertising, and returns the messages; an answer without one gives
  // undefined.
  const ask = async () => {
    const product = { key: 'listing_syndication', item_id };
    const answers = [await landlord.put(`/listings/${item_id}/list`), await landlord.post('/transactions/checkout', { product })];
    return answers.map(({ body }) => (body as { message?: string }).message);
  };
  expect((await landlord.post(`/property/${property}/archive`)).status).toBe(200);
  // The listing lacks details too, but the archived property is named first, as demandListable
  // looks at that before the details.
  expect(await ask()).toEqual(Array(2).fill('This property is archived. Restore it first.'));
  await landlord.delete(`/property/${property}/archive`);
  // After it is restored, listing fails for the missing details alone, and the checkout opens, so
  // it has no message.
  expect(await ask()).toEqual(['Some details are missing before this home can be listed.', undefined]);
});

it('remembers each status, and says beforehand what is missing', async () => {
  const landlord = await client().signIn('landlord');
  // The newest comes first. The last two lines of the first test's story are its new listing and
  // its expiry, which names nobody because the job did it; the first listing is from the seeds.
  const { body } = await landlord.get(`/timeline?entity_id=1&entity_type=${EntityKind.Listing}`);
  expect((body as { list: { action_text: string }[] }).list.map(({ action_text }) => action_text)).toEqual([
    'The status has changed to <b>Unlisted</b>',
    '<b>Olivia Bennett</b> changed the status to <b>Listed</b>',
    '<b>Olivia Bennett</b> changed the status to <b>Unlisted</b>',
    '<b>Olivia Bennett</b> changed the status to <b>Listed</b>',
  ]);
  const wouldList = async (id: number) => (await landlord.post('/listings/validate', { id })).status;
  // Listing 1 has expired by now and is complete, so it could be listed again; the draft still
  // lacks its details.
  expect([await wouldList(1), await wouldList(3)]).toEqual([200, 422]);
});

it('begins with a new property where that is asked for, and with the pictures that a house has', async () => {
  const landlord = await client('t2').signIn('landlord');
  await landlord.post('/property', { ...elmHouse, sync_to_listings: true });
  // Lakeside Villa is there from the seeds, Elm House through its new listing: a property is found
  // as soon as one of its homes has a draft.
  const drafts = (await landlord.get('/property?filter[marketing_status]=draft')).body as Found;
  expect(drafts.data.map(({ attributes }) => attributes.name)).toEqual(['Elm House', 'Lakeside Villa']);

  const { data } = (await landlord.get('/units?filter[q]=Station')).body as Found;
  const unit = { data: { type: 'units', id: data[0]!.id } };
  const begun = (await landlord.post('/listings', document(undefined, {}, { unit }))).body as { data: { id: string } };
  const { included } = (await landlord.get(`/listings/${begun.data.id}?include=avatar,gallery`)).body as { included: object[] };
  // More than one means that the gallery came along with the cover.
  expect(included.length).toBeGreaterThan(1);
});

it('offers homes on the market for a choice, and those that have left it only where that is asked for', async () => {
  const pm = await client('choice').signIn('pm');
  const offered = async (asked: string) => {
    const { list } = (await pm.get(`/landlord/listings/filter?take=99&${asked}`)).body;
    // Looks at three homes of the tower alone: 11 is listed, 13 has left the market and 15 is a
    // draft, which isn't offered in either case. Taking 99 keeps them from falling off the first
    // page.
    return [11, 13, 15].filter((id) => list.some(({ key }: { key: number }) => key === id));
  };
  expect([await offered(''), await offered('with_unlisted=true')]).toEqual([[11], [11, 13]]);
});

it('belongs to the account, and to whoever works with the property', async () => {
  expect((await (await client().signIn('pm')).get('/listings/1')).status).toBe(404);
  const assistant = await client().signIn('assistant');
  const answers = [
    assistant.get('/listings/10'),
    assistant.patch('/listings/10', document(10, { price: 1 })),
    assistant.put('/listings/10/unlist'),
  ];
  // The assistant can see the listing but neither change it nor take it off. That is 403, unlike
  // the 404 for somebody from another account.
  expect((await Promise.all(answers)).map(({ status }) => status)).toEqual([200, 403, 403]);
});

it.each<[what: string, sent: object, refused: string[]]>([
  ['a fee without an amount', { fee_amount: null }, ['fee_amount']],
  ['a fee below 1', { fee_amount: 0.99 }, ['fee_amount']],
  ['the smallest fee', { fee_amount: 1 }, []],
  ['the largest fee', { fee_amount: 100_000_000 }, []],
  ['a screening without a package', { screening_package_type: null }, ['screening_package_type']],
  ['neither, once nobody can apply online', { enable_receive_online: false, fee_amount: null, screening_package_type: null }, []],
])('takes applications on whole terms alone: %s', async (_what, sent, refused) => {
  // The cases share listing 10, so an accepted fee stays for the next case. Each sends just what
  // it is about, and the rest is judged as stored.
  const pm = await client().signIn('pm');
  const { body } = await pm.patch('/listings/10', document(10, sent));
  // An accepted change has no errors, which gives the empty list.
  expect(Object.keys((body as { errors?: object }).errors ?? {})).toEqual(refused);
});
