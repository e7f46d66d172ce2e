/*
 * Plays through applying as several people live it: invitations, co-applicants, drafts that
 * expire, handing in, fees, reports, copied profiles and threads. Each test calls people() first,
 * which gives it a host of its own, and everybody signed in through the returned function works on
 * the same store there. That lets tests move the clock, close accounts or delete seeds without
 * disturbing one another. Steps within a test build on each other, so their order matters; handIn
 * does the filling in that several of them need before a submission.
 */
import { ImageType } from '@app/ui/services/media/image-type';
import { MINUTES_PER_DAY } from '../../core/time';
import type { TestClient } from '../../testing/test-api';
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'applications',
  'listings',
  'screenings',
  'properties',
  'documents',
  'files',
  'payments',
  'payment-provider',
  'merchant-accounts',
  'accounting',
  'contacts',
  'counters',
  'messenger',
  'maintenance',
  'leads',
  'timeline',
]);

const INVITATIONS = '/tenant/applications/invitations';

/** On a store of its own. */
let stores = 0;
/**
 * The counter goes up once per call, so the first test gets api.a1 and the next api.a2. Call it
 * once per test and reuse what it returns: a second call would put people on separate stores,
 * where they don't see each other's changes.
 */
function people() {
  const host = `api.a${++stores}.keystead.localhost`;
  return (name: string) => client(host).signIn(name);
}

const waiting = async (user: TestClient) => (await user.get('/counters?selected=module_application')).body.module_application;
/**
 * Asks for up to 100, so that a shorter default page can't cut the list that tests compare in
 * full.
 */
const invited = async (user: TestClient) =>
  (await user.get(`${INVITATIONS}?take=100`)).body.data.map(({ id }: { id: string }) => Number(id));

/** Those of application 5, as whoever has it learns of them. */
const applicants = async (user: TestClient, id = 5) =>
  (await user.get(`/applications/${id}?include=applicants`)).body.included.map(({ attributes }: { attributes: object }) => attributes);

it('turns an invitation into one application, however often it is accepted', async () => {
  const as = people();
  const tenant = await as('tenant');
  // Kept as a starting value, since the count depends on the seeds; the end of the test compares
  // only the difference.
  const before = await waiting(tenant);
  expect(await invited(tenant)).toEqual([15, 14, 13, 12, 11]);
  // With take=1 only the first invitation, 15, comes with its relations. The undefined among the
  // names is the listing, which has no name attribute.
  const { included } = (await tenant.get(`${INVITATIONS}?take=1&include=listing,listing.unit,listing.unit.property,sender`)).body;
  expect(included.map(({ attributes }: { attributes: { name?: string } }) => attributes.name)).toEqual([
    'Harbor Tower',
    '18B',
    undefined,
    'Marcus Reed',
  ]);

  const { body } = await tenant.put(`${INVITATIONS}/11/accept`);
  expect(body).toEqual({ application_id: expect.any(Number) });
  // Accepting again, and claiming by code, must both answer with the application that the first
  // call made.
  expect((await tenant.put(`${INVITATIONS}/11/accept`)).body).toEqual(body);
  expect((await tenant.patch(`${INVITATIONS}/demo-listing-1/claim`)).body).toEqual(body);
  // Of the two invitations answered here, 11 lives on as a draft that still counts, while 12 drops
  // out altogether. That is why the counter ends at before - 1 and not at before - 2.
  await tenant.put(`${INVITATIONS}/12/decline`);
  expect(await invited(tenant)).toEqual([15, 14, 13]);
  // A fee could be paid from now on.
  const naomi = await as('roommate');
  await naomi.patch(`${INVITATIONS}/demo-invitation/claim`);
  const { contacts } = (await naomi.get('/auth/user')).body.auth_data;
  expect(contacts.map(({ user }: { user: { name: string } }) => user.name)).toContain('Olivia Bennett');
  // The draft waits in the place of its invitation.
  expect(await waiting(tenant)).toBe(before - 1);
});

it('gives a co-applicant an application of their own, of which the first one learns how far it is and no more', async () => {
  const as = people();
  const [ethan, naomi] = [await as('tenant'), await as('roommate')];
  expect(await applicants(ethan)).toMatchObject([{ invitation: { rules: { cancel: { allowed: true } } }, relation: 'Sister' }]);
  expect(await invited(naomi)).toEqual([10]);
  // The application exists before she accepts: 8 is what Ethan had added to 5, and accepting makes
  // it hers instead of creating another.
  expect((await naomi.put(`${INVITATIONS}/10/accept`)).body).toEqual({ application_id: 8 });
  // The birthday is written so that the check below means something: Ethan must get null for a
  // value that is really there.
  expect(
    (await naomi.patch('/renter_profiles/8', { data: { type: 'renter_profile', attributes: { birthday: '1993-02-01' } } })).status,
  ).toBe(200);

  const unlinked = { unlink_applicant: { allowed: true }, view: { allowed: false } };
  const known = { name: { first: 'Naomi' }, birthday: null, phone: null, email: 'roommate@demo.test' };
  expect(await applicants(ethan)).toMatchObject([{ status: 'draft', invitation: null, rules: unlinked, profile: known }]);
  // Seen from her side, the first applicant shows even less: his name, but not his email address.
  expect(await applicants(naomi, 8)).toMatchObject([{ root_id: null, profile: { name: { first: 'Ethan' }, email: null }, relation: null }]);
  // Once 8 has a user of its own, mainOf no longer climbs to 5, so isParty is false for Ethan;
  // Naomi was never a party to 5. Both get 404, as if the other application didn't exist.
  expect([(await ethan.get('/applications/8')).status, (await naomi.get('/applications/5')).status]).toEqual([404, 404]);

  // Tried before Ethan does it, because afterwards there would be no link left to refuse.
  expect((await naomi.put('/applications/8/unlink')).status).toBe(404);
  expect((await ethan.put('/applications/8/unlink')).status).toBe(200);
  expect(await applicants(ethan)).toEqual([]);
  // Unlinking costs her nothing but the link: the draft stays with her and merely loses its root.
  expect((await naomi.get('/applications/8')).body.data.attributes).toMatchObject({ root_id: null, status: 'draft' });
});

// Each case does its own preparation and returns the response of its last call, the only one whose
// status is compared. A preparing step that fails goes unnoticed unless it changes that last
// status.
it.each<[string, (ethan: TestClient, naomi: TestClient) => Promise<{ status: number }>, status: number]>([
  ['that is for somebody else', (ethan) => ethan.put(`${INVITATIONS}/10/accept`), 404],
  ['of one’s own', (ethan) => ethan.patch(`${INVITATIONS}/demo-co-applicant/claim`), 403],
  [
    'that was cancelled',
    async (ethan, naomi) => {
      // Cancelled by the one who sent it; the code that Naomi holds then leads nowhere.
      await ethan.delete('/applications/invitations/10');
      return naomi.patch(`${INVITATIONS}/demo-co-applicant/claim`);
    },
    404,
  ],
  [
    'that another one has followed',
    async (ethan, naomi) => {
      // An invitation by code belongs to whoever claims it first, so the same code gives 404 to
      // the next person.
      await naomi.patch(`${INVITATIONS}/demo-invitation/claim`);
      return ethan.patch(`${INVITATIONS}/demo-invitation/claim`);
    },
    404,
  ],
  [
    'to be cancelled once it was accepted',
    async (ethan, naomi) => {
      // Here the sender still finds the invitation but comes too late, hence 422 and not 404.
      await naomi.put(`${INVITATIONS}/10/accept`);
      return ethan.delete('/applications/invitations/10');
    },
    422,
  ],
  ['to be cancelled by whoever was invited', (_ethan, naomi) => naomi.delete('/applications/invitations/10'), 404],
])('refuses an invitation %s', async (_which, ask, status) => {
  const as = people();
  expect((await ask(await as('tenant'), await as('roommate'))).status).toBe(status);
});

it('deletes a draft five days after its last change', async () => {
  const as = people();
  const visitor = await as('roommate');
  const ids = async () => {
    const { data } = (await (await as('tenant')).get('/applications?take=100')).body;
    return data.map(({ id }: { id: string }) => Number(id)).filter((id: number) => id < 100);
  };
  // 1, 2 and 5 are the drafts in this list; 3, 6 and 7 are past that stage and have to survive
  // both jumps of the clock.
  expect(await ids()).toEqual([1, 2, 3, 5, 6, 7]);
  const change = { data: { type: 'renter_profile', attributes: { about: 'Two quiet people' } } };
  // A change to the profile counts as a change to its application, so this restarts the five days
  // for draft 1 alone.
  await (await as('tenant')).patch('/renter_profiles/1', change);
  // After 4.5 days, 2 and 5 are gone, as their last change lies further back than the start of the
  // test. Draft 1 was changed just now and has half a day left.
  await visitor.post('/dev/clock', { minutes: 4.5 * MINUTES_PER_DAY });
  expect(await ids()).toEqual([1, 3, 6, 7]);
  // One more day makes 5.5 since the change to draft 1, which is over the limit.
  await visitor.post('/dev/clock', { minutes: MINUTES_PER_DAY });
  expect(await ids()).toEqual([3, 6, 7]);
  // Nobody is asked to join what is gone.
  expect(await invited(await as('roommate'))).toEqual([]);
});

it('looks at an application once its fee is paid', async () => {
  const as = people();
  const tenant = await as('tenant');
  const told = async () => {
    const { data, included } = (await tenant.get('/applications/6?include=meta')).body;
    return [data.attributes.status, included[0].attributes.should_pay_fee];
  };
  expect(await told()).toEqual(['submitted', true]);
  const checkout = (item_id: number) => tenant.post('/transactions/checkout', { product: { key: 'application_fee', item_id } });
  expect((await checkout(5)).status).toBe(422);
  // The checkout hands out the token and gateway that make up the paths of the next two calls, so
  // it has to come first, then authorize, then capture.
  const { token, gateway } = (await checkout(6)).body;
  await tenant.post(`/payments/${gateway}/checkout/${token}/authorize`, { source_id: 1 });
  expect((await tenant.post(`/payments/${gateway}/checkout/${token}/capture`)).body.status).toBe('succeeded');
  // No landlord acts in this test: the captured payment alone takes the application from submitted
  // to accepted.
  expect(await told()).toEqual(['accepted', false]);
});

/** With what most landlords ask for. */
async function handIn(renter: TestClient, id: number | string) {
  // The profile has an id of its own that needn't equal that of the application, so it is looked
  // up before anything is attached to it.
  const { included } = (await renter.get(`/applications/${id}?include=profile`)).body;
  const profile = included.find(({ type }: { type: string }) => type === 'renter_profile');
  const relationships = { profile: { data: { type: 'renter_profile', id: profile.id } } };
  const add = (path: string, type: string, attributes: object) =>
    renter.post(`/renter_profiles/${path}`, { data: { type, attributes, relationships } });
  const address = { street_address: '1 Elm Street', city: 'Austin', state: 'TX', zip: '78701', country: 'US' };
  await add('incomes', 'income', { type: 'retirement', name: 'Pension', income: 900 });
  await add('residences', 'residence', { address, move_in_date: '2020-01-01' });
  await add('emergency_contacts', 'emergency_contact', { name: 'Clara', phone: '15125550188' });
  // The attributes after the spread replace those that were read, so only the birthday is sent
  // back and nothing else is overwritten.
  await renter.patch(`/renter_profiles/${profile.id}`, { data: { ...profile, attributes: { birthday: '1990-01-01' } } });
  const attributes = { preferred_move_in_date: '2030-05-01' };
  await renter.patch(`/applications/${id}`, { data: { type: 'application', id: String(id), attributes } });
  // The response is returned unchecked, since some callers expect a refusal. The calls before it
  // aren't checked either: if one fails, it shows here as a submission that is turned down.
  return renter.put(`/applications/${id}/submission`);
}

it('is handed in to nobody who has closed their account', async () => {
  const as = people();
  const tenant = await as('tenant');
  const close = (is_deleted: boolean) => tenant.patch('/dev/accounts', { email: 'pm@demo.test', is_deleted });
  // Hides the function of the same name above: this one counts invitations instead of listing
  // their ids.
  const invited = async () => (await tenant.get(INVITATIONS)).body.data.length;
  const count = await invited();
  await close(true);
  expect(await invited()).toBeLessThan(count);
  // The refusal must concern the landlord and not a missing field, so the message is compared.
  // What was filled in stays, and the second handIn below adds to it.
  expect((await handIn(tenant, 2)).body.message).toMatch(/^This landlord can’t be reached here any more/);
  await close(false);
  expect((await handIn(tenant, 2)).status).toBe(200);
});

it('is looked at, and can be paid for, once the one with whom somebody has applied was declined', async () => {
  const as = people();
  const [ethan, naomi, pm] = [await as('tenant'), await as('roommate'), await as('pm')];
  const attributes = { name: { first: 'Naomi', last: 'Brooks' }, relation: 'Sister', send_invitation: true, email: 'roommate@demo.test' };
  const relationships = { root: { data: { type: 'application', id: '6' } } };
  const { data } = (await ethan.post('/applications/dependents', { data: { type: 'application', attributes, relationships } })).body;
  // She needs to accept first: until then the application has no user of its own, and the one who
  // added her answers for it.
  await naomi.put(`${INVITATIONS}/${data.attributes.invitation.id}/accept`);
  expect((await handIn(naomi, data.id)).status).toBe(200);
  // Declined only after she has handed in. While hers was still a draft, isLeftAlone would see the
  // declined root, and mayChange would no longer let her edit it.
  expect((await pm.post('/landlord/applications/6/decline', { decision: 'Too late' })).status).toBe(200);
  const product = { key: 'application_fee', item_id: Number(data.id) };
  expect((await naomi.post('/transactions/checkout', { product })).status).toBe(200);
});

it('keeps telling the landlord whom an approved applicant has added, while these still write their own', async () => {
  const as = people();
  const [ethan, naomi, pm] = [await as('tenant'), await as('roommate'), await as('pm')];
  const attributes = { name: { first: 'Naomi', last: 'Brooks' }, relation: 'Sister', send_invitation: true, email: 'roommate@demo.test' };
  const relationships = { root: { data: { type: 'application', id: '6' } } };
  const { data } = (await ethan.post('/applications/dependents', { data: { type: 'application', attributes, relationships } })).body;
  await naomi.put(`${INVITATIONS}/${data.attributes.invitation.id}/accept`);
  expect((await pm.post('/landlord/applications/6/approve', { action_type: 'only_this' })).status).toBe(200);
  // Naomi has accepted but not submitted, so isParty keeps her application from the manager. It is
  // told of only as an applicant of 6, with her relation and email address.
  expect(await applicants(pm, 6)).toMatchObject([{ relation: 'Sister', profile: { email: 'roommate@demo.test', birthday: null } }]);
});

it.each([
  ['is looked at once it is submitted', true],
  ['leaves the money in the books when it is deleted', false],
])('a draft whose fee was paid by hand %s', async (_what, isSubmitted) => {
  const as = people();
  const [tenant, pm] = [await as('tenant'), await as('pm')];
  // In a currency that nobody can pay online there.
  const product = { key: 'application_fee', item_id: 2 };
  const [{ id, balance }] = (await tenant.post('/transactions/checkout', { product })).body.transactions;
  // Pays exactly the balance that the checkout reported, so nothing of the fee is left open in
  // either case.
  const payment = { transaction_id: id, date: '2026-01-05', amount: balance, method: 2 };
  expect((await pm.post('/landlord/transactions/payments', { payments: [payment] })).status).toBe(200);
  if (!isSubmitted) {
    await tenant.delete('/applications/2');
    // The transaction outlives the draft: it keeps what was paid and only loses its item_id.
    expect((await pm.get(`/transactions/${id}`)).body.data.attributes).toMatchObject({ paid: balance, item_id: null });
    return;
  }
  // With the fee already settled, handing in leads straight to accepted, where an unpaid one would
  // wait as submitted.
  expect((await handIn(tenant, 2)).body).toMatchObject({ data: { attributes: { status: 'accepted' } } });
});

it.each([
  ['was required when it began', true, ['trans_union_taz_works_full_basic']],
  ['is required since', false, []],
])('asks for the report that %s, once the application is handed in', async (_which, isRequired, asked) => {
  const as = people();
  const [tenant, pm] = [await as('tenant'), await as('pm')];
  const require = (screening_required: boolean) =>
    pm.patch('/listings/12', { data: { type: 'listings', id: '12', attributes: { screening_required } } });
  // The setting is switched between applying and submitting. In the first case it is true, then
  // false, and a report is still asked for; in the second it is false, then true, and none is.
  // What held when the application began decides.
  await require(isRequired);
  const { application_id: id } = (await tenant.post('/applications/apply', { listing_id: 12 })).body;
  await require(!isRequired);
  const screenings = async () => {
    const { body } = await tenant.get('/screenings?take=100&filter[requires_actions]=1');
    return body.data
      .map(({ attributes }: { attributes: { application_id: number } }) => attributes)
      .filter((each: { application_id: number }) => each.application_id === id);
  };
  // Beginning a draft asks for nothing yet; the request appears only with the submission.
  expect(await screenings()).toEqual([]);
  await tenant.patch(`/applications/${id}`, { data: { type: 'application', id, attributes: { preferred_move_in_date: '2030-05-01' } } });
  expect((await tenant.put(`/applications/${id}/submission`)).status).toBe(200);
  const request = (package_type: string) => expect.objectContaining({ package_type, payment_responsible: 'tenant', price: 40 });
  expect(await screenings()).toEqual(asked.map(request));
});

const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

it('begins each application with what was handed in last, and gives a landlord no more than was asked for', async () => {
  const as = people();
  const [tenant, pm] = [await as('tenant'), await as('pm')];
  const apply = async (listing_id: number): Promise<number> =>
    (await tenant.post('/applications/apply', { listing_id })).body.application_id;
  const read = (user: TestClient, id: number) => user.get(`/applications/${id}?include=profile,profile.avatar,profile.pets`);
  const told = async (user: TestClient, id: number, type: string) =>
    (await read(user, id)).body.included.filter((each: { type: string }) => each.type === type);
  // The id in the body is the last part of the path, so a path ending in /renter_profiles/7 sends
  // 7 and the two can't differ.
  const write = (path: string, type: string, attributes: object, relationships = {}) =>
    tenant.patch(path, { data: { type, id: path.split('/').pop(), attributes, relationships } });
  const settings = { type: 'application_user_setting', attributes: { customizations: { pets: { shown: false } } } };
  // Pets are hidden before the tenant applies, so that the manager's view below can be checked for
  // leaving them out.
  expect((await pm.patch('/applications/settings', { data: settings })).status).toBe(200);

  const first = await apply(12);
  const [{ id }] = await told(tenant, first, 'renter_profile');
  const form = new FormData();
  form.set('file', new File([new Uint8Array(Buffer.from(PIXEL, 'base64'))], 'me.png'));
  // The file is uploaded on its own and linked by its id afterwards; the profile only refers to
  // it.
  const { body: picture } = await tenant.post(`/files?type=${ImageType.RenterProfileAva}`, form);
  const avatar = { data: { type: 'file', id: String(picture.id) } };
  await write(`/renter_profiles/${id}`, 'renter_profile', { about: 'Quiet' }, { avatar });
  await write(`/applications/${first}`, 'application', { preferred_move_in_date: '2030-05-01' });
  // A draft with a user isn't visible to its landlord by isParty, so the same read that works
  // after the submission gives 404 here.
  expect((await read(pm, first)).status).toBe(404);
  expect((await tenant.put(`/applications/${first}/submission`)).status).toBe(200);
  expect([(await told(pm, first, 'avatar')).length, await told(pm, first, 'pet')]).toEqual([1, []]);

  const second = await apply(16);
  expect(await told(tenant, second, 'renter_profile')).toMatchObject([{ attributes: { about: 'Quiet' } }]);
  // The pet comes along although the first landlord was never shown it: the copy is made from what
  // the renter has, not from what a landlord may see.
  expect(await told(tenant, second, 'pet')).toMatchObject([{ attributes: { name: 'Biscuit' } }]);

  // Each has the picture for itself.
  const [kept, gone] = await Promise.all(
    [first, second].map(async (of) => new URL((await told(tenant, of, 'avatar'))[0].attributes.file_url)),
  );
  await tenant.delete(`/applications/${second}`);
  await tenant.post('/dev/clock', { minutes: 1 });
  // Only path and query are used, so the request goes through the signed-in client, whatever host
  // the file address names.
  const status = async ({ pathname, search }: URL) => (await tenant.get(pathname + search)).status;
  // Deleting the second application takes its own picture with it, but must leave the first one's,
  // which a shared file would not survive.
  expect([await status(kept!), await status(gone!)]).toEqual([200, 404]);
});

it('lets applicant and landlord write to each other, connected or not', async () => {
  const as = people();
  const [tenant, landlord] = [await as('tenant'), await as('landlord')];
  const open = (id: number) => tenant.put(`/applications/${id}/thread`);
  expect((await open(5)).status).toBe(422);
  // While the two are connected the thread is one with a client; its id is null for the tenant.
  expect((await open(7)).body).toEqual({ id: expect.any(Number), type: 'private_client', client: { id: null }, lead: null });

  // Ending the connection changes which kind of thread the same call opens: from here on it is one
  // with a lead.
  expect((await landlord.delete('/landlord/connections/101')).status).toBe(200);
  const { body } = await open(7);
  expect(body).toEqual({ id: expect.any(Number), type: 'leads', client: null, lead: { id: expect.any(Number) } });
  // Opening again returns the same thread and lead instead of making new ones.
  expect((await open(7)).body).toEqual(body);
  expect((await landlord.post(`/messenger/threads/${body.id}/messages`, { body: 'Hello', files: [], user_id: 1 })).status).toBe(200);
  const { data } = (await tenant.get('/messenger/threads?channel=tenant_chat')).body;
  expect(data[0]).toMatchObject({ id: body.id, last_message: { body: 'Hello', sender_name: 'Olivia Bennett' } });
});
