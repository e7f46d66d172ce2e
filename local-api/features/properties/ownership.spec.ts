/*
 * Tests the owners of a property through the API: which saves are refused and at which field, how
 * a flat distribution starts and ends, how partial changes are merged, and who sees which owners.
 * The tests open stores by name, so that what one of them changes doesn't disturb the others. Most
 * saves start from one complete body, of which a test replaces what it is about.
 */
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['properties', 'contacts', 'files', 'team']);

const OAK_HOUSE = 101;
const WITHOUT_OWNERS = 112;
const percent = (amount: number | null) => ({ amount_type: 'percent', amount });
/**
 * A fee that is switched off may have no amount, so this passes as it stands.
 */
const off = { activate: false, ...percent(null) };
const settings = {
  management_fee_settings: { from_first_rent: off, from_going_rent: off },
  is_renewal_fee_enabled: false,
  renewal_fee_settings: percent(null),
  is_service_fee_enabled: false,
  service_fee_settings: percent(null),
};
/**
 * A save that is accepted as it is: one owner with everything and nothing switched on. A refusal
 * in a test below thus comes from what that test put in.
 */
const body = {
  owners: [{ owner_id: 501, ownership: 100 }],
  is_flat_distribution: false,
  is_net_distribution: false,
  owner_settings: settings,
  flat_distribution_recurring: null,
  net_distribution_recurring: null,
  reserve_amount: null,
};
/**
 * Dates are sent with the month first and come back with the year first, as '2026-01-31'.
 */
const flat = { amount: 900, day: 31, start_date: '01/31/2026' };

const open = (store: string): Promise<TestClient> => client(store).signIn('pm');

// Each case breaks a single rule, as the test expects exactly one field in the errors. The owner
// listed twice has 50 and 50, which stays within 100, and the two with 33.33 make 66.66, which is
// wrong only because net distribution is on. Errors about the sum are put at the last owner, hence
// index 1.
it.each([
  [
    'more than a whole',
    {
      owners: [
        { owner_id: 501, ownership: 60 },
        { owner_id: 502, ownership: 50 },
      ],
    },
    'owners.1.ownership',
  ],
  [
    'somebody twice',
    {
      owners: [
        { owner_id: 501, ownership: 50 },
        { owner_id: 501, ownership: 50 },
      ],
    },
    'owners.1.owner_id',
  ],
  [
    'a net distribution of less than a whole',
    {
      owners: [
        { owner_id: 501, ownership: 33.33 },
        { owner_id: 502, ownership: 33.33 },
      ],
      is_net_distribution: true,
      net_distribution_recurring: { day: 1 },
      reserve_amount: 0,
    },
    'owners.1.ownership',
  ],
  ["somebody else's contact", { owners: [{ owner_id: 1, ownership: 100 }] }, 'owners.0.owner_id'],
  ['a service pro', { owners: [{ owner_id: 203, ownership: 100 }] }, 'owners.0.owner_id'],
  [
    'a fee without an amount',
    { owner_settings: { ...settings, is_service_fee_enabled: true } },
    'owner_settings.service_fee_settings.amount',
  ],
  [
    'more than all of the rent',
    {
      owner_settings: {
        ...settings,
        management_fee_settings: { from_first_rent: off, from_going_rent: { activate: true, ...percent(101) } },
      },
    },
    'owner_settings.management_fee_settings.from_going_rent.amount',
  ],
  [
    'a distribution without a start',
    { is_flat_distribution: true, flat_distribution_recurring: { amount: 900, day: 1 } },
    'flat_distribution_recurring.start_date',
  ],
])('refuses %s', async (_what, wrong, field) => {
  // The cases can share a store, since none of these saves is meant to go through.
  const { status, body: answer } = await (await open('refused')).put(`/property/${WITHOUT_OWNERS}/owners`, { ...body, ...wrong });
  expect([status, Object.keys(answer.errors)]).toEqual([422, [field]]);
});

it('starts a flat distribution, keeps its start while it runs, and ends it once it is off or nobody owns the property', async () => {
  const pm = await open('flat');
  // Whatever a step doesn't name falls back to the body, in which both distributions are off.
  const save = async (changes: object) => (await pm.put(`/property/${OAK_HOUSE}/owners`, { ...body, ...changes })).body;
  const on = (changes = {}) => save({ is_flat_distribution: true, flat_distribution_recurring: { ...flat, ...changes } });
  expect((await on()).flatDistributionRecurring).toEqual({ ...flat, start_date: '2026-01-31', end_date: null });
  // The day changes to 5, but the start that was sent is ignored because the distribution is
  // running.
  const running = (await on({ day: 5, start_date: '02/05/2026' })).flatDistributionRecurring;
  expect(running).toEqual({ amount: 900, day: 5, start_date: '2026-01-31', end_date: null });

  const today = expect.stringMatching(/^\d{4}-\d\d-\d\d$/);
  // Switching it off keeps its amount, day and start, and adds an end. The end is the current day,
  // so just its form is checked.
  expect(await save({})).toMatchObject({ is_flat_distribution: false, flatDistributionRecurring: { ...running, end_date: today } });
  // After it has ended, a new start is accepted and the end is cleared.
  expect((await on({ start_date: '03/01/2026' })).flatDistributionRecurring).toMatchObject({ start_date: '2026-03-01', end_date: null });
  // The switch is sent as on, but without owners the distribution ends all the same.
  const left = await save({ owners: [], is_flat_distribution: true, flat_distribution_recurring: flat });
  expect(left).toMatchObject({ owners: [], is_flat_distribution: false, flatDistributionRecurring: { end_date: today } });
});

it('merges what two change of the owners, as long as nobody owns more than all of it', async () => {
  const pm = await open('merged');
  const save = (changes: object) => pm.put('/property/102/owners', changes);
  // Owners can be sent as changes by their place in the list, here the second one. Lowering 202 to
  // 30 leaves 90 in total, which is why net distribution has to be off: it demands a whole.
  await save({ owners: { changed: { 1: { id: 202, ownership: 30 } } }, owner_notes: 'Ask both.', is_net_distribution: false });
  const { body: after } = await save({
    owners: { added: { 2: { owner_id: 501, ownership: 10 } } },
    owner_settings: { management_fee_settings: { from_first_rent: { activate: true, ...percent(40) } } },
  });
  // Adding 10 for 501 makes exactly 100. The note, the other fees, the flat distribution and the
  // reserve weren't sent in this save and are still there.
  expect(after).toMatchObject({
    owners: [
      { id: 201, ownership: 60 },
      { id: 202, ownership: 30 },
      { id: 501, ownership: 10 },
    ],
    owner_notes: 'Ask both.',
    ownerSettings: {
      management_fee_settings: { from_first_rent: { amount: 40 }, from_going_rent: { amount: 8 } },
      renewal_fee_settings: { amount: 150 },
    },
    is_flat_distribution: true,
    reserve_amount: 250,
  });
  // Another 10 would make 110. The error names key 2, under which the owner was sent.
  const refused = await save({ owners: { added: { 2: { owner_id: 502, ownership: 10 } } } });
  expect([refused.status, Object.keys(refused.body.errors)]).toEqual([422, ['owners.2.ownership']]);
});

// The first owner is the one who goes. Out of 10, 60 and 30, the remaining two get 60/90 and 30/90
// of the whole, cut to 66.66 and 33.33 rather than rounded up. Three times 33.33 counts as a
// whole, so two are left with 50 each. Where the owners have just 80 together, as with 40, 20 and
// 20, the rest still have 80 afterwards.
it.each([
  ['one of three equal ones', [33.33, 33.33, 33.33], [50, 50]],
  ['one of four equal ones', [25, 25, 25, 25], [33.33, 33.33, 33.33]],
  ['one of three', [10, 60, 30], [66.66, 33.33]],
  ['one with half of it', [50, 29, 21], [58, 42]],
  ['one of two', [70, 30], [100]],
  ['one of some who own a part', [40, 20, 20], [40, 40]],
])('gives what a deleted owner had to the others, by their shares: %s', async (what, before, after) => {
  // The length of the title names the store, so each case has its own. A new case needs a title of
  // another length, or it would find its owner 501 deleted already.
  const pm = await open(`left-${what.length}`);
  const owners = before.map((ownership, index) => ({ owner_id: 501 + index, ownership }));
  expect((await pm.put(`/property/${WITHOUT_OWNERS}/owners`, { owners })).status).toBe(200);
  expect((await pm.delete('/landlord/owners/501')).status).toBe(200);
  const { data } = (await pm.get(`/property/${WITHOUT_OWNERS}`)).body;
  expect(data.attributes.owners.map(({ ownership }: { ownership: number }) => ownership)).toEqual(after);
});

it('offers all owners but archived ones, unless the property is theirs', async () => {
  const pm = await open('offered');
  // Asks for far more than there are, so that no owner is missing just because of paging.
  const offered = async (property: number) => {
    const { body: found } = await pm.get(`/property/owners?filter[property_id]=${property}&fields[userClient]=name&take=9999`);
    return found.data.map(({ id }: { id: string }) => Number(id));
  };
  // Owner 201 has a share in house 101 but none in 112, so once archived he is offered for the
  // first and not for the second.
  await pm.post('/landlord/owners/201/archive');
  expect((await offered(WITHOUT_OWNERS)).includes(201)).toBe(false);
  const ofOak = await offered(OAK_HOUSE);
  // 501 isn't archived and is offered although he has no share there. 203 is a service pro, so he
  // is missing.
  expect([201, 501, 203].map((id) => ofOak.includes(id))).toEqual([true, true, false]);
});

it('tells a team member nothing about the owners of properties that are not theirs', async () => {
  const pm = await open('team');
  // From here on the member may see house 101 alone.
  await pm.put('/landlord/team/11', { allowedProperties: [OAK_HOUSE] });
  // Signs in at the same host, so that the member meets the restriction that was just saved.
  const member = await client(pm.host).signIn('assistant');
  // Owners may have other properties too, but the answer must include none besides the allowed
  // one.
  const { body } = await member.get('/contacts?filter[roles][]=owner&include=properties&take=99');
  expect(body.included.map(({ id }: { id: string }) => Number(id))).toEqual([OAK_HOUSE]);
  const ownersOf = async (id: number) => (await member.get(`/contacts?filter[assigned_property_id][]=${id}`)).body.data.length;
  expect([await ownersOf(OAK_HOUSE), await ownersOf(102)]).toEqual([1, 0]);
  // Both reading and saving the owners of a forbidden property are refused, even though the body
  // itself is valid.
  expect((await member.get('/property/owners?filter[property_id]=102')).status).toBe(403);
  expect((await member.put('/property/102/owners', body)).status).toBe(403);
  // Shows that the refusals above come from the property and not from a general ban on saving: the
  // member can still change the loans of house 101.
  expect((await member.put(`/property/${OAK_HOUSE}/financials`, { loans: [] })).status).toBe(200);
});

it('finds the properties of any of several owners', async () => {
  const { body: found } = await (
    await open('found')
  ).get('/properties?filter[owner_id][]=202&filter[owner_id][]=504&fields[property]=name');
  // A property is found if it has either of the two owners. The ids are sorted because their order
  // doesn't matter here.
  expect(found.data.map(({ id }: { id: string }) => id).sort()).toEqual(['102', '105']);
});
