/*
 * Checks the library from both sides: how closely scopes fit addresses, and what staff and
 * landlords can do with templates over the API. The first table calls the functions directly; the
 * other tests sign in through a shared test API and work on the seeded rows, whose ids are written
 * relative to `FIRST`. Tests that change a template mostly create their own, so that the seeded
 * ones stay as others expect them.
 */
import { DocumentSettingsType, type StateScope } from '@app/features/documents/template/api/document-scope';
import { testApi } from '../../testing/test-api';
import { type Address, citiesOf, closenessOf, countiesOf, states } from './library-places';

const client = await testApi(['documents', 'files', 'properties']);
const GROUPS = '/admin/documents/groups';
const TEMPLATES = '/admin/documents';
const FIRST = 5001;

const raleigh = { state: 'NC', county: 'Wake County', city: 'Raleigh', zip: '27601' };
/**
 * Taken from the ZIP codes instead of written by hand, so its key is the one that the API offers
 * and accepts.
 */
const wake = countiesOf('NC').find(({ value }) => value === 'Wake County')!;
const [city] = citiesOf(wake.key).filter(({ value }) => value === 'Raleigh');
const place = (wanted: string) => states.find(({ key }) => key === wanted)!;
/**
 * Three depths from one argument: left out, the county with all cities; an empty list, Raleigh
 * with all its codes; a filled list, only those codes.
 */
const within = (zip_codes?: string[]): StateScope => ({
  state: place('NC'),
  type_state: DocumentSettingsType.Custom,
  counties: [
    {
      county: wake,
      type_county: zip_codes ? DocumentSettingsType.Custom : DocumentSettingsType.AllCities,
      cities: zip_codes ? [{ ...city!, zip_codes: zip_codes.map((key) => ({ key, value: key })) }] : [],
    },
  ],
});
const whole = (key: string): StateScope => ({ state: place(key), type_state: DocumentSettingsType.AllCounties, counties: [] });

// Undefined settings stand for a scope of all states. The addresses are changes to the one in
// Raleigh; where the county is null, it has to be found by the ZIP code. The last case gives
// undefined and not 3: once codes are named, the city alone is no longer enough.
it.each<[string, StateScope[] | undefined, Partial<Address>, number | undefined]>([
  ['all states', undefined, {}, 0],
  ['the state', [whole('TX'), whole('NC')], {}, 1],
  ['another state', [whole('TX')], {}, undefined],
  ['the county', [within()], {}, 2],
  ['the county, with an address that names its city alone', [within()], { county: null }, 2],
  ['the county, though its name was typed by hand', [within()], { county: 'Wke', city: 'Wake Forest', zip: '27587-1234' }, 2],
  ['another county of the state', [within()], { county: null, city: 'Durham', zip: '27701' }, undefined],
  ['the city', [within([])], { county: null }, 3],
  ['the city, written in another way', [within([])], { city: ' raleigh ' }, 3],
  ['the zip code', [within(['27601'])], {}, 4],
  ['another zip code of the city', [within(['27699'])], {}, undefined],
])('a template for %s', (_what, settings, address, closeness) => {
  const settings_type = settings ? DocumentSettingsType.Custom : DocumentSettingsType.AllStates;
  expect(closenessOf({ settings_type, settings: settings ?? [] }, { ...raleigh, ...address })).toBe(closeness);
});

/**
 * Gives id and state of what is offered from the first group only, since the list covers other
 * tenant agreements too.
 */
const offered = async (name: string, property: number) => {
  const landlord = await client().signIn(name);
  const { body } = await landlord.get(`/landlord/documents?type=agreement_tenant&request_source=using&property_id=${property}&take=100`);
  return body.list
    .filter(({ group }: { group: { id?: number } }) => group.id === FIRST)
    .map(({ id, state }: { id: number; state: string | null }) => [id, state]);
};

// The home in Raleigh fits 5101 with 0, 5102 with 1 and 5103 with 2, and only the closest is
// offered. For Sacramento just the one for all states fits, so its state is null.
it('offers one template of a form for a home: the one that is meant for its address', async () => {
  // 48 Magnolia Street in Raleigh, and Capitol Bungalow in Sacramento.
  expect([await offered('pm', 113), await offered('pm', 114)]).toEqual([[[FIRST + 102, 'North Carolina']], [[FIRST + 100, null]]]);
});

it('shows landlords what is published, and lets them change nothing of it', async () => {
  const [landlord, pm, staff] = await Promise.all(['landlord', 'pm', 'staff'].map((name) => client().signIn(name)));
  // This group has no seeded template, so the draft is the only thing that could be found in it.
  const { body: draft } = await staff!.post(TEMPLATES, { document_group_id: FIRST + 14, content: '<p>Lead</p>' });
  const path = `/landlord/documents/${draft.id}`;
  // To a landlord a draft doesn't exist: the answer is 404, not 403.
  expect((await pm!.get(path)).status).toBe(404);
  expect((await pm!.get(`/landlord/documents/groups/${FIRST + 14}/states`)).status).toBe(404);

  const { status } = await staff!.put(`${TEMPLATES}/${draft.id}/publish`, { updated_at: draft.updated_at });
  const { body: shown } = await pm!.get(path);
  // The scope and the last editor are for staff; the keys themselves must be absent, not just
  // empty.
  expect([status, shown.content, 'settings' in shown, 'last_editor' in shown]).toEqual([200, '<p>Lead</p>', false, false]);
  expect((await pm!.get(`/landlord/documents/groups/${FIRST + 14}/states`)).body).toEqual([{ document_id: draft.id }]);
  // Sent with the right time, so the refusal can't come from an outdated page.
  expect((await pm!.put(path, { content: 'Mine', updated_at: shown.updated_at })).status).toBe(404);
  expect((await pm!.delete(path)).status).toBe(404);
  // Landlords have no owners to agree with.
  expect((await landlord!.get(`/landlord/documents/groups/${FIRST + 1}/states`)).status).toBe(404);
});

it('leads landlords to the form of their own state first, then to the one of all', async () => {
  const landlord = await client().signIn('landlord');
  const { body } = await landlord.get(`/landlord/documents/groups/${FIRST + 6}/states`);
  const codes = body.map(({ state }: { state?: { abbreviation: string } }) => state?.abbreviation);
  // The notice has 22 states from the start of the list, Texas and the one for all: 24. Texas
  // leads as the landlord's own state, the one for all has no abbreviation, and then the others
  // begin.
  expect([codes.length, codes.slice(0, 3)]).toEqual([24, ['TX', undefined, 'AL']]);
});

it('asks both sides for their initials below a text that wants them', async () => {
  const [staff, pm] = [await client().signIn('staff'), await client().signIn('pm')];
  // The text has no field for initials; only the setting asks for them.
  const sent = { document_group_id: FIRST, content: '<p>Rules</p>', include_initials: true };
  const { body: draft } = await staff.post(TEMPLATES, sent);
  await staff.put(`${TEMPLATES}/${draft.id}/publish`, { updated_at: draft.updated_at });
  // The stored template stays as written. The initials are added when a landlord reads it, as the
  // next request shows.
  expect((await staff.get(`${TEMPLATES}/${draft.id}`)).body.elements).toEqual([]);
  const { content, elements } = (await pm.get(`/landlord/documents/${draft.id}`)).body;
  const asked = elements.map(({ field_key, assignee_type }: Record<string, string>) => [field_key, assignee_type]);
  expect([content.startsWith('<p>Rules</p><h3>Initials</h3>'), asked]).toEqual([
    true,
    [
      ['initials', 'sender'],
      ['initials', 'receiver'],
    ],
  ]);
});

// Both refusals come from `publish`, but with different answers: 409 for an outdated page, 422 for
// a text that is published already.
it('publishes nothing over newer work, and no text twice', async () => {
  const staff = await client().signIn('staff');
  const { body: first } = await staff.post(TEMPLATES, { document_group_id: FIRST, content: '<p>Old</p>' });
  const path = `${TEMPLATES}/${first.id}`;
  // Moves the time on, so the one from the first answer is outdated from here.
  await staff.put(path, { content: '<p>New</p>', updated_at: first.updated_at });
  // Carries the old text too. If the age were checked after saving, that text would replace the
  // new one.
  const late = await staff.put(`${path}/publish`, { content: '<p>Old</p>', updated_at: first.updated_at });
  const { body: kept } = await staff.get(path);
  expect([late.status, kept.content, kept.status]).toEqual([409, '<p>New</p>', 'drafted']);

  // Uses the time of the latest answer, and the second request that of this one, so only the
  // status can be the reason for the 422.
  const { body: published } = await staff.put(`${path}/publish`, { updated_at: kept.updated_at });
  expect((await staff.put(`${path}/publish`, { updated_at: published.updated_at })).status).toBe(422);
});

// The paths show where a form has to put the message. An empty list is refused as a whole under
// `settings`; the others name the exact entry. The errors are compared completely, so one wrong
// part must not cause messages about others.
it.each([
  ['no state', [], { settings: expect.anything() }],
  ['an unknown state', [{ state: 'XX', type_state: 'all_counties', counties: [] }], { 'settings.0.state': expect.anything() }],
  ['a state without counties', [{ state: 'NC', type_state: 'custom', counties: [] }], { 'settings.0.counties': expect.anything() }],
  [
    'a county of another state',
    [{ state: 'TX', type_state: 'custom', counties: [{ county: wake.key, type_county: 'all_cities', cities: [] }] }],
    { 'settings.0.counties.0.county': expect.anything() },
  ],
  [
    'a zip code of another city',
    [
      {
        state: 'NC',
        type_state: 'custom',
        counties: [{ county: wake.key, type_county: 'custom', cities: [{ key: city!.key, zip_codes: ['1'] }] }],
      },
    ],
    { 'settings.0.counties.0.cities.0.zip_codes.0': expect.anything() },
  ],
])('takes no scope with %s', async (_what, settings, errors) => {
  const staff = await client().signIn('staff');
  const { body: template } = await staff.get(`${TEMPLATES}/${FIRST + 100}`);
  // The current time is sent, so a refusal is about the scope and not about age. None of these
  // cases is saved, which leaves the seeded template as it was.
  const body = { settings_type: 'custom', settings, updated_at: template.updated_at };
  const { status, body: answer } = await staff.patch(`${TEMPLATES}/${FIRST + 100}/settings`, body);
  expect([status, answer.errors]).toEqual([422, errors]);
});

it('is written by those who may, under the main brand', async () => {
  const group = { name: 'Rules of the house', type: 'notice_tenant', section: 'notice' };
  // The third is the same kind of staff account, but under the address of another brand.
  const [pm, staff, elsewhere] = [
    await client().signIn('pm'),
    await client().signIn('staff'),
    await client('api.dormly.localhost').signIn('staff'),
  ];
  const { status, body } = await staff.post(GROUPS, group);
  // In order: a landlord may not read the groups for staff, staff of another brand may not write
  // one, but may read it.
  const answers = [await pm.get(GROUPS), await elsewhere.post(GROUPS, group), await elsewhere.get(`${GROUPS}/${body.id}`)];
  expect([status, ...answers.map((answer) => answer.status)]).toEqual([200, 403, 403, 200]);

  // The role counts at the next request, without signing in again. Support is kept out, legal may
  // even delete.
  await staff.patch('/dev/accounts', { email: 'staff@demo.test', role: 'support' });
  expect((await staff.get(GROUPS)).status).toBe(403);
  await staff.patch('/dev/accounts', { email: 'staff@demo.test', role: 'legal' });
  expect((await staff.delete(`${GROUPS}/${body.id}`)).status).toBe(200);
  // The role stays with the account after the test, so it is set once more at the end.
  await staff.patch('/dev/accounts', { email: 'staff@demo.test', role: 'super' });
});

it('keeps the type of a group that has templates, and deletes both together', async () => {
  const staff = await client('t1').signIn('staff');
  const path = `${GROUPS}/${FIRST + 2}`;
  // Only the type is sent; the group has a seeded template, and that is what stands in the way.
  const { status, body } = await staff.put(path, { type: 'agreement_owner' });
  expect([status, Object.keys(body.errors)]).toEqual([422, ['type']]);
  // Read before the group is deleted, since its templates are found through it. The id is then
  // used to see that the template went too.
  const { body: held } = await staff.get(`${TEMPLATES}?group_id=${FIRST + 2}`);
  await staff.delete(path);
  expect((await staff.get(`${TEMPLATES}/${held.list[0].id}`)).status).toBe(404);
});
