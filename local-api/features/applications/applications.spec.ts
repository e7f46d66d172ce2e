/*
 * Signs in as tenant, landlord, property manager and roommate and checks over HTTP what each may
 * see, change, pay for and move. Each test starts from seeded applications and compares status
 * codes and bodies: 404 for what somebody can't see, 403 for what they see but may not touch, 422
 * for input or a state that doesn't fit. Where two people have to meet on the same data, the
 * second one signs in on the host of the first.
 */
import { ScreeningConstants } from '@app/features/screening/api/screening-package-type';
import { testApi } from '../../testing/test-api';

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
  'payment-provider',
  'merchant-accounts',
]);
const CLAIM = '/tenant/applications/invitations/demo-invitation/claim';

const change = (type: string, id: number, attributes: object) => ({ data: { type, id: String(id), attributes } });

it('is submitted once nothing is missing, and names what is by its field', async () => {
  const tenant = await client().signIn('tenant');
  const missing = async () => ((await tenant.get('/applications/1/validation')).body as { errors?: object }).errors;
  // Keys are paths into the application, so answers.2 is the third answer; that one lacks an
  // explanation where the other four lack a yes or no. toEqual also fails when a further field is
  // reported.
  expect(await missing()).toEqual({
    preferred_move_in_date: ['Required field'],
    filled_documents: ['Must be at least 2 items.'],
    'answers.0.is_yes': ['Required field'],
    'answers.1.is_yes': ['Required field'],
    'answers.2.explain': ['Required field'],
    'answers.3.is_yes': ['Required field'],
    'answers.4.is_yes': ['Required field'],
    'profile.residences': ['Must be at least 1 item.'],
    'profile.incomes': ['Must be at least 2 items.'],
    'profile.emergencyContacts': ['Must be at least 1 item.'],
  });
  // Submitting is refused as long as the validation above still reports something.
  expect((await tenant.put('/applications/1/submission')).status).toBe(422);
});

/** By seeds: 1 and 2 are Ethan’s drafts, 3 is with a bureau, 4 was filled in by the landlord. */
it.each([
  ['tenant', [1, 2, 3], [1, 2]],
  ['pm', [3, 4], [4]],
  ['landlord', [], []],
])('shows and opens to %s what is theirs', async (name, seen, open) => {
  const user = await client().signIn(name);
  const { data } = (await user.get('/applications?include=rules&take=100')).body as { data: { id: string }[] };
  // Later seeds are left out, so that adding some doesn't break the table. A plain sort() compares
  // as text, which is right only because these ids have one digit.
  const seeded = data.map(({ id }) => Number(id)).filter((id) => id <= 4);
  expect(seeded.sort()).toEqual(seen);
  for (const id of [1, 2, 3, 4]) {
    const { status } = await user.patch(`/applications/${id}`, change('application', id, { preferred_move_in_date: '2030-05-01' }));
    // Whoever may open an application gets 200, whoever merely sees it 403, anybody else 404. For
    // the tenant, 3 is seen but not open, as mayChange refuses while a request is running, so it
    // gives 403, and 4 gives 404. The id stands in the pair so that a failure tells which one it
    // was.
    expect([id, status]).toEqual([id, open.includes(id) ? 200 : seen.includes(id) ? 403 : 404]);
  }
});

it('offers reports where bureaus may look, and none while one is being made', async () => {
  const offered = async (name: string, id: number, path = 'applications') => {
    const { body } = await (await client().signIn(name)).get(`/${path}/${id}?include=meta`);
    // The meta is the only relation asked for, which is why the first included entry can be taken
    // without looking at its type.
    return (body as { included: { attributes: { requestable_screening_package_types: string[] } }[] }).included[0]!.attributes
      .requestable_screening_package_types;
  };
  expect(await offered('tenant', 1)).toEqual(ScreeningConstants.activePackages);
  expect(await offered('tenant', 2)).toEqual([]);
  expect(await offered('pm', 3)).toEqual([]);
  expect(await offered('pm', 102, 'property')).toEqual(ScreeningConstants.activePackages);
  expect(await offered('pm', 104, 'property')).toEqual([]);
});

it('gives a renter one application for a listing, and nobody else any', async () => {
  const tenant = await client().signIn('tenant');
  const { body } = await tenant.post('/applications/apply', { listing_id: '1' });
  expect(body).toEqual({ application_id: expect.any(Number) });
  // The claim must lead to the application just begun, not to a second one, hence the comparison
  // with the body of the first call.
  expect((await tenant.patch(CLAIM)).body).toEqual(body);
  expect((await tenant.post('/applications/apply', { listing_id: 'x' })).status).toBe(422);
  expect((await tenant.post('/applications/apply', { listing_id: 999 })).status).toBe(404);
  expect((await tenant.patch('/tenant/applications/invitations/guess/claim')).status).toBe(404);
  expect((await (await client().signIn('landlord')).patch(CLAIM)).status).toBe(403);
});

it('bills the fee of an application once, also where it can only be paid by hand', async () => {
  const tenant = await client().signIn('tenant');
  const checkout = (item_id: number) => tenant.post('/transactions/checkout', { product: { key: 'application_fee', item_id } });
  const [first, second] = [await checkout(2), await checkout(2)];
  expect(first.body).toMatchObject({ amount: 25, currency: 'GBP', receiver: { name: 'Reed Property Management' } });
  expect(second.body).toEqual(first.body);
  expect((await checkout(1)).status).toBe(422);

  const { token, gateway } = first.body;
  const paid = await tenant.post(`/payments/${gateway}/checkout/${token}/authorize`, { payment_method: 'pm_1' });
  expect(paid.status).toBe(422);

  // Same host as the tenant, or the bill made above wouldn't be among the manager's transactions.
  const pm = await client(tenant.host).signIn('pm');
  const fees = (await pm.get('/transactions?filter[item_category]=Application&include=client')).body;
  // An array in toMatchObject has to match in length too, so this one entry proves that the second
  // checkout billed nothing more.
  expect(fees.data).toMatchObject([{ attributes: { amount: 25, item_id: 2, user_payer_id: 4 } }]);
  expect((await pm.post('/transactions/checkout', { product: { key: 'application_fee', item_id: 4 } })).status).toBe(404);
});

it('names who pays a fee, where the landlord doesn’t know them yet', async () => {
  const roommate = await client().signIn('roommate');
  const { application_id: item_id } = (await roommate.post('/applications/apply', { listing_id: 1 })).body;
  await roommate.post('/transactions/checkout', { product: { key: 'application_fee', item_id } });
  const landlord = await client(roommate.host).signIn('landlord');
  const { data, included } = (await landlord.get('/transactions?filter[item_category]=Application&include=client')).body;
  expect(data.map(({ attributes }: { attributes: object }) => attributes)).toMatchObject([{ item_id, user_payer_id: 13 }]);
  expect(included).toMatchObject([{ type: 'userClient', attributes: { name: 'Naomi Brooks' } }]);
  // The address book waits until they are a tenant.
  expect((await landlord.get('/contacts?filter[search]=naomi')).body.data).toEqual([]);
});

it('keeps an application with its landlord', async () => {
  const pm = await client().signIn('pm');
  const move = (unit_id: number) => pm.patch('/applications/4', change('application', 4, { unit_id }));
  // The moves run one after the other: the first unit is accepted, the second refused, and the
  // application stays where the first move put it.
  expect([(await move(10403)).status, (await move(101)).status]).toEqual([200, 422]);
});
