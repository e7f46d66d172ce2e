/*
 * Runs the record routes through a test API, as tenant, manager and landlord. The cases cover
 * which fields are refused, which values are dropped when a record changes its nature, how many
 * records a section holds, and who may write to whose application. `add` and `change` build the
 * request documents, so each test states only the attributes and the ids it cares about.
 */
import { ApplicationLimitConfig } from '@app/features/applications/api/record-section';
import type { TestClient } from '../../testing/test-api';
import { testApi } from '../../testing/test-api';

/**
 * Started once for the whole file; each test then takes its own `client()` and signs in on it.
 */
const client = await testApi([
  'applications',
  'listings',
  'screenings',
  'properties',
  'documents',
  'files',
  'payments',
  'accounting',
  'contacts',
]);

/**
 * From the plural section in the path to the singular type in the document. Emergency contacts are
 * not listed, so `Section` does not allow them here.
 */
const types = { pets: 'pet', incomes: 'income', residences: 'residence', references: 'reference', vehicles: 'vehicle' };
type Section = keyof typeof types;

/**
 * JSON:API wants ids as strings, hence the conversion.
 */
const profile = (id: number) => ({ profile: { data: { type: 'renter_profile', id: String(id) } } });
/**
 * Profile 2 is the default because the tenant may write to it; the test of access passes other
 * ids.
 */
const add = (user: TestClient, section: Section, attributes: object, profileId = 2) =>
  user.post(`/renter_profiles/${section}`, { data: { type: types[section], attributes, relationships: profile(profileId) } });
const change = (user: TestClient, section: Section, id: number | string, attributes: object) =>
  user.patch(`/renter_profiles/${section}/${id}`, { data: { type: types[section], id: String(id), attributes } });

const address = { street_address: '1 Elm Street', city: 'Austin', state: 'TX', zip: '78701', country: 'US' };

/** By the usual settings of a landlord. */
it.each<[Section, object, refused: string[]]>([
  ['pets', { type: 1 }, ['name']],
  ['vehicles', { type: 1, make: 'Toyota', model: 'Corolla', year: 'old' }, ['year']],
  ['references', { name: 'Clara', phone: '15125550188', years: 100 }, ['years']],
  ['incomes', { type: 'full_time', income: 100, name: 'Acme' }, ['start_date']],
  ['incomes', { type: 'full_time', income: 100, name: 'Acme', start_date: '2020-01-01', is_current: false }, ['end_date']],
  ['incomes', { type: 'full_time', income: -1, name: 'Acme', start_date: '2020-01-01' }, ['income']],
  ['incomes', { type: 'retirement', income: 100, name: 'Pension' }, []],
  ['residences', { move_in_date: '2020-01-01', address: { ...address, zip: '' } }, ['address.zip']],
  ['residences', { move_in_date: '2020-02-01', move_out_date: '2020-01-01', is_current: false, address }, ['move_out_date']],
  ['residences', { move_in_date: '2020-01-01', address }, []],
])('takes %s %o but for %o', async (section, attributes, refused) => {
  const { body } = await add(await client().signIn('tenant'), section, attributes);
  // Compares the names of the refused fields, and their order if there are several. A record that
  // is taken has no `errors`, which gives an empty list. Years of 100 fail because 99 is the most,
  // and a move-out before the move-in is reported under `move_out_date`.
  expect(Object.keys(body.errors ?? {})).toEqual(refused);
});

it('keeps nothing that makes no sense for the record any more', async () => {
  const tenant = await client().signIn('tenant');
  const job = { type: 'full_time', income: 100, name: 'Acme', start_date: '2020-01-01', end_date: '2021-01-01', address };
  const { data } = (await add(tenant, 'incomes', { ...job, is_current: false })).body;
  expect(data.attributes).toMatchObject({ end_date: '2021-01-01', address: { city: 'Austin' } });
  // Sends only the city. The street must survive, which shows that a nested address is merged with
  // the one held.
  const current = await change(tenant, 'incomes', data.id, { is_current: true, address: { city: 'Dallas' } });
  // A current job has no end, so the day stored before is cleared though the request did not
  // mention it.
  expect(current.body.data.attributes).toMatchObject({ end_date: null, address: { street_address: '1 Elm Street', city: 'Dallas' } });
  // A pension keeps its name and amount but loses the start date and the address.
  const pension = await change(tenant, 'incomes', data.id, { type: 'retirement' });
  expect(pension.body.data.attributes).toMatchObject({ name: 'Acme', income: 100, start_date: null, address: null });
});

it('holds so many records in a section and no more', async () => {
  const tenant = await client().signIn('tenant');
  const statuses = [];
  // Runs one time more than the limit, so that the last request is the one too many.
  for (let count = 0; count <= ApplicationLimitConfig.SECTION.pets; count++)
    statuses.push((await add(tenant, 'pets', { type: 1, name: `Pet ${count}` })).status);
  // Holds only if the profile has no pets at the start; a seeded one would bring the 422 forward.
  expect(statuses).toEqual([...Array(ApplicationLimitConfig.SECTION.pets).fill(200), 422]);
});

/** 1 is in a draft of Ethan’s, 3 in one that a bureau looks at, 4 in one that Marcus Reed has filled in. */
it.each([
  ['tenant', { 1: 200, 3: 403, 4: 404 }],
  ['pm', { 1: 404, 3: 403, 4: 200 }],
  ['landlord', { 1: 404, 3: 404, 4: 404 }],
])('lets %s write where they may', async (name, expected) => {
  const user = await client().signIn(name);
  // `Object.entries` turns the numeric keys into strings, hence `Number(id)` for the profile
  // below.
  for (const [id, status] of Object.entries(expected)) {
    // The same number serves as the id of an income here and of a profile in the next request.
    const changed = await change(user, 'incomes', id, { position: 'Manager' });
    const added = await add(user, 'references', { name: 'Clara', phone: '15125550188' }, Number(id));
    // The id is part of the comparison so that a failure tells which application it was.
    expect([id, changed.status, added.status]).toEqual([id, status, status]);
  }
  // None of the three may delete this one, so the income stays whoever asks.
  expect((await user.delete('/renter_profiles/incomes/3')).status).toBe(expected[3]);
});
